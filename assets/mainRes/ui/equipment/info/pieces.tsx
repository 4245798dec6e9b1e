import { FILL, LOOKS, type LookName, PathPicture, Picture, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Sprite } from '#src/engine/components/Sprite';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import type { Node } from '#src/engine/node/Node';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, NodeProperties, SlotsOf } from '#src/engine/prefab/tree';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import type { RichTextEx } from '#src/game/component/texts/RichTextEx';

// What all tips of items are made of.

const scrolled = slots(ScrollView);

export const WIDTH = 344;
export const INNER = 312;
export const LEFT = -INNER / 2;
const HEAD = 112;
export const CELL = 84;
/** Beside the cell of the head. */
export const BESIDE = LEFT + CELL + 14;
const BACKGROUND_INSET = 3;

/** A name in the colour of its quality. */
export const QualityName = ({
  look = 'itemName',
  maxWidth = INNER - CELL - 14,
  slot,
  ...place
}: Omit<NodeProperties, 'slot'> & {
  readonly look?: LookName;
  readonly maxWidth?: number;
  readonly slot: SlotsOf<QualityLabel>;
}) => (
  <node anchor={[0, 0.5]} {...place}>
    <Label style={LOOKS[look]} maxWidth={maxWidth} />
    <QualityLabel slot={slot} />
  </node>
);

/** The panel of a tip. It hangs down from its place and is as high as what is in it. */
export const TipPanel = ({
  slot,
  children,
  ...place
}: Omit<NodeProperties, 'slot'> & { readonly slot?: SlotsOf<Node> | undefined; readonly children: Children }) => (
  <Picture name="panel" frame="panel-tip" size={[WIDTH, 200]} anchor={[0.5, 1]} {...place} nodeSlot={slot}>
    <Layout kind="column" resize="container" gapY={8} padding={[0, 0, 14, 0]} />
    <TouchBlock />
    {children}
  </Picture>
);

/** The head: a cell or a picture at its left, and the colour of the grade behind everything. */
export const TipHead = ({
  background,
  children,
}: {
  readonly background: SlotsOf<ResSprite>;
  readonly children: Children;
}) => (
  <node name="head" size={[WIDTH, HEAD]}>
    <node name="background" size={[WIDTH - 2 * BACKGROUND_INSET, HEAD - BACKGROUND_INSET]} y={-BACKGROUND_INSET / 2}>
      <Sprite size="custom" />
      <ResSprite slot={background} />
    </node>
    {children}
  </node>
);

/** Beside the cell of the head. */
export const TipName = ({ y, slot }: { readonly y: number; readonly slot: SlotsOf<Label> }) => (
  <Text
    name="name"
    look="itemName"
    color="name"
    x={BESIDE}
    y={y}
    anchor={[0, 0.5]}
    maxWidth={INNER - CELL - 14}
    slot={slot}
  />
);

/** Where the head has its cell. */
export const AT_CELL = { x: LEFT + CELL / 2, y: -2, size: [CELL, CELL] } as const;

/** A thing that isn't worn, in the frame of its grade. */
export const HeadIcon = ({
  frame,
  icon,
}: {
  readonly frame: SlotsOf<ResSprite>;
  readonly icon: SlotsOf<ResSprite>;
}) => (
  <node name="cell" {...AT_CELL}>
    <PathPicture name="frame" size={[CELL, CELL]} slot={frame} />
    <PathPicture name="icon" size={[CELL * 0.82, CELL * 0.82]} slot={icon} />
  </node>
);

/** The sections. They scroll if there are too many. */
export const TipColumn = ({
  width = WIDTH,
  scroll,
  content,
  children,
}: {
  readonly width?: number;
  readonly scroll: SlotsOf<ScrollView>;
  readonly content: SlotsOf<Node>;
  /** Sections that are always there. */
  readonly children?: Children;
}) => (
  <node name="sv" size={[width, 100]}>
    <ScrollView slot={scroll} />
    <node name="view" size={[width, 100]}>
      <Mask />
      <Widget margins={FILL} />
      <node name="content" size={[width, 100]} anchor={[0.5, 1]} slot={[scrolled.content, content].flat()}>
        <Layout kind="column" resize="container" gapY={8} />
        {children}
      </node>
    </node>
  </node>
);

/** At the lower end of a tip. */
export const TipButtons = ({ slot, children }: { readonly slot: SlotsOf<Node>; readonly children: Children }) => (
  <node name="btnsNode" size={[WIDTH, 56]} slot={slot}>
    {children}
  </node>
);

/** Below the name: the grade, the kind, and the damage type at the end. */
export const GradeLine = ({
  grade,
  kind,
  damageType,
}: {
  readonly grade: SlotsOf<QualityLabel>;
  readonly kind: SlotsOf<Label>;
  readonly damageType: SlotsOf<ResSprite>;
}) => (
  <node name="grade" x={BESIDE} size={[INNER - CELL - 14, 26]} anchor={[0, 0.5]}>
    <Layout kind="row" gapX={8} />
    <QualityName look="small" maxWidth={90} slot={grade} />
    <Text look="small" anchor={[0, 0.5]} maxWidth={96} slot={kind} />
    <PathPicture name="damageType" size={[22, 22]} slot={damageType} />
  </node>
);

interface SkillSlots {
  readonly itemnode: SlotsOf<Node>;
  readonly icon: SlotsOf<ResSprite>;
  readonly nameLab: SlotsOf<Label>;
  readonly typeBg: SlotsOf<ResSprite>;
  readonly typeLab: SlotsOf<Label>;
  readonly descLab: SlotsOf<RichTextEx>;
}

/** What a skill does that somebody lends the hero: picture, name and kind above the text. */
export const SkillTip = ({ slots: $, children }: { readonly slots: SkillSlots; readonly children?: Children }) => (
  <TipPanel name="itemnode" slot={$.itemnode}>
    <node name="head" size={[INNER, 84]}>
      <PathPicture name="icon" size={[60, 60]} x={LEFT + 30} y={-6} slot={$.icon} />
      <Text
        name="name"
        look="itemName"
        color="name"
        x={LEFT + 74}
        y={10}
        anchor={[0, 0.5]}
        maxWidth={220}
        slot={$.nameLab}
      />
      <node name="kind" size={[64, 26]} x={LEFT + 106} y={-20}>
        <Sprite size="custom" />
        <ResSprite slot={$.typeBg} />
        <Text look="tiny" color="name" y={1} slot={$.typeLab} />
      </node>
    </node>
    <Rich name="text" look="small" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.descLab} />
    {children}
  </TipPanel>
);
