import type { Markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { AutoScrollLabel } from '../../../component/texts/AutoScrollLabel';

/** Pixels a second. */
const SPEED = 40;

/** Runs announcements through its window, one after another, and hides when there are no more. */
export class AutoScrollChatItem extends BComponent {
  vectMask!: AutoScrollLabel;
  private readonly queue: Markup[] = [];
  private isPlaying = false;

  updateContent(text: Markup): void {
    this.queue.push(text);
    if (!this.isPlaying) this.playNext();
  }

  private playNext(): void {
    const text = this.queue.shift();
    this.isPlaying = this.node.active = text !== undefined;
    if (text === undefined) return;
    this.vectMask.scrollSpeed = SPEED;
    this.vectMask.setLabel(text, this.playNext, this);
  }
}
