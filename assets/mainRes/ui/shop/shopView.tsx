/*
 * Frames the shop: a window with four money slots, a backdrop, a stack of pages and side tabs held
 * to the left edge.
 */
import { Backdrop, PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ShopView } from '#src/game/modules/shop/view/ShopView';

const $ = slots(ShopView);
/**
 * Each name is also the prefab's file name under `ui/shop/`. A page's place here is its index in
 * the stack.
 */
const PAGES = ['shopRmbPage', 'shopMysteryPage', 'dailyRechargePage', 'dailyGiftPage', 'shopItemPage'];

export default prefab(
  <Window name="shopView" money={[0, 1, 2, 3].map((i) => $.money[i]!)}>
    <ShopView />
    <Backdrop frame="texture/ui/bigBg/bg_sc_020" pathSlot={$.back} />
    <PageStack paths={PAGES.map((page) => `ui/shop/${page}`)} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
  </Window>,
);
