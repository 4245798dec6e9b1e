import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import { BComponent } from '../../../../component/base/BComponent';

/** They leave the place over the world free. */
const ASIDE = [ViewId.TARGET_HP_BAR, ViewId.FUNCTION_OPEN_WINDOW_VIEW, ViewId.CHAT_VIEW];

/** Keeps what is offered clear of the buttons around the world, and of those of windows. */
export class OfferPlace extends BComponent {
  overWorld: Margins = {};
  overWindows: Margins = {};

  protected override onLoad(): void {
    this.listen(GameEvent.VIEW_SHOW, this.place);
    this.listen(GameEvent.VIEW_CLOSE, this.place);
    this.place();
  }
  private place(): void {
    const hasWindow = App.ViewManager.hasViewOpened(...ASIDE);
    this.getComponent(Widget)!.margins = hasWindow ? this.overWindows : this.overWorld;
  }
}
