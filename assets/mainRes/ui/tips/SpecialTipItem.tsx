/*
 * Lays out one line of special news: a toast, an effect with an icon over it, and rich text to the
 * right. The Skeleton has no path of its own; the two paths are given to SpecialTipItem instead.
 */
import { Picture, Rich } from '#kit';
import { Skeleton } from '#src/engine/components/Skeleton';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { SpecialTipItem } from '#src/game/modules/tips/view/SpecialTipItem';

const $ = slots(SpecialTipItem);

/**
 * The root is anchored at its bottom, so the line is raised by 26, half of 52, to cover it
 * exactly.
 */
export default prefab(
  <node name="SpecialTipItem" size={[480, 52]} anchor={[0.5, 0]}>
    <SpecialTipItem skeletonDataArray={['mapThing/buff/aura/ske', 'mapThing/buff/curse/ske']} />
    <node name="line" y={26}>
      <Picture frame="toast" size={[480, 52]} />
      <node name="effect" x={-170} y={-18}>
        <Skeleton slot={$.skeleton} />
      </node>
      <node name="icon" size={[56, 56]} x={-170}>
        <Sprite size="custom" />
        <ResSprite slot={$.icon} />
      </node>
      <Rich look="body" x={-134} anchor={[0, 0.5]} slot={$.lab} />
    </node>
  </node>,
);
