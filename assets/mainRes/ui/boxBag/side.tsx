/*
 * Supplies the shared parts of the side dungeons: the entry window, its dice, the advice on
 * automatic looting, and the clock, exit and card lines of the fights. A prefab passes in the
 * slots of its own view, and each part binds just the fields that its slot type picks, so views of
 * different classes can use the same part. The parts only place and bind nodes. Several of them
 * lie on the same spot, and the components behind the slots must switch between them.
 */
import { Button, Clock, Dialog, FILL, Panel, PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { FadeShade } from '#src/game/component/pictures/FadeShade';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { AutoLootAdvice as AdviceCom } from '#src/game/modules/boxBag/view/side/AutoLootAdvice';
import type { DiceEntryView } from '#src/game/modules/boxBag/view/side/DiceEntryView';
import { Die as DieCom, hasPip } from '#src/game/modules/boxBag/view/side/Die';
import type { SideEntryView } from '#src/game/modules/boxBag/view/side/SideEntryView';
import type { SideFightCom } from '#src/game/modules/boxBag/view/side/SideFightCom';

// Side dungeons: the window in which they are offered, its dice, and the panels of their fights.

const die = slots(DieCom);
/**
 * The components Die and AutoLootAdvice are imported under other names because the parts built
 * here bear the same ones.
 */
const advice = slots(AdviceCom);
/**
 * The first number says which point of a text lies at its x: LEFT lets it grow to the right from
 * there, RIGHT to the left. Fight panels import them from here.
 */
const LEFT = [0, 0.5] as const;
const RIGHT = [1, 0.5] as const;

/** Pips of a die 104 wide. */
const PIPS = [
  [-27, 27],
  [27, 27],
  [27, -27],
  [-27, -27],
  [-27, 0],
  [27, 0],
  [0, 0],
] as const;
/**
 * All seven pips are always in the tree, and hasPip only decides which are active at first. It
 * gets the index into PIPS, as die.pips does, so the order of that table must not change on its
 * own.
 */
const Die = ({
  size,
  number,
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & {
  /**
   * Side of the die as shown. Everything is drawn for 104 and then scaled: 124 gives about 1.19,
   * which puts a pip at 27 about 32 from the middle.
   */
  readonly size: number;
  readonly number: number;
  /**
   * May be left out. The die then still shows its number, since that is settled while the tree is
   * built.
   */
  readonly slot?: SlotsOf<DieCom>;
}) => (
  <node name="die" {...place} scale={size / 104}>
    <DieCom slot={slot} />
    <Picture frame="panel-paper" size={[104, 104]} />
    {PIPS.map(([x, y], i) => (
      <Picture
        name={`pip${i}`}
        frame="skill-shade"
        size={[23, 23]}
        x={x}
        y={y}
        active={hasPip(number, i)}
        nodeSlot={die.pips[i]}
      />
    ))}
  </node>
);

/** Where the dice lie before they are thrown, and where they fall. */
export const DICE = { x: 288, y: 94 } as const;
/**
 * Offsets grow with the size: at 124 the middles lie 2 * 0.58 * 124, about 144, apart, which
 * leaves room for the tilt of both dice. The nodeSlot is bound to the node around the two, so they
 * move or hide as one, while faces reach the single dice. Without faces they show 5 and 4.
 */
export const Dice = ({
  faces = [],
  size = 124,
  ...place
}: Omit<Place, 'size'> & { readonly faces?: readonly SlotsOf<DieCom>[]; readonly size?: number }) => (
  <node name="dice" {...place} slot={place.nodeSlot}>
    <Die number={5} size={size} x={-0.58 * size} y={0.03 * size} angle={7} slot={faces[0]} />
    <Die number={4} size={size} x={0.58 * size} y={-0.03 * size} angle={-10} slot={faces[1]} />
  </node>
);

/**
 * Only the four fields that the window binds itself. What a certain dungeon adds is bound by its
 * own prefab, in heading, figures or children.
 */
type Entry = Slots<Pick<SideEntryView, 'land' | 'levelLab' | 'time' | 'goBtn'>>;
/**
 * Size of both the mask and the picture under it. The shades are fitted to it by hand: 185 + 75 =
 * 260 and -205 - 55 = -260 are its upper and lower edge, so another height needs other values
 * there.
 */
const LAND = [560, 520] as const;

/** Its component comes first. */
export const SideEntry = ({
  name,
  $,
  component,
  heading,
  figures,
  children,
}: {
  readonly name: string;
  readonly $: Entry;
  /**
   * The view whose slots are given as $. It sits directly on the root node, ahead of the Widget
   * and the dialog.
   */
  readonly component: Children;
  /** Who or what waits there. */
  readonly heading: Children;
  /**
   * They stand inside the masked land, after the shades and before the heading. Their positions
   * count from the middle of the land, not from that of the window.
   */
  readonly figures?: Children;
  /**
   * These belong to the dialog and not to the land, so their positions count from the middle of
   * the window. The free half at the right is centred near x = 289.
   */
  readonly children?: Children;
}) => (
  <node name={name} size={[1366, 768]}>
    {component}
    <Widget margins={FILL} />
    <Dialog title="奇遇副本" size={[1098, 598]} closes>
      <node name="land" size={LAND} x={-253} y={-24}>
        <Mask />
        <node name="picture" size={LAND}>
          <Sprite />
          <ResSprite sizeType={ResSpriteSize.COVER} slot={$.land} />
        </node>
        <node name="above" size={[560, 150]} y={185} opacity={190}>
          <FadeShade darkSide="top" />
        </node>
        <node name="below" size={[560, 110]} y={-205} opacity={150}>
          <FadeShade darkSide="bottom" />
        </node>
        {figures}
        {heading}
        <Text look="field" color="level" x={-255} y={186} anchor={LEFT} slot={$.levelLab} />
        <Panel kind="hud" size={[136, 44]} x={204} y={222}>
          <Picture frame="image/large/hourglass" size={[34, 34]} x={-44} />
          <Clock x={58} color="gain" slot={$.time} />
        </Panel>
      </node>
      {children}
      <Button name="go" kind="gold" label="前往挑战" size={[460, 64]} x={289} y={-227} slot={$.goBtn} />
    </Dialog>
  </node>
);

/**
 * The roll button has the same place and size as the go button of SideEntry, and the rate lies
 * over the dice. Nothing here hides one for the other, so that is up to the view that owns these
 * slots.
 */
type Thrown = Slots<Pick<DiceEntryView, 'dice' | 'rollBtn' | 'rate' | 'advice'>>;
/** The right side of the window: first two dice, then what they have said. */
export const DiceSide = ({ $ }: { readonly $: Thrown }) => (
  <node name="diceSide">
    <Text text="掉落倍率" look="heading" color="heading" x={289} y={203} />
    <Picture frame="lamp-rays" size={[400, 400]} x={DICE.x} y={DICE.y - 10} opacity={120} />
    <Dice {...DICE} nodeSlot={$.dice} />
    <PathPicture name="rate" size={[340, 200]} x={DICE.x} y={DICE.y - 34} slot={$.rate} />
    <Button name="roll" kind="gold" label="掷骰子" size={[460, 64]} x={289} y={-227} slot={$.rollBtn}>
      <Picture frame="func-dice" size={[38, 38]} x={-200} y={2} />
    </Button>
    <AutoLootAdvice y={-336} slot={$.advice} />
  </node>
);

/**
 * The component sits on the outer node and the panel has a slot of its own, so the panel can be
 * hidden without switching off the node that carries the component. The hint has its own node for
 * the same reason. In DiceSide the middle is at y = -336, so the panel starts at -311, 12 below
 * the edge of the 598 high dialog.
 */
export const AutoLootAdvice = ({
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & { readonly slot: SlotsOf<AdviceCom> }) => (
  <node name="advice" {...place}>
    <AdviceCom slot={slot} />
    <Panel kind="hud" size={[560, 50]} nodeSlot={advice.panel}>
      <Picture frame="func-gift" size={[30, 30]} x={-254} />
      <Text text="自动拾取" look="body" color="name" x={-228} anchor={LEFT} />
      <Text text="未激活" look="body" color="note" x={-136} anchor={LEFT} />
      <node name="hint" slot={advice.hint}>
        <Rich text="推荐激活<color=#eed757>自动拾取</color>" color="name" x={-38} anchor={LEFT} />
      </node>
      <Button label="前往" size={[88, 38]} x={226} slot={advice.btn} />
    </Panel>
  </node>
);

/**
 * FightClock binds clock and time, SideFightFrame the other three. Here clock and closing are the
 * nodes around the two times, so a time vanishes together with its hourglass or panel. Where a
 * fight does not close, an empty node takes the place of the panel, and closing and closingTime
 * are bound to nothing.
 */
type Fight = Slots<Pick<SideFightCom, 'clock' | 'time' | 'closing' | 'closingTime' | 'quitBtn'>>;
/** At the right end of the line that says what is fought. */
export const FightClock = ({ $, ...place }: { readonly $: Fight; readonly x: number; readonly y?: number }) => (
  <node name="clock" {...place} slot={$.clock}>
    <Picture frame="image/large/hourglass" size={[28, 28]} x={-78} />
    <Clock slot={$.time} />
  </node>
);

/** What all fights have below that line: the way out, and when it closes. */
export const SideFightFrame = ({ $, closes = true }: { readonly $: Fight; readonly closes?: boolean }) => [
  closes ? (
    <Panel kind="hud" size={[420, 46]} nodeSlot={$.closing}>
      <StandsOnTop place={TopPlace.Closing} />
      <Widget margins={{ centerX: 0, top: 12 }} />
      <Clock x={190} slot={$.closingTime} />
    </Panel>
  ) : (
    <node />
  ),
  <node name="quit" size={[112, 46]}>
    <Widget margins={{ right: 190, top: 14 }} />
    <Button label="退出" size={[112, 46]} slot={$.quitBtn} />
  </node>,
];

/** A line of the card at the left: its name, and what stands behind it. */
export const CardLine = ({
  text,
  y,
  children,
}: {
  readonly text: string;
  readonly y: number;
  /**
   * They choose their own x, as only the label is placed here, starting at -110. The values of the
   * material fight stand at 40.
   */
  readonly children: Children;
}) => (
  <node name="line" y={y}>
    <Text text={text} look="field" color="body" x={-110} anchor={LEFT} />
    {children}
  </node>
);
export { LEFT, RIGHT };
