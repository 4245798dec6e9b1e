/*
 * Draws a boss's health bar with name, level, count and two rows of buffs, for any width. The
 * slots belong to TargetHpBar, which the caller passes among the children, so the layout can serve
 * different components built on it. Three bars of the same length lie on each other: the next
 * layer at the back, then the slow bar, then the current health.
 */
import { Picture, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { TargetHpBar } from '#src/game/modules/fight/target/TargetHpBar';
import { UnitBuffIconList } from '#src/game/unit/base/UnitBuffIconList';
import unitBuffIcon from './common/prefab/UnitBuffIcon';

const $ = slots(TargetHpBar);
const icons = slots(UnitBuffIconList);

const HEIGHT = 16;
/** Of the frame beyond the bar. */
const ENDS = 48;

/**
 * Both nodes start with no width and are anchored at the left, so the row grows to the right as
 * icons are added. UnitBuffIconList creates the icons from buffPrefab, and the layout spaces them.
 */
const Buffs = ({ x, slot }: { readonly x: number; readonly slot: SlotsOf<UnitBuffIconList> }) => (
  <node x={x} y={-42} size={[0, 34]} anchor={[0, 0.5]}>
    <UnitBuffIconList buffPrefab={unitBuffIcon} slot={slot} />
    <node size={[0, 34]} anchor={[0, 0.5]} slot={icons.buffLayout}>
      <Layout kind="row" gapX={4} resize="container" />
    </node>
  </node>
);

/** The health of a boss, layer by layer. Its component comes first among the children. */
export const TargetBar = ({
  name,
  width,
  children,
}: {
  readonly name: string;
  readonly width: number;
  /**
   * Has to bring the component that owns the slots used below, as none is added here.
   */
  readonly children: Children;
}) => {
  // The frame keeps 24 free at either end, so a bar in a frame of 500 is 452 long.
  const length = width - ENDS;
  // Left end of the bars, -226 for a width of 500. The health and slow bars are anchored here, so
  // they shrink towards this end.
  const left = -length / 2;
  // The node is wider than the frame by ENDS to take in the badge: at width 500 the badge is
  // centred at -254 and reaches to -274, exactly half of 548. The next layer has no progress bar
  // and keeps its full length, so it shows wherever the two bars before it have emptied. Buffs
  // start at the left end and debuffs just right of the middle, so a long row of buffs runs into
  // the debuffs.
  return (
    // The level stands out at its left end.
    <node name={name} size={[width + ENDS, 100]}>
      {children}
      <Rich name="name" look="field" outline="black" color="name" y={34} slot={$.lblNameRich} />
      <Picture frame="boss-bar-frame" size={[width, 44]} />
      <node name="next" size={[length, HEIGHT]}>
        <Sprite size="custom" />
        <ResSprite slot={$.barBg2} />
      </node>
      <node name="lost" size={[length, HEIGHT]}>
        <ProgressBar slot={$.hpBarSlow} />
        <Picture name="bar" frame="unit-bar-lost" size={[length, HEIGHT]} x={left} anchor={[0, 0.5]} />
      </node>
      <node name="hp" size={[length, HEIGHT]}>
        <ProgressBar slot={$.hpBar} />
        <node name="bar" size={[length, HEIGHT]} x={left} anchor={[0, 0.5]}>
          <Sprite size="custom" />
          <ResSprite slot={$.barPicture} />
        </node>
      </node>
      <Picture frame="badge-level" size={[40, 40]} x={left - 28}>
        <Text look="fieldSmall" color="level" maxWidth={34} slot={$.lblLevel} />
      </Picture>
      <Text look="field" color="name" x={-left - 8} anchor={[1, 0.5]} slot={$.lblHpCount} />
      <Buffs x={left - 6} slot={$.buffIconList} />
      <Buffs x={20} slot={$.debuffIconList} />
    </node>
  );
};
