/*
 * Shows the loading screen: a party walking along a road towards a gate, with the logo above and a
 * progress bar below. LoadingView is given the bar, the star and the percentage through $; the
 * scenery needs nothing from it. The land is held to the lower right corner and scaled by
 * FillWindow, while the shade, the logo and the foot keep to the window by margins of their own. A
 * TouchBlock on the root covers the whole screen.
 */
import { CornerTag, FILL, Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Skeleton } from '#src/engine/components/Skeleton';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FadeShade } from '#src/game/component/pictures/FadeShade';
import { LoadingView } from '#src/game/modules/login/view/LoadingView';
import { Party } from '#src/game/modules/login/view/Party';
import { Road } from '#src/game/modules/login/view/Road';
import { FillWindow } from '#src/manager/views/FillWindow';
import { Beast, Fighter, Rider, Thing } from './figures';

const $ = slots(LoadingView);
/**
 * Length of the bar's track; the gold fill is derived from it. The fill is 4 shorter and 4 lower
 * than the track, 1076 by 20 in 1080 by 24, which leaves a rim of 2. It is anchored at its left
 * end at x = 2 - 540 = -538, exactly the inner left edge, so a change of its width moves the right
 * end alone. Change the track's length here and not in the single sizes, or the fill will no
 * longer meet the rim.
 */
const WIDTH = 1080;

/**
 * The land has no height, and the backdrop in it sits at y = 384, half of its own 768, so the
 * picture's lower edge rests on the land's line. The road is 208 high around y = -280 and thus
 * covers -384 to -176, from the picture's lower edge up. The party's feet at -250 are inside that
 * strip; move both together. The party's node starts at -250 and its `way` is 250, the same
 * distance, so a change of one calls for a look at the other.
 */
export default prefab(
  <node name="loading" size={[1366, 768]}>
    <LoadingView />
    <Widget margins={FILL} />
    <TouchBlock />
    <node name="land" size={[1366, 0]}>
      {/* Where the picture is cut off, the gate stays whole. */}
      <Widget margins={{ right: 0, bottom: 0 }} />
      <FillWindow scales />
      <Picture frame="backdrop-title" size={[1366, 768]} y={384}>
        <node size={[1366, 208]} y={-280}>
          <Road />
        </node>
        <Thing name="pine" x={-625} y={-182} />
        <Thing name="pine" x={-545} y={-178} scale={0.85} />
        <Thing name="house" x={-450} y={-182} scale={0.5} />
        <Thing name="lantern" x={-650} y={-212} />
        <Thing name="lantern" x={345} y={-212} />
        <node x={532} y={-226} scale={1.25}>
          <Skeleton path="mapThing/npc/model/gate/ske" animation="animation" />
        </node>
        <node name="party" x={-250}>
          <Party way={250} />
          <Beast model={2001} clip="walk" x={-555} y={-250} scale={0.9} />
          <Fighter model={1004} clip="walk" weapon={3102010} x={-437} y={-250} scale={1.35} />
          <Fighter model={1002} clip="walk" weapon={3106010} x={-290} y={-250} scale={1.35} />
          <Fighter model={1003} clip="walk" weapon={3104010} x={-120} y={-250} scale={1.35} />
          <Rider model={1001} clip="walk" mount="stag" x={75} y={-250} scale={1.35} />
          <Beast model={3001} clip="walk" x={245} y={-250} scale={1.1} />
        </node>
      </Picture>
    </node>
    <node name="shade" size={[1366, 130]}>
      <Widget margins={{ left: 0, right: 0, bottom: 0 }} />
      <FadeShade />
    </node>
    <Picture frame="logo" size={[310, 125]}>
      <Widget margins={{ left: 36, top: 14 }} />
    </Picture>
    <node name="foot" size={[1366, 130]}>
      <Widget margins={{ bottom: 0 }} />
      <Picture name="pb" frame="bar-track" size={[WIDTH, 24]} y={1}>
        <node size={[WIDTH - 4, 20]}>
          <ProgressBar value={0} slot={$.bar} />
          <Picture name="bar" frame="bar-gold" size={[WIDTH - 4, 20]} x={2 - WIDTH / 2} anchor={[0, 0.5]} />
        </node>
        <Picture name="star" frame="marker-lamp" size={[68, 68]} nodeSlot={$.star} />
        <Text name="lblProgress2" look="heading" color="name" slot={$.percent} />
      </Picture>
      <CornerTag text="提示" size={[58, 26]} x={-159} y={-39} />
      <Text text="点击主界面左上角可以打开设置界面" look="field" color="name" x={-115} y={-39} anchor={[0, 0.5]} />
    </node>
  </node>,
);
