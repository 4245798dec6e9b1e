import type { CFG_SevenDayLogin } from '../../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { ShareCell } from '../../commonComp/rewards/ShareCell';
import { itemsOf } from '../model/awards';
import { now } from '../model/buying';
import { sevenDayState } from '../model/sevenDays';

const TITLES = `${Bundles.SEVEN_DAY_LOGIN}sevenDayLogin`;
/** The captions of days that have come stand after the others. */
const REACHED = 10;

/** A day: above what everybody gets, below what comes besides. */
export class SevenDayCell extends BComponent {
  dayLab!: ResSprite;
  /** Behind what can be fetched. */
  lights: Node[] = [];
  cells: ShareCell[] = [];
  /** As large as the cards: there while something waits on them. */
  btns: UIButton[] = [];

  protected override onLoad(): void {
    for (const button of this.btns) button.setOnClick(() => now(() => Misc15.sendSevenDayLogin()), this);
  }

  updateItem(row: CFG_SevenDayLogin, isReached: boolean): void {
    this.dayLab.setSpriteFrame(TITLES, `txt_qtdl_qd_${StringUtils.getIdStr(row.day + (isReached ? REACHED : 0))}`);
    [row.awards, row.exAwards].forEach((awards, i) => {
      const [item] = itemsOf(awards);
      const state = sevenDayState(row, i > 0);
      this.lights[i]!.active = this.btns[i]!.node.active = state === 'due';
      if (item) this.cells[i]!.show(item, state, { allDigits: true });
    });
  }
}
