/*
 * Draws one tier of rewards for victories over a boss: the count reached, the items and how far
 * the claim has got. One state from stateOfTier drives the background, the fading and the red
 * dots, so these agree with each other. The item has no button handler of its own.
 */
import type { CFG_BossKillTimes } from '../../../../config/autoCFG/ConfigInterface';
import type { Sprite } from '../../../../engine/components/Sprite';
import { markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../../shop/model/awards';
import { killsOf, stateOfTier } from '../model/rewards';

const FAINT = 120;

/** What so many victories over a boss bring. */
export class FirstKillRewardItem extends ItemBase<CFG_BossKillTimes> {
  face!: Sprite;
  titleLab!: RichTextEx;
  /** From the right. */
  items!: CellRow<bagItem>;

  override UpdateItem(tier: CFG_BossKillTimes, index = 0): void {
    super.UpdateItem(tier, index);
    const { id, times, awards } = tier;
    const state = stateOfTier(tier);
    // Capped at the goal: 13 victories for a tier of 10 read 10/10, while 4 read 4/10. The
    // comparison below still holds, as the capped number equals the goal exactly when it is
    // reached.
    const kills = Math.min(times, killsOf(id).kills);
    const progress = HtmlUtils.makeHtmlByBool(kills >= times, markup`${kills}/${times}`);
    this.face.picture = `${Bundles.KIT}/row${state === 'due' ? '-selected' : ''}`;
    this.titleLab.string = markup`击杀${times}次可获得 (${progress})`;
    this.titleLab.node.opacity = state === 'taken' ? FAINT : 255;
    fillCells(this.items, itemsOf(awards), state === 'taken');
    // Set for both outcomes and after the cells are filled, so a reused cell loses the dot of an
    // earlier tier.
    for (const cell of this.items.cells) cell.setItemRed(state === 'due');
  }
}
