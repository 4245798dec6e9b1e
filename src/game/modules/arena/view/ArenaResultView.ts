/*
 * Shows the end of an arena duel in two steps. The hero appears at once, cheering or dead, and
 * after a short wait come the numbers and awards, read from the result in ArenaMgr. That result
 * must therefore be stored before the view opens. Only then does a tap count, which asks the
 * server to leave the arena and closes the view.
 */
import { App } from '../../../../App';
import { CFG_ArenaBase } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { blow, drop, GREAT } from '../../../component/pictures/blow';
import { MapManager } from '../../../map/MapManager';
import { Arena101 } from '../../../net/protocol/Arena101';
import { Property2 } from '../../../net/protocol/Property2';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { type AssetComp, PLAIN } from '../../commonComp/prices/AssetComp';
import { itemsOf } from '../../shop/model/awards';
import { ArenaMgr, WON } from '../model/ArenaMgr';
import type { ArenaRankArrNode } from './ArenaRankArrNode';

/** First one sees the hero. Nobody shall close it by the last touch of the fight. */
const SHOWN_AFTER = 0.8;
const AFTER_A_DUEL = 3;

/** How a duel in the arena has ended. A tap leads back to where it began. */
export class ArenaResultView extends PlainView {
  heroCom!: HeroCom;
  headItem!: HeadItem;
  resultNode!: Node;
  title!: Node;
  rankLab!: Label;
  scoreAsset!: AssetComp;
  scoreArrNode!: ArenaRankArrNode;
  rankArrNode!: ArenaRankArrNode;
  awards!: CellRow<bagItem>;
  closeMaskBtn!: UIButton;

  override shows = 'prizes' as const;

  protected override start(): void {
    // A missing result counts as lost here.
    const isWon = ArenaMgr.instance.getResultVo()?.win === WON;
    // Hidden and locked together, and released together by the timer below. If one were left out
    // there, the result would stay unseen or the view could not be closed by a tap.
    this.resultNode.active = false;
    this.closeMaskBtn.touchEnable = false;
    this.closeMaskBtn.setOnClick(this.leave, this);
    // Asked of the player on the map and not of the result, so he is revived only if he is really
    // dead there.
    if (MapManager.curMap?.mainPlayer?.isDead) Property2.sendRelive2(AFTER_A_DUEL);
    if (App.acModel) this.heroCom.loadHeroActrualy(App.acModel, false, isWon ? UnitAnim.idle2 : UnitAnim.dead, isWon);
    this.scheduleOnce(() => {
      this.resultNode.active = true;
      this.closeMaskBtn.touchEnable = true;
      // The result is read again at this point. If it has been cleared during the wait, the panel
      // opens with its numbers and awards unfilled.
      this.updateContent();
      if (isWon) drop(this.title, () => blow(this.title, GREAT));
    }, SHOWN_AFTER);
  }

  private updateContent(): void {
    const result = ArenaMgr.instance.getResultVo();
    if (!result) return;
    const { win, score, rank, scoreAdd, rankAdd } = result;
    const { win_awards, fail_awards } = CFG_ArenaBase.getConstants();
    this.headItem.setInfoByModel(App.acModel, false);
    this.scoreAsset.setData({ id: 0, type: Prop.Arena_Score, count: score }, PLAIN);
    // Rank and score come from the result itself, so they belong to the same fight as the two
    // changes shown beside them.
    this.rankLab.string = String(rank);
    this.scoreArrNode.setData(scoreAdd);
    this.rankArrNode.setData(rankAdd);
    // The awards aren't part of the server's result. They come from the arena's constants, one set
    // for a win and one for a defeat.
    fillCells(this.awards, itemsOf(win === WON ? win_awards : fail_awards));
  }

  private leave(): void {
    // Closing alone would only remove the view. The request is what tells the server that the
    // player is done with the arena fight.
    Arena101.requestArenaLeave();
    this.close();
  }
}
