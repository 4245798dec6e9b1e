import { Skeleton } from '#src/engine/components/Skeleton';
import { prefab } from '#src/engine/prefab/prefab';

const FAR = 250;
const AROUND = [0, 60, 120, 180, 240, 300].map((degrees) => (degrees * Math.PI) / 180);

/** Snow over a wide circle, for as long as the cast lasts: of what a picture shows, only the first part ends. */
export default prefab(
  <node name="effect">
    <node scale={1.6}>
      <Skeleton path="mapThing/skill/frost_cast/ske" animation="animation" />
    </node>
    <node scale={1.3}>
      <Skeleton path="mapThing/skill/blizzard/ske" animation="animation" />
    </node>
    {AROUND.map((angle) => (
      <node x={Math.round(FAR * Math.cos(angle))} y={Math.round(FAR * Math.sin(angle))} scale={1.3}>
        <Skeleton path="mapThing/skill/blizzard/ske" animation="animation" />
      </node>
    ))}
  </node>,
);
