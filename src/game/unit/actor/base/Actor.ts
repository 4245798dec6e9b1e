import { UnitAnim } from '../../../../config/GameDefine';
import type { Point } from '../../../../engine/node/space';
import { Bundles } from '../../../utils/Bundles';
import { Unit } from '../../base/Unit';
import { UnitState } from '../../base/UnitState';
import { InfoCom } from '../../info/InfoCom';
import { Shadow } from '../../shadow/Shadow';
import type { VoCharacter } from '../../VoCharacter';
import { ServerWalk } from './ServerWalk';

const SHADOW = `${Bundles.COMMON}prefab/shadow`;
const HEAD_BARS = `${Bundles.COMMON}hpBar/`;
const UNDER_ALL = -10;

/** A unit that walks. */
export abstract class Actor<Data extends VoCharacter = VoCharacter> extends Unit<Data> {
  /** Where the server leads it. Only the player's own hero finds his way himself. */
  protected readonly walk: ServerWalk | null = new ServerWalk(this);

  protected override set_state(state: UnitState): void {
    super.set_state(state);
    if (state === UnitState.idle) {
      this.clearAniState();
      this.playAnim(UnitAnim.idle, true);
    } else if (state === UnitState.walk) {
      if (this.currentClipName !== UnitAnim.walk && !this.attackIng) this.playAnim(UnitAnim.walk, true);
      this.playFootAnimation(UnitAnim.walk);
    } else if (state === UnitState.dead) {
      this.clearAniState();
      this.playAnim(UnitAnim.dead);
      this.playWeaponAnimation(UnitAnim.dead);
    }
  }

  protected override createShadowNode(): void {
    void this.makeShadow();
  }
  private async makeShadow(): Promise<void> {
    const node = await this.getPrefabNode(SHADOW).catch(() => null);
    const layer = this.context?.SkillBottomLayer;
    if (!node) return;
    if (!this.isValidUnit() || !layer || this.shadowNode) {
      this.clearSingleNodeAssetCount(node);
      node.destroy();
      return;
    }
    this.shadowNode = layer.addChild(node);
    node.zIndex = UNDER_ALL;
    node.setPosition(this.node.x, this.node.y);
    node.getComponent(Shadow)?.init(this.data);
    this.setShowdowVisible();
  }

  /** Name and bars from a prefab, over the head. */
  protected async makeInfo(prefab: string, height: number, fill: (info: InfoCom) => void): Promise<void> {
    const node = await this.getPrefabNode(`${HEAD_BARS}${prefab}`).catch(() => null);
    const info = node?.getComponent(InfoCom);
    if (!node || !info) return;
    if (!this.isValidUnit() || this.isDie() || this.infoCom) {
      node.destroy();
      return;
    }
    this.node.addChild(node).setPosition(0, height);
    this.infoCom = info;
    info.unit = this as Unit;
    info.initNodes();
    fill(info);
    this.refreshHp(true);
    this.refreshMana();
    this.refreshShield(true);
    info.setOpacity(this.node.opacity);
  }

  // Ways

  override getNextPosition(): Point | null {
    return this.walk?.target ?? null;
  }
  override isMoving(): boolean {
    return this.isServerMoving();
  }
  override isServerMoving(): boolean {
    return !!this.walk?.isMoving;
  }
  override setServerMoveTarget(target: Point, speed: number, arrivalTime: number): void {
    super.setServerMoveTarget(target, speed, arrivalTime);
    this.walk?.go(target, speed, arrivalTime);
  }
  override stopServerMovement(): void {
    this.walk?.stop();
  }

  navTo(_place: Point, _onArrival?: ((place: Point | null) => void) | null): boolean | undefined {
    return false;
  }
  stopNavMove(): void {}
}
