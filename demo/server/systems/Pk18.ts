import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { propertyOf } from '../hero/body';
import { ALWAYS, system } from './system';

const { PkMode } = gameProto.enum_def;

/** Whom the player means to fight. */
export const pk18 = system(
  18,
  ALWAYS,
  {
    c_set_pk_mode_1({ hero }, { mode }) {
      if (mode in PkMode) hero.change({ [Prop.PkMode]: mode });
    },
  },
  {
    /** What he has chosen elsewhere doesn't count here: not every land lets him choose, or choose anew. */
    arrive({ actor, hero }) {
      if (propertyOf(actor, Prop.PkMode)) hero.change({ [Prop.PkMode]: PkMode.pk_Peace });
    },
  },
);
