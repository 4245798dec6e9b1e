/*
 * Shows four award lists behind tabs, each described by one entry of PAGES. Choosing a tab swaps
 * the current page, fits the list to the room it has, fills it, and for a ranked page asks the
 * server for the player's place. That place is written when the rank event comes, for whichever
 * page is current by then.
 */
import {
  CFG_SparkExpDailyAward,
  CFG_SparkExpeditionBase,
  CFG_SparkExpWeekAward,
} from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SparkExpDayRankAwardEx, CFG_SparkExpWeekRankAwardEx } from '../../../../config/newCfg/world/campaign';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Spark104 } from '../../../net/protocol/Spark104';
import { Ranking, rankingOf } from '../model/ranks';
import type { AwardRow } from './CampaignAwardItem';

/**
 * Adds the parameters of this view to the shared ViewData type, so that code which opens it by its
 * id is checked against them.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CAMPAIGN_AWARD_VIEW]: readonly [tab: number] | undefined;
  }
}

/**
 * The rows are a function, so the tables are read when a tab is chosen and not while the module
 * loads.
 */
interface Page {
  readonly rows: () => readonly AwardRow[];
  readonly text: 'des_1' | 'des_2' | 'des_3' | 'des_4';
  /** In which the player has a place. */
  readonly ranking?: Ranking;
}
/** Where the list begins, and ends with and without the player's own place below it. */
const [TOP, ABOVE_OWN, LOWEST] = [169, -273, -320];

/** The largest share comes first. */
const PAGES: readonly Page[] = [
  { rows: () => [...CFG_SparkExpDailyAward.getList()].reverse(), text: 'des_1' },
  { rows: () => [...CFG_SparkExpWeekAward.getList()].reverse(), text: 'des_2' },
  { rows: () => CFG_SparkExpDayRankAwardEx.getList(), text: 'des_3', ranking: Ranking.Daily },
  { rows: () => CFG_SparkExpWeekRankAwardEx.getList(), text: 'des_4', ranking: Ranking.Final },
];

/** What the war brings, every day and at its end: by the land of one's town, and by one's own place. */
export class CampaignAwardView extends PlainView<readonly [tab: number]> {
  /**
   * In the order of PAGES: the tab at 2 opens the page at 2.
   */
  tabs: UIButton[] = [];
  descLab!: RichTextEx;
  list!: VirtualViewList<AwardRow>;
  own!: Node;
  rankLab!: Label;
  scoreLab!: Label;
  private page = PAGES[0]!;

  override showMask = true;
  override canClickBgClose = true;

  /**
   * A link without a number leads to the first tab.
   */
  override fromLink([tab = 0]: readonly number[]): readonly [tab: number] {
    return [tab];
  }

  protected override start(): void {
    // Listening comes first, because choosing a ranked tab already sends a request.
    this.listen(GameEvent.CAMPAIGN_RANK_CHANGE, this.showOwn);
    for (const [i, tab] of this.tabs.entries()) tab.setOnClick(() => this.choose(i), this);
    this.choose(this.viewData?.[0] ?? 0);
  }

  private choose(index: number): void {
    // An index beyond the pages falls back to the first one. The tabs are checked by page and not
    // by index, so the first tab lights up then too.
    this.page = PAGES[index] ?? PAGES[0]!;
    const { rows, text, ranking } = this.page;
    for (const [i, tab] of this.tabs.entries()) tab.checked = PAGES[i] === this.page;
    this.descLab.string = markup`${CFG_SparkExpeditionBase.getConstants()[text]}`;
    this.own.active = !!ranking;
    const lowest = ranking ? ABOVE_OWN : LOWEST;
    // With the player's own place the height is 169 + 273 = 442 and the middle -52; without it
    // they are 489 and -75.5. The list's node and its view must get the same height.
    for (const part of [this.list.node, this.list.view]) part.height = TOP - lowest;
    this.list.node.y = (TOP + lowest) / 2;
    this.list.ShowData(rows());
    if (ranking) Spark104.requestRank(ranking);
  }

  private showOwn(): void {
    // A page without a ranking gives undefined here, so a rank event that arrives on such a tab
    // changes nothing.
    const ranking = this.page.ranking && rankingOf(this.page.ranking);
    if (!ranking) return;
    // A rank of 0 or less means that the player is not on the list.
    this.rankLab.string = ranking.myRank > 0 ? `${ranking.myRank}` : '未上榜';
    this.scoreLab.string = `${ranking.myScore}`;
  }
}
