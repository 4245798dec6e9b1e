/*
 * Draws the things that lie in the bags and the bags themselves. A Thing stacks its layers in
 * order: the squares of its shape, the content, the cover for what is still unseen, the search
 * glass and the flash. Bag hands this thing, along with the pictures for open, fitting, clashing
 * and starred cells, to BoxBagGridCom as prefabs, and that component fills the grid. Both are
 * placed by their lower left corner.
 */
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
import { JoinedSquare } from '#src/game/modules/commonComp/cells/JoinedSquare';
import { ShapeLayout } from '#src/game/modules/commonComp/cells/ShapeLayout';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';

const $ = slots(BoxBagGridCell);
/**
 * Picture, frame and count of the reward are bound to the AssetComp beside them. The cell itself
 * holds only that component.
 */
const reward = slots(AssetComp);
const LEFT = [0, 0.5] as const;

/** Side of a cell of the bags. */
const BLOCK = 62;
/** Over what nobody has seen yet. */
const COVER = 0x66707f;
/** Neighbours overlap a little, so that no gap shows between them. */
const STONE = BLOCK + 0.5;
/**
 * One cell, and also the size with which a bag starts. The rims do not depend on it: their Widgets
 * hold them outside the edges of the bag, so around a single cell the outermost is 62 + 2 * 6 = 74
 * wide.
 */
const SIZE = [BLOCK, BLOCK] as const;

/**
 * One square of a shape. Thing uses it twice, for the ground and for the cover, so a change shows
 * in both. Only the bg is 62.5 wide; the node around it keeps the exact 62 of the grid.
 */
const block = prefab(
  <node name="GridEnable" size={SIZE}>
    <node name="bg" size={[STONE, STONE]}>
      <JoinedSquare />
    </node>
  </node>,
);

/** What lies in the bags of abyss and realm, from its lower left corner. */
export const Thing = ({
  slot,
  ...place
}: {
  /**
   * Left out for the prefab that the bags use, and given where a Thing is built right into another
   * view, as in the cards of the blessings.
   */
  readonly slot?: SlotsOf<BoxBagGridCell> | undefined;
  readonly x?: number;
  readonly y?: number;
}) => (
  <node name="thing" anchor={[0, 0]} {...place}>
    <BoxBagGridCell slot={slot} />
    <node name="shape">
      <ShapeLayout gridEnablePrefab={block} slot={$.gridLayout} />
    </node>
    <node name="content" slot={$.content}>
      <node name="icon">
        <Sprite />
        <ResSprite slot={$.icon} />
      </node>
      <PathPicture name="pro" size={[20, 20]} slot={$.proIcon} />
      <PathPicture name="type" size={[20, 20]} slot={$.typeIcon} />
      <node name="reward">
        <AssetComp slot={$.reward} />
        <PathPicture name="frame" size={[24, 24]} x={14} y={14} slot={reward.qualityBg} />
        <PathPicture name="icon" size={[20, 20]} x={14} y={14} slot={reward.assetIcon} />
        <Text name="count" look="fieldSmall" color="level" x={28} y={14} anchor={LEFT} slot={reward.labNum} />
      </node>
      <node name="collectible" slot={$.collectible}>
        <Text text="藏品" look="fieldSmall" color="level" x={6} y={14} anchor={LEFT} />
      </node>
      <Picture name="void" frame="mark-lock" size={[20, 22]} tint={0xfb5762} active={false} nodeSlot={$.redNode} />
    </node>
    <node name="cover" color={COVER}>
      <ShapeLayout gridEnablePrefab={block} slot={$.cover} />
    </node>
    <node name="glass" active={false} slot={$.glass}>
      <Picture frame="func-search" size={[44, 44]} x={-20} y={20} />
    </node>
    <Struck size={120} slot={$.flash} />
  </node>
);
/**
 * One prefab serves every Bag, so it must hold nothing that belongs to a certain kind of bag.
 */
const thing = prefab(<Thing />);

/**
 * The name also sets the opacity: 'cell' is drawn in full at 255, other names at 200, so that what
 * lies below shines through. Renaming the open cell would make it translucent too.
 */
const mark = (name: string, frame: string, side = BLOCK) =>
  prefab(<Picture name={name} frame={frame} size={[side, side]} opacity={name === 'cell' ? 255 : 200} />);
const open = mark('cell', 'grid-cell');
const [fits, clashes] = [mark('fits', 'grid-fit'), mark('clashes', 'grid-clash')];
/**
 * Both carry the node name 'star' and differ only in their frame. At 26 they cover less than half
 * the width of a cell.
 */
const [star, noStar] = [mark('star', 'star-on', 26), mark('star', 'star-off', 26)];

/** Around a bag, however many cells it has: where none is open, one sees what lies under it. */
const Rim = ({ out, width, color }: { readonly out: number; readonly width: number; readonly color: number }) => (
  <node name="rim" size={SIZE}>
    <Widget margins={{ left: -out, right: -out, top: -out, bottom: -out }} />
    <Shade fillColor={color} rim={width} />
  </node>
);

/** A bag, from its lower left corner. */
export const Bag = ({
  type,
  slot,
  ...place
}: {
  /**
   * Passed on to the component only; the look is the same for each type. The numbers of the three
   * rims fit together, as 6 - 2 = 4, 4 - 3 = 1 and 1 - 1 = 0, so changing one width means changing
   * its neighbour.
   */
  readonly type: BagType;
  readonly slot: SlotsOf<BoxBagGridCom>;
  /**
   * The lower left corner of the bag. To scale a bag, put it at 0, 0 in a scaled node, as the safe
   * bag of the endings does; the corner then stays where that node is.
   */
  readonly x: number;
  readonly y: number;
}) => (
  <node name="bag" size={SIZE} anchor={[0, 0]} {...place}>
    <BoxBagGridCom
      gridCellPrefab={thing}
      openPrefab={open}
      useablePrefab={fits}
      unablePrefab={clashes}
      starPrefab={star}
      noStarPrefab={noStar}
      bagType={type}
      slot={slot}
    />
    <Rim out={6} width={2} color={0x0a0d15} />
    <Rim out={4} width={3} color={0x9c6b3d} />
    <Rim out={1} width={1} color={0x0a0d15} />
  </node>
);
