import { CFG_Item } from '../../../../../config/newCfg/items/CFG_Item';
import type { Node } from '../../../../../engine/node/Node';
import type { Markup } from '../../../../../engine/parts/markup';
import { BComponent } from '../../../../component/base/BComponent';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { Bundles } from '../../../../utils/Bundles';

/** A line of a tip: a thing with its name, and what it does or whose it is. */
export class AbyssTipRow extends BComponent {
  icon!: ResSprite;
  nameLab!: QualityLabel;
  valueLab!: RichTextEx;
  /** It is in the hero's own hand. */
  own!: Node;

  show(picture: string, name: string, quality: number, value: Markup | '' = ''): void {
    this.icon.setSpriteFrame(picture);
    this.nameLab.setName(name, quality);
    this.valueLab.string = value;
    this.own.active = false;
  }
  showWeapon(id: number, isOwn = false): void {
    const row = CFG_Item.getOrNull(id);
    if (!row) return;
    this.show(Bundles.EQUIPMENT + row.getIcon(), row.name, row.getShowColor());
    this.own.active = isOwn;
  }
}
