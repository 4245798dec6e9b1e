/*
 * Builds the dialog with the details of one soul part. On the left are its picture over a glow,
 * its name and its base attributes, and on the right are four skills. GodGearTips on the root node
 * fills them through its slots.
 */
import { AttrRow, Dialog, FILL, Heading, List, PathPicture, Picture } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { AttrCell } from '#src/game/modules/commonComp/attributes/AttrCell';
import { GodGearTips } from '#src/game/modules/godGear/view/GodGearTips';
import { SuitSkill } from './parts';

const $ = slots(GodGearTips);
/**
 * The row is as wide as the list that shows it, so change both numbers together.
 */
const attrRow = prefab(<AttrRow width={300} />, AttrCell);

/**
 * The skills are tied to indexes 0 to 3 and stand at y 118, 26, -66 and -158. With width 480 from
 * x -28, their level texts end at 408, inside the dialog's right edge at 450.
 */
export default prefab(
  <node name="GodGearTips" size={[1366, 768]}>
    <GodGearTips showMask canClickBgClose />
    <Widget margins={FILL} />
    <Dialog size={[900, 530]} title="灵魂神装">
      <Picture frame="lamp-glow" size={[300, 300]} x={-270} y={100} opacity={140} />
      <PathPicture size={[120, 120]} x={-270} y={100} slot={$.icon} />
      <node name="name" x={-270} y={10}>
        <Label style={{ size: 28, face: 'title', outline: [2.5, 0x151517] }} />
        <QualityLabel slot={$.nameLab} />
      </node>
      <Heading text="基础属性" width={240} x={-420} y={-44} />
      <List cell={attrRow} size={[300, 140]} x={-270} y={-140} slot={$.attrs} />
      <Heading text="神装技能" width={240} x={-70} y={180} />
      {[0, 1, 2, 3].map((i) => (
        <SuitSkill width={480} x={-28} y={118 - i * 92} slot={$.skills[i]} />
      ))}
    </Dialog>
  </node>,
);
