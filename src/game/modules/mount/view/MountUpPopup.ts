/*
 * Fills the popup once, from the config row that the id in its view data names: the model, the
 * name with its quality, the light and the skill lines.
 */
import { CFG_HorseConfigEx } from '../../../../config/newCfg/growth/mounts';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { Flash } from '../../commonComp/lights/Flash';
import type { SkillLine } from '../../commonComp/skills/SkillLine';
import { showMount } from './showMount';

/** A new mount has come. */
export class MountUpPopup extends BaseView<ViewData[typeof ViewId.MOUNTUP_VIEW]> {
  qualityLab!: QualityLabel;
  heroCom!: HeroCom;
  flash!: Flash;
  content!: Node;
  skills: SkillLine[] = [];

  override shows = 'prizes' as const;

  protected override start(): void {
    const row = CFG_HorseConfigEx.getOrNull(this.viewData.id);
    // Without a row the popup stays as it was laid out.
    if (!row) return;
    showMount(this.heroCom, row);
    this.qualityLab.setName(row.name, row.quality);
    this.flash.arrive(this.heroCom.node, this.qualityLab.node);
    this.content.active = !!row.skills?.length;
    this.skills.forEach((line, i) => {
      // Lines beyond the mount's skills get 0: with two skills, the third line does. What
      // `setTrait` returns decides whether the line is seen.
      line.node.active = line.setTrait(row.skills?.[i] ?? 0);
    });
  }
}
