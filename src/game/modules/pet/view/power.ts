import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';

/** Another player's: green if he is weaker than this one, else red. */
export function showPower(label: Label, attack: number): void {
  label.string = StringUtils.formatCurrencyKM(attack, 1);
  label.node.color = (App.acModel?.attack ?? 0) > attack ? ColorUtils.GREEN : ColorUtils.RED;
}
