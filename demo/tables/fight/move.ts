import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { CostList } from '../../../src/config/struct/cells';
import type { SkillIcon } from '../../art/look/icons';
import { Prop, some } from '../words';
import { DUELS, DUNGEONS, GROUNDS } from '../world/fubens';
import { type Deeds, perform } from './deeds';

export type Skill = RowOf<'CFG_Skill_Int'>;

export const PHYSICAL = 1;
export const FIRE = 2;
export const ICE = 3;
export const HOLY = 4;
export const DARK = 5;

/** Slots of the skill bar. */
export const BASIC = 1;
export const CORE = 2;
export const TACTICAL = 3;
export const FINISHING = 4;

/** Who has a skill. */
export const NORMAL_ATTACK = 1;
export const OTHERS = 2;
export const BOOK = 3;
export const PET = 9;

/** What relics of a suit teach who wears them. */
export const RELIC_SKILL = 411;
/** What ring, necklace and bracelet of a suit teach together. */
export const JEWELLERY_SKILL = 412;
/** What flies out of relics that still glow, with a blow of whoever wears them. */
export const EMBER_SKILL = 413;
/** How a borrowed soul is thrown. */
export const SOUL_THROW = 151;

/** A movement of the caster: how long it takes and when the blow lands. */
export interface Clip {
  readonly name: string;
  readonly time: number;
  readonly blow: number;
}
/** Where the finishing skill may be used. */
const FINISHES = [...DUNGEONS, ...GROUNDS.filter((ground) => !DUELS.includes(ground))];
/** Those of a hero. */
const CLIPS = {
  attack1: { name: 'attack1', time: 600, blow: 215 },
  attack2: { name: 'attack2', time: 530, blow: 200 },
  attack3: { name: 'attack3', time: 930, blow: 385 },
} as const;

/** The next swing of a weapon waits for so much of this one's clip. */
const SWING = 0.59;
/** No blow keeps a hero longer in his place, or he couldn't leave the ground that lights up. */
const HELD_MS = 280;
/** Swings follow each other so fast that he would hardly hear where he is sent: while he is held, he doesn't. */
const SWING_HELD_MS = 40;

/** What the last picture of a skill takes to fade, in milliseconds. */
const FADING = 1000;

export interface Move {
  readonly name: string;
  readonly icon?: SkillIcon;
  /** {0} is the damage or healing in percent. */
  readonly desc: string;
  readonly percent?: number;
  readonly quality?: number;
  readonly cooldown?: number;
  readonly mana?: number;
  readonly range?: number;
  readonly clip?: keyof typeof CLIPS | Clip;
  /** Before the caster moves. */
  readonly pause?: number;
  /** What is heard of whoever it hits, instead of the sound of its element. */
  readonly hitSound?: string;
  readonly deeds: Deeds;
  readonly more?: Partial<Skill>;
}

export function skill(id: number, damageType: number, slot: number, owner: number, move: Move): Skill {
  const { name, icon = '', desc, percent = 100, quality = 1, cooldown = 0, mana = 0, range = 320, pause = 0 } = move;
  const { clip = 'attack1', more } = move;
  const { time, blow, name: animation } = typeof clip === 'string' ? CLIPS[clip] : clip;
  const isNormal = owner === NORMAL_ATTACK;
  const { ids, end, isShown } = perform(id, damageType, pause + blow, move.deeds, move.hitSound);
  const consume: CostList = mana ? [some(Prop.CREATURE_MP, mana)] : [];
  return {
    id,
    level: 1,
    name,
    icon,
    desc,
    grow_desc: { 1: percent },
    tag: [],
    skillFarType: owner,
    skillSonType: slot,
    attsType: damageType,
    ex_id: 0,
    before_id: 0,
    star: 0,
    skillPiece: 0,
    quality,
    weapon_id: 0,
    consume,
    effectList: ids,
    atkRange: range,
    charge: '',
    chargeEffect: '',
    chargeModel: '',
    chargeAnimationName: '',
    skillAnimationName: animation,
    raiseHandTime: pause,
    actionTime: pause + time,
    skillTime: Math.max(pause + time, end + (isShown ? FADING : 0)),
    disableMoveTime: Math.min(blow, isNormal ? SWING_HELD_MS : HELD_MS),
    cdTime: cooldown,
    fb_cd: 0,
    // After a skill, the blow is enough.
    orSkill: isNormal ? Math.round(time * SWING) : blow,
    orFinish: 0,
    orCd: 0,
    auto_use: 1,
    ignore_denyuse: 0,
    preSelectType: 0,
    replaceIcon: 0,
    stillExcute: 0,
    guide: 0,
    attrs: [],
    fb_use_limit: 0,
    // The finishing skill has to say where it may be used; all others may be used everywhere.
    fuben_limit: slot === FINISHING ? FINISHES : [],
    lockTarget: 0,
    selectPoint: 0,
    passiveDir: 0,
    indicator: { type: 0, val1: 0, val2: 0 },
    indicatorTexture: '',
    hideIcon: 0,
    ...more,
  };
}
