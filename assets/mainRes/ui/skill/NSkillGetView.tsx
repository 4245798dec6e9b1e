import { PathPicture, Picture, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { Flash } from '#src/game/modules/commonComp/Flash';
import { NSkillGetView } from '#src/game/modules/draw/view/NSkillGetView';
import { FillWindow } from '#src/manager/views/FillWindow';
import { Result } from './result';

const $ = slots(NSkillGetView);

export default prefab(
  <node name="NSkillGetView" size={[1366, 768]}>
    <NSkillGetView />
    <node name="btn_closeBg">
      <FillWindow />
      <UIButton scaleMin={1} scaleMax={1} slot={$.btn_closeBg} />
    </node>
    <Result top={10} height={270} titleSlot={$.titleLab} />
    <Picture frame="skill-face" size={[168, 168]} y={150} />
    <PathPicture name="icon" size={[118, 118]} y={150} slot={$.icon} />
    <Picture frame="skill-ring" size={[186, 186]} y={150} />
    <Picture name="flash" frame="lamp-glow" size={[420, 420]} y={150} active={false}>
      <Flash growth={1.6} slot={$.flash} />
    </Picture>
    <Text look="body" y={278} slot={$.gradeLab} />
    <node name="name" y={-56}>
      <Label style={{ size: 30, face: 'title', outline: [5, 0x151517] }} />
      <QualityLabel slot={$.nameLab} />
    </node>
    <PathPicture name="element" size={[32, 32]} x={-20} y={-96} slot={$.typeIcon} />
    <PathPicture name="kind" size={[32, 32]} x={20} y={-96} slot={$.kindIcon} />
    <Rich y={-126} anchor={[0.5, 1]} maxWidth={680} lineHeight={30} align="center" slot={$.descLab} />
    <Text text="仅可在秘境副本中使用" look="small" color="loss" y={-226} nodeSlot={$.realmNote} />
    <Text text="点击任意继续" look="small" color="note" y={-354} />
  </node>,
);
