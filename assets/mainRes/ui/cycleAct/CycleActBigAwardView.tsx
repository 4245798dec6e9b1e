/*
 * Presents the big prize of a lucky bag: its figure on a stand, with the name below, inside an
 * opening band. CycleActBigAwardView fills the figure and the name.
 */
import { OpenBand, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActBigAwardView } from '#src/game/modules/cycleAct/view/CycleActBigAwardView';
import { Figure } from './parts';

const $ = slots(CycleActBigAwardView);

export default prefab(
  <node name="CycleActBigAwardView" size={[1366, 768]}>
    <CycleActBigAwardView />
    <OpenBand top={250} height={520} title="福袋打开了" light="band">
      <Figure size={0.86} y={-150} stand={340} slot={$.figure} />
      <Text look="windowTitle" color={0xffffff} y={-222} slot={$.nameLab} />
    </OpenBand>
  </node>,
);
