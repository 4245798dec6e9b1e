/*
 * Frames the pages for players without a guild, with side tabs pinned to the left edge. The pages
 * are named by path, so renaming the apply or create prefab means changing its path here too.
 */
import { PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildApplyMainView } from '#src/game/modules/guild/view/GuildApplyMainView';

const $ = slots(GuildApplyMainView);

export default prefab(
  <Window name="guildApplyMain" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildApplyMainView />
    <PageStack paths={['ui/guild/guildApplyView', 'ui/guild/guildCreateView']} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.bar} />
    </node>
  </Window>,
);
