/*
 * Builds the pieces that the pet views share: cells, portraits, skills, companions and talents. A
 * piece joins a component with the nodes it fills; the caller passes the slot that receives the
 * component, while the inner slots are taken here from the component's class. Some pieces are
 * functions for use inside a larger tree, others are finished prefabs for lists. Variants leave
 * nodes out instead of hiding them, so a component must manage without the slots its variant
 * lacks.
 */
import { PathPicture, Picture, type Place, Plate, Stage, Stars, Struck, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import type { Node } from '#src/engine/node/Node';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf, Tree } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { PetCell } from '#src/game/modules/pet/view/PetCell';
import { PetPlaceCell } from '#src/game/modules/pet/view/PetPlaceCell';
import { PetPortrait } from '#src/game/modules/pet/view/PetPortrait';
import { PetSkillCell } from '#src/game/modules/pet/view/PetSkillCell';
import { PetStarUpCell } from '#src/game/modules/pet/view/PetStarUpCell';
import { PetTalentCell } from '#src/game/modules/pet/view/PetTalentCell';

/**
 * One slot set serves the list cells, the single card and the rows of material.
 */
const cell = slots(PetCell);
const portrait = slots(PetPortrait);
const skill = slots(PetSkillCell);
const companion = slots(PetPlaceCell);
const talent = slots(PetTalentCell);

/**
 * Side of the frame and of the single card. The icon and the small marks have fixed places, so
 * they do not follow a change here.
 */
const CELL = 84;

/** What every cell of a pet shows. Its component stands on the node around it. */
const face = (more?: Children) => (
  <node name="face" size={[CELL, CELL]}>
    <PathPicture name="frame" size={[CELL, CELL]} slot={cell.frame} />
    <PathPicture name="icon" size={[72, 72]} slot={cell.icon} />
    <PathPicture name="element" size={[22, 22]} x={28} y={28} slot={cell.element} />
    <Text name="level" look="fieldSmall" color="name" x={38} y={-30} anchor={[1, 0.5]} slot={cell.levelLab} />
    {more}
  </node>
);
/** With its stars as a number. */
export const petFace = (place?: Children) =>
  face([
    <PathPicture name="star" size={[20, 20]} x={-30} y={-29} slot={cell.starBg} />,
    <Text name="stars" look="fieldSmall" color="name" x={-19} y={-30} anchor={[0, 0.5]} slot={cell.starLab} />,
    place,
  ]);

/**
 * Only the list cells carry this tag. PetCard calls petFace without it, so there PetCell has no
 * place to show.
 */
const placeTag = (
  <node name="place" size={[56, 24]} x={-20} y={34} active={false} slot={cell.place}>
    <Sprite size="custom" />
    <ResSprite slot={cell.placeBg} />
    <Text look="fieldSmall" color="name" x={-4} maxWidth={44} slot={cell.placeLab} />
  </node>
);

/**
 * The component comes first, then the face, the selection frame and whatever the variant adds. The
 * frame is 100 wide on a cell of 90, so it reaches 5 past either side.
 */
const listed = (more: readonly Tree[]) =>
  prefab(
    <node name="cellPet" size={[90, 94]}>
      {[
        <PetCell />,
        petFace(placeTag),
        <Picture name="chosen" frame="cell-selected" size={[100, 100]} active={false} nodeSlot={cell.selectIcon} />,
        ...more,
      ]}
    </node>,
    PetCell,
  );
/** In lists where pets grow, and in all others. */
export const growingPet = listed([
  <Picture name="dot" frame="red-dot" x={38} y={38} active={false} nodeSlot={cell.redPoint} />,
]);
/**
 * Adds nothing, so the slot of the red dot stays unfilled here.
 */
export const petCell = listed([]);

/** The same where a single pet is shown. */
export const PetCard = ({ slot, nodeSlot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<PetCell> }) => (
  <node {...place} size={[CELL, CELL]} slot={nodeSlot}>
    <PetCell slot={slot} />
    {petFace()}
  </node>
);

/** What kind of trip it is: its map on a plate. */
export const TripKind = ({
  bg,
  icon,
  label,
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & {
  /**
   * The three slots come from the caller, since the component that fills them differs; the plunder
   * list passes those of PetRobCell.
   */
  readonly bg: SlotsOf<ResSprite>;
  readonly icon: SlotsOf<ResSprite>;
  readonly label: SlotsOf<Label>;
  /**
   * Left off altogether when not given, instead of being passed on as undefined.
   */
  readonly slot?: SlotsOf<Node>;
}) => (
  <node name="kind" {...place} {...(slot ? { slot } : {})}>
    <node name="plate" size={[144, 34]}>
      <Sprite size="custom" />
      <ResSprite slot={bg} />
    </node>
    <PathPicture name="map" size={[30, 30]} x={-52} slot={icon} />
    <Text look="field" color="name" x={14} slot={label} />
  </node>
);

/** Of names where pets are offered or arrive. There those above this quality may stand in their light. */
const RIBBON = { frames: 'ui/pet/pet/box_cwTitle_', hangs: true } as const;
/**
 * Quality 3 is still plain and 4 is lit, but just for the 'lit' form. 'offer' has the ribbon
 * without light, and 'usual' has neither.
 */
const LAST_PLAIN = 3;

/**
 * Heights count up from the middle of the stand. With the defaults the name is at 330, the stars
 * at 294, and the figure has 330 - 68 = 262 of room. The name property picks the plate and is
 * taken out before the rest goes to the node, so it does not name the node.
 */
type PortraitProperties = Omit<Place, 'size'> & {
  readonly size?: number;
  /**
   * Width of the stand. Without rays the pedestal is 0.3 as high, so 220 gives 66.
   */
  readonly stand?: number;
  /** Of the name, above the stand. */
  readonly top?: number;
  /** What it stands on. */
  readonly name?: 'usual' | 'offer' | 'lit';
  /**
   * Without them the figure gains 44 of room, as 24 is kept free below the name instead of 68, and
   * the stars slot stays unfilled.
   */
  readonly hasStars?: boolean;
  /** Rays reach far beyond a card or a dialog. */
  readonly hasRays?: boolean;
  readonly slot: SlotsOf<PetPortrait>;
  /**
   * Goes to the struck area, whose middle lies 90 above the stand. The figure inside is moved down
   * by the same 90, so its feet come back to the stand; change both numbers together.
   */
  readonly flashSlot?: SlotsOf<Flash>;
};

/** A living pet on its stand, its name above. Its place is the middle of the stand. */
export const Portrait = ({
  size = 2,
  stand = 280,
  top = 330,
  name = 'usual',
  hasStars = true,
  hasRays = true,
  slot,
  flashSlot,
  nodeSlot,
  ...place
}: PortraitProperties) => (
  <node {...place} slot={nodeSlot}>
    <PetPortrait size={size} slot={slot} />
    {hasRays ? <Stage width={stand} /> : <Picture name="stand" frame="pedestal" size={[stand, stand * 0.3]} />}
    <Struck size={180} y={90} slot={flashSlot}>
      <node name="figure" y={-90}>
        <MonsterCom room={top - (hasStars ? 68 : 24)} slot={portrait.figure} />
      </node>
    </Struck>
    <Plate
      width={200}
      y={top}
      {...(name === 'usual' ? {} : RIBBON)}
      litAbove={name === 'lit' ? LAST_PLAIN : undefined}
      slot={portrait.nameLab}
    />
    <PathPicture name="element" size={[34, 34]} x={-118} y={top} slot={portrait.element} />
    {hasStars ? <Stars size={25} y={top - 36} slot={portrait.stars} /> : null}
  </node>
);

/**
 * Size is the ring's diameter, and the picture, the icon and the places of the labels follow from
 * it. At 66 the icon is about 42 wide and the kind stands at y -51. The labels and their plates
 * keep fixed heights, so a much smaller ring would crowd them.
 */
type PetSkillProperties = Omit<Place, 'size' | 'nodeSlot'> & {
  readonly size?: number;
  /** It has just become better: its level counts then, and not its kind. */
  readonly isRaised?: boolean;
  /**
   * The raised form fills no slots for the kind. Its arrow is inside the level node and disappears
   * with it.
   */
  readonly slot: SlotsOf<PetSkillCell>;
};

/** A skill in its ring, with its level and its kind. */
export const PetSkill = ({ size = 66, isRaised = false, slot, ...place }: PetSkillProperties) => (
  <node {...place} size={[size, size]}>
    <PetSkillCell slot={slot} />
    <UIButton slot={skill.btn} />
    <Picture frame="skill-face" size={[size * 0.9, size * 0.9]} />
    <PathPicture name="icon" size={[size * 0.64, size * 0.64]} slot={skill.icon} />
    <Picture frame="skill-ring" size={[size, size]} />
    <node name="level" x={size * 0.32} y={-size * 0.36} slot={skill.level}>
      <Picture name="plate" frame="badge-plate" size={[0, 24]}>
        <Layout kind="row" resize="container" padding={[0, 8, 0, 8]} />
        <Text look="fieldSmall" color="name" slot={skill.levelLab} />
      </Picture>
      {isRaised ? <Picture frame="arrow-better" size={[20, 22]} x={30} /> : null}
    </node>
    {isRaised ? null : (
      <node name="kind" size={[64, 26]} y={-size * 0.5 - 18}>
        <Sprite size="custom" />
        <ResSprite slot={skill.typeBg} />
        <Text look="tiny" color="name" y={1} slot={skill.typeLab} />
      </node>
    )}
  </node>
);

/** A pet that comes along: who, as what, and his level. */
export const PetPlace = ({ slot, ...place }: Omit<Place, 'size' | 'nodeSlot'> & { slot: SlotsOf<PetPlaceCell> }) => (
  <node {...place} name="companion" size={[138, 68]}>
    <PetPlaceCell slot={slot} />
    <UIButton slot={companion.btn} />
    <node name="face" size={[138, 68]}>
      <Sprite picture="ui/common/common/panel-card" slot={companion.face} />
    </node>
    <PathPicture name="icon" size={[54, 54]} x={-37} slot={companion.icon} />
    <Text
      name="place"
      look="field"
      color="name"
      x={-4}
      y={12}
      anchor={[0, 0.5]}
      maxWidth={66}
      slot={companion.placeLab}
    />
    <Text name="level" look="small" x={-4} y={-13} anchor={[0, 0.5]} slot={companion.levelLab} />
  </node>
);

/**
 * Shared by the talent piece, the talent cell and the rows of material. The button is left to the
 * users, because not each of them wants a talent that can be tapped.
 */
const talentFace = (
  <node name="face" size={[92, 64]}>
    <Flash slot={talent.flash} />
    <node name="chip" size={[92, 64]}>
      <Sprite size="custom" />
      <ResSprite slot={talent.frame} />
    </node>
    <Text name="name" look="field" y={13} maxWidth={80} slot={talent.nameLab} />
    <Text name="level" look="small" color="name" y={-13} slot={talent.levelLab} />
  </node>
);

/**
 * The button stands on the outer node, so the tap area is the full 92 by 64.
 */
export const Talent = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot: SlotsOf<PetTalentCell> }) => (
  <node {...place} size={[92, 64]} slot={nodeSlot}>
    <PetTalentCell slot={slot} />
    <UIButton slot={talent.btn} />
    {talentFace}
  </node>
);
/**
 * The cell is 12 larger than the face both ways, which leaves 6 around it, and the button covers
 * that edge too.
 */
export const talentCell = prefab(
  <node name="cellPet" size={[104, 76]}>
    <PetTalentCell />
    <UIButton slot={talent.btn} />
    {talentFace}
  </node>,
  PetTalentCell,
);

/**
 * Holds just what a row adds to the common face: the name, the stars and the talents.
 */
const given = slots(PetStarUpCell);
/**
 * A row of material for a star. The face and the selection frame use slots of PetCell although a
 * PetStarUpCell stands on the node, so that class must accept them as well. The talents have no
 * button here, which leaves the slot for it unfilled. They stand at -134, -34, 66 and 166, with 8
 * between them.
 */
export const givenPet = prefab(
  <node name="cellPet" size={[580, 116]}>
    <PetStarUpCell />
    <Picture name="row" frame="row" size={[580, 112]} />
    <Picture name="chosen" frame="row-selected" size={[580, 112]} active={false} nodeSlot={cell.selectIcon} />
    <node x={-236}>{face()}</node>
    <Text name="name" look="itemName" color="name" x={-180} y={35} anchor={[0, 0.5]} slot={given.nameLab} />
    <Stars size={36} x={60} y={36} slot={given.stars} />
    {[0, 1, 2, 3].map((i) => (
      <node x={-134 + i * 100} y={-16} size={[92, 64]}>
        <PetTalentCell slot={given.talents[i]!} />
        {talentFace}
      </node>
    ))}
  </node>,
  PetStarUpCell,
);
