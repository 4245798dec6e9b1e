/*
 * Finds what a card holds by library and position; a floor is first turned into its library
 * through its own row, and an unknown floor gives undefined.
 */
import { CFG_Teamdungeon, CFG_TeamdungeonAward } from '../../autoCFG/ConfigInterface';

/** What lies under the cards of the rift. */
export class CFG_TeamdungeonAwardEx extends CFG_TeamdungeonAward {
  static getRewByLib(library: number, idx: number): CFG_TeamdungeonAward | undefined {
    return CFG_TeamdungeonAwardEx.getList().find((row) => row.id === library && row.idx === idx);
  }
  static getRewByLevelId(floor: number, idx: number): CFG_TeamdungeonAward | undefined {
    const row = CFG_Teamdungeon.getOrNull(floor);
    return row ? CFG_TeamdungeonAwardEx.getRewByLib(row.award_lib, idx) : undefined;
  }
}
