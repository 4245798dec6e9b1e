/*
 * Fills the shared CombineAll layout with the handles and words for runes, and gives it an Empty
 * for when none can be combined.
 */
import { Empty } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FuwenCombineView } from '#src/game/modules/equipment/rune/FuwenCombineView';
import { CombineAll } from '../bag/combineAll';

const $ = slots(FuwenCombineView);

export default prefab(
  <node name="fuwenCombineView" size={[1366, 768]}>
    <FuwenCombineView />
    <CombineAll $={$} text="以下符文将合成更高品质的符文">
      <Empty text="暂无可合成的符文" />
    </CombineAll>
  </node>,
);
