import type { GameEvent } from '../../../../config/GameEvent';
import type { Animation } from '../../../../engine/components/Animation';
import { BComponent } from '../../../component/base/BComponent';

const SECONDS = 2;

/** Celebrates for a moment that a task was accepted, or handed in. */
export class TaskAutoVisible extends BComponent {
  static readonly HEIGHT = 64;
  event!: 'TASK_ACCEPT' | 'TASK_FINISH';
  banner!: Animation;

  protected override onLoad(): void {
    this.listen(this.event satisfies keyof typeof GameEvent, this.updateView);
  }

  /** Of two in a row, the second ends with the first. */
  updateView(): void {
    this.banner.node.active = true;
    this.node.height = TaskAutoVisible.HEIGHT;
    this.banner.play('animation');
    this.scheduleOnce(() => {
      this.banner.node.active = false;
      this.node.height = 0;
    }, SECONDS);
  }
}
