import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { amount, gains, partsOf, price, stepsOf, valueOf, worn } from '../journey';
import { settings, table, upTo } from '../table';
import { readTown } from '../town/read';
import { Attr, attr, coins, fromLevel, item, Prop, some } from '../words';
import { RELIC_SUITS } from './armour';
import { DEFENCE_SUITS, JEWELLERY_SUIT, suits } from './suits';
import { IRON_PILE, THING } from './things';
import { GRADE_NAMES, GRADES, ironOf, WEAPON_KINDS, weaponId } from './weapons';

// How worn things come to their attributes and grow stronger.

/** Colours from the third on come in three tiers. A grade is a colour with its tier. */
const QUALITIES = GRADES.flatMap((color) => (color < 3 ? [0] : [1, 2, 3]).map((tier) => ({ color, tier })));
const DEFENCE_KINDS = upTo(9);
/** Up to this one they are armour, then jewellery. */
const ARMOUR = 6;
const RELIC_KINDS = upTo(6).map((kind) => kind + 9);
const KINDS = [...DEFENCE_KINDS, ...RELIC_KINDS];

const [ROLL] = worn('roll');
/** What skill and luck add on top: a few percent, so that the sum of all stays small beside the attack. */
const FINE_ROLLS = [
  [Attr.attrCrit, 4],
  [Attr.aCritValueRate, 8],
  [Attr.attrDodge, 3],
  [Attr.attrSuckHp, 2],
  [Attr.aDamagePower, 3],
  [Attr.aDamageReduceRate, 3],
] as const;
/** Random attributes of defence items and relics, with the highest roll at the lowest quality. */
const ROLLS = [
  [Attr.aAttackAdd, ROLL!.attack],
  [Attr.aDefenceAdd, ROLL!.defence],
  [Attr.aMaxHpAdd, ROLL!.health],
  ...FINE_ROLLS,
] as const;
/** Groups in which the attributes of an item are shown. */
const GROUPS = [1, 2];

const weapon = (grade: number, kind = 1) => item(weaponId(kind, grade));
const STARS = upTo(stepsOf('weaponStar'));
/** A blessing fails now and then. The journey counts what it takes in the end. */
const TRIES = 1.8;

/** What a draw of weapons brings. The last tier also comes for certain after so many draws. */
const WEAPON_TIERS: readonly RowOf<'CFG_WeaponBook'>[] = [
  {
    id: 4,
    desc1: GRADE_NAMES[3]!,
    desc2: '60',
    item: [1, 2, 3, 4].map((kind) => ({ ...weapon(4, kind), book: 15000 })),
  },
  {
    id: 5,
    desc1: GRADE_NAMES[4]!,
    desc2: '30',
    item: [5, 6, 7, 9].map((kind) => ({ ...weapon(5, kind), book: 7500 })),
  },
  {
    id: 6,
    desc1: GRADE_NAMES[5]!,
    desc2: '7.9',
    item: [11, 12, 17].map((kind) => ({ ...weapon(6, kind), book: 2633 })),
  },
  { id: 10, desc1: GRADE_NAMES[9]!, desc2: '0.1', item: [1, 12].map((kind) => ({ ...weapon(10, kind), book: 50 })) },
  { id: 7, desc1: GRADE_NAMES[6]!, desc2: '2', item: [14, 15].map((kind) => ({ ...weapon(7, kind), book: 1000 })) },
];

export const equipment = [
  table(
    'CFG_EquipQualityAttr',
    QUALITIES.map(({ color, tier }, i) => ({
      id: i + 1,
      color,
      class: tier,
      suit_level: Math.max(1, Math.ceil((color - 2) / 2)),
      // Worth a few levels, never more than the piece itself.
      suit_score: 5 * color,
    })),
  ),
  table(
    'CFG_EquipRandomAttr',
    GROUPS.flatMap((group) =>
      QUALITIES.flatMap((_, i) =>
        ROLLS.map(([type, most]) => ({
          id: group * 1e6 + (i + 1) * 1000 + type,
          min: Math.ceil(most * (i + 1) * 0.4),
          max: most * (i + 1),
        })),
      ),
    ),
    ({ id }) => Math.floor(id / 1e6),
    ({ id }) => Math.floor(id / 1000) % 1000,
    ({ id }) => id % 1000,
  ),
  table('CFG_EquipRandomSuit', [
    ...DEFENCE_KINDS.map((id) => ({
      id,
      suits: id > ARMOUR ? [JEWELLERY_SUIT.id] : DEFENCE_SUITS.map((suit) => suit.id),
    })),
    ...RELIC_KINDS.map((id) => ({ id, suits: RELIC_SUITS.slice(1).map((suit) => suit.id) })),
  ]),
  table(
    'CFG_EquipRecycle',
    KINDS.flatMap((id) =>
      QUALITIES.map(({ color }, i) => ({
        id,
        quality: i + 1,
        awards: [coins(20 * (i + 1)), ...(color > 3 ? [item(THING.strengthenStone, color - 3)] : [])],
      })),
    ),
    'id',
    'quality',
  ),
  table(
    'CFG_AutoRecycleSet',
    [20, 40, 60, 80, 100].map((last, i) => ({
      id: i + 1,
      lv_range: [last - 19, last],
      // What is better than what he wears stays anyway.
      level: last,
      quality: i + 2,
    })),
  ),
  suits,
  table(
    'CFG_WeaponAttrType',
    upTo(5).map((id) => ({ id, weaponSubType: WEAPON_KINDS.map((_, i) => i + 1) })),
  ),
  settings('CFG_EquipBase', {
    weapon_material: GRADES.map(ironOf),
    // What falls outside is a snack, what is drawn for a ticket is a meal.
    weapon_eat_exp: GRADES.map((grade) => 2 * 3 ** (grade - 1)),
    weapon_quality: 3,
    awake_star_limit: [3, 5, 7, 9],
  }),
  table(
    'CFG_EquipStrongAttr',
    (['weaponStrength', 'armourStrength'] as const).flatMap((system, i) =>
      upTo(stepsOf(system)).map((level) => {
        const [stones, money] = price(system, level);
        return {
          id: i + 1,
          level,
          attr: gains(system, level),
          count: stones!.count,
          consume: { type: money!.type, count: money!.count },
        };
      }),
    ),
    'id',
    'level',
  ),
  // The band ends where the finer stone is needed.
  table(
    'CFG_EquipStrongConsume',
    [41, 102].map((vvv, i) => ({
      id: i + 1,
      vvv,
      item_id: Object.fromEntries([0, ...DEFENCE_KINDS].map((kind) => [kind, THING.strengthenStone + i])),
    })),
  ),
  table(
    'CFG_EquipWeaponRefined',
    upTo(stepsOf('weaponRefine')).map((id) => ({
      id,
      exp: upTo(id).reduce((sum, level) => sum + amount('weaponRefine', level), 0),
      star_limit: Math.floor((id - 1) / 3),
      attr: [...gains('weaponRefine', id), attr(Attr.aDamagePower, 10 * id)],
    })),
  ),
  table(
    'CFG_EquipWeaponStar',
    STARS.map((id) => ({
      id,
      material_cnt: Math.ceil(amount('weaponStar', id) / IRON_PILE),
      attr_cnt: Math.ceil(id / 3),
    })),
  ),
  table(
    'CFG_EquipWeaponStarAttr',
    upTo(5).flatMap((id) =>
      STARS.map((star) => ({
        id,
        star,
        attr: [
          ...gains('weaponStar', star).map(({ type, value }) => ({ type, v0: value, v1: 0 })),
          // Locked up to the fourth star.
          { type: Attr.aPhysicalDamage + id - 1, v0: star > 4 ? 20 * (star - 4) : 0, v1: star > 4 ? 5 : 0 },
        ],
      })),
    ),
    'id',
    'star',
  ),
  table(
    'CFG_EquipWeaponStarRandom',
    STARS.flatMap((star) =>
      FINE_ROLLS.map(([type, most]) => ({
        id: star * 1000 + type,
        min: Math.ceil(most * star * 0.5),
        max: most * star * 2,
      })),
    ),
    ({ id }) => Math.floor(id / 1000),
    ({ id }) => id % 1000,
  ),
  table(
    'CFG_EquipRelicBless',
    upTo(stepsOf('relicBless')).map((id) => ({
      id,
      attr: gains('relicBless', id),
      consume: price('relicBless', id).map((entry) => ({ ...entry, count: Math.round(entry.count / TRIES) })),
      result: [
        { type: 1, value: 1, prob: 80 - 4 * id },
        { type: 1, value: 0, prob: 15 + 3 * id },
        { type: 1, value: -1, prob: 5 },
        { type: 2, value: 0, prob: id },
      ],
      lv_protect: id > 3 ? [item(THING.protectCharm)] : [],
      item_protect: id > 6 ? [item(THING.protectCharm, 2)] : [],
      exchange: [coins(1000 * id)],
    })),
  ),
  table('CFG_WeaponBook', WEAPON_TIERS, (tier) => WEAPON_TIERS.indexOf(tier) + 1),
  settings('CFG_AuctionBase', {
    cnt_limit: 10,
    min_quality: 4,
    min_blessing: 3,
    money_type: [Prop.StarCoin, Prop.Doamin],
    follow_level: [20, 40, 60, 80, 100],
    relicbless: [0, 1, 2, 3, 4, 5],
    record_msg: '交易记录保留7天。',
  }),
  table(
    'CFG_AuctionFollow',
    upTo(100).map((id) => ({
      id,
      recommend: [Math.max(20, 20 * Math.floor(id / 20) - 20), 20 * Math.floor(id / 20) + 20],
    })),
  ),
  // What each part of a relic adds to its price: level, quality, blessing, suit.
  table(
    'CFG_AuctionPrice',
    readTown('auction').flatMap(({ row, value, starCoin, diamond }) =>
      value!.split(' ').map((text) => {
        const step = Number(text);
        return { id: valueOf(row!, step), price: [valueOf(starCoin!, step), valueOf(diamond!, step)] };
      }),
    ),
  ),
  table(
    'CFG_MaterialMerge',
    [
      ...(['fineStone', 'starIron2', 'starIron3', 'starIron4', 'starIron5'] as const).map((made, i) => ({
        id: 1,
        idx: i + 1,
        name1: '锻造材料',
        name2: ['精炼强化石', '星铁块', '星铁锭', '星铁之心', '永恒星铁'][i]!,
        awards: [item(THING[made])],
        consumes: i ? [item(THING[made] - 1, 5), coins(200 * (i + 1))] : partsOf('fineStone'),
        prop: 10000,
        condition: [],
      })),
      {
        id: 2,
        idx: 1,
        name1: '炼金',
        name2: '红药水',
        awards: [item(THING.redPotion, 2)],
        consumes: [item(THING.bellflower, 3), item(THING.mushroom, 1), coins(20)],
        prop: 10000,
        condition: [],
      },
      {
        id: 2,
        idx: 2,
        name1: '炼金',
        name2: '生命灵药',
        awards: [item(THING.elixir)],
        consumes: [item(THING.lampfern, 5)],
        prop: 10000,
        condition: fromLevel(43),
      },
      {
        id: 2,
        idx: 3,
        name1: '炼金',
        name2: '天池灵药',
        awards: [item(THING.elixir, 2)],
        consumes: [item(THING.lotus, 5)],
        prop: 10000,
        condition: fromLevel(56),
      },
    ],
    'id',
    'idx',
  ),
  table('CFG_MaterialMergeRedType', [
    { id: 1, redType: 'COMBINE_GROUP_1' },
    { id: 2, redType: 'COMBINE_GROUP_2' },
  ]),
];

/** What a bag holds, by its number: one more than the bag type. */
export const bags = [
  table('CFG_Bag', [
    ...(
      [
        [1, Prop.Bag1Add],
        [2, Prop.Bag2Add],
        [3, Prop.Bag3Add],
        [4, Prop.Bag4Add],
        [5, Prop.Bag5Add],
        [7, Prop.Bag6Add],
      ] as const
    ).map(([id, cnt_prop]) => ({ id, default: 60, max: 200, cnt_prop, consume: [some(Prop.BindDomain, 5)] })),
    // Nobody buys room in these.
    ...[8, 9, 11, 12, 13, 14, 15].map((id) => ({ id, default: 300, max: 300, cnt_prop: Prop.Bag4Add, consume: [] })),
  ]),
];
