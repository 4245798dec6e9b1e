import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildBrowser } from '#src/game/modules/guild/view/GuildBrowser';
import { guildPages } from './browser';

export default prefab(
  <node name="guildListView">
    <GuildBrowser />
    {guildPages(slots(GuildBrowser), 'all')}
  </node>,
);
