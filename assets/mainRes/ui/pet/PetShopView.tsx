import { CostButton, ItemCell, List, Picture, Text, Window } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { PetShopView } from '#src/game/modules/pet/view/PetShopView';
import { PetWareCell } from '#src/game/modules/pet/view/PetWareCell';

const $ = slots(PetShopView);
const cell = slots(PetWareCell);
const CARD = [250, 296] as const;

const wareCell = prefab(
  <node name="ItemCell" size={CARD}>
    <PetWareCell />
    <Picture frame="panel-card" size={CARD} />
    <node name="name" y={116}>
      <Label style={{ size: 23, outline: [4, 0x151517] }} maxWidth={220} />
      <QualityLabel slot={cell.nameLab} />
    </node>
    <ItemCell y={38} slot={cell.item} />
    <Text look="small" color="note" y={-32} slot={cell.limitLab} />
    <CostButton label="购买" size={[196, 70]} y={-92} slot={cell.buyBtn} />
    <Picture name="soldOut" frame="toast" size={[200, 46]} y={-92} active={false} nodeSlot={cell.soldOut}>
      <Text text="已售罄" look="title" color="note" />
    </Picture>
  </node>,
  PetWareCell,
);

export default prefab(
  <Window name="PetShopView" money={[$.money[0]!]}>
    <PetShopView />
    <List cell={wareCell} columns={4} gap={16} size={[1060, 580]} y={-20} slot={$.list} />
    <Text text="每日0:00刷新，每周一0:00刷新" look="small" color="note" y={-348} />
  </Window>,
);
