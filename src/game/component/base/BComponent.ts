import { App } from '../../../App';
import { dynEvent, GameEvent } from '../../../config/GameEvent';
import type { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { guard } from '../../../engine/guard';
import type { Node } from '../../../engine/node/Node';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import type { EventMap, PriorityEventMap } from '../../../manager/event/EventMap';
import { RedPointManager } from '../../../manager/redPoint/RedPointManager';
import { RedPointNodeManager, type RedPointParams } from '../../../manager/redPoint/RedPointNodeManager';
import { GameComponent } from './GameComponent';

interface RedPointBinding {
  readonly redPointId: string;
  readonly node: Node;
  readonly params: RedPointParams;
}

interface Stoppable {
  readonly isRunning: boolean;
  stop(): unknown;
}

type TimeoutId = ReturnType<typeof setTimeout>;

/** Seconds before the first item of a long list is made: the screen that holds it appears first. */
const FIRST_ITEM_DELAY = 0.1;

let lastTask = 0;

/**
 * The base of nearly all interface components. What it binds, listens to, loads, moves and schedules ends with it.
 */
export abstract class BComponent extends GameComponent {
  protected _isStart = false;
  private redPointBindings: RedPointBinding[] = [];
  private trackedTweens: Stoppable[] = [];
  private trackedTimeouts: TimeoutId[] = [];
  // Made when they are needed: a window has hundreds of components
  private frameLoadTasks: Map<number, () => void> | null = null;
  private initPath = '';
  private initPrefabComplete: ((node: Node | null) => void) | null = null;
  private lastPath = '';
  /** What has to be drawn anew in this frame. */
  private redraws: Set<() => void> | null = null;

  protected override start(): void {
    this._isStart = true;
    if (this.initPath) this.loadInitPath(this.initPath, this.initPrefabComplete);
  }

  protected override ended(): void {
    this.unbindAllRedPoints();
    this.stopAllTrackedTweens();
    this.clearAllTrackedTimeouts();
    this.cancelAllFrameLoadTasks();
    this.unscheduleAll();
    this.removeAllListener();
  }

  // Tweens and time-outs

  trackTween<T extends Stoppable>(tween: T): T {
    // Some components live as long as the game
    this.trackedTweens = this.trackedTweens.filter(({ isRunning }) => isRunning);
    if (tween) this.trackedTweens.push(tween);
    return tween;
  }

  stopAllTrackedTweens(): void {
    for (const tween of this.trackedTweens.splice(0)) tween.stop();
  }

  trackTimeout(id: TimeoutId): TimeoutId {
    if (id) this.trackedTimeouts.push(id);
    return id;
  }

  clearAllTrackedTimeouts(): void {
    for (const id of this.trackedTimeouts.splice(0)) clearTimeout(id);
  }

  // Long lists

  /**
   * Calls `onItem` for a few items a frame, so that building a list doesn't stall the game. Gives the task's id, 0 for an
   * empty list.
   */
  frameLoadItems<Item>(
    list: readonly Item[] | null | undefined,
    onItem: (item: Item, index: number) => void,
    onDone?: (() => void) | null,
    itemsPerTick = 1,
  ): number {
    if (!list?.length) {
      onDone?.();
      return 0;
    }
    const id = ++lastTask;
    const count = list.length;
    let index = 0;
    const tick = (): void => {
      for (let i = 0; i < itemsPerTick && index < count; i++) {
        onItem(list[index]!, index++);
        if (!this.isValid || !this.frameLoadTasks?.has(id)) return;
      }
      if (index < count) return;
      this.cancelFrameLoadTask(id);
      onDone?.();
    };
    this.frameLoadTasks ??= new Map();
    this.frameLoadTasks.set(id, tick);
    this.schedule(tick, 0, Infinity, FIRST_ITEM_DELAY);
    return id;
  }

  cancelFrameLoadTask(id: number): void {
    const tick = this.frameLoadTasks?.get(id);
    if (!tick) return;
    this.unschedule(tick);
    this.frameLoadTasks?.delete(id);
  }

  cancelAllFrameLoadTasks(): void {
    for (const id of [...(this.frameLoadTasks?.keys() ?? [])]) this.cancelFrameLoadTask(id);
  }

  // Red dots

  /** Puts a red dot on the corner of a node, shown while something waits there. Gives the dot's node. */
  bindRedPoint(redPointId: string, node: Node | null | undefined, params?: RedPointParams): Node | null {
    if (!node?.isValid) return null;
    const dot = RedPointNodeManager.instance.bindRedPoint(redPointId, node, params);
    if (dot) this.redPointBindings.push({ redPointId, node: dot, params });
    return dot;
  }

  /** The node itself is the dot. */
  bindRedPointNode(redPointId: string, node: Node | null | undefined, params?: RedPointParams): void {
    if (!node?.isValid) return;
    RedPointNodeManager.instance.bindRedPointNode(redPointId, node, params);
    this.redPointBindings.push({ redPointId, node, params });
  }

  /**
   * For a cell that shows other data: the dots that it had go, and the new one is asked anew, since not every change has an
   * event.
   */
  changeRedPoint(redPointId: string | undefined, params?: RedPointParams): void {
    this.unbindAllRedPoints();
    const dot = this.node.getChildByName('_redPoint_');
    if (dot) dot.active = false;
    if (!redPointId) return;
    this.bindRedPoint(redPointId, this.node, params);
    RedPointManager.instance.updateForCell(redPointId, params);
  }

  unbindRedPoint(redPointId: string, node: Node | null, params?: RedPointParams): void {
    RedPointNodeManager.instance.unbindRedPointNode(redPointId, node, params);
    const index = this.redPointBindings.findLastIndex(
      (binding) => binding.redPointId === redPointId && binding.node === node && binding.params === params,
    );
    if (index >= 0) this.redPointBindings.splice(index, 1);
  }

  unbindAllRedPoints(): void {
    for (const { redPointId, node, params } of this.redPointBindings.splice(0))
      RedPointNodeManager.instance.unbindRedPointNode(redPointId, node, params);
  }

  // What the player has

  /** Hears of properties of the player's own hero, and of nobody else's. */
  listenOwn(properties: readonly Prop[], listener: (value: string, change: number) => void): void {
    for (const property of properties)
      this.listen(dynEvent(GameEvent.ACMODEL_PROP, property), (handle, value, change) => {
        if (handle === App.acModel?.handler) listener.call(this, value, change);
      });
  }

  /** Draws anew after any of the events: once a frame, however many of them come. */
  redrawOn(events: readonly (keyof EventMap)[], draw: () => void): void {
    for (const event of events)
      this.listen(event, () => {
        this.redraws ??= new Set();
        this.redraws.add(draw);
        framework.timer.callLater(this, this.drawDue);
      });
  }

  private drawDue(): void {
    const due = this.redraws ?? [];
    this.redraws = null;
    for (const draw of due) if (this.isValid) guard.run(`${this.node.path}: redraw`, () => draw.call(this));
  }

  // The event bus's channel with priorities. What the game sends is heard with `listen`

  addListener<Name extends keyof PriorityEventMap>(
    event: Name,
    callback: (...values: PriorityEventMap[Name]) => void,
    priority = 0,
  ): void {
    this.note(` addListener: ${String(event)}`);
    App.EventManager.addListener(event, callback, this, priority);
  }

  removeListener<Name extends keyof PriorityEventMap>(
    event: Name,
    callback: (...values: PriorityEventMap[Name]) => void,
  ): void {
    this.note(` removeListener: ${String(event)}`);
    App.EventManager.removeListener(event, callback, this);
  }

  removeAllListener(): void {
    this.note(' removeAllListener');
    App.EventManager.removeListenerAll(this);
  }

  pauseAllListener(): void {
    this.note(' pauseAllListener');
    App.EventManager.pauseAll(this);
  }

  resumeAllListener(): void {
    this.note(' resumeAllListener');
    App.EventManager.resumeAll(this);
  }

  private note(what: string): void {
    Logger.logBusiness(this.constructor.name + what);
  }

  // One prefab by path

  /** Makes a node of the prefab once the component has started. The same path again does nothing. */
  loadInitPath(path: string, callback: ((node: Node | null) => void) | null): void {
    if (!this._isStart) {
      this.initPath = path;
      this.initPrefabComplete = callback;
      return;
    }
    if (!this.isValid || path === this.lastPath) return;
    this.lastPath = path;
    this.getPrefabNode(path).then(
      (node) => callback?.(node),
      () => callback?.(null),
    );
  }
}
