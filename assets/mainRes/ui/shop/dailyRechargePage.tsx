/*
 * Lays out the daily recharge page: the total so far, a countdown and a button to the recharge
 * shop on top, and below them a list whose rows are each a DailyRechargeItem.
 */
import { AdButton, Button, Divider, List, Panel, Rich, Text, TierRow } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { DailyRechargeItem } from '#src/game/modules/shop/view/DailyRechargeItem';
import { DailyRechargePage } from '#src/game/modules/shop/view/DailyRechargePage';

const $ = slots(DailyRechargePage);
const tier = slots(DailyRechargeItem);
const time = slots(CustomTimeLab);
/**
 * As wide as the list that holds it, so a row fills the list from side to side.
 */
const ROW = [1112, 98] as const;

/**
 * The second argument names the component that drives a row, as the list's cell needs it.
 */
const tierRow = prefab(
  <TierRow name="dailyRechargeItem" size={ROW} cells={4} cellSize={72} wordsWidth={206}>
    <DailyRechargeItem />
    <Text text="免费" look="windowTitle" color={0xffffff} x={-526} anchor={[0, 0.5]} nodeSlot={tier.freeMoney} />
    <AdButton size={[140, 54]} x={472} slot={tier.btnAds} />
  </TierRow>,
  DailyRechargeItem,
);

/**
 * The countdown's caption ends at x 300 and its time starts there, so the two stay joined however
 * long the time gets. CustomTimeLab writes into the RichText on its own node through `lab`.
 */
export default prefab(
  <node name="dailyRechargePage">
    <DailyRechargePage />
    <Panel kind="window" size={[1140, 646]} x={86} y={-39}>
      <Rich look="itemName" color="name" x={-536} y={276} anchor={[0, 0.5]} slot={$.totalRecharge} />
      <Rich outline="black" x={-275} y={274} anchor={[0, 0.5]} slot={$.labDesc} />
      <Text text="刷新倒计时：" x={300} y={274} anchor={[1, 0.5]} />
      <node name="time" color={0xffe13b} x={300} y={274} anchor={[0, 0.5]}>
        <RichText size={18} outline={[2, 0]} slot={time.lab} />
        <CustomTimeLab isUseHtml={false} slot={$.countdownLab} />
      </node>
      <Button label="前往充值" size={[164, 48]} x={464} y={276} slot={$.btnGo} />
      <Divider width={1080} y={230} />
      <List cell={tierRow} size={[1112, 524]} y={-52} slot={$.list} />
    </Panel>
  </node>,
);
