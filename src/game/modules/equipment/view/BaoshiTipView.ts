/*
 * Fits the equipment tip to two kinds of item, told apart by isGem, which decides the picture, the
 * sections and the commands that are sent. Where the item lies decides which button is shown, and
 * either button sends its command and then closes the tip.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { neighbours } from '../../../../neighbours';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bag10 } from '../../../net/protocol/Bag10';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { BaoshiGridLayout } from '../../commonComp/cells/BaoshiGridLayout';
import { showFrame } from '../../commonComp/cells/showItem';
import { BaseTipItemNode } from './BaseTipItemNode';
import { EquipmentTipView } from './EquipmentTipView';
import { addSection, commandOnTap } from './tipParts';

const { enBag_DiamondBoard: ON_BOARD } = gameProto.enum_def.BagType;
const PUT_ON = 1;
const TAKE_OFF = 2;
const NO_PLACE = -1;

/** The tip of a gem or of the board on which gems lie. */
export class BaoshiTipView extends EquipmentTipView {
  /** Of what is no gem. */
  picture!: ResSprite;
  frameImg!: ResSprite;
  gemShape!: BaoshiGridLayout;

  /**
   * Without data it asks about type 0 instead of failing.
   */
  private get isGem(): boolean {
    return StdItemType.isBaoshi(this.data?.itemType ?? 0);
  }

  override initTopInfo(): void {
    super.initTopInfo();
    this.labScore.string = `拥有数量：${this.data!.count}`;
  }

  override handlerIcon(data: VoItemData): void {
    this.item.node.active = false;
    showFrame(this.frameImg, data.getQuality());
    this.picture.setSpriteFrame(itemPicture(data));
    if (this.isGem) this.gemShape.setGridIcon(data);
    // The shape needs no frame, but a tester still taps the picture beneath it.
    this.picture.node.opacity = this.frameImg.node.opacity = this.isGem ? 0 : 255;
    commandOnTap(this.picture.node, `@additem ${data.id} 1`);
  }

  override initBtns(): void {
    // Whatever lies in the board's bag counts as placed, so exactly one of the two flags is true.
    const isPlaced = this.data!.bagType === ON_BOARD;
    this.showBtns(!isPlaced, isPlaced);
  }

  override initContent(): void {
    const data = this.data!;
    const section = (): BaseTipItemNode => addSection(this, this.contentPrefab, BaseTipItemNode);
    // Sections are only ever added below, so the earlier ones have to go or they would pile up on
    // a second filling.
    this.contentNode.destroyChildren();
    if (this.isGem) section().initBaoshiPros(data);
    else {
      section().initChessboardPros(data);
      section().initChessBoardDesc(data);
    }
  }

  override onWear(): void {
    const data = this.data!;
    if (this.isGem) {
      // A gem needs a free cell that fits it. Without one the player gets a message, nothing is
      // sent, and the tip still closes.
      const cell = neighbours.BaoshiMgr.findCanPlace(data);
      if (cell === NO_PLACE) App.showTip('无合适空位');
      else Bag10.sendWearBaoshi(cell, data.series);
    } else Bag10.sendHandlerChessBoard(PUT_ON, data.series);
    this.onBtnClose();
  }

  override onOff(): void {
    const data = this.data!;
    // A gem is named by the cell it lies in, a board by its series.
    if (this.isGem) Bag10.sendTakeOffBaoshi(data.getBaoshiGridIndex());
    else Bag10.sendHandlerChessBoard(TAKE_OFF, data.series);
    this.onBtnClose();
  }
}
