import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { propertyOf } from '../hero/body';
import { rowsOfKind, setRow, tellRecords } from '../hero/records';
import { ALWAYS, system } from './system';

// What a hero hears about himself between his first numbers and his first scene, a part of the game each.

/** The kinds of rows that he has: heroes, costumes, mounts. */
export const lists2 = system(
  2,
  ALWAYS,
  {},
  {
    enter({ actor }) {
      const { ADT_HeroList } = gameProto.enum_def.ActorDataType;
      // A newcomer has only the hero whom he plays.
      if (!rowsOfKind(actor, ADT_HeroList).length)
        setRow(actor, ADT_HeroList, propertyOf(actor, Prop.HeroId), 0, { lv: 1 });
      tellRecords(actor);
    },
  },
);
