import { ActionRow, Dialog, growthRow, List, PathPicture, Picture, Rich, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Flash } from '#src/game/modules/commonComp/Flash';
import { SkillBookUpLevel } from '#src/game/modules/skill/view/SkillBookUpLevel';

const $ = slots(SkillBookUpLevel);

export default prefab(
  <node name="SkillBookUpLevel" size={[1366, 768]}>
    <SkillBookUpLevel />
    <Dialog title="图鉴升级" size={[920, 530]} closes>
      <Picture frame="lamp-rays" size={[320, 320]} x={-290} y={80} opacity={110} />
      <Picture frame="skill-face" size={[154, 154]} x={-290} y={90} />
      <PathPicture name="icon" size={[108, 108]} x={-290} y={90} slot={$.icon} />
      <Picture frame="skill-ring" size={[172, 172]} x={-290} y={90} />
      <Picture frame="lamp-glow" size={[240, 240]} x={-290} y={90} active={false}>
        <Flash growth={1.5} slot={$.eff} />
      </Picture>
      <Text look="title" color="name" x={-290} y={-22} slot={$.nameLab} />
      <Stars size={28} x={-290} y={-60} slot={$.stars} />
      <Rich x={-428} y={-90} anchor={[0, 1]} maxWidth={276} lineHeight={30} slot={$.SkillDesc} />
      <Text look="itemName" color="name" x={170} y={168} slot={$.nowLv} />
      <List size={[404, 200]} x={170} y={34} cell={growthRow} slot={$.attrs} />
      <ActionRow label="升级" width={530} x={170} y={-190} slot={$.action} />
    </Dialog>
  </node>,
);
