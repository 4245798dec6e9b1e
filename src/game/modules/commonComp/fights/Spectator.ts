/*
 * Loads the monster that the pet's row names as its `battle_id`, or 0 without a row; `pet` must be
 * set before `start`.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { MonsterCom } from '../heroes/MonsterCom';

/** A pet that came to watch. */
export class Spectator extends MonsterCom {
  pet = 0;

  protected override start(): void {
    void this.loadMonster(CFG_PetConfig.getOrNull(this.pet)?.battle_id ?? 0);
  }
}
