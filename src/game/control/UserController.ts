/*
 * Keeps one record of the logged-in player and answers questions about his actors, hero, place,
 * purchases and things. Questions about things pass straight on to the bag, which holds items and
 * equipment alike. Rewards take another path: protocol records become item objects for the caller,
 * and nothing here puts them into the bag. The same instance serves one login after another, so
 * `destroy` has to clear its parts before the next player comes.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import type { UserController as PlayerRoot } from '../../manager/Player';
import { BagInfo } from '../modules/bag/model/BagInfo';
import { VoItemData } from '../modules/bag/model/VoItemData';
import { EquipmentData } from '../modules/equipment/model/EquipmentData';
import { LoginInfo } from '../modules/login/model/LoginInfo';
import type { ActorIdentity } from '../net/protocol/Login255';
import { HeroInfo } from './HeroInfo';
import { MapInfo } from './MapInfo';
import { RechargeInfo } from './RechargeInfo';
import { UserInfo } from './UserInfo';

/**
 * Merged into the types of `Player`, so that code which imports only that module can use these
 * members too. It adds nothing at run time.
 */
declare module '../../manager/Player' {
  interface HeroRecords extends HeroInfo {}
  interface UserController {
    readonly mapInfo: MapInfo;
    isAreaSafe: boolean;
    parseItemList(awards: readonly Award[]): VoItemData[];
  }
}

type Award = gameProto.proto_common.AwardInfo;

const Bag = gameProto.enum_def.BagType;

/** All that the game knows of the logged-in player. */
export class UserController implements PlayerRoot {
  private static made: UserController | null = null;
  static getInstance(): UserController {
    UserController.made ??= new UserController();
    return UserController.made;
  }

  accountId = 0;
  /** The actors of the account. The first one plays. */
  userInfoList: UserInfo[] = [];
  /**
   * Replaced, not filled, when the first actor arrives: a reference taken before then keeps
   * pointing to the old object.
   */
  userInfo = new UserInfo();
  readonly heroInfo = new HeroInfo();
  readonly bagInfo = new BagInfo();
  readonly mapInfo = new MapInfo();
  readonly rechargeInfo = new RechargeInfo();
  readonly loginInfo = new LoginInfo();
  /** The hero stands where nobody fights. */
  isAreaSafe = false;

  addActor(actor: ActorIdentity): void {
    if (this.userInfoList.some(({ id }) => id === actor.id)) return; // each new connection tells of them again
    const info = new UserInfo(actor);
    this.userInfoList.push(info);
    if (this.userInfoList.length === 1) this.userInfo = info;
  }

  // What he has

  getAllItem(): VoItemData[] {
    return this.bagInfo.getAllItem();
  }
  getItemNum(key: string): number {
    return this.bagInfo.getItemNum(key);
  }
  /**
   * Writes to `enBag_Other` whatever the key is; for another bag, `updateEquip` takes its number.
   */
  updateItemNum(key: string, count: number): void {
    this.bagInfo.updateThing(Bag.enBag_Other, key, count);
  }
  getThing(bag: number, key: string): VoItemData | null {
    return this.bagInfo.getThing(bag, key);
  }
  getThingItem(key: string): VoItemData | null {
    return this.bagInfo.getThingItem(key);
  }
  getThingNum(bag: number, key: string): number {
    return this.bagInfo.getThingNum(bag, key);
  }
  getThingNumById(bag: number, itemId: number): number {
    return this.bagInfo.getThingNumByItemId(bag, itemId);
  }
  getEquip(bag: number, key: string): EquipmentData | null {
    return this.bagInfo.getEquip(bag, key);
  }
  /**
   * A piece that isn't in the bag counts as 0.
   */
  getEquipNum(bag: number, key: string): number {
    return this.getEquip(bag, key)?.count ?? 0;
  }
  /** Pieces of equipment don't stack. */
  updateEquip(bag: number, key: string, count: number): void {
    this.bagInfo.updateThing(bag, key, count);
  }
  sortAllThing(): void {
    this.bagInfo.sortAllThing();
  }

  // Rewards

  /** Nothing for what the tables don't know. */
  parseItem(award: Award | null | undefined): VoItemData | null {
    if (!award) return null;
    const row = award.id > 0 ? CFG_Item.getOrNull(award.id) : null;
    // An award without an item id can still stand for something by its type. Id 0 with type 3
    // passes and has no row; id 0 with type 0 gives null, and so does a positive id that has no
    // row.
    if (!row && (award.id > 0 || award.type <= 0)) return null;
    // Without a row there is no item type to ask, so such an award becomes a plain item.
    const item = row && StdItemType.isEquip(row.type) ? new EquipmentData() : new VoItemData();
    item.initAward(award);
    return item;
  }
  /** As lists show them: the score of treasure maps isn't for the player's eyes. */
  parseItemList(awards: readonly Award[]): VoItemData[] {
    // The result can be shorter than `awards`, so an index in one doesn't fit the other.
    return awards
      .filter(({ type }) => type !== Prop.TreaMapScore)
      .map((award) => this.parseItem(award))
      .filter((item) => item !== null);
  }

  /** Another player logs in. */
  destroy(): void {
    this.bagInfo.destroy();
    this.heroInfo.destroy();
    this.mapInfo.destroy();
    this.rechargeInfo.clear();
    this.isAreaSafe = false;
  }
}
