import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { gradeRow, HEROES } from '../hero/companions';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { rowOf, setRow } from '../hero/records';
import { addOwnClothes, changeCostume } from '../hero/wardrobe';
import { count } from './deeds';
import { propertyOf, strengthen } from './Property2';
import { isAlive, system } from './system';

const { ADT_HeroList } = gameProto.enum_def.ActorDataType;
const { achieve_TakeHeroId } = gameProto.enum_def.AchieveEventID;

function invite(player: Player, id: number): void {
  const hero = HEROES.get(id);
  if (!hero || !meets(player.actor, hero.unlock) || !player.pay(hero.consumes)) return;
  setRow(player.actor, ADT_HeroList, id, 0, { lv: 1 });
  addOwnClothes(player);
  strengthen(player.actor);
  count(player.actor, achieve_TakeHeroId, id);
}

function promote(player: Player, id: number, grade: number): void {
  const next = gradeRow(id, grade + 1);
  if (!next || propertyOf(player.actor, Prop.CREATURE_LEVEL) < (next.playerLevel ?? 0)) return;
  if (!player.pay(next.costMaterial)) return;
  setRow(player.actor, ADT_HeroList, id, 0, { val: grade + 1 });
  strengthen(player.actor);
}

/** The heroes that a player can play. */
export const heroes17 = system(
  17,
  {
    c_switch_hero_1(player, { hero_id }) {
      if (!rowOf(player.actor, ADT_HeroList, hero_id)) return;
      const costume = changeCostume(player.actor, hero_id);
      player.hero.change({ [Prop.HeroId]: hero_id, [Prop.Icon]: hero_id, [Prop.DressUpHero]: costume });
      strengthen(player.actor);
    },
    /** Asked again for one who is already there, it raises his grade. */
    c_activity_hero_2(player, { hero_id }) {
      const own = rowOf(player.actor, ADT_HeroList, hero_id);
      if (own) promote(player, hero_id, own.val);
      else invite(player, hero_id);
    },
  },
  { check: isAlive },
);
