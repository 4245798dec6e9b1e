import { CFG_Item_Int } from '../../autoCFG/ConfigInterface';

/** The items. */
export class CFG_Item extends CFG_Item_Int {
  getIcon(): string {
    return String(this.icon);
  }
  /** Grade of quality. */
  getShowColor(): number {
    return this.showColor;
  }
}
