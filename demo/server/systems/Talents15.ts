/*
 * Raises a hero's talent level by one per request. The level stands in a property of the actor,
 * and the row whose id is one higher gives condition and price. Each step strengthens him and is
 * told to the deeds.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { talents } from '../../tables/growth/talents';
import { rowsOf } from '../../tables/table';
import { propertyOf, strengthen } from '../hero/body';
import { reach } from '../hero/deeds';
import { meets } from '../hero/meets';
import { system } from './system';

const { achieve_TalentLv } = gameProto.enum_def.AchieveEventID;
const STEPS = new Map(rowsOf(talents, 'CFG_TalentLevel').map((row) => [row.id, row]));

/** Talents are learned one after the other. */
export const talents15 = system(15, FuncId.Talent, {
  c_talent_big_node_up_8(player) {
    const level = propertyOf(player.actor, Prop.TalentLv) + 1;
    const step = STEPS.get(level);
    // Paying comes last, so a missing row or an unmet condition costs nothing.
    if (!step || !meets(player.actor, step.condition) || !player.pay(step.consumes)) return;
    player.hero.change({ [Prop.TalentLv]: level });
    strengthen(player.actor);
    reach(player.actor, achieve_TalentLv, level);
  },
});
