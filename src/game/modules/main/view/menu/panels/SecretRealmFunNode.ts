import { App } from '../../../../../../App';
import { CFG_WonderlandLevel } from '../../../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../../../engine/components/Label';
import type { Node } from '../../../../../../engine/node/Node';
import { neighbours } from '../../../../../../neighbours';
import { BComponent } from '../../../../../component/base/BComponent';
import type { CustomTimeLab } from '../../../../../component/numbers/CustomTimeLab';
import { HtmlUtils } from '../../../../../utils/HtmlUtils';

const SECRET_REALM = 2;

/** In the menu: the next round of the secret realm, and how long the player may stay there today. */
export class SecretRealmFunNode extends BComponent {
  labLv!: Label;
  cusTimeLb!: CustomTimeLab;
  /** A dungeon has opened there by chance. */
  challengeTag!: Node;

  protected override onLoad(): void {
    const { BoxBagMgr } = neighbours;
    const dungeon = BoxBagMgr.getTriggerFubenData();
    const row = CFG_WonderlandLevel.getOrNull((App.acModel?.abyssFinishRound ?? 0) + 1);
    this.cusTimeLb.setText(HtmlUtils.makeTextHtml('$1$'));
    this.cusTimeLb.setTimeText(BoxBagMgr.fubenLeftTime(SECRET_REALM) * 1000);
    if (row) this.labLv.string = row.id_name;
    this.challengeTag.active = !!dungeon?.id && App.TimeManager.getLeftTimeBySerEnd(dungeon.time) > 0;
  }
}
