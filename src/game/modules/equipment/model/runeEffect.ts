/*
 * Fills the first attribute of a rune into its description, or gives an empty text if the tables
 * lack it or its display type is above 1.
 */
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_FuWenCfg } from '../../../../config/newCfg/equipment/CFG_FuWenCfg';
import type { Markup } from '../../../../engine/parts/markup';
import { StringUtils } from '../../../utils/StringUtils';

/** What a rune of that quality does, in words. */
export function runeEffect(id: number, quality: number): Markup {
  const row = CFG_FuWenCfg.getFuWenCfg(id);
  const attr = row?.getAttrTransformByQaulity(quality)[0];
  const kind = attr && CFG_BuffType.getOrNull(attr.type)?.showType;
  if (!row || kind === undefined || kind > 1) return '';
  const twoDecimals = (value: number): number => Math.round(value * 100) / 100;
  // Display type 1 divides by 100: 1234 becomes 12.34.
  const amount = kind ? twoDecimals(attr!.value / 100) : StringUtils.formatCurrencyKM(twoDecimals(attr!.value), 2);
  // A replacer function keeps `$` signs in the amount literal.
  return row.desc.replace('{0}', () => `${amount}`) as Markup;
}
