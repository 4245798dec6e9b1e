import { ProgressBar } from '#src/engine/components/ProgressBar';
import type { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { InfoCom } from '#src/game/unit/info/InfoCom';
import { Picture, Text } from './basics';
import type { ColorName } from './looks';

const $ = slots(InfoCom);

type Fill = 'enemy' | 'self' | 'ally' | 'mana' | 'shield' | 'lost';
type FillProperties = {
  readonly kind: Fill;
  readonly size: readonly [width: number, height: number];
  readonly slot?: SlotsOf<ProgressBar> | undefined;
  readonly pictureSlot?: SlotsOf<Sprite> | undefined;
  readonly y?: number;
  readonly active?: boolean;
};
const Fill = ({ kind, size: [width, height], slot, pictureSlot, ...place }: FillProperties) => (
  <node name={kind} size={[width, height]} {...place}>
    <ProgressBar slot={slot} />
    <Picture
      name="bar"
      frame={`unit-bar-${kind}`}
      size={[width, height]}
      x={-width / 2}
      anchor={[0, 0.5]}
      slot={pictureSlot}
    />
  </node>
);

type UnitInfoProperties = {
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly fill: Fill;
  readonly color?: ColorName;
  readonly children?: Children;
  readonly texts?: Children;
};

/** What floats over a unit: name and level above its bar. */
export const UnitInfo = ({ name, width, height, fill, color = 'name', children, texts }: UnitInfoProperties) => (
  <node name={name}>
    <InfoCom />
    <node name="img" slot={$.imgNode}>
      <Picture name="track" frame="unit-bar-track" size={[width, height]} y={12}>
        <Fill kind="lost" size={[width - 4, height - 4]} slot={$.hpBarSlow} />
        <Fill kind={fill} size={[width - 4, height - 4]} slot={$.hpBar} pictureSlot={$.hpFill} />
        <Fill kind="shield" size={[width - 4, 4]} slot={$.shieldBar} y={height / 2 - 3} active={false} />
      </Picture>
      {children ?? []}
    </node>
    <node name="labels" slot={$.labelNode}>
      <Text text="" look="fieldSmall" color={color} y={30} slot={$.nameLab} />
      <Text text="" look="fieldSmall" color="level" x={-width / 2 - 6} y={12} anchor={[1, 0.5]} slot={$.levelLab} />
      {texts ?? []}
    </node>
  </node>
);

export const ManaFill = ({ width, y }: { readonly width: number; readonly y: number }) => (
  <Fill kind="mana" size={[width, 4]} y={y} slot={$.manaBar} />
);
