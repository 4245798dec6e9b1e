/*
 * Puts the oldest open invitation before the player and passes on his reply. onClickTeamIcon words
 * the question and waits for it; answer then tells the server, trims the list in TeamManager and
 * announces the change.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { escape, markup } from '../../../../engine/parts/markup';
import { Team20 } from '../../../net/protocol/Team20';
import { ask } from '../../msgBox/model/ask';
import { TeamAnswer, type TeamInvitation, TeamManager } from './TeamManager';

const team = TeamManager.instance;

/** Asks the player whether he joins the team that called him first. */
export async function onClickTeamIcon(): Promise<void> {
  const [first] = team.invitedList;
  if (!first || !CFGFunction.canOpen(FuncId.Team)) return;
  const { name, target, sub_target } = first;
  const aim = team.getTeamTargetName(target, sub_target);
  const text = markup`玩家${escape(name)}邀请你加入他的队伍，目标：<color=#EED757>${escape(aim)}</color>，是否确认加入他的队伍？`;
  const joins = await ask({ title: '组队邀请', no: '拒绝', text });
  // Null is no answer at all: nothing is sent, and the invitation stays for the next tap.
  if (joins !== null) answer(first, joins ? TeamAnswer.Agree : TeamAnswer.Refuse);
}

/** Who joins a team has no use for the other invitations. */
function answer({ id, aid }: TeamInvitation, reply: TeamAnswer): void {
  Team20.sendInviteResult(id, aid, reply);
  // A refusal drops that one team and keeps the rest. The list is replaced before the event, so
  // listeners see what is left.
  team.invitedList = reply === TeamAnswer.Agree ? [] : team.invitedList.filter((one) => one.id !== id);
  App.EventManager.emitEvent(GameEvent.TEAM_NOTICE_INVITE);
}
