import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_Teamdungeon } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';

type Pushes = PushesOf<20>;
type TeamInfo = Pushes['s_team_info_1'];
/** Somebody in the player's team. */
export type TeamMember = TeamInfo['list'][number];
/** Somebody wants the player in his team: `id` is the team, `aid` who invites. */
export type TeamInvitation = Pushes['s_team_notice_invate_4'];
/** A team that the player could join. `apply` is 1 once he has asked. */
export type TeamSummary = Pushes['s_team_basic_info_list_6']['list'][number];
export type TeamApplicant = Pushes['s_team_apply_list_9']['list'][number];

/** What a team means to do. */
export enum TeamJoinType {
  ALL,
  FUBEN,
  WILD,
  SpaceTime,
  ElementalBoss,
}
const TARGET_NAMES = ['全部', '副本', '野外', '时空裂缝', '元素入侵'] as const;
/** In the order in which players choose. */
export const TeamJoinBtnType = TARGET_NAMES.map((title, type) => ({ title, type: type as TeamJoinType }));

/** Whether others may join without the leader's word. */
export enum AutoAccept {
  Off,
  On,
  /** For friends and members of the guild. */
  Known,
}
export enum TeamAnswer {
  Agree = 1,
  Refuse,
}

const LEADER = 1;
const NO_FLOOR = -1;

/** Nobody, nowhere. */
// biome-ignore format: a table
const newTeam = () => ({
  id: 0, target: 0, sub_target: 0, level_min: 0, level_max: 0, limit: 0,
  /** When the team may call for others again, and when it began to look for a rift, in the server's seconds. */
  call_cd: 0, is_match: 0, match_start_time: 0,
  memberList: [] as TeamMember[],
  applyList: [] as TeamApplicant[],
  teamInfoList: [] as readonly TeamSummary[],
  invitedList: [] as readonly TeamInvitation[],
});

const aidOf = ({ info }: Pick<TeamMember, 'info'>): number => info?.aid ?? 0;

/** The player's team as the server last told it, and those that he could join. */
export class TeamManager {
  static readonly instance = new TeamManager();
  private data = newTeam();

  // What the server tells

  resetData(): void {
    this.data = newTeam();
  }
  initTeamData({ list, data_type: _, ...team }: TeamInfo): void {
    Object.assign(this.data, team, { memberList: [...list] });
  }
  updateTeamSet(settings: Pushes['s_team_setting_5']): void {
    Object.assign(this.data, settings);
  }
  updateTeamMemberList({ info: member }: Pushes['s_team_actor_info_2']): void {
    if (!member) return;
    const { memberList } = this.data;
    const place = memberList.findIndex((one) => aidOf(one) === aidOf(member));
    if (place < 0) memberList.push(member);
    else memberList[place] = member;
  }
  removeTeamMember(aid: number): void {
    this.data.memberList = this.data.memberList.filter((member) => aidOf(member) !== aid);
  }
  updateTeamMemberHp(list: Pushes['s_team_mem_hp_update_7']['list']): void {
    for (const { aid, ...state } of list) this.changeMember(aid, state);
  }
  updateMyHp(hpRate: number): void {
    if (App.acModel) this.changeMember(App.acModel.roleId, { hpRate });
  }
  updateCaptain(aid: number): void {
    this.data.memberList = this.data.memberList.map((one) => ({ ...one, cap: aidOf(one) === aid ? LEADER : 0 }));
  }
  private changeMember(aid: number, change: Partial<TeamMember>): void {
    const { memberList } = this.data;
    const place = memberList.findIndex((member) => aidOf(member) === aid);
    if (place >= 0) memberList[place] = { ...memberList[place]!, ...change };
  }
  updateTeamMatch({ teamId: id, is_match, start_time }: Pushes['s_team_dungeon_match_13']): void {
    Object.assign(this.data, { id, is_match, match_start_time: start_time });
  }
  updateCallCDTime(seconds: number): void {
    this.data.call_cd = seconds;
  }

  /** New ones. None at all clears the list. */
  updateApplyList(list: readonly TeamApplicant[]): void {
    const { data } = this;
    if (!list.length) data.applyList = [];
    for (const one of list) if (!data.applyList.some((known) => aidOf(known) === aidOf(one))) data.applyList.push(one);
  }
  /** They have their answer. */
  removeApplyList(ids: readonly number[]): void {
    this.data.applyList = this.data.applyList.filter((one) => !ids.includes(aidOf(one)));
  }
  /** One of each team. */
  updateInvitedList(invitation: TeamInvitation): void {
    const { invitedList } = this.data;
    if (!invitedList.some(({ id }) => id === invitation.id)) this.data.invitedList = [...invitedList, invitation];
  }
  updateTeamInfoList(list: readonly TeamSummary[]): void {
    this.data.teamInfoList = list;
  }
  updateHasApplyedList(ids: readonly number[]): void {
    this.data.teamInfoList = this.data.teamInfoList.map((team) =>
      ids.includes(team.id) ? { ...team, apply: 1 } : team,
    );
  }

  // The team

  get teamId(): number {
    return this.data.id;
  }
  get teamTarget(): number {
    return this.data.target;
  }
  get teamSubTarget(): number {
    return this.data.sub_target;
  }
  get teamLevelMin(): number {
    return this.data.level_min;
  }
  get teamLevelMax(): number {
    return this.data.level_max;
  }
  get limit(): number {
    return this.data.limit;
  }
  get callCd(): number {
    return this.data.call_cd;
  }
  isMatching(): number {
    return this.data.is_match;
  }
  getMatchStartTime(): number {
    return this.data.match_start_time;
  }
  /** Who came first stands first. */
  get memberList(): readonly TeamMember[] {
    return this.data.memberList.sort((a, b) => a.enter_time - b.enter_time);
  }
  get leaderId(): number {
    const leader = this.data.memberList.find(({ cap }) => cap === LEADER);
    return leader ? aidOf(leader) : 0;
  }
  get isLeader(): boolean {
    return !!App.acModel && this.teamId > 0 && this.leaderId === App.acModel.roleId;
  }
  isInMyTeam(aid: number): boolean {
    return this.teamId > 0 && this.data.memberList.some((member) => aidOf(member) === aid);
  }
  isOnlyMyselfInTeamOnline(): boolean {
    const own = App.acModel?.roleId;
    const isOther = (member: TeamMember): boolean => aidOf(member) !== own && member.offline_time <= 0;
    return !own || this.teamId <= 0 || !this.data.memberList.some(isOther);
  }
  isInMyScene(aid: number): boolean {
    const sceneOf = (id?: number) => this.data.memberList.find((member) => aidOf(member) === id)?.sceneId;
    return !!App.acModel && sceneOf(aid) !== undefined && sceneOf(aid) === (sceneOf(App.acModel.roleId) ?? 0);
  }

  // Who comes

  /** Who asked first stands first. */
  get applyList(): readonly TeamApplicant[] {
    return this.data.applyList.sort((a, b) => a.time - b.time);
  }
  get teamInfoList(): readonly TeamSummary[] {
    return this.data.teamInfoList;
  }
  get invitedList(): readonly TeamInvitation[] {
    return this.data.invitedList;
  }
  set invitedList(list: readonly TeamInvitation[]) {
    this.data.invitedList = list;
  }
  checkApplyRedPoint(): boolean {
    const isOpen = CFGFunction.canOpen(FuncId.Team, false);
    return isOpen && (App.acModel?.teamId ?? 0) > 0 && this.isLeader && this.data.applyList.length > 0;
  }

  // Targets

  getTeamTargetName(target: number, floor = NO_FLOOR): string {
    const name = TARGET_NAMES[target] ?? '';
    return target === TeamJoinType.SpaceTime && floor !== NO_FLOOR ? `${name} ${floor}层` : name;
  }
  /** The floors of the rift. Other targets have none. */
  getTeamSubTargetList(target: number): readonly { readonly name: string; readonly id: number }[] {
    if (target !== TeamJoinType.SpaceTime) return [];
    return CFG_Teamdungeon.getList().map(({ id }) => ({ name: `${id}层`, id }));
  }
}
