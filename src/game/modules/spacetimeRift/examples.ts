/*
 * Puts made-up states of the rift into its managers, so that each of its views can be shown
 * without a server. Every state starts from the same climber with his team; on top of that come a
 * search, a ready check or a finished run. The states go through the manager's own setters, in the
 * order in which a real run would fill them. What an example returns is the data its view is
 * opened with.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_TeamdungeonBase } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { meet as company, member } from '../team/examples';
import { TeamManager } from '../team/model/TeamManager';
import { SpacetimeRiftMgr, SpacetimeStep } from './model/SpacetimeRiftMgr';

const rift = SpacetimeRiftMgr.instance;
const { TDMA_Default: WAITS, TDMA_Agree: ACCEPTS, TDMA_Refuse: REFUSES } = gameProto.enum_def.TeamDungeonMatchAgree;
type Answer = gameProto.enum_def.TeamDungeonMatchAgree;
const FLOOR = 3;
/**
 * Counts from the server's clock; a negative number lies in the past, so later(-42) is 42 seconds
 * ago.
 */
const later = (seconds: number): number => App.TimeManager.serverTime + seconds;

/** Somebody who has climbed two floors, in a team of three. */
function climb(): undefined {
  // Meets the quest condition, as getLevelState puts conditions before progress and would
  // otherwise report the floors as too hard.
  ConditionStd.answer({ met: { [gameProto.enum_def.ActorCondition.emAC_FinishedQuest]: () => true } });
  const own = App.acModel!;
  const values = [
    [Prop.CREATURE_LEVEL, 66],
    [Prop.TeamDungeonLevel, 2],
    [Prop.TeamDungeonCount, 1],
    [Prop.ENTITY_ID, 1],
  ] as const;
  for (const [property, value] of values) own.setPropValue(property, value);
  company([member(0), member(1), member(2, { offline_time: 1 })], later(-42));
  // The first award is taken. Floor 2 is passed but its flag is 0, so it can still be claimed, and
  // floor 3 is the next to climb.
  rift.setFirstStateList([1, 0, 0, 0, 0]);
  // The setter stores the list without telling anybody, so the event is sent by hand.
  App.EventManager.emitEvent(GameEvent.SPACETIME_FIRST_REW);
}

function meet(...answers: readonly Answer[]): undefined {
  climb();
  const list = answers.map((agree, i) => {
    const { info, appear } = member(i);
    // The third player is marked as a helper.
    return { info, appear, agree, is_help: Number(i === 2) };
  });
  rift.matchSucc({ lv: FLOOR, id: 1, list, time: later(9) });
  // The check has stored the answers already, but it also sets the closing time to 0. Giving them
  // once more lets a refusal start that time.
  for (const [i, agree] of answers.entries()) rift.setPlayerReplay(i + 1, agree as number);
}

function win(turned: readonly (readonly [idx: number, aid: number, name: string])[]): undefined {
  climb();
  rift.setPlayingLevelId(FLOOR);
  // One turned card is enough to put the run in its last step; with none it waits at the cards,
  // with 12 seconds left instead of 18.
  const isOver = turned.length > 0;
  rift.setFubenData({
    idx: 3,
    step: isOver ? SpacetimeStep.Over : SpacetimeStep.Cards,
    win: 1,
    time: later(isOver ? 18 : 12),
  });
  // All eight cards start without an owner; the turned ones then replace those with the same idx.
  rift.setAllRewCard(Array.from({ length: 8 }, (_, i) => ({ idx: i + 1, aid: 0, name: '', lib_idx: 0 })));
  for (const [idx, aid, name] of turned) rift.setRewCard({ idx, aid, name, lib_idx: idx });
  rift.setRewCardCount(2);
}

export const examples: Examples = {
  [ViewId.SPACETIME_RIFT_VIEW]: climb,
  [ViewId.SPACETIME_MATCH_VIEW]: () => {
    climb();
    // The search has been running for 42 seconds.
    TeamManager.instance.updateTeamMatch({ teamId: 7, is_match: 1, start_time: later(-42), lv: FLOOR });
    return { id: FLOOR };
  },
  [ViewId.SPACETIME_REPLAY_VIEW]: () => {
    meet(WAITS, ACCEPTS, ACCEPTS, WAITS);
    return null;
  },
  [`${ViewId.SPACETIME_REPLAY_VIEW}#refused` as const]: () => {
    // Three seconds are over before the picture is taken.
    Object.assign(CFG_TeamdungeonBase.getOrign()!, { replay_close_time: 30 });
    // The refusal comes last, from aid 4, and starts the 30 seconds set above, so that line has to
    // come first.
    meet(ACCEPTS, ACCEPTS, ACCEPTS, REFUSES);
    return null;
  },
  [ViewId.SPACETIME_CARD_VIEW]: () => win([]),
  [`${ViewId.SPACETIME_CARD_VIEW}#open` as const]: () =>
    win([
      [1, 2, '阿梨'],
      [2, 1, '青岚'],
      [4, 1, '青岚'],
      [7, 3, '岁岁平安'],
    ]),
};
