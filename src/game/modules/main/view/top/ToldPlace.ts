import { GameEvent } from '../../../../../config/GameEvent';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import { worldBox } from '../../../../../engine/node/space';
import { freePlace, isWindow, viewsInSight } from '../../../../../manager/views/freePlace';
import { BComponent } from '../../../../component/base/BComponent';

/** Seconds until a window shows what it has to say. More may follow: so often it's looked at again. */
const SETTLED = 0.1;
const AGAIN = 1;
/** For what keeps its height, a place above or below is so much farther away. */
const ASIDE = 8;
/** What a step to the right and one up do to each margin. */
const STEPS: Readonly<Record<keyof Margins, readonly [right: number, up: number]>> = {
  left: [1, 0],
  right: [-1, 0],
  centerX: [1, 0],
  top: [0, -1],
  bottom: [0, 1],
  centerY: [0, 1],
};

/**
 * Keeps what is told or offered clear of what the player looks at, and of what else is told. While there is nothing to tell
 * its node has no height.
 */
export class ToldPlace extends BComponent {
  overWorld: Margins = {};
  /** The same, if there is no other. */
  overWindows: Margins | null = null;
  onJourneys: Margins | null = null;
  /** It rather moves aside than up or down: from a title bar, or towards the buttons of a fight. */
  keepsHeight = true;

  protected override onLoad(): void {
    for (const event of [GameEvent.VIEW_SHOW, GameEvent.VIEW_CLOSE])
      this.listen(event, () => this.scheduleOnce(this.place, SETTLED));
    this.node.on('resized', this.place, this);
    this.schedule(this.giveWay, AGAIN);
  }

  private readonly place = (): void => {
    if (!this.node.height) return;
    this.getComponent(Widget)!.margins = this.home;
    this.giveWay();
  };

  /** It stays where nothing is in its way. */
  private readonly giveWay = (): void => {
    const { node } = this;
    if (!node.height) return;
    const here = worldBox(node);
    const { x, y } = freePlace(
      here,
      node.parent!.children.filter((other) => other !== node),
      this.keepsHeight ? ASIDE : 1,
    );
    const widget = this.getComponent(Widget)!;
    if (x !== here.x || y !== here.y) widget.margins = move(widget.margins, x - here.x, y - here.y);
  };

  private get home(): Margins {
    const views = viewsInSight();
    const isOnJourney = views.some(({ shows }) => shows === 'journey');
    return (isOnJourney ? this.onJourneys : views.some(isWindow) ? this.overWindows : null) ?? this.overWorld;
  }
}

const move = (margins: Margins, right: number, up: number): Margins =>
  Object.fromEntries(
    Object.entries(margins).map(([side, distance]: [string, number]) => {
      const [x, y] = STEPS[side as keyof Margins];
      return [side, distance + x * right + y * up];
    }),
  );
