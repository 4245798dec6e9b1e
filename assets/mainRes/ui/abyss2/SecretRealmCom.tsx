/*
 * Lays out the screen shown during a secret realm run: a round bar at the top, the shared run
 * controls from `aroundRun`, and a button for the next step. `SecretRealmCom` governs the whole,
 * while `SecretRoundCom` has the bar to itself and is reached through the `round` slot. Two small
 * prefabs, `energy` and `mark`, are handed to these components as templates instead of being
 * placed in the tree.
 */
import { Clock, FILL, Panel, Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { SecretRealmCom } from '#src/game/modules/secretRealm/view/SecretRealmCom';
import { SecretRoundCom } from '#src/game/modules/secretRealm/view/SecretRoundCom';
import { aroundRun, NextStep } from '../boxBag/runHud';

const $ = slots(SecretRealmCom);
/**
 * The component sits on the outer node and the panel is its `body`, so the panel can be hidden
 * while the component's own node stays active.
 */
const round = slots(SecretRoundCom);
/**
 * Both progress bars have this width, so the same share of energy and of time ends at the same x.
 * Their pictures are anchored at the left edge, -219, and therefore shrink towards it. The track
 * is 4 wider to leave a rim of 2 on either side, and the icons stand 28 beyond the ends, at -247
 * and 247.
 */
const WIDTH = 438;
/**
 * The sprite has no picture here; whoever makes a mark must set one. The `marks` node is empty and
 * lies at the bar's own height, so marks put into it need only an x.
 */
const mark = prefab(
  <node name="mark" size={[28, 28]}>
    <Sprite />
  </node>,
);

/**
 * The glow comes first so that the icon is drawn over it.
 */
const energy = prefab(
  <node name="energy">
    <Picture frame="lamp-glow" size={[84, 84]} />
    <Picture frame="currency-energy" size={[28, 28]} />
  </node>,
);

/** Energy above, time below, on one scale. */
const bar = (
  <node name="round" size={[560, 100]}>
    <Widget margins={{ centerX: 0, top: 2 }} />
    <StandsOnTop place={TopPlace.UntilTarget} givesWay={false} />
    <SecretRoundCom mark={mark} slot={$.round} />
    <Panel kind="hud" size={[560, 100]} nodeSlot={round.body}>
      <Text text="诅咒等级" look="field" color="body" x={-240} y={28} anchor={[0, 0.5]} />
      <Text look="itemName" color="loss" x={-160} y={28} anchor={[0, 0.5]} slot={round.curseLab} />
      <Clock color="body" x={242} y={28} slot={round.time} />
      <Picture frame="currency-energy" size={[40, 40]} x={-WIDTH / 2 - 28} y={-8} />
      <Picture frame="ui/boxBag/boxBag/icon_symj_018" size={[40, 40]} x={WIDTH / 2 + 28} y={-8} />
      <Picture frame="bar-track" size={[WIDTH + 4, 24]} y={-8} />
      <node name="energy" size={[WIDTH, 20]} y={-8}>
        <ProgressBar slot={round.bar} />
        <Picture name="bar" frame="bar-violet" size={[WIDTH, 20]} x={-WIDTH / 2} anchor={[0, 0.5]} />
      </node>
      <node name="lights" y={-8}>
        <Picture name="head" frame="lamp-glow" size={[56, 56]} opacity={170} nodeSlot={round.head} />
        <Picture name="flash" frame="lamp-glow" size={[110, 110]} nodeSlot={round.flash} />
      </node>
      <node name="marks" y={-8} slot={round.marks} />
      <Text look="field" color="name" y={-8} slot={round.percentLab} />
      <Picture frame="bar-exp-track" size={[WIDTH, 6]} y={-34} />
      <node name="time" size={[WIDTH, 6]} y={-34}>
        <ProgressBar slot={round.timeBar} />
        <Picture name="bar" frame="bar-exp" size={[WIDTH, 6]} x={-WIDTH / 2} anchor={[0, 0.5]} />
      </node>
      <node name="clock" y={-34}>
        <Picture frame="image/large/hourglass" size={[24, 24]} nodeSlot={round.timeMark} />
      </node>
    </Panel>
  </node>
);

/**
 * `bar` is a ready element and `aroundRun` a plain function that needs this view's slots, which is
 * why neither is written as a tag.
 */
export default prefab(
  <node name="SecretRealmCom" size={[1366, 768]}>
    <SecretRealmCom energy={energy} />
    <Widget margins={FILL} />
    {bar}
    {aroundRun($, '作战背包')}
    <NextStep label="开启" icon="box-closed" bottom={244} slot={$.openBtn} />
  </node>,
);
