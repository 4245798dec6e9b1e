import { App } from '../../../../App';
import { CFG_ActivityFunc } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BrilliantActFuncEx } from '../../../../config/newCfg/core/CFG_BrilliantActFuncEx';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point } from '../../../../engine/node/space';
import { windowSize } from '../../../../engine/node/windowSize';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BaseView } from '../../../component/base/BaseView';
import { ActivityBtn } from '../../commonComp/notices/ActivityBtn';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BRILLIANT_ACT_TIPS]: Place;
  }
}
interface Place {
  /** Of the button, in the world. */
  readonly position: Point;
}

/** Below the tapped button. */
const DROP = 40;
const INSET = 10;

/** The activity hall: one button for each activity, below the button of the main screen that opened it. */
export class BrilliantActTips extends BaseView<Place> {
  itemNode!: Node;
  /** The two kinds of buttons that rows ask for. */
  p1!: Prefab;
  p2!: Prefab;

  protected override onLoad(): void {
    for (const { funcId, activityId, sort } of CFG_BrilliantActFuncEx.getFunctionList()) {
      const row = CFG_ActivityFunc.getOrNull(activityId);
      if (row && !ConditionStd.isHide(funcId)) this.addButton({ ...row, funcId, sort });
    }
    this.itemNode.getComponent(Layout)?.updateLayout();
    const { position } = this.viewData;
    const { x, y } = App.tipLayer ? fromWorld(App.tipLayer, position) : position;
    this.itemNode.setPosition(x, y - DROP);
  }

  /** A link has no button: then it opens in the middle. */
  override fromLink([x = windowSize.width / 2, y = windowSize.height / 2]: readonly number[]): Place {
    return { position: { x, y } };
  }

  private addButton(row: CFG_ActivityFunc): void {
    const prefab = { 1: this.p1, 2: this.p2 }[row.subType];
    if (!prefab) return;
    const node = instantiate(prefab);
    node.name = `actBtn_${row.id}`;
    node.y = -this.itemNode.height / 2 - INSET;
    this.itemNode.addChild(node);
    const button = node.getComponent(ActivityBtn)!;
    button.setData(row);
    button.sort = row.sort;
  }
}
