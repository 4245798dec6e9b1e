import { Animation } from '../../../../../engine/components/Animation';
import { Skeleton } from '../../../../../engine/components/Skeleton';
import { Component } from '../../../../../engine/node/Component';
import { LoadUtils } from '../../../../../framework/assets/LoadUtils';
import type { SkillEffectAdapter } from './SkillEffectAdapter';
import { SkillSkeComp } from './SkillSkeComp';

/** On a picture of a cast. It plays once and keeps its last frame, until the cast that owns it takes it away. */
export class SkillEffectComp extends Component {
  private path = '';
  private waiting: Skeleton | null = null;

  setup(picture: SkillEffectAdapter): void {
    const { node } = this;
    const { position, offset, scaleX, scaleY, flipX, flipY, angle } = picture;
    this.path = picture.effectId;
    if (angle !== null) node.angle = angle;
    if (flipX) node.scaleX = -1;
    if (flipY) node.scaleY = -1;
    if (scaleX) {
      node.scaleX *= scaleX;
      node.scaleY *= scaleY;
    }
    node.setPosition(position.x + (flipX ? -offset.x : offset.x), position.y + (flipY ? -offset.y : offset.y));
    node.opacity = picture.alpha;
    this.updateMaskWidth(picture.maskWidth);
    picture.parent!.addChild(node);
  }

  /** A beam reaches from one place to another: its `mask` shows as much of it as lies between them. */
  updateMaskWidth(width: number): void {
    const mask = this.node.getChildByName('mask');
    if (mask) mask.width = width;
  }

  protected override onEnable(): void {
    if (this.node.getComponent(SkillSkeComp)) return; // it has a time of its own
    this.waiting = this.node.getComponentInChildren(Skeleton);
    if (!this.waiting) for (const clip of this.node.getComponentsInChildren(Animation)) clip.play();
  }

  protected override update(): void {
    const [first] = this.waiting?.animations ?? [];
    if (!first) return;
    this.waiting!.play(first, false);
    this.waiting = null;
  }

  protected override onDestroy(): void {
    if (this.path) LoadUtils.releaseAsset(this.path);
  }
}
