import { Button, Dialog, GrowthArrow, Panel, Stamp, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { bagItem } from '#src/game/modules/commonComp/bagItem';
import { InvestPlanRmbGift } from '#src/game/modules/shop/view/InvestPlanRmbGift';
import { Things } from './offerParts';

const $ = slots(InvestPlanRmbGift);
const button = slots(UIButton);

const Share = ({
  text,
  x,
  isNow = false,
  cells,
  noteSlot,
}: {
  readonly text: string;
  readonly x: number;
  readonly isNow?: boolean;
  readonly cells: readonly SlotsOf<bagItem>[];
  readonly noteSlot: SlotsOf<Label>;
}) => (
  <Panel kind={isNow ? 'card-selected' : 'card'} size={[330, 280]} x={x} y={34}>
    <Text text={text} look="title" color={0xffffff} y={108} />
    <Things size={92} gap={10} cells={cells} y={8} />
    <Text look="small" color={isNow ? 'gain' : 'note'} y={-96} slot={noteSlot} />
  </Panel>
);

export default prefab(
  <node name="InvestPlanRmbGift" size={[760, 520]}>
    <InvestPlanRmbGift />
    <Dialog
      size={[760, 520]}
      titleSlot={$.titleLab}
      foot={[
        <Button kind="gold" size={[300, 66]} y={72} slot={$.buyBtn} labelSlot={button.buttonTitle} />,
        <Stamp kind="active" text="已激活" y={72} nodeSlot={$.isBuy} />,
      ]}
    >
      <Share text="购买立得" x={-182} isNow cells={[0, 1, 2].map((i) => $.now[i]!)} noteSlot={$.nowLab} />
      <Share text="累计获得" x={182} cells={[0, 1, 2].map((i) => $.all[i]!)} noteSlot={$.allLab} />
      <GrowthArrow size={32} y={42} />
    </Dialog>
  </node>,
);
