/*
 * Draws one line of a boss and takes the player there on a tap. UpdateItem sets what stays the
 * same for a line, while refresh redraws what changes: whether the hero is on it, whether it
 * closes soon, and the time until the boss returns. Refresh also runs by itself when boss news
 * arrives or the countdown ends.
 */
import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { MapManager } from '../../../map/MapManager';
import type { MonsterFace } from '../../commonComp/fights/MonsterFace';
import { BossPos } from '../model/BossPos';
import { BossSysMgr } from '../model/BossSysMgr';
import type { BossLine } from '../model/lines';

const CLOSES_SOON = 60_000;

/** A line on which a boss can be met, and when he is back there. A tap leads to it. */
export class BossLineItem extends ItemBase<BossLine> {
  btn!: UIButton;
  lineLab!: Label;
  stateLab!: Label;
  timeLab!: CustomTimeLab;
  /** He is there. */
  bossIcon!: Node;
  face: MonsterFace | null = null;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onTap, this);
    this.timeLab.node.on('complete', this.refresh, this);
    this.listen(GameEvent.BOSS_SYS_INFO, this.refresh);
  }

  override UpdateItem(line: BossLine, index = 0): void {
    super.UpdateItem(line, index);
    this.face?.show(line.mid);
    this.lineLab.string = `${CFG_Scene.getOrNull(line.scene)?.line ?? index + 1} 线`;
    this.refresh();
  }

  private refresh(): void {
    const { mData: line } = this;
    // News can arrive before the item has been given a line.
    if (!line) return;
    const bosses = BossSysMgr.instance;
    const isHere = line.scene === MapManager.curMapId;
    const open = bosses.getLeftTimeIn(line.scene);
    // An unknown boss counts as having no time left, so his icon is shown.
    const left = bosses.getBossPos2(BossPos.getKey2(line.scene, line.mid))?.leftTime ?? 0;
    // Zero means no closing time to warn of. With 45,000 left the warning appears, with 60,001 it
    // does not yet.
    const closesSoon = open > 0 && open <= CLOSES_SOON;
    this.SetSelected(isHere);
    this.stateLab.string = `${isHere ? '当前 ' : ''}${closesSoon ? '1分钟后关闭' : ''}`;
    this.timeLab.countLeft(left);
    this.bossIcon.active = left <= 0;
  }

  private onTap(): void {
    if (!this.mData) return;
    const { scene, tp } = this.mData;
    if (scene === MapManager.curMapId) App.showTip('已在当前线路');
    else App.teleProtNpc(tp);
  }
}
