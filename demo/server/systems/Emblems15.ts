import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { emblems } from '../../tables/adventure/emblems';
import { rowsOf } from '../../tables/table';
import { openDay } from '../accounts/opening';
import { propertyOf } from '../hero/body';
import { award, goalOf, isAwarded, isFinished, reach } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { system } from './system';

const { achieve_EmbleLevel } = gameProto.enum_def.AchieveEventID;
const { AST_Achieve } = gameProto.enum_def.AwardShowType;
/** The bit that says that no emblem is left. */
const LAST_TAKEN = 1;

const LEVELS = rowsOf(emblems, 'CFG_EmblemGroup');
const TASKS = rowsOf(emblems, 'CFG_EmblemAchieve');

/** All tasks of his emblem are done: he gets its prize, whatever he hasn't yet taken for the tasks, and the next emblem. */
function takePrize(player: Player): void {
  const { actor } = player;
  const level = propertyOf(actor, Prop.EmblemLevel);
  const row = LEVELS.find(({ id }) => id === level);
  const tasks = TASKS.filter(({ id }) => id === level).map(({ achieve }) => goalOf(achieve)!);
  const flags = propertyOf(actor, Prop.BitFlag0);
  // Where he lives it may be the next day already.
  if (!row || row.open_day > openDay() + 1 || flags & LAST_TAKEN) return;
  if (!tasks.length || !tasks.every(({ id }) => isFinished(actor, id))) return;
  const prize = row.awards.slice(0, 1);
  const left = tasks.filter(({ id }) => !isAwarded(actor, id)).flatMap((task) => task.award);
  award(actor, tasks);
  player.gain(prize);
  player.send(gameProto.s_common_show_awards_7, { awards: [...prize, ...left], show_type: AST_Achieve });
  if (level === LEVELS.length) return player.hero.change({ [Prop.BitFlag0]: flags | LAST_TAKEN });
  player.hero.change({ [Prop.EmblemLevel]: level + 1 });
  reach(actor, achieve_EmbleLevel, level + 1);
}

/** The ladder of emblems. Everybody begins on its first step. */
export const emblems15 = system(
  15,
  FuncId.Emblem,
  { c_get_emblem_award_12: takePrize },
  {
    enter(player) {
      if (!propertyOf(player.actor, Prop.EmblemLevel)) player.hero.change({ [Prop.EmblemLevel]: 1 });
    },
  },
);
