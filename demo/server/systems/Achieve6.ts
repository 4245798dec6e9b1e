import { gameProto } from '#proto';
import { award, count, finish, goalOf, isAwarded, isFinished, tellDeeds } from '../hero/deeds';
import { ALWAYS, system } from './system';
import { furnish, isDue } from './Task8';

const { achieve_ClientFinish, achieve_EnterScene } = gameProto.enum_def.AchieveEventID;
const { AST_Achieve } = gameProto.enum_def.AwardShowType;

/** What the game asks for and rewards. */
export const achieve6 = system(
  6,
  ALWAYS,
  {
    // The client alone sees what is opened and looked at. All else is counted here.
    c_finished_achieve_1({ actor }, { id }) {
      const goal = goalOf(id);
      if (goal?.type === achieve_ClientFinish) finish(actor, goal);
    },
    c_get_achieve_award_2(player, { id }) {
      const { actor } = player;
      const goal = goalOf(id);
      if (!goal || !isFinished(actor, id) || isAwarded(actor, id) || !isDue(player, goal)) return;
      award(actor, [goal]);
      if (goal.isTask) furnish(player);
      else player.send(gameProto.s_common_show_awards_7, { awards: goal.award, show_type: AST_Achieve });
    },
  },
  {
    enter: ({ actor }) => tellDeeds(actor),
    arrive: (player) => count(player.actor, achieve_EnterScene, player.hero.scene!.id),
  },
);
