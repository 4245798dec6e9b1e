import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import { BComponent } from '../../../../component/base/BComponent';

/** They leave the place over the world free. */
const ASIDE = [ViewId.TARGET_HP_BAR, ViewId.FUNCTION_OPEN_WINDOW_VIEW, ViewId.CHAT_VIEW];

/** Of one offer. */
const WIDTH = 300;

/** Keeps what is offered clear of all buttons: of those around the world, of the menu and dialogs, and of whole windows. */
export class OfferPlace extends BComponent {
  overWorld: Margins = {};
  overDialogs: Margins = {};
  overWindows: Margins = {};

  protected override onLoad(): void {
    this.listen(GameEvent.VIEW_SHOW, this.place);
    this.listen(GameEvent.VIEW_CLOSE, this.place);
    this.place();
  }
  private place(): void {
    const { ViewManager } = App;
    const hasDialog = ViewManager.hasViewOpened(...ASIDE);
    const hasWindow = hasDialog && ViewManager.hasBaseViewOpen();
    const overAll = hasWindow ? this.overWindows : this.overDialogs;
    this.node.width = hasWindow ? 2 * WIDTH : WIDTH;
    this.getComponent(Widget)!.margins = hasDialog ? overAll : this.overWorld;
  }
}
