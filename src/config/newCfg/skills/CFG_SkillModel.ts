import { CFG_SkillModel_Int } from '../../autoCFG/ConfigInterface';

const CENTRE = [0, 0] as const;

/** How skills look and sound. */
export class CFG_SkillModel extends CFG_SkillModel_Int {
  /** Where the caster's effect (0) and the target's (1) are shifted to. */
  getOffset(effect: number): readonly [x: number, y: number] {
    const offset = this.offset?.[effect];
    return offset?.length ? offset : CENTRE;
  }
}
