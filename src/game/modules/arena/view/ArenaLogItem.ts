/*
 * Fills one row of the arena's fight log. The flag of the entry picks a whole set of pictures and
 * one of two score labels, so a row looks either won or lost throughout. Every part is set on each
 * call, so a row that is given another fight keeps nothing of the one before.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { type ArenaLogVo, WON } from '../model/ArenaMgr';

const ATLAS = `${Bundles.ARENA}arena`;
const LOOKS = {
  won: { row: 'list_jjc_004', plate: 'list_jjc_005', word: 'txt_jjc_001' },
  lost: { row: 'list_jjc_006', plate: 'list_jjc_007', word: 'txt_jjc_002' },
};

/** How a fight has ended, against whom, and what it has changed. */
export class ArenaLogItem extends ItemBase<ArenaLogVo> {
  resultBg!: ResSprite;
  resultBg2!: ResSprite;
  resultImg!: ResSprite;
  headItem!: HeadItem;
  timeLab!: Label;
  nameLab!: Label;
  fightLab!: Label;
  winScoreLab!: Label;
  loseScoreLab!: Label;

  override UpdateItem(entry: ArenaLogVo, index = 0): void {
    super.UpdateItem(entry, index);
    const { flag, time, attack, score, actorBase } = entry;
    // Only the flag 1 is a win. Every other value is shown as lost.
    const isWon = flag === WON;
    const { row, plate, word } = LOOKS[isWon ? 'won' : 'lost'];
    this.resultBg.setSpriteFrame(ATLAS, row);
    this.resultBg2.setSpriteFrame(ATLAS, plate);
    this.resultImg.setSpriteFrame(ATLAS, word);
    // The entry holds a moment in server seconds, so the time passed since then is worked out, cut
    // to whole numbers and followed by the word for "ago".
    this.timeLab.string = `${TimerUtil.tickCountToStr6(Math.floor(App.TimeManager.getPassTimeBySerEnd(time)))}前`;
    this.headItem.setInfo(actorBase);
    this.nameLab.string = actorBase?.name ?? '';
    this.fightLab.string = StringUtils.formatCurrencyKM(attack, 1);
    this.winScoreLab.node.active = isWon;
    this.loseScoreLab.node.active = !isWon;
    // Both labels get the text, but only one is visible. A loss of 12 brings its own minus sign, a
    // gain is written without a plus.
    this.winScoreLab.string = this.loseScoreLab.string = String(score);
  }
}
