/*
 * Runs a small panel that offers one item at a time. Bag events pass through judge and enqueue
 * into offers, whose current item is the one on show. The button and the end of the countdown both
 * lead to act, which wears, uses or opens something and then calls finish. A timer polls for the
 * next item whenever there is no current one, so current has to be emptied before anything else
 * can appear.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Equip9 } from '../../../net/protocol/Equip9';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { isWearable, isWorthOffering, Offers } from '../model/Offers';
import { isInBags, useStack } from '../model/useItems';
import type { EquipmentItem } from './EquipmentItem';
import { openUseDialog } from './openUseDialog';

const POLL_SECONDS = 0.5;
/**
 * Time until a piece of equipment is put on by itself, in milliseconds.
 */
const WEAR_MS = 5000;
/** What the button of an item does. */
enum Form {
  Use = 1,
  Go = 2,
}

/** Offers what has just come into the bag and is better than what the hero wears, or wants to be used. */
export class QuickWearEquipCom extends BComponent {
  /**
   * Set while the component is loaded, so that the static enqueue can reach it.
   */
  static instance: QuickWearEquipCom | null = null;

  /** All that is seen. The component itself stays awake. */
  body!: Node;
  equipCell!: EquipmentItem;
  itemCell!: bagItem;
  qualityLab!: QualityLabel;
  wearBtn!: UIButton;
  btnLabel!: Label;
  closeBtn!: UIButton;
  countdownLab!: CustomTimeLab;

  private readonly offers = new Offers();

  /** The one way in for new offers. */
  static enqueue(item: VoItemData | null): void {
    if (!item || !neighbours.GMMgr.getShowQuickWearSt()) return;
    const { instance } = QuickWearEquipCom;
    if (instance) instance.offer(item);
    else console.warn('[QuickWearEquipCom] instance not ready, drop enqueue');
  }

  protected override onLoad(): void {
    QuickWearEquipCom.instance = this;
    this.body.active = false;
    this.wearBtn.setOnClick(this.act, this);
    this.closeBtn.setOnClick(this.dismiss, this);
    // Letting the time run out does the same as pressing the button.
    this.countdownLab.node.on('complete', this.act, this);
    this.schedule(() => this.poll(), POLL_SECONDS);
    this.listen(GameEvent.ITEM_ADD, (item, bag) => this.judge(item, bag));
    this.listen(GameEvent.ITEM_UPDATE, (item) => this.judge(item));
    this.listen(GameEvent.ITEM_DEL, this.withdraw);
    this.listen(GameEvent.EQUIPMENT_WEAR, this.withdraw);
    this.listen(GameEvent.QUICKLY_USE_ITEM, this.finish);
    this.listen(GameEvent.CLOSE_QUICKLY_WEAR_EQUIP, this.dismiss);
  }

  protected override onDestroy(): void {
    // A newer component may have taken the place already, and must not be removed by an older one
    // that goes later.
    if (QuickWearEquipCom.instance === this) QuickWearEquipCom.instance = null;
  }

  /**
   * With false only the body is hidden: the offers stay, and as long as there is a current one,
   * poll does not bring up another. With true the waiting offers are dropped as well.
   */
  hideEquipNode(hide = true): void {
    this.body.active = false;
    if (hide) this.dismiss();
  }

  private judge(item: VoItemData | null, bag?: number): void {
    if (item && isWorthOffering(item, bag)) QuickWearEquipCom.enqueue(item);
  }

  private offer(item: VoItemData): void {
    // While getEquipPop is false, the item is put by with hold and the panel is hidden. Otherwise
    // a false result of add means that nothing new is to be shown now.
    if (BagManager.instance.getEquipPop()) {
      if (this.offers.add(item)) this.show(item);
      return;
    }
    this.offers.hold(item);
    this.hide();
  }

  private poll(): void {
    // Leaves the offer on show alone; without this its countdown would be cleared at each poll.
    if (this.offers.current) return;
    const next = BagManager.instance.getEquipPop() ? this.offers.next() : null;
    if (next) this.show(next);
    else this.hide();
  }

  private hide(): void {
    this.countdownLab.clear();
    this.body.active = false;
  }

  private show(item: VoItemData): void {
    this.body.active = true;
    // A countdown left from the offer before would end in act, which takes whatever item is
    // current by then.
    this.countdownLab.clear();
    this.countdownLab.node.active = false;
    const isWorn = isWearable(item);
    this.equipCell.node.active = isWorn;
    this.itemCell.node.active = !isWorn;
    this.qualityLab.setName(item.getName(), item.getQuality());
    if (isWorn) {
      this.equipCell.setData(item);
      this.equipCell.hideStrongLv();
      this.btnLabel.string = '立即装备';
      this.countDown(WEAR_MS, '$1$秒后自动装备' as Markup);
      return;
    }
    // The first number of hintButton chooses between the words for going and for using. A missing
    // row or an empty list gives the word for using.
    const row = CFG_Item.getOrNull(item.itemConfigId);
    const goes = row?.hintButton?.[0] === Form.Go;
    this.itemCell.initForShow(item, true);
    this.btnLabel.string = goes ? '前往使用' : '使用';
    // The table gives seconds and startMs takes milliseconds, so 3 becomes 3000. With 0 or no
    // value there is no countdown and the panel waits for a press.
    if (row?.autoUse) this.countDown(row.autoUse * 1000, (goes ? '$1$秒后自动前往' : '$1$秒后自动使用') as Markup);
  }

  private countDown(ms: number, text: Markup): void {
    this.countdownLab.node.active = true;
    this.countdownLab.setText(text);
    this.countdownLab.startMs(ms);
  }

  /** What the button does, and the end of the countdown. */
  private act(): void {
    // Without a current offer a late press or countdown does nothing.
    const item = this.offers.current;
    if (!item) return;
    this.hide();
    if (!isInBags(item)) return this.finish(); // used up or sold meanwhile
    // When use has opened a dialog, current stays set on purpose, so poll offers nothing behind
    // it. The QUICKLY_USE_ITEM event then brings finish.
    if (isWearable(item)) Equip9.sendPutOn(item.itemType, item.series);
    else if (this.use(item)) return; // goes on when the dialog is closed
    this.finish();
  }

  /** True if a dialog has opened for it. */
  private use(item: VoItemData): boolean {
    const { hintButton = [], usePopup } = CFG_Item.getOrNull(item.itemConfigId) ?? {};
    // For example, [2, 15, 3] means Go with target 15 and [3] as further arguments, while [1]
    // alone means Use. A missing row gives an empty list, and then nothing is done.
    const [form, target, ...more] = hintButton;
    if (form === Form.Use && hintButton.length === 1) {
      // With usePopup set, the whole stack is used at once without asking. Otherwise the dialog
      // opens, and true tells act to wait for it.
      if (usePopup) useStack(item, item.count);
      else openUseDialog(item, true);
      return !usePopup;
    }
    // Use followed by more numbers, or Go without a target, ends here, and act moves on to the
    // next offer.
    if (form !== Form.Go || target === undefined) return false;
    // The relic view needs the item itself, which openView is not given, so it is opened directly
    // and canOpen is asked here.
    if (target !== FuncId.RelicStraightUp) CFGFunction.openView(target, more);
    else if (CFGFunction.canOpen(target)) App.ViewManager.show(ViewId.RELIC_STRAIGHT_UP_VIEW, { data: item });
    return false;
  }

  private finish(): void {
    // Emptied first, because poll returns at once while there is a current offer.
    this.offers.current = null;
    this.poll();
  }

  /** Nothing that is waiting is offered any more. */
  private dismiss(): void {
    // Has to come before finish, which polls straight away and would bring up the next one
    // waiting.
    this.offers.clear();
    this.finish();
  }

  /** The piece has gone, or is worn by now. */
  private withdraw(item: VoItemData | null): void {
    // Other items are passed over here: one that has gone meanwhile is caught by the isInBags
    // check in act.
    if (!item || !isWearable(item)) return;
    // The offer on show makes room for the next one, while a waiting one is just taken out of the
    // queue.
    if (item === this.offers.current) this.finish();
    else this.offers.remove(item);
  }
}
