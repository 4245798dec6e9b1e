import type { ComponentTree, NodeTree, Tree } from '#src/engine/prefab/tree';

/** Where the pictures lie that are seen before the game is loaded: a small atlas that travels quickly. */
const ATLAS = 'ui/login/login';

/** Frames and signs of the first screens. The art program copies them into the atlas. */
export const FIRST_FRAMES = [
  'button-gold',
  'bar-gold',
  'bar-track',
  'button-round',
  'checkbox',
  'checkbox-on',
  'input',
  'panel-dialog',
  'panel-hud',
  'red-dot',
  'state-closed',
  'state-full',
  'state-smooth',
] as const;
export const FIRST_ICONS = ['icon_account', 'icon_download', 'icon_notice', 'icon_repair'] as const;
const NAMES: readonly string[] = [...FIRST_FRAMES, ...FIRST_ICONS];

const move = (value: unknown): unknown => {
  const name = typeof value === 'string' ? value.slice(value.lastIndexOf('/') + 1) : '';
  return NAMES.includes(name) ? `${ATLAS}/${name}` : value;
};

/** The same tree with the pictures of the small atlas. */
export function first(tree: Tree): Tree {
  const { node, components, children } = tree as NodeTree;
  return {
    node,
    components: components.map(
      (component): ComponentTree => ({
        ...component,
        values: component.values.map(([field, value]) => [field, field === 'picture' ? move(value) : value]),
      }),
    ),
    children: children.map((child) => first(child) as NodeTree),
  };
}
