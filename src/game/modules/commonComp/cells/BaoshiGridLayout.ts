/*
 * Draws a gem as a group of cells with a rim over them. updateBaoshiGrid fills the cells first,
 * which also stores the shape; the rim and the centring then measure that shape through `extent`.
 * setGridIcon does the same for a tip and then scales and centres the whole node.
 */
import { CFG_DiamondStyle } from '../../../../config/autoCFG/ConfigInterface';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Point } from '../../../../engine/node/space';
import { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BaoshiMgr } from '../../baoshi/model/BaoshiMgr';
import { ShapeLayout } from './ShapeLayout';

/**
 * A gem in its shape. The stones tell its element, the rim its quality. The children "bg" and "icon" of a cell show the
 * stone and what is set into it.
 */
export class BaoshiGridLayout extends ShapeLayout {
  override side = BaoshiMgr.gridSize;
  rim!: Sprite;
  private item: VoItemData | null = null;

  updateBaoshiGrid(item: VoItemData): void {
    const gem = item.baoshiData;
    // Items are compared by identity: the same object isn't drawn twice in a row.
    if (!gem || item === this.item) return;
    this.item = item;
    const picture = itemPicture(item);
    const stone = `bg_bs_baoshi_${StringUtils.getIdStr(item.attrType)}`;
    this.fillCells(gem.getShape(), (cell) => {
      cell.getChildByName('bg')!.getComponent(ResSprite)!.setSpriteFrame(`${Bundles.BAOSHI_UI}baoshiItem`, stone);
      cell.getChildByName('icon')!.getComponent(ResSprite)!.setSpriteFrame(picture);
    });
    // Must follow fillCells, since the rim is placed by the extent of the shape stored there.
    this.showRim(gem.quality, gem.styleId);
  }

  /** The middle of its shape. */
  getCenterPos(): Point {
    // With a side of 60, a shape 2 cells wide and 3 high measures 120 by 180, and its middle is
    // (60, 90).
    const [width, height] = this.extent;
    return { x: width / 2, y: height / 2 };
  }

  private showRim(quality: number, style: number): void {
    const { rim } = this;
    const { node } = rim;
    // Without a style row the picture is 0, which leaves the rim empty, unturned and unscaled.
    const [picture = 0, angle = 0, scaleX = 1, scaleY = 1] =
      CFG_DiamondStyle.getByKeys(quality, style)?.frame_obj ?? [];
    const isBest = quality >= ColorUtils.GRADIENT_GRADE;
    const { x, y } = this.getCenterPos();
    rim.picture = picture ? `${Bundles.BAOSHI_UI_BG}box_bs_baoshikuangxian_${StringUtils.getIdStr(picture)}` : '';
    rim.gradient = isBest ? { colors: ColorUtils.QUA10.colors, vertical: true } : null;
    // From GRADIENT_GRADE on the gradient brings the colours and the node stays white; below it
    // the node's colour alone shows the quality.
    node.color = isBest ? ColorUtils.WHITE : ColorUtils.getColorByQuality(quality);
    node.setPosition(x, y);
    Object.assign(node, { angle, scaleX, scaleY });
    // Over the stones.
    node.siblingIndex = -1;
  }

  /** For a tip: as small as its style says. */
  setGridIcon(item: VoItemData): void {
    const gem = item.baoshiData;
    this.updateBaoshiGrid(item);
    // Comes after the update, because centring needs the new extent. A missing or zero scale
    // counts as 1: an area of 120 by 180 at 0.5 puts the node at (-30, -45).
    this.center((gem && CFG_DiamondStyle.getByKeys(gem.quality, gem.styleId)?.scale) || 1);
  }
}
