import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { itemsOf } from '../../shop/model/awards';
import { CycleActMgr } from '../model/CycleActMgr';
import type { CycleActUserVo } from '../model/records';
import type { Band } from '../model/themes';

const MEDALS = 3;
/** The ground of a place, by its number. */
const GROUND = `${Bundles.CYCLE_ACT}cycleAct/list_cchd_00`;

/** A place of the feast's ranking: who holds it, or what it takes to hold it. */
export class CycleActRankItem extends ItemBase<CycleActUserVo> {
  face!: Sprite;
  medal!: Sprite;
  rankLab!: Label;
  normalNode!: Node;
  head!: HeadItem;
  nameLab!: Label;
  scoreLab!: Label;
  emptyNode!: Node;
  upLab!: Label;
  items!: CellRow<bagItem>;
  private task = 0;

  protected bandOf(rank: number): Band | null {
    return CycleActMgr.instance.getRankCfgByRank(rank);
  }

  override UpdateItem(place: CycleActUserVo, index = 0): void {
    super.UpdateItem(place, index);
    const { rank, score, actorBase } = place;
    const band = this.bandOf(rank);
    const isEmpty = !!band && score < band.rank_min_score;
    this.normalNode.active = !!band && !isEmpty;
    this.emptyNode.active = isEmpty;
    // The band decides: all places of the first one are golden.
    const [medal = 0] = band?.range ?? [];
    const isBest = medal >= 1 && medal <= MEDALS;
    this.face.picture = `${GROUND}${isBest ? medal + 1 : MEDALS + 2}`;
    this.medal.node.active = isBest;
    if (isBest) this.medal.picture = `${Bundles.KIT}/rank-${medal}`;
    this.rankLab.string = band && !isBest ? String(rank) : '';
    if (band && isEmpty) this.upLab.string = StringUtils.formatCurrencyKM(band.rank_min_score, 2);
    if (!isEmpty && actorBase) {
      this.head.setInfo(actorBase, false);
      this.nameLab.string = actorBase.name;
      this.scoreLab.string = StringUtils.formatCurrencyKM(score, 2);
    }
    this.showAwards(band);
  }

  /** One a frame. A cell that is used again forgets what it was about to show. */
  private showAwards(band: Band | null): void {
    this.cancelFrameLoadTask(this.task);
    const things = itemsOf(band?.awards ?? []);
    fillCells(this.items, []);
    this.task = this.frameLoadItems(things, (_, i) => fillCells(this.items, things.slice(0, i + 1)));
  }
}

/** The same for wishes. */
export class CycleActPrayRankItem extends CycleActRankItem {
  protected override bandOf(rank: number): Band | null {
    return CycleActMgr.instance.getPrayRankCfgByRank(rank);
  }
}
