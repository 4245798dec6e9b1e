/*
 * Gives each new instance its starting measures once the base constructor has run: 0 for three of
 * them, 140 for the other two.
 */
import { CFG_ModelHeight_Int } from '../../autoCFG/ConfigInterface';

/** The measures of a model in pixels. */
export class CFG_ModelHeight extends CFG_ModelHeight_Int {
  override readonly shadowScale: number = 0;
  override readonly beAttackHeight: number = 0;
  override readonly bodyRadius: number = 0;
  override readonly hpHeight: number = 140;
  override readonly manaHeight: number = 140;
}
