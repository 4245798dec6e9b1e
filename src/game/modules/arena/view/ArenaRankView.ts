import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import { Arena101 } from '../../../net/protocol/Arena101';
import { showBest } from '../../commonComp/heroes/RankHeroItem';
import type { ArenaRankVo } from '../model/ArenaMgr';
import type { ArenaRankItem } from './ArenaRankItem';

/** The ladder: its first three as they are now, everybody, and the player's own place. */
export class ArenaRankView extends PlainView {
  list!: VirtualViewList<ArenaRankVo>;
  /** Of a hero on the podium. */
  rankHero!: Prefab;
  /** On the podium, the first one first. */
  places: Node[] = [];
  own!: ArenaRankItem;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.listen(GameEvent.ARENA_RANK_CHANGE, this.show);
    this.own.setMyInfo();
    Arena101.requestArenaRank();
  }

  private show(ranks: readonly ArenaRankVo[]): void {
    this.list.ShowData(ranks);
    const best = ranks.filter(({ rank }) => rank <= this.places.length);
    showBest(
      this.places,
      this.rankHero,
      best.map(({ acModel }) => acModel),
    );
    this.own.setMyInfo();
  }
}
