import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { ageFor, beastId, DRAGON } from '../../tables/town/foes';
import { BEAST_GROUND, DRAGON_GROUND, WAR_GROUND } from '../../tables/world/scenes';
import { type Actor, shownName } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { attackOf, RULES as DUELS } from '../hero/arena';
import { propertyOf } from '../hero/body';
import { gain } from '../hero/goods';
import type { Player } from '../hero/Player';
import { tell } from '../hero/presence';
import { tip } from '../hero/tip';
import {
  besides,
  COUNT,
  DRAGONS,
  defend,
  findIn,
  findOn,
  gameOf,
  isBeside,
  isCity,
  isRest,
  Kind,
  RULES,
  record,
  score,
  secondsLeft,
  sideOf,
  spend,
  takeStep,
  type War,
  warriorOf,
} from '../hero/war';
import { companionsOf, guardianOf } from '../town/lamps';
import { PATIENCE_MS } from '../world/Absence';
import { Den, visit } from '../world/Den';
import { Duel } from '../world/Duel';
import type { Hero } from '../world/Hero';
import { nameOf, now, tellCells, tellDuel, tellScore } from './warNews';

// The fights of the war: against the guardian of a find, a beast that sleeps on a cell, and the dragons of the cities.
// Energy is used on the way in. Whichever way somebody goes, only a victory changes the map, and it does so at once.

/** Who comes later finds the lamps out before he has struck. */
const LEAST_SECONDS = 20;

/** Why he can't fight for any of these cells now; nothing if he can. */
function refusalOf({ actor, hero, server }: Player, war: War, cells: readonly number[]): string {
  if (isRest(war.day) || secondsLeft() < LEAST_SECONDS) return '今天熄灯休息，明天再出发';
  if (!warriorOf(actor)) return '星火远征尚未开放';
  if (server.crossServer === null) return '请先返回本服';
  if (hero.isDead || !hero.scene!.isLand) return '现在不能前往';
  return cells.some((cell) => isBeside(war, sideOf(actor), cell)) ? '' : '尚未连地';
}
/** He pays for the way in, and everybody may see what has changed. */
function setOut(actor: Actor, war: War, energy: number): boolean {
  if (!spend(actor, war, energy)) return false;
  warriorOf(actor)!.stake = energy;
  record(actor.account.accounts, actor);
  tellScore(actor, war);
  return true;
}
/** All that a victory changes is written at once. */
function settle(actor: Actor, war: War, cells: readonly number[]): void {
  for (const cell of cells) war.cells.set(cell, { town: sideOf(actor), by: actor.id });
  takeStep(actor);
  record(actor.account.accounts, actor);
  tellCells(actor.account.accounts, war, cells);
  tellScore(actor, war);
}

// Duels

/** Against the copy of whoever guards a find of the other town. Nobody else can begin there meanwhile. */
export function challenge(player: Player, cell: number): void {
  const { actor, hero, server } = player;
  const { accounts } = actor.account;
  const war = now(accounts);
  if (!war) return;
  const lamp = war.cells.get(cell);
  const why = refusalOf(player, war, [cell]);
  if (why) return tip(player, why);
  if (!lamp || lamp.town === sideOf(actor) || findIn(war, cell)?.kind !== Kind.Find) return tip(player, '已方占领');
  if (war.claims.has(cell)) return tip(player, '其他人正在占领');
  if (!setOut(actor, war, RULES.pvp_consume)) return tip(player, '体力不足');
  const guardian = guardianOf(war, cell, actor);
  // His player has deleted him, and nobody lives in that town.
  if (!guardian) {
    warriorOf(actor)!.stake = 0;
    return take(actor, war, cell);
  }
  const seconds = Math.min(DUELS.battle_time + DUELS.prepare_time, secondsLeft() - 1);
  war.claims.set(cell, { by: actor.id, until: serverSeconds() + seconds + PATIENCE_MS / 1000 + 1 });
  tellCells(accounts, war, [cell]);
  const onEnd = (isWon: boolean): void => end(actor, cell, guardian, isWon);
  const introduce = (one: Player, left: number): void => {
    const lastTime = Math.min(DUELS.battle_time, left);
    one.send(gameProto.s_spark_exp_pvp_enter_fuben_13, { attack: attackOf(guardian), lastTime });
  };
  const duel = new Duel(server.world.clock, hero, guardian, seconds, onEnd, WAR_GROUND, introduce);
  server.world.sendOut(player, duel);
}
export function giveUp({ hero }: Player): void {
  if (hero.scene instanceof Duel) hero.scene.end(false);
}

function end(actor: Actor, cell: number, guardian: Actor, isWon: boolean): void {
  const { accounts } = actor.account;
  const war = now(accounts)!;
  warriorOf(actor)!.stake = 0;
  // The war may have ended meanwhile.
  const isHis = war.claims.get(cell)?.by === actor.id;
  if (isHis) war.claims.delete(cell);
  if (isHis && war.cells.get(cell)?.by === guardian.id) {
    defend(war, cell, guardian, !isWon);
    tellDuel(guardian, actor, !isWon);
  }
  if (isWon && isHis) return take(actor, war, cell);
  record(accounts, actor);
  tellCells(accounts, war, [cell]);
  tell(actor, gameProto.s_spark_exp_pvp_fail_notice_14, { userName: shownName(guardian) });
}
function take(actor: Actor, war: War, cell: number): void {
  gain(actor, RULES.event_award);
  settle(actor, war, [cell]);
  const { kind: type, idx: buildId } = findOn(cell)!;
  tell(actor, gameProto.s_spark_exp_show_win_9, { grid: cell, type, buildId, userName: shownName(actor) });
}

// Beasts and dragons

/** Those who were woken in this war, by cell. */
const woken = new WeakMap<War, { readonly game: number; readonly dens: Map<number, Den> }>();
function densOf(war: War): Map<number, Den> {
  let known = woken.get(war);
  if (known?.game !== gameOf(war)) woken.set(war, (known = { game: gameOf(war), dens: new Map() }));
  return known.dens;
}
const WHOLE = 10_000;
/** Hit points that are left of a beast, in ten-thousandths. */
export const woundsOf = (war: War, cell: number): number =>
  densOf(war).get(cell)?.left ?? war.wounded.get(cell)?.left ?? WHOLE;

/** Everybody meets the same one. It fits whoever has woken it. */
function denOf(
  { actor, server }: Player,
  war: War,
  cell: number,
  scene: number,
  beast: number,
  health: number,
  on: Readonly<Record<'enter' | 'felled', (player: Player, war: War, den: Den) => void>>,
): Den {
  const dens = densOf(war);
  const known = dens.get(cell);
  if (known) return known;
  const { clock } = server.world;
  const { level, left } = war.wounded.get(cell) ?? { level: propertyOf(actor, Prop.CREATURE_LEVEL), left: WHOLE };
  const age = ageFor(level);
  const lodger = { monster: beastId(beast, age), level: age, health, left: left / WHOLE };
  const closes = clock() + 1000 * secondsLeft();
  const enter = ({ player }: Hero): void => on.enter(player, now(player.actor.account.accounts)!, den);
  const felled = ({ player }: Hero): void => {
    const today = now(player.actor.account.accounts)!;
    if (densOf(today).get(cell) !== den) return; // the war is over
    densOf(today).delete(cell);
    today.wounded.delete(cell);
    // Whoever still looks at it has had his fight.
    for (const one of den.heroes) warriorOf(one.player.actor)!.stake = 0;
    on.felled(player, today, den);
  };
  /** Its wounds stay, also when the server ends. */
  const leave = ({ player }: Hero): void => {
    const { accounts } = player.actor.account;
    if (!player.server.isEnding) warriorOf(player.actor)!.stake = 0;
    if (densOf(war).get(cell) === den) war.wounded.set(cell, { level, left: den.left });
    record(accounts, player.actor);
  };
  const den: Den = new Den(clock, scene, lodger, closes, { enter, felled, leave });
  dens.set(cell, den);
  return den;
}
const others = (den: Den, { hero }: Player): readonly Player[] =>
  [...den.heroes].filter((one) => one !== hero).map(({ player }) => player);

/** Half of a land's boss: it's still sleepy. */
const BEAST_HEALTH = 0.5;
/** Whoever fells a beast has its cell, and what lies under its pillow. */
export function wake(player: Player, cell: number): void {
  const { actor } = player;
  const war = now(actor.account.accounts);
  const [lamp, beast] = [war?.cells.get(cell), war && findIn(war, cell)];
  if (!war) return;
  const why = refusalOf(player, war, [cell]);
  if (why) return tip(player, why);
  if (!lamp || beast?.kind !== Kind.Beast) return tip(player, '它已经走了');
  if (!setOut(actor, war, RULES.boss_enter_consumes)) return tip(player, '体力不足');
  const bossIdx = beast.idx;
  const enter = (one: Player, today: War): void => {
    const serverName = nameOf(today.cells.get(cell)?.town ?? 0);
    one.send(gameProto.s_spark_exp_fuben_enter_fuben_15, { bossIdx, serverName });
  };
  const felled = (by: Player, today: War, there: Den): void => {
    today.felled.add(cell);
    score(today, by.actor.id, beast.score);
    gain(by.actor, beast.awards);
    settle(by.actor, today, [cell]);
    by.send(gameProto.s_spark_exp_fuben_boss_kill_16, { bossId: there.sleeper.kind.id, bossIdx });
    for (const one of others(there, by)) tip(one, `${by.hero.name}打倒了它`);
  };
  visit(player, denOf(player, war, cell, BEAST_GROUND, bossIdx, BEAST_HEALTH, { enter, felled }));
}

/** The great one lives in the last city. */
const healthOf = (city: number): number => (city === DRAGONS.at(-1)!.id ? 2 : 1);

/** Whose her city is. */
function tellDragon(player: Player, war: War, { id, grid }: (typeof DRAGONS)[number]): void {
  const [serverName, killName] = [nameOf(war.cells.get(grid)?.town ?? 0), war.slayers.get(id) ?? ''];
  player.send(gameProto.s_spark_exp_scene_enter_scene_17, { buildId: id, serverName, killName });
}

/** Once a day a dragon gives in, and the city belongs to the town of whoever struck last. */
export function visitDragon(player: Player, id: number): void {
  const { actor } = player;
  const war = now(actor.account.accounts);
  const city = DRAGONS.find((one) => one.id === id);
  if (!war || !city) return;
  const { grid, grids, consume, kill_award } = city;
  const why = refusalOf(player, war, grids);
  if (why) return tip(player, why);
  if (war.tamed.get(id) === war.day) return tip(player, '龙今天认输了，明天再来');
  if (!setOut(actor, war, consume)) return tip(player, '体力不足');
  const enter = (one: Player, today: War, there: Den): void => {
    there.accompany(one.hero, companionsOf(one.actor, today, there.bodies));
    tellDragon(one, today, city);
  };
  const felled = (by: Player, today: War, there: Den): void => {
    const killName = by.hero.name;
    const town = sideOf(by.actor);
    today.tamed.set(id, today.day);
    today.slayers.set(id, killName);
    score(today, by.actor.id, kill_award);
    settle(by.actor, today, grids);
    for (const one of [by, ...others(there, by)]) {
      tellDragon(one, today, city);
      if (sideOf(one.actor) === town)
        one.send(gameProto.s_spark_exp_scene_boss_kill_18, { buildId: id, serverName: nameOf(town), killName });
      else tip(one, `${killName}赢得了这座龙城`);
    }
  };
  visit(player, denOf(player, war, grid, DRAGON_GROUND, DRAGON, healthOf(id), { enter, felled }));
}

// For testers

/** Puts somebody to fight beside his land: a find of the other town (2) or a beast (3) by its row, or a dragon (4) by its city. */
export function arrange(player: Player, kind: number, idx: number): void {
  const { actor } = player;
  const { accounts } = actor.account;
  const war = now(accounts);
  const city = kind > Kind.Beast ? DRAGONS.find(({ id }) => id === idx) : null;
  const cells = city?.grids ?? [...Array(COUNT).keys()].filter((cell) => findOn(cell)?.kind === kind);
  const cell = city?.grid ?? cells.find((one) => findOn(one)!.idx === idx);
  if (!war || cell === undefined) return;
  const town = sideOf(actor);
  const near = (city?.grids ?? [cell]).flatMap(besides).find((next) => !isCity(next) && !findOn(next))!;
  war.felled.delete(cell);
  war.tamed.delete(idx);
  if (!city) war.cells.set(cell, { town: kind === Kind.Find ? 3 - town : town, by: 0 });
  war.cells.set(near, { town, by: actor.id });
  tellCells(accounts, war, [cell, near]);
  tip(player, `${cell}`);
}
