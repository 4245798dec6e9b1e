import { Button, ItemCells, Panel, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import { GrowthKind, TzTipsCom } from '#src/game/modules/commonComp/notices/TzTipsCom';

const $ = slots(TzTipsCom);
const LEFT = [0, 0.5] as const;
/** Pets and gems name theirs. */
const PLANS: Readonly<Partial<Record<GrowthKind, string>>> = {
  [GrowthKind.Pet]: '宠物投资',
  [GrowthKind.Baoshi]: '宝石投资',
};

/**
 * On screens where something grows: a plan would pay for what the player has just reached. It shows by itself, under the
 * title bar, across which his gains fly.
 */
export const PlanTips = ({ kind }: { readonly kind: GrowthKind }) => {
  const plan = PLANS[kind];
  return (
    <node name="planTips" zIndex={2} x={-120} y={262}>
      <TzTipsCom kind={kind} />
      <Panel kind="tip" size={[424, plan ? 84 : 70]} nodeSlot={$.box}>
        <ItemCells size={[124, 52]} gap={6} x={32} slot={$.cells} />
        {plan ? <Text text={plan} look="fieldSmall" color="name" x={-196} y={24} anchor={LEFT} /> : null}
        <node name="gain" x={-196} y={plan ? -11 : 0}>
          <Text look="fieldSmall" color="heading" y={13} anchor={LEFT} maxWidth={164} slot={$.titleLab} />
          <Text text="最多可领取" look="tiny" color="note" y={-13} anchor={LEFT} />
        </node>
        <Button kind="gold" label="查看" size={[84, 42]} x={144} slot={$.viewBtn} />
      </Panel>
    </node>
  );
};
