/*
 * Holds the state of the team rift and answers the questions of its views. Messages from the
 * server fill it through the setters, and most of these send no event: the caller does so once the
 * state is complete. A run goes from the search to the ready check, then into the dungeon and to
 * the cards. The floor of the ready check shuts off the search while it is set, so both are never
 * shown as going on at once. Floors and flags count from 1, places in the team from 0.
 */
import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_Teamdungeon, CFG_TeamdungeonBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import { neighbours } from '../../../../neighbours';
import { Team20 } from '../../../net/protocol/Team20';
import { ask } from '../../msgBox/model/ask';
import type { TeamMember } from '../../team/team';

type Pushes = PushesOf<20>;
type Found = Pushes['s_team_dungeon_match_success_14'];
/** Somebody who stands before the rift with the player. */
export type RiftPlayer = Found['list'][number];
export type RewardCard = Pushes['s_team_dungeon_award_18']['list'][number];
type RiftProgress = Pushes['s_team_dungeon_fuben_17'];

/** Of a floor. */
export enum SpacetimePageSate {
  Pass,
  Unlock,
  /** The one below comes first. */
  Lock,
  /** The player isn't strong enough. */
  LvLock,
}
/** Of a place in the team. */
export enum SpacetimePlayerState {
  Empty,
  Online,
  Offline,
}
/**
 * The server's answers are cast to this without a translation, so the numbers have to stay equal
 * to those of the protocol.
 */
export enum SpacetimeReplayState {
  Wait,
  Accept,
  Refuse,
}
export enum SpacetimeFirstRewState {
  NotPass,
  CanGet,
  HasGet,
}
/** How the search for others shows: as a window, or as a small panel. */
export enum SpacetimeMatchShowState {
  Empty,
  View,
  Tips,
}
/** Of a run. */
export enum SpacetimeStep {
  /**
   * Begins at 1, so that the later steps are 2 and 3.
   */
  Fight = 1,
  Cards,
  Over,
}

export const MOST_PLAYERS = 4;
const TAKEN = 1;

/**
 * Read at each call and possibly missing, which is why the callers fall back to 0 or to a locked
 * state.
 */
const rules = () => CFG_TeamdungeonBase.getOrign();

/** The rift as the server last told it: who looks for whom, who is ready, how the run goes, and what the cards hold. */
export class SpacetimeRiftMgr {
  static readonly instance = new SpacetimeRiftMgr();

  /** The floor for which the server looks for others; 0 if none is known. */
  private matchLevelId = 0;
  private matchShowState = SpacetimeMatchShowState.Empty;
  /** Whether to go in with fewer: once others call, that is no question any more. */
  private question: AbortController | null = null;
  /** The floor of the ready check, until its window closes. */
  private selectLv = 0;
  private spaceTimeId = 0;
  private teamList: readonly RiftPlayer[] = [];
  /**
   * Goes by the player's aid, not by his place, since the answers arrive with an aid.
   */
  private readonly replayMap = new Map<number, SpacetimeReplayState>();
  private replayEndTime = 0;
  /**
   * Stays 0 until somebody refuses, and 0 is also how setPlayerReplay knows the first refusal.
   */
  private replayCloseTime = 0;
  private help = 0;
  private playingLevelId = 0;
  private fubenData: RiftProgress | null = null;
  private readonly rewCardMap = new Map<number, RewardCard>();
  private rewCardCount = 0;
  /**
   * The flag of floor 1 is at index 0.
   */
  private firstStateList: readonly number[] = [];

  /** Whoever logs in next learns the rest from the server. */
  clear(): void {
    this.spaceTimeId = this.selectLv = this.rewCardCount = 0;
    this.teamList = [];
    this.replayMap.clear();
    this.rewCardMap.clear();
    this.fubenData = null;
  }

  // Floors

  getLevelState(id: number): SpacetimePageSate {
    const row = CFG_Teamdungeon.getOrNull(id);
    // Comes before the progress, so even a passed floor counts as too hard while its condition
    // isn't met or the player isn't loaded.
    if (!row || !App.acModel || !ConditionStd.checkAllMet(row.condition)) return SpacetimePageSate.LvLock;
    const passed = ownNumber(Prop.TeamDungeonLevel);
    if (id <= passed) return SpacetimePageSate.Pass;
    // With 2 floors passed, floor 2 is passed, 3 is open and 4 is locked.
    return id === passed + 1 ? SpacetimePageSate.Unlock : SpacetimePageSate.Lock;
  }
  getMaxLevelId(): number {
    // Takes the id of the last row, so the table has to be sorted by floor; an empty table gives
    // 0.
    return CFG_Teamdungeon.getList().at(-1)?.id ?? 0;
  }
  getFirstState(id: number): SpacetimeFirstRewState {
    const flag = this.firstStateList[id - 1];
    const func = rules()?.func_id;
    // A floor without a flag, or a feature that is hidden, offers no award.
    if (flag === undefined || !func || ConditionStd.isHide(func)) return SpacetimeFirstRewState.NotPass;
    // A taken award is reported before the progress is asked, so it stays taken whatever state the
    // floor is in.
    if (flag === TAKEN) return SpacetimeFirstRewState.HasGet;
    const isPassed = this.getLevelState(id) === SpacetimePageSate.Pass;
    return isPassed ? SpacetimeFirstRewState.CanGet : SpacetimeFirstRewState.NotPass;
  }
  setFirstStateList(list: readonly number[]): void {
    this.firstStateList = list;
  }
  changeFirstState(id: number, state: number): void {
    if (!CFG_Teamdungeon.getOrNull(id)) return; // the list is as long as the number says
    // Works on a copy, as the list came from outside and is kept as read-only.
    const list = [...this.firstStateList];
    list[id - 1] = state;
    this.firstStateList = list;
  }

  // The day

  getRewRemainCount(): number {
    // With 3 runs a day and 1 used, 2 are left. If the rules are missing the result is 0 or less,
    // so callers should test for more than 0.
    return (rules()?.count ?? 0) - ownNumber(Prop.TeamDungeonCount);
  }
  getRemainHelpCount(): number {
    return (rules()?.help_count ?? 0) - ownNumber(Prop.TeamDungeonHelpCount);
  }
  /** Whoever helps keeps the runs of his day. */
  isHelp(): boolean {
    return this.help === 1;
  }
  setHelpSt(value: number, notify = false): void {
    // Compared before the new value is stored; afterwards there would be no difference to see. The
    // event goes out just when the caller asks for it and the value has changed.
    const isNew = value !== this.help;
    this.help = value;
    if (notify && isNew) App.EventManager.emitEvent(GameEvent.SPACETIME_HELP);
  }

  // Who goes along

  haveTeam(): boolean {
    return (App.acModel?.teamId ?? 0) > 0;
  }
  teamCount(): number {
    return neighbours.TeamManager.memberList.length;
  }
  getChallengePlayer(place: number): TeamMember | null {
    return neighbours.TeamManager.memberList[place] ?? null;
  }
  getChallengeState(place: number): SpacetimePlayerState {
    // Without a team the player himself takes place 0 and is online, and the other places are
    // empty.
    if (!this.haveTeam()) return place ? SpacetimePlayerState.Empty : SpacetimePlayerState.Online;
    const member = this.getChallengePlayer(place);
    if (!member) return SpacetimePlayerState.Empty;
    return member.offline_time > 0 ? SpacetimePlayerState.Offline : SpacetimePlayerState.Online;
  }

  // Looking for others

  isMatching(): boolean {
    // Once a ready check has set its floor, the search counts as over here even if the team still
    // reports one.
    return neighbours.TeamManager.isMatching() === 1 && this.selectLv <= 0;
  }
  getMatchLevelId(): number {
    return this.matchLevelId;
  }
  setMatchLevelId(id: number): void {
    this.matchLevelId = id;
  }
  getMatchShowState(): SpacetimeMatchShowState {
    return this.matchShowState;
  }
  setMatchShowState(state: SpacetimeMatchShowState): void {
    // An unchanged state sends no event, so this may be called again freely.
    if (state === this.matchShowState) return;
    this.matchShowState = state;
    App.EventManager.dispatchEvent(GameEvent.SPACETIME_MATCH_SHOW_STATE, state);
  }
  /** The window comes back while the team still looks for others. */
  checkShowMatch(): void {
    if (this.isMatching()) return this.setMatchShowState(SpacetimeMatchShowState.View);
    // The floor has to go back to 0, because match takes a number above 0 as a search that is
    // still running.
    this.matchLevelId = 0;
    this.setMatchShowState(SpacetimeMatchShowState.Empty);
  }
  resetMatchData(notify = false): void {
    // Lifts the block that the ready check puts on isMatching.
    this.selectLv = 0;
    if (notify) App.EventManager.emitEvent(GameEvent.SPACETIME_MATCH_UPDATE);
  }
  /** The team has begun to look for others, or ended it. */
  followQueue(): void {
    // The floor of a ready check is dropped just when the team has stopped looking; while it looks
    // on, that floor stays.
    if (neighbours.TeamManager.isMatching() !== 1) this.resetMatchData();
    this.checkShowMatch();
    App.EventManager.emitEvent(GameEvent.SPACETIME_MATCH_UPDATE);
  }

  /**
   * Starts a search, unless a floor is known already: then it shows or closes the window to fit
   * the team's state and sends nothing.
   */
  match(floor: number): void {
    if (this.matchLevelId > 0) return this.checkShowMatch();
    // A helper needs somebody to help, so he can't search without a team or as its one member.
    if (this.isHelp() && (!this.haveTeam() || this.teamCount() < 2)) return App.showTip('助战模式下单人无法匹配');
    // A floor left from an earlier check would keep isMatching false through the whole new search.
    this.selectLv = 0;
    Team20.sendSpaceTimeMatch(floor);
  }

  /**
   * Four players go in at once. A helper without a team is turned away. Otherwise the player is
   * asked: with 0 or 1 members the text warns of the lost extra chance, with 2 or 3 it just says
   * that the team isn't full.
   */
  async enterNow(floor: number): Promise<void> {
    const count = this.teamCount();
    if (count >= MOST_PLAYERS) return this.enterLevel(floor);
    if (!count && this.isHelp()) return App.showTip('单人助战无法进入副本');
    const alone: Markup = markup`当前人数少于2人，无法获得<color=#ff0000>额外奖励机会</color>，是否直接进入副本？`;
    // Kept before the wait begins, so that matchSucc can call the question off while it is open.
    const { signal } = (this.question = new AbortController());
    const isSure = await ask({ text: count < 2 ? alone : markup`当前人数未满，是否直接进入副本？`, signal });
    if (isSure) this.enterLevel(floor);
  }
  private enterLevel(floor: number): void {
    // Set before the request is sent, so the floor is known when the answers about the run come
    // in.
    this.setPlayingLevelId(floor);
    Team20.sendSpaceTimeEnter(floor);
  }

  // The ready check

  matchSucc({ lv, id, list, time }: Found): void {
    // The search is over, and a closing time left from an earlier check would keep a new refusal
    // from setting its own.
    this.matchLevelId = this.replayCloseTime = 0;
    this.selectLv = this.playingLevelId = lv;
    this.spaceTimeId = id;
    this.teamList = list;
    this.replayEndTime = time;
    this.replayMap.clear();
    // A place without info has no aid to store; getReplayState then looks up aid 0 and, unless one
    // is stored there, reports it as waiting.
    for (const { info, agree } of list) if (info) this.replayMap.set(info.aid, agree as number);
    this.setMatchShowState(SpacetimeMatchShowState.Empty);
    // A question about going in with fewer players no longer fits, so it is called off before the
    // ready check opens.
    this.question?.abort();
    App.ViewManager.show(ViewId.SPACETIME_REPLAY_VIEW);
  }
  /** The first who refuses ends it for all. */
  setPlayerReplay(aid: number, agree: SpacetimeReplayState): void {
    // Refused at 1000 with 30 seconds to close, it ends at 1030; a second refusal at 1010 doesn't
    // move that. If the rules are missing it ends at once.
    if (agree === SpacetimeReplayState.Refuse && !this.replayCloseTime)
      this.replayCloseTime = App.TimeManager.serverTime + (rules()?.replay_close_time ?? 0);
    this.replayMap.set(aid, agree);
  }
  getSelectLevel(): number {
    return this.selectLv;
  }
  getSpaceTimeId(): number {
    return this.spaceTimeId;
  }
  getMatchPlayer(place: number): RiftPlayer | null {
    return this.teamList[place] ?? null;
  }
  getReplayState(place: number): SpacetimeReplayState {
    return this.getReplayStateByAid(this.teamList[place]?.info?.aid ?? 0);
  }
  getReplayStateByAid(aid: number): SpacetimeReplayState {
    return this.replayMap.get(aid) ?? SpacetimeReplayState.Wait;
  }
  haveRefusePlayer(): boolean {
    // Looks at the stored answers, so players who were never entered there don't matter.
    return [...this.replayMap.values()].includes(SpacetimeReplayState.Refuse);
  }
  getReplayEndTime(): number {
    return this.replayEndTime;
  }
  getReplayCloseTime(): number {
    return this.replayCloseTime;
  }

  // The run

  getPlayingLevelId(): number {
    return this.playingLevelId;
  }
  setPlayingLevelId(id: number): void {
    this.playingLevelId = id;
  }
  getFubenData(): RiftProgress | null {
    return this.fubenData;
  }
  setFubenData(progress: RiftProgress): void {
    this.fubenData = progress;
  }

  // Its cards

  showCardView(): void {
    App.ViewManager.show(ViewId.SPACETIME_CARD_VIEW);
  }
  getRewCard(idx: number): RewardCard | null {
    return this.rewCardMap.get(idx) ?? null;
  }
  getRewCardMap(): ReadonlyMap<number, RewardCard> {
    return this.rewCardMap;
  }
  getRewCardCount(): number {
    return this.rewCardCount;
  }
  setAllRewCard(cards: readonly RewardCard[]): void {
    // Emptied first, or cards from the last run would remain wherever the new list has no card
    // with their idx.
    this.rewCardMap.clear();
    for (const card of cards) this.setRewCard(card);
  }
  setRewCard(card: RewardCard): void {
    // A card with a known idx replaces the old one, which is how a face-down card becomes a turned
    // one.
    this.rewCardMap.set(card.idx, card);
  }
  setRewCardCount(count: number): void {
    this.rewCardCount = count;
  }
}
