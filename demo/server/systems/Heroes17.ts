/*
 * Lets a player win new heroes and switch between those he has. A hero is owned when he has a row
 * in the actor's hero list, and both messages rely on that row. Winning or switching ends in
 * strengthen, as either may alter the hero's strength. On entering, old grades are turned back
 * into badges by letter.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { THING } from '../../tables/items/things';
import { letterFor } from '../../tables/town/letters';
import { item } from '../../tables/words';
import { strengthen } from '../hero/body';
import { HEROES } from '../hero/companions';
import { count } from '../hero/deeds';
import { write } from '../hero/mail';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { rowOf, rowsOfKind, setRow } from '../hero/records';
import { changeCostume } from '../hero/wardrobe';
import { isAlive, system } from './system';

const { ADT_HeroList } = gameProto.enum_def.ActorDataType;
const { achieve_TakeHeroId } = gameProto.enum_def.AchieveEventID;

function invite(player: Player, id: number): void {
  const hero = HEROES.get(id);
  // Payment stands last, so nothing is taken for a hero who is unknown, already owned or still
  // locked.
  if (!hero || rowOf(player.actor, ADT_HeroList, id) || !meets(player.actor, hero.unlock) || !player.pay(hero.consumes))
    return;
  setRow(player.actor, ADT_HeroList, id, 0, { lv: 1 });
  strengthen(player.actor);
  count(player.actor, achieve_TakeHeroId, id);
}

/** Heroes once had grades, the n-th for 5 n badges. Whoever was saved with some gets the badges back, and has none then. */
function returnBadges({ actor }: Player): void {
  const raised = rowsOfKind(actor, ADT_HeroList).filter(({ val }) => val);
  if (!raised.length) return;
  // The sum of 5 n up to the grade: grade 3 cost 5 + 10 + 15 = 30, and 5 * 3 * 4 / 2 is 30 too.
  const badges = raised.reduce((sum, { val }) => sum + (5 * val * (val + 1)) / 2, 0);
  // With the grades at 0 the filter above finds nothing next time, so the badges come back once.
  for (const { id } of raised) setRow(actor, ADT_HeroList, id, 0, { val: 0 });
  write(actor, { ...letterFor('badges'), items: [item(THING.heroBadge, badges)] });
}

/** The heroes that a player can play. */
export const heroes17 = system(
  17,
  FuncId.Hero,
  {
    c_switch_hero_1(player, { hero_id }) {
      // A hero without a row isn't his, and the request is dropped.
      if (!rowOf(player.actor, ADT_HeroList, hero_id)) return;
      const costume = changeCostume(player.actor, hero_id);
      player.hero.change({ [Prop.HeroId]: hero_id, [Prop.Icon]: hero_id, [Prop.DressUpHero]: costume });
      strengthen(player.actor);
    },
    c_activity_hero_2: (player, { hero_id }) => invite(player, hero_id),
  },
  { check: isAlive, enter: returnBadges },
);
