/*
 * Builds the items and the tables for five systems of growth: runes with their holes, soul cards,
 * elemental gear, gems with their boards, and god gear. Two lists come out, relicItems for the bag
 * items and relics for the rules, and they share the id constants and element order declared
 * before them. Gains, prices and step counts mostly come from the journey, so the length of many
 * tables follows its number of steps. Several tables pack two keys into one id and hand table
 * functions that take them apart again.
 */
import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { GridShape } from '../../../src/config/struct/cells';
import { amount, evenPrice, gainFormulas, gains, price, share, stepsOf } from '../journey';
import { settings, table, upTo } from '../table';
import { Attr, attr, boundDiamonds, ELEMENT_NAMES, fromLevel, item, Prop, some } from '../words';
import { ELEMENT_GEAR, GEAR_ELEMENTS, gearId } from './armour';
import { ELEMENT_SUITS, GOD_GEAR_STEPS, GOD_GEAR_SUIT, SOUL_CARD_SUITS } from './suits';
import { plainItem, THING } from './things';
import { ELEMENTS, GRADES } from './weapons';

const { ItemType } = gameProto.enum_def;

// Runes, soul cards, gear of the elements, gems and the soul's god gear.

const RUNES = [
  { name: '攻击符文', tag: '攻', type: Attr.aAttackAdd },
  { name: '防御符文', tag: '防', type: Attr.aDefenceAdd },
  { name: '生命符文', tag: '命', type: Attr.aMaxHpAdd },
  { name: '暴击符文', tag: '暴', type: Attr.attrCrit, value: 10 },
  { name: '闪避符文', tag: '闪', type: Attr.attrDodge, value: 10 },
  { name: '吸血符文', tag: '吸', type: Attr.attrSuckHp, value: 5 },
  { name: '增伤符文', tag: '伤', type: Attr.aDamagePower, value: 10 },
  { name: '减伤符文', tag: '减', type: Attr.aDamageReduceRate, value: 10 },
  { name: '疾行符文', tag: '疾', type: Attr.aMoveSpeedPower, value: 20 },
  { name: '求知符文', tag: '知', type: Attr.aExpPower, value: 50 },
] as const;
/**
 * The ten runes take 2401 to 2410 in the order of RUNES. The item rows and CFG_FuWen both add the
 * place to this number, so moving a rune within the list changes its id, its type and its pictures
 * together.
 */
const FIRST_RUNE = 2401;
/**
 * Order counts for whoever imports this. In sources.ts the first id, the attack rune, is split
 * from the others because the mystery shop is named as a source for it alone.
 */
export const RUNE_IDS = RUNES.map((_, i) => FIRST_RUNE + i);
/**
 * Holes count from 1 and open ten levels apart, the first at level 30 and the fifth at level 70.
 * The first costs nothing, the others 20 bound star coins times their number, so the fifth costs
 * 100.
 */
const HOLES = upTo(5);
/**
 * Relic kinds run from 10 to 15. The unlock status numbers the holes of all kinds in one run: kind
 * 12, hole 3 gives (12 - 10) * 5 + 3 = 13. Its row id is 1203, from which the two key functions
 * read 12 and 3 again.
 */
const RELICS = upTo(6).map((kind) => kind + 9);

/** Gems fill blocks of a board. From small to large, as the quality rises. */
const SHAPES: readonly GridShape[] = [
  [[1]],
  [[1, 1]],
  [[1, 1, 1]],
  [
    [1, 0],
    [1, 1],
  ],
  [
    [1, 1],
    [1, 1],
  ],
  [
    [0, 1, 0],
    [1, 1, 1],
  ],
  [
    [1, 1, 0],
    [0, 1, 1],
  ],
  [
    [1, 0, 0],
    [1, 1, 1],
  ],
];
/** The rim of each: its picture, turned and stretched. */
const RIMS = [1, 2, 3, 4, 5, 7, -8, 6].map((rim) => [Math.abs(rim), 0, Math.sign(rim), 1]);
/** Shapes that gems of a quality can have. */
const shapesOf = (quality: number) => SHAPES.slice(0, Math.min(SHAPES.length, 2 + quality));
/** Fits any of them into the place of one cell, in which a tip shows it. */
const tipScale = (shape: readonly (readonly number[])[]): number =>
  Math.round(100 / Math.max(shape.length, shape[0]!.length, 1.4)) / 100;
/** A board of 36 cells holds twelve gems. */
const GEM_CELLS = 3;
/**
 * Each element adds its place to this number for its gem. Boards begin ten later, so more than ten
 * elements would make gem and board ids collide.
 */
const FIRST_GEM = 2701;
/**
 * A board has the same place in its run as the gem of its element: 2701 and 2711 belong to the
 * first one. Both items carry that place plus 1 as attsType, the number by which the attribute
 * tables for gems and boards are keyed.
 */
const FIRST_BOARD = 2711;

/**
 * Spreading the string gives one character for each of the twelve pieces. The place of a character
 * sets id and icon_id, so a new one belongs at the end if the existing pieces are to keep theirs.
 */
const GOD_GEAR = [...'冠铠刃盾靴戒链灯书笛镜钟'];
/**
 * The order has to match GEAR_ELEMENTS, since places link the two: the tempering row of a power
 * takes the dust at the same place. That table has one row more, for all damage. No dust stands at
 * its place, so it falls back to soul essence. In the strengthening table the place plus 1 is the
 * id.
 */
const ELEMENT_DUST = [
  THING.elementPhysical,
  THING.elementIce,
  THING.elementFire,
  THING.elementHoly,
  THING.elementDark,
] as const;
/**
 * Stages serve both the gear and what breaking it yields. Colour rises every second stage: stage 1
 * gives 3, stage 2 gives 4, and from stage 14 on it stays at 10. Breaking shares the invasion's
 * dust among the pieces of a round, with half as much again for the first six kinds: a share of 60
 * means 10 for each piece, or 15 under rule 2.
 */
const STAGES = upTo(stepsOf('elementGear'));
/** So many pieces an invasion leaves to each, the rare ones among them. */
export const PIECES_A_ROUND = 6;

/**
 * Every row spreads plainItem first, so that the fields after it win; put last, it would overwrite
 * them with the defaults. Gem and board of an element are made in the same step and therefore
 * alternate in the list, which does no harm because each has an explicit id.
 */
export const relicItems: readonly RowOf<'CFG_Item_Int'>[] = [
  ...RUNES.map(({ name }, i) => ({
    ...plainItem,
    id: FIRST_RUNE + i,
    name,
    type: ItemType.itFuWen,
    icon: `rune_${i + 1}_1`,
    showColor: 3,
    desc: '嵌进遗物的孔里，刻痕就会亮起来。',
    dup: 1,
  })),
  ...ELEMENT_NAMES.flatMap((element, i) => [
    {
      ...plainItem,
      id: FIRST_GEM + i,
      name: `${element}宝石`,
      type: ItemType.itDiamond,
      attsType: i + 1,
      icon: `${i + 1}_1`,
      showColor: 3,
      desc: '放进棋盘，占几格，就亮几格。',
      dup: 1,
    },
    {
      ...plainItem,
      id: FIRST_BOARD + i,
      name: `${element}棋盘`,
      type: ItemType.itChessBoard,
      attsType: i + 1,
      icon: `chessboard_${ELEMENTS[i]}`,
      showColor: 3,
      desc: '同属性的宝石放在上面更亮。',
      dup: 1,
    },
  ]),
  {
    ...plainItem,
    id: 694,
    name: '万能魂卡',
    type: ItemType.itSoulCard1,
    icon: 'soul_card',
    showColor: 6,
    desc: '升星时可以当作任意一张魂卡。',
    // It lies among soul cards, and each counts for itself.
    dup: 1,
  },
];

/**
 * Packed ids can be taken apart only while the lower part stays below its base: levels, stages and
 * holes below 100, attribute types below 1000. A rune with a fixed value gets a formula such as
 * 10*# and a percent sign in its text; one without takes the journey's formula for its type. A
 * soul star rolls between half and one and a half times the planned gain, so 40 becomes 20 to 60.
 * The journey plans gems for a board full of three-cell gems, hence the division by GEM_CELLS,
 * which leaves the value of one cell.
 */
export const relics = [
  table(
    'CFG_FuWen',
    RUNES.map(({ name, tag, type, ...fine }, i) => ({
      id: FIRST_RUNE + i,
      type: i + 1,
      name,
      desc: `${name.slice(0, 2)}+{0}${'value' in fine ? '%' : ''}`,
      tag,
      attrs:
        'value' in fine
          ? [{ type, value: `${fine.value}*#` }]
          : gainFormulas('rune').filter((gain) => gain.type === type),
    })),
  ),
  table(
    'CFG_FuWenIcon',
    RUNES.flatMap((_, i) => GRADES.map((grade) => ({ id: (i + 1) * 100 + grade, icon: `rune_${i + 1}_${grade}` }))),
    ({ id }) => Math.floor(id / 100),
    ({ id }) => id % 100,
  ),
  table(
    'CFG_FuWenUnlock',
    RELICS.flatMap((kind) =>
      HOLES.map((hole) => ({
        id: kind * 100 + hole,
        unlock_conditions: fromLevel(20 + 10 * hole),
        cost: hole === 1 ? [] : [some(Prop.BindStarCoin, 20 * hole)],
        unlock_status: (kind - 10) * HOLES.length + hole,
      })),
    ),
    ({ id }) => Math.floor(id / 100),
    ({ id }) => id % 100,
  ),
  settings('CFG_SoulCardBase', { star_limit: [0, 0, 3, 5, 7, 9, 10, 10, 10, 10], suitIds: SOUL_CARD_SUITS }),
  table(
    'CFG_SoulCardGrid',
    // The first one is free. Without a price nobody could open it.
    upTo(6).map((id) => ({ id, unlock: [boundDiamonds(id > 1 ? 40 * id : 0)] })),
  ),
  table(
    'CFG_SoulCardGridLevel',
    upTo(6).flatMap((id) =>
      upTo(stepsOf('soulSlot')).map((level) => ({
        id,
        level,
        attr: gains('soulSlot', level),
        consumes: price('soulSlot', level),
      })),
    ),
    'id',
    'level',
  ),
  table(
    'CFG_SoulCardStar',
    upTo(stepsOf('soulStar')).map((id) => ({
      id,
      consume: Math.ceil(id / 2),
      consume_item: [...price('soulStar', id), some(Prop.BindStarCoin, 5 * id)],
      attr_cnt: Math.min(gains('soulStar', 1).length, Math.ceil(id / 3)),
      rate: 10000 - 600 * id,
    })),
  ),
  table(
    'CFG_SoulCardStarAttrLib',
    upTo(stepsOf('soulStar')).flatMap((star) =>
      gains('soulStar', star).map(({ type, value }) => ({
        id: star * 1000 + type,
        min: value / 2,
        max: value * 1.5,
      })),
    ),
    ({ id }) => Math.floor(id / 1000),
    ({ id }) => id % 1000,
  ),

  table(
    'CFG_ElementEquip',
    GEAR_ELEMENTS.flatMap(({ power }, element) =>
      ELEMENT_GEAR.flatMap((_, kind) =>
        STAGES.map((stage) => ({
          id: gearId(element, kind),
          stage,
          color: Math.min(10, 3 + Math.floor(stage / 2)),
          on_lv: 55 + 5 * stage,
          // It protects. Strengthened with dust it strikes as well.
          attr: [attr(power, 20 * stage), ...gains('elementGear', stage, ['defence', 'health'])],
        })),
      ),
    ),
    'id',
    'stage',
  ),
  settings('CFG_ElementEquipBase', {
    ele_func_ids: upTo(5).map((element) => FuncId.ElementEquip + element),
    ele_suit_ids: ELEMENT_SUITS,
    ele_suit_num: [3, 6, 9],
    max_temper_lv: 100,
    break_items: ELEMENT_DUST,
  }),
  table(
    'CFG_ElementEquipStrong',
    ELEMENT_DUST.flatMap((dust, i) =>
      upTo(stepsOf('elementGear')).map((level) => ({
        id: i + 1,
        level,
        attr: gains('elementGear', level, ['attack']),
        consume: [item(dust, amount('elementGear', level))],
      })),
    ),
    'id',
    'level',
  ),
  table(
    'CFG_EleEquipTemper',
    // Physical, frost, flame, holy and dark, then chaos, which raises all damage.
    [...GEAR_ELEMENTS.map(({ power }) => power), Attr.aDamagePower].map((type, i) => ({
      id: i + 1,
      attr: [{ type, value: type === Attr.aDamagePower ? '2*#' : '10*#' }],
      consumes: [{ type: Prop.Item, id: ELEMENT_DUST[i] ?? THING.soulEssence, count: '2*lv' }],
    })),
  ),
  table(
    'CFG_ElementEquipBreakIds',
    GEAR_ELEMENTS.flatMap((_, element) =>
      ELEMENT_GEAR.map((_, kind) => ({ id: (element + 1) * 100 + kind + 1, rule_idx: kind < 6 ? 2 : 1 })),
    ),
    ({ id }) => Math.floor(id / 100),
    ({ id }) => id % 100,
  ),
  table(
    'CFG_ElementEquipBreak',
    [1, 2].flatMap((rule) =>
      STAGES.map((stage) => ({
        id: rule * 100 + stage,
        count: Math.round((share('invasion', 'elementDust', stage) / PIECES_A_ROUND) * (rule === 2 ? 1.5 : 1)),
      })),
    ),
    ({ id }) => Math.floor(id / 100),
    ({ id }) => id % 100,
  ),

  table(
    'CFG_DiamondStyle',
    GRADES.flatMap((id) =>
      shapesOf(id).map((style, i) => ({ id, style_id: i + 1, style, frame_obj: RIMS[i]!, scale: tipScale(style) })),
    ),
    'id',
    'style_id',
  ),
  table(
    'CFG_DiamondAttrs',
    upTo(5).flatMap((id) =>
      GRADES.map((quality) => ({
        id,
        quality,
        attr: gains('gem', quality).map(({ type, value }) => ({ type, value: Math.round(value / GEM_CELLS) })),
      })),
    ),
    'id',
    'quality',
  ),
  table(
    'CFG_ChessBoardAttrs',
    upTo(5).flatMap((id) =>
      GRADES.map((quality) => ({
        id,
        quality,
        attr: [attr(Attr.aPhysicsChessBoardRate + id - 1, 100 * quality)],
        tip_desc: `${ELEMENT_NAMES[id - 1]}宝石效果+${quality}%`,
      })),
    ),
    'id',
    'quality',
  ),
  table('CFG_DiamondLib', [{ id: 1 }], 'id', 'id'),
  settings('CFG_DiamondBase', {
    max_combine_count: 20,
    draw_name: ['普通探宝', '高级探宝', '究极探宝'],
    buy_consume: [THING.gemTicket1, THING.gemTicket2, THING.gemTicket3].map((ticket) => [
      item(ticket),
      item(ticket, 10),
    ]),
  }),

  settings('CFG_SoulGodEquipBase', { star_max: stepsOf('godGear'), func_id: 43 }),
  table(
    'CFG_SoulGodEquipItems',
    GOD_GEAR.map((name, i) => ({
      id: i + 1,
      name: `灵魂之${name}`,
      icon_id: i + 1,
      suit_id: GOD_GEAR_SUIT,
      level_consumes: evenPrice('godGear'),
      star_attr: gainFormulas('godGear'),
    })),
  ),
  table(
    'CFG_SoulGodSkill',
    GOD_GEAR_STEPS.map((count, i) => ({
      id: i + 1,
      name: ['初醒', '凝视', '回响', '永燃'][i]!,
      icon: i + 1,
      desc: `激活${count}件灵魂神装后，`,
    })),
  ),
];
