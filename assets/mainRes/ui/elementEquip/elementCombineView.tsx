/*
 * Hands the whole slot set of ElementCombineView to the shared CombineAll layout, which fills what
 * it needs from it, and adds a text for the empty state and a button that leads to more equipment.
 */
import { Button, Empty } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ElementCombineView } from '#src/game/modules/elementEquip/view/ElementCombineView';
import { CombineAll } from '../bag/combineAll';

const $ = slots(ElementCombineView);

export default prefab(
  <node name="elementCombineView" size={[1366, 768]}>
    <ElementCombineView />
    <CombineAll $={$} columns={7} textSlot={$.descLab}>
      <Empty text="暂无可合成的元素装备" />
      <Button name="btnGo" kind="gold" label="获取元素装备" size={[240, 56]} y={-196} slot={$.btnGo} />
    </CombineAll>
  </node>,
);
