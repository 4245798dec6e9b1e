/*
 * Sets up made-up teams so that the team views can be shown without a server. Each entry of
 * examples first brings the shared TeamManager, the hero or both into a state, and may return data
 * for the view. Lists that a view would ask the server for are delivered a little later through
 * soon, together with the event that announces them. The state stays in the manager, so an entry
 * sets what its view depends on.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { strongWeapon } from '../commonComp/examples';
import type { Brief } from '../commonComp/heroes/HeadItem';
import { TeamJoinType, TeamManager, type TeamMember, type TeamSummary } from './model/TeamManager';

const team = TeamManager.instance;
const OWN = 1;
const NAMES = ['青岚', '阿梨', '雾隐的小刀', 'Moonlight', '北辰', '慢慢来', '小星星', '不吃香菜'];
const [SNOW, CAVE] = [4, 5];

/**
 * Everything follows from the index, so the same person looks alike in each list. Person 3 has aid
 * 4, level 30 + 21 % 12 = 39 and a guild; person 9 starts the names over with the second.
 */
const person = (i: number): Brief => ({
  aid: OWN + i,
  name: NAMES[i % NAMES.length]!,
  lv: 30 + ((i * 7) % 12),
  emblemLv: i % 9,
  guild: i % 2 ? '晚饭见' : '',
  icon: { icon: 1 + (i % 6), icon_frame: 0, icon_url: '' },
});
// biome-ignore format: a table
export const member = (i: number, state: Partial<TeamMember> = {}): TeamMember => ({
  info: person(i), cap: Number(!i), hpRate: 80, enter_time: i, offline_time: 0, sceneId: 1, is_help: 0, x: 0, y: 0,
  appear: {
    hero_id: 1 + i, weapon_id: strongWeapon(1 + i),
    hero_appear: 0, weapon_appear: 0, title: 0, head_up: 0,
  },
  ...state,
});
/**
 * One row for each state: the leader, since cap is 1 just for index 0, then one in another scene,
 * one without health, and one who is offline.
 */
const company = (): TeamMember[] => [
  member(0),
  member(1, { sceneId: SNOW }),
  member(2, { hpRate: 0, sceneId: CAVE }),
  member(3, { offline_time: 1 }),
];

/**
 * The hero's own team id and the manager's must agree, as some checks read the one and some the
 * other. The list is copied, so the manager may sort and replace members without touching the
 * caller's.
 */
export function meet(members: readonly TeamMember[], match_start_time = 0): undefined {
  App.acModel?.setPropValue(Prop.TeamId, 7);
  // biome-ignore format: a table
  team.initTeamData({
    id: 7, target: TeamJoinType.SpaceTime, sub_target: 3, level_min: 20, level_max: 60, limit: 1,
    call_cd: 0, is_match: 0, match_start_time, data_type: 1, list: [...members],
  });
}
/** The server's answer comes once the screen has asked for it. */
const soon = (answer: () => void): void => void setTimeout(answer, 200);

// biome-ignore format: a table
const summary = (id: number, count: number, more: Partial<TeamSummary> = {}): TeamSummary => ({
  id, aid: person(id).aid, target: 0, sub_target: -1, level_min: 20, level_max: 40, apply: 0,
  list: Array.from({ length: count }, (_, i) => person(id + i)),
  ...more,
});

function applicants(): undefined {
  meet(company());
  // Their aids are 5 to 7, apart from the members' 1 to 4. Being shown twice adds nobody, because
  // the manager skips applicants it knows.
  team.updateApplyList([4, 5, 6].map((i) => ({ info: person(i), time: i })));
}

export const examples: Examples = {
  [ViewId.TEAM_CREATE_VIEW]: () => meet(company()),
  [`${ViewId.TEAM_CREATE_VIEW}#two` as const]: () => meet(company().slice(0, 2)),
  [ViewId.TEAM_SETTING_VIEW]: () => meet(company()),
  [ViewId.TEAM_APPLY_VIEW]: applicants,
  // An empty list is the manager's sign to forget all applicants, including those left by the
  // example before.
  [`${ViewId.TEAM_APPLY_VIEW}#none` as const]: () => {
    team.updateApplyList([]);
    return undefined;
  },
  [ViewId.TEAM_JOIN_VIEW]: () => {
    // Somebody who looks for a team has none yet.
    App.acModel?.setPropValue(Prop.TeamId, 0);
    soon(() => {
      team.updateTeamInfoList([
        summary(1, 3),
        summary(2, 2, { apply: 1 }),
        summary(3, 4, { level_min: 60, level_max: 80 }),
        summary(5, 1, { level_min: 0, level_max: 0 }),
      ]);
      // Sent after the list is stored, so that a listener reading the manager finds the new teams.
      App.EventManager.emitEvent(GameEvent.TEAM_JOIN_LIST_UPDATE);
    });
    return undefined;
  },
  // The one entry that returns view data: it chooses the target and the floor to start with.
  [`${ViewId.TEAM_JOIN_VIEW}#rift` as const]: () => ({ targetIdx: TeamJoinType.SpaceTime, subTargetIdx: 1 }),
  [ViewId.TEAM_INVITE_VIEW]: () => {
    soon(() => {
      App.EventManager.emitEvent(GameEvent.TEAM_INVITE_LIST_UPDATE, 1, [1, 3, 4, 5, 6, 7].map(person));
      // Person 3 is in the list sent just before, so one row can be seen as already invited.
      App.EventManager.emitEvent(GameEvent.TEAM_INVITED_SUCCESS, person(3).aid);
    });
    return undefined;
  },
};
