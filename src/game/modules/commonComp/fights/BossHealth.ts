/*
 * Keeps one bar and its percentage on the latest living boss. Bosses arrive in two ways, by the
 * ADD_UNIT event and from the map's list at the start; both go through `notice`, which remembers
 * the boss's data. From then on a change of health redraws the bar if it is his.
 */
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { BComponent } from '../../../component/base/BComponent';
import { MapManager } from '../../../map/MapManager';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import type { MonsterFace } from './MonsterFace';

/** How the boss of this land fares, where everybody looks. */
export class BossHealth extends BComponent {
  face!: MonsterFace;
  bar!: ProgressBar;
  barLab!: Label;
  private boss: VoMonster | null = null;

  protected override onLoad(): void {
    this.listen(GameEvent.ADD_UNIT, this.notice);
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.CREATURE_HP), (handle) => {
      // The event is not bound to one unit, so the handle has to tell whose health changed.
      if (handle === this.boss?.acModel.handler) this.showHealth();
    });
  }
  protected override start(): void {
    // Until a boss is known this draws an empty bar and 0%.
    this.showHealth();
    for (const unit of MapManager.curMap?.getBoss() ?? []) this.notice(unit); // it may have been there first
  }

  private notice(unit: Unit): void {
    const { data } = unit;
    if (unit.isDie() || !(data instanceof VoMonster) || !data.isBoss) return;
    this.boss = data;
    this.face.show(data.idExcel);
    this.showHealth();
  }
  private showHealth(): void {
    const { hp = 0, maxHp = 0 } = this.boss?.acModel ?? {};
    // Without a boss both numbers are 0, and the division would give NaN.
    const share = maxHp > 0 ? hp / maxHp : 0;
    this.bar.value = share;
    // Rounded down, so 100% means unhurt: 199 of 200 shows 99%, but 1 of 200 already shows 0%.
    this.barLab.string = `${Math.floor(100 * share)}%`;
  }
}
