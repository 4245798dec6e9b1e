import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { RIFT } from '../core/functions';
import { FIRST_CARD } from '../items/privilegeCards';
import { FIRST_RUNE } from '../items/relics';
import { THING } from '../items/things';
import { ELEMENT_NAMES, ELEMENTS, GRADES, gradeAt, WEAPON_KINDS, weaponId, withIron } from '../items/weapons';
import { share, spoils, valueOf, worn } from '../journey';
import { list, settings, table, upTo } from '../table';
import { readTown, things } from '../town/read';
import { Attr, abyssMoney, attr, boundDiamonds, fromLevel, item, Prop, reached, some } from '../words';
import { monsterId } from '../world/monsters';

const { ActorCondition } = gameProto.enum_def;

// The abyss with its bag of odd shapes, the secret realm, training and the rift.

const CHAPTERS = [
  '幽暗森林',
  '倾斜矿道',
  '沉睡沙城',
  '冰封长廊',
  '回声大厅',
  '倒悬图书馆',
  '熔岩花园',
  '月光墓园',
  '龙的客厅',
  '灯塔之底',
] as const;
const NUMERALS = [...'一二三四五六七八九十'];
/** An element that is feared, with its sign. */
export const fearOf = (element: number, who = '') => ({
  icon: `icon_common_0${[17, 16, 15, 18, 19][element]}`,
  desc: `${who}惧怕${ELEMENT_NAMES[element]}`,
});
/** What monsters of a chapter fear. */
const weakness = (i: number) => [fearOf(i % 5, '怪物')];
const depth = upTo(CHAPTERS.length);

const SHAPES = [
  [[1]],
  [[1, 1]],
  [[1], [1]],
  [
    [1, 1],
    [1, 0],
  ],
  [
    [1, 1],
    [1, 1],
  ],
  [[1, 1, 1]],
  [[1], [1], [1]],
] as const;

/** Things of the abyss. Weapons of one kind count down: two equal ones merge into the one before. */
const abyssWeapon = (kind: number, quality: number): number => 100 * kind + 10 - quality;
const BOOSTS = ['神灯', '战记', '战铃', '罗盘', '竖琴'] as const;
const VALUABLES = ['号角', '假面', '水晶球', '水晶权杖', '金酒杯', '花瓶'] as const;

const WAVES = upTo(5);
const boxes = (thing: number) => WAVES.map((wave) => item(thing, 5 * wave));

/** Levels of the hero for each chapter of the abyss and each floor of the realm. */
const CHAPTER = 8;
const FLOOR = 7;
const ARMOUR = worn('armour');
const RIFT_FLOORS = readTown('rift').map((line) => ({ line, id: Number(line.id), level: Number(line.level) }));

export const dungeons = [
  settings('CFG_AbyssBase', {
    max_weapon: 3,
    time_prop: [Prop.AbyssUseTime, Prop.WonderlandUseTime],
    day_seconds: 7200,
    fuben_time: 1200,
    collect_monster: [{ id: monsterId('chest') }],
    time_desc: '每日零点重置',
    ad_attr: [attr(Attr.aAbyssFightGridAdd, 4), attr(Attr.aAbyssSafeGridAdd, 2)],
    auto_funId: FuncId.AbyssHangupReward,
    rate_funId: FuncId.DressUp,
    trigger_suit_list: [0, 1, 2, 3],
  }),
  table(
    'CFG_AbyssLevel',
    depth.map((id) => ({
      id,
      type: CHAPTERS[id - 1]!,
      id_name: `第${NUMERALS[id - 1]}章`,
      condition: fromLevel(CHAPTER * id),
      awards: spoils('abyss', id),
      first_awards: [item(weaponId(1, gradeAt(CHAPTER * id))), boundDiamonds(30 * id)],
      quick_awards: [boundDiamonds(10 * id)],
      desc_obj: weakness(id),
      monster_num: [
        [3, 2],
        [4, 4, 1],
      ],
      quick_time: 300,
      quick_level: id > 1 ? id - 1 : 0,
    })),
  ),
  table(
    'CFG_AbyssGridUnlock',
    [
      [1, 48, 24, Prop.AbyssFightGridAdd],
      [2, 24, 8, Prop.AbyssSafeGridAdd],
    ].flatMap(([id, cells, open, property]) =>
      upTo(cells!).map((idx) => ({
        id: id!,
        idx,
        unlock: idx > open! ? reached(property!, idx - open!) : [],
      })),
    ),
    'id',
    'idx',
  ),
  table(
    'CFG_AbyssItemStyle',
    SHAPES.map((idx, i) => ({ id: i + 1, idx })),
  ),
  table('CFG_AbyssItems', [
    ...WEAPON_KINDS.flatMap(({ name, icon }, i) =>
      GRADES.map((quality) => ({
        id: abyssWeapon(i + 1, quality),
        name,
        desc: '攻击+{0}',
        pic: `abyss_${icon}`,
        type: 1,
        item_id: weaponId(i + 1, quality),
        quality,
        style: (i % SHAPES.length) + 1,
        attr_type: 1,
        attrs: [{ type: Attr.aAttackAdd, v0: 20, v1: 15 }],
        awards: [{ award: [abyssMoney(1)], vvv: 1 }],
        collection: 0,
        quality_add_award: 1,
      })),
    ),
    ...BOOSTS.map((name, i) => ({
      id: 2001 + i,
      name,
      desc: '相邻武器攻击+{0}',
      pic: `abyss_${i + 1}`,
      type: 2,
      style: 1,
      attr_type: 0,
      attrs: [{ type: Attr.aAttackAdd, v0: 30, v1: 0 }],
      awards: [{ award: [abyssMoney(4)], vvv: 1 }],
      collection: 0,
      quality_add_award: 0,
      effect_weapontype: i + 1,
      condition: { type: ActorCondition.emAC_AbyssTakeWeaponCnt, value: 1 },
    })),
    ...VALUABLES.map((name, i) => ({
      id: 2011 + i,
      name,
      desc: '带回去能换不少深渊币',
      pic: `abyss_${i + 6}`,
      type: 3,
      style: (i % SHAPES.length) + 1,
      attr_type: 0,
      awards: [{ award: [abyssMoney(5 * (i + 1))], vvv: 1 }],
      collection: 0,
      quality_add_award: 0,
    })),
    ...upTo(5).map((n) => ({
      id: 2020 + n,
      name: '神秘藏品',
      desc: '回到镇上再慢慢看',
      pic: `abyss_${n + 11}`,
      type: 4,
      style: 5,
      attr_type: 0,
      awards: [{ award: [some(Prop.CollectionPiece1 + 3 * (n - 1), 5)], vvv: 1 }],
      collection: 3 * n - 2,
      quality_add_award: 0,
    })),
  ]),
  table(
    'CFG_AbyssBonds',
    [
      ...ELEMENTS.flatMap((_, i) =>
        upTo(2).map((step) => ({
          id: 1,
          type: i + 1,
          count: step + 1,
          attr: [attr(Attr.aPhysicalDamage + i, 500 * step)],
        })),
      ),
      ...WEAPON_KINDS.flatMap((_, i) =>
        upTo(2).map((step) => ({
          id: 2,
          type: i + 1,
          count: step + 1,
          attr: [attr(Attr.aDmgRateSword + i, 600 * step)],
        })),
      ),
    ],
    'id',
    'type',
    ({ count }) => count - 1,
  ),
  table(
    'CFG_AbyssFund',
    [0, 41, 42].map((rmb, i) => ({ id: i + 1, rmb, gift_flag: Prop.AbyssFund_1 + i })),
  ),
  list(
    'CFG_AbyssFundAwards',
    depth.flatMap((idx) =>
      upTo(3).map((id) => ({
        id,
        idx,
        condition: reached(Prop.AbyssLevel, idx),
        awards: [item(THING.strengthenStone, 10 * id * idx), boundDiamonds(20 * id)],
        show_id: 0,
        exhibition: idx % 5 ? 0 : 1,
        modelNews: idx % 5 ? [] : [3, idx / 5 + 1, 1, 1, 0, 0],
      })),
    ),
  ),
  settings('CFG_AbyssTriggerBase', {
    trigger_suit_list: [0, 1, 2, 3],
    coin_monster_list: [monsterId('mimic'), monsterId('chest')],
    pet_awards_list: boxes(THING.petFood).map((food) => [food]),
    ride_awards_list: boxes(THING.carrot).map((carrots) => [
      carrots,
      ...[THING.saddle, THING.horseshoe, THING.whistle].map((thing) => item(thing)),
    ]),
    // A rune of another kind in each wave, then what opens a place for it.
    rune_awards_list: WAVES.map((wave) => [item(FIRST_RUNE + wave - 1), item(THING.gemDrill)]),
  }),
  table(
    'CFG_AbyssTriggerFuben',
    ['首领', '宝藏', '坐骑', '宠物', '符文'].map((name, i) => ({
      id: i + 1,
      name: `${name}副本`,
      cond: [],
      ad_id: 8,
      itemId: THING.bossPotion,
      itemName: `${name}药水`,
      bgRes: 'bg_potion_1',
      icon: 'icon_potion_1',
    })),
  ),

  table(
    'CFG_WonderlandLevel',
    depth.map((id) => ({
      id,
      id_name: `第${id}层`,
      type: CHAPTERS[id - 1]!,
      bg: `bg_realm_${id}`,
      condition: fromLevel(FLOOR * id),
      awards: [
        ...spoils('realm', id, FLOOR * id),
        ...(id > 7 ? [item(THING.gemTicket2)] : []),
        ...(id > 9 ? [item(THING.gemTicket3)] : []),
      ],
      desc_obj: weakness(id + 1),
      // From the third floor on a card with a privilege for ever.
      first_awards: [boundDiamonds(40 * id), item(THING.skillPage, 2), ...(id > 2 ? [item(FIRST_CARD + id - 3)] : [])],
      quick_awards: [boundDiamonds(15 * id)],
      quick_time: 600,
      quick_level: id > 1 ? id - 1 : 0,
      step_value: [2000, 5000, 8000, 10000],
    })),
  ),
  table(
    'CFG_HangUp',
    depth.map((id) => ({
      id,
      expAward: Math.round(share('idle', 'exp', id)),
      dropItemLevel: ARMOUR.findLast(({ level }) => level <= FLOOR * id)!.level,
    })),
  ),
  settings('CFG_HangUpBase', { initTotalAwardNum: 28800, sys_open_id: FuncId.AbyssHangupReward }),
  table('CFG_HangUpShow', [
    {
      id: 1,
      type: 2,
      propId: Prop.AbyssLevel,
      abyssIndex: 3,
      timeDesc: '+2小时',
      desc: '通关秘境第3层',
      link: FuncId.AbyssNew,
    },
    {
      id: 2,
      type: 2,
      propId: Prop.AbyssLevel,
      abyssIndex: 6,
      timeDesc: '+2小时',
      desc: '通关秘境第6层',
      link: FuncId.AbyssNew,
    },
    {
      id: 3,
      type: 1,
      propId: Prop.AbyssLevel,
      abyssIndex: 1,
      timeDesc: '+4小时',
      desc: '激活月卡',
      link: FuncId.MonthlyCard,
    },
  ]),

  settings('CFG_TeamdungeonBase', {
    func_id: RIFT,
    count: 3,
    help_count: 3,
    replay_time: 15,
    replay_close_time: 3,
    award_item_num: 8,
    rule_desc: '击败每一波怪物，就能翻开奖励卡片。',
  }),
  table(
    'CFG_Teamdungeon',
    RIFT_FLOORS.map(({ id, level, line }) => ({
      id,
      id_name: line.name!,
      condition: fromLevel(level),
      first_awards: withIron(things(line.first!), gradeAt(level)),
      awards_show: withIron(spoils('rift', id), gradeAt(level)).map((entry, i) => (i ? entry : { ...entry, show: 1 })),
      award_lib: id,
      monster_step_num: line.waves!.split(' ').map(Number),
    })),
  ),
  list(
    'CFG_TeamdungeonAward',
    RIFT_FLOORS.flatMap(({ id, level }) =>
      readTown('rift-cards').map((card) => {
        const [thing, count] = card.gives!.split(':');
        const [award] = withIron(things(`${thing}:${valueOf(count!, id)}`), gradeAt(level));
        return { id, idx: Number(card.id), award: award! };
      }),
    ),
  ),
];
