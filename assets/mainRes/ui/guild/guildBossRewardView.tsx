/*
 * Shows the reward of a guild boss goal as one centred row of bag cells, with its state below.
 */
import { Button, Dialog, List, Stamp } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import { GuildBossRewardView } from '#src/game/modules/guild/view/GuildBossRewardView';
import bagCell from '../bag/bagItem';

const $ = slots(GuildBossRewardView);

/**
 * The "received" stamp and the "not reached" button share y -92, so they cover each other if both
 * are shown. The title has no fixed text and comes through `$.titleLab`.
 */
export default prefab(
  <node name="guildBossRewardView" size={[1366, 768]}>
    <GuildBossRewardView />
    <Dialog size={[560, 300]} titleSlot={$.titleLab} closes>
      <List
        cell={bagCell}
        size={[500, 88]}
        rows={1}
        gap={10}
        y={24}
        settings={{ horizontalAlignment: HorizontalAlignment.CENTER }}
        slot={$.list}
      />
      <Stamp text="已领取" y={-92} nodeSlot={$.received} />
      <Button label="未达成" kind="off" y={-92} slot={$.notYetBtn} />
    </Dialog>
  </node>,
);
