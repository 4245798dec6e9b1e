/*
 * Tip for one attribute of the tree, placed next to the cell that was tapped. It shows the gain
 * within a single tier, though the table and the hero's number count through all tiers. Each
 * change of the talent numbers draws it again, so an upgrade shows once the new level has come in.
 * TalentView closes it when the tier is complete.
 */
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_TalentNodeLvEx } from '../../../../config/newCfg/growth/CFG_TalentNodeLvEx';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import { Misc15 } from '../../../net/protocol/Misc15';
import type { AttrHaveNextCell } from '../../commonComp/attributes/AttrHaveNextCell';
import { type GrowthAction, TAP_MS } from '../../commonComp/growth/GrowthAction';
import { PRICE_TIMES } from '../../commonComp/prices/AssetComp';
import type { NewTalentNode } from '../view/NewTalentNode';
import { attrName, type TalentTree } from './branches';
import { showAttr } from './showAttr';

/**
 * Stays the same while the tip is open; only the numbers read through tree change.
 */
interface Growing {
  readonly tree: TalentTree;
  readonly attr: number;
  readonly tier: number;
  readonly margin: number;
  readonly position: Point;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TALENT_UP_VIEW]: Growing;
  }
}

/** Percentages are whole ones here. */
const written = (type: number, value: number): string =>
  CFG_BuffType.getOrNull(type)?.showType ? `${Math.round(value / 100)}%` : `${value}`;

/** An attribute of a branch: what it has gained in its tier, and its next level. */
export class TalentTipsView extends BaseView<Growing> {
  itemnode!: Node;
  face!: NewTalentNode;
  row!: AttrHaveNextCell;
  action!: GrowthAction;

  protected override start(): void {
    const { margin, position } = this.viewData;
    this.getComponent(BaseTip)?.initPosUD(this.itemnode, margin, position);
    this.action.setOnTap(this.upgrade, this, TAP_MS);
    this.action.thing = this.face.node;
    // Needed because upgrade itself changes nothing on the screen.
    this.listen(GameEvent.TALENTPROP_CHANGE, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { tree, attr, tier } = this.viewData;
    // Levels within the tier, not the total that attrLevel gives.
    const { lv, max } = tree.progress(attr, tier);
    const levels = CFG_TalentNodeLvEx.getInfo(attr);
    // The value at the last level of the tier before. For tier 1 the index is −1, which finds
    // nothing and gives 0.
    const before = levels[tier - 2]?.at(-1)?.attr[0]?.value ?? 0;
    // Table values run on from tier to tier, so the earlier part is taken off. If the last tier
    // ended at 300 and this level has 500, the gain is 200. A level outside the tier falls back to
    // before and gives 0.
    const gained = (level: number): number => (levels[tier - 1]?.[level - 1]?.attr[0]?.value ?? before) - before;
    const type = levels[0]?.[0]?.attr[0]?.type ?? 0;
    showAttr(this.face, attr, { lv, max });
    // Before its first level it shows what that one gives.
    const value = gained(Math.max(1, lv));
    // At level 0 this equals value, which is why isShowNext also asks for lv above 0.
    const nextValue = gained(lv + 1);
    this.row.UpdateItem({ type, value, nextValue, isShowNext: lv > 0 && lv < max, write: written });
    this.row.labName.string = `${attrName(attr)}:`;
    // Prices go by the total level, unlike lv above.
    const price = CFG_TalentNodeLvEx.getCfg(attr, tree.attrLevel(attr))?.consume[0];
    if (lv >= max || !price) return this.action.setDone();
    this.action.btnLabel.string = lv ? '升级' : '激活';
    this.action.setCosts([price], PRICE_TIMES);
  }

  private upgrade(): void {
    const { tree, attr } = this.viewData;
    // Read afresh, as the level may have risen since the tip was drawn. Without a price nothing is
    // sent.
    const price = CFG_TalentNodeLvEx.getCfg(attr, tree.attrLevel(attr))?.consume[0];
    if (price) afford(price, TIPS_TYPE.matrial, Misc15.sendStudyTalent);
  }
}
