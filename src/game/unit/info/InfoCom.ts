import { gameProto } from '#proto';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { CFG_Fuben } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import type { Graphics } from '../../../engine/components/Graphics';
import { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import { Node } from '../../../engine/node/Node';
import { fromWorld, toWorld } from '../../../engine/node/space';
import { tween } from '../../../engine/tween/Tween';
import { legibleScale } from '../../camera/legibleScale';
import { MapManager } from '../../map/MapManager';
import { MapRoadUtils } from '../../map/road/MapRoadUtils';
import { Bundles } from '../../utils/Bundles';
import type { Buff } from '../Buff';
import type { Unit } from '../base/Unit';
import { VoMonster } from '../VoMonster';
import { HeadExtras } from './HeadExtras';

/** A row of icons. */
interface BuffIcons {
  readonly node: Node;
  updateBuffList(buffs: readonly Buff[], tapped?: boolean, handle?: string, limit?: number | null): void;
}

const { enStaticObject, enGatherMonster, enPowderBucket } = gameProto.enum_def.EntityType;
const CATCH_UP_SECONDS = 0.2;
const MOST_BUFFS = 8;

const TRACK = 0x17181d;
const LOST = 0xffd98a;
const SHIELD = 0xe8f3ff;
const MANA = 0x4a9bff;
const ABOVE = 12;
const GAP = 6;
const EDGE = 2;
const THIN = 3;
/** What lies higher is a line over the bars. */
const LINES = 20;
const EMBLEM_PLACE = 100;
const EMBLEM_ROOM = 22;
/** Of a level, before larger letters. */
const LEVEL_WIDTH = 20;
/** The ground of a level: how far it reaches beyond the digits, and how high it is. */
const [GROUND_EDGE, GROUND_HEIGHT] = [4, 18];

/** Pixels that a name may lie beside its unit. Whoever strolls needn't take it along in each frame. */
const LOOSE = 2;

const share = (value: number, max: number): number => (max > 0 ? Math.min(1, Math.max(0, value / max)) : 0);

/** What is shown over a unit. */
interface Seen {
  readonly name: boolean;
  readonly level: boolean;
  readonly bar: 'always' | 'hurt' | 'never';
  readonly numbers: boolean;
}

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
export class InfoCom extends HeadExtras {
  unit!: Unit;

  imgNode!: Node;
  labelNode!: Node;
  nameLab!: Label;
  levelLab!: Label;
  /** All bars are one drawing: a crowd has hundreds. */
  bars!: Graphics;
  width = 78;
  height = 10;
  color = 0xe5484d;
  /** Of bosses: a picture instead of a drawn bar. */
  hpBar: Sprite | null = null;
  // Of players
  guildName: Label | null = null;
  teamName: Label | null = null;
  hasMana = false;
  buffIconList: BuffIcons | null = null;
  // Of things to gather
  countLab: Label | null = null;

  /**
   * What the bars mean, for testers and where a dungeon tells it of its monsters; in debug builds always the unit's place.
   * Made when it is first wanted.
   */
  private numbers: Label | null = null;
  private hasBarNumbers = false;

  /** How much larger its letters are than in the prefab. */
  private letters = 1;

  private hp = 0;
  private hpMax = 0;
  private mana = 0;
  private manaMax = 0;
  private shield = 0;
  private trailShare = 1;
  private shieldShare = 0;
  private manaShare = 0;
  private bar: Seen['bar'] = 'always';
  private isBarSeen = true;

  /** Called once, when it hangs on its unit. */
  initNodes(): void {
    const map = MapManager.curMap;
    if (!this.unit || !map) return;
    map.infoImgLayer.addChild(this.imgNode);
    map.infoLabLayer.addChild(this.labelNode);
    this.hangExtras(this.unit.hangingNode);
    this.listen(GameEvent.GAME_SET_SHOW_INFO, this.onChangeShow);
    this.listen(GameEvent.GAME_SETTING_FINISH, this.onChangeShow);
    this.onChangeShow();
    this.updatePos();
  }

  // What is shown

  /** What lies on the map's layers comes and goes with it. */
  protected override onEnable(): void {
    this.labelNode.active = true;
    if (this.unit) this.onChangeShow();
  }
  protected override onDisable(): void {
    this.labelNode.active = this.imgNode.active = false;
  }

  onChangeShow(): void {
    const detail = App.UserController.userInfo.playerInfoShow;
    const { name, level, bar, numbers } = this.look(detail);
    this.bar = bar;
    this.nameLab.node.active = name;
    this.levelLab.node.active = level;
    for (const label of [this.guildName, this.teamName]) if (label) label.node.active = name && !!label.string;
    if (this.buffIconList) this.buffIconList.node.active = name;
    this.showExtras({ title: detail >= Detail.ALL, emblem: detail >= Detail.NAMES });
    this.showNumbers(numbers);
    this.showBar();
  }
  private look(detail: Detail): Seen {
    const { unit } = this;
    const name = detail >= Detail.NAMES;
    const numbers = App.showInfo;
    const monster = unit.data instanceof VoMonster ? unit.data : null;
    const race = monster?.cfgMonster?.race;
    if (unit.isPet()) return { name, level: false, bar: 'never', numbers };
    if (race === enStaticObject || race === enGatherMonster) return { name: true, level: false, bar: 'never', numbers };
    if (race === enPowderBucket) return { name: false, level: false, bar: 'always', numbers };
    // Of the present dungeon, for its monsters. Testers see more.
    const rule = monster && !App.showInfo && CFG_Fuben.getOrNull(MapManager.curMap?.fbId ?? 0)?.show_obj;
    if (!rule) return { name, level: name, bar: 'always', numbers };
    const [names, levels, hpLab, full] = [rule.name, rule.lv, rule.hpLab, rule.fullHpBar].map((value = 0) => value > 0);
    return { name: names, level: levels, bar: full ? 'always' : 'hurt', numbers: hpLab };
  }

  private showNumbers(ofBars: boolean): void {
    this.hasBarNumbers = ofBars;
    const shown = ofBars || AppConfig.isDebug;
    if (shown && !this.numbers) {
      this.numbers = this.labelNode.addChild(new Node('numbers')).addComponent(Label);
      this.numbers.style = this.levelLab.style;
      this.numbers.align = 'center';
      this.numbers.node.setAnchor(0.5, 1);
      this.numbers.node.scale = this.letters;
    }
    if (this.numbers) this.numbers.node.active = shown;
  }
  private writeNumbers(numbers: Label): void {
    const lines = this.hasBarNumbers ? [`${this.hp}/${this.hpMax}`] : [];
    if (this.hasBarNumbers && this.hasMana) lines.push(`${this.mana}/${this.manaMax}`);
    if (AppConfig.isDebug) {
      const { x, y } = this.unit.node;
      const roads = MapRoadUtils.instance;
      const cell = roads.getWorldPointByPixel(x, y);
      const grid = roads.getGridPointByWorldPoint(cell.x, cell.y);
      lines.push(`G:(${grid.x},${grid.y}), W:(${Math.floor(x)},${Math.floor(y)})`);
    }
    numbers.string = lines.join('\n');
  }

  private showBar(): void {
    this.isBarSeen = this.bar === 'always' || (this.bar === 'hurt' && this.hp < this.hpMax);
    this.imgNode.active = this.isBarSeen || this.levelLab.node.active;
    if (this.hpBar) this.hpBar.node.active = this.isBarSeen;
    this.placeAround();
  }
  /** The level before the bar; while that isn't seen, before the name. The emblem behind the name, however long that is. */
  private placeAround(): void {
    const { levelLab, nameLab, emblemCom } = this;
    const nameEnd = (nameLab.node.width * this.letters) / 2;
    if (this.isBarSeen) levelLab.node.setPosition(-this.width / 2 - GAP, ABOVE);
    else levelLab.node.setPosition(-nameEnd - GAP, nameLab.node.y);
    if (emblemCom) emblemCom.node.x = Math.max(EMBLEM_PLACE, nameEnd + EMBLEM_ROOM);
    this.paintBars();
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
    const value = share(hp, max);
    if (animated) tween<InfoCom>(this).to(CATCH_UP_SECONDS, { trail: value }).start();
    else this.trail = value;
    if (this.bar === 'hurt') this.showBar();
    else this.paintBars();
  }
  setShield(shield: number, max: number): void {
    this.shield = shield;
    this.shieldShare = share(shield, max || this.hpMax);
    this.paintBars();
  }
  setMp(mana: number, max: number): void {
    this.mana = mana;
    this.manaMax = max;
    this.manaShare = share(mana, max);
    this.paintBars();
  }

  /** Shows for a moment what was just lost. */
  get trail(): number {
    return this.trailShare;
  }
  set trail(value: number) {
    this.trailShare = value;
    this.paintBars();
  }

  private paintBars(): void {
    const { bars, width, height } = this;
    const [start, low] = [-width / 2, ABOVE - height / 2];
    const fill = (y: number, high: number, part: number, color: number): void => {
      if (part > 0) bars.rectangle(start + EDGE, y, (width - 2 * EDGE) * part, high, color);
    };
    bars.clear();
    this.paintGround();
    if (!this.isBarSeen) return;
    bars.rectangle(start, low, width, height, TRACK);
    const left = share(this.hp, this.hpMax);
    if (this.trailShare > left) fill(low + EDGE, height - 2 * EDGE, this.trailShare, LOST);
    if (this.hpBar) this.showHp(this.hpBar, left);
    else fill(low + EDGE, height - 2 * EDGE, left, this.color);
    fill(low + height - EDGE - THIN, THIN, this.shieldShare, SHIELD);
    if (!this.hasMana) return;
    bars.rectangle(start, low - THIN - EDGE, width, THIN + EDGE, TRACK);
    fill(low - THIN, THIN, this.manaShare, MANA);
  }

  /** Under the level: a plate with points at its sides. */
  private paintGround(): void {
    const { x, y, width, scale, active } = this.levelLab.node;
    if (!active) return;
    const half = (GROUND_HEIGHT * scale) / 2;
    const [left, right] = [x - width * scale, x];
    this.bars.fill(
      [
        { x: left - GROUND_EDGE, y },
        { x: left, y: y + half },
        { x: right, y: y + half },
        { x: right + GROUND_EDGE, y },
        { x: right, y: y - half },
        { x: left, y: y - half },
      ],
      TRACK,
    );
  }
  /** The shield lies above it. */
  private showHp(picture: Sprite, left: number): void {
    picture.fill = left;
    picture.node.height = this.height - 2 * EDGE - (this.shieldShare > 0 ? THIN : 0);
  }

  setLv(level: number): void {
    this.levelLab.string = String(level);
    this.paintBars();
  }
  /** Names come from other players: they go into plain labels only. */
  setName(name: string): void {
    this.nameLab.string = name;
    this.placeAround();
  }
  setNameColor(color: number): void {
    this.nameLab.node.color = color;
  }
  setBarColor(color: number): void {
    this.color = color;
    this.paintBars();
  }
  setHpBarImg(name: string): void {
    if (this.hpBar) this.hpBar.picture = `${Bundles.MAIN_UI}mainUI2/${name}`;
  }
  /** Guild and team are only seen with the name. */
  updateGuildInfo(name = ''): void {
    this.write(this.guildName, name, this.nameLab.node.active);
  }
  updateTeamName(name = ''): void {
    this.write(this.teamName, name, this.nameLab.node.active);
  }
  updateBuffIconList(buffs: readonly Buff[]): void {
    if (!this.unit.isDie() && this.unit.isHero()) this.buffIconList?.updateBuffList(buffs, false, '', MOST_BUFFS);
  }
  setCountDownLab(text = ''): void {
    this.write(this.countLab, text);
  }
  private write(label: Label | null, text: string, isSeen = true): void {
    if (!label) return;
    label.string = text;
    label.node.active = isSeen && !!text;
  }
  setOpacity(opacity: number): void {
    this.node.opacity = this.imgNode.opacity = this.labelNode.opacity = opacity;
  }

  // Place

  /** Lines rise as names grow, so that they cover neither each other nor the bars. */
  private fitLetters(): void {
    const { letters, labelNode, buffIconList } = this;
    const scale = legibleScale(this.nameLab.size);
    if (scale === letters) return;
    this.letters = scale;
    for (const node of labelNode.children) {
      if (node.y > LINES) node.y = LINES + ((node.y - LINES) * scale) / letters;
      if (node.getComponent(Label)) node.scale *= scale / letters; // titles are large enough
    }
    if (buffIconList) buffIconList.node.x -= LEVEL_WIDTH * (scale - letters);
    this.placeAround();
  }

  protected override lateUpdate(): void {
    this.updatePos();
    if (this.numbers?.node.active) this.writeNumbers(this.numbers);
  }
  updatePos(): void {
    const { unit } = this;
    if (!unit?.isValidUnit()) return;
    this.fitLetters();
    const rider = unit.data.isRide ? unit.ske?.node : null;
    const { x, y } = rider ? fromWorld(unit.node.parent!, toWorld(rider, { x: 0, y: 0 })) : unit.node;
    const top = y + this.node.y;
    const { imgNode, labelNode } = this;
    const isClose = Math.abs(x - imgNode.x) < LOOSE && Math.abs(top - imgNode.y) < LOOSE;
    if (isClose && !unit.isMainPlayer()) return;
    imgNode.setPosition(x, top);
    labelNode.setPosition(x, top);
  }

  /** Also takes down what lies on the map's layers. A second call does nothing. */
  destruct(): void {
    if (this.buffIconList?.node.isValid) this.buffIconList.updateBuffList([]); // the icons serve again
    for (const node of [this.imgNode, this.labelNode]) if (node.isValid) node.destroy();
    this.removeExtras();
  }
  protected override ended(): void {
    this.destruct();
  }
}
