import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardEntry, RewardList } from '../../../src/config/struct/cells';
import { BagType } from '../../../src/game/modules/boxBag/model/grid';
import { withRate } from '../../../src/game/modules/boxBag/model/loot';
import { ABYSS_AD } from '../../tables/core/constants';
import { type Actor, keep, save } from '../accounts/Accounts';
import { secondsOfDay, today } from '../clock';
import { beginAdDay } from '../hero/ads';
import { propertyOf } from '../hero/body';
import { boxItem, foundIn } from '../hero/boxThings';
import { count, finish, goalOf } from '../hero/deeds';
import { gain, summed, win } from '../hero/goods';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { change, tell } from '../hero/presence';
import { rowOf, setRow } from '../hero/records';
import { isKind, KINDS, type Kind, timeLeft } from '../hero/runKinds';
import { AbyssRun } from '../world/AbyssRun';
import { RealmRun } from '../world/RealmRun';
import { dungeonOf, Run } from '../world/Run';
import { emptyBags, layIn, tellBags } from './boxBags';
import { noteLost } from './Realm100';
import { canSetOut, findSide } from './SideRuns100';

// Runs through abyss and realm, from the entrance to what they bring home. What a run has brought stays written down until
// it's paid, so nothing is lost with a connection, and nothing is paid twice.

const { AbyssNormal, AbyssWonderland } = gameProto.AbyssFbType;
const { ADT_AbyssRecord, ADT_ADSData } = gameProto.enum_def.ActorDataType;
const { AST_Normal, AST_AbyssResult } = gameProto.enum_def.AwardShowType;
const { TEMP, FIGHT, SAFE } = BagType;
const { achieve_FubenIdCnt } = gameProto.enum_def.AchieveEventID;

/** The run whose things lie in the bags. */
const pendingOf = keep('run', () => ({
  ...{ kind: 0, level: 0, isWon: false, seconds: 0, rate: 1, day: 0 },
  /** Its end was seen. If the server has ended first, nobody was beaten. */
  isOver: true,
}));

export function runOf({ hero }: Player): Run | null {
  return hero.scene instanceof Run ? hero.scene : null;
}

// Time

/** Each day begins with fresh oil in the lamp. */
export function beginRunDay(actor: Actor): void {
  const state = pendingOf(actor);
  if (state.day === today()) return;
  state.day = today();
  for (const { time } of Object.values(KINDS)) if (propertyOf(actor, time)) change(actor, { [time]: 0 });
}

// In and out

/** False if he can't go there now. */
export function enterRun(player: Player, kind: number, level: number, rate = 1): boolean {
  const { actor, hero, server } = player;
  const { world } = server;
  const row = isKind(kind) && KINDS[kind].levels.find(({ id }) => id === level);
  beginRunDay(actor);
  if (!isKind(kind) || !row || hero.isDead || !canSetOut(player)) return false;
  if (!meets(actor, row.condition) || timeLeft(actor, kind) <= 0) return false;
  settleLost(actor);
  // More room by an advertisement lasts for its day.
  beginAdDay(player);
  if (!rowOf(actor, ADT_ADSData, ABYSS_AD)?.val && propertyOf(actor, Prop.AbyssFightGridAdd))
    change(actor, { [Prop.AbyssFightGridAdd]: 0, [Prop.AbyssSafeGridAdd]: 0 });
  const run =
    kind === AbyssNormal ? new AbyssRun(world.clock, hero, level) : new RealmRun(world.clock, hero, level, rate);
  run.onLost = (lost) => loseRun(lost, run);
  Object.assign(pendingOf(actor), { kind, level, isWon: false, isOver: false, seconds: 0, rate });
  change(actor, { [Prop.abyssHangRate]: rate });
  world.sendOut(player, run);
  tellBags(actor);
  run.begin();
  return true;
}

export function leaveRun(player: Player): void {
  const run = runOf(player);
  if (!run) return;
  run.end(false);
  settleRun(player);
  emptyBags(player.actor);
  win(player.actor, run.gather());
  player.server.world.comeBack(player);
}

// What it brings

/** What a thing is worth at home. */
function worthOf({ id, quality }: { readonly id: number; readonly quality: number }): RewardEntry {
  const { awards, quality_add_award } = boxItem(id);
  const award = awards[0]!.award[0]!;
  return { ...award, count: award.count + (quality - 1) * quality_add_award };
}
/** What these bags bring, the money with what the run adds to it. */
function lootOf(actor: Actor, bags: readonly BagType[], bonus: number): RewardEntry[] {
  const all = bags.flatMap((bag) => foundIn(actor, bag)).map(worthOf);
  const money = all.reduce((sum, { type, count: coins }) => sum + (type === Prop.AbyssMoney ? coins : 0), 0);
  const worth = withRate(money, bonus);
  return [
    ...(worth ? [{ type: Prop.AbyssMoney, id: 0, count: worth }] : []),
    ...all.filter(({ type }) => type !== Prop.AbyssMoney),
  ];
}
/** For the clear itself. Abyss coins come from the bags alone. */
function clearAwards(kind: Kind, level: number): RewardList {
  return KINDS[kind].levels.find(({ id }) => id === level)!.awards.filter(({ type }) => type !== Prop.AbyssMoney);
}

interface Payment {
  /** All of it, as often as he gets it. */
  readonly awards: RewardList;
  /** What he doesn't see in his bags, once each. */
  readonly besides: RewardList;
}
/** Pays what is written down, once. */
function pay(actor: Actor): Payment {
  const state = pendingOf(actor);
  const { kind, level, isWon, isOver, seconds, rate } = state;
  if (!isKind(kind)) return { awards: [], besides: [] };
  state.kind = 0;
  const { time, least } = KINDS[kind];
  // His page shows the bonus that he had at the end. What is laid in now doesn't raise it any more.
  const bonus = isWon ? propertyOf(actor, Prop.ACTOR_ShowAttr19) : 0;
  // Who was beaten keeps what lay in the safe box. Everybody else also gets what he has left in open chests.
  const isUnbeaten = isWon || !isOver;
  if (isUnbeaten) layIn(actor);
  const loot = lootOf(actor, isUnbeaten ? [FIGHT, SAFE] : [SAFE], bonus);
  // In the abyss nobody chooses what comes along: whatever has found no room comes, too.
  const rest = isUnbeaten && kind === AbyssNormal ? lootOf(actor, [TEMP], bonus) : [];
  const besides = summed([...(isWon ? clearAwards(kind, level) : []), ...rest]);
  const awards = [...loot, ...besides].map((one) => ({ ...one, count: one.count * rate }));
  win(actor, awards);
  // What he spent there before midnight was yesterday's time.
  const spent = Math.min(isWon ? Math.max(least, seconds) : seconds, secondsOfDay());
  change(actor, { [time]: propertyOf(actor, time) + spent * rate });
  if (isWon) {
    const best = rowOf(actor, ADT_AbyssRecord, level, kind)?.val || Number.POSITIVE_INFINITY;
    setRow(actor, ADT_AbyssRecord, level, kind, { val: Math.min(best, seconds) });
    if (kind === AbyssNormal) finish(actor, goalOf(level)!);
    if (kind === AbyssWonderland && level > propertyOf(actor, Prop.AbyssLevel)) {
      // Cleared floors open cells of the bags. The page measures these when it hears of their other cells.
      const { AbyssFightGridAdd, AbyssSafeGridAdd } = Prop;
      const room = [AbyssFightGridAdd, AbyssSafeGridAdd].map((property) => [property, propertyOf(actor, property)]);
      change(actor, { [Prop.AbyssLevel]: level, ...Object.fromEntries(room) });
    }
    count(actor, achieve_FubenIdCnt, dungeonOf(kind));
  }
  save(actor);
  return { awards, besides };
}

/** The player may ask for it again: his page came back, or he died on the result. */
export function settleRun(player: Player): void {
  const run = runOf(player);
  if (!run) return;
  if (!run.isPaid) {
    run.end(false);
    Object.assign(pendingOf(player.actor), { isWon: run.isWon, isOver: true, seconds: run.duration });
    run.isPaid = true;
    const { besides } = pay(player.actor);
    if (run.isWon && run.kind === AbyssWonderland) findSide(player.actor, run.level);
    if (run.isWon) player.send(gameProto.s_common_show_awards_7, { awards: [...besides], show_type: AST_AbyssResult });
  }
  run.tellStatus();
}

/** A run that nobody has paid, since its connection was lost. Gives what it has brought, and the word for its hero. */
export function settleLost(actor: Actor): { readonly awards: RewardList; readonly word: string } | null {
  const { kind, isWon, isOver } = pendingOf(actor);
  const { awards } = pay(actor);
  emptyBags(actor);
  if (!isKind(kind)) return null;
  const place = kind === AbyssNormal ? '深渊' : '秘境';
  if (isWon) return { awards, word: `上次离开前你已通关${place}，战利品都带回来了` };
  if (!isOver) return { awards, word: `服务器重启，${place}之行提前结束：战利品都带回来了` };
  const rest = awards.length ? '安全箱里的东西带回来了' : '安全箱是空的';
  return { awards, word: `连线中断，${place}之行提前结束：${rest}` };
}
/** Its connection was lost, and its hero hasn't come back in time. */
function loseRun({ actor, server }: Player, run: Run): void {
  const rest = run.gather();
  win(actor, rest);
  noteLost(actor, rest);
  if (!run.isPaid && (run.isOver || !server.isEnding)) {
    run.end(false);
    Object.assign(pendingOf(actor), { isWon: run.isWon, isOver: true, seconds: run.duration });
  }
  save(actor);
}

/** 0 for the first clear, 1 for a quick one. */
export function takePassAward({ actor }: Player, kind: number, level: number, award: number): void {
  const row = isKind(kind) && KINDS[kind].levels.find(({ id }) => id === level);
  const record = rowOf(actor, ADT_AbyssRecord, level, kind);
  if (!row || !record?.val || (award !== 0 && award !== 1) || (record.lv >> award) & 1) return;
  const isQuick = record.val <= row.quick_time || !!rowOf(actor, ADT_AbyssRecord, row.quick_level, kind)?.val;
  if (award === 1 && !isQuick) return;
  setRow(actor, ADT_AbyssRecord, level, kind, { lv: record.lv | (1 << award) });
  const awards = award ? row.quick_awards : row.first_awards;
  gain(actor, awards);
  tell(actor, gameProto.s_common_show_awards_7, { awards: [...awards], show_type: AST_Normal });
  save(actor);
}
