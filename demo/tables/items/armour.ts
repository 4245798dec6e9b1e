// biome-ignore-all format: one kind a line

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { worn as wornAt } from '../journey';
import { table, upTo } from '../table';
import { Attr, attack, attr, coins, defence, ELEMENT_NAMES, fromLevel, health } from '../words';
import { plainItem } from './things';
import { ELEMENTS, GRADES } from './weapons';

const { ItemType } = gameProto.enum_def;
type Item = RowOf<'CFG_Item_Int'>;
type Attrs = (value: number) => Item['staitcAttrs'];

const worn = (id: number, type: number, name: string, icon: string, level: number, more: Partial<Item>): Item => ({
  ...plainItem, id, type, name, icon, showColor: 1, dup: 1, rec: [coins(10 + 5 * level)], conds: fromLevel(level), ...more,
});

// Defence items. Their name and picture follow from kind and colour, their strength from the level of the item.

const tough: Attrs = (value) => [defence(value), health(value * 8)];
const sharp: Attrs = (value) => [attack(value), attr(Attr.attrCrit, 2 * value)];
/** In the order of their numbers, from 1. */
export const ARMOUR_KINDS: readonly { readonly name: string; readonly icon: string; readonly attrs: Attrs }[] = [
  { name: '头盔', icon: 'helmet', attrs: tough },
  { name: '护肩', icon: 'shoulder', attrs: tough },
  { name: '胸甲', icon: 'cuirass', attrs: (value) => [defence(value * 2), health(value * 12)] },
  { name: '手套', icon: 'gloves', attrs: (value) => [attack(value), defence(value)] },
  { name: '护腿', icon: 'leggings', attrs: tough },
  { name: '靴子', icon: 'boots', attrs: (value) => [defence(value), attr(Attr.aMoveSpeedPower, 300)] },
  { name: '戒指', icon: 'ring', attrs: sharp },
  { name: '项链', icon: 'necklace', attrs: sharp },
  { name: '手镯', icon: 'bracelet', attrs: (value) => [attack(value), health(value * 5)] },
];
/** Armour of each step: from which level on it can be worn, and what all nine pieces give together. */
const STEPS = wornAt('armour');
/** Four of the nine pieces give attack, one measure each. */
const measureOf = ({ attack }: (typeof STEPS)[number]): number => attack / 4;
/** A helmet for level 10 is 1211. */
export const armourId = (kind: number, step: number): number => 1200 + 10 * kind + step;

const MADE_OF = ['布缝', '皮革', '青铜', '精铁', '秘银', '黄金', '星铁', '霜晶', '龙鳞', '灯神'] as const;

// Relics. Their name follows from the suit; suit 0 is a relic without one.

export const RELIC_KINDS = ['圣杯', '水晶球', '图腾', '号角', '魔镜', '怀表'] as const;
/** The virtue for which each kind stands. Bag and auction sort by it. */
const VIRTUES = ['坚韧', '智慧', '仁爱', '英勇', '迅捷', '洞察'] as const;
const RELIC_ATTRS: readonly Attrs[] = [
  (value) => [health(value * 12)],
  (value) => [attack(value)],
  (value) => [defence(value)],
  (value) => [attr(Attr.aDamagePower, value * 5)],
  (value) => [attr(Attr.aDamageReduceRate, value * 4)],
  (value) => [attr(Attr.aReduceSkillCDRate, value * 4)],
];
const FIRST_RELIC_KIND = ItemType.itRelic1;
export const relicId = (kind: number, step: number): number => 1300 + 10 * (kind - FIRST_RELIC_KIND) + step;
/** Suits that relics can carry. Each decorates their pictures in its own way, in this order. */
export const RELIC_SUITS = [
  { id: 0, name: '古老的' },
  { id: 11, name: '余烬' },
  { id: 12, name: '潮汐' },
  { id: 13, name: '暮光' },
  { id: 14, name: '王冠' },
  { id: 15, name: '森语' },
  { id: 16, name: '赤心' },
  { id: 17, name: '初雪' },
] as const;

// Soul cards: six for each damage type. All are of one kind, as each fits into every slot.

const CARDS = ['骑士', '女巫', '狂战士', '船长', '忍者', '小龙'] as const;
const cardId = (element: number, slot: number): number => 1400 + 10 * element + slot;
/** All that show the heroes from one place to another, of every element. The first hero is 0; the last is the finest. */
export const soulCardsOf = (first = 0, end?: number): number[] =>
  ELEMENTS.flatMap((_, i) => CARDS.map((_, slot) => cardId(i, slot)).slice(first, end));
const soulCards = ELEMENTS.flatMap((_, i) =>
  CARDS.map((name, slot) =>
    worn(cardId(i, slot), ItemType.itSoulCard1, `${ELEMENT_NAMES[i]}魂卡·${name}`, `souls/${1001 + slot}`, 30, {
      sub_type: Math.min(3, slot + 1), attsType: i + 1, showColor: 3 + slot, staitcAttrs: [attr(Attr.aPhysicalDamage + i, 10 + 5 * slot)], desc: '一张会做梦的卡片，梦里全是战斗。',
    }),
  ),
);

// God gear of the elements: fourteen kinds for each, in another order than the damage types.

export const ELEMENT_GEAR = ['神剑', '神铠', '纹章', '宝珠', '圣杯', '魔典', '头冠', '披肩', '腰带', '护胫', '战靴', '项坠', '指环', '臂环'] as const;
/** Physical, ice, fire, holy, dark. `power` is the attribute that it gives. */
export const GEAR_ELEMENTS = [
  { name: '钢铁', icon: 'physical', damageType: 1, power: Attr.aPhysicalPower },
  { name: '寒霜', icon: 'ice', damageType: 3, power: Attr.aForstPower },
  { name: '炽焰', icon: 'fire', damageType: 2, power: Attr.aFlamePower },
  { name: '圣光', icon: 'holy', damageType: 4, power: Attr.aHolyPower },
  { name: '幽影', icon: 'dark', damageType: 5, power: Attr.aLightPower },
] as const;
/** Element and kind count from 0. */
export const gearId = (element: number, kind: number): number => 3001 + ELEMENT_GEAR.length * element + kind;
const elementGear = GEAR_ELEMENTS.flatMap(({ name, icon, damageType }, element) =>
  ELEMENT_GEAR.map((kind, i) =>
    worn(gearId(element, i), ItemType.itElePhyGodSword + ELEMENT_GEAR.length * element + i, name + kind, `gear/${icon}_${i + 1}`, 60, {
      attsType: damageType, showColor: 6, desc: '集齐一套，元素会听你的话。',
    }),
  ),
);

export const armour: readonly Item[] = [
  ...ARMOUR_KINDS.flatMap(({ name, icon, attrs }, i) =>
    STEPS.map((row, step) =>
      worn(armourId(i + 1, step), i + 1, `${row.level}级${name}`, `${icon}_001`, row.level, {
        show_level: row.level, staitcAttrs: attrs(measureOf(row)), desc: '结实、合身，还有点旅途的味道。',
      }),
    ),
  ),
  ...RELIC_KINDS.flatMap((name, i) =>
    [20, 50].map((level, step) =>
      worn(relicId(FIRST_RELIC_KIND + i, step), FIRST_RELIC_KIND + i, `${level}级${name}`, `relic_${FIRST_RELIC_KIND + i}_0`, level, {
        show_level: level, staitcAttrs: RELIC_ATTRS[i]!(10 + level), desc: '很久以前的旅人留下的东西，仍在低声讲故事。',
      }),
    ),
  ),
  ...soulCards,
  ...elementGear,
];

export const armourNames = [
  table(
    'CFG_DefendName',
    ARMOUR_KINDS.flatMap(({ name, icon }, i) =>
      GRADES.map((quality) => ({ id: i + 1, quality, name: MADE_OF[quality - 1] + name, icon: `${icon}_${String(quality).padStart(3, '0')}` })),
    ),
    'id', 'quality',
  ),
  table(
    'CFG_RelicName',
    upTo(RELIC_KINDS.length).flatMap((kind) =>
      RELIC_SUITS.map((suit, look) => ({
        id: FIRST_RELIC_KIND + kind - 1, suitId: suit.id, name: suit.name + RELIC_KINDS[kind - 1],
        icon: `relic_${FIRST_RELIC_KIND + kind - 1}_${look}`, nameType: VIRTUES[kind - 1]!,
      })),
    ),
    'id', 'suitId',
  ),
];
