import { CFG_SoulCelebration } from '../../autoCFG/ConfigInterface';
import { CFG_Item } from '../items/CFG_Item';

const colourOf = ({ award }: CFG_SoulCelebration): number => CFG_Item.getOrNull(award.id)?.showColor ?? 0;

/** What the draw of the celebration of souls can bring. */
export class CFG_SoulCelebrationEx extends CFG_SoulCelebration {
  /** The prizes of a part of the preview, best first. Null for a pool that there isn't. */
  static getAwardListByType(pool: number, showType: number): CFG_SoulCelebrationEx[] | null {
    const rows = CFG_SoulCelebrationEx.getGroup(pool);
    if (!rows.length) return null;
    return rows.filter(({ show_type }) => show_type === showType).sort((a, b) => colourOf(b) - colourOf(a));
  }
}
