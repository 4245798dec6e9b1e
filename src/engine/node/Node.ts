import { swapRedAndBlue } from '../parts/color';
import type { MaskShape } from '../parts/MaskShape';
import type { Part } from '../parts/Part';
import type { Listeners } from '../touch/listen';
import { type Component, type ComponentClass, orderOf } from './Component';
import { Emitter } from './Emitter';
import { frame } from './frame';
import type { Lens } from './Lens';
import { stopTimers } from './timers';
import { views } from './View';

const RADIANS = Math.PI / 180;
const NO_PARTS: readonly Part[] = [];
let count = 0;

/** What nodes tell. Components add their own by declaration merging, next to where they emit them. */
export interface NodeEvents {
  resized: [];
}

/** A thing that moves or watches a node from outside, such as a tween. It is stopped when the node ends. */
export interface Attendant {
  stop(): void;
}

/** An event that climbs from a node to its ancestors until a listener sets `stopped`. */
export interface Rising<Detail = unknown> {
  readonly source: Node;
  readonly detail: Detail;
  stopped: boolean;
}

type AnyClass<T extends Component> = abstract new () => T;

/**
 * A place in the tree. Position, scale and angle are its own fields; y points up and (0, 0) is its anchor point.
 * Setters pass each change on to the view, which only draws. For conversions between nodes see `space.ts`.
 */
export class Node {
  private readonly serial = ++count;
  parent: Node | null = null;
  /** In the order in which they were added; for the order of drawing see `drawOrder`. */
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  /** Draws it. After the end of a destroyed node, it draws nothing, and late writes do no harm. */
  view = views.create(this);

  /** False from the moment of `destroy()`. The fields stay readable until the end of the frame. */
  isValid = true;
  /** Whether this node and all nodes above it are active in the running scene. */
  activeInHierarchy = false;

  /** Kept for callers that give three coordinates. Nothing is drawn by it: see `zIndex`. */
  z = 0;
  /** Name of the collision group. */
  group = 'default';

  /** Who listens to touches here, and how many nodes of this subtree do: the search skips subtrees without any. */
  touch: Listeners | null = null;
  touchable = 0;
  /** Cuts off the picture and the touches of this node and its children. */
  mask: MaskShape | null = null;
  /** The camera through which this node is seen, if it holds the map. */
  lens: Lens | null = null;

  #x = 0;
  #y = 0;
  #width = 0;
  #height = 0;
  #anchorX = 0.5;
  #anchorY = 0.5;
  #angle = 0;
  #scaleX = 1;
  #scaleY = 1;
  #opacity = 255;
  #color = 0xffffff;
  #zIndex = 0;
  #active = true;
  /** Until it was part of the running scene for the first time, nothing below it has to be told that it isn't. */
  #hasLived = false;
  /** The children by `zIndex`: the same list if none has one, null if it has to be sorted again. */
  #sorted: Node[] | null = this.children;
  #events: Emitter<NodeEvents> | null = null;
  #rising: Emitter<Record<string, [Rising]>> | null = null;
  #attendants: Set<Attendant> | null = null;

  constructor(public name = '') {}

  get uuid(): string {
    return `n${this.serial}`;
  }

  // Place and look

  get x(): number {
    return this.#x;
  }
  set x(x: number) {
    if (x === this.#x) return; // a crowd sets the same places again and again
    this.#x = this.view.x = x;
  }

  get y(): number {
    return this.#y;
  }
  set y(y: number) {
    if (y === this.#y) return;
    this.#y = y;
    this.view.y = -y;
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this.#angle;
  }
  set angle(angle: number) {
    if (angle === this.#angle) return;
    this.#angle = angle;
    this.view.rotation = -angle * RADIANS;
  }

  /** The same turn, clockwise. */
  get rotation(): number {
    return -this.#angle;
  }
  set rotation(rotation: number) {
    this.angle = -rotation;
  }

  get scaleX(): number {
    return this.#scaleX;
  }
  set scaleX(scale: number) {
    if (scale === this.#scaleX) return;
    this.#scaleX = this.view.scale.x = scale;
  }

  get scaleY(): number {
    return this.#scaleY;
  }
  set scaleY(scale: number) {
    if (scale === this.#scaleY) return;
    this.#scaleY = this.view.scale.y = scale;
  }

  /** Both scales at once. Reads the horizontal one. */
  get scale(): number {
    return this.#scaleX;
  }
  set scale(scale: number) {
    this.scaleX = this.scaleY = scale;
  }

  /** 0 to 255, multiplied down the tree. At 0 the node isn't drawn, but everything else goes on. */
  get opacity(): number {
    return this.#opacity;
  }
  set opacity(opacity: number) {
    this.#opacity = opacity = Math.min(255, Math.max(0, opacity));
    this.view.alpha = opacity / 255;
    this.view.renderable = opacity > 0;
  }

  /** 0xRRGGBB. Tints what the node itself draws, not its children. */
  get color(): number {
    return this.#color;
  }
  set color(color: number) {
    if (color === this.#color) return;
    this.#color = color;
    this.view.color = swapRedAndBlue(color);
    this.view.changed();
  }

  setPosition(x: number, y: number, z = this.z): void {
    this.x = x;
    this.y = y;
    this.z = z;
  }

  get width(): number {
    return this.#width;
  }
  set width(width: number) {
    this.setSize(width, this.#height);
  }
  get height(): number {
    return this.#height;
  }
  set height(height: number) {
    this.setSize(this.#width, height);
  }

  /** `by` is the component that sets the size because of its content, and needn't hear of it. */
  setSize(width: number, height: number, by?: Component): void {
    if (width === this.#width && height === this.#height) return;
    this.#width = width;
    this.#height = height;
    for (const component of this.components) if (component !== by) component.resized?.();
    this.#events?.emit('resized');
    this.tellParent();
  }

  get anchorX(): number {
    return this.#anchorX;
  }
  get anchorY(): number {
    return this.#anchorY;
  }

  /** The point of the node's box that lies at (x, y) and from which children are placed: 0 left or below, 1 right or above. */
  setAnchor(x: number, y: number): void {
    this.#anchorX = x;
    this.#anchorY = y;
    for (const component of this.components) component.resized?.();
  }

  // Order

  /** Beats the order of the siblings; equal values keep it. */
  get zIndex(): number {
    return this.#zIndex;
  }
  set zIndex(zIndex: number) {
    if (zIndex === this.#zIndex) return;
    this.#zIndex = zIndex;
    this.parent?.sortLater();
  }

  /** Place among the siblings, 0 for the one that lies behind the others. */
  get siblingIndex(): number {
    return this.parent ? this.parent.children.indexOf(this) : 0;
  }
  set siblingIndex(index: number) {
    const siblings = this.parent?.children;
    if (!siblings || siblings[index] === this) return;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(index < 0 ? siblings.length : index, 0, this);
    this.parent!.sortLater();
    this.tellParent();
  }

  /** The children from back to front, as they are drawn and touched. */
  get drawOrder(): readonly Node[] {
    return (this.#sorted ??= this.children.some((child) => child.#zIndex !== 0)
      ? this.children.toSorted((a, b) => a.#zIndex - b.#zIndex)
      : this.children);
  }

  private sortLater(): void {
    this.#sorted = null;
    frame.unsorted.add(this);
  }

  // Tree

  /** Adds a node, or moves it here. It keeps its fields, and is only disabled or enabled if its activity changes. */
  addChild<Child extends Node>(child: Child, index?: number): Child {
    if (!child.isValid) throw new Error(`${child.name || 'A node'} was destroyed and can't be added to ${this.name}.`);
    for (let up: Node | null = this; up; up = up.parent)
      if (up === child) throw new Error(`${child.name} can't lie inside itself.`);
    child.leave();
    child.parent = this;
    this.view.attach(child.view);
    if (index === undefined || index >= this.children.length) {
      this.children.push(child);
      if (child.#zIndex || this.#sorted !== this.children) this.sortLater();
    } else {
      this.children.splice(index, 0, child);
      this.sortLater();
    }
    this.countTouchable(child.touchable);
    child.updateActivity();
    this.tellComponents();
    return child;
  }

  /**
   * Takes the node out of the tree, alive: pools and dragged cells put it back later. With `cleanUp`, the timers and
   * tweens in it end.
   */
  detach(cleanUp = false): void {
    const { parent } = this;
    this.leave();
    this.parent = null;
    this.updateActivity();
    if (cleanUp) this.cleanUp();
    parent?.tellComponents();
  }

  /** Ends this node and everything below it, within this call. */
  destroy(): void {
    if (!this.isValid) return;
    for (const keeper of frame.keepers)
      if (keeper.node.isChildOf(this)) {
        frame.keepers.delete(keeper);
        keeper.keep();
      }
    const { parent } = this;
    this.invalidate();
    this.leave();
    this.markActive(false);
    this.settleAll();
    this.finish();
    frame.destroyed.push(this);
    if (parent?.isValid) parent.tellComponents();
  }

  destroyChildren(): void {
    for (const child of [...this.children]) child.destroy();
  }

  /** Forgets its place among the siblings. `parent` stays: code that destroyed a node may still ask where it was. */
  private leave(): void {
    if (!this.parent) return;
    const siblings = this.parent.children;
    const index = siblings.indexOf(this);
    if (index < 0) return;
    siblings.splice(index, 1);
    if (this.parent.#sorted !== siblings) this.parent.sortLater();
    this.parent.view.detach(this.view);
    this.parent.countTouchable(-this.touchable);
  }

  isChildOf(ancestor: Node): boolean {
    for (let up: Node | null = this; up; up = up.parent) if (up === ancestor) return true;
    return false;
  }

  /** For the engine: how many nodes of this subtree listen to touches. */
  countTouchable(change: number): void {
    if (change) for (let node: Node | null = this; node; node = node.parent) node.touchable += change;
  }

  private tellParent(): void {
    this.parent?.tellComponents();
  }

  private tellComponents(): void {
    for (const component of this.components) component.childrenChanged?.();
  }

  // Activity

  get active(): boolean {
    return this.#active;
  }
  set active(active: boolean) {
    if (active === this.#active) return;
    this.#active = this.view.visible = active;
    this.updateActivity();
    this.tellParent();
  }

  private updateActivity(): void {
    const active = this.#active && this.isValid && !!this.parent?.activeInHierarchy;
    // The whole subtree is marked first: what a parent's `onLoad` adds to its children has to load at once.
    if (active !== this.activeInHierarchy) this.markActive(active);
    if (this.#hasLived) this.settleAll();
  }

  /** For the stage: its root is active without a parent. */
  markActive(active: boolean): void {
    this.activeInHierarchy = active;
    if (active) this.#hasLived = true;
    for (const child of this.children) if (child.#active) child.markActive(active);
  }

  /** The methods called here may add, move and destroy nodes: hence the copies. Settling twice does nothing. */
  private settleAll(): void {
    if (this.components.length === 1) this.settle(this.components[0]!);
    else if (this.components.length) for (const component of [...this.components]) this.settle(component);
    if (this.children.length) for (const child of [...this.children]) child.settleAll();
  }

  /** Brings a component in line with its node. Loading, enabling and disabling happen here and nowhere else. */
  settle(component: Component): void {
    const { life } = component;
    if (!life.loaded && component.isValid && this.activeInHierarchy) {
      life.loaded = true;
      component.pass('onLoad');
    }
    const enabled = component.isValid && component.enabled && this.activeInHierarchy;
    if (enabled === life.enabled) return;
    life.enabled = enabled;
    if (enabled && component.listens) {
      const order = orderOf(component);
      if (order < frame.highest) frame.reordered = true;
      else frame.highest = order;
      if (!life.started) frame.fresh.push(component);
      if (!life.listed && component.runs) {
        life.listed = true;
        component.noteSteps();
        frame.components.push(component);
      }
    }
    if (!enabled && life.listed) frame.ended = true;
    if (enabled) component.becameVisible?.();
    component.call(enabled ? 'onEnable' : 'onDisable');
  }

  private invalidate(): void {
    this.isValid = false;
    for (const component of this.components) component.isValid = false;
    for (const child of this.children) child.invalidate();
  }

  private finish(): void {
    for (const component of this.components) end(component);
    this.stopOwn();
    this.#events = this.#rising = null;
    for (const child of this.children) child.finish();
  }

  private stopOwn(): void {
    for (const component of this.components) stopTimers(component);
    for (const attendant of this.#attendants ?? []) attendant.stop();
    this.#attendants = null;
  }

  /** Ends the timers and tweens of this subtree. */
  cleanUp(): void {
    this.stopOwn();
    for (const child of this.children) child.cleanUp();
  }

  attend(attendant: Attendant): void {
    (this.#attendants ??= new Set()).add(attendant);
  }

  unattend(attendant: Attendant): void {
    this.#attendants?.delete(attendant);
  }

  /** For the engine: at the end of the frame in which it was destroyed. */
  free(): void {
    this.view.destroy();
    this.view = views.none;
    for (const child of this.children) child.free();
  }

  // Components

  /** On an active node `onLoad` and `onEnable` run before this returns. */
  addComponent<T extends Component>(type: ComponentClass<T>): T {
    return this.join(new type());
  }

  /** Takes a component that has its values already, as prefabs do. */
  join<T extends Component>(component: T): T {
    if (!this.isValid) throw new Error(`${component.constructor.name} can't join ${this.name}, which was destroyed.`);
    component.node = this;
    this.components.push(component);
    if (component.joined) component.joined();
    else component.resized?.();
    if (this.activeInHierarchy) this.settle(component);
    return component;
  }

  /** A component that never was in the running scene vanishes without an `onDestroy`. */
  removeComponent(component: Component): void {
    const index = this.components.indexOf(component);
    if (index < 0 || !component.isValid) return;
    this.components.splice(index, 1);
    component.isValid = false;
    this.settle(component);
    end(component);
    stopTimers(component);
  }

  /** For drawing components: each has its parts, drawn in the order in which the components joined. */
  collectParts(): void {
    let parts = NO_PARTS;
    for (const component of this.components) {
      const own = (component as { parts?: readonly Part[] }).parts;
      if (own?.length && component.enabled) parts = parts.length ? [...parts, ...own] : own;
    }
    this.view.parts = parts;
    this.view.rebuilt();
  }

  // Look-ups. A class also finds its subclasses.

  getComponent<T extends Component>(type: AnyClass<T>): T | null {
    for (const component of this.components) if (component instanceof type) return component;
    return null;
  }

  getComponents<T extends Component>(type: AnyClass<T>): T[] {
    return this.components.filter((component): component is T => component instanceof type);
  }

  /** The nearest one, from this node up. */
  getComponentInParents<T extends Component>(type: AnyClass<T>): T | null {
    return this.getComponent(type) ?? this.parent?.getComponentInParents(type) ?? null;
  }

  /** The first one on this node or below it. */
  getComponentInChildren<T extends Component>(type: AnyClass<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this.children) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }

  /** All on this node and below it. */
  getComponentsInChildren<T extends Component>(type: AnyClass<T>, found: T[] = []): T[] {
    found.push(...this.getComponents(type));
    for (const child of this.children) child.getComponentsInChildren(type, found);
    return found;
  }

  getChildByName(name: string): Node | null {
    return this.children.find((child) => child.name === name) ?? null;
  }

  /** "view/content": a child, its child, and so on. */
  getChildByPath(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) node = node?.getChildByName(name) ?? null;
    return node;
  }

  /** Anywhere below, also if inactive. Each child is asked before its own subtree. */
  find(name: string): Node | null {
    for (const child of this.children) {
      const found = child.name === name ? child : child.find(name);
      if (found) return found;
    }
    return null;
  }

  // Events

  on<Name extends keyof NodeEvents>(
    name: Name,
    listener: (...values: NodeEvents[Name]) => void,
    target?: unknown,
  ): void {
    if (this.isValid) (this.#events ??= new Emitter(this.name)).on(name, listener, target);
  }

  once<Name extends keyof NodeEvents>(
    name: Name,
    listener: (...values: NodeEvents[Name]) => void,
    target?: unknown,
  ): void {
    if (this.isValid) (this.#events ??= new Emitter(this.name)).once(name, listener, target);
  }

  off<Name extends keyof NodeEvents>(
    name: Name,
    listener: (...values: NodeEvents[Name]) => void,
    target?: unknown,
  ): void {
    this.#events?.off(name, listener, target);
  }

  /** Ends all that a target listens to here: node events, rising events and touches. */
  offTarget(target: unknown): void {
    this.#events?.offTarget(target);
    this.#rising?.offTarget(target);
    for (const phase of this.touch ? [this.touch.down, this.touch.up] : [])
      for (const kind of ['start', 'move', 'end', 'cancel'] as const)
        phase[kind] = phase[kind]?.filter((entry) => entry.target !== target);
  }

  emit<Name extends keyof NodeEvents>(name: Name, ...values: NodeEvents[Name]): void {
    this.#events?.emit(name, ...values);
  }

  /** Hears what nodes below, or this one, send with `rise`. */
  onRise(name: string, listener: (event: Rising) => void, target?: unknown): void {
    if (this.isValid) (this.#rising ??= new Emitter(this.name)).on(name, listener, target);
  }

  /** Sends an event to this node and on to its ancestors, until one stops it. */
  rise(name: string, detail: unknown): void {
    const event: Rising = { source: this, detail, stopped: false };
    for (let node: Node | null = this; node && !event.stopped; node = node.parent) node.#rising?.emit(name, event);
  }

  /** For the guard's reports. */
  get path(): string {
    return this.parent ? `${this.parent.path}/${this.name}` : this.name;
  }
}

function end(component: Component): void {
  if (component.life.loaded) component.pass('onDestroy');
  component.pass('ended');
}
