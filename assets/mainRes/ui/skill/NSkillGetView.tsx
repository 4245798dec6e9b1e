import { GoOn, OpenBand, PathPicture, Picture, Rich, Struck, TapArea, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { NSkillGetView } from '#src/game/modules/draw/view/NSkillGetView';

const $ = slots(NSkillGetView);

export default prefab(
  <node name="NSkillGetView" size={[1366, 768]}>
    <NSkillGetView />
    <TapArea slot={$.btn_closeBg} />
    <OpenBand top={10} height={270} title="获得新技能" />
    <Struck size={186} y={150} slot={$.flash}>
      <Picture frame="skill-face" size={[168, 168]} />
      <PathPicture name="icon" size={[118, 118]} slot={$.icon} />
      <Picture frame="skill-ring" size={[186, 186]} />
    </Struck>
    <Text look="body" y={278} slot={$.gradeLab} />
    <node name="name" y={-56}>
      <Label style={{ size: 30, face: 'title', outline: [5, 0x151517] }} />
      <QualityLabel slot={$.nameLab} />
    </node>
    <PathPicture name="element" size={[32, 32]} x={-20} y={-96} slot={$.typeIcon} />
    <PathPicture name="kind" size={[32, 32]} x={20} y={-96} slot={$.kindIcon} />
    <Rich y={-126} anchor={[0.5, 1]} maxWidth={680} lineHeight={30} align="center" slot={$.descLab} />
    <Text text="仅可在秘境副本中使用" look="small" color="loss" y={-206} nodeSlot={$.realmNote} />
    <GoOn y={-236} />
  </node>,
);
