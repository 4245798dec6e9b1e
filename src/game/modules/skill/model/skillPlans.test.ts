/*
 * Checks the planning of level and quality rises against a purse of 30 coins. Every level costs 10
 * and a skill without stars stops at level 10, so both money and stars can end a plan. Skills 1
 * and 2 share damage type 2, while skill 3 has type 3.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { SkillInfo } from './SkillInfo';
import { SkillInfoManager } from './SkillInfoManager';
import { planBook, planLevels, planQualities } from './skillPlans';

const skill = (id: number, attsType: number) => ({ [id]: { 1: { id, level: 1, attsType, skillFarType: 3 } } });
const curve = (id: number) => ({ id, max: 100, consume: [{ type: Prop.Coin, id: 0, count: '10' }], attr: [] });
testTables({
  CFG_Skill_Int: { ...skill(1, 2), ...skill(2, 2), ...skill(3, 3) },
  CFG_SkillUpLevel_Int: { 2: curve(2), 3: curve(3) },
  CFG_SkillBase: { star_lv_limit: 10, consumes: [], bd_times: 30, quality_rate: [0] },
  CFG_PropIdEx: {},
} as never);

App.register({
  TimeManager: () => ({ serverTimeMs: 0 }) as never,
  VoItemData: () => ({ parse: (id, type) => ({ id, type }) as never }),
});
const book = SkillInfoManager.instance;
const learn = (id: number, lv: number, max_quality = 0): void => {
  const entry = { id, lv, star: 0, grid: 0, quality: 1, max_quality, flag: 1n, cd_over: 0, use_tms: 0, ex_tms: 0 };
  book.put(new SkillInfo(entry as never));
};
afterEach(() => book.clear());

test('one key raises the skills of a damage type in turns, as far as money and stars go', () => {
  vi.spyOn(App, 'acModel', 'get').mockReturnValue({ getPropValueAsNumber: () => 30 } as never);
  learn(1, 1);
  learn(2, 1);
  // Three levels can be paid for and are dealt in turns to 1, 2 and 1 again, which gives 2 and 1
  // times.
  expect(planLevels(book.listSkills)).toEqual([1, 2].map((skill_id) => ({ skill_id, times: 3 - skill_id })));
  learn(1, 10);
  // Skill 3 could pay for three levels from 8, but its stars end at 10, so it gets two. Skill 2 no
  // longer shares with skill 1 and gets all three.
  learn(3, 8, 4);
  // The first one has all the levels that its stars allow; the others are planned each with the whole purse.
  expect(planBook()).toEqual([2, 3].map((skill_id) => ({ skill_id, times: 5 - skill_id })));
  expect(planQualities()).toEqual([{ skill_id: 3 }]);
});
