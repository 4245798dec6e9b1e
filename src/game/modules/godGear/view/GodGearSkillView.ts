import { PlainView } from '../../../component/base/BaseView';
import type { GodGearItem } from './GodGearItem';
import type { GodGearSkillItem } from './GodGearSkillItem';

/** All skills of the suit, under its parts. */
export class GodGearSkillView extends PlainView {
  parts: GodGearItem[] = [];
  skills: GodGearSkillItem[] = [];

  protected override start(): void {
    this.parts.forEach((cell, i) => {
      cell.refreshItem(i + 1);
    });
    this.skills.forEach((row, i) => {
      row.refreshItem(i + 1);
    });
  }
}
