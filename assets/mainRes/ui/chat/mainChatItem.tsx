import { Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MainChatItem } from '#src/game/modules/chat/view/MainChatItem';
import { Tag } from './cells';

const $ = slots(MainChatItem);
const LINE = 36;

/** One of the last words, on the main screen: a single line, however long it is. */
export default prefab(
  <node name="mainChatItem" size={[350, LINE]}>
    <MainChatItem />
    <Tag x={-148} slot={$.channelBg} />
    <node name="window" size={[290, LINE]} x={30}>
      <Mask />
      {/* What doesn't fit begins another line, and nobody sees that. */}
      <Rich
        look="small"
        color="name"
        x={-145}
        y={LINE / 2}
        anchor={[0, 1]}
        maxWidth={274}
        lineHeight={LINE}
        atlas="ui/chatEmoj/chatEmoj"
        slot={$.chatText}
      />
      <Text text="…" look="small" color="name" x={145} anchor={[1, 0.5]} nodeSlot={$.more} />
    </node>
  </node>,
);
