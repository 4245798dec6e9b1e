/*
 * Defines the boss row and list settings that both fight panels share, so a change here shows in
 * each. The health bar, the countdown and timeLab all end at x 148, and typeImg and lvLab share x
 * -90, so they overlap if shown together. ElementalBossInfoCell has a slot for each of them. The
 * name may reach x 24, and the bar begins at 32.
 */
import { Bar, Lair, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { ElementalBossInfoCell } from '#src/game/modules/elementalBoss/view/ElementalBossInfoCell';

/**
 * The row is 40 high and its line sits at y 21, just outside it, in the middle of the gap of 2
 * that the lists leave.
 */
const $ = slots(ElementalBossInfoCell);
const time = slots(CustomTimeLab);

/** The list marks whom the player has chosen. */
export const ROWS = { selectionMode: SelectionMode.SINGLE } as const;

/** Nine of them stand there without scrolling. */
export const bossRow = prefab(
  <Picture name="boss" frame="row" size={[312, 40]}>
    <ElementalBossInfoCell />
    <Picture frame="row-selected" size={[312, 40]} active={false} nodeSlot={$.selectBg} />
    <Picture name="line" frame="divider" size={[300, 2]} y={21} nodeSlot={$.line} />
    <Lair size={36} x={-134} slot={$.monHead} />
    <Picture
      name="die"
      frame="ui/elementalBoss/elementalBoss/fallen"
      size={[22, 22]}
      x={-123}
      y={-8}
      nodeSlot={$.die}
    />
    <Picture name="rank" size={[48, 26]} x={-90} slot={$.typeImg}>
      <Text look="tiny" color="name" maxWidth={44} slot={$.typeLab} />
    </Picture>
    <Text look="tiny" color="level" x={-90} maxWidth={50} slot={$.lvLab} />
    <Text look="fieldSmall" color="name" x={-62} anchor={[0, 0.5]} maxWidth={86} slot={$.nameLab} />
    <node name="health" x={90} slot={$.health}>
      <Bar color="red" width={116} slot={$.pb} textSlot={$.pbLab} />
    </node>
    <node name="back" x={148}>
      <CustomTimeLab slot={$.countdownLab} />
      <Rich look="fieldSmall" outline="black" color="gain" anchor={[1, 0.5]} slot={time.lab} />
    </node>
    <Text look="fieldSmall" color="loss" x={148} anchor={[1, 0.5]} slot={$.timeLab} />
  </Picture>,
  ElementalBossInfoCell,
);
