import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_EmblemAchieve, CFG_EmblemGroup, CFG_Function } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../../config/struct/cells';
import { ownNumber } from '../../../../manager/ownNumber';
import { TaskStatus } from '../../../control/TaskInfo';
import { UserController } from '../../../control/UserController';
import { NumberUtils } from '../../../utils/NumberUtils';
import { TimerUtil } from '../../../utils/TimerUtil';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';
import type { VoItemData } from '../../bag/model/VoItemData';

const DAY_MS = 86_400_000;
/** Of `BitFlag0`: the last emblem is complete. */
const LAST_TAKEN = 0;

export type EmblemTask = CFG_EmblemAchieve;

/** Emblems count from 1, and lie in the table in their order. */
export const emblemRow = (level: number): CFG_EmblemGroup | null => CFG_EmblemGroup.getList()[level - 1] ?? null;
export const tasksOf = (level: number): readonly EmblemTask[] =>
  CFG_EmblemAchieve.getList().filter(({ id }) => id === level);

/** What comes with an emblem. */
export const functionsOf = (level: number): CFG_Function[] =>
  (emblemRow(level)?.funcIds ?? []).flatMap((id) => CFG_Function.getOrNull(id) ?? []);

export const emblemLevel = (): number => App.acModel?.emblemLv ?? 0;
export const isLadderDone = (): boolean => NumberUtils.getIdxState(ownNumber(Prop.BitFlag0), LAST_TAKEN);

/** What these rewards are, as far as the tables know them. */
export const itemsOf = (rewards: RewardList): VoItemData[] =>
  UserController.getInstance().parseItemList(
    rewards.map((reward) => ({ quality: 0, strong: 0, bind: 0, ...reward }) as gameProto.proto_common.AwardInfo),
  );

/** Its day has come. */
export const isDayOpen = ({ open_day }: CFG_EmblemGroup): boolean => open_day <= App.TimeManager.getOpenDay();
/** "01-08": the day on which an emblem opens. */
export const openingDate = ({ open_day }: CFG_EmblemGroup): string =>
  TimerUtil.dateFormat('MM-dd', App.TimeManager.getOpenServerTime() + DAY_MS * (open_day - 1));

export const statusOf = ({ achieve }: EmblemTask): TaskStatus => AchieveMgr.instance().getAchieveStatus(achieve);
const isFinished = (task: EmblemTask): boolean => statusOf(task) !== TaskStatus.Unfinished;

/** How many tasks of an emblem are done. Of those that the player has passed: all. */
export function finishedTasks(level: number): number {
  const tasks = tasksOf(level);
  return emblemLevel() > level ? tasks.length : tasks.filter(isFinished).length;
}

/** Its prize waits. One without tasks has none to give. */
export function isPrizeDue(level: number): boolean {
  const row = emblemRow(level);
  const tasks = tasksOf(level);
  const isHeld = !!row && isDayOpen(row) && emblemLevel() === level && !isLadderDone();
  return isHeld && tasks.length > 0 && tasks.every(isFinished);
}
