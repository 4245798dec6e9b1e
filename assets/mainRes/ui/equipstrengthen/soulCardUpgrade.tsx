/*
 * Lays out the page that levels up the slots of the soul cards, with the six places on the left
 * and the chosen slot's level, attributes and cost on the right.
 */
import { ActionRow, Button, growthRow, Heading, LevelStep, List, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SoulCardUpgradePage } from '#src/game/modules/equipment/soulCard/SoulCardUpgradePage';
import { sixCards } from './cards';
import { INSIDE, Sheet } from './parts';

const $ = slots(SoulCardUpgradePage);

/**
 * The left window, the cards and both buttons have the same positions as in `soulCardBag`, so they
 * stay put when the tab changes. Move them in both pages together.
 */
export default prefab(
  <node name="soulCardUpgrade">
    <SoulCardUpgradePage />
    <Panel kind="window" size={[636, 640]} x={-165} y={-40} />
    {sixCards($.places)}
    <Button name="btnSuit" label="羁绊" size={[204, 54]} x={-277} y={-318} slot={$.btnSuit} />
    <Button name="btnAttr" label="属性总览" size={[204, 54]} x={-53} y={-318} slot={$.btnAttr} />
    <Sheet title="魂卡槽位" isTall>
      <LevelStep size={46} y={208} slot={$.level} />
      <Heading text="卡槽属性" width={260} x={-INSIDE / 2} y={112} />
      <List size={[INSIDE, 170]} y={4} cell={growthRow} slot={$.attrs} />
      <ActionRow label="升级" caption="消耗材料" prices={2} width={INSIDE} y={-256} slot={$.action} />
    </Sheet>
  </node>,
);
