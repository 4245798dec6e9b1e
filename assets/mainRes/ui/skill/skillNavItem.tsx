/*
 * Builds the tile for one skill place, as a prefab tied to SkillNavItem. Backgrounds, selection,
 * icon, add sign and lock are stacked on one another, and the component picks what is visible
 * through the slots. Selection frame and ready light start inactive; the rest waits for the
 * component to hide what doesn't apply.
 */
import { PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SkillNavItem } from '#src/game/modules/skill/view/SkillNavItem';

const $ = slots(SkillNavItem);

/**
 * Both backgrounds and the selection frame take the full size, so they cover each other exactly
 * and can be swapped without a shift.
 */
const SIZE = [144, 168] as const;
/**
 * Height of the middle of the round part, shared by all its layers. The light of 116 comes before
 * the face of 82 and the ring of 90, so only its outer 13 show around the ring. The element sign
 * is set 34 aside and 32 down, which puts its middle about 47 away, on the ring's edge at 45.
 */
const CIRCLE = 28;

/** A place for a skill. */
export default prefab(
  <node name="skillNavItem" size={SIZE}>
    <SkillNavItem />
    <Picture name="bg1" frame="panel-card" size={SIZE} nodeSlot={$.bg1} />
    <Picture name="bg2" frame="card-face" size={SIZE} nodeSlot={$.bg2}>
      <Picture frame="card-rim" size={SIZE} tint={0x963a42} />
    </Picture>
    <Picture name="selectBg" frame="panel-card-selected" size={SIZE} active={false} nodeSlot={$.selectBg} />
    <Picture name="light" frame="skill-ready" size={[116, 116]} y={CIRCLE} active={false} nodeSlot={$.selectIcon} />
    <Picture frame="skill-face" size={[82, 82]} y={CIRCLE} />
    <PathPicture name="icon" size={[62, 62]} y={CIRCLE} slot={$.installIcon} />
    <Picture name="add" frame="button-add" size={[40, 40]} y={CIRCLE} nodeSlot={$.addImg} />
    <Picture name="lock" frame="mark-lock" size={[34, 37]} y={CIRCLE} nodeSlot={$.lock} />
    <Picture frame="skill-ring" size={[90, 90]} y={CIRCLE} />
    <PathPicture name="type" size={[28, 28]} x={-52} y={64} slot={$.typeImg} />
    <PathPicture name="element" size={[26, 26]} x={34} y={CIRCLE - 32} slot={$.typeIcon} />
    <Text name="kind" look="small" color="name" y={-32} slot={$.nameLab} />
    <Text
      name="lockDesc"
      look="tiny"
      color="note"
      y={-43}
      anchor={[0.5, 1]}
      wrap={130}
      lineHeight={19}
      align="center"
      slot={$.lockDesc}
    />
    <Text name="lab" text="仅秘境可用" look="tiny" color="loss" y={-72} nodeSlot={$.lab} />
  </node>,
  SkillNavItem,
);
