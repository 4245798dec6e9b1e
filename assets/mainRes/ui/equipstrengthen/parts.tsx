import { Empty, EquipmentCell, Heading, Panel, type Place, Plate, Stage, Struck } from '#kit';
import type { Label } from '#src/engine/components/Label';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf, Tree } from '#src/engine/prefab/tree';
import { PieceStage } from '#src/game/modules/equipment/upgrade/PieceStage';

const piece = slots(PieceStage);

/** The panel on the right, and its content. */
export const PANEL = { size: [440, 600], x: 439, y: -62 } as const;
export const INSIDE = 404;
const TALL = 642;
/** Below the names of pieces. */
export const PIECE_PLATES = 'ui/common/commonDb/bg_zbyc_mzpz_';

type PieceProperties = Omit<Place, 'size'> & {
  /** Of the cell. */
  readonly size?: number;
  readonly stand?: number;
  /** In place of the cell of a piece. */
  readonly thing?: Tree;
  readonly slot?: SlotsOf<PieceStage> | undefined;
  readonly children?: Children;
};

/** A piece over its stand, its name above. Its place is the middle of the cell. */
export const BigPiece = ({ size = 260, stand = 390, thing, slot, nodeSlot, children, ...place }: PieceProperties) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <PieceStage slot={slot} />
    <Stage y={-size * 0.5} width={stand} />
    <Struck size={size * 0.9} slot={piece.flash}>
      {thing ?? <EquipmentCell size={size} isLarge slot={piece.cell} />}
    </Struck>
    <Plate frames={PIECE_PLATES} width={220} y={size * 0.5 + 42} slot={piece.nameLab} />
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
