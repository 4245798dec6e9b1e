import type { Component, ComponentClass } from '../node/Component';
import { Node } from '../node/Node';
import type { NodeProperties, NodeTree, Slot, SlotsOf, Tree } from './tree';

export { slots } from './tree';

/** A described tree of nodes, from which any number of copies is made. Those of cells draw the entries of a list. */
export interface Prefab<Data = never> {
  readonly tree: NodeTree;
  /** Paths of the pictures that it shows: they are loaded with it. */
  readonly pictures: readonly string[];
  /** The prefab of its first tab's page, by path: it is loaded with it, too. */
  readonly page?: string | undefined;
  /** Never set. It lets the compiler compare what a cell draws with what its list holds. */
  readonly draws?: (data: Data) => void;
}

interface Cell<Data> extends Component {
  UpdateItem(data: Data, index: number): void;
}

/** The prefab of a cell also names the component on its root that draws the entries: `prefab(<node>…</node>, MailCell)`. */
export function prefab<Data = never>(tree: Tree, cell?: ComponentClass<Cell<Data>>): Prefab<Data> {
  if (!('node' in tree)) throw new Error('A prefab is a <node>.');
  if (cell && !tree.components.some(({ type }) => type === cell || type.prototype instanceof cell))
    throw new Error(`Its root has no ${cell.name}.`);
  const pictures = new Set<string>();
  collectPictures(tree, pictures);
  return { tree, pictures: [...pictures], page: findPage(tree) };
}

function findPage({ components, children }: NodeTree): string | undefined {
  for (const { values } of components)
    for (const [field, value] of values) if (field === 'prefabPaths') return (value as readonly string[])[0];
  for (const child of children) {
    const page = findPage(child);
    if (page) return page;
  }
  return undefined;
}

function collectPictures({ components, children }: NodeTree, found: Set<string>): void {
  for (const { values } of components)
    for (const [field, value] of values) {
      if (field === 'picture' && typeof value === 'string' && value) found.add(value);
      for (const part of [value].flat()) if (isPrefab(part)) for (const picture of part.pictures) found.add(picture);
    }
  for (const child of children) collectPictures(child, found);
}

const isPrefab = (value: unknown): value is Prefab => !!value && typeof value === 'object' && 'pictures' in value;

/** A detached copy. Its values and slots are set, and nothing has run: that happens when it joins the running scene. */
export const instantiate = ({ tree }: Prefab): Node => build(tree, null);

/**
 * A part of another prefab that is made later, in its place: its slots are those of the components above. It becomes active
 * when it is whole.
 */
export function instantiateIn(parent: Node, { tree }: Prefab): Node {
  const node = build({ ...tree, node: { ...tree.node, active: false } }, parent);
  node.active = true;
  return node;
}

function build({ node: look, components, children }: NodeTree, parent: Node | null): Node {
  const node = new Node(look.name);
  setLook(node, look);
  parent?.addChild(node);

  // Plain loops: a window makes hundreds of these at once.
  let slotted: Component[] | null = null;
  for (let i = 0; i < components.length; i++) {
    const { type, values, slot } = components[i]!;
    const component = new type();
    const fields = component as unknown as Record<string, unknown>;
    for (let j = 0; j < values.length; j++) fields[values[j]![0]] = values[j]![1];
    component.given = values;
    node.join(component);
    if (slot) (slotted ??= [])[i] = component;
  }
  for (const child of children) build(child, node);
  // Last, when the views of this node exist.
  if (look.slot) fill(look.slot, node, node);
  slotted?.forEach((component, i) => fill(components[i]!.slot!, node, component));
  return node;
}

function setLook(node: Node, look: NodeProperties): void {
  if (look.size) node.setSize(look.size[0], look.size[1]);
  if (look.anchor) node.setAnchor(look.anchor[0], look.anchor[1]);
  if (look.x) node.x = look.x;
  if (look.y) node.y = look.y;
  if (look.angle) node.angle = look.angle;
  if (look.scale !== undefined) node.scale = look.scale;
  if (look.scaleX !== undefined) node.scaleX = look.scaleX;
  if (look.scaleY !== undefined) node.scaleY = look.scaleY;
  if (look.opacity !== undefined) node.opacity = look.opacity;
  if (look.color !== undefined) node.color = look.color;
  if (look.zIndex) node.zIndex = look.zIndex;
  if (look.group) node.group = look.group;
  if (look.active === false) node.active = false;
}

/** The nearest view above has the hole: a list's cells are views of their own. */
function fill(slot: SlotsOf<never>, node: Node, value: Node | Component): void {
  if (Array.isArray(slot)) for (const each of slot) fillOne(each, node, value);
  else fillOne(slot as Slot<never>, node, value);
}

function fillOne({ owner: type, field, index }: Slot<never>, node: Node, value: Node | Component): void {
  const owner = node.getComponentInParents(type) as Record<string, unknown> | null;
  if (!owner) throw new Error(`${type.name}.${field} has a slot, but no such component lies above it.`);
  if (index === undefined) owner[field] = value;
  else ((owner[field] ??= []) as unknown[])[index] = value;
}
