/*
 * Builds the requests of system 9 from plain numbers and text keys. Items are known to the client
 * by a text key, but the messages carry a structured series, so the methods that take keys convert
 * them with `parseStruct` or `parseStructs` just before sending. Slots, holes and runes go as
 * plain numbers. No result is returned: the answers reach the receivers of this system.
 */
import { type Fields, gameProto } from '#proto';
import { Int64Utils } from '../../utils/Int64Utils';
import { protocol, send } from './BaseProtocol';

/**
 * Taken off their object and called bare, so neither function may come to rely on `this`.
 */
const { parseStruct, parseStructs } = Int64Utils;

/**
 * Both fields are picked from the message type, so a renamed field shows up here at compile time.
 */
type Protection = Pick<gameProto.c_relic_blessing_6, 'lv_protect' | 'item_protect'>;

/** Equipment, relics, runes, soul cards and element equipment. Items go by their key. */
export class Equip9 extends protocol(9, { received: '处理装备消息', unhandled: '未处理的装备子协议' }) {
  static sendPutOn(pos: number, key: string): void {
    send(gameProto.c_take_on_equip_1, { pos, series: parseStruct(key) });
  }
  static sendTakeOff(pos: number): void {
    send(gameProto.c_take_off_equip_2, { pos });
  }
  static sendStrengthen(pos: number): void {
    send(gameProto.c_equip_grid_strength_4, { pos });
  }
  /**
   * The first key is the piece that is raised, the list holds the pieces given for it.
   */
  static sendUpgradeStar(key: string, materials: readonly string[]): void {
    send(gameProto.c_weapon_star_up_3, { series: parseStruct(key), materials: parseStructs(materials) });
  }
  static sendUpgradeRefine(key: string, materials: readonly string[]): void {
    send(gameProto.c_weapon_refined_5, { series: parseStruct(key), materials: parseStructs(materials) });
  }

  // Relics and their runes. `relic_pos` is the relic's slot, `pos` the hole in it.

  static sendRelicBless(type: number, { lv_protect, item_protect }: Protection): void {
    send(gameProto.c_relic_blessing_6, { type, lv_protect, item_protect });
  }
  static sendRelicBlessExchange(keyA: string, keyB: string): void {
    send(gameProto.c_relic_blessing_exchange_7, { seriesA: parseStruct(keyA), seriesB: parseStruct(keyB) });
  }
  static sendRelicStraightUp(itemKey: string, relicKey: string): void {
    // The spelling `serise` is that of the message's fields and has to stay, though other messages
    // here use `series`.
    send(gameProto.c_relic_blessing_up_8, { item_serise: parseStruct(itemKey), relic_serise: parseStruct(relicKey) });
  }
  /**
   * A rune is named by its id and quality together, not by an item key.
   */
  static sendFuWenTakeOn(id: number, quality: number, relic_pos: number, pos: number): void {
    send(gameProto.c_fuwen_take_on_9, { fuwen: { id, quality }, relic_pos, pos });
  }
  static sendFuWenTakeOff(relic_pos: number, pos: number): void {
    send(gameProto.c_fuwen_take_off_10, { relic_pos, pos });
  }
  static sendFuWenCombine(runes?: readonly Fields<gameProto.c_fuwen_merge_11.merge_info>[]): void {
    // With no list or an empty one nothing is sent, so the caller must not wait for an answer.
    if (!runes?.length) return;
    // Copies just these three fields, so records that hold more, such as those of a view, can be
    // passed in.
    const merges = runes.map(({ id, quality, count }) => ({ id, quality, count }));
    send(gameProto.c_fuwen_merge_11, { merges });
  }
  static sendFuWenUnlock(relic_pos: number, pos: number): void {
    send(gameProto.c_fuwen_unlock_12, { relic_pos, pos });
  }

  // Soul cards, in the slots 16 to 21.

  static sendSoulCardUnlock(pos: number): void {
    send(gameProto.c_soulcard_grid_unlock_13, { pos });
  }
  static sendSoulCardStrengthen(pos: number): void {
    send(gameProto.c_soulcard_grid_strong_14, { pos });
  }
  static sendSoulCardUpgradeStar(key: string, materials: readonly string[]): void {
    send(gameProto.c_soulcard_item_star_up_15, { series: parseStruct(key), materials: parseStructs(materials) });
  }

  // Element equipment. `type` is the element, from 1.

  static sendElementTemper(type: number): void {
    send(gameProto.c_element_temper_16, { type });
  }
  static sendElementUseSuit(suit_idx: number): void {
    send(gameProto.c_element_use_suit_17, { suit_idx });
  }
  /** Without slots the server chooses them. */
  static sendElementGridStrength(type: number, pos_list: readonly number[] = []): void {
    send(gameProto.c_element_grid_strength_18, { type, pos_list });
  }
  /**
   * Without keys an empty list is converted and the request still goes out, unlike
   * `sendFuWenCombine`, which stops.
   */
  static sendElementEquipCombine(type: number, keys: readonly string[] = []): void {
    send(gameProto.c_element_equip_combine_19, { type, series: parseStructs(keys) });
  }
  /**
   * The keys have no default here, so the caller must name the pieces to break.
   */
  static sendElementEquipBreak(type: number, keys: readonly string[]): void {
    send(gameProto.c_element_equip_break_20, { type, series: parseStructs(keys) });
  }
}
