/*
 * Draws the current map at a small scale and keeps it up to date. initMap rebuilds everything for
 * one land: ground, marks, bosses and fog; afterwards events renew bosses and chests, a slow timer
 * follows what moves, and update places the hero each frame and uncovers the fog. Both directions
 * of conversion depend on mapSize, which is also the switch for the whole component: while it is
 * null, taps, updates and redraws do nothing. The owner sets the options and the size of mapNode
 * before initMap, as marks are placed by the size they find.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Scene, CFG_SceneNpc_Int } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Graphics } from '../../../../engine/components/Graphics';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { listen, type Touch } from '../../../../engine/touch/listen';
import { placeIn } from '../../../../engine/touch/Touches';
import { Throttle } from '../../../../framework/utils/Decorators';
import { Store } from '../../../../manager/settings/Store';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import type { PlacedThing } from '../../../map/tiled/TileMapData';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { Bundles } from '../../../utils/Bundles';
import { BossPos } from '../../bossSys/model/BossPos';
import { BossSysMgr } from '../../bossSys/model/BossSysMgr';
import { showHeroHead } from '../../commonComp/heroes/showHeroHead';
import { CELL, goTo } from '../model/goTo';
import { MapFog } from './MapFog';
import { MAP_SIGNS, MapMark } from './MapMark';
import { MonsterTips } from './MonsterTips';
import type { RadarGround } from './RadarGround';

const { enStaticObject } = gameProto.enum_def.EntityType;

/** Of people: they lead to another land. */
const GATE = 3;
const CLOSED_CHEST = `${MAP_SIGNS}/icon_dt_019`;
const OPEN_CHEST = `${MAP_SIGNS}/icon_dt_020`;
const ELITE = `${Bundles.HEAD}icon_boss_002`;

/** Of a boss's name and level, and from below a sign to above it. */
const NAME_ROOM = 40;
const NAME_ABOVE = 60;

const SLOW_SECONDS = 1;
const SAVE_SECONDS = 5;
/** A second tap within this time is part of the first. */
const TAP_PAUSE = 200;
/** Tells whoever holds the map that the player has tapped on it. */
export const PLACE_CHOSEN = 'placeChosen';

/**
 * Units of this race are drawn as chests. The race is tested before the elite state wherever both
 * matter, so a unit that is both counts as a chest.
 */
const isOfRace = ({ data }: Unit): boolean => data instanceof VoMonster && data.cfgMonster?.race === enStaticObject;
const isElite = ({ data }: Unit): boolean => data instanceof VoMonster && data.isElite;

interface Size {
  readonly width: number;
  readonly height: number;
}

/**
 * The present land made small: its ways, its people, gates and bosses, and the dark over what the player hasn't explored. A
 * tap leads there. Places on it are counted from its lower left corner, like those of the map.
 */
export class MiniMap extends BComponent {
  /** The land's rectangle. */
  mapNode!: Node;
  land!: RadarGround;
  hideMap!: Graphics;
  /** People, gates, bosses and chests, above the dark. */
  marks!: Node;
  heroNode!: Node;
  heroHead!: ResSprite;
  markPrefab!: Prefab;
  bossPrefab!: Prefab;

  showNpc = true;
  showTPNode = false;
  /** Of two maps that are seen, the one that shows the hero also tells the server what was explored. */
  isShowHero = true;
  /** On a small one the marks are small, and have no names. */
  markScale = 1;

  /** Of the land. Nothing while it changes: then the map rests. */
  private mapSize: Size | null = null;
  private readonly bosses = new Map<string, MonsterTips>();
  private readonly secrets = new Map<Unit, MapMark>();
  private fog: MapFog | null = null;
  private sinceSave = 0;

  protected override onLoad(): void {
    this.listen(GameEvent.MAP_BOSSINFO_CHANGE, this.showBosses);
    this.listen(GameEvent.ADD_UNIT, this.onUnit);
    this.listen(GameEvent.REMOVE_UNIT, this.onUnit);
    this.listen(GameEvent.ABYSS_BOX_STATUS_CHANGE, this.showSecrets);
    listen(this.mapNode, 'end', this.onTouch, { target: this });
    this.schedule(this.followSlowly, SLOW_SECONDS);
  }
  protected override onDestroy(): void {
    this.mapNode.offTarget(this);
  }

  // Which land

  /** Shows the present land from scratch. */
  initMap(): void {
    const map = MapManager.curMap;
    if (!map?.data) return;
    // The two maps point at nodes among these children, so they are emptied together with them;
    // otherwise later updates would use destroyed marks.
    this.marks.destroyChildren();
    this.bosses.clear();
    this.secrets.clear();
    // Has to be set before the first mark, because worldToMiniMapPos answers 0, 0 without it and
    // showBosses returns at once.
    this.mapSize = map.data.size;
    const { width, height } = this.mapNode;
    this.land.show(map.sceneId, map.data, width, height);
    if (!map.rules.mapsChests) this.showPeople(map.data.listOf('task'));
    // Comes before showBosses: on maps with chests it empties the whole marks node, which would
    // take freshly made boss marks with it.
    this.showSecrets();
    this.showBosses();
    this.hideMap.clear();
    this.fog = CFG_Scene.getOrNull(map.sceneId)?.need_fog === 1 ? new MapFog(this.hideMap, width, height) : null;
    showHeroHead(this.heroHead);
    this.followSlowly();
  }
  /** The next land is on its way. */
  clearMap(): void {
    // The old marks stay where they are, but nothing moves and taps are ignored until initMap sets
    // a size again.
    this.mapSize = null;
  }
  setMapNodeSize(width: number, height: number): void {
    // Sizes of zero or less are ignored and the former size stays, since the way back to land
    // coordinates divides by it.
    if (width > 0 && height > 0) this.mapNode.setSize(width, height);
  }

  worldToMiniMapPos({ x, y }: Point): Point {
    const { mapSize, mapNode } = this;
    if (!mapSize) return { x: 0, y: 0 };
    // With a land 2000 wide on a map 536 wide, x = 1000 becomes 268. Nothing is clamped here, so a
    // point outside the land stays outside the map.
    return { x: (x * mapNode.width) / mapSize.width, y: (y * mapNode.height) / mapSize.height };
  }
  miniMapToWorldPos({ x, y }: Point): Point {
    const { mapSize, mapNode } = this;
    if (!mapSize) return { x: 0, y: 0 };
    // Keeps a target inside the land even if the touch ends beside the map: for a land 2000 wide
    // and a map 536 wide, 268 gives 1000, while 600 gives 2000 and -10 gives 0.
    const within = (share: number, size: number): number => Math.min(size, Math.max(0, share * size));
    return { x: within(x / mapNode.width, mapSize.width), y: within(y / mapNode.height, mapSize.height) };
  }

  // Marks

  private place(node: Node, place: Point): void {
    const { x, y } = this.worldToMiniMapPos(place);
    node.setPosition(x, y);
  }
  private mark(place: Point, picture: string, name = ''): MapMark {
    const mark = this.marks.addChild(instantiate(this.markPrefab)).getComponent(MapMark)!;
    mark.node.scale = this.markScale;
    mark.names.active = this.markScale === 1;
    mark.show(picture, name);
    this.place(mark.node, place);
    return mark;
  }

  private showPeople(people: readonly PlacedThing[]): void {
    for (const person of people) {
      const row = CFG_SceneNpc_Int.getOrNull(person.id);
      const isGate = row?.active === GATE;
      // With showNpc every person gets a mark, gates included. Without it only gates pass, and
      // only if showTPNode is set.
      if (!this.showNpc && !(this.showTPNode && isGate)) continue;
      if (isGate && !ConditionStd.checkAllMet(row.condition)) continue; // it stands on another server
      // Numbers are padded to three digits, so icon 7 becomes icon_dt_007. A person without a row
      // gets an empty picture, which MapMark leaves unset.
      const sign = row && `${MAP_SIGNS}/icon_dt_${String(row.icon).padStart(3, '0')}`;
      this.mark(person, sign ?? '', row ? App.getLan(row.name) : '');
    }
  }

  private showBosses(): void {
    if (!this.mapSize) return;
    // Starts with all known bosses and loses those still reported; what remains at the end has
    // gone and is destroyed. Marks of bosses that stay are reused, so they are only initialised
    // and placed again.
    const left = new Set(this.bosses.keys());
    for (const boss of BossSysMgr.instance.filterBossPosInfos()) {
      const key = BossPos.getKey(boss.bossId, boss.bossPosX, boss.bossPosY, boss.sceneId);
      left.delete(key);
      let tips = this.bosses.get(key);
      if (!tips) {
        tips = this.marks.addChild(instantiate(this.bossPrefab)).getComponent(MonsterTips)!;
        tips.node.scale = this.markScale;
        tips.names.active = this.markScale === 1;
        this.bosses.set(key, tips);
      }
      tips.init(boss);
      // Boss positions come in cells, while place expects pixels of the land.
      this.place(tips.node, { x: boss.bossPosX * CELL, y: boss.bossPosY * CELL });
    }
    for (const key of left) {
      this.bosses.get(key)?.node.destroy();
      this.bosses.delete(key);
    }
    // Runs after the loop, because it needs the new texts and positions of all bosses to tell
    // which names collide.
    this.placeNames();
  }

  /** Names end at the edge of the map. A gate beside a boss has its name above. */
  private placeNames(): void {
    const { width } = this.mapNode;
    const span = ({ node, names }: MapMark | MonsterTips, label: Label): { from: number; to: number; y: number } => {
      const half = label.node.width / 2;
      // Shifts the name but not the sign. On a map 100 wide, a label of 40 at x = 10 has its
      // centre held at 20, so names.x becomes 10 and the text covers 0 to 40.
      names.x = Math.min(Math.max(node.x, half), width - half) - node.x;
      return { from: node.x + names.x - half, to: node.x + names.x + half, y: node.y };
    };
    const taken = [...this.bosses.values()].map((boss) => span(boss, boss.monNameLab));
    for (const { components } of this.marks.children) {
      const mark = components.find((one) => one instanceof MapMark);
      if (!mark) continue;
      const own = span(mark, mark.npcNameLab);
      // Two names collide if their spans overlap and their marks are less than NAME_ROOM apart in
      // height. Spans of 0 to 40 and 30 to 70 at heights 50 and 80 do; spans that merely touch
      // don't. Only the person's name gives way, the boss's stays.
      const isCrowded = taken.some(
        ({ from, to, y }) => from < own.to && own.from < to && Math.abs(y - own.y) < NAME_ROOM,
      );
      mark.names.y = isCrowded ? NAME_ABOVE : 0;
    }
  }

  // Chests and strong monsters

  private onUnit(unit: Unit): void {
    // The same handler serves units that come and go. The head is drawn again when the main player
    // himself is the unit.
    if (unit.isMainPlayer()) showHeroHead(this.heroHead);
    if (isOfRace(unit) || isElite(unit)) this.showSecrets();
  }
  private showSecrets(): void {
    const map = MapManager.curMap;
    // Chests and elites are shown only where the map's rules ask for it, and initMap leaves people
    // out on those maps.
    if (!this.mapSize || !map?.rules.mapsChests) return;
    this.marks.destroyChildren();
    this.secrets.clear();
    for (const unit of map.monsterList)
      if (isOfRace(unit)) this.secrets.set(unit, this.mark(unit.position, this.chestOf(unit)));
      else if (isElite(unit)) this.secrets.set(unit, this.mark(unit.position, ELITE));
  }
  private chestOf({ data }: Unit): string {
    const isOpen = neighbours.BoxBagMgr.isOpened(data.acModel.getPropValueAsNumber(Prop.MONSTER_Idx));
    return isOpen ? OPEN_CHEST : CLOSED_CHEST;
  }

  private followSlowly(): void {
    if (!this.mapSize) return;
    // Chests stand still, so just their picture is renewed when one has been opened. Elites walk,
    // so their mark is moved, but only while the unit is valid.
    for (const [unit, mark] of this.secrets)
      if (isOfRace(unit)) mark.show(this.chestOf(unit));
      else if (unit.isValidUnit()) this.place(mark.node, unit.position);
  }

  // The hero

  protected override update(dt: number): void {
    const hero = MapManager.curMap?.mainPlayer;
    // Set before the early return, so the marker follows the option even while the map rests or
    // there is no valid hero.
    this.heroNode.active = this.isShowHero;
    if (!this.mapSize || !hero?.isValidUnit()) return;
    const { x, y } = this.worldToMiniMapPos(hero.node);
    this.heroNode.setPosition(x, y);
    // The fog was built with the size of mapNode, so it takes the same small coordinates as the
    // hero's marker.
    this.fog?.reveal(x, y);
    if (this.fog && this.isShowHero) this.save(dt);
  }
  private save(dt: number): void {
    // Adds up frame times in seconds, so settings go to the server about every five seconds
    // instead of every frame.
    this.sinceSave += dt;
    if (this.sinceSave < SAVE_SECONDS) return;
    this.sinceSave = 0;
    Store.syncServerSetting();
  }

  // A tap leads there

  @Throttle(TAP_PAUSE)
  private onTouch(touch: Touch): void {
    if (!this.mapSize) return;
    // Raised before goTo, so that whoever waits for the walk is ready even if it starts within
    // that call.
    this.node.rise(PLACE_CHOSEN, null);
    goTo(this.miniMapToWorldPos(placeIn(this.mapNode, touch)));
  }
}
