/*
 * Builds the two list rows that show a quality with its odds now and next. One builder makes both,
 * and they differ only in an arrow for a rise. NSkillBookPreviewCell fills ground, badge and texts
 * through its slots.
 */
import { Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { NSkillBookPreviewCell } from '#src/game/modules/draw/view/NSkillBookPreview';

const $ = slots(NSkillBookPreviewCell);
/**
 * The ground is 4 lower than the cell's 48, so rows stacked without a gap still show a thin seam.
 */
const SIZE = [500, 44] as const;

/**
 * Without hasRisen an empty node stands in for the arrow and the slot rise stays unfilled. With
 * it, the arrow at x 234 ends at 245, just inside the row's right edge of 250.
 */
const row = (hasRisen: boolean) =>
  prefab(
    <node name="NSkillBookPreviewCell" size={[500, 48]}>
      <NSkillBookPreviewCell />
      <node name="ground" size={SIZE}>
        <Sprite size="custom" slot={$.ground} />
      </node>
      <node name="quality" size={[90, 30]} x={-170}>
        <Sprite size="custom" slot={$.badge} />
        <node name="name">
          <Label style={{ size: 20, outline: [1.5, 0x151517] }} />
          <QualityLabel slot={$.nameLab} />
        </node>
      </node>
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
