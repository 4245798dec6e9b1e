import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { HeroCom } from './HeroCom';

/** By the place: how large he stands, and the colour of his name. */
const PLACES: Readonly<Record<number, { readonly size: number; readonly color: number }>> = {
  1: { size: 1.5, color: 0xf6f86d },
  2: { size: 1.22, color: 0x72b6e3 },
  3: { size: 1.08, color: 0xe4ad57 },
};

/** One of the first three of a ladder, on his step. */
export class RankHeroItem extends BComponent {
  hero!: HeroCom;
  nameLab!: Label;
  vacancy!: Node;

  /** He is drawn as he is now. Without anybody the step is free. */
  setData(actor: ActorPropertyModel | null | undefined, place: number): void {
    this.hero.node.active = this.nameLab.node.active = !!actor;
    this.vacancy.active = !actor;
    if (!actor) return;
    const look = PLACES[place];
    if (look) {
      this.hero.node.scale = look.size;
      this.nameLab.node.color = look.color;
    }
    this.hero.loadHeroCopy(actor);
    this.nameLab.string = actor.pureName;
  }
}

/** Whoever is on the steps of a `Podium`, the first one first. Steps beyond them stay empty. */
export function showBest(
  steps: readonly Node[],
  hero: Prefab,
  actors: readonly (ActorPropertyModel | null | undefined)[],
): void {
  for (const step of steps) step.destroyChildren();
  actors.slice(0, steps.length).forEach((actor, i) => {
    const item = steps[i]!.addChild(instantiate(hero)).getComponent(RankHeroItem)!;
    item.setData(actor, i + 1);
  });
}
