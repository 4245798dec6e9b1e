import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BComponent } from '../../../component/base/BComponent';
import { BEAT, GREAT, type Weight } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { DrawnCard } from '../../draw/model/drawnCard';
import { paint, show } from '../cells/cellParts';
import type { Flash } from '../lights/Flash';
import type { DrawnCardMore } from './DrawnCardMore';

const TURN_SECONDS = 0.1;
const FALL_SECONDS = 0.1;
const SWELL_SECONDS = 0.5;
/** Of one that is worth it, before it falls back on the table. */
const SWELL = 1.6;

/** A card that turns over. A rare one rises from the table meanwhile, and falls back on it. */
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
  /** Cards of draws tell more. */
  more: DrawnCardMore | null = null;

  setCard(card: DrawnCard): void {
    const { name, picture, quality, note, tag } = card;
    const color = ColorUtils.getColorByQuality(quality);
    paint(this.icon, picture);
    this.nameLab.setName(name, quality);
    this.gradeLab.string = ColorUtils.getQualityName(quality);
    this.noteLab.string = note;
    this.rim.color = this.gradeLab.node.color = this.flash.color = color;
    this.tagLab.string = tag;
    show(this.tag, !!tag);
    this.more?.setCard(card);
    this.show(false);
  }

  private show(isOpen: boolean): void {
    this.unscheduleAll();
    for (const node of [this.node, this.front, this.back]) stopTweens(node);
    for (const part of this.contents) part.opacity = 255;
    this.node.scale = this.front.scaleX = this.back.scaleX = 1;
    this.node.zIndex = 0;
    this.front.active = isOpen;
    this.back.active = !isOpen;
  }

  /** At once, after a skipped animation. */
  open(): void {
    this.show(true);
    this.more?.shine();
  }

  /** A copy falls into pieces. A card that still falls isn't struck, or it would stay as large as it is then. */
  tellCopy(): void {
    if (this.more?.tellCopy() && this.node.scale === 1) this.flash.play(BEAT);
  }

  /**
   * `common` is the weight of one that isn't rare. What it has brought is seen and heard after `burst` seconds; with 0 its
   * light comes once it lies there, without any it begins with the card.
   */
  turn(isRare: boolean, common: Weight, burst?: number): void {
    const { node, back, front } = this;
    const landing = burst || (isRare ? SWELL_SECONDS + FALL_SECONDS : 2 * TURN_SECONDS);
    if (burst) for (const part of this.contents) part.opacity = 0;
    else this.tell();
    const shine = (): void => this.flash.play(isRare ? GREAT : common);
    const land = (): void => {
      if (burst) this.tell();
      this.more?.shine('landing');
      if (burst !== undefined) shine();
    };
    if (burst === undefined) shine();
    if (isRare) {
      node.zIndex = 1;
      tween(node)
        .to(landing - FALL_SECONDS, { scale: SWELL }, 'sineOut')
        .to(FALL_SECONDS, { scale: 1 }, 'sineIn')
        .call(land)
        .start();
    } else this.scheduleOnce(land, landing);
    tween(back)
      .to(TURN_SECONDS, { scaleX: 0 })
      .call(() => {
        back.active = false;
        front.active = true;
        front.scaleX = 0;
        this.more?.shine('face');
        tween(front).to(TURN_SECONDS, { scaleX: 1 }, 'quadOut').start();
      })
      .start();
  }
  private get contents(): Node[] {
    return [this.icon.node, this.nameLab.node, this.noteLab.node, this.tag];
  }
  private tell(): void {
    for (const part of this.contents) part.opacity = 255;
    App.SoundManager.playEffect(`${SoundId.UI}gongxihuode`, SoundType.UI);
  }
}
