/*
 * Builds the parts that tell of a run or a fight: its card with rules, its waves, its ending, its
 * worth, its owner, its price and the balance of two sides. `RunCard`, `WaveTrack`, `OwnerBand`
 * and `SplitBar` each hold a component that the caller reaches through `slot`, while the slot sets
 * below tie the inner nodes to the fields of that component. `Sum` has no component of its own and
 * hands its labels straight to the caller. Later siblings lie over earlier ones, and several parts
 * rely on that order.
 */
import type { Label } from '#src/engine/components/Label';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import type { UIButton } from '#src/game/component/buttons/UIButton';
import { FadeShade } from '#src/game/component/pictures/FadeShade';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import { EndingWord } from '#src/game/modules/commonComp/fights/EndingWord';
import { OwnerBand as OwnerBandCom } from '#src/game/modules/commonComp/fights/OwnerBand';
import { SplitBar as SplitBarCom } from '#src/game/modules/commonComp/fights/SplitBar';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { BoxBagDescNode } from '#src/game/modules/commonComp/runs/BoxBagDescNode';
import { RunCard as RunCardCom } from '#src/game/modules/commonComp/runs/RunCard';
import { WaveTrack as WaveTrackCom } from '#src/game/modules/commonComp/runs/WaveTrack';
import { FillWindow } from '#src/manager/views/FillWindow';
import { AmountIcon } from './amounts';
import { GoOn, Picture, type Place, Text } from './basics';
import { Button } from './buttons';
import { PathPicture } from './items';
import { Panel } from './panels';
import { Rich } from './texts';

/**
 * Ties the amount to the `AssetComp` beside it; the caller's `costSlot` takes the component
 * itself.
 */
const asset = slots(AssetComp);
/**
 * The icon is 26 wide around x = 13, so it fills 0 to 26, and the text starts at 34 with a gap of
 * 8.
 */
const rule = slots(BoxBagDescNode);
/**
 * All y values count from the upper edge of the card, which is why `RunCard` takes no `anchor`:
 * another one would shift its texts. The rules begin at -62, the lower edge of the panel, and hang
 * below it. The name may run from -110 to 50, which leaves 60 for the note that ends at 110.
 */
const run = slots(RunCardCom);
/**
 * Four pips are built whatever the number of waves, and neither they nor the marker get an x here,
 * so their places must come from the component. `pips`, `grounds` and `labels` run in step: index
 * 0 of each belongs to the node `wave1`.
 */
const waves = slots(WaveTrackCom);
/**
 * Only the left side is a progress bar. The right colour is a full picture beneath it, seen
 * wherever the left bar does not reach.
 */
const split = slots(SplitBarCom);
/**
 * Band and flag are sprites without a picture in the tree; they show something only once one is
 * set through these slots.
 */
const band = slots(OwnerBandCom);
/**
 * `rays` is filled only in a won ending, since the lost one has no such node. `word` takes the
 * node of the title, while `titleSlot` takes its sprite.
 */
const ending = slots(EndingWord);

/** What holds on a level, from its left end. Lists of them have a step of 32. */
const ruleLine = prefab(
  <node name="rule">
    <BoxBagDescNode />
    <PathPicture name="icon" size={[26, 26]} x={13} slot={rule.icon} />
    <Rich name="desc" look="field" color="name" x={34} anchor={[0, 0.5]} slot={rule.descLab} />
  </node>,
);

/** What a run is about, where the tasks stand outside: `this.card.show(name, note, rules)`. Its place is its upper edge. */
export const RunCard = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size' | 'anchor'> & { readonly slot?: SlotsOf<RunCardCom> | undefined }) => (
  <Panel kind="hud" size={[248, 62]} anchor={[0.5, 1]} {...place} nodeSlot={nodeSlot}>
    <RunCardCom rule={ruleLine} slot={slot} />
    <Text look="itemName" color="name" x={-110} y={-27} anchor={[0, 0.5]} maxWidth={160} slot={run.nameLab} />
    <Text look="fieldSmall" color="level" x={110} y={-27} anchor={[1, 0.5]} slot={run.noteLab} />
    <node name="rules" x={-110} y={-62} slot={run.rules} />
  </Panel>
);

/** The waves of a run: `this.waves.show(2, 5)`. */
export const WaveTrack = ({
  width = 420,
  end = 'func-boss',
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Length of the way between the middles of start and end. With 420 they lie at -210 and 210, the
   * track behind is 428 long, and the ring at the end reaches 24 further, to 234.
   */
  readonly width?: number;
  /** What waits at the end. */
  readonly end?: string;
  /**
   * For the component with `show`; the outer node goes to `nodeSlot` instead.
   */
  readonly slot?: SlotsOf<WaveTrackCom> | undefined;
}) => (
  <node {...place} slot={nodeSlot}>
    <WaveTrackCom slot={slot} />
    <Picture frame="bar-track" size={[width + 8, 16]} />
    <node name="way" size={[width, 12]}>
      <ProgressBar slot={waves.bar} />
      <Picture name="bar" frame="bar-gold" size={[width, 12]} x={-width / 2} anchor={[0, 0.5]} />
    </node>
    <Picture frame="radio-on" size={[22, 22]} x={-width / 2} />
    {[0, 1, 2, 3].map((i) => (
      <node name={`wave${i + 1}`} slot={waves.pips[i]}>
        <Picture name="ground" frame="button-round-gold" size={[36, 36]} nodeSlot={waves.grounds[i]} />
        <Text look="field" slot={waves.labels[i]} />
      </node>
    ))}
    <Picture name="marker" frame="marker-lamp" size={[48, 48]} nodeSlot={waves.marker} />
    <node name="end" x={width / 2}>
      <Picture frame="skill-shade" size={[42, 42]} />
      <Picture frame="skill-ring" size={[48, 48]} />
      <Picture frame={end} size={[30, 30]} />
    </node>
  </node>
);

/** Who has lost lies in cold light. */
const COLD = 0x7fa8ff;

/**
 * Hero, land and title picture can be exchanged later through their slots. The rest of the mood is
 * fixed when the tree is built.
 */
type EndingProperties = {
  /**
   * Decides the tree itself, not a state that can be switched: the space for the hero with its
   * clip, the rays, the tints, the darkness of the shade (176 or 200) and the title picture, whose
   * path ends in 1 for a win and 2 for a loss. A screen for both results therefore needs two
   * trees.
   */
  readonly isWon: boolean;
  /**
   * The hero stands in the node `figure`, scaled by 2.5 after a win and by 2.3 after a loss.
   */
  readonly heroSlot?: SlotsOf<HeroCom> | undefined;
  /** Where it was. */
  readonly landSlot?: SlotsOf<ResSprite> | undefined;
  /** Where other words may end it. */
  readonly titleSlot?: SlotsOf<Sprite> | undefined;
  /**
   * Goes to the `GoOn` at x = 277, the middle between -43 and 597, so it stays centred under the
   * children. It comes after them and lies on top.
   */
  readonly hint?: string;
  /** What it has brought, from x = -43 to 597. */
  readonly children?: Children;
};

/** How a run or a fight has ended: the hero in his light, beside what he brought home. Fills the screen. */
export const Ending = ({ isWon, heroSlot, landSlot, titleSlot, hint, children }: EndingProperties) => (
  <node name="ending" size={[1366, 768]}>
    <EndingWord />
    <node name="land" size={[1366, 768]}>
      <FillWindow scales />
      <node name="picture" size={[1366, 768]} color={isWon ? 0xffffff : 0x8c93b0}>
        <Sprite />
        <ResSprite sizeType={ResSpriteSize.COVER} slot={landSlot} />
      </node>
    </node>
    <node name="shade" size={[1366, 768]} opacity={isWon ? 176 : 200}>
      <FillWindow />
      <Shade fillColor={isWon ? 0x0a0d1c : 0x06080e} />
    </node>
    <node name="window" size={[1366, 768]}>
      <FillWindow />
      <node name="fade" size={[806, 768]} opacity={235}>
        <Widget margins={{ right: 0, top: 0, bottom: 0 }} />
        <FadeShade darkSide="right" />
      </node>
    </node>
    <node name="stage" x={-353} y={-250}>
      {isWon ? (
        <HeroRoom left={326} top={630} bottom={130} clips={['idle2']} />
      ) : (
        <HeroRoom left={326} right={250} aside={60} clips={['die']} />
      )}
      {isWon ? <Picture frame="lamp-rays" size={[980, 980]} y={180} opacity={130} nodeSlot={ending.rays} /> : null}
      <Picture frame="lamp-glow" size={[620, 620]} y={isWon ? 180 : 60} opacity={120} tint={isWon ? 0xffffff : COLD} />
      <Picture frame="pedestal" size={[430, 129]} tint={isWon ? 0xffffff : COLD} />
      <node name="figure" scale={isWon ? 2.5 : 2.3}>
        <HeroCom slot={heroSlot} />
      </node>
    </node>
    <Picture
      name="title"
      frame={`ui/arena/arena/txt_jjc_00${isWon ? 1 : 2}`}
      size={[260, 134]}
      x={-353}
      y={268}
      slot={titleSlot}
      nodeSlot={ending.word}
    />
    {children}
    <GoOn text={hint} x={277} y={-356} />
  </node>
);

/**
 * The size is left out because the places inside are fixed for 560 by 120. The first two labels go
 * through one loop: index 0 stands at -220 with × after it, index 1 at -54 with =. The third is
 * the heading over the sum.
 */
type SumProperties = Omit<Place, 'size'> & {
  /** What is multiplied with what, and the name of the result. */
  readonly labels: readonly [base: string, rate: string, sum: string];
  /**
   * Nothing is multiplied here: whoever fills base, rate and sum must keep them in agreement.
   */
  readonly baseSlot?: SlotsOf<Label> | undefined;
  /**
   * Taken by the second turn of the loop, in the colour `gain`.
   */
  readonly rateSlot?: SlotsOf<Label> | undefined;
  /**
   * Grows to the right from x = 142, so a longer number never moves towards the icon, whose right
   * edge is at 132.
   */
  readonly sumSlot?: SlotsOf<Label> | undefined;
  /**
   * The icon has no path in the tree and gets it through this slot.
   */
  readonly iconSlot?: SlotsOf<ResSprite> | undefined;
};

/** What a run was worth: base × rate = sum. The sum is the news. */
export const Sum = ({ labels, baseSlot, rateSlot, sumSlot, iconSlot, nodeSlot, ...place }: SumProperties) => (
  <node {...place} size={[560, 120]} slot={nodeSlot}>
    {labels.slice(0, 2).map((label, i) => (
      <node x={i ? -54 : -220}>
        <Text text={label} look="small" color="note" y={28} />
        <Text look="amount" color={i ? 'gain' : 'name'} y={-8} slot={i ? rateSlot : baseSlot} />
        <Text text={i ? '=' : '×'} look="amount" color="note" x={82} y={-8} />
      </node>
    ))}
    <Picture frame="lamp-glow" size={[360, 190]} x={196} y={-8} opacity={150} />
    <Text text={labels[2]} look="heading" color="heading" x={196} y={46} />
    <PathPicture name="icon" size={[72, 72]} x={96} y={-8} slot={iconSlot} />
    <Text look="sum" color="level" x={142} y={-8} anchor={[0, 0.5]} maxWidth={160} slot={sumSlot} />
  </node>
);

/** Whose a place is: `this.owner.show('red', name)`. */
export const OwnerBand = ({
  width = 276,
  label = '归属',
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Flag and label keep their distance from the left edge, the name from the right. With 276 the
   * flag is at -108, the label starts at -84, and the name ends at 120 with at most 150, so it
   * starts at -30 or later.
   */
  readonly width?: number;
  /**
   * Has no greatest width: there are 54 between its start and the longest name, whatever the width
   * of the band.
   */
  readonly label?: string;
  readonly slot?: SlotsOf<OwnerBandCom> | undefined;
}) => (
  <node {...place} size={[width, 44]} slot={nodeSlot}>
    <OwnerBandCom slot={slot} />
    <node name="band" size={[width, 44]}>
      <Sprite slot={band.band} />
    </node>
    <node name="flag" size={[30, 38]} x={30 - width / 2} y={4}>
      <Sprite slot={band.flag} />
    </node>
    <Text text={label} look="small" x={54 - width / 2} anchor={[0, 0.5]} />
    <Text
      look="itemName"
      color="name"
      x={width / 2 - 18}
      anchor={[1, 0.5]}
      maxWidth={width - 126}
      slot={band.nameLab}
    />
  </node>
);

/** An action with what it costs before it, green or red: `this.cost.setData(price, PRICE_ALONE)`. */
export const Spend = ({
  label,
  width = 404,
  costSlot,
  buttonSlot,
  labelSlot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * The words on the button at first; `labelSlot` gives access to change them.
   */
  readonly label: string;
  readonly labelSlot?: SlotsOf<Label> | undefined;
  /**
   * The cost keeps 100 at the left and the button gets the rest less a gap of 4. With 404 the cost
   * reaches from -202 to -102 and the button, 300 wide, from -98 to 202. The button's x of 52 is
   * half of 104, so it fits any width.
   */
  readonly width?: number;
  /**
   * The component that takes the price. Its amount has room for 46, from x = 2 to 48, just inside
   * the 100 of the cost node.
   */
  readonly costSlot?: SlotsOf<AssetComp> | undefined;
  readonly buttonSlot?: SlotsOf<UIButton> | undefined;
}) => (
  <node {...place} size={[width, 60]} slot={nodeSlot}>
    <node name="cost" size={[100, 60]} x={50 - width / 2}>
      <AssetComp slot={costSlot} />
      <AmountIcon size={44} x={-26} />
      <Text look="amount" color="name" x={2} anchor={[0, 0.5]} maxWidth={46} slot={asset.labNum} />
    </node>
    <Button
      name="btnGo"
      kind="gold"
      label={label}
      size={[width - 104, 60]}
      x={52}
      slot={buttonSlot}
      labelSlot={labelSlot}
    />
  </node>
);

/** Two sides on one line, with their numbers outside: `this.lands.show(128, 99)`. */
export const SplitBar = ({
  width = 408,
  title = '',
  colors = ['blue', 'red'],
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Of the bar alone. The numbers stand 18 outside its ends, at -222 and 222 for 408, so leave
   * room for them when placing it.
   */
  readonly width?: number;
  /**
   * When empty, no node is made for it.
   */
  readonly title?: string;
  /**
   * The first is the left side, the second the one beneath. Both become part of a frame name,
   * `bar-blue` or `bar-red`, and the type admits just the two orders, so the sides cannot share a
   * colour.
   */
  readonly colors?: readonly ['blue', 'red'] | readonly ['red', 'blue'];
  readonly slot?: SlotsOf<SplitBarCom> | undefined;
}) => (
  <node {...place} size={[width, 24]} slot={nodeSlot}>
    <SplitBarCom slot={slot} />
    <Picture frame="bar-track" size={[width + 4, 28]} />
    <Picture frame={`bar-${colors[1]}`} size={[width, 24]} />
    <node name="left" size={[width, 24]}>
      <ProgressBar slot={split.left} />
      <Picture name="bar" frame={`bar-${colors[0]}`} size={[width, 24]} x={-width / 2} anchor={[0, 0.5]} />
    </node>
    <Picture name="mark" frame="slider-thumb" size={[40, 40]} nodeSlot={split.mark} />
    <Text look="amount" color="name" x={-width / 2 - 18} anchor={[1, 0.5]} slot={split.leftLab} />
    <Text look="amount" color="name" x={width / 2 + 18} anchor={[0, 0.5]} slot={split.rightLab} />
    {title ? <Text text={title} look="small" color="note" y={32} /> : null}
  </node>
);
