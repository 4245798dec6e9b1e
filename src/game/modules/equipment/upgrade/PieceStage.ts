import { App } from '../../../../App';
import { CFG_DefendNameCfg } from '../../../../config/newCfg/equipment/CFG_DefendNameCfg';
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { largePicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import { paint, show } from '../../commonComp/cellParts';
import type { Flash } from '../../commonComp/Flash';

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

/** A piece in the light, while something is done to it. A tap on it tells more. */
export class PieceStage extends BComponent {
  btn!: UIButton;
  icon!: ResSprite;
  /** What belongs there, while nothing does. */
  shadow: ResSprite | null = null;
  plate!: Node;
  nameLab!: Label;
  flash!: Flash;
  private piece: VoItemData | null = null;

  protected override onLoad(): void {
    this.btn.setOnClick(() => GlobalFunc.showItemTips(this.piece, this.node), this);
  }

  /** `slot`: whose outline stands there without a piece. */
  setPiece(piece: VoItemData | null, slot = -1): void {
    this.piece = piece;
    paint(this.icon, piece ? largePicture(piece) : '');
    paint(this.shadow, piece || slot < 0 ? '' : Bundles.KIT, `icon_bb_${StringUtils.getIdStr(slot)}`);
    show(this.plate, !!piece);
    this.nameLab.string = piece ? pieceName(piece) : '';
    if (!piece) return;
    this.plate.color = this.nameLab.node.color = this.flash.color = ColorUtils.getColorByQuality(piece.getQuality());
  }

  /** It has become better. */
  celebrate(): void {
    celebrate(this.flash);
  }
}
