/*
 * Draws one row of the boss list that `ElementalFight` shows, from an `ElementBossInfo`. A living
 * boss has a health bar. A dead one shows the next fixed hour of refresh on the great ground, and
 * his own countdown elsewhere.
 */
import { App } from '../../../../App';
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { Bundles } from '../../../utils/Bundles';
import type { MonsterFace } from '../../commonComp/fights/MonsterFace';
import type { ElementBossInfo } from '../model/ElementBossMgr';
import { nextRefresh } from '../model/invasion';

const [LORD, GUARD] = [
  ['主宰', 'icon_common_035'],
  ['守卫', 'icon_common_128'],
] as const;

/** An invader: how he fares, or when he is back. */
export class ElementalBossInfoCell extends ItemBase<ElementBossInfo> {
  monHead!: MonsterFace;
  die!: Node;
  /** On the great ground. */
  typeImg!: Sprite;
  typeLab!: Label;
  /** Elsewhere. */
  lvLab!: Label;
  nameLab!: Label;
  health!: Node;
  pb!: ProgressBar;
  pbLab!: Label;
  countdownLab!: CustomTimeLab;
  timeLab!: Label;
  /** Below the row before. */
  line!: Node;

  protected override onLoad(): void {
    this.countdownLab.setText('$1$后刷新');
    // At its end the countdown gets 0, the same as a row that has nothing to count.
    this.countdownLab.node.on('complete', () => this.countdownLab.countLeft(0), this);
  }

  override UpdateItem(boss: ElementBossInfo, index = 0): void {
    super.UpdateItem(boss, index);
    const { bossId, hp_pct, isBigMap, time } = boss;
    const row = CFG_Monster_Int.getOrNull(bossId);
    const isDead = !hp_pct;
    this.monHead.show(bossId, isDead);
    this.line.active = index > 0;
    this.die.active = isDead;
    // The rank comes from the place in the list, not from the boss. `updateMapMonInfos` sorts by
    // id, so this holds as long as the lord has the lowest id.
    const [rank, plate] = index ? GUARD : LORD;
    this.typeImg.node.active = isBigMap;
    this.typeImg.picture = `${Bundles.KIT}/${plate}`;
    this.typeLab.string = rank;
    this.lvLab.string = isBigMap ? '' : `${row?.level ?? ''}级`;
    this.nameLab.string = row?.name ?? '';
    this.health.active = !isDead;
    // The bar takes a share of 1: 45 percent becomes 0.45.
    this.pb.value = hp_pct / 100;
    this.pbLab.string = `${hp_pct}%`;
    this.timeLab.string = isBigMap && isDead ? nextRefresh() : '';
    // `time` is a fixed moment, so a row drawn again later still counts right: with 451 seconds
    // left on arrival and 60 gone since, 391,000 milliseconds remain.
    this.countdownLab.countLeft(isBigMap || !isDead ? 0 : time - App.TimeManager.getCurServerMS());
  }
}
