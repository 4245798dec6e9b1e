import { ActionRow, growthRow, LevelStep, List, RoundButton, Text } from '#kit';
import type { Children, Slots } from '#src/engine/prefab/tree';
import type { SlotStrengthPanel } from '#src/game/modules/equipment/upgrade/SlotStrengthPanel';
import { BigPiece, Hint, INSIDE, Sheet } from './parts';

/** What both pages of strengthening have. `hint` stands under the piece. */
export const strengthening = (
  $: Slots<SlotStrengthPanel>,
  hint: string,
  bag: { readonly x: number; readonly y: number },
): Children => [
  <BigPiece x={-147} y={12} slot={$.stage} />,
  <Text text={hint} look="small" color="note" x={-147} y={-338} />,
  <RoundButton name="btnBag" icon="func-bag" label="前往装备" {...bag} slot={$.btnBag} />,
  <Sheet titleSlot={$.titleLab}>
    <node name="details" slot={$.details}>
      <LevelStep size={46} y={182} slot={$.level} />
      <List size={[INSIDE, 180]} y={30} cell={growthRow} slot={$.attrs} />
      <ActionRow
        label="强化"
        caption="强化消耗"
        buttonName="btnStrength"
        prices={2}
        width={INSIDE}
        y={-256}
        slot={$.action}
      />
    </node>
    <Hint nodeSlot={$.empty} slot={$.emptyLab} />
  </Sheet>,
];
