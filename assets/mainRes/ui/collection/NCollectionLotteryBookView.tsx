import { Dialog, ItemCell, List, Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import {
  Collectioncellitem,
  NCollectionLotteryBookCell,
  NCollectionLotteryBookView,
} from '#src/game/modules/draw/view/NCollectionLotteryBookView';

const $ = slots(NCollectionLotteryBookView);
const tier = slots(NCollectionLotteryBookCell);
const prize = slots(Collectioncellitem);

const tierCell = prefab(
  <node name="tier" size={[260, 56]}>
    <NCollectionLotteryBookCell />
    <Picture frame="row" size={[260, 52]} />
    <Picture frame="row-selected" size={[260, 52]} active={false} nodeSlot={tier.selectBg} />
    <node name="title" x={-112} anchor={[0, 0.5]}>
      <Label style={{ size: 22 }} />
      <QualityLabel slot={tier.qualityLab} />
    </node>
    <Text color="name" x={112} anchor={[1, 0.5]} slot={tier.lab} />
  </node>,
  NCollectionLotteryBookCell,
);
const prizeCell = prefab(
  <node name="prize" size={[96, 118]}>
    <Collectioncellitem />
    <ItemCell size={80} y={14} slot={prize.cell} />
    <Text look="small" color="level" y={-42} slot={prize.pointLab} />
  </node>,
  Collectioncellitem,
);

export default prefab(
  <node name="NCollectionLotteryBookView" size={[1366, 768]}>
    <NCollectionLotteryBookView />
    <Dialog title="奖励预览" size={[900, 520]} closes>
      <List
        size={[262, 420]}
        x={-294}
        y={-28}
        cell={tierCell}
        settings={{ selectionMode: SelectionMode.SINGLE }}
        slot={$.tiers}
      />
      <List size={[560, 420]} x={140} y={-28} columns={5} gap={14} cell={prizeCell} slot={$.prizes} />
    </Dialog>
  </node>,
);
