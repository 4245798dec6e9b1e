/*
 * Fills one row of the target list from the data of its unit. The row keeps no values of its own:
 * UpdateItem gives it a unit, and refresh reads everything again whenever an event names that
 * unit's handler. Whether the row looks selected follows the strong lock of LockTargetController.
 */
import { App } from '../../../../App';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { escape } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { AutoScrollLabel } from '../../../component/texts/AutoScrollLabel';
import type { Unit } from '../../../unit/base/Unit';
import { FightEvent } from '../../../unit/fight/FightEvent';
import { VoHero } from '../../../unit/VoHero';
import { VoMonster } from '../../../unit/VoMonster';
import { Bundles } from '../../../utils/Bundles';
import { LockTargetController } from '../auto/LockTargetController';

/** Of a name together with the owner's. */
const NAME_WIDTH = 154;

/** Somebody whom the player may attack, and how he fares. */
export class SelectTargetItem extends ItemBase<Unit> {
  headIcon!: ResSprite;
  roleName!: Label;
  roleLevel!: Label;
  roleHp!: Label;
  hp_bar!: ProgressBar;
  /** To whom a monster belongs, behind its name. */
  vectMask!: AutoScrollLabel;
  /** He has attacked the player. */
  attackedSelfMark!: Node;

  protected override onLoad(): void {
    // The events tell of any unit, so each row picks out its own. A row without a unit matches no
    // handler.
    const refresh = (handler: string): void => {
      if (handler === this.mData?.data.handler) this.refresh();
    };
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.CREATURE_HP), refresh);
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.HeroId), refresh);
    this.listen(GameEvent.ENTITY_VEST_CHANGE, refresh);
    this.listen(FightEvent.BE_ATTACKED_MARK_UPDATE, refresh);
  }

  override UpdateItem(unit: Unit, index = 0): void {
    super.UpdateItem(unit, index);
    // Has to follow super, because refresh takes the unit from mData.
    this.refresh();
  }

  private refresh(): void {
    const { mData: unit } = this;
    // For a dead or vanished unit the row stays as it was last drawn, until the list drops it.
    if (!unit?.isValidUnit() || unit.isDie()) return;
    const { data } = unit;
    this.SetSelected(LockTargetController.instance.strongLockTargetHandlerId === data.handler);
    const [hp, max] = [data.getHp(), data.getAttr(Prop.CREATURE_MAXHP)];
    // Without a maximum the bar is empty instead of dividing by 0. 30 of 200 gives 0.15 and shows
    // 15%; a living unit with 1 of 1000 shows 0%, because of the rounding.
    const share = max > 0 ? hp / max : 0;
    this.roleName.string = data.playerName;
    this.roleHp.string = `${Math.round(share * 100)}%`;
    this.hp_bar.value = share;
    const isMonster = data instanceof VoMonster;
    this.roleLevel.string = isMonster ? `Lv:${data.level}` : '';
    // Needs the name to be set already, as the owner's text is placed by its width. Heroes and
    // monsters without an owner pass an empty text.
    this.showOwner((isMonster && data.vestActorName) || '');
    this.attackedSelfMark.active = data instanceof VoHero && data.isAttackedSelfMark;
    this.showHead(data);
  }
  private showOwner(name: string): void {
    const { vectMask, roleName } = this;
    const text = name && App.getLanCustom('vest_tips', [escape(name)]);
    vectMask.node.x = roleName.node.x + roleName.node.width;
    // The owner gets what the name leaves: beside a name 100 wide, 54 remain.
    vectMask.node.width = NAME_WIDTH - roleName.node.width;
    // Every change of health comes through here too, so a text that is the same isn't set again.
    if (text !== vectMask.label!.string) vectMask.setLabel(text);
  }
  private showHead(data: Unit['data']): void {
    if (data instanceof VoMonster) return this.headIcon.setSpriteFrame(`${Bundles.HEAD}icon_boss_00${data.subType}`);
    // A hero without a row counts as profession 0; profession 1 takes icon_zjm_053.
    const profession = CFG_Hero.getOrNull(data.acModel.getHeroId())?.prof ?? 0;
    this.headIcon.setSpriteFrame(`${Bundles.MAIN_UI}mainUI2`, `icon_zjm_0${profession + 52}`);
  }
}
