import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { system } from './system';

/** Whom the player means to fight. */
export const pk18 = system(18, {
  c_set_pk_mode_1({ hero }, { mode }) {
    if (mode in gameProto.enum_def.PkMode) hero.change({ [Prop.PkMode]: mode });
  },
});
