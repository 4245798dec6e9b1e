/*
 * Shows an artifact as it would be at star 50 and level 100, whatever the player has. On start it
 * looks the artifact up by the id in the view's data, then fills the face and the lists in one go.
 * The level part takes one of two forms, depending on whether the artifact has level attributes.
 */
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { type EffectRow, fullEffectRows } from '../model/effectRows';
import type { ArtifactFace } from './ArtifactFace';

/** At its best, whatever the tables allow. */
const [STAR, LEVEL] = [50, 100];

/** What an artifact gives in the end. */
export class ArtifactUpTipView extends BaseView<DataOf<typeof ViewId.ARTIFACTUP_TIP_VIEW>> {
  face!: ArtifactFace;
  levelHead!: Label;
  attrList!: VirtualViewList<GrowingAttr>;
  starList!: VirtualViewList<GrowingAttr>;
  attrLvList!: VirtualViewList<GrowingAttr>;
  lvCellList!: VirtualViewList<EffectRow>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const artifact = CFG_ArtifactItemsEx.getOrNull(this.viewData.data.id);
    // An id that the table lacks closes the view before a list is filled.
    if (!artifact) return this.close();
    const byLevel = artifact.level_attr.length > 0;
    this.face.show(artifact, { star: STAR, level: `${LEVEL}级` });
    this.levelHead.string = byLevel ? '升级属性' : '特殊属性';
    this.attrLvList.node.active = byLevel;
    this.lvCellList.node.active = !byLevel;
    // null is passed for the next step, as nothing is to be compared with the best.
    this.attrList.ShowData(growingAttrs(artifact.getAttrTransformByStar(STAR), null));
    this.starList.ShowData(growingAttrs(artifact.getAttrFightTransformByStar(STAR), null));
    this.attrLvList.ShowData(growingAttrs(artifact.getAttrTransformByLevel(LEVEL), null));
    // Both level lists get their data, though one of them is hidden.
    this.lvCellList.ShowData(fullEffectRows(artifact, LEVEL));
  }
}
