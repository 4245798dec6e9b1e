/*
 * Lays out the notice of a new emblem level, with the old and new badge side by side and the
 * unlocked functions below. EmblemUnlockView fills the badges, names and functions through its
 * slots.
 */
import { Badge, Crest, FILL, GrowthArrow, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { EmblemUnlockView } from '#src/game/modules/emblem/view/EmblemUnlockView';
import { Functions } from './parts';

const $ = slots(EmblemUnlockView);

/**
 * Side -1 is index 0, with a badge of 150 at x -230; side 1 is index 1, with 190 at x 230, where
 * the rays also stand.
 */
export default prefab(
  <node name="EmblemUnlockView" size={[1366, 768]}>
    <EmblemUnlockView maskOpacity={217} showAnimation />
    <Widget margins={FILL} />
    <Picture frame="lamp-rays" size={[620, 620]} x={230} y={110} opacity={150} />
    <Crest text="纹章等级提升" y={272} />
    {[-1, 1].map((side, i) => (
      <node name={side < 0 ? 'leftNode' : 'rightNode'} x={side * 230} y={110}>
        <Badge size={side < 0 ? 150 : 190} slot={$.badges[i]} />
        <Text look="windowTitle" y={-130} slot={$.names[i]} />
      </node>
    ))}
    <GrowthArrow size={56} y={110} />
    <Picture name="heading" frame="toast" size={[420, 40]} y={-92}>
      <Text text="已解锁如下玩法" look="heading" color="heading" />
    </Picture>
    <Functions width={600} y={-180} slot={$.functions} noneSlot={$.noFuncNode} />
  </node>,
);
