/*
 * Drives the view where an artifact is woken, given stars and raised in level. What the player has
 * comes from ownedOf and flows from showAll into the star part, the level part and the dots.
 * raiseStar and raiseLevel hand a price and a request to afford and change no values themselves;
 * ARTIFACT_LIST_CHANGE then leads to onRisen.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_ArtifactBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { canPay } from '../../../../config/newCfg/canPay';
import { ArtifactWay, type CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Artifact21 } from '../../../net/protocol/Artifact21';
import { requestRecord } from '../../../net/protocol/request';
import { type GrowingAttr, sweepRows } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { litStars } from '../../commonComp/growth/CollectionStarCell';
import { GrowthPage, StarAndLevelView } from '../../commonComp/growth/StarAndLevelView';
import { type Owned, ownedOf, starPrice } from '../model/artifacts';
import { type EffectRow, effectRows } from '../model/effectRows';
import { Filter } from '../model/listFilter';
import { ArtifactBattleAttribute } from './ArtifactBattleAttribute';
import type { ArtifactFace } from './ArtifactFace';
import { showArtifactTip } from './showArtifactTip';

interface Opening {
  /** What the list showed: it decides which page comes first. */
  readonly pageType: Filter;
  readonly data: CFG_ArtifactItemsEx;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ARTIFACT_UPGRADE_VIEW]: Opening;
  }
}

/** The number stands at the end of those that shine. */
const beside = (star: number): number => 14 * litStars(star) + 6;

/** Stars and levels of an artifact. The first star wakes it. */
export class ArtifactUpgradeView extends StarAndLevelView<Opening> {
  face!: ArtifactFace;
  previewBtn!: UIButton;

  nowLab!: Label;
  /** Arrow, stars and number. */
  growth!: Node;
  nextLab!: Label;
  /** What it gives in battle. */
  starList!: VirtualViewList<GrowingAttr>;

  levelHead!: Label;
  lvCellList!: VirtualViewList<EffectRow>;
  protected readonly kind = '神器';

  override addUIBindEvents(): void {
    super.addUIBindEvents();
    this.previewBtn.setOnClick(() => showArtifactTip(this.node, { cfg: this.artifact, isShowMax: true }), this);
    // A changed list runs onRisen with its animations; loose pieces and items touch just the dots
    // and the star button.
    this.listen(GameEvent.ARTIFACT_LIST_CHANGE, this.onRisen);
    this.listen(GameEvent.ARTIFACT_FRAGMENT_CHANGE, this.showRed);
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showRed);
  }

  private get artifact(): CFG_ArtifactItemsEx {
    return this.viewData.data;
  }
  /**
   * Read through a getter so that no copy grows stale. Each read calls ownedOf again, so take the
   * fields out once.
   */
  private get owned(): Owned {
    return ownedOf(this.artifact);
  }

  /**
   * A filter other than All decides at once: Star opens the star page, the rest the level page.
   * With All, the level page comes first just when a level can be raised and a star can't; both or
   * neither give the star page.
   */
  protected firstPage(): GrowthPage {
    const { pageType } = this.viewData;
    if (pageType !== Filter.All) return pageType === Filter.Star ? GrowthPage.Star : GrowthPage.Level;
    const { id, piece } = this.artifact;
    const can = (way: ArtifactWay): boolean => this.artifact.canUpgrade(id, way, piece);
    return !can(ArtifactWay.Star) && can(ArtifactWay.Level) ? GrowthPage.Level : GrowthPage.Star;
  }

  protected override onRisen(): void {
    super.onRisen();
    if (this.page === GrowthPage.Star) return sweepRows(this.starList);
    // Cells out of sight are left alone, and one without an ArtifactBattleAttribute is passed
    // over.
    for (const cell of this.lvCellList.GetVisibleItems().values())
      cell.getComponent(ArtifactBattleAttribute)?.playAni();
  }

  protected showAll(): void {
    const { owned } = this;
    const { row, star, level } = owned;
    this.face.show(this.artifact, row && { star, level: `LV.${level}` });
    this.showPieces(!row, owned.pieces, owned.needed);
    this.showStars(owned);
    this.showLevel(owned);
    this.showRed();
  }

  private showStars({ row, star, isLastStar }: Owned): void {
    const { artifact } = this;
    // Capped, so no star past star_max is drawn or looked up: with a maximum of 50, star 50 gives
    // 50 again.
    const next = Math.min(CFG_ArtifactBase.getConstants().star_max, star + 1);
    const grows = !!row && !isLastStar;
    this.nowStar.UpdateStar(star, 0, false);
    this.nowLab.string = `${star}星`;
    // The number moves with the lit stars: three of them put it 14 * 3 + 6 = 48 from the stars'
    // node.
    this.nowLab.node.x = this.nowStar.node.x + beside(star);
    this.growth.active = grows;
    this.nextStar.UpdateStar(next, 0, false);
    this.nextLab.string = `${next}星`;
    this.nextLab.node.x = this.nextStar.node.x + beside(next);
    // Both attribute lists compare the same two stars; null takes the place of the second when
    // there is no step to show.
    const rows = (of: 'getAttrTransformByStar' | 'getAttrFightTransformByStar') =>
      growingAttrs(artifact[of](star), grows ? artifact[of](next) : null);
    this.attrList.UpdateData(rows('getAttrTransformByStar'));
    this.starList.UpdateData(rows('getAttrFightTransformByStar'));
    // Leaves before label and costs are set, as no star is left to buy.
    if (isLastStar) return this.starAction.setDone('已满星');
    this.starAction.btnLabel.string = row ? '升星' : '激活';
    this.starAction.setCosts(row ? [starPrice(artifact)] : []); // before, the bar tells how many pieces it takes
  }

  private showLevel({ row, level, isLastLevel }: Owned): void {
    const { artifact } = this;
    const byLevel = artifact.level_attr.length > 0;
    // null while the artifact sleeps or stands at its last level; otherwise level 7 is compared
    // with level 8.
    const next = row && !isLastLevel ? artifact.getAttrTransformByLevel(level + 1) : null;
    this.level.setLevel(level, !isLastLevel);
    this.levelHead.string = byLevel ? '升级属性' : '特殊属性';
    this.attrLvList.node.active = byLevel;
    this.lvCellList.node.active = !byLevel;
    if (byLevel) this.attrLvList.UpdateData(growingAttrs(artifact.getAttrTransformByLevel(level), next));
    else this.lvCellList.UpdateData(effectRows(artifact));
    this.levelAction.setReady(!!row);
    // The price is looked up by the present level, so the step from 7 to 8 asks with 7. At the
    // last level no price is asked for.
    if (isLastLevel) this.levelAction.setDone();
    else this.levelAction.setCosts(artifact.getConsumeTransform(level));
  }

  /** The dot of the stars counts only its own pieces. */
  private showRed(): void {
    const { row, level, isLastStar, isLastLevel, pieces, needed } = this.owned;
    // No row is needed here, so a sleeping artifact can have the dot too: 20 pieces of 20 light
    // it, 19 don't.
    const canStar = !isLastStar && pieces >= needed;
    const canLevel = !!row && !isLastLevel && canPay(this.artifact.getConsumeTransform(level));
    this.showDots(canStar, canLevel);
    // While it sleeps, no price tells the button.
    this.starAction.setReady(!!row || canPay([starPrice(this.artifact)]));
  }

  protected raiseStar(): Promise<unknown> | undefined {
    const { id } = this.artifact;
    const price = starPrice(this.artifact);
    const send = (): void => Artifact21.sendArtifactStar(id, price.id > 0);
    // The request is passed as a callback, so nothing is sent from here directly. What afford
    // returns goes back to the caller, which may get undefined instead of a promise.
    return afford(price, TIPS_TYPE.matrial, () =>
      requestRecord(send, gameProto.enum_def.ActorDataType.ADT_Artifact, id),
    );
  }

  protected raiseLevel(): void {
    const { row, level, isLastLevel } = this.owned;
    // Checked before the level, so that a sleeping artifact gets the hint to wake it first.
    if (!row) return App.showTip('激活神器才可升级');
    if (isLastLevel) return App.showTip('神器已满级');
    const { artifact } = this;
    afford(artifact.getConsumeTransform(level), TIPS_TYPE.matrial, () => Artifact21.sendArtifactUpgrade(artifact.id));
  }
}
