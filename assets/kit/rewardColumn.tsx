import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { COLUMN, RewardColumn as RewardColumnCom } from '#src/game/modules/commonComp/RewardColumn';
import { Bar } from './bars';
import { Picture, type Place, Text } from './basics';
import { ItemCell } from './items';
import { Panel } from './panels';

const $ = slots(RewardColumnCom);
const CELL = 74;

/** What a number of laps or points brings, upwards: `this.column.show([{ at: 3, item, state: 'due' }], 4)`. */
export const RewardColumn = ({
  caption,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly caption: string; readonly slot?: SlotsOf<RewardColumnCom> | undefined }) => (
  <node {...place} slot={nodeSlot}>
    <RewardColumnCom slot={slot} />
    <Panel kind="hud" size={[138, 648]} />
    <Text text={caption} look="small" color="note" y={302} />
    <Text name="sum" look="amount" color="level" y={268} maxWidth={120} slot={$.sumLab} />
    <node y={-34} x={-47} angle={90}>
      <Bar color="gold" width={COLUMN.length} slot={$.bar} />
    </node>
    {Array.from({ length: COLUMN.most }, (_, i) => {
      const y = -34 - COLUMN.length / 2 + COLUMN.first + i * COLUMN.step;
      return (
        <node name={`step${i}`} y={y}>
          <Picture
            name="light"
            frame="lamp-glow"
            size={[CELL * 1.7, CELL * 1.7]}
            x={19}
            y={8}
            opacity={190}
            nodeSlot={$.lights[i]}
          />
          <node name="star" size={[36, 35]} x={-47}>
            <Sprite slot={$.stars[i]} />
          </node>
          <ItemCell size={CELL} x={19} y={8} slot={$.cells[i]} />
          <Text look="fieldSmall" x={19} y={-41} slot={$.labels[i]} />
          <node name="claim" size={[CELL + 16, CELL + 20]} x={19} y={8}>
            <UIButton slot={$.claims[i]} />
            <Picture name="dot" frame="red-dot" x={CELL / 2 - 3} y={CELL / 2 - 3} />
          </node>
        </node>
      );
    })}
  </node>
);
