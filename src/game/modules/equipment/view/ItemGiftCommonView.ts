/*
 * Fills a dialog that opens a whole stack of gifts in one go. It writes the description and the
 * number owned, lays out a cell for each entry that shownGifts returns, and ties the stepper to
 * useCount. The base class calls show once at the start and passes useCount to use when the button
 * is pressed.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItemByDesc } from '../../commonComp/cells/bagItemByDesc';
import { openGifts } from '../model/useItems';
import { centreRow, shownGifts } from './shownGifts';
import { UseDialogView } from './UseDialogView';

/** Cards are wider than cells. */
const [CARD_GAP, CELL_GAP] = [11, 45];

/** Asks how many gifts the player wants to open, and shows what they hold. */
export class ItemGiftCommonView extends UseDialogView {
  descLab!: RichTextEx;
  countLab!: Label;
  contentNode!: Node;
  itemPrefab!: Prefab;
  stepCom!: StepCom;

  protected override show(item: VoItemData): void {
    this.descLab.setImageString(item.getDesc());
    this.countLab.string = `拥有：${item.count}`;
    this.showContents(item);
    // Set by hand because the callback reports later changes: untouched, the dialog opens the
    // whole stack, while the base value of 0 would be refused.
    this.useCount = item.count;
    this.stepCom.init(1, item.count, 1, item.count);
    this.stepCom.setValueChangedCallback((count) => {
      this.useCount = count;
    });
  }

  private showContents(gift: VoItemData): void {
    const gifts = shownGifts(gift);
    // The first entry decides the gap of the whole row: 11 for skills and collections, 45 for
    // other types and for a gift without entries.
    const type = gifts[0]?.entry.type;
    const row = this.contentNode.getComponent(Layout);
    if (row) row.gapX = type === Prop.Skill || type === Prop.Collection ? CARD_GAP : CELL_GAP;
    for (const { entry, item } of gifts)
      this.contentNode
        .addChild(instantiate(this.itemPrefab))
        .getComponent(bagItemByDesc)!
        .init(item, entry.weight ?? '', true, true);
    centreRow(this.contentNode);
  }

  protected override use(item: VoItemData, count: number): boolean {
    // The empty list says that nothing was picked, unlike in the dialog where the player chooses
    // the contents.
    openGifts(item, count, []);
    return true;
  }
}
