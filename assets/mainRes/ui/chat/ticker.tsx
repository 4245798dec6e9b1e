/*
 * Builds the strip in which an announcement scrolls past behind a mask, with a ribbon at its left
 * end. The height and the text size are parameters, so strips of different sizes share one layout.
 * AutoScrollChatItem holds the scrolling label, which in turn holds the masked window and the
 * text.
 */
import { Picture, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AutoScrollLabel, ScrollType } from '#src/game/component/texts/AutoScrollLabel';
import { AutoScrollChatItem } from '#src/game/modules/chat/view/AutoScrollChatItem';

const $ = slots(AutoScrollChatItem);
/**
 * The scrolling label needs both the window and the text inside it. The window starts at -140,
 * right of the ribbon that ends at -148, so the text never runs under the ribbon.
 */
const label = slots(AutoScrollLabel);

/** A line of announcements over the world. */
export const ticker = (height: number, textSize: number) =>
  prefab(
    <Picture name="autoScrollChatItem" frame="toast" size={[420, height]}>
      <AutoScrollChatItem />
      <node name="window" size={[340, height]} x={-140} anchor={[0, 0.5]} slot={label.maskNode}>
        <Mask />
        <AutoScrollLabel scrollType={ScrollType.fromEnd} slot={$.vectMask} />
        <Rich size={textSize} color="name" anchor={[0, 0.5]} slot={label.label} />
      </node>
      <Picture name="title" frame="tag-ribbon" size={[60, 28]} x={-178}>
        <Text text="公告" look="fieldSmall" color="name" x={-4} />
      </Picture>
    </Picture>,
  );
