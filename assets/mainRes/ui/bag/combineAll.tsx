/*
 * Builds the dialog for combining everything at once, for views that differ in what they combine.
 * It does not add the view's component itself: the caller does that and passes the slots.
 */
import { Button, Dialog, List, Panel, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import type { CombineAllView } from '#src/game/modules/commonComp/growth/CombineAllView';
import { itemSlot } from './cells';

/**
 * A cell of 80 and the gap of 20 after it.
 */
const STEP = 100;
const HEIGHT = 270;

/** The dialog of a `CombineAllView`. Its children stand in place of the pieces, when there are none. */
export const CombineAll = ({
  $,
  columns = 6,
  text = '',
  textSlot,
  children,
}: {
  /**
   * Just the four slots used here, so that a view with more of them fits too.
   */
  readonly $: Pick<Slots<CombineAllView<unknown>>, 'list' | 'empty' | 'btnOk' | 'btnCancel'>;
  readonly columns?: number;
  readonly text?: string;
  readonly textSlot?: SlotsOf<Label>;
  readonly children: Children;
}) => {
  // Six columns give 600, with a well of 624 and a dialog of 700 around it.
  const width = columns * STEP;
  return (
    <Dialog size={[width + 100, 500]} title="一键合成" closes>
      <Text text={text} y={160} maxWidth={width + 40} slot={textSlot} />
      <Panel kind="well" size={[width + 24, HEIGHT + 20]} />
      <List size={[width, HEIGHT]} columns={columns} gap={20} cell={itemSlot} slot={$.list} />
      <node name="empty" slot={$.empty}>
        {children}
      </node>
      <Button name="btnCancel" label="取消" x={-120} y={-196} slot={$.btnCancel} />
      <Button name="btnOk" kind="gold" label="合成" x={120} y={-196} slot={$.btnOk} />
    </Dialog>
  );
};
