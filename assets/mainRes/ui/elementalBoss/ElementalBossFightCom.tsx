/*
 * Lays out a panel at the left of the fight screen with a boss tab, a team tab and a button to
 * leave. The boss list and the TeamPanel take up the same space under the tabs, and
 * ElementalBossFightCom gets a slot for each of them and for both tabs.
 */
import { Button, FILL, List, Panel, Tab, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ElementalBossFightCom } from '#src/game/modules/elementalBoss/view/ElementalBossFightCom';
import { TeamPanel } from '../task/member';
import { bossRow, ROWS } from './fight';

const $ = slots(ElementalBossFightCom);
/**
 * With the anchor at the top edge, children are measured downwards from 0. The list at y -238 and
 * 378 high runs from -49 to -427, above the note at -444.
 */
const UPPER = [0.5, 1] as const;

export default prefab(
  <node name="ElementalBossFightCom" size={[1366, 768]}>
    <ElementalBossFightCom />
    <Widget margins={FILL} />
    <node name="list" size={[324, 462]} anchor={UPPER}>
      <Widget margins={{ left: 12, top: 116 }} />
      <Panel kind="hud" size={[324, 462]} anchor={UPPER} />
      <Tab label="首领" size={[102, 40]} x={-102} y={-24} slot={$.bossBtn} />
      <Tab label="队伍" size={[102, 40]} x={4} y={-24} slot={$.teamBtn} />
      <Button name="exit" label="退出" size={[88, 42]} x={112} y={-24} slot={$.quitBtn} />
      <node name="bossList" slot={$.bossListNode}>
        <List name="bosses" cell={bossRow} settings={ROWS} gap={2} size={[312, 378]} y={-238} slot={$.list} />
        <Text text="每日10点、13点、20点刷新" look="tiny" y={-444} />
      </node>
      <TeamPanel y={-54} slot={$.team} />
    </node>
  </node>,
);
