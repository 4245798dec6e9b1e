/*
 * Draws an artifact's card in the collection and opens its details on a tap. Owned artifacts show
 * stars and level, the others a bar of collected pieces. UpdateItem draws at once, while game
 * events and slot changes go through changed, which gathers them into one later redraw. Both ways
 * end in updataView, which reads the state afresh and so needs no data from the event.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ArtifactWay, type CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import { paint } from '../../commonComp/cells/cellParts';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { piecesBar } from '../../commonComp/growth/piecesBar';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { EMPTY_SHRINE, inBattle, largeArtifact, ownedOf, SLOTS, shrine } from '../model/artifacts';
import { listFilter } from '../model/listFilter';
import { showArtifactTip } from './showArtifactTip';

const READY = 0xfffd53;

/** An artifact on its shelf: how far it has come, and whether something can be done for it. */
export class ArtifactItem2 extends ItemBase<CFG_ArtifactItemsEx> {
  Btn!: UIButton;
  /** Cards of suits only tell about the artifact. */
  isInSuit = false;
  card!: Sprite;
  shrine!: Sprite;
  imag!: ResSprite;
  nameLab!: NamePlate;
  lvLab!: Label;
  battle!: Node;
  /** Stars and their number. */
  stars!: Node;
  star!: CollectionStarCell;
  starLab!: Label;
  /** Pieces for the first one. */
  track!: Node;
  pb!: ProgressBar;
  bar!: Sprite;
  lblProgress!: Label;
  redPoint!: Node;
  /**
   * True from the first change until the next updataView, so further changes schedule nothing.
   */
  private isDue = false;

  protected override onLoad(): void {
    this.Btn.setOnClick(this.open, this);
    const { ARTIFACT_FRAGMENT_CHANGE, ARTIFACT_LIST_CHANGE, ITEM_CHANGE } = GameEvent;
    this.redrawOn([ARTIFACT_FRAGMENT_CHANGE, ARTIFACT_LIST_CHANGE, ITEM_CHANGE], this.changed);
    this.listenOwn(
      SLOTS.map(({ property }) => property),
      this.changed,
    );
  }

  /** Ten draws change many numbers in one frame. */
  private changed(): void {
    if (this.isDue) return;
    this.isDue = true;
    this.scheduleOnce(this.updataView);
  }

  override UpdateItem(artifact: CFG_ArtifactItemsEx, index = 0): void {
    super.UpdateItem(artifact, index);
    paint(this.imag, largeArtifact(artifact.id));
    this.updataView();
  }

  updataView(): void {
    // Reset before the early return; left true, it would make changed ignore every later event.
    this.isDue = false;
    const artifact = this.mData;
    // Events can come before the card has been given its artifact.
    if (!artifact) return;
    const { id, name, quality, piece } = artifact;
    const { row, star, level, isLastStar, pieces, needed } = ownedOf(artifact);
    // One possible step is enough, be it a level or a star. The same test serves artifacts not yet
    // owned, where it means that they can be activated.
    const canRise = [ArtifactWay.Level, ArtifactWay.Star].some((way) => artifact.canUpgrade(id, way, piece));
    // Narrower than canRise: an owned artifact that can rise gets the red dot but keeps the plain
    // card.
    const isReady = !row && canRise;
    this.redPoint.active = canRise;
    this.card.picture = `${Bundles.KIT}/${isReady ? 'panel-card-selected' : 'panel-card'}`;
    this.nameLab.show(name, row ? quality : 0);
    this.shrine.picture = row ? shrine(quality) : EMPTY_SHRINE;
    CommonUtils.setNodeSpriteGray(this.imag.node, !row);
    this.battle.active = inBattle().includes(id);

    // Stars with level and the track of pieces exclude each other, and both are set each time
    // because a card can be activated while it is on show.
    this.stars.active = this.lvLab.node.active = !!row;
    this.track.active = !row;
    if (row) {
      this.star.UpdateStar(star);
      this.starLab.string = isLastStar ? '满星' : `${star}星`;
      this.lvLab.string = `${level}级`;
      // The rest concerns the pieces, whose track is hidden for owned artifacts.
      return;
    }
    // Pieces can exceed the need: 30 of 20 would give 1.5, so the bar is capped at 1. The label
    // below isn't capped.
    this.pb.value = Math.min(1, pieces / needed);
    this.bar.picture = piecesBar(isReady);
    this.lblProgress.string = isReady ? '可激活' : `${pieces}/${needed}`;
    this.lblProgress.node.color = isReady ? READY : ColorUtils.GRAY1;
  }

  private open(): void {
    const data = this.mData;
    if (!data) return;
    // Checked at the tap and not in onLoad, so the flag may be set after the card has loaded.
    if (this.isInSuit) return showArtifactTip(this.node, { cfg: data });
    // The filter goes along as the page type, so the upgrade view learns from which list the card
    // was opened.
    App.ViewManager.show(ViewId.ARTIFACT_UPGRADE_VIEW, { pageType: listFilter.shown, data });
  }
}
