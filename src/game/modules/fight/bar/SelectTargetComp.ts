/*
 * Lists the monsters or players around the hero and turns a tap on a row into the target he keeps
 * to. The units are searched anew when the panel appears, the kind changes, a world is entered or
 * a fitting unit is added; those who die or vanish are taken out singly. The array of units and
 * the visible list have to stay in the same order, because a tap arrives as an index. Who is
 * picked isn't stored here but read from the strong lock of LockTargetController.
 */
import { App } from '../../../../App';
import { UnitType } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { MapEvent } from '../../../../config/MapEvent';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { MapManager } from '../../../map/MapManager';
import { SearchCondition, SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { AutoAttackController } from '../auto/AutoAttackController';
import { LockTargetController } from '../auto/LockTargetController';
import { middleOf } from '../search/middleOf';
import { RoleSelector } from '../search/RoleSelector';

const MOST = 99;

/** Whom the player may attack around him. He picks one, and his hero keeps to him. */
export class SelectTargetComp extends BComponent {
  monsterTab!: UIButton;
  playerTab!: UIButton;
  list!: VirtualViewList<Unit>;

  /**
   * Has to agree with the tab that onLoad checks.
   */
  private kind = UnitType.Monster;
  /**
   * Row i of the list shows units[i].
   */
  private units: Unit[] = [];

  protected override onLoad(): void {
    this.monsterTab.setOnClick(() => this.choose(UnitType.Monster));
    this.playerTab.setOnClick(() => this.choose(UnitType.Hero));
    this.list.itemClickEvents.push((_cell, index) => this.tap(this.units[index]));
    this.monsterTab.buttonTitle!.string = App.getLanCustom('selectTarget1');
    this.playerTab.buttonTitle!.string = App.getLanCustom('selectTarget2');
    this.monsterTab.checked = true;
    // A unit may both die and disappear; the second call finds no index and does nothing.
    this.listen(GameEvent.ENTITY_DISAPPEAR, (handler) => this.remove(handler));
    this.listen(GameEvent.UNIT_DIE, ({ data }) => this.remove(data.handler));
    this.listen(GameEvent.ADD_UNIT, ({ data }) => {
      // A hidden panel skips the search, since onEnable does it anyway.
      if (!this.node.activeInHierarchy || data.unitType !== this.kind) return;
      this.units = this.find();
      this.list.UpdateData(this.units);
    });
    this.listen(MapEvent.ENTER_WORLD_SUCCESS, () => this.node.activeInHierarchy && this.show());
  }
  protected override onEnable(): void {
    this.show();
  }

  private choose(kind: UnitType): void {
    // A tap on the open tab returns here, before drop would give up the target.
    if (kind === this.kind) return;
    this.kind = kind;
    this.drop();
    this.show();
  }
  private show(): void {
    this.units = this.find();
    this.list.ShowData(this.units);
  }

  /** His target first, and then as he likes best. */
  private find(): Unit[] {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero?.isValidUnit()) return [];
    const param = new SearchParam(hero);
    param.origin = middleOf(hero);
    param.rangeArgs = [SkillRangeWay.Circle, CFG_ClientEx.getValue(CFG_Client_Const.auto_attack_search_range) ?? 0];
    param.unitType = [this.kind];
    param.skillTargetType = SkillTargetType.Enemy;
    param.limitNum = MOST;
    param.condition = SearchCondition.nearest;
    const found = RoleSelector.search(param, true) ?? [];
    const picked = LockTargetController.instance.strongLockTargetHandlerId;
    // The picked one counts 1 and the others 0. The sort is stable, so the rest keep the order of
    // the search: a, b, c with c picked becomes c, a, b.
    return found.sort((a, b) => Number(b.data.handler === picked) - Number(a.data.handler === picked));
  }

  private remove(handler: string): void {
    const index = this.units.findIndex(({ data }) => data.handler === handler);
    if (index < 0) return;
    this.units.splice(index, 1);
    this.list.RemoveItemAt(index);
  }

  private tap(unit: Unit | undefined): void {
    if (!unit?.isValidUnit()) return;
    const lock = LockTargetController.instance;
    const { handler } = unit.data;
    // A second tap on the picked unit lets it go and halts the hero, unless he is dead.
    if (lock.strongLockTargetHandlerId === handler) {
      this.drop();
      const hero = MapManager.curMap?.mainPlayer;
      if (hero && !hero.isDie()) hero.stopMove();
      this.list.UpdateData(this.units);
    } else {
      AutoAttackController.instance.pick(handler);
      // Moves the picked one to the front without a new search; the others keep their order.
      this.units = [unit, ...this.units.filter((one) => one !== unit)];
      this.list.ShowData(this.units);
    }
  }
  private drop(): void {
    const lock = LockTargetController.instance;
    AutoAttackController.instance.followMap();
    // Both locks go, or the weak one could still hold a target after the strong one is lifted.
    lock.clearStrongLockTarget();
    lock.clearWeakLockTarget();
  }
}
