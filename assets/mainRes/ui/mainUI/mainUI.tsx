/*
 * Puts together the whole main screen: the player's plate, balls, experience, chat, buttons, map,
 * tasks and skills, all laid out for 1366 by 768 and tied to the edges mostly by Widgets. The tree
 * holds no behaviour of its own. Components on the root, on UIRoot and on single blocks get their
 * labels, buttons and nodes through the slots marked here. Parts from other prefabs are set in as
 * trees, while buff icons and activity buttons are handed over as prefabs for their lists. Blocks
 * stand as constants above the root, which then decides their order and so what covers what.
 */
import { AttackMode, Ball, Button, FILL, IconButton, Panel, PathPicture, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { ScrollView } from '#src/engine/components/ScrollView';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { TopPlace } from '#src/game/component/base/TopPlaces';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { Joystick } from '#src/game/modules/commonComp/fights/Joystick';
import { AttachComp } from '#src/game/modules/main/view/AttachComp';
import { ActivityLayCom3 } from '#src/game/modules/main/view/activities/ActivityLayCom3';
import { BottomEffect } from '#src/game/modules/main/view/BottomEffect';
import { HorseCom } from '#src/game/modules/main/view/HorseCom';
import { JoystickController } from '#src/game/modules/main/view/JoystickController';
import { MainUIControler } from '#src/game/modules/main/view/MainUIControler';
import { NavigationMark } from '#src/game/modules/main/view/NavigationMark';
import { ChatPreview } from '#src/game/modules/main/view/notices/ChatPreview';
import { EachSecond } from '#src/game/modules/main/view/notices/EachSecond';
import { ElementPop } from '#src/game/modules/main/view/notices/ElementPop';
import { HeroPlace } from '#src/game/modules/main/view/notices/HeroPlace';
import { NoticeIcons } from '#src/game/modules/main/view/notices/NoticeIcons';
import { Tickers } from '#src/game/modules/main/view/notices/Tickers';
import { PlayerStatus } from '#src/game/modules/main/view/PlayerStatus';
import { UnitBuffIconList } from '#src/game/unit/base/UnitBuffIconList';
import { FillWindow } from '#src/manager/views/FillWindow';
import { UIBoard } from '#src/platform/UIBoard';
import unitBuffIcon from '../common/prefab/UnitBuffIcon';
import taskCom from '../task/taskCom';
import activityBtn from './activityBtn';
import activityCom from './activityCom';
import radarMapCom from './radarMapCom';
import skillCom from './skillCom';
import transferCom from './transferCom';

/**
 * Marks for the controller on the root. They lie far apart: the menu button, the chat plate, the
 * two readings at the lower right, the testers' row and the large layers all report to it.
 */
const $ = slots(MainUIControler);
/**
 * PlayerStatus sits on UIRoot, because its marks are spread over three blocks: the hero's plate,
 * the bars with the balls, and the experience strip. Each of these has to stay below UIRoot.
 */
const status = slots(PlayerStatus);
const icons = slots(UnitBuffIconList);
const scroll = slots(ScrollView);
/**
 * JoystickController sits on the root since its two marks have no nearer common parent: the touch
 * area is a child of the root, the stick itself is inside UIRoot.
 */
const stick = slots(JoystickController);
const knob = slots(Joystick);
/**
 * The marked node is the very one that carries ActivityLayCom3, so the row of buttons is made in
 * the same place as its Layout.
 */
const row = slots(ActivityLayCom3);
const notice = slots(NoticeIcons);
const chat = slots(ChatPreview);
/**
 * HorseCom is on the outer node, which stays active while the marked body starts switched off. The
 * body's anchor of 43/68 leaves 43 below the origin and 25 above, so that the title at -32 still
 * lies within the area of the button.
 */
const ride = slots(HorseCom);
/**
 * Needed just for the title of the riding button. The other buttons written out with UIButton here
 * have no title to fill.
 */
const button = slots(UIButton);
const attach = slots(AttachComp);
const invasion = slots(ElementPop);
/**
 * NavigationMark stays on an active parent, and the plate it shows or hides is a child. Putting
 * both on one node would switch the component off together with its plate.
 */
const mark = slots(NavigationMark);

/** Three icons a row. It grows downwards with them, up to four rows, and scrolls from there on. */
const BUFFS = [98, 40] as const;
/**
 * The origin is the upper left corner, so a node that gets larger reaches to the right and down,
 * and its first icon stays where it is.
 */
const UPPER_LEFT = [0, 1] as const;
/**
 * One run of icons that scrolls. A width of 98 less two gaps of 4 leaves 30 for each of three
 * icons. View and content begin at the same size; the content is then resized by its Layout, and
 * the Mask on the view cuts off what reaches beyond it. The content has two marks, as the icon
 * list fills it and the ScrollView moves it. A run starts switched off.
 */
const Buffs = ({
  name,
  list,
  view,
}: {
  readonly name: string;
  /**
   * Handed in together with `view`, since PlayerStatus keeps two runs and has to tell them apart.
   * The marks inside a run are the same for both.
   */
  readonly list: SlotsOf<UnitBuffIconList>;
  readonly view: typeof status.buffSv;
}) => (
  <node name={name} size={BUFFS} anchor={UPPER_LEFT} active={false}>
    <UnitBuffIconList buffPrefab={unitBuffIcon} slot={list} />
    <ScrollView slot={[view, icons.scrollView]} />
    <node name="view" size={BUFFS} anchor={UPPER_LEFT}>
      <Widget margins={FILL} />
      <Mask />
      <node name="content" size={BUFFS} anchor={UPPER_LEFT} slot={[icons.buffLayout, scroll.content]}>
        <Layout kind="grid" gapX={4} gapY={6} resize="container" />
      </node>
    </node>
  </node>
);

/** The upper left corner: who the player is, and what lies on him. */
const hero = (
  <node name="top" size={[330, 150]}>
    <Widget margins={{ left: 12, top: 8 }} />
    <Picture frame="hero-plate" size={[262, 66]} x={22} y={34}>
      <TouchBlock />
    </Picture>
    <node size={[86, 86]} x={-117} y={20}>
      <TouchBlock />
      <Mask kind="ellipse" />
      <PathPicture size={[92, 92]} slot={status.heroHead} />
    </node>
    <Picture frame="head-frame" size={[96, 96]} x={-117} y={20} />
    <node size={[200, 30]} x={-60} y={46} anchor={[0, 0.5]}>
      <Layout kind="row" gapX={6} />
      <Text look="itemName" color="name" maxWidth={130} slot={status.userName} />
      <Text look="field" color="level" slot={status.userLevel} />
    </node>
    <Text text="攻击" look="fieldSmall" color="note" x={-60} y={18} anchor={[0, 0.5]} />
    <Text look="field" color="heading" x={-18} y={18} anchor={[0, 0.5]} slot={status.userPower} />
    <AttackMode x={104} y={16} slot={status.tabPKCom} />
    {/* Between what stands at the left edge, also in runs, and the bars of bosses. */}
    <node name="buffs" size={[BUFFS[0], 0]} x={165} y={-45} anchor={UPPER_LEFT}>
      <Layout kind="column" gapY={8} />
      <Buffs name="buffSv" list={status.unitBuffIconList} view={status.buffSv} />
      <Buffs name="deBuffSv" list={status.unitDeBuffIconList} view={status.deBuffSv} />
    </node>
  </node>
);

/**
 * It has no Widget, so its place is counted from the middle of UIRoot. At 1366 by 768 that is 683
 * - 533 = 150 from the left edge and 384 - 234 = 150 from the bottom, well inside the touch area
 * of 520 by 460 in the same corner.
 */
const joystick = (
  <node name="joystick" size={[180, 180]} x={-533} y={-234}>
    <Joystick slot={stick.joyStick} />
    <Picture frame="joystick-base" size={[180, 180]} />
    <Picture frame="joystick-thumb" size={[84, 84]} nodeSlot={knob.cursor} />
  </node>
);

/**
 * The balls stand 235 to each side of the middle. The shield is centred over the left one and
 * starts hidden with a value of 0. Its strip is anchored at the left and begins at -48, half of
 * its 96, so it fills from the left edge of the track; a new width needs a new x as well.
 */
const bars = (
  <node name="bars" size={[582, 112]}>
    <Widget margins={{ centerX: 0, bottom: 20 }} />
    <Ball color="hp" x={-235} slot={status.hpBall} />
    <Ball color="mp" x={235} slot={status.mpBall} />
    <Picture name="shield" frame="unit-bar-track" size={[100, 10]} x={-235} y={64} active={false}>
      <node size={[96, 6]}>
        <ProgressBar value={0} slot={status.shieldBar} />
        <Picture name="bar" frame="unit-bar-shield" size={[96, 6]} x={-48} anchor={[0, 0.5]} />
      </node>
    </Picture>
  </node>
);

/**
 * The strip stretches with the screen, which is why the bar inside has a Widget of its own:
 * anchored at the left but without an x, it would otherwise begin in the middle. The labels hang
 * on small nodes tied to the corners, so they keep their distance when the strip grows. At the
 * right the two readings end at 60 and at 6, which leaves 54 for the outer one before it runs into
 * the other.
 */
const experience = (
  <node name="exp" size={[1366, 8]}>
    <Widget margins={{ left: 0, right: 0, bottom: 0 }} />
    <Picture frame="bar-exp-track" size={[1366, 8]}>
      <Widget margins={FILL} />
    </Picture>
    <node size={[1366, 6]}>
      <Widget margins={FILL} />
      <ProgressBar slot={status.userExpBar} />
      <Picture name="bar" frame="bar-exp" size={[1366, 6]} anchor={[0, 0.5]}>
        <Widget margins={{ left: 0 }} />
      </Picture>
    </node>
    <node size={[0, 0]}>
      <Widget margins={{ left: 12, bottom: 20 }} />
      <Text look="fieldSmall" color="heading" anchor={[0, 0.5]} slot={status.userExpLabel} />
    </node>
    <node size={[120, 20]}>
      <Widget margins={{ right: 12, bottom: 10 }} />
      <Text look="fieldSmall" color="gain" x={60} anchor={[1, 0.5]} slot={$.fpsLabel} />
      <Text look="fieldSmall" color="gain" x={6} anchor={[1, 0.5]} slot={$.msLabel} />
    </node>
  </node>
);

/** Below the small map: the menu, and beside it what is opened all the time. */
const buttons = (
  <node name="buttons" size={[60, 60]}>
    <Widget margins={{ right: 18, top: 196 }} />
    <IconButton name="openFunBtn" frame="button-round" icon="func-menu" label="菜单" size={[54, 54]} slot={$.btnNav} />
    <node name="layerCom" x={-44} y={-12} size={[0, 80]} anchor={[1, 0.5]} slot={row.lay}>
      <ActivityLayCom3 p1={activityBtn} p2={activityBtn} />
      <Layout kind="row" gapX={4} resize="container" />
    </node>
  </node>
);

/**
 * A round button that starts hidden, with its red dot always on, since being shown at all means
 * that something waits. The dot reaches to 17 + 8 = 25, two beyond the button's half of 23. The
 * type of `mailIcon` stands for all five marks.
 */
const Notice = ({ name, icon, slot }: { name: string; icon: string; slot: typeof notice.mailIcon }) => (
  <IconButton name={name} frame="button-round" icon={icon} size={[46, 46]} active={false} slot={slot}>
    <Picture frame="red-dot" size={[16, 16]} x={17} y={17} />
  </IconButton>
);

/** Between the balls: what waits for an answer, and the last words of the chat. */
const social = (
  <node name="social" size={[0, 0]}>
    <Widget margins={{ centerX: 0, bottom: 0 }} />
    <node name="notices" y={144} size={[0, 46]}>
      <NoticeIcons />
      <Layout kind="row" gapX={8} resize="container" />
      <Notice name="mailIcon" icon="func-mail" slot={notice.mailIcon} />
      <Notice name="petIcon" icon="func-pet" slot={notice.petIcon} />
      <Notice name="teamIcon" icon="func-team" slot={notice.teamIcon} />
      <Notice name="friendIcon" icon="func-newcomer" slot={notice.friendIcon} />
      <Notice name="chatIcon" icon="func-chat" slot={notice.chatIcon} />
    </node>
    <Picture name="chat" frame="panel-hud" size={[430, 88]} y={68}>
      <UIButton scaleMin={1} scaleMax={1} slot={$.btnChat} />
      <ChatPreview />
      <node name="lines" size={[350, 80]} slot={chat.chatContent}>
        <Layout kind="column" gapY={4} />
      </node>
    </Picture>
    <IconButton
      name="btnFriend"
      frame="button-round"
      icon="func-friend"
      size={[46, 46]}
      x={168}
      y={144}
      slot={$.btnFriend}
    />
  </node>
);

/** Beside the skills. */
const mount = (
  <node name="ride" size={[50, 50]}>
    <Widget margins={{ right: 322, bottom: 28 }} />
    <HorseCom />
    <node size={[50, 68]} anchor={[0.5, 43 / 68]} active={false} slot={ride.body}>
      <UIButton slot={ride.rideBtn} />
      <Picture name="riding" frame="skill-ready" size={[70, 70]} active={false} nodeSlot={ride.rideBtnAnim}>
        {[-34, 34].map((x) => (
          <Picture frame="spark" size={[32, 32]} x={x} />
        ))}
      </Picture>
      <PathPicture size={[62, 62]} slot={ride.rideBtnBg} />
      <PathPicture size={[50, 50]} slot={ride.rideBtnFace} />
      <PathPicture size={[36, 36]} slot={ride.rideBtnIcon} />
      <Text look="fieldSmall" color="name" y={-32} slot={button.buttonTitle} />
    </node>
  </node>
);

/**
 * AttachComp is on the outer node and stays active while the body is hidden. The two faces lie on
 * the same spot and are told apart by their index alone: 0 is the running one, 1 the resting one,
 * so swapping them would show the wrong state. The anchor of 55/93 leaves 38 above the origin and
 * 55 below, enough for faces of 64 in the middle and the label at -42. The right margin of 190
 * keeps clear of the map, which takes 12 + 160 = 172.
 */
const hosting = (
  <node name="attachNode" size={[150, 110]}>
    <Widget margins={{ right: 190, top: 76 }} />
    <AttachComp />
    <node active={false} slot={attach.body}>
      <node name="btn_attach" size={[76, 93]} y={34} anchor={[0.5, 55 / 93]}>
        <UIButton slot={attach.btnAttach} />
        <Picture name="light" frame="skill-ready" size={[88, 88]} nodeSlot={attach.light} />
        <node name="running" slot={attach.faces[0]!}>
          <Picture frame="button-round-gold" size={[64, 64]} />
          <Picture frame="func-auto" size={[42, 42]} />
        </node>
        <node name="resting" slot={attach.faces[1]!}>
          <Picture frame="button-round" size={[64, 64]} />
          <Picture frame="func-auto" size={[42, 42]} />
        </node>
        <Text look="fieldSmall" color="name" y={-42} slot={attach.btnAttachLab} />
      </node>
      <Text text="托管中" look="fieldSmall" color="gain" x={-74} y={34} nodeSlot={attach.attachLabNode} />
      <Button name="btnRewardLog" label="托管日志" size={[122, 42]} y={-42} slot={attach.btnAttachRewardLog} />
    </node>
  </node>
);

/**
 * ElementPop again stays on an active parent, and the panel below it starts hidden. The two
 * pictures share one centre: the one of 110 comes first and so lies behind the one of 90. The kind
 * of invasion is a text of its own beside the fixed caption, so that it can have another colour.
 */
const elements = (
  <node name="elements" size={[340, 120]}>
    {/* Beside the menu: the middle belongs to the hero. */}
    <Widget margins={{ right: 260, top: 175 }} />
    <ElementPop />
    <Panel name="elementPop" kind="hud" size={[340, 120]} active={false} nodeSlot={invasion.elementPop}>
      <PathPicture size={[110, 110]} x={-110} slot={invasion.typeImg2} />
      <PathPicture size={[90, 90]} x={-110} slot={invasion.typeImg1} />
      <Text text="元素入侵" look="field" color="heading" x={20} y={36} />
      <Text look="field" color="loss" x={104} y={36} slot={invasion.typeLab} />
      <Button kind="gold" label="立即进入" size={[170, 48]} x={58} y={-16} slot={invasion.goBtn} />
      <IconButton frame="button-close" size={[34, 34]} x={148} y={38} slot={invasion.closePopBtn} />
    </Panel>
  </node>
);

/** Over the hero: that he finds his way by himself. */
const navigation = (
  <node name="navigation" size={[0, 0]}>
    <Widget margins={{ centerX: 0, bottom: 190 }} />
    <NavigationMark />
    <Picture frame="badge-plate" size={[150, 30]} active={false} nodeSlot={mark.navigationNode}>
      <Text text="自动寻路中…" look="fieldSmall" color="gain" />
    </Picture>
  </node>
);

/** In fights the land lies darker behind what stands at the edges of the screen. The middle stays as it is. */
const dusk = (
  <Picture name="darkBg" frame="edge-warning" size={[1366, 768]} tint={0x120a1c} opacity={170} active={false}>
    <Widget margins={FILL} />
  </Picture>
);

/**
 * One mark on the row lets the controller show or hide all five buttons at once. They are 44 wide
 * and stand 54 apart, from -108 to 108, so they take 260 of the 274. The left margin of 340 puts
 * them just beside the hero's plate.
 */
const forTesters = (
  <node name="debugNode" size={[274, 46]} slot={$.debugNode}>
    <Widget margins={{ left: 340, top: 12 }} />
    <IconButton frame="button-round" icon="func-settings" size={[44, 44]} x={-108} slot={$.btnGM} />
    <IconButton frame="button-more" size={[44, 44]} x={-54} slot={$.btnGmUp} />
    <IconButton frame="button-less" size={[44, 44]} x={0} slot={$.btnGMDown} />
    <IconButton frame="button-round" icon="func-refresh" size={[44, 44]} x={54} slot={$.btnGMCombine} />
    <IconButton frame="button-round" icon="func-log" size={[44, 44]} x={108} slot={$.btnGMInfo} />
  </node>
);

/**
 * Order is what matters here, as later children lie over earlier ones. The touch area comes first
 * and so is beneath all buttons; the dusk follows before UIRoot, so it darkens the land and not
 * the controls. In UIRoot the chat comes before the bars: its plate reaches 215 to each side and
 * the balls are centred at 235, so they cover its ends. The tickers are last there, above every
 * block. The dusk, `underContainer` and `container` have no slot, so look for uses of their names
 * before changing them.
 */
export default prefab(
  <node name="mainUI" size={[1366, 768]}>
    <FillWindow />
    <MainUIControler />
    <JoystickController />
    <node name="touch" size={[520, 460]} slot={stick.touchNode}>
      <Widget margins={{ left: 0, bottom: 0 }} />
    </node>
    <node name="underContainer" size={[1366, 768]}>
      <Widget margins={FILL} />
    </node>
    {dusk}
    <node name="UIRoot" size={[1366, 768]} slot={$.UIRoot}>
      <Widget margins={FILL} />
      <UIBoard />
      <PlayerStatus />
      <EachSecond />
      <node name="bottomEffectNode" size={[1366, 0]}>
        <Widget margins={{ left: 0, right: 0, bottom: 0 }} />
        <BottomEffect />
      </node>
      {experience}
      {joystick}
      {social}
      {bars}
      {radarMapCom.tree}
      {buttons}
      {activityCom.tree}
      {mount}
      {hosting}
      {elements}
      {navigation}
      {transferCom.tree}
      {forTesters}
      {hero}
      {taskCom.tree}
      {skillCom.tree}
      <node name="tickers" size={[1366, 768]}>
        <Widget margins={FILL} />
        <Tickers />
        <node name="hero">
          <Widget />
          <HeroPlace place={TopPlace.Hero} givesWay={false} />
        </node>
      </node>
    </node>
    <node name="otherRoot" size={[1366, 768]} slot={$.otherRoot}>
      <Widget margins={FILL} />
      <UIBoard />
    </node>
    <node name="mainuiContainer" size={[1366, 768]} slot={$.mainuiContainer}>
      <Widget margins={FILL} />
    </node>
    <node name="container" size={[1366, 768]}>
      <Widget margins={FILL} />
    </node>
  </node>,
);
