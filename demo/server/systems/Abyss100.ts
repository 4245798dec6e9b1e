import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { abyss } from '../../tables/adventure/abyss';
import { ABYSS_AD } from '../../tables/core/constants';
import { rulesIn } from '../../tables/table';
import { serverSeconds } from '../clock';
import { useAd } from '../hero/ads';
import { mayUse } from '../hero/functions';
import type { Player } from '../hero/Player';
import { isKind, KINDS } from '../hero/runKinds';
import { tellEnd, tip } from '../hero/tip';
import { AbyssRun } from '../world/AbyssRun';
import { RealmRun } from '../world/RealmRun';
import { fillChest, layIn, layoutOf, mergeThings, moveThings, tellBags } from './boxBags';
import { noteLost, rateFor } from './Realm100';
import { beginRunDay, enterRun, leaveRun, runOf, settleLost, settleRun, takePassAward } from './runs';
import { system } from './system';

const { AbyssWonderland } = gameProto.AbyssFbType;
const TWICE_SECONDS = 3;
/** More than anybody lays elsewhere at once. */
const MOST_MOVES = 200;
const { ad_attr: AD } = rulesIn(abyss, 'CFG_AbyssBase');

/** Runs through the abyss, wave by wave, and through the secret realm; and the bags in which their loot is laid out. */
export const abyss100 = system(
  100,
  FuncId.AbyssNew,
  {
    c_abyss_enter_1(player, { type, level, rate }) {
      if (!isKind(type) || !mayUse(player, KINDS[type].opensWith)) return;
      const run = runOf(player);
      if (run && serverSeconds() - run.began < TWICE_SECONDS) return; // he has tapped twice
      enterRun(player, type, level, type === AbyssWonderland ? rateFor(player.actor, rate) : 1);
      run?.tellStatus(); // his page believes that he has gone to another one
    },
    c_abyss_next_2(player) {
      const run = runOf(player);
      if (!(run instanceof AbyssRun)) return;
      if (run.obstacle) tip(player, run.obstacle);
      run.next();
    },
    c_abyss_leave_3: leaveRun,
    /** Only what his own page believes. The run knows better how it ended. */
    c_abyss_settled_7: settleRun,

    c_abyss_get_level_award_6(player) {
      const run = runOf(player);
      const loot = run instanceof AbyssRun ? run.open() : null;
      if (!loot) return;
      const { wave, isLastWave } = run as AbyssRun;
      fillChest(player.actor, wave, loot);
      layIn(player.actor);
      if (isLastWave) run!.end(true);
      else run!.tellStatus();
    },
    c_abyss_save_box_open_9(player, { idx }) {
      const run = runOf(player);
      const loot = run instanceof RealmRun ? run.open(idx) : null;
      if (!loot) return;
      fillChest(player.actor, idx, loot);
      player.hero.peace.read(player.server.world.clock());
      run!.tellStatus();
    },

    c_abyss_item_move_4(player, { items }) {
      if (!canSort(player)) return;
      sort(player, ({ actor }) => moveThings(actor, items.slice(0, MOST_MOVES)));
      if (items.length > MOST_MOVES) tellBags(player.actor);
    },
    c_abyss_item_merge_5(player, merge) {
      if (canSort(player)) sort(player, ({ actor }) => mergeThings(actor, merge));
    },

    c_abyss_get_pass_award_8: (player, { fb_type, level, type }) => takePassAward(player, fb_type, level, type),
    c_abyss_watch_ad_10(player, { start, success }) {
      if (start || !success || !useAd(player, ABYSS_AD)) return;
      const [fight, safe] = AD;
      player.hero.change({ [Prop.AbyssFightGridAdd]: fight!.value, [Prop.AbyssSafeGridAdd]: safe!.value });
    },
  },
  {
    enter(player) {
      const { actor, server } = player;
      const isAwaited = server.world.isMissing(actor);
      // Yesterday's run took yesterday's time.
      const lost = isAwaited ? null : settleLost(actor);
      beginRunDay(actor);
      if (isAwaited) tellBags(actor);
      // What hosted play has brought he sees at once.
      if (lost && !noteLost(actor, lost.awards)) ended.set(player, lost);
    },
    arrive(player) {
      const lost = ended.get(player);
      ended.delete(player);
      if (lost) tellEnd(player, lost.word, lost.awards);
    },
    hour: ({ actor }) => beginRunDay(actor),
  },
);

/** Runs whose connection was lost, until their heroes are back. */
const ended = new WeakMap<Player, NonNullable<ReturnType<typeof settleLost>>>();

/** In the abyss things are laid in for him. */
const canSort = (player: Player): boolean => {
  const run = runOf(player);
  return run instanceof RealmRun && !run.isPaid && !run.isLost;
};
/** Only who really does something with his things is busy with them. */
function sort(player: Player, act: (player: Player) => void): void {
  const before = layoutOf(player.actor);
  act(player);
  if (layoutOf(player.actor) !== before) player.hero.peace.sort(player.server.world.clock());
}
