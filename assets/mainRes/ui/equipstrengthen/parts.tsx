import { Empty, Heading, Panel, PathPicture, Picture, type Place, Stage, Struck } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { PieceStage } from '#src/game/modules/equipment/upgrade/PieceStage';

const piece = slots(PieceStage);

/** The panel on the right, and its content. */
export const PANEL = { size: [440, 600], x: 439, y: -62 } as const;
export const INSIDE = 404;
const TALL = 642;

type PieceProperties = Omit<Place, 'size'> & {
  /** Of the picture. */
  readonly size?: number;
  readonly stand?: number;
  readonly slot?: SlotsOf<PieceStage> | undefined;
  readonly children?: Children;
};

/** A piece over its stand, its name above. Its place is the middle of the picture. */
export const BigPiece = ({ size = 440, stand = 390, slot, nodeSlot, children, ...place }: PieceProperties) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <PieceStage slot={slot} />
    <UIButton scaleMin={1} scaleMax={1} slot={piece.btn} />
    <Stage y={-size * 0.5} width={stand} />
    <node name="shadow" size={[size * 0.5, size * 0.5]} color={0x4e505c} active={false}>
      <Sprite />
      <ResSprite sizeType={ResSpriteSize.FIT} slot={piece.shadow} />
    </node>
    <Struck size={size * 0.7} slot={piece.flash}>
      <PathPicture name="icon" size={[size, size]} slot={piece.icon} />
    </Struck>
    <node name="name" y={size * 0.5 + 42}>
      <Picture frame="name-plate" size={[220, 44]} opacity={171} nodeSlot={piece.plate} />
      <node color={0xffffff}>
        <Label style={{ size: 28, face: 'title', outline: [5, 0x23110c] }} maxWidth={190} slot={piece.nameLab} />
      </node>
    </node>
    {children}
  </node>
);

/** The panel on which the pages say what a step gives and costs. */
export const Sheet = ({
  title,
  titleSlot,
  isTall,
  children,
}: {
  title?: string;
  titleSlot?: SlotsOf<Label>;
  /** It has no tabs above it, and reaches as high as the panel beside it. */
  isTall?: boolean;
  children: Children;
}) => (
  <Panel kind="window" size={PANEL.size} x={PANEL.x} y={PANEL.y}>
    {[
      ...(isTall ? [<Panel kind="window" size={[PANEL.size[0], TALL]} y={(TALL - PANEL.size[1]) / 2} />] : []),
      ...(title || titleSlot
        ? [<Heading text={title ?? ''} width={260} x={-INSIDE / 2} y={isTall ? 302 : 262} slot={titleSlot} />]
        : []),
      ...[children].flat(),
    ]}
  </Panel>
);

/** Says what is to do, where there is nothing to show yet. */
export const Hint = ({ slot, nodeSlot, text = '', ...place }: Place & { text?: string; slot?: SlotsOf<Label> }) => (
  <node {...place} slot={nodeSlot}>
    <Empty text={text} wrap={INSIDE - 20} slot={slot} />
  </node>
);
