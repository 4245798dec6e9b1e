import { Component, type ComponentClass } from '../node/Component';
import type { Children, NodeProperties, NodeTree, Properties, SlotsOf, Tree } from './tree';

/** The compiler turns each tag into a call of this. An example is `assets/mainRes/ui/gallery/gallery.tsx`. */
export function jsx(type: 'node' | ComponentClass | ((properties: object) => Tree), properties: object): Tree {
  if (type === 'node') return nodeTree(properties);
  if (!isComponentClass(type)) return type(properties);
  const { slot, ...values } = properties as { slot?: SlotsOf<Component> };
  return { type, values: Object.entries(values), slot };
}

export { jsx as jsxs, jsx as jsxDEV };

/** All properties in one order: hundreds of nodes of one form are read far faster than of many. */
const UNSET = Object.fromEntries(
  'name x y size anchor angle scale scaleX scaleY opacity color zIndex group active slot'
    .split(' ')
    .map((property) => [property, undefined]),
);

function nodeTree({ children, ...node }: { children?: Children } & NodeProperties): NodeTree {
  const inside = [children].flat(Infinity as 1).filter(Boolean) as Tree[];
  return {
    node: { ...UNSET, ...node },
    components: inside.filter((tree) => 'type' in tree),
    children: inside.filter((tree) => 'node' in tree),
  };
}

const isComponentClass = (type: Function): type is ComponentClass => type.prototype instanceof Component;

/** What the compiler checks tags against. */
export declare namespace JSX {
  type Element = Tree;
  type ElementType = 'node' | ComponentClass | ((properties: never) => Tree);
  interface ElementChildrenAttribute {
    children: unknown;
  }
  interface IntrinsicElements {
    node: NodeProperties & { children?: Children };
  }
  type LibraryManagedAttributes<Type, Own> =
    Type extends ComponentClass<infer C> ? Properties<C> & { readonly slot?: SlotsOf<C> | undefined } : Own;
}
