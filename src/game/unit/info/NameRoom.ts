import type { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import type { Unit } from '../base/Unit';
import { NpcManager } from '../npc/NpcManager';

/** Updates between two looks. */
const LOOK = 6;
/** How much of a change is seen with each look. */
const PACE = 0.5;
const HALF_LINE = 12;
/** Half the width of a face, and where it begins, from the feet up. */
const FACE = 36;
const CHIN = 0.45;
const CLEAR = 255;
const OVER_BODY = 110;

/** Names make room: over somebody's face one isn't seen, over the rest of him only faintly. */
export class NameRoom {
  private updates = 0;

  update(units: ReadonlyMap<string, Unit>): void {
    if (++this.updates % LOOK) return;
    for (const unit of units.values()) {
      const { infoCom } = unit;
      if (infoCom?.node.active) this.make(infoCom.nameLab, infoCom.labelNode, units, unit);
    }
    // Townspeople stand where they stand: only whoever walks by needs room.
    for (const npc of NpcManager.instance.getAllTaskNpc()) if (npc.nameLabel) this.make(npc.nameLabel, null, units);
  }

  private make(label: Label, holder: Node | null, units: ReadonlyMap<string, Unit>, owner?: Unit): void {
    const { node } = label;
    const [x, y] = [node.x + (holder?.x ?? 0), node.y + (holder?.y ?? 0)];
    const half = node.width / 2;
    let opacity = CLEAR;
    for (const other of units.values()) {
      if (other === owner || !other.infoCom) continue;
      const aside = Math.abs(other.node.x - x);
      const height = other.getBodyHeight();
      const above = y - other.node.y;
      if (aside > half + FACE || above < -HALF_LINE || above > height + HALF_LINE) continue;
      opacity = Math.min(opacity, above + HALF_LINE > height * CHIN ? 0 : OVER_BODY);
    }
    if (node.opacity !== opacity) node.opacity = Math.round(node.opacity + (opacity - node.opacity) * PACE);
  }
}
