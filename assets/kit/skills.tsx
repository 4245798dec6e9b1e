/*
 * Builds a skill card and a row of word tags. `Skill` derives the places of name and stars from
 * the frame and the letter size of the chosen look, and ties its pictures to `SkillCard`, which
 * fills them. `Tags` hands the prefab `word` to a `Cells` row, so the plates are made from it.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { CellRow } from '#src/game/component/lists/CellRow';
import type { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { Tag } from '#src/game/modules/commonComp/notices/Tag';
import { SkillCard } from '#src/game/modules/commonComp/skills/SkillCard';
import { Picture, type Place, Text } from './basics';
import { Stars, Struck } from './growth';
import { Cells, PathPicture } from './items';
import { LOOKS } from './looks';

const card = slots(SkillCard);
const tag = slots(Tag);

type SkillProperties = Omit<Place, 'size'> & {
  /** Of the frame, whose middle is the card's place. Name and stars stand below. */
  readonly size: number;
  /**
   * Sets more than the letters: the size of the stars and the drop of both lines follow from it.
   */
  readonly look?: 'small' | 'body' | 'title';
  /** Room for the name. */
  readonly width?: number;
  readonly slot?: SlotsOf<SkillCard> | undefined;
  /** Strikes the skill when it grows. */
  readonly flashSlot?: SlotsOf<Flash> | undefined;
};

/** A skill in the frame of its quality: `this.skill.show(row, quality, stars)`. */
export const Skill = ({
  size,
  look = 'title',
  width = size + 40,
  slot,
  flashSlot,
  nodeSlot,
  ...place
}: SkillProperties) => {
  const { size: letters } = LOOKS[look];
  // With a frame of 100 and letters of 20, the stars are 20 high, the name lies at -50 - 18 = -68
  // and the stars at -68 - 12 - 10 = -90.
  const starSize = 10 + letters / 2;
  const nameY = -size / 2 - 0.9 * letters;
  // The icon comes second, over the frame. Both ways below wrap this same list and fill
  // `card.face`, so the component finds its face with or without a flash.
  const face = [
    <PathPicture name="frame" size={[size, size]} slot={card.frame} />,
    <PathPicture name="icon" size={[size * 0.8, size * 0.8]} slot={card.icon} />,
  ];
  return (
    <node name="skill" {...place} slot={nodeSlot}>
      <SkillCard slot={slot} />
      {flashSlot ? (
        <Struck size={size} slot={flashSlot} nodeSlot={card.face}>
          {face}
        </Struck>
      ) : (
        <node name="face" slot={card.face}>
          {face}
        </node>
      )}
      <PathPicture name="element" size={[28, 28]} x={4 - size / 2} y={size / 2 - 6} slot={card.element} />
      <Text name="name" look={look} y={nameY} maxWidth={width} slot={card.nameLab} />
      <Stars size={starSize} y={nameY - 0.6 * letters - starSize / 2} slot={card.stars} />
    </node>
  );
};

/**
 * Letters get 76 of the 84, which leaves 4 at each side.
 */
const word = prefab(
  <node name="tag" size={[84, 26]}>
    <Tag />
    <Picture frame="chip" size={[84, 26]} />
    <Text look="small" maxWidth={76} slot={tag.label} />
  </node>,
);

/** What kind of skill it is, each word on its plate: `showTags(this.tags, row.tag)`. */
export const Tags = ({
  width,
  ...place
}: Omit<Place, 'size'> & {
  readonly width: number;
  /**
   * Passes with the place through to `Cells`.
   */
  readonly align?: number;
  readonly slot: SlotsOf<CellRow<Tag>>;
}) => <Cells of={Tag} cell={word} gap={6} size={[width, 26]} {...place} />;
