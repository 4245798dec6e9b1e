/*
 * Lays out the shop for packs sold for money. Four cards of 266 with gaps of 14 take 1106 of the
 * list's 1108, so a wider card wouldn't fit.
 */
import { List, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ShopRmbPage } from '#src/game/modules/shop/view/ShopRmbPage';
import { rmbCard } from './rmbCard';

const $ = slots(ShopRmbPage);

export default prefab(
  <node name="shopRmbPage">
    <ShopRmbPage />
    <Panel kind="window" size={[1140, 646]} x={86} y={-39}>
      <List cell={rmbCard} columns={4} gap={14} size={[1108, 574]} y={20} slot={$.list} />
      <Text text="适度娱乐，理性消费" look="small" color="note" x={542} y={-300} anchor={[1, 0.5]} />
    </Panel>
  </node>,
);
