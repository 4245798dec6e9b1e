import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { show, write } from '../cells/cellParts';

export interface Land {
  /** Path of its picture. */
  readonly picture: string;
  /** Over the land, as a tint: tells floors of one land apart. */
  readonly light?: number | undefined;
  readonly name: string;
  /** Its levels or its chapter. */
  readonly note?: string;
  /** It is closed. What is missing stands there, where there is room for it. */
  readonly lock?: string | undefined;
  /** It also has a mark while it is open. */
  readonly tellsOpen?: boolean;
  /** A few characters on the corner. */
  readonly tag?: string;
  readonly isChosen?: boolean;
  readonly hasDot?: boolean;
}

/** How dark it is. */
const [OTHERS, CLOSED] = [50, 130];

/** A place to go to: land, chapter, dungeon. The land itself is seen before its name is read. */
export class LandCard extends BComponent {
  frame!: Sprite;
  /** The land and whoever stands in it. */
  world!: Node;
  picture!: ResSprite;
  /** Darkens what isn't chosen. */
  dim!: Node;
  nameLab!: Label;
  noteLab: Label | null = null;
  lock!: Node;
  lockLab: Label | null = null;
  open: Node | null = null;
  tag!: Node;
  tagLab!: Label;
  dot!: Node;

  show(land: Land): void {
    const { picture, light = 0xffffff, name, note = '', lock, tag = '' } = land;
    const { tellsOpen = false, isChosen = false, hasDot = false } = land;
    const isClosed = lock !== undefined;
    this.frame.picture = `${Bundles.KIT}/panel-card${isChosen ? '-selected' : ''}`;
    this.picture.setSpriteFrame(picture);
    this.picture.node.color = light;
    // The words lose their colours, too, but over the dark land they can be read.
    for (const part of [this.world, this.nameLab.node, this.noteLab?.node])
      CommonUtils.setNodeSpriteGray(part, isClosed);
    this.dim.active = isClosed || !isChosen;
    this.dim.opacity = isClosed ? CLOSED : OTHERS;
    this.nameLab.string = name;
    write(this.noteLab, note);
    this.lock.active = isClosed;
    write(this.lockLab, lock ?? '');
    show(this.open, tellsOpen && !isClosed);
    this.tag.active = !!tag;
    this.tagLab.string = tag;
    show(this.dot, hasDot);
  }
}
