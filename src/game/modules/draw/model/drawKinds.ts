import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import {
  CFG_LotterySys,
  CFG_SkillBase,
  CFG_SkillDrawLibLv,
  CFG_WeaponBook,
} from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { CostEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import { ownNumber } from '../../../../manager/ownNumber';
import { Store } from '../../../../manager/settings/Store';
import { neighbours } from '../../../../neighbours';
import { LotteryType, Misc15 } from '../../../net/protocol/Misc15';
import { Skill5 } from '../../../net/protocol/Skill5';
import { ColorUtils } from '../../../utils/ColorUtils';
import { drawLevel } from './drawLevel';
import { GRAND } from './drawnCard';
import { equipPopups } from './equipPopups';

/** When what happens in a result, in seconds. */
interface Pace {
  readonly turns: readonly number[];
  /** How long after its turn a card shows what it has brought: a common and a rare one. Without them that begins with the turn. */
  readonly bursts?: readonly [common: number, rare: number];
  readonly end: number;
  /** Cards of copies say what they have turned into only now. */
  readonly copies?: number;
}

/** The next card waits for the one before, and longer for one that is worth it. */
const oneByOne =
  (rare: number, last: number, bursts: readonly [number, number]): DrawKind['pace'] =>
  (areRare) => {
    let end = 0;
    const turns = areRare.map((isRare) => {
      const turn = end;
      end += isRare ? rare : 0.35;
      return turn;
    });
    return { turns, bursts, end: end + last };
  };

export interface DrawKind {
  readonly title: string;
  /** What the player does: "领悟1次". */
  readonly verb: string;
  /** What the last draw of a round brings. */
  readonly grand: () => { readonly text: string; readonly quality: number };
  readonly ad: number;
  /** The setting that spares him the animation. */
  readonly skip: number;
  readonly round: () => number;
  /** The hero's number that counts the draws. */
  readonly times: () => number;
  /** Of one draw and of ten. */
  readonly prices: () => readonly (CostEntry | undefined)[];
  /** 0 one draw, 1 ten. An advertisement pays for one. */
  readonly send: (idx: number, isAd: boolean) => void;
  /** So soon after the last tap the next one doesn't count. */
  readonly pauseMs?: number;
  /** Of a result with such cards. */
  readonly pace: (areRare: readonly boolean[]) => Pace;
  /** On its cards, that of plain items. Without it they have their own. */
  readonly itemGrade?: number;
  /** The draws that follow from the result's own buttons. */
  readonly result: `${'SKILL' | 'WEAPON' | 'COLLECTION' | 'ARTIFACT'}_LOTTERY_RESULT_CHANGE`;
  readonly showOdds: () => void;
}

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /** 0 weapons, 1 collectibles, 2 artifacts, 3 pets. */
    [ViewId.COLLECTION_LOTTERY_BOOK_VIEW]: { readonly type: number };
  }
}

type Lottery = Pick<DrawKind, 'title' | 'verb' | 'grand' | 'ad' | 'skip' | 'pace' | 'itemGrade' | 'result'> & {
  readonly round: number;
};
/** The kinds that are drawn alike. They count from 1 in the tables and from 0 elsewhere. */
const lottery = (type: LotteryType, { round, ...rest }: Lottery): DrawKind => {
  const row = () => CFG_LotterySys.getOrNull(type + 1);
  return {
    ...rest,
    round: () => round,
    times: () => row()?.times_record ?? 0,
    prices: () => [row()?.conusmes[0]?.[0], row()?.conusmes[1]?.[0]],
    send(idx, isAd) {
      Misc15.sendWeaponDraw(type + 1, idx, type, isAd);
      if (type === LotteryType.Weapon) equipPopups.hold();
    },
    showOdds: () => App.ViewManager.showDialog(ViewId.COLLECTION_LOTTERY_BOOK_VIEW, { type }),
  };
};

export const DRAWS = {
  skill: {
    title: '技能领悟',
    verb: '领悟',
    /** The best that his level has. */
    grand() {
      const quality = CFG_SkillDrawLibLv.getList()[drawLevel()]?.quality2 ?? 0;
      return { text: `${ColorUtils.getQualityName(quality)}技能`, quality };
    },
    ad: 4,
    skip: Store.SKILL_ANIMATION_SKIP,
    pace: (cards) => ({
      turns: cards.map((_, i) => 1.15 + i * 0.1),
      ...(cards.length > 1 ? { copies: 2.9, end: 4.15 } : { copies: 1.7, end: 2.15 }),
    }),
    round: () => CFG_SkillBase.getOrign()?.bd_times ?? 1,
    times: () => Prop.SkillDrawTimes,
    prices() {
      const [ticket] = CFG_SkillBase.getOrign()?.consumes ?? [];
      return [1, 10].map((count) => ticket && { ...ticket, count });
    },
    send(idx, isAd) {
      AppConfig.lastSkillDrawLv = drawLevel();
      neighbours.SkillInfoManager.noteSkills();
      Skill5.sendSkillDraw(idx, isAd);
    },
    pauseMs: 200,
    result: GameEvent.SKILL_LOTTERY_RESULT_CHANGE,
    showOdds: () => App.ViewManager.show(ViewId.SKILL_PREVIEW_PAGE),
  },
  weapon: lottery(LotteryType.Weapon, {
    title: '武器召唤',
    verb: '召唤',
    grand() {
      const { desc1 = '', id: quality = 0 } = CFG_WeaponBook.getList().at(-1) ?? {};
      return { text: `${desc1}武器`, quality };
    },
    ad: 5,
    skip: Store.WEAPON_DRAW_SKIP,
    pace: oneByOne(1, 0.6, [0, 0.6]),
    round: 50,
    result: GameEvent.WEAPON_LOTTERY_RESULT_CHANGE,
  }),
  collection: lottery(LotteryType.Collection, {
    title: '藏品祈愿',
    verb: '祈愿',
    grand: () => ({ text: '藏品大奖', quality: GRAND }),
    ad: 6,
    skip: Store.COLLECTION_DRAW_SKIP,
    pace: oneByOne(1.5, 1.2, [0.3, 0.9]),
    itemGrade: 2,
    round: 30,
    result: GameEvent.COLLECTION_LOTTERY_RESULT_CHANGE,
  }),
  artifact: lottery(LotteryType.Artifact, {
    title: '神器召唤',
    verb: '召唤',
    grand: () => ({ text: '神器大奖', quality: GRAND }),
    ad: 11,
    skip: Store.ARTIFACT_DRAW_SKIP,
    pace: oneByOne(1.5, 1.2, [0.3, 0.9]),
    round: 50,
    result: GameEvent.ARTIFACT_LOTTERY_RESULT_CHANGE,
  }),
} as const satisfies Record<string, DrawKind>;
export type DrawName = keyof typeof DRAWS;

/** Draws up to the next certain prize, from 1 to the whole round. */
export function drawsLeft({ round, times }: DrawKind): number {
  const drawn = ownNumber(times());
  return round() - (drawn % round());
}
