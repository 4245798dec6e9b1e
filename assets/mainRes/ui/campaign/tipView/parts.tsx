import { Condition, Picture, Spend } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';

import type { CellTipView } from '#src/game/modules/campaign/view/tipView/CellTipView';

type Size = readonly [width: number, height: number];

/** Feet in the picture of a land stand so far below its middle. */
const FEET = 169;

/** The land around what the tip tells of. Its children stand on the ground at y = 0. */
export const Scene = ({
  land,
  size,
  scale,
  feet = 20,
  y,
  tint = 0xffffff,
  children,
}: {
  readonly land: string;
  readonly tint?: number;
  readonly size: Size;
  /** Of the land's picture, which is 1366 wide. */
  readonly scale: number;
  /** Above the lower edge. */
  readonly feet?: number;
  readonly y: number;
  readonly children?: Children;
}) => (
  <node name="scene" size={size} y={y}>
    <Mask />
    <node name="ground" y={feet - size[1] / 2}>
      <Picture frame={`texture/ui/lands/${land}`} size={[1366 * scale, 768 * scale]} y={FEET * scale} tint={tint} />
      {children}
    </node>
  </node>
);

type OfferView = Pick<CellTipView, 'offer' | 'cost' | 'goBtn' | 'goLab' | 'farAway'>;
type OfferSlots = { readonly [Field in keyof OfferView]: SlotsOf<OfferView[Field]> };

/** What can be done here for energy, or why not yet. */
export const Offer = ({
  $,
  width,
  x = 0,
  y,
}: {
  readonly $: OfferSlots;
  readonly width: number;
  readonly x?: number;
  readonly y: number;
}) => (
  <node name="action" x={x} y={y}>
    <Spend label="" width={width} nodeSlot={$.offer} costSlot={$.cost} buttonSlot={$.goBtn} labelSlot={$.goLab} />
    <Condition width={width} text="尚未连地" nodeSlot={$.farAway} />
  </node>
);
