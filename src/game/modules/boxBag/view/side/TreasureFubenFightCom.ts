/*
 * Draws the treasure hunt: the rate reached so far and how many of each monster are left. Config
 * list, faces, labels and the record's counts all go by the same position. The labels themselves
 * remember the last counts, so a redraw can tell what has changed.
 */
import { CFG_AbyssTriggerBase } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import type { Label } from '../../../../../engine/components/Label';
import { land } from '../../../../component/pictures/blow';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { MonsterFace } from '../../../commonComp/fights/MonsterFace';
import { ratePicture } from '../../model/sideAwards';
import type { TriggerFubenSyncData } from '../../model/sideDungeons';
import type { AutoLootAdvice } from './AutoLootAdvice';
import { SideFightCom } from './SideFightCom';

/** Treasures run about, and the clock runs, too. */
export class TreasureFubenFightCom extends SideFightCom {
  rate!: ResSprite;
  faces: MonsterFace[] = [];
  counts: Label[] = [];
  advice!: AutoLootAdvice;

  override initUI(): void {
    super.initUI();
    this.time.node.on('complete', this.stopClock, this);
    // The blessing window sends this when it ends, with or without a choice.
    this.listen(GameEvent.SELECT_WEAPON_OVER, () => this.advice.nudge());
  }

  protected show({ rate, lastMonsters }: TriggerFubenSyncData): void {
    this.rate.setSpriteFrame(ratePicture(rate));
    (CFG_AbyssTriggerBase.getOrign()?.coin_monster_list ?? []).forEach((monster, i) => {
      const [face, lab] = [this.faces[i], this.counts[i]];
      const text = String(lastMonsters[i] ?? 0);
      // The list may be longer than the places on the screen; the rest is left out.
      if (!face || !lab) return;
      // Stands before the early return, so the face is drawn even when its count stays the same.
      face.show(monster, text === '0');
      if (lab.string === text) return;
      // An empty label has had no count yet: going from empty to 5 is quiet, from 5 to 4 it lands.
      const isLess = lab.string !== '';
      lab.string = text;
      if (isLess) land(lab.node);
    });
  }
}
