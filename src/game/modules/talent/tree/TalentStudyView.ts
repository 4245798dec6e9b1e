/*
 * Previews a branch that can't be opened in the tree yet: its picture, description and attributes,
 * and either a button to study it or the reason why not. TalentView works out the state and passes
 * it in; nothing is looked up again here. After the button is pressed the view closes and tells
 * TalentView by an event which place to open.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Misc15 } from '../../../net/protocol/Misc15';
import type { NewTalentNode } from '../view/NewTalentNode';
import { attrsOf, BRANCHES, BranchState, branchPicture, branchRow } from './branches';
import { showAttr } from './showAttr';

interface Choice {
  /**
   * As TalentTree.getState gave it when the box was tapped.
   */
  readonly state: BranchState;
  /** The branch that is studied in this tier, or −1. */
  readonly studyIndex: number;
  /**
   * The branch that is previewed, from 0.
   */
  readonly selectIndex: number;
  /** Row of the tier. */
  readonly cellIndex: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TALENT_STUDY_VIEW]: Choice;
  }
}

/** In all other states another branch comes first. */
const PROMPTS: { readonly [State in BranchState]?: Markup } = {
  [BranchState.CanStudy]: markup`培养完所有属性后才能学习其他天赋`,
  [BranchState.CantStudyDiff]: markup`学习完<color=#30E57C>上一级全部天赋</color>后，可学习当前天赋`,
};

/** What a branch teaches, before the player binds himself to it. */
export class TalentStudyView extends BaseView<Choice> {
  icon!: ResSprite;
  tipsLab!: Label;
  descLab!: RichTextEx;
  cells: NewTalentNode[] = [];
  promptLab!: RichTextEx;
  studyBtn!: UIButton;

  override showMask = true;

  protected override start(): void {
    const { state, studyIndex, selectIndex, cellIndex } = this.viewData;
    // Rows count from 0 and tiers from 1, hence the one added.
    const row = branchRow(selectIndex, cellIndex + 1);
    if (row) this.icon.setSpriteFrame(branchPicture(row));
    this.tipsLab.string = BRANCHES[selectIndex]!;
    this.descLab.string = row?.desc ?? '';
    // No progress is passed, so showAttr takes 0 of 0 rather than the hero's own growth.
    attrsOf(selectIndex).forEach((attr, i) => showAttr(this.cells[i]!, attr));
    this.studyBtn.node.active = state === BranchState.CanStudy;
    // Only two states have a fixed prompt. The fallback names the branch that has to be finished
    // first; with a studyIndex of −1 the name is left empty.
    this.promptLab.string =
      PROMPTS[state] ??
      markup`学习完<color=#30E57C>${BRANCHES[studyIndex] ?? ''}</color>所有养成属性后，可学习当前天赋`;
    this.studyBtn.setOnClick(() => {
      Misc15.sendStudyTalent();
      this.close();
      // Row first, then branch: the order in which TalentView.open reads the pair.
      App.EventManager.emitEvent(GameEvent.TALENT_STUDY, [cellIndex, selectIndex]);
    }, this);
  }
}
