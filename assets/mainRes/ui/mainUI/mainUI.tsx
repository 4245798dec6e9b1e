import { AttackMode, Ball, FILL, IconButton, PathPicture, Picture, Text } from '#kit';
import { Graphics } from '#src/engine/components/Graphics';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Sprite } from '#src/engine/components/Sprite';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { Joystick } from '#src/game/modules/commonComp/Joystick';
import { JoystickController } from '#src/game/modules/main/view/JoystickController';
import { MainUIControler } from '#src/game/modules/main/view/MainUIControler';
import { PlayerStatus } from '#src/game/modules/main/view/PlayerStatus';
import { RadarGround } from '#src/game/modules/main/view/RadarGround';
import { RadarMap } from '#src/game/modules/main/view/RadarMap';
import { UnitBuffIconList } from '#src/game/unit/base/UnitBuffIconList';
import { FillWindow } from '#src/manager/views/FillWindow';
import { UIBoard } from '#src/platform/UIBoard';

import { TaskBanner } from '../task/banners';
import taskCom from '../task/taskCom';
import skillCom from './skillCom';

const $ = slots(MainUIControler);
const status = slots(PlayerStatus);
const icons = slots(UnitBuffIconList);
const stick = slots(JoystickController);
const knob = slots(Joystick);
const radar = slots(RadarMap);
const land = slots(RadarGround);

const Buffs = ({ slot }: { readonly slot: SlotsOf<UnitBuffIconList> }) => (
  <node>
    <UnitBuffIconList slot={slot} />
    <node size={[0, 34]} anchor={[0, 0.5]} slot={icons.buffLayout}>
      <Layout kind="row" gapX={4} resize="container" />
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
    <Picture frame="func-power" size={[24, 24]} x={-47} y={18} />
    <Text look="field" color="heading" x={-28} y={18} anchor={[0, 0.5]} slot={status.userPower} />
    <node size={[300, 34]} x={-62} y={-24} anchor={[0, 0.5]}>
      <Layout kind="row" gapX={8} />
      <Buffs slot={status.unitBuffIconList} />
      <Buffs slot={status.unitDeBuffIconList} />
    </node>
    <AttackMode x={104} y={16} slot={status.tabPKCom} />
  </node>
);

const minimap = (
  <node name="radarMapCom" size={[160, 190]}>
    <Widget margins={{ right: 12, top: 6 }} />
    <TouchBlock />
    <RadarMap />
    <Picture frame="ball-back" size={[144, 144]} y={15} opacity={190} />
    <node size={[140, 140]} y={15}>
      <Mask kind="ellipse" />
      <node>
        <RadarGround slot={radar.ground} />
        <node>
          <Graphics slot={land.paths} />
        </node>
        <node anchor={[0, 0]}>
          <Sprite size="custom" slot={land.picture} />
        </node>
      </node>
    </node>
    <Picture frame="minimap-frame" size={[160, 160]} y={15} />
    <node y={15}>
      <Graphics slot={radar.around} />
    </node>
    <Picture frame="badge-plate" size={[128, 26]} y={-66}>
      <Text look="fieldSmall" color="name" maxWidth={116} slot={radar.nameLab} />
    </Picture>
    <Text look="fieldSmall" color="body" y={-88} slot={radar.placeLab} />
  </node>
);

const joystick = (
  <node name="joystick" size={[180, 180]} x={-533} y={-234}>
    <Joystick slot={stick.joyStick} />
    <Picture frame="joystick-base" size={[180, 180]} />
    <Picture frame="joystick-thumb" size={[84, 84]} nodeSlot={knob.cursor} />
  </node>
);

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

const buttons = (
  <node name="buttons" size={[60, 60]}>
    <Widget margins={{ right: 18, top: 196 }} />
    <IconButton name="openFunBtn" frame="button-round" icon="func-menu" label="菜单" size={[54, 54]} slot={$.btnNav} />
    <IconButton name="bagBtn" frame="func-bag" label="背包" size={[54, 54]} x={-82} slot={$.btnBag} />
  </node>
);

/** Between the balls. */
const social = (
  <node name="social" size={[108, 46]}>
    <Widget margins={{ centerX: 0, bottom: 30 }} />
    <IconButton name="btnFriend" frame="button-round" icon="func-friend" size={[46, 46]} x={-29} slot={$.btnFriend} />
    <IconButton name="btnChat" frame="button-round" icon="func-chat" size={[46, 46]} x={29} slot={$.btnChat} />
  </node>
);

const forTesters = (
  <node name="debugNode" size={[220, 46]} slot={$.debugNode}>
    <Widget margins={{ left: 340, top: 12 }} />
    <IconButton frame="button-round" icon="func-settings" size={[44, 44]} x={-81} slot={$.btnGM} />
    <IconButton frame="button-more" size={[44, 44]} x={-27} slot={$.btnGmUp} />
    <IconButton frame="button-less" size={[44, 44]} x={27} slot={$.btnGMDown} />
    <IconButton frame="button-round" icon="func-log" size={[44, 44]} x={81} slot={$.btnGMInfo} />
  </node>
);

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
    <node name="UIRoot" size={[1366, 768]} slot={$.UIRoot}>
      <Widget margins={FILL} />
      <UIBoard />
      <PlayerStatus />
      {experience}
      {joystick}
      {bars}
      {social}
      {minimap}
      {buttons}
      {forTesters}
      {hero}
      {taskCom.tree}
      {skillCom.tree}
      <TaskBanner name="acceptTaskCom" text="接受任务" event="TASK_ACCEPT" />
      <TaskBanner name="finishTaskCom" text="完成任务" event="TASK_FINISH" />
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
