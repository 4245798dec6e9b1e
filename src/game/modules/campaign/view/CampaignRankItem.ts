import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { HeadItem } from '../../commonComp/HeadItem';
import { holderOf, leastScore, type Ranking, rankingOf } from '../model/ranks';
import type { CampaignUserVo } from '../model/records';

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
    const least = leastScore(kind, user.rank);
    this.head.setInfo(holder, false);
    this.show('list_jjc_phb_001', user.rank, holder?.name ?? '', user.score);
    this.holder.active = !!holder;
    this.vacancy.active = !holder;
    this.conditionLab.string = least > 0 ? `上榜条件:${StringUtils.formatCurrencyKM(least, 2)}` : '';
  }

  setMyInfo(kind: Ranking): void {
    const [ranking, hero] = [rankingOf(kind), App.acModel];
    this.node.active = !!ranking && !!hero;
    if (!ranking || !hero) return;
    this.head.setInfoByModel(hero, false);
    this.vacancy.active = false;
    this.show('list_jjc_phb_002', ranking.myRank, hero.pureName, ranking.myScore);
  }

  private show(background: string, rank: number, name: string, score: number): void {
    this.bg.setSpriteFrame(`${Bundles.ARENA}arena`, background);
    this.rankLab.string = rank > 0 ? `${rank}` : '未上榜';
    this.rankLab.size = rank > 0 ? RANK_SIZE : UNRANKED_SIZE;
    this.nameLab.string = name;
    this.scoreLab.string = StringUtils.formatCurrencyKM(score, 2);
  }
}
