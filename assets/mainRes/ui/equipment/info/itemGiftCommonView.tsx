/*
 * Lays out the dialog for using a gift, with a text, the count, a sideways row of items and one
 * stepper for the number. The row starts empty, and the view gets the item prefab for it.
 */
import { Button, Dialog, Rich, Stepper, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ItemGiftCommonView } from '#src/game/modules/equipment/view/ItemGiftCommonView';
import thing from '../../bag/bagItemByDesc';
import { SideScroll } from './SideScroll';

const $ = slots(ItemGiftCommonView);

/**
 * The text may reach from -350 to 190. The count is anchored at its right end, 350, so it grows to
 * the left and has 160 before they meet.
 */
export default prefab(
  <node name="itemGiftCommonView" size={[1366, 768]}>
    <ItemGiftCommonView itemPrefab={thing} />
    <Dialog
      title="道具使用"
      size={[760, 520]}
      closes
      foot={[<Button name="useBtn" kind="gold" label="使用" y={48} slot={$.useBtn} />]}
    >
      <Rich name="text" x={-350} y={180} anchor={[0, 1]} maxWidth={540} slot={$.descLab} />
      <Text name="count" color="note" x={350} y={168} anchor={[1, 0.5]} slot={$.countLab} />
      <SideScroll size={[700, 200]} y={16} content={$.contentNode}>
        <Layout kind="row" resize="container" gapX={45} padding={[0, 10, 0, 10]} />
      </SideScroll>
      <Stepper y={-126} slot={$.stepCom} />
    </Dialog>
  </node>,
);
