/*
 * Looks up the stars of dress-ups by id and star, and tells whether the next one can be paid. All
 * lookups go through one nested map; the checks for an owner or a type ask the same question of
 * each matching look until one says yes.
 */
import { gameProto } from '#proto';
import { CFG_DressUp, CFG_DressUpStar } from '../../autoCFG/ConfigInterface';
import type { CostEntry } from '../../struct/cells';
import { canPay } from '../canPay';
import { once } from '../once';
import { playerRow } from './playerRow';

const { ADT_DressUpData } = gameProto.enum_def.ActorDataType;

/** The stars of dress-ups: what each costs and gives. */
export class CFG_DressUpStarEx extends CFG_DressUpStar {
  private static readonly index = once(() => {
    const stars = new Map<number, Map<number, CFG_DressUpStar>>();
    for (const row of CFG_DressUpStarEx.getList()) {
      if (!stars.has(row.id)) stars.set(row.id, new Map());
      // A second row for the same id and star would replace the first and not raise the maximum.
      stars.get(row.id)!.set(row.lv, row);
    }
    return stars;
  });

  static getMaxStar(id: number): number {
    // The number of stars is the highest one if they run from 1 without gaps.
    return CFG_DressUpStarEx.index().get(id)?.size ?? 0;
  }
  static getCfgByLv(id: number, star: number): CFG_DressUpStar | null {
    return CFG_DressUpStarEx.index().get(id)?.get(star) ?? null;
  }
  static getConsume(id: number, star: number): CostEntry | null {
    return CFG_DressUpStarEx.getCfgByLv(id, star)?.consume[0] ?? null;
  }

  /** Whether the next star can be paid. One that the player doesn't own counts as if it had its first. */
  static checkRedPoint(id: number): boolean {
    const star = playerRow(ADT_DressUpData, id)?.lv ?? 1;
    // With star 2 of 5, the row of star 3 is priced; at star 5 there is no next.
    const next = star < CFG_DressUpStarEx.getMaxStar(id) ? CFG_DressUpStarEx.getCfgByLv(id, star + 1) : null;
    return !!next && canPay(next.consume);
  }
  static checkRedPointByOwner(owner: number): boolean {
    return CFG_DressUp.getList().some((row) => row.owner === owner && CFG_DressUpStarEx.checkRedPoint(row.id));
  }
  static checkRedPointByType(type: number): boolean {
    return CFG_DressUp.getList().some((row) => row.type === type && CFG_DressUpStarEx.checkRedPoint(row.id));
  }
}
