import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import { MapEvent } from '../../../../config/MapEvent';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { framework } from '../../../../framework/Framework';
import { BaseView } from '../../../component/BaseView';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { MonsterCom } from '../../commonComp/MonsterCom';
import type { HeroCom } from '../../hero/view/HeroCom';

const MIN_WAIT_TIME = 1000;
const START_DELAY = 100;
const COMPANION = 101;
/** The bar moves on while the map is on its way. */
const EXPECTED_SECONDS = 1.5;
const MOST_BEFORE_END = 0.9;

/** Covers a change of maps until the map and the player's hero are there, and never for less than a second. */
export class MapLoading extends BaseView {
  bar!: ProgressBar;
  star!: Node;
  percent!: Label;
  hero!: HeroCom;
  monster!: MonsterCom;

  private readonly missing = new Set(['time', 'map', 'hero']);

  protected override onLoad(): void {
    super.onLoad();
    const { EventManager } = App;
    EventManager.addEventListener(MapEvent.Map_INIT_COMPLETE, () => this.has('map'), this);
    EventManager.addEventListener(MapEvent.ENTER_WORLD_SUCCESS, () => this.has('hero'), this);
    EventManager.addEventListener(MapEvent.LOAD_MAP_PROGRESS, (share) => this.show(share), this);
    framework.timer.once(MIN_WAIT_TIME, this, () => this.has('time'), null, false);
    framework.timer.once(START_DELAY, this, () => EventManager.emitEvent(MapEvent.START_MAP_LOAD), null, false);
    tween(this.bar).set({ value: 0 }).to(EXPECTED_SECONDS, { value: MOST_BEFORE_END }, 'quadOut').start();
  }
  protected override start(): void {
    super.start();
    const actor = App.acModel as ActorPropertyModel | null;
    if (actor) this.hero.loadHeroActrualy(actor, UnitAnim.walk);
    void this.monster.loadMonster(COMPANION, [], UnitAnim.walk);
  }
  protected override update(): void {
    this.show(this.bar.value);
  }

  private show(share: number): void {
    const value = Math.min(1, Math.max(share, this.bar.value));
    this.bar.value = value;
    this.star.x = (value - 0.5) * this.bar.node.width;
    this.percent.string = `${Math.ceil(value * 100)}%`;
  }

  private has(part: string): void {
    this.missing.delete(part);
    if (this.missing.size || !this.node.isValid) return;
    App.EventManager.emitEvent(MapEvent.MAP_ACTIVE);
    this.close();
  }
  protected override onDestroy(): void {
    super.onDestroy();
    App.EventManager.emitEvent(MapEvent.MAP_REMOVE_LOAD);
  }
}
