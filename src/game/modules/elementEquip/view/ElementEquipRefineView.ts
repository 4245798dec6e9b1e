/*
 * Lets the player choose one of six powers and raise its level for a price. choose stores the
 * power, and updateView draws its level, attributes and price from the config and the player's
 * property. A tap sends a request and leaves the drawing to onTempered, which runs when the
 * property changes. Powers count from 1, as in the config and the properties, while the items and
 * POWERS are read from 0.
 */
import type { ServerMessages } from '#proto';
import { App } from '../../../../App';
import { CFG_ElementEquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_EleEquipTemperCfg } from '../../../../config/newCfg/equipment/elementGear';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { PlainView } from '../../../component/base/BaseView';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';
import { EquipmentManager } from '../../equipment/model/EquipmentManager';
import { POWERS } from '../elementLooks';
import type { ElementRefineItem } from './ElementRefineItem';

/** Chaos has all colours. */
const CHAOS = 6;
/**
 * Passed to setName as the quality for chaos; the other powers pass 0.
 */
const ALL_COLOURS = 10;
/** A second tap within this time is part of the first. */
const TAP_MS = 300;
const manager = EquipmentManager.instance;

/** Tempers the powers of the elements. Their levels belong to the player, whatever he wears. */
export class ElementEquipRefineView extends PlainView {
  items: ElementRefineItem[] = [];
  nameLab!: QualityLabel;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  action!: GrowthAction;
  /** Above the price. */
  costTitle!: Node;
  /**
   * No power is 0, so the first choice is not taken for a repeated one.
   */
  private selectType = 0;

  override showMask = true;

  override addUIBindEvents(): void {
    this.action.setOnTap(this.onClickUpgrade, this, TAP_MS);
    this.items.forEach((item, i) => {
      item.setData(i + 1);
      item.setOnSelect(() => this.choose(i + 1));
    });
  }

  override addAllEventListener(): void {
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showRed);
    // Relies on the six properties having consecutive numbers in the order of POWERS: i = 2
    // listens to the one for power 3.
    POWERS.forEach((_, i) => this.listenOwn([Prop.ElementTemperLv1 + i], this.onTempered));
  }

  protected override start(): void {
    this.choose(manager.getElementRefineRedIdx() + 1);
  }

  private choose(power: number): void {
    // A tap on the chosen power changes nothing and saves a redraw.
    if (power === this.selectType) return;
    this.selectType = power;
    this.action.thing = this.items[power - 1]!.icon.node;
    this.items.forEach((item, i) => item.setSelect(i + 1 === power));
    this.updateView();
  }

  private updateView(): void {
    const { selectType: power } = this;
    const row = CFG_EleEquipTemperCfg.getElementRefineCfg(power);
    const most = CFG_ElementEquipBase.getOrign()?.max_temper_lv;
    this.nameLab.setName(POWERS[power - 1]!.name, power === CHAOS ? ALL_COLOURS : 0);
    // Without a config row or a highest level just the name is renewed, and the rest stays as it
    // was.
    if (!row || most === undefined) return;
    const level = App.acModel?.getElementTemperLv(power) ?? 0;
    const hasNext = level < most;
    this.costTitle.active = hasNext;
    this.level.setLevel(Math.min(level, most), hasNext, level + 1, '级');
    // With 12 of 100 levels, the attributes of 12 stand against those of 13, and the price is that
    // of 13. At 100 there is no next value, and the price gives way to the finished state.
    const next = hasNext ? row.getAttrTransformByLevel(level + 1) : null;
    this.attrs.UpdateData(growingAttrs(row.getAttrTransformByLevel(level), next, level > 0));
    if (hasNext) this.action.setCosts(row.getCostTransformByLevel(level + 1).slice(0, 1));
    else this.action.setDone();
    this.showRed();
  }

  private showRed(): void {
    this.action.setRed(manager.checkElementEquipRefineRed(this.selectType));
  }

  /**
   * The new numbers are drawn before rise is played over them. The levels of all items are
   * renewed, because the power that changed need not be the chosen one.
   */
  private onTempered(): void {
    this.updateView();
    this.action.rise(this.level, this.attrs);
    this.items.forEach((item, i) => item.updateItemLv(App.acModel?.getElementTemperLv(i + 1) ?? 0));
  }

  private onClickUpgrade(): unknown {
    const { selectType: power } = this;
    const row = CFG_EleEquipTemperCfg.getElementRefineCfg(power);
    const most = CFG_ElementEquipBase.getOrign()?.max_temper_lv;
    if (!row || most === undefined) return;
    // Read again at the tap, so the price belongs to the level the player has now.
    const level = App.acModel?.getElementTemperLv(power) ?? 0;
    if (level >= most) return App.showTip('已淬炼到最大等级');
    // The first cost is the one shown and the one checked. If the row has none, price is undefined
    // and nothing is sent.
    const [price] = row.getCostTransformByLevel(level + 1);
    // Picks out the answer to this request among the changes of properties. For power 2 it looks
    // for ElementTemperLv1 + 1; the key has to be present, whatever its value.
    const isAbout = ({ vals }: ServerMessages['s_actor_map_data_change_2']) =>
      Prop.ElementTemperLv1 + power - 1 in vals;
    const send = (): void => Equip9.sendElementTemper(power);
    return price && afford(price, TIPS_TYPE.default, () => request(send, 's_actor_map_data_change_2', isAbout));
  }
}
