/*
 * Previews the prizes of the treasure hunt in a dialog: two great prizes on top, a row of middle
 * ones below them, and a scrolling list of the rest under the divider. SoulTreasureRewardView
 * fills all three groups, and the upper two share one node that it can reach as a whole.
 */
import { Cells, Chance, Dialog, Divider, ItemCell, List, LOOKS, Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { BagItemText } from '#src/game/modules/commonComp/cells/BagItemText';
import { SoulRewardCell, SoulTreasureRewardView } from '#src/game/modules/soulCelebration/view/SoulTreasureRewardView';

const $ = slots(SoulTreasureRewardView);
const cell = slots(SoulRewardCell);
const prize = slots(BagItemText);

/**
 * Five of these take 5 * 128 + 4 * 8 = 672 of the list's 680 width, so a wider cell would no
 * longer fit five columns.
 */
const rewardItem = prefab(
  <node name="rewardItem" size={[128, 120]}>
    <SoulRewardCell />
    <Chance slot={cell.prize} />
  </node>,
  SoulRewardCell,
);

const middlePrize = prefab(<Chance size={86} />);

/** The colours of the two great prizes' grades. */
const LIGHTS = [0x58e2f4, 0xf6f86d] as const;

/**
 * The index in LIGHTS picks side, rim colour, `great` slot and `names` slot together. In the
 * name's style `gradient: undefined` has to follow the spread, or the title look would bring its
 * own gradient back.
 */
export default prefab(
  <node name="soulTreasureRewardView" size={[1366, 768]}>
    <SoulTreasureRewardView />
    <Dialog size={[976, 676]} title="大奖预览" closes>
      <node name="upper" slot={$.upper}>
        {LIGHTS.map((light, i) => (
          <node x={i ? 213 : -213} y={148}>
            <Picture frame="card-face" size={[400, 210]} />
            <Picture frame="card-rim" size={[400, 210]} tint={light} />
            <Picture frame="lamp-rays" size={[230, 230]} x={-98} opacity={170} />
            <node x={-98} size={[150, 150]}>
              <BagItemText slot={$.great[i]} />
              <ItemCell size={120} slot={prize.bagItem} />
              <Text look="amount" x={182} y={-26} slot={prize.labPro} />
            </node>
            <node name="name" x={84} y={28}>
              <Label style={{ ...LOOKS.title, gradient: undefined }} maxWidth={200} />
              <QualityLabel slot={$.names[i]} />
            </node>
          </node>
        ))}
        <Cells of={BagItemText} cell={middlePrize} size={[860, 122]} gap={24} y={-40} slot={$.middle} />
      </node>
      <Divider width={860} y={-112} />
      <List cell={rewardItem} columns={5} gap={8} size={[680, 176]} y={-216} slot={$.list} />
    </Dialog>
  </node>,
);
