/*
 * Lays out a smaller boss list in a FightPanel, with the rows and settings shared through fight.
 * ElementalBossFightCom1 gets the text, the exit, the list and the HelpBtn.
 */
import { FILL, FightPanel, List, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HelpBtn } from '#src/game/component/buttons/HelpBtn';
import { ElementalBossFightCom1 } from '#src/game/modules/elementalBoss/view/ElementalBossFightCom1';
import { bossRow, ROWS } from './fight';

const $ = slots(ElementalBossFightCom1);
/**
 * HelpBtn sits on the list node, but its button is drawn by FightPanel, so this slot joins the
 * two.
 */
const help = slots(HelpBtn);

/**
 * The list is 86 high, enough for two rows: 2 * 40 + 2 = 82.
 */
export default prefab(
  <node name="ElementalBossFightCom1" size={[1366, 768]}>
    <ElementalBossFightCom1 />
    <Widget margins={FILL} />
    <node name="list" size={[324, 176]}>
      <Widget margins={{ left: 12, top: 116 }} />
      <HelpBtn slot={$.helpBtn} />
      <FightPanel height={176} y={88} textSlot={$.txt} helpSlot={help.btn} exitSlot={$.quitBtn}>
        <Text text="首领" look="small" color="heading" x={-146} y={-64} anchor={[0, 0.5]} />
        <List name="bosses" cell={bossRow} settings={ROWS} gap={2} size={[312, 86]} y={-126} slot={$.list} />
      </FightPanel>
    </node>
  </node>,
);
