/*
 * Lays out the settlement of a run on one wide panel: the two bags at the left, rewards and the
 * money sum at the right. The Sum takes four slots of the view, for base value, rate, result and
 * currency icon, so the view supplies the figures and the picture.
 */
import { Currency, FILL, Heading, Panel, Sum, TapArea, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BagType } from '#src/game/modules/boxBag/model/grid';
import { AbyssSettleView } from '#src/game/modules/boxBag/view/AbyssSettleView';
import { Rewards } from './ending';
import { Bag } from './thing';

const $ = slots(AbyssSettleView);
const LEFT = [0, 0.5] as const;

/**
 * The tap area comes before the panel and so lies beneath everything drawn after it. Collectibles
 * keep heading and rewards under one node, so the view can treat the block as a whole through
 * collectNode, which the other reward blocks don't offer.
 */
export default prefab(
  <node name="AbyssSettleView" size={[1366, 768]}>
    <AbyssSettleView />
    <Widget margins={FILL} />
    <TapArea slot={$.closeMaskBtn} />
    <Panel kind="window" size={[1290, 690]} />
    <Text text="收益结算" look="title" color="heading" y={312} />
    <Currency x={520} y={312} slot={$.moneyComp} />
    <Text text="作战背包" look="heading" color="heading" x={-612} y={258} anchor={LEFT} />
    <Bag type={BagType.FIGHT} x={-612} y={-76} slot={$.fightBagCom} />
    <Text text="安全箱" look="heading" color="heading" x={-612} y={-104} anchor={LEFT} />
    <Bag type={BagType.SAFE} x={-612} y={-316} slot={$.safeBagCom} />
    <Heading text="通关奖励" width={640} x={-43} y={258} />
    <Rewards y={188} slot={$.awardContent} />
    <Heading text="钞票奖励" width={640} x={-43} y={112} />
    <Sum
      labels={['战利品基础价值', '撤离倍率', '最终价值']}
      x={252}
      y={32}
      baseSlot={$.valLab}
      rateSlot={$.rateLab}
      sumSlot={$.resultLab}
      iconSlot={$.moneyIcon}
    />
    <node name="collectibles" y={-60} slot={$.collectNode}>
      <Heading text="神赐藏品" width={640} x={-43} />
      <Rewards y={-70} slot={$.godContent} />
    </node>
    <Text text="点击任意退出" look="small" color="note" y={-366} />
  </node>,
);
