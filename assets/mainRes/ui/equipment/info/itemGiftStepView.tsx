/*
 * Lays out the wider dialog for using a gift, where a row of items scrolls sideways under a title.
 * Unlike itemGiftCommonView it has no stepper of its own.
 */
import { Button, Dialog, Rich } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ItemGiftStepView } from '#src/game/modules/equipment/view/ItemGiftStepView';
import choice from '../../bag/bagItemByStep';
import { SideScroll } from './SideScroll';

const $ = slots(ItemGiftStepView);

/**
 * The row is 920 wide in a dialog of 980, which leaves 30 at either side.
 */
export default prefab(
  <node name="itemGiftStepView" size={[1366, 768]}>
    <ItemGiftStepView itemPrefab={choice} />
    <Dialog
      title="道具使用"
      size={[980, 520]}
      closes
      foot={[<Button name="useBtn" kind="gold" label="使用" y={48} slot={$.useBtn} />]}
    >
      <Rich name="text" y={168} slot={$.titleLab} />
      <SideScroll size={[920, 270]} y={10} content={$.contentNode}>
        <Layout kind="row" resize="container" gapX={14} padding={[0, 10, 0, 10]} />
      </SideScroll>
    </Dialog>
  </node>,
);
