/*
 * Draws the question that a `MsgBox` holds and hands the player's answers back to it. `onLoad`
 * first chooses the layout, then places the texts by whether the choice for today is offered, and
 * measures last, because `fit` depends on what is active by then. The view decides nothing itself:
 * callbacks and the record for today belong to the model. A withdrawn question closes the box
 * without any answer.
 */
import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { Label } from '../../../../engine/components/Label';
import type { Toggle } from '../../../../engine/components/Toggle';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { itemIconPath, shownItem } from '../../../utils/itemIcon';
import { StringUtils } from '../../../utils/StringUtils';
import { type MsgBox, MsgBoxType } from '../model/MsgBox';
import { growWith } from './growWith';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MsgBox]: Question;
    [ViewId.MsgBox2]: Question;
  }
}
interface Question {
  readonly msgbox: MsgBox;
}

/** Where the texts lie, with the choice "not again today" below them and without. */
const TEXT_Y = { withToggle: 71, alone: 47 } as const;
/**
 * Has the same keys as `TEXT_Y`, since `showToggle` reads both with one name.
 */
const CONTENT_Y = { withToggle: 76, alone: 56 } as const;
/** What head, choice and buttons take of the box's height. */
const WITH_TOGGLE = 226;
const ROW_WIDTH = 500;

/** Asks the player. The backdrop means no. */
export class MsgBoxView extends BaseView<Question> {
  override isMessage = true;
  override showMask = true;

  panel!: Node;
  heidi!: UIButton;
  okBtn!: UIButton;
  cancelBtn!: UIButton;
  titleTxt!: Label;
  confirmTxt!: Label;
  cancelTxt!: Label;

  verticalLabel!: RichTextEx;
  /** All texts but the vertical one, and the prices. */
  content!: Node;
  /** Only the box for all purposes has it. */
  normalLabel: RichTextEx | null = null;
  beginLab!: RichTextEx;
  endLab!: RichTextEx;
  /** The prices and the words between them. */
  costRow!: Node;
  frontLabel!: RichTextEx;
  cost!: Node;
  costIcon!: ResSprite;
  costCount!: Label;
  backLabel!: Label;
  cost1!: Node;
  costIcon1!: ResSprite;
  costCount1!: Label;
  backLabel1!: Label;

  toggleContainer!: Node;
  todayShowToggle!: Toggle;

  /**
   * Set at the start of `onLoad`; the other methods rely on it.
   */
  private msgbox!: MsgBox;

  protected override onLoad(): void {
    this.msgbox = this.viewData.msgbox;
    this.okBtn.setOnClick(this.confirm, this);
    this.cancelBtn.setOnClick(this.cancel, this);
    this.heidi.setOnClick(this.cancel, this);
    const { titleStr, confirmTxt, cancelTxt } = this.msgbox;
    this.titleTxt.string = titleStr || App.getLanCustom('msgbox_title');
    // An empty text on either button leaves the one in the layout.
    if (confirmTxt) this.confirmTxt.string = confirmTxt;
    if (cancelTxt) this.cancelTxt.string = cancelTxt;
    this.showContent();
    this.showToggle();
    this.fit();
    // Comes last, since a signal that has already fired closes the box at once.
    this.heed(this.msgbox.signal);
  }

  /** The question may be withdrawn, also while its box was still loading. */
  private heed(signal: AbortSignal | null): void {
    // A signal that has fired doesn't fire again for a new listener, so this case is asked for
    // first. The listener isn't removed when the player answers; `isValid` keeps it from closing a
    // box that is gone.
    if (signal?.aborted) App.ViewManager.close(this);
    else signal?.addEventListener('abort', () => this.isValid && App.ViewManager.close(this));
  }

  private showContent(): void {
    const { msgbox, normalLabel, verticalLabel, content } = this;
    const type = msgbox.getBoxType();
    // Without a chosen layout the texts stay as they were laid out.
    if (type === MsgBoxType.None) return;
    content.active = type !== MsgBoxType.Vertical;
    verticalLabel.node.active = type === MsgBoxType.Vertical;
    verticalLabel.string = msgbox.verticalRichText;
    if (normalLabel) {
      normalLabel.node.active = type === MsgBoxType.Normal;
      normalLabel.string = msgbox.normalRichText;
    }
    this.costRow.active = type === MsgBoxType.Cost;
    if (type === MsgBoxType.Cost) this.showCost();
    // The rest is for the notice alone: it has no lines around a price, and no second answer.
    if (type !== MsgBoxType.Normal) return;
    for (const label of [this.beginLab, this.endLab]) label.node.active = false;
    this.cancelBtn.node.active = false;
    // With the other button hidden, this one leaves its place beside it.
    this.okBtn.node.x = 0;
  }

  private showCost(): void {
    const { msgbox } = this;
    this.frontLabel.string = msgbox.frontStr;
    this.costCount.string = StringUtils.formatCurrencyKM(msgbox.thingNum, 2);
    this.backLabel.string = msgbox.backStr;
    showIcon(this.costIcon, msgbox.thingType, msgbox.thingId);
    // These lines share `content` with the prices and take no room when they are empty.
    showLine(this.beginLab, msgbox.beginStr);
    showLine(this.endLab, msgbox.endStr);
    this.cost1.active = this.backLabel1.node.active = msgbox.hasSecondCost;
    // The nodes of the second price are hidden by now, so they needn't be filled.
    if (!msgbox.hasSecondCost) return;
    this.costCount1.string = StringUtils.formatCurrencyKM(msgbox.thingNum1, 2);
    this.backLabel1.string = msgbox.backStr1;
    showIcon(this.costIcon1, msgbox.thingType1, msgbox.thingId1);
  }

  private showToggle(): void {
    const hasToggle = this.msgbox.hasTodayToggle();
    const place = hasToggle ? 'withToggle' : 'alone';
    this.toggleContainer.active = hasToggle;
    this.verticalLabel.node.y = TEXT_Y[place];
    this.content.y = CONTENT_Y[place];
    // Each change goes to the model, which writes the record only when the player confirms.
    if (hasToggle)
      this.todayShowToggle.node.on('toggled', (checked) => this.msgbox.callTodayShowCallBack(checked), this);
  }

  /** Long texts make the box higher, long rows of prices smaller. */
  private fit(): void {
    const { content, costRow, verticalLabel, panel } = this;
    if (content.active) {
      // Sizes are read right below, so the tree must be brought up to date with the new texts
      // first.
      ViewUtil.refreshNodeTree(content);
      // A row 625 wide shrinks to 0.8, one of 400 stays at 1. The inner `max` keeps an empty row
      // from dividing by zero.
      costRow.scale = Math.min(1, ROW_WIDTH / Math.max(1, costRow.width));
    }
    // Measures whichever text is shown. One 300 high needs 526 with the choice below it; without
    // the choice, `undefined` lets `growWith` use its own 180, which makes 480.
    growWith(
      panel,
      content.active ? content : verticalLabel.node,
      this.toggleContainer.active ? WITH_TOGGLE : undefined,
    );
  }

  private confirm(): void {
    // The answer must come before the closing: `ask` gives null for a box that goes without one,
    // and a promise keeps the first value it gets.
    this.msgbox.callOkCallback();
    App.ViewManager.close(this);
  }

  private cancel(): void {
    // Before closing, for the same reason as in `confirm`.
    this.msgbox.callCancelCallback();
    App.ViewManager.close(this);
  }
}

/**
 * An empty text hides its label.
 */
function showLine(label: RichTextEx, text: Markup): void {
  label.node.active = !!text;
  label.string = text;
}

/** What the tables don't have keeps the icon that is there. */
function showIcon(icon: ResSprite, type: number, id: number): void {
  // An id above 0 is looked up among the items. With 0 the type decides, as for a price in coins.
  const item = id > 0 ? CFG_Item.getOrNull(id) : shownItem(type, 0);
  if (item) icon.setSpriteFrame(itemIconPath(item, item.showColor));
}
