import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { TITLES } from '../../art/look/titles';
import { HEROES } from '../../art/world/cast/numbers';
import { plainItem } from '../items/things';
import { weaponId } from '../items/weapons';
import { gains, price, stepsOf } from '../journey';
import { list, table, upTo } from '../table';

// What heroes, their weapons and their company can look like, and titles.

export const ENGINE = 58;
const DRESS: readonly Omit<RowOf<'CFG_DressUp'>, 'show_tag' | 'skill_icon' | 'skill_name' | 'desc'>[] = [
  // The plain look of a hero has the hero's id.
  ...(['knight', 'witch', 'berserker', 'captain', 'ninja', 'dragonling'] as const).map((figure, i) => ({
    id: i + 1,
    type: 1,
    owner: i + 1,
    icon: `hero_${figure}`,
    name: ['骑士', '女巫', '狂战士', '船长', '忍者', '小龙'][i]!,
    quality: 2,
    model: HEROES[figure],
  })),
  ...(['knight', 'witch'] as const).flatMap((hero, i) =>
    (['festive', 'dark', 'golden', 'playful'] as const).map((look, n) => ({
      id: 11 + 10 * i + n,
      type: 1,
      owner: i + 1,
      icon: `skin_${hero}_${look}`,
      name: `${['节日', '暗夜', '黄金', '顽皮'][n]}${['骑士', '女巫'][i]}`,
      quality: 4 + n,
      model: HEROES[`${hero}_${look}`],
    })),
  ),
  // For the swords and bows of those who can dress up.
  ...[4, 5, 6].flatMap((grade, i) => [
    {
      id: 31 + 2 * i,
      type: 2,
      owner: weaponId(1, grade),
      icon: 'looks/rose',
      name: '带刺玫瑰',
      quality: grade,
      model: 3101020,
    },
    {
      id: 32 + 2 * i,
      type: 2,
      owner: weaponId(12, grade),
      icon: 'looks/firebird',
      name: '火鸟长弓',
      quality: grade + 1,
      model: 3112020,
    },
  ]),
  ...TITLES.slice(0, 8).map((name, i) => ({
    id: (i < 5 ? 41 : 42) + i,
    type: 4,
    owner: 0,
    icon: `looks/title_${i + 1}`,
    name,
    quality: 2 + i,
    model: i + 1,
  })),
  // These find something where a monster falls.
  ...['小灯笼', '星星伙伴', '彩翼蝶'].map((name, i) => ({
    id: 55 + i,
    type: 3,
    owner: 0,
    icon: `looks/${['lantern', 'starlet', 'butterfly'][i]}`,
    name,
    quality: 5 + i,
    model: i + 1,
  })),
  // Walks through the secret realm by itself. The month card brings it.
  { id: ENGINE, type: 3, owner: 0, icon: 'lantern_walking', name: '永动机', quality: 6, model: 1 },
  // These help with recycling: the first does it by itself, the others make it pay more.
  { id: 46, type: 3, owner: 0, icon: 'looks/collector', name: '拾荒小灯', quality: 6, model: 1 },
  { id: 60, type: 4, owner: 0, icon: 'looks/title_9', name: TITLES[8]!, quality: 6, model: 9 },
  { id: 61, type: 4, owner: 0, icon: 'looks/title_10', name: TITLES[9]!, quality: 7, model: 10 },
];

/** What each of them can do besides. */
const DRESS_SKILLS: Readonly<Record<number, readonly [name: string, desc: string]>> = {
  46: ['自动拾荒', '不想要的装备<color=#eed757>自动回收</color>，行囊总有空位'],
  55: ['金光点点', '秘境收获可选<color=#eed757>两倍</color>，每击败一个怪物，多捡到<color=#eed757>5%</color>的金币'],
  56: ['星光引路', '秘境收获可选<color=#eed757>三倍</color>，每击败一个首领，多捡到<color=#eed757>2</color>个绑定星币'],
  57: ['花间寻宝', '每击败一个首领，多捡到<color=#eed757>1</color>个绑定钻石'],
  60: ['旧甲行家', '回收防具的收获增加<color=#eed757>50%</color>'],
  61: ['遗物行家', '回收遗物的收获<color=#eed757>翻倍</color>'],
};
/** They help with recycling and in the secret realm, and are offered there, each by an item that stands for it. */
const OFFERED = [46, 60, 61, 55, 56];
const FIRST_ITEM = 2801;
export const itemOfLook = (look: number): number => FIRST_ITEM + OFFERED.indexOf(look);
export const lookItems = OFFERED.map((look): RowOf<'CFG_Item_Int'> => {
  const { id, name, icon, quality } = DRESS.find((row) => row.id === look)!;
  return { ...plainItem, id: itemOfLook(id), name, icon, showColor: quality, desc: DRESS_SKILLS[id]![1] };
});
/** Its pictures begin here. */
const FIRST_DRESS_SKILL = 2000;

const DRESS_STARS = 5;
/** Heroes come in their own clothes. These are worth something only from the second star on. */
const isOwn = ({ id, owner }: { readonly id: number; readonly owner: number }): boolean => id === owner;
/** The best titles. */
const MOVING_TITLES = [7, 8];

export const looks = [
  table(
    'CFG_DressUp',
    DRESS.map((row) => ({
      ...row,
      show_tag: row.type !== 4 ? 0 : MOVING_TITLES.includes(row.model) ? 1 : 2,
      skill_icon: DRESS_SKILLS[row.id] ? FIRST_DRESS_SKILL + row.id : 0,
      skill_name: DRESS_SKILLS[row.id]?.[0] ?? '',
      desc: DRESS_SKILLS[row.id]?.[1] ?? '换个样子，心情也会不一样。',
    })),
  ),
  list(
    'CFG_DressUpStar',
    DRESS.flatMap((row) =>
      upTo(DRESS_STARS).map((lv) => ({
        id: row.id,
        lv,
        // Whoever collects the cheapest first pays what the journey asks for. What a hero brings along isn't for sale.
        consume:
          isOwn(row) && lv === 1 ? [] : price('dressUp', (stepsOf('dressUp') / DRESS_STARS) * (lv - 1) + row.quality),
        attr: gains('dressUp', isOwn(row) ? lv - 1 : lv),
      })),
    ),
  ),
];
