/*
 * Lays out the depot screen: the depot's list at the left, the player's bag at the right, and the
 * hero with the button for moving things between them. DepotView gets the same three prefabs for
 * places as the bag, because it fills the depot's list itself, while BagGrid hands them to its own
 * BagCom. The hint and the two arrows share the middle, and the arrows start hidden.
 */
import { Button, Currency, FILL, List, Panel, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { DepotView } from '#src/game/modules/bag/view/DepotView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { BagGrid } from './bagGrid';
import { freeSlot, itemSlot, lockedSlot } from './cells';

const $ = slots(DepotView);

/**
 * The height of the bag. The depot repeats it in DEPOT, so the two have to change together to stay
 * level.
 */
const HEIGHT = 644;
const Y = -39;
/**
 * Five cells of 80 with gaps of 7 take 428, inside the list's 452.
 */
const DEPOT = [500, 644] as const;

/** The hero stands between the two and says which way the things go. */
const middle = (
  <node name="middle" x={-56} y={Y}>
    <HeroRoom left={108} right={126} aside={14} />
    <Picture frame="pedestal" size={[150, 38]} y={-30} />
    <node name="hero" y={-28} scale={1.1}>
      <HeroCom slot={$.heroCom} />
    </node>
    <Text text="选中背包/仓库道具可存入/取出" look="small" y={-90} wrap={180} align="center" nodeSlot={$.noneNode} />
    <Picture frame="button-prev" size={[56, 56]} y={-100} active={false} nodeSlot={$.inNode} />
    <Picture frame="button-next" size={[56, 56]} y={-100} active={false} nodeSlot={$.outNode} />
    <Button name="btn" kind="gold" label="存入货物" size={[176, 56]} y={-168} labelSlot={$.btnLabel} slot={$.btn} />
    <Button name="btnBack" label="返回" size={[176, 52]} y={-282} slot={$.btnBack} />
  </node>
);

/**
 * The hero's room depends on the panels beside it. The depot ends at x = -166 and the bag begins
 * at 75; measured from -56, the 108 to the left and 126 to the right reach -164 and 70. Moving a
 * panel means changing these too.
 */
export default prefab(
  <node name="depotView" size={[1366, 768]}>
    <DepotView bagItemPrefab={itemSlot} bagLockPrefab={lockedSlot} nullIcon={freeSlot} />
    <Widget margins={FILL} />
    <node name="depot" size={DEPOT} x={-416} y={Y}>
      <Panel kind="window" size={DEPOT} />
      <Text text="仓库" look="heading" color="heading" x={-226} y={292} anchor={[0, 0.5]} />
      <Text text="0" look="itemName" color="name" x={180} y={292} anchor={[1, 0.5]} slot={$.nowNum} />
      <Text text="/0" look="itemName" x={180} y={292} anchor={[0, 0.5]} maxWidth={60} slot={$.maxNum} />
      <Panel kind="well" size={[DEPOT[0] - 32, 558]} y={-12} />
      <List size={[452, 542]} x={-5} y={-12} gap={7} columns={5} thumb slot={$.depotScrollView} />
    </node>
    {middle}
    <BagGrid x={366} y={Y} size={[582, HEIGHT]} columns={6} slot={$.bagCom} />
    <node name="money" size={[600, 40]} zIndex={1}>
      <Widget margins={{ right: 30, top: 24 }} />
      {[0, 1, 2].map((i) => (
        <Currency x={-200 + i * 205} slot={$.money[i]} />
      ))}
    </node>
  </node>,
);
