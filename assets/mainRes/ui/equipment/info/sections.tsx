/*
 * Builds the sections of a tip, each a title above a node that holds repeated rows. The root of a
 * section carries its component, which receives the row prefabs as properties and the title and
 * rows nodes through slots. Columns resize the nodes around their children, so the heights given
 * here, 60 or 0, are only starting values. The general and the two weapon skill sections share one
 * title, while the two suits use a title with a QualityLabel.
 */
import { LOOKS, Picture, type Place, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { BaseTipItemNode } from '#src/game/modules/equipment/view/BaseTipItemNode';
import { ElementSuitTipNode } from '#src/game/modules/equipment/view/ElementSuitTipNode';
import { WeaponSkillAwakeTipNode } from '#src/game/modules/equipment/view/WeaponSkillAwakeTipNode';
import { WeaponSkillTipNode } from '#src/game/modules/equipment/view/WeaponSkillTipNode';
import { WeaponSuitTipNode } from '#src/game/modules/equipment/view/WeaponSuitTipNode';
import { INNER, LEFT } from './pieces';
import * as rows from './rows';

// The sections of tips: a title over some rows.

const $ = slots(BaseTipItemNode);
const awake = slots(WeaponSkillAwakeTipNode);
const suit = slots(WeaponSuitTipNode);
const element = slots(ElementSuitTipNode);

const RIGHT = INNER / 2;
const TITLE = 32;
/**
 * Leaves 36 at the left end of the heading frame before the text begins.
 */
const TITLE_TEXT = LEFT + 36;

/**
 * One element serves for the root of a section and for its rows node, so growth passes upward:
 * rows stretch their node, and that node stretches the section. Three text rows of 27 with two
 * gaps of 2 make 85.
 */
const column = <Layout kind="column" resize="container" gapY={2} />;

/**
 * A Place calls the handle of its node nodeSlot, but a plain node expects slot, so it is passed on
 * under that name. It comes after the spread and therefore decides the value.
 */
const Title = ({ children, ...place }: Omit<Place, 'size'> & { readonly children: Children }) => (
  <node name="title" size={[INNER, TITLE]} {...place} slot={place.nodeSlot}>
    <Picture frame="heading" size={[INNER - 60, TITLE]} x={LEFT} anchor={[0, 0.5]} />
    {children}
  </node>
);

/**
 * The handles are those of BaseTipItemNode, yet weaponSkills and awakening use this title under
 * other components, so those must have the same fields. The ornament and the blessing start
 * inactive and stay hidden until code switches them on.
 */
const plainTitle = (
  <Title nodeSlot={$.titleNode}>
    <Rich name="text" look="heading" color="heading" x={TITLE_TEXT} y={1} anchor={[0, 0.5]} slot={$.titleLab} />
    <Picture name="ornament" frame="divider-pip" x={RIGHT - 30} active={false} nodeSlot={$.tipBtn} />
    <Picture name="blessing" frame="badge-level" size={[34, 34]} x={RIGHT - 20} active={false} nodeSlot={$.blessNode}>
      <Text look="fieldSmall" color="level" slot={$.blessLv} />
    </Picture>
  </Title>
);

/**
 * textRow is given twice, as proItem1 and as starItem, so a change to it shows in both uses.
 */
export const section = prefab(
  <node name="section" size={[INNER, 60]}>
    <BaseTipItemNode
      proItem1={rows.textRow}
      proItem2={rows.attributeRow}
      proItemByGift={rows.giftRow}
      starItem={rows.textRow}
      blessItem={rows.lentSkillRow}
      suitItem={rows.bonusRow}
      baseTipDesc={rows.descriptionRow}
      elementPowerItem={rows.powerRow}
    />
    {column}
    {plainTitle}
    <node name="rows" size={[INNER, 0]} slot={$.contentNode}>
      {column}
    </node>
  </node>,
);

/**
 * The grid needs 310 of width for two cells: 152 twice and a gap of 6. A narrower INNER would
 * break the pairs.
 */
export const weaponSkills = prefab(
  <node name="weaponSkills" size={[INNER, 60]}>
    <WeaponSkillTipNode proItem1={rows.attackCell} />
    {column}
    {plainTitle}
    <node name="rows" size={[INNER, 0]} slot={$.contentNode}>
      <Layout kind="grid" resize="container" gapX={6} />
    </node>
  </node>,
);

/**
 * The column follows the order of children, which keeps the hint between the title and the rows.
 */
export const awakening = prefab(
  <node name="awakening" size={[INNER, 60]}>
    <WeaponSkillAwakeTipNode proItem1={rows.awakeRow} />
    {column}
    {plainTitle}
    <Text name="hint" look="tiny" color="note" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={awake.subTitleLab} />
    <node name="rows" size={[INNER, 0]} slot={$.contentNode}>
      {column}
    </node>
  </node>,
);

/**
 * Label and QualityLabel share one node, so the style is set by the first and the second can act
 * on it. The text begins 36 in and may be INNER - 40 wide, so it ends 4 short of the full width.
 */
const SuitTitle = ({ slot }: { readonly slot: SlotsOf<QualityLabel> }) => (
  <Title>
    <node name="text" x={TITLE_TEXT} y={1} anchor={[0, 0.5]}>
      <Label style={LOOKS.heading} maxWidth={INNER - 40} />
      <QualityLabel slot={slot} />
    </node>
  </Title>
);

/**
 * The slots node has a fixed height of 46, the height of suitIcon, because its row does not resize
 * it. Four icons would take 4 * 42 + 3 * 8 = 192 of the width.
 */
export const weaponSuit = prefab(
  <node name="suit" size={[INNER, 60]}>
    <WeaponSuitTipNode descPrefab={rows.bonusRow} iconPrefab={rows.suitIcon} />
    {column}
    <SuitTitle slot={suit.qualityLab} />
    <node name="slots" size={[INNER, 46]} slot={suit.iconLayout}>
      <Layout kind="row" gapX={8} />
    </node>
    <node name="rows" size={[INNER, 0]} slot={suit.contentLayout}>
      {column}
    </node>
  </node>,
);

/**
 * The note is the last child, so the column pushes it down as the bonus rows above it grow.
 */
export const elementSuit = prefab(
  <node name="elementSuit" size={[INNER, 60]}>
    <ElementSuitTipNode descPrefab={rows.bonusRow} />
    {column}
    <SuitTitle slot={element.qualityLab} />
    <node name="rows" size={[INNER, 0]} slot={element.contentLayout}>
      {column}
    </node>
    <Rich
      name="note"
      look="tiny"
      color="note"
      text="最多生效1种元素之力，可在元素羁绊里进行切换"
      x={LEFT}
      anchor={[0, 0.5]}
      maxWidth={INNER}
    />
  </node>,
);
