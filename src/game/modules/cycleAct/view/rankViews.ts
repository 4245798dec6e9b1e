/*
 * Fills the feast's dialogs: the two full rankings, the sources of points and the chances of a
 * wish. Each reads the manager once in start and does not listen for changes, so an open dialog
 * keeps the data it was opened with. The lists receive plain rows, and the cell classes here turn
 * config rows into things with a text beside them.
 */
import type { Label } from '../../../../engine/components/Label';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { StringUtils } from '../../../utils/StringUtils';
import type { BagItemText } from '../../commonComp/cells/BagItemText';
import { CycleActMgr } from '../model/CycleActMgr';
import type { CycleActUserVo } from '../model/records';
import type { Row, Settings } from '../model/themes';

const feast = CycleActMgr.instance;

/** The dialogs of the feast: a tap beside them closes them. */
class FeastDialog extends PlainView {
  override showMask = true;
  override canClickBgClose = true;
}

/** The whole ranking. */
export class CycleActRankDetailView extends FeastDialog {
  list!: VirtualViewList<CycleActUserVo>;

  /**
   * An empty list is shown while no ranking is held.
   */
  protected override start(): void {
    this.list.ShowData(feast.rankData?.rankList ?? []);
  }
}

/** That of the wishes. */
export class CycleActPrayRankView extends FeastDialog {
  list!: VirtualViewList<CycleActUserVo>;
  rankLab!: Label;
  scoreLab!: Label;

  /**
   * A rank of 5 is shown as a number, while 0, which also stands in for missing data, becomes the
   * words for not being listed.
   */
  protected override start(): void {
    const { myRank = 0, myScore = 0, rankList = [] } = feast.prayData ?? {};
    this.rankLab.string = `我的排名:${myRank > 0 ? myRank : '未上榜'}`;
    this.scoreLab.string = `我的积分:${StringUtils.formatCurrencyKM(myScore, 2)}`;
    this.list.SetItemAppearAnimation(FADE_IN);
    this.list.ShowData(rankList);
  }
}

/**
 * Taken from the type of the settings, so a change to that config's shape shows up here when
 * compiling.
 */
type Scored = Settings['rank_item_list_show'][number];
/** A thing, and the points that it is worth. */
export class ScoredThing extends ItemBase<Scored> {
  thing!: BagItemText;

  /**
   * The count is fixed at 1 because the points are stated for a single piece.
   */
  override UpdateItem(one: Scored, index = 0): void {
    super.UpdateItem(one, index);
    this.thing.init(GlobalFunc.parseItem(one.id, one.type, 1), `${one.score}积分`);
  }
}

/** Where points come from. */
export class CycleActRankDescTip extends FeastDialog {
  descLab!: RichTextEx;
  list!: VirtualViewList<Scored>;

  /**
   * Without a base config both the words and the list are left as they are.
   */
  protected override start(): void {
    const base = feast.getActBaseCfg();
    if (!base) return;
    this.descLab.string = base.rank_desc;
    this.list.ShowData(base.rank_item_list_show);
  }
}

/**
 * Its weight counts hundredths of a percent: 1234 is shown as 12.34%, and 5 as 0.05%.
 */
type Wish = Row<'prayLib'>;
/** 12.50% is 12.5%, and 10.00% is 10%. */
const rateOf = ({ weight }: Wish): string => `${Number((weight / 100).toFixed(2))}%`;

/** Some things that a wish may bring, and how likely they are. */
export class CycleActPrayRateCell extends ItemBase<readonly number[]> {
  things!: CellRow<BagItemText>;

  /**
   * An id that is not in the wish table is left out: three ids with one unknown fill two cells.
   * Each chance is worked out from the same row as its thing, so the gap does not shift them
   * against each other.
   */
  override UpdateItem(ids: readonly number[], index = 0): void {
    super.UpdateItem(ids, index);
    const wishes = ids.flatMap((id) => feast.getPrayLibCfg(id) ?? []);
    this.things.fill(wishes, (cell, wish) =>
      cell.init(GlobalFunc.parseItem(wish.award.id, wish.award.type, wish.award.count), rateOf(wish)),
    );
  }
}

/** The chances of a wish. */
export class CycleActPrayRateView extends FeastDialog {
  list!: VirtualViewList<readonly number[]>;

  /**
   * Each inner array of ids is one row of the list.
   */
  protected override start(): void {
    this.list.ShowData(feast.getActBaseCfg()?.act_pray_rate_arr ?? []);
  }
}
