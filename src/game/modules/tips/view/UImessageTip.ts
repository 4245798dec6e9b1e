import type { Animation } from '../../../../engine/components/Animation';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Markup } from '../../../../engine/parts/markup';
import { plainText } from '../../../../engine/parts/readMarkup';
import { stopTweens } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { HtmlUtils } from '../../../utils/HtmlUtils';

/** What the background has at both sides and above and below the text. */
const SIDES = 200;
const EDGES = 14;

/** One floating message. The queue moves it and takes it away. */
export class UImessageTip extends BComponent {
  bg!: Sprite;
  label!: Label;
  txt_rich!: RichTextEx;
  img!: ResSprite;
  aniC: Animation | null = null;

  /** A picture, if there is a path, else a text. */
  showTip(text: Markup, isRich: boolean, _showTime: number, path: string): void {
    const { bg, label, txt_rich: rich, img } = this;
    img.node.active = !!path;
    rich.node.active = !path && isRich;
    label.node.active = !path && !isRich;
    bg.enabled = !path;
    if (path) return img.setSpriteFrame(`${Bundles.COMBAR}texture/${path}`);
    if (isRich) rich.string = HtmlUtils.setOutline(text);
    else label.string = plainText(text);
    const { width, height } = isRich ? rich.node : label.node;
    for (const node of [bg.node, this.node]) node.setSize(width + SIDES, height + EDGES);
  }

  clear(): void {
    this.aniC?.destroy();
    this.leave();
  }

  /** Gone at once, also in the middle of its way. */
  forceClear(): void {
    this.node.opacity = 0;
    this.leave();
    this.aniC?.destroy();
  }

  private leave(): void {
    if (!this.node.isValid) return;
    stopTweens(this.node);
    this.node.detach();
  }
}
