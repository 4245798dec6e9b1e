/*
 * Sends pets on trips, lets others rob them, and settles who gets what. A robbery is kept twice,
 * as a trip of the owner and as a raid of the robber, tied together by the owner's id and the
 * grid. Whoever needs a trip asks tripOf, which first settles a robbery that is due and tells both
 * sides, so what is judged afterwards is up to date. Robbers can be driven off in a duel by the
 * owner or his guild. Residents take part through the same functions, so the board isn't empty.
 */
import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { PET_TRIP } from '../../tables/core/functions';
import { openings } from '../../tables/core/openings';
import { type Actor, save, shownName } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { propertyOf } from '../hero/body';
import { count } from '../hero/deeds';
import {
  canBeRobbed,
  decide,
  expeditionsOf,
  isTravelling,
  log,
  type Outcome,
  openTripsOf,
  QUEUES,
  type Raid,
  ROUTES,
  RULES,
  raidKey,
  raidsToday,
  setOut,
  settleTrip,
  someTravellers,
  type Trip,
} from '../hero/expeditions';
import { gain, pay } from '../hero/goods';
import { memberOf } from '../hero/guilds';
import { looksOf, summaryOf } from '../hero/heroes';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { BREEDS, petOf } from '../hero/pets';
import { change, tell } from '../hero/presence';
import { tip, tipTo } from '../hero/tip';
import { shuffled } from '../luck';
import { companies, plan } from '../town/guilds';
import type { Town } from '../town/Town';
import { Duel, part } from '../world/Duel';
import { maySpeak, say } from './Chat7';
import { isAlive, system } from './system';

const { achieve_PetAdvenTimes } = gameProto.enum_def.AchieveEventID;
const { Channel_Guild } = gameProto.enum_def.ChatMsgType;
const MOST_PETS = 3;
const LISTED = 20;
const HELP_SECONDS = 600;
/**
 * The type of list that shows trips of those who have robbed him. Any other type shows a choice
 * from all travellers.
 */
const FOES = 2;
const MOST_FOES = 20;
/**
 * The longest a duel lasts. It is shorter if the robbery ends sooner.
 */
const DUEL_SECONDS = 120;
const WON = 1;
const LOST = 2;

// How others are told of somebody

const attackOf = (actor: Actor): number => propertyOf(actor, Prop.CREATURE_ATTACK);

function tripMessage({ account }: Actor, trip: Trip): Fields<gameProto.pet_adventrue_info> {
  const { grid, type, end: time, pets, robEnd, isRobbed, robber: aid } = trip;
  // Looked up only while the robbery runs. A trip that names a robber but has no robEnd is one
  // whose robbery is over, and it goes out with state 1.
  const robber = robEnd ? account.accounts.actorOf(aid) : null;
  return {
    ...{ grid, type, time, list: time > serverSeconds() ? pets : [] },
    ...{ state: aid && !robEnd ? 1 : 0, lost: isRobbed ? 1 : 0 },
    ...(robber && {
      aid,
      name: shownName(robber),
      attack: attackOf(robber),
      appear: looksOf(robber),
      rob_time: robEnd,
    }),
  };
}
/**
 * The trip must be stored before this is called, because warn reads all trips from the actor's
 * state and not from the argument.
 */
function tellTrip(owner: Actor, trip: Trip): void {
  tell(owner, gameProto.s_pet_adventrue_update_7, { info: tripMessage(owner, trip) });
  warn(owner);
}
/** While a robber is at work, an icon on the main screen calls the owner. */
function warn(actor: Actor): void {
  // One running robbery is enough to light the icon, and it goes out when the last one has ended.
  // The property is written only when it differs.
  const isRobbed = Number([...expeditionsOf(actor).trips.values()].some(({ robEnd }) => robEnd > 0));
  if (isRobbed !== propertyOf(actor, Prop.petAdventrueNoticeFlag))
    change(actor, { [Prop.petAdventrueNoticeFlag]: isRobbed });
}

/**
 * Null if the owner can't be found any more. Callers then leave the raid out.
 */
function raidMessage({ account }: Actor, raid: Raid): Fields<gameProto.pet_adventrue_rob_item> | null {
  const owner = account.accounts.actorOf(raid.owner);
  const { grid, type, end: time, isWon } = raid;
  return owner && { grid, type, time, state: isWon ? 1 : 0, info: summaryOf(owner), attack: attackOf(owner) };
}
/**
 * Takes undefined, so callers can pass on whatever the map gives them. Then nothing is sent.
 */
function tellRaid(robber: Actor, raid: Raid | undefined): void {
  const info = raid && raidMessage(robber, raid);
  if (info) tell(robber, gameProto.s_pet_adven_rob_update_8, { info });
}
/**
 * Here the other one is the owner of the trip. An entry stays in the list even if he can't be
 * found, just without his name.
 */
const raidEntry = ({ account }: Actor, { type, lost, other }: ReturnType<typeof log>[number]) => {
  const owner = account.accounts.actorOf(other);
  return { type, lost: lost ? 1 : 0, name: owner ? shownName(owner) : '' };
};
/**
 * Here the other one is the robber, and his summary is left out if there is none.
 */
const tripEntry = ({ account }: Actor, { type, lost, other }: ReturnType<typeof log>[number]) => {
  const robber = account.accounts.actorOf(other);
  return { type, lost: lost ? 1 : 0, ...(robber && { info: summaryOf(robber) }) };
};

/** Both hear how a robbery has ended. */
function announce({ owner, trip, robber, isWon }: Outcome): void {
  tellTrip(owner, trip);
  // The robber may be gone, and then only the owner hears of it.
  if (!robber) return;
  const { raids, raidLog } = expeditionsOf(robber);
  // A raid that was won stays on the robber's board until he takes the spoils. One that failed is
  // removed there, and the new entry of the log follows.
  if (isWon) return tellRaid(robber, raids.get(raidKey(owner.id, trip.grid)));
  tipTo(robber, `${shownName(owner)}的宠物探险有人护着，掠夺失败`);
  tell(robber, gameProto.s_delete_my_rob_6, { aid: owner.id, grid: trip.grid });
  tell(robber, gameProto.s_pet_adven_rob_log_3, { list: raidLog.slice(-1).map((entry) => raidEntry(robber, entry)) });
}

/** As it is now. Whoever looks at a trip settles what is due. */
function tripOf(owner: Actor, grid: number): Trip | undefined {
  const trip = expeditionsOf(owner).trips.get(grid);
  // The outcome carries the trip as it is after settling. The one read above is out of date by
  // then, so it is returned only if nothing was due.
  const outcome = trip && settleTrip(owner, trip);
  if (outcome) announce(outcome);
  return outcome?.trip ?? trip;
}

// Own trips

function tellAll(player: Player): void {
  const { actor } = player;
  const state = expeditionsOf(actor);
  // Everything due is settled before the lists are built, or the client would get boards that are
  // already old. Settling may delete raids during the second loop, which a Map allows.
  for (const grid of state.trips.keys()) tripOf(actor, grid);
  for (const { owner, grid } of state.raids.values()) look(actor, owner, grid);
  player.send(gameProto.s_pet_adventrue_data_1, {
    list: [...state.trips.values()].map((one) => tripMessage(actor, one)),
  });
  player.send(gameProto.s_pet_adven_rob_data_2, {
    list: [...state.raids.values()].flatMap((raid) => raidMessage(actor, raid) ?? []),
  });
  player.send(gameProto.s_pet_adven_rob_log_3, { list: state.raidLog.map((one) => raidEntry(actor, one)) });
  player.send(gameProto.s_pet_adven_log_4, { list: state.tripLog.map((one) => tripEntry(actor, one)) });
  tellCount(actor);
}
const tellCount = (actor: Actor): void =>
  tell(actor, gameProto.s_pet_update_rob_count_13, { rob_count: raidsToday(actor) });

/** Sends pets out, by their numbers. */
export function start(actor: Actor, grid: number, type: number, wanted: readonly number[]): void {
  const { trips } = expeditionsOf(actor);
  const route = ROUTES.get(type);
  // Grids count from 0 and queues from 1, so grid 0 has the conditions of queue 1.
  const queue = QUEUES.get(grid + 1);
  // A pet that is named twice goes once, and shortens the trip once.
  const pets = [...new Set(wanted)].map((number) => petOf(actor, number));
  const areThere = pets.every((pet) => pet && !isTravelling(actor, pet.serise_id));
  if (!route || !queue || trips.has(grid) || !meets(actor, queue.cond)) return;
  // An empty list would pass as "all there", so its length is checked, too. Pay stands last, and a
  // refusal for any other reason costs nothing.
  if (!pets.length || pets.length > MOST_PETS || !areThere || !pay(actor, route.consumes)) return;
  // Each pet takes some seconds off by its quality, which counts from 1. A route of 3600 with
  // savings of 600 and 300 takes 2700 seconds. The trip below lasts at least one second, whatever
  // is saved.
  const saved = pets.reduce(
    (sum, pet) => sum + (RULES.pet_quality_reduce_time[BREEDS.get(pet!.id)!.quality - 1] ?? 0),
    0,
  );
  const trip: Trip = {
    ...{ grid, type, end: serverSeconds() + Math.max(1, route.time - saved) },
    pets: pets.map((pet) => ({ pid: pet!.serise_id, id: pet!.id })),
    ...{ robber: 0, robEnd: 0, isRobbed: false },
  };
  setOut(actor, trip);
  tellTrip(actor, trip);
  save(actor);
}

function hurry(player: Player, grid: number, wanted: number): void {
  const { actor } = player;
  const trip = tripOf(actor, grid);
  // Without a trip this is far below zero, and the request ends two lines later.
  const left = (trip?.end ?? 0) - serverSeconds();
  // He pays for no more steps than are of use. If a step takes off 600 seconds and 1500 are left,
  // five wanted become three, and the end then lies 300 seconds in the past.
  const times = Math.min(wanted, Math.ceil(left / RULES.adventrue_speed_time));
  if (!trip || left <= 0 || !player.pay(RULES.speed_consume, times)) return;
  const sooner = { ...trip, end: trip.end - times * RULES.adventrue_speed_time };
  expeditionsOf(actor).trips.set(grid, sooner);
  // Asked for again through tripOf, in case the earlier end has made something due.
  tellTrip(actor, tripOf(actor, grid)!);
}

/** Pets that are back bring what they have found. */
export function comeHome(actor: Actor, grid: number): void {
  // A robbery that is due has to be settled first, since the awards below depend on whether it
  // succeeded.
  const trip = tripOf(actor, grid);
  if (!trip || trip.end > serverSeconds()) return;
  const state = expeditionsOf(actor);
  // Gone before the awards are given, so that a second request finds no trip and gives nothing.
  state.trips.delete(grid);
  const route = ROUTES.get(trip.type)!;
  // After a successful robbery only the lesser list, last_awards, is his.
  gain(actor, trip.isRobbed ? route.last_awards : route.awards);
  tell(actor, gameProto.s_delete_my_adventrue_9, { grid });
  state.tripLog = log(state.tripLog, { type: trip.type, lost: trip.isRobbed, other: trip.robber });
  tell(actor, gameProto.s_pet_adven_log_4, { list: state.tripLog.slice(-1).map((one) => tripEntry(actor, one)) });
  count(actor, achieve_PetAdvenTimes);
  save(actor);
}

// Those of others

/** So many of very many are looked at. */
const MOST_SEEN = 200;
/** So many levels above his own, the board has them last: they are too strong for him. */
const HIGHER = 10;

function list(player: Player, type: number): void {
  const { actor, server } = player;
  const { foes, raids } = expeditionsOf(actor);
  const highest = propertyOf(actor, Prop.CREATURE_LEVEL) + HIGHER;
  // At level 30 the line is 40: an owner of level 40 still counts as equal, one of 41 as too
  // strong.
  const isHigh = (owner: Actor): number => Number(propertyOf(owner, Prop.CREATURE_LEVEL) > highest);
  // Foes who can't be found are skipped. The robber's own trips are left out of the general
  // choice.
  const owners =
    type === FOES
      ? foes.flatMap((id) => server.accounts.actorOf(id) ?? [])
      : someTravellers(server.accounts, MOST_SEEN).filter((owner) => owner !== actor);
  // Trips that he has on his own board as raids aren't offered again, whether they still run or
  // wait for him to take the spoils.
  const trips = owners.flatMap((owner) =>
    openTripsOf(owner)
      .filter(({ grid }) => !raids.has(raidKey(owner.id, grid)))
      .map((trip) => ({ owner, trip })),
  );
  // Shuffled first and sorted after: the sort is stable, so each half keeps its random order. The
  // cut to 20 comes last, so strong owners appear only if the others don't fill the list.
  const open = shuffled(trips)
    .sort((a, b) => isHigh(a.owner) - isHigh(b.owner))
    .slice(0, LISTED)
    .map(({ owner, trip: { grid, type: kind } }) => ({
      ...{ grid, type: kind, info: summaryOf(owner), attack: attackOf(owner) },
    }));
  player.send(gameProto.s_other_pet_adven_5, { type, list: open });
}

/** Begins to rob somebody's trip. False if nothing is left there to rob, or if he has done enough for today. */
export function rob(robber: Actor, owner: Actor, grid: number): boolean {
  const state = expeditionsOf(robber);
  // Nobody robs himself. For others the trip is settled first, so an old robbery that is over
  // doesn't stand in the way by mistake.
  const trip = owner === robber ? null : tripOf(owner, grid);
  const key = raidKey(owner.id, grid);
  if (!trip || !canBeRobbed(trip) || state.raids.has(key) || raidsToday(robber) >= RULES.max_energy) return false;
  // Counted when the robbery begins, so one that is driven off has used up its turn as well.
  state.raidsToday++;
  // Raid and trip get the same end. They are two records of one robbery and have to agree.
  const robEnd = serverSeconds() + RULES.rob_time;
  const raid: Raid = { owner: owner.id, grid, type: trip.type, end: robEnd, isWon: false };
  const robbed = { ...trip, robber: robber.id, robEnd };
  state.raids.set(key, raid);
  const victim = expeditionsOf(owner);
  victim.trips.set(grid, robbed);
  // The latest robber stands first and appears once. With foes 7, 5 and a new robbery by 5, the
  // list becomes 5, 7. The board of foes is read from it.
  victim.foes = [...new Set([robber.id, ...victim.foes])].slice(0, MOST_FOES);
  tellRaid(robber, raid);
  tellCount(robber);
  tellTrip(owner, robbed);
  // Both have changed, so both are saved.
  save(owner, robber);
  return true;
}

/** Settles a robbery that is due. */
function look(robber: Actor, aid: number, grid: number): void {
  // If the owner is gone, nobody can settle the robbery any more, so the raid is dropped.
  // Otherwise settling his trip also brings the robber's side up to date.
  const owner = robber.account.accounts.actorOf(aid);
  if (owner) tripOf(owner, grid);
  else expeditionsOf(robber).raids.delete(raidKey(aid, grid));
}

/** What he has won on his raids. */
export function takeSpoils(robber: Actor, isWanted: (raid: Raid) => boolean = () => true): void {
  // First all wanted raids are settled, then the map is read again, because settling decides
  // isWon. A single pass over the old records would miss what has just been won.
  const state = expeditionsOf(robber);
  for (const { owner, grid } of [...state.raids.values()].filter(isWanted)) look(robber, owner, grid);
  for (const [key, raid] of [...state.raids].filter(([, one]) => one.isWon && isWanted(one))) {
    // Removed before the awards are given, so each raid pays once.
    state.raids.delete(key);
    gain(robber, ROUTES.get(raid.type)!.rob_awards);
    tell(robber, gameProto.s_delete_my_rob_6, { aid: raid.owner, grid: raid.grid });
    state.raidLog = log(state.raidLog, { type: raid.type, lost: true, other: raid.owner });
    tell(robber, gameProto.s_pet_adven_rob_log_3, {
      list: state.raidLog.slice(-1).map((one) => raidEntry(robber, one)),
    });
  }
  save(robber);
}

// Driving robbers away

/** Whoever meets the robber, the owner or one of his guild, fights him alone. */
function expel(player: Player, owner: Actor | null, grid: number): void {
  const { server, actor, hero } = player;
  const trip = owner && tripOf(owner, grid);
  // Null when no robbery runs, even if the trip still names an earlier robber.
  const robber = trip?.robEnd ? server.accounts.actorOf(trip.robber) : null;
  if (!trip) return;
  // Gone: the owner's board may still show him.
  if (!robber) return tellTrip(owner, trip);
  // Who robs can't be the one who helps.
  if (robber.id === actor.id) return;
  if (!hero.scene!.isLand) return tip(player, '先从这里出去，再去驱逐');
  // With 40 seconds of the robbery left the duel lasts 40, with 300 left it lasts 120. Nobody
  // fights on for a trip that is already lost.
  const lastTime = Math.min(DUEL_SECONDS, trip.robEnd - serverSeconds());
  const duel = new Duel(server.world.clock, hero, robber, lastTime, (isBeaten) => {
    // The trip is read anew when the duel ends, since the robbery may have run out or been ended
    // by others in the meantime. It is decided here only if it is still running.
    const now = tripOf(owner, grid);
    if (isBeaten && now?.robEnd) announce(decide(owner, now, false));
    // Somebody else may have been faster. All that counts is whether he has got away with it.
    const win = isBeaten && !now?.isRobbed ? WON : LOST;
    player.send(gameProto.s_pet_adven_kick_result_12, { name: shownName(robber), win });
  });
  server.world.sendOut(player, duel);
  player.send(gameProto.s_pet_adven_kick_enter_fuben_11, { attack: attackOf(robber), lastTime });
}
function callForHelp(player: Player, grid: number): void {
  const { actor, server } = player;
  const trip = tripOf(actor, grid);
  const robber = trip?.robEnd ? server.accounts.actorOf(trip.robber) : null;
  const now = serverSeconds();
  // Without a guild, or before the last call has cooled down, nothing happens and nothing is said.
  if (!trip || !robber || !propertyOf(actor, Prop.GuildId) || propertyOf(actor, Prop.petAdventrueHelpCD) > now) return;
  // The call would be lost, and he would have to wait all the same.
  if (!maySpeak(actor, Channel_Guild)) return tip(player, '公会频道现在还不能发言，请稍后再试');
  // The wait begins here, after all the checks, so a call that was refused doesn't start it.
  player.hero.change({ [Prop.petAdventrueHelpCD]: now + HELP_SECONDS });
  // One call per owner: a later one for another grid takes the place of the earlier one. Residents
  // answer it at their next habit.
  calling.set(actor, grid);
  player.send(gameProto.s_pet_adven_help_back_10, {
    ...{ grid, type: trip.type, info: summaryOf(robber), attack: attackOf(robber), appear: looksOf(robber) },
  });
}

/** Whose pets the guilds' residents shall help, since somebody last listened. */
const calling = new Map<Actor, number>();
/** One of them drives the robber away, unless a player was faster. */
function comeToHelp(town: Town, now: number): void {
  for (const [owner, grid] of calling) {
    // Each call is used up by one look, even if nobody can come.
    calling.delete(owner);
    const company = companies(town).find(({ guild }) => guild === memberOf(owner));
    // With three residents and luck at 0.5, the one at index 1 goes. A guild without residents
    // gives undefined, and the call ends unanswered.
    const helper = company?.residents[Math.floor(town.luck() * company.residents.length)];
    const robber = tripOf(owner, grid)?.robber;
    // The resident who was picked may be the robber himself, and he won't drive himself away.
    if (!helper || helper.id === robber) continue;
    plan(town, now, `help ${owner.id} ${grid} ${now}`, 'recruit', () => {
      const trip = tripOf(owner, grid);
      // Time passes before the plan is carried out. By then the robbery may be over, another
      // robber may be at work, or one of the two may have changed guilds.
      if (!trip?.robEnd || trip.robber !== robber || memberOf(owner) !== memberOf(helper)) return;
      announce(decide(owner, trip, false));
      say(helper, Channel_Guild, '赶跑了。你的宠物没事，就是有点想你。');
    });
  }
}

/**
 * The level at which pet trips open. Loading fails here if no opening in the table lists them.
 */
const { level: FIRST_LEVEL } = openings.find(({ functions }) => functions.includes(PET_TRIP))!;
/** Residents always have a pet on its way, so that there is something on the board. */
function travel({ residents, luck }: Town): void {
  const now = serverSeconds();
  for (const { actor } of residents) {
    if (propertyOf(actor, Prop.CREATURE_LEVEL) < FIRST_LEVEL) continue;
    // Residents use grid 0 alone. While that trip is under way they are left in peace, and once it
    // is over a new one takes its place.
    const last = tripOf(actor, 0);
    if (last && last.end > now) continue;
    // Types count from 1: with four routes, luck at 0.5 gives type 3. The routes' numbers must
    // therefore run without gaps.
    const type = 1 + Math.floor(luck() * ROUTES.size);
    const id = [...BREEDS.keys()][Math.floor(luck() * BREEDS.size)]!;
    // The first ones are halfway already.
    const end = now + Math.ceil(ROUTES.get(type)!.time * (last ? 1 : luck()));
    const trip: Trip = { grid: 0, type, end, pets: [{ pid: 1, id }], robber: 0, robEnd: 0, isRobbed: false };
    setOut(actor, trip);
  }
}

/** Whoever has fallen in a duel still has to get out of it. */
const check = (player: Player): boolean => isAlive(player) || player.hero.scene instanceof Duel;

/** The duels with robbers. The whole guild helps, also those who have sent out no pets yet. */
export const petGuards103 = system(
  103,
  FuncId.Guild,
  {
    c_pet_adven_kick_help_8(player, { grid, aid }) {
      const owner = player.server.accounts.actorOf(aid);
      const guild = propertyOf(player.actor, Prop.GuildId);
      // Having no guild is checked on its own, or two heroes without one would count as members of
      // the same.
      if (!owner || !guild || guild !== propertyOf(owner, Prop.GuildId)) return tip(player, '只能帮助同公会的伙伴');
      // The call stays in the chat.
      if (!tripOf(owner, grid)?.robEnd) return tip(player, '掠夺者已经离开了');
      expel(player, owner, grid);
    },
    c_pet_adven_give_up_11({ hero }) {
      if (hero.scene instanceof Duel) hero.scene.end(false);
    },
    c_pet_adven_leave_12: part,
  },
  { check },
);

/** Pets that go out by themselves, and heroes who wait for them on the way. */
export const expeditions103 = system(
  103,
  FuncId.Pet,
  {
    c_pet_adventrue_data_1: tellAll,
    c_other_pet_adventrue_2: (player, { type }) => list(player, type),
    c_start_pet_adventrue_3: ({ actor }, { grid, type, list: pets }) =>
      start(
        actor,
        grid,
        type,
        pets.map(({ pid }) => pid),
      ),
    c_start_pet_rob_4(player, { aid, grid, type }) {
      // rob refuses for several reasons, and all of them end in a fresh list instead of an error.
      const owner = player.server.accounts.actorOf(aid);
      // Somebody was faster: the board shows what is left.
      if (!owner || !rob(player.actor, owner, grid)) list(player, type);
    },
    c_pet_adventrue_speed_5: (player, { grid, count: times }) => hurry(player, grid, times),
    c_pet_adventrue_help_6: (player, { grid }) => callForHelp(player, grid),
    c_pet_adventrue_kick_7: (player, { grid }) => expel(player, player.actor, grid),
    c_pet_adven_award_9: ({ actor }, { grid }) => comeHome(actor, grid),
    // Without an owner's id he takes all that he has won. With one, both owner and grid must
    // match.
    c_pet_adven_rob_award_10: ({ actor }, { grid, aid }) =>
      takeSpoils(actor, (raid) => !aid || (raid.owner === aid && raid.grid === grid)),
    c_pet_adven_rob_update_13({ actor }, { grid, aid }) {
      // Settled before it is told. If the raid has been dropped by this, tellRaid has nothing to
      // send.
      look(actor, aid, grid);
      tellRaid(actor, expeditionsOf(actor).raids.get(raidKey(aid, grid)));
    },
    /** Grid 0 stands for all of them. */
    c_pet_adven_update_14({ actor }, { grid }) {
      for (const number of grid ? [grid] : expeditionsOf(actor).trips.keys()) {
        const trip = tripOf(actor, number);
        if (trip) tellTrip(actor, trip);
      }
    },
  },
  {
    routine: ['c_pet_adventrue_data_1', 'c_pet_adven_update_14'],
    check,
    // Robberies may have begun or ended while he was away, so the icon is checked when he enters.
    enter: ({ actor }) => warn(actor),
    /** A new day may have begun. */
    hour: ({ actor }) => tellCount(actor),
    // New trips are set out first, then the calls for help that have come in since the last time
    // are answered.
    habit(town, now) {
      travel(town);
      comeToHelp(town, now);
    },
  },
);
