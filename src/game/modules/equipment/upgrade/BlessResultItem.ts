/*
 * Draws one possible outcome of a relic blessing: its chance, the change in level and a word for
 * the result. resultOf turns type and value into name, text and look; UpdateItem then lets
 * protection override the text colours and lengthen the word.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { Flash } from '../../commonComp/lights/Flash';

/** 1: the blessing changes by so much. 2: the relic is damaged. */
export interface Outcome {
  readonly type: number;
  /**
   * Signed, and without meaning for the text when the type is DAMAGED.
   */
  readonly value: number;
  /** In percent. */
  readonly prob: number;
  readonly isProtected: boolean;
}
export const DAMAGED = 2;

const FRAMES = `${Bundles.RELIC_BLESS}relicBless`;
const OUTLINE = 1.5;
const [GOOD, WORSE, BAD] = [
  { frame: 'bg_ywyc_zf_01', color: 0xb4ff93, outline: 0x153710 },
  { frame: 'bg_ywyc_zf_02', color: 0xc8bbff, outline: 0x2e2863 },
  { frame: 'bg_ywyc_zf_03', color: 0xffa9a9, outline: 0x632828 },
] as const;

/**
 * Damage is tested first, since its value must not be read as a change. Otherwise -1 becomes "-1"
 * with the WORSE look, 2 becomes "+2" and 0 becomes "+0", both with the GOOD look.
 */
function resultOf({ type, value }: Outcome) {
  if (type === DAMAGED) return { name: '损坏', change: '', look: BAD };
  if (value < 0) return { name: '下降', change: `${value}`, look: WORSE };
  return { name: value ? '上升' : '不变', change: `+${value}`, look: GOOD };
}

/** What may come of a blessing, and how often. */
export class BlessResultItem extends ItemBase<Outcome> {
  frame!: ResSprite;
  rateLab!: Label;
  levelLab!: Label;
  resultLab!: Label;
  damage!: Node;
  shield!: Node;
  flash!: Flash;

  override UpdateItem(outcome: Outcome, index = 0): void {
    super.UpdateItem(outcome, index);
    const { type, prob, isProtected } = outcome;
    const { name, change, look } = resultOf(outcome);
    this.frame.setSpriteFrame(FRAMES, look.frame);
    this.rateLab.string = `${prob}%`;
    this.levelLab.string = change;
    this.resultLab.string = isProtected ? `${name}保护` : name;
    // Protection turns the text to the GOOD colours, while the frame set above keeps the look of
    // the outcome itself.
    const { color, outline } = isProtected ? GOOD : look;
    for (const lab of [this.levelLab, this.resultLab]) {
      lab.node.color = color;
      // A new style object is assigned with the other settings copied in, so that just the outline
      // differs.
      lab.style = { ...lab.style, outline: [OUTLINE, outline] };
    }
    // Both marks can stand together: a protected damage outcome shows damage and shield.
    this.damage.active = type === DAMAGED;
    this.shield.active = isProtected;
  }

  playAnim(): void {
    this.flash.play();
  }
}
