import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import { framework } from '../../../../framework/Framework';
import { neighbours } from '../../../../neighbours';
import { Team20 } from '../../../net/protocol/Team20';
import { FriendManager } from './FriendManager';

const FRIENDS = 5;
const { emAC_HasFriendChat } = gameProto.enum_def.ActorCondition;
/** Milliseconds until a new party is known. */
const FOUNDED = 100;

/** Into the player's party. Without one he founds it first; `invited` then hears that it is new. */
export function inviteToParty(aid: number, invited: (isNewParty: boolean) => void): void {
  if (!CFGFunction.canOpen(FuncId.Team) || !App.acModel) return;
  if (App.acModel.teamId > 0) {
    Team20.sendInviteTeam(aid);
    return invited(false);
  }
  Team20.sendCreateTeam();
  framework.timer.once(FOUNDED, {}, () => {
    Team20.sendInviteTeam(aid);
    invited(true);
  });
}

/** Opens the talk with a friend. False if he isn't there, or if the player can't do that yet. */
export function talkTo(aid: number): boolean {
  const friend = FriendManager.instance.getSocialInfoByAid(aid);
  if (!friend || !FriendManager.instance.isFriendOnline(aid)) {
    App.showTip('该好友已离线');
    return false;
  }
  // Somebody has to begin.
  const needed = CFGFunction.getCfg(FuncId.FriendChat)?.conditons?.filter(({ type }) => type !== emAC_HasFriendChat);
  if (!ConditionStd.checkAllMet(needed, true)) return false;
  neighbours.ChatManager.addChatFriendId(aid);
  if (App.ViewManager.hasView(ViewId.CHAT_VIEW))
    App.EventManager.emit(GameEvent.SELECT_FRIEND_PRIVITE_CHAT_TAB, FRIENDS, friend);
  else App.ViewManager.show(ViewId.CHAT_VIEW, [FRIENDS, friend]);
  return true;
}
