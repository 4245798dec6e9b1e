import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import { ownNumber } from '../../../../manager/ownNumber';

/** How likely a quality is before and after a step. */
export interface Odds {
  readonly quality: number;
  readonly now: number;
  /** Null where nothing follows. */
  readonly next: number | null;
}

const last = (): number => CFG_SkillDrawLibLv.getList().length - 1;

/** How good the player is at drawing skills, from 0. It never goes beyond the table. */
export const drawLevel = (): number => Math.max(0, Math.min(last(), ownNumber(Prop.SkillLibLv)));

const oddsAt = (level: number): CFG_SkillDrawLibLv['desc2'] => CFG_SkillDrawLibLv.getList()[level]?.desc2 ?? [];
const chance = (level: number, quality: number): number =>
  oddsAt(level).find((one) => one.quality === quality)?.desc ?? 0;

/** What can be drawn at a level, and how likely it is at the next one. */
export const oddsOf = (level: number): Odds[] =>
  oddsAt(level).map(({ quality, desc: now }) => ({
    quality,
    now,
    next: level < last() ? chance(level + 1, quality) : null,
  }));

/** What a new level has changed. Some qualities come with it, others go. */
export function risenOdds(level: number): Odds[] {
  const qualities = new Set([level - 1, level].flatMap((one) => oddsAt(one).map(({ quality }) => quality)));
  return [...qualities]
    .sort((a, b) => a - b)
    .map((quality) => ({ quality, now: chance(level - 1, quality), next: chance(level, quality) }));
}

/** After a draw: tells once that it has made the player better at it. */
export function tellDrawLevel(): void {
  const level = drawLevel();
  if (level <= AppConfig.lastSkillDrawLv) return;
  AppConfig.lastSkillDrawLv = level;
  App.ViewManager.show(ViewId.SKILL_UPPREVIEW_PAGE);
}
