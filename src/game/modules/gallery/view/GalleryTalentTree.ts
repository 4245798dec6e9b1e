import { App } from '../../../../App';
import { assets } from '../../../../engine/assets/Assets';
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { instantiate } from '../../../../engine/prefab/prefab';
import { TalentView } from '../../talent/tree/TalentView';

/** Numbers that no feature of the game uses. */
const NUMBERS = { tier: 90_001, activity: 90_002, node: 90_003, attr: 90_011 };
/** One tier is complete; in the next one the first branch is, and the second one is being studied. */
const BEGUN = {
  tier: 1,
  activity: 0x0102,
  node: [2, 2, 1],
  attrs: [10, 10, 10, 10, 10, 10, 10, 7, 5, 5, 5, 5, 5, 5, 5],
};

/** The tree with three branches, which no screen has. */
export class GalleryTalentTree extends Component {
  place!: Node;

  protected override start(): void {
    const set = (property: number, value: number): void => App.acModel?.setPropValue(property, value);
    set(NUMBERS.tier, BEGUN.tier);
    set(NUMBERS.activity, BEGUN.activity);
    BEGUN.node.forEach((level, i) => set(NUMBERS.node + i, level));
    BEGUN.attrs.forEach((level, i) => set(NUMBERS.attr + i, level));
    void this.show();
  }

  private async show(): Promise<void> {
    const prefab = await assets.load('prefab', 'ui/talent/TalentView');
    if (!this.isValid) return;
    const tree = instantiate(prefab);
    tree.getComponent(TalentView)!.numbers = NUMBERS;
    this.place.addChild(tree);
  }
}
