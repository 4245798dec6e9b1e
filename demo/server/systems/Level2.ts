/*
 * Turns experience into levels. Rewards of experience go straight to learn, while raise first
 * works out how much is missing for a level and then hands it to learn as well. Each new level
 * reached is reported as a deed, and entering the game reports the current one again.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Actor } from '../accounts/Accounts';
import { bodyOf, propertyOf } from '../hero/body';
import { reach } from '../hero/deeds';
import { change, playerOf } from '../hero/presence';
import { HIGHEST_LEVEL, levelRow } from '../hero/strength';
import { ALWAYS, system } from './system';

const { achieve_Level } = gameProto.enum_def.AchieveEventID;

/** Experience may lift a hero several levels at once. Each time he is as good as new. */
function learn(actor: Actor, experience: number): void {
  const before = propertyOf(actor, Prop.CREATURE_LEVEL);
  let level = before;
  let rest = propertyOf(actor, Prop.ACTOR_Exp) + experience;
  // Each step pays the price of the level being left. With prices of 100, 150 and 300, a newcomer
  // at level 1 who gets 270 reaches level 3 and keeps 20.
  while (level < HIGHEST_LEVEL && rest >= levelRow(level).exp) rest -= levelRow(level++).exp;
  // The cap matters only at the highest level, where the loop stops and experience could otherwise
  // pile up.
  change(actor, { [Prop.CREATURE_LEVEL]: level, [Prop.ACTOR_Exp]: Math.min(rest, levelRow(level).exp) });
  if (level === before) return;
  const body = bodyOf(actor);
  // The dead get their new properties but no health; an actor without a player present counts as
  // living.
  change(actor, { ...body, ...(!playerOf(actor)?.hero.isDead && { [Prop.CREATURE_HP]: body[Prop.CREATURE_MAXHP] }) });
  reach(actor, achieve_Level, level);
}

/** Gives him what he lacks of a level. */
export function raise(actor: Actor, level: number): void {
  // Starts below zero by what he already has, so learn ends exactly on the wanted level with
  // nothing left over: with 30 in hand and prices of 100 and 150, 220 are missing.
  let missing = -propertyOf(actor, Prop.ACTOR_Exp);
  const own = propertyOf(actor, Prop.CREATURE_LEVEL);
  if (own >= level) return;
  for (let one = own; one < level; one++) missing += levelRow(one).exp;
  learn(actor, missing);
}

export const level2 = system(
  2,
  ALWAYS,
  {},
  {
    enter: ({ actor }) => reach(actor, achieve_Level, propertyOf(actor, Prop.CREATURE_LEVEL)),
    // Nobody pays with what he has learnt.
    goods: { [Prop.AwardExp]: { count: () => 0, give: (actor, { count }) => learn(actor, count), take() {} } },
  },
);
