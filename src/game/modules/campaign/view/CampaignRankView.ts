/*
 * Shows the daily and the final ranking with tabs, a list, a podium and the player's own row.
 * Choosing a tab marks it and requests that ranking; list and podium are drawn only when
 * CAMPAIGN_RANK_CHANGE comes and show reads the ranking from the model. So start has to listen
 * before it chooses the first tab.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Spark104 } from '../../../net/protocol/Spark104';
import { showBest } from '../../commonComp/heroes/RankHeroItem';
import { Ranking, rankingOf } from '../model/ranks';
import type { CampaignRankItem, RankPlace } from './CampaignRankItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CAMPAIGN_RANK_VIEW]: readonly [tab: number] | undefined;
  }
}

const TABS = [Ranking.Daily, Ranking.Final];

/** Who does most for his town: today, and in the whole war. */
export class CampaignRankView extends PlainView<readonly [tab: number]> {
  tabs: UIButton[] = [];
  list!: VirtualViewList<RankPlace>;
  /** Of a hero on the podium. */
  rankHero!: Prefab;
  /** On the podium, the first one first. */
  places: Node[] = [];
  own!: CampaignRankItem;
  private kind = Ranking.Daily;

  override showMask = true;
  override canClickBgClose = true;

  override fromLink([tab = 0]: readonly number[]): readonly [tab: number] {
    return [tab];
  }

  protected override start(): void {
    this.listen(GameEvent.CAMPAIGN_RANK_CHANGE, this.show);
    for (const [i, kind] of TABS.entries()) this.tabs[i]!.setOnClick(() => this.choose(kind), this);
    this.own.setMyInfo(this.kind);
    // No view data means tab 0, and a number outside TABS, such as 5, falls back to Daily.
    this.choose(TABS[this.viewData?.[0] ?? 0] ?? Ranking.Daily);
  }

  private choose(kind: Ranking): void {
    this.kind = kind;
    for (const [i, tab] of this.tabs.entries()) tab.checked = TABS[i] === kind;
    Spark104.requestRank(kind);
  }

  private show(): void {
    const { kind } = this;
    const ranking = rankingOf(kind);
    // Without a ranking for the chosen tab, everything drawn so far stays as it is.
    if (!ranking) return;
    this.list.ShowData(
      ranking.rankList.map((user) => ({ kind, user })),
      { of: kind },
    );
    // Matched by rank and not by position in the list: if only ranks 1 and 3 are taken, the second
    // place gets undefined and the third still gets its own user.
    const best = this.places.map((_, i) => ranking.rankList.find(({ rank }) => rank === i + 1));
    showBest(
      this.places,
      this.rankHero,
      best.map((user) => user?.actorBase && user.acModel),
    );
    this.own.setMyInfo(kind);
  }
}
