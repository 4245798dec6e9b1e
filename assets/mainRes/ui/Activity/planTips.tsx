import { Button, ItemCells, Panel, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import { type GrowthKind, TzTipsCom } from '#src/game/modules/commonComp/TzTipsCom';

const $ = slots(TzTipsCom);

/**
 * On screens where something grows: a plan would pay for what the player has just reached. It shows by itself, under the
 * title bar, across which his gains fly.
 */
export const PlanTips = ({ kind }: { readonly kind: GrowthKind }) => (
  <node name="planTips" zIndex={2} x={-120} y={262}>
    <TzTipsCom kind={kind} />
    <Panel kind="tip" size={[424, 70]} nodeSlot={$.box}>
      <ItemCells size={[124, 52]} gap={6} x={32} slot={$.cells} />
      <Text look="fieldSmall" color="heading" x={-196} y={13} anchor={[0, 0.5]} maxWidth={164} slot={$.titleLab} />
      <Text text="最多可领取" look="tiny" color="note" x={-196} y={-13} anchor={[0, 0.5]} />
      <Button kind="gold" label="查看" size={[84, 42]} x={144} slot={$.viewBtn} />
    </Panel>
  </node>
);
