import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Player } from '../hero/Player';
import { HIGHEST_LEVEL, levelRow } from '../hero/strength';
import { reach } from './deeds';
import { bodyOf, propertyOf } from './Property2';
import { system } from './system';

const { achieve_Level } = gameProto.enum_def.AchieveEventID;

/** Experience may lift a hero several levels at once. Each time he is as good as new. */
function learn(player: Player, experience: number): void {
  const { actor, hero } = player;
  const before = propertyOf(actor, Prop.CREATURE_LEVEL);
  let level = before;
  let rest = propertyOf(actor, Prop.ACTOR_Exp) + experience;
  while (level < HIGHEST_LEVEL && rest >= levelRow(level).exp) rest -= levelRow(level++).exp;
  hero.change({ [Prop.CREATURE_LEVEL]: level, [Prop.ACTOR_Exp]: Math.min(rest, levelRow(level).exp) });
  if (level === before) return;
  const body = bodyOf(actor);
  hero.change({ ...body, ...(!hero.isDead && { [Prop.CREATURE_HP]: body[Prop.CREATURE_MAXHP] }) });
  reach(player, achieve_Level, level);
}

/** Gives him what he lacks of a level. */
export function raise(player: Player, level: number): void {
  const { actor } = player;
  let missing = -propertyOf(actor, Prop.ACTOR_Exp);
  const own = propertyOf(actor, Prop.CREATURE_LEVEL);
  if (own >= level) return;
  for (let one = own; one < level; one++) missing += levelRow(one).exp;
  learn(player, missing);
}

export const level2 = system(
  2,
  {},
  {
    enter: (player) => reach(player, achieve_Level, propertyOf(player.actor, Prop.CREATURE_LEVEL)),
    // Nobody pays with what he has learnt.
    goods: { [Prop.AwardExp]: { count: () => 0, give: (player, { count }) => learn(player, count), take() {} } },
  },
);
