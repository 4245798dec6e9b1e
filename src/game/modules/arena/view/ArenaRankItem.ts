/*
 * Draws one row of the arena ladder. Rows of the list come in through UpdateItem with an entry
 * from the server, while the player's own row is filled by setMyInfo from his hero and ArenaMgr.
 * Both end in show(), which sets the texts and the background.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { ArenaMgr, type ArenaRankVo } from '../model/ArenaMgr';

const ATLAS = `${Bundles.ARENA}arena`;

/** A place on the ladder. The player's own one looks different. */
export class ArenaRankItem extends ItemBase<ArenaRankVo> {
  bg!: ResSprite;
  rankLab!: Label;
  head!: HeadItem;
  nameLab!: Label;
  scoreLab!: Label;

  override UpdateItem(entry: ArenaRankVo, index = 0): void {
    super.UpdateItem(entry, index);
    const { rank, score, actorBase } = entry;
    this.head.setInfo(actorBase);
    this.show('list_jjc_phb_001', rank, score, actorBase?.name ?? '');
  }

  setMyInfo(): void {
    const hero = App.acModel;
    if (!hero) return;
    this.head.setInfoByModel(hero);
    // The score is a property of the hero, the rank lies in the manager. The ladder message
    // updates both before its event goes out, so calling this again on that event shows the new
    // numbers.
    const score = hero.getPropValueAsNumber(Prop.Arena_Score);
    this.show('list_jjc_phb_002', ArenaMgr.instance.getRank(), score, hero.pureName);
  }

  private show(background: string, rank: number, score: number, name: string): void {
    this.bg.setSpriteFrame(ATLAS, background);
    this.rankLab.string = String(rank);
    this.nameLab.string = name;
    this.scoreLab.string = String(score);
  }
}
