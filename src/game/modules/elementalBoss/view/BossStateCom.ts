/*
 * Shows one line of state from the counts that `ElementBossMgr` keeps. The owner calls `setData`
 * with a rank, and each later change of the counts redraws the same rank.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import { ElementBossMgr } from '../model/ElementBossMgr';
import { nextRefresh } from '../model/invasion';

export enum Rank {
  Lord = 1,
  Guards = 2,
}
const GUARDS = 8;
const [ALIVE, DOWN] = [0x30e57c, 0xfb5762];

/** Whether the lord of the planet is awake, or how many of his guards. */
export class BossStateCom extends BComponent {
  stateLab!: Label;
  private type = Rank.Lord;

  protected override onLoad(): void {
    this.listen(GameEvent.ELEMENTALCNT_CHANGE, () => this.setData(this.type));
  }

  setData(type: Rank): void {
    this.type = type;
    const info = ElementBossMgr.instance.getBigMapInfo();
    const isLord = type === Rank.Lord;
    // Before the counts have come they pass for 0, and the next refresh is written.
    const count = (isLord ? info?.sp_boss_cnt : info?.normal_boss_cnt) ?? 0;
    // Five guards give 5/8只存活; the lord has no number.
    this.stateLab.string = !count ? nextRefresh() : isLord ? '存活' : `${count}/${GUARDS}只存活`;
    this.stateLab.node.color = count ? ALIVE : DOWN;
  }
}
