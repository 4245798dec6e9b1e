/*
 * Hands the slots of BlessPage to the shared training dialog, with no labels for its tabs, no
 * fixed sign and no content of its own.
 */
import { FILL } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BlessPage } from '#src/game/modules/mount/view/BlessPage';
import { TrainingDialog } from './training';

export default prefab(
  <node name="BlessPage" size={[1366, 768]}>
    <BlessPage showMask canClickBgClose />
    <Widget margins={FILL} />
    <TrainingDialog $={slots(BlessPage)} title="特训" tabs={[]} button="特训" />
  </node>,
);
