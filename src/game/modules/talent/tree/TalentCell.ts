/*
 * Draws one tier of the talent tree: a box for each branch and, if one is chosen, a strip with its
 * five attributes. All state comes from the TalentTree passed to show, so the cell can be given
 * another tier at any time. A tap on a box goes back to the caller through choose, while a tap on
 * an attribute opens its tip directly. That tip leaves its attribute marked until the view closes.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { NewTalentNode } from '../view/NewTalentNode';
import { attrsOf, BranchState, branchPicture, branchRow, type TalentTree } from './branches';
import { showAttr } from './showAttr';

/**
 * Distance between neighbouring boxes; branch 1 stands at 0.
 */
const STEP = 345;
/** Of the boxes, to the right of the tier's name. */
const MIDDLE = 48;
/** How far the strip may stand from the middle. */
const FARTHEST = 250;

/** A branch in a tier. */
export class TalentMiddleCell extends BComponent {
  /**
   * Set as a whole by TalentCell.show, which also gives the button its handler.
   */
  btn!: UIButton;
  face!: Sprite;
  icon!: ResSprite;
  attrLab!: RichTextEx;
  stateLab!: Label;
  done!: Node;
  lock!: Node;
  lit!: Node;
}

/** A tier of the tree. */
export class TalentCell extends BComponent {
  lab!: Label;
  /** Stands at the upper edge. */
  top!: Node;
  /**
   * In the order of the branches: the index is the branch passed to getState and choose.
   */
  boxes: TalentMiddleCell[] = [];
  /** The attributes of the chosen branch. */
  selectNode!: Node;
  pointer!: Node;
  /**
   * Matched by index with buttons and with the attributes of the branch, so both need five entries
   * in the same order.
   */
  cells: NewTalentNode[] = [];
  buttons: UIButton[] = [];

  protected override onLoad(): void {
    // The tip doesn't say which attribute it was opened for, so the mark is taken off all cells.
    this.listen(GameEvent.VIEW_CLOSE, (id) => {
      if (id === ViewId.TALENT_UP_VIEW) for (const cell of this.cells) cell.choose(false);
    });
  }

  /**
   * Takes −1 as chosen when no branch of this tier is open.
   */
  show(tree: TalentTree, tier: number, chosen: number, choose: (branch: number) => void): void {
    // In a completed tier every branch counts as learned, whatever getState answers.
    const isCompleted = tier <= tree.completed;
    this.lab.string = `LV.${tier}`;
    this.top.y = chosen < 0 ? 0 : 80;
    this.boxes.forEach((box, branch) => {
      const state = tree.getState(branch, tier);
      const isOver = isCompleted || state === BranchState.StudyOver;
      const isStudying = state === BranchState.Studying;
      const isLit = isOver || isStudying;
      const row = branchRow(branch, tier);
      // The closure holds the branch and the choose of this call, so it is set anew whenever the
      // cell is shown.
      box.btn.setOnClick(() => choose(branch), this);
      if (row) box.icon.setSpriteFrame(branchPicture(row));
      box.attrLab.string = row?.desc ?? '';
      box.attrLab.node.color = isLit ? ColorUtils.WHITE : ColorUtils.GRAY1;
      box.face.picture = `${Bundles.KIT}/panel-card${branch === chosen ? '-selected' : ''}`;
      box.stateLab.string = isStudying ? '学习中' : isOver ? '全部习得' : '';
      box.stateLab.node.color = isStudying ? 0xeed757 : 0x30e57c;
      box.lit.active = isOver;
      box.done.active = isOver;
      box.lock.active = !isLit;
      CommonUtils.setNodeSpriteGray(box.node, !isLit);
    });
    this.selectNode.active = chosen >= 0;
    if (chosen >= 0) this.showAttrs(tree, tier, chosen);
  }

  /**
   * The strip follows the chosen box only up to FARTHEST, and the pointer covers the rest. Branch
   * 0 has x −345: the strip is held at −250, selectNode stands at −202 and the pointer at −95.
   * Branch 1 needs no shift, so the pointer is at 0.
   */
  private showAttrs(tree: TalentTree, tier: number, branch: number): void {
    const x = (branch - 1) * STEP;
    const strip = Math.max(-FARTHEST, Math.min(FARTHEST, x));
    this.selectNode.x = strip + MIDDLE;
    this.pointer.x = x - strip;
    attrsOf(branch).forEach((attr, i) => {
      const cell = this.cells[i]!;
      showAttr(cell, attr, tree.progress(attr, tier));
      const { node } = cell;
      // The position is worked out at the tap, since the cell may have moved since it was drawn.
      const tip = (): void => {
        cell.choose(true);
        const position = toWorld(node, { x: 0, y: 0 });
        App.ViewManager.show(ViewId.TALENT_UP_VIEW, { tree, attr, tier, margin: node.height, position });
      };
      this.buttons[i]!.setOnClick(tip, this);
    });
  }
}
