/*
 * Lays out the window that offers a material fight: the shared SideEntry with title and
 * description on a band over the land, and the rewards of each wave at the right.
 */
import { ItemCell, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MaterialFubenView } from '#src/game/modules/boxBag/view/side/MaterialFubenView';
import { SideEntry } from './side';

const $ = slots(MaterialFubenView);
/**
 * The grid has two rows of three around x = 289. A seventh wave (i = 6) would get x = 169 and y =
 * -50, right on top of the fourth.
 */
const WAVES = 6;

export default prefab(
  <SideEntry
    name="materialFubenView"
    $={$}
    component={<MaterialFubenView />}
    heading={
      <Picture frame="reward-band" size={[560, 150]} y={-171}>
        <PathPicture name="title" size={[240, 74]} y={24} slot={$.title} />
        <PathPicture name="desc" size={[330, 48]} y={-36} slot={$.desc} />
      </Picture>
    }
  >
    <Text text="每波奖励" look="heading" color="heading" x={289} y={203} />
    {Array.from({ length: WAVES }, (_, i) => (
      <node name={`wave${i + 1}`} x={169 + 120 * (i % 3)} y={i < 3 ? 100 : -50}>
        <Text text={`第${i + 1}波`} look="fieldSmall" color="note" y={-62} />
        <ItemCell slot={$.awards[i]} />
      </node>
    ))}
  </SideEntry>,
);
