import { Dialog, GrowthArrow, List, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NSkillBookPreview, NSkillBookPreviewCell } from '#src/game/modules/draw/view/NSkillBookPreview';

const $ = slots(NSkillBookPreview);
const odds = slots(NSkillBookPreviewCell);

const cell = prefab(
  <node name="NSkillBookPreviewCell" size={[500, 48]}>
    <NSkillBookPreviewCell />
    <Picture frame="row" size={[500, 44]} />
    <Text x={-230} anchor={[0, 0.5]} slot={odds.nameLab} />
    <Text color="name" x={80} slot={odds.nowLab} />
    <Text color="gain" x={200} slot={odds.nextLab} />
  </node>,
  NSkillBookPreviewCell,
);

export default prefab(
  <node name="NSkillBookPreview" size={[1366, 768]}>
    <NSkillBookPreview />
    <Dialog title="等级预览" size={[580, 400]} closes>
      <Text look="itemName" color="name" x={80} y={110} slot={$.nowLv} />
      <GrowthArrow x={140} y={110} />
      <Text look="itemName" color="gain" x={200} y={110} slot={$.nextLv} />
      <List size={[500, 240]} y={-36} cell={cell} slot={$.list} />
    </Dialog>
  </node>,
);
