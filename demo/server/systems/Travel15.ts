import { gameProto } from '#proto';
import { tables } from '../../tables/tables';
import { FERRY } from '../../tables/world/scenes';
import { meets } from '../meets';
import { isAlive, system } from '../system';
import { carriedTo } from '../world/Ground';
import { rowsOf } from '../world/rowsOf';
import { transfer } from './Default0';
import { hasPrivilege } from './privilege';

const PIXELS = 100;
const teleports = new Map(rowsOf(tables, 'CFG_Teleport').map((row) => [row.id, row]));
/** Places of bosses are cells from the lower left corner. */
const cell = (pixels: number): number => Math.floor(pixels / PIXELS);
const middle = (cells: number): number => (cells + 0.5) * PIXELS;

const { PT_FingerTeleport } = gameProto.enum_def.PrivilegeType;

/** Getting from land to land, and to the bosses. */
export const travel15 = system(
  15,
  {
    c_teleport_4(player, { tpid }) {
      const { world, crossServer } = player.server;
      const row = teleports.get(tpid);
      if (!row || !meets(player, row.condition)) return;
      if ((row.scene_id === FERRY) === !!crossServer) return transfer(player); // it lies on the other server
      const scene = world.scene(row.scene_id);
      if (!scene) return;
      player.send(gameProto.s_teleport_11, { tpid });
      world.travel(player, scene, scene.arriveAt(carriedTo(row, scene.ground)));
    },

    c_use_finger_tel_21(player, { sceneid, posx, posy }) {
      const scene = player.hero.scene!;
      const place = { x: middle(posx), y: middle(posy) };
      if (sceneid !== scene.id || !hasPrivilege(player, PT_FingerTeleport) || !scene.ground.isFree(place)) return;
      player.server.world.travel(player, scene, place);
    },

    c_minimap_boss_info_10(player, { sid }) {
      const { world } = player.server;
      const scene = world.scene(sid);
      if (!scene) return;
      const bosses = scene.bosses.map(({ monster: { kind, home }, relive }) => ({
        id: kind.id,
        x: cell(home.x),
        y: cell(home.y),
        relive,
      }));
      player.send(gameProto.s_minimap_boss_info_8, { sid, bosses });
    },
  },
  { check: isAlive },
);
