/*
 * Runs the main screen during a rift: wave counter, countdown, boss bar and the button to leave.
 * showSceneInfo fills everything from the model, and progress events then renew the wave and start
 * the clock if it does not run yet. onUpdate polls the model for the last seconds and for the end
 * of the fight. Monsters reach onAddUnit both from the event and from the scene's present list, so
 * a boss who came earlier gets his bar too.
 */
import { App } from '../../../../App';
import { CFG_Teamdungeon, CFG_TeamdungeonBase } from '../../../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { land } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { MapManager } from '../../../map/MapManager';
import { Team20 } from '../../../net/protocol/Team20';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import type { LastSeconds } from '../../commonComp/fights/LastSeconds';
import { ask } from '../../msgBox/model/ask';
import { SpacetimeRiftMgr, SpacetimeStep } from '../model/SpacetimeRiftMgr';
import { SpaceBossHpBar } from './SpaceBossHpBar';

const rift = SpacetimeRiftMgr.instance;
const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'darkBg', active: true },
];
const CHECK_SECONDS = 0.3;

/** The main screen in the rift: the wave, the clock, and the boss once he is there. */
export class SpacetimeFightCom extends BaseCom {
  barPrefab!: Prefab;
  barPlace!: Node;
  nameLab!: Label;
  waveLab!: Label;
  ruleLab!: RichTextEx;
  time!: CustomTimeLab;
  clock!: Node;
  quitBtn!: UIButton;
  last!: LastSeconds;
  /**
   * At most one bar is held; a new boss replaces it.
   */
  private bar: SpaceBossHpBar | null = null;
  /**
   * Seconds until the next check in onUpdate. Starting at 0, it lets the first frame check at
   * once.
   */
  private spaceTime = 0;
  /** Its end is known, and the clock runs. */
  private isTimed = false;
  /** Whether to leave: after the fight that is no question any more. */
  private question: AbortController | null = null;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    this.clock.active = false;
    this.listen(GameEvent.SPACETIME_FUBEN, this.onProgress);
    this.listen(GameEvent.ADD_UNIT, this.onAddUnit);
    this.quitBtn.setOnClick(this.askToQuit, this);
  }

  override onLeaveScene(): void {
    super.onLeaveScene();
    // A question still open must not outlive the scene, or a late yes would send a leave message
    // from elsewhere.
    this.question?.abort();
  }

  override showSceneInfo(): void {
    this.ruleLab.string = markup`${CFG_TeamdungeonBase.getOrign()?.rule_desc ?? ''}`;
    this.nameLab.string = `时空裂缝${CFG_Teamdungeon.getOrNull(rift.getPlayingLevelId())?.id_name ?? ''}`;
    this.showWave();
    this.startClock();
    // Monsters that are already on the map are passed through the same filter as those that are
    // added later.
    for (const unit of MapManager.curMap?.monsterList ?? []) this.onAddUnit(unit);
  }

  private showWave(): void {
    const waves = CFG_Teamdungeon.getOrNull(rift.getPlayingLevelId())?.monster_step_num.length ?? 0;
    const text = `${rift.getFubenData()?.idx ?? 0}/${waves}波`;
    // The first text appears without a bounce; a change such as 1/5 to 2/5 gets one.
    if (this.waveLab.string && text !== this.waveLab.string) land(this.waveLab.node);
    this.waveLab.string = text;
  }

  /** Once: the page may be there before the server has said how long it lasts. */
  private startClock(): void {
    const progress = rift.getFubenData();
    // Outside the fight this is 0, so the clock does not start. With 125.7 seconds left it is 125,
    // and the timer gets 125000 milliseconds.
    const seconds = progress?.step === SpacetimeStep.Fight ? Math.floor(progress.time - App.TimeManager.serverTime) : 0;
    // Without a usable time isTimed stays false, and the next progress event tries again.
    if (this.isTimed || seconds <= 0) return;
    this.isTimed = this.clock.active = true;
    this.time.startMs(seconds * 1000);
  }

  private onProgress(): void {
    const progress = rift.getFubenData();
    if (!progress) return;
    this.showWave();
    this.startClock();
    // Once the fight is over the open question is withdrawn, as the class no longer needs an
    // answer to it.
    if (progress.step !== SpacetimeStep.Fight) this.question?.abort();
    // Only a lost run opens a window from here.
    if (progress.step === SpacetimeStep.Over && !progress.win) App.ViewManager.show(ViewId.SPACETIME_FAIL_VIEW);
  }

  override onUpdate(dt: number): void {
    // Counts down by the frame time, so the model is read about every 0.3 seconds instead of at
    // each frame.
    this.spaceTime -= dt;
    if (this.spaceTime > 0) return;
    this.spaceTime = CHECK_SECONDS;
    const progress = rift.getFubenData();
    if (!progress) return;
    // After the fight the timer is stopped at each check, and the last seconds are no longer fed.
    if (progress.step !== SpacetimeStep.Fight) return this.time.timer?.stop();
    this.last.show(Math.floor(progress.time - App.TimeManager.serverTime));
  }

  private onAddUnit(unit: Unit): void {
    const { data } = unit;
    // The instanceof test must stand before isBoss, which is read from VoMonster. Dead units are
    // passed over, so a fallen boss in the list gets no bar.
    if (unit.isDie() || data.unitType !== UnitType.Monster || !(data instanceof VoMonster && data.isBoss)) return;
    // The old bar goes first; the same boss can arrive by the list and by the event, and two bars
    // would lie on top of each other.
    this.bar?.node.destroy();
    const node = instantiate(this.barPrefab);
    this.bar = node.getComponent(SpaceBossHpBar);
    this.barPlace.addChild(node);
    this.bar?.setTarget(unit);
  }

  private async askToQuit(): Promise<void> {
    // The controller is kept in the field so that onProgress and onLeaveScene can withdraw the
    // question while this method waits.
    const { signal } = (this.question = new AbortController());
    const isSure = await ask({ text: markup`确认退出时空裂缝副本？`, signal });
    if (isSure) Team20.sendSpaceTimeLeave();
  }
}
