/*
 * Frames the guild shop's window with side tabs, money and a page stack, all bound to
 * GuildShopMainView.
 */
import { PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildShopMainView } from '#src/game/modules/guild/view/GuildShopMainView';
import shopPanel from './guildShopPanel';

const $ = slots(GuildShopMainView);

/**
 * The page is handed over as an imported prefab in `pages`, not by a path, so it is loaded
 * together with this window.
 */
export default prefab(
  <Window name="guildShopMainView" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildShopMainView />
    <PageStack pages={[shopPanel]} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.bar} />
    </node>
  </Window>,
);
