/*
 * Shared pieces for the views of soul parts: a part in its frame, and a suit skill with picture,
 * name plate and texts. The pieces put the scripts GodGearItem and GodGearSkillItem on their nodes
 * and tie the pictures and texts inside to the slots of those scripts. A view passes its own slot
 * to reach the script, or leaves it out when a list makes the cell. Inner sizes follow from one
 * size or width, so a piece can be scaled by a single number.
 */
import { PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import type { ResSprite } from '#src/game/component/pictures/ResSprite';
import { GodGearIconItem } from '#src/game/modules/godGear/view/GodGearIconItem';
import { GodGearItem } from '#src/game/modules/godGear/view/GodGearItem';
import { GodGearSkillItem } from '#src/game/modules/godGear/view/GodGearSkillItem';

const cell = slots(GodGearItem);
/**
 * The icon has its own script on an inner node, so `cell.icon` ties that script and `icon.iconRes`
 * ties the picture it draws.
 */
const icon = slots(GodGearIconItem);
/**
 * Used in `skillFace`, which adds no GodGearSkillItem itself: the node around it must hold one.
 */
const row = slots(GodGearSkillItem);
/**
 * Ties the chosen frame to the radio button, so it is used just when a Part is `named` and has
 * that button.
 */
const button = slots(UIButton);

const GOLD = 0xffc23a;

/** A part in the frame of its grade. `named`: with its name below, and to be chosen. */
export const Part = ({
  size = 92,
  named = false,
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & {
  /**
   * Edge of the square frame. Other measures follow from it: at 150 the icon is 120 wide and the
   * star stands at x -54. The star and lock pictures keep fixed sizes.
   */
  readonly size?: number;
  /**
   * Switches three things together: the radio button, the frame shown when chosen, and the name 14
   * below the lower edge. The frame starts inactive.
   */
  readonly named?: boolean;
  readonly slot?: SlotsOf<GodGearItem> | undefined;
}) => (
  <node {...place} size={[size, size]}>
    <GodGearItem slot={slot} />
    {named && <UIButton buttonType={UIButtonType.Radio} slot={cell.btn} />}
    <node name="glory" active={false} slot={cell.glory}>
      <Picture frame="lamp-rays" size={[size * 2, size * 2]} tint={GOLD} />
      <Picture frame="lamp-glow" size={[size * 1.9, size * 1.9]} tint={GOLD} />
    </node>
    <node name="face" slot={cell.face}>
      <PathPicture name="frame" size={[size, size]} slot={cell.bgRes} />
      <node name="icon" size={[size * 0.8, size * 0.8]}>
        <GodGearIconItem slot={cell.icon} />
        <PathPicture size={[size * 0.8, size * 0.8]} slot={icon.iconRes} />
      </node>
    </node>
    <node name="star" x={-size * 0.36} y={-size * 0.34} slot={cell.star}>
      <Picture frame="star-on" size={[21, 20]} />
      <Text look="fieldSmall" color="level" x={11} anchor={[0, 0.5]} slot={cell.starLabel} />
    </node>
    <Picture name="lock" frame="mark-lock" size={[22, 24]} x={size * 0.32} y={-size * 0.3} nodeSlot={cell.lock} />
    {named && (
      <Picture
        name="chosen"
        frame="cell-selected"
        size={[size * 1.17, size * 1.17]}
        active={false}
        nodeSlot={button.selectedNode}
      />
    )}
    {named && <Text look="fieldSmall" color="name" y={-size / 2 - 14} slot={cell.nameLabel} />}
  </node>
);

/**
 * `size` is left out because a skill is measured by `width` alone; its height depends on how far
 * the description wraps.
 */
type SuitSkillProperties = Omit<Place, 'size' | 'nodeSlot'> & {
  readonly width?: number;
  readonly slot?: SlotsOf<GodGearSkillItem> | undefined;
};

/** A skill of the suit, its name on a plate of its own. Its place is the middle of its picture. */
export const SuitSkill = ({ width = 640, slot, ...place }: SuitSkillProperties) => (
  <node {...place}>
    <GodGearSkillItem slot={slot} />
    {skillFace(width)}
  </node>
);
/**
 * Apart from SuitSkill so that a list cell with its own script can use it. Level and description
 * end on the same line: with width 640 the level is aligned right at 596, and the description
 * starts at 52 and may be 544 wide. The description is anchored at its top, so more lines grow
 * downward.
 */
export const skillFace = (width: number) => (
  <node name="face">
    <SuitSkillIcon size={72} slot={row.iconRes} />
    <node name="plate" size={[132, 32]} x={112} y={20}>
      <Sprite size="custom" slot={row.plate} />
      <Text name="name" look="field" size={20} color="name" maxWidth={100} slot={row.nameLabel} />
    </node>
    <Rich name="count" look="small" x={188} y={20} anchor={[0, 0.5]} slot={row.countLabel} />
    <Text name="level" look="small" color="level" x={width - 44} y={20} anchor={[1, 0.5]} slot={row.lvLabel} />
    <Rich name="desc" look="small" x={52} y={0} anchor={[0, 1]} maxWidth={width - 96} slot={row.descRText} />
  </node>
);

/**
 * Face, skill picture and ring share one middle and scale with `size`: at 72 the ring is 72, the
 * face about 64 and the picture about 46.
 */
export const SuitSkillIcon = ({
  size,
  slot,
  nodeSlot,
}: {
  readonly size: number;
  readonly slot: SlotsOf<ResSprite>;
  /**
   * Ties the whole picture with face and ring, while `slot` ties just the skill's picture in the
   * middle.
   */
  readonly nodeSlot?: Place['nodeSlot'];
}) => (
  <node name="picture" size={[size, size]} slot={nodeSlot}>
    <Picture frame="skill-face" size={[size * 0.89, size * 0.89]} />
    <PathPicture name="icon" size={[size * 0.64, size * 0.64]} slot={slot} />
    <Picture frame="skill-ring" size={[size, size]} />
  </node>
);
