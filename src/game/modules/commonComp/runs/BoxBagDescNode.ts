import type { Markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';

export interface Rule {
  readonly icon: string;
  readonly desc: Markup;
}

/** What holds on a level of a dungeon: a sign and a few words. */
export class BoxBagDescNode extends ItemBase<Rule> {
  icon!: ResSprite;
  descLab!: RichTextEx;

  override UpdateItem(rule: Rule, index = 0): void {
    super.UpdateItem(rule, index);
    this.setData(rule.icon, rule.desc);
  }
  /** The sign lies in the common atlas. */
  setData(icon: string, text: Markup): void {
    this.icon.setSpriteFrame(Bundles.KIT, icon);
    this.descLab.setImageString(text);
  }
}
