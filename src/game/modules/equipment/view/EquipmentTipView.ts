/*
 * Shows a single item with its head, its sections and the buttons to wear it or take it off. The
 * view data supplies the item, and `start` runs the steps in a fixed order: buttons, head,
 * sections, then the layout that measures what was filled in. Wearing and taking off send a
 * request and close the tip at once, without waiting for an answer.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { type DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Equip9 } from '../../../net/protocol/Equip9';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { settleTip } from '../../commonComp/notices/settleTip';
import { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { BaseTipItemNode } from './BaseTipItemNode';
import type { EquipmentItem } from './EquipmentItem';
import { addPieceSections } from './pieceSections';
import { addSection, showDamageType, showHead, showPiece } from './tipParts';

/** The tip of a single thing that is worn or lies on a board. Each step can be another one for another kind of thing. */
export class EquipmentTipView extends BaseView<DataOf<typeof ViewId.BAOSHI_TIP_VIEW>> {
  item!: EquipmentItem;
  sv!: ScrollView;
  itemnode!: Node;
  infoBox!: Node;

  // Templates of the sections
  contentPrefab!: Prefab;
  weaponSuitPrefab!: Prefab;
  weaponSkillPrefab!: Prefab;
  weaponSkillAwakePrefab!: Prefab;
  contentNode!: Node;

  // The head
  qualityLab!: Label;
  labLevel!: Label;
  labQuality!: QualityLabel;
  labWeaponType!: Label;
  labScore!: Label;
  iconSpr!: ResSprite;
  qualityBg!: ResSprite;

  btnWear!: UIButton;
  btnOff!: UIButton;
  btnRecyle!: UIButton;
  btnsNode!: Node;

  /**
   * Null if the view was opened without an item. The steps after the check in `start` rely on it
   * and read `this.data!`.
   */
  get data(): VoItemData | null {
    return this.viewData?.data ?? null;
  }
  get isInBag(): boolean {
    return this.viewData.isInBag;
  }
  get mgr(): typeof EquipmentManager.instance {
    return EquipmentManager.instance;
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.BAG_EQUIP_DESTROY_CLOSE, this.onBtnClose);
  }

  protected override start(): void {
    const { data } = this;
    // Without an item the handlers aren't set either, since `onWear` and `onOff` read the item
    // unchecked.
    if (!data) return this.setEmpty();
    this.btnWear.setOnClick(this.onWear, this);
    this.btnOff.setOnClick(this.onOff, this);
    this.btnRecyle.setOnClick(this.onRecyle, this);
    this.initBtns();
    this.initTopInfo();
    this.initContent();
    // Comes last, because the height of the box depends on the sections that `initContent` adds.
    this.refreshLayout();
  }

  // The steps

  initBtns(): void {
    const { series = '', itemType = 0 } = this.data ?? {};
    const isWorn = this.mgr.hasWearEquip(series);
    // A worn weapon gets neither button: it is already worn, and weapons can't be taken off here.
    this.showBtns(!isWorn, isWorn && !StdItemType.isWeapon(itemType));
    // Must follow `showBtns`, which sets the same flag and would show the row again.
    if (App.ViewManager.isOpened(ViewId.HEROMANAGE_VIEW)) this.btnsNode.active = false;
  }

  /** Only what lies in the bag has buttons. */
  protected showBtns(canWear: boolean, canTakeOff: boolean): void {
    this.btnWear.node.active = canWear;
    this.btnOff.node.active = canTakeOff;
    this.btnRecyle.node.active = false;
    this.btnsNode.active = this.isInBag && (canWear || canTakeOff);
  }

  initTopInfo(): void {
    const data = this.data!;
    const strong = this.mgr.getEquipGridStrong(data.itemType);
    // The level is looked up by item type, so it belongs to the place and not to the piece. In the
    // bag the suffix is left out. Elsewhere level 5 adds " +5" and level 0 adds nothing.
    const suffix = strong > 0 && !this.isInBag ? ` +${strong}` : '';
    showHead(this, data, data.getName() + suffix, data.getQuality());
    this.labScore.string = `评分：${StringUtils.formatCurrencyKM(data.getScore(), 2)}`;
    this.labLevel.string = `${strong}`;
    this.handlerIcon(data);
    this.handlerProIcon();
  }

  handlerIcon(data: VoItemData): void {
    if (data instanceof EquipmentData) showPiece(this.item, data);
  }

  handlerProIcon(): void {
    showDamageType(this.iconSpr, this.data!);
  }

  initContent(): void {
    const data = this.data!;
    const { isInBag } = this;
    this.contentNode.destroyChildren();
    // Equipment gets its own set of sections. Other items get their base attributes, or an empty
    // column if they have none.
    if (data instanceof EquipmentData) addPieceSections(this, data, { isInBag });
    else if (data.hasBaseAttrs()) addSection(this, this.contentPrefab, BaseTipItemNode).initBasePros(data, { isInBag });
  }

  refreshLayout(): void {
    const { itemnode, infoBox } = this;
    const { margin, position } = this.viewData;
    // The outer node takes the height of the box before `initPosLR` places it, so the position is
    // worked out with the new size. Without a `BaseTip` component the tip isn't moved.
    settleTip(this, infoBox, () => {
      itemnode.height = infoBox.height;
      this.getComponent(BaseTip)?.initPosLR(itemnode, margin, position);
    });
  }

  setEmpty(): void {
    this.labQuality.setName('');
    for (const label of [this.qualityLab, this.labLevel, this.labScore]) label.string = '';
    this.contentNode.destroyChildren();
  }

  // What the player does

  onWear(): void {
    const { itemType, series } = this.data!;
    Equip9.sendPutOn(itemType, series);
    this.onBtnClose();
  }

  onOff(): void {
    // The item type alone names what to take off, while putting on also needs the series to tell
    // which piece is meant.
    Equip9.sendTakeOff(this.data!.itemType);
    this.onBtnClose();
  }

  onRecyle(): void {
    this.onBtnClose();
  }

  onBtnClose(): void {
    this.close();
  }
}
