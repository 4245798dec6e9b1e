/*
 * Fills the shared training dialog for mounts: four labelled grades, a fixed sign and one note as
 * extra content.
 */
import { FILL, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MountBlessPage } from '#src/game/modules/mount/view/MountBlessPage';
import { TrainingDialog } from './training';

/**
 * Kept in a constant because both the dialog and the note inside it take slots from here.
 */
const $ = slots(MountBlessPage);

export default prefab(
  <node name="MountBlessPage" size={[1366, 768]}>
    <MountBlessPage showMask canClickBgClose />
    <Widget margins={FILL} />
    <TrainingDialog
      $={$}
      title="坐骑赐福"
      tabs={['初级赐福', '中级赐福', '高级赐福', '顶级赐福']}
      button="赐福"
      sign="training-mount"
    >
      <Text text="随机提升1种元素攻击" look="small" color="note" x={-160} y={-170} nodeSlot={$.labNode} />
    </TrainingDialog>
  </node>,
);
