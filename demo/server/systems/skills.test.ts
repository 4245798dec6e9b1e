/*
 * These tests send the requests of the skill page and check what they change in the hero and his
 * book. The first improves one skill by levels, stars and a better copy, and compares the attack
 * before and after. The second draws skills many times and compares how often each quality comes
 * with the odds in the table.
 */
import { expect, test } from 'vitest';
import type { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { fight } from '../../tables/fight';
import { THING } from '../../tables/items/things';
import { rowsOf } from '../../tables/table';
import { coins, item, some } from '../../tables/words';
import { propertyOf } from '../hero/body';
import { bookOf } from '../hero/skillBook';
import { ask, testPlayer } from '../testPlayer';
import { jump } from './Task8';

/** A hero who knows how to use all places of the bar. */
function student() {
  const heard: (readonly [string, Readonly<Record<string, unknown>>])[] = [];
  const player = testPlayer(undefined, (name, fields) => heard.push([name, fields]));
  jump(player, 30);
  const last = (name: string) => heard.findLast(([one]) => one === name)?.[1];
  // This is the book's own list, so its entries show what a request has changed without being
  // fetched again.
  const { skills } = bookOf(player.actor);
  return { player, last, skills, attack: () => propertyOf(player.actor, Prop.CREATURE_ATTACK) };
}

test('what stands on the bar makes him stronger: levels, stars, better copies', () => {
  const { player, last, skills, attack } = student();
  expect(skills.map(({ grid }) => grid)).toEqual([1, 3, 2, 4]);
  const [first] = skills;
  const before = attack();
  // Level 1 to 3 cost 30, 70 and 100.
  player.gain([coins(210)]);
  // Asks for far more levels than he can pay: the prices add up to 200 of his 210 coins, and the
  // answer names level 3.
  ask(player, 'c_skill_lv_up_101', { list: [{ skill_id: first!.id, times: 50 }] });
  expect(last('s_skill_lv_up_ret_102')).toEqual({ list: [{ skill_id: first!.id, new_lv: 3 }] });
  const withLevels = attack();
  player.gain([some(Prop.SkillPiece1, 4)]);
  // Four pieces are enough for one star only, so the second request changes nothing.
  for (const _ of [1, 2]) ask(player, 'c_skill_star_up_102', { skill_id: first!.id });
  expect([first!.star, withLevels > before, attack() - withLevels]).toEqual([1, true, 12]);
  // A place takes its own kind only.
  ask(player, 'c_set_skill_fight_100', { grid: 2, skill_id: first!.id });
  expect(first!.grid).toBe(1);
  // The better copy is put straight into the book. The second skill has none, so it's missing from
  // the answer.
  first!.max_quality = 4;
  ask(player, 'c_skill_quality_up_104', { list: [{ skill_id: first!.id }, { skill_id: skills[1]!.id }] });
  expect([last('s_skill_quality_up_ret_103'), first!.quality]).toEqual([{ list: [first!.id] }, 4]);
});

test('skills are drawn by the odds that the player reads, for pages or for so many advertisements', () => {
  const { player, last } = student();
  const drawn = new Map<number, number>();
  const draw = (request: object): readonly gameProto.proto_common.AwardInfo[] | undefined => {
    const before = last('s_common_show_awards_7');
    ask(player, 'c_skill_draw_105', request);
    // A refused request sends no awards, and the last message is still the very same object.
    // Without this check the awards of an earlier draw would count again.
    const after = last('s_common_show_awards_7');
    return after === before ? undefined : (after!.awards as never);
  };
  expect(draw({ idx: 1, is_ad: false })).toBeUndefined();
  expect(draw({ idx: 1, is_ad: true })).toHaveLength(1);
  expect(draw({ idx: 0, is_ad: true })).toBeUndefined();
  player.gain([item(THING.skillPage, 9000)]);
  for (let i = 0; i < 900; i++) {
    // Drawing raises the library, and with it the odds would change. Set back each time, all 900
    // draws follow the first row of the table.
    player.hero.change({ [Prop.SkillLibLv]: 0, [Prop.SkillLibExp]: 0 });
    for (const { quality } of draw({ idx: 1, is_ad: false })!.slice(0, 4))
      drawn.set(quality, (drawn.get(quality) ?? 0) + 1);
  }
  // Every 30th draw brings the best, and it is among the first four of ten never: those of the rest follow the odds.
  const [{ desc2 }] = rowsOf(fight, 'CFG_SkillDrawLibLv') as readonly [
    ReturnType<typeof rowsOf<'CFG_SkillDrawLibLv'>>[0],
  ];
  // Four from each of 900 draws are 3600, so dividing by 36 gives percent: 1800 of one quality are
  // 50. The dice are real here, hence the room of 4 points.
  for (const { quality, desc } of desc2) expect(Math.abs((drawn.get(quality) ?? 0) / 36 - desc)).toBeLessThan(4);
});
