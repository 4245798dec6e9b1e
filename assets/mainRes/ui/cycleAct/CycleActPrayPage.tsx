import { CostButton, Milestones, Panel, PathPicture, Picture, Rich, RoundButton, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BagItemText } from '#src/game/modules/commonComp/BagItemText';
import { bagItem as BagItem } from '#src/game/modules/commonComp/bagItem';
import { CycleActPrayPage } from '#src/game/modules/cycleAct/view/CycleActPrayPage';
import { Figure } from './parts';

const $ = slots(CycleActPrayPage);
const prize = slots(BagItemText);
const cell = slots(BagItem);
const scroll = slots(ScrollView);

/** The better ones hang in violet lanterns. */
const LANTERNS = [
  { x: -391, y: 68, scale: 0.84 },
  { x: -263, y: 116, scale: 0.98, violet: true },
  { x: -131, y: 168, scale: 0.84 },
  { x: 307, y: 168, scale: 0.84 },
  { x: 439, y: 116, scale: 0.98, violet: true },
  { x: 567, y: 68, scale: 0.84 },
] as const;
const TRACK = [880, 146] as const;

export default prefab(
  <node name="CycleActPrayPage">
    <CycleActPrayPage />
    <Picture frame="lamp-rays" size={[900, 900]} x={88} y={54} opacity={130} tint={0xffb070} />
    {LANTERNS.map(({ x, y, scale, ...kind }, i) => (
      <node x={x} y={y} scale={scale}>
        <Picture frame="lamp-glow" size={[250, 250]} opacity={200} />
        <Picture frame={`image/feast/lantern_${'violet' in kind ? 'violet' : 'red'}`} size={[150, 190]} />
        <node name="prize" size={[72, 72]} y={8}>
          <BagItemText slot={$.prizes[i]} />
          <BagItem slot={prize.bagItem} />
          <UIButton slot={cell.btn} />
          <node name="content" size={[72, 72]} slot={cell.content}>
            <PathPicture size={[58, 58]} slot={cell.imag} />
            <Text look="field" color="name" y={-34} slot={cell.num} />
          </node>
          <Text active={false} slot={prize.labPro} />
        </node>
      </node>
    ))}
    <Figure size={0.82} stand={420} x={88} y={-90} slot={$.figure} />
    <Picture name="plate" frame="name-plate" size={[232, 42]} x={88} y={258} tint={0x9a5cc8}>
      <Text look="title" color={0xffffff} maxWidth={200} slot={$.nameLab} />
    </Picture>
    <RoundButton name="rates" icon="func-log" label="概率" x={555} y={260} slot={$.rateBtn} />
    <RoundButton name="ranks" icon="func-rank" label="祈愿排行" x={631} y={260} slot={$.rankBtn} />

    <Panel kind="hud" size={[1154, 150]} x={90} y={-185}>
      <Text look="small" color="note" x={-510} y={24} maxWidth={120} slot={$.scoreNameLab} />
      <Text look="amount" color="level" x={-510} y={-12} maxWidth={120} slot={$.scoreLab} />
      <node name="track" size={TRACK} x={90}>
        <ScrollView horizontal vertical={false} slot={$.track} />
        <node name="view" size={TRACK}>
          <Mask />
          <node name="content" size={TRACK} anchor={[0, 0.5]} x={-TRACK[0] / 2} slot={scroll.content}>
            <Milestones width={TRACK[0]} most={16} scale={0.8} y={-30} slot={$.steps} />
          </node>
        </node>
      </node>
    </Panel>

    <node name="luck" size={[200, 100]} x={-399} y={-312}>
      <UIButton slot={$.luckBtn} />
      <Picture name="light" frame="lamp-glow" size={[190, 190]} x={-50} nodeSlot={$.luckLight} />
      <Picture frame="image/large/gift_bag" size={[92, 92]} x={-50} />
      <Picture name="dot" frame="red-dot" x={-12} y={36} nodeSlot={$.luckRed} />
      <Rich look="field" color="name" x={2} anchor={[0, 0.5]} lineHeight={25} slot={$.luckLab} />
    </node>
    <CostButton name="one" kind="plain" label="祈愿1次" x={-31} y={-312} slot={$.btn1} />
    <CostButton name="ten" label="祈愿10次" size={[236, 76]} x={213} y={-312} slot={$.btn10} />
  </node>,
);
