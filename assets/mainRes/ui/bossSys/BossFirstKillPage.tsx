/*
 * Builds the page for first kills: the bosses by kind on the left, the chosen boss with its first
 * killer in the middle, and the personal rewards on the right. BossFirstKillPage fills the lists
 * and labels through its slots, and FirstKillRewardItem does the same for a single row of the
 * reward tiers.
 */
import { Button, Divider, Head, Heading, ItemCells, List, Panel, Picture, Rich, Stage, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BossFirstKillPage } from '#src/game/modules/bossSys/view/BossFirstKillPage';
import { FirstKillRewardItem } from '#src/game/modules/bossSys/view/FirstKillRewardItem';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { smallBossCell } from './cells';

const $ = slots(BossFirstKillPage);
const tier = slots(FirstKillRewardItem);
/**
 * The tiers list is 404 wide as well, so a row fills it from edge to edge.
 */
const ROW = [404, 72] as const;

/**
 * The words start at the left and the items lie at the right end: two of 58 with a gap of 6 make
 * the 122. The picture of the row has a slot too, so FilterRewardItem's counterpart here,
 * FirstKillRewardItem, can change the face.
 */
const tierCell = prefab(
  <node name="tier" size={ROW}>
    <FirstKillRewardItem />
    <Picture frame="row" size={ROW} slot={tier.face} />
    <Rich outline="black" color="name" x={-186} anchor={[0, 0.5]} slot={tier.titleLab} />
    <ItemCells size={[122, 58]} gap={6} align={1} x={132} slot={tier.items} />
  </node>,
  FirstKillRewardItem,
);

/**
 * The labels of the two tabs are in the order of $.types and $.typeDots, so a new kind needs an
 * entry in the same place in both. The tabs are 132 wide and 140 apart. In the lower panel, the
 * killer's details and the text for a vacant place overlap and are meant to be shown in turn; the
 * gift at the right belongs to neither node and stays. The tiers list is 264 high: three rows take
 * 232, and the fourth is cut off, which hints at scrolling.
 */
export default prefab(
  <node name="BossFirstKillPage" size={[1366, 768]}>
    <BossFirstKillPage />
    <Stage width={460} x={-43} y={-182}>
      <node name="figure" y={-4}>
        <MonsterCom room={400} slot={$.monster} />
      </node>
    </Stage>
    <Picture frame="name-plate" tint={0xc4813c} size={[228, 42]} x={-43} y={256}>
      <Text look="title" maxWidth={210} slot={$.nameLab} />
    </Picture>
    {['沙盒首领', '魂卡首领'].map((label, i) => (
      <Tab label={label} size={[132, 44]} x={-417 + i * 140} y={256} slot={$.types[i]} dotSlot={$.typeDots[i]} />
    ))}
    <List name="bosses" cell={smallBossCell} gap={0} size={[140, 580]} x={-411} y={-74} slot={$.bosses} />
    <Panel kind="hud" size={[430, 92]} x={-43} y={-310}>
      <node name="first" slot={$.first}>
        <Head size={74} x={-168} slot={$.head} />
        <Text text="首杀玩家：" look="small" color="note" x={-118} y={17} anchor={[0, 0.5]} />
        <Text look="itemName" color="player" x={-28} y={17} anchor={[0, 0.5]} maxWidth={150} slot={$.firstLab} />
        <Text text="首杀时间：" look="small" color="note" x={-118} y={-18} anchor={[0, 0.5]} />
        <Text look="small" color="name" x={-28} y={-18} anchor={[0, 0.5]} slot={$.dateLab} />
      </node>
      <Text text="虚位以待" look="itemName" color="note" x={-40} nodeSlot={$.vacancy} />
      <ItemCells size={[72, 72]} x={168} slot={$.gift} />
    </Panel>
    <Panel kind="window" size={[436, 646]} x={439} y={-39}>
      <Text
        text="全服首次击杀首领，可获得丰厚的个人奖励，击杀首领达到一定次数，可领取击杀奖励。"
        look="small"
        x={-200}
        y={268}
        anchor={[0, 0.5]}
        wrap={400}
      />
      <Heading text="个人击杀奖励" width={300} x={-205} y={202} />
      <ItemCells size={[400, 80]} gap={12} align={0} x={1} y={134} slot={$.awards} />
      <List name="tiers" cell={tierCell} gap={8} size={[404, 264]} y={-54} slot={$.tiers} />
      <Divider width={400} y={-212} />
      <Button label="前往挑战" size={[188, 56]} x={-104} y={-274} slot={$.goBtn} />
      <Button kind="gold" label="领取" size={[188, 56]} x={104} y={-274} slot={$.getBtn}>
        <Picture name="dot" frame="red-dot" x={90} y={24} nodeSlot={$.getDot} />
      </Button>
    </Panel>
  </node>,
);
