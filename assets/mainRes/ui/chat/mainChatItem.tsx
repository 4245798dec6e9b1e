import { Rich } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MainChatItem } from '#src/game/modules/chat/view/MainChatItem';
import { Tag } from './cells';

const $ = slots(MainChatItem);

/** One of the last words, on the main screen: a single line, however long it is. */
export default prefab(
  <node name="mainChatItem" size={[350, 36]}>
    <MainChatItem />
    <Tag x={-148} slot={$.channelBg} />
    <node name="window" size={[290, 36]} x={30}>
      <Mask />
      <Rich look="small" color="name" x={-145} anchor={[0, 0.5]} atlas="ui/chatEmoj/chatEmoj" slot={$.chatText} />
    </node>
  </node>,
);
