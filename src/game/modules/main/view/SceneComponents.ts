/*
 * Swaps the panels under a root node whenever the scene changes. show lets the present panels
 * leave, then enters the kept ones of the open world or loads new ones. Each leaving raises a
 * request number, and a load goes on only if its number is still the current one. Entering also
 * hands the scene's rules to the automatic fight and sets which parts of the owner are visible.
 */
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { MAIN_TYPE, SCENES } from '../../../../config/SceneType';
import type { Node } from '../../../../engine/node/Node';
import type { BaseLoadResComponent } from '../../../../framework/assets/BaseLoadResComponent';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { BaseCom } from '../../../component/base/BaseCom';
import { fight } from '../../../unit/fight/fight';

const NOWHERE = -1;
const AGAIN_MS = 3000;

/** The panels of each kind of scene. */
export const SCENE_COM_PREFAB_PATHS: Readonly<Record<number, string | undefined>> = Object.fromEntries(
  Object.entries(SCENES).map(([type, { panels }]) => [type, panels]),
);

/** Keeps the panels of the scene that the player is in. */
export class SceneComponents {
  type = MAIN_TYPE.default;
  private sceneId = NOWHERE;
  private current: BaseCom | null = null;
  /** Those of the open world are kept: the player always comes back to it. */
  private world: BaseCom | null = null;
  /** Panels that arrive for a scene that was left meanwhile aren't shown. */
  private request = 0;

  constructor(
    private readonly owner: BaseLoadResComponent,
    private readonly root: Node,
  ) {}

  show(sceneId: number): void {
    if (sceneId === this.sceneId) return Logger.log(`场景ID ${sceneId} 与当前场景相同，无需切换`);
    const scene = CFG_Scene.getOrNull(sceneId);
    if (!scene) return console.error(`没有找到场景ID ${sceneId} 对应的配置`);
    this.sceneId = sceneId;
    if (scene.type !== this.type) Logger.log(`切换到场景: ${scene.type}`);
    // Set before any panels enter, because enter picks the rules of the scene by this type.
    this.type = scene.type;
    // The old panels go even when the new scene has none or its load fails.
    this.leave();
    const path = SCENE_COM_PREFAB_PATHS[scene.type];
    if (!path) console.error(`没有找到场景类型 ${scene.type} 对应的预制体路径`);
    else if (scene.type === MAIN_TYPE.default && this.world) this.enter(this.world);
    else void this.load(path, scene.type === MAIN_TYPE.default);
  }

  private async load(path: string, isWorld: boolean): Promise<void> {
    // Remembered before the wait. If the scene changes from request 3 to 4 meanwhile, the panels
    // that arrive for 3 are destroyed below.
    const { request } = this;
    const node = await this.owner.getPrefabNode(path).catch(() => null); // the loader has said why
    if (!node && request === this.request && this.root.isValid) {
      // Without them there is no way out of a run.
      framework.timer.once(AGAIN_MS, this, () => request === this.request && void this.load(path, isWorld));
      return;
    }
    const panels = node?.components.find((one): one is BaseCom => one instanceof BaseCom);
    if (!panels || request !== this.request || !this.root.isValid) return node?.destroy();
    if (isWorld) this.world = panels;
    this.enter(panels);
  }

  private enter(panels: BaseCom): void {
    this.current = panels;
    this.root.addChild(panels.node);
    // The function is asked anew each time, so a later pause of these panels counts as well.
    fight.auto.enterScene(SCENES[this.type], () => panels.isPaused);
    panels.onEnterScene();
    for (const { nodePath, active } of panels.getUINodeConfigs()) {
      // Looked up from the owner's node, so panels can switch parts that lie outside themselves.
      const part = this.owner.node.find(nodePath);
      if (part) part.active = active;
      else Logger.log(`找不到UI节点: ${nodePath}`);
    }
  }

  update(dt: number): void {
    this.current?.onUpdate(dt);
  }

  private leave(): void {
    // Comes first, even when nothing is shown: a load may be under way, and so may the timer that
    // tries again.
    this.request++;
    const { current } = this;
    this.current = null;
    if (!current?.isValid) return;
    fight.auto.leaveScene();
    current.onLeaveScene();
    // The world's panels are only taken out of the tree, so their state survives until the next
    // enter.
    if (current === this.world) current.node.detach();
    else current.node.destroy();
  }

  destroy(): void {
    this.sceneId = NOWHERE;
    // Drops pending loads too, and detaches the world's panels if they are shown; these are then
    // destroyed on their own, shown or not.
    this.leave();
    this.world?.node.destroy();
    this.world = null;
  }
}
