/*
 * Lets the player spend speed-up items on one running trip. Opening looks up the trip by its grid
 * and limits the stepper to what is owned and useful; each step rewrites the time saved.
 * Submitting sends the count and closes the window once the updated trip has come back.
 */
import { App } from '../../../../App';
import { CFG_PetAdventrueBase, CFG_PetAdventrueMap } from '../../../../config/autoCFG/ConfigInterface';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { escape, markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { request } from '../../../net/protocol/request';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { TripClock } from './TripClock';

/** Pets that are to be back sooner. */
export class PetAccelerateView extends BaseView<DataOf<typeof ViewId.PET_ACCELERATE_VIEW>> {
  override showMask = true;
  clock!: TripClock;
  item!: bagItem;
  nameLab!: Label;
  step!: StepCom;
  savedLab!: RichTextEx;
  submitBtn!: UIButton;

  override addUIBindEvents(): void {
    this.step.setValueChangedCallback((count) => this.onStepChange(count));
    this.submitBtn.setOnClick(this.submit, this);
  }

  protected override start(): void {
    const trip = trips.getMyDataByGrid(this.viewData.grid);
    const rules = CFG_PetAdventrueBase.getOrign();
    const [cost] = rules?.speed_consume ?? [];
    // Without the trip, the rules or a cost the window stays unfilled, and the stepper is never
    // given its range.
    if (!trip || !rules || !cost) return;
    this.clock.run(trip.time, CFG_PetAdventrueMap.getOrNull(trip.type)?.time ?? 0);
    const owned = App.UserController.bagInfo.getItemNumById(cost.id);
    const item = GlobalFunc.parseItem(cost.id, cost.type, owned);
    if (item) this.item.initForShow(item, true, { forceNum: true });
    this.nameLab.string = item?.getName() ?? '';
    const seconds = App.TimeManager.getLeftTimeBySerEnd(trip.time) / 1000;
    // With none owned the range starts at 0, so submit can refuse with a tip.
    const least = owned > 0 ? 1 : 0;
    // Rounded up, so that the last item may cover a remainder: with 1000 seconds left and 300 for
    // each item, 4 are useful, and a player who owns 3 can choose up to 3.
    this.step.init(least, Math.min(owned, Math.ceil(seconds / rules.adventrue_speed_time)));
    // Fills the label for the starting count.
    this.onStepChange(least);
  }

  private onStepChange(count: number): void {
    const time = escape(TimerUtil.getTimeFormat((CFG_PetAdventrueBase.getOrign()?.adventrue_speed_time ?? 0) * count));
    this.savedLab.string = markup`加速时间：<color=#30E57C>${time}</color>`;
  }

  private async submit(): Promise<void> {
    const count = this.step.currentValue;
    if (count <= 0) return App.showTip('道具不足');
    const { grid } = this.viewData;
    // The reply is also handled by the receiver of adventures, which stores the trip. If the
    // request fails, the window stays open with its count.
    if (!(await request(() => PetAdventrue103.sendPetAdventrueSpeed(grid, count), 's_pet_adventrue_update_7'))) return;
    App.showTip('加速成功');
    // The player may have closed the window during the wait.
    if (this.isValid) this.close();
  }
}
