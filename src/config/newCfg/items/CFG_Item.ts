import { CFG_Item_Int } from '../../autoCFG/ConfigInterface';
import type { FuncId } from '../core/FuncId';

const GO = 2;

/** The items. */
export class CFG_Item extends CFG_Item_Int {
  getIcon(): string {
    return String(this.icon);
  }
  /** Grade of quality. */
  getShowColor(): number {
    return this.showColor;
  }
  /** The function in which it is used, if it has one. */
  getWay(): FuncId | undefined {
    const [form, target, ...more] = this.hintButton ?? [];
    return form === GO && !more.length ? target : undefined;
  }
}
