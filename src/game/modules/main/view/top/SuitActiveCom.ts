/*
 * Listens for pieces being put on and, when one wakes a higher step of its suit, shows a title and
 * the worn parts for two seconds. The parts that count with the new piece are compared with a list
 * for the moment before it, and what brings no step up ends there. The rest goes on to setData,
 * which fills the cells, opens the body and starts the timer that hides it again.
 */
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_EquipQualityAttrCfg } from '../../../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_SuitCfg } from '../../../../../config/newCfg/equipment/CFG_SuitCfg';
import { StdItemType } from '../../../../../config/newCfg/items/StdItemType';
import type { Node } from '../../../../../engine/node/Node';
import { BComponent } from '../../../../component/base/BComponent';
import type { QualityLabel } from '../../../../component/texts/QualityLabel';
import { StringUtils } from '../../../../utils/StringUtils';
import type { VoItemData } from '../../../bag/model/VoItemData';
import { EquipmentManager } from '../../../equipment/model/EquipmentManager';

const SHOWN_SECONDS = 2;

/** Shows a piece of equipment. */
interface Cell {
  readonly node: Node;
  setData(piece: VoItemData, canTap: boolean): void;
}
type Parts = ReturnType<typeof EquipmentManager.instance.getDefendActivedSuit>;

/** What the player has just put on wakes more of its suit. */
export class SuitActiveCom extends BComponent {
  /** What is seen; the component itself stays awake. */
  body!: Node;
  titleLab!: QualityLabel;
  /** As many as a suit can have. */
  cells: Cell[] = [];

  protected override onLoad(): void {
    this.body.active = false;
    this.listen(GameEvent.EQUIPMENT_WEAR, (piece) => piece && this.updateSuitActive(piece));
  }

  private updateSuitActive({ itemType: slot, suitId: suit }: VoItemData): void {
    const manager = EquipmentManager.instance;
    if (!StdItemType.isDefend(slot) || !(suit > 0)) return;
    const now = manager.getDefendActivedSuit(slot, suit);
    const before = manager.getDefendActivedSuit(slot, suit, true);
    const old = manager.takeOffEquip;
    // It only took the place of another piece of the suit.
    if (old?.itemType === slot && old.suitId === suit) {
      const lv = CFG_EquipQualityAttrCfg.getSuitLv(old.itemQuality);
      before.push({ type: slot, id: suit, lv, quality: old.itemQuality });
      // With the lowest level first, stepOf reads the weakest part: levels 3 and 5 joined by an
      // old 2 become 2, 3, 5, which is three parts at level 2.
      before.sort((a, b) => a.lv - b.lv);
    }
    const stepOf = (parts: Parts): number =>
      parts[0] ? manager.getActiveSuitCunt(suit, parts[0].lv, parts.length) : 0;
    const step = stepOf(now);
    const quality = CFG_EquipQualityAttrCfg.getAttrCfg(now[0]?.quality ?? 0);
    // Both the number of parts and the step must grow: a third part that leaves the step at 2
    // isn't told. An empty list ends here too, as its length of 0 exceeds nothing.
    if (before.length >= now.length || stepOf(before) >= step || !quality) return;
    const grade = `${App.getLanCustom(`item_quality_${quality.color}`)}${StringUtils.tranceChinies(quality.class)}阶`;
    this.setData(now, `${CFG_SuitCfg.getSuitName(suit)}•${grade}（${step}件套）`, quality.color);
  }

  setData(parts: Parts, title: string, color: number): void {
    const slots = parts.map(({ type }) => type).sort((a, b) => a - b);
    this.titleLab.setName(title, color);
    this.cells.forEach((cell, i) => {
      // Cells beyond the last part ask for slot -1, and a cell that gets no piece is switched off.
      const piece = EquipmentManager.instance.getWearEqDataByType(slots[i] ?? -1);
      cell.node.active = !!piece;
      if (piece) cell.setData(piece, false);
    });
    this.body.active = true;
    // A second piece within the two seconds drops the pending hide, so its title gets the full
    // time.
    this.unschedule(this.hide);
    this.scheduleOnce(this.hide, SHOWN_SECONDS);
  }
  private hide(): void {
    this.body.active = false;
  }
}
