/*
 * Runs the main story against small tables, a real property model and a socket that merely notes
 * the names of messages. Quests and achievements are pushed as the server would do it, and after
 * each push the tests compare the tracker's text, the state of TaskMgr and the requests sent. Two
 * more tests cover asking for an award once and the conditions that read an achievement's flag.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { EventManager } from '../../../manager/event/EventManager';
import type { UserController } from '../../../manager/Player';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { TaskMgr } from '../../data/TaskMgr';
import { join } from '../../Feature';
import { achieve } from '../achieve/achieve';
import { AchieveMgr } from '../achieve/model/AchieveMgr';
import { receiveAchievements } from '../achieve/model/receiveAchievements';
import { goOn } from './model/goOn';
import { describe, followStory } from './model/story';

const [GUARD, SMITH] = [3, 4];
/**
 * These must equal the values of TaskAcceptType, since they are compared with what followStory
 * writes into TaskMgr.
 */
const [AUTO, NPC, CLICK] = [1, 2, 3];
/**
 * Quest 3 has achievement 13 and is followed by quest 4. The columns come last, so they can
 * replace these defaults, as quest 6 does with its next.
 */
const quest = (id: number, columns: object) => ({ id, achieve: 10 + id, next: id + 1, condition: [], ...columns });
// Each quest stands for another way through the story: persons at both ends, fully automatic, a
// level to reach, a tap to accept, a tap to hand in, and the end of the chain.
testTables({
  CFG_Quest: {
    1: quest(1, { npcId: GUARD, canAcceptDesc: '去找铁帽', commitNpc: SMITH, commitDesc: '去找叮当', showProgress: 1 }),
    2: quest(2, { autoAccept: 1, autoCommit: 1 }),
    3: quest(3, { npcId: GUARD, canAcceptDesc: '去找铁帽', autoCommit: 1, condition: [{ type: 0, value: 5 }] }),
    4: quest(4, { canAcceptDesc: '点一下', commitDesc: '好了', autoAccept: 0 }),
    5: quest(5, { autoAccept: 1, commitDesc: '好了' }),
    6: quest(6, { autoAccept: 1, commitDesc: '好了', next: 0 }),
  },
  CFG_Achieve: Object.fromEntries(
    [11, 12, 13, 14, 15, 16].map((id) => [id, { id, name: `${id}`, desc: `目标${id}`, count: 5 }]),
  ),
});
// Texts become their key and values, so the level gate reads "limit_level_tips 5" whatever the
// language tables hold.
vi.spyOn(App, 'getLanCustom').mockImplementation((key, values) => `${key} ${values}` as never);

const hero = new ActorPropertyModel();
hero.setHandler('7');
const events = new EventManager();
let sent: string[] = [];
App.register({
  EventManager: () => events,
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
  // Only the class name of a message is kept; that is enough to tell accepting from asking for an
  // award.
  Socket: () => ({ sendBinaryMessage: (message: object) => sent.push(message.constructor.name) }) as never,
});
join([achieve]);

const manager = AchieveMgr.instance();
let receive = receiveAchievements();
/**
 * In the story below, flag 0 is a task that runs, 1 one whose award waits and 3 one whose award is
 * taken.
 */
const push = (id: number, count: number, flag: number): void =>
  receive.s_achieve_list_push_1!(
    gameProto.s_achieve_list_push_1.toObject(new gameProto.s_achieve_list_push_1({ list: [{ id, count, flag }] }), {
      defaults: true,
    }) as never,
  );
const hold = (id: number): void => hero.setPropValue(Prop.QuestId, id);

beforeEach(() => {
  hold(0);
  hero.setPropValue(Prop.CREATURE_LEVEL, 1);
  hero.setPropValue(Prop.CREATURE_HP, 10);
  manager.leave();
  receive = receiveAchievements();
  // Emptied last, so that nothing sent during the reset counts in the test.
  sent = [];
});

test('the story goes from person to person, by itself or at a tap, and waits for levels', () => {
  const step = () => {
    const now = followStory();
    const { curTask, acceptType, commitType } = TaskMgr.instance;
    // The splice empties the list, so each result holds just the requests made since the one
    // before.
    return [now && describe(now), curTask, acceptType, commitType, sent.splice(0).join(' ')];
  };
  const [ACCEPT, AWARD] = ['c_accept_quest_1', 'c_get_achieve_award_2'];

  expect(step()).toEqual(['去找铁帽', 1, NPC, AUTO, '']);
  hold(1);
  push(11, 3, 0);
  expect(step()).toEqual(['目标11 <color=#fb5762>(3/5)</color>', 1, AUTO, AUTO, '']);
  push(11, 5, 1);
  expect(step()).toEqual(['去找叮当', 1, AUTO, NPC, '']);
  push(11, 5, 3);
  // Quest 1 is handed in, and quest 2 accepts itself: looking at the story already sends the
  // request.
  expect(step()).toEqual(['目标12', 2, AUTO, AUTO, ACCEPT]);
  expect(step()[4]).toBe(ACCEPT); // the answer may have been lost
  hold(2);
  push(12, 5, 1);
  hero.setPropValue(Prop.CREATURE_HP, 0);
  expect(step()).toEqual(['目标12', 2, AUTO, AUTO, '']); // the server would refuse
  hero.setPropValue(Prop.CREATURE_HP, 10);
  expect(step()).toEqual(['目标12', 2, AUTO, AUTO, AWARD]);
  // Unlike accepting, the award isn't asked for a second time while the answer is awaited.
  expect(step()[4]).toBe('');
  push(12, 5, 3);
  expect(step()).toEqual(['去找铁帽', 3, NPC, AUTO, '']); // he talks whatever the hero's level
  hold(3);
  push(13, 5, 1);
  // Quest 3 is finished and would hand itself in, but the gate goes first: at level 1 of 5 nothing
  // is sent and the text is the gate's.
  expect(step()).toEqual(['<color=#fb5762>limit_level_tips 5</color>', 3, AUTO, AUTO, '']);
  hero.setPropValue(Prop.CREATURE_LEVEL, 5);
  expect(step()).toEqual(['目标13', 3, AUTO, AUTO, AWARD]);
  push(13, 5, 3);
  expect(step()).toEqual(['点一下', 4, CLICK, AUTO, '']);
  const go = () => {
    // A step that waits for a tap sends nothing in followStory, so what is noted here comes from
    // goOn.
    goOn(followStory()!);
    return sent.splice(0).join(' ');
  };
  expect(go()).toBe(ACCEPT);
  // Handing in quest 5 also accepts the next one, as it has both autoAccept and a successor. Quest
  // 4 lacks the first, quest 6 the second.
  for (const [id, requests] of [
    [4, AWARD],
    [5, `${AWARD} ${ACCEPT}`],
    [6, AWARD],
  ] as const) {
    hold(id);
    push(10 + id, 5, 1);
    expect(step()).toEqual(['好了', id, AUTO, CLICK, '']);
    expect(go()).toBe(requests);
  }
  // Quest 6 has 0 as its next, so the story ends with no step and no current task.
  push(16, 5, 3);
  expect(step()).toEqual([null, 0, AUTO, AUTO, '']);
});

test('an award is asked for once, and again by the next player', () => {
  push(11, 5, 1);
  manager.requestAchieveAward(11);
  manager.requestAchieveAward(11);
  expect(sent.length).toBe(1);
  // Forgetting the achievements also forgets that the award was asked for. A new push is needed
  // before the next request goes out.
  achieve.forgets['AchieveMgr.clearAllAchieve']();
  manager.requestAchieveAward(11);
  expect(sent.length).toBe(1); // nothing is known of him yet
  push(11, 5, 1);
  manager.requestAchieveAward(11);
  expect(sent.length).toBe(2);
});

test.each([
  // flag, and whether it is finished, taken, a task that was handed in, a task that runs
  [0, 'no no no yes'],
  [1, 'yes no no no'],
  [2, 'yes yes yes no'],
  [-1, 'no no no yes'],
])('conditions read the flag %i', (flag, met) => {
  hold(1);
  // The count stays at 5 of 5 in each case, so the flag alone makes the difference.
  push(11, 5, flag);
  const { emAC_Achieve, emAC_HasGetAchieve, emAC_FinishedQuest, emAC_GetQuest } = gameProto.enum_def.ActorCondition;
  // The first two conditions name the achievement, the last two the quest that it belongs to.
  const conditions = [
    { type: emAC_Achieve, value: 11 },
    { type: emAC_HasGetAchieve, value: 11 },
    { type: emAC_FinishedQuest, value: 1 },
    { type: emAC_GetQuest, value: 1 },
  ];
  expect(conditions.map((one) => (ConditionStd.checkMet(one) ? 'yes' : 'no')).join(' ')).toBe(met);
  // Quest 2 isn't the one he holds, so it doesn't run, whatever the flag.
  expect(ConditionStd.checkMet({ type: emAC_GetQuest, value: 2 })).toBe(false);
});
