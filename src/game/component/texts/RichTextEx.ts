import { App } from '../../../App';
import { CFG_PropId_Const } from '../../../config/newCfg/core/CFG_PropId_Const';
import { assets } from '../../../engine/assets/Assets';
import { Wish } from '../../../engine/assets/Wish';
import { RichText } from '../../../engine/components/RichText';
import type { Frame } from '../../../engine/parts/Frame';
import type { Markup } from '../../../engine/parts/markup';
import { type Link, type RichPiece, readMarkup } from '../../../engine/parts/readMarkup';
import type { Touch } from '../../../engine/touch/listen';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { Guild11 } from '../../net/protocol/Guild11';
import { ColorUtils } from '../../utils/ColorUtils';
import { HyperlinkHandler } from '../../utils/HyperlinkHandler';
import { shownItem } from '../../utils/itemIcon';
import { RichTextComponent } from './RichTextComponent';
import { imagePath, isImageRecord, readImageRecord } from './richText/imageRecord';
import { TextImages } from './richText/TextImages';

const ITEM = '@@item';
const IMAGE = '<img';
const CUT_PRICE = 1;

/**
 * The game's rich text. To the tags of the engine it adds names of things in the colour of their quality
 * ("<gr>@@item,裂风战斧,5</gr>"), pictures of items, skills and currencies, and links that open screens and tips.
 */
export class RichTextEx extends RichText {
  static readonly links = ['clickHandler', 'onClickGuildBargain'];

  #fromPlayer = false;
  #atlas = '';
  readonly #atlasWish = new Wish('atlas', () => this.measure());
  readonly #images = new TextImages();

  /** Set it wherever a player's words are shown: of their links, only those that show an item or cut a price work. */
  get fromPlayer(): boolean {
    return this.#fromPlayer;
  }
  set fromPlayer(fromPlayer: boolean) {
    this.#fromPlayer = fromPlayer;
  }

  /** Path of an atlas whose pictures the text may use by name, such as the emoji of the chat. */
  get atlas(): string {
    return this.#atlas;
  }
  set atlas(path: string) {
    this.#atlas = path;
    if (this.life.loaded) this.#atlasWish.want(path);
  }

  override get string(): Markup {
    return super.string;
  }
  /** At once. Pictures that aren't there yet need `setImageText`. */
  override set string(text: Markup) {
    this.#images.cancel();
    super.string = text;
  }

  protected override onLoad(): void {
    if (this.#atlas) this.#atlasWish.want(this.#atlas);
    if (!this.getComponent(RichTextComponent)) this.node.addComponent(RichTextComponent);
    if (this.string.includes(IMAGE)) this.setImageText(this.string);
  }

  protected override onDestroy(): void {
    this.#atlasWish.drop();
    this.#images.drop();
  }

  /**
   * Shows a text when its pictures are there; until then the last one stays. They are named by their path, or by what they
   * stand for: "<img src='{type=1002,id=12,count=1}' click='clickHandler'/>".
   */
  setImageText(text: Markup | null | undefined): void {
    if (!text) {
      this.string = '';
      return;
    }
    const paths = new Map<string, string>();
    for (const { image } of text.includes(IMAGE) ? readMarkup(text, this.size) : []) {
      const path = image && imagePath(image.name);
      if (path) paths.set(image.name, path);
    }
    this.#images.want(paths, () => {
      if (text === super.string) this.measure();
      else super.string = text;
    });
  }

  setImageString(text: Markup | null | undefined): void {
    this.setImageText(text);
  }

  /** Width of the words without the pictures, as far as the text may be wide. */
  getRealWidth(): number {
    const width = this.segments.reduce((sum, { piece, width }) => sum + (piece.image ? 0 : width), 0);
    return this.maxWidth > 0 ? Math.min(width, this.maxWidth) : width;
  }

  protected override findImage(name: string): Frame | null {
    return this.#images.find(name) ?? (this.#atlas ? assets.get('atlas', this.#atlas)?.get(name) : null) ?? null;
  }

  protected override refine(piece: RichPiece): RichPiece {
    const { text, image, link } = piece;
    if (image)
      return link && !link.parameter && isImageRecord(image.name)
        ? { ...piece, link: { ...link, parameter: image.name } }
        : piece;
    if (!text.includes(ITEM)) return piece;
    const [, name = text, grade] = text.split(',');
    const quality = Number(grade);
    return {
      ...piece,
      text: name,
      color: ColorUtils.getColorByQuality(quality),
      gradient: quality >= ColorUtils.GRADIENT_GRADE ? ColorUtils.QUA10 : null,
    };
  }

  // Links

  protected override follow(link: Link, touch: Touch): void {
    if (!this.#fromPlayer || isHarmless(link)) super.follow(link, touch);
  }

  /** A picture of an item or currency was touched. */
  clickHandler(_touch: Touch, parameter: string): void {
    if (!parameter) return;
    const { type, id, count } = readImageRecord(parameter);
    const row = type === CFG_PropId_Const.Skill ? null : shownItem(type, id);
    const item = row && GlobalFunc.parseItem(row.id, CFG_PropId_Const.Item, count);
    if (item) HyperlinkHandler.showItemTip(item, this.node);
  }

  /** A guild asks its members to cut the price of a gift. The parameter is when it did, in the server's seconds. */
  onClickGuildBargain(_touch: Touch, parameter: string): void {
    const time = App.TimeManager;
    if (time.isSameDay(time.getDateTimeMS(Number(parameter)), time.getCurServerMS()))
      Guild11.sendGuildBargain(CUT_PRICE);
    else App.showTip('砍价信息已过期');
  }
}

const isHarmless = ({ handler, parameter }: Link): boolean =>
  handler === 'onClickGuildBargain' || (handler === 'onClickFunc' && HyperlinkHandler.isItemLink(parameter));
