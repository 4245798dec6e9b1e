/*
 * Moves players between lands and tells them how bosses fare. A teleport goes by a table row or by
 * the hunt that suits his level, and either ends in this world or is handed to transfer. The
 * finger teleport stays within the present scene and is bound to a privilege and a pause. The two
 * boss requests change no place; they gather the state of bosses from the scenes, for the panel
 * also from the other server's world. All requests share the check that he is alive.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { TO_HUNT } from '../../tables/adventure/emblems';
import { hunts } from '../../tables/adventure/story';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { FERRY, SOUL_GROUND } from '../../tables/world/scenes';
import { serverSeconds } from '../clock';
import { propertyOf } from '../hero/body';
import { renewClaims, SOUL_CLAIMS } from '../hero/bossClaims';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { hasPrivilege } from '../hero/privilege';
import { tip } from '../hero/tip';
import { carriedTo } from '../world/Ground';
import { transfer } from './Default0';
import { ALWAYS, isAlive, system } from './system';

const PIXELS = 100;
const OF_CROSS_SERVER = [FERRY, SOUL_GROUND];
const teleports = new Map(rowsOf(tables, 'CFG_Teleport').map((row) => [row.id, row]));
const BOSSES = rowsOf(tables, 'CFG_BossInfo');
/** Seconds between two jumps to where the player points. */
const FINGER_RESTS = 30;
/** The last pack that the story has for his level, in a land that is open to him. */
const huntFor = ({ actor }: Player) =>
  hunts.findLast(({ level, way }) => level <= propertyOf(actor, Prop.CREATURE_LEVEL) && meets(actor, way.condition))
    ?.way;
/**
 * Turns the number of a cell into the middle of that cell in pixels: cell 3 gives 350.
 */
const middle = (cells: number): number => (cells + 0.5) * PIXELS;

const { PT_FingerTeleport } = gameProto.enum_def.PrivilegeType;

/** Getting from land to land, and to the bosses. */
export const travel15 = system(
  15,
  ALWAYS,
  {
    c_teleport_4(player, { tpid }) {
      const { world, crossServer } = player.server;
      // One special id stands for no fixed way: it is looked up anew for his level each time, and
      // may find nothing.
      const row = tpid === TO_HUNT ? huntFor(player) : teleports.get(tpid);
      if (!row || !meets(player.actor, row.condition)) return;
      // What he carries there would be lost.
      if (!world.isLasting(player.hero.scene!)) return tip(player, '冒险还没结束，先点“退出”');
      // It lies on the other server.
      if (OF_CROSS_SERVER.includes(row.scene_id) === !!crossServer) return transfer(player, row.scene_id);
      const scene = world.scene(row.scene_id, player.actor);
      if (!scene) return;
      player.send(gameProto.s_teleport_11, { tpid });
      world.travel(player, scene, scene.arriveAt(carriedTo(row, scene.ground)));
    },

    c_use_finger_tel_21(player, { sceneid, posx, posy }) {
      const scene = player.hero.scene!;
      const place = { x: middle(posx), y: middle(posy) };
      if (sceneid !== scene.id || !hasPrivilege(player.actor, PT_FingerTeleport)) return;
      // The property holds the second at which the pause ends, not its length. Used at second 1000
      // it becomes 1030: at 1029 he is refused, at 1030 he may jump again.
      if (propertyOf(player.actor, Prop.fingerTelCD) > serverSeconds()) return;
      // Nobody gets out of a fog again.
      if (!scene.ground.isFree(place) || scene.ground.isFogged(place)) return tip(player, '那里没有落脚的地方');
      player.hero.change({ [Prop.fingerTelCD]: serverSeconds() + FINGER_RESTS });
      player.server.world.travel(player, scene, place);
    },

    c_minimap_boss_info_10(player, { sid }) {
      const scene = player.server.world.scene(sid, player.actor);
      if (scene) player.send(gameProto.s_minimap_boss_info_8, { sid, bosses: [...scene.bosses] });
    },

    /** How the bosses of a land fare on each of its lines. */
    c_boss_panel_info_11(player, { id, group }) {
      const { world, crossServer } = player.server;
      renewClaims(player.actor, SOUL_CLAIMS);
      const rows = BOSSES.filter((row) => row.id === id && row.group === group);
      const labels = rows.map(({ mid, scene: lines }) => ({
        mid,
        bosses: lines.flatMap((sid) => {
          // Falls back to this world if there is no crossServer, as on the other server itself,
          // where these scenes are at home.
          const there = OF_CROSS_SERVER.includes(sid) && crossServer ? crossServer.world : world;
          const boss = there.scene(sid, player.actor)?.bosses.find((one) => one.id === mid);
          // A line without a scene or without this boss is left out, not shown as empty.
          return boss ? [{ sid, relive: boss.relive }] : [];
        }),
      }));
      player.send(gameProto.s_boss_panel_info_9, { id, group, labels });
    },
  },
  { check: isAlive },
);
