import { CloseArea, Heading, List, Panel, PathPicture, Picture, Rich, Stars, Tags, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SkillInfoView } from '#src/game/modules/skill/view/SkillInfoView';
import { starRow } from '../skill/parts';

const $ = slots(SkillInfoView);
const LEFT = -202;

export default prefab(
  <node name="SkillInfoView" size={[1366, 768]}>
    <SkillInfoView />
    <CloseArea />
    <Panel kind="tip" size={[450, 560]} nodeSlot={$.panel}>
      <TouchBlock />
      <Picture frame="skill-face" size={[84, 84]} x={-158} y={216} />
      <PathPicture name="icon" size={[60, 60]} x={-158} y={216} slot={$.icon} />
      <Picture frame="skill-ring" size={[94, 94]} x={-158} y={216} />
      <Text look="itemName" color="name" x={-98} y={238} anchor={[0, 0.5]} maxWidth={300} slot={$.nameLab} />
      <Tags width={300} align={0} x={52} y={210} slot={$.tags} />
      <Stars size={22} x={-46} y={182} slot={$.stars} />
      <Rich x={LEFT} y={152} anchor={[0, 1]} maxWidth={404} lineHeight={28} slot={$.descLab} />
      <Heading text="升星属性" width={260} x={LEFT} y={34} />
      <List size={[404, 170]} y={-70} gap={4} cell={starRow} slot={$.list} />
      <node name="awakening" slot={$.awakening}>
        <Heading text="专属进阶" width={260} x={LEFT} y={-180} />
        <Text look="small" x={202} y={-180} anchor={[1, 0.5]} slot={$.advancedLab} />
        <Rich look="small" x={LEFT} y={-204} anchor={[0, 1]} maxWidth={404} slot={$.linkDesc} />
      </node>
    </Panel>
  </node>,
);
