import type { Node } from '../../../../engine/node/Node';
import { calm } from '../../../../engine/tween/calm';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { BEAT, blow } from '../../../component/pictures/blow';
import { FIELDS, fieldAtBottom, middleOf } from '../model/wheel';

const GIVES_WAY = 10;
const QUIVER = 7;

/** The wheel with a place for a knife in each field. They are there from the first, and only shown. */
export class NeedleWheel extends BComponent {
  disc!: Node;
  /** Each turns around the middle, with its knife. */
  arms: Node[] = [];
  knives: Node[] = [];
  /** Burn where a field is free. */
  lamps: Node[] = [];
  private readonly fields = new Set<number>();

  get count(): number {
    return this.fields.size;
  }
  /** The field under the knife that arrives now. */
  get field(): number {
    return fieldAtBottom(this.disc.angle);
  }
  holds(field: number): boolean {
    return this.fields.has(field);
  }

  show(fields: readonly number[]): void {
    this.fields.clear();
    for (const field of fields) this.fields.add(field);
    for (let field = 0; field < FIELDS; field++) {
      this.knives[field]!.active = this.holds(field);
      this.lamps[field]!.active = !this.holds(field);
    }
  }

  /** Sticks where it hit, then settles in the middle of its field. The wheel gives way. */
  stick(field: number): void {
    this.fields.add(field);
    const [arm, knife] = [this.arms[field]!, this.knives[field]!];
    this.lamps[field]!.active = false;
    knife.active = true;
    blow(knife, BEAT);
    const angle = middleOf(field);
    if (calm.isOn) return;
    arm.angle = -this.disc.angle;
    if (arm.angle - angle > 180) arm.angle -= 360;
    while (angle - arm.angle > 180) arm.angle += 360;
    this.trackTween(tween(arm).to(0.18, { angle }, 'quadOut').start());
    this.trackTween(
      tween(knife)
        .to(0.03, { angle: QUIVER })
        .to(0.05, { angle: -QUIVER })
        .to(0.05, { angle: QUIVER / 2 })
        .to(0.05, { angle: 0 })
        .start(),
    );
    this.trackTween(
      tween(this.node)
        .to(0.04, { y: this.restY + GIVES_WAY }, 'quadOut')
        .to(0.12, { y: this.restY }, 'quadOut')
        .start(),
    );
  }
  private restY = 0;
  protected override onLoad(): void {
    this.restY = this.node.y;
  }
}
