import { EditBox } from '../../../../engine/components/EditBox';
import type { Node } from '../../../../engine/node/Node';
import { ownBox } from '../../../../engine/node/space';
import { BaseLoadResComponent } from '../../../../framework/assets/BaseLoadResComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import { Bundles } from '../../../utils/Bundles';

export const BENCH_KINDS = ['model', 'skill', 'hit', 'bullet', 'weapon', 'horse', 'buff'] as const;
type BenchKind = (typeof BENCH_KINDS)[number];

/** Mounts consist of a body and a head. What isn't thrown anywhere lies in the middle. */
interface Bench {
  readonly folder: string;
  readonly parts?: readonly string[];
  readonly inMiddle?: boolean;
}
const BENCHES: Readonly<Record<BenchKind, Bench>> = {
  model: { folder: Bundles.MODEL },
  skill: { folder: Bundles.SKILL, inMiddle: true },
  hit: { folder: Bundles.HIT },
  bullet: { folder: Bundles.BULLET },
  weapon: { folder: Bundles.WEAPON },
  horse: { folder: Bundles.HORSE, parts: ['_2', '_1'] },
  buff: { folder: Bundles.BUFF, inMiddle: true },
};

/** A bench for skeletons: everything of the world can be called by its id, to see how it looks and what a crowd costs. */
export class SpineRun extends BaseLoadResComponent {
  screenNode!: Node;
  playerNode!: Node;
  weaponNode!: Node;
  forceBtn!: UIButton;
  clearBtn!: UIButton;

  protected override start(): void {
    for (const kind of BENCH_KINDS) {
      const row = this.node.find(kind)!;
      const edit = row.getComponentInChildren(EditBox)!;
      row.getComponentInChildren(UIButton)!.setOnClick(() => void this.add(kind, edit.string.trim()));
    }
    this.forceBtn.setOnClick(() => this.screenNode.view.rebuilt());
    this.clearBtn.setOnClick(() => {
      for (const node of [this.weaponNode, this.playerNode]) node.destroyChildren();
    });
  }

  /** What there isn't puts nothing on the bench. */
  private async add(kind: BenchKind, id: string): Promise<void> {
    if (!id) return;
    const { folder, parts = [''], inMiddle = false } = BENCHES[kind];
    const { x, y, width, height } = ownBox(this.screenNode);
    const place = inMiddle ? { x: 0, y: 0 } : { x: x + Math.random() * width, y: y + Math.random() * height };
    const parent = kind === 'model' ? this.playerNode : kind === 'weapon' ? this.weaponNode : this.screenNode;
    for (const part of parts) {
      const node = await this.getPrefabNode(`${folder}${id}/${id}${part}`).catch(() => null); // the loader has said why
      if (!this.isValid) return node?.destroy();
      if (node) parent.addChild(node).setPosition(place.x, place.y);
    }
  }
}
