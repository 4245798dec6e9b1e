import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import { BComponent } from '../../../../component/base/BComponent';

/** Keeps what is offered clear of all buttons: of those around the world, and of those of a window. */
export class OfferPlace extends BComponent {
  overWorld: Margins = {};
  overWindows: Margins = {};

  protected override onLoad(): void {
    this.listen(GameEvent.VIEW_SHOW, this.place);
    this.listen(GameEvent.VIEW_CLOSE, this.place);
    this.place();
  }
  private place(): void {
    const hasWindow = App.ViewManager.hasViewOpened(ViewId.TARGET_HP_BAR);
    this.getComponent(Widget)!.margins = hasWindow ? this.overWindows : this.overWorld;
  }
}
