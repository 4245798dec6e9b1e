import { gameProto } from '#proto';
import type { TableName } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import type { CostEntry } from '../../../src/config/struct/cells';
import { gradeAt, withIron } from '../items/weapons';
import { settings, type Table, table } from '../table';
import { ladder } from './ladders';
import { offersOf, tenths } from './offers';
import { readTown, things } from './read';

// The feast of the week. Its six themes have tables of their own, which differ only in what they are about.

const { ActorCondition } = gameProto.enum_def;

/** What a wish can bring, by the word of the theme. */
export const WISHES = {
  Ride: 'CFG_LAD_PrayLib',
  Pet: 'CFG_LAD_PetPrayLib',
  Treasure: 'CFG_LAD_TreasureLib',
  Rune: 'CFG_LAD_RuneLib',
  Diamond: 'CFG_LAD_DiamondPrayLib',
  Artifact: 'CFG_LAD_ArtifactPrayLib',
} as const satisfies Readonly<Record<string, TableName>>;
export type Theme = keyof typeof WISHES;

const TABS = [
  { icon: 'tap_common_ionc_007', red: 'LOOP_ACT_RANK_PAGE' },
  { icon: 'tap_common_ionc_015', red: 'LOOP_ACT_PRAY_PAGE' },
  { icon: 'tap_common_ionc_003', red: '' },
  { icon: 'tap_common_ionc_006', red: 'LOOP_ACT_CONSUME_PAGE' },
  { icon: 'tap_common_ionc_001', red: 'LOOP_ACT_REBATE_PAGE' },
];
/** On the main screen. */
const SIGNS: Readonly<Record<Theme, string>> = {
  Ride: 'mount',
  Pet: 'pet',
  Treasure: 'collection',
  Rune: 'rune',
  Diamond: 'gem',
  Artifact: 'artifact',
};
/** Themes with a figure: the first mount, and a pet. */
const FIGURES: Readonly<Record<string, number>> = { Ride: 1, Pet: 2 };

/** Runes are never used up: they count when somebody finds them. */
const COUNTED = { used: '用掉的', points: '灯会期间用掉一件，就得到它身后的积分。' };
const FOUND = { used: '找到的符文', points: '找到一枚符文、用掉一份圣水，就得到它身后的积分。' };

const BANDS = readTown('ranks');
/** By number, the rows of the table of chances. */
const CHANCES = [...groupBy(readTown('wishes'), ({ shown }) => shown).values()].map((rows) =>
  rows.map(({ id }) => Number(id)),
);

/** How prizes hang around the figure, by their rows in that table: the best ones are larger and have a badge. */
const HANGS: Readonly<Record<string, { scale?: number; bgType: number; big?: number }>> = {
  1: { scale: 0.84, bgType: 5, big: 1 },
  2: { bgType: 3 },
  3: { bgType: 2 },
};

function feast(line: ReturnType<typeof readTown>[number]): readonly Table[] {
  const { id, name = '', text = '' } = line;
  const theme = line.tables as Theme;
  const number = `00${id}`;
  const counts = theme === 'Rune' ? FOUND : COUNTED;
  const functions = line.functions!.split(' ').map(Number);
  const [thing, count] = line.share!.split(':');
  /** A share is what the feast is about. Iron is for the weapons of those who meet it in its week. */
  const gifts = (list: string): CostEntry[] =>
    withIron(
      things(list.replace(/share:(\d+)/g, (_, shares) => `${thing}:${Number(shares) * Number(count)}`)),
      gradeAt(60),
    );

  const steps = (name: string) => ladder(name).map(({ step, at, gives }) => ({ id: step, at, awards: gifts(gives) }));
  const goals = (name: string) => steps(name).map(({ at, ...step }) => ({ ...step, score: at }));
  const bands = (name: string) =>
    BANDS.filter((band) => band.ladder === name).map(({ from, to, least, gives }, i) => ({
      id: i + 1,
      range: [Number(from), Number(to)],
      rank_min_score: Number(least),
      awards: gifts(gives!),
    }));
  const used = things(`${line.used}:1`).map(({ id, type }) => ({ id, type }));
  const wishes = readTown('wishes').map(({ id, gives, chance }) => ({
    id: Number(id),
    award: gifts(gives!)[0]!,
    weight: Number(chance),
  }));

  return [
    table(
      `CFG_LAD_${theme}Res`,
      readTown('feast-tabs').map((tab, i) => ({
        id: i + 1,
        text: tab.text!,
        ...TABS[i]!,
        bg: `bg_cchd_${number}`,
        desc: tab.desc!.replace('{name}', name).replace('{text}', text).replace('{used}', counts.used),
        params: { funId: functions, title: `txt_cchd_${id}` },
        titleBg: `txt_cchd_${number}`,
        resId: FIGURES[theme] ?? 0,
      })),
    ),
    settings(`CFG_LAD_${theme}Base`, {
      act_name: name,
      act_icon: `icon_${SIGNS[theme]}`,
      act_title_bg: `box_cchd_${number}`,
      rank_desc: counts.points,
      rank_item_list_show: things(line.scores!).map(({ count: score, ...one }) => ({ ...one, score })),
      consume_item_list_show: used,
      pray_consume: things('wishPaper:1'),
      pray_awards: gifts(line.bag!),
      pray_award_score: 100,
      act_pray_name: line.wish!,
      act_pray_big_model: FIGURES[theme] ?? 0,
      act_pray_rate_arr: CHANCES,
      show_items: readTown('wishes').map(({ shown }, i) => ({ ...wishes[i]!.award, ...HANGS[shown!] })),
    }),
    table(`CFG_LAD_${theme}Rank`, bands('feast')),
    table(`CFG_LAD_${theme}PrayRank`, bands('feastWish')),
    table(`CFG_LAD_${theme}Reach`, goals('feastScore')),
    table(`CFG_LAD_${theme}PrayReach`, goals('feastWish')),
    table(WISHES[theme], wishes),
    table(
      `CFG_LAD_${theme}Gift`,
      readTown('feast-gifts').map(({ id, title, price, full, limit, card, gives }) => {
        const offer = offersOf('feast').find((one) => one.name === title);
        const amount = Number(price!.split(':')[1]);
        return {
          id: Number(id),
          title: title!,
          bg: `bg_gift_${id}`,
          rmb: Number(offer?.id ?? 0),
          consume: offer ? [] : things(price!),
          old_price: Number(full),
          discount: tenths(amount, Number(full)),
          awards: gifts(gives!),
          // Cards count from 0 there.
          cond: card ? [{ type: ActorCondition.emAC_AponsorAct, value: Number(card) - 1 }] : [],
          count: Number(limit),
        };
      }),
    ),
    table(
      `CFG_LAD_${theme}Consume`,
      // In percent of what somebody of two hours a day uses in a week.
      steps('feastUse').map(({ at, ...step }) => ({
        ...step,
        count: Math.ceil((at * Number(line.week)) / 100),
        funId: functions,
      })),
    ),
    table(
      `CFG_LAD_${theme}Recharge`,
      steps('feastYuan').map(({ at, ...step }) => ({ ...step, money: at, funId: [FuncId.Shop] })),
    ),
  ];
}

export const feasts = readTown('feasts').flatMap(feast);
