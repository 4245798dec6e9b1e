import { gameProto } from '#proto';
import { App } from '../../../App';
import type { PlayerRow } from '../../../neighbours';
import { CFG_CollectionBase, CFG_CollectionItems, CFG_CollectionStar } from '../../autoCFG/ConfigInterface';
import type { CostEntry } from '../../struct/cells';
import { canPay } from '../canPay';
import { CFGFunction } from '../core/CFGFunction';
import { FuncId } from '../core/FuncId';
import { groupBy } from '../groupBy';
import { once } from '../once';
import { CFG_CollectionLvLibEx } from './CFG_CollectionLvLibEx';
import { playerRow } from './playerRow';

const { ADT_CollectionData } = gameProto.enum_def.ActorDataType;
/** The first star is one, and every fifth after it. */
const MILESTONES = 5;

export interface Milestone extends Pick<CFG_CollectionStar, 'lv' | 'desc1'> {
  /** The player has reached it. */
  readonly isActive: boolean;
}

/** The stars of collectibles. What the player has of one: `val` is its star less one, `lv` its level. */
export class CFG_CollectionStarEx extends CFG_CollectionStar {
  static readonly byId = once(() => groupBy(CFG_CollectionStarEx.getList(), ({ id }) => id));

  /** The milestones of a collectible, as they are for somebody with so many stars. */
  static getCfg(id: number, stars: number): Milestone[] {
    const rows = (CFG_CollectionStarEx.byId().get(id) ?? []).filter(({ lv }) => lv % MILESTONES === 1);
    return rows.map(({ lv, desc1 }) => ({ lv, desc1, isActive: stars >= lv }));
  }

  /** What the next level costs. */
  static getLevelConsume({ id, lv }: Pick<PlayerRow, 'id' | 'lv'>): CostEntry[] | null {
    const curve = CFG_CollectionLvLibEx.getOrNull(CFG_CollectionItems.getOrNull(id)?.lv_lib ?? 0);
    return curve?.getConsumeTransform(lv + 1) ?? null;
  }

  /** Whether a star or a level of this tab can be paid. */
  static checkRedPoint(tab: number): boolean {
    if (!App.acModel || !CFGFunction.isOpen(FuncId.Talent)) return false;
    return CFG_CollectionItems.getList().some(({ id, type }) => type === tab && canRise(id));
  }
}

function canRise(id: number): boolean {
  const own = playerRow(ADT_CollectionData, id);
  const star = (own?.val ?? -1) + 2;
  const next = CFG_CollectionStarEx.byId()
    .get(id)
    ?.find(({ lv }) => lv === star);
  if (next && canPay(next.consume)) return true;
  const { star_lv_limit, lv_max } = CFG_CollectionBase.getConstants();
  if (!own || own.lv >= Math.min((own.val + 1) * star_lv_limit, lv_max)) return false;
  const price = CFG_CollectionStarEx.getLevelConsume(own);
  return canPay(price);
}
