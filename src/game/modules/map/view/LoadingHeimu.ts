/*
 * Closes itself after 1250 ms, and as a journey makes ToldPlace keep its notices out of sight
 * meanwhile.
 */
import { framework } from '../../../../framework/Framework';
import { PlainView } from '../../../component/base/BaseView';

const MIN_WAIT_TIME = 1250;

/** Black for a moment. */
export class LoadingHeimu extends PlainView {
  override shows = 'journey' as const;

  protected override onLoad(): void {
    framework.timer.once(MIN_WAIT_TIME, this, this.close);
  }
}
