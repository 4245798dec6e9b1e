/*
 * Builds what floats over a unit, in two separate nodes: one with the `Graphics` for the bars, one
 * with the labels. `InfoCom` gets the measures and fills both through its slots.
 */
import { Graphics } from '#src/engine/components/Graphics';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, Properties, Tree } from '#src/engine/prefab/tree';
import { InfoCom } from '#src/game/unit/info/InfoCom';
import { Text } from './basics';
import type { ColorName } from './looks';

const $ = slots(InfoCom);

/**
 * `color` and `hasMana` go on to `InfoCom` unchanged.
 */
type UnitInfoProperties = Pick<Properties<InfoCom>, 'color' | 'hasMana'> & {
  /**
   * Names the node only; the label for the unit's name starts without text.
   */
  readonly name: string;
  /**
   * Of the bars, not of the labels: the name stays at y = 30 whatever the height.
   */
  readonly size: readonly [width: number, height: number];
  readonly nameColor?: ColorName;
  /** Lies on the bars. */
  readonly bar?: Tree;
  /** More lines above the name. */
  readonly children?: Children;
};

/** What floats over a unit: name and level above its bars. */
export const UnitInfo = ({
  name,
  size: [width, height],
  nameColor = 'name',
  bar,
  children,
  ...bars
}: UnitInfoProperties) => (
  <node name={name}>
    <InfoCom width={width} height={height} {...bars} />
    <node name="bars" slot={$.imgNode}>
      <Graphics slot={$.bars} />
      {bar}
    </node>
    <node name="labels" slot={$.labelNode}>
      <Text look="fieldSmall" color={nameColor} y={30} slot={$.nameLab} />
      <Text look="fieldSmall" color="level" anchor={[1, 0.5]} slot={$.levelLab} />
      {children}
    </node>
  </node>
);
