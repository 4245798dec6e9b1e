import { Skeleton } from '#src/engine/components/Skeleton';
import { prefab } from '#src/engine/prefab/prefab';
import { WithoutSlot } from '../../WithoutSlot';

/** The ground lights up before it, so it needs no mark of its own. */
export default prefab(
  <node name="effect">
    <node scale={2.4}>
      <Skeleton path="mapThing/skill/meteor/ske" animation="animation" />
      <WithoutSlot part="mark" />
    </node>
  </node>,
);
