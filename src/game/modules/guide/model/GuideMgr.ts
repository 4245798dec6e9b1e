import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_GuideEx } from '../../../../config/newCfg/core/CFG_GuideEx';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { findViewId, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { InputManager } from '../../../../manager/input/InputManager';
import { Store, StoreType } from '../../../../manager/settings/Store';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';
import { findTarget, MAIN_SCREEN } from './findTarget';
import { GuideData } from './GuideData';
import { GuideDrag } from './GuideDrag';
import { type GuideOverlay, GuideType } from './GuideOverlay';

const { ActorCondition, EntityType } = gameProto.enum_def;

export enum GuideState {
  Idle,
  /** A step is prepared: it waits for its time, or for what it points at. */
  Running,
  /** It is shown, and waits for the player. */
  Waiting,
}

/** Milliseconds before a step looks for its target, and between two looks. */
const SETTLE_MS = 300;
const LOOK_MS = 100;
const LOOKS = 100;
/** The settings have a bit for each guide below this one. */
const REMEMBERED = 32;
/** These lead to a boss. */
const FIRST_BOSS = 110;
const LAST_BOSS = 124;

const BLOCKING: readonly GuideType[] = [GuideType.Force, GuideType.SemiForce, GuideType.DragBegin, GuideType.DragEnd];
const FORCED: readonly GuideType[] = [GuideType.Force, GuideType.SemiForce];
const FREE: readonly GuideType[] = [GuideType.Free, GuideType.FreeRole, GuideType.Campaign];
/** What may stop holding while a step is shown. It then steps aside, or is over. */
const FORCED_NEEDS = [
  ActorCondition.emAC_ViewOPen,
  ActorCondition.emAC_AbyssBoxIsActive,
  ActorCondition.emAC_AbyssOpenBoxId,
];
const FREE_NEEDS = [
  ActorCondition.emAC_ViewOPen,
  ActorCondition.emAC_IsInZoneId,
  ActorCondition.emAC_AbyssFirstHit,
  ActorCondition.emAC_AbyssProgressLess,
];
/** They celebrate something: the guide steps aside, unless a full screen has hidden them. */
const CELEBRATIONS = [ViewId.AWARD_POP_VIEW, ViewId.FUNCTION_OPEN_WINDOW_VIEW];

const typeOf = ({ type }: CFG_GuideEx): GuideType => type || GuideType.Force;
const numberOf = ({ step = 0 }: CFG_GuideEx): number => step;
const keyOf = (guide: number, step: number): string => `${guide}_${step}`;
const isCelebrating = (): boolean => CELEBRATIONS.some((id) => App.ViewManager.hasView(id)?.node.activeInHierarchy);
const stillHolds = ({ conditions = [] }: CFG_GuideEx, kinds: readonly number[]): boolean =>
  conditions.every((condition) => !kinds.includes(condition.type) || ConditionStd.checkMet(condition));

/** Leads a new player: points at one control after the other, and remembers which guides he has seen. */
export class GuideMgr {
  static readonly instance = new GuideMgr();

  state = GuideState.Idle;
  currentGuideId = 0;
  currentStepIndex = 0;
  readonly drag = new GuideDrag(this);

  private overlay: GuideOverlay | null = null;
  private step: CFG_GuideEx | null = null;
  private looks = 0;
  private target: Node | null = null;
  /** Whether the target was seen when last looked at. A free step waits for one that is behind a tab. */
  private wasActive = true;
  /** The picture of a journey lies over all that the step points at. */
  private isOnWay = false;
  private emptyGrid = 0;
  private hasPointed = false;
  /** Steps that the player has answered since he logged in. */
  private readonly records = new Map<string, boolean>();

  // Beginning and end

  setGuideCom(overlay: GuideOverlay): void {
    this.destroy();
    this.overlay = overlay;
    const { EventManager } = App;
    const events = [
      GameEvent.ACHIEVE_UPDATE,
      GameEvent.GAME_SETTING_FINISH,
      GameEvent.VIEW_CLOSE,
      GameEvent.OPEN_VIEW_MAIN_UI_SHOW,
      GameEvent.ABYSS_BOX_SHOW_OPEN_BOX,
    ] as const;
    for (const event of events) EventManager.addEventListener(event, this.onEventTrigger, this);
    EventManager.addEventListener(GameEvent.MY_ACMODEL_PROP, this.onProperty, this);
    EventManager.addEventListener(GameEvent.VIEW_SHOW, this.watchSight, this);
  }
  destroy(): void {
    this.forceFinish();
    App.EventManager.targetOff(this);
    this.overlay = null;
  }

  /** Once a second. */
  update(): void {
    // A button that closes its own window has told of its tap by now: nothing else may hold the player.
    if (this.target && !this.target.isValid && this.isWaitingFor(BLOCKING)) this.forceFinish();
    this.onEventTrigger();
    this.pointAtMonster();
  }
  private onProperty(id: number): void {
    if (id === Prop.CREATURE_LEVEL || id === Prop.EmblemLevel) this.onEventTrigger();
  }
  private onEventTrigger(): void {
    if (!this.overlay?.isValid) return;
    this.checkNeedStartGuide();
    this.watchFree();
    this.watchSight();
  }

  // Questions

  get isRuningGuide(): boolean {
    return this.state !== GuideState.Idle;
  }
  get currentGuideType(): GuideType | null {
    return this.step && this.state === GuideState.Waiting ? typeOf(this.step) : null;
  }
  get isMonsterGuide(): boolean {
    return this.currentGuideId >= FIRST_BOSS && this.currentGuideId <= LAST_BOSS;
  }
  canMove(): boolean {
    return true;
  }
  isGuideFinished(guide: number): boolean {
    if (CFG_GuideEx.getStep(guide, 1)?.again || guide >= REMEMBERED) return false;
    return ((Store.getItemServer(Store.RECORD_GUIDE, StoreType.int32) >>> guide) & 1) === 1;
  }

  setClickRecord(guide: number, step: number, isDone: boolean): void {
    this.records.set(keyOf(guide, step), isDone);
  }
  getClickRecord(guide: number, step: number): boolean {
    return this.records.get(keyOf(guide, step)) ?? false;
  }
  /** Somebody else may log in, who has seen nothing yet. */
  clearRecords(): void {
    this.records.clear();
  }
  /** The hero has hurt the monster that he was led to. */
  setGuideRecord(isDone: boolean): void {
    if (this.currentGuideType === GuideType.FreeRole)
      this.setClickRecord(this.currentGuideId, this.currentStepIndex, isDone);
  }

  // Starting

  private checkNeedStartGuide(): void {
    const guides = [...CFG_GuideEx.getStepList()].sort(([a], [b]) => a - b);
    for (const [guide, steps] of guides)
      if (!this.isGuideFinished(guide))
        for (const step of steps) {
          if (this.isRuningGuide) return;
          if (step.conditions?.length && ConditionStd.checkAllMet(step.conditions)) this.startGuide(step);
        }
  }

  /** It may begin at any of its steps. */
  startGuide(step: CFG_GuideEx): void {
    if (MapManager.isMapLoading()) return; // nobody points at anything on the way to another land
    if (this.isRuningGuide || this.isGuideFinished(step.id) || !this.isOnTop(step.view)) return;
    // On the day of rest there is no land.
    if (typeOf(step) === GuideType.Campaign && !this.targetsOf(step).some((name) => findTarget(step.view, name)))
      return;
    this.currentGuideId = step.id;
    this.currentStepIndex = numberOf(step);
    Logger.log(`[GuideMgr] 开始引导 ${step.id}`);
    this.execute(step);
    App.SdkManger.trackGuide(step.id, step.name);
  }
  private isOnTop(view: string): boolean {
    if (view === MAIN_SCREEN) return !App.ViewManager.hasViewOpened();
    return App.ViewManager.getTopView()?.url === findViewId(view);
  }

  // A step

  /** `delay` takes the place of its own. */
  execute(step: CFG_GuideEx, delay = step.delay): void {
    if (this.getClickRecord(step.id, numberOf(step))) return this.finish();
    this.state = GuideState.Running;
    this.step = step;
    this.looks = 0;
    if (BLOCKING.includes(typeOf(step))) this.block(true);
    framework.timer.once(SETTLE_MS + delay + LOOK_MS, this, this.look);
    if (step.openAct === 1) neighbours.ActivityCom?.setState(true);
  }
  private block(isBlocked: boolean): void {
    this.overlay?.showBlockClick(isBlocked);
    if (isBlocked) InputManager.instance.clearAllKeyStates();
    InputManager.instance.isUsingKeyboardInput = !isBlocked;
  }

  private look(): void {
    const { step } = this;
    if (!step || ++this.looks > LOOKS) return this.finish();
    const type = typeOf(step);
    const [name] = this.targetsOf(step);
    const target = name ? findTarget(step.view, name) : null;
    const isThere = !!target?.activeInHierarchy && !MapManager.isMapLoading();
    if (!isThere && type !== GuideType.Free && type !== GuideType.FreeRole)
      return void framework.timer.once(LOOK_MS, this, this.look);
    if (type === GuideType.Campaign) App.EventManager.emitEvent(GameEvent.CAMPAIGN_MAP_POSITION, this.emptyGrid, false);
    this.target = target;
    this.show(step, type);
  }
  /** In the campaign that is an empty cell, wherever there is one. */
  private targetsOf(step: CFG_GuideEx): string[] {
    if (typeOf(step) !== GuideType.Campaign) return step.getTargets();
    this.emptyGrid = neighbours.CampaignMgr.getEmptyGrid();
    return this.emptyGrid < 0 ? [] : [`cam_grid_node_${this.emptyGrid}`];
  }

  private show(step: CFG_GuideEx, type: GuideType): void {
    this.block(false);
    const { overlay } = this;
    if (!overlay?.isValid) return;
    this.currentStepIndex = numberOf(step);
    this.wasActive = this.target?.activeInHierarchy ?? true;
    this.drag.begin(step, type);
    if (!overlay.setTarget(step, this.targetsOf(step), type)) {
      Logger.log(`[GuideMgr] 未找到引导目标: ${step.view}/${step.target}`);
      if (step.reset === 1) this.finish();
      else this.forceFinish(); // a later look may begin it again
      return;
    }
    overlay.showStep(step, type);
    this.state = GuideState.Waiting;
    if (isCelebrating() || !this.wasActive) overlay.hide();
    this.watchSight(); // the player may have opened a window meanwhile
  }

  /** The player has answered. */
  readonly advance = (): void => {
    const { step } = this;
    if (this.state !== GuideState.Waiting || !step) return;
    Logger.log(`[GuideMgr] 步骤 ${step.id}-${step.step} 完成`);
    if (step.anywhereClick === 1) this.setClickRecord(step.id, numberOf(step), true);
    const next = CFG_GuideEx.getStep(step.id, step.nextStep || numberOf(step) + 1);
    if (!next) return this.finish();
    this.overlay?.hide();
    this.execute(next);
  };
  readonly skip = (): void => {
    if (this.state === GuideState.Waiting) this.finish();
  };

  /** It isn't shown again. */
  finish(): void {
    const guide = this.currentGuideId;
    const first = CFG_GuideEx.getStep(guide, 1);
    if (first && !first.again && guide < REMEMBERED) {
      const done = Store.getItemServer(Store.RECORD_GUIDE, StoreType.int32);
      Store.setItemServer(Store.RECORD_GUIDE, (done | (1 << guide)) >>> 0, StoreType.int32);
    }
    this.forceFinish();
  }

  /** Ends it without a record. */
  forceFinish(): void {
    framework.timer.clear(this, this.look);
    if (this.isRuningGuide) this.block(false);
    if (this.overlay?.isValid) this.overlay.hide();
    this.state = GuideState.Idle;
    this.step = this.target = null;
    this.currentGuideId = this.currentStepIndex = this.emptyGrid = 0;
    this.hasPointed = this.isOnWay = false;
    this.drag.clear();
    GuideData.instance.isTriggerToGuide = 0;
  }

  // While a step waits

  private isWaitingFor(types: readonly GuideType[]): boolean {
    return this.state === GuideState.Waiting && !!this.step && types.includes(typeOf(this.step));
  }

  /** Steps aside while its target can't be seen: a window may cover the main screen, and the way to another land covers all. */
  private watchSight(): void {
    const { overlay, step, target, isOnWay: wasOnWay } = this;
    if (!overlay || !step || this.state !== GuideState.Waiting) return;
    this.isOnWay = App.ViewManager.isOpened(ViewId.MAP_LOADING);
    if (this.isOnWay) return overlay.hide();
    if (wasOnWay && this.wasActive) overlay.show();
    if (!this.isWaitingFor(FORCED)) return;
    const isCovered = isCelebrating() || (step.view === MAIN_SCREEN && !this.isOnTop(MAIN_SCREEN));
    const isSeen = stillHolds(step, FORCED_NEEDS) && !isCovered && (!target || target.activeInHierarchy);
    if (isSeen) overlay.show();
    else overlay.hide();
  }

  /** It is over when the player has done what it points at, or has gone elsewhere. */
  private watchFree(): void {
    const { overlay, step, target } = this;
    if (!overlay || !step || !target || !this.isWaitingFor(FREE)) return;
    if (!this.isOnTop(step.view) || !stillHolds(step, FREE_NEEDS) || !target.isValid || !target.parent)
      return this.advance();
    const { activeInHierarchy: isSeen } = target;
    if (isSeen === this.wasActive) return;
    this.wasActive = isSeen;
    if (isSeen) overlay.show();
    else this.advance();
  }

  private pointAtMonster(): void {
    if (this.hasPointed || !this.isWaitingFor([GuideType.FreeRole])) return;
    const map = MapManager.curMap;
    const hero = map?.mainPlayer;
    const monster = hero && !hero.isDie() && map.getNearestMonsterByRace(EntityType.enActor);
    if (!monster) return;
    this.hasPointed = true;
    hero.activeArrow(monster.data.handler);
  }
}
