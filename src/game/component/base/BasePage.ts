import { App } from '../../../App';
import { CustomEventTimingType } from '../../../sdk/CustomEventTimingType';
import { BComponent } from './BComponent';

/**
 * The base of every page of a window with tabs. The container makes it when its tab is first chosen. `Data` is what the
 * window was opened with.
 */
export class BasePage<Data = undefined> extends BComponent {
  viewData!: Data;
  /** Of the window. */
  viewId = '';
  index = -1;

  /** Each time the page is shown. */
  onPage(): void {}

  /** Pages with paid offers tell the channel's statistics that they were seen. */
  trackPayEvent(): void {
    const seen = { ui_id: `${this.viewId}${this.index}` };
    App.SdkManger.trackCustomEvent(CustomEventTimingType.CUSTOM_EVENT_RECHARGE_VIEW, JSON.stringify(seen));
  }
}
