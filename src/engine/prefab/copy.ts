import { Component } from '../node/Component';
import { Node } from '../node/Node';

const valuesOf = (part: object) => part as Record<string, unknown>;
type Twins = Map<unknown, Node | Component>;

/**
 * A detached twin of a node and everything below it, as it is now; its components have not run. They get their public
 * values, and where they point to something inside of the subtree, they point to its twin.
 */
export function copy(source: Node): Node {
  const twins: Twins = new Map();
  const twin = copyNode(source, null, twins);
  for (const [original, made] of twins) if (original instanceof Component) point(original, made as Component, twins);
  return twin;
}

function copyNode(source: Node, parent: Node | null, twins: Twins): Node {
  const twin = new Node(source.name);
  twins.set(source, twin);
  twin.setSize(source.width, source.height);
  twin.setAnchor(source.anchorX, source.anchorY);
  twin.setPosition(source.x, source.y, source.z);
  for (const field of ['angle', 'scaleX', 'scaleY', 'opacity', 'color', 'zIndex', 'group', 'active'] as const)
    if (twin[field] !== source[field]) valuesOf(twin)[field] = source[field];
  parent?.addChild(twin);
  for (const component of source.components) {
    const made = new (component.constructor as new () => Component)();
    const skipped = component.uncopied?.() ?? [];
    made.given = component.given;
    for (const field of fieldsOf(component)) {
      const value = valuesOf(component)[field];
      if (!skipped.includes(field) && !isPart(value)) valuesOf(made)[field] = value;
    }
    twins.set(component, made);
    twin.join(made);
  }
  for (const child of source.children) copyNode(child, twin, twins);
  return twin;
}

const isPart = (value: unknown): boolean => value instanceof Node || value instanceof Component;

/** What pointed into the subtree, as slots do, now points to the twin of that thing. */
function point(source: Component, twin: Component, twins: Twins): void {
  const target = valuesOf(twin);
  for (const field of new Set([...Object.keys(source), ...fieldsOf(source)])) {
    const value = valuesOf(source)[field];
    if (field === 'node') continue;
    if (twins.has(value)) target[field] = twins.get(value);
    else if (Array.isArray(value) && value.some((item) => twins.has(item)))
      target[field] = value.map((item) => twins.get(item) ?? item);
  }
}

function fieldsOf(component: Component): readonly string[] {
  const given = component.given.map(([field]) => field);
  return (component.constructor as typeof Component).copied
    ? [...accessorsOf(component), ...given]
    : ['enabled', ...given];
}

const known = new WeakMap<object, readonly string[]>();

/** Names of the fields that a class has as a getter with a setter. */
function accessorsOf(component: Component): readonly string[] {
  const type = component.constructor;
  let names = known.get(type);
  if (!names) {
    const found = new Set<string>(['enabled']);
    for (
      let level = type.prototype as object;
      level !== Component.prototype;
      level = Object.getPrototypeOf(level) as object
    )
      for (const [name, { get, set }] of Object.entries(Object.getOwnPropertyDescriptors(level)))
        if (get && set) found.add(name);
    known.set(type, (names = [...found]));
  }
  return names;
}
