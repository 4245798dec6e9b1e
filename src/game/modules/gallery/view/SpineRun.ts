/*
 * Loads skeleton prefabs by kind and id and puts them on a stage, with texture batching switched
 * on. Each kind has a row with a box for the id and a button, which leads to add. Another button
 * swaps the background for the first atlas and back, and showTexture and hideTexture share the
 * flag for that. Loading takes time, so what was there before a wait is checked again after it.
 */
import { GameGroup } from '../../../../config/GameDefine';
import { EditBox } from '../../../../engine/components/EditBox';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ownBox } from '../../../../engine/node/space';
import { wholeFrame } from '../../../../engine/parts/Frame';
import { MultBatch2D } from '../../../../engine/parts/MultBatch2D';
import { BaseLoadResComponent } from '../../../../framework/assets/BaseLoadResComponent';
import { BatchCommponent } from '../../../../framework/batching/BatchCommponent';
import { MyAtlasManager } from '../../../../framework/batching/MyAtlasManager';
import { Logger } from '../../../../framework/log/Logger';
import { UIButton } from '../../../component/buttons/UIButton';
import { Bundles } from '../../../utils/Bundles';

/**
 * Each kind is also the name of the node that holds its row, so a new kind needs an entry in
 * BENCHES and a node in the prefab.
 */
export const BENCH_KINDS = ['model', 'skill', 'hit', 'bullet', 'weapon', 'horse', 'buff'] as const;
type BenchKind = (typeof BENCH_KINDS)[number];

/** Mounts consist of a body and a head. What isn't thrown anywhere lies in the middle. */
interface Bench {
  readonly folder: string;
  /**
   * Endings of the prefab names, loaded in this order: for a horse with id 12 these are 12/12_2
   * and then 12/12_1.
   */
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

/** Sits on a mount that has a saddle. */
const RIDER = '1001';
/**
 * Any figure with a child of this name gets a rider, whatever its kind.
 */
const SADDLE = 'roleNode';
const SIZE = 2048;

/** A bench for skeletons: everything of the world can be called by its id, to see how it looks and what a crowd costs. */
export class SpineRun extends BaseLoadResComponent {
  screenNode!: Node;
  playerNode!: Node;
  weaponNode!: Node;
  background!: Sprite;
  btnTex!: UIButton;
  btnText!: Label;
  forceBtn!: UIButton;
  clearBtn!: UIButton;
  private _orginalBackTexture = '';
  private _showTex = false;

  protected override start(): void {
    // These settings belong to the whole program, not to this view, and are made before the
    // buttons can load a figure.
    Object.assign(MyAtlasManager, { maxFrameSize: SIZE, textureSize: SIZE, enabled: true });
    MultBatch2D.enable = true;
    // Kept before the atlas can take its place, as showTexture needs it to go back.
    this._orginalBackTexture = this.background.picture;
    this.btnTex.setOnClick(() => this.showTexture(!this._showTex));
    for (const kind of BENCH_KINDS) {
      const row = this.node.find(kind)!;
      const edit = row.getComponentInChildren(EditBox)!;
      // The box is read at the click, so the button takes whatever id stands there by then.
      row.getComponentInChildren(UIButton)!.setOnClick(() => void this.add(kind, edit.string.trim()));
    }
    this.forceBtn.setOnClick(() => this.screenNode.getComponent(BatchCommponent)!._forceReBatch());
    this.clearBtn.setOnClick(() => {
      for (const node of [this.weaponNode, this.playerNode]) node.destroyChildren();
    });
  }

  /** The first atlas instead of the background. */
  private showTexture(shown: boolean): void {
    // Set even if there is no atlas yet. Then the frame stays as it is and the colour becomes 0.
    this._showTex = shown;
    const { background } = this;
    const atlas = MyAtlasManager.atlas[0]?.texture;
    if (!shown) background.picture = this._orginalBackTexture;
    else if (atlas) background.frame = wholeFrame(atlas.texture, atlas.width, atlas.height);
    // Once the texture is destroyed the background must not go on drawing it, so its end switches
    // back to the picture.
    if (shown) atlas?.texture?.source.once('destroy', this.hideTexture, this);
    background.node.color = shown && atlas ? 0xffffff : 0;
    if (MyAtlasManager.enabled) this.btnText.string = shown ? '隐藏纹理' : '显示纹理';
    else Logger.error('未开启spine纹理合批,无法查看贴图');
  }
  /** The atlas goes, with the last figure in it or with all others. */
  private hideTexture(): void {
    // The listener stays on the texture when the button hides it or the view closes, so it can
    // fire when there is nothing left to hide.
    if (this.isValid && this._showTex) this.showTexture(false);
  }

  /** What there isn't puts nothing on the bench. */
  private async add(kind: BenchKind, id: string): Promise<void> {
    if (!id) return;
    const { folder, parts = [''], inMiddle = false } = BENCHES[kind];
    const { x, y, width, height } = ownBox(this.screenNode);
    // Chosen once, before the loop, so that body and head of a mount meet in one place. With x at
    // -300 and a width of 600 it lies from -300 up to just under 300.
    const place = inMiddle ? { x: 0, y: 0 } : { x: x + Math.random() * width, y: y + Math.random() * height };
    const parent = kind === 'model' ? this.playerNode : kind === 'weapon' ? this.weaponNode : this.screenNode;
    for (const part of parts) {
      const node = await this.getPrefabNode(`${folder}${id}/${id}${part}`).catch(() => null); // the loader has said why
      // The bench was closed during the load. The new node has no parent yet that would take it
      // along, so it is destroyed here.
      if (!this.isValid) return node?.destroy();
      // One part that is missing doesn't keep the others from coming.
      if (!node) continue;
      node.group = GameGroup.player;
      parent.addChild(node).setPosition(place.x, place.y);
      const saddle = node.getChildByName(SADDLE);
      // A second wait, during which the figure can be cleared away. The rider is then destroyed
      // instead of being added to a dead saddle.
      const rider = saddle && (await this.getPrefabNode(`${Bundles.MODEL}${RIDER}/${RIDER}`).catch(() => null));
      if (rider && saddle.isValid) saddle.addChild(rider);
      else rider?.destroy();
    }
  }
}
