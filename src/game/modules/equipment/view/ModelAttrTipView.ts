/*
 * Fills a tip from two sources: the view data gives the model, description, attributes and skills,
 * while the item table gives the name and the colour for head and frame. Attributes and skills
 * become rows made from prefabs, after the old rows have been destroyed. The placing of the tip is
 * handed to appearLater as a callback, and the rest is filled in the same call of onLoad.
 */
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { itemPicture } from '../../bag/model/itemPictures';
import { showFrame, showHeadGrade } from '../../commonComp/cells/showItem';
import type { NormalModelCom } from '../../commonComp/heroes/NormalModelCom';
import { appearLater, SMALL_TIP_SECONDS } from '../../commonComp/notices/settleTip';
import { BaseTipItem } from './BaseTipItem';
import { SkillTipCom } from './SkillTipCom';
import { commandFor, commandOnTap } from './tipParts';

/**
 * Parts the names, and likewise the texts, of several skills that are kept in one string.
 */
const BETWEEN = '//';

/**
 * Taken from setData itself, so the cast below follows if that method changes what it accepts.
 */
type Model = Parameters<NormalModelCom['setData']>[0];

/** The tip of what gives the hero another look or company: it shows the model, and what it brings. */
export class ModelAttrTipView extends BaseView<DataOf<typeof ViewId.MODEL_TIP_VIEW>> {
  itemnode!: Node;
  modelCom!: NormalModelCom;
  iconImg!: ResSprite;
  frameImg!: ResSprite;
  qualityLab!: QualityLabel;
  qualityBg!: ResSprite;
  labCount!: Label;
  descLab!: RichTextEx;
  attrNode!: Node;
  attrPrefab!: Prefab;
  /** The block with all skills. */
  skillNode!: Node;
  skillList!: Node;
  skillPrefab!: Prefab;

  protected override onLoad(): void {
    const { itemnode } = this;
    const { cfg, margin, position } = this.viewData;
    const item = this.viewData.vo;
    appearLater(this, [itemnode], SMALL_TIP_SECONDS, () =>
      this.getComponent(BaseTip)?.initPosLR(itemnode, margin, position),
    );

    this.showAttributes();
    this.showSkills();
    // The row may be missing. The tip then shows an empty name and quality 0, but still the model
    // and description, which come from cfg.
    const row = CFG_Item.getOrNull(cfg.id);
    this.qualityLab.setName(row?.name ?? '', row?.showColor);
    showHeadGrade(this.qualityBg, row?.showColor ?? 0);
    showFrame(this.frameImg, row?.showColor ?? 0);
    this.descLab.setImageString(cfg.desc);
    this.labCount.string = `拥有:${StringUtils.formatCurrencyKM(item.getOwnCount(), 2)}`;
    this.modelCom.setData(cfg.model as Model);
    const picture = itemPicture(item);
    // Without a picture the icon keeps what it already shows.
    if (picture) this.iconImg.setSpriteFrame(picture);
    commandOnTap(this.iconImg.node, commandFor(item));
  }

  private showAttributes(): void {
    this.attrNode.destroyChildren();
    // One row for each attribute that toComAttrArray returns. A type that is unknown to the buff
    // table still gets its row, with an empty icon name.
    for (const attr of ComAttr.toComAttrArray(this.viewData.cfg.attr)) {
      const row = this.attrNode.addChild(instantiate(this.attrPrefab)).getComponent(BaseTipItem)!;
      const icon = CFG_BuffType.getOrNull(attr.type)?.icon ?? '';
      row.init(HtmlUtils.makeTextHtml(attr.getName()), HtmlUtils.makeTextHtml(attr.getValueStr()), { icon });
    }
  }

  private showSkills(): void {
    const { skillicon, skillname, skilldesc } = this.viewData.cfg;
    this.skillList.destroyChildren();
    // The whole block goes when there are no icons, so that no heading stands over an empty list.
    this.skillNode.active = skillicon.length > 0;
    // The parts are matched to the icons by position, and the icons decide how many rows there
    // are. With three icons and the names 'A//B', the rows are called A, B and an empty string; a
    // fourth name would not be shown.
    const [names, texts] = [skillname.split(BETWEEN), skilldesc.split(BETWEEN)] as [Markup[], Markup[]];
    skillicon.forEach((icon, i) => {
      const row = this.skillList.addChild(instantiate(this.skillPrefab)).getComponent(SkillTipCom)!;
      row.init(icon, texts[i] ?? '', names[i] ?? '');
    });
  }
}
