import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_Fuben } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Sprite } from '../../../engine/components/Sprite';
import type { Node } from '../../../engine/node/Node';
import { fromWorld, toWorld } from '../../../engine/node/space';
import { tween } from '../../../engine/tween/Tween';
import { BaseLoadResComponent } from '../../../framework/assets/BaseLoadResComponent';
import { MapManager } from '../../map/MapManager';
import type { Buff } from '../Buff';
import type { Unit } from '../base/Unit';
import { VoMonster } from '../VoMonster';

/** A row of icons. */
interface BuffIcons {
  readonly node: Node;
  updateBuffList(buffs: readonly Buff[], tapped?: boolean, handle?: string, limit?: number | null): void;
}

const { enStaticObject, enGatherMonster, enPowderBucket } = gameProto.enum_def.EntityType;
const CATCH_UP_SECONDS = 0.2;
const MOST_BUFFS = 8;

/** How much the player wants to see over heads. */
enum Detail {
  BARS,
  NAMES,
  ALL,
}

/**
 * Name, level and bars over a unit. Pictures and texts lie on layers of the map, above all units, and follow their unit
 * each frame: a crowd then costs two draw calls instead of two for each head.
 */
export class InfoCom extends BaseLoadResComponent {
  unit!: Unit;

  imgNode!: Node;
  labelNode!: Node;
  nameLab!: Label;
  levelLab!: Label;
  hpBar!: ProgressBar;
  hpFill!: Sprite;
  /** Shows for a moment what was just lost. */
  hpBarSlow!: ProgressBar;
  shieldBar!: ProgressBar;
  // Of players
  guildName: Label | null = null;
  teamName: Label | null = null;
  manaBar: ProgressBar | null = null;
  buffIconList: BuffIcons | null = null;
  // Of things to gather
  countLab: Label | null = null;

  private hp = 0;
  private hpMax = 0;
  private shield = 0;
  /** Of the present dungeon, for its monsters. */
  private rule: { readonly fullHpBar?: number } | null = null;
  private readonly refresh = (): void => this.onChangeShow();

  /** Called once, when it hangs on its unit. */
  initNodes(): void {
    const map = MapManager.curMap;
    if (!this.unit || !map) return;
    map.infoImgLayer.addChild(this.imgNode);
    map.infoLabLayer.addChild(this.labelNode);
    App.EventManager.addEventListener(GameEvent.GAME_SET_SHOW_INFO, this.refresh, this);
    App.EventManager.addEventListener(GameEvent.GAME_SETTING_FINISH, this.refresh, this);
    this.onChangeShow();
    this.updatePos();
  }

  // What is shown

  onChangeShow(): void {
    const detail = App.UserController.userInfo.playerInfoShow;
    const monster = this.unit.data instanceof VoMonster ? this.unit.data : null;
    let [name, level, bar] = [detail >= Detail.NAMES, detail >= Detail.NAMES && !this.unit.isPet(), !this.unit.isPet()];
    const race = monster?.cfgMonster?.race;
    if (race === enStaticObject || race === enGatherMonster) [name, level, bar] = [true, false, false];
    else if (race === enPowderBucket) [name, level] = [false, false];
    else if (monster && !App.showInfo) {
      const shown = CFG_Fuben.getOrNull(MapManager.curMap?.fbId ?? 0)?.show_obj;
      this.rule = shown ?? null;
      if (shown) [name, level] = [(shown.name ?? 0) > 0, (shown.lv ?? 0) > 0];
    }
    this.nameLab.node.active = name;
    this.levelLab.node.active = level;
    for (const label of [this.guildName, this.teamName]) if (label) label.node.active = name;
    if (this.buffIconList) this.buffIconList.node.active = name;
    this.showBar(bar);
  }

  private showBar(shown: boolean): void {
    const isUntouched = this.hp >= this.hpMax && !App.showInfo;
    const track = this.hpBar.node.parent!;
    track.active = shown && !(this.rule && !((this.rule.fullHpBar ?? 0) > 0) && isUntouched);
  }

  // Values

  getHp(): number {
    return this.hp;
  }
  getHpMax(): number {
    return this.hpMax;
  }
  getShield(): number {
    return this.shield;
  }

  setHp(hp: number, max: number, animated = true): void {
    this.hp = hp;
    this.hpMax = max;
    this.hpBar.value = hp / max;
    const value = this.hpBar.value;
    if (animated) tween(this.hpBarSlow).to(CATCH_UP_SECONDS, { value }).start();
    else this.hpBarSlow.value = value;
    if (this.rule) this.showBar(true);
  }
  setShield(shield: number, max: number): void {
    this.shield = shield;
    this.shieldBar.node.active = shield > 0;
    this.shieldBar.value = shield / (max || this.hpMax);
  }
  setMp(mana: number, max: number): void {
    if (this.manaBar) this.manaBar.value = mana / max;
  }
  setLv(level: number): void {
    this.levelLab.string = String(level);
  }
  /** Names come from other players: they go into plain labels only. */
  setName(name: string): void {
    this.nameLab.string = name;
  }
  setNameColor(color: number): void {
    this.nameLab.node.color = color;
  }
  setHpBarImg(frame: string): void {
    this.hpFill.picture = frame;
  }
  updateGuildInfo(name = ''): void {
    if (this.guildName) this.guildName.string = name;
  }
  updateTeamName(name = ''): void {
    if (this.teamName) this.teamName.string = name;
  }
  updateBuffIconList(buffs: readonly Buff[]): void {
    if (!this.unit.isDie() && this.unit.isHero()) this.buffIconList?.updateBuffList(buffs, false, '', MOST_BUFFS);
  }
  setCountDownLab(text?: string): void {
    if (!this.countLab) return;
    this.countLab.node.active = !!text;
    this.countLab.string = text ?? '';
  }
  setOpacity(opacity: number): void {
    this.node.opacity = this.imgNode.opacity = this.labelNode.opacity = opacity;
  }

  // Place

  protected override lateUpdate(): void {
    this.updatePos();
  }
  updatePos(): void {
    const { unit } = this;
    if (!unit?.isValidUnit()) return;
    const rider = unit.data.isRide ? unit.ske?.node : null;
    const { x, y } = rider ? fromWorld(unit.node.parent!, toWorld(rider, { x: 0, y: 0 })) : unit.node;
    const top = y + this.node.y;
    this.imgNode.setPosition(x, top);
    this.labelNode.setPosition(x, top);
  }

  /** Also takes down what lies on the map's layers. A second call does nothing. */
  destruct(): void {
    App.EventManager.removeEventListener(GameEvent.GAME_SET_SHOW_INFO, this.refresh, this);
    App.EventManager.removeEventListener(GameEvent.GAME_SETTING_FINISH, this.refresh, this);
    for (const node of [this.imgNode, this.labelNode]) if (node.isValid) node.destroy();
  }
  protected override onDestroy(): void {
    this.destruct();
    super.onDestroy();
  }
}
