import { Sprite } from '../../../engine/components/Sprite';
import { Component } from '../../../engine/node/Component';
import type { Frame } from '../../../engine/parts/Frame';
import { PathFrame } from './PathFrame';

/** How the node takes its size from a new picture. */
export enum ResSpriteSize {
  /** As the sprite has it. */
  NONE,
  /** The node keeps its width, and the picture its proportions. */
  KEEP_WIDTH_SCALE,
  KEEP_HEIGHT_SCALE,
  /** The picture is stretched. */
  KEEP_SIZE,
  /** As large as possible within the node's first size. */
  FIT,
  /** As small as it can be while it covers the node's first size. */
  COVER,
}

type Request = readonly [path: string, key: string, onDone: (() => void) | undefined];

/** Shows a picture by path: nearly all icons and backgrounds that tables name. It draws with the sprite of its node. */
export class ResSprite extends Component {
  sizeType = ResSpriteSize.NONE;
  private sprite: Sprite | null = null;
  private width = 0;
  private height = 0;
  private readonly loading = new PathFrame();
  private early: Request | null = null;
  private isFirst = true;
  private path = '';
  private key = '';

  protected override onLoad(): void {
    const { node } = this;
    this.width = node.width;
    this.height = node.height;
    this.sprite = node.getComponent(Sprite) ?? node.addComponent(Sprite);
    if (this.early) this.setSpriteFrame(...this.early);
  }

  /** The same picture loads anew after the widget was hidden. */
  protected override onDisable(): void {
    this.path = this.key = '';
  }

  protected override onDestroy(): void {
    this.loading.drop();
  }

  /**
   * With a key, the path is that of an atlas. An empty path keeps what is shown. `onDone` isn't called if the picture is
   * already there, missing, or overtaken by another request.
   */
  setSpriteFrame(path: string, key = '', onDone?: () => void): void {
    if (!this.sprite) {
      this.early = [path, key, onDone];
      return;
    }
    this.early = null;
    if (!this.isFirst && path === this.path && key === this.key) return;
    // What the prefab had is a stand-in.
    if (this.isFirst) this.sprite.frame = null;
    this.isFirst = false;
    this.path = path;
    this.key = key;
    if (!path) return this.loading.cancel();
    const show = (frame: Frame | null): void => {
      this.sprite!.frame = frame;
      this.fit(frame);
      onDone?.();
    };
    this.loading.want(path, key, show, () => {
      this.path = this.key = '';
    });
  }

  override get isPending(): boolean {
    return this.loading.isPending;
  }

  get spriteFrame(): Frame | null {
    return this.sprite?.frame ?? null;
  }
  set spriteFrame(frame: Frame | null) {
    if (this.sprite) this.sprite.frame = frame;
  }

  getUrl(): string {
    return this.path;
  }

  getKey(): string {
    return this.key;
  }

  clear(): void {
    this.path = this.key = '';
    this.spriteFrame = null;
    this.loading.drop();
  }

  private fit(frame: Frame | null): void {
    if (this.sizeType === ResSpriteSize.NONE || !frame?.width || !frame.height) return;
    this.sprite!.size = 'custom';
    let x = this.width / frame.width;
    let y = this.height / frame.height;
    if (this.sizeType === ResSpriteSize.KEEP_WIDTH_SCALE) y = x;
    else if (this.sizeType === ResSpriteSize.KEEP_HEIGHT_SCALE) x = y;
    else if (this.sizeType === ResSpriteSize.FIT) x = y = Math.min(x, y);
    else if (this.sizeType === ResSpriteSize.COVER) x = y = Math.max(x, y);
    this.node.setSize(frame.width * x, frame.height * y);
  }
}
