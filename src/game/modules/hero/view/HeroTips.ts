import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';

interface HeroTag {
  readonly txt: string;
  readonly color: string;
}

/** What a hero is good at, in a word. */
export class HeroTips extends ItemBase<HeroTag> {
  lab!: Label;

  override UpdateItem(tag: HeroTag, index = 0): void {
    super.UpdateItem(tag, index);
    this.lab.string = tag.txt;
    this.lab.node.color = Number.parseInt(tag.color.slice(1), 16);
  }
}
