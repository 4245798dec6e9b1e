import { ItemBase } from '../../../component/base/ItemBase';
import type { BossCard } from '../../commonComp/fights/BossCard';
import type { BossPos } from '../model/BossPos';

/** A boss of this ground, and whether he is awake. */
export class BossStatuItem extends ItemBase<BossPos> {
  card!: BossCard;

  override UpdateItem(boss: BossPos, index = 0): void {
    super.UpdateItem(boss, index);
    this.card.show({ monster: boss.bossId, backIn: Math.max(0, boss.leftTime) });
  }
}
