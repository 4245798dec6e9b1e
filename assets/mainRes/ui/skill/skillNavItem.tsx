import { PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SkillNavItem } from '#src/game/modules/skill/view/SkillNavItem';

const $ = slots(SkillNavItem);

const SIZE = [144, 144] as const;

/** A place for a skill. */
export default prefab(
  <node name="skillNavItem" size={SIZE}>
    <SkillNavItem />
    <Picture name="bg1" frame="panel-card" size={SIZE} nodeSlot={$.bg1} />
    <Picture name="bg2" frame="panel-card" size={SIZE} nodeSlot={$.bg2} />
    <Picture name="selectBg" frame="panel-card-selected" size={SIZE} active={false} nodeSlot={$.selectBg} />
    <Picture name="light" frame="skill-ready" size={[118, 118]} y={16} active={false} nodeSlot={$.selectIcon} />
    <Picture frame="skill-face" size={[84, 84]} y={16} />
    <PathPicture name="icon" size={[64, 64]} y={16} slot={$.installIcon} />
    <Picture name="add" frame="button-add" size={[40, 40]} y={16} nodeSlot={$.addImg} />
    <Picture frame="skill-ring" size={[92, 92]} y={16} />
    <PathPicture name="type" size={[30, 30]} x={-50} y={50} slot={$.typeImg} />
    <PathPicture name="element" size={[26, 26]} x={36} y={-16} slot={$.typeIcon} />
    <Text name="lockDesc" look="tiny" color="note" y={-56} wrap={128} align="center" slot={$.lockDesc} />
    <Text name="lab" text="仅秘境可用" look="tiny" color="loss" y={-39} nodeSlot={$.lab} />
  </node>,
  SkillNavItem,
);
