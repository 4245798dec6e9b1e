import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { guard } from '../../engine/guard';
import type { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import type { RedPointConfig, RedPointEvent, RedPointParams } from './RedPointConfig';

export enum RedPointStatus {
  HIDE,
  SHOW,
  BLINK,
}

/** One dot of the tree. The times and counts are for testers. */
interface RedPointData {
  config: RedPointConfig;
  readonly params: RedPointParams;
  status: RedPointStatus;
  lastUpdateTime: number;
  showCount: number;
  hideCount: number;
  /** The frame in which a cell has asked last. */
  askedIn: number;
}

interface Listeners {
  /** A dot stands here once for each time that it names the event. */
  readonly dots: RedPointData[];
  readonly callback: (...values: unknown[]) => void;
}

/** Descriptions taken up in a frame, when there is time. */
const AT_ONCE = 5;

/** For messages. */
const nameOf = (id: string, params: RedPointParams): string =>
  params ? `${id} with params: ${JSON.stringify(params)}` : id;

/**
 * Where something waits for the player. A dot with a check of its own asks it again after each of its events; every other
 * dot shows while one of its children does. Screens bind nodes, which appear and vanish with the dot.
 *
 * An event asks all its dots at once, inside the emission: a full bag at login brings hundreds of them. So the dots of an
 * event and the children of a dot are at hand, and a dot whose answer is the old one costs nothing but the question.
 */
export class RedPointManager {
  private static shared: RedPointManager | null = null;
  static get instance(): RedPointManager {
    RedPointManager.shared ??= new RedPointManager();
    return RedPointManager.shared;
  }

  private readonly configs = new Map<string, RedPointConfig>();
  /** By instance key, like the nodes. */
  private readonly dots = new Map<string, RedPointData>();
  private readonly nodes = new Map<string, Node[]>();
  private readonly children = new Map<string, Map<string, readonly RedPointData[]>>();
  private readonly listeners = new Map<RedPointEvent, Listeners>();
  /** Cells have asked about them a second time in a frame. */
  private readonly late = new Map<string, readonly [id: string, params: RedPointParams]>();
  private isInitialized = false;
  /** The dots of the game, in any order. Whoever joins its features puts them here. */
  describe: () => readonly RedPointConfig[] = () => [];
  /** Descriptions that are still to be taken up, the last one first. */
  private waiting: RedPointConfig[] = [];

  /** After the player's hero is there. Logging in again keeps the tree: its events bring it up to date. */
  init(): void {
    this.open();
    this.takeUp(this.waiting.length);
  }

  /** The same, but a few in each frame from when the player sees his world: he waits for that, and not for dots. */
  initLater(): void {
    if (!this.isInitialized) framework.timer.frameLoop(1, this, this.initSome);
  }
  private initSome(): void {
    if (App.LayerManager.cover) return;
    this.open();
    this.takeUp(AT_ONCE);
    if (!this.waiting.length) framework.timer.clear(this, this.initSome);
  }

  private open(): void {
    if (!this.isInitialized) this.waiting = [...this.describe()].reverse();
    this.isInitialized = true;
  }
  private takeUp(count: number): void {
    for (const config of this.waiting.splice(-count).reverse()) this.registerRedPoint(config);
  }

  destroy(): true {
    for (const [event, { callback }] of this.listeners) App.EventManager.removeEventListener(event, callback, this);
    for (const map of [this.configs, this.dots, this.nodes, this.children, this.listeners, this.late]) map.clear();
    this.waiting = [];
    this.isInitialized = false;
    framework.timer.clear(this, this.initSome);
    return true;
  }

  // Registration

  registerRedPoint(config: RedPointConfig): void {
    const { id, parentId } = config;
    const formerParent = this.getParentRedPoint(id);
    if (formerParent && formerParent !== parentId) this.children.get(formerParent)?.delete(id);
    this.configs.set(id, config);
    const dots = (config.paramList ?? [undefined]).map((params) => this.addDot(config, params));
    if (parentId) {
      const siblings = this.children.get(parentId) ?? new Map<string, readonly RedPointData[]>();
      this.children.set(parentId, siblings.set(id, dots));
    }
    for (const dot of dots) {
      this.ensureRedPointNodeHidden(id, dot.params);
      this.evaluate(dot);
    }
    this.updateParentRedPoint(id);
    this.registerEventListeners(config);
  }

  /** Whoever listens for a dot that is registered again, keeps it. */
  private addDot(config: RedPointConfig, params: RedPointParams): RedPointData {
    const key = this.generateInstanceKey(config.id, params);
    const counts = { lastUpdateTime: 0, showCount: 0, hideCount: 0, askedIn: -1 };
    const fresh = { config, params, status: RedPointStatus.HIDE, ...counts };
    const dot = Object.assign(this.dots.get(key) ?? {}, fresh);
    this.dots.set(key, dot);
    return dot;
  }

  registerEventListeners({ id, updateEvents, paramList = [undefined] }: RedPointConfig): void {
    for (const event of updateEvents ?? []) {
      if (!event) {
        console.error(`无效的事件名称: ${event} for 红点: ${id}`);
        continue;
      }
      let listeners = this.listeners.get(event);
      if (!listeners) {
        // Properties are told of everybody in view.
        const isProperty = `${event}`.startsWith(GameEvent.ACMODEL_PROP);
        const callback = (...[handle]: unknown[]): void => {
          if (!isProperty || handle === App.acModel?.handler) this.onRedPointEvent(event);
        };
        listeners = { dots: [], callback };
        this.listeners.set(event, listeners);
        App.EventManager.addEventListener(event, listeners.callback, this);
      }
      for (const params of paramList) {
        const dot = this.dots.get(this.generateInstanceKey(id, params));
        if (dot) listeners.dots.push(dot);
      }
    }
  }

  // Asking

  onRedPointEvent(event: RedPointEvent): void {
    if (!event) return console.warn('收到无效的事件类型:', event);
    for (const dot of this.listeners.get(event)?.dots ?? []) this.evaluate(dot);
  }

  /** With `force`, the nodes are set also if nothing has changed. */
  updateSingleRedPoint(id: string, params?: RedPointParams, force = false): void {
    const dot = this.dots.get(this.generateInstanceKey(id, params));
    if (dot) this.evaluate(dot, force);
    else console.warn(`红点配置或数据不存在: ${nameOf(id, params)}`);
  }

  /** For cells that are filled. However often a list does that in a frame, a dot is asked once, and again in the next. */
  updateForCell(id: string, params?: RedPointParams): void {
    const key = this.generateInstanceKey(id, params);
    const dot = this.dots.get(key);
    if (dot?.askedIn === stage.frames) {
      this.late.set(key, [id, params]);
      return framework.timer.callLater(this, this.updateLate);
    }
    if (dot) dot.askedIn = stage.frames;
    this.updateSingleRedPoint(id, params, true);
  }
  private updateLate(): void {
    const late = [...this.late.values()];
    this.late.clear();
    for (const [id, params] of late) this.updateForCell(id, params);
  }

  private evaluate(dot: RedPointData, force = false): void {
    const { config, params } = dot;
    let shown = false;
    // One broken feature must not hide what waits in the others.
    try {
      shown = !!(config.checkFunc ? config.checkFunc(params) : this.hasVisibleChild(config.id));
    } catch (error) {
      guard.report(error, `红点 ${nameOf(config.id, params)}`);
    }
    if (shown === (dot.status === RedPointStatus.SHOW) && !force) return;
    this.show(dot, shown);
    this.updateParentRedPoint(config.id);
  }

  private show(dot: RedPointData, shown: boolean): void {
    const { config, params } = dot;
    dot.status = shown ? RedPointStatus.SHOW : RedPointStatus.HIDE;
    dot.lastUpdateTime = Date.now();
    if (shown) {
      dot.showCount++;
      this.showRedPoint(config.id, params);
    } else {
      dot.hideCount++;
      this.hideRedPoint(config.id, params);
    }
  }

  // The tree

  /** Up to the first dot that stays as it is: nothing changes above it. */
  updateParentRedPoint(id: string): void {
    for (let parentId = this.getParentRedPoint(id); parentId; parentId = this.getParentRedPoint(parentId)) {
      const parent = this.dots.get(parentId);
      const shown = this.hasVisibleChild(parentId);
      if (!parent || shown === (parent.status === RedPointStatus.SHOW)) return;
      this.show(parent, shown);
    }
  }

  hasVisibleChild(id: string): boolean {
    for (const dots of this.children.get(id)?.values() ?? [])
      if (dots.some(({ status }) => status === RedPointStatus.SHOW)) return true;
    return false;
  }

  checkParentRedPointByChildren(id: string): boolean {
    return this.hasVisibleChild(id);
  }

  getChildRedPoints(id: string): string[] {
    return [...(this.children.get(id)?.keys() ?? [])];
  }
  getParentRedPoint(id: string): string | null {
    return this.configs.get(id)?.parentId ?? null;
  }
  isRedPointShow(id: string, params?: RedPointParams): boolean {
    return this.dots.get(this.generateInstanceKey(id, params))?.status === RedPointStatus.SHOW;
  }

  /** 0 is a parameter. */
  generateInstanceKey(id: string, params?: RedPointParams): string {
    return params === undefined || params === null ? id : `${id}_${JSON.stringify(params)}`;
  }

  // Nodes

  /** Without nodes, its screen is closed. */
  showRedPoint(id: string, params?: RedPointParams): void {
    if (this.nodes.has(this.generateInstanceKey(id, params))) this.switchNodes(id, params, true);
    else Logger.log(`红点节点未找到: ${nameOf(id, params)}，请确保已通过RedPointNodeManager绑定节点`);
  }
  hideRedPoint(id: string, params?: RedPointParams): void {
    this.switchNodes(id, params, false);
  }
  ensureRedPointNodeHidden(id: string, params?: RedPointParams): void {
    if (!this.isRedPointShow(id, params)) this.hideRedPoint(id, params);
  }
  private switchNodes(id: string, params: RedPointParams, shown: boolean): void {
    for (const node of this.nodes.get(this.generateInstanceKey(id, params)) ?? [])
      if (node.isValid) node.active = shown;
  }

  /** Also before the dot is registered: the node is hidden until then. */
  bindRedPointNode(id: string, node: Node | null | undefined, params?: RedPointParams): void {
    if (!node?.isValid) return console.warn(`红点节点无效: ${nameOf(id, params)}`);
    const key = this.generateInstanceKey(id, params);
    const nodes = this.nodes.get(key) ?? [];
    if (nodes.includes(node)) return;
    this.nodes.set(key, [...nodes, node]);
    node.active = this.isRedPointShow(id, params);
  }
  unbindRedPointNode(id: string, node: Node | null | undefined, params?: RedPointParams): void {
    if (!node) return console.warn(`要解绑的红点节点无效: ${nameOf(id, params)}`);
    const key = this.generateInstanceKey(id, params);
    const rest = (this.nodes.get(key) ?? []).filter((other) => other !== node);
    if (rest.length) this.nodes.set(key, rest);
    else this.nodes.delete(key);
  }
  unbindAllRedPointNodes(id: string, params?: RedPointParams): void {
    this.nodes.delete(this.generateInstanceKey(id, params));
  }
}

// For the console of testers.
Object.assign(globalThis, { RedPointManager });
