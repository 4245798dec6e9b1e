// The game doesn't use this: `ownHero` finds the heroes.

import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { type ActorDataRow, BaseStrategy, type Change } from './BaseStrategy';

/** A hero that the player owns. */
export class HeroVo {
  id = 0;
  idx = 0;
  lv = 0;
  val = 0;

  initVo({ id, idx, lv, val }: ActorDataRow): void {
    Object.assign(this, { id, idx, lv, val });
  }
}

/** The player's heroes by their id. Whoever holds one sees it grow. */
export class HeroVoManager {
  static readonly instance = new HeroVoManager();
  readonly _listHero: HeroVo[] = [];

  update(row: ActorDataRow): void {
    let hero = this._listHero.find(({ id }) => id === row.id);
    if (!hero) this._listHero.push((hero = new HeroVo()));
    hero.initVo(row);
  }
  remove(id: number): boolean {
    const index = this._listHero.findIndex((hero) => hero.id === id);
    if (index >= 0) this._listHero.splice(index, 1);
    return index >= 0;
  }
}

/** Keeps the rows of heroes in `HeroVoManager` too. A feature that wants them there registers it. */
export class HeroListStrategy extends BaseStrategy {
  override handleInit(message: Parameters<BaseStrategy['handleInit']>[0]): void {
    super.handleInit(message);
    for (const row of message.list) HeroVoManager.instance.update(row);
    if (message.list.length) this.tellHeroes();
  }
  override handleDelete(row: Parameters<BaseStrategy['handleDelete']>[0]): void {
    super.handleDelete(row);
    if (HeroVoManager.instance.remove(row.id)) this.tellHeroes();
  }
  override handleChange(message: Change): void {
    super.handleChange(message);
    if (!message.data) return;
    HeroVoManager.instance.update(message.data);
    this.tellHeroes();
  }
  override clear(): void {
    super.clear();
    HeroVoManager.instance._listHero.length = 0;
  }
  private tellHeroes(): void {
    App.EventManager.emitEvent(GameEvent.HERO_LIST_CHANGE);
  }
}
