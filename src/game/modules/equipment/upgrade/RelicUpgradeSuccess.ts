/*
 * Shows one or two relics, each before and after its blessing changed. With a second pair the band
 * grows and the lines move apart; without it the single line stands between those two positions.
 * When the window goes away after a lift by card, it takes the card's window with it.
 */
import { App } from '../../../../App';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import { land } from '../../../component/pictures/blow';
import type { LevelView } from '../../commonComp/growth/LevelView';
import { RelicUpgardeType } from '../model/upgradeKinds';
import type { EquipmentItem } from '../view/EquipmentItem';

const SECOND_LINE = 120;

/** Relics before and after their blessings have changed. */
export class RelicUpgradeSuccess extends BaseView<ViewData[typeof ViewId.RELIC_UPGRADE_SUCCESS_VIEW]> {
  titleLab!: Label;
  band!: Node;
  /** Old and new, then the same of the second relic. */
  cells: EquipmentItem[] = [];
  lines: Node[] = [];
  levels: LevelView[] = [];

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { type, data1, data2 } = this.viewData;
    this.titleLab.string = type === RelicUpgardeType.Straight ? '直升成功' : '交换成功';
    if (data2) this.widen();
    [data1, data2].forEach((pair, i) => {
      const line = this.lines[i]!;
      line.active = !!pair;
      if (!pair) return;
      line.y = data2 ? (i ? -186 : -10) : -30;
      this.levels[i]!.setLevel(pair.oldEquip.blessLv, true, pair.newEquip.blessLv);
      this.cells[2 * i]!.setData(pair.oldEquip);
      this.cells[2 * i + 1]!.setData(pair.newEquip);
      land(this.levels[i]!.next.node);
    });
  }

  /** Two lines have room then. */
  private widen(): void {
    this.band.height += SECOND_LINE;
    // Growing by 120 and moving by 60 keeps one edge in place if the band is anchored at its
    // middle.
    this.band.y -= SECOND_LINE / 2;
  }

  /** The card has done its work. */
  protected override onDestroy(): void {
    if (this.viewData.type === RelicUpgardeType.Straight) App.ViewManager.closeByUri(ViewId.RELIC_STRAIGHT_UP_VIEW);
  }
}
