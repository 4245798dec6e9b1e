import { App } from '../../../../App';
import { CFG_DefendNameCfg } from '../../../../config/newCfg/equipment/CFG_DefendNameCfg';
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Markup } from '../../../../engine/parts/markup';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BComponent } from '../../../component/base/BComponent';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { show } from '../../commonComp/cells/cellParts';
import type { Flash } from '../../commonComp/lights/Flash';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import type { EquipmentItem } from '../view/EquipmentItem';

/** Armour and relics are called by their grade and suit, not by the row of the item. */
function pieceName(piece: VoItemData): Markup {
  const { itemType: kind, suitId } = piece;
  if (StdItemType.isDefend(kind)) return CFG_DefendNameCfg.getDefendName(kind, piece.getQuality());
  return StdItemType.isGod(kind) ? CFG_RelicNameCfg.getRelicName(kind, suitId) : piece.getName();
}

/** Something has become better: seen and heard. */
export function celebrate(flash: Flash): void {
  flash.play();
  App.SoundManager.playEffect(SoundId.JZBUILD, SoundType.COMMON);
}

/** A thing in the light, while something is done to it. */
export class PieceStage extends BComponent {
  /** Null where another kind of cell stands there. */
  cell: EquipmentItem | null = null;
  nameLab!: NamePlate;
  flash!: Flash;

  /** `slot`: whose outline stands there without a piece. */
  setPiece(piece: VoItemData | null, slot = -1): void {
    this.cell?.setData(piece);
    this.cell?.setShadowType(slot, !piece && slot >= 0);
    show(this.nameLab.node, !!piece);
    if (!piece) return;
    const quality = piece.getQuality();
    this.nameLab.show(pieceName(piece), quality);
    this.flash.color = ColorUtils.getColorByQuality(quality);
  }

  /** It has become better. */
  celebrate(): void {
    celebrate(this.flash);
  }
}
