import type { Graphics } from '../../../../engine/components/Graphics';
import type { Node } from '../../../../engine/node/Node';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { ColorUtils } from '../../../utils/ColorUtils';

const FLASH_SECONDS = 0.05;
const BURST_SECONDS = 0.35;
/** Of a draw of skills: until its burst, and what the first result of a window has besides. */
const [OPENING_SECONDS, INTRO_SECONDS] = [1.17, 1.8];

/** Larger than any screen. */
const [WIDTH, HEIGHT] = [3000, 1600];

/** What comes before the cards: something grows until it bursts. */
export class DrawReveal extends BComponent {
  /** A question mark, a blade of light, or the star of the skills. */
  sign!: Node;
  burst!: Node;
  /** Those without an intro flash instead. */
  flash: Graphics | null = null;
  intro: Node | null = null;

  protected override onLoad(): void {
    this.flash?.rectangle(-WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT, ColorUtils.WHITE);
    this.stop();
  }

  stop(): void {
    this.unscheduleAll();
    for (const part of this.parts) {
      stopTweens(part);
      part.active = false;
    }
  }

  /** `laid` is when the cards come. */
  play(isFirst: boolean, laid: () => void): void {
    this.stop();
    this.grow();
    if (!this.intro) {
      this.scheduleOnce(() => this.whiten(laid), OPENING_SECONDS);
      return;
    }
    this.scheduleOnce(this.explode, OPENING_SECONDS);
    if (isFirst) this.shine(this.intro);
    this.scheduleOnce(laid, isFirst ? INTRO_SECONDS : OPENING_SECONDS + BURST_SECONDS);
  }

  private get parts(): Node[] {
    return [this.sign, this.burst, this.flash?.node ?? null, this.intro].filter((part) => part !== null);
  }

  private grow(): void {
    const { sign } = this;
    Object.assign(sign, { active: true, scale: 0.3, opacity: 0, angle: 0 });
    tween(sign)
      .to(0.35, { scale: 1, opacity: 255 }, 'backOut')
      .repeat(6, (tremble) => tremble.to(0.05, { angle: 5 }).to(0.05, { angle: -5 }))
      .to(0.2, { scale: 1.25, angle: 0 }, 'quadIn')
      .start();
  }

  private whiten(laid: () => void): void {
    const flash = this.flash!.node;
    this.sign.active = false;
    flash.active = true;
    this.scheduleOnce(() => {
      flash.active = false;
      this.explode();
      laid();
    }, FLASH_SECONDS);
  }

  private explode(): void {
    const { sign, burst } = this;
    sign.active = false;
    Object.assign(burst, { active: true, scale: 0.3, opacity: 255, angle: 0 });
    tween(burst)
      .to(BURST_SECONDS, { scale: 2.4, opacity: 0, angle: 20 }, 'quadOut')
      .call(() => {
        burst.active = false;
      })
      .start();
  }

  private shine(intro: Node): void {
    Object.assign(intro, { active: true, scale: 0, opacity: 255, angle: 0 });
    tween(intro)
      .to(OPENING_SECONDS, { scale: 1, angle: 60 }, 'quadOut')
      .to(INTRO_SECONDS - OPENING_SECONDS, { scale: 1.6, opacity: 0, angle: 90 }, 'quadIn')
      .call(() => {
        intro.active = false;
      })
      .start();
  }
}
