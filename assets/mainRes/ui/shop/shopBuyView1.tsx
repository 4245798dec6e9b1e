/*
 * Lays out the dialog for buying an item from the shop: the item with its name and description,
 * the purchase limit, a stepper for the amount and a button that shows the price. ShopBuyView1
 * fills it through its slots.
 */
import { Dialog, ItemCell, LOOKS, Panel, PathPicture, Picture, Rich, Stepper, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { ConsumeBtn } from '#src/game/modules/commonComp/prices/ConsumeBtn';
import { ShopBuyView1 } from '#src/game/modules/shop/view/ShopBuyView1';

const $ = slots(ShopBuyView1);
/**
 * The button's ground, caption, icon and number are fields of ConsumeBtn; the view itself only
 * gets the ConsumeBtn, through `buyBtn`.
 */
const price = slots(ConsumeBtn);

/**
 * The name takes the title look without its gradient, which leaves one plain colour for the label.
 * The price row starts at width 0 and grows with its caption, icon and number, so it stays centred
 * on the button.
 */
export default prefab(
  <node name="shopBuyView1" size={[1366, 768]}>
    <ShopBuyView1 />
    <Dialog title="道具购买" size={[460, 580]} closes>
      <Picture frame="lamp-glow" size={[260, 260]} y={136} opacity={110} />
      <Picture name="light" frame="lamp-rays" size={[330, 330]} y={136} nodeSlot={$.light} />
      <ItemCell size={116} y={142} slot={$.item} />
      <node name="name" y={58}>
        <Label style={{ ...LOOKS.title, gradient: undefined }} maxWidth={400} />
        <QualityLabel slot={$.nameLab} />
      </node>
      <Panel kind="well" size={[412, 92]} y={-12}>
        <Rich look="small" maxWidth={380} align="center" slot={$.descLab} />
      </Panel>
      <Text y={-80} slot={$.limitLab} />
      <Stepper y={-130} slot={$.step} />
      <node name="buy" size={[300, 64]} y={-222}>
        <Sprite picture="ui/common/common/button-gold" slot={price.ground} />
        <ConsumeBtn labTxtString="购买" slot={$.buyBtn} />
        <node name="price" size={[0, 40]} y={2}>
          <Layout kind="row" gapX={10} resize="container" />
          <Text look="itemName" color="name" slot={price.labTxt} />
          <PathPicture name="icon" size={[34, 34]} slot={price.icon} />
          <Text look="price" size={23} color="name" slot={price.labNum} />
        </node>
      </node>
    </Dialog>
  </node>,
);
