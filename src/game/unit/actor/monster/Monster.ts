/*
 * Gives a server-moved unit its info bar, and lets chests and things to gather show whether they
 * are still closed. The idle logic chooses clip and glow by race, and asks the box or server boss
 * manager how far a chest has got. The glow is paramNode, which hangs in a layer of the map
 * instead of under the unit, so its place, visibility and end are handled here. Death hides it and
 * emits the events; removal destroys it.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { UnitAnim, UnitType } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { Node } from '../../../../engine/node/Node';
import { neighbours } from '../../../../neighbours';
import { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { Bundles } from '../../../utils/Bundles';
import { UnitState } from '../../base/UnitState';
import { fight } from '../../fight/fight';
import { MonsterType, PlayerCamp } from '../../PlayerType';
import type { VoMonster } from '../../VoMonster';
import { RemoteActor } from '../base/RemoteActor';

const { enStaticObject, enGatherMonster } = gameProto.enum_def.EntityType;
const BARS: Partial<Record<MonsterType, string>> = {
  [MonsterType.BOSS]: 'BossInfoCom',
  [MonsterType.Elite]: 'EliteInfoCom',
};
const GLOW = 'ui/abyss2/ani/baoxiang_glow';
const GLOW_HEIGHT = 66;

/** An enemy, or something to open or gather: the server moves it. */
export class Monster extends RemoteActor<VoMonster> {
  override unitType = UnitType.Monster;

  protected override onLoad(): void {
    this.checkShowBuffMapEff();
  }
  /** It may have appeared with buffs that light the ground around it. */
  private checkShowBuffMapEff(): void {
    for (const buff of this.data.buffs) if (buff.buffCfg?.mapEffect) fight.effects.showBuffMapEffect(this, buff, true);
  }

  protected override createInfo(): void {
    const { data } = this;
    // A subtype that has no entry in BARS gets the plain enemy bar.
    void this.makeInfo(BARS[data.subType as MonsterType] ?? 'EnemyInfoCom', this.getBodyHeight(), (info) => {
      info.setLv(data.level);
      info.setName(data.playerName);
      if (data.isBoss) info.setHpBarImg(`bar_zjm_bossxuetiao_${data.camp === PlayerCamp.Own ? '004' : '002'}`);
    });
  }

  override onIdleLogic(): void {
    this.resetIdleAni();
  }
  protected override onApplyRewardLogic(): void {
    this.updateInfoComCountDown();
  }

  // Chests, and things to gather

  private get race(): number {
    return this.data.cfgMonster?.race ?? 0;
  }
  /** It gives rewards by the clock, to whoever stands there. */
  private get givesByClock(): boolean {
    return this.race === enStaticObject && !!this.data.cfgMonster?.flags?.GatherLimit;
  }

  /** What it shows while nobody touches it. Enemies just stand there. */
  private resetIdleAni(): void {
    const { race } = this;
    // Something to gather counts as closed each time it idles, so it glows until onDead hides the
    // light.
    if (race === enGatherMonster) return this.setSecretBoxIsOpen(false);
    if (race !== enStaticObject) return;
    const isOpen = neighbours.BoxBagMgr.isOpened(this.data.getAttr(Prop.MONSTER_Idx));
    this.setSecretBoxIsOpen(isOpen);
    this.updateInfoComCountDown();
    // Chests that don't go by the clock are done here: their clip follows from isOpen alone.
    if (!this.givesByClock) return this.rest(isOpen ? UnitAnim.idle2 : UnitAnim.idle);
    const clip = neighbours.OpenServerBossMgr.getCurGatherLimitMonsterAnimation();
    this.rest(clip);
    // applyReward lasts until idle2 completes and onAnimationComplete sets idle again. Without
    // that clip in the skeleton nothing would end the state, so it isn't entered.
    if (clip === UnitAnim.idle2 && this.ske?.has(clip)) this.state = UnitState.applyReward;
  }
  private rest(clip: UnitAnim): void {
    // The check keeps a clip that is already showing from starting over whenever the idle logic
    // runs. The flag is false just for idle2, the clip whose completion is waited for.
    if (this.currentClipName !== clip) this.playAnim(clip, clip !== UnitAnim.idle2);
  }
  protected override onAnimationComplete(clip: string): void {
    super.onAnimationComplete(clip);
    // The state is checked as well, so that one taken on in the meantime, such as death, isn't
    // overwritten with idle.
    if (clip === UnitAnim.idle2 && this.state === UnitState.applyReward) this.state = UnitState.idle;
  }

  /** What is still closed glows. The light lies on the ground, under everybody. */
  setSecretBoxIsOpen(isOpen: boolean): void {
    const { paramNode } = this;
    const layer = this.context?.SkillBottomLayer;
    if (!paramNode?.isValid || !layer) return;
    // The first call moves the node into the layer and gives it its picture. Later calls find it
    // there and add no second sprite.
    if (paramNode.parent !== layer) {
      layer.addChild(paramNode);
      paramNode.addComponent(ResSprite).setSpriteFrame(GLOW);
    }
    // In the layer the light no longer follows the unit, so each call places it anew.
    paramNode.setPosition(this.node.x, this.node.y + GLOW_HEIGHT);
    paramNode.active = !isOpen;
  }

  /** Whole seconds to the next reward. */
  private updateInfoComCountDown(): void {
    if (!this.givesByClock) return;
    const left = neighbours.OpenServerBossMgr.nextRewardShowTimeMs - App.TimeManager.serverTimeMs;
    // Rounded to the nearest second: 2600 ms left shows 3, and 400 ms shows 0. Once the time is
    // reached the label is emptied.
    this.infoCom?.setCountDownLab(left > 0 ? `${Math.round(left / 1000)}` : '');
  }

  // Its end, and its growth

  override onDead(): void {
    super.onDead();
    // This runs for enemies too, so a paramNode of theirs also moves to the layer here, hidden.
    this.setSecretBoxIsOpen(true);
    if (MapManager.curMap?.rules.gathersEnergy && !this.data.isBoss)
      App.EventManager.emitEvent(GameEvent.WONDERLAND_MONSTER_FLY_ENERGY, this);
    App.EventManager.emitEvent(GameEvent.MONSTER_DIE);
  }
  override removeSelf(): void {
    super.removeSelf();
    // Once in the layer, the glow is no child of this unit and wouldn't go with it.
    if (this.paramNode?.isValid) this.paramNode.destroy();
  }

  override playLevelUpSpine(): void {
    if (this.race === enStaticObject) return;
    // The holder is found by its name at later level-ups, so it's added just once.
    const behind = this.node.getChildByName('LevelUp_0') ?? this.node.addChild(new Node('LevelUp_0'), 0);
    void this.playLevelUpAniOnNode(`${Bundles.MON_LV_UP}sr_ani/sr_ani_7`, behind);
  }
}
