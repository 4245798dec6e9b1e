import { BComponent } from './BComponent';

/** A node of the main screen, found by its name, and whether it is there in this kind of scene. */
export interface UINodeConfig {
  readonly nodePath: string;
  readonly active: boolean;
}

/** The base of what the main screen shows only in one kind of scene. The main screen calls all of these. */
export class BaseCom extends BComponent {
  protected override onLoad(): void {
    console.log(`${this.constructor.name} 加载完成`);
    this.initUI();
  }

  protected override onDestroy(): void {
    console.log(`${this.constructor.name} 销毁`);
  }

  onEnterScene(): void {
    this.showSceneInfo();
  }
  onLeaveScene(): void {
    this.hideSceneInfo();
  }
  /** The hero has something else to do here than to fight. Meanwhile he doesn't begin by himself. */
  get isPaused(): boolean {
    return false;
  }
  getUINodeConfigs(): readonly UINodeConfig[] {
    return [];
  }
  /** Every frame. */
  onUpdate(_dt: number): void {}
  showSceneInfo(): void {}
  hideSceneInfo(): void {}
  initUI(): void {}
}
