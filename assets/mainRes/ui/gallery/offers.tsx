/*
 * Lays out a gallery page of shop pieces in three stacked windows: five ware cards, three gift
 * cards, and a row of buttons and stamps with fixed texts. The cards are tied by index to slots of
 * GalleryOffers, the script on the root node. Columns are centred by taking the middle index away
 * first, so wares stand at x -448 to 448 in steps of 224 and gifts at -378, 0 and 378.
 */
import { Button, GiftCard, Heading, OfferCard, Panel, Stamp } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryOffers } from '#src/game/modules/gallery/view/GalleryOffers';
import { ShopItemItem } from '#src/game/modules/shop/view/ShopItemItem';

/**
 * The loops below use indexes 0 to 4 of `wares` and 0 to 2 of `gifts`; a longer loop needs as many
 * more places in GalleryOffers.
 */
const $ = slots(GalleryOffers);

/** What is sold, with its buttons and stamps. */
export default prefab(
  <node name="offers" size={[1160, 740]}>
    <GalleryOffers />
    <Panel kind="window" size={[1160, 266]} y={237}>
      <Heading text="商品卡 OfferCard" x={-566} y={106} />
      {[0, 1, 2, 3, 4].map((i) => (
        <OfferCard x={(i - 2) * 224} y={-18}>
          <ShopItemItem slot={$.wares[i]} />
        </OfferCard>
      ))}
    </Panel>
    <Panel kind="window" size={[1160, 330]} y={-71}>
      <Heading text="礼包卡 GiftCard" x={-566} y={138} />
      {[0, 1, 2].map((i) => (
        <GiftCard x={(i - 1) * 378} y={-18} slot={$.gifts[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[1160, 118]} y={-305}>
      <Button label="￥98" size={[170, 54]} x={-470} />
      <Button kind="gold" label="立刻领取" size={[170, 54]} x={-286} />
      <Button kind="off" label="今日已领取" size={[170, 54]} x={-102} />
      <Stamp text="已售罄" x={110} />
      <Stamp text="已激活" kind="active" x={290} />
      <Stamp text="已领取" x={470} />
    </Panel>
  </node>,
);
