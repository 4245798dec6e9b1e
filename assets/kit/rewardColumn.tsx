/*
 * Builds the tree of a tall reward column: a panel with a caption and a sum at its top, and under
 * them a masked view that scrolls. The content holds only the bar, turned upright; the steps
 * beside it are not in the tree, since `columnMark` goes to `RewardColumnCom` as the prefab to
 * make them from. The caller gets hold of that component through `slot`.
 */
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ColumnMark, RewardColumn as RewardColumnCom } from '#src/game/modules/commonComp/rewards/RewardColumn';
import { Bar } from './bars';
import { Picture, type Place, Text } from './basics';
import { ItemCell } from './items';
import { Light } from './lights';
import { Panel } from './panels';

const $ = slots(RewardColumnCom);
const mark = slots(ColumnMark);
/**
 * `content` belongs to the `ScrollView`, not to the column, and lies two nodes below it, inside
 * the masked view.
 */
const scroll = slots(ScrollView);
/**
 * Light (114) and claim area (76) follow this number; the label at y = -40 and the star do not.
 */
const CELL = 60;
/**
 * The bar takes the 570 as its width, because its track is turned by 90 degrees.
 */
const VIEW = [132, 570] as const;

/**
 * The star shares x = -47 with the track of the bar, so it sits on it. The claim node comes last,
 * over the cell.
 */
const columnMark = prefab(
  <node name="step">
    <ColumnMark />
    <Light size={CELL * 1.9} x={19} slot={mark.light} />
    <node name="star" size={[36, 35]} x={-47}>
      <Sprite slot={mark.star} />
    </node>
    <ItemCell size={CELL} x={19} slot={mark.cell} />
    <Text look="fieldSmall" x={19} y={-40} slot={mark.label} />
    <node name="claim" size={[CELL + 16, CELL + 16]} x={19}>
      <UIButton slot={mark.claim} />
      <Picture name="dot" frame="red-dot" x={CELL / 2 - 3} y={CELL / 2 - 3} />
    </node>
  </node>,
);

/** What a number of laps or points brings, upwards: `this.column.show([{ at: 3, item, state: 'due' }], 4)`. */
export const RewardColumn = ({
  caption,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly caption: string; readonly slot?: SlotsOf<RewardColumnCom> | undefined }) => (
  <node {...place} slot={nodeSlot}>
    <RewardColumnCom mark={columnMark} slot={slot} />
    <Panel kind="hud" size={[138, 648]} />
    <Text text={caption} look="small" color="note" y={302} />
    <Text name="sum" look="amount" color="level" y={268} maxWidth={120} slot={$.sumLab} />
    <node name="steps" size={VIEW} y={-38}>
      <ScrollView slot={$.scroll} />
      <node name="view" size={VIEW}>
        <Mask />
        <node name="content" size={VIEW} slot={scroll.content}>
          <node name="track" x={-47} angle={90}>
            <Bar color="gold" width={VIEW[1]} slot={$.bar} />
          </node>
        </node>
      </node>
    </node>
  </node>
);
