/*
 * Passes the server's messages about the rift on to its manager and then tells the views. In each
 * case the state is stored before the event goes out, so whoever hears it can read the new values
 * from the manager. The events are sent here because the setters are called without asking them to
 * notify.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { SpacetimeRiftMgr } from './SpacetimeRiftMgr';

/** The team's own messages, such as that it looks for others, reach the rift through the team. */
export const receiveRift = (): Receivers<20> => {
  const rift = SpacetimeRiftMgr.instance;
  const { EventManager } = App;
  return {
    s_team_dungeon_match_success_14(found) {
      // An empty list leaves the old state and opens no window, but the event is sent all the
      // same.
      if (found.list.length) rift.matchSucc(found);
      EventManager.emitEvent(GameEvent.SPACETIME_MATCH_SUCC);
    },
    s_team_dungeon_replay_15({ aid, agree }) {
      // An answer with aid 0 belongs to nobody and isn't stored; the views still hear the event.
      if (aid) rift.setPlayerReplay(aid, agree as number);
      EventManager.emitEvent(GameEvent.SPACETIME_REPLAY);
    },
    s_team_dungeon_is_help_16({ is_help }) {
      // Called without notify, so the event below goes out once, even if the value is unchanged.
      rift.setHelpSt(is_help);
      EventManager.emitEvent(GameEvent.SPACETIME_HELP);
    },
    s_team_dungeon_fuben_17(progress) {
      rift.setFubenData(progress);
      EventManager.emitEvent(GameEvent.SPACETIME_FUBEN);
    },
    s_team_dungeon_award_18({ list, count }) {
      rift.setAllRewCard(list);
      rift.setRewCardCount(count);
      // Opened after the cards and their count are stored, so the window finds them from the
      // start.
      rift.showCardView();
      EventManager.emitEvent(GameEvent.SPACETIME_REW_CARD);
    },
    s_team_dungeon_award_update_19({ list, count }) {
      // Changes just the cards in the message and keeps the others, unlike the full list above,
      // which clears them.
      for (const card of list) rift.setRewCard(card);
      rift.setRewCardCount(count);
      EventManager.emitEvent(GameEvent.SPACETIME_REW_CARD_UPDATE, list);
    },
    s_team_dungeon_fp_award_20({ list }) {
      rift.setFirstStateList(list);
      EventManager.emitEvent(GameEvent.SPACETIME_FIRST_REW);
    },
    s_team_dungeon_update_fp_award_21({ lv, state }) {
      // Here lv is the floor, counted from 1, whose single flag changes.
      rift.changeFirstState(lv, state);
      EventManager.emitEvent(GameEvent.SPACETIME_FIRST_REW);
    },
  };
};
