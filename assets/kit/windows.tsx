import type { Label } from '#src/engine/components/Label';
import { Mask } from '#src/engine/components/Mask';
import type { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import type { Node } from '#src/engine/node/Node';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import type { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { FillWindow } from '#src/manager/views/FillWindow';
import { Currency } from './amounts';
import { GoOn, Picture, type Place } from './basics';
import { FILL } from './dialogs';
import { Crest } from './panels';

type BackdropProperties = {
  /** With a `pathSlot`, the one that is seen first: it comes with a window that would flash without it. */
  readonly frame?: string;
  readonly slot?: SlotsOf<Sprite>;
  /** Where it is chosen while the game runs. */
  readonly pathSlot?: SlotsOf<ResSprite>;
};

/** Fills the display and keeps its proportions: two of its sides may be cut off. */
export const Backdrop = ({ pathSlot, frame = pathSlot ? '' : 'backdrop-window', slot }: BackdropProperties) => (
  <Picture name="backdrop" frame={frame} size={[1366, 768]} slot={slot}>
    <FillWindow scales />
    {pathSlot ? <ResSprite slot={pathSlot} /> : null}
  </Picture>
);

type WindowProperties = {
  readonly name: string;
  /** What the player pays with here, from the right end of the title bar. */
  readonly money?: readonly SlotsOf<AssetComp>[];
  /** Where the backdrop changes: else it is the one that all full screens have. */
  readonly backdropSlot?: SlotsOf<Sprite> | undefined;
  /** The one that it has at first. */
  readonly backdrop?: string;
  readonly children?: Children;
};

/**
 * A screen of its own. Its first child is its component; the title bar and the backdrop come by themselves. Content lies
 * below y = 284.
 */
export const Window = ({ name, money = [], backdropSlot, backdrop = '', children }: WindowProperties) => (
  <node name={name} size={[1366, 768]}>
    <Widget margins={FILL} />
    {backdropSlot ? <Backdrop frame={backdrop} slot={backdropSlot} /> : null}
    {children}
    <node name="money" size={[0, 40]} zIndex={1}>
      <Widget margins={{ right: 36, top: 25 }} />
      {money.map((slot, i) => (
        <Currency x={-94 - i * 217} slot={slot} />
      ))}
    </node>
  </node>
);

/**
 * Somebody or something new is the player's own, in his light at the left. Its first child is its component; a tap anywhere
 * goes on.
 */
export const Arrival = ({ name, children }: Pick<WindowProperties, 'name' | 'children'>) => (
  <node name={name} size={[1366, 768]}>
    <Widget margins={FILL} />
    <Backdrop />
    {children}
    <GoOn x={302} y={-354} />
    <node name="closeArea" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} />
    </node>
  </node>
);

type StageProperties = Omit<Place, 'size'> & {
  /** Of the stand; 0 for none. */
  readonly width?: number;
  /** Of an element. Without one it is the warm lamp. */
  readonly light?: number;
  readonly lightSlot?: Place['nodeSlot'];
  readonly children?: Children;
};

/** The light in which something stands that grows. Its place is the middle of the stand. */
export const Stage = ({ width = 420, light, lightSlot, children, nodeSlot, ...place }: StageProperties) => (
  <node {...place} slot={nodeSlot}>
    <node name="light" y={180} slot={lightSlot}>
      <Picture frame="lamp-rays" size={[980, 980]} opacity={102} {...(light ? { tint: light } : {})} />
      <Picture frame="lamp-glow" size={[620, 620]} opacity={120} {...(light ? { tint: light } : {})} />
    </node>
    {width ? <Picture name="stand" frame="pedestal" size={[width, width * 0.3]} /> : null}
    {children}
  </node>
);

type BandProperties = {
  /** Upper edge of the band, from the middle of the screen. */
  readonly top: number;
  readonly height: number;
  readonly title?: string;
  readonly titleSlot?: SlotsOf<Label> | undefined;
  readonly bandSlot?: SlotsOf<Node> | undefined;
  /**
   * Behind what stands over the edge, behind the title alone, or on the band, where its beams end. Without it, somebody brings
   * his own, such as a `Stage`.
   */
  readonly light?: 'above' | 'title' | 'band' | 'none';
  /** The middle of the light. */
  readonly lightX?: number;
  /** They may cross its edges. */
  readonly children?: Children;
};

const Light = ({ size, ...place }: Pick<Place, 'x' | 'y' | 'opacity'> & { readonly size: number }) => (
  <node {...place}>
    <Picture frame="lamp-rays" size={[size, size]} opacity={220} />
    <Picture frame="lamp-glow" size={[size * 0.68, size * 0.68]} />
  </node>
);

/**
 * Good news over the dimmed world, without a dialog: a dark band that hides what is behind, its title on the upper edge, and
 * light.
 */
export const OpenBand = ({
  top,
  height,
  title = '',
  titleSlot,
  bandSlot,
  light = 'above',
  lightX = 0,
  children,
}: BandProperties) => (
  <node name="result">
    {light === 'above' || light === 'title' ? (
      <Light size={620} x={lightX} y={light === 'title' ? top : top + 110} />
    ) : null}
    <Picture frame="reward-band" size={[1366, height]} y={top - height / 2} nodeSlot={bandSlot}>
      {light === 'band' ? (
        <node name="light" size={[1366, height - 12]}>
          <Mask />
          <Light size={height * 1.5} x={lightX} opacity={110} />
        </node>
      ) : null}
    </Picture>
    <Crest text={title} y={top} slot={titleSlot} />
    {children}
  </node>
);
