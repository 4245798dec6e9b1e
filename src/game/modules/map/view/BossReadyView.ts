import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { framework } from '../../../../framework/Framework';
import { BaseView } from '../../../component/base/BaseView';
import { neighbours } from '../../../neighbours';
import type { MonsterCom } from '../../commonComp/MonsterCom';

const SHOWN_MS = 2000;

/** Says which boss has come. */
export class BossReadyView extends BaseView {
  nameLab!: Label;
  mon!: MonsterCom;

  protected override onLoad(): void {
    const { bossId } = this.viewData as { readonly bossId: number };
    const boss = CFG_Monster_Int.getOrNull(bossId);
    if (!boss || neighbours.BoxBagMgr.isOver) return this.close();
    this.nameLab.string = boss.name;
    void this.mon.loadMonster(bossId, [0, 0, 0.5 + boss.scaleModel]);
    framework.timer.once(SHOWN_MS, this, this.close);
  }
}
