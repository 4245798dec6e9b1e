import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { CollectionStarCell } from '#src/game/modules/commonComp/growth/CollectionStarCell';
import { GrowthAction } from '#src/game/modules/commonComp/growth/GrowthAction';
import { LevelView } from '#src/game/modules/commonComp/growth/LevelView';
import { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { PriceCell } from '#src/game/modules/commonComp/prices/PriceCell';
import { AmountIcon } from './amounts';
import { Picture, type Place, Text } from './basics';
import { PathPicture } from './items';
import { kit } from './looks';
import { Heading } from './panels';
import { Rich } from './texts';

const star = slots(CollectionStarCell);
const level = slots(LevelView);
const price = slots(PriceCell);
const action = slots(GrowthAction);

/** Five stars in the colour of their tier: `this.stars.UpdateStar(7)`. */
export const Stars = ({
  size = 25,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly size?: number; readonly slot?: SlotsOf<CollectionStarCell> | undefined }) => (
  <node {...place} size={[size * 4.8, size]} slot={nodeSlot}>
    <CollectionStarCell slot={slot} />
    <node name="stars" size={[size * 4.8, size]} slot={star.starNode}>
      <Layout kind="row" resize="container" gapX={-size * 0.06} />
      {[0, 1, 2, 3, 4].map(() => (
        <PathPicture size={[size, size]} />
      ))}
    </node>
  </node>
);

type StepProperties = Omit<Place, 'size'> & {
  /** 32 in a head, 46 where the level itself is the news. */
  readonly size?: number;
  readonly slot?: SlotsOf<LevelView> | undefined;
  readonly children?: Children;
};

/** A level now and after the next step: `this.level.setLevel(7, true)`. */
export const LevelStep = ({ size = 32, slot, nodeSlot, children, ...place }: StepProperties) => {
  const style = { size, outline: [2, 0x151517] } as const;
  return (
    <node {...place} slot={nodeSlot}>
      <LevelView slot={slot} />
      <node name="now" x={-size * 0.95} anchor={[1, 0.5]} color={0xffffff}>
        <Label style={style} slot={level.now} />
      </node>
      <node name="growth" slot={level.growth}>
        <GrowthArrow size={size} nodeSlot={level.arrow} />
        <node name="next" x={size * 0.95} anchor={[0, 0.5]} color={0x30e57c}>
          <Label style={style} slot={level.next} />
        </node>
      </node>
      {children}
    </node>
  );
};

/** What was turns into what will be. */
export const GrowthArrow = ({ size = 24, ...place }: Omit<Place, 'size'> & { readonly size?: number }) => (
  <Picture name="arrow" frame="arrow-better" size={[size, size * 1.08]} angle={-90} {...place} />
);

/** Lies around what grows or arrives, and strikes it: `this.flash.play()`. Its size is the thing's. */
export const Struck = ({
  size,
  slot,
  nodeSlot,
  children,
  ...place
}: Omit<Place, 'size'> & {
  readonly size: number;
  readonly slot?: SlotsOf<Flash> | undefined;
  readonly children?: Children;
}) => (
  <node name="struck" size={[size, size]} {...place} slot={nodeSlot}>
    <Flash slot={slot} />
    {children}
  </node>
);

/** One thing of a price: cell, name, and how many there are of how many. */
export const Price = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<PriceCell> | undefined }) => (
  <node {...place} size={[189, 60]} slot={nodeSlot}>
    <PriceCell slot={slot} />
    <AmountIcon tells size={50} x={-64} />
    <Rich name="name" look="body" x={-24} y={14} anchor={[0, 0.5]} slot={price.nameLab} />
    <Rich
      name="count"
      look="body"
      outline="black"
      color="name"
      x={-24}
      y={-14}
      anchor={[0, 0.5]}
      slot={price.countLab}
    />
  </node>
);

type ActionProperties = Omit<Place, 'size'> & {
  readonly label: string;
  /** Of the panel's content. */
  readonly width?: number;
  /** Two or more stand above the button. It takes the whole width, unless one price is beside it. */
  readonly prices?: 0 | 1 | 2 | 3;
  /** The left half is for another button, and the price stands above both. */
  readonly isHalf?: boolean;
  /** The part of the price after those stands on the button itself. */
  readonly isPriced?: boolean;
  /** Over the prices, as long as there are any. */
  readonly caption?: string;
  /** By it a guide finds the button. */
  readonly buttonName?: string;
  readonly slot?: SlotsOf<GrowthAction> | undefined;
};

/** The lowest row of a panel on which something grows: `this.action.setCosts(costs)`, `setCondition`, `setDone`. */
export const ActionRow = ({
  label,
  width = 404,
  prices = 1,
  isHalf,
  isPriced,
  caption,
  buttonName = 'button',
  slot,
  nodeSlot,
  ...place
}: ActionProperties) => {
  const isAbove = prices > 1 || isHalf;
  const buttonWidth = isHalf ? width / 2 - 10 : prices === 1 ? 200 : width;
  const right = (width - buttonWidth) / 2;
  const step = prices === 3 ? 135 : 216;
  return (
    <node {...place} size={[width, isAbove ? 136 : 60]} slot={nodeSlot}>
      <GrowthAction slot={slot} />
      <node name="offer" slot={action.offer}>
        {caption ? <Heading text={caption} width={260} x={-width / 2} y={isAbove ? 134 : 58} /> : null}
        {Array.from({ length: prices }, (_, i) => (
          <Price x={94 - width / 2 + i * step} y={isAbove ? 78 : 0} slot={action.prices[i]} />
        ))}
        <node name={buttonName} size={[buttonWidth, 56]} x={right}>
          <Sprite picture={kit('button-gold')} slot={action.btnFace} />
          <UIButton slot={action.btn} />
          <node name="label" x={isPriced ? -48 : 0} y={2} color={0xffffff}>
            <Label string={label} style={{ size: 24, outline: [2, 0x6b2c0b] }} slot={action.btnLabel} />
          </node>
          {isPriced ? (
            <node name="price" x={4} y={1}>
              <PriceCell slot={action.ownPrice} />
              <PathPicture name="icon" size={[30, 30]} slot={price.assetIcon} />
              <Text name="count" look="price" color="name" x={18} anchor={[0, 0.5]} maxWidth={68} slot={price.labNum} />
            </node>
          ) : null}
          <Picture frame="red-dot" x={buttonWidth / 2 - 4} y={24} active={false} nodeSlot={action.dot} />
        </node>
      </node>
      <Condition width={width} active={false} nodeSlot={action.condition} slot={action.conditionLab} />
      <Picture
        name="done"
        frame="toast"
        size={[isHalf ? buttonWidth : width * 0.76, 44]}
        x={isHalf ? right : 0}
        active={false}
        nodeSlot={action.done}
      >
        <Text look="title" color="name" slot={action.doneLab} />
      </Picture>
    </node>
  );
};

/** A condition that isn't met, in place of a button. */
export const Condition = ({
  width = 404,
  text = '',
  slot,
  ...place
}: Omit<Place, 'size'> & {
  readonly width?: number;
  readonly text?: string;
  readonly slot?: SlotsOf<RichTextEx> | undefined;
}) => (
  <Picture name="condition" frame="panel-well" size={[width, 52]} {...place}>
    <Picture frame="mark-lock" size={[24, 26]} x={28 - width / 2} />
    <Rich
      text={text}
      look="small"
      outline="black"
      x={50 - width / 2}
      anchor={[0, 0.5]}
      maxWidth={width - 60}
      slot={slot}
    />
  </Picture>
);

type SocketProperties = Omit<Place, 'size'> & {
  /** Of the ring. */
  readonly size?: number;
  readonly slot?: SlotsOf<UIButton> | undefined;
  readonly iconSlot?: Parameters<typeof PathPicture>[0]['slot'];
  /** Light behind the one that is chosen or can take something. */
  readonly litSlot?: Place['nodeSlot'];
  readonly lockSlot?: Place['nodeSlot'];
  /** Its face, and the ring around it. */
  readonly groundSlots?: readonly [face: Place['nodeSlot'], ring: Place['nodeSlot']];
  readonly textSlot?: SlotsOf<Label> | undefined;
  readonly children?: Children;
};

/** A round place for something that is set into another thing, or learned: node of a tree, hole of a relic, talent. */
export const Socket = ({
  size = 100,
  slot,
  iconSlot,
  litSlot,
  lockSlot,
  groundSlots: [faceSlot, ringSlot] = [undefined, undefined],
  textSlot,
  children,
  nodeSlot,
  ...place
}: SocketProperties) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <UIButton slot={slot} />
    <Picture name="lit" frame="skill-ready" size={[size * 1.34, size * 1.34]} active={false} nodeSlot={litSlot} />
    <Picture name="face" frame="skill-face" size={[size * 0.9, size * 0.9]} nodeSlot={faceSlot} />
    <PathPicture name="icon" size={[size * 0.66, size * 0.66]} slot={iconSlot} />
    <Picture name="ring" frame="skill-ring" size={[size, size]} nodeSlot={ringSlot} />
    <Picture name="lock" frame="mark-lock" size={[size * 0.3, size * 0.33]} active={false} nodeSlot={lockSlot} />
    {textSlot ? (
      <Picture name="plate" frame="badge-plate" size={[size * 0.6 + 4, 24]} y={-size * 0.44}>
        <Text look="small" color="name" maxWidth={size * 0.6} slot={textSlot} />
      </Picture>
    ) : null}
    {children}
  </node>
);

/** Light from a thing to what is set into it, or from materials to what they become. */
export const Beam = ({ length, ...place }: Omit<Place, 'size'> & { readonly length: number }) => (
  <Picture name="beam" frame="merge-line" size={[length / 2, 14]} opacity={222} {...place} />
);

/** Between the nodes of a tree. `litSlot` shows that the way is open. */
export const Link = ({
  length,
  litSlot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly length: number; readonly litSlot?: Place['nodeSlot'] }) => (
  <Picture name="link" frame="bar-exp-track" size={[length, 8]} {...place} nodeSlot={nodeSlot}>
    <Picture name="lit" frame="bar-exp" size={[length, 8]} active={false} nodeSlot={litSlot} />
  </Picture>
);
