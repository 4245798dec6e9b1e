/*
 * Fits the shared CombineAll layout to the gem view, handing it the view's slots, descLbl for the
 * text and a label for the empty state.
 */
import { Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaoshiAutoComposeView } from '#src/game/modules/baoshi/view/BaoshiAutoComposeView';
import { CombineAll } from '../bag/combineAll';

const $ = slots(BaoshiAutoComposeView);

export default prefab(
  <node name="BaoshiAutoComposeView" size={[1366, 768]}>
    <BaoshiAutoComposeView />
    <CombineAll $={$} textSlot={$.descLbl}>
      <Text color="note" slot={$.emptyLab} />
    </CombineAll>
  </node>,
);
