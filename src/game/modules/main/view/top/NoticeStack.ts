import { GameEvent } from '../../../../../config/GameEvent';
import { MapEvent } from '../../../../../config/MapEvent';
import type { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { tween } from '../../../../../engine/tween/Tween';
import { BComponent } from '../../../../component/base/BComponent';

/** What the login brings isn't news. */
const SETTLE_SECONDS = 3;
const GAP = 6;
const STAY_SECONDS = 1.5;
const FADE_OUT_SECONDS = 0.2;
const RISE_SECONDS = 0.15;
const SINK_SECONDS = 0.1;
/** Room for those that aren't known yet. */
const SPARE = 3;
/** So many can be read at once: above them they fade. */
const READ = 8;

/** Short notices over each other that fade by themselves, the newest at the bottom. Its node keeps room for them. */
export abstract class NoticeStack extends BComponent {
  cellPrefab!: Prefab;
  protected fadeInSeconds = 0.3;
  /** So many are seen at once: by then the first one fades. */
  protected readonly most: number = 10;
  /** The newest one comes up from below the others. */
  protected readonly rises: boolean = false;
  /** The player is in the world, and what changes from now on is told. */
  protected initPlayer = false;
  /** So many wait for their turn. */
  private more = 0;

  protected override onLoad(): void {
    this.listen(MapEvent.ENTER_WORLD_SUCCESS, this.arm);
    this.listen(GameEvent.ENTER_GAME, this.arm); // on slow lines these notices come after the hero
  }
  private arm(): void {
    this.scheduleOnce(() => {
      this.initPlayer = true;
    }, SETTLE_SECONDS);
  }

  /** `fill` writes what the notice says. `more` follow. */
  protected showNotice<Cell extends Component>(kind: new () => Cell, fill: (cell: Cell) => void, more = 0): void {
    const notice = instantiate(this.cellPrefab);
    fill(notice.getComponent(kind)!);
    this.more = more;
    if (this.rises) notice.y = -this.node.children.reduce((height, { height: own }) => height + own + GAP, 0);
    this.node.addChild(notice).opacity = 0;
    if (this.shownCount === 1 || this.usedHeight > this.node.height) this.makeRoom();
    this.restack(RISE_SECONDS, this.rises ? null : notice);
    tween(notice)
      .to(this.fadeInSeconds, { opacity: 255 })
      .delay(STAY_SECONDS)
      .to(FADE_OUT_SECONDS, { opacity: 0 })
      .call(() => this.remove(notice))
      .start();
  }
  private remove(notice: Node): void {
    notice.destroy();
    if (!this.shownCount) this.node.height = 0;
    this.restack(SINK_SECONDS);
  }

  makeRoom(): void {
    this.node.height = this.heightOf(Math.min(this.shownCount + this.more + SPARE, READ));
  }
  /** Without what may still come. */
  get usedHeight(): number {
    return this.heightOf(Math.min(this.shownCount + this.more, READ));
  }
  get fullHeight(): number {
    return this.heightOf(this.most);
  }
  private heightOf(count: number): number {
    return Math.min(count, this.most) * (this.node.children[0]!.height + GAP) - GAP;
  }

  get shownCount(): number {
    return this.node.children.length;
  }

  /** `newest` is at its place at once. */
  private restack(seconds: number, newest: Node | null = null): void {
    [...this.node.children].reverse().forEach((notice, i) => {
      const y = i * (notice.height + GAP);
      if (notice !== newest) tween(notice).to(seconds, { y }, 'quartOut').start();
    });
  }
}
