/*
 * Draws one talent with its name, level and coloured frame, and opens its tip on a tap. Lists fill
 * the cell through UpdateItem and other views call initView directly; both end in initView, which
 * stores the talent that the tip is later opened with. A flash can accompany the change.
 */
import { CFG_PetTalent } from '../../../../config/autoCFG/ConfigInterface';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Point } from '../../../../engine/node/space';
import { tween } from '../../../../engine/tween/Tween';
import { showBeside } from '../../../../manager/global/showBeside';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { Flash } from '../../commonComp/lights/Flash';
import type { PetTalent } from '../model/PetDataManager';
import { PET, talentLook } from './petLooks';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_TALENT_TIP_VIEW]: {
      readonly TalentInfo: PetTalent;
      readonly margin: number;
      readonly position: Point;
    };
  }
}

const FADE_SECONDS = 0.3;

/** A talent. A tap tells what it does. */
export class PetTalentCell extends ItemBase<PetTalent> {
  nameLab!: Label;
  levelLab!: Label;
  frame!: ResSprite;
  btn: UIButton | null = null;
  flash!: Flash;
  private onClick: (() => void) | null = null;

  protected override onLoad(): void {
    this.btn?.setOnClick(this.showTip, this);
  }

  /** Before the tip. */
  setOnClick(callback: (() => void) | null): void {
    this.onClick = callback;
  }

  override UpdateItem(talent: PetTalent, index = 0): void {
    super.UpdateItem(talent, index);
    this.initView(talent);
  }

  initView(talent: PetTalent, playEffect = false): void {
    // Set here as well as by the list path, since a caller of initView alone would otherwise leave
    // the tap without a talent.
    this.mData = talent;
    if (playEffect) this.playEff();
    const row = CFG_PetTalent.getOrNull(talent.id);
    // An unknown id keeps the former name and frame, though the talent is already stored and the
    // flash already started.
    if (!row) return;
    const { text, outline, frame } = talentLook(row);
    this.nameLab.string = row.name;
    this.nameLab.node.color = text;
    // A new style object is assigned, with the other settings of the label carried over.
    this.nameLab.style = { ...this.nameLab.style, outline: [1.5, outline] };
    this.levelLab.string = `${talent.level}`;
    this.frame.setSpriteFrame(PET, frame);
  }

  playEff(): void {
    const { node } = this.flash;
    // Starts from 0 on each run, so that a repeated flash fades in again instead of staying at
    // 255.
    node.opacity = 0;
    tween(node).to(FADE_SECONDS, { opacity: 255 }).start();
    this.flash.play();
  }

  private showTip(): void {
    this.onClick?.();
    if (this.mData) showBeside(this.node, ViewId.PET_TALENT_TIP_VIEW, { TalentInfo: this.mData }, 100);
  }
}
