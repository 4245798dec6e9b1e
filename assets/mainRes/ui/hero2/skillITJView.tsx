/*
 * Recommends a set of skills in a dialog: the group's name, its weapon and a row of skills, with a
 * button to use them. skillITJView fills the dialog, skillTypeCell a skill in the list.
 */
import { Button, Dialog, ItemCell, List, Panel, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { skillITJView, skillTypeCell } from '#src/game/modules/skill/view/skillITJView';

const $ = slots(skillITJView);
const skill = slots(skillTypeCell);
/**
 * JSX takes a tag in lower case for a built-in element, so both classes need a capitalised name to
 * be used as components.
 */
const SkillSetView = skillITJView;
const SkillCell = skillTypeCell;

const cell = prefab(
  <node name="skillTypeCell" size={[126, 190]}>
    <SkillCell />
    <Text look="small" color="level" y={80} slot={skill.nameLab} />
    <node name="face" y={12} slot={skill.face}>
      <Picture frame="skill-face" size={[96, 96]} />
      <PathPicture name="icon" size={[68, 68]} slot={skill.icon} />
      <Picture frame="skill-ring" size={[106, 106]} />
      <PathPicture name="element" size={[28, 28]} x={38} y={-34} slot={skill.typeIcon} />
    </node>
    <Text text="未获得" look="small" color="loss" y={-64} nodeSlot={skill.notHave} />
  </node>,
  skillTypeCell,
);

/**
 * The well is only a background: weapon and list are its siblings, placed from the dialog's
 * centre, and must come after it. Four cells take 4 × 126 + 3 × 10 = 534 of the list's 540.
 */
export default prefab(
  <node name="skillITJView" size={[1366, 768]}>
    <SkillSetView />
    <Dialog title="流派推荐" size={[800, 430]} closes>
      <Text look="title" color="name" y={120} slot={$.groupLab} />
      <Panel kind="well" size={[744, 210]} y={-10} />
      <Text text="武器" look="small" color="level" x={-294} y={70} />
      <ItemCell x={-294} y={4} slot={$.weapon} />
      <List size={[540, 190]} x={76} y={-10} rows={1} gap={10} cell={cell} slot={$.list} />
      <Button kind="gold" label="使用" size={[230, 56]} y={-164} slot={$.useBtn} />
    </Dialog>
  </node>,
);
