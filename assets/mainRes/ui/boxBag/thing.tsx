import { PathPicture, Picture, Struck, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import type { BagType } from '#src/game/modules/boxBag/model/grid';
import { BoxBagGridCom } from '#src/game/modules/boxBag/view/BoxBagGridCom';
import { BoxBagGridCell } from '#src/game/modules/boxBag/view/cell/BoxBagGridCell';
import { ShapeLayout } from '#src/game/modules/commonComp/ShapeLayout';

const $ = slots(BoxBagGridCell);

/** Side of a cell of the bags. */
const BLOCK = 62;
/** Neighbours overlap a little, so that no gap shows between them. */
const STONE = BLOCK + 0.5;
const SIZE = [BLOCK, BLOCK] as const;

const block = prefab(
  <node name="GridEnable" size={SIZE}>
    <PathPicture name="bg" size={[STONE, STONE]} />
  </node>,
);
const corner = prefab(<Picture name="corner" frame="block-inner" size={[7.75, 7.75]} anchor={[1, 0]} />);

/** What lies in the bags of abyss and realm, from its lower left corner. */
export const Thing = ({
  slot,
  ...place
}: {
  readonly slot?: SlotsOf<BoxBagGridCell> | undefined;
  readonly x?: number;
  readonly y?: number;
}) => (
  <node name="thing" anchor={[0, 0]} {...place}>
    <BoxBagGridCell slot={slot} />
    <node name="shape">
      <ShapeLayout gridEnablePrefab={block} cornerPrefab={corner} slot={$.gridLayout} />
    </node>
    <node name="icon">
      <Sprite />
      <ResSprite slot={$.icon} />
    </node>
    <PathPicture name="pro" size={[20, 20]} slot={$.proIcon} />
    <PathPicture name="type" size={[20, 20]} slot={$.typeIcon} />
    <Text name="value" look="fieldSmall" color="level" anchor={[1, 0.5]} slot={$.valueLab} />
    <Picture
      name="void"
      frame="mark-lock"
      size={[20, 22]}
      tint={0xfb5762}
      x={16}
      y={16}
      active={false}
      nodeSlot={$.redNode}
    />
    <Struck size={120} slot={$.flash} />
  </node>
);
const thing = prefab(<Thing />);

const mark = (name: string, frame: string, side = BLOCK) =>
  prefab(<Picture name={name} frame={frame} size={[side, side]} opacity={name === 'cell' ? 255 : 200} />);
const [open, locked] = [mark('cell', 'grid-cell'), mark('cell', 'grid-cell-locked')];
const [fits, clashes] = [mark('fits', 'grid-fit'), mark('clashes', 'grid-clash')];
const [star, noStar] = [mark('star', 'star-on', 26), mark('star', 'star-off', 26)];

/** Around a bag, however many cells it has. */
const Rim = ({ width, color }: { readonly width: number; readonly color: number }) => (
  <node name="rim" size={SIZE}>
    <Widget margins={{ left: -width, right: -width, top: -width, bottom: -width }} />
    <Shade fillColor={color} />
  </node>
);

/** A bag, from its lower left corner. */
export const Bag = ({
  type,
  slot,
  ...place
}: {
  readonly type: BagType;
  readonly slot: SlotsOf<BoxBagGridCom>;
  readonly x: number;
  readonly y: number;
}) => (
  <node name="bag" size={SIZE} anchor={[0, 0]} {...place}>
    <BoxBagGridCom
      gridCellPrefab={thing}
      openPrefab={open}
      lockedPrefab={locked}
      useablePrefab={fits}
      unablePrefab={clashes}
      starPrefab={star}
      noStarPrefab={noStar}
      bagType={type}
      slot={slot}
    />
    <Rim width={6} color={0x0a0d15} />
    <Rim width={4} color={0x9c6b3d} />
    <Rim width={1} color={0x0a0d15} />
  </node>
);
