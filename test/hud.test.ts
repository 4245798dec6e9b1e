/*
 * Drives the main screen of a running game with taps, touches and events, and checks what it shows
 * and what it would send. No server answers: spies on the protocol objects catch requests, and the
 * cases set states and emit events as its answers would. The world is loaded once and then shared,
 * so the hero, the monsters, the chosen targets and the buttons' skills pass from one case to the
 * next. Whoever changes them puts them back or places them anew. Spies are the exception: they are
 * removed before each case.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { MapEvent } from '../src/config/MapEvent';
import { CFG_BuffType_Const } from '../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../src/config/struct/ConditionStd';
import { ViewId } from '../src/config/ViewConst';
import { host } from '../src/engine/assets/source';
import { Label } from '../src/engine/components/Label';
import { Sprite } from '../src/engine/components/Sprite';
import { Widget } from '../src/engine/components/Widget';
import { DiskSource } from '../src/engine/host/DiskSource';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { type Box, type Point, toWorld, worldBox } from '../src/engine/node/space';
import { windowSize } from '../src/engine/node/windowSize';
import type { TouchKind } from '../src/engine/touch/listen';
import { StandsOnTop, TopPlace, TopPlaces } from '../src/game/component/base/TopPlaces';
import { MapManager } from '../src/game/map/MapManager';
import { CommonIconLabelComp } from '../src/game/modules/commonComp/notices/CommonIconLabelComp';
import { AutoAttackController } from '../src/game/modules/fight/auto/AutoAttackController';
import { GatherController } from '../src/game/modules/fight/auto/GatherController';
import { LockTargetController } from '../src/game/modules/fight/auto/LockTargetController';
import { isPressing } from '../src/game/modules/fight/auto/pressing';
import { SelectTargetComp } from '../src/game/modules/fight/bar/SelectTargetComp';
import { SelectTargetItem } from '../src/game/modules/fight/bar/SelectTargetItem';
import { SkillCom } from '../src/game/modules/fight/bar/SkillCom';
import { BeHitEffectPlayer } from '../src/game/modules/fight/common/BeHitEffectPlayer';
import { middleOf } from '../src/game/modules/fight/search/middleOf';
import { SkillManager } from '../src/game/modules/fight/skill/SkillManager';
import { BuffListCell, type BuffListView } from '../src/game/modules/fight/target/BuffListView';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { PK_MODES } from '../src/game/modules/main/model/pkModes';
import { ActivityCom } from '../src/game/modules/main/view/activities/ActivityCom';
import { BottomEffect } from '../src/game/modules/main/view/BottomEffect';
import { HorseCom } from '../src/game/modules/main/view/HorseCom';
import { MainUIControler } from '../src/game/modules/main/view/MainUIControler';
import { NoticeIcons } from '../src/game/modules/main/view/notices/NoticeIcons';
import { PlayerStatus } from '../src/game/modules/main/view/PlayerStatus';
import { TabPKCom } from '../src/game/modules/main/view/TabPKCom';
import { ItemChangeCell, ItemChangeCom } from '../src/game/modules/main/view/top/ItemChangeCom';
import { PropChangeCell, PropChangeCom } from '../src/game/modules/main/view/top/PropChangeCom';
import { TeamManager } from '../src/game/modules/team/model/TeamManager';
import { Misc15 } from '../src/game/net/protocol/Misc15';
import { Pk18 } from '../src/game/net/protocol/Pk18';
import { Skill5 } from '../src/game/net/protocol/Skill5';
import { Team20 } from '../src/game/net/protocol/Team20';
import { HitPosType, SkillEffectNodeType, SkillRangeWay } from '../src/game/skill/SkillEnums';
import { VoSkill } from '../src/game/skill/VoSkill';
import type { MyPlayer } from '../src/game/unit/actor/player/MyPlayer';
import { AutoAttackType } from '../src/game/unit/fight/fight';
import { SkillEvent } from '../src/game/unit/fight/SkillEvent';
import { MonsterType } from '../src/game/unit/PlayerType';
import { HeroManager } from '../src/game/unit/team/HeroManager';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import type { MsgBoxModel } from '../src/manager/global/MsgBoxModel';
import { SystemManager } from '../src/manager/SystemManager';
import { RewardAnimation } from '../src/manager/views/RewardAnimation';
import { neighbours } from '../src/neighbours';
import { registerAll } from '../src/registerAll';
import { finishStory, pass, tap, until } from './boot';

const FOREST = 2;
const MOUNT = 1;
/** Height of a line of the studio's news. */
const LINE = 46;
const SHOP = 7;
const GEM = 2701;
const CHAIN_LIGHTNING = 229;
const QUAKE = 205;
/** It lasts for seconds. */
const WHIRLWIND = 222;
const { esStateMockery, esStateRide, esStateSoulStealing, esStateSoulStolen, esStateStun } =
  gameProto.enum_def.EntityState;
/**
 * Both are found once, after loading, and used by all cases. No case goes to a real new map, so
 * they stay valid to the end.
 */
let hero: MyPlayer;
let screen: MainUIControler;

/**
 * Does both halves of what a message would: the model gets the new value, then the listeners hear
 * of it. The last number is the gain that is told to the player and needn't fit the value.
 */
const change = (property: Prop, value: number, by = 1): void => {
  App.acModel!.setPropValue(property, value);
  App.EventManager.emitEvent(GameEvent.MY_ACMODEL_PROP, property, `${value}`, by);
};

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  finishStory();
  App.register({ GuideMgr: () => ({ currentGuideId: 0, canMove: () => true, update: () => {} }) as never });
  // Not awaited: the lines below wait for what they need, first the hero, then the finished
  // screen.
  void showWorld(FOREST, 6);
  hero = await until(() => MapManager.curMap?.mainPlayer, 20);
  screen = await until(() => MainUIControler.instance?.isEnterGameFinish && MainUIControler.instance, 20);
  // Several cases take two or three monsters by their place in the list and move the others away,
  // so there have to be enough of them.
  await until(() => MapManager.curMap!.monsterList.length > 3);
}, 40_000);
beforeEach(() => {
  // This takes away the two spies below as well, so they are set again each time. A case that
  // needs the real show, or another one, replaces it itself.
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(App.ViewManager, 'show').mockReturnValue(); // what opens is announced over the whole screen
});

test('a button comes with its feature, stays what it is, and can be folded away', async () => {
  const bar = ActivityCom.instance!;
  const shop = () => bar.findBtnByFuncId(SHOP);
  // Any news of achievements makes the bar look again at which features are there; the case uses
  // it as a nudge.
  const news = (): void => App.EventManager.emitEvent(GameEvent.ACHIEVE_UPDATE, []);
  // The real function is kept before the spy covers it, so that every feature but the shop is
  // still judged as usual.
  const { isHide } = ConditionStd;
  const hidden = vi.spyOn(ConditionStd, 'isHide').mockImplementation((id) => id === SHOP || isHide(id));
  news();
  await until(() => !shop());
  hidden.mockRestore();
  news();
  const button = await until(shop);
  expect(button.activeInHierarchy).toBe(true);
  news();
  await pass(0.1);
  // The same node, not just an equal one: a bar that built its buttons anew with each piece of
  // news would fail here.
  expect(shop()).toBe(button);
  tap(bar.btnRight.node);
  // While the bar is folded, a search for the shop finds the unfolding button in its place.
  await until(() => shop() === bar.btnLeft.node); // what opens now is told of there
  tap(bar.btnLeft.node);
  await until(() => shop()?.name.startsWith('actBtn'));
});

test('news stay above the hero and his fight, also where there is just room for a line', async () => {
  const { frameWidth, frameHeight } = windowSize;
  const bar = new Node('bar');
  // Registered before anything changes, so that the window gets its size back even when the case
  // fails; later cases depend on places on the screen.
  onTestFinished(async () => {
    bar.destroy();
    windowSize.fit(frameWidth, frameHeight);
    await pass(0.1);
  });
  windowSize.fit(frameWidth, frameHeight + 22); // none of the usual places fits
  await pass(0.1);
  const places = TopPlaces.instance;
  const line = () => places.boxAt(TopPlace.FirstLine);
  const { y, height } = await until(() => places.boxAt(TopPlace.Hero));
  // Leaves just one line between the hero's upper edge and the bar. With a window of 1300 and a
  // hero from 600 to 800, the bar is 1300 - 800 - 46 = 454 high, and 46 stay free. Rounding down
  // can only add to that gap.
  bar.setSize(windowSize.width, Math.floor(windowSize.height - y - height - LINE));
  bar.addComponent(Widget).margins = { centerX: 0, top: 0 };
  bar.addComponent(StandsOnTop);
  screen.UIRoot.addChild(bar);
  App.EventManager.emitEvent(GameEvent.CHAT_MSG_BROADCAST, 8, '灯会开始了');
  await until(line);
  await pass(0.1);
  const hero = places.boxAt(TopPlace.Hero)!; // his figure may have settled only now
  // The line may overlap his upper edge by less than one pixel, which allows for rounding.
  expect(line()!.y).toBeGreaterThan(hero.y + hero.height - 1);
});

test('mounting takes a moment, in which anything else calls it off; letting down is asked for once', async () => {
  const ride = screen.node.getComponentInChildren(HorseCom)!;
  const asked = vi.spyOn(Misc15, 'sendRide').mockReturnValue();
  const press = (): void => tap(ride.rideBtn.node);
  // He needs a mount to wear, or there would be nothing to get ready for.
  change(Prop.WearRideID, MOUNT);
  App.EventManager.emitEvent(GameEvent.RIDE_STATE_CHANGE);
  press();
  expect(hero.isPreRiding).toBe(true);
  press();
  // The second press calls it off while he is still getting ready, so no request has gone out at
  // all.
  expect([hero.isPreRiding, asked.mock.calls]).toEqual([false, []]);

  press();
  await until(() => asked.mock.calls.length, 5);
  // The request to mount has left already and can't be taken back, so a second one with mount 0
  // has to follow it.
  App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION); // before the server has answered
  // splice(0) hands over the calls and empties the list, so the next check sees only what came
  // after this one.
  expect(asked.mock.calls.splice(0)).toEqual([
    [MOUNT, 4],
    [0, 4],
  ]);

  // Plays the server's part: the state bit changes, and the hero takes it over.
  const sit = (isRiding: boolean): void => {
    hero.data.acModel.setBitStatus(Prop.CREATURE_STATE, esStateRide, isRiding);
    hero.data.setIsRide();
  };
  sit(true);
  for (let i = 0; i < 3; i++) App.EventManager.emitEvent(GameEvent.PASSIVE_CANCEL_RIDE);
  // Three events, one request: while he waits for the answer he doesn't ask again.
  expect(asked.mock.calls.splice(0)).toEqual([[0, 4]]);
  sit(false);
  sit(true); // by another way than this button
  App.EventManager.emitEvent(GameEvent.PASSIVE_CANCEL_RIDE);
  // Getting down and up again has ended the earlier wait, so he may ask once more.
  expect(asked.mock.calls).toEqual([[0, 4]]);
  sit(false);
});

test('the player picks a target from the list, which then leads it, and lets it go with a second tap', async () => {
  const panel = screen.node.getComponentInChildren(SelectTargetComp)!;
  panel.node.parent!.active = true;
  await pass(0.5);
  const lock = LockTargetController.instance;
  const cell = (row: number) => panel.list.GetItemNode(row)!;
  // Read from the row at each call, because the list gives its rows other targets when the order
  // changes.
  const listed = (row: number) => cell(row).getComponent(SelectTargetItem)!.mData!.data.handler;
  const [first, second] = [listed(0), listed(1)];
  tap(cell(1));
  await pass(0.3);
  // The tap on the second row locks that target, and the list moves it to the top, with the former
  // first one behind it.
  expect([lock.strongLockTargetHandlerId, listed(0), listed(1)]).toEqual([second, second, first]);
  // Row 0 now holds the locked target, so this is the second tap on the same one and not a choice
  // of another.
  tap(cell(0));
  expect(lock.strongLockTargetHandlerId).toBeNull();

  // On a new map, nobody of the old one is left.
  const here = hero.position;
  // Far from every monster, so that the list, once emptied by the new map, can't fill itself again
  // at once.
  hero.setPosition({ x: -5000, y: 0 });
  App.EventManager.emitEvent(MapEvent.ENTER_WORLD_SUCCESS);
  await pass(0.3);
  expect(panel.list.GetTotalItemCount()).toBe(0);
  hero.setPosition(here);
});

test('whoever refuses one team is still asked by the next', async () => {
  // Invitation 1 comes from player 71, invitation 2 from player 72, so the answers below show who
  // was meant. The name carries a tag on purpose.
  const invitation = (id: number) => ({ id, aid: 70 + id, name: '<b>阿梨', target: 0, sub_target: 0 });
  TeamManager.instance.invitedList = [invitation(1), invitation(2)];
  const icons = screen.node.getComponentInChildren(NoticeIcons)!;
  const answer = vi.spyOn(Team20, 'sendInviteResult').mockReturnValue();
  // The box isn't opened; its model is caught instead, and its buttons are pressed by calling
  // their callbacks.
  const ask = vi.spyOn(GlobalFunc, 'showMsgBox').mockReturnValue();
  App.EventManager.emitEvent(GameEvent.TEAM_NOTICE_INVITE);
  tap(icons.teamIcon.node);
  const [box] = ask.mock.lastCall as [MsgBoxModel];
  // The name goes into rich text, so its angle brackets have to be escaped, or a player could
  // format the question with his name.
  expect(box.verticalRichText).toContain('&lt;b&gt;阿梨');
  box.callCancelCallback();
  await pass(0.1);
  // Only the first invitation is answered, with 2 for no. The icon stays, as the second still
  // waits; the yes below is a 1 and leaves nothing to ask.
  expect([answer.mock.calls, icons.teamIcon.node.active]).toEqual([[[1, 71, 2]], true]);
  tap(icons.teamIcon.node);
  (ask.mock.lastCall as [MsgBoxModel])[0].callOkCallback();
  await pass(0.1);
  expect([answer.mock.lastCall, icons.teamIcon.node.active]).toEqual([[2, 72, 1], false]);

  // Whoever leaves a team has no invitations any more, so nothing asks for an answer.
  App.acModel!.updateProperties(new Map([[Prop.TeamId, '3']]) as never);
  // He is in team 3 now and gets an invitation, so the icon has a reason to show before he leaves.
  TeamManager.instance.invitedList = [invitation(4)];
  App.EventManager.emitEvent(GameEvent.TEAM_NOTICE_INVITE);
  expect(icons.teamIcon.node.active).toBe(true);
  App.acModel!.updateProperties(new Map([[Prop.TeamId, '0']]) as never);
  expect(icons.teamIcon.node.active).toBe(false);
});

test('gains of a moment are one line for each attribute, and every coin is told, but no gem that the player puts in', async () => {
  const top = App.gameScene!.topUIView!;
  const [attributes, items] = [top.getComponentInChildren(PropChangeCom)!, top.getComponentInChildren(ItemChangeCom)!];
  await pass(3.2); // what the login brings isn't news
  // Ten gains of 5 within one moment have to become a single line that says +50, not ten lines.
  for (let i = 0; i < 10; i++) change(Prop.CREATURE_ATTACK, 200 + i, 5);
  change(Prop.Coin, 5000, 1234);
  const gem = GlobalFunc.parseItem(GEM, Prop.Item, 1);
  // The gem goes straight to the board where gems are set, not to a bag, so it may not add a
  // second line beside the coins.
  App.EventManager.emitEvent(GameEvent.ITEM_ADD, gem, gameProto.enum_def.BagType.enBag_DiamondBoard);
  await pass(0.5);
  expect([attributes.shownCount, items.shownCount]).toEqual([1, 1]);
  // The bracket belongs to the tag that follows the number; with it, +500 wouldn't pass for +50.
  expect(attributes.node.getComponentInChildren(PropChangeCell)!.lab.string).toContain('+50<');
  const { qualityLab } = items.node.getComponentInChildren(ItemChangeCell)!;
  // The gain is told, with a separator for thousands, and not the 5000 that he has now.
  expect(qualityLab.getComponent(Label)!.string).toBe('金币 X1,234');
}, 20_000);

test('money flies to its purse on the title bar of a screen, or else to the menu', async () => {
  await pass(3); // what came before has arrived
  // The eighth argument is what happens on arrival. Calling it at once ends each flight
  // immediately, so the next amount doesn't find one still on its way.
  const fly = vi.spyOn(RewardAnimation, 'createAndPlay').mockImplementation((...[, , , , , , , arrive]) => {
    arrive?.();
    return {} as RewardAnimation;
  });
  const isWindow = vi.spyOn(App.ViewManager, 'hasBaseViewOpen');
  // Without a window both the place and the height are those of the menu; with one, each kind of
  // money has its own x on the title bar.
  for (const [isOpen, money, x, y] of [
    [false, Prop.Coin, 553, 171],
    [true, Prop.Coin, 553, 339],
    [true, Prop.StarCoin, 348, 339],
    [true, Prop.BindStarCoin, 300, 339],
  ] as const) {
    isWindow.mockReturnValue(isOpen);
    change(money, 5000, 5000);
    // The fifth and sixth arguments are where the flight ends.
    expect(fly.mock.lastCall!.slice(4, 6)).toEqual([x, y]);
  }
  isWindow.mockRestore();
}, 20_000);

test('a press that ends when nobody may fight casts nothing, and holds back nothing afterwards', async () => {
  const bar = screen.node.getComponentInChildren(SkillCom)!;
  const cast = vi.spyOn(Skill5, 'sendStartUseSkill').mockImplementation(() => {});
  const { x, y } = toWorld(bar.skillBtns[0]!.node, { x: 0, y: 0 });
  // A touch counts as a press from its start, before anything is cast, so the case can forbid
  // fighting in between.
  stage.touches.send('start', 1, x, y);
  expect(isPressing()).toBe(true);
  // Only the end of the touch meets the closed gate. The press has to be cleaned up all the same,
  // or it would hold back automatic fighting for good.
  const canUse = vi.spyOn(SkillManager.instance, 'canUseSkill', 'get').mockReturnValue(false);
  stage.touches.send('end', 1, x, y);
  canUse.mockRestore();
  expect([isPressing(), cast.mock.calls.length, bar.node_cancle.active]).toEqual([false, 0, false]);
});

test.each([
  ['a blow', SkillEvent.SKILL_HIT_STOP_CHARGE],
  ['another map', MapEvent.Map_INIT_COMPLETE],
] as const)('%s breaks a press, and takes everything away that has come with it', (_, event) => {
  const bar = screen.node.getComponentInChildren(SkillCom)!;
  const { x, y } = toWorld(bar.skillBtns[0]!.node, { x: 0, y: 0 });
  stage.touches.send('start', 1, x, y);
  expect(bar.node_cancle.active).toBe(true);
  // The finger is still down here: the event alone has to end the press and hide the cancel area.
  App.EventManager.emitEvent(event);
  expect([isPressing(), bar.node_cancle.active]).toEqual([false, false]);
  // Lifts the finger after all, so that touch 1 is free for the next case.
  stage.touches.send('end', 1, x, y);
});

test('a press that comes while a blow is struck does nothing, nor does it later', async () => {
  const bar = screen.node.getComponentInChildren(SkillCom)!;
  const cast = vi.spyOn(Skill5, 'sendStartUseSkill').mockImplementation(() => {});
  const { instance: gate } = SkillManager;
  const { x, y } = toWorld(bar.skillBtns[0]!.node, { x: 0, y: 0 });
  // The first round leaves the finger down, and the second begins by lifting it and then taps once
  // more. Neither press may be remembered and carried out when the gate opens again.
  for (const kinds of [['start'], ['end', 'start', 'end']] as const) {
    gate.canUseSkill = false;
    for (const kind of kinds) stage.touches.send(kind, 1, x, y);
    gate.canUseSkill = true;
    await pass(0.05);
    expect([isPressing(), cast.mock.calls.length]).toEqual([false, 0]);
  }
});

test('who aims lets go beside the button and casts there; over the cancel area he ends what he has begun', async () => {
  const bar = screen.node.getComponentInChildren(SkillCom)!;
  const cast = vi.spyOn(Skill5, 'sendStartUseSkill').mockImplementation(() => {});
  const { touches } = stage;
  const { x, y } = toWorld(bar.skillBtns[0]!.node, { x: 0, y: 0 });
  // A whole gesture from the button to a given place. The pause afterwards leaves time for a cast,
  // also for one that shouldn't come.
  const dragTo = async (place: { x: number; y: number }): Promise<void> => {
    touches.send('start', 1, x, y);
    for (const kind of ['move', 'end'] as const) touches.send(kind, 1, place.x, place.y);
    await pass(1);
  };
  await dragTo({ x: x - 250, y });
  // 250 to the left of the button is sent as an angle of 270, and the cancel area goes away with
  // the finger.
  expect([cast.mock.calls.map(([, , angle]) => angle), bar.node_cancle.active]).toEqual([[270], false]);
  const whirlwind = new VoSkill();
  whirlwind.init(WHIRLWIND, 1);
  // Started directly and not by a button, so it adds nothing to the counted casts: the count stays
  // at 1 below.
  hero.useSkill(whirlwind, { target: hero.position });
  // The whirlwind goes on while the next skill is already allowed; only in this state is there
  // something to end.
  await until(() => SkillManager.instance.canUseSkill);
  await dragTo(toWorld(bar.node_cancle, { x: 0, y: 0 }));
  // Letting go over the cancel area casts nothing new, and the whirlwind is gone from his active
  // skills.
  expect([cast.mock.calls.length, bar.node_cancle.active, hero.activeSkills]).toEqual([1, false, []]);
});

test('who aims when a full screen opens lets go', async () => {
  const bar = screen.node.getComponentInChildren(SkillCom)!;
  const { x, y } = toWorld(bar.skillBtns[0]!.node, { x: 0, y: 0 });
  await until(() => SkillManager.instance.canUseSkill);
  stage.touches.send('start', 1, x, y);
  stage.touches.send('move', 1, x - 40, y);
  // Kept until the end, to show that there was an aim which the screen could break off.
  const isAiming = isPressing();
  // Each of these functions hides or shows something that lies behind a full screen. Calling them
  // does what opening one would, without loading it; they are all called again with true
  // afterwards.
  for (const show of App.ViewManager.behind) show(false);
  expect([isAiming, isPressing(), bar.stick.node.active]).toEqual([true, false, false]);
  for (const show of App.ViewManager.behind) show(true);
  stage.touches.send('end', 1, x, y);
});

test('a full charge goes off by itself, also over the cancel area', async () => {
  const bar = screen.node.getComponentInChildren(SkillCom)!;
  const [button] = bar.skillBtns;
  const before = button!.getSkillData();
  const cast = vi.spyOn(Skill5, 'sendStartUseSkill').mockImplementation(() => {});
  const quake = new VoSkill();
  quake.init(QUAKE, 1);
  // The row of the table is shared by every skill of this kind. An object that inherits from it
  // and has a charge of its own changes this one skill alone.
  quake.cfgSkill = Object.create(quake.cfgSkill, { charge: { value: '60#20#0#1' } });
  button!.setSkillData(quake, 0);
  const place = toWorld(button!.node, { x: 0, y: 0 });
  const cancel = toWorld(bar.node_cancle, { x: 0, y: 0 });
  const send = (kind: TouchKind, { x, y }: Point): void => stage.touches.send(kind, 1, x, y);
  // A start that comes while he can't cast yet is ignored, so it is sent again until one takes
  // hold.
  await until(() => {
    send('start', place);
    return isPressing();
  });
  send('move', cancel);
  // No end has been sent so far: the cast comes from the charge being full, although the finger
  // lies over the cancel area.
  await until(() => cast.mock.calls.length);
  // Letting go afterwards must not cast a second time, nor call anything off.
  send('end', cancel);
  expect([isPressing(), cast.mock.calls.length]).toEqual([false, 1]);
  button!.setSkillData(before, 0);
});

test('an aim has its own pictures, unless the skill names others', () => {
  const { range } = screen.node.getComponentInChildren(SkillCom)!;
  const [disc, ground, lane] = ['shanxingzhishiqi_002', 'fangxingjinengzhishiqi_001', 'fangxingjinengzhishiqi_002'];
  // Gives a skill its own kind of aim without touching the shared table, shows it, and returns the
  // names of the pictures that can be seen. Hidden ones are left out, since the aim keeps its
  // sprites and only switches them.
  const shown = (type: number, indicatorTexture = ''): string[] => {
    const skill = new VoSkill();
    skill.init(QUAKE, 1);
    const row = { indicator: { type, val1: 0, val2: 0 }, indicatorTexture };
    skill.cfgSkill = Object.assign(Object.create(skill.cfgSkill!), row);
    range!.updateSkillRange(skill, { x: 1, y: 0 }, 1);
    const sprites = range!.node.getComponentsInChildren(Sprite).filter(({ node }) => node.activeInHierarchy);
    // Cuts everything up to the last slash or prefix, so "dir/box_zdjc_aim_edge" becomes
    // "aim_edge". Names that begin with "jineng" are left out of the comparison.
    return sprites
      .map(({ picture }) => picture.replace(/.*(\/|box_zdjc_)/, ''))
      .filter((name) => !name.startsWith('jineng'));
  };
  expect(shown(SkillRangeWay.None)).toEqual([disc]);
  expect(shown(SkillRangeWay.Rect)).toEqual([ground, lane]);
  expect(shown(SkillRangeWay.Rect, 'a')).toEqual(['a']);
  expect(shown(SkillRangeWay.FanShaped)).toEqual([disc, 'aim_edge', 'aim_edge', 'aim_arrow']);
  // The picture that a skill names replaces the disc and both edges, but the arrow stays.
  expect(shown(SkillRangeWay.FanShaped, 'a')).toEqual(['a', 'aim_arrow']);
  range!.clearSkillRange();
});

test('an aim takes the first one under its middle', () => {
  const { range } = screen.node.getComponentInChildren(SkillCom)!;
  const [first, second, ...others] = MapManager.curMap!.monsterList;
  const { x, y } = hero.position;
  const chain = new VoSkill();
  chain.init(CHAIN_LIGHTNING, 1);
  // The aim takes a share of the reach, not pixels, so the distance is divided by it: 200 with a
  // reach of 500 is 0.4. It returns whoever is marked there, or null.
  const aimAt = (distance: number) => {
    range!.updateSkillRange(chain, { x: 1, y: 0 }, distance / chain.cfgSkill!.atkRange);
    return range!.tempSelectTarget;
  };
  for (const far of others) far.setPosition({ x: x - 2000, y });
  // Both stand in the same place, so only their order in the list can decide between them.
  for (const near of [first!, second!]) near.setPosition({ x: x + 200, y });
  const widest = Math.max(first!.getCollisionBox().width, second!.getCollisionBox().width);
  // The second aim goes just past the wider of the two: with a box 80 wide, it ends at 240 and the
  // aim lies at 245, so nobody is hit.
  expect([aimAt(200), aimAt(200 + widest / 2 + 5)]).toEqual([first, null]);
  hero.data.setAttr(Prop.CREATURE_AddAtkDis, chain.cfgSkill!.atkRange); // now he reaches twice as far
  // With the reach doubled, the share that meant 100 before now means 200, which is where the two
  // stand.
  const farther = aimAt(100);
  // Taken back before the assertion, so that a failure doesn't leave him with the longer reach.
  hero.data.setAttr(Prop.CREATURE_AddAtkDis, 0);
  expect(farther).toBe(first);
  range!.clearSkillRange();
});

test('a tap strikes the target whom the player has picked, though others are nearer', async () => {
  const [button] = screen.node.getComponentInChildren(SkillCom)!.skillBtns;
  const before = button!.getSkillData();
  const replay = vi.spyOn(Skill5, 'sendSkillFrameProxy');
  const [near, picked, ...others] = MapManager.curMap!.monsterList;
  const { x, y } = hero.position;
  for (const far of others) far.setPosition({ x: x - 2000, y });
  // The other one is much nearer and on the opposite side, so neither distance nor chance could
  // lead to the picked target.
  near!.setPosition({ x: x + 100, y });
  picked!.setPosition({ x: x - 250, y });
  const chain = new VoSkill();
  chain.init(CHAIN_LIGHTNING, 1);
  button!.setSkillData(chain, 0);
  LockTargetController.instance.setStrongLockTarget(picked!.data.handler);
  // He may still be busy from the case before, so the button is tapped until a cast gets through.
  await until(() => {
    tap(button!.node);
    return replay.mock.calls.length;
  });
  // The first cast counts: the handler that is told to others has to be that of the picked target.
  expect(replay.mock.calls[0]![0].target_handler).toBe(picked!.data.handler);
  // Both kinds of lock are cleared, so that the next cases begin without any target.
  LockTargetController.instance.clearStrongLockTarget();
  LockTargetController.instance.clearWeakLockTarget();
  button!.setSkillData(before, 0);
});

test('the mark of the target outlasts the aim that lay on it', () => {
  const { range } = screen.node.getComponentInChildren(SkillCom)!;
  const [target] = MapManager.curMap!.monsterList;
  const { x, y } = hero.position;
  target!.setPosition({ x: x + 100, y });
  // The spy only watches; the mark is still switched as usual.
  const marks = vi.spyOn(target!, 'showLockTargetComp');
  const chain = new VoSkill();
  chain.init(CHAIN_LIGHTNING, 1);
  const aim = (): void => range!.updateSkillRange(chain, { x: 1, y: 0 }, 100 / chain.cfgSkill!.atkRange);
  aim();
  range!.clearSkillRange();
  // Nobody has locked this target, so the mark goes away together with the aim.
  expect(marks.mock.lastCall).toEqual([false]);
  aim();
  expect(range!.tempSelectTarget).toBe(target);
  LockTargetController.instance.setWeakLockTarget(target!.data.handler);
  range!.clearSkillRange();
  // The same steps, but now it is his target: clearing the aim has to leave the mark on.
  expect(marks.mock.lastCall).toEqual([true]);
  LockTargetController.instance.clearWeakLockTarget();
});

test('who gathers is busy until it is done, unless there is nothing to wait for', async () => {
  const [spot] = MapManager.curMap!.monsterList;
  const done = vi.spyOn(Skill5, 'sendGatherMonsterSuccess').mockReturnValue();
  GatherController.instance.onStartGatherMonster(spot!.data.handler, 0);
  // With a duration of 0 he is never busy.
  expect(hero.isRunningPro()).toBe(false);
  GatherController.instance.onStartGatherMonster(spot!.data.handler, 300);
  // While he gathers, he can't use a skill either.
  expect([hero.isRunningPro(), SkillManager.instance.canUseSkill]).toEqual([true, false]);
  await until(() => done.mock.calls.length);
  expect([done.mock.calls, hero.isRunningPro()]).toEqual([[[spot!.data.unitId]], false]);
  // The lock on his skills may end a little after the gathering, and the next case needs them.
  await until(() => SkillManager.instance.canUseSkill);
});

test('who fights by himself strikes somebody near rather than stand between him and his last target', async () => {
  const cast = vi.spyOn(Skill5, 'sendStartUseSkill').mockImplementation(() => {});
  const replay = vi.spyOn(Skill5, 'sendSkillFrameProxy');
  const [near, far, ...others] = MapManager.curMap!.monsterList;
  const { x, y } = hero.position;
  // One stands 90 away on the right, the last target 400 away on the left, and the others are out
  // of the way: he has to choose between a blow now and a walk.
  near!.setPosition({ x: x + 90, y });
  far!.setPosition({ x: x - 400, y });
  for (const other of others) other.setPosition({ x: 0, y: 0 });
  LockTargetController.instance.setWeakLockTarget(far!.data.handler);
  AutoAttackController.instance.startAutoAttack();
  await until(() => cast.mock.calls.length);
  // Stopped as by the player, so that it doesn't begin again by itself.
  AutoAttackController.instance.stopAutoAttack(true);
  // Others learn as well where it was aimed.
  const [{ target_handler, target_pos }] = replay.mock.lastCall!;
  expect([target_handler, target_pos]).toEqual([near!.data.handler, middleOf(near!)]);
});

test('who is taunted goes for whoever has taunted him, wherever the stick points', async () => {
  const cast = vi.spyOn(Skill5, 'sendStartUseSkill').mockImplementation(() => {});
  const [taunter, near, ...others] = MapManager.curMap!.monsterList;
  const { x, y } = hero.position;
  for (const other of others) other.setPosition({ x: 0, y: 0 });
  taunter!.setPosition({ x: x - 400, y });
  near!.setPosition({ x: x + 90, y });
  hero.data.mockeryData = { handler: taunter!.data.handler };
  // The state bit alone does nothing visible; the call after it makes the hero act on the change,
  // when the taunt begins as well as when it ends.
  const taunt = (isOn: boolean): void => {
    hero.data.acModel.setBitStatus(Prop.CREATURE_STATE, esStateMockery, isOn);
    BeHitEffectPlayer.showRoleStateEffect(hero);
  };
  taunt(true);
  await until(() => hero.isNavMove());
  // The stick points right, towards the nearer monster, while the taunter stands on the left.
  HeroManager.instance.steer({ x: 1, y: 0 });
  await pass(0.5);
  // Half a second of steering hasn't brought him one step to the right.
  expect(hero.position.x).toBeLessThanOrEqual(x);
  HeroManager.instance.stopSteering();
  await until(() => cast.mock.calls.length, 5);
  // He had to walk first: the taunter is 400 away, and the blow comes only after more than 100 of
  // it.
  expect(hero.position.x).toBeLessThan(x - 100);
  hero.data.mockeryData = { handler: null };
  taunt(false);
  // The end of the taunt ends the fight that it began.
  expect(AutoAttackController.instance.autoAttackType).toBeNull();
});

/** Two orders so close are one for him, however fast the frames go. */
const DOUBLE_TAP_MS = 110;

const { AUTO_NORMAL_ATTACK, AUTO_FULL, AUTO_ATTACK_LOCK_TARGET, AUTO_ATTACK_BE_MOCKERY } = AutoAttackType;
// Each row names the dungeon, with 0 for none, the kind of fight, and then two answers: whether he
// still fights, and whether the fight leads him. Resting means the first without the second: the
// order leads him for now, and the fight isn't over.
test.each([
  ['ends', 0, AUTO_NORMAL_ATTACK, [false, false]],
  ['ends', 0, AUTO_ATTACK_LOCK_TARGET, [false, false]],
  ['rests', 0, AUTO_FULL, [true, false]],
  ['goes on in a dungeon', 1, AUTO_FULL, [true, true]],
  ['goes on with whoever taunts him', 0, AUTO_ATTACK_BE_MOCKERY, [true, true]],
])('when the player orders something else, the fight %s', (_, dungeon, type, expected) => {
  const auto = AutoAttackController.instance;
  vi.spyOn(MapManager.curMap!, 'fbId', 'get').mockReturnValue(dungeon);
  auto.startAutoAttack();
  // Set after the start, so that the kind from the row counts, whatever the start has chosen.
  auto.autoAttackType = type;
  auto.onOrder('way');
  expect([auto.isAutoAttacking, auto.isLeading]).toEqual(expected);
  auto.stopAutoAttack(true);
});

test('sent to a hunt in the middle of a fight, he lets his enemies be until he is there, or his player picks one', async () => {
  const cast = vi.spyOn(Skill5, 'sendStartUseSkill').mockImplementation(() => {});
  const auto = AutoAttackController.instance;
  const [near, ...others] = MapManager.curMap!.monsterList;
  for (const other of others) other.setPosition({ x: 0, y: 0 });
  const { x, y } = hero.position;
  near!.setPosition({ x: x + 90, y });
  // Waits in real time, not in frames, since the gap between two orders is measured that way; a
  // shorter one would swallow the second order.
  await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));
  auto.startAutoAttack();
  await until(() => hero.attackIng && SkillManager.instance.canMove); // the blow holds him no longer, and isn't over
  const places: number[] = [];
  const casts = cast.mock.calls.length;
  // On arrival it notes where he is and how often he has struck on the way, before the hunt can
  // add a blow.
  hero.sendTo({ x: x - 150, y }, () => places.push(hero.position.x, cast.mock.calls.length - casts), 'hunt');
  // The walk is ordered but has to wait for the end of the blow, and the fight rests in the
  // meantime.
  expect([hero.isPreNavMove(), auto.isAutoAttacking, auto.isLeading]).toEqual([true, true, false]);
  await until(() => places.length);
  // A precision of -2 allows almost 50 pixels to either side of the goal. The 0 is the point: not
  // one blow on the way, although an enemy stood close by.
  expect(places).toEqual([expect.closeTo(x - 150, -2), 0]);
  await until(() => cast.mock.calls.length > casts);

  await until(() => SkillManager.instance.canMove && !hero.attackIng);
  await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));
  hero.sendTo({ x: x - 450, y }, null, 'hunt');
  await until(() => hero.isNavMove());
  const struck = cast.mock.calls.length;
  // Picking somebody breaks off the walk at once and gives the lead back to the fight.
  auto.pick(near!.data.handler);
  expect([hero.isNavMove(), auto.isLeading]).toEqual([false, true]);
  await until(() => cast.mock.calls.length > struck);
  auto.stopAutoAttack(true);
  LockTargetController.instance.clearStrongLockTarget();
});

test('whom he attacks a dead hero can’t choose, and he hears so', () => {
  const modes = screen.node.getComponentInChildren(TabPKCom)!;
  const shown = modes.lab.string;
  const send = vi.spyOn(Pk18, 'sendSetPkMode').mockReturnValue();
  const tip = vi.spyOn(App, 'showTip').mockReturnValue();
  // Sets his health, opens the list on the first mode and taps the second. It tells whether the
  // label has changed, how many tips have come so far, and whether the list is still open.
  const pick = (hp: number): unknown[] => {
    App.acModel!.setPropValue(Prop.CREATURE_HP, hp);
    modes.setTabList([PK_MODES[0]!, PK_MODES[1]!], 0, true);
    modes.setSvNodeActive(true);
    modes.OnItemClick(modes.node, 1);
    return [modes.lab.string !== shown, tip.mock.calls.length, modes.svNode.active];
  };
  const { hp } = App.acModel!;
  // The order matters: the second pick gives him back the health that was read before, so he is
  // alive for the next cases.
  expect([pick(0), pick(hp)]).toEqual([
    [false, 0, false],
    [true, 1, false],
  ]);
  send.mockRestore();
  tip.mockRestore();
});

test('on a run he fights on after whatever stopped him, unless the player did', async () => {
  const auto = AutoAttackController.instance;
  let isPaused = false;
  const hosted = vi.spyOn(neighbours.SecretRealmAutoExecuteController, 'isRunning', 'get');
  // Starts and stops a fight and tells whether it has come back after a while. Hosted play counts
  // only at the moment of the stop: it is switched off before the wait, so a fight that stays away
  // was given up right then.
  const goesOn = async (byPlayer: boolean, isHosted = false): Promise<boolean> => {
    hosted.mockReturnValue(isHosted);
    auto.startAutoAttack();
    auto.stopAutoAttack(byPlayer);
    hosted.mockReturnValue(false);
    await pass(0.6);
    return auto.isAutoAttacking;
  };
  auto.enterScene({ autoFight: 'again' }, () => isPaused);
  expect(auto.isAutoAttacking).toBe(true);
  // The three are awaited one after the other. Only a stop that came neither from the player nor
  // during hosted play is made good.
  expect([await goesOn(false), await goesOn(true), await goesOn(false, true)]).toEqual([true, false, false]);
  isPaused = true;
  expect(await goesOn(false)).toBe(false);
  isPaused = false;
  // Nobody starts it again: the end of the pause is enough, as the question is asked repeatedly.
  await until(() => auto.isAutoAttacking);
  auto.leaveScene();
  // Outside the run the same stop is final.
  expect([auto.isAutoAttacking, await goesOn(false)]).toEqual([false, false]);
});

test('a common monster whom the player picks leaves the bar of the boss whom he fights; another boss takes it over', () => {
  const lock = LockTargetController.instance;
  const [common, ...bosses] = MapManager.curMap!.monsterList.slice(0, 3);
  // Two ordinary monsters become bosses for this case, which saves loading real ones.
  for (const { data } of bosses) Object.assign(data, { subType: MonsterType.BOSS });
  // Stands for the bar of the boss. The three replaced methods of the view manager open, close and
  // ask for it here, so the case sees whose bar would be shown.
  let shown: Node | null = null;
  vi.spyOn(App.ViewManager, 'isOpened').mockImplementation(() => !!shown);
  vi.spyOn(App.ViewManager, 'closeByUri').mockImplementation(() => {
    shown = null;
  });
  vi.mocked(App.ViewManager.show).mockImplementation((...[, data]) => {
    shown = (data as { target: Node }).target;
  });
  const [fought, picked] = bosses.map(({ node }) => node);
  const after = (act: () => void): Node | null => {
    act();
    return shown;
  };
  // Each step builds on the one before. The picked common monster doesn't replace the first boss,
  // the picked second boss does; when he is let go, the first returns as the weaker choice, and
  // without any target the bar closes.
  expect([
    after(() => lock.setWeakLockTarget(bosses[0]!.data.handler)),
    after(() => lock.setStrongLockTarget(common!.data.handler)),
    after(() => lock.setStrongLockTarget(bosses[1]!.data.handler)),
    after(() => lock.clearStrongLockTarget()),
    after(() => lock.clearWeakLockTarget()),
  ]).toEqual([fought, fought, picked, fought, null]);
  // Later cases use the same monsters and expect common ones.
  for (const { data } of bosses) Object.assign(data, { subType: MonsterType.Normal });
});

test('who mounts on his way to an enemy stands still for it', async () => {
  const ride = screen.node.getComponentInChildren(HorseCom)!;
  const auto = AutoAttackController.instance;
  const [target, ...others] = MapManager.curMap!.monsterList;
  for (const other of others) other.setPosition({ x: 0, y: 0 });
  // The second way into a chase: not the general automatic fight, but the pursuit of one picked
  // target.
  const chase = (): void => {
    auto.autoAttackType = AutoAttackType.AUTO_ATTACK_LOCK_TARGET;
    LockTargetController.instance.setStrongLockTarget(target!.data.handler);
  };
  for (const begin of [() => auto.startAutoAttack(), chase]) {
    await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));
    // Too far for a blow, so he has to walk, and the tap on the mount meets him on his way.
    target!.setPosition({ x: hero.position.x - 450, y: hero.position.y });
    begin();
    await until(() => hero.isNavMove() && !hero.activeSkills.length); // the end of a blow would end the wait as well
    tap(ride.rideBtn.node);
    await pass(0.4);
    // Walking on would have broken off the wait, so being in it still means that he stands.
    expect(hero.isPreRiding).toBe(true);
    // Ends the preparation, so that the second round begins on foot as well.
    App.EventManager.emitEvent(GameEvent.CANCEL_RIDE_PREPARE_ACTION);
  }
});

test.each([
  ['soulLost', esStateSoulStolen],
  ['soulTaken', esStateSoulStealing],
])('souls float along the lower edge while %s', async (name, state) => {
  const lower = screen.node.getComponentInChildren(BottomEffect)!.node;
  const set = (isOn: boolean): void => {
    App.acModel!.setBitStatus(Prop.CREATURE_STATE, state, isOn);
    // The picture listens for the property and not for the bit, so the event has to follow the
    // change.
    App.EventManager.emitEvent(GameEvent.MY_ACMODEL_PROP, Prop.CREATURE_STATE, '', 0);
  };
  set(true);
  await until(() => lower.getChildByName(name));
  set(false);
  // Appearing may take time to load, but going away happens at once.
  expect(lower.children).toHaveLength(0);
});

test('a buff leaves a picture on the ground where it began, and takes it along', async () => {
  const [unit] = MapManager.curMap!.monsterList;
  unit!.data.updateBuff({ idx: 9, buff_id: 725, over_time: 0, overlay: 1, is_new: true, giver: 0 } as never);
  // The new buff is the last one in the list.
  const [haste] = unit!.data.buffs.slice(-1);
  const ground = MapManager.curMap!.skillBottomLayer!;
  const before = ground.children.length;
  BeHitEffectPlayer.showBuffMapEffect(unit!, haste!, true);
  // The picture has to be loaded, so the number of children grows only after a while.
  await until(() => ground.children.length > before);
  BeHitEffectPlayer.showBuffMapEffect(unit!, haste!, false);
  // Taken away within the call, and only the one that was added: the count is what it was before.
  expect(ground.children).toHaveLength(before);
  unit!.data.removeBuff(9);
});

test('a buff and a state of the head are not seen at once, though the buff lies at the feet', async () => {
  const [unit] = MapManager.curMap!.monsterList;
  const front = unit!.getEffectNode(SkillEffectNodeType.Front);
  // How many effects lie at this place of the body; a place that doesn't exist yet counts as 0.
  const seenAt = (seat: HitPosType): number => front.getChildByName(`BuffStatePos_${seat}`)?.children.length ?? 0;
  unit!.data.updateBuff({ idx: 9, buff_id: 709, over_time: 0, overlay: 1, is_new: true, giver: 0 } as never);
  BeHitEffectPlayer.addBuffEffect(unit!, unit!.data.getBuff(709)!, false);
  await until(() => seenAt(HitPosType.Foot));
  unit!.data.acModel.setBitStatus(Prop.CREATURE_STATE, esStateStun, true);
  BeHitEffectPlayer.showRoleStateEffect(unit!);
  await until(() => seenAt(HitPosType.Head));
  // The stun sits at the head and the buff at the feet, and still the buff gives way as long as
  // the stun lasts.
  expect(seenAt(HitPosType.Foot)).toBe(0);
  unit!.data.acModel.setBitStatus(Prop.CREATURE_STATE, esStateStun, false);
  BeHitEffectPlayer.showRoleStateEffect(unit!);
  // It was only hidden: without a new buff, its effect comes back when the state ends.
  await until(() => seenAt(HitPosType.Foot));
  unit!.data.removeBuff(9);
  BeHitEffectPlayer.clearBuffEffect(unit!);
});

test('an attribute that a fight changes rises with its picture', async () => {
  BeHitEffectPlayer.handleAttributeChange(hero, CFG_BuffType_Const.aAttackAdd, 5);
  const layer = MapManager.curMap!.infoFlyLabLayer!;
  // Words of earlier hits may still float there.
  const line = await until(() =>
    layer.getComponentsInChildren(CommonIconLabelComp).find(({ label }) => label?.string === '攻击'),
  );
  await until(() => line.icon!.frame, 3);
});

test('what helps the player and what hinders him is seen whole', async () => {
  const { unitBuffIconList: good, unitDeBuffIconList: bad } = screen.node.getComponentInChildren(PlayerStatus)!;
  // Some of these go to the list of what helps and some to that of what hinders, so the check
  // covers both lists and the space between them.
  const ids = [721, 726, 702, 707];
  for (const buff_id of ids)
    hero.data.updateBuff({ idx: buff_id, buff_id, over_time: 0, overlay: 1, is_new: false, giver: 0 } as never);
  App.EventManager.emitEvent(GameEvent.ACTOR_BUFF_CHANGE, hero.data.handler);
  const icons = await until(() => {
    const all = [good, bad].flatMap(({ buffLayout }) => buffLayout.children);
    // Gives false until all four icons are there, so that a list that is only half filled isn't
    // measured.
    return all.length === ids.length && all;
  });
  await pass(0.1);
  const places = icons.map((icon) => worldBox(icon));
  // Compares the distance of two icons with their size, less a tenth of a pixel: icons 30 wide and
  // 30 apart only touch and pass, while at 29 they cover each other. It relies on icons of one
  // size.
  const covers = (a: Box, b: Box): boolean =>
    a !== b && Math.abs(a.x - b.x) < a.width - 0.1 && Math.abs(a.y - b.y) < a.height - 0.1;
  expect(places.filter((a) => places.some((b) => covers(a, b)))).toEqual([]);
  for (const id of ids) hero.data.removeBuff(id);
});

test('the list of what lies on a boss has room for all of it', async () => {
  const [boss] = MapManager.curMap!.monsterList;
  const { data } = boss!;
  for (const buff_id of [702, 701, 708, 721])
    data.updateBuff({ idx: buff_id, buff_id, over_time: 0, overlay: 1, is_new: false, giver: 0 } as never);
  const opening = { handle: data.handler, isHeal: false, margin: 100, position: { x: 0, y: 0 }, showGid: 701 };
  // This case needs the view itself, so the silent show from the preparation is taken away.
  vi.mocked(App.ViewManager.show).mockRestore();
  App.ViewManager.show(ViewId.BUFF_LIST_VIEW, opening, { layer: App.gameScene?.tipsContiner });
  const view = await until(() => App.ViewManager.hasView(ViewId.BUFF_LIST_VIEW) as BuffListView | null);
  await pass(0.2);
  const rows = view.list.node.getComponentsInChildren(BuffListCell).map(({ node }) => worldBox(node));
  const panel = worldBox(view.baseNode);
  // Four buffs lie on him, but 721 isn't of the kind that this list was opened for.
  expect(rows).toHaveLength(3);
  // Each row has to lie wholly inside the panel, at its lower as well as at its upper edge.
  for (const { y, height } of rows) expect(y >= panel.y && y + height <= panel.y + panel.height).toBe(true);
  // 721 stays on him, and the view still has to close, as nothing of its own kind is left.
  for (const buff_id of [702, 701, 708]) data.removeBuff(buff_id);
  App.EventManager.emitEvent(GameEvent.ACTOR_BUFF_CHANGE, data.handler);
  await pass(0.5);
  expect(view.isValid).toBe(false);
});
