/*
 * Lays out the dialog for bidding on an auction item: the item with its current price on top, and
 * the raise and resulting bid in a well below. Price, raise and sum are three separate slots, and
 * nothing here adds them up, so the view has to keep them in step.
 */
import { Button, Cost, Dialog, Divider, ItemCell, Panel, Stepper, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AuctionBidView } from '#src/game/modules/auction/view/AuctionBidView';
import { QualityName } from '../equipment/info/pieces';

const $ = slots(AuctionBidView);

/**
 * The well comes before the stepper and the sum so that it's drawn behind them.
 */
export default prefab(
  <node name="AuctionBidView" size={[1366, 768]}>
    <AuctionBidView />
    <Dialog
      size={[640, 516]}
      title="竞拍"
      foot={[
        <Button label="取消" x={-110} y={54} slot={$.cancelBtn} />,
        <Button kind="gold" label="确定出价" x={110} y={54} slot={$.bidBtn} />,
      ]}
    >
      <ItemCell size={112} x={-222} y={120} slot={$.item} />
      <QualityName x={-144} y={146} maxWidth={420} slot={$.nameLab} />
      <Text text="当前竞价：" color="note" x={-144} y={96} anchor={[0, 0.5]} />
      <Cost x={56} y={96} slot={$.priceCell} />
      <Panel kind="well" size={[592, 192]} y={-56} />
      <Text text="加价金额：" x={-272} y={-10} anchor={[0, 0.5]} />
      <Stepper x={64} y={-10} slot={$.raise} />
      <Divider width={540} y={-54} />
      <Text text="出价金额：" x={-272} y={-104} anchor={[0, 0.5]} />
      <Cost x={112} y={-104} scale={1.6} slot={$.sumCell} />
    </Dialog>
  </node>,
);
