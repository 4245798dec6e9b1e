import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { TargetHpBar } from '../../fight/target/TargetHpBar';

/** The health of the rift's boss. It stays as long as he lives, at whomever the player aims. */
export class SpaceBossHpBar extends TargetHpBar {
  protected override open(): void {}

  setTarget(boss: Unit): void {
    if (boss.data instanceof VoMonster) this.follow(boss, boss.data);
  }
  protected override leave(): void {
    // The others may go on while the player lies.
    if (!this.boss.isValidUnit() || this.boss.isDie()) this.node.active = false;
  }
}
