/*
 * Fills the menu once, when it starts: banners into the page view, then one button for each
 * visible function into the grid, the lower row or the column. Each button gets its row through
 * setData and looks after itself from then on. Empty areas are switched off only after all places
 * are filled, because that depends on the nodes they hold. Nothing here adds a button for a
 * function that becomes visible while the menu is open.
 */
import type { CFG_MainFunc } from '../../../../../config/autoCFG/ConfigInterface';
import { CFG_MainFuncEx } from '../../../../../config/newCfg/core/CFG_MainFuncEx';
import { FunctionType } from '../../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../../config/struct/ConditionStd';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { PlainView } from '../../../../component/base/BaseView';
import type { PageViewEx } from '../../../../component/lists/PageViewEx';
import type { Banner } from './BannerItem';
import { RightFuncBtn } from './RightFuncBtn';

const BANNERS: readonly Banner[] = [
  { icon: 'bg_zjm_guanggaotu_001', funcId: FuncId.FirstKillBoss },
  { icon: 'bg_zjm_guanggaotu_002', funcId: FuncId.CycleAct },
];
/**
 * A type left out of this list gets no buttons. A new one also needs a branch in parentOf, or it
 * lands in the left column.
 */
const PLACES = [FunctionType.Middle, FunctionType.Bottom, FunctionType.Left] as const;

/** The menu: every function of the game that the player may see. */
export class RightFuncCom extends PlainView {
  /** By the `subType` of the row, from 1: plain and with a panel of its own for the grid, for the lower row, for the column. */
  templates: Prefab[] = [];
  itemParent!: Node;
  itemDownParent!: Node;
  itemLeftParent!: Node;
  /** Between the grid and the lower row. */
  line!: Node;
  pageView!: PageViewEx<Banner>;

  override showMask = true;
  override maskOpacity = 90;
  override canClickBgClose = true;
  override showMaskTips = false;

  protected override start(): void {
    this.pageView.setData(BANNERS);
    for (const place of PLACES) {
      const rows = CFG_MainFuncEx.sortFunctionList(CFG_MainFuncEx.getFunctionListByType(place));
      for (const row of rows) if (!ConditionStd.isHide(row.funcId)) this.add(row, this.parentOf(place));
    }
    for (const place of [this.itemParent, this.itemLeftParent, this.itemDownParent])
      place.active = place.children.length > 0;
    // Relies on the loop above: the line separates two areas, so it shows only if both have
    // buttons.
    this.line.active = this.itemParent.active && this.itemDownParent.active;
  }

  private parentOf(place: FunctionType): Node {
    if (place === FunctionType.Middle) return this.itemParent;
    return place === FunctionType.Bottom ? this.itemDownParent : this.itemLeftParent;
  }
  private add(row: CFG_MainFunc, parent: Node): void {
    // A subType of 3 takes templates[2]; a row without a template is skipped and leaves no empty
    // node behind.
    const template = this.templates[row.subType - 1];
    if (!template) return;
    const node = parent.addChild(instantiate(template));
    node.name = `funBtn_${row.id}`;
    node.getComponent(RightFuncBtn)!.setData(row);
  }
}
