/*
 * Lays out the main bag screen: the hero with the worn equipment at the left, the bag with its
 * buttons at the right, and the player's money above. WornGear makes the equipment cells from
 * three prefabs and puts them into three layouts, while the weapon has a fixed cell. The other
 * controls are tied to BagView, which gets the bag and the filter as whole components.
 */
import { Button, Currency, Divider, EquipmentCell, FILL, LiveAttr, Panel, Picture, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { bagView as BagView } from '#src/game/modules/bag/view/bagView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { WornGear } from '#src/game/modules/equipment/view/WornGear';
import { BagGrid } from './bagGrid';
import { FilterPanel } from './filterPanel';

const $ = slots(BagView);
const time = slots(CustomTimeLab);
const worn = slots(WornGear);

/**
 * This prefab and the next two go to WornGear in the same order as its `layouts`: armour 0,
 * jewellery 1, relics 2. Their sizes repeat the width or height of the layout's node.
 */
const armour = prefab(<EquipmentCell name="armour" size={74} />);
const jewellery = prefab(<EquipmentCell name="jewellery" size={70} />);
const relic = prefab(<EquipmentCell name="relic" size={54} showType={2} />);

const HEIGHT = 644;
/**
 * Leaves 101 above the panels for the money and 23 below them on a screen 768 high.
 */
const Y = -39;

/**
 * The armour hangs from its top and the two rows start at their left ends, so they grow away from
 * these points. Six pieces of armour take 6 * 74 + 5 * 9 = 489 and end at -185, above the divider
 * at -202. The hero's room reaches from -214 to 108, between the armour and the button for the
 * attributes.
 */
const hero = (
  <Panel kind="window" size={[624, HEIGHT]} x={-345} y={Y}>
    <WornGear prefabs={[armour, jewellery, relic]} />
    {/* The longest weapon ends before the values. */}
    <Picture frame="lamp-rays" size={[400, 400]} x={-100} y={70} opacity={70} />
    <Picture frame="pedestal" size={[180, 45]} x={-108} y={-72} />
    <node name="room" x={-108} y={-70}>
      <HeroRoom left={106} right={216} aside={18} />
      <node name="hero" scale={1.4}>
        <HeroCom slot={$.heroCom} />
      </node>
    </node>
    <node name="armour" size={[74, 0]} x={-257} y={304} anchor={[0.5, 1]} slot={worn.layouts[0]}>
      <Layout gapY={9} />
    </node>
    <Text text="武器" look="small" x={204} y={294} />
    <EquipmentCell name="weapon" size={100} x={204} y={228} slot={worn.weaponItem} />
    {[0, 1, 2].map((i) => (
      <LiveAttr x={204} y={136 - i * 43} slot={$.attributes[i]} />
    ))}
    <Button name="btnPro" label="属性" size={[178, 46]} x={204} y={-2} slot={$.btnPro} />
    <Divider width={590} y={-202} />
    <Text text="首饰" look="small" x={-294} y={-220} anchor={[0, 0.5]} />
    <node name="jewellery" size={[0, 70]} x={-294} y={-272} anchor={[0, 0.5]} slot={worn.layouts[1]}>
      <Layout kind="row" gapX={10} />
    </node>
    <Text text="遗物" look="small" x={-40} y={-220} anchor={[0, 0.5]} />
    <node name="relics" size={[0, 54]} x={-40} y={-272} anchor={[0, 0.5]} slot={worn.layouts[2]}>
      <Layout kind="row" gapX={3} />
    </node>
  </Panel>
);

/**
 * They stand in the `foot` of 76 that the bag keeps free: centred at -274 they end at -248, below
 * the well's edge at -230. The grey picture has the size and place of the sorting button and
 * covers it with the countdown.
 */
const buttons = (
  <node name="buttons" y={48 - HEIGHT / 2}>
    <Button name="btnStore" label="仓库" size={[136, 52]} x={-252} slot={$.btnStore} />
    <Button name="btnSort" label="整理" size={[136, 52]} x={-102} slot={$.btnSort} />
    <Picture frame="button-off" size={[136, 52]} x={-102} nodeSlot={$.sortCountNode}>
      <node>
        <CustomTimeLab slot={$.countdownLab} />
        <Rich slot={time.lab} />
      </node>
    </Picture>
    <Button name="btnRecyleSet" label="自动回收" size={[164, 52]} x={62} slot={$.btnRecyleSet} />
    <Button name="btnRecyle" kind="gold" label="回收" size={[160, 52]} x={238} slot={$.btnRecyle} />
  </node>
);

/**
 * The filter is a sibling of the bag, so its place is set by hand: its top at 160 lies just below
 * the filter button, whose lower edge is at 186. If the bag moves, the filter has to move with it.
 */
export default prefab(
  <node name="bagUI" size={[1366, 768]}>
    <BagView />
    <Widget margins={FILL} />
    {hero}
    <BagGrid x={321} y={Y} size={[672, HEIGHT]} columns={7} foot={76} hasFilter slot={$.bagCom}>
      {buttons}
    </BagGrid>
    <FilterPanel x={240} y={160} slot={$.filterCom} />
    <node name="money" size={[600, 40]} zIndex={1}>
      <Widget margins={{ right: 30, top: 24 }} />
      {[0, 1, 2].map((i) => (
        <Currency x={-200 + i * 205} slot={$.money[i]} />
      ))}
    </node>
  </node>,
);
