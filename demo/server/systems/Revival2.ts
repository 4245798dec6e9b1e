/*
 * Brings a dead hero back to life, and charges only for doing so on the spot. Such a request goes
 * through `payFor`, which uses up the day's free revivals first and then takes a price that
 * depends on how many were paid for in this scene. Both counts are properties of the hero, which
 * `arrive` and `beginDay` set back to 0.
 */
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { constants } from '../../tables/core/constants';
import { rowsOf, rulesIn } from '../../tables/table';
import { type Actor, keep } from '../accounts/Accounts';
import { today } from '../clock';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import type { Scene } from '../world/Scene';
import { ALWAYS, system } from './system';

const limitOf = (name: string): number =>
  Number(rowsOf(constants, 'CFG_GlobalDefine').find(({ keyCol }) => keyCol === name)!.valueCol);
const FREE_A_DAY = limitOf('free_relive_times');
const PAID_A_SCENE = limitOf('free_relive_max');
const { relive_consumes: PRICES } = rulesIn(constants, 'CFG_GlobalTable');

const IN_PLACE = 2;

/** Where each has come last: whoever comes back to his fight goes on with its prices. */
const scenes = new WeakMap<Actor, Scene>();
const revivalsOf = keep('revivals', () => ({ day: 0 }));

/** Coming back to life: where one came from for nothing, on the spot a few times a day, then at a price that rises. */
export const revival2 = system(
  2,
  ALWAYS,
  {
    c_apply_relive_1(player, { type }) {
      const isInPlace = type === IN_PLACE;
      if (player.hero.isDead && (!isInPlace || payFor(player)))
        player.hero.revive(isInPlace, player.server.world.clock());
    },
  },
  {
    arrive(player) {
      const { actor, hero } = player;
      const scene = hero.scene!;
      // A dungeon, then a land, then the same dungeon is no return: the land was the last scene,
      // so the paid count starts again.
      const isBack = !scene.isLand && scenes.get(actor) === scene;
      scenes.set(actor, scene);
      if (!isBack && propertyOf(actor, Prop.CurSceneCostReliveTimes))
        hero.change({ [Prop.CurSceneCostReliveTimes]: 0 });
      beginDay(player);
    },
    hour: beginDay,
  },
);

function beginDay({ actor, hero }: Player): void {
  const revivals = revivalsOf(actor);
  if (revivals.day === today()) return;
  revivals.day = today();
  hero.change({ [Prop.DayFreeReliveTimes]: 0 });
}

/**
 * It takes the payment as it answers, so ask it only once he is known to be dead and wants to rise
 * in place.
 */
function payFor(player: Player): boolean {
  const { actor, hero } = player;
  const free = propertyOf(actor, Prop.DayFreeReliveTimes);
  const paid = propertyOf(actor, Prop.CurSceneCostReliveTimes);
  if (paid >= PAID_A_SCENE) return false;
  // A free revival leaves `paid` alone, so prices still begin at the first entry. With three
  // prices, paid counts of 0, 1, 2 and 5 choose entries 0, 1, 2 and 2.
  if (free < FREE_A_DAY) hero.change({ [Prop.DayFreeReliveTimes]: free + 1 });
  else if (player.pay([PRICES[Math.min(paid, PRICES.length - 1)]!]))
    hero.change({ [Prop.CurSceneCostReliveTimes]: paid + 1 });
  else return false;
  return true;
}
