/*
 * Shows the result of a wave battle as a page of the winning window: the wave reached and a rating
 * above, the rewards in a grid below. The component fills the slots.
 */
import { Heading, ItemCell, List, PathPicture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MaterialFubenResultPage } from '#src/game/modules/campaign/view/MaterialFubenResultPage';
import { bagItem } from '#src/game/modules/commonComp/cells/bagItem';

const $ = slots(MaterialFubenResultPage);
/**
 * Left edge of the headings and the list. The list is placed by its middle, so it adds half its
 * width: -43 + 307 with a width of 614 starts at -43 again.
 */
const LEFT = -43;
const award = prefab(<ItemCell name="award" />, bagItem);

/**
 * The rating picture and the note that there is none share the spot (420, 118), so showing both
 * would overlap them.
 */
export default prefab(
  <node name="MaterialFubenResultPage">
    <MaterialFubenResultPage />
    <Heading text="通关波次 :" width={640} x={LEFT} y={200} />
    <Text look="sum" color="level" x={LEFT + 20} y={118} anchor={[0, 0.5]} slot={$.waveLab} />
    <Text text="暂无评分" look="itemName" color="note" x={420} y={118} nodeSlot={$.noRating} />
    <PathPicture name="rating" size={[168, 144]} x={420} y={118} slot={$.rating} />
    <Heading text="奖励 :" width={640} x={LEFT} y={10} />
    <List cell={award} columns={6} gap={14} size={[614, 210]} x={LEFT + 307} y={-118} slot={$.awards} />
  </node>,
);
