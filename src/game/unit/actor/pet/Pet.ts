/*
 * Gives a pet or summoned unit its look: a name without bars, a tint or half opacity by show type,
 * and a weapon by id. The weapon loads asynchronously, so the look is applied when the unit loads
 * and again once the weapon request has ended. The name follows the visible mode, where a
 * placeholder is turned into hidden.
 */
import { App } from '../../../../App';
import { UnitType } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { VisibleMode } from '../../base/VisibleMode';
import { PetShowType, PlayerCamp } from '../../PlayerType';
import type { VoPet } from '../../VoPet';
import { RemoteActor } from '../base/RemoteActor';
import { hangWeapon } from '../base/weapon';

const TINT = 0xa66d6d;
const HALF = 128;
const MINE = 0x00ff00;
const OTHERS = 0xffffff;
const BAR_DROP = 30;

/** A pet, or something that a skill has called. It has no bars, only its name. */
export class Pet extends RemoteActor<VoPet> {
  override unitType = UnitType.Pet;

  protected override onLoad(): void {
    this.updateShowType();
  }

  /** Also tints a weapon that has just come. */
  updateShowType(): void {
    const { showType } = this.data;
    // Any other show type leaves the look as it is.
    if (showType === PetShowType.SemiTransparent && this.body) this.body.opacity = HALF;
    else if (showType === PetShowType.ChangeColor) this.setSkinColor(TINT);
  }
  setSkinColor(color: number): void {
    // This must be the name that hangWeapon gives. Without a weapon the hand isn't tinted either.
    const weapon = this.ske_weapon_node?.getChildByName('ske_weapon');
    for (const node of [this.ske?.node, this.ske_foot?.node, weapon, weapon && this.handNode])
      if (node) node.color = color;
  }

  override updateWeapon(): void {
    this.skillLearned.initSkillGroup(this.data.getSkills());
    void hangWeapon(this, this.data.weaponId).then(() => {
      // The pet may have gone during the load. This also runs when no weapon came, which just sets
      // the same look again.
      if (this.isValidUnit()) this.updateShowType();
    });
  }

  protected override createInfo(): void {
    // The name hangs 30 lower than the body height: a height of 120 puts it at 90.
    void this.makeInfo('EnemyInfoCom', this.getBodyHeight() - BAR_DROP, (info) => {
      info.setName(this.data.playerName);
      info.setNameColor(this.data.camp === PlayerCamp.Own ? MINE : OTHERS);
      // A change of mode before the bar exists finds no infoCom to act on, so the present mode is
      // applied here.
      this.showName();
    });
  }

  /** Only what holds a weapon, and was called for a time, throws one. */
  protected override createShadowNode(): void {
    if (this.data.isTemp && this.data.weaponId) super.createShadowNode();
  }

  /** There's no simple figure for pets. */
  override setVisibleMode(mode: VisibleMode): void {
    super.setVisibleMode(mode === VisibleMode.PLACEHOLDER ? VisibleMode.HIDDEN : mode);
  }
  protected override onVisibleModeChange(before: VisibleMode, mode: VisibleMode): void {
    super.onVisibleModeChange(before, mode);
    this.showName();
  }
  private showName(): void {
    if (this.infoCom) this.infoCom.node.active = this.getVisibleMode() !== VisibleMode.HIDDEN;
  }

  override onDead(): void {
    super.onDead();
    App.EventManager.emitEvent(GameEvent.PET_DIE);
  }

  isMyPetOrSummon(): boolean {
    return !!this.data && this.data.belongPlayerHandler === App.acModel?.handler;
  }
}
