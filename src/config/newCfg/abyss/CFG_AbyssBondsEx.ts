import { Logger } from '../../../framework/log/Logger';
import { CFG_AbyssBonds } from '../../autoCFG/ConfigInterface';

/** Bonds between the weapons of a hero: kind 1 by their element, kind 2 by their own kind. */
export class CFG_AbyssBondsEx extends CFG_AbyssBonds {
  /** The steps of one bond, rising. */
  static getBonds(id: number, type: number): readonly CFG_AbyssBondsEx[] {
    const steps = CFG_AbyssBondsEx.getGroup(id, type);
    if (!steps.length) Logger.error(`找不到羁绊 id:${id} type:${type}`);
    return steps;
  }
}
