/*
 * Lets the contact components on the cast's effect nodes deal out its sub-effects. The casting
 * hands itself to each of them as owner, with an interval; from then on they can ask it who stands
 * around a point and have it create the sub-effects on one unit. If no component is there when the
 * cast begins, it looks again at each played-effect event, until one turns up or the cast stops.
 */
import { App } from '../../../../../App';
import { fromWorld, type Point } from '../../../../../engine/node/space';
import { MapManager } from '../../../../map/MapManager';
import { SearchCondition, SearchParam } from '../../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../../skill/SkillEnums';
import type { Unit } from '../../../../unit/base/Unit';
import { SkillEvent } from '../../../../unit/fight/SkillEvent';
import { RoleCamp } from '../../search/RoleCamp';
import { RoleSelector } from '../../search/RoleSelector';
import { SkillNCasting } from '../SkillNCasting';
import { type ContactOwner, SkillEffectContactComp } from '../view/SkillEffectContactComp';

/** Its own picture hurts whom it touches. That arrives some time after the cast has begun. */
export class SkillEffectContactCasting extends SkillNCasting implements ContactOwner {
  override getAttackEffectId(): number {
    return this.numbers[0] ?? 0;
  }

  override onCasting(): void {
    if (!this.checkFunc()) App.EventManager.addEventListener(SkillEvent.SKILL_EFFECT_PLAYED, this.checkFunc, this);
  }
  private checkFunc(): boolean {
    const [, , interval = 0] = this.numbers;
    const contacts = (this.animator?.effectList ?? []).flatMap((node) =>
      node.isValid ? (node.getComponent(SkillEffectContactComp) ?? []) : [],
    );
    for (const contact of contacts) contact.init(this, interval);
    // The listener goes as soon as one look finds something, so init isn't repeated at later
    // events.
    if (contacts.length) this.stopListening();
    return contacts.length > 0;
  }
  private stopListening(): void {
    App.EventManager.removeEventListener(SkillEvent.SKILL_EFFECT_PLAYED, this.checkFunc, this);
  }

  searchByPoint(point: Point): Unit[] {
    const { caster, effect } = this;
    const map = MapManager.curMap;
    // A contact may still ask after the cast has ended; it then gets nobody.
    if (this.isOver || !effect || !map) return [];
    const [, radius = 0] = this.numbers;
    const search = new SearchParam(caster);
    // Both positions are the contact point in the coordinates of the entity layer, so the search
    // is centred there and not on the caster.
    search.origin = search.selfPosition = fromWorld(map.entityLayer, point);
    search.rangeArgs = [SkillRangeWay.Circle, radius];
    search.unitType = RoleCamp.getOtherUnitType(caster.data.unitType);
    search.limitNum = effect.getTargetLimit();
    search.condition = SearchCondition.nearest;
    search.selfDisCheck = false;
    search.excludeSelf = effect.targetType !== SkillTargetType.Friend && effect.targetType !== SkillTargetType.Self;
    search.skillTargetType = effect.targetType;
    return RoleSelector.search(search) ?? [];
  }
  onCastingFromEffectContact(unit: Unit): void {
    if (!this.isOver) this.createSubEffect(this.subEffects, this.caster, unit);
  }

  override stop(): void {
    super.stop();
    this.stopListening();
  }
}
