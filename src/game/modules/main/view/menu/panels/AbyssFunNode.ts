import { CFG_AbyssLevel } from '../../../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../../../engine/components/Label';
import { neighbours } from '../../../../../../neighbours';
import { BComponent } from '../../../../../component/base/BComponent';
import type { CustomTimeLab } from '../../../../../component/numbers/CustomTimeLab';
import { HtmlUtils } from '../../../../../utils/HtmlUtils';

const ABYSS = 1;

/** In the menu: where the player is in the abyss, and how long he may stay there today. */
export class AbyssFunNode extends BComponent {
  labLv!: Label;
  cusTimeLb!: CustomTimeLab;

  protected override onLoad(): void {
    const { BoxBagMgr } = neighbours;
    const row = CFG_AbyssLevel.getOrNull(BoxBagMgr.curChapterId);
    this.cusTimeLb.setText(HtmlUtils.makeTextHtml('$1$'));
    this.cusTimeLb.setTimeText(BoxBagMgr.fubenLeftTime(ABYSS) * 1000);
    if (row) this.labLv.string = `${row.id_name}${row.type}`;
  }
}
