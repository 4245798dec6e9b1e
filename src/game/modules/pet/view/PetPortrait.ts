/*
 * Shows a pet's figure together with whichever of name, element and stars the owner has supplied.
 * setPet refreshes these each time but loads the figure only when battle_id differs from the one
 * remembered, and clear forgets it.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { showPetElement } from './petLooks';

/** A pet as it lives, with its name. */
export class PetPortrait extends BComponent {
  figure!: MonsterCom;
  nameLab: NamePlate | null = null;
  element: ResSprite | null = null;
  stars: CollectionStarCell | null = null;
  /** Of the figure. */
  size = 2;
  private shown = 0;

  setPet(id: number, star = 0, onLoad?: () => void): void {
    const kind = CFG_PetConfig.getOrNull(id);
    if (!kind) return this.clear();
    this.node.active = true;
    this.nameLab?.show(kind.name, kind.quality);
    showPetElement(this.element, kind);
    if (this.stars) this.stars.node.active = star > 0;
    this.stars?.UpdateStar(star);
    // For the same figure this returns early, so onLoad is not called either. A caller that relies
    // on it has to call clear first.
    if (kind.battle_id === this.shown) return;
    // Remembered before the load is done, so a second call meanwhile doesn't start another.
    this.shown = kind.battle_id;
    void this.figure.loadMonster(kind.battle_id, [0, 0, this.size], undefined, onLoad);
  }

  /** Whoever comes next arrives, even if he is of the same kind. */
  clear(): void {
    this.shown = 0;
    this.node.active = false;
  }
}
