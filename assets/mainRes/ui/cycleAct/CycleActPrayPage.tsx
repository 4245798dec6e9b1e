/*
 * The wishing page: a figure in the middle with prizes under lanterns at both sides, a row of
 * score milestones below, and at the bottom the luck item and the buttons for one or ten wishes.
 * CycleActPrayPage gets all the changing parts through slots and fills them. The backdrop of rays
 * comes first, so the rest is drawn over it.
 */
import { CostButton, ItemCell, Milestones, Panel, Picture, Rich, RoundButton, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { WeaponCom } from '#src/game/modules/commonComp/heroes/WeaponCom';
import { CycleActPrayPage } from '#src/game/modules/cycleAct/view/CycleActPrayPage';
import { Figure } from './parts';

/**
 * The field weaponNodes takes a list of slots, filled by position in PRIZES.
 */
const $ = slots(CycleActPrayPage);

/** Prizes hang from lanterns at both sides of the figure. */
const PRIZES = [
  [-391, 40],
  [-263, 88],
  [-131, 136],
  [335, 136],
  [463, 88],
  [591, 40],
] as const;

/**
 * Index i joins a place to a prize: 0 to 2 hang on the left from the outside in, 3 to 5 on the
 * right from the inside out. Changing the order in PRIZES moves the prizes, and another entry
 * needs another slot. In the panel, the score texts end at x -390 at the latest, while the
 * milestones are centred on 80. The luck node is a button as a whole, so a tap on its text counts
 * as well as one on the icon.
 */
export default prefab(
  <node name="CycleActPrayPage">
    <CycleActPrayPage />
    <Picture frame="lamp-rays" size={[900, 900]} x={88} y={54} opacity={130} tint={0xffb070} />
    {PRIZES.map(([x, y], i) => (
      <node x={x} y={y}>
        <Picture frame="lamp-glow" size={[230, 230]} opacity={210} />
        <Picture frame="image/feast/lantern_red" size={[60, 76]} y={84} />
        <node name="prize" size={[120, 120]}>
          <WeaponCom slot={$.weaponNodes[i]!} />
          <Picture frame="card-face" size={[136, 136]} y={4} />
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
      <Milestones width={934} x={80} slot={$.steps} />
    </Panel>

    <node name="luck" size={[200, 100]} x={-399} y={-312}>
      <UIButton slot={$.luckBtn} />
      <Picture name="light" frame="lamp-glow" size={[190, 190]} x={-50} nodeSlot={$.luckLight} />
      <ItemCell size={80} x={-50} slot={$.luckBagItem} />
      <Picture name="dot" frame="red-dot" x={-12} y={36} nodeSlot={$.luckRed} />
      <Rich look="field" outline="black" color="name" x={2} anchor={[0, 0.5]} lineHeight={25} slot={$.luckLab} />
    </node>
    <CostButton name="one" kind="plain" label="祈愿1次" x={-31} y={-312} slot={$.btn1} />
    <CostButton name="ten" label="祈愿10次" size={[236, 76]} x={213} y={-312} slot={$.btn10} />
  </node>,
);
