/*
 * Provides what pages working on one chosen piece have in common: the prompt shown before a piece
 * is chosen, and the button to change it afterwards. Both take slots typed for `TargetPanel`, so a
 * page can use them only if its own panel offers matching fields.
 */
import { Button, IconButton, Picture, Stage, Text } from '#kit';
import type { Children, Slots } from '#src/engine/prefab/tree';
import type { TargetPanel } from '#src/game/modules/equipment/upgrade/TargetPanel';
import { Hint, Sheet } from './parts';

/** An empty stand that asks for a piece, and on the panel why. */
export const prompting = ($: Slots<TargetPanel>, question: string, reason: string): Children => (
  <node name="prompt" slot={$.prompt}>
    <node x={-147} y={-60}>
      <Stage y={-140} width={390} />
      <IconButton name="btnAdd" frame="button-add" size={[72, 72]} slot={$.btnAdd} />
      <Picture frame="red-dot" x={28} y={28} active={false} nodeSlot={$.dot} />
      <Picture frame="toast" size={[420, 44]} y={-230}>
        <Text text={question} color="name" />
      </Picture>
    </node>
    <Sheet>
      <Hint text={reason} />
    </Sheet>
  </node>
);

/**
 * Kept apart from the prompt because it belongs to the details, which show when a piece is already
 * there. The fixed position puts it in the same corner on each page that uses it.
 */
export const Change = ({ slot }: { readonly slot: Slots<TargetPanel>['btnChange'] }) => (
  <Button name="btnChange" label="更换" size={[122, 44]} x={131} y={256} slot={slot} />
);
