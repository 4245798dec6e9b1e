/*
 * Shows the page of goods bought with real money: a heading, a countdown and a grid of shop cards,
 * which SoulCelebrationRmbPage drives through its slots.
 */
import { COLORS, List, Panel, Picture, Rich, Text } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { SoulCelebrationRmbPage } from '#src/game/modules/soulCelebration/view/SoulCelebrationRmbPage';
import { rmbCard } from '../shop/rmbCard';

const $ = slots(SoulCelebrationRmbPage);
/**
 * The countdown has two owners: CustomTimeLab holds the RichText through `time.lab`, and the page
 * holds CustomTimeLab through `$.countdownLab`. Without either link the time could not reach the
 * screen.
 */
const time = slots(CustomTimeLab);

export default prefab(
  <node name="soulCelebrationRmbPage">
    <SoulCelebrationRmbPage />
    <Panel kind="window" size={[1140, 646]} x={86} y={-39}>
      <Text text="充值钻石即送绝版" look="itemName" color="heading" x={-540} y={286} anchor={[0, 0.5]} />
      <Rich text="【灵魂神装】 【灵魂饰品】" look="itemName" color="level" x={-340} y={286} anchor={[0, 0.5]} />
      <Picture name="time" frame="toast" size={[360, 40]} x={370} y={286}>
        <node name="left" color={COLORS.gain}>
          <RichText size={22} slot={time.lab} />
          <CustomTimeLab slot={$.countdownLab} />
        </node>
      </Picture>
      <List cell={rmbCard} columns={4} gap={14} size={[1108, 566]} y={-28} slot={$.list} />
    </Panel>
  </node>,
);
