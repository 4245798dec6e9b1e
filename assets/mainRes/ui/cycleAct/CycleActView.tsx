/*
 * Frames the pages of the activity in one window with side tabs, a countdown and a line of
 * description. The pages are named by path and handed to a page stack, and CycleActView reaches
 * the stack, the tabs and the labels through its slots.
 */
import { Backdrop, PageStack, Picture, Rich, Tabs, Window } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { CycleActView } from '#src/game/modules/cycleAct/view/CycleActView';

const $ = slots(CycleActView);
/**
 * The countdown component and the rich text it writes to sit on one node; this slot joins them.
 */
const time = slots(CustomTimeLab);
/**
 * Each name completes a prefab path, as RankPage gives ui/cycleAct/CycleActRankPage, so a renamed
 * prefab needs its entry changed here.
 */
const PAGES = ['RankPage', 'PrayPage', 'GiftPage', 'ConsumePage', 'RebatePage'];

/**
 * The money slots are passed in the order 2, 1, 0, so the window's first money place fills the
 * view's last entry.
 */
export default prefab(
  <Window name="CycleActView" money={[2, 1, 0].map((i) => $.money[i]!)}>
    <CycleActView />
    <Backdrop pathSlot={$.back} />
    <PageStack paths={PAGES.map((page) => `ui/cycleAct/CycleAct${page}`)} slot={$.pages} />
    <Picture name="time" frame="toast" size={[264, 36]} nodeSlot={$.timePlate}>
      <node name="left">
        <RichText size={22} outline={[3, 0]} slot={time.lab} />
        <CustomTimeLab slot={$.countdownLab} />
      </node>
    </Picture>
    <Rich name="words" look="field" outline={[3, 0]} color="name" align="center" slot={$.descLab} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
  </Window>,
);
