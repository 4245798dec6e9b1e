/*
 * Two lookup tables keyed by the kind of a condition: one tests it against the hero or the state
 * of the app, the other gives a text for it. They cover different kinds, so a kind found in one
 * may be absent from the other. Answers are worked out from the current state at each call, and
 * nothing is kept between calls. Those about hours and views go through the two helpers at the
 * end.
 */
import { gameProto } from '#proto';
import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { type Markup, markup } from '../../engine/parts/markup';
import { CFG_Achieve, CFG_Item_Int } from '../autoCFG/ConfigInterface';
import { CFG_PropId_Const } from '../newCfg/core/CFG_PropId_Const';
import { StdItemId } from '../newCfg/items/StdItemId';
import { ViewId } from '../ViewConst';
import type { ConditionAnswer, ConditionName } from './ConditionStd';

const { ActorCondition } = gameProto.enum_def;

/** The views that a condition names by number. 0 is the main screen with nothing over it. */
const VIEWS: readonly (string | null)[] = [
  null,
  ViewId.BOX_BAG_REWARD_VIEW,
  ViewId.SECRET_REALM_VIEW,
  ViewId.EQUIPMENT_STRENGTH_MAIN,
  ViewId.TALENT_VIEW,
  ViewId.HEROMANAGE_VIEW,
  ViewId.SKILL_PAGE,
  ViewId.SKILL_DRAW,
  ViewId.CYCLE_ACT_VIEW,
  ViewId.BOSS_SYS_ACTIVITY_VIEW,
  ViewId.CAMPAIGN_VIEW,
];

/** Kinds that need nothing but the hero, the clock and the open views. */
export const basicAnswers: Readonly<Record<number, ConditionAnswer>> = {
  [ActorCondition.emAC_Level]: ({ value }, hero) => hero.lv >= value,
  [ActorCondition.emAc_LtLevel]: ({ value }, hero) => hero.lv < value,
  [ActorCondition.emAC_Open]: ({ value }) => App.TimeManager.getOpenDay() >= value,
  [ActorCondition.emAC_LtOpenDay]: ({ value }) => App.TimeManager.getOpenDay() < value,
  [ActorCondition.emAC_OpenDay]: ({ value }) => App.TimeManager.getOpenDay() === value,
  [ActorCondition.emAC_GtHours]: ({ value, values }) => hasPassed(value, values),
  [ActorCondition.emAC_LtHours]: ({ value, values }) => !hasPassed(value, values),
  // The value is in 1/10000: 3000 holds at 30% health or less. A maximum of 0 answers no instead
  // of being divided by.
  [ActorCondition.emAc_HpPercent]: ({ value }, hero) => {
    const most = hero.getPropValueAsNumber(CFG_PropId_Const.CREATURE_MAXHP);
    return most > 0 && hero.hp / most <= value / 10000;
  },
  [ActorCondition.emAC_ViewOPen]: ({ value, values }) => isOpen(value, values),
  [ActorCondition.emAC_ReviewBlock]: () => !AppConfig.isPreRelease,
  // Tests bit `value`, counted from 1: a flag of 5 with value 3 gives floor(5 / 4) = 1, which is
  // odd, so it holds. Division also reaches bits above 31, which the 32-bit shift operators would
  // lose.
  [ActorCondition.emAC_PrivilegeById]: ({ value }, hero) =>
    Math.floor(hero.getPropValueAsNumber(CFG_PropId_Const.PrivilegeActiveFlag) / 2 ** (value - 1)) % 2 === 1,
  [ActorCondition.emAC_AbyssLessLv]: ({ value }, hero) =>
    hero.getPropValueAsNumber(CFG_PropId_Const.AbyssLevel) <= value,
  [ActorCondition.emAC_EmbossLevel]: ({ value }, hero) =>
    hero.getPropValueAsNumber(CFG_PropId_Const.EmblemLevel) === value,
  [ActorCondition.emAC_TeamExist]: (_, hero) => hero.getPropValueAsNumber(CFG_PropId_Const.TeamId) > 0,
  [ActorCondition.emAC_GuildExist]: (_, hero) => hero.guildId > 0,
};

export const basicNames: Readonly<Record<number, ConditionName>> = {
  [ActorCondition.emAC_TeamExist]: () => markup`暂无队伍`,
  [ActorCondition.emAC_HasFriendChat]: () => markup`暂无好友私聊`,
  [ActorCondition.emAC_GuildExist]: () => markup`暂无公会`,
  // Without a row for the id the text is empty.
  [ActorCondition.emAC_Achieve]: ({ value = 0 }) => {
    const name = CFG_Achieve.getOrNull(value)?.name;
    return name === undefined ? '' : markup`完成${name}任务开放`;
  },
  // The value is an offset from the first card's item id. Only the first 卡 of the translated name
  // is cut.
  [ActorCondition.emAC_AponsorAct]: ({ value = 0 }) =>
    App.getLan(CFG_Item_Int.getOrNull(StdItemId.privilegeCard + value)?.name ?? '').replace('卡', '') as Markup,
};

/** Whether the clock shows the hour, or the hour and minute, or later. */
function hasPassed(hour: number, time: readonly number[] | undefined): boolean {
  // A list replaces the single hour: [9, 30] means 9:30, or minute 570 of the day. An absent or
  // empty list falls back to the full hour.
  const [hours = hour, minutes = 0] = time ?? [];
  const now = new Date(App.TimeManager.getCurServerMS());
  return now.getHours() * 60 + now.getMinutes() >= hours * 60 + minutes;
}

function isOpen(view: number, parameters: readonly number[] | undefined): boolean {
  if (view === 0) return !App.ViewManager.hasBaseViewOpen();
  const id = VIEWS[view];
  // A number outside the list has no id and counts as closed.
  if (!id || !App.ViewManager.isOpened(id)) return false;
  // Without parameters any opening counts; otherwise one match is enough. Both sides are compared
  // as text, so 7 matches "7".
  return !parameters?.length || parameters.some((one) => String(one) === String(App.ViewManager.getViewParams(id)));
}
