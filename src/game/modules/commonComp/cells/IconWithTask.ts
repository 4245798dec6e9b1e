// The game doesn't use this: `TaskCom` tells what a task asks for.

import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { UIColor } from '../../../../config/GameDefine';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { Frame } from '../../../../engine/parts/Frame';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

type IconId = number | string;

/** What a task asks for: its picture, and how many of it the player has. */
export class IconWithTask extends BComponent {
  icon!: Node;
  num!: Label;
  total!: Label;
  taskProgress!: ProgressBar;
  /** Backgrounds of the box. */
  taskBoxs: Frame[] = [];
  /**
   * Background shown now. -1 is no place in the list, so the first choice from it gets through.
   */
  private index = -1;
  /**
   * Id of the picture that loadOnce set last; null lets the next one through.
   */
  private paramsId: IconId | null = null;

  setNum(count: number): void {
    this.num.string = `${count}`;
  }

  setTotal(count: number): void {
    this.total.string = `${count}`;
  }

  /**
   * The count shown stops at the need. With 7 of 5 it reads 5 in green and the bar is hidden; with
   * 2 of 5 it reads 2 in red and the bar moves to 0.4.
   */
  setProgress(have: number, need: number): void {
    const count = Math.min(have, need);
    const isDone = count >= need;
    this.setNum(count);
    this.setTotal(need);
    this.taskProgress.node.active = !isDone;
    this.num.node.color = isDone ? UIColor.GREEN : UIColor.RED;
    if (!isDone)
      this.trackTween(
        tween(this.taskProgress)
          .to(0.2, { value: count / need })
          .start(),
      );
  }

  setTaskBoxBG(index: number): void {
    const sprite = this.getComponent(Sprite);
    // Without a sprite the index isn't stored, so a later call with the same index tries again.
    if (index === this.index || !sprite) return;
    this.index = index;
    // An index outside the list clears the background.
    sprite.frame = this.taskBoxs[index] ?? null;
  }

  // The picture

  loadIcon(prefix: string, id: IconId): void {
    // Sets the picture directly, without asking or changing the id that loadOnce remembers.
    this.icon.getComponent(ResSprite)?.setSpriteFrame(prefix + id);
  }

  loadMonsterIcon(monsterId: number): void {
    const row = CFG_Monster_Int.getOrNull(monsterId);
    // The monster's id is what is remembered, but the picture is named by the row's identity. An
    // unknown monster leaves the picture as it is.
    if (row) this.loadOnce(monsterId, Bundles.MONSTER, row.identity);
  }
  loadItemIcon(id: IconId): void {
    this.loadOnce(id, Bundles.ITEM);
  }
  loadHomeNpcIcon(id: IconId): void {
    this.loadOnce(id, Bundles.NPC_HOME_ICON);
  }
  loadTaskNpcIcon(id: IconId): void {
    this.loadOnce(id, Bundles.NPC_TASK_ICON);
  }
  loadSpecialNpcIcon(id: IconId): void {
    this.loadOnce(id, Bundles.NPC_SPECIAL_ICON);
  }
  loadDungeonsIcon(id: IconId): void {
    this.loadOnce(id, Bundles.NPC_DUNGEONS_ICON);
  }

  /**
   * Skips the load when the id is the one remembered. The prefix isn't compared, so purge has to
   * come between two kinds of pictures that share an id. `name` stands in for the id where the
   * picture is called something else.
   */
  private loadOnce(id: IconId, prefix: string, name = id): void {
    if (id === this.paramsId) return;
    this.paramsId = id;
    this.loadIcon(prefix, name);
  }

  /** The next picture loads, also if it is the same. */
  purge(): void {
    this.paramsId = null;
  }
}
