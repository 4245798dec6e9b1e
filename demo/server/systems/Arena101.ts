import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { ARENA } from '../../tables/core/functions';
import { TIMES } from '../../tables/town/rules';
import { ARENA_GROUND } from '../../tables/world/scenes';
import { type Actor, shownName } from '../accounts/Accounts';
import { secondsOfDay, serverSeconds, today } from '../clock';
import {
  attackOf,
  BOXES,
  join,
  ladderOf,
  payPlaces,
  RULES,
  rankOf,
  refresh,
  rivalsFor,
  scoreOf,
  see,
  settle,
  standingOf,
  useUp,
} from '../hero/arena';
import { propertyOf } from '../hero/body';
import { count } from '../hero/deeds';
import { gain, pay } from '../hero/goods';
import { looksOf, summaryOf } from '../hero/heroes';
import type { Player } from '../hero/Player';
import { change, playerOf, tell } from '../hero/presence';
import { chance } from '../hero/residents';
import { tellEnd, tip } from '../hero/tip';
import type { Town } from '../town/Town';
import { Duel, part } from '../world/Duel';
import { system } from './system';

const { achieve_ArenaTimes } = gameProto.enum_def.AchieveEventID;
const WON = 1;
const LOST = 2;
const MOST_LISTED = 100;

function tellPlace(actor: Actor): void {
  const rank = rankOf(actor);
  tell(actor, gameProto.s_arena_init_1, { rank, score: rank && scoreOf(actor) });
}

/** Those whom he has seen last, as long as all of them are there. */
function rivalsOf(actor: Actor): readonly Actor[] {
  const standing = standingOf(actor);
  const known = standing?.rivals.flatMap((id) => actor.account.accounts.actorOf(id) ?? []) ?? [];
  return known.length && known.length === standing!.rivals.length ? known : drawRivals(actor);
}
function drawRivals(actor: Actor): readonly Actor[] {
  const standing = standingOf(actor);
  if (!standing) return [];
  const rivals = rivalsFor(actor);
  standing.rivals = rivals.map(({ id }) => id);
  // Who lives here alone would wait for ever, and the story with him.
  if (!rivals.length) count(actor, achieve_ArenaTimes);
  return rivals;
}
function tellRivals(actor: Actor, rivals = rivalsOf(actor)): void {
  const item = rivals.map((one) => ({
    ...{ id: one.id, name: shownName(one), score: scoreOf(one), attack: attackOf(one), info: looksOf(one) },
  }));
  tell(actor, gameProto.s_arena_select_list_2, { item });
}

/** He fights alone, against somebody who is away. Only the end counts: whoever goes before it, and stays away, has lost. */
function fight(player: Player, place: number): void {
  const { actor, hero, server } = player;
  refresh(actor);
  const rival = rivalsOf(actor)[place - 1];
  if (!rival || hero.isDead || propertyOf(actor, Prop.arenaCount) <= 0) return;
  if (!hero.scene!.isLand) return tip(player, '先从这里出去，再来竞技场');
  const seconds = RULES.battle_time + RULES.prepare_time;
  const onEnd = (isWon: boolean): void => end(actor, rival, isWon);
  const introduce = (one: Player, left: number): void => {
    tellPlace(actor);
    one.send(gameProto.s_arena_enter_fuben_6, { attack: attackOf(rival), lastTime: Math.min(RULES.battle_time, left) });
  };
  server.world.sendOut(player, new Duel(server.world.clock, hero, rival, seconds, onEnd, ARENA_GROUND, introduce));
}

/** Everything that a fight changes is written at once. */
function end(actor: Actor, rival: Actor, isWon: boolean): void {
  see(actor);
  const [score, rank] = [scoreOf(actor), rankOf(actor)];
  useUp(actor);
  gain(actor, isWon ? RULES.win_awards : RULES.fail_awards);
  count(actor, achieve_ArenaTimes);
  const before = scoreOf(rival);
  settle(isWon ? actor : rival, isWon ? rival : actor, actor);
  tellGuest(rival, `${shownName(actor)}刚才`, !isWon, scoreOf(rival) - before);
  drawRivals(actor);
  const now = { score: scoreOf(actor), rank: rankOf(actor) };
  tell(actor, gameProto.s_arena_battle_result_5, {
    ...{ win: isWon ? WON : LOST, ...now, scoreAdd: now.score - score, rankAdd: rank - now.rank },
  });
}

/** Somebody has tried his copy. */
function tellGuest(actor: Actor, who: string, isHeld: boolean, gained: number): void {
  const player = playerOf(actor);
  if (!player) return;
  tellPlace(actor);
  const points = gained ? `，积分${gained > 0 ? '+' : ''}${gained}` : '';
  const outcome = isHeld ? `没能取胜${points}` : `赢了${points}`;
  tellEnd(player, `${who}在竞技场挑战了你的分身，${outcome}`);
}

function openBox(actor: Actor): void {
  const opened = propertyOf(actor, Prop.arenaBoxAward);
  const box = BOXES[opened];
  if (!box || propertyOf(actor, Prop.arenaWeekCount) < box.count) return;
  change(actor, { [Prop.arenaBoxAward]: opened + 1 });
  gain(actor, box.awards);
  tell(actor, gameProto.s_common_show_awards_7, { awards: box.awards });
}

function buy(actor: Actor): void {
  refresh(actor);
  const standing = standingOf(actor);
  const bought = propertyOf(actor, Prop.arenaBuyCount);
  const price = RULES.buycountconsume[bought];
  if (!standing || !price || bought >= RULES.maxbuycount || !pay(actor, [price])) return;
  standing.boughtOn = today();
  change(actor, { [Prop.arenaBuyCount]: bought + 1, [Prop.arenaCount]: propertyOf(actor, Prop.arenaCount) + 1 });
  refresh(actor);
}

const HOUR = 3600;
const SETTLED_IN_DAYS = 2;
const NEIGHBOURS = 6;

/** Each morning a resident near his place has tried the copy of everybody who has been in the arena for some days. */
function attackPlayers({ players }: Town): void {
  const day = today();
  for (const player of players) {
    const { actor } = player;
    const standing = standingOf(actor);
    const now = serverSeconds();
    const time = now - secondsOfDay() + Math.floor((6 + 3 * chance('attack', actor.id, day)) * HOUR);
    if (!standing || standing.attackedOn === day || day < standing.since + SETTLED_IN_DAYS || now < time) continue;
    standing.attackedOn = day;
    const isPlayed = new Set(players.map((one) => one.actor));
    const far = (one: Actor): number => Math.abs(scoreOf(one) - scoreOf(actor));
    const near = actor.account.accounts
      .actorsOf(ladderOf(actor).around(actor.id, NEIGHBOURS + players.length))
      .filter((one) => !isPlayed.has(one))
      .sort((a, b) => far(a) - far(b))
      .slice(0, NEIGHBOURS);
    const by = near[Math.floor(chance('attacker', actor.id, day) * near.length)];
    if (!by) continue;
    const isHeld = chance('defence', actor.id, day) < 0.5;
    payPlaces(actor.account);
    const before = scoreOf(actor);
    settle(isHeld ? actor : by, isHeld ? by : actor, by, time);
    tellGuest(actor, `${shownName(by)}今早`, isHeld, scoreOf(actor) - before);
  }
}

/** Duels with copies of other heroes, and the ladder that they make. */
export const arena101 = system(
  101,
  ARENA,
  {
    c_arena_info_1({ actor }) {
      join(actor);
      see(actor);
      refresh(actor);
      tellPlace(actor);
    },
    c_arena_pk_list_2({ actor }) {
      join(actor);
      tellRivals(actor);
    },
    c_arena_refresh_3({ actor }) {
      if (!standingOf(actor) || propertyOf(actor, Prop.arenaRefreshCD) > serverSeconds()) return;
      change(actor, { [Prop.arenaRefreshCD]: serverSeconds() + TIMES.arena.rivalsRest });
      tellRivals(actor, drawRivals(actor));
    },
    c_arena_fight_4: (player, { idx }) => fight(player, idx),
    c_arena_logs_5({ actor }) {
      const list = (standingOf(actor)?.log ?? []).map(({ other, isWon, score, attack, time }) => {
        const somebody = actor.account.accounts.actorOf(other);
        return { flag: isWon ? WON : LOST, time, score, attack, ...(somebody && { info: summaryOf(somebody) }) };
      });
      tell(actor, gameProto.s_arena_logs_3, { list });
    },
    c_arena_award_6: ({ actor }) => openBox(actor),
    c_arena_rank_7({ actor }) {
      const ladder = ladderOf(actor);
      tell(actor, gameProto.s_arena_rank_4, {
        ...{ rank: ladder.placeOf(actor.id), score: scoreOf(actor) },
        list: actor.account.accounts.actorsOf(ladder.best(MOST_LISTED)).map((one, i) => ({
          ...{ rank: i + 1, score: scoreOf(one), info: summaryOf(one), appear: looksOf(one) },
        })),
      });
    },
    c_arena_buy_count_8: ({ actor }) => buy(actor),
    c_arena_give_up_9({ hero }) {
      if (hero.scene instanceof Duel) hero.scene.end(false);
    },
    c_arena_leave_10: part,
  },
  {
    routine: ['c_arena_info_1', 'c_arena_pk_list_2'],
    enter({ actor }) {
      see(actor);
      refresh(actor);
    },
    hour({ actor }) {
      see(actor);
      refresh(actor);
    },
    habit: attackPlayers,
  },
);
