/*
 * Shows the full map in a window, with the hero, his team and his route drawn on a layer above it.
 * The embedded MiniMap supplies the ground, the gates and the conversion of coordinates; this view
 * adds its own markers with the same origin. A place chosen by a tap or through a boss sets a
 * flag, and the next START_NAVIGATION uses it up and has the route read, drawn and then shortened
 * as the hero advances. A stop, the end of the path or the closing of the view clears the route.
 */
import { App } from '../../../../App';
import { CFG_BossInfo, CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Graphics } from '../../../../engine/components/Graphics';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { neighbours } from '../../../../neighbours';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { MapManager } from '../../../map/MapManager';
import { MapRoadUtils } from '../../../map/road/MapRoadUtils';
import { Misc15 } from '../../../net/protocol/Misc15';
import { FightEvent } from '../../../unit/fight/FightEvent';
import type { BossPos } from '../../bossSys/model/BossPos';
import { BossSysMgr } from '../../bossSys/model/BossSysMgr';
import { type BossLine, linesOf } from '../../bossSys/model/lines';
import { showHeroHead } from '../../commonComp/heroes/showHeroHead';
import { CELL, goTo } from '../model/goTo';
import { canTransfer, HOME } from '../model/transfer';
import { waypoints } from '../model/waypoints';
import { BOSS_CHOSEN } from './bossBtnCell';
import { MAP_SIGNS } from './MapMark';
import { type MiniMap, PLACE_CHOSEN } from './MiniMap';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MINIMAP_DETAILS]: undefined;
  }
}

/** Pixels that the map has. */
const SIZE = 536;
/**
 * Serves both as the wait before the hero's road is read and as the interval at which his progress
 * along it is checked.
 */
const PATH_SECONDS = 0.1;
/** Steps of the hero from which on he has reached a point. */
const REACH = 6;
const DOT = 0xffffff;
const RIM = 0x37213f;
const LEADER = 1;

const KINDS: Readonly<Record<number, readonly [text: string, color: number, sign: string]>> = {
  1: ['和平地图', 0x30e57c, 'icon_dt_015'],
  2: ['纷争地图', 0xeed757, 'icon_dt_016'],
  3: ['险恶地图', 0xfb5762, 'icon_dt_017'],
};

/** The whole land: its bosses and their lines, the player's team, and the way that the hero goes. */
export class MiniMapDetails extends PlainView {
  override showMask = true;

  miniMap!: MiniMap;
  /** Hero, team and way, over the map. */
  pointNode!: Node;
  way!: Graphics;
  heroNode!: Node;
  heroHead!: ResSprite;
  targetPointNode!: Node;
  memberPrefab!: Prefab;

  titleLab!: Label;
  lab!: RichTextEx;
  typeIcon!: ResSprite;
  Typelab!: Label;
  bossBg!: Node;
  bossList!: VirtualViewList<BossPos>;
  list!: VirtualViewList<BossLine>;
  /** What the signs of chests and strong monsters mean. */
  svNode!: Node;
  btnHome!: UIButton;
  tipsNode!: Node;

  private path: Point[] = [];
  /** The player has chosen a place here: the way there is shown. */
  private isSent = false;

  protected override onLoad(): void {
    // The size and the options below must be in place before start calls initMap, which scales the
    // ground and chooses the marks by them.
    this.miniMap.setMapNodeSize(SIZE, SIZE);
    // Places on the map are counted from its lower left corner, so half its size to the left and
    // down centres it.
    this.miniMap.node.setPosition(-SIZE / 2, -SIZE / 2);
    // With the same origin as the map, results of worldToMiniMapPos can be used for the nodes in
    // this layer without a shift.
    this.pointNode.setPosition(this.miniMap.node.x, this.miniMap.node.y);
    // The hero's marker inside the map is off, since this view has its own above it. That also
    // keeps this map from saving the explored area a second time.
    Object.assign(this.miniMap, { showNpc: false, showTPNode: true, isShowHero: false });
    const { mapsChests, keepsHero } = MapManager.curMap?.rules ?? {};
    this.svNode.active = !!mapsChests;
    // The legend and the boss panel exclude each other: the rule that shows one hides the other.
    this.bossBg.active = !mapsChests;
    this.btnHome.node.active = !keepsHero;
    this.btnHome.setOnClick(this.goHome, this);
    this.node.onRise(PLACE_CHOSEN, this.awaitPath, this);
    this.node.onRise(BOSS_CHOSEN, ({ detail }) => this.goToBoss(detail as BossPos), this);
    this.listen(GameEvent.MAP_BOSSINFO_CHANGE, this.showBosses);
    this.listen(GameEvent.CLICK_BOSS_ON_MINI_MAP_TIP, () => {
      this.tipsNode.active = true;
    });
    this.listen(FightEvent.START_NAVIGATION, this.onSetOut);
    this.listen(FightEvent.STOP_NAVI_WALK, this.clearAllPathPoints);
    this.showScene();
  }

  protected override start(): void {
    this.miniMap.initMap();
    this.showTeam();
    showHeroHead(this.heroHead);
    this.showBosses();
    this.showLines();
  }
  protected override onDestroy(): void {
    this.clearAllPathPoints();
  }

  // The land

  private showScene(): void {
    const scene = CFG_Scene.getOrNull(MapManager.curMapId);
    if (!scene) return;
    this.titleLab.string = scene.name;
    this.lab.string = scene.scene_des;
    // A type that isn't in the table gives an empty text in white and leaves the icon as it was.
    const [text, color, sign] = KINDS[scene.scene_type] ?? ['', 0xffffff, ''];
    this.Typelab.string = text;
    this.Typelab.node.color = color;
    if (sign) this.typeIcon.setSpriteFrame(MAP_SIGNS, sign);
  }

  private get bosses(): readonly BossPos[] {
    return BossSysMgr.instance.filterBossPosInfos();
  }
  private showBosses(): void {
    this.bossList.ShowData(this.bosses, { of: this });
  }
  /** Those of the first boss: a land has one set of lines for all. */
  private showLines(): void {
    const [boss] = this.bosses;
    // The request needs the id and group of the boss's row, which is found by its monster id.
    // Without a boss nothing is sent and the list is emptied.
    const row = CFG_BossInfo.getList().find(({ mid }) => mid === boss?.bossId);
    if (row) Misc15.sendBossPanelInfo(row.id, row.group);
    this.list.ShowData(boss ? linesOf(boss.bossId) : []);
  }

  /** Those who are in this scene, too. */
  private showTeam(): void {
    const team = neighbours.TeamManager;
    for (const member of team.teamId ? team.memberList : []) {
      const aid = member.info?.aid ?? 0;
      // Leaves out the player himself, members with an offline time and those in other scenes.
      if (aid === App.acModel?.roleId || member.offline_time > 0 || !team.isInMyScene(aid)) continue;
      const roads = MapRoadUtils.instance;
      const cell = roads.getWorldPointByGridPoint(member.x, member.y);
      const node = this.pointNode.addChild(instantiate(this.memberPrefab));
      // The member's grid cell goes through three conversions: to a world point, to pixels of the
      // land, and to the small map. The last needs the land's size, so initMap has to come first.
      const place = this.miniMap.worldToMiniMapPos(roads.getPixelByWorldPoint(cell.x, cell.y));
      node.setPosition(place.x, place.y);
      node.find('leader')!.active = member.cap === LEADER;
    }
  }

  // The way

  private goToBoss(boss: BossPos): void {
    const place = { x: boss.bossPosX * CELL, y: boss.bossPosY * CELL };
    // Set before goTo, because the walk may start within that call and onSetOut would ignore it
    // without the flag.
    this.awaitPath();
    const { isMonsterGuide } = neighbours.GuideMgr;
    if (goTo(place) && isMonsterGuide) App.EventManager.emitEvent(GameEvent.CLICK_BOSS_ON_MINI_MAP_TIP);
  }

  private awaitPath(): void {
    this.isSent = true;
  }
  private onSetOut(): void {
    // Walks that weren't chosen here draw no route. The flag serves for one start, so the next
    // walk needs a new choice.
    if (!this.isSent) return;
    this.isSent = false;
    // Comes before the scheduling, since clearing also cancels a waiting showPath; the other way
    // round the new route would never appear.
    this.clearAllPathPoints();
    this.scheduleOnce(this.showPath, PATH_SECONDS);
  }
  private showPath(): void {
    const map = MapManager.curMap;
    const way = map?.mainPlayer?.roadNodeArr ?? [];
    if (!map?.data || !way.length) return;
    const { width, height } = map.data;
    this.path = waypoints(
      way.map(({ px, py }) => ({ x: px, y: py })),
      width,
      height,
    );
    this.drawPath();
    this.unschedule(this.followPath);
    this.schedule(this.followPath, PATH_SECONDS);
  }
  private followPath(): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero?.isValidUnit()) return this.clearAllPathPoints();
    // The reach grows with the hero's speed: at 4 pixels a step it is 24 pixels, so a fast hero
    // doesn't jump past a point between two checks unnoticed so easily.
    const reach = REACH * hero.movePixel;
    // What lies before it is behind him.
    const reached = this.path.findLastIndex(({ x, y }) => Math.hypot(x - hero.node.x, y - hero.node.y) <= reach);
    if (reached < 0) return;
    // Everything up to the last reached point goes, even points he passed at a distance. If index
    // 2 of five points is reached, two remain.
    this.path = this.path.slice(reached + 1);
    if (this.path.length) this.drawPath();
    else this.clearAllPathPoints();
  }
  private drawPath(): void {
    this.way.clear();
    const places = this.path.map((place) => this.miniMap.worldToMiniMapPos(place));
    // The last point gets the target sign instead of a dot, so four points make three dots. The
    // larger circle comes first and leaves a rim of 1.5 around the smaller one.
    for (const { x, y } of places.slice(0, -1)) this.way.circle(x, y, 5.5, RIM).circle(x, y, 4, DOT);
    // Needs at least one point in the path; followPath clears the route instead of drawing an
    // empty one.
    const end = places.at(-1)!;
    this.targetPointNode.setPosition(end.x, end.y);
    this.targetPointNode.active = true;
  }
  clearAllPathPoints(): void {
    this.unschedule(this.showPath);
    this.unschedule(this.followPath);
    this.path = [];
    // This is also called from onDestroy, when the drawing may already be gone; the timers and the
    // path are dropped before that check.
    if (!this.way.isValid) return;
    this.way.clear();
    this.targetPointNode.active = false;
  }

  protected override update(): void {
    const hero = MapManager.curMap?.mainPlayer;
    this.heroNode.active = !!hero?.isValidUnit();
    if (!hero?.isValidUnit()) return;
    const { x, y } = this.miniMap.worldToMiniMapPos(hero.node);
    this.heroNode.setPosition(x, y);
  }

  private goHome(): void {
    if (!MapManager.curMap?.mainPlayer || !canTransfer({ isHome: true })) return;
    App.EventManager.emitEvent(GameEvent.START_TRANSFER, HOME);
    this.close();
  }
}
