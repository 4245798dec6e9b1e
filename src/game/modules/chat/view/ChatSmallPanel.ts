/*
 * Lets the player pick an emoji or a thing, and passes the choice on as an event. `openEmojPanel`
 * picks one of two rows of tabs and fills its first list; the tab buttons then change the list
 * through `showEmojis` and `showThings`. One of the three lists is visible at a time. `chosen`
 * holds the marked thing, and is dropped when the panel opens, closes or changes to another list
 * of things.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_ChatEmojCfg } from '../../../../config/newCfg/core/CFG_ChatEmojCfg';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BagItemType, bagItem } from '../../commonComp/cells/bagItem';
import { EquipmentManager } from '../../equipment/model/EquipmentManager';
import { ChatEmojype } from '../model/words';

export enum ChatSmallPanelType {
  Emoj = 1,
  Bag,
}
export enum ChatBagType {
  /** What the player wears. */
  Equip = 1,
  Item,
}

const CELL_SCALE = 0.78;

/** Over the input: emojis, and the player's things to show to others. It only tells what was chosen. */
export class ChatSmallPanel extends BComponent {
  closeBtn!: UIButton;
  emojiTabs!: Node;
  emojiBtn!: UIButton;
  bigEmojiBtn!: UIButton;
  bagTabs!: Node;
  wornBtn!: UIButton;
  bagBtn!: UIButton;
  emojList!: VirtualViewList<CFG_ChatEmojCfg>;
  bigEmojList!: VirtualViewList<CFG_ChatEmojCfg>;
  bagList!: VirtualViewList<VoItemData>;
  private chosen: VoItemData | null = null;

  protected override onLoad(): void {
    this.closeBtn.setOnClick(this.close, this);
    this.emojiBtn.setOnClick(() => this.showEmojis(ChatEmojype.Emoj));
    this.bigEmojiBtn.setOnClick(() => this.showEmojis(ChatEmojype.BigEmoj));
    this.wornBtn.setOnClick(() => this.showThings(ChatBagType.Equip));
    this.bagBtn.setOnClick(() => this.showThings(ChatBagType.Item));
    this.emojList.itemClickEvents = [(_cell, _index, _isSelected, emoji) => emoji && chooseEmoji(emoji.id)];
    // A large emoji is a message of its own, so the panel closes; after a small one it stays open
    // for more.
    this.bigEmojList.itemClickEvents = [
      (_cell, _index, _isSelected, emoji) => {
        this.close();
        if (emoji) chooseEmoji(emoji.id);
      },
    ];
    this.bagList.SetCallbacks({ onItemUpdate: (cell) => this.showThing(cell.getComponent(bagItem)!) });
  }

  openEmojPanel(page: ChatSmallPanelType): void {
    this.chosen = null;
    this.node.active = true;
    const isEmoji = page === ChatSmallPanelType.Emoj;
    this.emojiTabs.active = isEmoji;
    this.bagTabs.active = !isEmoji;
    // This marks the tab; its list is filled by the calls below.
    (isEmoji ? this.emojiBtn : this.wornBtn).checked = true;
    if (isEmoji) this.showEmojis(ChatEmojype.Emoj);
    else this.showThings(ChatBagType.Equip);
  }

  close(): void {
    this.chosen = null;
    this.node.active = false;
  }

  private show(list: Node): void {
    for (const { node } of [this.emojList, this.bigEmojList, this.bagList]) node.active = node === list;
  }

  private showEmojis(kind: ChatEmojype): void {
    const list = kind === ChatEmojype.Emoj ? this.emojList : this.bigEmojList;
    this.show(list.node);
    list.ShowData(CFG_ChatEmojCfg.getEmojListByType(kind));
  }

  /**
   * Worn pieces are one list; the other has the relics first and then what is in the bag. Nothing
   * is marked in a new list.
   */
  private showThings(kind: ChatBagType): void {
    this.chosen = null;
    this.show(this.bagList.node);
    const pieces = EquipmentManager.instance;
    this.bagList.ShowData(
      kind === ChatBagType.Equip
        ? pieces.getAllWearEquipDatas()
        : [...pieces.getRelicEqAllData(), ...App.UserController.bagInfo.getAllItem()],
    );
  }

  private showThing(cell: bagItem): void {
    cell.node.scale = CELL_SCALE;
    cell.setSelectType(2);
    cell.initForBag(cell.mData!, false, BagItemType.normal);
    cell.setInBagState(false);
    cell.updteArrowState(false);
    // The mark is set at each update of a cell, so a chosen thing that was scrolled out of sight
    // has it again when it is drawn anew.
    cell.SetSelected(cell.mData === this.chosen);
    cell.setSelectCallBack(this.choose, this);
  }

  /** A second tap on the same thing tells about it. */
  private choose(cell: bagItem): void {
    const item = cell.mData!;
    // Nothing is emitted this time, as the listeners were told of the thing at the first tap.
    if (item === this.chosen) return GlobalFunc.showItemTips(item, cell.node, { isInBag: false });
    this.chosen = item;
    // Just the cells in sight are marked here; the others get their mark in `showThing`.
    for (const other of this.bagList.GetVisibleItems().values()) {
      const one = other.getComponent(bagItem);
      one?.SetSelected(one.mData === item);
    }
    App.EventManager.emitEvent(GameEvent.CHAT_SELECT_BAG_ITEM, item);
  }
}

const chooseEmoji = (id: number): void => App.EventManager.emitEvent(GameEvent.CHAT_SELECT_EMOJ, id);
