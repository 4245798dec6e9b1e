import { Animation } from '../../../engine/components/Animation';
import { Skeleton } from '../../../engine/components/Skeleton';
import type { Component, ComponentClass } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';

/** The parts of a model, by the names of its nodes. Each may be missing. */
export interface Figure {
  /** Holds all that is drawn. It's mirrored to look left, and scaled. */
  readonly body: Node | null;
  readonly skin: Node | null;
  readonly ske: Skeleton | null;
  readonly ske_foot: Skeleton | null;
  /** What the unit holds hangs in here. */
  readonly ske_weapon_node: Node | null;
  readonly handNode: Node | null;
  readonly horseBodyNode: Node | null;
  readonly horseHeadNode: Node | null;
  readonly anim: Animation | null;
  readonly anim_back: Animation | null;
  readonly anim_front: Animation | null;
  /** An extra that only some kinds of unit use. */
  readonly paramNode: Node | null;
}

export function findFigure(model: Node): Figure {
  const on = <T extends Component>(type: ComponentClass<T>, name: string): T | null =>
    model.find(name)?.getComponent(type) ?? null;
  return {
    body: model.find('Body'),
    skin: model.find('Skin'),
    ske: on(Skeleton, 'ske'),
    ske_foot: on(Skeleton, 'ske_foot'),
    ske_weapon_node: model.find('weaponNode'),
    handNode: model.find('handNode'),
    horseBodyNode: model.find('horse_body'),
    horseHeadNode: model.find('horse_head'),
    anim: on(Animation, 'anim'),
    anim_back: on(Animation, 'anim_back'),
    anim_front: on(Animation, 'anim_front'),
    paramNode: model.find('paramNode'),
  };
}
