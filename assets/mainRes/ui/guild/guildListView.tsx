/*
 * Lists every guild by filling the pages that guildPages builds in its 'all' mode, with a leader
 * row as the `guild` part and GuildBrowser holding the slots.
 */
import { Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildBrowser } from '#src/game/modules/guild/view/GuildBrowser';
import { guildPages } from './browser';

const $ = slots(GuildBrowser);

/**
 * The leader's name grows leftwards from 156 by at most 220, so it stops at -64, while the caption
 * starts at -156.
 */
export default prefab(
  <node name="guildListView">
    <GuildBrowser />
    {guildPages($, 'all', {
      guild: (
        <Picture frame="row" size={[348, 44]} y={-258}>
          <Text text="会长" color="note" x={-156} anchor={[0, 0.5]} />
          <Text color="name" x={156} anchor={[1, 0.5]} maxWidth={220} slot={$.leaderLab} />
        </Picture>
      ),
    })}
  </node>,
);
