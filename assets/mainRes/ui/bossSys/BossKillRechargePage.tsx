/*
 * Builds the recharge page for boss kills, with a hero and the button to the recharge on the left
 * and the reward tiers on the right. BossKillRechargePage owns the labels, the hero and the list;
 * BossKillRechargeItem sits inside the shared TierRow, which lays out the words and three item
 * cells.
 */
import { Button, List, Panel, Rich, Stage, Text, TierRow } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BossKillRechargeItem } from '#src/game/modules/bossSys/view/BossKillRechargeItem';
import { BossKillRechargePage } from '#src/game/modules/bossSys/view/BossKillRechargePage';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';

const $ = slots(BossKillRechargePage);

const tierCell = prefab(
  <TierRow size={[736, 100]} cells={3} wordsWidth={200}>
    <BossKillRechargeItem />
  </TierRow>,
  BossKillRechargeItem,
);

/**
 * The total is anchored at the left edge and the next goal at the right, so the two lines grow
 * towards each other and need to stay short enough not to meet. Five rows fit the list, 5 * 100 +
 * 4 * 8 = 532 of 560.
 */
export default prefab(
  <node name="BossKillRechargePage" size={[1366, 768]}>
    <BossKillRechargePage />
    <Stage width={300} x={-310} y={-190}>
      <node name="figure" x={-56} y={-6} scale={1.7}>
        <HeroCom slot={$.hero} />
      </node>
    </Stage>
    <Text text="使用红包道具可计入充值额度" look="small" color="note" x={-310} y={-264} />
    <Button kind="gold" label="前往充值" size={[240, 58]} x={-310} y={-318} slot={$.goBtn} />
    <Panel kind="window" size={[776, 646]} x={270} y={-39}>
      <Rich look="itemName" color="name" x={-366} y={288} anchor={[0, 0.5]} slot={$.totalLab} />
      <Rich look="field" color="name" x={366} y={288} anchor={[1, 0.5]} slot={$.nextLab} />
      <List name="tiers" cell={tierCell} gap={8} size={[740, 560]} y={-26} thumb slot={$.tiers} />
    </Panel>
  </node>,
);
