import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import { Label } from '../../../../../engine/components/Label';
import { RichText } from '../../../../../engine/components/RichText';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import type { Node } from '../../../../../engine/node/Node';
import { type Box, worldBox } from '../../../../../engine/node/space';
import { windowSize } from '../../../../../engine/node/windowSize';
import { BComponent } from '../../../../component/base/BComponent';
import { UIButton } from '../../../../component/buttons/UIButton';
import { EndingWord } from '../../../commonComp/EndingWord';

/** They leave the place over the world free. */
const ASIDE = [ViewId.TARGET_HP_BAR, ViewId.FUNCTION_OPEN_WINDOW_VIEW, ViewId.CHAT_VIEW];
/** Seconds until a window shows what it has to say. */
const SETTLED = 0.1;

/** Keeps what is offered clear of the buttons around the world, and of what windows say and ask. */
export class OfferPlace extends BComponent {
  overWorld: Margins = {};
  /** The first that is free, or else the one that covers least. */
  overWindows: readonly Margins[] = [];

  protected override onLoad(): void {
    this.listen(GameEvent.VIEW_SHOW, this.placeSoon);
    this.listen(GameEvent.VIEW_CLOSE, this.placeSoon);
    this.node.on('resized', this.placeSoon, this);
    this.placeSoon();
  }
  private placeSoon(): void {
    this.unschedule(this.place);
    this.scheduleOnce(this.place, SETTLED);
  }

  private readonly place = (): void => {
    const widget = this.getComponent(Widget)!;
    const window = App.ViewManager.hasViewOpened(...ASIDE) ? App.ViewManager.getTopView() : null;
    if (!window) {
      widget.margins = this.overWorld;
      return;
    }
    const things = seenIn(window.node);
    const covered = this.overWindows.map((margins) => {
      widget.margins = margins;
      const own = worldBox(this.node);
      return things.filter((thing) => overlap(thing, own)).length;
    });
    widget.margins = this.overWindows[covered.indexOf(Math.min(...covered))]!;
  };
}

/** Words and buttons. What is as wide as half the screen is a ground to tap on. */
const seenIn = (window: Node): Box[] =>
  [
    ...[Label, RichText, UIButton].flatMap((kind): { readonly node: Node }[] =>
      window.getComponentsInChildren<Label | RichText | UIButton>(kind),
    ),
    ...window.getComponentsInChildren(EndingWord).map(({ word }) => ({ node: word })),
  ]
    .filter(({ node }) => node.activeInHierarchy)
    .map(({ node }) => worldBox(node))
    .filter(({ width }) => width > 0 && width < windowSize.width / 2);

const overlap = (a: Box, b: Box): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
