/*
 * Fills the guild shop's page with a grid of wares, five in a row, under two tabs that choose
 * between the personal and the welfare shop.
 */
import { List, Panel, Tab } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildShopPanel } from '#src/game/modules/guild/view/GuildShopPanel';
import { wareCell } from '../shop/wares';

const $ = slots(GuildShopPanel);

/**
 * The tabs end at 262 - 25 = 237 and the panel begins at -61 + 300 = 239, so they stand on its
 * upper edge. Move both together.
 */
export default prefab(
  <node name="guildShopPanel">
    <GuildShopPanel />
    <Panel kind="window" size={[1142, 600]} x={86} y={-61}>
      <List
        cell={wareCell}
        columns={5}
        gap={10}
        size={[1110, 574]}
        settings={{ paddingTop: 10 }}
        empty="福利商店还没开张，敬请期待"
        slot={$.list}
      />
    </Panel>
    <node name="kinds" x={-412} y={262}>
      <Tab label="个人商店" size={[150, 50]} slot={$.btnShop} />
      <Tab label="福利商店" size={[150, 50]} x={156} slot={$.btnGift} />
    </node>
  </node>,
);
