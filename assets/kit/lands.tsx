import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { FadeShade } from '#src/game/component/pictures/FadeShade';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import { LandCard } from '#src/game/modules/commonComp/runs/LandCard';
import { TowerFloor } from '#src/game/modules/commonComp/runs/TowerFloor';
import { Picture, type Place, Text } from './basics';
import { Link } from './growth';
import { CornerTag } from './panels';

const land = slots(LandCard);
const floor = slots(TowerFloor);

type Words = 'below' | 'title' | 'left' | 'top';
type Box = readonly [width: number, height: number];

const Fade = ({
  size,
  darkSide,
  ...place
}: { readonly size: Box; readonly darkSide: FadeShade['darkSide'] } & Pick<Place, 'x' | 'y' | 'opacity'>) => (
  <node name="fade" size={size} {...place}>
    <FadeShade darkSide={darkSide} />
  </node>
);

const Ink = ({ width, height, y }: { readonly width: number; readonly height: number; readonly y: number }) => (
  <node name="ink" size={[width, height]} y={y} opacity={200}>
    <Shade fillColor={0x0a0d15} />
  </node>
);

/** What lies between the land and the words. */
const SHADES: Readonly<Record<Words, (size: Box) => Children>> = {
  below: ([width, height]) => <Ink width={width} height={42} y={21 - height / 2} />,
  title: ([width, height]) => <Ink width={width} height={58} y={29 - height / 2} />,
  left: ([width, height]) => <Fade size={[210, height]} x={105 - width / 2} darkSide="left" opacity={235} />,
  top: ([width, height]) => [
    <Fade size={[width, 150]} y={height / 2 - 75} darkSide="top" opacity={200} />,
    <Fade size={[width, 164]} y={82 - height / 2} darkSide="bottom" opacity={235} />,
  ],
};

const LEFT = [0, 0.5] as const;
/** What is missing stands beside it, where there is room. */
const Lock = ({ hasText = false, ...place }: { readonly hasText?: boolean } & Pick<Place, 'x' | 'y'>) => (
  <node name="lock" size={[28, 31]} {...place} slot={land.lock}>
    <Picture frame="mark-lock" size={[28, 31]} />
    {hasText ? <Text look="field" color="name" x={22} anchor={LEFT} slot={land.lockLab} /> : null}
  </node>
);
const WORDS: Readonly<Record<Words, (size: Box) => Children>> = {
  below: ([width, height]) => [
    <Text
      look="heading"
      color="level"
      x={12 - width / 2}
      y={24 - height / 2}
      anchor={LEFT}
      maxWidth={width * 0.6}
      slot={land.nameLab}
    />,
    <Text look="field" color="name" x={width / 2 - 12} y={24 - height / 2} anchor={[1, 0.5]} slot={land.noteLab} />,
  ],
  title: ([width, height]) => <Text look="title" y={33 - height / 2} maxWidth={width - 80} slot={land.nameLab} />,
  left: ([width, height]) => [
    <Text look="field" color="level" x={18 - width / 2} y={height * 0.19} anchor={LEFT} slot={land.noteLab} />,
    <Text
      look="itemName"
      color="name"
      x={18 - width / 2}
      y={-height * 0.14}
      anchor={LEFT}
      maxWidth={width - 70}
      slot={land.nameLab}
    />,
  ],
  top: ([width, height]) => [
    <node name="heading" x={32 - width / 2} y={height / 2 - 44} anchor={LEFT}>
      <Layout kind="row" resize="container" gapX={12} />
      <Text look="windowTitle" slot={land.nameLab} />
      <Lock hasText />
      <Picture name="open" frame="mark-unlock" size={[28, 31]} active={false} nodeSlot={land.open} />
    </node>,
    <Text look="field" color="level" x={32 - width / 2} y={height / 2 - 84} anchor={LEFT} slot={land.noteLab} />,
  ],
};

/** Below the dot, where the words leave the corner free. */
const TAGS: Readonly<Record<Words, (height: number) => number>> = {
  below: (height) => height / 2 - 18,
  title: (height) => height / 2 - 18,
  top: (height) => height / 2 - 18,
  left: (height) => 18 - height / 2,
};

/** Beside the words, or in the middle. At the top it is one of them. */
const LOCKS: Readonly<Record<Words, (size: Box) => Children>> = {
  below: () => <Lock hasText x={-52} y={20} />,
  top: () => null,
  left: ([width]) => <Lock x={width / 2 - 32} y={0} />,
  title: ([width, height]) => <Lock x={42 - width / 2} y={34 - height / 2} />,
};

type LandProperties = Omit<Place, 'size'> & {
  /** In a list 220 × 104 or 264 × 98, as an entrance 320 × 318, as the place itself 614 × 648. */
  readonly size: Box;
  /** Name and note: in a line below, a title alone below, above each other at the left, or large at the top. */
  readonly words?: Words;
  /** The land that it is going to show, if that is known before. */
  readonly picture?: string;
  readonly slot?: SlotsOf<LandCard> | undefined;
  /** Who or what stands in it. It is cut off at the frame. */
  readonly children?: Children;
};

/** A window into a land: `this.land.show({ picture, name, note })`. */
export const Land = ({ size, words = 'below', picture = '', slot, children, nodeSlot, ...place }: LandProperties) => {
  const [width, height] = size;
  const inside = [width - 10, height - 10] as const;
  return (
    <Picture frame="panel-card" size={size} {...place} nodeSlot={nodeSlot} slot={land.frame}>
      <LandCard slot={slot} />
      <node name="world" size={inside} slot={land.world}>
        <Mask />
        <node name="land" size={inside}>
          <Sprite picture={picture} />
          <ResSprite sizeType={ResSpriteSize.COVER} slot={land.picture} />
        </node>
        {children}
        {SHADES[words](inside)}
      </node>
      <node name="dim" size={inside} slot={land.dim}>
        <Shade />
      </node>
      {WORDS[words](size)}
      {LOCKS[words](size)}
      <CornerTag size={[56, 24]} x={width / 2 - 30} y={TAGS[words](height)} nodeSlot={land.tag} slot={land.tagLab} />
      <Picture name="dot" frame="red-dot" x={width / 2 - 4} y={height / 2 - 4} nodeSlot={land.dot} />
    </Picture>
  );
};

/** Of a floor with the way to the next one. */
export const FLOOR = [172, 124] as const;

/** A floor of a tower, for lists that begin below: `this.floor.show({ number: 3, state: 'open' })`. */
export const Floor = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<TowerFloor> | undefined }) => (
  <node {...place} size={FLOOR} slot={nodeSlot}>
    <TowerFloor slot={slot} />
    <Link length={44} angle={90} y={44} nodeSlot={floor.way} litSlot={floor.litWay} />
    <node name="card" y={-18}>
      <Picture frame="panel-card" size={[172, 88]} slot={floor.frame} />
      <node name="face" slot={floor.face}>
        <Text look="windowTitle" x={-50} y={1} slot={floor.numberLab} />
        <Text text="层" look="heading" color="name" x={-18} y={-4} />
      </node>
      <Picture name="passed" frame="mark-check" size={[36, 33]} x={46} nodeSlot={floor.passed} />
      <Picture name="open" frame="func-rift" size={[48, 48]} x={46} nodeSlot={floor.open} />
      <node name="closed" x={46} slot={floor.closed}>
        <Picture frame="mark-lock" size={[26, 29]} y={10} />
        <Text look="tiny" color="loss" x={-46} y={-30} maxWidth={160} slot={floor.lockLab} />
      </node>
      <Picture name="dot" frame="red-dot" x={82} y={40} nodeSlot={floor.dot} />
    </node>
  </node>
);
