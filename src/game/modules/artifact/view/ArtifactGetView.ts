/*
 * Presents newly won artifacts one at a time. start picks the artifacts out of the awards and
 * draws the first; a tap on the background moves place forward and calls refreshView again, which
 * closes the view once the list is used up. Each artifact shows its name, picture and two
 * attribute lists, and then either one value tied to tasks or a third list.
 */
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { AttrEntry } from '../../../../config/struct/cells';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { paint } from '../../commonComp/cells/cellParts';
import type { Flash } from '../../commonComp/lights/Flash';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { largeArtifact } from '../model/artifacts';

/** New artifacts, one after the other: each tap shows the next. */
export class ArtifactGetView extends BaseView<DataOf<typeof ViewId.ARTIFACT_GET_VIEW>> {
  btn_closeBg!: UIButton;
  lights: Node[] = [];
  /** Behind the artifact, in its quality. */
  shrine!: ResSprite;
  icon!: ResSprite;
  flash!: Flash;
  nameLab!: NamePlate;
  list1!: VirtualViewList<AttrEntry>;
  list2!: VirtualViewList<AttrEntry>;
  /** What grows with deeds, or with levels. */
  node3!: Node;
  node4!: Node;
  lab1!: Label;
  valueLab!: Label;
  list4!: VirtualViewList<AttrEntry>;
  private artifacts: readonly CFG_ArtifactItemsEx[] = [];
  /**
   * Index into artifacts. With two of them, the first tap shows index 1 and the second reaches 2,
   * where nothing is found and the view closes.
   */
  private place = 0;

  override showMask = true;

  protected override start(): void {
    // Awards bring other things too.
    this.artifacts = (this.viewData?.data ?? []).flatMap(({ type }) => CFG_ArtifactItemsEx.getArtifactCfg(type) ?? []);
    // The handler does no check of its own for the end of the list; refreshView does that.
    this.btn_closeBg.setOnClick(() => {
      this.place++;
      this.refreshView();
    }, this);
    this.refreshView();
  }

  private refreshView(): void {
    const artifact = this.artifacts[this.place];
    // Also reached right from start when the awards held no artifact, so no blank view stays open.
    if (!artifact) return this.close();
    const { id, name, quality, task_cnt, msg } = artifact;
    const color = ColorUtils.getColorByQuality(quality);
    for (const light of this.lights) light.color = color;
    this.flash.color = color;
    paint(this.icon, largeArtifact(id));
    this.shrine.setSpriteFrame(Bundles.ARTIFACT_BG, `bg_sq_dzpz_${StringUtils.getIdStr(quality)}`);
    this.nameLab.show(name, quality);
    this.list1.UpdateData(CFG_ArtifactItemsEx.getAttrBaseTotal1(id, null));
    this.list2.UpdateData(artifact.getAttrFightTransformByStar(1));
    // task_cnt decides between the two blocks. Both nodes are set every time, because the next
    // artifact may be of the other kind.
    this.node3.active = !!task_cnt;
    this.node4.active = !task_cnt;
    if (task_cnt) {
      // The label has room for one value, so further entries are left out.
      const [effect] = artifact.getAttrTaskTransform(0);
      this.lab1.string = msg;
      // Cleared when there is no effect, or the value of the artifact before would remain.
      this.valueLab.string = effect ? `+${ComAttr.formatValue(effect.type, effect.value)}` : '';
    } else this.list4.UpdateData(CFG_ArtifactItemsEx.getAttrBaseTotal2(id, null));
    // Comes last, when the picture and the name already belong to the new artifact.
    this.flash.arrive(this.icon.node, this.nameLab.node);
  }
}
