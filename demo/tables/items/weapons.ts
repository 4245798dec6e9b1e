// biome-ignore-all format: one kind of weapon a line

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { CostEntry } from '../../../src/config/struct/cells';
import { ColorUtils } from '../../../src/game/utils/ColorUtils';
import { awakenedBy } from '../fight/skills';
import { weaponTrait } from '../fight/traits';
import { worn } from '../journey';
import { upTo } from '../table';
import { Attr, attack, attr, fromLevel, Prop, some } from '../words';
import { plainItem, THING } from './things';

const { ItemType, WeaponRangeType } = gameProto.enum_def;
const { WeaponRangeType_Near: NEAR, WeaponRangeType_Mid: MID, WeaponRangeType_Far: FAR } = WeaponRangeType;

export const GRADES = upTo(10);
/** Colours and rarity go by the same ten names everywhere. */
export const GRADE_NAMES = GRADES.map(ColorUtils.getQualityName);
export const ELEMENTS = ['physical', 'fire', 'ice', 'holy', 'dark'] as const;

interface Kind {
  readonly name: string;
  /** Its marks are called so. */
  readonly icon: string;
  readonly range: number;
  /** Attack of a weapon, in percent of a sword's. Slow ones hit harder. */
  readonly power: number;
  /** The normal attack, one skill a swing. */
  readonly skills: readonly number[];
  /** Figures in the hero's hand, from plain to precious. In the bag lie pictures of them. */
  readonly shapes: readonly number[];
  readonly magazine?: { readonly shots: number; readonly reload: number };
}

/** In the order of their numbers, from 1. */
export const WEAPON_KINDS: readonly Kind[] = [
  { name: '剑', icon: 'sword', range: NEAR, power: 100, skills: [101, 102, 103], shapes: [3100000, 3101010, 3101030] },
  { name: '火枪', icon: 'gun', range: FAR, power: 80, skills: [141], shapes: [3102010, 3102020], magazine: { shots: 12, reload: 1500 } },
  { name: '法杖', icon: 'staff', range: FAR, power: 85, skills: [151], shapes: [3103010, 3106010] },
  { name: '战斧', icon: 'axe', range: NEAR, power: 125, skills: [103, 111], shapes: [3104010] },
  { name: '战锤', icon: 'hammer', range: NEAR, power: 135, skills: [111], shapes: [3105010] },
  { name: '棍棒', icon: 'stick', range: MID, power: 95, skills: [122, 121], shapes: [3106020] },
  { name: '匕首', icon: 'dagger', range: NEAR, power: 65, skills: [131], shapes: [3107010] },
  { name: '盾牌', icon: 'shield', range: NEAR, power: 75, skills: [101, 111], shapes: [3108010] },
  { name: '魔石', icon: 'stone', range: FAR, power: 90, skills: [151], shapes: [3109010, 3109020] },
  { name: '机关', icon: 'machine', range: MID, power: 90, skills: [152], shapes: [3110010] },
  { name: '弩', icon: 'crossbow', range: FAR, power: 95, skills: [142], shapes: [3111010], magazine: { shots: 8, reload: 1800 } },
  { name: '弓', icon: 'bow', range: FAR, power: 85, skills: [142], shapes: [3112010, 3112020], magazine: { shots: 15, reload: 1200 } },
  { name: '火炮', icon: 'cannon', range: FAR, power: 150, skills: [143], shapes: [3113010], magazine: { shots: 4, reload: 2600 } },
  { name: '飞剑', icon: 'flyingSword', range: MID, power: 80, skills: [152], shapes: [3114010] },
  { name: '符咒', icon: 'talisman', range: FAR, power: 85, skills: [151], shapes: [3115010] },
  { name: '暗器', icon: 'darts', range: MID, power: 45, skills: [153], shapes: [3116020] },
  { name: '长枪', icon: 'spear', range: MID, power: 105, skills: [121, 122], shapes: [3117010, 3116010] },
];

/** What a weapon of a grade is called: two grades of each element. */
const FORGED = ['旧铁', '精钢', '余烬', '烈焰', '霜牙', '寒月', '晨光', '圣辉', '幽影', '永夜'] as const;
/** When a grade can be used, and the attack of its sword. */
const SWORDS = worn('weapon');
/** What a weapon of a grade needs for its stars. */
export const ironOf = (grade: number): number => THING.starIron1 + Math.ceil(grade / 2) - 1;
/** Gives iron of the kind that weapons of a grade need. */
export const withIron = (entries: readonly CostEntry[], grade: number): CostEntry[] =>
  entries.map((entry) => (entry.id === THING.starIron1 ? { ...entry, id: ironOf(grade) } : entry));
/** The best grade that can be used at a level. */
export const gradeAt = (level: number): number => SWORDS.filter((sword) => sword.level <= level).length;
const STORIES = [
  '刃上有几处豆大的缺口，但很可靠。', '小镇铁匠的拿手活，擦得能照见脸。', '握在手里，总有一点余温。', '不用生火也能烤棉花糖。', '靠近它，呼出的气会变白。',
  '月亮最圆的夜里锻成。', '天一亮，它就轻轻发光。', '据说曾属于第一位灯火旅人。', '影子比它本身更锋利。', '出鞘时，星星都会安静下来。',
] as const;

/** A weapon by its kind (from 1) and grade: 1010 is the plainest sword, 1179 the best spear. */
export const weaponId = (kind: number, grade: number): number => 1000 + 10 * kind + grade - 1;

const weapon = (kind: Kind, number: number, grade: number): RowOf<'CFG_Item_Int'> => {
  const element = Math.ceil(grade / 2);
  const sword = SWORDS[grade - 1]!;
  const { magazine, shapes } = kind;
  const shape = shapes[Math.floor(((grade - 1) * shapes.length) / GRADES.length)]!;
  return {
    ...plainItem,
    id: weaponId(number, grade),
    name: FORGED[grade - 1]! + kind.name,
    type: ItemType.itWeapon,
    sub_type: number,
    range_type: kind.range,
    attsType: element,
    icon: `weapon_${shape}`,
    desc: STORIES[grade - 1]!,
    showColor: grade,
    rec: [some(Prop.Coin, 50 * grade ** 2)],
    conds: fromLevel(sword.level),
    staitcAttrs: [
      attack(Math.round((sword.attack * kind.power) / 100)),
      ...(grade > 2 ? [attr(Attr.aPhysicalDamage + element - 1, 50 * (grade - 2))] : []),
      ...(magazine ? [attr(Attr.aReloadNums, magazine.shots), attr(Attr.aReloadTimeAdd, magazine.reload)] : []),
    ],
    dup: 1,
    shape,
    hand: 1,
    skills: kind.skills,
    skill_ex: awakenedBy(element),
    passiveSkill: grade > 2 ? [weaponTrait(element)] : [],
    offset: { offsetX: 0, offsetY: 0, rotate: 45 },
  };
};

export const weapons = WEAPON_KINDS.flatMap((kind, i) => GRADES.map((grade) => weapon(kind, i + 1, grade)));
