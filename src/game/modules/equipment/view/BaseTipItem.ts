import type { Node } from '../../../../engine/node/Node';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { Compared } from '../model/pieceAttrs';

/** Widths of a name beside its value, and of a text that has the row for itself. */
const NAME_WIDTH = 176;
const TEXT_WIDTH = 312;
const TEXT_GAP = 10;
/** Between a value and what stands beside it. */
const GAP = 6;
const [ACTIVE, INACTIVE] = ['#30e57c', '#d3d8de'];

/** Pictures of what is better or worse than the worn piece. */
export const MARKS = { [Compared.Better]: 'icon_common_029', [Compared.Worse]: 'icon_common_030' } as const;
const MARK_PICTURES: Readonly<Record<Compared, Markup>> = {
  [Compared.Same]: '',
  [Compared.Better]: markup` <img src='${escape(`${Bundles.KIT}/${MARKS[Compared.Better]}`)}' width=21 height=25/>`,
  [Compared.Worse]: markup` <img src='${escape(`${Bundles.KIT}/${MARKS[Compared.Worse]}`)}' width=21 height=25/>`,
};

interface RowOptions {
  /** After the value. */
  readonly valueSuffix?: Markup;
  /** Of the atlas of attributes. */
  readonly icon?: string;
  readonly compared?: Compared;
  /** Before the value. */
  readonly prefix?: Markup;
  /** After everything, for example a unit. */
  readonly suffix?: Markup;
}

/** A row of a tip: an attribute with its value, or a text. */
export class BaseTipItem extends BComponent {
  labName!: RichTextEx;
  labValue!: RichTextEx;
  suffix: RichTextEx | null = null;
  iconNode: Node | null = null;
  iconImg: ResSprite | null = null;

  init(
    name: Markup,
    value: Markup,
    { valueSuffix = '', icon = '', compared = Compared.Same, prefix = '', suffix = '' }: RowOptions = {},
  ): void {
    const { labName, labValue } = this;
    labValue.setImageText(markup`${prefix}${value}${MARK_PICTURES[compared]}${valueSuffix}`);
    this.showSuffix(suffix);
    if (icon) this.iconImg?.setSpriteFrame(`${Bundles.COMMON}propIcon`, icon);
    labName.maxWidth = Math.min(NAME_WIDTH, labValue.node.x - labValue.node.width - GAP - labName.node.x);
    labName.string = name;
    this.node.height = Math.max(this.node.height, labName.node.height);
  }

  /** The value makes room for it. */
  private showSuffix(text: Markup): void {
    const { suffix, labValue } = this;
    if (!suffix) return;
    suffix.node.active = !!text;
    suffix.string = text;
    labValue.node.x = suffix.node.x - (text ? suffix.node.width + GAP : 0);
  }

  initDesc(text: Markup): void {
    const { labName, labValue, node } = this;
    labName.maxWidth = TEXT_WIDTH;
    labName.setImageText(text);
    labValue.node.active = false;
    node.height = ViewUtil.calTextHeight(labName, text, TEXT_WIDTH) + TEXT_GAP;
  }

  /** What a bond gives: green as soon as it does. */
  initBondsDesc(text: Markup, isActive: boolean): void {
    this.initDesc(text);
    this.labName.string = HtmlUtils.makeSampleHtml(text, isActive ? ACTIVE : INACTIVE);
  }

  initFuwenDesc(text: Markup): void {
    this.initDesc(text);
    for (const node of [this.suffix?.node, this.iconNode]) if (node) node.active = false;
  }
}
