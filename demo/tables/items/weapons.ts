// biome-ignore-all format: one kind of weapon a line

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { weaponTrait } from '../fight/buffs';
import { awakenedBy } from '../fight/skills';
import { upTo } from '../table';
import { Attr, attack, attr, fromLevel, Prop, some } from '../words';
import { plainItem } from './things';

const { ItemType, WeaponRangeType } = gameProto.enum_def;
const { WeaponRangeType_Near: NEAR, WeaponRangeType_Mid: MID, WeaponRangeType_Far: FAR } = WeaponRangeType;

export const GRADES = upTo(10);
/** Colours and rarity go by the same ten names everywhere. */
export const GRADE_NAMES = ['普通', '优秀', '精良', '稀有', '史诗', '传说', '神话', '不朽', '永恒', '至臻'] as const;
export const ELEMENT_NAMES = ['物理', '火焰', '寒冰', '神圣', '暗影'] as const;
export const ELEMENTS = ['physical', 'fire', 'ice', 'holy', 'dark'] as const;

interface Kind {
  readonly name: string;
  /** Its pictures are called so. */
  readonly icon: string;
  readonly range: number;
  /** Attack of a weapon, in percent of a sword's. Slow ones hit harder. */
  readonly power: number;
  /** The normal attack, one skill a swing. */
  readonly skills: readonly number[];
  /** Figures in the hero's hand, from plain to precious. Some kinds borrow that of a similar one. */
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
  { name: '棍棒', icon: 'stick', range: MID, power: 95, skills: [122, 121], shapes: [3106010] },
  { name: '匕首', icon: 'dagger', range: NEAR, power: 65, skills: [131], shapes: [3107010] },
  { name: '盾牌', icon: 'shield', range: NEAR, power: 75, skills: [101, 111], shapes: [3105010] },
  { name: '魔石', icon: 'stone', range: FAR, power: 90, skills: [151], shapes: [3109010, 3109020] },
  { name: '机关', icon: 'machine', range: MID, power: 90, skills: [152], shapes: [3109020] },
  { name: '弩', icon: 'crossbow', range: FAR, power: 95, skills: [142], shapes: [3111010], magazine: { shots: 8, reload: 1800 } },
  { name: '弓', icon: 'bow', range: FAR, power: 85, skills: [142], shapes: [3112010, 3112020], magazine: { shots: 15, reload: 1200 } },
  { name: '火炮', icon: 'cannon', range: FAR, power: 150, skills: [143], shapes: [3102010], magazine: { shots: 4, reload: 2600 } },
  { name: '飞剑', icon: 'flyingSword', range: MID, power: 80, skills: [152], shapes: [3101030] },
  { name: '符咒', icon: 'talisman', range: FAR, power: 85, skills: [151], shapes: [3115010] },
  { name: '暗器', icon: 'darts', range: MID, power: 45, skills: [153], shapes: [3107010] },
  { name: '长枪', icon: 'spear', range: MID, power: 105, skills: [121, 121, 122], shapes: [3117010, 3116010] },
];

/** Two grades of each element: what a weapon of the grade is called and when it can be used. */
const FORGED = [
  { name: '旧铁', level: 1 }, { name: '精钢', level: 5 }, { name: '余烬', level: 10 }, { name: '烈焰', level: 20 }, { name: '霜牙', level: 30 },
  { name: '寒月', level: 40 }, { name: '晨光', level: 50 }, { name: '圣辉', level: 60 }, { name: '幽影', level: 70 }, { name: '永夜', level: 80 },
] as const;
const STORIES = [
  '刃上有几处豆大的缺口，但很可靠。', '小镇铁匠的拿手活，擦得能照见脸。', '握在手里，总有一点余温。', '不用生火也能烤棉花糖。', '靠近它，呼出的气会变白。',
  '月亮最圆的夜里锻成。', '天一亮，它就轻轻发光。', '据说曾属于第一位灯火旅人。', '影子比它本身更锋利。', '出鞘时，星星都会安静下来。',
] as const;

/** Attack of a sword, by its grade. Each grade is worth half as much again. */
const ATTACK = [20, 32, 50, 78, 120, 180, 270, 410, 620, 930] as const;

/** A weapon by its kind (from 1) and grade: 1010 is the plainest sword, 1179 the best spear. */
export const weaponId = (kind: number, grade: number): number => 1000 + 10 * kind + grade - 1;

const weapon = (kind: Kind, number: number, grade: number): RowOf<'CFG_Item_Int'> => {
  const element = Math.ceil(grade / 2);
  const { name, level } = FORGED[grade - 1]!;
  const { magazine } = kind;
  return {
    ...plainItem,
    id: weaponId(number, grade),
    name: name + kind.name,
    type: ItemType.itWeapon,
    sub_type: number,
    range_type: kind.range,
    attsType: element,
    icon: `${kind.icon}_${ELEMENTS[element - 1]}`,
    desc: STORIES[grade - 1]!,
    showColor: grade,
    rec: [some(Prop.Coin, 50 * grade ** 2)],
    conds: fromLevel(level),
    staitcAttrs: [
      attack(Math.round((ATTACK[grade - 1]! * kind.power) / 100)),
      ...(grade > 2 ? [attr(Attr.aPhysicalDamage + element - 1, 100 * (grade - 2))] : []),
      ...(magazine ? [attr(Attr.aReloadNums, magazine.shots), attr(Attr.aReloadTimeAdd, magazine.reload)] : []),
    ],
    dup: 1,
    shape: kind.shapes[Math.floor(((grade - 1) * kind.shapes.length) / GRADES.length)]!,
    hand: 1,
    skills: kind.skills,
    skill_ex: awakenedBy(element),
    passiveSkill: grade > 2 ? [weaponTrait(element)] : [],
    offset: { offsetX: 0, offsetY: 0, rotate: 45 },
  };
};

export const weapons = WEAPON_KINDS.flatMap((kind, i) => GRADES.map((grade) => weapon(kind, i + 1, grade)));
