/*
 * Opens the way to the invaded lands, one big map and several smaller layers, and tells players
 * which planet rules now. Scenes are numbered from INVADED: the big map is at 0, and a layer at
 * its own number. A request to enter passes refusal before the world moves the player, and leaving
 * brings him back. On entering the game and at each hour the claims are renewed and the theme is
 * sent again.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { invasion } from '../../tables/adventure/invasion';
import { rowsOf } from '../../tables/table';
import { INVADED } from '../../tables/world/scenes';
import { HOME_SERVERS, openServer } from '../accounts/homeServers';
import { openDay, openingTime } from '../accounts/opening';
import { propertyOf } from '../hero/body';
import { ELEMENT_CLAIMS, INVASION_RULES, renewClaims } from '../hero/bossClaims';
import type { Player } from '../hero/Player';
import { tip } from '../hero/tip';
import { Invaded, OfPlanet, themeNow } from '../world/invaded';
import { Lair } from '../world/Lair';
import { system } from './system';

const LAYERS = rowsOf(invasion, 'CFG_ElementBossSmallLayer');
const BIG = 1;
/** Of the planets, in their order. */
const POWERS = [Prop.PhysicalPower, Prop.ForstPower, Prop.FlamePower, Prop.HolyPower, Prop.LightPower];

/** Why he can't go there; nothing if he can. */
function refusal({ actor, hero, server }: Player, isBig: boolean, layer: number): string {
  // Both the server's age and the hero's emblem must suffice, for the big map as well as for the
  // layers.
  if (openDay() < INVASION_RULES.open_day || propertyOf(actor, Prop.EmblemLevel) < INVASION_RULES.emblem_lv)
    return '功能未开启';
  if (!server.crossServer) return '请先返回本服';
  if (hero.scene instanceof OfPlanet) return '你已经在入侵战场里了';
  if (hero.isDead || !hero.scene!.isLand) return '现在不能前往';
  const row = LAYERS[layer - 1];
  // The big map has no row of its own, so the checks of day and power below are for layers.
  if (isBig) return '';
  if (!row || openDay() < row.open_day) return '这一层还没有开放';
  // Themes count from 1: theme 3 asks for POWERS[2], the flame power. The order of POWERS must
  // therefore stay that of the planets.
  return propertyOf(actor, POWERS[themeNow() - 1]!) < row.power ? '神力不足' : '';
}

/** The servers' days move the planets on. */
function tellPlanet(player: Player): void {
  renewClaims(player.actor, ELEMENT_CLAIMS);
  // One entry for each open home server; the opening time and day are the same for them all.
  const servers = Object.values(HOME_SERVERS)
    .flat()
    .filter(({ index }) => openServer(index))
    .map(({ index, name }) => ({
      ...{ srv_id: index, srv_name: name, open_time: openingTime(), open_day: openDay() },
    }));
  player.send(gameProto.s_cross_group_info_4, { servers });
  player.send(gameProto.s_send_element_boss_theme_5, { theme_id: themeNow() });
}

/** The invasion of the elements. */
export const invasion105 = system(
  105,
  FuncId.ElementalBoss,
  {
    c_element_boss_panel_1(player, { map_type, layer }) {
      const scene = player.server.world.scene(INVADED + (map_type === BIG ? 0 : layer));
      if (!(scene instanceof Lair)) return;
      renewClaims(player.actor, ELEMENT_CLAIMS);
      // The big map answers with how many bosses are awake, a layer with the list of its bosses.
      if (scene instanceof Invaded) {
        const { lords, guards } = scene.awake;
        player.send(gameProto.s_element_boss_bigmap_info_1, { sp_boss_cnt: lords, normal_boss_cnt: guards });
        return;
      }
      // In the order of the table, whoever of them is down.
      const bosses = [...scene.bosses].sort((one, other) => one.id - other.id);
      player.send(gameProto.s_minimap_boss_info_8, { sid: scene.id, bosses });
    },
    c_element_boss_enter_2(player, { map_type, layer }) {
      const isBig = map_type === BIG;
      const why = refusal(player, isBig, layer);
      const scene = player.server.world.scene(INVADED + (isBig ? 0 : layer));
      // A layer may pass refusal and still have no scene; then this second text is shown.
      if (why || !scene) return tip(player, why || '这一层还没有开放');
      player.server.world.travel(player, scene, scene.arriveAt());
    },
    c_element_boss_leave_3(player) {
      const { hero, server } = player;
      // Outside a lair the request does nothing.
      if (hero.scene instanceof Lair && server.crossServer) server.world.comeBack(player);
    },
  },
  {
    enter: tellPlanet,
    hour: tellPlanet,
    arrive({ hero }) {
      if (hero.scene instanceof Lair) hero.scene.tellHealths(hero);
    },
  },
);
