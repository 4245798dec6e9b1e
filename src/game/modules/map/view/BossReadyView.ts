/*
 * Shows the name and the model of a boss for two seconds and then closes itself. The id comes with
 * the view's data, and everything else is looked up from it.
 */
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { framework } from '../../../../framework/Framework';
import { neighbours } from '../../../../neighbours';
import { BaseView } from '../../../component/base/BaseView';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';

const SHOWN_MS = 2000;

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BOSS_READY_VIEW]: Arrival;
  }
}
interface Arrival {
  readonly bossId: number;
}

/** Says which boss has come. */
export class BossReadyView extends BaseView<Arrival> {
  nameLab!: Label;
  mon!: MonsterCom;

  protected override onLoad(): void {
    const { bossId } = this.viewData;
    const boss = CFG_Monster_Int.getOrNull(bossId);
    // Closes before anything is loaded or timed if the boss is unknown or BoxBagMgr reports that
    // it's over.
    if (!boss || neighbours.BoxBagMgr.isOver) return this.close();
    this.nameLab.string = boss.name;
    // The size is half a unit above the configured one: a scaleModel of 1 gives 1.5.
    void this.mon.loadMonster(bossId, [0, 0, 0.5 + boss.scaleModel]);
    framework.timer.once(SHOWN_MS, this, this.close);
  }
}
