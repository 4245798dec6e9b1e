/*
 * Looks up a region by its zone and region numbers together, and starts each instance with
 * canThrough at 1.
 */
import { CFG_SceneArea } from '../../autoCFG/ConfigInterface';

/** The regions of the maps. */
export class CFG_SceneAreaEx extends CFG_SceneArea {
  override readonly canThrough: number = 1;

  static getArea(zone: number, region: number): CFG_SceneAreaEx | null {
    return CFG_SceneAreaEx.getByKeys(zone, region);
  }
}
