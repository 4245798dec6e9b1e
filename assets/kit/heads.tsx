import { Mask } from '#src/engine/components/Mask';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { HeadItem } from '#src/game/modules/commonComp/HeadItem';
import { Picture, type Place, Text } from './basics';
import { PathPicture } from './items';

const $ = slots(HeadItem);

/** A player's head: `this.head.setInfo(player)`. `level`: with his level on a badge. */
export const Head = ({
  size = 52,
  level = false,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  readonly size?: number;
  readonly level?: boolean;
  readonly slot?: SlotsOf<HeadItem> | undefined;
}) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <HeadItem slot={slot} />
    <UIButton slot={$.btn} />
    <node name="face" size={[size * 0.86, size * 0.86]}>
      <Mask kind="ellipse" />
      <PathPicture name="icon" size={[size * 0.92, size * 0.92]} slot={$.icon} />
    </node>
    <Picture name="frame" frame="head-frame" size={[size, size]} nodeSlot={$.frame} />
    {level ? (
      <Picture name="badge" frame="badge-plate" size={[36, 20]} x={size * 0.3} y={-size * 0.4}>
        <Text look="tiny" color="level" maxWidth={30} slot={$.lv} />
      </Picture>
    ) : null}
    <Picture
      name="leader"
      frame="flag-red"
      size={[18, 23]}
      x={-size * 0.34}
      y={size * 0.3}
      active={false}
      nodeSlot={$.leaderFlag}
    />
  </node>
);
