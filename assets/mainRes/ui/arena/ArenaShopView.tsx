import { List, Panel, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArenaShopView } from '#src/game/modules/arena/view/ArenaShopView';
import { wareCell } from '../shop/wares';

const $ = slots(ArenaShopView);

export default prefab(
  <Window name="ArenaShopView" money={[$.money[0]!]}>
    <ArenaShopView />
    <Panel kind="window" size={[1160, 648]} y={-40}>
      <List cell={wareCell} columns={5} gap={10} size={[1124, 580]} y={18} slot={$.list} />
      <Text text="每日0:00刷新，每周一0:00刷新" look="small" color="note" x={-556} y={-292} anchor={[0, 0.5]} />
    </Panel>
  </Window>,
);
