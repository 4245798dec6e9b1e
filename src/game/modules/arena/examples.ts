/*
 * Fills the arena's views with made-up data, so that they can be shown without a server's answer.
 * The examples write to the same ArenaMgr and hero properties that the real messages fill, and the
 * views read them from there. What an example returns is the data its view opens with. The ladder
 * is the exception: the manager doesn't keep it, so it travels by event.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { EXAMPLE_PEOPLE, exampleActor } from '../commonComp/examples';
import { ArenaMgr } from './model/ArenaMgr';

const arena = ArenaMgr.instance;
const HOUR = 3600;

/** Name, hero, score and attack of whom the player can challenge. */
const enemies = () =>
  (
    [
      ['夜行人', 5, 1305, 131_200],
      ['Sunny', 4, 1252, 127_900],
      ['风车骑士', 3, 1118, 98_400],
    ] as const
  ).map(([name, hero, score, attack], index) => ({
    id: index + 1,
    index,
    name,
    score,
    attack,
    acModel: exampleActor(name, hero),
  }));

/** Somebody in the middle of his week. */
function fill(): undefined {
  const now = App.TimeManager.serverTime;
  // With 17 fights and 2 boxes taken, the boxes at places 0 and 1 are taken if they need 17 fights
  // or fewer. The one at place 2 is due if it needs no more than 17, otherwise it comes later.
  const values: readonly (readonly [Prop, number])[] = [
    [Prop.Icon, 1],
    [Prop.Arena_Score, 1240],
    [Prop.CREATURE_ATTACK, 128_600],
    [Prop.arenaCount, 3],
    [Prop.arenaCountRecover, now + HOUR],
    [Prop.arenaWeekCount, 17],
    [Prop.arenaBoxAward, 2],
    [Prop.Doamin, 12_860],
    [Prop.ArenaPoints, 420],
  ];
  for (const [property, value] of values) App.acModel!.setPropValue(property, value);
  arena.setRank(23);
  arena.setSelectList(enemies());
}

function rank(): undefined {
  fill();
  const ranks = ['北辰', 'Moonlight', '雾隐的小刀', '阿梨', '星野', '岁岁平安', '老张'].map((name, i) => ({
    rank: i + 1,
    score: 1842 - 70 * i,
    acModel: exampleActor(name, [4, 2, 5][i] ?? 1),
    actorBase: { ...EXAMPLE_PEOPLE[i % EXAMPLE_PEOPLE.length]!, name, lv: 86 - i },
  }));
  // The view takes the ladder only from this event and starts to listen in its start(), so the
  // event has to come after the view has opened.
  setTimeout(() => App.EventManager.emitEvent(GameEvent.ARENA_RANK_CHANGE, ranks), 500);
}

function log(): undefined {
  const now = App.TimeManager.serverTime;
  // The first two ages are in seconds, the others in hours: 2 minutes, 41 minutes, 3, 5 and 25
  // hours. That is already the latest first, which setLogList doesn't see to itself.
  const fights = [30, 20, -12, 10, -8].map((score, i) => ({
    flag: score > 0 ? 1 : 2,
    score,
    attack: 131_200 - 4300 * i,
    time: now - [120, 2460, 3, 5, 25][i]! * (i > 1 ? HOUR : 1),
    actorBase: EXAMPLE_PEOPLE[i % EXAMPLE_PEOPLE.length]!,
  }));
  arena.setLogList(fights);
}

/**
 * Makes an example from the changes: 26 and 2 give a score of 1266 and place 21, -9 and -1 give
 * 1231 and place 24.
 */
const result = (win: number, scoreAdd: number, rankAdd: number) => (): undefined => {
  fill();
  arena.setResultVo({ win, scoreAdd, rankAdd, score: 1240 + scoreAdd, rank: 23 - rankAdd });
};

export const examples: Examples = {
  [ViewId.ARENA_VIEW]: fill,
  [`${ViewId.ARENA_VIEW}#empty` as const]: () => {
    // Must come first, since it sets the enemies and the three challenges that the next lines take
    // away again.
    fill();
    arena.setSelectList([]);
    App.acModel!.setPropValue(Prop.arenaCount, 0);
    App.acModel!.setPropValue(Prop.arenaRefreshCD, App.TimeManager.serverTime + 20);
  },
  [ViewId.ARENA_SHOP_VIEW]: fill,
  [ViewId.ARENA_RANK_VIEW]: rank,
  [ViewId.ARENA_LOG_VIEW]: log,
  [ViewId.ARENA_AWARD_VIEW]: () => {
    fill();
    return [0];
  },
  [ViewId.ARENA_WIN_VIEW]: result(1, 26, 2),
  [ViewId.ARENA_FAIL_VIEW]: result(2, -9, -1),
  [ViewId.ARENA_FIGHT_READY_VIEW]: () => {
    fill();
    arena.setCurrentEnemy(enemies()[0]!);
    return { viewId: 'ArenaFightReady' };
  },
};
