/*
 * Builds the tip of one artifact from its config row and from what the player has of it. start
 * picks the star and the level to show, either his own or the highest, and passes them to the
 * methods that fill the sections; the star decides the basic and the battle attributes, the level
 * the special effect. The tip is placed only after that, because its height depends on the
 * contents. If asked to, it also offers a button for each battle slot, and a tap there sends the
 * change and closes the tip.
 */
import { CFG_ArtifactBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { AttrList } from '../../../../config/struct/cells';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Artifact21 } from '../../../net/protocol/Artifact21';
import { ColorUtils } from '../../../utils/ColorUtils';
import { artifactPicture } from '../../../utils/itemIcon';
import { AttrCell } from '../../commonComp/attributes/AttrCell';
import { paint } from '../../commonComp/cells/cellParts';
import { showFrame, showHeadGrade } from '../../commonComp/cells/showItem';
import { piecesBar } from '../../commonComp/growth/piecesBar';
import { settleTip, sizeWithGap } from '../../commonComp/notices/settleTip';
import { inBattle, type Owned, ownedOf, SLOTS } from '../model/artifacts';
import { membersOf, type SuitStage, suitStages, suitTitle } from '../model/suits';
import { ArtifactSuitAttr } from './ArtifactSuitAttr';
import type { ArtifactSuitCell } from './ArtifactSuitCell';

/** At its best. */
const [STAR, LEVEL] = [50, 100];
const READY = 0xfffd53;
const TITLES = ['基础属性', '特殊效果', '出战属性'] as const;
/**
 * Sent in place of an artifact's id to empty a slot, matching the 0 that inBattle gives for an
 * empty one.
 */
const NONE = 0;

/** The tip of an artifact: as the player has it, or at its best. It may take it into battle. */
export class ArtifactAttrView extends BaseView<DataOf<typeof ViewId.ARTIFACT_TIP_VIEW>> {
  itemnode!: Node;
  infoBox!: Node;
  qualityBg!: ResSprite;
  frameImg!: ResSprite;
  icon!: ResSprite;
  nameLab!: QualityLabel;
  labQuality!: QualityLabel;
  star!: Label;
  /** It still sleeps. */
  wjhnode!: Node;
  /** Pieces for the next star. */
  track!: Node;
  pb!: ProgressBar;
  bar!: Sprite;
  lblProgress!: Label;

  sv!: ScrollView;
  contentNode!: Node;
  /**
   * One for each entry of TITLES, in the same order.
   */
  titles: RichTextEx[] = [];
  jcContentNode!: Node;
  /** What its deeds give, in three lines, or else what its levels do. */
  specialNode!: Node;
  /**
   * Names and values belong together by index, and showSpecial expects three of each.
   */
  effectNames: Label[] = [];
  effectValues: Label[] = [];
  tsContentNode!: Node;
  czContentNode!: Node;
  suitNode!: Node;
  suitTitleLab!: RichTextEx;
  members: ArtifactSuitCell[] = [];
  suitContentNode!: Node;
  /**
   * The root of this prefab must carry an AttrCell, and that of the next one an ArtifactSuitAttr;
   * both are looked up without a check.
   */
  attrPrefab!: Prefab;
  stagePrefab!: Prefab<SuitStage>;

  nodeBtns!: Node;
  /** By slot, each with the artifact that it has. */
  btns: UIButton[] = [];
  btnIcons: ResSprite[] = [];
  btnLabels: Label[] = [];

  protected override start(): void {
    const { cfg, isShowMax, isShowBtn = false, margin, position } = this.viewData;
    // Only the id is taken from the data that was passed in. A missing cfg turns into id 0, and if
    // no row is found the tip closes before anything is drawn.
    const artifact = CFG_ArtifactItemsEx.getOrNull(cfg?.id ?? 0);
    if (!artifact) return this.close();
    const owned = ownedOf(artifact);
    this.nodeBtns.active = isShowBtn;
    if (isShowBtn) this.updateBtns(artifact.id);
    this.showHead(artifact, owned);
    this.showPieces(owned);
    TITLES.forEach((title, i) => {
      this.titles[i]!.string = isShowMax ? markup`${title}<color=#30E57C>（满级预览）</color>` : markup`${title}`;
    });
    // The preview replaces both numbers at once, so someone at star 3 and level 10 sees the
    // attributes of star 50 and level 100.
    const [star, level] = isShowMax ? [STAR, LEVEL] : [owned.star, owned.level];
    this.fill(this.jcContentNode, artifact.getAttrTransformByStar(star));
    this.fill(this.czContentNode, artifact.getAttrFightTransformByStar(star));
    this.showSpecial(artifact, level, owned);
    this.showSuit(artifact.suit_id);
    settleTip(this, this.infoBox, () => {
      // The outer node must take over the height of the box first, since sizeWithGap measures that
      // node for the placing in the next step.
      this.itemnode.height = this.infoBox.height;
      this.getComponent(BaseTip)?.initPosLR(this.itemnode, margin, position, sizeWithGap(this.itemnode));
    });
  }

  private showHead({ id, name, quality }: CFG_ArtifactItemsEx, { row, star, level }: Owned): void {
    const { isShowMax } = this.viewData;
    showHeadGrade(this.qualityBg, quality);
    showFrame(this.frameImg, quality);
    this.icon.setSpriteFrame(artifactPicture(id));
    this.nameLab.setName(`${name}${isShowMax ? LEVEL : level}级`, quality);
    this.labQuality.setName(ColorUtils.getQualityName(quality), quality);
    this.star.string = `${isShowMax ? STAR : star}`;
    // The star and the mark for a sleeping artifact exclude each other. Without this, the star 1
    // that ownedOf reports for an artifact the player lacks would look like his own.
    this.star.node.active = isShowMax || !!row;
    this.wjhnode.active = !isShowMax && !row;
  }

  private showPieces({ row, star, pieces, needed }: Owned): void {
    const next = row ? star + 1 : 1;
    this.track.active = !this.viewData.isShowMax && next < CFG_ArtifactBase.getConstants().star_max;
    const isReady = pieces >= needed;
    // The bar stops at full while the text keeps the real numbers: 30 pieces of 20 fill it and
    // read 30/20.
    this.pb.value = Math.min(1, pieces / needed);
    this.bar.picture = piecesBar(isReady);
    this.lblProgress.string = `${pieces}/${needed}`;
    this.lblProgress.node.color = isReady ? READY : ColorUtils.GRAY1;
  }

  /**
   * Adds cells without removing old ones, so each content node may be filled only once while the
   * tip is open.
   */
  private fill(content: Node, attrs: AttrList): void {
    attrs.forEach((attr, i) =>
      content.addChild(instantiate(this.attrPrefab)).getComponent(AttrCell)!.UpdateItem(attr, i),
    );
  }

  private showSpecial(artifact: CFG_ArtifactItemsEx, level: number, { row, effects }: Owned): void {
    const { isShowMax } = this.viewData;
    const [effect] = artifact.getAttrTaskTransform(level);
    this.specialNode.active = !!effect;
    this.tsContentNode.active = !effect;
    // An artifact without a deed shows the attributes of its level instead. The three lines are
    // hidden in that case and need no text.
    if (!effect) return this.fill(this.tsContentNode, artifact.getAttrTransformByLevel(level));
    // A sleeping artifact has level 0, so its limit is taken from level 1. The preview always asks
    // for its own level.
    const most = CFG_ArtifactItemsEx.getTaskMax(artifact.id, isShowMax || row ? level : 1);
    // The preview assumes that every deed is done. With a value of 5 and a limit of 20 it adds up
    // to 100, while a player whose deeds count 3 times sees 15.
    const times = isShowMax ? most : effects;
    const amount = (value: number): string => `${isShowMax ? '+' : ''}${ComAttr.formatValue(effect.type, value)}`;
    [
      [`${artifact.msg}:`, amount(effect.value)],
      ['已经生效/上限:', `${times}/${most}`],
      ['累计加成:', amount(effect.value * times)],
    ].forEach(([name = '', value = ''], i) => {
      this.effectNames[i]!.string = name;
      this.effectValues[i]!.string = value;
    });
  }

  private showSuit(suit: number): void {
    // Suit 0 means that the artifact belongs to none, and the whole section disappears.
    this.suitNode.active = suit > 0;
    if (!suit) return;
    this.suitTitleLab.string = suitTitle(suit);
    // Members for whom the layout has no cell are passed over.
    membersOf(suit).forEach((member, i) => this.members[i]?.UpdateItem(member));
    for (const stage of suitStages(suit))
      this.suitContentNode.addChild(instantiate(this.stagePrefab)).getComponent(ArtifactSuitAttr)!.UpdateItem(stage);
  }

  /** An artifact that stands in another slot leaves it. The server sees to that, and to slots that are locked. */
  private updateBtns(id: number): void {
    inBattle().forEach((held, slot) => {
      paint(this.btnIcons[slot]!, held ? artifactPicture(held) : '');
      // An empty slot shows its name, the slot that holds this very artifact offers to take it
      // out, and any other offers an exchange. For artifact 7 with slots 7, 4 and 0, the taps send
      // 0, 7 and 7.
      this.btnLabels[slot]!.string = !held ? SLOTS[slot]!.name : held === id ? '卸下' : '替换';
      this.btns[slot]!.setOnClick(() => {
        Artifact21.sendArtifactFight(held === id ? NONE : id, slot);
        // The tip doesn't wait for the answer. Its labels and handlers were made from the slots as
        // they stood on opening and would be out of date after the change.
        this.close();
      }, this);
    });
  }
}
