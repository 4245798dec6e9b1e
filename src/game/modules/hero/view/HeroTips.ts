import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';

interface HeroTag {
  readonly txt: string;
  /** Number of its picture among those of attributes. */
  readonly pic: string;
  /** Of its ground, as "#EED757". */
  readonly color: string;
}

/** What a hero is good at, in a word. */
export class HeroTips extends ItemBase<HeroTag> {
  bg!: Node;
  icon!: ResSprite;
  lab!: Label;

  override UpdateItem(tag: HeroTag, index = 0): void {
    super.UpdateItem(tag, index);
    this.lab.string = tag.txt;
    this.icon.setSpriteFrame(`${Bundles.COMMON}propIcon`, `icon_sx_${StringUtils.getIdStr(tag.pic)}`);
    this.bg.color = Number.parseInt(tag.color.slice(1), 16);
  }
}
