/*
 * Shows the running search for team mates, with the places of the team, the time and buttons to
 * enter at once or to stop. start fills the places once, while the time is renewed ten times a
 * second. The same tick closes the window when the model reports that the search is over.
 */
import { CFG_Teamdungeon } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { request } from '../../../net/protocol/request';
import { Team20 } from '../../../net/protocol/Team20';
import { SpacetimeMatchShowState, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';
import type { SpacetimeMatchItem } from './SpacetimeMatchItem';
import { searchTime } from './searchTime';

/**
 * Adds this window's parameter to the shared ViewData type, so that the compiler knows its id.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SPACETIME_MATCH_VIEW]: { readonly id: number };
  }
}

const rift = SpacetimeRiftMgr.instance;
const TICK_SECONDS = 0.1;

/** While the player and his team look for others. Closed, it leaves a small panel. */
export class SpacetimeMatchView extends BaseView<{ readonly id: number }> {
  floorLab!: Label;
  timeLab!: Label;
  notice!: Node;
  items: SpacetimeMatchItem[] = [];
  enterBtn!: UIButton;
  cancelBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.enterBtn.setOnClick(() => rift.enterNow(this.viewData.id), this);
    // The window is not closed here. Once the model no longer reports a search, the next showTime
    // closes it.
    this.cancelBtn.setOnClick(() => request(() => Team20.sendSpaceTimeStopMatch(), 's_team_dungeon_match_13'), this);
    this.fill();
    this.schedule(this.showTime, TICK_SECONDS);
    this.showTime();
  }

  private fill(): void {
    const row = CFG_Teamdungeon.getOrNull(this.viewData.id);
    if (row) this.floorLab.string = `${row.id}层`;
    this.items.forEach((item, i) => item.refresh(i));
    // The notice needs a team of at least two.
    this.notice.active = rift.teamCount() >= 2;
  }

  private showTime(): void {
    if (rift.isMatching()) this.timeLab.string = searchTime();
    else this.close();
  }

  protected override ended(): void {
    // If the search still goes on, the small panel takes over. If it has ended, as when showTime
    // closed the window, the show state is left alone.
    if (rift.isMatching()) rift.setMatchShowState(SpacetimeMatchShowState.Tips);
  }
}
