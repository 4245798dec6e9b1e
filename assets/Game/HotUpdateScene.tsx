/*
 * Lays out the screen shown while updates are checked for and fetched: backdrop, logo, status
 * text, progress bar and version. HotUpdateComp and HotUpdatePanel sit on the root and get their
 * parts through slots. The progress track starts inactive, so at first only the status text tells
 * what goes on.
 */
import { first, Picture, Text } from '#kit';
import { Canvas } from '#src/engine/components/Canvas';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HotUpdateComp } from '#src/game/modules/boot/HotUpdateComp';
import { HotUpdatePanel } from '#src/game/modules/boot/HotUpdatePanel';
import { FillWindow } from '#src/manager/views/FillWindow';
import { AccountDialog } from '../main/accountBox';

const $ = slots(HotUpdateComp);
/**
 * The track belongs to both components: its node goes to HotUpdateComp, while the bar, star and
 * percentage inside go to this one.
 */
const panel = slots(HotUpdatePanel);
/**
 * Width of the track. The fill is 4 less, 1076, and starts at 2 - 540 = -538, which is its
 * parent's left end, so a 2 pixel rim stays visible.
 */
const WIDTH = 1080;

export default prefab(
  first(
    <node name="Canvas" size={[1366, 768]}>
      <Canvas />
      <HotUpdateComp />
      <HotUpdatePanel />
      <Picture frame="backdrop-title" size={[1366, 768]}>
        <FillWindow scales />
      </Picture>
      <Picture frame="logo" size={[496, 200]} y={250} />
      <AccountDialog slot={$.accountBox} />
      <Text text="检查更新中......" look="field" color="name" y={-262} slot={$.descLabel} />
      <Picture frame="bar-track" size={[WIDTH, 24]} y={-318} active={false} nodeSlot={$.progressNode}>
        <node size={[WIDTH - 4, 20]}>
          <ProgressBar slot={panel.bar} />
          <Picture name="bar" frame="bar-gold" size={[WIDTH - 4, 20]} x={2 - WIDTH / 2} anchor={[0, 0.5]} />
        </node>
        <Picture name="star" frame="marker-lamp" size={[68, 68]} nodeSlot={panel.star} />
        <Text text="100%" look="heading" color="name" slot={panel.percent} />
      </Picture>
      <node size={[300, 30]}>
        <Widget margins={{ left: 24, bottom: 0 }} />
        <Text look="tiny" color="note" x={-150} anchor={[0, 0.5]} slot={$.versionLabel} />
      </node>
    </node>,
  ),
);
