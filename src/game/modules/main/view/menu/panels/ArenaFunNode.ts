/*
 * Shows the arena's score, rank and remaining challenges. On loading it draws what ArenaMgr holds
 * already, then asks the server for fresh data; ARENA_INIT_INFO runs the same drawing again.
 */
import { GameEvent } from '../../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../../../engine/components/Label';
import { neighbours } from '../../../../../../neighbours';
import { BComponent } from '../../../../../component/base/BComponent';
import { Arena101 } from '../../../../../net/protocol/Arena101';
import type { AssetComp } from '../../../../commonComp/prices/AssetComp';
import { showOwned } from './showOwned';

/** In the menu: how the player stands in the arena. */
export class ArenaFunNode extends BComponent {
  rankLab!: Label;
  scoreComp!: AssetComp;
  challengeLab!: Label;

  protected override onLoad(): void {
    this.listen(GameEvent.ARENA_INIT_INFO, this.updateContent);
    this.updateContent();
    // Asked for last, when the listener is in place, so that the answer can't arrive unheard.
    Arena101.requestArenaInfo();
  }

  private updateContent(): void {
    showOwned(this.scoreComp, Prop.Arena_Score); // no event tells of a new score
    this.rankLab.string = String(neighbours.ArenaMgr.getRank());
    this.challengeLab.string = String(neighbours.ArenaMgr.getLeftChallengeTimes());
  }
}
