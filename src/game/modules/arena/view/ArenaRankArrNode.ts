/*
 * Shows a change as an arrow and a coloured number, and hides itself when nothing has changed.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';

/** By how much a score or a place has changed. */
export class ArenaRankArrNode extends BComponent {
  arrow!: Sprite;
  numberLab!: Label;

  setData(change: number): void {
    this.node.active = change !== 0;
    // A change of 26 gives icon_common_029 and a green "26", one of -9 gives icon_common_030 and a
    // red "-9".
    this.arrow.picture = `${Bundles.KIT}/icon_common_0${change > 0 ? 29 : 30}`;
    this.numberLab.string = String(change);
    this.numberLab.node.color = change > 0 ? ColorUtils.GREEN : ColorUtils.RED;
  }
}
