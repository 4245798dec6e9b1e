/*
 * Shows a list of notice titles on the left and the chosen text on a paper panel on the right,
 * with room for a banner above it. NoticeItem is given the parts of one title through `cell`,
 * NoticeView the list, banner and text through $. The text scrolls behind a mask.
 */
import { CloseArea, Dialog, FILL, List, Panel, Picture, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NoticeItem } from '#src/game/modules/login/view/NoticeItem';
import { NoticeView } from '#src/game/modules/login/view/NoticeView';

const $ = slots(NoticeView);
const cell = slots(NoticeItem);
const scroll = slots(ScrollView);
/**
 * The red dot fits the upper right corner of this size: at (76, 17) with a size of 20 it ends at
 * 86 of 88 and at 27 of 27.
 */
const TITLE = [176, 54] as const;
/**
 * Leaves 25 at each side and 18 above and below on the paper of 550 by 566.
 */
const TEXT = [500, 530] as const;
/**
 * The backdrop behind the banner's title is 293 high, which keeps the proportions of 1366 by 768
 * at a width of 522; the mask cuts it down to 128. The title starts 18 from the left edge, at 18 -
 * 261 = -243.
 */
const BANNER = [522, 128] as const;

/**
 * The frame for the chosen state lies over the plain one at the same size and starts hidden, so
 * showing it is enough and the plain one can stay.
 */
const noticeItem = prefab(
  <node name="noticeItem" size={TITLE}>
    <NoticeItem />
    <Picture frame="row" size={TITLE} />
    <Picture frame="row-selected" size={TITLE} active={false} nodeSlot={cell.selectBg} />
    <Text look="body" maxWidth={150} slot={cell.title} />
    <Picture frame="red-dot" size={[20, 20]} x={76} y={17} nodeSlot={cell.redPoint} />
  </node>,
  NoticeItem,
);

/**
 * Laid out for a notice without a banner: that node starts hidden, and the text area has its full
 * height. The banner's lower edge is at 202 - 64 = 138 and the text area's top at 265, so the two
 * share that strip. The rich text is itself the scrolled node, hence `slot` for the component and
 * `nodeSlot` for the scroll view.
 */
export default prefab(
  <node name="noticeView" size={[1366, 768]}>
    <NoticeView showMask maskOpacity={140} />
    <Widget margins={FILL} />
    <CloseArea />
    <Dialog title="公告" size={[790, 656]}>
      <List cell={noticeItem} size={[180, 548]} gap={8} x={-278} y={-22} slot={$.typeList} />
      <Panel kind="paper" size={[550, 566]} x={98} y={-22}>
        <node name="banner" size={BANNER} y={202} active={false} slot={$.banner}>
          <Mask />
          <Picture frame="backdrop-title" size={[BANNER[0], 293]} y={-12} />
          <Text look="title" color="name" x={18 - BANNER[0] / 2} y={-40} anchor={[0, 0.5]} slot={$.bannerTitle} />
        </node>
        <node name="sc" size={TEXT}>
          <ScrollView slot={$.scrView} />
          <node name="view" size={TEXT} slot={$.view}>
            <Mask />
            <Rich
              name="noticeTxt"
              look="small"
              color="paper"
              maxWidth={TEXT[0]}
              lineHeight={28}
              anchor={[0.5, 1]}
              y={TEXT[1] / 2}
              slot={$.noticeTxt}
              nodeSlot={scroll.content}
            />
          </node>
        </node>
      </Panel>
    </Dialog>
    <Text text="点击空白区域关闭界面" look="small" color="note" y={-356} />
  </node>,
);
