import { gameProto, type PushesOf } from '#proto';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { FuncId } from '../../../../config/newCfg/core/FuncId';

type SocialList = PushesOf<14>['s_social_list_1'];
/** Somebody who asks for friendship, a friend, or somebody whom the player has blocked. */
export type SocialRecord = SocialList['list'][number];
export type SearchResult = PushesOf<14>['s_search_result_3'];

export const { SocialRelation } = gameProto;
const { SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK } = SocialRelation;

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    friend: SocialRecord;
  }
}

/** Whom the player knows, as the server tells it. Nobody is in two lists. */
export class FriendManager {
  static readonly instance = new FriendManager();

  /** In the order in which they came. */
  private readonly lists = new Map<number, SocialRecord[]>();
  private found: SearchResult['list'] = [];

  private constructor() {
    this.resetData();
  }

  resetData(): void {
    for (const relation of [SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK]) this.lists.set(relation, []);
    this.found = [];
  }

  // What the server tells

  /** Only some may come. Those who aren't named stay what they are. */
  updateSocialList(message?: SocialList | null): void {
    for (const record of message?.list ?? []) {
      if (!record.basic) continue;
      this.removeSocialByAid(record.basic.aid);
      this.lists.get(record.social)?.push(record);
    }
  }

  removeSocialByAid(aid: number): void {
    if (!aid) return;
    for (const list of this.lists.values()) {
      const index = list.findIndex(({ basic }) => basic!.aid === aid);
      if (index >= 0) list.splice(index, 1);
    }
  }

  updateSearchResult(message?: SearchResult | null): void {
    this.found = message?.list ?? [];
  }

  // What screens ask

  getFriendList(): SocialRecord[] {
    return this.sorted(SOCIAL_FRIEND);
  }
  getApplyList(): SocialRecord[] {
    return this.sorted(SOCIAL_APPLY);
  }
  getBlackList(): SocialRecord[] {
    return this.sorted(SOCIAL_BLANK);
  }
  getSearchResultList(): SearchResult['list'] {
    return this.found;
  }

  isFriend(aid: number): boolean {
    return !!this.find(SOCIAL_FRIEND, aid);
  }
  isBlack(aid: number): boolean {
    return !!this.find(SOCIAL_BLANK, aid);
  }
  isApplying(aid: number): boolean {
    return !!this.find(SOCIAL_APPLY, aid);
  }
  isFriendOnline(aid: number): boolean {
    return this.find(SOCIAL_FRIEND, aid)?.offline_time === 0;
  }
  getSocialInfoByAid(aid: number): SocialRecord | null {
    return [...this.lists.keys()].map((relation) => this.find(relation, aid)).find((record) => !!record) ?? null;
  }

  /** Somebody waits for an answer. */
  checkApplyRedPoint(): boolean {
    return this.lists.get(SOCIAL_APPLY)!.length > 0 && CFGFunction.canOpen(FuncId.Friend, false);
  }

  private find(relation: number, aid: number): SocialRecord | undefined {
    return aid ? this.lists.get(relation)!.find(({ basic }) => basic!.aid === aid) : undefined;
  }

  /** Who is there, then who left last. */
  private sorted(relation: number): SocialRecord[] {
    const awayAt = ({ offline_time }: SocialRecord): number => (offline_time > 0 ? offline_time : Infinity);
    return [...this.lists.get(relation)!].sort((a, b) => (awayAt(a) === awayAt(b) ? 0 : awayAt(b) - awayAt(a)));
  }
}

const FRIENDS = 50;
/** So many friends at most. */
export const mostFriends = (): number => Number(CFGGlobalDefine.getByKey('max_friend')) || FRIENDS;
