import { CFG_BuffType, CFG_TalentNode } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_TalentNodeLvEx } from '../../../../config/newCfg/growth/CFG_TalentNodeLvEx';
import type { Markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import { Bundles } from '../../../utils/Bundles';
import { NumberUtils } from '../../../utils/NumberUtils';
import { StringUtils } from '../../../utils/StringUtils';

export const BRANCHES = ['生存系天赋', '天命系天赋', '主宰系天赋'] as const;
const GROWING = 5;

export enum BranchState {
  CanStudy = 0,
  Studying = 1,
  /** Another branch of its tier is being studied. */
  CantStudySame = 2,
  /** Its tier isn't reached. */
  CantStudyDiff = 3,
  StudyOver = 4,
}
const INACTIVE = 0;
const ACTIVE = 1;

/** The hero's numbers that hold the tree. */
export interface TreeNumbers {
  /** How many tiers are complete. */
  readonly tier: number;
  /** A byte for each branch. */
  readonly activity: number;
  /** Of the first branch; the others follow. */
  readonly node: number;
  /** Of the first of fifteen attributes. */
  readonly attr: number;
}

/** The tree with three branches, of which one at a time is studied. Tiers count from 1, branches from 0, attributes from 1. */
export class TalentTree {
  constructor(private readonly numbers: TreeNumbers) {}

  get completed(): number {
    return ownNumber(this.numbers.tier);
  }
  /** The completed tiers, the present one and the next. */
  get tiers(): number[] {
    const all = CFG_TalentNode.getList().filter(({ id }) => id === 1).length;
    return Array.from({ length: Math.min(all, this.completed + 2) }, (_, i) => i + 1);
  }
  attrLevel(attr: number): number {
    return ownNumber(this.numbers.attr + attr - 1);
  }
  /** How far an attribute has grown in a tier. */
  progress(attr: number, tier: number): { readonly lv: number; readonly max: number } {
    const max = CFG_TalentNodeLvEx.getMaxLv(attr, tier);
    return { max, lv: tier <= this.completed ? max : CFG_TalentNodeLvEx.getlv(tier, this.attrLevel(attr), attr) };
  }
  private isComplete(branch: number, tier: number): boolean {
    return attrsOf(branch).every((attr) => {
      const levels = CFG_TalentNodeLvEx.getMaxLv(attr, tier);
      return !levels || CFG_TalentNodeLvEx.getlv(tier, this.attrLevel(attr), attr) === levels;
    });
  }

  getState(branch: number, tier: number): BranchState {
    const activity = ownNumber(this.numbers.activity);
    const isActive = BRANCHES.some((_, i) => NumberUtils.getIdxNum(activity, i) === ACTIVE);
    const isCurrent = this.completed === tier - 1;
    if (isCurrent && !isActive && NumberUtils.getIdxNum(activity, branch) === INACTIVE) return BranchState.CanStudy;
    const level = ownNumber(this.numbers.node + branch);
    const isComplete = this.isComplete(branch, tier);
    if (level === tier && !isComplete) return BranchState.Studying;
    if (level >= tier && isComplete) return BranchState.StudyOver;
    return this.completed < tier - 1 ? BranchState.CantStudyDiff : BranchState.CantStudySame;
  }
}

export const attrsOf = (branch: number): number[] =>
  Array.from({ length: GROWING }, (_, i) => branch * GROWING + i + 1);
/** What a branch is in a tier. */
export const branchRow = (branch: number, tier: number): CFG_TalentNode | undefined =>
  CFG_TalentNode.getList().find(({ id, lv }) => id === branch + 1 && lv === tier);
export const branchPicture = ({ icon }: CFG_TalentNode): string =>
  `${Bundles.TALENT_ICON}icon_tftb_big_${StringUtils.getIdStr(icon)}`;
export const attrPicture = (attr: number): string => `icon_tftb_small_${StringUtils.getIdStr(attr)}`;
export const attrName = (attr: number): Markup =>
  CFG_BuffType.getOrNull(CFG_TalentNodeLvEx.getInfo(attr)[0]?.[0]?.attr[0]?.type ?? 0)?.name ?? ('' as Markup);
