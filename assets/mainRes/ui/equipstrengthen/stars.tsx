/*
 * Provides the parts that tell about stars: a row for what a star gives, a strip for stars before
 * and after, and a row for the skill that awakens. Pages and success screens share them, so a
 * change here shows in all of those. Each part holds several alternative faces in one place, and
 * its component decides which of them is active.
 */
import { CornerTag, GrowthArrow, LevelStep, PathPicture, Picture, type Place, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { AwakeningRow } from '#src/game/modules/equipment/upgrade/AwakeningRow';
import { StarAttrItem } from '#src/game/modules/equipment/upgrade/StarAttrItem';
import { StarStep } from '#src/game/modules/equipment/upgrade/StarStep';
import { INSIDE } from './parts';

const row = slots(StarAttrItem);
const step = slots(StarStep);
const skill = slots(AwakeningRow);
const SIZE = [INSIDE, 38] as const;
/**
 * Left edge of a row, from which the offsets on the left are counted. In `starRow` the next value
 * may reach 126 left from `INSIDE / 2 - 12`, while the arrow ends at 78 + 10 = 88. A full-width
 * value therefore stays clear of the arrow only if `INSIDE` is at least 452.
 */
const LEFT = -INSIDE / 2;

/** A line of what stars give. */
export const starRow = prefab(
  <node name="starRow" size={SIZE}>
    <StarAttrItem />
    <node name="heading" slot={row.heading}>
      <Picture frame="heading" size={[260, 32]} x={LEFT} anchor={[0, 0.5]} />
      <Text look="heading" color="heading" x={LEFT + 36} y={1} anchor={[0, 0.5]} slot={row.headingLab} />
    </node>
    <node name="locked" slot={row.locked}>
      <Picture frame="row" size={SIZE} opacity={120} />
      <Picture frame="mark-lock" size={[20, 22]} x={LEFT + 20} />
      <Text look="small" color="note" x={LEFT + 38} anchor={[0, 0.5]} slot={row.lockedLab} />
    </node>
    <node name="open" slot={row.open}>
      <Picture frame="row" size={SIZE} />
      <PathPicture size={[24, 24]} x={LEFT + 20} slot={row.icon} />
      <Text x={LEFT + 38} anchor={[0, 0.5]} maxWidth={130} slot={row.nameLab} />
      <Text color="name" x={54} anchor={[1, 0.5]} maxWidth={96} slot={row.valueLab} />
      <GrowthArrow size={20} x={78} nodeSlot={row.arrow} />
      <Text look="small" x={INSIDE / 2 - 12} anchor={[1, 0.5]} maxWidth={126} slot={row.nextLab} />
      <CornerTag text="新" size={[36, 22]} x={LEFT + 18} active={false} nodeSlot={row.newMark} />
    </node>
  </node>,
  StarAttrItem,
);

type StripProperties = Omit<Place, 'size'> & {
  /** Two numbers instead of two rows. */
  readonly isCounted?: boolean;
  readonly slot?: SlotsOf<StarStep> | undefined;
};

/**
 * `slot` binds the `StarStep` component and `nodeSlot` the node around it, which is why `nodeSlot`
 * is taken out of the place before that is spread. The rows start active and the numbers inactive,
 * although `isCounted` asks for the opposite; the flag is only handed to `StarStep`, and the nodes
 * here don't depend on it.
 */
export const StarStrip = ({ isCounted = false, slot, nodeSlot, ...place }: StripProperties) => (
  <node {...place} slot={nodeSlot}>
    <StarStep isCounted={isCounted} slot={slot} />
    <node name="rows" slot={step.rows}>
      <Stars size={32} x={-104} slot={step.now} />
      <GrowthArrow size={28} />
      <Stars size={32} x={104} slot={step.next} />
    </node>
    <LevelStep name="numbers" size={40} active={false} slot={step.numbers}>
      <Picture frame="star-on" size={[40, 38]} x={-104} />
    </LevelStep>
  </node>
);

/**
 * The skill with its lock and star line and the text that all skills are awakened lie on the same
 * spot, and both start active, so `AwakeningRow` has to choose one. The texts begin at `LEFT +
 * 84`, clear of the icon frame, which ends at 36 + 32 = 68.
 */
export const Awakening = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<AwakeningRow> | undefined }) => (
  <node {...place} size={[INSIDE, 72]} slot={nodeSlot}>
    <AwakeningRow slot={slot} />
    <node name="skill" slot={skill.skill}>
      <Picture frame="cell-empty" size={[64, 64]} x={LEFT + 36} />
      <PathPicture size={[60, 60]} x={LEFT + 36} slot={skill.icon} />
      <Picture frame="mark-lock" size={[20, 26]} x={LEFT + 60} y={-22} nodeSlot={skill.lock} />
      <Text x={LEFT + 84} y={13} anchor={[0, 0.5]} color={0xca80ee} maxWidth={280} slot={skill.nameLab} />
      <Text look="small" color="note" x={LEFT + 84} y={-14} anchor={[0, 0.5]} slot={skill.starLab} />
    </node>
    <Text text="技能已全部觉醒" color="level" x={LEFT + 10} anchor={[0, 0.5]} nodeSlot={skill.done} />
  </node>
);
