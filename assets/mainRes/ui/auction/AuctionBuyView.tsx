/*
 * Lays out the dialog for buying an auction item outright at its fixed price. Unlike the bidding
 * dialog it has no stepper, just one price to confirm or cancel.
 */
import { Button, Cost, Dialog, ItemCell, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AuctionBuyView } from '#src/game/modules/auction/view/AuctionBuyView';
import { QualityName } from '../equipment/info/pieces';

const $ = slots(AuctionBuyView);

/**
 * The name is given a middle anchor because it stands centred under the item, and the glow comes
 * before the item to stay behind it.
 */
export default prefab(
  <node name="AuctionBuyView" size={[1366, 768]}>
    <AuctionBuyView />
    <Dialog
      size={[480, 516]}
      title="一口价"
      foot={[
        <Button label="取消" x={-110} y={54} slot={$.cancelBtn} />,
        <Button kind="gold" label="确定购买" x={110} y={54} slot={$.buyBtn} />,
      ]}
    >
      <Picture frame="lamp-glow" size={[330, 330]} y={88} opacity={150} />
      <ItemCell size={140} y={90} slot={$.item} />
      <QualityName y={-12} anchor={[0.5, 0.5]} maxWidth={420} slot={$.nameLab} />
      <Panel kind="well" size={[432, 84]} y={-90} />
      <Text text="出价金额：" x={-192} y={-90} anchor={[0, 0.5]} />
      <Cost x={104} y={-90} scale={1.6} slot={$.priceCell} />
    </Dialog>
  </node>,
);
