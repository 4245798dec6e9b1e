import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';

export interface Face {
  readonly name: string;
  readonly grade: number;
  readonly picture: string;
  readonly text: Markup;
}

/** A card in the colour of its grade: what it is, and what it does. */
export class OfferFace extends BComponent {
  /** What takes the colour. */
  tinted: Node[] = [];
  nameLab!: QualityLabel;
  picture!: ResSprite;
  textLab!: RichTextEx;

  show({ name, grade, picture, text }: Face): void {
    for (const node of this.tinted) node.color = ColorUtils.getColorByQuality(grade);
    this.nameLab.setName2(name, grade);
    this.picture.setSpriteFrame(picture);
    this.textLab.string = text;
  }
}
