import { App } from '../../../../App';
import { CFG_ElementBossBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { ConditionList } from '../../../../config/struct/cells';

/** What it takes to fight the invaders. */
export const entryConditions = (): ConditionList => [
  { type: Prop.EmblemLevel, value: CFG_ElementBossBase.getOrign()?.emblem_lv ?? 0 },
];

/** When the lord and his guards are back. */
export function nextRefresh(): string {
  const hours = CFG_ElementBossBase.getOrign()?.big_refresh_hours ?? [];
  const next = hours.find((hour) => App.TimeManager.getTimeByDayAndHours(hour) >= 0);
  return next === undefined ? `明日${hours[0] ?? 0}:00刷新` : `${next}:00刷新`;
}

/** The countdown is written for planets that stay three days. */
const THEME_DAYS = 3;
/** Milliseconds until the next planet falls, by the day of the oldest of the servers; 0 where they stay for good. */
export function timeOfTheme(oldest: number): number {
  const { open_day = 0, theme_rotate_days = 0 } = CFG_ElementBossBase.getOrign() ?? {};
  if (!theme_rotate_days) return 0;
  const days = THEME_DAYS - ((oldest - open_day) % theme_rotate_days);
  return App.TimeManager.getDayZeroSecond(App.TimeManager.getOpenDay() + days);
}
