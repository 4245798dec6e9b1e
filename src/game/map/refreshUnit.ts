/*
 * Turns the ids of changed properties into calls on their unit. A table gives the handler for an
 * id, and ids without one are passed over. Handlers run in the order of the map, and a new body is
 * asked for after them.
 */
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import type { Unit } from '../unit/base/Unit';
import { fight } from '../unit/fight/fight';

const tellCards = (): void => App.EventManager.emitEvent(GameEvent.MONTH_CARD_REWARD);

/** What a unit does when one of its properties has changed. */
const REFRESH: Partial<Record<number, (unit: Unit) => void>> = {
  [Prop.CREATURE_LEVEL]: (unit) => unit.updateLv(),
  [Prop.CREATURE_HP]: (unit) => unit.refreshHp(),
  // Shares its handler with CREATURE_HP, so a change of both refreshes twice.
  [Prop.CREATURE_MAXHP]: (unit) => unit.refreshHp(),
  [Prop.CREATURE_MP]: (unit) => unit.refreshMana(),
  [Prop.CREATURE_WeaponId]: (unit) => unit.updateWeapon(),
  [Prop.DressUpWeapon]: (unit) => unit.updateWeapon(),
  [Prop.CREATURE_STATE]: (unit) => fight.effects.showRoleStateEffect(unit),
  [Prop.TitleId]: (unit) => unit.updateTitle(),
  [Prop.DressUpHead]: (unit) => unit.updateHangings(),
  [Prop.ACTOR_ShieldVal]: (unit) => unit.refreshShield(),
  [Prop.EmblemLevel]: (unit) => unit.updateEmblem(),
  [Prop.LastGetMonthCardRewardTime]: tellCards,
  [Prop.LastForeverCardRewardTime]: tellCards,
  // The event carries no unit, so it is sent for the main player alone.
  [Prop.WearRideID]: (unit) => unit.isMainPlayer() && App.EventManager.emitEvent(GameEvent.RIDE_STATE_CHANGE),
  [Prop.PrivilegeActiveFlag]: (unit) => unit.isMainPlayer() && unit.skillLearned.initSkillGroup(),
};
const NEW_BODY: readonly number[] = [Prop.HeroId, Prop.DressUpHero, Prop.changeModel];

/** Shows what has changed. Who looks different now has to be made anew: once, for this unit is gone then. */
export function refreshUnit(unit: Unit, changes: ReadonlyMap<number, unknown>, makeAnew: (unit: Unit) => void): void {
  // Handlers get the unit but not the changed value, so the unit must hold it already.
  for (const id of changes.keys()) REFRESH[id]?.(unit);
  // HeroId and DressUpHero changing together still give one call.
  if (NEW_BODY.some((id) => changes.has(id))) makeAnew(unit);
}
