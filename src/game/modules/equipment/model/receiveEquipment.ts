/*
 * Maps each equipment message of the server to a change in the equipment manager, and mostly to an
 * event that tells the screens. The manager is changed before the event goes out, so that
 * listeners read the new state. Putting on and taking off also remember the removed piece for a
 * while and may rebuild the hero's skills.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { MapManager } from '../../../map/MapManager';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { Int64Utils } from '../../../utils/Int64Utils';
import type { EquipmentData } from './EquipmentData';
import { EquipmentManager } from './EquipmentManager';

const manager = EquipmentManager.instance;

/** What the server says about equipment. Screens hear of it through the events. */
export const receiveEquipment = (): Receivers<9> => ({
  s_equip_list_1(message) {
    manager.init(message);
    App.EventManager.emit(GameEvent.EQUIPMENT_INIT);
    App.EventManager.emit(GameEvent.EQUIPMENT_UPDATE);
  },

  s_take_on_equip_2({ pos, series }) {
    const piece = manager.wearEquip(Int64Utils.getInt64Struct(series), pos);
    App.EventManager.emit(GameEvent.EQUIPMENT_WEAR, piece);
    App.EventManager.emit(GameEvent.EQUIPMENT_UPDATE);
    refreshSkills(piece);
    // Cleared last, so that a listener running during the events above can still see which piece
    // was taken off before.
    manager.takeOffEquip = null;
  },

  s_take_off_equip_3({ pos }) {
    // The piece has to be fetched before `offEquip` empties the slot, since the lines below still
    // need it.
    const piece = manager.getWearEqDataByType(pos);
    manager.takeOffEquip = piece;
    // Relics are kept in a second field, which putting something on does not clear here.
    if (piece && StdItemType.isGod(piece.itemType)) manager.takeOffRelicEquip = piece;
    manager.offEquip(pos);
    App.EventManager.emit(GameEvent.EQUIPMENT_OFF);
    App.EventManager.emit(GameEvent.EQUIPMENT_UPDATE);
    refreshSkills(piece);
  },

  s_equip_attr_update_4: ({ series, type, value }) =>
    manager.updateEquipAttr(Int64Utils.getInt64Struct(series), type, value),

  s_equip_grid_data_5({ grids }) {
    const [first] = grids;
    // An empty list changes nothing and emits nothing, as the event needs the position of a first
    // slot.
    if (!first) return;
    manager.updateEquipGridStrongData(grids);
    App.EventManager.emit(GameEvent.EQUIPMENT_GRID_STRONG_UPDATE, first.pos, grids);
  },

  s_weapon_star_up_ret_6(message) {
    manager.updateEquipRandomAttr(message);
    App.EventManager.emit(GameEvent.EQUIPMENT_STAR_UP_ATTR_UPDATE);
  },
  s_soulcard_up_star_fail_10() {
    App.showTip('升星失败');
    App.EventManager.emit(GameEvent.EQUIPMENT_SOUL_CARD_UP_STAR_FAIL);
  },

  s_relic_bless_ret_7: (message) => manager.updateRelicBlessData(message),
  s_relic_bless_exchange_ret_8(message) {
    manager.updateBlessExchangeData(message);
    App.EventManager.emit(GameEvent.EQUIPMENT_RELIC_BLESS_EXCHANGE_UPDATE);
  },
  s_relic_blessing_up_ret_9(message) {
    manager.updateRelicStraightUpData(message);
    App.EventManager.emit(GameEvent.EQUIPMENT_RELIC_STRAIGHT_UP_UPDATE);
  },
});

/** Relics and jewellery may teach the hero a skill. */
function refreshSkills(piece: EquipmentData | null): void {
  // No piece counts as kind 0. With no map or no hero yet, the optional chain skips the rebuild.
  const kind = piece?.itemType ?? 0;
  if (StdItemType.isGod(kind) || EquipmentManager.isDefendType2(kind))
    MapManager.curMap?.mainPlayer?.skillLearned.initSkillGroup();
}
