/*
 * Fits the common training page to the blessings of mounts. The rows come from the ride bless
 * table, and the first grade adds the attributes won by chance, whose levels lie in consecutive
 * properties from RideBlessRandProp1 on.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_RideBlessEx } from '../../../../config/newCfg/growth/mounts';
import type { AttrEntry } from '../../../../config/struct/cells';
import type { Node } from '../../../../engine/node/Node';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { Misc15 } from '../../../net/protocol/Misc15';
import { type Training, TrainingPage } from './TrainingPage';

/** The training of mounts. Its first grade also teaches one of five other things by chance. */
export class MountBlessPage extends TrainingPage {
  /** Says so. */
  labNode!: Node;
  protected readonly redPoint = RedPointType.MOUNT_BLESS;

  override addUIBindEvents(): void {
    super.addUIBindEvents();
    // Row 1 is the first grade. Each of its chance attributes has a property of its own, and a
    // change of any of them redraws the training.
    for (const place of CFG_RideBlessEx.getOrThrow(1).rand_attr.keys())
      this.listenOwn([Prop.RideBlessRandProp1 + place], this.showTraining);
  }

  protected override getTrainings(): readonly Training[] {
    return CFG_RideBlessEx.getList().map(({ id, var_id, max_lv, consume }) => ({
      id,
      property: var_id,
      max_lv,
      consume,
      getAttrTransformByLevel: (level) => CFG_RideBlessEx.getOrThrow(id).getAttrTransformByLevel(level),
    }));
  }
  protected override isWaiting(place: number): boolean {
    // Places count from 0 and the ids of the rows from 1, so place 0 asks for row 1.
    return CFG_RideBlessEx.checkRedPoint(place + 1);
  }
  protected override send(id: number): void {
    Misc15.sendRideBless(id);
  }

  protected override showTraining(): void {
    super.showTraining();
    // The hint goes once the first grade can't grow further.
    this.labNode.active = this.place === 0 && this.canGrow;
  }
  protected override luckyAttrs(): readonly AttrEntry[] {
    if (this.place) return [];
    const row = CFG_RideBlessEx.getOrThrow(1);
    return [...row.rand_attr.keys()].flatMap((place) => {
      const level = this.levelOf(Prop.RideBlessRandProp1 + place);
      // A level of 0 adds nothing. With level 3 at place 0 and 0 at place 1, only the attributes
      // for level 3 at place 0 are listed.
      return level ? row.getRandAttrTransformByLevel(level, place) : [];
    });
  }
}
