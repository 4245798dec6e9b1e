import { Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NSkillBookPreviewCell } from '#src/game/modules/draw/view/NSkillBookPreview';

const $ = slots(NSkillBookPreviewCell);
const SIZE = [500, 44] as const;

const row = (hasRisen: boolean) =>
  prefab(
    <node name="NSkillBookPreviewCell" size={[500, 48]}>
      <NSkillBookPreviewCell />
      <Picture frame="row" size={SIZE} />
      <Text x={-230} anchor={[0, 0.5]} slot={$.nameLab} />
      <Text color="name" x={80} slot={$.nowLab} />
      <Text color="gain" x={200} slot={$.nextLab} />
      {hasRisen ? <Picture name="rise" frame="arrow-better" size={[22, 24]} x={234} nodeSlot={$.rise} /> : <node />}
    </node>,
    NSkillBookPreviewCell,
  );

/** The odds of a quality at two levels. */
export const oddsRow = row(false);
/** After the step. */
export const risenRow = row(true);
