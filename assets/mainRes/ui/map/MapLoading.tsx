/*
 * Builds a full-window loading screen that blocks touches: a backdrop with the logo, a gate, a
 * hero and a monster on one line, and a progress bar below them. MapLoading is given the two
 * figures, the bar, the lamp marker and the percent text through slots, and the bar starts at 0.
 */
import { FILL, Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Skeleton } from '#src/engine/components/Skeleton';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { MapLoading } from '#src/game/modules/map/view/MapLoading';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(MapLoading);
/**
 * Length of the bar's track. The fill is 4 shorter, 1076, and its left edge lies at 2 - 540 =
 * -538, exactly half of that, so a margin of 2 stays at both ends.
 */
const WIDTH = 1080;
/** Where everybody walks. */
const ROAD = -250;

/**
 * The lamp and the percent text are children of the track and not of the node with the
 * ProgressBar, so they stay apart from the fill.
 */
export default prefab(
  <node name="MapLoading" size={[1366, 768]}>
    <MapLoading />
    <Widget margins={FILL} />
    <TouchBlock />
    <Picture frame="backdrop-title" size={[1366, 768]}>
      <FillWindow scales />
    </Picture>
    <Picture frame="logo" size={[310, 125]}>
      <Widget margins={{ left: 36, top: 14 }} />
    </Picture>
    <node name="gate" x={470} y={ROAD} scale={1.15}>
      <Skeleton path="mapThing/npc/model/sungate/ske" animation="animation" />
    </node>
    <node x={0} y={ROAD} scale={1.3}>
      <HeroCom slot={$.hero} />
    </node>
    <node x={-190} y={ROAD} scale={1.2}>
      <MonsterCom slot={$.monster} />
    </node>
    <Picture frame="bar-track" size={[WIDTH, 24]} y={-318}>
      <node size={[WIDTH - 4, 20]}>
        <ProgressBar value={0} slot={$.bar} />
        <Picture name="bar" frame="bar-gold" size={[WIDTH - 4, 20]} x={2 - WIDTH / 2} anchor={[0, 0.5]} />
      </node>
      <Picture frame="marker-lamp" size={[68, 68]} nodeSlot={$.star} />
      <Text look="heading" color="name" slot={$.percent} />
    </Picture>
    <Text text="加载资源中......" look="field" color="body" y={-354} />
  </node>,
);
