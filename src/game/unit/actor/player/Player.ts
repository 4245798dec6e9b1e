import { CFG_HorseConfig } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim, UnitType } from '../../../../config/GameDefine';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../../../engine/node/space';
import { Bundles } from '../../../utils/Bundles';
import { UnitState } from '../../base/UnitState';
import { VisibleMode } from '../../base/VisibleMode';
import type { VoHero } from '../../VoHero';
import { Actor } from '../base/Actor';
import { hangWeapon } from '../base/weapon';

const GLOW = ['LevelUp_0', 'LevelUp_1', 'transfer_node1', 'transfer_node2', 'transfer_node3'] as const;
const MOUNT_HAND = 1;

/** A hero: the player's own, or another player. */
export abstract class Player extends Actor<VoHero> {
  override unitType = UnitType.Hero;
  /** Where the parts of the body lie on foot. */
  private standing: { readonly node: Node; readonly place: Point }[] = [];

  protected override initLevelUpNode(): void {
    for (const name of GLOW) this.node.addChild(new Node(name), name === 'LevelUp_0' ? 0 : undefined);
  }
  protected override start(): void {
    if (!this.isDie()) super.start();
  }
  protected override update(dt: number): void {
    super.update(dt);
    this.skillLearned.checkSkillLockDirty();
    this.sitOnMount();
  }

  // Over the head

  protected override createInfo(): void {
    void this.makeInfo('PlayerInfoCom', this.getBodyHeight(), (info) => {
      info.setLv(this.data.level);
      this.refreshShowName();
      this.updateBuffIconList();
    });
  }
  override updateLv(): void {
    this.infoCom?.setLv(this.data.level);
  }

  protected override set_direction(degrees: number): void {
    if (this.lockedDirection) return;
    super.set_direction(degrees);
    this.checkCutSkill();
  }

  // What he holds

  override updateWeapon(): void {
    this.skillLearned.initSkillGroup(this.isMainPlayer() ? undefined : this.data.getSkills());
    const { acModel } = this.data;
    void hangWeapon(this, acModel.getWeaponId(), acModel.getWeaponShape());
  }

  // On a mount

  override updateHorse(withEffect = true): void {
    const { horseHeadNode, horseBodyNode, data } = this;
    if (!horseHeadNode || !horseBodyNode || !data.isRide) return;
    this.clearHorseNode();
    if (this.handNode) this.handNode.active = false;
    const row = CFG_HorseConfig.getOrNull(data.rideHorseId);
    if (row) {
      const parts = [this.ske_foot?.node, this.ske?.node];
      this.standing = parts.flatMap((node) => (node ? [{ node, place: { x: node.x, y: node.y } }] : []));
      const { headX, headY, bodyX, bodyY } = row.offset;
      void this.saddle(horseHeadNode, `${row.model}_1`, row.model, headX, headY);
      void this.saddle(horseBodyNode, `${row.model}_2`, row.model, bodyX, bodyY);
      if (withEffect && row.mountEff)
        void this.playLevelUpSpineOnNode(`effect/horse/${row.mountEff}`, this.getEffect1Node());
    }
    this.afterMounting();
  }

  private async saddle(holder: Node, name: string, folder: string, x: number, y: number): Promise<void> {
    const part = await this.getPrefabNode(`${Bundles.HORSE}${folder}/${name}`).catch(() => null);
    if (!part) return;
    if (!this.isValidUnit() || !this.data.isRide || holder.children.length) {
      this.clearSingleNodeAssetCount(part);
      part.destroy();
      return;
    }
    holder.addChild(part).setPosition(x, y);
    if (part.getChildByName('handNode')) this.updateHand(MOUNT_HAND);
    part.getComponentInChildren(Skeleton)?.play(this.isMoving() ? UnitAnim.walk : UnitAnim.idle, true);
  }

  override dismountHorse(): void {
    this.clearHorseNode();
    for (const { node, place } of this.standing.splice(0)) node.setPosition(place.x, place.y);
    this.updateWeapon();
    if (!this.attackIng && !this.isCharging && !this.isDie()) this.afterMounting();
  }
  private clearHorseNode(): void {
    for (const holder of [this.horseHeadNode, this.horseBodyNode])
      for (const part of [...(holder?.children ?? [])]) {
        this.clearSingleNodeAssetCount(part);
        part.destroy();
      }
  }
  private afterMounting(): void {
    this.checkWeaponNodeActive();
    this.setShowdowVisible();
    this.state = this.isMoving() ? UnitState.walk : UnitState.idle;
    this.playAnim(this.isMoving() ? UnitAnim.walk : UnitAnim.idle, true);
  }

  /** Body and legs follow the saddle. */
  private sitOnMount(): void {
    if (!this.data.isRide) return;
    const seat = this.horseBodyNode?.children[0]?.getChildByName('roleNode');
    if (!seat) return;
    const place = toWorld(seat, { x: 0, y: 0 });
    for (const { node } of this.standing) {
      const { x, y } = fromWorld(node.parent!, place);
      node.setPosition(x, y);
    }
  }

  override onPreRiding(): void {
    this.isPreRiding = true;
    this.state = UnitState.preRide;
    this.playAnim(UnitAnim.wait, true);
  }
  override destructPreRiding(): void {
    this.isPreRiding = false;
    if (!this.attackIng && !this.isCharging && !this.isDie()) this.afterMounting();
  }

  // Lights around him

  override playLevelUpSpine(): void {
    const { LEVELUP } = Bundles;
    void this.playLevelUpSpineOnNode(`${LEVELUP}level_up_001_2/level_up_001_2`, this.node.getChildByName('LevelUp_0'));
    void this.playLevelUpSpineOnNode(`${LEVELUP}level_up_001/level_up_001`, this.node.getChildByName('LevelUp_1'));
  }
  playTransferSpine(path: string, holder: string, onDone?: () => void): void {
    this.removeTransferSpine(holder);
    void this.playLevelUpSpineOnNode(path, this.node.getChildByName(holder), onDone);
  }
  removeTransferSpine(holder: string): void {
    this.node.getChildByName(holder)?.destroyChildren();
  }

  protected override onVisibleModeChange(before: VisibleMode, mode: VisibleMode): void {
    super.onVisibleModeChange(before, mode);
    const isRiding = mode === VisibleMode.FULL && this.data.isRide;
    for (const holder of [this.horseHeadNode, this.horseBodyNode]) if (holder) holder.active = isRiding;
  }

  override onDead(): void {
    this.stopServerMovement();
    super.onDead();
  }
}
