import { FILL, FightPanel, List } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HelpBtn } from '#src/game/component/buttons/HelpBtn';
import { ElementalBossFightCom1 } from '#src/game/modules/elementalBoss/view/ElementalBossFightCom1';
import { bossRow } from './fight';

const $ = slots(ElementalBossFightCom1);
const help = slots(HelpBtn);

export default prefab(
  <node name="ElementalBossFightCom1" size={[1366, 768]}>
    <ElementalBossFightCom1 />
    <Widget margins={FILL} />
    <node name="list" size={[324, 150]}>
      <Widget margins={{ left: 12, top: 116 }} />
      <HelpBtn slot={$.helpBtn} />
      <FightPanel height={150} y={75} textSlot={$.txt} helpSlot={help.btn} exitSlot={$.quitBtn}>
        <List name="bosses" cell={bossRow} gap={2} size={[312, 86]} y={-100} slot={$.list} />
      </FightPanel>
    </node>
  </node>,
);
