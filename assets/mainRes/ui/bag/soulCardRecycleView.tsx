/*
 * Builds the dialog for recycling soul cards, with the cards to choose from on the left and the
 * rewards on the right. The card list names no cell of its own, since the view gets itemSlot as
 * bagItemPrefab, whereas the reward list has its cell set here.
 */
import { Button, Dialog, Empty, Heading, List, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { SoulCardRecycleView } from '#src/game/modules/bag/view/SoulCardRecycleView';
import { itemSlot, reward } from './cells';
import { FilterPanel } from './filterPanel';

const $ = slots(SoulCardRecycleView);
/**
 * The well behind the list is derived from this size, 20 wider and 16 higher. Eight columns with
 * seven gaps of 8 leave 81 for a card.
 */
const LIST = [704, 480] as const;

/**
 * FilterPanel comes after the dialog and outside it, so that it lies over the list when open.
 */
export default prefab(
  <node name="soulCardRecycleView" size={[1366, 768]}>
    <SoulCardRecycleView bagItemPrefab={itemSlot} />
    <Dialog size={[1180, 640]} title="回收" closes>
      <node name="btnFilter" size={[220, 38]} x={-455} y={228}>
        <UIButton slot={$.btnFilter} />
        <Picture frame="chip" size={[220, 38]} />
        <Text text="全部" look="small" color="name" x={-94} anchor={[0, 0.5]} maxWidth={160} slot={$.filterLab} />
        <Picture frame="arrow-down" x={92} />
      </node>
      <Panel kind="well" size={[LIST[0] + 20, LIST[1] + 16]} x={-203} y={-46} />
      <List size={LIST} x={-203} y={-46} columns={8} gap={8} slot={$.soulCardScr} />
      <Empty text="无该类型的魂卡" x={-203} y={-46} nodeSlot={$.emptyNode} />
      <Heading text="回收获得：" x={186} y={210} width={370} />
      <List size={[370, 330]} x={371} y={20} columns={4} gap={12} cell={reward} slot={$.getSv} />
      <Button name="btn" kind="gold" label="回 收" size={[300, 60]} x={371} y={-252} slot={$.btn} />
    </Dialog>
    <FilterPanel x={-300} y={200} slot={$.filterCom} />
  </node>,
);
