/*
 * Shows what a mount gained, as stars or as a step between two levels, above a list of grown
 * attributes. MountUpPreview fills whichever applies.
 */
import { FILL, GrowthArrow, growthRow, List, OpenBand, Rich, Stars, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MountUpPreview } from '#src/game/modules/mount/view/MountUpPreview';

const $ = slots(MountUpPreview);

/**
 * Stars and levels overlap, and levels start hidden. The old level ends at -34 and the new one
 * begins at 34, so long texts grow away from the arrow between them.
 */
export default prefab(
  <node name="MountUpPreview" size={[1366, 768]}>
    <MountUpPreview showMask maskOpacity={217} canClickBgClose showAnimation />
    <Widget margins={FILL} />
    <OpenBand top={130} height={400} titleSlot={$.titlelab} light="title" />
    <Stars size={46} y={62} slot={$.startNode} />
    <node name="levels" y={72} active={false} slot={$.lvNode}>
      <Text look="itemName" color="name" x={-34} anchor={[1, 0.5]} slot={$.lastLvLab} />
      <GrowthArrow size={30} />
      <Text look="itemName" color="gain" x={34} anchor={[0, 0.5]} slot={$.nowLvLab} />
      <Rich y={-44} align="center" slot={$.lvtipslab} />
    </node>
    <List cell={growthRow} size={[404, 210]} y={-106} slot={$.list} />
  </node>,
);
