/*
 * Shows a boss card in a list of choices and, where the layout has one, a mark for a boss felled
 * before.
 */
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import { show } from '../../commonComp/cells/cellParts';
import type { Boss, BossCard } from '../../commonComp/fights/BossCard';

export interface BossEntry extends Boss {
  /** Somebody has felled him before. */
  readonly isFelled?: boolean;
}

/** A boss to choose. */
export class BossSysItem extends ItemBase<BossEntry> {
  card!: BossCard;
  felled: Node | null = null;

  override UpdateItem(boss: BossEntry, index = 0): void {
    super.UpdateItem(boss, index);
    this.card.show(boss);
    // The mark is set on every update because list items are reused; an absent flag counts as not
    // felled.
    show(this.felled, !!boss.isFelled);
  }
}
