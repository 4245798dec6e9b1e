/*
 * Works the settings window by taps, as a player does, and follows each choice from its effect at
 * once through the bytes on the server to the values after the next login. The second test turns a
 * gift code into a mail, the mail into a rename card and the card into a new name. Both use the
 * same account, and the short messages of the game are collected in one list instead of being
 * shown. Since answers are told apart by their place in that list, it is emptied before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { settingsOf } from '../demo/server/hero/settings';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { THING } from '../demo/tables/items/things';
import { App } from '../src/App';
import { CFGFunction } from '../src/config/newCfg/core/CFGFunction';
import { FuncId } from '../src/config/newCfg/core/FuncId';
import { ViewId } from '../src/config/ViewConst';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { sound } from '../src/engine/sound/sound';
import { UserController } from '../src/game/control/UserController';
import { MainEntry2 } from '../src/game/modules/boot/MainEntry2';
import { MailManager } from '../src/game/modules/email/model/MailManager';
import { ChangeNameUI } from '../src/game/modules/setting/view/ChangeNameUI';
import { SetCdKeyPage } from '../src/game/modules/setting/view/SetCdKeyPage';
import { SetFightPage } from '../src/game/modules/setting/view/SetFightPage';
import { SetNormalPage } from '../src/game/modules/setting/view/SetNormalPage';
import { SettingView } from '../src/game/modules/setting/view/SettingView';
import { SetViewPage } from '../src/game/modules/setting/view/SetViewPage';
import { Mail13 } from '../src/game/net/protocol/Mail13';
import { VisibleLodManager } from '../src/game/unit/VisibleLodManager';
import { Store } from '../src/manager/settings/Store';
import { pass, tap, until } from './boot';
import * as client from './play';

let server: RunningServer;
const tips: unknown[] = [];
beforeAll(async () => {
  server = await startServer();
  client.startClient();
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  await client.play(server, 'ada');
}, 60_000);
beforeEach(() => void tips.splice(0));
afterAll(() => server.stop());

/**
 * Read anew at each call, as a login in between may put another object there.
 */
const me = () => App.UserController.userInfo;
const found = <Part>(type: abstract new () => Part): Promise<Part> =>
  until(() => stage.scene?.getComponentInChildren(type as never) as Part | null);
/** Opens the settings, and one of their pages. */
async function open<Page extends { readonly node: Node }>(
  tab: 'btnNormal' | 'btnFight' | 'btnView' | 'btnCdKey',
  type: abstract new () => Page,
): Promise<Page> {
  // An open window is kept, so a second call only changes the page.
  if (!App.ViewManager.isOpened(ViewId.SETTING_VIEW)) CFGFunction.openView(FuncId.Settings);
  const window = await found(SettingView);
  tap(window[tab].node);
  const page = await found(type);
  // A page can be in the tree before it is shown, so finding it isn't enough for a tap.
  await until(() => page.node.activeInHierarchy);
  return page;
}

test('what the player sets acts at once, and is there after the next login', async () => {
  const view = await open('btnView', SetViewPage);
  tap(view.screenUnitCountToggle1.node);
  tap(view.bToggle2.node);
  tap(view.petSwitch.node);
  expect(VisibleLodManager.instance.getBudget()).toBe(10);

  const fight = await open('btnFight', SetFightPage);
  tap(fight.toggle3.node);
  // Each tap moves a group up by one place: from index 2, [1, 2, 3] becomes [1, 3, 2], and from
  // index 1 it becomes [3, 1, 2], the order expected after the login.
  for (const from of [2, 1]) {
    await pass(0.1);
    tap(fight.layout.children[from]!.children.at(-1)!); // the last group goes to the top
  }

  const normal = await open('btnNormal', SetNormalPage);
  tap(normal.btn_bgMusicSwitch.node);
  // Switching the music off sets the slider to 0 but keeps the volume of 50 for later.
  expect([normal.musicSlider.value, me().bgMusicVolume, me().bgMusicSwitch]).toEqual([0, 50, false]);
  // Sliding switches the music on again. The sound takes the exact 0.294, while the setting keeps
  // the whole number 29, as the list after the login shows.
  normal.musicSlider.node.emit('slid', 0.294);
  expect([sound.musicVolume, normal.musicVolume.string, me().bgMusicSwitch]).toEqual([0.294, '0', true]);
  tap(normal.highFrameRateSwitch.node);
  expect(stage.frameRate).toBe(30);

  const { actor } = server.accounts.find('ada')!.client!.player!;
  await until(() => Buffer.compare(settingsOf(actor).bytes, Store.serverSetting) === 0); // a busy server hears him later
  tap(normal.logoutBtn.node);
  await found(MainEntry2);
  await client.play(server, 'ada');
  // A function, because the same values are read twice: after the login and after the reset.
  const settings = () => {
    const { SCREEN_UNIT_COUNT, playerInfoShow, unshowOtherPet, priorityTarget, priorityTargetArr } = me();
    const { bgMusicVolume, highFrameRate } = me();
    return [
      SCREEN_UNIT_COUNT,
      playerInfoShow,
      unshowOtherPet,
      priorityTarget,
      priorityTargetArr,
      bgMusicVolume,
      highFrameRate,
    ];
  };
  expect(settings()).toEqual([0, 1, true, 2, [3, 1, 2], 29, false]);
  expect([stage.frameRate, VisibleLodManager.instance.getBudget()]).toEqual([30, 10]);

  // The reset brings the values back to their defaults, but the frame rate and the budget of
  // visible units stay as the player had them.
  tap((await open('btnNormal', SetNormalPage)).resetBtn.node);
  expect(settings()).toEqual([2, 2, false, 0, [1, 2, 3], 50, true]);
  expect([stage.frameRate, VisibleLodManager.instance.getBudget()]).toEqual([30, 10]); // until they are applied
}, 60_000);

test('a gift code pays once; its card gives the hero a name that nobody else has', async () => {
  const page = await open('btnCdKey', SetCdKeyPage);
  const redeem = (code: string): void => {
    page.keyEditBox.string = code;
    tap(page.btn.node);
  };
  const cards = (): number =>
    UserController.getInstance().getThingNumById(gameProto.enum_def.BagType.enBag_Other, THING.renameCard);
  // Four codes for four answers, in this order: nothing entered, unknown, paid, already used. The
  // second shows that a leading space is not cut off.
  for (const code of ['', ' NEWNAME', 'NEWNAME', 'NEWNAME']) redeem(code);
  await until(() => tips.length === 4);
  expect(tips).toEqual(['请输入兑换码', '兑换码无效', '兑换成功，奖励在邮件里', '这个兑换码已经用过了']);
  // The code pays by mail, so the card is in the bag only after the mails have been emptied.
  Mail13.sendGetMailItems(MailManager.instance.getSortMailList().map(({ _series }) => _series));
  await until(() => cards() === 1);

  await until(() => App.ViewManager.isOpened(ViewId.AWARD_POP_VIEW));
  App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
  // Creates the account only so that its name is taken.
  server.accounts.login('Bob');
  const rename = async (name: string): Promise<void> => {
    App.ViewManager.show(ViewId.CHANGENAME_VIEW);
    const dialog = await found(ChangeNameUI);
    dialog.newName.type(name);
    await pass(0.1);
    tap(dialog.confirmBtn.node);
    // A name that is accepted closes the dialog by itself; after a refusal it is still there and
    // has to be cancelled, or the wait below would not end.
    if (dialog.isValid) tap(dialog.cancelBtn.node);
    await until(() => !App.ViewManager.isOpened(ViewId.CHANGENAME_VIEW));
  };
  // The answers to the codes are still in the list and would be counted among the four expected
  // below.
  tips.length = 0;
  for (const name of ['', 'a b', 'Bob', '提灯人123']) await rename(name);
  // The fourth name succeeds without a tip. Its window has to be awaited, because the card must be
  // spent before the next attempt can be refused for want of one, and that refusal is the fourth
  // tip.
  await until(() => App.ViewManager.isOpened(ViewId.CHANGE_NAME_SUCCESS_VIEW));
  await rename('again');
  await until(() => tips.length === 4);
  expect(tips).toEqual(['请输入名字', '含有非法字符', '这个名字已经有人用了', '没有改名卡']);
  expect([me().name, cards()]).toEqual(['提灯人123', 0]);
}, 60_000);
