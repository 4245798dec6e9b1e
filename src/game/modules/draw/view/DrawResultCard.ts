/*
 * Shows one drawn award as a card that lies face down until it is turned or opened. The card has
 * to be set first, which fills both the face and the colours and puts it back to its closed state.
 * After that it either turns with tweens and a sound or opens at once.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ColorUtils } from '../../../utils/ColorUtils';
import { paint, show } from '../../commonComp/cellParts';
import type { Flash } from '../../commonComp/Flash';
import type { DrawnCard } from '../model/drawnCard';

const TURN_SECONDS = 0.12;
const SWELL_SECONDS = 0.35;

/** A card that turns over. A rare one swells first, in the light of its colour. */
export class DrawResultCard extends BComponent {
  front!: Node;
  back!: Node;
  rim!: Node;
  icon!: ResSprite;
  nameLab!: QualityLabel;
  gradeLab!: Label;
  noteLab!: Label;
  /** Nobody expects these: new, or the grand prize. */
  tag!: Node;
  tagLab!: Label;
  flash!: Flash;

  setCard({ name, picture, quality, note, tag }: DrawnCard): void {
    const color = ColorUtils.getColorByQuality(quality);
    paint(this.icon, picture);
    this.nameLab.setName(name, quality);
    this.gradeLab.string = ColorUtils.getQualityName(quality);
    this.noteLab.string = note;
    this.rim.color = this.gradeLab.node.color = this.flash.node.color = color;
    this.tagLab.string = tag;
    show(this.tag, !!tag);
    // Cards are used again for the next result, so each starts face down. This is the method
    // below, not the imported helper of the line before.
    this.show(false);
  }

  private show(isOpen: boolean): void {
    // A turn that was cut short would go on and swap the sides later, or leave a side squeezed to
    // nothing; so tweens stop before the scales go back to 1.
    for (const node of [this.node, this.front, this.back]) stopTweens(node);
    this.node.scale = this.front.scaleX = this.back.scaleX = 1;
    this.front.active = isOpen;
    this.back.active = !isOpen;
  }

  /** At once, after a skipped animation. */
  open(): void {
    this.show(true);
  }

  /**
   * A common card takes 0.24 s, half for each side. A rare one swells for 0.35 s first and is done
   * after 0.59 s, shrinking back while both sides turn.
   */
  turn(isRare: boolean): void {
    const { node, back, front } = this;
    const swell = isRare ? SWELL_SECONDS : 0;
    if (isRare)
      tween(node)
        .to(swell, { scale: 1.25 }, 'sineOut')
        .to(TURN_SECONDS * 2, { scale: 1 }, 'sineIn')
        .start();
    tween(back)
      .delay(swell)
      .to(TURN_SECONDS, { scaleX: 0 })
      .call(() => {
        // The sides change while the back has no width, so the swap can't be seen.
        back.active = false;
        front.active = true;
        front.scaleX = 0;
        if (isRare) this.flash.play();
        tween(front).to(TURN_SECONDS, { scaleX: 1 }).start();
        App.SoundManager.playEffect(`${SoundId.UI}gongxihuode` as never, SoundType.UI);
      })
      .start();
  }
}
