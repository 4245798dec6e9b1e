/*
 * Shows a reward's badge text on a background chosen by `img`. With an empty or absent `desc` the
 * background is hidden, the label emptied and the picture left as it was.
 */
import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';

/** What is special about a reward. */
export function showBadge(
  background: ResSprite,
  label: Label,
  { desc = '', img = 0 }: Pick<BadgeReward, 'desc' | 'img'>,
): void {
  background.node.active = !!desc;
  label.string = desc;
  if (desc) background.setSpriteFrame(`${Bundles.FIRST_CHARGE}firstCharge`, `icon_sc_dg_${StringUtils.getIdStr(img)}`);
}
