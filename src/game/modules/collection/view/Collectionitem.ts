/*
 * Draws one collectible on its shelf: picture, name, stars, level, light, red dot and the progress
 * towards the next star. UpdateItem sets what belongs to the item itself and then calls
 * updataView, which draws what depends on the player. Changes of pieces, collectibles, items or
 * money call updataView alone. A tap opens the view for stars and levels with the same item.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { CommonUtils } from '../../../utils/CommonUtils';
import { type CollectionStarCell, starTier } from '../../commonComp/growth/CollectionStarCell';
import { piecesBar } from '../../commonComp/growth/piecesBar';
import { collectibleLights } from '../../commonComp/lights/collectibleLights';
import { type LoopingLight, READY_LIGHT } from '../../commonComp/lights/LoopingLight';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { nameOf, ownedOf, showKind, showPicture } from '../model/collectibles';

const READY = 0xfffd53;
const WAITING = 0xd3d8de;

/** A collectible on its shelf: how far it has come, and whether something can be done for it. */
export class Collectionitem extends ItemBase<CFG_CollectionItemsEx> {
  Btn!: UIButton;
  imag!: ResSprite;
  nameLab!: NamePlate;
  LvLab!: Label;
  star!: CollectionStarCell;
  /** Pieces for the next star. */
  pb!: ProgressBar;
  bar!: Sprite;
  lblProgress!: Label;
  track!: Node;
  /** A star can be had, or a level. */
  redPoint!: Node;
  typeIcon!: ResSprite;
  light!: LoopingLight;

  protected override onLoad(): void {
    // The item is read at the tap and not when the handler is set, so a cell that has been given
    // another item opens the right one.
    this.Btn.setOnClick(() => App.ViewManager.show(ViewId.COLLECTIONUP_VIEW, { page: 0, data: this.mData! }), this);
    const { COLLECTION_FRAGMENT_CHANGE, COLLECTION_LIST_CHANGE, ITEM_CHANGE } = GameEvent;
    this.redrawOn([COLLECTION_FRAGMENT_CHANGE, COLLECTION_LIST_CHANGE, ITEM_CHANGE], this.updataView);
    this.listenOwn([Prop.AbyssMoney], this.updataView);
  }

  /**
   * Picture and kind follow from the config row alone, so they are set here and left out of the
   * redraws.
   */
  override UpdateItem(item: CFG_CollectionItemsEx, index = 0): void {
    super.UpdateItem(item, index);
    showPicture(this.imag, item.id);
    showKind(this.typeIcon, item.type);
    this.updataView();
  }

  /**
   * Reads the state anew through ownedOf and sets each part for both owned and not owned, so it
   * can run any number of times on the same cell.
   */
  updataView(): void {
    const item = this.mData;
    // The listeners are set in onLoad, so a change can arrive before the cell has been given its
    // item.
    if (!item) return;
    const { row, stars, level, pieces, next, canStar, canLevel } = ownedOf(item);
    const isOwned = !!row;
    this.nameLab.show(nameOf(item.id), starTier(stars));
    this.star.node.active = isOwned;
    if (isOwned) this.star.UpdateStar(stars);
    this.LvLab.string = `LV.${level}`;
    CommonUtils.setNodeSpriteGray(this.imag.node, !isOwned);
    // Owned ones shine by their own lights, those that can be activated by the light for ready
    // ones, and for the others an empty setting is passed.
    this.light.show(isOwned ? collectibleLights(item) : canStar ? READY_LIGHT : {});
    this.redPoint.active = canStar || canLevel;

    // With no further star the track is hidden, and bar and text below are left untouched. They
    // are set again as soon as there is a next row.
    this.track.active = !!next;
    if (!next) return;
    // Falls back to 1, so that the division below has a number even if the row names no cost.
    const needed = next.consume[0]?.count ?? 1;
    // Capped, since a player may hold more than he needs: 15 of 20 pieces fill 0.75, 30 of 20
    // would be 1.5 and fill 1.
    this.pb.value = Math.min(1, pieces / needed);
    this.bar.picture = piecesBar(canStar);
    // Once the star can be had, words take the place of the count, and they differ for a first
    // star and a further one. Otherwise it reads like 15/20.
    this.lblProgress.string = canStar ? (isOwned ? '可升星' : '可激活') : `${pieces}/${needed}`;
    this.lblProgress.node.color = canStar ? READY : WAITING;
  }
}
