/*
 * Handles what a player asks of the rift: looking for companions for a floor, answering a match,
 * going in at once, leaving, and claiming a floor's award. Searches and runs are left to the world
 * modules. The handlers here share the state from `riftStateOf`: the helper flag, the floors whose
 * award was taken, and the goods still owed. The `enter` hook sends out what is owed and tells his
 * page the rest.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { letterFor } from '../../tables/town/letters';
import { save, shownName } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { present } from '../hero/goods';
import { write } from '../hero/mail';
import type { Player } from '../hero/Player';
import { riftStateOf } from '../hero/rift';
import { tipTo } from '../hero/tip';
import { waitAtRift } from '../town/strangers';
import { FLOORS } from '../world/Rift';
import { goHome, runOf } from '../world/riftRun';
import { agree, dropOut, enterNow, floorNumbered, groupOf, match, searchOf, stopSearch } from '../world/rifts';
import { ALWAYS, system } from './system';

const ACCEPTS = gameProto.enum_def.TeamDungeonMatchAgree.TDMA_Agree;

function tellHelp(player: Player): void {
  player.send(gameProto.s_team_dungeon_is_help_16, { is_help: Number(riftStateOf(player.actor).isHelping) });
}

/** The rift, where four heroes are matched. */
export const rift20 = system(
  20,
  ALWAYS,
  {
    c_team_dungeon_match_16({ actor }, { lv }) {
      const floor = floorNumbered(lv);
      if (floor) match(actor, floor);
    },
    c_team_dungeon_stop_match_18({ actor }) {
      const search = searchOf(actor);
      // The others are told before `stopSearch`, while the group can still be read from his
      // search.
      for (const one of search ? groupOf(search) : []) if (one !== actor) tipTo(one, `${shownName(actor)}取消了匹配`);
      stopSearch(actor);
    },
    c_team_dungeon_replay_19: ({ actor }, { id, replay }) => agree(actor, id, replay === ACCEPTS),
    c_team_dungeon_in_17({ actor }, { lv }) {
      const floor = floorNumbered(lv);
      if (floor) enterNow(actor, floor);
    },
    c_team_dungeon_leave_20: goHome,
    c_team_dungeon_choice_award_21: (player, { awardIndex }) => runOf(player)?.turn(player.actor, awardIndex),

    c_team_dungeon_help_settle_22(player, { is_help }) {
      const { actor } = player;
      // The flag can't change during a search. The answer goes out either way, so his page shows
      // the value that holds.
      if (!searchOf(actor)) riftStateOf(actor).isHelping = is_help === 1;
      tellHelp(player);
    },
    c_team_dungeon_get_fp_award_23({ actor }, { lv }) {
      const floor = floorNumbered(lv);
      const state = riftStateOf(actor);
      if (!floor || state.taken.includes(lv) || propertyOf(actor, Prop.TeamDungeonLevel) < lv) return;
      // Marked before the goods are given, so another request for this floor stops at the check
      // above.
      state.taken = [...state.taken, lv];
      present(actor, floor.first_awards);
      save(actor);
      actor.account.client?.player?.send(gameProto.s_team_dungeon_update_fp_award_21, { lv, state: 1 });
    },
  },
  {
    enter(player) {
      const state = riftStateOf(player.actor);
      const { taken, owed } = state;
      // Emptied before the letter is written, so the next entry doesn't send the goods again.
      // `owed` still holds the old list.
      state.owed = [];
      if (owed.length) write(player.actor, { ...letterFor('left', '时空裂缝'), items: owed });
      tellHelp(player);
      // His connection was cut, and nobody looks for others any more.
      if (!searchOf(player.actor)) stopSearch(player.actor);
      // One 0 or 1 for each floor, in the order of FLOORS: with floors 1, 2 and 3 and `taken` [1,
      // 3], the list is 1, 0, 1.
      player.send(gameProto.s_team_dungeon_fp_award_20, { list: FLOORS.map(({ id }) => Number(taken.includes(id))) });
    },
    hour: ({ actor }) => void riftStateOf(actor),
    leave: ({ actor }) => dropOut(actor),
    habit: waitAtRift,
  },
);
