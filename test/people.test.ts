/*
 * Lets a server and a client without a page run in one process, and tests friends and letters
 * through both. The tests change things on the server directly, tap in the client's views as a
 * player would, and wait with `until` for the other side to follow. Client and server are shared,
 * and so is the login: the first test brings ada into the world and, after a broken connection,
 * back into it. The second test does not log in itself and needs her to be there still.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Bot } from '../demo/Bot';
import { isBlocked } from '../demo/server/hero/blocks';
import { befriend, part } from '../demo/server/hero/friends';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { write } from '../demo/server/systems/Mail13';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { MailManager } from '../src/game/modules/email/model/MailManager';
import { MailView } from '../src/game/modules/email/view/MailView';
import { FriendManager } from '../src/game/modules/friend/model/FriendManager';
import { FriendMainView } from '../src/game/modules/friend/view/FriendMainView';
import { ApplyRow } from '../src/game/modules/friend/view/rows';
import { MsgBoxView } from '../src/game/modules/msgBox/view/MsgBoxView';
import { TeamMemberInfoView } from '../src/game/modules/team/view/TeamMemberInfoView';
import { opened, pass, tap, until } from './boot';
import { isPlaying, play, startClient } from './play';

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
  startClient();
});
afterAll(() => server.stop());

/**
 * Looks the actor up anew at each call, since `server` is set only in `beforeAll`. The account
 * must have an actor already, or the lookup throws.
 */
const actorOf = (account: string) => server.accounts.find(account)!.actors[0]!;
const friends = FriendManager.instance;

/** The card beside somebody's head. */
async function openCard(aid: number): Promise<TeamMemberInfoView> {
  const data = friends.getSocialInfoByAid(aid)!.basic!;
  App.ViewManager.show(ViewId.TEAM_MEMBER_INFO_VIEW, {
    ...{ data, position: { x: 683, y: 384 }, margin: 80 },
    ...{ isFriend: false, isLeader: false, isSelf: false, guildName: '' },
  });
  const card = await opened(ViewId.TEAM_MEMBER_INFO_VIEW, TeamMemberInfoView);
  await pass(0.3);
  return card;
}
/**
 * `buttons` and `labels` run side by side, so index i means the same action in both. Labels of
 * hidden buttons drop out, which leaves the visible actions in their order.
 */
const actionsOf = ({ buttons, labels }: TeamMemberInfoView): string[] =>
  labels.filter((_, i) => buttons[i]!.node.active).map(({ string }) => string);

test('a request is answered, and the card of a friend leads to all that one can do', async () => {
  await play(server, 'ada');
  const bob = await Bot.enter(server.apiUrl, 'bob');
  const { id: aid } = actorOf('bob');
  befriend(actorOf('bob'), actorOf('ada'));
  await until(() => friends.isApplying(aid));

  App.ViewManager.show(ViewId.FRIEND_MAIN_VIEW, undefined);
  const view = await opened(ViewId.FRIEND_MAIN_VIEW, FriendMainView);
  const row = await until(() => view.node.getComponentInChildren(ApplyRow));
  await pass(0.3);
  tap(row.yesBtn.node);
  await until(() => friends.isFriendOnline(aid));
  view.close();

  const card = await openCard(aid);
  expect(actionsOf(card)).toEqual(['组队', '删除好友', '拉黑', '发送消息']);
  // This index counts hidden buttons too, unlike the list from `actionsOf`. The block takes hold
  // only once the message box is confirmed.
  tap(card.buttons[2]!.node);
  const box = await opened(ViewId.MsgBox, MsgBoxView);
  await pass(0.3);
  tap(box.okBtn.node);
  // Waiting for the old card to go as well makes sure that the next one is opened afresh and shows
  // what can be done with a blocked player.
  await until(() => friends.isBlack(aid) && !App.ViewManager.hasView(ViewId.TEAM_MEMBER_INFO_VIEW));
  expect(isBlocked(actorOf('ada'), actorOf('bob'))).toBe(true);
  expect(actionsOf(await openCard(aid))).toEqual(['添加', '组队', '解除拉黑']);
  App.ViewManager.closeByUri(ViewId.TEAM_MEMBER_INFO_VIEW);

  // Meanwhile nobody tells her anything.
  server.accounts.find('ada')!.client!.socket.terminate();
  // The friendship ends on the server while her connection is cut, so the client has to find out
  // after it has come back. Being in the world again is therefore not enough: bob must also be
  // gone from her social list.
  part(actorOf('ada'), actorOf('bob'));
  await until(() => isPlaying() && !friends.getSocialInfoByAid(aid), 20);
  bob.leave();
}, 60_000);

test('letters stand in the order in which they need the player, and all that lies in them is taken at once', async () => {
  const letter = { from: '铁帽', text: '', items: [{ type: Prop.Coin, id: 0, count: 70 }] };
  for (const title of ['prize', 'other prize']) write(actorOf('ada'), { ...letter, title });
  write(actorOf('ada'), { ...letter, title: 'news', items: [] });
  const mails = MailManager.instance;
  await until(() => mails.getSortMailList().length === 3);
  expect(MailManager.instance.allMailRed()).toBe(true);
  // Leaves three kinds of letters: "prize" is unread, "other prize" is read but still holds its 70
  // coins, and "news" is read and empty. That is the order expected below.
  for (const { _series, title } of mails.getSortMailList()) if (title !== 'prize') mails.readMail(_series);
  expect(mails.getSortMailList().map(({ title }) => title)).toEqual(['prize', 'other prize', 'news']);

  App.ViewManager.show(ViewId.MAIL_VIEW);
  const view = await opened(ViewId.MAIL_VIEW, MailView);
  await pass(0.3);
  /** News for the player lies over the letters. */
  const clear = (): void => {
    for (const id of App.ViewManager.views.keys()) if (id !== ViewId.MAIL_VIEW) App.ViewManager.closeByUri(id);
  };
  const coins = App.acModel!.getPropValueAsNumber(Prop.Coin);
  clear();
  tap(view.btnAll.node);
  // Two letters with 70 coins each make 140, and "news" adds nothing. That one of them was read
  // before does not matter.
  await until(() => App.acModel!.getPropValueAsNumber(Prop.Coin) === coins + 140);
  await until(() => !MailManager.instance.allMailRed() && App.ViewManager.hasView(ViewId.AWARD_POP_VIEW));
  // The award view that was just waited for lies over the letters, so it has to go before the
  // delete button is tapped.
  clear();
  tap(view.btnDelete.node);
  await until(() => !mails.getSortMailList().length);
}, 60_000);
