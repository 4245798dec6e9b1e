import type { Node } from '../../engine/node/Node';
import { Singleton } from '../../framework/Singleton';
import { viewOf } from './View';

/** The layers that a scene offers, from back to front. */
interface Layers {
  readonly uiLayer: Node | null;
  readonly topUiLayer: Node | null;
  readonly tipLayer: Node | null;
  readonly networkLayer: Node | null;
}

/** Where screens are put. */
export class LayerManager extends Singleton {
  /** Where screens lie unless they ask for another place. */
  windowLayer: Node | null = null;
  windowTopLayer: Node | null = null;
  tipsLayer: Node | null = null;
  netLayer: Node | null = null;
  /** Among the buttons of the main screen, which puts it here. */
  windowBackLayer: Node | null = null;
  /** Lies over everything while the game loads, through the change of scenes. Messages that can't wait are put on it. */
  cover: Node | null = null;
  /** The scene that fills behind the cover. */
  private hidden: Node | null = null;

  init({ uiLayer, topUiLayer, tipLayer, networkLayer }: Layers): void {
    this.windowLayer = uiLayer;
    this.windowTopLayer = topUiLayer;
    this.tipsLayer = tipLayer;
    this.netLayer = networkLayer;
  }

  destroy(): void {
    this.windowLayer = this.windowTopLayer = this.tipsLayer = this.netLayer = this.windowBackLayer = null;
  }

  /** Nobody sees a scene behind the cover: it isn't drawn while hundreds of things join it one by one. */
  hide(scene: Node): void {
    if (!this.cover) return;
    this.hidden = scene;
    scene.view.visible = false;
  }
  /** Its first picture takes longer than any other: it is drawn before the cover goes. */
  reveal(): void {
    if (this.hidden?.isValid) this.hidden.view.visible = true;
    this.hidden = null;
  }

  /** The game is there, or the player has left before. Messages that he hasn't answered yet stay. */
  uncover(): void {
    const { cover } = this;
    this.cover = null;
    for (const screen of cover?.children.filter((child) => viewOf(child)?.isMessage) ?? [])
      this.tipsLayer?.addChild(screen);
    cover?.destroy();
    this.reveal();
  }

  getLayer(): Node | null {
    return this.windowLayer;
  }
  getTopUILayer(): Node | null {
    return this.windowTopLayer;
  }
  getBackLayer(): Node | null {
    return this.windowBackLayer;
  }
  getNetLayer(): Node | null {
    return this.netLayer;
  }
  getTipsLayer(): Node | null {
    return this.cover?.isValid ? this.cover : this.tipsLayer;
  }
}
