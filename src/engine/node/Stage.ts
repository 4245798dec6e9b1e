import { Touches } from '../touch/Touches';
import { orderOf } from './Component';
import { Emitter } from './Emitter';
import { frame } from './frame';
import { Node } from './Node';
import { stepTimers } from './timers';

/** The size for which all screens are made. */
export const DESIGN_WIDTH = 1366;
export const DESIGN_HEIGHT = 768;

/** After a hidden tab or a long load, the game goes on as if little time had passed. */
const LONGEST_STEP = 0.1;

/** What the stage tells. Others add their own by declaration merging, next to where they emit them. */
export interface StageEvents {
  /** The present scene is about to end. */
  sceneChange: [];
}

/** The running scene, and the order in which a frame happens. There is one: `stage`. */
class Stage {
  /** Its (0, 0) is the lower left corner of the window. */
  readonly root = new Node('stage');
  readonly touches = new Touches(this.root);
  readonly events = new Emitter<StageEvents>('stage');
  scene: Node | null = null;
  /** Frames since the page was opened, and the length of the last one in seconds. */
  frames = 0;
  dt = 0;
  /** Frames a second that the page tries to draw. */
  frameRate: 30 | 60 = 60;
  /** The player looks at a bar: fewer frames leave more time to load. */
  isLoading = false;
  /** Windows that have just opened. They are first drawn when they are whole, unless that takes too long. */
  readonly arriving = new Set<Node>();
  /** One of them is seen only once, for a moment: it is worth a longer wait. */
  isShownOnce = false;
  /** How fast the game's time runs: 1 is as fast as the player's. */
  timeScale = 1;
  /** The game is over: no frame follows. */
  hasEnded = false;

  constructor() {
    this.root.activeInHierarchy = true;
  }

  /** Changes the scene. The old one's `onDestroy` runs before the new one's `onLoad`: they share managers. */
  run(scene: Node): void {
    frame.keepers.clear(); // nothing outlives the scene
    this.events.emit('sceneChange');
    this.scene?.destroy();
    this.scene = scene;
    this.root.addChild(scene, 0);
  }

  /** Lets a node outlive the scene. It lies above the scene. `release` makes it ordinary again. */
  persist(node: Node): void {
    this.root.addChild(node);
  }

  release(node: Node): void {
    if (this.scene && node.parent === this.root) this.scene.addChild(node);
  }

  /** Ends everything. Each test begins with an empty stage. */
  clear(): void {
    frame.keepers.clear();
    this.scene = null;
    this.root.destroyChildren();
    for (const component of [...this.root.components]) component.destroy();
    this.tidy();
  }

  step(seconds: number): void {
    const dt = Math.min(seconds, LONGEST_STEP) * this.timeScale;
    this.dt = dt;
    this.frames++;
    if (frame.reordered) {
      frame.reordered = false;
      for (const list of [frame.components, frame.fresh]) list.sort((a, b) => orderOf(a) - orderOf(b));
    }
    const count = frame.components.length; // whatever joins from now on waits for the next frame
    if (frame.fresh.length) {
      for (const component of frame.fresh.splice(0)) {
        if (!component.life.enabled || component.life.started) continue;
        component.life.started = true;
        component.pass('start');
      }
    }
    callAll('update', count, dt);
    stepTimers(dt);
    frame.systems.tweens(dt);
    callAll('lateUpdate', count, dt);
    frame.systems.skeletons(dt);
    frame.systems.physics(dt);
    this.tidy();
  }

  /** Lays out and paints what changed, drops the components that ended, and frees what was destroyed. */
  private tidy(): void {
    for (const layout of frame.layouts) layout.updateLayout();
    frame.layouts.clear();
    if (frame.unpainted.length) {
      for (const drawing of frame.unpainted.splice(0)) drawing.repaintNow();
    }
    if (frame.unsorted.size) {
      for (const node of frame.unsorted) if (node.isValid) node.view.arrange(node.drawOrder);
      frame.unsorted.clear();
    }
    if (frame.ended) {
      frame.ended = false;
      for (const component of frame.components) component.life.listed = component.life.enabled;
      frame.components = frame.components.filter(({ life }) => life.listed);
    }
    if (frame.destroyed.length) {
      for (const node of frame.destroyed) node.free();
      frame.destroyed.length = 0;
    }
  }
}

function callAll(method: 'update' | 'lateUpdate', count: number, dt: number): void {
  for (let i = 0; i < count; i++) {
    const component = frame.components[i]!;
    const { life } = component;
    if (life[method] && life.enabled && life.started) component.call(method, dt);
  }
}

export const stage = new Stage();
