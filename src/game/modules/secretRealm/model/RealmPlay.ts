import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { ViewId } from '../../../../config/ViewConst';
import type { Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import type { View } from '../../../../manager/views/View';
import { neighbours } from '../../../../neighbours';
import { isLootedFromAfar } from '../../../map/DropPicker';
import { MapManager } from '../../../map/MapManager';
import { MapRoadUtils } from '../../../map/road/MapRoadUtils';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Unit } from '../../../unit/base/Unit';
import type { DropObject } from '../../../unit/ground/DropObject';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { indexOf, isChest, openChest } from '../../boxBag/model/chests';
import { AutoAttackController } from '../../fight/auto/AutoAttackController';

enum Step {
  Deciding = 'IDLE',
  Fighting = 'AUTO_ATTACKING',
  ToChest = 'GOING_TO_BOX',
  AtChest = 'OPENING_BOX',
  ToDrop = 'PICKING_DROP',
  OnPatrol = 'GOING_TO_ATTACH_POINT',
  ToDoor = 'GOING_TO_NPC',
  Leaving = 'LEAVING',
  Ended = 'WAITING_SETTLE',
}
/** Whatever takes longer, in milliseconds, has gone wrong: he thinks again. */
const LONGEST: Partial<Record<Step, readonly [ms: number, warning: string]>> = {
  [Step.ToChest]: [5000, '前往宝箱超时，强制重置状态'],
  [Step.AtChest]: [10_000, '宝箱处理超时，强制重置状态'],
  [Step.ToDrop]: [5000, '拾取掉落物超时，强制重置状态'],
  [Step.OnPatrol]: [20_000, '前往挂机点超时，强制重置状态'],
  [Step.ToDoor]: [5000, '前往NPC超时，强制重置重试'],
  // It lasts three seconds of the game, which are many more on a slow device.
  [Step.Leaving]: [30_000, '传送等待超时，强制重置重试'],
};
/** Of the progress of a run. */
const WHOLE = 10_000;
/** He was about to walk, and doesn't. */
const STALLED_MS = 1000;
const DOOR_REACH = 100;
/** A run that was lost shows its result by itself, and one that was won has a door. Should that fail, it ends all the same. */
const NO_DOOR_MS = 15_000;
/** A chest: he gets his breath, its things are seen, and lie in the bags. */
const BEFORE_CHEST_MS = 500;
const CHEST_SEEN_MS = 2000;
const CHEST_TAKEN_MS = 1000;
/** One that stays closed waits so long. Meanwhile he fights, or leaves without it. */
const CHEST_AGAIN_MS = 10_000;
/** Drops that he has reached, until he tries again. */
const DROP_AGAIN_MS = 1000;
/** The result is looked at. It may never have come. */
const RESULT_MS = 3000;
const NO_RESULT_MS = 15_000;
const PATROL_STEPS = 5000;

const run = BoxBagMgr.instance;
const auto = AutoAttackController.instance;
/** Whatever the device's clock is set to, this one only goes on. */
const now = (): number => framework.timer.currTimer;
const warn = (text: string): void => console.warn(`[SecretRealmAutoExecute] ${text}`);
const openView = (id: string): View | null => App.ViewManager.hasView(id);
const openResult = (): View | null => openView(ViewId.ABYSS_WIN_VIEW) ?? openView(ViewId.ABYSS_FAIL_VIEW);
const isWithin = (a: Point, b: Point, reach: number): boolean => (a.x - b.x) ** 2 + (a.y - b.y) ** 2 <= reach ** 2;

export function closeResult(): void {
  for (const id of [ViewId.BOX_BAG_REWARD_VIEW, ViewId.ABYSS_WIN_VIEW, ViewId.ABYSS_FAIL_VIEW])
    App.ViewManager.closeByUri(id);
}

/**
 * Plays one run of the secret realm as its player would: chests, loot, monsters, the next place where some live, and at the
 * end the door. Somebody calls `tick` several times a second as long as the hero is there.
 */
export class RealmPlay {
  private step = Step.Deciding;
  private since = 0;
  /** Those within reach that he hasn't opened, the first one being in work. */
  private chests: Unit[] = [];
  /** Until when those wait that he has given up. */
  private readonly later = new Map<Unit, number>();
  private phase: 'waiting' | 'open' | 'taken' = 'waiting';
  private phaseSince = 0;
  private readonly reached = new Map<DropObject, number>();
  /** Where monsters live. He visits them in their order, again and again. */
  private points: readonly Point[] = [];
  private readonly passed = new Set<number>();
  private point = 0;
  private overSince = 0;
  private readonly reach = CFG_ClientEx.getValue(CFG_Client_Const.auto_attack_search_range) ?? 0;
  private readonly radius = CFG_ClientEx.getValue(CFG_Client_Const.attach_radius) ?? 0;

  constructor() {
    App.EventManager.addEventListener(GameEvent.CANCEL_TRANSFER, this.stay, this);
  }
  destroy(): void {
    App.EventManager.targetOff(this);
    auto.stopAutoAttack(false);
  }

  /** True when the run is over and its result was seen: then he can leave. */
  tick(): boolean {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero?.isValidUnit()) return false;
    if (this.step !== Step.Ended && openResult()) this.change(Step.Ended);
    if (this.step === Step.Ended) return this.lasts(openResult() ? RESULT_MS : NO_RESULT_MS);
    if (hero.isDie() || this.isBusy(hero)) return false;
    if (!this.points.length) this.findPoints();
    if (run.isOver || run.progress >= WHOLE) this.finish(hero);
    else this.goOn(hero);
    return false;
  }

  // What he is at

  private change(step: Step): void {
    if (step === this.step) return;
    Logger.log(`[SecretRealmAutoExecute] 大秘境挂机状态改变:${this.step}->${step}`);
    this.step = step;
    this.since = this.phaseSince = now();
    auto.host(step === Step.Fighting);
  }
  private lasts(ms: number): boolean {
    return now() - this.since > ms;
  }

  /** He goes on with what he has begun, unless that leads nowhere. */
  private isBusy(hero: MyPlayer): boolean {
    const { step } = this;
    const [longest, warning] = LONGEST[step] ?? [];
    if (!longest) return false;
    const isStalled = this.lasts(STALLED_MS) && !hero.isNavMove() && !hero.isPreNavMove();
    if (this.lasts(longest)) {
      warn(warning!);
      hero.stopMove();
      this.turnAway();
      return true;
    }
    if (step === Step.AtChest) this.search(hero);
    else if (step === Step.ToChest || step === Step.ToDrop) {
      if (isStalled) this.turnAway();
    } else if (step === Step.OnPatrol) return this.patrolGoesOn(hero, isStalled);
    return true;
  }
  /** From what he was at, whether he has done it or not. */
  private turnAway(): void {
    if (this.step === Step.AtChest) App.ViewManager.closeByUri(ViewId.BOX_BAG_REWARD_VIEW);
    const chest = this.step === Step.AtChest || this.step === Step.ToChest ? this.chests.shift() : null;
    if (chest) this.later.set(chest, now() + CHEST_AGAIN_MS);
    this.change(Step.Deciding);
  }

  /** The end of a walk counts only while he still wants it. False if he can't go now. */
  private walk(
    hero: MyPlayer,
    place: Point,
    step: Step,
    onEnd: (place: Point | null) => void,
    steps?: number,
  ): boolean {
    App.showGuide = false;
    this.change(step);
    const { since } = this;
    const arrive = (end: Point | null | undefined): void => {
      if (this.step === step && this.since === since) onEnd(end ?? null);
    };
    if (hero.sendTo(place, arrive, 'play', steps) !== false) return true;
    this.change(Step.Deciding);
    return false;
  }

  // What comes next

  private goOn(hero: MyPlayer): void {
    if (this.seeksChest(hero) || this.seeksDrop(hero)) return;
    if (auto.canFindTarget()) this.change(Step.Fighting);
    else if (!this.patrols(hero)) this.change(Step.Fighting);
  }
  private finish(hero: MyPlayer): void {
    if (auto.canFindTarget()) return this.change(Step.Fighting);
    if (this.seeksChest(hero) || this.seeksDrop(hero)) return;
    if (run.isOver) this.leave(hero);
    else this.patrols(hero);
  }

  // Chests

  private seeksChest(hero: MyPlayer): boolean {
    const { position } = hero;
    const isDue = (unit: Unit): boolean => !this.chests.includes(unit) && now() >= (this.later.get(unit) ?? 0);
    const found = MapManager.curMap!.monsterList.filter(
      (unit) => isClosed(unit) && isWithin(unit.position, position, this.reach) && isDue(unit),
    );
    this.chests.push(...found.sort((a, b) => hero.getDistance(a) - hero.getDistance(b)));
    return this.goToChest(hero);
  }
  private goToChest(hero: MyPlayer): boolean {
    this.chests = this.chests.filter(isClosed);
    const [chest] = this.chests;
    if (!chest) return false;
    this.phase = 'waiting';
    const reach = Number(CFGGlobalDefine.getByKey('building_distance')) || 0;
    const goes = (): boolean =>
      this.walk(hero, chest.position, Step.ToChest, (end) => {
        if (end && isClosed(chest)) return this.change(Step.AtChest);
        warn(end ? '到达宝箱但宝箱已失效，处理下一个' : '前往宝箱寻路失败，跳过当前宝箱');
        this.turnAway();
      });
    // Held, or on his way into the saddle, he opens it from where he stands.
    if (isWithin(chest.position, hero.position, reach) || !goes()) this.change(Step.AtChest);
    return true;
  }

  /** One phase after the other. */
  private search(hero: MyPlayer): void {
    const [chest] = this.chests;
    const view = openView(ViewId.BOX_BAG_REWARD_VIEW) as (View & { readonly canGetAll?: boolean }) | null;
    const waited = now() - this.phaseSince;
    if (!chest) return this.change(Step.Deciding);
    if (this.phase === 'waiting') {
      if (waited < BEFORE_CHEST_MS || hero.attackIng || !neighbours.GameController.isCanControlPlayer()) return;
      App.ViewManager.closeByUri(ViewId.BOX_BAG_REWARD_VIEW);
      run.curBoxIdx = indexOf(chest);
      openChest(chest);
      this.enter('open');
    } else if (this.phase === 'open') {
      if (waited < CHEST_SEEN_MS) return;
      // The player has closed it.
      if (!view && !App.ViewManager.isOpening) return this.turnAway();
      if (!view?.canGetAll) return;
      run.autoTempBagToFightAndSafeBag();
      this.enter('taken');
    } else if (!view || waited >= CHEST_TAKEN_MS) this.turnAway();
  }
  private enter(phase: RealmPlay['phase']): void {
    this.phase = phase;
    this.phaseSince = now();
  }

  // Loot

  private seeksDrop(hero: MyPlayer): boolean {
    if (isLootedFromAfar() && neighbours.GMMgr.getAutoPickSt() === 1) return false;
    for (const [drop, at] of this.reached) if (now() - at > DROP_AGAIN_MS) this.reached.delete(drop);
    const drop = MapManager.curMap!.getNearestDropItem(hero, (one) => !one.isPicking && !this.reached.has(one));
    if (!drop) return false;
    const { x, y } = drop.position;
    this.walk(hero, { x, y }, Step.ToDrop, () => {
      this.reached.set(drop, now());
      this.change(Step.Deciding);
    });
    return this.step === Step.ToDrop;
  }

  // From one place to the next

  private findPoints(): void {
    const roads = MapRoadUtils.instance;
    const places = CFG_Scene.getOrNull(MapManager.curMapId)?.onlie_point ?? [];
    this.points = places.map(({ x, y }) => {
      const cell = roads.getWorldPointByGridPoint(x, y);
      return roads.getPixelByWorldPoint(cell.x, cell.y);
    });
  }
  private patrols(hero: MyPlayer): boolean {
    const { points, passed } = this;
    if (!points.length) return false;
    points.forEach((place, i) => isWithin(place, hero.position, this.radius) && passed.add(i));
    if (passed.size === points.length) passed.clear();
    this.point = points.findIndex((_, i) => !passed.has(i));
    this.walk(hero, points[this.point]!, Step.OnPatrol, () => this.endLeg(), PATROL_STEPS);
    return this.step === Step.OnPatrol;
  }
  /** Also a place to which no way leads is done with, or he would try for ever. */
  private endLeg(): void {
    this.passed.add(this.point);
    this.change(Step.Deciding);
  }
  /** Whatever he meets on his way comes first. */
  private patrolGoesOn(hero: MyPlayer, isStalled: boolean): boolean {
    if (run.isOver || auto.canFindTarget()) {
      hero.stopMove();
      this.change(Step.Deciding);
      return false;
    }
    if (isStalled) this.endLeg();
    else if (!this.seeksChest(hero)) this.seeksDrop(hero);
    return true;
  }

  // Out

  private leave(hero: MyPlayer): void {
    this.overSince ||= now();
    const door = run.isWin ? run.door : null;
    if (!door) {
      this.change(Step.Deciding);
      if (now() - this.overSince > NO_DOOR_MS) this.showResult();
      return;
    }
    const isThere = (): boolean => isWithin(door.node, hero.position, DOOR_REACH);
    const go = (): void => {
      this.change(Step.Leaving);
      App.EventManager.emitEvent(GameEvent.START_TRANSFER, 0, this.showResult, this);
    };
    if (isThere()) return go();
    const { x, y } = door.node;
    this.walk(hero, { x, y }, Step.ToDoor, () => {
      if (isThere()) return go();
      warn('到达NPC但距离超过阈值，重置状态');
      this.change(Step.Deciding);
    });
  }
  private stay(): void {
    if (this.step === Step.Leaving) this.change(Step.Deciding);
  }
  private readonly showResult = (): void => {
    this.change(Step.Ended);
    if (!openResult()) run.showResult();
  };
}

const isClosed = (unit: Unit): boolean =>
  isChest(unit) && unit.isValidUnit() && unit.node.active && !run.isOpened(indexOf(unit));
