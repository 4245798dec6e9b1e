import { UnitAnim } from '../../../../config/GameDefine';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { HeroCom } from './HeroCom';

/** What he answers to whom he goes along with. */
export type HeroAnswer = 'waits' | 'accepts' | 'refuses';

export interface HeroCardData {
  /** Nobody has the place. */
  readonly actor: ActorPropertyModel | null;
  /** Without one there is no mark. */
  readonly answer?: HeroAnswer;
  readonly isSelf?: boolean;
  readonly tag?: string;
}

const LIGHTS: Readonly<Record<HeroAnswer, number>> = { waits: 0x5a78b0, accepts: 0xffa040, refuses: 0x902030 };

/** Somebody of a party, as large as he deserves. Who accepts raises the weapon, and his card lights up. */
export class HeroCard extends BComponent {
  frame!: Sprite;
  light!: Node;
  hero!: HeroCom;
  nameLab!: Label;
  levelLab!: Label;
  /** By the answer. */
  waits!: Node;
  accepts!: Node;
  refuses!: Node;
  tag!: Node;
  tagLab!: Label;

  show({ actor, answer, isSelf = false, tag = '' }: HeroCardData): void {
    const isReady = answer === 'accepts';
    this.frame.picture = `${Bundles.KIT}/panel-card${isReady ? '-selected' : ''}`;
    this.light.color = LIGHTS[answer ?? 'waits'];
    if (actor) {
      this.hero.loadHeroActrualy(actor, false, isReady ? UnitAnim.idle2 : UnitAnim.idle);
      this.nameLab.string = actor.pureName;
      this.levelLab.string = `${actor.lv} 级`;
    }
    this.nameLab.node.color = isSelf ? ColorUtils.GREEN : ColorUtils.WHITE;
    for (const mark of ['waits', 'accepts', 'refuses'] as const) this[mark].active = mark === answer;
    this.tag.active = !!tag;
    this.tagLab.string = tag;
  }
}
