/*
 * Holds the player's pets, one record for each serise_id, and answers questions about them. Pushed
 * data are copied into new records, with the quality looked up by kind and the place read from the
 * player's properties. Those properties can change without a new push, so the place is worked out
 * again wherever an order or a choice depends on it. Attributes aren't stored but summed from the
 * tables on request, and the methods for upgrades and red points combine these lookups with
 * conditions and costs.
 */
import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_PetGlobalEx, CFG_PetQualityEx, CFG_PetTalentEx } from '../../../../config/newCfg/growth/pets';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { AttrEntry, AttrList } from '../../../../config/struct/cells';
import { Logger } from '../../../../framework/log/Logger';
import { ownNumber } from '../../../../manager/ownNumber';

export interface PetTalent {
  readonly id: number;
  readonly level: number;
}

/** A pet of the player's. A new record takes its place whenever it changes. */
export interface PetRecord {
  /** Its own number. */
  readonly serise_id: number;
  /** Its kind. */
  readonly id: number;
  readonly level: number;
  readonly star: number;
  readonly skill_lvs: readonly number[];
  readonly talents: readonly PetTalent[];
  /** Talents that wait for an answer; their levels are 0 without any. */
  readonly last_refine: readonly PetTalent[];
  readonly last_refine_flag: number;
  readonly quality: number;
  /** In the fight: 1 main, 2 and 3 assistants, 0 none. */
  place: number;
}

type Pushed = PushesOf<19>['s_pet_update_1']['pet_info'][number];

/** Each holds the number of a pet. */
export const PLACES = [Prop.MainBattlePet, Prop.AuxiliaryBattlePet_1, Prop.AuxiliaryBattlePet_2] as const;
/**
 * Sorts behind the places, which count 0 to 2 there.
 */
const NO_PLACE = 3;

/**
 * Copies only the two fields, so that records share no talent objects with the message.
 */
const talentsOf = (list: Pushed['talents']): PetTalent[] => list.map(({ id, level }) => ({ id, level }));
const canOpen = (): boolean => CFGFunction.canOpen(FuncId.Pet, false);

/** The player's pets, as the server tells them. */
export class PetDataManager {
  private static made: PetDataManager | null = null;
  static get instance(): PetDataManager {
    return (PetDataManager.made ??= new PetDataManager());
  }

  /** In the order in which they came. */
  private readonly pets = new Map<number, PetRecord>();

  // Storing

  updatePetDataList(list: readonly Pushed[] | null | undefined, replaceAll = false): void {
    // An empty or absent list changes nothing, even with replaceAll; clear is the way to empty the
    // store.
    if (!list?.length) return;
    if (replaceAll) this.pets.clear();
    for (const pet of list) this.updatePetData(pet);
  }
  /** Pets that the player doesn't have stay away. */
  partialUpdatePetDataList(list: readonly Pushed[] | null | undefined): void {
    // Checks for the pet first, because updatePetData would add an unknown one.
    for (const pet of list ?? []) if (this.hasPet(pet.serise_id)) this.updatePetData(pet);
  }
  updatePetData(pushed: Pushed): void {
    const { serise_id, id, level, star, skill_lvs, talents, last_refine, last_refine_flag } = pushed;
    // A known number keeps its position in the map, a new one goes to the end. Whoever holds the
    // former record doesn't see the change and must ask again.
    this.pets.set(serise_id, {
      serise_id,
      id,
      level,
      star,
      skill_lvs: [...skill_lvs],
      talents: talentsOf(talents),
      last_refine: talentsOf(last_refine),
      last_refine_flag: Number(last_refine_flag),
      quality: CFG_PetConfig.getOrNull(id)?.quality ?? 0,
      place: this.getPetPlace(serise_id),
    });
    Logger.logBusiness(`宠物数据更新: serise_id=${serise_id}, id=${id}, level=${level}, star=${star}`);
  }
  removePets(numbers: readonly number[] | null | undefined): void {
    for (const number of numbers ?? []) this.removePet(number);
  }
  removePet(number: number): void {
    this.pets.delete(number);
  }
  clear(): void {
    this.pets.clear();
  }
  destroy(): void {
    this.clear();
  }

  // Asking

  getPetBySeriseId(number: number): PetRecord | null {
    return this.pets.get(number) ?? null;
  }
  getPetList(): PetRecord[] {
    return [...this.pets.values()];
  }
  /**
   * All pets owned, whether they fight, travel or rest.
   */
  getDeployPetList(): number[] {
    return [...this.pets.keys()];
  }
  getPetCount(): number {
    return this.pets.size;
  }
  hasPet(number: number): boolean {
    return this.pets.has(number);
  }

  /** Those that fight come first, then the best. */
  getAllPets(): PetRecord[] {
    const pets = this.getPetList();
    // The stored place may be older than the player's properties, so it is refreshed before
    // sorting. This changes the stored records themselves, while the sorting touches only the
    // copied list.
    for (const pet of pets) pet.place = this.getPetPlace(pet.serise_id);
    // Places 1, 2, 3 become 0, 1, 2 and no place becomes 3. Sorted by the bare value, pets without
    // a place would come first.
    const order = ({ place }: PetRecord): number => (place ? place - 1 : NO_PLACE);
    return pets.sort((a, b) => order(a) - order(b) || b.quality - a.quality || b.star - a.star);
  }
  getPetsById(id: number): PetRecord[] {
    return this.getPetList().filter((pet) => pet.id === id);
  }
  /** What a pet can be given for its next star. */
  getPetsByIdAndExcludeSeriseId(id: number, number: number): PetRecord[] {
    // Goes through getAllPets for the refreshed places; with a stale one, a pet that fights could
    // be offered as material.
    return this.getAllPets().filter((pet) => pet.id === id && pet.serise_id !== number && !pet.place);
  }
  getPetPlace(number: number): number {
    // findIndex gives -1 for a pet in no place, and adding 1 makes that 0. Without a player no
    // properties can be read, so that is 0 too.
    return App.acModel ? PLACES.findIndex((place) => ownNumber(place) === number) + 1 : 0;
  }

  getPetLevel(number: number): number {
    return this.pets.get(number)?.level ?? 0;
  }
  getPetStar(number: number): number {
    return this.pets.get(number)?.star ?? 0;
  }
  getPetSkillLevels(number: number): readonly number[] {
    return this.pets.get(number)?.skill_lvs ?? [];
  }
  getPetTalents(number: number): readonly PetTalent[] {
    return this.pets.get(number)?.talents ?? [];
  }
  getLastRefineTalents(number: number): readonly PetTalent[] {
    return this.pets.get(number)?.last_refine ?? [];
  }
  getRefineLockFlag(number: number): number {
    return this.pets.get(number)?.last_refine_flag ?? 0;
  }
  isTalentLocked(number: number, slot: number): boolean {
    // Slots count from 0. A flag of 5 locks slots 0 and 2: 5 / 1 and 5 / 4 round down to the odd 5
    // and 1, but 5 / 2 to the even 2.
    return hasBit(this.getRefineLockFlag(number), slot);
  }

  // Attributes

  mergeAttrArrays(...lists: readonly AttrList[]): AttrEntry[] {
    const sums = new Map<number, number>();
    // Adds up values of the same type and leaves out zeros: 100 and 20 of type 1 with 0 of type 2
    // give a single entry, type 1 with 120. Types keep the order in which they first appear.
    for (const { type, value } of lists.flat()) if (value) sums.set(type, value + (sums.get(type) ?? 0));
    return [...sums].map(([type, value]) => ({ type, value }));
  }
  /**
   * Null means that there is no such pet; an empty list means that its quality has no row in the
   * table.
   */
  getPetAttr(number: number): AttrEntry[] | null {
    const pet = this.pets.get(number);
    return pet ? this.attrsAt(pet.quality, pet.level, pet.star) : null;
  }
  getPetAttrAndTalents(number: number): AttrEntry[] | null {
    const own = this.getPetAttr(number);
    // Passes on null for an unknown pet. An empty list counts as true here, so talents are still
    // added to it.
    return own && this.mergeAttrArrays(own, this.getPetTalentsAttr(number));
  }
  /**
   * Slots with an id of 0 or less, and talents missing from the table, add nothing.
   */
  getPetTalentsAttr(number: number): AttrEntry[] {
    const lists = this.getPetTalents(number).map(({ id, level }) =>
      id > 0 ? (CFG_PetTalentEx.getOrNull(id)?.getAttrTransformByTalentLevel(level) ?? []) : [],
    );
    return this.mergeAttrArrays(...lists);
  }
  /** Of a kind that has grown as far as it can. */
  getPetAttrMax(id: number): AttrEntry[] {
    const most = CFG_PetGlobalEx.getOrign();
    return this.attrsAt(CFG_PetConfig.getOrNull(id)?.quality ?? 0, most?.max_lv ?? 0, most?.max_star ?? 0);
  }
  private attrsAt(quality: number, level: number, star: number): AttrEntry[] {
    const row = CFG_PetQualityEx.getOrNull(quality);
    return row ? this.mergeAttrArrays(row.getAttrTransformByLevel(level), row.getAttrTransformByStar(star)) : [];
  }

  // What waits for the player

  isPetMaxStar(star: number): boolean {
    return CFG_PetGlobalEx.isMaxStar(star);
  }
  /**
   * Needs a star below the highest and at least one other pet of the same kind that has no place
   * in the fight.
   */
  canPetUpgrade(number: number): boolean {
    const pet = this.pets.get(number);
    if (!pet || this.isPetMaxStar(pet.star)) return false;
    return this.getPetsByIdAndExcludeSeriseId(pet.id, number).length > 0;
  }
  canPetLevelUp(number: number): boolean {
    const pet = this.pets.get(number);
    // Pets outside the fight never count, even if their cost could be paid.
    if (!pet || !this.getPetPlace(number) || CFG_PetGlobalEx.isMaxLevel(pet.level)) return false;
    const costs = CFG_PetQualityEx.getOrNull(pet.quality)?.getConsumeTransform(pet.level);
    return canPay(costs);
  }
  canAllPetUpgrade(): boolean {
    return canOpen() && [...this.pets.keys()].some((pet) => this.canPetUpgrade(pet) || this.canPetLevelUp(pet));
  }
  /** A place is open and empty, and somebody could take it. */
  getBattleRedPoint(place: number): boolean {
    // Here place is an index into PLACES, from 0, unlike the place of a record, which counts from
    // 1. A place without a condition is open.
    const condition = CFG_PetGlobalEx.getOrign()?.pet_battle_condition[place];
    if (!App.acModel || !this.pets.size || (condition && !ConditionStd.checkMet(condition))) return false;
    // A value of 0 or less means that nobody stands there; then one pet without any place is
    // enough.
    return ownNumber(PLACES[place]!) <= 0 && [...this.pets.keys()].some((pet) => !this.getPetPlace(pet));
  }
  getBattleRedPointAll(): boolean {
    return canOpen() && PLACES.some((_, place) => this.getBattleRedPoint(place));
  }
  /** The player hasn't wished for a pet. */
  getSummonRedPoint(): boolean {
    return canOpen() && !!App.acModel && ownNumber(Prop.WishPetID) <= 0;
  }
}

/** Flags hold more than 32 of them. */
export const hasBit = (flags: number, bit: number): boolean => Math.floor(flags / 2 ** bit) % 2 === 1;

export const petDataManager = PetDataManager.instance;
