/*
 * Lays out the shop page of the event: a figure on its pedestal with a title and a toast line on
 * the left, and a window of goods on the right. The page component sits on the root node, and the
 * slots made from its class tie the pictures, texts and list below to it. The list builds its
 * entries from the ware prefab, three to a row. The left-hand pieces share x -279, so they have to
 * be moved together.
 */
import { AnyFigure, List, OfferCard, Panel, Picture, Rich, Stage } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AdventureShopPage } from '#src/game/modules/openServerLaunch/view/AdventureShopPage';
import { AdventureShopItem } from '#src/game/modules/shop/view/AdventureShopItem';

/**
 * Slots of the page component; a part given one of them is what the page reaches through that
 * field at run time.
 */
const $ = slots(AdventureShopPage);

/**
 * One article of the shop. No slot is handed to the card here, unlike the gift cells, which pass
 * theirs explicitly.
 */
const ware = prefab(
  <OfferCard name="AdventureShopItem">
    <AdventureShopItem />
  </OfferCard>,
  AdventureShopItem,
);

export default prefab(
  <node name="AdventureShopPage">
    <AdventureShopPage />
    <Stage x={-279} y={-212} width={0}>
      <Picture name="stand" frame="pedestal" size={[400, 120]} nodeSlot={$.stand} />
      <AnyFigure name="figure" scale={0.62} slot={$.figure} />
    </Stage>
    <node name="title" size={[330, 72]} x={-279} y={206}>
      <Sprite size="custom" slot={$.bannerGround} />
      <node name="banner" size={[160, 50]} y={4}>
        <Sprite size="custom" slot={$.banner} />
      </node>
    </node>
    <Picture frame="toast" size={[440, 40]} x={-279} y={-308}>
      <Rich look="small" outline={[3, 0x512280]} color="name" align="center" slot={$.title} />
    </Picture>
    <Panel kind="window" size={[710, 648]} x={304} y={-40}>
      <List cell={ware} columns={3} gap={10} size={[664, 610]} settings={{ paddingTop: 8 }} slot={$.list} />
    </Panel>
  </node>,
);
