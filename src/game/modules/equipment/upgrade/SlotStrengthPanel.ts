/*
 * The common part of pages that strengthen an equipment slot. A subclass sets the slot, calls
 * showSlot() from its updateView(), and tells through holds() which slots are its own. Drawing and
 * the tap both read the slot's level from the manager and look up the same config rows, so what is
 * shown and what is checked must be kept in step. A tap only sends a request; the new level
 * reaches the screen through the server's event.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_EquipStrongAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipStrongAttrCfg';
import { CFG_EquipStrongConsumeCfg } from '../../../../config/newCfg/equipment/CFG_EquipStrongConsumeCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { type GrowthAction, TAP_MS } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';
import { NEED_WHITE, PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import { EquipmentManager } from '../model/EquipmentManager';
import { strengthKind } from '../model/WornEquipment';
import type { PieceStage } from './PieceStage';

const manager = EquipmentManager.instance;

/** Strengthens a slot, whatever lies in it. The server alone changes its level. */
export abstract class SlotStrengthPanel extends BComponent {
  stage!: PieceStage;
  titleLab!: Label;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  action!: GrowthAction;
  btnBag!: UIButton;
  /** What is there with a piece in the slot, and what without one. */
  details!: Node;
  empty!: Node;
  emptyLab!: Label;
  /**
   * The subclass has to set this before showSlot(), since drawing, the red mark and the request
   * all go by it.
   */
  protected slot = 0;

  protected override onLoad(): void {
    this.btnBag.setOnClick(() => App.ViewManager.show(ViewId.BAG_VIEW, []), this);
    this.action.setOnTap(this.onClickUpgrade, this, TAP_MS);
    this.action.thing = this.stage.flash.node;
    // The event may concern a slot of another page, so holds() filters it. The slot passed on need
    // not be the one shown.
    this.listen(GameEvent.EQUIPMENT_GRID_STRONG_UPDATE, (slot) => this.holds(slot) && this.onStronger(slot));
    this.listenOwn([Prop.Coin], this.showRed);
  }

  protected override start(): void {
    this.updateView();
  }
  protected override onEnable(): void {
    if (this.life.started) this.updateView();
  }

  /** Each time the page is shown. */
  protected abstract updateView(): void;
  /** Whether the slot is one of this page's. */
  protected abstract holds(slot: number): boolean;

  protected showSlot(): void {
    const { slot } = this;
    const piece = manager.getWearEqDataByType(slot);
    const name = StdItemType.getDefendEquipTypeName(slot);
    this.stage.setPiece(piece, slot);
    this.titleLab.string = `${name}强化`;
    this.details.active = !!piece;
    this.empty.active = !piece;
    this.emptyLab.string = `装备${name}后才可强化`;
    // The level and prices are left as they were for an empty slot, and onClickUpgrade() returns
    // early for one.
    if (piece) this.showLevel();
  }

  private showLevel(): void {
    const { slot, action } = this;
    const kind = strengthKind(slot);
    const level = manager.getEquipGridStrong(slot);
    const most = CFG_EquipStrongAttrCfg.getMaxStrongLevel(kind);
    // With a maximum of 100, level 99 still finds the row of 100, while level 100 finds nothing
    // and ends in setDone().
    const next = level < most ? CFG_EquipStrongAttrCfg.getStrongAttrCfg(kind, level + 1) : null;
    // At level 0 the row of level 1 stands in, and the flag level > 0 below says that its values
    // aren't reached yet.
    const now = CFG_EquipStrongAttrCfg.getStrongAttrCfg(kind, Math.max(1, level));
    // A level above the config's maximum is shown as the maximum.
    this.level.setLevel(Math.min(level, most), !!next);
    this.attrs.UpdateData(growingAttrs(now?.attr, next?.attr, level > 0));
    if (!next) return action.setDone();
    // The kind of stone goes by the present level, but its count comes from the row of the next
    // one. onClickUpgrade() pairs them in the same way.
    const stone = CFG_EquipStrongConsumeCfg.getStrongConsumeId(slot, level);
    // Spread into a new object, so that the id is cleared here and not in the config row.
    const money = { ...next.consume, id: 0 };
    const costs = [...(stone ? [{ type: Prop.Item, id: stone, count: next.count }] : []), money];
    action.setCosts(costs, NEED_WHITE);
    // The money is the last cost, so its cell is 1 with a stone and 0 without. It is drawn again
    // in its own style, which has to follow setCosts().
    action.prices[costs.length - 1]!.setData(money, PRICE_ALONE);
    this.showRed();
  }

  private showRed(): void {
    this.action.setRed(manager.getEquipStrongRed(this.slot));
  }

  private async onClickUpgrade(): Promise<void> {
    const { slot } = this;
    if (!manager.getWearEqDataByType(slot)) return;
    const kind = strengthKind(slot);
    // Read again at the tap, as the level may have risen since the panel was drawn.
    const level = manager.getEquipGridStrong(slot);
    const most = CFG_EquipStrongAttrCfg.getMaxStrongLevel(kind);
    if (level >= most) return App.showTip(markup`已强化到最大等级${most}`);
    const next = CFG_EquipStrongAttrCfg.getStrongAttrCfg(kind, level + 1);
    if (!next) return;
    const stone = CFG_EquipStrongConsumeCfg.getStrongConsumeId(slot, level);
    const row = CFG_Item.getOrNull(stone);
    const owned = App.UserController.bagInfo.getThingNumByItemId(StdItemType.getBagType(row?.type ?? 0), stone);
    // The stone is tested before the coins, so a player who lacks both is told about the stone.
    if (owned < next.count) return App.showTip(markup`${App.getLan(row?.name ?? '')}不足`);
    const { type, count } = next.consume;
    if (ownNumber(type) < count) return App.showTip('金币不足');
    // No level is changed after the wait; that is left to onStronger().
    await request(() => Equip9.sendStrengthen(slot), 's_equip_grid_data_5');
  }

  /** The server has strengthened it. */
  protected onStronger(_slot: number): void {
    // Draws the slot shown, whichever one has risen; a subclass that wants to follow the event's
    // slot must set it first. The rise comes second, so that it plays on views that already hold
    // the new level.
    this.showSlot();
    this.action.rise(this.level, this.attrs);
  }
}
