import { Ball, FILL, PathPicture, Picture, Text } from '#kit';
import { Graphics } from '#src/engine/components/Graphics';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Joystick } from '#src/game/modules/main/view/Joystick';
import { JoystickController } from '#src/game/modules/main/view/JoystickController';
import { MainUIControler } from '#src/game/modules/main/view/MainUIControler';
import { RadarMap } from '#src/game/modules/main/view/RadarMap';
import { FillWindow } from '#src/manager/FillWindow';

const $ = slots(MainUIControler);
const stick = slots(JoystickController);
const knob = slots(Joystick);
const radar = slots(RadarMap);

/** The upper left corner: who the player is. */
const hero = (
  <node name="top" size={[330, 110]}>
    <Widget margins={{ left: 12, top: 8 }} />
    <Picture frame="hero-plate" size={[262, 66]} x={22} y={14} />
    <node size={[86, 86]} x={-117}>
      <Mask kind="ellipse" />
      <PathPicture size={[92, 92]} slot={$.heroHead} />
    </node>
    <Picture frame="head-frame" size={[96, 96]} x={-117} />
    <node size={[200, 30]} x={-60} y={26} anchor={[0, 0.5]}>
      <Layout kind="row" gapX={6} />
      <Text look="itemName" color="name" maxWidth={130} slot={$.userName} />
      <Text look="field" color="level" slot={$.userLevel} />
    </node>
    <Picture frame="func-power" size={[24, 24]} x={-47} y={-2} />
    <Text look="field" color="heading" x={-28} y={-2} anchor={[0, 0.5]} slot={$.userPower} />
  </node>
);

const minimap = (
  <node name="radarMapCom" size={[160, 190]}>
    <Widget margins={{ right: 12, top: 6 }} />
    <RadarMap />
    <Picture frame="ball-back" size={[144, 144]} y={15} opacity={190} />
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
  <node name="joystick" size={[180, 180]}>
    <Widget margins={{ left: 60, bottom: 60 }} />
    <Joystick slot={stick.joyStick} />
    <Picture frame="joystick-base" size={[180, 180]} />
    <Picture frame="joystick-thumb" size={[84, 84]} nodeSlot={knob.cursor} />
  </node>
);

const bars = (
  <node name="bars" size={[582, 112]}>
    <Widget margins={{ centerX: 0, bottom: 20 }} />
    <Ball color="hp" x={-235} slot={$.hpBall} />
    <Ball color="mp" x={235} slot={$.mpBall} />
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
      <ProgressBar slot={$.userExpBar} />
      <Picture name="bar" frame="bar-exp" size={[1366, 6]} anchor={[0, 0.5]}>
        <Widget margins={{ left: 0 }} />
      </Picture>
    </node>
    <node size={[0, 0]}>
      <Widget margins={{ left: 12, bottom: 20 }} />
      <Text look="fieldSmall" color="heading" anchor={[0, 0.5]} slot={$.userExpLabel} />
    </node>
    <node size={[0, 0]}>
      <Widget margins={{ right: 12, bottom: 20 }} />
      <Text look="fieldSmall" color="gain" anchor={[1, 0.5]} slot={$.msLabel} />
    </node>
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
      {experience}
      {joystick}
      {bars}
      {hero}
      {minimap}
    </node>
    <node name="otherRoot" size={[1366, 768]} slot={$.otherRoot}>
      <Widget margins={FILL} />
    </node>
    <node name="mainuiContainer" size={[1366, 768]} slot={$.mainuiContainer}>
      <Widget margins={FILL} />
    </node>
    <node name="container" size={[1366, 768]}>
      <Widget margins={FILL} />
    </node>
  </node>,
);
