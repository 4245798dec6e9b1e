/*
 * Explains a skill in a tip over the screen. A fixed head shows picture, name, tags and stars;
 * below it a scrolling column holds the description, the growth by stars, the awakening and a
 * linked text. SkillInfoView fills them and also gets the panel, the scroll view and its content.
 */
import { CloseArea, Heading, List, PathPicture, Picture, Rich, Stars, Tags, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SkillInfoView } from '#src/game/modules/skill/view/SkillInfoView';
import { TipColumn, TipPanel } from '../equipment/info/pieces';
import { starRow } from '../skill/parts';

const $ = slots(SkillInfoView);
const WIDTH = 450;
/**
 * Width of the text in the column, which leaves (450 - 404) / 2 = 23 on either side.
 */
const INNER = 404;
/**
 * A position, -202, and not an anchor as in other files. Negated, it gives the right edge.
 */
const LEFT = -INNER / 2;

/**
 * CloseArea comes before the panel and so lies beneath it. In the head, face, icon and ring share
 * one centre and must move together; name and tags both span -98 to 202.
 */
export default prefab(
  <node name="SkillInfoView" size={[1366, 768]}>
    <SkillInfoView />
    <CloseArea />
    <TipPanel size={[WIDTH, 200]} slot={$.panel}>
      <node name="head" size={[WIDTH, 120]}>
        <Picture frame="skill-face" size={[84, 84]} x={-158} y={-4} />
        <PathPicture name="icon" size={[60, 60]} x={-158} y={-4} slot={$.icon} />
        <Picture frame="skill-ring" size={[94, 94]} x={-158} y={-4} />
        <Text look="itemName" color="name" x={-98} y={20} anchor={[0, 0.5]} maxWidth={300} slot={$.nameLab} />
        <Tags width={300} align={0} x={52} y={-8} slot={$.tags} />
        <Stars size={22} x={-46} y={-36} slot={$.stars} />
      </node>
      <TipColumn width={WIDTH} scroll={$.sv} content={$.contentNode}>
        <Rich x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} lineHeight={28} slot={$.descLab} />
        <node name="growth" size={[INNER, 32]}>
          <Heading text="升星属性" width={260} x={LEFT} />
        </node>
        <List size={[INNER, 172]} gap={4} cell={starRow} slot={$.list} />
        <node name="awakening" size={[INNER, 32]} slot={$.awakening}>
          <Heading text="专属进阶" width={260} x={LEFT} />
          <Text look="small" x={-LEFT} anchor={[1, 0.5]} slot={$.advancedLab} />
        </node>
        <Rich look="small" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.linkDesc} />
      </TipColumn>
    </TipPanel>
  </node>,
);
