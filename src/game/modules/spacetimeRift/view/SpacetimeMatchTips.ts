/*
 * Shows the time spent searching on a small panel, renewed each second while a search runs; its
 * button leaves it to the rift model to bring up the match display again.
 */
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';
import { searchTime } from './searchTime';

const rift = SpacetimeRiftMgr.instance;

/** Stays on the screen while others are looked for and the player does something else. */
export class SpacetimeMatchTips extends BComponent {
  timeLab!: Label;
  openBtn!: UIButton;

  protected override onLoad(): void {
    this.openBtn.setOnClick(() => rift.checkShowMatch());
    this.schedule(this.showTime, 1);
  }
  protected override onEnable(): void {
    // Draws at once, or an old time would stand until the next tick.
    this.showTime();
  }

  private showTime(): void {
    if (rift.isMatching()) this.timeLab.string = searchTime();
  }
}
