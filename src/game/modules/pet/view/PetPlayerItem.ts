/*
 * Shows one robber with his name, power and figure, and how long his robbery still runs. When the
 * clock ends, the item hides and the server is asked for the state of that trip. The button opens
 * the dismissal view for the grid that setData stored last.
 */
import { App } from '../../../../App';
import { CFG_PetAdventrueBase } from '../../../../config/autoCFG/ConfigInterface';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { framework } from '../../../../framework/Framework';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { PetAdventrueData } from '../model/PetAdventrueDataManager';
import { showPower } from './power';
import type { TripClock } from './TripClock';

/** The server may be a little behind. */
const LATER_MS = 1000;

/** Somebody who robs one of the player's trips. */
export class PetPlayerItem extends BComponent {
  nameLab!: Label;
  powerLab!: Label;
  hero!: HeroCom;
  clock!: TripClock;
  btn!: UIButton;
  private grid = 0;

  protected override onLoad(): void {
    this.btn.setOnClick(() => App.ViewManager.show(ViewId.PET_DISMISS_VIEW, { grid: this.grid, isSelf: true }), this);
  }

  setData({ name, attack, acModel, rob_time, grid }: PetAdventrueData): void {
    this.grid = grid;
    // What follows the first backslash is cut off; a name without one stays whole.
    this.nameLab.string = name.split('\\')[0]!;
    showPower(this.powerLab, attack);
    void this.hero.loadHeroActrualy(acModel);
    this.clock.run(rob_time, CFG_PetAdventrueBase.getOrign()?.rob_time ?? 0, () => {
      this.node.active = false;
      // The wait runs on the shared timer, as this node has just been hidden. It uses the grid of
      // the trip that ended, even if the item has been given another since.
      framework.timer.once(LATER_MS, this, () => PetAdventrue103.sendPetAdventrueUpdate(grid));
    });
  }
}
