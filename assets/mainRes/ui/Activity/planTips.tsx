import { Button, IconButton, Panel, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import { type GrowthKind, TzTipsCom } from '#src/game/modules/commonComp/TzTipsCom';
import { Things } from './offerParts';

const $ = slots(TzTipsCom);

/**
 * On screens where something grows: a plan would pay for what the player has just reached. It shows by itself, under the
 * title bar, across which his gains fly.
 */
export const PlanTips = ({ kind }: { readonly kind: GrowthKind }) => (
  <node name="planTips" zIndex={2} x={-120} y={262}>
    <TzTipsCom kind={kind} />
    <Panel kind="tip" size={[424, 70]} nodeSlot={$.box}>
      <Things size={52} gap={6} cells={[0, 1].map((i) => $.cells[i]!)} x={28} />
      <Text look="fieldSmall" color="heading" x={-196} y={13} anchor={[0, 0.5]} maxWidth={164} slot={$.titleLab} />
      <Text text="最多可领取" look="tiny" color="note" x={-196} y={-13} anchor={[0, 0.5]} />
      <Button kind="gold" label="查看" size={[84, 42]} x={144} slot={$.viewBtn} />
      <IconButton frame="button-close" size={[30, 30]} x={204} y={24} slot={$.hideBtn} />
    </Panel>
  </node>
);
