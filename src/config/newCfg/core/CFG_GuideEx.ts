import { CFG_Guide } from '../../autoCFG/ConfigInterface';
import { groupBy } from '../groupBy';
import { once } from '../once';

/** The steps of the guides. */
export class CFG_GuideEx extends CFG_Guide {
  private static readonly guides = once(() => groupBy(CFG_GuideEx.getList(), ({ id }) => id));

  /** All steps by their guide, in the order of the table. */
  static getStepList(): ReadonlyMap<number, readonly CFG_GuideEx[]> {
    return CFG_GuideEx.guides();
  }

  static getSteps(guide: number): readonly CFG_GuideEx[] {
    return CFG_GuideEx.guides().get(guide) ?? [];
  }

  static getStep(guide: number, step: number): CFG_GuideEx | null {
    return CFG_GuideEx.getSteps(guide).find((row) => row.step === step) ?? null;
  }

  /** The nodes that the step points at. */
  getTargets(): string[] {
    return this.target ? this.target.split('|') : [];
  }
}
