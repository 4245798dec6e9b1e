/*
 * Lets the player pick a target from a list, with one tab for monsters and one for players;
 * SelectTargetComp fills tabs and list through its slots.
 */
import { List, Panel, Tab, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectTargetComp } from '#src/game/modules/fight/bar/SelectTargetComp';
import selectTargetItem from './selectTargetItem';

const $ = slots(SelectTargetComp);

/**
 * The list is as wide as an item, 252. Three rows with their gaps take 194 of the 226, so a fourth
 * shows in part.
 */
export default prefab(
  <node name="selectTargetComp" size={[276, 330]}>
    <SelectTargetComp />
    <Panel kind="hud" size={[276, 330]}>
      <TouchBlock />
    </Panel>
    <node name="tabs" y={138}>
      <Tab size={[122, 38]} x={-64} slot={$.monsterTab} />
      <Tab size={[122, 38]} x={64} slot={$.playerTab} />
    </node>
    <List size={[252, 226]} y={2} gap={4} cell={selectTargetItem} slot={$.list} />
    <Text text="再次点击取消选中" look="fieldSmall" color="note" y={-142} />
  </node>,
);
