/*
 * Keeps an actor's properties as decimal text by id, and reads them back as text, numbers or
 * single bits. Changes from the server go through updateProperties, which stores a value and then
 * emits its events; the other ways of setting values are silent. Changes to the player's own model
 * also pass through heroRules. Many getters aren't in the class body: the loops at the end put
 * them on the prototype from the NUMBERS and TEXTS tables, and the interface that shares the
 * class's name makes them known to the type checker.
 */
import { gameProto } from '#proto';
import { App } from '../../App';
import { CFG_DressUp, CFG_FakeRecharge } from '../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import type { PropertyMap } from '../utils/Int64Utils';
import { NumberUtils } from '../utils/NumberUtils';
import { heroRules } from './heroRules';

/**
 * Gives ActorProperties the members of this model, for the type checker alone; nothing happens at
 * run time.
 */
declare module '../../manager/Player' {
  interface ActorProperties extends ActorPropertyModel {}
}

/**
 * Its members serve below as bit numbers within CREATURE_STATE, not as masks.
 */
const State = gameProto.enum_def.EntityState;

/** Properties with a getter of their own, as numbers. */
const NUMBERS = {
  lv: Prop.CREATURE_LEVEL,
  hp: Prop.CREATURE_HP,
  maxHp: Prop.CREATURE_MAXHP,
  mp: Prop.CREATURE_MP,
  maxMp: Prop.CREATURE_MAXMP,
  attack: Prop.CREATURE_ATTACK,
  exp: Prop.ACTOR_Exp,
  diamond: Prop.Doamin,
  loginDays: Prop.LoginDays,
  roleId: Prop.ENTITY_ID,
  power: Prop.CurBattle,
  teamId: Prop.TeamId,
  mainTaskId: Prop.QuestId,
  abyssFinishRound: Prop.AbyssLevel,
  emblemLv: Prop.EmblemLevel,
  elementEquipUseSuitId: Prop.ElementEquipUseSuitId,
  relicFuWenUnlockPos: Prop.RelicFuWenUnlockPos,
  soulCardUnlockFlag: Prop.SoulCardUnlockFlag,
  petAdventrueHelpCD: Prop.petAdventrueHelpCD,

  // Payments
  allRechargeCount: Prop.AllRechargeCount,
  fakeRechargeFlag: Prop.FakeRechargeFlag,
  dailyTotalRecharge: Prop.DailyTotalRecharge,
  dailyTotalRechargeStatus: Prop.DailyTotalRechargeStatus,

  // Guild
  guildId: Prop.GuildId,
  guildPos: Prop.GuildPos,
  guildMoney: Prop.GuildMoney,
  guildContrib: Prop.GuildContrib,
  guildTechPoint: Prop.GuildPoints,
  leaveGuildCD: Prop.LeaveGuildCD,
  guildRecuritCD: Prop.GuildRecuritCD,
  guildDonateFlag: Prop.guildDonateFlag,
  guildBargainCD: Prop.guildBargainCD,
  guildBargainStatus: Prop.guildBargainDo,
  guildBargainBuy: Prop.guildBargainBuy,
  guildTechSpeed: Prop.guildTechSpeed,
  guildTechTick: Prop.guildTechTick,
  guildTechHelpCD: Prop.guildTechHelpCD,
} as const;

/** Properties that may be greater than a number can hold, as text. */
const TEXTS = {
  getCoin: Prop.Coin,
  getBindCoin: Prop.BindCoin,
  getDiamond: Prop.Doamin,
  getBindDiamond: Prop.BindDomain,
  getStarCoin: Prop.StarCoin,
  getBindStarCoin: Prop.BindStarCoin,
  getRechargeTimes: Prop.RechargeTimes,
  getRechargeDays: Prop.RechargeDays,
  getRechargeTick: Prop.RechargeTick,
  getLoginDays: Prop.LoginDays,
} as const;

/** Changes of any property from the first to the last are also told by one event without values. */
const GROUPS = [
  [Prop.growUpFundFlag1, Prop.growUpFundVal6, GameEvent.GROW_UP_FUND_CHANGE],
  [Prop.TalentLv, Prop.TalentAttrLv15, GameEvent.TALENTPROP_CHANGE],
  [Prop.CollectionPiece1, Prop.CollectionPiece40, GameEvent.COLLECTION_FRAGMENT_CHANGE],
  [Prop.ArtifactPiece1, Prop.ArtifactPiece102, GameEvent.ARTIFACT_FRAGMENT_CHANGE],
] as const;

/** How many swords and darts a hero can let fly. All other weapons shoot bullets. */
const LIMITS: Readonly<Record<number, Prop>> = { 14: Prop.ACTOR_MaxFlySwords, 16: Prop.ACTOR_MaxDarts };

/**
 * Milliseconds from the first change of a burst to its event.
 */
const FRAGMENT_PAUSE = 50;
/**
 * With a costume id above this, getWeaponShape uses the weapon's own shape.
 */
const LAST_WEAPON_SKIN = 9999;
const MISSING_WEAPON = 3107010;
/**
 * Bit operators work on 32 bits, so getBitStatus splits a word here into a low and a high half.
 */
const HALF = 2 ** 32;

/**
 * Keeps the names by property id, so a name is built once and not at each change.
 */
const eventNames = new Map<number, `ACMODEL_PROP${number}`>();
function eventOf(id: number): `ACMODEL_PROP${number}` {
  let name = eventNames.get(id);
  if (!name) {
    name = dynEvent(GameEvent.ACMODEL_PROP, id);
    eventNames.set(id, name);
  }
  return name;
}

/**
 * Shared by all models: fragments of several actors within one pause give a single event.
 */
let fragmentsWait = false;
/** Fragments of skills come in bursts: one event stands for all. */
function tellFragments(): void {
  if (fragmentsWait) return;
  fragmentsWait = true;
  // Later changes don't put the timer off, so a long burst can give more than one event.
  setTimeout(() => {
    // Cleared before the event, so that a change made by a listener starts a new wait.
    fragmentsWait = false;
    App.EventManager.emitEvent(GameEvent.SKILLFRAGMENT_CHANGE);
  }, FRAGMENT_PAUSE);
}

/**
 * The types come from the keys of the two tables, so a new entry there gets its type here and its
 * getter from the loops below.
 */
export interface ActorPropertyModel
  extends Readonly<Record<keyof typeof NUMBERS, number>>,
    Readonly<Record<keyof typeof TEXTS, () => string>> {}

/** All that the server says of an actor, by property id. Values are 64-bit numbers as decimal text, so that none loses a digit. */
export class ActorPropertyModel {
  /**
   * Goes out with the actor's property events, and is compared with that of App.acModel to
   * recognise the player's own model.
   */
  handler = '';
  /** Up to three names joined by backslashes: his own, his guild's, his team's. */
  name = '';
  avatarUrl = '';
  private values: PropertyMap = new Map();

  clone(): ActorPropertyModel {
    const { handler, name, avatarUrl } = this;
    // The map is copied too, otherwise a change to the clone would show in this model.
    return Object.assign(new ActorPropertyModel(), { handler, name, avatarUrl, values: new Map(this.values) });
  }
  setHandler(handler: string): void {
    this.handler = handler;
  }
  get pureName(): string {
    return this.name.split('\\')[0]!;
  }

  // Values

  setSafeMapData(values: PropertyMap): void {
    // Drops all former values and tells nobody. The caller's map stays separate from this one.
    this.values = new Map(values);
  }
  copyAllProperties(): PropertyMap {
    return new Map(this.values);
  }
  getAllProps(): PropertyMap {
    return this.copyAllProperties();
  }
  getPlayerVariableProps(): PropertyMap {
    return this.copyAllProperties();
  }
  getPropValue(id: number): string {
    // A missing property and an empty text both read as '0', which BigInt can take.
    return this.values.get(id) || '0';
  }
  getPropValueAsNumber(id: number): number {
    // Cuts fractions towards zero, so '2.7' gives 2. Above 2 to the 53rd digits may be lost;
    // getPropValue keeps them.
    return Math.trunc(Number(this.values.get(id) || 0));
  }
  /** Tells nobody. */
  setPropValue(id: number, value: number | string): void {
    this.values.set(id, String(value));
  }

  /** Takes changes from the server, and tells of each. */
  updateProperties(changes: ReadonlyMap<number, number | string>, fromBuff?: boolean): void {
    for (const [id, value] of changes) {
      // Has to be read before the new value is stored, as the difference is counted from it.
      const before = this.getPropValueAsNumber(id);
      this.setPropValue(id, value);
      // Values are stored and told one at a time, so a listener still finds the old values of
      // properties that come later in the same changes.
      this.tell(id, String(value), before, fromBuff);
    }
  }

  private tell(id: number, value: string, before: number, fromBuff?: boolean): void {
    const events = App.EventManager;
    // Going from 30 to 25 gives -5. A value that stays the same is told as well, with a change of
    // 0.
    const change = Number(value) - before;
    events.emitEvent(eventOf(id), this.handler, value, change);
    if (id >= Prop.SkillPiece1 && id <= Prop.SkillPiece88) tellFragments();
    for (const [first, last, event] of GROUPS) if (id >= first && id <= last) events.emitEvent(event);
    // Events above go out for any actor, those below for the player's own. If there is no
    // App.acModel, the left side is undefined and no actor counts as the player's.
    if (App.acModel?.handler !== this.handler) return;
    // The rules come first, so listeners to MY_ACMODEL_PROP run after them.
    heroRules.follow(id, Number(value), before, this);
    events.emitEvent(GameEvent.MY_ACMODEL_PROP, id, value, change, fromBuff);
  }

  // Flags

  getBitStatus(id: number, bit: number): boolean {
    const word = this.getPropValueAsNumber(id);
    // Words from 0 up to 2 to the 53rd minus 1 are exact as numbers and need no BigInt. For
    // 274877906944 and bit 38 the high half is 64, and 64 shifted right by 6 leaves 1.
    if (Number.isSafeInteger(word) && word >= 0)
      return (((bit < 32 ? word % HALF : Math.floor(word / HALF)) >>> (bit % 32)) & 1) === 1;
    // For negative and greater words. The shift of a BigInt keeps the sign, so -1 has bit 63 set.
    return ((BigInt(this.getPropValue(id)) >> BigInt(bit)) & 1n) === 1n;
  }
  setBitStatus(id: number, bit: number, on: boolean): void {
    // Makes a negative word unsigned first: -1 with bit 63 cleared is stored as
    // 9223372036854775807. BigInt throws on text that isn't a whole number.
    const word = BigInt.asUintN(64, BigInt(this.getPropValue(id)));
    const flag = 1n << BigInt(bit);
    this.setPropValue(id, String(on ? word | flag : word & ~flag));
  }
  getMultipleBitStatus(id: number, bits: readonly number[]): boolean[] {
    return bits.map((bit) => this.getBitStatus(id, bit));
  }
  get isAmmoFree(): boolean {
    return this.getBitStatus(Prop.CREATURE_STATE, State.esStateAmmoFree);
  }
  get isSoulStolen(): boolean {
    return this.getBitStatus(Prop.CREATURE_STATE, State.esStateSoulStolen);
  }
  get isSoulStealing(): boolean {
    return this.getBitStatus(Prop.CREATURE_STATE, State.esStateSoulStealing);
  }
  getBitState(index: number): boolean {
    return NumberUtils.getIdxState(this.getPropValueAsNumber(Prop.BitFlag0), index);
  }
  dailySeckillGiftStatus(gift: number): boolean {
    // Gifts count from 1, indexes from 0.
    return NumberUtils.getIdxState(this.getPropValueAsNumber(Prop.SeckillGiftFlag), gift - 1);
  }
  /** Each reward for payments that the bosses' first deaths offer. */
  isAllGetBossKillReward(): boolean {
    // The entry with id 1 stands at index 0. An empty table would give true.
    return CFG_FakeRecharge.getList().every(({ id }) => NumberUtils.getIdxState(this.fakeRechargeFlag, id - 1));
  }

  // What he is and holds

  isFirstLogin(): boolean {
    // Goes by today's online seconds alone, and is true too while that property is missing.
    return this.getPropValueAsNumber(Prop.ToDayOnlineSecond) <= 0;
  }
  getHeroId(): number {
    return this.getPropValueAsNumber(Prop.HeroId);
  }
  getWeaponId(): number {
    return this.getPropValueAsNumber(Prop.CREATURE_WeaponId);
  }
  getHorseId(): number {
    return this.getPropValueAsNumber(Prop.WearRideID);
  }
  /** Pixels of one step of movement. */
  getMoveMs(): number {
    return this.getPropValueAsNumber(Prop.CREATURE_MovePixel);
  }
  getMonsterIdx(): number {
    return this.getPropValueAsNumber(Prop.MONSTER_Idx);
  }
  getHeroChangeModelId(): number {
    return this.getPropValueAsNumber(Prop.changeModel);
  }
  getChatCDTimeByChannel(channel: number): number {
    // The properties of channels 0 to 9 follow one another, so channel 3 reads ChatCD_Over0 + 3.
    // Other channels give 0, not a neighbouring property.
    return channel >= 0 && channel <= 9 ? this.getPropValueAsNumber(Prop.ChatCD_Over0 + channel) : 0;
  }
  getElementTemperLv(element: number): number {
    // Elements count from 1, so element 1 reads ElementTemperLv1 itself.
    return this.getPropValueAsNumber(Prop.ElementTemperLv1 + element - 1);
  }
  getMaxBulletByWeaponSubType(kind: number): number {
    return this.getPropValueAsNumber(LIMITS[kind] ?? Prop.ACTOR_MaxBullets);
  }

  /**
   * Fields that are missing are stored as 0, so a look with nothing but a hero_id also takes off
   * weapon, costumes and title. Without a look the old one stays.
   */
  setAppearance(look: Appearance | null | undefined): void {
    if (!look) return;
    this.setPropValue(Prop.HeroId, look.hero_id ?? 0);
    this.setPropValue(Prop.CREATURE_WeaponId, look.weapon_id ?? 0);
    this.setPropValue(Prop.DressUpHero, look.hero_appear ?? 0);
    this.setPropValue(Prop.DressUpWeapon, look.weapon_appear ?? 0);
    this.setPropValue(Prop.TitleId, look.title ?? 0);
    this.setPropValue(Prop.DressUpHead, look.head_up ?? 0);
  }

  /** The model of his weapon: that of its costume, or its own. */
  getWeaponShape(): number {
    const item = CFG_Item.getOrNull(this.getWeaponId());
    if (!item) return MISSING_WEAPON;
    const skin = this.getPropValueAsNumber(Prop.DressUpWeapon);
    // Costume ids from 1 to 9999 go on to CFG_DressUp; 0 or 10000 leads to the item's shape.
    if (skin <= 0 || skin > LAST_WEAPON_SKIN) return item.shape ?? MISSING_WEAPON;
    // An unknown costume and a model of 0 both end in the fallback, not in the item's shape.
    return CFG_DressUp.getOrNull(skin)?.model || MISSING_WEAPON;
  }
}

interface Appearance {
  readonly hero_id?: number;
  readonly weapon_id?: number;
  readonly hero_appear?: number;
  readonly weapon_appear?: number;
  readonly title?: number;
  readonly head_up?: number;
}

// The getters read the map afresh at each access, so they can't go stale. They have no setter: in
// a module, assigning to hp throws, and setPropValue is the way to change it.
for (const [name, id] of Object.entries(NUMBERS))
  Object.defineProperty(ActorPropertyModel.prototype, name, {
    get(this: ActorPropertyModel) {
      return this.getPropValueAsNumber(id);
    },
  });
// These become methods that have to be called. Some ids stand in both tables: diamond gives a
// number, getDiamond() the same property with every digit.
for (const [name, id] of Object.entries(TEXTS))
  Object.defineProperty(ActorPropertyModel.prototype, name, {
    value(this: ActorPropertyModel) {
      return this.getPropValue(id);
    },
  });
