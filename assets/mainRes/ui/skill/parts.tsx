/*
 * Holds the building blocks that the skill screens share: the row of damage type filters, the
 * skill card and the star row. The builders card and star run when the module loads, and each call
 * gives a finished prefab that a list can take as its cell. Their variants differ by arguments
 * alone, so a change in a builder reaches all of them. Positions are reckoned from the edges of
 * the given size.
 */
import { CornerTag, PathPicture, Picture, type Place, Skill, Stars, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { RowLight } from '#src/game/modules/commonComp/lights/RowLight';
import { SkillItem } from '#src/game/modules/skill/view/SkillItem';
import { SkillStartCell } from '#src/game/modules/skill/view/SkillStartCell';

/**
 * Which slots get a node depends on the form of the card. The level text and the award exist only
 * in the book, the recommendation tag only outside it; selection frame, arrow and both plates
 * exist in either.
 */
const item = slots(SkillItem);
/**
 * openBg and lockBg share a spot, and so do reached and lockIcon, and none of them starts
 * inactive. SkillStartCell has to show one of each pair. The slot highlight is filled only in the
 * row for news.
 */
const step = slots(SkillStartCell);
const button = slots(UIButton);

/**
 * The position in this list is the filter's number: it picks the slot and the node's name, btnAll
 * for 0 and btn0 to btn4 for 1 to 5. Reordering would put an icon on another filter's button.
 */
const ELEMENTS = ['', 'type-physical', 'type-fire', 'type-frost', 'type-holy', 'type-dark'];

/** One damage type, or all. Its place is that of the first one. */
export const Filters = ({
  slot,
  ...place
}: Omit<Place, 'size'> & { slot: Readonly<Record<number, SlotsOf<UIButton>>> }) => (
  <node name="filters" {...place}>
    {ELEMENTS.map((icon, i) => {
      // The first button is wider than the rest and stands at x 0, so it ends at 39. The next has
      // its centre at 10 + 64 = 74 and begins at 46; from there on, a step of 64 leaves 8 between
      // buttons of 56.
      const size = [i ? 56 : 78, 40] as const;
      return (
        <node name={i ? `btn${i - 1}` : 'btnAll'} size={size} x={i ? 10 + i * 64 : 0}>
          <UIButton buttonType={UIButtonType.Radio} slot={slot[i]} />
          <Picture frame="chip" size={size} nodeSlot={button.normalNode} />
          <Picture frame="chip-selected" size={size} active={false} nodeSlot={button.selectedNode} />
          {icon ? <Picture frame={icon} size={[26, 26]} /> : <Text text="全部" color="name" />}
        </node>
      );
    })}
  </node>
);

/**
 * Starts hidden, for the component that holds its nodeSlot to show. The place is spread last, so a
 * caller's values win over the size and the inactive state set here.
 */
const Plate = ({ text, ...place }: Place & { readonly text: string }) => (
  <Picture frame="badge-plate" size={[70, 24]} active={false} {...place}>
    <Text text={text} look="tiny" color="gain" y={1} />
  </Picture>
);

/**
 * The face is the side of the square that shows the skill. Besides the looks, isBook decides which
 * nodes the card has at all.
 */
type Card = { readonly isBook: boolean; readonly size: readonly [number, number]; readonly face: number };
/**
 * Where a form lacks a part, an empty node takes its place, so both forms have the same number of
 * direct children in the same order.
 */
const card = ({ isBook, size, face }: Card) => {
  const [width, height] = size;
  // Middle of the face, seen from the middle of the card. The face keeps 26 from the top edge in
  // the book, where the level text needs room, and 6 otherwise: 122 - 69 - 26 = 27 for bookCard,
  // 61 - 36 - 6 = 19 for barCard.
  const y = height / 2 - face / 2 - (isBook ? 26 : 6);
  // Badges hang on the edges of the face, with y - half as its lower edge. In the book the plate
  // and the arrow both lie at 27 - 69 + 14 = -28, side by side. A face of 72 has no room for that
  // next to a plate of 70, so there the arrow goes up to 19 - 36 + 38 = 21.
  const half = face / 2;
  return prefab(
    <node name="skillItem" size={size}>
      <SkillItem isBook={isBook} />
      {isBook ? <Picture frame="panel-card" size={size} /> : <node />}
      <Picture
        name="selected"
        frame="cell-selected"
        size={[face + 16, face + 16]}
        y={y}
        active={false}
        nodeSlot={item.selectBg}
      />
      <Skill look={isBook ? 'body' : 'small'} size={face} width={width} y={y} slot={item.card} />
      {isBook ? (
        <Text
          name="level"
          look="fieldSmall"
          color="name"
          x={width / 2 - 12}
          y={height / 2 - 20}
          anchor={[1, 0.5]}
          slot={item.lvLab}
        />
      ) : (
        <node />
      )}
      <Plate text="已装备" y={y - half + 14} nodeSlot={item.isWear} />
      <Picture
        name="up"
        frame="arrow-better"
        size={[28, 30]}
        x={half - 8}
        y={y - half + (isBook ? 14 : 38)}
        active={false}
        nodeSlot={item.upLv}
      />
      <Plate text="升品" x={35 - half} y={y + half - 4} nodeSlot={item.upQuality} />
      {isBook ? (
        <node />
      ) : (
        <node name="tj" x={half - 14} y={y + half - 4} slot={item.tjNode}>
          <CornerTag text="推荐" size={[46, 21]} />
          <PathPicture name="head" size={[26, 26]} y={-22} slot={item.tjIcon} />
        </node>
      )}
      {isBook ? (
        <node name="award" size={[64, 64]} y={y} active={false} slot={item.award}>
          <Picture frame="lamp-rays" size={[face, face]} opacity={200} />
          <PathPicture name="frame" size={[64, 64]} slot={item.awardFrame} />
          <PathPicture name="icon" size={[50, 50]} slot={item.awardIcon} />
          <Text name="num" look="fieldSmall" color="name" x={28} y={-22} anchor={[1, 0.5]} slot={item.awardNum} />
          <Picture frame="red-dot" x={30} y={30} />
        </node>
      ) : (
        <node />
      )}
    </node>,
    SkillItem,
  );
};
/**
 * The selection frame is 16 larger than the face, so it takes 88 of the 92 in width. A larger face
 * would push it past the card.
 */
export const barCard = card({ isBook: false, size: [92, 122], face: 72 });
export const bookCard = card({ isBook: true, size: [208, 244], face: 138 });

/**
 * All offsets start from the left or right edge, so one layout serves any width. At 404 the stars
 * lie at 50 - 202 = -152, and the text begins at -96 and may be 250 wide. It ends at 154 at most,
 * short of the mark, which begins at 171.
 */
const star = (width: number, isNews = false) =>
  prefab(
    <node name="star" size={[width, 40]}>
      <SkillStartCell />
      <Picture frame="row" size={[width, 38]} nodeSlot={step.openBg} />
      <Picture frame="row" size={[width, 38]} tint={0xb4aa9c} nodeSlot={step.lockBg} />
      <Picture frame="row-selected" size={[width, 38]} active={false} nodeSlot={step.selectBg} />
      {isNews ? (
        <Picture name="light" frame="row-selected" size={[width, 38]} active={false}>
          <RowLight slot={step.highlight} />
        </Picture>
      ) : (
        <node />
      )}
      <Stars size={18} x={50 - width / 2} slot={step.stars} />
      <Text look="small" x={106 - width / 2} anchor={[0, 0.5]} maxWidth={width - 154} slot={step.attrDesc} />
      <Picture frame="mark-check" size={[22, 22]} x={width / 2 - 20} nodeSlot={step.reached} />
      <Picture frame="mark-lock" size={[19, 21]} x={width / 2 - 20} nodeSlot={step.lockIcon} />
    </node>,
    SkillStartCell,
  );
/** A star and what it brings. */
export const starRow = star(404);
/**
 * The extra 76 all go to the text, whose limit rises from 250 to 326.
 */
export const wideStarRow = star(480);
/**
 * Adds a light over the row that starts inactive and carries a RowLight, which SkillStartCell
 * reaches through highlight.
 */
export const newStarRow = star(404, true);
