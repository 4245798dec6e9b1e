/*
 * Builds a reward out of nodes made in code: frame, picture, count and an optional glow, all under
 * one holder that bobs up and down without end. `initSp` parses the item, builds these parts and
 * keeps the item for the tap handler set in `onLoad`. `addImg` hangs badges on the same holder, so
 * it has to come after `initSp`; before that it does nothing.
 */
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { Label } from '../../../../engine/components/Label';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { Sprite } from '../../../../engine/components/Sprite';
import { Node } from '../../../../engine/node/Node';
import type { Frame } from '../../../../engine/parts/Frame';
import { listen } from '../../../../engine/touch/listen';
import { tween } from '../../../../engine/tween/Tween';
import { BaseLoadResComponent } from '../../../../framework/assets/BaseLoadResComponent';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { ItemRecord } from '../../../../manager/global/ItemRecord';
import { ResSprite, ResSpriteSize } from '../../../component/pictures/ResSprite';
import { largePicture, prizeFrame, runePicture } from '../../bag/model/itemPictures';

/** The grand prize has a frame of its own, without a grade. */
const [GRAND_SIZE, SIZE] = [240, 156];
/** Of the frame. */
const ICON_SHARE = 0.68;
/** A glow that plays around it. */
export const FIREFLIES = 'mapThing/other/fireflies/ske';
const COUNT_STYLE = { size: 28, outline: [2, 0x000000] } as const;
const GLOW_SCALE = 0.8;
const RISE = 10;
const RISE_SECONDS = 0.5;

/** A reward that floats in its frame. A tap tells more about it. */
export class WeaponCom extends BaseLoadResComponent {
  voItem: ItemRecord | null = null;
  private holder: Node | null = null;

  protected override onLoad(): void {
    // `voItem` is read at the tap, not here, so it doesn't matter that `initSp` sets it later.
    listen(this.node, 'end', () => GlobalFunc.showItemTips(this.voItem, this.node));
  }

  /** Once for each. `glow`: path of a skeleton that plays around it. */
  initSp(id: number, type: number, count: number, scale: number, quality = 0, glow = ''): void {
    const { node } = this;
    // The holder moves in place of the node itself, whose position stays free for whoever placed
    // it.
    const holder = node.addChild(new Node('node'));
    this.holder = holder;
    // Quality 0 means the grand prize: its frame is 240 wide and its icon 163.2. Any other quality
    // gives 156 and about 106.
    const size = quality ? SIZE : GRAND_SIZE;
    const frame = holder.addChild(new Node('bg'));
    frame.setSize(size, size);
    frame.addComponent(Sprite).size = 'custom';
    frame.addComponent(ResSprite).setSpriteFrame(prizeFrame(quality));

    const item = GlobalFunc.parseItem(id, type, count);
    this.voItem = item;
    const isRune = !!item && StdItemType.isFuwen(item.itemType);
    // Without an item there is neither picture nor count, but the frame still stands.
    const picture = item && (isRune ? runePicture(item) : largePicture(item));
    if (picture) {
      const icon = holder.addChild(new Node('icon'));
      icon.setSize(size * ICON_SHARE, size * ICON_SHARE);
      const sprite = icon.addComponent(ResSprite);
      sprite.sizeType = ResSpriteSize.FIT;
      sprite.setSpriteFrame(picture);
    }
    // A single piece shows no number.
    if (item && item.count > 1) {
      const label = holder.addChild(new Node('count')).addComponent(Label);
      label.style = COUNT_STYLE;
      label.string = `${item.count}`;
      // Measured by the size of the component's own node, not by that of the frame: a node of 100
      // by 100 puts the number at (50, -50).
      label.node.setPosition(node.width / 2, -node.height / 2);
    }
    if (glow) {
      const skeleton = holder.addChild(new Node('eff')).addComponent(Skeleton);
      skeleton.node.scale = GLOW_SCALE;
      skeleton.path = glow;
      skeleton.animation = 'animation';
    }
    // Set on the outer node, so that frame, icon, count and later badges grow together. It also
    // scales the way they bob.
    node.scale = scale;
    // Up by 10 and down by 10, half a second each. Both steps are relative and cancel out, so the
    // holder doesn't drift however long it runs.
    tween(holder)
      .forever((bob) => bob.by(RISE_SECONDS, { y: RISE }).by(RISE_SECONDS, { y: -RISE }))
      .start();
  }

  /** A badge on the corner. */
  addImg(frame: Frame, x: number, y: number): void {
    const badge = this.holder?.addChild(new Node('img'));
    if (!badge) return;
    badge.addComponent(Sprite).frame = frame;
    badge.setPosition(x, y);
  }
}
