import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { propertyOf } from '../hero/body';
import { win } from '../hero/goods';
import { tellFind } from '../hero/news';
import { hasRoomFor } from '../hero/piles';
import { hasPrivilege } from '../hero/privilege';
import { Drop } from '../world/Drop';
import { distance } from '../world/Line';
import { ALWAYS, isAlive, system } from './system';

const { PT_AutoLootItem } = gameProto.enum_def.PrivilegeType;

/** Two places that are never quite up to date. */
const REACH = 400;
/** Share of his health that a heart gives back. */
const HEART = 0.2;

/** Picking up what lies on the ground. */
export const loot12 = system(
  12,
  ALWAYS,
  {
    c_loot_drop_entity_1(player, { handle_idx }) {
      const { hero, server } = player;
      const scene = hero.scene!;
      const drop = scene.bodies.get(Drop.handleOf(handle_idx));
      const now = server.world.clock();
      if (!(drop instanceof Drop) || !drop.isFor(player.actor.id, propertyOf(player.actor, Prop.TeamId))) return;
      // To some heroes it comes by itself, from wherever they see it.
      const isInReach =
        distance(drop.place(now), hero.place(now)) <= REACH || hasPrivilege(player.actor, PT_AutoLootItem);
      if (!isInReach || !hasRoomFor(player.actor, drop.loot)) return;
      if (drop.loot.type === Prop.Buff) hero.heal(Math.ceil(hero.strength.health * HEART));
      else win(player.actor, [drop.loot]);
      tellFind(player.actor, drop.loot, now);
      scene.remove(drop);
    },
  },
  { check: isAlive },
);
