import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { EXAMPLE_PEOPLE } from '../commonComp/examples';
import { TeamManager } from '../team/model/TeamManager';
import { SpacetimeRiftMgr, SpacetimeStep } from './model/SpacetimeRiftMgr';

const rift = SpacetimeRiftMgr.instance;
const { TDMA_Default: WAITS, TDMA_Agree: ACCEPTS, TDMA_Refuse: REFUSES } = gameProto.enum_def.TeamDungeonMatchAgree;
type Answer = gameProto.enum_def.TeamDungeonMatchAgree;
const FLOOR = 3;
const later = (seconds: number): number => App.TimeManager.serverTime + seconds;

/** Somebody who has climbed two floors, in a team of three. */
function climb(): undefined {
  ConditionStd.answer({ met: { [gameProto.enum_def.ActorCondition.emAC_FinishedQuest]: () => true } });
  const own = App.acModel!;
  const values = [
    [Prop.CREATURE_LEVEL, 66],
    [Prop.TeamDungeonLevel, 2],
    [Prop.TeamDungeonCount, 1],
    [Prop.TeamId, 7],
    [Prop.ENTITY_ID, 1],
  ] as const;
  for (const [property, value] of values) own.setPropValue(property, value);
  const list = [{ ...EXAMPLE_PEOPLE[0]!, aid: 1, name: '青岚' }, ...EXAMPLE_PEOPLE.slice(1, 3)].map((info, i) => ({
    ...{ info, appear: null, cap: Number(!i), hpRate: 100, enter_time: i, offline_time: i === 2 ? 1 : 0 },
    ...{ sceneId: 1, is_help: 0, x: 0, y: 0 },
  }));
  TeamManager.instance.initTeamData({
    ...{ id: 7, target: 3, sub_target: FLOOR, level_min: 0, level_max: 0, limit: 1, call_cd: 0, data_type: 1, list },
    ...{ is_match: 0, match_start_time: later(-42) },
  });
  rift.setFirstStateList([1, 0, 0, 0, 0]);
  App.EventManager.emitEvent(GameEvent.SPACETIME_FIRST_REW);
}

function meet(...answers: readonly Answer[]): undefined {
  climb();
  const list = ['青岚', '阿梨', '岁岁平安', '铁锚'].map((name, i) => ({
    ...{ info: { ...EXAMPLE_PEOPLE[0]!, aid: i + 1, name, lv: 72 - i }, agree: answers[i]!, is_help: Number(i === 2) },
    appear: {
      ...{ hero_id: [1, 2, 3, 4][i]!, weapon_id: [1010, 1020, 1030, 1040][i]! },
      ...{ hero_appear: 0, weapon_appear: 0, title: 0, head_up: 0 },
    },
  }));
  rift.matchSucc({ lv: FLOOR, id: 1, list, time: later(9) });
  for (const [i, agree] of answers.entries()) rift.setPlayerReplay(i + 1, agree as number);
}

function win(turned: readonly (readonly [idx: number, aid: number, name: string])[]): undefined {
  climb();
  rift.setPlayingLevelId(FLOOR);
  const isOver = turned.length > 0;
  rift.setFubenData({
    idx: 3,
    step: isOver ? SpacetimeStep.Over : SpacetimeStep.Cards,
    win: 1,
    time: later(isOver ? 18 : 12),
  });
  rift.setAllRewCard(Array.from({ length: 8 }, (_, i) => ({ idx: i + 1, aid: 0, name: '', lib_idx: 0 })));
  for (const [idx, aid, name] of turned) rift.setRewCard({ idx, aid, name, lib_idx: idx });
  rift.setRewCardCount(2);
}

export const examples: Examples = {
  [ViewId.SPACETIME_RIFT_VIEW]: climb,
  [ViewId.SPACETIME_MATCH_VIEW]: () => {
    climb();
    TeamManager.instance.updateTeamMatch({ teamId: 7, is_match: 1, start_time: later(-42), lv: FLOOR });
    return { id: FLOOR };
  },
  [ViewId.SPACETIME_REPLAY_VIEW]: () => {
    meet(WAITS, ACCEPTS, ACCEPTS, WAITS);
    return null;
  },
  [`${ViewId.SPACETIME_REPLAY_VIEW}#refused` as const]: () => {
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
