/*
 * Runs the main screen's part for the abyss. Server messages change BoxBagMgr and raise events, on
 * which showSceneInfo draws wave, state text, clock and buttons anew from the manager and from the
 * monsters on the map. Clicks go the other way: they walk the hero to chest or door, ask for the
 * award, open the bag or end the run. The manager is shared and outlives this component, so it's
 * cleared when the scene is left.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssBase } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim, UnitType } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_AbyssLevelEx } from '../../../../config/newCfg/abyss/CFG_AbyssLevelEx';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { CameraController } from '../../../camera/CameraController';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import { TopPlace, TopPlaces } from '../../../component/base/TopPlaces';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { land } from '../../../component/pictures/blow';
import { MapManager } from '../../../map/MapManager';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import type { TrackTargetCom } from '../../commonComp/fights/TrackTargetCom';
import type { RunCard } from '../../commonComp/runs/RunCard';
import type { WaveTrack } from '../../commonComp/runs/WaveTrack';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { isChest } from '../model/chests';
import { goAndWait } from '../model/goAndWait';

const { AbyssNormal } = gameProto.AbyssFbType;
const { enStaticObject } = gameProto.enum_def.EntityType;
const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
];
/** Seconds until the bag opens over the chest. */
const SEE_CHEST = 0.5;
/** Seconds for which the light that falls hides it. */
const BELOW_LIGHT = 0.3;
const SKILLS = ['skillCom'];
const run = BoxBagMgr.instance;

/**
 * Looked up anew at each call, as units come and go. Undefined without a map or without a static
 * object on it.
 */
const chest = (): Unit | undefined => MapManager.curMap?.getMonsterByRace(enStaticObject)[0];
const closeChest = (): unknown => chest()?.playAnim(UnitAnim.idle, true);

/** The main screen in the abyss: which wave it is, how long the lamp lasts, and what to do next. */
export class AbyssCom extends BaseCom {
  /** The waves. They give way to the health of whom the player has chosen. */
  track!: Node;
  waves!: WaveTrack;
  stateLab!: Label;
  time!: CustomTimeLab;
  card!: RunCard;
  quitBtn!: UIButton;
  bagBtn!: UIButton;
  searchBtn!: UIButton;
  leaveBtn!: UIButton;
  /** Point to what is out of sight. */
  searchCom!: TrackTargetCom;
  leaveCom!: TrackTargetCom;
  /**
   * The level whose card was shown last. It starts at 0, so the first level gets its card too.
   */
  private chapter = 0;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    // Units are listened to as well as the server's status, because the state text counts living
    // monsters, and that number changes between two messages.
    this.redrawOn(
      [GameEvent.ABYSS_FUBEN_STATUS, GameEvent.ADD_UNIT, GameEvent.ENTITY_DISAPPEAR, GameEvent.MONSTER_DIE],
      this.showSceneInfo,
    );
    this.listen(GameEvent.ADD_UNIT, (unit) => isChest(unit) && this.showChest(unit));
    this.listen(GameEvent.NPC_TASK_ACTIVE_PAYMENT, (id) => id === BoxBagMgr.DOOR_NPC_ID && this.showDoor());
    this.listen(GameEvent.TOP_PLACES_CHANGE, this.giveWay);
    // The event tells only of changes, and the place may be taken already when this screen opens.
    this.giveWay();
    this.time.node.on('complete', () => run.tellLoss(), this);
    // Once the run is over its result is shown; before that, quitting is handled like the clock
    // running out.
    this.quitBtn.setOnClick(() => (run.isOver ? run.showResult() : run.tellLoss()), this);
    this.bagBtn.setOnClick(this.openBag, this);
    this.searchBtn.setOnClick(this.search, this);
    this.leaveBtn.setOnClick(this.leave, this);
    // Both stay hidden until showSceneInfo finds a finished round or a finished run.
    this.searchBtn.node.active = this.leaveBtn.node.active = false;
  }
  override get isPaused(): boolean {
    return run.isOver || run.isRoundFinish;
  }
  override onLeaveScene(): void {
    // showSceneInfo hides the skills when a run is over. Without this they would stay hidden after
    // the abyss.
    App.EventManager.emitEvent(GameEvent.MainUI_Show_Node, SKILLS);
    run.clear();
  }

  private giveWay(): void {
    this.track.active = !TopPlaces.instance.boxAt(TopPlace.Target);
  }

  // What goes on

  override showSceneInfo(): void {
    const row = CFG_AbyssLevelEx.getOrNull(run.curChapterId);
    if (!row) return;
    const { curRound, isOver, isRoundFinish } = run;
    // The card appears for a new level only, not at each redraw, so this must be compared before
    // the next line stores the id.
    if (row.id !== this.chapter) this.card.show(row.type, row.id_name, row.desc_obj);
    this.chapter = row.id;
    this.waves.show(curRound, row.monster_num.length);
    this.showState(this.stateOf(row));
    this.showTime();
    // Whoever may leave can still look at the chest.
    if (isOver) this.leaveBtn.node.active = true;
    else this.searchBtn.node.active = isRoundFinish;
    App.EventManager.emitEvent(isOver ? GameEvent.MainUI_Hide_Node : GameEvent.MainUI_Show_Node, SKILLS);
  }

  private showState(state: string): void {
    // Redraws are frequent. Without this check the text would play its landing again although it
    // says the same.
    if (state === this.stateLab.string) return;
    this.stateLab.string = state;
    land(this.stateLab.node);
  }
  private stateOf(row: CFG_AbyssLevelEx): string {
    if (run.isOver) return '前往撤离';
    if (run.isRoundFinish) return '开启宝箱';
    const { refreshMonCnt, curRound } = run;
    const living = this.countLiving();
    if (!refreshMonCnt || !living) return '等待中';
    // What is still to be killed: the wave's total less the dead, who are those that have appeared
    // but don't live. With 10 in the wave, 6 appeared and 4 living, 2 are dead and 8 remain. If
    // the map shows more living ones than the server has counted so far, the dead count as 0
    // rather than less.
    return `【击杀${row.getMonsterCount(curRound) - Math.max(0, refreshMonCnt - living)}只怪】`;
  }
  private countLiving(): number {
    const others = CFG_AbyssBase.getConstants().collect_monster.map(({ id }) => id);
    const monsters = MapManager.curMap?.getEntityListByType(UnitType.Monster) ?? [];
    // Static objects such as the chest and the monsters listed in collect_monster are no foes;
    // counted, they would keep the wave from looking finished.
    const isFoe = ({ cfgMonster, acModel, idExcel }: VoMonster): boolean =>
      acModel.hp > 0 && cfgMonster?.race !== enStaticObject && !others.includes(idExcel);
    return monsters.filter((data) => data instanceof VoMonster && isFoe(data)).length;
  }

  private showTime(): void {
    this.time.node.active = !run.isOver && run.enterTick > 0;
    // Time may have run out already when a redraw comes, and then the clock isn't started again.
    if (run.isOutOfTime) run.tellLoss();
    else if (run.isOver) this.time.stop();
    else this.time.startMs(run.timeLeftInFuben);
  }

  private showChest(unit: Unit): void {
    this.searchCom.setData(unit);
    this.scheduleOnce(() => {
      // The unit can vanish during the delay, so it's checked again before its node is touched.
      if (!unit.isValidUnit()) return;
      unit.node.active = true;
      unit.playAnim(UnitAnim.idle, true);
      CameraController.instance?.shake(1);
    }, BELOW_LIGHT);
  }
  private showDoor(): void {
    this.leaveCom.setData(run.door);
  }

  // What the player does

  private search(): void {
    // The callbacks ask for the chest again when they run, so one that has gone by then is simply
    // skipped.
    goAndWait(chest()?.position, this.showLoot, closeChest, () => chest()?.playAnim(UnitAnim.idle2, false));
  }
  /**
   * An arrow function, as it's handed over without its object; so is openBag below.
   */
  private readonly showLoot = (): void => {
    // The award is requested only while the server offers it. The bag opens either way, so the
    // chest can be looked into again.
    if (run.canGetAward) Abyss100.getLevelAward();
    this.scheduleOnce(this.openBag, SEE_CHEST);
  };
  private readonly openBag = (): void => {
    App.ViewManager.show(ViewId.BOX_BAG_REWARD_VIEW, { type: AbyssNormal });
  };
  private leave(): void {
    if (run.isOver) goAndWait(run.door?.node, () => run.showResult());
  }
}
