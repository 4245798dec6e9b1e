import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { AttrList } from '../../../src/config/struct/cells';
import { inWords } from '../fight/attributes';
import { JEWELLERY_SKILL, RELIC_SKILL } from '../fight/move';
import { EMBER_TRAIT, RELIC_TRAIT, SUIT_TRAIT } from '../fight/traits';
import { stepsOf } from '../journey';
import { table, upTo } from '../table';
import { Attr, attr, defence, ELEMENT_NAMES, health } from '../words';
import { GEAR_ELEMENTS, RELIC_SUITS } from './armour';

// Suits: so many pieces worn together give a bonus, which rises with their quality.

const SUIT_LEVELS = upTo(4);
interface Suit {
  readonly id: number;
  readonly name: string;
  readonly icon?: string;
  /** Pieces for each step, and what it gives at level 1. Each level gives as much again. */
  readonly steps: readonly (readonly [pieces: number, bonus: AttrList])[];
}
const LESSONS: readonly Attr[] = [Attr.aLearnPassiveSkill, Attr.aLearnActiveSkill];
const grown = (bonus: AttrList, level: number): AttrList =>
  bonus.map(({ type, value }) => ({ type, value: LESSONS.includes(type) ? value : value * level }));
const suitRows = ({ id, name, icon = '', steps }: Suit, levels = SUIT_LEVELS): RowOf<'CFG_Suit'>[] =>
  levels.flatMap((lv) =>
    steps.map(([cnt, bonus], i) => ({
      id,
      lv,
      idx: i + 1,
      cnt,
      attr: grown(bonus, lv),
      suit_name: name,
      suit_icon: icon,
    })),
  );

/** Tips only show the first attribute of a step, without its amount: a trait that does nothing else says it in words. */
const wordsId = (suit: number, level: number, step: number): number => 1000 * suit + 10 * level + step;
const explained = (suit: Suit): RowOf<'CFG_Suit'>[] =>
  suitRows(suit).map((row) =>
    LESSONS.includes(row.attr[0]!.type)
      ? row
      : { ...row, attr: [attr(Attr.aLearnPassiveSkill, wordsId(row.id, row.lv, row.idx)), ...row.attr] },
  );

export const DEFENCE_SUITS: readonly Suit[] = [
  { id: 1, name: '晨行者', icon: 'icon_suit_1', steps: steps(attr(Attr.aDamagePower, 100), [health(500)]) },
  { id: 2, name: '守夜人', icon: 'icon_suit_2', steps: steps(attr(Attr.aDamageReduceRate, 100), [defence(60)]) },
  {
    id: 3,
    name: '提灯匠',
    icon: 'icon_suit_3',
    steps: steps(attr(Attr.attrCrit, 100), [attr(Attr.aCritValueRate, 100)]),
  },
  {
    id: 4,
    name: '追风旅团',
    icon: 'icon_suit_4',
    steps: steps(attr(Attr.aMoveSpeedPower, 300), [health(200)]),
  },
];
/** There are three pieces of jewellery. All of them together teach a skill. */
export const JEWELLERY_SUIT: Suit = {
  id: 5,
  name: '星星合唱团',
  icon: 'icon_suit_14',
  steps: [[3, [attr(Attr.aLearnActiveSkill, JEWELLERY_SKILL)]]],
};
/** Two, four and six pieces. */
function steps(first: AttrList[number], second: AttrList): Suit['steps'] {
  return [
    [2, second],
    [4, [first]],
    [6, [attr(Attr.aLearnPassiveSkill, SUIT_TRAIT)]],
  ];
}
/** The bond of soul cards for each damage type: three cards, then six. */
export const SOUL_CARD_SUITS = [21, 22, 23, 24, 25] as const;
const CARDS: readonly number[] = SOUL_CARD_SUITS;
/** The suits of element gear: three, six and nine pieces. */
export const ELEMENT_SUITS = [31, 32, 33, 34, 35] as const;
/** From here on artifacts, three each. */
export const FIRST_ARTIFACT_SUIT = 42;
export const ARTIFACT_SUITS = ['灯塔', '远航', '星夜', '森林', '王座'] as const;
export const GOD_GEAR_SUIT = 101;
export const GOD_GEAR_STEPS = [3, 6, 9, 12] as const;

const rows = [
  ...[...DEFENCE_SUITS, JEWELLERY_SUIT].flatMap(explained),
  ...RELIC_SUITS.slice(1).flatMap(({ id, name }, i) =>
    suitRows({
      id,
      name,
      icon: `icon_suit_${id}`,
      steps: [
        [
          2,
          [
            attr(Attr.aLearnPassiveSkill, RELIC_TRAIT),
            attr(Attr.aLearnActiveSkill, RELIC_SKILL),
            // Only the first of them still glow.
            ...(i ? [] : [attr(Attr.aLearnPassiveSkill, EMBER_TRAIT)]),
          ],
        ],
        [4, [attr(Attr.aDamagePower, 50)]],
      ],
    }),
  ),
  ...SOUL_CARD_SUITS.flatMap((id, i) =>
    explained({
      id,
      name: `${ELEMENT_NAMES[i]}共鸣`,
      steps: [
        [3, [attr(Attr.aPhysicalDamage + i, 50)]],
        [6, [attr(Attr.aTypeSkillDmgAdd1 + i, 100)]],
      ],
    }),
  ),
  ...ELEMENT_SUITS.flatMap((id, i) => {
    const { name, damageType } = GEAR_ELEMENTS[i]!;
    return suitRows(
      {
        id,
        name: `${name}神力`,
        steps: [
          [3, [attr(Attr.aTypeSkillDecCD1 + damageType - 1, 30)]],
          [6, [attr(Attr.aPhysicalDamage + damageType - 1, 30)]],
          [9, [attr(Attr.aTypeSkillDmgAdd1 + damageType - 1, 60)]],
        ],
      },
      // As good as the pieces that make it up.
      upTo(stepsOf('elementGear')),
    );
  }),
  ...ARTIFACT_SUITS.flatMap((name, i) =>
    suitRows({ id: FIRST_ARTIFACT_SUIT + i, name, steps: [[3, [attr(Attr.a2MonDamageAdd, 100)]]] }),
  ),
  ...suitRows(
    {
      id: GOD_GEAR_SUIT,
      name: '灵魂神装',
      // It feeds on whom he strikes.
      steps: GOD_GEAR_STEPS.map((count) => [
        count,
        [attr(Attr.aHitBoss, 10 * count), attr(Attr.attrSuckHp, 2 * count)],
      ]),
    },
    // As good as the stars of the parts that make it up.
    upTo(stepsOf('godGear')),
  ),
];

export const suits = table('CFG_Suit', rows, 'id', 'lv', 'idx');
/** Only the tips of soul cards tell by themselves how many it takes. */
export const SUIT_WORDS = rows.flatMap(({ id, lv, idx, cnt, attr: [first, second] }) => {
  if (first!.value !== wordsId(id, lv, idx)) return [];
  const { name, desc } = inWords(second!);
  return { id: first!.value, name, desc: CARDS.includes(id) ? desc : `${cnt}件：${desc}` };
});
