import { Skeleton } from '#src/engine/components/Skeleton';
import { prefab } from '#src/engine/prefab/prefab';
import { Entrance } from '#src/game/modules/login/view/Entrance';
import { Beast, Fighter, Rider, Thing } from './figures';

/** Who waits at the gate on the title picture. Comes after the start button, which needn't wait for them. */
export default prefab(
  <node name="titlePeople" size={[1366, 768]}>
    <node name="scenery">
      <Entrance />
      <Thing name="pine" x={-520} y={-100} scale={0.8} />
      <Thing name="house" x={-345} y={-190} scale={0.5} />
      <Thing name="blossom" x={-650} y={-290} scale={1.5} />
      <Thing name="pine" x={600} y={-120} scale={0.9} />
      <Thing name="oak" x={660} y={-290} scale={1.4} />
      <node y={-182} scale={1.1}>
        <Skeleton path="mapThing/npc/model/gate/ske" animation="animation" />
      </node>
      <Thing name="lantern" x={-118} y={-208} scale={0.95} />
      <Thing name="lantern" x={145} y={-208} scale={0.95} />
    </node>
    <Beast model={2405} x={470} y={-170} scale={0.95} facesLeft turn={5} />
    <Fighter model={1002} weapon={3106010} x={-520} y={-282} scale={1.45} turn={2} />
    <Fighter model={1003} weapon={3104010} x={-390} y={-304} scale={1.42} turn={1} />
    <Beast model={3001} x={-250} y={-304} scale={1.05} />
    <Rider model={1001} mount="stag" x={395} y={-302} scale={1.45} facesLeft turn={1} />
    <Fighter model={1004} weapon={3102010} x={560} y={-296} scale={1.45} facesLeft turn={3} />
    <Beast model={3003} x={238} y={-306} scale={0.95} facesLeft />
    <node y={-120}>
      <Skeleton path="mapThing/other/fireflies/ske" animation="animation" />
    </node>
    <node x={-420} y={120}>
      <Skeleton path="mapThing/other/petals/ske" animation="animation" />
    </node>
  </node>,
);
