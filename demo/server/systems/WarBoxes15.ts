/*
 * Opens treasure boxes for points and hands out the prizes that the points reach. Opening takes
 * one box from the counter of its type, adds its points and gives one picked award. Prizes are
 * claimed one per request in the order of their rows, with the last claimed id kept as a property.
 * Both requests save the actor after the last change.
 */
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { readRuns } from '../../tables/adventure/runs';
import { war } from '../../tables/adventure/war';
import { rowsOf } from '../../tables/table';
import { some } from '../../tables/words';
import { save } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { pay, present } from '../hero/goods';
import { change } from '../hero/presence';
import { pick } from '../luck';
import { isAlive, system } from './system';

const CONTENTS = rowsOf(war, 'CFG_SparkExpTreaLib');
/** By kind of box: what opening one adds to the points. */
const POINTS = new Map(readRuns('war-boxes').map(({ box, points }) => [Number(box), Number(points)]));
const PRIZES = rowsOf(war, 'CFG_SparkExpTreaScore');

/** Treasure boxes of the war. Their points are counted on and never spent. */
export const warBoxes15 = system(
  15,
  FuncId.Spark,
  {
    c_open_treasure_box_28({ actor }, { type }) {
      const points = POINTS.get(type);
      // The counters of the types must follow one another: type 1 is TreaMap_1, type 3 lies two
      // ids later. An unknown type ends before anything is paid.
      if (!points || !pay(actor, [some(Prop.TreaMap_1 + type - 1, 1)])) return;
      change(actor, { [Prop.TreaMapScore]: propertyOf(actor, Prop.TreaMapScore) + points });
      present(actor, [pick(CONTENTS.filter(({ id }) => id === type)).award]);
      save(actor);
    },
    c_get_treasure_box_29({ actor }) {
      // The id of the last prize serves as the index of the next, which holds as long as ids count
      // from 1 in row order: after prize 2, index 2 is the third row. Behind the last row there is
      // no prize.
      const prize = PRIZES[propertyOf(actor, Prop.treasureBoxAwardIdx)];
      if (!prize || propertyOf(actor, Prop.TreaMapScore) < prize.consumes[0]!.count) return;
      change(actor, { [Prop.treasureBoxAwardIdx]: prize.id });
      present(actor, [prize.award]);
      save(actor);
    },
  },
  { check: isAlive },
);
