/*
 * Shows the rewards for the first and for a quick clear of one level, and whether they have been
 * taken. The view passes level and kind on to one cell per award; that cell reads the tables and
 * BoxBagMgr and hands its list prizes, which BoxBagPrizeCell draws.
 */
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { itemsOf } from '../../shop/model/awards';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { AbyssSystemType, levelRow, PassAward } from '../model/levels';

interface Opening {
  readonly lv: number;
  readonly sysType: AbyssSystemType;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BOX_BAG_AWARD_VIEW]: Opening;
  }
}

interface Prize {
  readonly item: VoItemData;
  readonly isTaken: boolean;
}
export class BoxBagPrizeCell extends ItemBase<Prize> {
  cell!: bagItem;

  override UpdateItem(prize: Prize, index = 0): void {
    super.UpdateItem(prize, index);
    this.cell.initForShow(prize.item, true);
    this.cell.setSelectMask(prize.isTaken);
  }
}

/** All that the first or a quick clear of a level gives. */
export class BoxBagAwardCell extends ItemBase {
  titleLab!: Label;
  list!: VirtualViewList<Prize>;

  setData(level: number, award: PassAward, kind: AbyssSystemType = AbyssSystemType.ABYSS): void {
    const row = levelRow(kind, level);
    // A level that the tables don't know leaves the cell as it was.
    if (!row) return;
    const isQuick = award === PassAward.Quick;
    const isTaken = BoxBagMgr.instance.isGetAward(kind, level, award);
    this.titleLab.string = isQuick ? `${row.quick_time}秒通关奖励` : '首通奖励';
    const items = itemsOf(isQuick ? row.quick_awards : row.first_awards);
    // An award is taken as a whole, so its items share one flag.
    this.list.ShowData(items.map((item) => ({ item, isTaken })));
  }
}

/** What clearing a level of the abyss or the realm gives once. */
export class BoxBagAwardView extends BaseView<Opening> {
  /**
   * Indexed by PassAward: a cell must stand at the index of First and of Quick, or start throws.
   */
  kinds: BoxBagAwardCell[] = [];
  override showMask = true;
  override canClickBgClose = true;

  /**
   * A link may leave out its numbers: without them it opens level 1 of the abyss.
   */
  override fromLink([lv = 1, sysType = AbyssSystemType.ABYSS]: readonly number[]): Opening {
    return { lv, sysType };
  }

  protected override start(): void {
    const { lv, sysType } = this.viewData;
    for (const award of [PassAward.First, PassAward.Quick]) this.kinds[award]!.setData(lv, award, sysType);
  }
}
