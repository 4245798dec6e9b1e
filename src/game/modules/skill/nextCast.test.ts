/*
 * Plays a change of the skill bar in the middle of a fight, from server message to cast. The
 * messages go through Skill5 into the book, the real bar prefab shows the result, and the hero
 * casts whatever the button holds at that moment. The order matters: the source of the assets is
 * set before the prefab loads, and the book is filled before the hero's skill group is built.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { assets } from '../../../engine/assets/Assets';
import { host } from '../../../engine/assets/source';
import { DiskSource } from '../../../engine/host/DiskSource';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { instantiate } from '../../../engine/prefab/prefab';
import { Skill5 } from '../../net/protocol/Skill5';
import { SkillCom } from '../fight/bar/SkillCom';
import { TestFight, testSkills } from '../fight/testFight';

const [PLAIN, BETTER] = [1, 2];
const TACTICAL = 3;
testSkills({ [PLAIN]: [{ cdTime: 5000 }, {}], [BETTER]: [{}, {}] }, { CFG_SkillGrid: {}, CFG_GlobalTable: {} });
host.source = new DiskSource('assets');
assets.bundleOf = () => 'mainRes';
const prefab = await assets.load('prefab', 'ui/mainUI/skillCom');

test('a skill that takes a place of the bar between two blows is the next one cast, and keeps its own cooldown', () => {
  const field = new TestFight();
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  const server = new Skill5();
  // cd_over counts from the present server time, so 0 means ready at once. PLAIN starts in the
  // tactical place, BETTER in none.
  const skills = [PLAIN, BETTER].map((id) => ({ id, lv: 1, cd_over: 0, grid: id === PLAIN ? TACTICAL : 0 }));
  server.handleMessage(5, 100, new gameProto.s_skill_data_100({ skills }));
  hero.skillLearned.initSkillGroup();
  const scene = new Node('scene');
  stage.run(scene);
  const bar = scene.addChild(instantiate(prefab)).getComponent(SkillCom)!;
  // The button is asked anew on every call, so a cast shows what the bar has taken over from the
  // last message.
  const cast = () => hero.useSkill(bar.skillBtns[TACTICAL]!.getSkillData()!, { target: { x: 9, y: 0 } });
  expect(cast()).toMatchObject({ voSkill: { skillId: PLAIN } });
  server.handleMessage(5, 101, new gameProto.s_skill_on_fight_101({ grid: TACTICAL, skill_id: BETTER }));
  // On the button cdTime is a moment in server time, so a value up to now means ready: BETTER must
  // not inherit the cooldown that PLAIN has just started.
  expect(bar.skillBtns[TACTICAL]!.getSkillData()!.cdTime).toBeLessThanOrEqual(App.TimeManager.serverTimeMs);
  expect(cast()).toMatchObject({ voSkill: { skillId: BETTER } });
  server.handleMessage(5, 101, new gameProto.s_skill_on_fight_101({ grid: TACTICAL, skill_id: PLAIN }));
  // Back in its place, PLAIN must still be cooling down from its first cast; leaving the bar
  // doesn't reset it.
  expect(bar.skillBtns[TACTICAL]!.getSkillData()!.cdTime).toBeGreaterThan(App.TimeManager.serverTimeMs);
  field.end();
});
