import type { Node } from '../../../../engine/node/Node';
import { calm } from '../../../../engine/tween/calm';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { blow, drop, GREAT } from '../../../component/pictures/blow';

/** First one sees the hero. */
const HERO_SECONDS = 0.16;
/** Larger, its head would be out of sight. */
const HIGH = { from: 1.8 };
const RISE = 50;
/** The picture is so much larger while it trembles that its edges stay out of sight. */
const TREMBLE = { x: 7, scale: 1.012 };

/** The word with which a fight ends: victory falls and strikes, and rays open behind the hero; defeat sinks, without light. */
export class EndingWord extends BComponent {
  word!: Node;
  /** Only of a victory. */
  rays: Node | null = null;

  protected override start(): void {
    const { word, rays } = this;
    word.opacity = 0;
    if (!rays) return this.sink();
    const { opacity } = rays;
    rays.opacity = 0;
    this.scheduleOnce(() => {
      word.opacity = 255;
      drop(
        word,
        () => {
          blow(word, { ...GREAT, rays: 0 });
          this.tremble();
          rays.scale = 0.5;
          tween(rays).delay(0.1).to(0.16, { scale: 1, opacity }, 'quadOut').start();
        },
        HIGH,
      );
    }, HERO_SECONDS);
  }

  private sink(): void {
    const { word } = this;
    const { y } = word;
    if (!calm.isOn) word.y = y + RISE;
    tween(word).delay(HERO_SECONDS).to(0.4, { y, opacity: 255 }, 'sineOut').start();
  }

  private tremble(): void {
    if (calm.isOn) return;
    const { x, scale } = TREMBLE;
    tween(this.node)
      .set({ x, scale })
      .to(0.06, { x: -x / 2 })
      .to(0.05, { x: x / 4 })
      .to(0.05, { x: 0, scale: 1 })
      .start();
  }
}
