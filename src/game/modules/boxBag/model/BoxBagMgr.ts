import { ClearedLevels } from './ClearedLevels';
import { BagType } from './grid';

/**
 * All that the client knows of abyss and realm, by one name. Each of its layers is one idea: what lies in the bags (`BoxBags`),
 * what that is worth (`BagWorth`), the run (`AbyssRun`), side dungeons (`SideDungeonState`), and what the player has cleared
 * (`ClearedLevels`).
 */
export class BoxBagMgr extends ClearedLevels {
  private static made: BoxBagMgr | null = null;
  static get instance(): BoxBagMgr {
    return (BoxBagMgr.made ??= new BoxBagMgr());
  }

  /** Somebody else may log in: nothing of this player may be left. */
  forget(): void {
    this.clear();
    for (const bag of [BagType.TEMP, BagType.FIGHT, BagType.SAFE]) this.clearBagItems(bag);
    this.boxFlag = this.enterTick = this.totalTime = 0;
  }
}
