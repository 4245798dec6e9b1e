import { expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { reward } from '../reward';
import { testPlayer } from '../testPlayer';
import { Drop } from '../world/Drop';
import { KINDS, Monster } from '../world/Monster';
import { loot12 } from './Loot12';
import { propertyOf } from './Property2';

test('who is hurt may find a heart, which heals him at once and lies in no bag', () => {
  const player = testPlayer();
  const { hero, actor } = player;
  const slain = new Monster(KINDS.values().next().value!, { x: 0, y: 0 });
  const heart = () => reward(player, slain).find(({ type }) => type === Prop.Buff);
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0);
  expect(heart()).toBeUndefined();
  const full = propertyOf(actor, Prop.CREATURE_MAXHP);
  hero.change({ [Prop.CREATURE_HP]: full / 2 });
  const drop = new Drop(heart()!, actor.id, hero.place(0));
  luck.mockRestore();

  hero.scene!.add(drop);
  const pick = loot12.answers.c_loot_drop_entity_1 as unknown as (who: typeof player, what: object) => void;
  pick(player, { handle_idx: drop.handle % 2 ** 32 });
  expect([propertyOf(actor, Prop.CREATURE_HP), hero.scene!.bodies.has(drop.handle)]).toEqual([0.7 * full, false]);
});
