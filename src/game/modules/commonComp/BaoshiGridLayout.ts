import { ResSprite } from '../../component/pictures/ResSprite';
import { itemPicture } from '../bag/model/itemPictures';
import type { VoItemData } from '../bag/model/VoItemData';
import { BaoshiMgr } from '../baoshi/model/BaoshiMgr';
import { ShapeLayout } from './ShapeLayout';

/** A gem in its shape. The children "bg" and "icon" of a cell show the stone and what is set into it. */
export class BaoshiGridLayout extends ShapeLayout {
  override side = BaoshiMgr.gridSize;
  private item: VoItemData | null = null;

  updateBaoshiGrid(item: VoItemData): void {
    const gem = item.baoshiData;
    if (!gem || item === this.item) return;
    this.item = item;
    const picture = itemPicture(item);
    this.updateGrid(gem.getShape(), gem.getQuality(), (cell) =>
      cell.getChildByName('icon')!.getComponent(ResSprite)!.setSpriteFrame(picture),
    );
  }

  /** For a tip: the shape fits into a square of this side, in its middle. */
  setGridIcon(item: VoItemData, square: number): void {
    this.updateBaoshiGrid(item);
    this.fitInto(square);
  }
}
