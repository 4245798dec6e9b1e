import { CFG_HorseConfigEx, CFG_RideBlessEx } from '../../../config/newCfg/growth/mounts';
import type { Feature } from '../../Feature';

/** Mounts. */
export const mount = {
  managers: { CFG_HorseConfigEx: () => CFG_HorseConfigEx, CFG_RideBlessEx: () => CFG_RideBlessEx },
} satisfies Feature;
