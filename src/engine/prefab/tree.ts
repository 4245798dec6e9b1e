import type { Component, ComponentClass } from '../node/Component';
import type { Node } from '../node/Node';

/** A hole in a view that a piece of its prefab fills: `slot={$.okButton}`. */
export interface Slot<T> {
  readonly owner: ComponentClass;
  readonly field: string;
  /** Place in a list, for fields that hold several: `slot={$.tabs[2]}`. */
  readonly index?: number;
  /** Never set. It lets the compiler compare what the hole takes with what is put into it. */
  readonly accepts?: (value: T) => void;
}

/** One hole, or several to be filled with the same thing. */
export type SlotsOf<T> = Slot<T> | readonly Slot<T>[];

/** A field that is a list has one hole for each of its places. */
export type Slots<Owner> = {
  readonly [Field in keyof Owner]-?: NonNullable<Owner[Field]> extends readonly (infer Item)[]
    ? Slot<NonNullable<Owner[Field]>> & { readonly [index: number]: Slot<NonNullable<Item>> }
    : Slot<NonNullable<Owner[Field]>>;
};

type EngineFields = 'node' | 'isValid' | 'life' | 'parts' | 'listens' | 'given';

/** What a tag may set: the public fields of the component, but not its methods and not what the engine keeps there. */
export type Properties<C> = {
  [Field in Exclude<keyof C, EngineFields> as C[Field] extends (...args: never[]) => unknown
    ? never
    : Field]?: C[Field];
};

export interface NodeProperties {
  readonly name?: string;
  readonly x?: number;
  readonly y?: number;
  readonly size?: readonly [width: number, height: number];
  readonly anchor?: readonly [x: number, y: number];
  readonly angle?: number;
  readonly scale?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly opacity?: number;
  readonly color?: number;
  readonly zIndex?: number;
  readonly group?: string;
  readonly active?: boolean;
  readonly slot?: SlotsOf<Node> | undefined;
}

/** Prefabs are plain data: made once, and walked for each copy. */
export interface NodeTree {
  readonly node: NodeProperties;
  readonly components: readonly ComponentTree[];
  readonly children: readonly NodeTree[];
}

export interface ComponentTree {
  readonly type: ComponentClass;
  readonly values: readonly (readonly [field: string, value: unknown])[];
  readonly slot?: SlotsOf<Component> | undefined;
}

export type Tree = NodeTree | ComponentTree;
/** What may stand between two tags. */
export type Children = Tree | readonly Children[] | false | null | undefined;

const slotsOf = new WeakMap<object, object>();

/** One hole for each field of a view. */
export function slots<View extends Component>(owner: abstract new () => View): Slots<View> {
  let holes = slotsOf.get(owner);
  if (!holes) {
    const hole = (field: string): object => {
      const whole = { owner, field };
      return new Proxy(whole, {
        get: (_, key) => (/^\d+$/.test(String(key)) ? { owner, field, index: Number(key) } : whole[key as 'field']),
      });
    };
    holes = new Proxy({}, { get: (_, field) => hole(String(field)) });
    slotsOf.set(owner, holes);
  }
  return holes as Slots<View>;
}
