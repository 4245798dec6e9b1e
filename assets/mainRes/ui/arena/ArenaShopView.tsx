/*
 * Lays out the arena shop: side tabs held to the left edge of the window, and a panel with the
 * goods in five columns. The cells are the general shop's wareCell, so a change there shows here
 * too. The refresh times below the list are fixed text and don't follow any setting.
 */
import { List, Panel, Tabs, Text, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArenaShopView } from '#src/game/modules/arena/view/ArenaShopView';
import { wareCell } from '../shop/wares';

const $ = slots(ArenaShopView);

export default prefab(
  <Window name="ArenaShopView" money={[$.money[0]!]}>
    <ArenaShopView />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.tabs} />
    </node>
    <Panel kind="window" size={[1142, 648]} x={86} y={-40}>
      <List cell={wareCell} columns={5} gap={10} size={[1110, 580]} y={18} slot={$.list} />
      <Text text="每日0:00刷新，每周一0:00刷新" look="small" color="note" x={-547} y={-292} anchor={[0, 0.5]} />
    </Panel>
  </Window>,
);
