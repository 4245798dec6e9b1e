/*
 * Builds the node trees for round heads, monster faces and winged emblems. Each tree puts a game
 * component on its outer node and hands that component's slots to the pictures and texts inside,
 * which is how the component reaches them when it is given data. The two round ones share one
 * helper for the ring, and all measures derive from the `size` passed in, except a few small marks
 * of fixed size.
 */
import { Mask } from '#src/engine/components/Mask';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { ResSprite } from '#src/game/component/pictures/ResSprite';
import { MonsterFace } from '#src/game/modules/commonComp/fights/MonsterFace';
import { EmblemCom } from '#src/game/modules/commonComp/heroes/EmblemCom';
import { HeadItem } from '#src/game/modules/commonComp/heroes/HeadItem';
import { Picture, type Place, Text } from './basics';
import { PathPicture } from './items';

const $ = slots(HeadItem);
const badge = slots(EmblemCom);
const face = slots(MonsterFace);

/** A picture in a ring, which cuts it round. */
export const Ringed = ({
  size,
  slot,
  frameSlot,
}: {
  /**
   * The picture is larger than the ellipse that cuts it, so no gap shows inside the ring: at 50
   * the mask is 43 wide, the picture 46.
   */
  readonly size: number;
  readonly slot?: SlotsOf<ResSprite> | undefined;
  /**
   * Goes to the node of the ring, while `slot` goes to the `ResSprite` inside the mask.
   */
  readonly frameSlot?: Place['nodeSlot'];
}) => [
  <node name="face" size={[size * 0.86, size * 0.86]}>
    <Mask kind="ellipse" />
    <PathPicture name="icon" size={[size * 0.92, size * 0.92]} slot={slot} />
  </node>,
  <Picture name="frame" frame="head-frame" size={[size, size]} nodeSlot={frameSlot} />,
];

/** A player's head: `this.head.setInfo(player)`. `level`: with his level on a badge. */
export const Head = ({
  size = 52,
  level = false,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Moves the level badge and the flag but doesn't scale them: at 52 the badge sits at x 15.6, y
   * -20.8, and stays 36 × 20.
   */
  readonly size?: number;
  /**
   * Without it no text is made for `$.lv`.
   */
  readonly level?: boolean;
  readonly slot?: SlotsOf<HeadItem> | undefined;
}) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <HeadItem slot={slot} />
    <UIButton slot={$.btn} />
    {Ringed({ size, slot: $.icon, frameSlot: $.frame })}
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

/** A monster's face in a ring, for lists, lines and maps: `this.lair.show(monster, isDead)`. 38, 50, 64 or 84. */
export const Lair = ({
  size = 50,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly size?: number; readonly slot?: SlotsOf<MonsterFace> | undefined }) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <MonsterFace slot={slot} />
    <Picture frame="skill-face" size={[size * 0.92, size * 0.92]} />
    {Ringed({ size, slot: face.icon })}
  </node>
);

/** An emblem between its wings. `size` is the height of the seat. */
export const Badge = ({
  size,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly size: number; readonly slot?: SlotsOf<EmblemCom> | undefined }) => {
  // Scale against a seat 173 high: at 86.5 it is 0.5, so the wings stand at x -48 and 48, each 75
  // wide. `wings[0]` is the left one; the right one is mirrored by `scaleX` -1.
  const one = size / 173;
  return (
    <node {...place} slot={nodeSlot}>
      <EmblemCom slot={slot} />
      {[-1, 1].map((side, i) => (
        <node name="wing" x={side * 96 * one} y={14 * one} scaleX={-side}>
          <PathPicture size={[150 * one, 150 * one]} slot={badge.wings[i]} />
        </node>
      ))}
      <Picture name="ground" frame="cell-hex" size={[150 * one, size * 0.95]} />
      <PathPicture name="seat" size={[158 * one, size]} slot={badge.bg} />
      <PathPicture name="icon" size={[112 * one, 112 * one]} slot={badge.icon} />
    </node>
  );
};
