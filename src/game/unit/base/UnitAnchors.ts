/*
 * Marks a unit on the ground and gives effects and shots their places on it. Rings are loaded as
 * prefabs and put on a map layer, not into the unit's node, so they have to be moved along with
 * the unit and destroyed separately. Since loading takes time, each request is recorded at once
 * and checked again when the ring arrives. Places for effects are made on first use and kept. The
 * position methods turn such a place into map coordinates, written into the object passed as `out`
 * if there is one.
 */
import { Animation } from '../../../engine/components/Animation';
import { Skeleton } from '../../../engine/components/Skeleton';
import { Node } from '../../../engine/node/Node';
import { type Point, toWorld } from '../../../engine/node/space';
import { SkillEffectNodeType } from '../../skill/SkillEnums';
import { Bundles } from '../../utils/Bundles';
import type { VoUnit } from '../VoUnit';
import { UnitMoves } from './UnitMoves';

const EVERYBODY = '__default__';
/** Under all units, above the ground. */
const RING_ORDER = -10;

/** Weapons have it: where a shot leaves them, in the world. */
interface Firing {
  getFirePosition(index?: number): Point | null;
}
/** Rings know whom they mark. */
interface Ring {
  init(record: VoUnit): void;
}
/**
 * Finds a component by whether it has the method, inherited ones included. Only the name is
 * checked, so another component with a method of that name would match too.
 */
const able = <Ability extends object>(node: Node | null | undefined, method: keyof Ability & string) =>
  node?.components.find((one): one is typeof one & Ability => method in one);

/** Rings under a unit, and places on it that effects hang on and shots start from. */
export abstract class UnitAnchors<Data extends VoUnit = VoUnit> extends UnitMoves<Data> {
  shadowNode: Node | null = null;

  selectedNode: Node | null = null;
  /**
   * Casts per caster. An entry is removed once its count is used up, so an empty map means that
   * nobody selects the unit any more.
   */
  private readonly selections = new Map<string, number>();
  private selectedLoading = false;

  lockTargetComp: Node | null = null;
  private lockWanted = false;
  private lockLoading = false;

  protected effectNode: Node | null = null;
  protected effect2Node: Node | null = null;
  protected effect3Node: Node | null = null;
  protected beAttackNode: Node | null = null;
  private aimingPoint: Node | null = null;

  // Rings

  /** For how many casts it's selected. */
  get selectedRefCount(): number {
    let total = 0;
    for (const count of this.selections.values()) total += count;
    return total;
  }

  showSelected(caster?: string): void {
    const key = caster ?? EVERYBODY;
    this.selections.set(key, (this.selections.get(key) ?? 0) + 1);
    // One ring serves every caster. While it loads, further calls only raise the counts, and the
    // load that is under way covers them.
    if (!this.selectedNode && !this.selectedLoading) void this.makeSelectedNode();
  }

  releaseSelectedByCaster(caster?: string, count = 1): void {
    const key = caster ?? EVERYBODY;
    const left = (this.selections.get(key) ?? 0) - count;
    // With 3 casts counted, releasing 2 leaves 1 and the ring stays; releasing 3 or more drops the
    // caster. A caster without an entry changes nothing, because `delete` then returns false.
    if (left > 0) this.selections.set(key, left);
    else if (this.selections.delete(key) && !this.selections.size) this.destroySelectedNode();
  }

  deleteSelected(all = true): void {
    if (!all) return this.releaseSelectedByCaster();
    this.selections.clear();
    this.destroySelectedNode();
  }

  private destroySelectedNode(): void {
    this.selectedNode?.destroy();
    this.selectedNode = null;
  }

  private async makeSelectedNode(): Promise<void> {
    this.selectedLoading = true;
    // If all selections are released during the load, the check fails on arrival and this stays
    // null. If the unit is selected again before that, the same load still delivers the ring.
    this.selectedNode = await this.makeRing(`${Bundles.COMMON}prefab/selectedCom`, () => this.selections.size > 0);
    this.selectedLoading = false;
  }

  showLockTargetComp(visible: boolean): void {
    // Kept apart from the node so that the latest wish survives the load: show followed by hide
    // gives a ring that arrives inactive.
    this.lockWanted = visible;
    if (this.lockTargetComp) this.lockTargetComp.active = visible;
    else if (!this.lockLoading) void this.makeLockTargetComp();
  }

  private async makeLockTargetComp(): Promise<void> {
    this.lockLoading = true;
    this.lockTargetComp = await this.makeRing(`${Bundles.SKILL_UI}lockTargetComp`, () => !this.isDie());
    this.lockLoading = false;
    if (this.lockTargetComp) this.lockTargetComp.active = this.lockWanted;
  }

  destroyLockTargetComp(): void {
    this.lockTargetComp?.destroy();
    this.lockTargetComp = null;
  }

  /** Nothing if it can't be had, or isn't wanted any more when it arrives. */
  private async makeRing(path: string, isWanted: () => boolean): Promise<Node | null> {
    const ring = await this.getPrefabNode(path).catch(() => null);
    if (!ring) return null;
    const layer = this.context?.SkillBottomLayer;
    // The unit, the layer or the wish may have gone during the await. A ring that has no place by
    // then is destroyed here, as nobody else holds it.
    if (!this.isValidUnit() || !layer?.isValid || !isWanted()) {
      ring.destroy();
      return null;
    }
    able<Ring>(ring, 'init')?.init(this.data);
    layer.addChild(ring).zIndex = RING_ORDER;
    ring.setPosition(this.node.x, this.node.y);
    return ring;
  }

  deleteShadow(): void {
    this.shadowNode?.destroy();
    this.shadowNode = null;
  }

  /** Rings and shadow lie on layers of their own, below everybody. */
  protected moveGroundMarks(): void {
    // `Unit` calls this from `lateUpdate` while the unit lives, so the marks take the position
    // reached in that frame's update.
    const { x, y } = this.node;
    if (this.shadowNode?.active) this.shadowNode.setPosition(x, y); // most of a crowd cast none
    this.selectedNode?.setPosition(x, y);
    this.lockTargetComp?.setPosition(x, y);
  }

  // Places for effects

  /** In natural size, also within a scaled body. */
  protected createNode(x = 0, y = 0, name = 'node', parent = this.body ?? this.node): Node {
    const node = parent.addChild(new Node(name));
    node.setPosition(x, y);
    // Undoes the size of the body: at scale 2 the child gets 0.5, and 2 × 0.5 is 1 again. Under
    // another parent there is nothing to undo.
    node.scale = parent === this.body ? 1 / this.scale : 1;
    return node;
  }

  getEffectNode(kind: SkillEffectNodeType): Node {
    if (kind === SkillEffectNodeType.Front) return this.getEffect1Node();
    if (kind === SkillEffectNodeType.Back) return this.getEffect2Node();
    return kind === SkillEffectNodeType.Body ? this.getEffect3Node() : this.node;
  }
  getEffect1Node(): Node {
    this.effectNode ??= this.createNode(0, 0, 'effect');
    return this.atWaist(this.effectNode);
  }
  /** Behind the body. */
  getEffect2Node(): Node {
    if (!this.effect2Node) {
      this.effect2Node = this.createNode(0, 0, 'effect2');
      this.effect2Node.zIndex = -1;
    }
    return this.atWaist(this.effect2Node);
  }
  getEffect3Node(): Node {
    this.effect3Node ??= this.createNode(0, 0, 'effect3');
    return this.atWaist(this.effect3Node);
  }
  private atWaist(node: Node): Node {
    // Two fifths of the body's height, 20 for a height of 50. It's set at each request, so the
    // node follows a body whose height has changed.
    node.y = (this.getBodyHeight() * 2) / 5;
    return node;
  }
  getHitNode(): Node {
    if (!this.beAttackNode) {
      this.beAttackNode = this.createNode(0, 0, 'beAttack');
      this.beAttackNode.height = this.getBodyHeight();
      this.beAttackNode.scale = this.scale;
    }
    return this.beAttackNode;
  }

  /** Plays an effect of moving pictures once on a node, as wide as the figure. */
  protected async playLevelUpAniOnNode(path: string, parent: Node | null): Promise<void> {
    const effect = await this.addEffect(path, parent);
    if (!effect) return;
    if (this.ske) effect.width = this.ske.node.width;
    const end = (): void => effect.destroy();
    // If no clip starts, no finishing event would come to remove the effect, so it's removed at
    // once.
    if (effect.getComponent(Animation)?.play()) effect.on('animationFinished', end);
    else end();
  }

  /** Plays an effect with bones once on a node. */
  protected async playLevelUpSpineOnNode(path: string, parent: Node | null, onDone?: () => void): Promise<void> {
    const effect = await this.addEffect(path, parent);
    const ske = effect?.getComponentInChildren(Skeleton);
    if (ske)
      ske.onComplete = () => {
        // Runs only when the bones have played to the end; if the effect can't be loaded or has no
        // skeleton, `onDone` isn't called.
        onDone?.();
        effect!.destroy();
      };
    else effect?.destroy();
  }

  private async addEffect(path: string, parent: Node | null): Promise<Node | null> {
    if (!path || !parent) return null;
    const effect = await this.getPrefabNode(path).catch(() => null);
    if (!effect) return null;
    // The parent may have been destroyed while the prefab loaded.
    if (!parent.isValid) {
      effect.destroy();
      return null;
    }
    effect.setPosition(0, 0);
    return parent.addChild(effect);
  }

  // Places on the map

  getWorldPositionByPoint(point: Point, out: Point = { x: 0, y: 0 }, mirrored = false): Point {
    const { x, y } = this.node ?? this.data;
    // A unit without a body counts as turned. For a unit at x 100 facing left, a mirrored point at
    // x 10 lands at 90.
    const turned = mirrored && !(this.body && this.body.scaleX > 0);
    out.x = x + (turned ? -point.x : point.x);
    out.y = y + point.y;
    return out;
  }
  getWorldPosition(node?: Node | null, out?: Point, mirrored = false): Point {
    // The node's own x and y serve as the offset. The unit's node gets a zero offset, since its
    // position is already the base and would otherwise count twice.
    return this.getWorldPositionByPoint(node && node !== this.node ? node : { x: 0, y: 0 }, out, mirrored);
  }
  /** What shots and effects that follow a unit aim at. */
  getWorldAimingPoint(out?: Point): Point {
    this.aimingPoint ??= this.createNode(0, this.getBodyHeight() / 2);
    return this.getWorldPosition(this.aimingPoint, out, true);
  }

  getWorldHitPosition(out?: Point): Point {
    return this.getWorldPosition(this.getHitNode(), out);
  }
  /** Of the effects in front of it, measured from its own place. */
  getEffectPosition(out: Point = { x: 0, y: 0 }): Point {
    const { effectNode, node } = this;
    const x = effectNode?.x ?? 0;
    out.x = (this.isFaceLeft ? -x : x) * node.scaleX;
    // Before the effect node exists, half of the record's height stands in; `|| 0` turns NaN into
    // 0.
    out.y = (effectNode?.y ?? Math.floor(this.data.getHpHeight() / 2 || 0)) * node.scaleY;
    return out;
  }

  /** Where shots leave the unit. A slot is that of an extra weapon, which only players have. */
  getWorldFirePosition(out: Point = { x: 0, y: 0 }, index = 0, _slot = 0): Point {
    return this.getWorldFirePositionFromSkin(out, index);
  }
  getWorldFirePositionFromSkin(out: Point = { x: 0, y: 0 }, index = 0): Point {
    const weapon = able<Firing>(this.ske_weapon_node?.children[0], 'getFirePosition');
    const barrel = this.body?.getChildByName('fire') ?? this.node;
    // The weapon's answer comes first, then the body's `fire` child, and last the unit's node,
    // which yields the unit's own place.
    const fire = weapon?.getFirePosition(index) ?? toWorld(barrel, { x: 0, y: 0 });
    const own = toWorld(this.node, { x: 0, y: 0 });
    // Only the distance between the two world places is used, then added to the place on the map:
    // 530 − 500 + 100 gives 130.
    out.x = fire.x - own.x + this.node.x;
    out.y = fire.y - own.y + this.node.y;
    return out;
  }
}
