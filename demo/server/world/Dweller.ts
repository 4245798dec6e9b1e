import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { type Appearance, appearance } from './Body';
import { Monster } from './Monster';

/** It has the level of its dungeon: the table knows it from the lands. */
export class Dweller extends Monster {
  override get details(): readonly Appearance[] {
    const vals = { [Prop.CREATURE_LEVEL]: this.kind.level };
    return [...super.details, appearance(gameProto.s_entity_prop_change_5, { handle: this.handle, vals })];
  }
}
