/*
 * Frames the guild's main window: tabs at the side, three money slots above, and a stack of two
 * pages that GuildMainView receives along with the tabs.
 */
import { PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildMainView } from '#src/game/modules/guild/view/GuildMainView';

const $ = slots(GuildMainView);

/**
 * The pages are named by path, so moving or renaming either prefab means changing its string here
 * too.
 */
export default prefab(
  <Window name="guildMainView" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildMainView />
    <PageStack paths={['ui/guild/guildInfoView', 'ui/guild/guildListView']} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.bar} />
    </node>
  </Window>,
);
