/*
 * Builds the small prefabs that the sections of a tip repeat, from a one-line attribute to a skill
 * with pictures. Each puts its view component on the root and hands it labels, pictures and nodes
 * through the handles made by slots, so the layout stands here and the content comes from the
 * component. sections.tsx passes these prefabs to its section components as properties, and the
 * weapon skill tip takes attributeRow directly. Horizontal places are counted from the middle of a
 * row, with LEFT and RIGHT as its edges.
 */
import { PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BaseTipDescNode } from '#src/game/modules/equipment/view/BaseTipDescNode';
import { BaseTipItem } from '#src/game/modules/equipment/view/BaseTipItem';
import { BaseTipItemByGift } from '#src/game/modules/equipment/view/BaseTipItemByGift';
import { BlessSkillItem } from '#src/game/modules/equipment/view/BlessSkillItem';
import { ElementPowerItem } from '#src/game/modules/equipment/view/ElementPowerItem';
import { WeaponSkillAwakeTipItem } from '#src/game/modules/equipment/view/WeaponSkillAwakeTipItem';
import { WeaponSkillTipItem } from '#src/game/modules/equipment/view/WeaponSkillTipItem';
import { WeaponSuitTipIcon } from '#src/game/modules/equipment/view/WeaponSuitTipIcon';
import { WeaponSuitTipItem } from '#src/game/modules/equipment/view/WeaponSuitTipItem';
import gift from '../../bag/bagItemByDesc';
import { INNER, LEFT } from './pieces';

// The rows of tips, by what they tell.

const row = slots(BaseTipItem);
const gifts = slots(BaseTipItemByGift);
/**
 * The row has one text and binds it to titleLab, so the title is the whole content there.
 */
const description = slots(BaseTipDescNode);
const power = slots(ElementPowerItem);
/**
 * Both texts are held to INNER in width, and the column in bonusRow stacks them and adds their
 * heights, so neither needs a y of its own.
 */
const bonus = slots(WeaponSuitTipItem);
/**
 * The two badges stand on one spot, RIGHT - 54 at y -12, and the prefab hides neither. They can be
 * read only while one of passiveNode and normal is switched off.
 */
const lent = slots(BlessSkillItem);
/**
 * The seat comes before the icon among the children, so the 28 by 28 icon is drawn over the 42 by
 * 46 seat and leaves its rim in sight.
 */
const seat = slots(WeaponSuitTipIcon);
/**
 * normalNode and passiveNode both mark the place x 0, y -12, so only one of the two words may be
 * shown at a time.
 */
const attack = slots(WeaponSkillTipItem);
/**
 * The row is filled from both ends. The name starts at LEFT + 42 and is at most 142 wide, so it
 * ends by LEFT + 184; the kind picture begins at RIGHT - 117, which is 104 plus half of its 26. A
 * wider name or picture must keep these two apart.
 */
const awake = slots(WeaponSkillAwakeTipItem);

/**
 * Height of a row with one line. For descriptionRow it is only a start, since its column resizes
 * the node.
 */
const ROW = 27;
/**
 * A row has its origin in its horizontal middle, so half the width is the right edge. Things at
 * that end are placed by subtracting from it.
 */
const RIGHT = INNER / 2;
/**
 * A picture is placed by its middle, hence LEFT + ICON / 2: it covers LEFT to LEFT + 22, and the
 * name starts at LEFT + 28, after a gap of 6.
 */
const ICON = 22;

/**
 * Shared by textRow and attributeRow, which differ only in what stands on the left. The handles
 * are those of BaseTipItem, so these belong only under a node that carries it. Both texts are
 * anchored by their right end at the same edge and grow leftwards from there.
 */
const values: Children = [
  <Rich name="value" look="small" color="name" x={RIGHT} anchor={[1, 0.5]} slot={row.labValue} />,
  <Rich name="suffix" look="small" x={RIGHT} anchor={[1, 0.5]} slot={row.suffix} />,
];

/** An attribute or a text. */
export const textRow = prefab(
  <node name="row" size={[INNER, ROW]}>
    <BaseTipItem />
    <Rich name="name" look="small" x={LEFT} anchor={[0, 0.5]} slot={row.labName} />
    {values}
  </node>,
);

/** An attribute with its picture. */
export const attributeRow = prefab(
  <node name="row" size={[INNER, ROW]}>
    <BaseTipItem />
    <PathPicture name="icon" size={[ICON, ICON]} x={LEFT + ICON / 2} slot={row.iconImg} nodeSlot={row.iconNode} />
    <Rich name="name" look="small" x={LEFT + ICON + 6} anchor={[0, 0.5]} slot={row.labName} />
    {values}
  </node>,
);

/**
 * The component gets the item prefab of the bag, and the things node with its grid is handed to it
 * as contentNode. The column stands the text above that grid.
 */
export const giftRow = prefab(
  <node name="gift" size={[INNER, 100]}>
    <BaseTipItemByGift itemByDescPrefab={gift} />
    <Layout kind="column" />
    <Rich name="text" look="small" x={LEFT} anchor={[0, 0.5]} slot={gifts.labName} />
    <node name="things" size={[INNER, 10]} slot={gifts.contentNode}>
      <Layout kind="grid" gapX={6} padding={[10, 0, 0, 0]} />
    </node>
  </node>,
);

/**
 * A long text is held to INNER in width and so needs more height. The column resizes the row to
 * fit, and without it the next row of the section would run into the text.
 */
export const descriptionRow = prefab(
  <node name="description" size={[INNER, ROW]}>
    <BaseTipDescNode />
    <Layout kind="column" resize="container" />
    <Rich name="text" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={description.titleLab} />
  </node>,
);

/**
 * There is neither a Layout nor a width limit here, so the row stays 27 high and its text must fit
 * on one line.
 */
export const powerRow = prefab(
  <node name="power" size={[INNER, ROW]}>
    <ElementPowerItem />
    <Rich name="name" color="level" x={LEFT} anchor={[0, 0.5]} slot={power.labName} />
  </node>,
);

/** What a suit gives for so many pieces. */
export const bonusRow = prefab(
  <node name="bonus" size={[INNER, 50]}>
    <WeaponSuitTipItem />
    <Layout kind="column" resize="container" padding={[0, 0, 6, 0]} />
    <Rich name="title" look="small" color="level" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={bonus.titleLab} />
    <Rich name="text" look="small" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={bonus.contentLab} />
  </node>,
);

/** A word on a small plate. */
const Badge = ({
  text,
  slot,
  ...place
}: Omit<Place, 'slot'> & { readonly text: string; readonly slot?: Place['nodeSlot'] }) => (
  <Picture frame="badge-plate" size={[46, 22]} {...place} nodeSlot={slot}>
    <Text text={text} look="tiny" color="note" y={1} />
  </Picture>
);

/** A skill that a relic lends. */
export const lentSkillRow = prefab(
  <node name="skill" size={[INNER, 60]} anchor={[0.5, 1]}>
    <BlessSkillItem />
    <PathPicture name="icon" size={[50, 50]} x={LEFT + 25} y={-27} slot={lent.icon} />
    <Text
      name="name"
      look="small"
      color="name"
      x={LEFT + 60}
      y={-12}
      anchor={[0, 0.5]}
      maxWidth={150}
      slot={lent.nameLab}
    />
    <Badge text="主动" x={RIGHT - 54} y={-12} slot={lent.passiveNode} />
    <Badge text="被动" x={RIGHT - 54} y={-12} slot={lent.normal} />
    <PathPicture name="damageType" size={[24, 24]} x={RIGHT - 14} y={-12} slot={lent.iconSpr} />
    <Rich name="text" look="small" x={LEFT + 60} y={-26} anchor={[0, 1]} maxWidth={INNER - 60} slot={lent.desc} />
  </node>,
);

/** A slot of a suit. */
export const suitIcon = prefab(
  <node name="slot" size={[42, 46]}>
    <WeaponSuitTipIcon />
    <PathPicture name="seat" size={[42, 46]} slot={seat.bgSpr} />
    <PathPicture name="icon" size={[28, 28]} slot={seat.iconSpr} />
  </node>,
);

/** The normal attack or the trait of a weapon: two in a row. */
export const attackCell = prefab(
  <node name="skill" size={[152, 52]}>
    <WeaponSkillTipItem />
    <UIButton />
    <PathPicture name="icon" size={[44, 44]} x={-52} slot={attack.icon} />
    <Text name="name" look="small" color="name" x={-24} y={11} anchor={[0, 0.5]} maxWidth={98} slot={attack.nameLab} />
    <PathPicture name="damageType" size={[20, 20]} x={-14} y={-12} slot={attack.iconSpr} />
    <Text
      name="normal"
      text="普攻"
      look="tiny"
      color="note"
      x={0}
      y={-12}
      anchor={[0, 0.5]}
      nodeSlot={attack.normalNode}
    />
    <Text
      name="trait"
      text="特性"
      look="tiny"
      color="note"
      x={0}
      y={-12}
      anchor={[0, 0.5]}
      nodeSlot={attack.passiveNode}
    />
  </node>,
);

/** A skill that a weapon awakens at a star. */
export const awakeRow = prefab(
  <node name="awake" size={[INNER, 36]}>
    <WeaponSkillAwakeTipItem />
    <UIButton />
    <PathPicture name="icon" size={[32, 32]} x={LEFT + 16} slot={awake.icon} />
    <Text name="name" look="small" color="name" x={LEFT + 42} anchor={[0, 0.5]} maxWidth={142} slot={awake.nameLab} />
    <PathPicture name="kind" size={[26, 26]} x={RIGHT - 104} slot={awake.skillType} />
    <PathPicture name="damageType" size={[24, 24]} x={RIGHT - 76} slot={awake.iconSpr} />
    <Picture name="star" frame="star-on" size={[24, 23]} x={RIGHT - 40} />
    <Text name="stars" look="small" color="level" x={RIGHT - 24} anchor={[0, 0.5]} slot={awake.starLab} />
  </node>,
);
