import type { Point } from '../../../engine/node/space';
import { BComponent } from '../base/BComponent';
import type { ResSprite } from '../pictures/ResSprite';

/** A row of equally wide pictures that drifts to the left for ever: what has left comes back at the right. */
export class CarouselView extends BComponent {
  /** From left to right. */
  sprites: ResSprite[] = [];
  /** Milliseconds in which the row moves by its whole width. */
  interval = 4500;
  private isRunning = false;
  private places: Point[] = [];
  private width = 0;
  /** Pixels since the last picture came round. */
  private way = 0;

  protected override onLoad(): void {
    this.width = this.sprites[0]?.node.width ?? 0;
    this.places = this.sprites.map(({ node: { x, y } }) => ({ x, y }));
  }

  initStart(paths: readonly string[]): void {
    if (this.sprites.length < 2) return;
    this.reset();
    this.sprites.forEach((sprite, i) => paths[i] && sprite.setSpriteFrame(paths[i]));
    this.node.active = true;
    this.isRunning = true;
  }

  stop(): void {
    this.node.active = false;
    this.isRunning = false;
    this.reset();
  }

  reset(): void {
    this.way = 0;
    this.sprites.forEach((sprite, i) => {
      sprite.clear();
      const place = this.places[i];
      if (place) sprite.node.setPosition(place.x, place.y);
    });
  }

  protected override update(dt: number): void {
    const { sprites, width } = this;
    if (!this.isRunning || !width) return;
    const step = ((sprites.length * width) / this.interval) * 1000 * dt;
    for (const { node } of sprites) node.x -= step;
    this.way += step;
    if (this.way < width) return;
    this.way -= width;
    const first = sprites.shift()!;
    first.node.x = sprites.at(-1)!.node.x + width;
    sprites.push(first);
  }

  protected override onDestroy(): void {
    this.isRunning = false;
  }
}
