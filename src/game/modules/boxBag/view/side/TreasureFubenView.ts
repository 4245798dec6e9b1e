/*
 * Loads the last monster of the config's coin list into each figure of the entry window, or id 0
 * if there is no config, without waiting for the pictures.
 */
import { CFG_AbyssTriggerBase } from '../../../../../config/autoCFG/ConfigInterface';
import type { MonsterCom } from '../../../commonComp/heroes/MonsterCom';
import { DiceEntryView } from './DiceEntryView';

/** Treasures that run about, full of coins. */
export class TreasureFubenView extends DiceEntryView {
  monsters: MonsterCom[] = [];
  protected readonly place = 'tomb';

  protected override start(): void {
    const richest = CFG_AbyssTriggerBase.getOrign()?.coin_monster_list.at(-1) ?? 0;
    for (const monster of this.monsters) void monster.loadMonster(richest);
  }
}
