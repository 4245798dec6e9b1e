import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { system } from '../system';
import { Drop } from '../world/Drop';
import { distance } from '../world/Line';
import { give } from './Bag10';
import { propertyOf } from './Property2';

/** Two places that are never quite up to date. */
const REACH = 400;

/** Picking up what lies on the ground. */
export const loot12 = system(12, {
  c_loot_drop_entity_1(player, { handle_idx }) {
    const { world } = player.server;
    const hero = world.heroOf(player);
    const scene = hero.scene!;
    const drop = scene.bodies.get(Drop.handleOf(handle_idx));
    const now = world.clock();
    if (!(drop instanceof Drop) || !drop.isFor(player.actor.id)) return;
    if (hero.isDead || distance(drop.place(now), hero.place(now)) > REACH) return;
    const { type, id, count } = drop.loot;
    if (type === Prop.Item) give(player, id, count);
    else hero.change({ [type]: propertyOf(player.actor, type) + count });
    scene.remove(drop);
  },
});
