import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { setEffect } from '../../../../engine/parts/effects';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HeroManager } from '../../../unit/team/HeroManager';
import { goOn } from '../model/goOn';
import { describe, followStory, type StoryStep } from '../model/story';

/** The main story on the tracker: what comes next, and a tap leads there. */
export class MainTaskCom extends BComponent {
  titleLab!: Label;
  descLab!: RichTextEx;
  btn!: UIButton;
  /** Lies around the entry until the player has tapped it: there is something new. */
  guideNode!: Node;
  /** In colour while the arrow at the hero's feet may point at the task's person. */
  btnDir!: UIButton;

  private step: StoryStep | null = null;
  private isOpenNav = false;
  private shownKey = '';

  protected override onLoad(): void {
    this.btn.setOnClick(this.onBtnGo, this);
    this.btnDir.setOnClick(this.clearGuide, this);
    setEffect(this.btnDir.node, { grey: 255 });
  }

  /** Also while it isn't seen: tasks go on in dungeons as well. */
  updateContent(): void {
    this.step = followStory();
  }

  /** False if there is nothing to show. */
  show(): boolean {
    const { step } = this;
    this.node.active = !!step;
    if (!step) return false;
    if (step.kind === 'do' && !step.gate) HeroManager.instance.mainPlayer?.activeArrow2(0);
    this.titleLab.string = step.quest.name;
    const text = describe(step);
    if (text !== this.descLab.string) this.descLab.string = text;
    this.btnDir.node.active = !step.gate && !!step.quest.showNav;
    if (!step.gate) this.handleGuide(step.key);
    return true;
  }

  private handleGuide(key: string): void {
    if (key === this.shownKey) return;
    this.shownKey = key;
    this.guideNode.active = true;
  }

  private clearGuide(): void {
    this.guideNode.active = false;
  }

  private onBtnGo(): void {
    const { step } = this;
    this.clearGuide();
    if (!step || !App.acModel) return;
    if (step.gate) return App.showTip('任务暂未开启');
    this.isOpenNav = !this.isOpenNav;
    setEffect(this.btnDir.node, { grey: this.isOpenNav ? 0 : 255 });
    const hero = HeroManager.instance.mainPlayer;
    if (!hero || hero.isDie()) return;
    hero.activeArrow2(this.isOpenNav && step.quest.showNav ? step.npcId : 0);
    goOn(step);
  }
}
