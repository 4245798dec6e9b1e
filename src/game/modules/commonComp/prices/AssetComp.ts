import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { RewardEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showFrame, showPicture } from '../cells/showItem';
import { AmountWatch, ownedAmount } from './ownedAmount';

const WIDTH = 189;
/** With the button to get more. */
const WIDE = 217;
const OPENS_FUNCTION = 3;
const BOUND_TAG = 'icon_common_026';
const FREE_TAG = 'icon_common_122';
/** A tap on these tells how much of it is bound. */
const SPLIT: readonly number[] = [Prop.Doamin, Prop.StarCoin, Prop.sparkExpeditionEnergy];
/** Formats: one tells what the player has, one asks for something, whatever he owns. */
const HAVE = 3;
const ASKS = 6;
/** Of prices: how much the player has isn't told. */
const ALONE = 0;
const TIMES = 9;

type Format = (need: string, have: string, limit: string | null) => string;

const ofNeed: Format = (need, have, limit) => `${have}/${limit ?? need}`;
const ofLimit: Format = (_, have, limit) => (limit === null ? have : `${have}/${limit}`);

/** How the amount is written, by the numbers that screens give. All others show the price alone. */
const FORMATS: Readonly<Record<number, Format>> = {
  1: ofNeed,
  [HAVE]: (_, have) => have,
  4: (need) => `*${need}`,
  5: (need, _, limit) => `${need}/${limit ?? 0}`,
  [ASKS]: ofNeed,
  7: ofLimit,
  8: ofLimit,
  [TIMES]: (need) => `x${need}`,
};
const WITH_COMMAS = 10;

export interface AmountOptions {
  /** Green if the player has enough, red if not. */
  readonly isColor?: boolean;
  /** A number of `FORMATS`. */
  readonly format?: number;
  readonly limit?: number;
  /** Numbers stand there to the last digit, instead of in thousands and millions. */
  readonly allDigits?: boolean;
  /** Where both numbers are rich text, only the owned one has a colour. */
  readonly isNeedWhite?: boolean;
  /** The picture lies on the frame of its quality. */
  readonly hasFrame?: boolean;
  /** A tap tells how much of it is bound. */
  readonly canClick?: boolean;
  /** Free and bound money count together. */
  readonly showAll?: boolean;
}

// What an amount tells. Without any of these it is "owned/needed", green or red as a whole.

/** The same, but the needed number stays white. */
export const NEED_WHITE = { isNeedWhite: true } as const;
/** What the player has, and no price. */
export const OWNED = { isColor: false, format: HAVE } as const;
/** The amount alone, whatever the player has. */
export const PLAIN = { isColor: false, format: ALONE } as const;
/** The amount alone, in the colour that tells whether he can pay it. */
export const PRICE_ALONE = { format: ALONE } as const;
/** The same, after "x". */
export const PRICE_TIMES = { format: TIMES } as const;

/** How much of something the player owns or has to pay. It follows every change. */
export class AssetComp extends BComponent {
  qualityBg: ResSprite | null = null;
  assetIcon: ResSprite | null = null;
  labNum: Label | null = null;
  /** Leads to where more of it can be had. */
  btnAdd: UIButton | null = null;
  /** Marks what is bound to the player. */
  imgTag: Node | null = null;

  voItem: VoItemData | null = null;
  isColor = true;
  format = 1;
  limit = 0;
  protected isNeedWhite = false;
  private allDigits = false;
  private canClick = false;
  private showAll = true;
  private isEnough = false;
  private readonly watch = new AmountWatch(() => this.onRefresh());

  protected override onLoad(): void {
    this.btnAdd?.setOnClick(this.onClickAdd, this);
    this.node.getComponent(UIButton)?.setOnClick(this.onClickSelf, this);
    this.assetIcon?.getComponent(UIButton)?.setOnClick(this.onClickIcon, this);
    this.listen(GameEvent.CLOSE_BIND_TIPS, this.onSplitClosed);
  }

  protected override ended(): void {
    this.clear();
  }

  /** Hidden without data. */
  setData(data: RewardEntry | null | undefined, options: AmountOptions = {}): void {
    const item = data && GlobalFunc.parseItem(data.id, data.type, data.count, data.quality, data.strong, false);
    this.initByVo(item, options);
    if (item && options.hasFrame !== false) showFrame(this.qualityBg, item.getQuality());
  }

  /** The same with a record of the screen's own. */
  initByVo(
    item: VoItemData | null | undefined,
    {
      isColor = true,
      format = 1,
      limit = 0,
      allDigits = false,
      isNeedWhite = false,
      canClick = true,
      showAll = true,
    }: AmountOptions = {},
  ): void {
    this.clear();
    Object.assign(this, { isColor, format, limit, allDigits, isNeedWhite, canClick, showAll });
    this.voItem = item ?? null;
    if (item) this.watch.start(item, showAll);
    this.onRefresh();
  }

  clear(): void {
    this.watch.stop();
    this.voItem = null;
  }

  /** Whether the player had enough when the amount was last written. */
  isEnouth(): boolean {
    return this.isEnough;
  }

  private onRefresh(): void {
    const item = this.voItem;
    this.node.active = !!item;
    if (!item) return;
    const have = ownedAmount(item, this.showAll);
    showPicture(this.assetIcon, item);
    this.showAddButton();
    this.showTag(item);
    if (have !== null) this.setNum(item.count, have, this.isColor, this.format, this.limit);
  }

  setNum(need: number, have: number, isColor = true, format = 1, limit = 0, decimals = 2): void {
    const text = (value: number): string => this.write(value, decimals);
    const write = FORMATS[format] ?? ((price: string) => price);
    const label = this.labNum;
    this.isEnough = format === ASKS ? need > 0 : need <= have;
    if (!label) return;
    label.string =
      format === WITH_COMMAS
        ? StringUtils.formatNumberWithCommas(need)
        : write(text(need), text(have), limit > 0 ? text(limit) : null);
    if (isColor) label.node.color = this.isEnough ? ColorUtils.GREEN : ColorUtils.RED;
  }

  protected write(value: number, decimals = 2): Markup {
    return this.allDigits ? markup`${value}` : StringUtils.formatCurrencyKM(value, decimals);
  }

  /** The function behind the button; 0 for none. */
  private get source(): number {
    const row = this.voItem && CFG_Item.getOrNull(this.voItem.itemConfigId);
    const [kind, functionId = 0] = row?.hintButton ?? [];
    return kind === OPENS_FUNCTION && !StdItemType.isArtifact(row!.type) ? functionId : 0;
  }

  private showAddButton(): void {
    const hasSource = !this.showAll && this.source > 0;
    if (this.btnAdd) this.btnAdd.node.active = hasSource;
    this.node.width = hasSource ? WIDE : WIDTH;
  }

  private showTag({ itemConfigId }: VoItemData): void {
    const tag = CFG_Item.getOrNull(itemConfigId)?.itemTag;
    if (this.imgTag && (!tag || tag === BOUND_TAG || tag === FREE_TAG)) this.imgTag.active = tag === BOUND_TAG;
  }

  private onSplitClosed(type: number): void {
    if (type === this.voItem?.type) this.showAddButton();
  }

  // Taps

  private onClickAdd(): void {
    if (this.source) CFGFunction.openView(this.source);
  }

  private onClickSelf(): void {
    const type = this.voItem?.type ?? 0;
    if (!this.canClick || !SPLIT.includes(type)) return;
    const { width, height } = this.node;
    const position = toWorld(this.node, { x: width / 2, y: 0 });
    App.ViewManager.show(ViewId.ASSET_COMP_VIEW, { proId1: type, proId2: type + 1, margin: height, position });
  }

  private onClickIcon(): void {
    GlobalFunc.showItemTips(this.voItem, this.node);
  }
}
