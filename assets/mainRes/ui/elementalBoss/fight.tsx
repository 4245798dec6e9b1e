import { Bar, Lair, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { ElementalBossInfoCell } from '#src/game/modules/elementalBoss/view/ElementalBossInfoCell';

const $ = slots(ElementalBossInfoCell);
const time = slots(CustomTimeLab);

/** Nine of them stand there without scrolling. */
export const bossRow = prefab(
  <Picture name="boss" frame="row" size={[312, 40]}>
    <ElementalBossInfoCell />
    <Lair size={36} x={-134} slot={$.monHead} />
    <Picture frame="badge-plate" size={[48, 24]} x={-90}>
      <Text look="tiny" color="level" maxWidth={44} slot={$.typeLab} />
    </Picture>
    <Text look="fieldSmall" color="name" x={-62} anchor={[0, 0.5]} maxWidth={86} slot={$.nameLab} />
    <node name="health" x={90} slot={$.health}>
      <Bar color="red" width={116} slot={$.pb} textSlot={$.pbLab} />
    </node>
    <node name="back" x={148}>
      <CustomTimeLab slot={$.countdownLab} />
      <Rich look="fieldSmall" color="gain" anchor={[1, 0.5]} slot={time.lab} />
    </node>
    <Text look="fieldSmall" color="loss" x={148} anchor={[1, 0.5]} slot={$.timeLab} />
  </Picture>,
  ElementalBossInfoCell,
);
