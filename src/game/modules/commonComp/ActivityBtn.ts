import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { toWorld } from '../../../engine/node/space';
import type { Markup } from '../../../engine/parts/markup';
import { BComponent } from '../../component/base/BComponent';
import type { UIButton } from '../../component/buttons/UIButton';
import type { ResSprite } from '../../component/pictures/ResSprite';
import type { RichTextEx } from '../../component/texts/RichTextEx';
import { Bundles } from '../../utils/Bundles';

interface ActivityRow {
  readonly id: number;
  readonly name: Markup;
  readonly funcId: FuncId;
}

/** A button for something that goes on in the game: on the bars over the map, and in the activity hall. */
export class ActivityBtn extends BComponent {
  iconSpr!: ResSprite;
  nameLab!: RichTextEx;
  btn!: UIButton;
  funcId = 0;
  /** Of its row; 0 without one. */
  cfgId = 0;
  /** Its place among the others. */
  sort = 0;

  setData({ id, name, funcId }: ActivityRow): void {
    this.cfgId = id;
    this.nameLab.string = name;
    this.updateByFuncId(funcId);
  }

  setDataByFuncId(funcId: FuncId): void {
    this.nameLab.string = CFGFunction.getOrNull(funcId)?.name ?? '';
    this.updateByFuncId(funcId);
  }

  updateByFuncId(funcId: FuncId): void {
    const row = CFGFunction.getOrNull(funcId);
    if (!row) return;
    this.funcId = funcId;
    this.iconSpr.setSpriteFrame(Bundles.MODULEICON + row.icon);
    this.btn.setOnClick(this.open, this);
    this.unbindAllRedPoints();
    for (const type of row.redPointType ?? []) this.bindRedPoint(type, this.node);
  }

  /** The hall opens below its button. */
  private open(): void {
    const { x, y } = toWorld(this.node, { x: 0, y: 0 });
    CFGFunction.openView(this.funcId, this.funcId === FuncId.BrilliantActivity ? [x, y] : []);
  }

  /** Removes the button if its function is hidden by now, and says so. */
  refresh(): boolean {
    const isHidden = ConditionStd.isHide(this.funcId);
    if (isHidden) this.node.destroy();
    return isHidden;
  }
}
