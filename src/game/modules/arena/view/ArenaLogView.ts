/*
 * Lists the arena fights that ArenaMgr holds. What is already there is shown at once, and fresh
 * logs are asked for each time the view starts.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import { Arena101 } from '../../../net/protocol/Arena101';
import { type ArenaLogVo, ArenaMgr } from '../model/ArenaMgr';

/** The player's fights, and those of others against his copy. */
export class ArenaLogView extends PlainView {
  scrollView!: VirtualViewList<ArenaLogVo>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    // Listening begins before the request, so that its answer redraws the list.
    this.listen(GameEvent.ARENA_LOGS_CHANGE, this.updateContent);
    this.updateContent();
    Arena101.requestArenaLogs();
  }

  private updateContent(): void {
    this.scrollView.ShowData(ArenaMgr.instance.getLogList(), { of: this });
  }
}
