/*
 * Lays out the item shop as a list of five columns, each at most 214 wide after four gaps of 10,
 * with a note on refresh times below.
 */
import { List, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ShopItemPage } from '#src/game/modules/shop/view/ShopItemPage';
import { wareCell } from './wares';

const $ = slots(ShopItemPage);

export default prefab(
  <node name="shopItemPage">
    <ShopItemPage />
    <Panel kind="window" size={[1140, 646]} x={86} y={-39}>
      <List cell={wareCell} columns={5} gap={10} size={[1110, 576]} y={20} slot={$.list} />
      <Text text="每日0:00刷新，每周一0:00刷新" look="small" color="note" x={-552} y={-294} anchor={[0, 0.5]} />
    </Panel>
  </node>,
);
