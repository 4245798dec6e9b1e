import { Heading, ItemCell, PathPicture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MaterialFubenResultPage } from '#src/game/modules/campaign/view/MaterialFubenResultPage';

const $ = slots(MaterialFubenResultPage);
const LEFT = -43;

export default prefab(
  <node name="MaterialFubenResultPage">
    <MaterialFubenResultPage />
    <Heading text="通关波次 :" width={640} x={LEFT} y={200} />
    <Text look="sum" color="level" x={LEFT + 20} y={118} anchor={[0, 0.5]} slot={$.waveLab} />
    <Text text="暂无评分" look="itemName" color="note" x={420} y={118} nodeSlot={$.noRating} />
    <PathPicture name="rating" size={[168, 144]} x={420} y={118} slot={$.rating} />
    <Heading text="奖励 :" width={640} x={LEFT} y={10} />
    {[0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11].map((i) => (
      <ItemCell x={LEFT + 50 + 102 * (i % 6)} y={i < 6 ? -64 : -166} slot={$.awards[i]} />
    ))}
  </node>,
);
