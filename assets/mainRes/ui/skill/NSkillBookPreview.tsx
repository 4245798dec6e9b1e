/*
 * Lays out the dialog that previews draw levels: descriptions, a progress bar, the current level
 * and a list of odds.
 */
import { Bar, CornerTag, Dialog, GrowthArrow, List, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NSkillBookPreview } from '#src/game/modules/draw/view/NSkillBookPreview';
import { oddsRow } from './odds';

const $ = slots(NSkillBookPreview);

/**
 * The arrow with the next level and the MAX tag overlap to the right of the current level, so the
 * view has to show one or the other.
 */
export default prefab(
  <node name="NSkillBookPreview" size={[1366, 768]}>
    <NSkillBookPreview />
    <Dialog title="等级预览" size={[580, 460]} closes>
      <Rich y={156} maxWidth={520} slot={$.descLab} />
      <Rich color="gain" y={128} maxWidth={520} slot={$.nextDescLab} />
      <Bar color="violet" width={500} y={94} slot={$.bar} textSlot={$.expLab} />
      <Text look="itemName" color="name" x={80} y={54} slot={$.nowLv} />
      <node name="next" slot={$.next}>
        <GrowthArrow x={140} y={54} />
        <Text look="itemName" color="gain" x={200} y={54} slot={$.nextLv} />
      </node>
      <CornerTag text="MAX" size={[64, 28]} x={160} y={54} nodeSlot={$.last} />
      <List size={[500, 230]} y={-92} cell={oddsRow} slot={$.list} />
    </Dialog>
  </node>,
);
