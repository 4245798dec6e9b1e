/*
 * Fills the managers with made-up data so that the boss views can be opened without a server. Each
 * example is a function that runs when its view is wanted: it fills the data, mostly replaces the
 * senders that pages wait for, and returns the numbers the view is opened with. Filling again
 * overwrites the same keys, so examples can be opened one after another.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_BossInfo } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { Misc15 } from '../../net/protocol/Misc15';
import { EXAMPLE_PEOPLE } from '../commonComp/examples';
import { BossPos } from './model/BossPos';
import { BossSysMgr } from './model/BossSysMgr';

const { emAC_FinishedQuest } = gameProto.enum_def.ActorCondition;
const HOUR = 3600;
const SOUL = 2;
/** On every second line one is down, and so is the first of those of the soul cards. */
function fill(): void {
  ConditionStd.answer({ met: { [emAC_FinishedQuest]: () => true } });
  const bosses = BossSysMgr.instance;
  const now = App.TimeManager.serverTime;
  const values: readonly (readonly [Prop, number])[] = [
    [Prop.CREATURE_LEVEL, 45],
    [Prop.AllRechargeCount, 120],
    [Prop.LoginDays, 3],
    [Prop.FakeRechargeFlag, 1],
    [Prop.SoulCardBossLeftTimes, 2],
    [Prop.SoulCardBossMaxTimes, 3],
    [Prop.SoulCardBossNextAddTime, now + 2480],
  ];
  // The hero's model must exist by now.
  for (const [property, value] of values) App.acModel!.setPropValue(property, value);
  CFG_BossInfo.getList().forEach(({ id, mid, scene }, i) => {
    scene.forEach((line, number) => {
      // In rows with id SOUL a boss is down on all his lines or on none: rows 1, 4, 7 are up, the
      // others down. Elsewhere just the first line is down.
      const isDown = id === SOUL ? i % 3 !== 1 : number === 0;
      bosses.setBossPos2(BossPos.getKey2(line, mid), new BossPos(mid, line, 0, 0, isDown ? 761 : 0));
    });
  });
  // The last two bosses get no first kill, so that the page can also show a vacant place. The
  // people repeat when there are more bosses than examples.
  bosses.setBossFirstKill({
    list: CFG_BossInfo.getList()
      .slice(0, -2)
      .map(({ mid }, i) => ({
        boss_id: mid,
        is_get: false,
        tick: now - 30 * HOUR,
        actor: { ...EXAMPLE_PEOPLE[i % EXAMPLE_PEOPLE.length]! },
      })),
  });
}

/** Some pages wait for the server's answer: it comes when they ask. */
const answer = (): void =>
  void Object.assign(Misc15, {
    // The event fires within the call itself, so listeners have to be registered before the page
    // asks.
    sendBossPanelInfo: () => App.EventManager.emitEvent(GameEvent.BOSS_SYS_INFO),
    sendGetBossFirstKillData: () => App.EventManager.emitEvent(GameEvent.FIRST_BOSS_KILL_Data_CHANGE),
  });

const opened = (view: readonly number[]) => () => {
  fill();
  answer();
  return view;
};

export const examples: Examples = {
  [ViewId.BOSS_SYS_VIEW]: opened([0]),
  [ViewId.BOSS_SYS_ACTIVITY_VIEW]: opened([1, 0, 4]),
  [`${ViewId.BOSS_SYS_ACTIVITY_VIEW}#welfare` as const]: opened([2]),
  [`${ViewId.BOSS_SYS_ACTIVITY_VIEW}#emblem` as const]: opened([0]),
  [ViewId.BOSS_SYS_PRIVILEGE_VIEW]: () => {
    fill();
    return undefined;
  },
  [`${ViewId.BOSS_SYS_VIEW}#soul` as const]: opened([1, 0, 1]),
};
