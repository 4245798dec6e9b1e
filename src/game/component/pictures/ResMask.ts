import { Mask } from '../../../engine/components/Mask';
import { Component } from '../../../engine/node/Component';
import type { Frame } from '../../../engine/parts/Frame';
import { PathFrame } from './PathFrame';

/** Cuts its node out by the shape of a picture, given by path. */
export class ResMask extends Component {
  private cutter: Mask | null = null;
  private readonly loading = new PathFrame();
  private early: readonly [path: string, key: string, onDone: (() => void) | undefined] | null = null;

  protected override onLoad(): void {
    this.cutter = this.node.getComponent(Mask) ?? this.node.addComponent(Mask);
    this.cutter.kind = 'picture';
    if (this.early) this.setMaskSprFrame(...this.early);
  }

  protected override onDestroy(): void {
    this.loading.drop();
  }

  /** With a key, the path is that of an atlas. Until the picture is there, and if it is missing, nothing is cut out. */
  setMaskSprFrame(path: string, key = '', onDone?: () => void): void {
    if (!this.cutter) {
      this.early = [path, key, onDone];
      return;
    }
    this.early = null;
    this.clear();
    const show = (frame: Frame | null): void => {
      this.mask = frame;
      onDone?.();
    };
    if (path) this.loading.want(path, key, show, () => {});
  }

  get mask(): Frame | null {
    return this.cutter?.frame ?? null;
  }
  set mask(frame: Frame | null) {
    if (this.cutter) this.cutter.frame = frame;
  }

  clear(): void {
    this.mask = null;
    this.loading.drop();
  }
}
