/*
 * Draws one row of a ranking, either a place from the list or the player's own standing.
 * UpdateItem and setMyInfo set the head and the background, then both hand rank, score and an
 * optional name to show, which fills the labels. That name alone decides between holder and
 * vacancy, so exactly one of the two nodes is active.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { holderOf, leastScore, type Ranking, rankingOf } from '../model/ranks';
import type { CampaignUserVo } from '../model/records';

const ROWS = `${Bundles.ARENA}arena`;
const [RANK_SIZE, UNRANKED_SIZE] = [24, 18];

/** A place of a ranking. */
export interface RankPlace {
  readonly kind: Ranking;
  readonly user: CampaignUserVo;
}

/** Who has a place, or what it asks for. The player's own row looks different. */
export class CampaignRankItem extends ItemBase<RankPlace> {
  bg!: ResSprite;
  rankLab!: Label;
  holder!: Node;
  head!: HeadItem;
  nameLab!: Label;
  scoreLab!: Label;
  vacancy!: Node;
  conditionLab!: Label;

  override UpdateItem(place: RankPlace, index = 0): void {
    super.UpdateItem(place, index);
    const { kind, user } = place;
    const holder = holderOf(kind, user);
    this.head.setInfo(holder, false);
    this.bg.setSpriteFrame(ROWS, 'list_jjc_phb_001');
    this.show(kind, user.rank, user.score, holder?.name);
  }

  setMyInfo(kind: Ranking): void {
    const [ranking, hero] = [rankingOf(kind), App.acModel];
    // Set on each call, so a row that was hidden for want of a ranking or a hero comes back once
    // both are there.
    this.node.active = !!ranking && !!hero;
    if (!ranking || !hero) return;
    const { myRank, myScore } = ranking;
    this.head.setInfoByModel(hero, false);
    this.bg.setSpriteFrame(ROWS, 'list_jjc_phb_002');
    // A score below what the rank asks for drops the name, and the row shows the vacancy: if the
    // rank asks for 100, then 99 is too little and 100 is enough.
    this.show(kind, myRank, myScore, myScore < leastScore(kind, myRank) ? undefined : hero.pureName);
  }

  /** Without a name nobody has the place. */
  private show(kind: Ranking, rank: number, score: number, name: string | undefined): void {
    const least = leastScore(kind, rank);
    // A rank of 0 or less means unranked, and its words are set smaller than a number.
    this.rankLab.string = rank > 0 ? `${rank}` : '未上榜';
    this.rankLab.size = rank > 0 ? RANK_SIZE : UNRANKED_SIZE;
    this.holder.active = name !== undefined;
    this.vacancy.active = name === undefined;
    this.nameLab.string = name ?? '';
    this.scoreLab.string = StringUtils.formatCurrencyKM(score, 2);
    this.conditionLab.string = least > 0 ? `上榜条件:${StringUtils.formatCurrencyKM(least, 2)}` : '';
  }
}
