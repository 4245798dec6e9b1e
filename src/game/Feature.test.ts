/*
 * Joins small made-up features with the real shell and checks that the hooks of one record neither
 * repeat nor block those of another. They all report into one list, `heard`, so its final order
 * mirrors the order of the triggers.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../App';
import { GameEvent } from '../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../config/struct/ConditionStd';
import { neighbours } from '../neighbours';
import { entry } from './control/entry';
import { heroRules } from './data/heroRules';
import { join } from './Feature';
import { campaign } from './modules/campaign/campaign';
import { Default0 } from './net/protocol/Default0';
import { shell } from './shell';

test('features join with one record each, and once', () => {
  const heard: string[] = [];
  const note = (what: string) => () => void heard.push(what);
  const broken = (): never => {
    throw new Error('broken');
  };
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const first = {
    receives: { Default0: () => ({ s_heartbeat_10: broken }) },
    follows: { [Prop.CREATURE_HP]: note('hurt') },
  };
  // Camp 2 instead of 0 shows below which record answers for the manager.
  const second = {
    managers: { CampaignMgr: () => ({ ...campaign.managers.CampaignMgr(), camp: 2 }) },
    receives: { Default0: () => ({ s_heartbeat_10: note('message') }) },
    hears: { [GameEvent.CROSS_DAY]: note('event') },
    follows: { [Prop.CREATURE_HP]: note('hurt, too') },
    asksAgain: note('asked again'),
    conditions: { met: { 999: () => true } },
    forgets: { 'GatherController.clear': note('forgotten') },
  };
  join([shell, campaign]);
  expect([neighbours.CampaignMgr.camp, ConditionStd.checkMet({ type: 999 }, {} as never)]).toEqual([0, false]);
  // The second round must replace the first: with the old listeners still on, 'event' and 'asked
  // again' would be heard twice.
  for (let time = 0; time < 2; time++) join([shell, first, second]);
  // Comes before `entry.finish()`, so it must leave no 'asked again'; the same event afterwards
  // leaves one.
  App.EventManager.emitEvent(GameEvent.CREATE_ROLE_SUCCESS);
  entry.finish();
  for (const event of [GameEvent.CROSS_DAY, GameEvent.CREATE_ROLE_SUCCESS] as const) App.EventManager.emitEvent(event);
  // The handler of `first` throws here, yet `second` must still note the message.
  new Default0().handleMessage(0, 10, { tick: 1 });
  heroRules.follow(Prop.CREATURE_HP, 1, 2, {} as never);
  App.clearGameData();
  expect([neighbours.CampaignMgr.camp, ConditionStd.checkMet({ type: 999 }, {} as never)]).toEqual([2, true]);
  expect(heard).toEqual(['event', 'asked again', 'message', 'hurt', 'hurt, too', 'forgotten']);
});
