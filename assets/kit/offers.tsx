/*
 * Builds the node trees for things that are sold or earned: offer cards, gift bundles, reward
 * rows, share cells and a scrolling track of milestone boxes. The functions here decide place,
 * size and look, while a game component on the same tree is tied to the parts through slot objects
 * made once per component class. The gift card, the share cell and the milestones mount their
 * component themselves and hand it out through `slot`. The offer card and the tier row mount none,
 * so the caller has to bring the component among the children. Positions count from the middle of
 * a node, which is why so many of them are written from half a width or height.
 */
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import type { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { Shade } from '#src/game/component/pictures/Shade';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { GiftCard as GiftCardCom } from '#src/game/modules/commonComp/prices/GiftCard';
import { OfferCard as OfferCardCom } from '#src/game/modules/commonComp/prices/OfferCard';
import { MilestoneMark, Milestones as MilestonesCom } from '#src/game/modules/commonComp/rewards/Milestones';
import { ShareCell as ShareCellCom } from '#src/game/modules/commonComp/rewards/ShareCell';
import { TierRow as TierRowCom } from '#src/game/modules/commonComp/rewards/TierRow';
import { AmountIcon } from './amounts';
import { Bar } from './bars';
import { Picture, type Place, Text } from './basics';
import { Button } from './buttons';
import { ItemCell, ItemCells, PathPicture } from './items';
import { Light } from './lights';
import { CornerTag } from './panels';
import { Rich } from './texts';

/**
 * No `OfferCardCom` is mounted by the card below; the component that owns these slots arrives
 * through `children`. The price and the free label share the middle of the plate, so they can be
 * read only when one of the two is shown.
 */
const offer = slots(OfferCardCom);
/**
 * `AssetComp` stands on both sides: it is the part given to `offer.price`, and it owns `labNum`,
 * the amount beside it. Moving one without the other would split the price from its number.
 */
const asset = slots(AssetComp);
/**
 * The component sits on the same node as the frame, and the caller gets it through the card's
 * `slot` property.
 */
const gift = slots(GiftCardCom);
/**
 * With `startsWithCells` the slots `progress`, `bar`, `barFace`, `countLab` and `btnGo` get no
 * part, because those nodes are not built. A component meant for both arrangements has to reckon
 * with that.
 */
const tier = slots(TierRowCom);
const share = slots(ShareCellCom);
/**
 * The track's `ScrollView` is a part of this component as well as a neighbour on the same node;
 * strip and bar lie deeper, inside the scrolled content.
 */
const miles = slots(MilestonesCom);
/**
 * Tells the `ScrollView` which node is its content. That node lies under the masked view and not
 * directly under the scroll view, so the link has to be made here.
 */
const scroll = slots(ScrollView);
/**
 * Used inside the `milestone` prefab alone, so that the parts of a box are tied to its own
 * `MilestoneMark` and not to the whole track.
 */
const mark = slots(MilestoneMark);

/** Green says that something goes on. */
const STAMPS = { done: 0xe6ebf2, active: 0x6df0a4 } as const;

/** Sold out, taken, active. */
export const Stamp = ({
  text,
  kind = 'done',
  slot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Kept to 120 of the plate's 148, which leaves 14 free at either end.
   */
  readonly text: string;
  /**
   * Chooses the tint of the plate and the colour of the words together: `active` takes `gain`, and
   * any other key of `STAMPS` takes `name`.
   */
  readonly kind?: keyof typeof STAMPS;
  /**
   * Reaches the words. To show or hide the whole stamp, use `nodeSlot`, which goes on to the
   * picture with the rest of the place.
   */
  readonly slot?: SlotsOf<Label> | undefined;
}) => (
  <Picture name="stamp" frame="stamp" size={[148, 54]} angle={10} tint={STAMPS[kind]} {...place}>
    <Text text={text} look="itemName" color={kind === 'active' ? 'gain' : 'name'} y={1} maxWidth={120} slot={slot} />
  </Picture>
);

/** Over a card that can't be chosen. */
const Dark = ({
  size: [width, height],
  slot,
}: {
  /**
   * Size of the card beneath. The shade is 6 smaller each way, so a border of 3 stays uncovered:
   * 214 × 182 gives 208 × 176.
   */
  readonly size: readonly [number, number];
  /**
   * The offer card passes one so that its component can reach the shade by itself. The gift card
   * leaves it out, as its shade lies within the `soldOut` node and comes and goes with that.
   */
  readonly slot?: Place['nodeSlot'];
}) => (
  <node name="shade" size={[width - 6, height - 6]} opacity={165} slot={slot}>
    <Shade fillColor={0x0a0d15} />
  </node>
);

/** A price of before, with its line. */
const OldPrice = ({
  labelSlot,
  strokeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly labelSlot: SlotsOf<Label>; readonly strokeSlot: Place['nodeSlot'] }) => (
  <node name="oldPrice" {...place} slot={place.nodeSlot}>
    <Text look="small" color="note" slot={labelSlot} />
    <Picture name="stroke" frame="bar-exp" size={[40, 2]} tint={0x9aa0aa} nodeSlot={strokeSlot} />
  </node>
);

/** A discount in its bubble. */
const Discount = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<Label> }) => (
  <Picture name="discount" frame="red-dot-count" size={[56, 28]} {...place}>
    <Text look="fieldSmall" color="name" maxWidth={48} slot={slot} />
  </Picture>
);

/**
 * `children` is required because the card has no component of its own to fill it. The tier row
 * builds on this type and makes the size required.
 */
type CardProperties = Omit<Place, 'size'> & {
  /**
   * 214 × 182 if left out. Frame, light, plate and text widths follow the size, but the icon stays
   * 78 × 78 at 14 above the middle, so a much smaller card would crowd it.
   */
  readonly size?: readonly [width: number, height: number];
  /** The component that fills it, and whatever else lies on it. */
  readonly children: Children;
};

/** Something that is sold; the whole card is the button. The component that fills it extends `OfferCard`. */
export const OfferCard = ({ size = [214, 182], children, nodeSlot, ...place }: CardProperties) => {
  const [width, height] = size;
  // Half extents, since (0, 0) is the middle of the card. `top - n` counts down from the upper
  // edge and `n - top` up from the lower one. At the usual height `top` is 91, so the plate of 42
  // lies at 23 - 91 = -68 and reaches from -89 to -47, 2 above the lower edge.
  const [right, top] = [width / 2, height / 2];
  return (
    <node {...place} size={size} slot={nodeSlot}>
      <UIButton slot={offer.btn} />
      <Picture name="frame" frame="texture/ui/shop/bg_sc_000" size={size} slot={offer.frame} />
      <Picture
        name="light"
        frame="lamp-glow"
        size={[width * 0.8, height * 0.8]}
        y={8}
        opacity={120}
        nodeSlot={offer.light}
      />
      <PathPicture name="icon" size={[78, 78]} y={14} slot={offer.icon} />
      <Text name="name" look="heading" color="name" y={top - 20} maxWidth={width - 20} slot={offer.nameLab} />
      <Text name="limit" look="fieldSmall" y={54 - top} maxWidth={width - 16} slot={offer.limitLab} />
      <Discount x={right - 34} y={top - 48} nodeSlot={offer.discount} slot={offer.discountLab} />
      <CornerTag text="热卖" size={[56, 24]} x={24 - right} y={top - 46} nodeSlot={offer.hot} />
      <Picture name="plate" frame="price-plate" size={[width - 4, 42]} y={23 - top}>
        <node name="price" size={[width - 4, 42]}>
          <AssetComp slot={offer.price} />
          <node name="content" size={[0, 42]}>
            <Layout kind="row" gapX={9} resize="container" />
            <AmountIcon size={28} />
            <Text name="amount" look="itemName" color={0xffe9b5} slot={asset.labNum} />
          </node>
        </node>
        <node name="free" size={[0, 42]} slot={offer.free}>
          <Layout kind="row" gapX={6} resize="container" />
          <Picture name="ad" frame="func-ad" size={[28, 28]} nodeSlot={offer.ad} />
          <Text text="免费" look="itemName" color={0x9dffb0} />
        </node>
      </Picture>
      <OldPrice x={right - 36} y={23 - top} labelSlot={offer.oldLab} strokeSlot={offer.stroke} />
      <Dark size={size} slot={offer.shade} />
      <Stamp text="已售罄" nodeSlot={offer.soldOut} />
      <node name="lock" slot={offer.lock}>
        <Picture frame="mark-lock" size={[34, 37]} y={14} />
        <Rich look="field" color="name" y={-22} maxWidth={width - 16} align="center" slot={offer.lockLab} />
      </node>
      <Picture name="dot" frame="red-dot" x={right - 4} y={top - 4} nodeSlot={offer.dot} />
      {children}
    </node>
  );
};

/**
 * Shared by the frame and the sold-out shade so that they match. The offsets in the card are plain
 * numbers chosen for these half extents of 183 and 125; they don't follow when the size is
 * changed.
 */
const GIFT = [366, 250] as const;

/** A bundle with a picture and a price on its button: `this.gift.show({ name, picture, items, price })`. */
export const GiftCard = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<GiftCardCom> | undefined }) => (
  <Picture frame="panel-card" size={GIFT} {...place} nodeSlot={nodeSlot} slot={gift.frame}>
    <GiftCardCom slot={slot} />
    <Picture frame="lamp-glow" size={[200, 190]} x={-99} y={26} opacity={170} />
    <PathPicture name="picture" size={[122, 122]} x={-103} y={24} slot={gift.picture} />
    <Text look="itemName" color="heading" x={-27} y={93} anchor={[0, 0.5]} maxWidth={196} slot={gift.nameLab} />
    <Text look="small" color="note" x={-27} y={63} anchor={[0, 0.5]} maxWidth={196} slot={gift.limitLab} />
    <ItemCells size={[198, 62]} gap={6} align={0} x={72} y={12} slot={gift.items} />
    <Discount x={-147} y={101} nodeSlot={gift.discount} slot={gift.discountLab} />
    <Picture name="badge" frame="badge-plate" size={[150, 30]} x={-99} y={-50} nodeSlot={gift.badge}>
      <PathPicture name="icon" size={[36, 36]} x={-58} y={2} slot={gift.badgeIcon} />
      <Text look="tiny" color="level" x={14} maxWidth={106} slot={gift.badgeLab} />
    </Picture>
    <node name="old" x={-99} y={-89} slot={gift.old}>
      <Text text="原价" look="small" color="note" x={-34} />
      <PathPicture name="currency" size={[20, 20]} slot={gift.oldCurrency} />
      <OldPrice x={32} labelSlot={gift.oldLab} strokeSlot={gift.stroke} />
    </node>
    <node name="button" size={[190, 52]} x={71} y={-87}>
      <Sprite slot={gift.btnFace} />
      <UIButton slot={gift.btn} />
      <PathPicture name="currency" size={[30, 30]} slot={gift.currency} />
      <Text look="itemName" color="name" y={2} slot={gift.btnLab} />
      <Picture name="dot" frame="red-dot" x={90} y={20} nodeSlot={gift.dot} />
    </node>
    <node name="soldOut" slot={gift.soldOut}>
      <Dark size={GIFT} />
      <Stamp text="已售罄" x={74} y={-50} />
    </node>
  </Picture>
);

/**
 * Defaults build on each other: `wordsAt` is worked out from `startsWithCells`, `cells` and
 * `cellSize`, so these must stay before it in the parameter list.
 */
type TierProperties = Omit<CardProperties, 'size'> & {
  /**
   * Has no default, because the words are placed from the left edge, the buttons from the right
   * one, and the progress bar at a fifth of the height below the middle.
   */
  readonly size: readonly [width: number, height: number];
  /** For how many things there is room. */
  readonly cells?: number;
  /**
   * Each cell is counted with a gap of 8. Three of 66 take 3 × 74 = 222, and with cells first the
   * words then begin at 222 + 14 = 236 from the left edge.
   */
  readonly cellSize?: number;
  /** The things come first, then the words. */
  readonly startsWithCells?: boolean;
  /** Where the words begin, and how much room they have. */
  readonly wordsAt?: number;
  /**
   * Also the length of the progress bar, and what pushes the cells to the right. The title is not
   * held to it, and with `startsWithCells` it has no effect.
   */
  readonly wordsWidth?: number;
  /** The count stands over the end of the bar, where its colours can be read. */
  readonly countsAbove?: boolean;
  /**
   * For the button that collects the reward; the one that leads elsewhere has a fixed label.
   */
  readonly getLabel?: string;
  readonly getKind?: 'gold' | 'plain';
  /**
   * Holds for both buttons, and through their shared position it also moves the "已领取" text and the
   * red dot.
   */
  readonly buttonSize?: readonly [width: number, height: number];
};

/** A step of an offer, a task, or a reward for having done something once. Its component extends `TierRow`. */
export const TierRow = ({
  size,
  cells = 3,
  cellSize = 66,
  startsWithCells = false,
  wordsAt = startsWithCells ? cells * (cellSize + 8) + 14 : 28,
  wordsWidth = 210,
  countsAbove = false,
  getLabel = '领取',
  getKind = 'gold',
  buttonSize = [140, 54],
  children,
  nodeSlot,
  ...place
}: TierProperties) => {
  const [width, height] = size;
  // From a distance off the left edge to a position from the middle: in a row 700 wide, 28 becomes
  // 28 - 350 = -322.
  const left = wordsAt - width / 2;
  // Left edge of the first cell. Cells that come first begin 10 inside the row; otherwise they
  // follow 16 after the words, in a row of 700 at -322 + 210 + 16 = -96.
  const firstCell = startsWithCells ? 10 - width / 2 : left + wordsWidth + 16;
  // The last cell needs no gap after it, hence the 8 taken off: 3 × 74 - 8 = 214. The list is
  // placed by its middle, so half of this is added to `firstCell`; from -96 it reaches to 118.
  const room = cells * (cellSize + 8) - 8;
  // Both buttons get the same place, 14 inside the right edge, and the taken text is centred there
  // too. In a row of 700 the middle is (700 - 140) / 2 - 14 = 266, so the button begins at 196;
  // the cells have to end before that.
  const button = { size: buttonSize, x: (width - buttonSize[0]) / 2 - 14 } as const;
  // Sits 5 inside the upper right corner of the button, at (65, 22) for 140 × 54. It is a child of
  // the collecting button and moves with it.
  const dot = <Picture name="dot" frame="red-dot" x={buttonSize[0] / 2 - 5} y={buttonSize[1] / 2 - 5} />;
  return (
    <node {...place} size={size} slot={nodeSlot}>
      <node name="face" size={size}>
        <Sprite picture="ui/common/common/row" slot={tier.face} />
      </node>
      <Rich name="title" look="tab" color="name" x={left} anchor={[0, 0.5]} slot={tier.titleLab} />
      {startsWithCells ? null : (
        <node name="progress" x={left + wordsWidth / 2} y={-height * 0.2} slot={tier.progress}>
          <Bar color="blue" width={wordsWidth} slot={tier.bar} barSlot={tier.barFace} />
          <Rich
            look="small"
            outline="black"
            color="name"
            {...(countsAbove ? { x: wordsWidth / 2, y: 37, anchor: [1, 0.5] } : { align: 'center' })}
            slot={tier.countLab}
          />
        </node>
      )}
      <ItemCells size={[room, cellSize]} align={0} x={firstCell + room / 2} slot={tier.items} />
      <Button name="get" kind={getKind} label={getLabel} {...button} slot={tier.btnGet}>
        {dot}
      </Button>
      {startsWithCells ? null : <Button name="go" label="前往" {...button} slot={tier.btnGo} />}
      <Text text="已领取" color={startsWithCells ? 'gain' : 'note'} x={button.x} nodeSlot={tier.taken} />
      {children}
    </node>
  );
};

/** One thing of a free or a paid share: `this.paid.show(item, 'locked')`. */
export const ShareCell = ({
  size = 72,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly size?: number; readonly slot?: SlotsOf<ShareCellCom> | undefined }) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <ShareCellCom slot={slot} />
    <Picture name="light" frame="lamp-glow" size={[size * 1.9, size * 1.9]} nodeSlot={share.light} />
    <ItemCell size={size} slot={share.item} />
    <Picture name="lock" frame="mark-lock" size={[22, 24]} x={size * 0.34} y={size * 0.34} nodeSlot={share.lock} />
  </node>
);

/** A box that waits is larger, and shakes now and then. */
const MOVEMENTS: readonly AnimationClip[] = [
  {
    name: 'hops',
    seconds: 1.6,
    repeats: true,
    tracks: {
      '': {
        y: [
          [0, 60, 'sineOut'],
          [0.18, 68, 'sineIn'],
          [0.36, 60],
        ],
        angle: [
          [0, 0],
          [0.1, -7],
          [0.2, 7],
          [0.3, -4],
          [0.4, 0],
        ],
        scale: [
          [0, 1.24],
          [0.18, 1.32],
          [0.4, 1.24],
        ],
      },
    },
  },
  { name: 'rests', seconds: 0, tracks: { '': { y: [[0, 60]], angle: [[0, 0]], scale: [[0, 1]] } } },
];

/**
 * One box, made once and passed to the track as its `mark`. The animation is on `stand`, so
 * picture and button hop together, while light, tick, dot, star and count stay still. Both clips
 * set y to 60, the height of `stand`; if that changes, the clips must change with it or the box
 * will jump when one starts. Nothing plays on load, so the clip has to be started through
 * `mark.movement`.
 */
const milestone = prefab(
  <node name="milestone">
    <MilestoneMark />
    <Light size={190} y={60} slot={mark.light} />
    <node name="stand" y={60}>
      <Animation clips={MOVEMENTS} playsOnLoad={false} slot={mark.movement} />
      <node name="box" size={[68, 68]}>
        <Sprite slot={mark.box} />
        <UIButton slot={mark.button} />
      </node>
    </node>
    <Picture name="tick" frame="mark-check" size={[30, 25]} x={30} y={44} nodeSlot={mark.tick} />
    <Picture name="dot" frame="red-dot" x={38} y={96} nodeSlot={mark.dot} />
    <node name="star" size={[34, 33]}>
      <Sprite slot={mark.star} />
    </node>
    <Text name="count" look="field" y={-28} slot={mark.label} />
  </node>,
);

/**
 * The room the track takes in a layout. The masked view is 40 higher and is raised by (190 - 150)
 * / 2 = 20, so both share the lower edge at -75 and all the extra lies above, up to 115. Without
 * it the mask would cut off the light over the boxes.
 */
const HEIGHT = 150;
/** Light reaches beyond the upper edge. */
const VIEW = 190;

/**
 * Boxes over a bar that scrolls if it is longer than the room: `this.boxes.show([{ goal: 4000, state: 'due' }], 5000)`.
 */
export const Milestones = ({
  width,
  step = 119,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Width of what can be seen, and the first width of content and bar. The content is anchored at
   * its left end, at -width / 2, so a longer track grows to the right and its beginning stays in
   * view.
   */
  readonly width: number;
  /** From box to box. */
  readonly step?: number;
  /**
   * Gives the caller the component whose `show` fills the track. The scroll view beside it is not
   * handed out; it is tied to the component through `miles.track`.
   */
  readonly slot?: SlotsOf<MilestonesCom> | undefined;
}) => (
  <node {...place} size={[width, HEIGHT]} slot={nodeSlot}>
    <ScrollView horizontal vertical={false} slot={miles.track} />
    <MilestonesCom mark={milestone} step={step} slot={slot} />
    <node name="view" size={[width, VIEW]} y={(VIEW - HEIGHT) / 2}>
      <Mask />
      <node name="content" size={[width, VIEW]} anchor={[0, 0.5]} x={-width / 2} slot={scroll.content}>
        <node name="strip" y={-53} slot={miles.strip}>
          <Bar color="gold" width={width} slot={miles.bar} />
        </node>
      </node>
    </node>
  </node>
);
