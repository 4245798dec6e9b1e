/*
 * Draws the fight screen of a material dungeon from each record: title, wave, rating and what has
 * been won so far. The server's idx is the wave being fought, so idx - 1 waves are passed, and
 * rating and awards go by that number. The clock stops when it runs out or when the settlement
 * arrives, whichever is first.
 */
import { GameEvent } from '../../../../../config/GameEvent';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { blow, MIDDLE } from '../../../../component/pictures/blow';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import type { bagItem } from '../../../commonComp/cells/bagItem';
import { awardsOfWaves, ratingPicture, wavesOf } from '../../model/sideAwards';
import { AbyssTriggerFubenType as Kind, type TriggerFubenSyncData } from '../../model/sideDungeons';
import { SideFightCom } from './SideFightCom';

const TITLES: Readonly<Record<number, string>> = {
  [Kind.PET]: '宠物材料挑战',
  [Kind.HORSE]: '坐骑材料挑战',
  [Kind.FUWEN]: '符文材料挑战',
};

/** Wave after wave, each stronger, until he can't any more. */
export class MaterialFubenFightCom extends SideFightCom {
  titleLab!: Label;
  waveLab!: Label;
  noRating!: Node;
  rating!: ResSprite;
  awards: bagItem[] = [];
  /**
   * Waves passed at the last drawing, kept to notice a new one.
   */
  private passed = 0;

  override initUI(): void {
    super.initUI();
    this.listen(GameEvent.ABYSS_MATERIAL_FUBEN_SETTLE, this.stopClock);
    this.time.node.on('complete', this.stopClock, this);
  }

  protected show({ id, idx }: TriggerFubenSyncData): void {
    this.titleLab.string = TITLES[id] ?? '材料挑战';
    const waves = wavesOf(id).length;
    // At idx 4 of 10 waves 3 are passed and the label reads 4/10. An idx of 11 means 10 passed,
    // while the label stays at 10/10. An idx of 0 counts as none passed.
    const passed = Math.max(0, idx - 1);
    this.waveLab.string = `${Math.min(idx, waves)}/${waves}`;
    this.noRating.active = !passed;
    this.rating.node.active = passed > 0;
    if (passed) this.rating.setSpriteFrame(ratingPicture(passed));
    const items = awardsOfWaves(id, passed);
    this.awards.forEach((cell, i) => {
      cell.node.active = !!items[i];
      if (items[i]) cell.initForShow(items[i], true);
    });
    // Compared before the new number is stored, so the rating pops once per gain and not at every
    // redraw.
    if (passed > this.passed) blow(this.rating.node, MIDDLE);
    this.passed = passed;
  }

  /**
   * Leaving here means giving up. The check in exit still comes first, so nothing is sent while a
   * blessing is being chosen.
   */
  protected override sendExit(): void {
    Abyss100.sendTriggerGiveUp();
  }
}
