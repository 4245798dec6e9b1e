import type { Feature } from '../../Feature';
import { GodGearMgr } from './model/GodGearMgr';

/** God gear. */
export const godGear = { managers: { GodGearMgr: () => GodGearMgr.instance } } satisfies Feature;
