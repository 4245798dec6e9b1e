import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { distance, fromWorld, type Point, seenPlace } from '../../../../engine/node/space';
import { joinMarkup, markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { tween } from '../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import { GameController } from '../../../control/GameController';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { request } from '../../../net/protocol/request';
import type { Unit } from '../../../unit/base/Unit';
import { AutoAttackType } from '../../../unit/fight/fight';
import type { Npc } from '../../../unit/npc/Npc';
import { NpcManager } from '../../../unit/npc/NpcManager';
import { HeroManager } from '../../../unit/team/HeroManager';
import { VoMonster } from '../../../unit/VoMonster';
import { askToGiveUp } from '../../boxBag/model/askToGiveUp';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { BagType } from '../../boxBag/model/grid';
import type { RunCard } from '../../commonComp/RunCard';
import type { TrackTargetCom } from '../../commonComp/TrackTargetCom';
import { AutoAttackController } from '../../fight/auto/AutoAttackController';
import { LootWalk } from '../../fight/auto/LootWalk';
import { GuideMgr } from '../../guide/model/GuideMgr';
import { MsgBox } from '../../msgBox/model/MsgBox';
import { hideGlow, indexOf, isChest } from '../model/chests';
import { SecretRealmAutoExecuteController } from '../model/SecretRealmAutoExecuteController';
import type { SecretRoundCom } from './SecretRoundCom';

const { AbyssWonderland } = gameProto.AbyssFbType;
const { enActor } = gameProto.enum_def.EntityType;
const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  // The bags of the run stand in their place.
  { nodePath: 'layerCom', active: false },
];
const SKILLS = ['skillCom'];
/** Clicks that the tutorial of the realm has noted: it may be shown again. */
const GUIDES = [126, 127, 129];

const CHEST_MS = 1000;
const CHEST_SEEN = 0.5;
/** The door appears so near the hero, beside the chests, and he leaves by standing there. */
const DOOR = { near: 300, far: 500, wide: 220 };
const AT_DOOR = 200;
const STILL_AT_DOOR = 300;
const STAND_SECONDS = 1;
const FLIGHT_SECONDS = 0.8;

const bags = BoxBagMgr.instance;
const hosting = SecretRealmAutoExecuteController.instance;
const heroNow = () => {
  const hero = MapManager.curMap?.mainPlayer;
  return hero?.isValidUnit() && !hero.isDie() ? hero : null;
};
const doorNow = (): Npc | null => {
  const door = NpcManager.instance.getTaskNpc(BoxBagMgr.DOOR_NPC_ID);
  return door?.isValid ? door : null;
};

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
  private readonly waiting: Point[] = [];
  private readonly resting: Node[] = [];
  private floor = 0;
  private chest: Unit | null = null;
  private isDoorPlaced = false;
  /** The numbers of all that he has come past: what is far away isn't on his map. */
  private readonly chests = new Set<number>();
  private isLeaving = false;
  private readonly loot = new LootWalk();
  /** On his way out he takes what he has won. */
  private isGathering = false;
  /** He has stood at the door for a moment. */
  private isWaiting = false;
  /** At the door he was told what still waits for him, and wants to stay until he has gone from it. */
  private isStaying = false;
  private sinceCheck = 1;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    bags.measure();
    this.redrawOn([GameEvent.ABYSS_FUBEN_STATUS], this.showSceneInfo);
    this.listen(GameEvent.NPC_TASK_ACTIVE_PAYMENT, (id) => id === BoxBagMgr.DOOR_NPC_ID && this.placeDoor());
    this.listen(GameEvent.WONDERLAND_MONSTER_FLY_ENERGY, ({ node }) =>
      this.waiting.push(fromWorld(this.node, seenPlace(node, { x: 0, y: 0 }))),
    );
    this.listen(GameEvent.CANCEL_TRANSFER, this.stay);
    this.quitBtn.setOnClick(this.quit, this);
    this.bagBtn.setOnClick(() => this.openBags(0), this);
    this.openBtn.setOnClick(this.openChest, this);
    this.leaveBtn.setOnClick(this.goToDoor, this);
    this.openBtn.node.active = this.leaveBtn.node.active = false;
  }
  override onEnterScene(): void {
    super.onEnterScene();
    const auto = AutoAttackController.instance;
    auto.startAutoAttack();
    if (hosting.isRunning) auto.autoAttackType = AutoAttackType.AUTO_FULL;
    hosting.checkShowAttachComp();
  }
  override onLeaveScene(): void {
    App.EventManager.emitEvent(GameEvent.MainUI_Show_Node, SKILLS);
    AutoAttackController.instance.stopAutoAttack(false);
    this.chest = null;
    this.chests.clear();
    this.stay();
    hosting.checkShowAttachComp();
    for (const guide of GUIDES) GuideMgr.instance.setClickRecord(guide, 1, false);
    bags.clear();
    // Between two runs nobody could read it.
    if (!hosting.isRunning) bags.openTriggerFuben();
  }

  override showSceneInfo(): void {
    const row = CFG_WonderlandLevel.getOrNull(bags.curChapterId);
    if (!row) return;
    if (row.id !== this.floor) {
      this.card.show(row.type, row.id_name, row.desc_obj as never);
      hosting.checkShowAttachComp();
    }
    this.floor = row.id;
    this.round.updateContent(row.step_value);
    this.placeDoor();
  }

  // Each second, and each frame

  override onUpdate(dt: number): void {
    const [start] = this.waiting;
    if (start) this.fly(this.waiting.shift()!);
    this.sinceCheck += dt;
    if (this.sinceCheck < 1) return;
    this.sinceCheck = 0;
    if (HeroManager.instance.isSteered) {
      this.stay();
      // The player holds the stick, or a way does.
      this.isGathering &&= !!heroNow()?.isNavMove();
    }
    if (this.isGathering && !this.gather()) this.goToDoor();
    if (bags.isOver && !hosting.isRunning) this.standAtDoor();
    this.lookAround();
    const isWon = bags.isOver && bags.isWin;
    if (isWon) App.EventManager.emitEvent(GameEvent.MainUI_Hide_Node, SKILLS);
    this.leaveBtn.node.active = isWon;
  }

  private lookAround(): void {
    const hero = heroNow();
    let closed: Unit | null = null;
    let near: Unit | null = null;
    let isHit = false;
    for (const unit of MapManager.curMap?.monsterList ?? []) {
      if (isChest(unit)) {
        this.chests.add(indexOf(unit));
        const away = hero?.getDistance(unit) ?? 0;
        if (!near || away < hero!.getDistance(near)) near = hero && unit;
        if (hero && !bags.isOpened(indexOf(unit)) && (!closed || away < hero.getDistance(closed))) closed = unit;
      } else isHit ||= isWounded(unit);
    }
    this.searchCom.setData(closed);
    if (isHit) GuideMgr.instance.setGuideRecord(true);
    const reach = Number(CFGGlobalDefine.getByKey('building_distance')) || 0;
    const isNear = !!hero && !!near && hero.getDistance(near) <= reach;
    // Whoever stands at the door with empty chests around him only wants out.
    const isEmpty = isNear && bags.isOpened(indexOf(near!)) && !bags.getBagItems(BagType.TEMP, indexOf(near!)).length;
    this.openBtn.node.active = isNear && !(bags.isOver && isEmpty);
    bags.targetBoxIdx = isNear ? indexOf(near!) : -1;
    bags.setIsShowOpenBox(isNear);
  }

  /** Into the end of the bar. */
  private fly(from: Point): void {
    const ball = this.resting.pop() ?? instantiate(this.energy);
    const to = fromWorld(this.node, seenPlace(this.round.head, { x: 0, y: 0 }));
    if (!ball.parent) this.node.addChild(ball);
    ball.active = true;
    ball.setPosition(from.x, from.y);
    ball.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    tween(ball)
      .to(FLIGHT_SECONDS, { x: to.x, y: to.y }, 'quadInOut')
      .call(() => {
        ball.active = false;
        this.resting.push(ball);
        this.round.playFlash();
      })
      .start();
  }

  // Chests

  private openBags(idx: number): void {
    App.ViewManager.show(ViewId.BOX_BAG_REWARD_VIEW, { type: AbyssWonderland, idx });
  }
  private openChest(): void {
    const hero = heroNow();
    if (!hero || hero.isRunningPro()) return;
    if (this.chest) return App.showTip('正在打开宝箱');
    const chest = MapManager.curMap!.monsterList.filter(isChest).sort(
      (a, b) => hero.getDistance(a) - hero.getDistance(b),
    )[0];
    if (!chest) return App.showTip('距离宝箱过远');
    this.chest = chest;
    const close = (): void => {
      if (this.chest === chest && chest.isValidUnit()) chest.playAnim(UnitAnim.idle, true);
      this.chest = null;
    };
    chest.playAnim('fx', false);
    hero.stopMove(); // on his way to a monster he would leave it behind
    hero.beginPro(CHEST_MS, () => this.scheduleOnce(() => this.showChest(chest, close), CHEST_SEEN), close);
  }
  private async showChest(chest: Unit, close: () => void): Promise<void> {
    if (this.chest !== chest || !chest.isValidUnit()) return;
    const idx = indexOf(chest);
    const isOpened = (): boolean => bags.isOpened(idx);
    if (!isOpened()) await request(() => Abyss100.setBoxFlag(idx), 's_abyss_fuben_status_7', isOpened);
    if (this.chest !== chest) return;
    close();
    if (!isOpened()) return App.showTip('宝箱没有打开，请再靠近一点');
    this.openBags(idx);
    hideGlow(chest);
  }

  // Out

  private placeDoor(): void {
    const door = doorNow();
    const hero = heroNow();
    if (!door || !hero || !bags.isOver || this.isDoorPlaced) return;
    this.isDoorPlaced = true;
    const places = Array.from({ length: 8 }, () =>
      MapHelper.getRandomPassAblePoint(hero.position, DOOR.far, DOOR.near),
    );
    const chests = MapManager.curMap!.monsterList.filter(isChest);
    const isClear = (place: Point): boolean => chests.every(({ position }) => distance(place, position) > DOOR.wide);
    door.placeAt(places.find(isClear) ?? places[0]!);
    door.playAni('begin', false, () => door.playAni('animation', true));
    this.leaveCom.setData(door);
  }
  private isAtDoor(reach: number): boolean {
    const hero = heroNow();
    const door = doorNow();
    return !!hero && !!door && distance(hero.position, door.node) <= reach && !HeroManager.instance.isSteered;
  }

  /** Somebody at a chest isn't leaving, however near the door is: what lies in there would be lost. */
  private get isAtChest(): boolean {
    return !hosting.isRunning && (!!this.chest || App.ViewManager.isOpened(ViewId.BOX_BAG_REWARD_VIEW));
  }
  private standAtDoor(): void {
    if (this.isLeaving || this.isGathering) return;
    if (this.isAtChest || !this.isAtDoor(AT_DOOR)) {
      this.isStaying = false;
      return this.stopWaiting();
    }
    if (this.isWaiting || this.isStaying) return;
    this.isWaiting = true;
    this.scheduleOnce(this.leaveIfStill, STAND_SECONDS);
  }
  private stopWaiting(): void {
    this.isWaiting = false;
    this.unschedule(this.leaveIfStill);
  }
  private readonly leaveIfStill = (): void => {
    this.isWaiting = false;
    if (this.isAtDoor(STILL_AT_DOOR) && !this.gather()) this.leave();
  };
  /** What still lies there would be lost. */
  private gather(): boolean {
    const hero = heroNow();
    this.isGathering = !!hero && this.loot.go(hero);
    return this.isGathering;
  }
  private goToDoor(): void {
    const hero = heroNow();
    const door = doorNow();
    const place = hero && door && !this.isLeaving && MapHelper.findNearPos(door.node, hero.position);
    if (!place) return;
    if (this.gather()) return;
    App.showGuide = false;
    hero.navTo(place, (end) => (end && this.isAtDoor(AT_DOOR) ? this.leave() : this.stay()));
  }
  private leave(): void {
    this.stopWaiting();
    if (this.isLeaving || !bags.isOver) return;
    App.EventManager.emitEvent(GameEvent.START_TRANSFER, 0, this.showResult, this);
    this.isLeaving = true;
  }
  private stay(): void {
    this.stopWaiting();
    this.isLeaving = false;
  }
  private showResult(): void {
    if (this.isAtChest) return App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
    const win = (): void => App.ViewManager.show(ViewId.ABYSS_WIN_VIEW);
    const closed = [...this.chests].filter((idx) => !bags.isOpened(idx)).length;
    const left = bags.getBagItems(BagType.TEMP).filter(({ idx }) => bags.isOpened(idx)).length;
    if (bags.isWin && (!(closed || left) || hosting.isRunning)) win();
    else if (bags.isWin) this.askToLeave(closed, left, win);
    else App.ViewManager.show(ViewId.ABYSS_FAIL_VIEW, { isDead: false });
  }

  /** So many chests are closed, and so many things lie in those that he has opened. */
  private askToLeave(chests: number, things: number, leave: () => void): void {
    App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
    this.isStaying = true;
    const box = new MsgBox();
    box.setTitle('提示', '撤离', '留下');
    const lines = [
      ...(chests ? [markup`还有${chests}个宝箱没有打开`] : []),
      ...(things ? [markup`打开的宝箱里还有${things}件没拿`] : []),
    ];
    box.showVertical(markup`<color=#fb5762>${joinMarkup(lines, '<br/>')}</color><br/>确定撤离？`);
    box.setOKCallBack(leave, this);
    GlobalFunc.showMsgBox(box);
  }

  private quit(): void {
    if (GameController.instance.checkSecretRealmAutoExcute(true) || bags.isEnd) return;
    if (bags.isOver) this.showResult();
    else askToGiveUp(AbyssWonderland, () => this.giveUp());
  }
  private giveUp(): void {
    if (bags.isEnd || !this.isValid) return;
    bags.isEnd = true;
    App.ViewManager.show(ViewId.ABYSS_FAIL_VIEW, { isDead: false, isCut: true } as never);
  }
}

function isWounded({ data }: Unit): boolean {
  if (!(data instanceof VoMonster) || data.cfgMonster?.race !== enActor) return false;
  const { hp, maxHp } = data.acModel;
  return hp > 0 && hp !== maxHp;
}
