import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../src/config/struct/cells';
import { AbyssTriggerFubenType as Side, TriggerStep } from '../../../src/game/modules/boxBag/model/sideDungeons';
import { abyss } from '../../tables/adventure/abyss';
import { rowsOf, rulesIn } from '../../tables/table';
import { type Actor, keep, save } from '../accounts/Accounts';
import { serverSeconds, today } from '../clock';
import { useAd } from '../hero/ads';
import { propertyOf } from '../hero/body';
import { arm } from '../hero/bullets';
import { gain, summed } from '../hero/goods';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { tell } from '../hero/presence';
import { tellEnd, tip } from '../hero/tip';
import { pick } from '../luck';
import { bossOn, type Offer, SideRun, sideRun } from '../world/SideRun';
import { ALWAYS, system } from './system';

// Dungeons that open by chance: after a won run of the realm, or by a potion.

const KINDS = rowsOf(abyss, 'CFG_AbyssTriggerFuben');
const { trigger_suit_list: SUITS } = rulesIn(abyss, 'CFG_AbyssTriggerBase');

const CHANCE = 0.5;
const MOST_A_DAY = 2;
const OPEN_SECONDS = 900;
/** At least so long, for whoever was inside already. */
const AGAIN_SECONDS = 60;
const NONE: Offer = { id: 0, time: 0, abyss: 0, monster: 0, rate: 0, suit: 0 };

const stateOf = keep('side dungeon', () => ({
  ...{ day: 0, found: 0, offer: NONE },
  /** Where he is now. If the server ends first, it opens again, unless it pays for each step. */
  begun: NONE,
  /** It ended with his connection, and he doesn't know it yet. */
  isCut: false,
}));
const runOf = ({ hero }: Player): SideRun | null => (hero.scene instanceof SideRun ? hero.scene : null);

/** What is open to him now. */
function offerOf(actor: Actor): Offer | null {
  const { offer } = stateOf(actor);
  return offer.id && offer.time > serverSeconds() ? offer : null;
}
const tellOffer = (actor: Actor, isAds = 0): void =>
  tell(actor, gameProto.s_abyss_trigger_fuben_10, { ...stateOf(actor).offer, isAds });

/** Takes the place of one that is open. */
export function openSide(actor: Actor, id: Side, floor: number, isAds = 1): void {
  const monster = id === Side.BOSS ? bossOn(floor).id : 0;
  stateOf(actor).offer = { ...NONE, id, time: serverSeconds() + OPEN_SECONDS, abyss: floor, monster };
  tellOffer(actor, isAds);
}
/** He has won a run through this floor of the realm. */
export function findSide(actor: Actor, floor: number): void {
  const state = stateOf(actor);
  if (state.day !== today()) Object.assign(state, { day: today(), found: 0 });
  const kinds = KINDS.filter(({ cond }) => meets(actor, cond));
  if (offerOf(actor) || state.found >= MOST_A_DAY || !kinds.length || Math.random() >= CHANCE) return;
  state.found++;
  openSide(actor, pick(kinds).id, floor, 0);
}

const needsDice = ({ id }: Offer): boolean => id === Side.BOSS || id === Side.TREASURE;
const throwDie = (): number => 1 + Math.floor(Math.random() * 6);

/** Adventures begin in the lands of the home server. Else he is told so. */
export function canSetOut(player: Player): boolean {
  const isHome = player.hero.scene!.isLand && player.server.crossServer !== null;
  if (!isHome) tip(player, '先离开这里，再去冒险');
  return isHome;
}

function enter(player: Player): void {
  const { actor, hero, server } = player;
  const offer = offerOf(actor);
  if (!offer || (needsDice(offer) && !offer.rate)) return;
  if (hero.isDead || !canSetOut(player)) return;
  stateOf(actor).offer = NONE;
  const run = sideRun(server.world.clock, hero, offer);
  if (offer.id !== Side.TREASURE) stateOf(actor).begun = offer;
  run.onOver = () => void (stateOf(actor).begun = NONE);
  run.onLost = (lost) => lose(lost, run);
  server.world.sendOut(player, run);
  run.begin();
}

/** He takes along what lies there. Before the fight has begun, the way in stays open. */
function finish(player: Player, run: SideRun): RewardList {
  const { actor, hero, server } = player;
  if (run.step === TriggerStep.Preparing)
    stateOf(actor).offer = { ...run.offer, time: Math.max(run.offer.time, serverSeconds() + AGAIN_SECONDS) };
  // A server that ends opens it again.
  const opensAgain = server.isEnding && !!stateOf(actor).begun.id;
  if (run.step !== TriggerStep.Over && !opensAgain) run.end(false);
  const rest = run.gather();
  gain(actor, rest);
  for (const slot of [...hero.slots.keys()]) arm(player, slot, null);
  save(actor);
  return rest;
}
/** His connection was lost, and he hasn't come back in time. */
function lose(player: Player, run: SideRun): void {
  const state = stateOf(player.actor);
  const opensAgain = player.server.isEnding && !!state.begun.id;
  state.isCut = run.step === TriggerStep.Fighting && !opensAgain;
  finish(player, run);
}
function leave(player: Player): void {
  const run = runOf(player);
  if (!run) return;
  const isLost = run.offer.id === Side.BOSS && run.step !== TriggerStep.Preparing && !run.isWon;
  const awards = finish(player, run);
  player.server.world.comeBack(player);
  tellOffer(player.actor);
  if (awards.length) player.send(gameProto.s_common_show_awards_7, { awards: summed(awards) });
  // He may have looked elsewhere while he fought by himself.
  if (isLost) tellEnd(player, '首领副本挑战失败，这次没有战利品');
}

export const sideRuns100 = system(
  100,
  ALWAYS,
  {
    c_abyss_trigger_ad_14(player, { id, abyss: floor }) {
      const { actor } = player;
      const kind = KINDS.find((row) => row.id === id);
      const most = Math.max(1, propertyOf(actor, Prop.AbyssLevel));
      if (!kind || !meets(actor, kind.cond) || !(floor >= 1 && floor <= most) || runOf(player)) return;
      if (useAd(player, kind.ad_id)) openSide(actor, id, floor);
    },
    c_abyss_trigger_enter_fuben_15: enter,
    c_abyss_trigger_choice_weapon_16: (player, { id }) => runOf(player)?.choose(id),
    c_abyss_trigger_ran_rate_17({ actor }) {
      const offer = offerOf(actor);
      if (!offer || offer.rate || !needsDice(offer)) return;
      const rate = throwDie() + throwDie();
      stateOf(actor).offer = { ...offer, rate };
      tell(actor, gameProto.s_abyss_trigger_rate_12, { rate });
    },
    c_abyss_trigger_give_up_18: (player) => runOf(player)?.end(false),
    c_abyss_trigger_leave_19: leave,
    c_abyss_trigger_choice_suit_20({ actor }, { suit }) {
      const offer = offerOf(actor);
      if (!offer || !SUITS.includes(suit)) return;
      stateOf(actor).offer = { ...offer, suit };
      tell(actor, gameProto.s_abyss_trigger_suit_15, { suit });
    },
  },
  {
    enter(player) {
      const { actor, server } = player;
      const state = stateOf(actor);
      if (server.world.isMissing(actor)) return;
      if (state.begun.id) state.offer = { ...state.begun, time: serverSeconds() + OPEN_SECONDS };
      state.begun = NONE;
      if (offerOf(actor)) tellOffer(actor);
      if (state.isCut) tellEnd(player, '连线中断，奇遇副本提前结束：已得到的都带回来了');
      state.isCut = false;
    },
  },
);
