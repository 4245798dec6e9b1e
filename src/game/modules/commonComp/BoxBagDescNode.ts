import type { Markup } from '../../../engine/parts/markup';
import { BComponent } from '../../component/base/BComponent';
import type { ResSprite } from '../../component/pictures/ResSprite';
import type { RichTextEx } from '../../component/texts/RichTextEx';
import { Bundles } from '../../utils/Bundles';

/** What holds on a level of a dungeon: a sign and a few words. */
export class BoxBagDescNode extends BComponent {
  icon!: ResSprite;
  descLab!: RichTextEx;

  /** The sign lies in the common atlas. */
  setData(icon: string, text: Markup): void {
    this.icon.setSpriteFrame(Bundles.KIT, icon);
    this.descLab.setImageString(text);
  }
}
