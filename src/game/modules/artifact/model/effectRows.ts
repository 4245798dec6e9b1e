import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { AttrEntry } from '../../../../config/struct/cells';
import { StringUtils } from '../../../utils/StringUtils';
import { ownedOf } from './artifacts';

/** A line about what grows with deeds. */
export interface EffectRow {
  /** The attribute that the deeds raise. */
  readonly type: number;
  readonly nameStr: string;
  readonly nowAttr: string;
  /** Empty where nothing follows. */
  readonly nextAttr: string;
  /** The value stays as it is until somebody wakes the artifact, or for good. */
  readonly isLast?: boolean;
}

const short = (value: number): string => StringUtils.formatCurrencyKM(value, 2);
const effectAt = (artifact: CFG_ArtifactItemsEx, level: number): AttrEntry | undefined =>
  artifact.getAttrTaskTransform(level)[0];

/** Its deed now and a level later: what one counts, how often they count, and what they add up to. */
export function effectRows(artifact: CFG_ArtifactItemsEx): EffectRow[] {
  const { row, level, isLastLevel, effects } = ownedOf(artifact);
  const at = (level: number): readonly [string, string, string] => {
    const value = effectAt(artifact, level)?.value ?? 0;
    const most = CFG_ArtifactItemsEx.getTaskMax(artifact.id, level);
    return [`+${short(value)}`, short(most), `+${short(value * effects)}`];
  };
  const effect = effectAt(artifact, level);
  if (!effect) return [];
  const { type } = effect;
  const [value, most, sum] = at(level);
  const hasNext = !!row && !isLastLevel;
  const next = hasNext ? at(level + 1) : ['', '', ''];
  return [
    [artifact.msg, value],
    ['已经生效/上限', `(${short(effects)}/${most})`],
    ['累计加成', sum],
  ].map(([nameStr = '', nowAttr = ''], i) => ({ type, nameStr, nowAttr, nextAttr: next[i]!, isLast: !hasNext }));
}

/** The same at a level where the deeds are complete. */
export function fullEffectRows(artifact: CFG_ArtifactItemsEx, level: number): EffectRow[] {
  const effect = effectAt(artifact, level);
  if (!effect) return [];
  const { type, value } = effect;
  const most = CFG_ArtifactItemsEx.getTaskMax(artifact.id, level);
  return [
    [artifact.msg, `+${short(value)}`],
    ['生效上限', short(most)],
    ['累计加成', `+${short(value * most)}`],
  ].map(([nameStr = '', nowAttr = '']) => ({ type, nameStr, nowAttr, nextAttr: '' }));
}
