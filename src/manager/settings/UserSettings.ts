/*
 * Presents the stored settings as plain properties. Two tables say where each switch or number
 * lies, and the loops at the end turn every entry into a getter and a setter that go through read
 * and write to the buffer in Store. Nothing is kept in an instance, so all instances show the same
 * values. The favourite targets and the mark of the opening take another way: they are texts on
 * the device, under keys that contain the player and the server.
 */
import { AppConfig } from '../../AppConfig';
import { Store, StoreType } from './Store';

/** How a setting lies in the buffer. Inverted ones are on in a buffer of zeros. */
interface Place {
  readonly key: number;
  readonly type: StoreType;
  readonly inverted?: boolean;
}
const bit = (key: number): Place => ({ key, type: StoreType.bit });
const inverted = (key: number): Place => ({ key, type: StoreType.bit, inverted: true });
const number = (key: number, type: StoreType): Place => ({ key, type });

const SWITCHES = {
  bgMusicSwitch: bit(Store.BG_MUSIC_CHECKED),
  audioEffectSwitch: bit(Store.BG_AUDIO_CHECKED),
  priorityTargetChecked: bit(Store.PRIORITY_TARGET_CHECKED),
  highFrameRate: bit(Store.HIGH_FRAME_RATE),
  unshowOtherSkillEffect: bit(Store.UNSHOW_OTHER_SKILL_EFFECT),
  unshowOtherHanging: bit(Store.UNSHOW_OTHER_HANGING),
  unshowOtherPet: bit(Store.UNSHOW_OTHER_PET),
  bagRecyAutoRecycle: bit(Store.BAG_AUTO_RECYLE_OPEN),
  bagRecyAutoAdjust: inverted(Store.BAG_RECYLE_AUTO_ADJUST),
  bagRecyRetainHighScore: inverted(Store.BAG_RECYLE_RETAIN_HIGHER_SCORE),
  bagRecyRetainSuitDefense: inverted(Store.BAG_RECYLE_RETAIN_SUIT_DEFENCE),
  bagRecyRetainSuitRelic: inverted(Store.BAG_RECYLE_RETAIN_SUIT_RELIC),
  elementEquipRetainHighScore: inverted(Store.ELEMENT_EQUIP_RETAIN_HIGH_SCORE),
  elementEquipManChecked: inverted(Store.ELEMENT_EQUIP_MAN_CHECKED),
  elementEquipAutoChecked: bit(Store.ELEMENT_EQUIP_AUTO_CHECKED),
} as const satisfies Record<string, Place>;

/**
 * Numbers aren't clamped on the way. A slot of four bits refuses anything outside 0 to 15 and
 * keeps its old value, while a byte keeps the low eight bits, so a volume of 300 would read as 44.
 */
const NUMBERS = {
  playerInfoShow: number(Store.PLAYER_INFO_SHOW, StoreType.int4),
  hitTipSwitch: number(Store.HIT_TIP_FLY, StoreType.int4),
  priorityTarget: number(Store.PRIORITY_TARGET, StoreType.int4),
  bgMusicVolume: number(Store.BG_MUSIC_SLIDER, StoreType.int8),
  audioEffectVolume: number(Store.BG_AUDIO_SLIDER, StoreType.int8),
  bagRecyQualityChoice: number(Store.BAG_RECYLE_QUALITY_CHOICE, StoreType.int8),
  bagRecyLevelChoice: number(Store.BAG_RECYLE_LEVEL_CHOICE, StoreType.int32),
  SCREEN_UNIT_COUNT: number(Store.SCREEN_UNIT_COUNT, StoreType.int32),
  elementEquipLevelChoice: number(Store.ELEMENT_EQUIP_LEVEL_CHOICE, StoreType.int32),
} as const satisfies Record<string, Place>;

const read = ({ key, type, inverted }: Place): number => {
  const value = Store.getItemServer(key, type);
  // An untouched inverted flag is 0 and reads as 1 - 0 = 1. This works for single bits only, and
  // the tables invert nothing else.
  return inverted ? 1 - value : value;
};
const write = ({ key, type, inverted }: Place, value: number): void =>
  Store.setItemServer(key, inverted ? 1 - value : value, type);

/**
 * Merges with the class below and takes its names from the tables, so a new entry there gets its
 * type and its accessor together.
 */
export interface UserSettings extends Record<keyof typeof SWITCHES, boolean>, Record<keyof typeof NUMBERS, number> {}

/** What the player has chosen. Each setting that is written goes to the server at once. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: its accessors are made below
export class UserSettings {
  getBagRecyDefenceSuit(suit: number): boolean {
    // Suits count from 1: suit 1 is flag 504 and suit 12 is flag 515. Suit 13 would land on 516,
    // the flag for relics.
    return read(inverted(Store.BAG_RECYLE_DEFENCE_SUIT_BEGIN + suit - 1)) === 1;
  }
  setBagRecyDefenceSuit(suit: number, retained: boolean): void {
    write(inverted(Store.BAG_RECYLE_DEFENCE_SUIT_BEGIN + suit - 1), Number(retained));
  }

  // On the device

  /** Kinds of targets, the favourite first. */
  get priorityTargetArr(): number[] {
    const kept = Store.getItem(Store.PRIORITY_TARGET_ARR);
    // A missing text comes back as '' and an empty list counts as missing too. The list is a fresh
    // one on each read, so changing it in place stores nothing; it has to be assigned.
    return Array.isArray(kept) && kept.length ? kept : [1, 2, 3];
  }
  set priorityTargetArr(kinds: number[]) {
    Store.setItem(Store.PRIORITY_TARGET_ARR, kinds);
  }
  /** The opening was shown. */
  get isFirstPlayGame(): boolean {
    const kept = Store.getItem(`${AppConfig.openId}${AppConfig.serverID}isFirstPlayGame`);
    // The setter stores '1' or '0'. The text '0' is truthy, so it needs its own comparison.
    return !!kept && kept !== '0';
  }
  set isFirstPlayGame(played: boolean) {
    Store.setItem(`${AppConfig.openId}${AppConfig.serverID}isFirstPlayGame`, Number(played));
  }
}

// Runs once when the module loads and puts the accessors on the prototype. A class field with one
// of these names would hide its accessor, and writes to it would no longer reach Store.
for (const [name, place] of Object.entries(SWITCHES))
  Object.defineProperty(UserSettings.prototype, name, {
    get: () => read(place) === 1,
    set: (on: boolean) => write(place, Number(on)),
  });
for (const [name, place] of Object.entries(NUMBERS))
  Object.defineProperty(UserSettings.prototype, name, {
    get: () => read(place),
    set: (value: number) => write(place, value),
  });
