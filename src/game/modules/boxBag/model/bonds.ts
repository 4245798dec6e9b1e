/*
 * Prepares a bond for display: bondSteps compares its count with the configured steps, and
 * bondFace picks name, color and icon by its kind.
 */
import { App } from '../../../../App';
import { CFG_AbyssBondsEx } from '../../../../config/newCfg/abyss/CFG_AbyssBondsEx';
import { ImgPathMgr } from '../../../../manager/res/ImgPathMgr';
import { ColorUtils } from '../../../utils/ColorUtils';
import { type Bond, BondKind } from './BagWorth';

/** What a bond gives, and how many of its steps are reached. */
export function bondSteps({ kind, type, count }: Bond): {
  readonly steps: readonly CFG_AbyssBondsEx[];
  readonly reached: number;
} {
  const steps = CFG_AbyssBondsEx.getBonds(kind, type);
  // The first step that needs more than count ends the reached ones, so steps must come in
  // ascending order. With steps at 2, 4 and 6, a count of 4 finds index 2, so two are reached; a
  // count of 6 finds none, which means all.
  const open = steps.findIndex((step) => step.count > count);
  return { steps, reached: open < 0 ? steps.length : open };
}

export function bondFace({ kind, type }: Pick<Bond, 'kind' | 'type'>): {
  readonly name: string;
  readonly color: string;
  /** Among the pictures of the kit. */
  readonly icon: string;
} {
  const isElement = kind === BondKind.Element;
  return {
    name: App.getLanCustom(`item_${isElement ? 'attr' : 'sub'}_type_${type}`),
    color: isElement ? ColorUtils.getAttrsTypeColor(type) : ColorUtils.getWeaponTypeColor(type),
    icon: isElement ? ImgPathMgr.getAttrsTypePng(type) : ImgPathMgr.getWeaponTypePng(type),
  };
}
