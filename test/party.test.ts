/*
 * Tests parties from both ends: ada plays through the real client and its views, while bob and eve
 * are bots that send bare protocol messages. The server runs in the same process, so a test can
 * also read or change its parties directly. Server, client and the team model are shared, and the
 * tests run in order, so each of the first three has to end with ada in no party. The last one
 * feeds the model by hand, without messages from the server.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { Bot } from '../demo/Bot';
import type { Player } from '../demo/server/hero/Player';
import { apply, expel, partyOf } from '../demo/server/hero/parties';
import { change } from '../demo/server/hero/presence';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { TeamAnswer, TeamManager, type TeamMember } from '../src/game/modules/team/model/TeamManager';
import { TeamApplyView } from '../src/game/modules/team/view/TeamApplyView';
import { TeamCreateView } from '../src/game/modules/team/view/TeamCreateView';
import { TeamJoinItem } from '../src/game/modules/team/view/TeamJoinItem';
import { TeamJoinView } from '../src/game/modules/team/view/TeamJoinView';
import { TeamSetView } from '../src/game/modules/team/view/TeamSetView';
import { Team20 } from '../src/game/net/protocol/Team20';
import { PopupManager } from '../src/manager/views/PopupManager';
import { open, opened, pass, tap, until } from './boot';
import { isPlaying, play, startClient } from './play';

const team = TeamManager.instance;
let server: RunningServer;
let own: Player;
let bob: Bot;

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'ada');
  // This takes the first client on the home server, so ada has to be in before bob enters.
  own = [...server.home.clients][0]!.player!;
  own.hero.change({ [Prop.QuestId]: 50 });
  // Whatever the login has opened is closed here, so that the tests find only windows they opened
  // themselves.
  PopupManager.instance.destroy(false);
  App.ViewManager.closeAll();
  bob = await Bot.enter(server.apiUrl, 'bob');
}, 60_000);
afterAll(() => server.stop());

test('a player finds a party, leads it, takes in another one, and leaves', { timeout: 60_000 }, async () => {
  bob.say(gameProto.c_team_create_1);
  // With limit 1 an applicant gets in without being asked about, which is why ada's tap below
  // leads straight into the party. Target 2 is the one the finder is opened with.
  bob.say(gameProto.c_team_setting_9, { target: 2, level_min: 0, level_max: 511, limit: 1, sub_target: -1 });
  await bob.answer(gameProto.s_heartbeat_10, () => bob.say(gameProto.c_heartbeat_2)); // the server knows it all
  const finder = await open(ViewId.TEAM_JOIN_VIEW, { targetIdx: 2 }, TeamJoinView);
  const entry = await until(() => finder.node.getComponentInChildren(TeamJoinItem));
  const inTheWild = 'txt_zd_zuduimubiao_005';
  // The range from 0 to 511 excludes nobody here, and its label stays empty.
  expect([entry.nameLab.string, entry.target.getKey(), entry.rangeLab.string]).toEqual(['bob', inTheWild, '']);
  tap(entry.btnApply.node);
  const window = await opened(ViewId.TEAM_CREATE_VIEW, TeamCreateView);
  await until(() => !App.ViewManager.isOpened(ViewId.TEAM_JOIN_VIEW));
  await pass(0.2);
  // The window has four places, with the leader first; free ones have an empty name.
  expect(window.memberNodes.map(({ nameLab }) => nameLab.string)).toEqual(['bob', 'ada', '', '']);

  const tips = vi.spyOn(App, 'showTip');
  tap(window.btnSet.node);
  // The tip says that only the leader may do this. The spy still calls the real showTip and merely
  // remembers its arguments.
  expect(tips).toHaveBeenLastCalledWith('权限不足，队长才能操作！');
  bob.say(gameProto.c_team_leader_change_7, { aid: own.actor.id });
  await until(() => team.isLeader);

  tap(window.btnSet.node);
  const settings = await opened(ViewId.TEAM_SETTING_VIEW, TeamSetView);
  await pass(0.2);
  // A lower bound of 60 above an upper bound of 50 must be refused with a tip, and the window has
  // to stay open for a correction.
  settings.leftStep.setValue(60);
  settings.rightStep.setValue(50);
  tap(settings.btnSure.node);
  expect([tips.mock.lastCall, settings.isValid]).toEqual([['请输入正确的等级范围'], true]);
  await pass(0.1);
  await new Promise((resolve) => setTimeout(resolve, 500)); // a second tap waits
  // Only the lower bound is corrected, so the upper one is still the 50 from before. The second
  // tab switches the limit from 1 to 0, and from then on the leader decides about applicants.
  settings.leftStep.setValue(1);
  settings.autoTab.OnItemClick(settings.autoTab.node, 1);
  tap(settings.btnSure.node);
  await until(() => team.limit === 0 && team.teamLevelMax === 50);

  const eve = await Bot.enter(server.apiUrl, 'eve');
  eve.say(gameProto.c_team_apply_3, { id: [team.teamId] });
  // The red point is the sign that the application has reached ada, so the window is opened only
  // after it.
  await until(() => team.checkApplyRedPoint());
  const applications = await open(ViewId.TEAM_APPLY_VIEW, undefined, TeamApplyView);
  tap(applications.btnPass.node);
  await until(() => team.memberList.length === 3);
  expect([team.applyList, team.checkApplyRedPoint()]).toEqual([[], false]);
  App.ViewManager.close(applications);

  eve.leave();
  // A member who disconnects stays in the list with an offline time. Eve therefore still counts,
  // and the two left after bob has gone are ada and eve.
  await until(() => team.memberList.some(({ offline_time }) => offline_time > 0));
  bob.say(gameProto.c_team_left_5);
  await until(() => team.memberList.length === 2);
  // Waiting for the window to close makes sure that the server's answer has arrived before the
  // next step.
  const leave = async (): Promise<void> => {
    Team20.sendLeaveTeam();
    await until(() => !App.ViewManager.isOpened(ViewId.TEAM_CREATE_VIEW));
  };
  await leave();
  tap((await open(ViewId.TEAM_JOIN_VIEW, undefined, TeamJoinView)).btnCreate.node);
  await opened(ViewId.TEAM_CREATE_VIEW, TeamCreateView);
  // The window can open before the model has the new party, so leadership is awaited separately.
  await until(() => team.isLeader);
  await leave();
  // The client's model and the server's own record must agree that nothing is left.
  expect([team.teamId, team.memberList, partyOf(own.actor)]).toEqual([0, [], null]);
});

test('friends who ask each other at once come together, and stay so if both say yes', { timeout: 60_000 }, async () => {
  const { actor } = server.accounts.find('bob')!.client!.player!;
  change(actor, { [Prop.QuestId]: 50 });
  // Both begin as leaders of their own parties, so each invitation calls the other away from one.
  bob.say(gameProto.c_team_create_1);
  Team20.sendCreateTeam();
  await until(() => team.isLeader);
  bob.say(gameProto.c_team_invate_2, { aid: own.actor.id });
  // The id and aid of ada's invitation are kept, because bob accepts it only after ada has already
  // joined him.
  const { id, aid } = await bob.answer(gameProto.s_team_notice_invate_4, () => Team20.sendInviteTeam(actor.id));
  const invitation = await until(() => team.invitedList[0]);
  Team20.sendInviteResult(invitation.id, invitation.aid, TeamAnswer.Agree);
  await until(() => team.memberList.length === 2);
  const word = await bob.answer(gameProto.s_tipmsg_with_str_2, () =>
    bob.say(gameProto.c_team_invate_result_13, { id, aid, agree: TeamAnswer.Agree }),
  );
  // Bob's late yes finds both in one party. He is told so, and nothing moves: ada stays a plain
  // member of his party, whose id was in the invitation.
  expect(word.str).toBe('你们已经在同一个队伍里了');
  expect([team.teamId, team.isLeader, team.memberList.length]).toEqual([invitation.id, false, 2]);
  await opened(ViewId.TEAM_CREATE_VIEW, TeamCreateView);
  Team20.sendLeaveTeam();
  bob.say(gameProto.c_team_left_5);
  // The test ends only when both are out, ada by her model and bob by the server's record.
  await until(() => !team.teamId && !partyOf(actor));
});

test('a leader who was cut off still sees who wants to join, and whoever was sent away meanwhile has no party', {
  timeout: 60_000,
}, async () => {
  // Cuts ada's connection and runs the change before the client can react, since nothing is
  // awaited in between. A new acModel shows that the client has really logged in again. The player
  // is looked up before and after, because a new connection brings a new one.
  const cutOff = async (meanwhile: () => void): Promise<void> => {
    const { acModel } = App;
    own = own.actor.account.client!.player!;
    own.client.socket.terminate();
    meanwhile();
    await until(() => App.acModel !== acModel && isPlaying(), 20);
    own = own.actor.account.client!.player!;
  };
  Team20.sendCreateTeam();
  await until(() => team.isLeader);
  const party = partyOf(own.actor)!;
  // With limit 0 bob's application waits for the leader instead of letting him in. It is set on
  // the server directly, and the rest of the goal is kept.
  party.goal = { ...party.goal, limit: 0 };
  await cutOff(() => apply(server.accounts.find('bob')!.actors[0]!, party));
  await until(() => team.applyList.length === 1);
  await cutOff(() => expel(party, own.actor));
  // The model still held the party when the connection broke, so coming back has to clear it.
  expect([team.teamId, team.memberList]).toEqual([0, []]);
});

test('what the server tells of a team', () => {
  const member = (aid: number, more: Partial<TeamMember> = {}): TeamMember =>
    ({ info: { aid }, enter_time: 1, offline_time: 0, hpRate: 50, cap: 0, sceneId: 1, ...more }) as TeamMember;
  const idsOf = (): unknown[] => team.memberList.map(({ info }) => info?.aid);
  const me = App.acModel!.roleId;
  // Member 2 has the earliest enter_time and comes first although offline and not the leader; the
  // other two tie at 1 and keep their order. The member with cap 1 is the leader.
  const info = { id: 7, list: [member(me, { cap: 1 }), member(3), member(2, { enter_time: 0, offline_time: 9 })] };
  team.initTeamData(info as never);
  expect([idsOf(), team.isLeader, team.isOnlyMyselfInTeamOnline()]).toEqual([[2, me, 3], true, false]);
  // Once 3 is offline too, ada is the only one online. 3 is now in scene 2 and ada in scene 1, so
  // they no longer share a scene.
  team.updateTeamMemberList({ info: member(3, { offline_time: 9, sceneId: 2 }) });
  // Nobody in the team has id 99, and this update must not add him.
  team.updateTeamMemberHp([
    { aid: 2, hpRate: 0, sceneId: 1, x: 4, y: 5 },
    { aid: 99, hpRate: 1, sceneId: 1, x: 0, y: 0 },
  ]);
  expect([idsOf(), team.isOnlyMyselfInTeamOnline(), team.isInMyScene(2), team.isInMyScene(3)]).toEqual([
    ...[[2, me, 3], true, true, false],
  ]);
  // A captain who is not in the list leaves the team without a leader: the id becomes 0.
  team.updateCaptain(99);
  expect([team.leaderId, team.isLeader]).toEqual([0, false]);

  const applicant = (aid: number, time: number) => ({ info: { aid }, time }) as never;
  team.updateApplyList([applicant(5, 2), applicant(6, 1)]);
  // Applicant 5 asks again at time 3, but the first entry with time 2 stays. Sorted by time, that
  // gives 1 and 2.
  team.updateApplyList([applicant(5, 3)]);
  expect(team.applyList.map(({ time }) => time)).toEqual([1, 2]);
  const invitation = (id: number, aid: number) => ({ id, aid, name: '', target: 0, sub_target: 0 });
  // The second invitation to party 1 is dropped, so 5 and 7 remain.
  for (const one of [invitation(1, 5), invitation(1, 6), invitation(2, 7)]) team.updateInvitedList(one);
  expect(team.invitedList.map(({ aid }) => aid)).toEqual([5, 7]);

  // The floor is named only for target 3 and only if it is a real one: -1 is treated like none,
  // and target 1 ignores its 5.
  const names = [[3, 5], [3], [3, -1], [1, 5]] as const;
  expect(names.map(([target, floor]) => team.getTeamTargetName(target, floor))).toEqual([
    ...['时空裂缝 5层', '时空裂缝', '时空裂缝', '副本'],
  ]);
  team.resetData();
  expect([team.teamId, team.memberList, team.applyList, team.invitedList]).toEqual([0, [], [], []]);
});
