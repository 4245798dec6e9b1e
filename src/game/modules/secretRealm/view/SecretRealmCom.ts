/*
 * Runs the main screen during a secret realm run. News of the run's status redraws the floor card,
 * the bar and the pointer to the door, while onUpdate does the steady work: one energy ball a
 * frame, and once a second the way out and a look for chests. That look writes the near chest into
 * the shared run object, which isPaused reads to hold the hero beside it. Opening a chest goes
 * from the button through the hero's progress to showChest, and closeChest ends it either way.
 * Leaving the scene gives back the skills and clears the run.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point, seenPlace } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { tween } from '../../../../engine/tween/Tween';
import { Throttle } from '../../../../framework/utils/Decorators';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import { GameController } from '../../../control/GameController';
import { MapManager } from '../../../map/MapManager';
import type { Unit } from '../../../unit/base/Unit';
import { fight } from '../../../unit/fight/fight';
import { VoMonster } from '../../../unit/VoMonster';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { indexOf, isChest, openChest } from '../../boxBag/model/chests';
import type { TrackTargetCom } from '../../commonComp/fights/TrackTargetCom';
import type { RunCard } from '../../commonComp/runs/RunCard';
import { GuideMgr } from '../../guide/model/GuideMgr';
import { SecretRealmAutoExecuteController } from '../model/SecretRealmAutoExecuteController';
import { heroNow, WayOut } from '../model/WayOut';
import type { SecretRoundCom } from './SecretRoundCom';

const { AbyssWonderland } = gameProto.AbyssFbType;
const { enActor } = gameProto.enum_def.EntityType;
const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'darkBg', active: true },
];
const SKILLS = ['skillCom'];
/** Clicks that the tutorial of the realm has noted: it may be shown again. */
const GUIDES = [126, 127, 129];

/**
 * The hero's progress is counted in milliseconds, the pause after it in seconds.
 */
const CHEST_MS = 1000;
const CHEST_SEEN = 0.5;
const FLIGHT_SECONDS = 0.8;
const QUIT_MS = 2000;

const run = BoxBagMgr.instance;
const hosting = SecretRealmAutoExecuteController.instance;

/** The main screen in the secret realm: how full the bar is, which chest is near, and the way out. */
export class SecretRealmCom extends BaseCom {
  round!: SecretRoundCom;
  card!: RunCard;
  quitBtn!: UIButton;
  bagBtn!: UIButton;
  openBtn!: UIButton;
  leaveBtn!: UIButton;
  /** Point to the next chest and to the door while they are out of sight. */
  searchCom!: TrackTargetCom;
  leaveCom!: TrackTargetCom;
  /** What flies out of the fallen. */
  energy!: Prefab;
  /**
   * Where flights are to begin, in this node's own coordinates. The event fills it, onUpdate
   * empties it from the front.
   */
  private readonly waiting: Point[] = [];
  /**
   * Balls that have landed, hidden and ready for another flight.
   */
  private readonly resting: Node[] = [];
  private floor = 0;
  /**
   * The one being opened. While it is set, a second opening is refused.
   */
  private chest: Unit | null = null;
  private readonly way = new WayOut();
  /**
   * Starts full, so the first frame already looks around instead of waiting a second.
   */
  private sinceCheck = 1;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    run.measure();
    this.redrawOn([GameEvent.ABYSS_FUBEN_STATUS], this.showSceneInfo);
    this.listen(GameEvent.NPC_TASK_ACTIVE_PAYMENT, (id) => id === BoxBagMgr.DOOR_NPC_ID && this.pointToDoor());
    // The place is worked out at once, so the flight does not need the fallen one's node later.
    this.listen(GameEvent.WONDERLAND_MONSTER_FLY_ENERGY, ({ node }) =>
      this.waiting.push(fromWorld(this.node, seenPlace(node, { x: 0, y: 0 }))),
    );
    this.listen(GameEvent.CANCEL_TRANSFER, () => this.way.stay());
    this.quitBtn.setOnClick(this.quit, this);
    this.bagBtn.setOnClick(
      () => App.ViewManager.show(ViewId.BOX_BAG_REWARD_VIEW, { type: AbyssWonderland, idx: 0 }),
      this,
    );
    this.openBtn.setOnClick(this.openChest, this);
    // The method belongs to the way out, so that is handed over as its owner.
    this.leaveBtn.setOnClick(this.way.walk, this.way);
    this.openBtn.node.active = this.leaveBtn.node.active = false;
  }
  /** Beside a closed chest he waits for the player. */
  override get isPaused(): boolean {
    // An index below 0 means that no chest is near; lookAround sets it.
    return run.isOver || hosting.isRunning || (run.targetBoxIdx >= 0 && !run.isOpened(run.targetBoxIdx));
  }
  override onEnterScene(): void {
    super.onEnterScene();
    if (hosting.isRunning) fight.auto.host(true);
    hosting.checkShowAttachComp();
  }
  override onLeaveScene(): void {
    // A won run has hidden the skills, so they are asked back before the next scene.
    App.EventManager.emitEvent(GameEvent.MainUI_Show_Node, SKILLS);
    this.chest = null;
    hosting.checkShowAttachComp();
    for (const guide of GUIDES) GuideMgr.instance.setClickRecord(guide, 1, false);
    // The old run is cleared first, and only then is a triggered one opened.
    run.clear();
    run.openTriggerFuben();
  }

  override showSceneInfo(): void {
    const row = CFG_WonderlandLevel.getOrNull(run.curChapterId);
    if (!row) return;
    // Status news comes more than once on a floor. The card is shown only when the floor differs
    // from the last one.
    if (row.id !== this.floor) {
      this.card.show(row.type, row.id_name, row.desc_obj);
      hosting.checkShowAttachComp();
    }
    this.floor = row.id;
    this.round.updateContent(row.step_value);
    this.pointToDoor();
  }

  // Each second, and each frame

  override onUpdate(dt: number): void {
    const [start] = this.waiting;
    // One a frame: when five fall at once, their balls start over five frames instead of in one
    // heap.
    if (start) this.fly(this.waiting.shift()!);
    this.sinceCheck += dt;
    if (this.sinceCheck < 1) return;
    this.sinceCheck = 0;
    this.way.tick();
    // Runs again each second after a win, so button and hidden skills are kept that way.
    if (run.isOver && run.isWin) {
      this.leaveBtn.node.active = true;
      App.EventManager.emitEvent(GameEvent.MainUI_Hide_Node, SKILLS);
    }
    this.lookAround();
  }

  private lookAround(): void {
    const chests = nearestChests();
    // The list is sorted, so this is the nearest chest still closed, or nothing to point to.
    this.searchCom.setData(chests.find((chest) => !run.isOpened(indexOf(chest))) ?? null);
    if (MapManager.curMap?.monsterList.some(isWounded)) GuideMgr.instance.setGuideRecord(true);
    const reach = Number(CFGGlobalDefine.getByKey('building_distance')) || 0;
    // Also the nearest one, because the order is by distance. Chests are found only when there is
    // a hero, so he is there whenever this asks for him.
    const near = chests.find((chest) => heroNow()!.getDistance(chest) <= reach);
    this.openBtn.node.active = !!near;
    // Has to be reset when he walks away, or isPaused would go on holding him for a chest out of
    // reach.
    run.targetBoxIdx = near ? indexOf(near) : -1;
    run.setIsShowOpenBox(!!near);
  }

  /** Into the end of the bar. */
  private fly(from: Point): void {
    // A new ball is made only when none is at rest, so there are never more than were in the air
    // at once.
    const ball = this.resting.pop() ?? instantiate(this.energy);
    // The end of the bar is measured at the start; if the bar grows meanwhile, the ball does not
    // turn after it.
    const to = fromWorld(this.node, seenPlace(this.round.head, { x: 0, y: 0 }));
    if (!ball.parent) this.node.addChild(ball);
    ball.active = true;
    ball.setPosition(from.x, from.y);
    // From radians to degrees: a target straight above gives 90.
    ball.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    tween(ball)
      .to(FLIGHT_SECONDS, { x: to.x, y: to.y }, 'quadInOut')
      .call(() => {
        ball.active = false;
        // Given back only after landing, so no ball is sent off twice at the same time.
        this.resting.push(ball);
        this.round.playFlash();
      })
      .start();
  }

  // Chests

  private openChest(): void {
    const hero = heroNow();
    if (!hero || hero.isRunningPro()) return;
    if (this.chest) return App.showTip('正在打开宝箱');
    // The button shows only when the last look found a chest in reach, and the first in the list
    // is the nearest.
    const [chest] = nearestChests();
    if (!chest) return App.showTip('距离宝箱过远');
    this.chest = chest;
    chest.playAnim('fx', false);
    hero.stopMove(); // on his way to a monster he would leave it behind
    // One second of progress, then half a second more before showChest opens it: 1.5 seconds in
    // all. Both ways end in closeChest, which frees the field for the next chest.
    hero.beginPro(CHEST_MS, () => this.scheduleOnce(this.showChest, CHEST_SEEN), this.closeChest);
  }
  private readonly showChest = (): void => {
    // The chest may have gone in the meantime, or the scene was left and the field emptied.
    if (this.chest?.isValidUnit()) openChest(this.chest);
    this.closeChest();
  };
  /**
   * Arrow functions held in fields, because both are passed on as bare callbacks and still need
   * this component.
   */
  private readonly closeChest = (): void => {
    if (this.chest?.isValidUnit()) this.chest.playAnim(UnitAnim.idle, true);
    this.chest = null;
  };

  // Out

  private pointToDoor(): void {
    const door = this.way.placeDoor();
    // Without a door the pointer keeps what it had.
    if (door) this.leaveCom.setData(door);
  }
  /**
   * Repeated taps within two seconds do not ask again.
   */
  @Throttle(QUIT_MS)
  private quit(): void {
    if (GameController.instance.checkSecretRealmAutoExcute(true) || run.isEnd) return;
    if (run.isOver) run.showResult();
    else run.tellLoss(true);
  }
}

/** The nearest one first. */
function nearestChests(): Unit[] {
  const hero = heroNow();
  // Without a hero or a map the list is empty. The filter makes a new array, so sorting it leaves
  // the map's own list in order.
  const chests = (hero && MapManager.curMap?.monsterList.filter(isChest)) ?? [];
  return chests.sort((a, b) => hero!.getDistance(a) - hero!.getDistance(b));
}

function isWounded({ data }: Unit): boolean {
  if (!(data instanceof VoMonster) || data.cfgMonster?.race !== enActor) return false;
  const { hp, maxHp } = data.acModel;
  // The dead do not count, nor those with full health: 40 of 100 is wounded, 0 of 100 is not.
  return hp > 0 && hp !== maxHp;
}
