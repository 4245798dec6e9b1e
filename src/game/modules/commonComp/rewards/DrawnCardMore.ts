import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { DrawnCard } from '../../draw/model/drawnCard';
import type { LoopingLight } from '../lights/LoopingLight';
import { type AssetComp, PLAIN } from '../prices/AssetComp';
import { showElement, showSkillKind } from '../skills/skillPictures';

/** Simpler weapons shine like one of this quality. */
const SIMPLEST = 3;

/** What a card tells of a draw: a frame of its kind, its light, how many there are, signs of a skill, and what copies become. */
export class DrawnCardMore extends BComponent {
  /** In place of the plain one. */
  frame!: Sprite;
  plain!: Node;
  light!: LoopingLight;
  countLab!: Label;
  /** Of a skill. */
  signs!: Node;
  element!: ResSprite;
  kind!: ResSprite;
  copy!: Node;
  award!: AssetComp;
  private card: DrawnCard | null = null;

  setCard(card: DrawnCard): void {
    this.card = card;
    const { frame, count, skill } = card;
    this.frame.picture = frame;
    this.frame.node.active = !!frame;
    this.plain.active = !frame;
    this.countLab.string = count > 1 ? `X${count}` : '';
    this.signs.active = !!skill;
    if (skill) {
      showElement(this.element, skill.attsType);
      showSkillKind(this.kind, skill.skillSonType);
    }
    this.copy.active = false;
    this.light.show({});
  }

  /** At a moment, if its light begins then. Without one it lies open already: then skills stay dark, and all others shine. */
  shine(moment?: DrawnCard['light']): void {
    const { light = 'none', quality = 0, skill } = this.card ?? {};
    if (light === 'none' || (moment ? light !== moment : skill)) return;
    const color = ColorUtils.getColorByQuality(light === 'landing' ? Math.max(SIMPLEST, quality) : quality);
    this.light.show({ rays: color, glow: color });
  }

  /** Whether it is one. */
  tellCopy(): boolean {
    const award = this.card?.copy;
    if (!award) return false;
    this.copy.active = true;
    this.award.setData(award, PLAIN);
    return true;
  }
}
