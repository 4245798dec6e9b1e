/*
 * Lays out the dialog for using a plain item: the cell, its name and text beside it, and a stepper
 * for the number.
 */
import { Button, Dialog, ItemCell, Rich, Stepper } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ItemNormalUseView } from '#src/game/modules/equipment/view/ItemNormalUseView';
import { QualityName } from './pieces';

const $ = slots(ItemNormalUseView);

/**
 * The text is anchored at its top, y = 84, so a longer one grows down towards the stepper at -62.
 */
export default prefab(
  <node name="itemNormalUseView" size={[1366, 768]}>
    <ItemNormalUseView />
    <Dialog
      title="道具使用"
      size={[560, 400]}
      closes
      foot={[<Button name="useBtn" kind="gold" label="使用" y={48} slot={$.useBtn} />]}
    >
      <ItemCell x={-196} y={78} slot={$.itemCell} />
      <QualityName x={-136} y={106} maxWidth={370} slot={$.nameLab} />
      <Rich name="text" look="small" x={-136} y={84} anchor={[0, 1]} maxWidth={370} slot={$.descLab} />
      <Stepper y={-62} slot={$.stepCom} />
    </Dialog>
  </node>,
);
