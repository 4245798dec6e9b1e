/*
 * Lets the player pick one of six soul card places and raise its level. Everything on the page is
 * drawn by choose, which stores the place and then derives level, next config row, costs and red
 * point from it. An upgrade isn't applied locally: the request goes out, and the grid update event
 * leads back through onUpdateInfo to choose.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SoulCardGridLevelCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardGridLevelCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';
import { EquipmentManager } from '../model/EquipmentManager';
import { isPlaceOpen, slotOf } from '../model/soulCards';
import type { SoulCardItem } from './SoulCardItem';
import { showBonds, showTotals } from './soulCardBonds';

const PLACES = [1, 2, 3, 4, 5, 6];
const manager = EquipmentManager.instance;

/** Raises the places of the cards. The level stays when another card comes. */
export class SoulCardUpgradePage extends BComponent {
  places: SoulCardItem[] = [];
  btnSuit!: UIButton;
  btnAttr!: UIButton;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  action!: GrowthAction;
  private place = 1;

  protected override onLoad(): void {
    this.btnSuit.setOnClick(showBonds, this);
    this.btnAttr.setOnClick(showTotals, this);
    this.action.setOnTap(this.onClickUpgrade, this);
    this.places.forEach((card, i) => {
      // The callback gives the place counted from 1, the number that setCardData was given, not
      // the index i.
      card.setClickCallBack((place) => this.choose(place));
      this.bindRedPoint(RedPointType.SOUL_CARD_GRID_UPGRADE_ITEM, card.node, i);
    });
    // Any soul card slot triggers this, but what is redrawn and animated is the place chosen at
    // that moment.
    this.listen(GameEvent.EQUIPMENT_GRID_STRONG_UPDATE, (slot) => StdItemType.isSoulCard(slot) && this.onUpdateInfo());
    // A change in the owned amount can affect affordability but not the level, so redrawing the
    // red point is enough.
    this.listenOwn([Prop.SoulCarditem2], this.showRed);
  }

  protected override start(): void {
    this.open();
  }
  protected override onEnable(): void {
    // Before start has run, opening is left to start; later activations open the page again, so
    // that the place is picked anew.
    if (this.life.started) this.open();
  }

  private open(): void {
    // The first place with a red point wins, or place 1 if there is none. The manager counts
    // places from 0, hence the minus 1.
    this.choose(PLACES.find((place) => manager.getSoulCardUpgradeRed(place - 1)) ?? 1);
  }

  /**
   * Must set this.place before anything else, because the getters now and next and the method
   * showRed read it.
   */
  private choose(place: number): void {
    this.place = place;
    this.action.thing = this.places[place - 1]!.node;
    this.places.forEach((card, i) => {
      card.setCardData(i + 1, false);
      card.setSelect(i + 1 === place);
    });
    const level = this.now;
    const { next } = this;
    // At level 0 there is no row for the current level, so row 1 stands in. Next is then row 1 as
    // well, and the false flag passed to growingAttrs tells that nothing has been gained yet. At
    // level 4 the rows are 4 and 5.
    const now = CFG_SoulCardGridLevelCfg.getSoulCardGridLevelCfg(place, Math.max(1, level));
    this.level.setLevel(level, !!next);
    this.attrs.UpdateData(growingAttrs(now?.attr, next?.attr, level > 0));
    this.action.setReady(isPlaceOpen(place));
    // No next row means the highest level, so there are no costs to show.
    if (next) this.action.setCosts(next.consumes);
    else this.action.setDone();
    this.showRed();
  }

  private get now(): number {
    return manager.getEquipGridStrong(slotOf(this.place));
  }
  /**
   * Null once the place has reached its last configured level.
   */
  private get next(): CFG_SoulCardGridLevelCfg | null {
    return CFG_SoulCardGridLevelCfg.getByKeys(this.place, this.now + 1);
  }

  private showRed(): void {
    this.action.setRed(manager.getSoulCardUpgradeRed(this.place - 1));
  }

  /**
   * A closed place is refused first, then one at its highest level; after that next is certain to
   * exist and its costs can be read.
   */
  private onClickUpgrade(): unknown {
    const { place, next } = this;
    if (!isPlaceOpen(place)) return App.showTip('该槽位未解锁');
    if (!next) return App.showTip(markup`已强化到最大等级${CFG_SoulCardGridLevelCfg.getMaxGridLevel(place)}`);
    // Uses the place taken at the tap, so choosing another card before this runs doesn't change
    // which slot is strengthened.
    const send = (): void => Equip9.sendSoulCardStrengthen(slotOf(place));
    return afford(next.consumes, TIPS_TYPE.matrial, () => request(send, 's_equip_grid_data_5'));
  }

  /**
   * Choose comes first, so that the rise plays over the new level and attributes.
   */
  private onUpdateInfo(): void {
    this.choose(this.place);
    this.action.rise(this.level, this.attrs);
  }
}
