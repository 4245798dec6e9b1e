// biome-ignore-all format: a hero is read as a few lines

import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { HEROES } from '../../art/world/cast/numbers';
import { skillBook } from '../fight/skills';
import { GIFTS, giftTrait } from '../fight/traits';
import { weaponId } from '../items/weapons';
import { gains, levelOf, price } from '../journey';
import { table } from '../table';
import { Attr, attr, fromLevel } from '../words';

interface Hero {
  readonly name: string;
  readonly figure: keyof typeof HEROES;
  /** What the hero is good at with any weapon: each can hold all of them. */
  readonly tags: readonly [string, string];
  /** Kind of the weapon that suits the hero. */
  readonly weapon: number;
  readonly build: string;
  /** Names of the recommended skills: basic, tactical, core, finishing. */
  readonly skills: readonly [string, string, string, string];
}

/** In the order of their ids, from 1. The first is everybody's own. */
const CAST: readonly Hero[] = [
  {
    name: '骑士·阿灯', figure: 'knight', tags: ['守护', '坚韧'], weapon: 1,
    build: '灯塔守卫', skills: ['灯刃斩', '战吼', '裂地击', '万剑归灯'],
  },
  {
    name: '女巫·雪糯', figure: 'witch', tags: ['冰霜', '控场'], weapon: 3,
    build: '雪夜读书人', skills: ['寒冰矛', '霜环', '冰封球', '暴风雪'],
  },
  {
    name: '狂战士·大吼', figure: 'berserker', tags: ['火焰', '狂怒'], weapon: 4,
    build: '怒火旋风', skills: ['烈焰波', '烈焰冲锋', '焰环', '火山'],
  },
  {
    name: '船长·铁锚', figure: 'captain', tags: ['爆发', '暴击'], weapon: 2,
    build: '全舰齐射', skills: ['火球术', '回旋镖', '火鸟', '陨星'],
  },
  {
    name: '忍者·无声', figure: 'ninja', tags: ['黑暗', '闪避'], weapon: 7,
    build: '影中一刀', skills: ['镰月', '影门', '暗影之握', '月蚀'],
  },
  {
    name: '小龙·喷嚏', figure: 'dragonling', tags: ['火焰', '猎王'], weapon: 17,
    build: '忍不住了', skills: ['火球术', '火焰之地', '火鸟', '火山'],
  },
];
/** With these everybody starts. */
const FIRST_DAY = [attr(Attr.aAttackAdd, 30), attr(Attr.aMaxHpAdd, 1000)];
const COLOURS = ['#EED757', '#5FE0FF'] as const;
/** Numbers of the pictures, which are those of attributes. */
const TAG_PICTURES: Readonly<Record<string, number>> = {
  守护: 29, 坚韧: 2, 冰霜: 15, 控场: 23, 火焰: 14, 狂怒: 1, 爆发: 8, 暴击: 7, 黑暗: 17, 闪避: 9, 猎王: 19,
};

const skillNamed = (name: string): number => {
  const skill = skillBook.find((row) => row.name === name);
  if (!skill) throw new Error(`There is no skill ${name}.`);
  return skill.id;
};

const heroRow = (hero: Hero, i: number): RowOf<'CFG_HeroBaseConfig'> => ({
  id: i + 1,
  name: hero.name,
  head: `head_${HEROES[hero.figure]}`,
  model: HEROES[hero.figure],
  prof: i + 1,
  activeSkills: 401 + i,
  passiveSkills: giftTrait(i),
  skillList: hero.skills.map(skillNamed),
  unlock: i ? fromLevel(levelOf('heroes', i)) : [],
  consumes: i ? price('heroes', i) : [],
  muns: i + 1,
  // Each newcomer brings what one step gives.
  attr: [...(i ? gains('heroes', 1) : FIRST_DAY), attr(GIFTS[i]!.type, GIFTS[i]!.percent * 100)],
  tag: hero.tags.map((txt, place) => ({ txt, pic: `${TAG_PICTURES[txt]}`, color: COLOURS[place]! })),
  weapon: weaponId(hero.weapon, 5),
  groupName: hero.build,
  shadow: 1,
});

/** Whom a weapon suits is told when it's new. */
export function suitTo<Weapon extends { readonly sub_type: number }>(weapon: Weapon): Weapon & Pick<RowOf<'CFG_Item_Int'>, 'WeaponTag'> {
  const i = CAST.findIndex((hero) => hero.weapon === weapon.sub_type);
  if (i < 0) return weapon;
  const { name, tags } = CAST[i]!;
  return { ...weapon, WeaponTag: { id: i + 1, desc1: name, desc2: tags[0], desc3: tags[1] } };
}

export const heroes = [
  table('CFG_HeroBaseConfig', CAST.map(heroRow)),
  table('CFG_HeadIcon', CAST.map((_, i) => ({ id: i + 1, icon: `icon_head_00${i + 1}` }))),
  // Nobody rises above the first grade.
  table(
    'CFG_HeroGrade_Int',
    CAST.map((_, i) => ({ id: i + 1, heroIdentity: i + 1, level: 1, phaseDesc: '', skills: [401 + i], costMaterial: [], levelAttribute: [] })),
  ),
];
