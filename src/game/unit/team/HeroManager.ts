import { App } from '../../../App';
import { Graphics } from '../../../engine/components/Graphics';
import { Label } from '../../../engine/components/Label';
import { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { framework } from '../../../framework/Framework';
import { CameraController, MoveType } from '../../camera/CameraController';
import { MapHelper, shuffled } from '../../map/MapHelper';
import { MapManager } from '../../map/MapManager';
import type { MyPlayer } from '../actor/player/MyPlayer';
import type { Unit } from '../base/Unit';
import { fight } from '../fight/fight';
import type { QiPaoType } from '../PlayerType';
import type { VoHero } from '../VoHero';

const ANY_TURN = 8;
const TURN_SHARE = 0.7;
const DEGREES = 180 / Math.PI;
const MOST_BUBBLES = 3;
const SHORTEST_WAIT = 100;
const LONGEST_WAIT = 1000;
const SETTLE_TIME = 100;
/** Pixels that a hero has for himself, and how many rings of such places are looked at. */
const ROOM = 120;
const RINGS = 10;
/** How far the point goes up or down at which he looks. His neck follows it a little. */
const NOD = 300;
const MARK = 20;

const lengthOf = ({ x, y }: Point): number => Math.hypot(x, y);
export function unit({ x, y }: Point): Point {
  const length = Math.hypot(x, y);
  return length ? { x: x / length, y: y / length } : { x: 0, y: 0 };
}

/** The player's heroes on the map, and where he steers them. */
export class HeroManager {
  private static made: HeroManager | null = null;
  static get instance(): HeroManager {
    HeroManager.made ??= new HeroManager();
    return HeroManager.made;
  }

  /** The main hero first. A dead one stays. */
  readonly allPlayers: MyPlayer[] = [];
  /** How many heroes the map was asked for. */
  battleHeroNum = 0;
  /** Somebody holds the stick. */
  isTeamMove = false;
  /** Where the heroes go: of length 1, or 0 at rest. The stick writes it, and so does the way to a place. */
  joyMoveDir: Point = { x: 0, y: 0 };
  private guarded: Point | null = null;
  private readonly road: Node[] = [];

  get mainPlayer(): MyPlayer | null {
    return this.allPlayers[0] ?? null;
  }
  get isSteered(): boolean {
    return lengthOf(this.joyMoveDir) > 0.1;
  }

  /** What the heroes hold while nobody steers them. */
  get guardCenterPos(): Point | null {
    return this.guarded;
  }
  set guardCenterPos(place: Point | null) {
    this.guarded = place && { x: place.x, y: place.y };
    if (place) for (const { data } of this.allPlayers) Object.assign(data.point, this.guarded);
  }

  /** Where the party is: with its leader while he's steered, else where it holds. */
  getTeamCenterPoint(out: Point = { x: 0, y: 0 }): Point {
    const place = (this.isTeamMove && this.mainPlayer?.node) || this.guarded;
    out.x = place?.x ?? 0;
    out.y = place?.y ?? 0;
    return out;
  }

  // Who is there

  /** Others take their places, at a point of the map. */
  reloadMainHero(records: readonly VoHero[], place: Point): void {
    const map = MapManager.curMap;
    if (!map || !records.length) return;
    for (const player of [...this.allPlayers]) map.deleteForever(player.data);
    this.allPlayers.length = 0;
    this.battleHeroNum = records.length;
    records.forEach((record, index) => {
      Object.assign(record.point, this.guarded);
      Object.assign(record, { heroIndex: index, isMainPlayer: true, rebornPosX: place.x, rebornPosY: place.y });
      record.width = record.height = record.bodyRadius;
      map.addEntity(record);
    });
    framework.timer.once(SETTLE_TIME, this, this.lookAtPlayer);
  }
  /** As soon as he's there. */
  private lookAtPlayer(): void {
    const player = this.mainPlayer;
    if (!player?.isValidUnit()) {
      framework.timer.once(SETTLE_TIME / 2, this, this.lookAtPlayer);
      return;
    }
    this.guardCenterPos = player.position;
    CameraController.instance?.setViewToPoint(player.node.x, player.node.y);
  }

  add(player: MyPlayer): void {
    if (!this.allPlayers.includes(player)) this.allPlayers.unshift(player);
  }
  remove(player: Unit): void {
    const index = this.allPlayers.indexOf(player as MyPlayer);
    if (index >= 0) this.allPlayers.splice(index, 1);
  }
  clearPlayer(): void {
    this.stopJoystick();
    framework.timer.clearAll(this);
    for (const player of this.allPlayers.splice(0)) player.removeSelf();
  }
  getPlayer(handler: string): MyPlayer | null {
    return this.allPlayers.find(({ data }) => data.handler === handler) ?? null;
  }
  getAliveHero(): MyPlayer | undefined {
    return this.allPlayers.find((player) => player.getHp() > 0 && !player.isDie());
  }

  /** Where those stand who live. */
  getHeroPoints(): Point[] {
    return this.allPlayers.filter((player) => !player.isDie()).map(({ position }) => position);
  }

  /** Free places around a point, away from some units: at least `count`, if there are so many. Any of them may be the first. */
  static getHeroPoints(centre: Point, units: readonly Unit[], count: number): Point[] {
    if (!units.length && count === 1) return [centre];
    let places = [centre];
    for (let ring = 1; ring <= RINGS && (ring === 1 || places.length < count); ring++) {
      MapHelper.searchCirclePoint(centre, places, ring * ROOM, ROOM);
      places = places.filter(({ x, y }) => units.every(({ node }) => Math.hypot(node.x - x, node.y - y) >= ROOM));
    }
    return shuffled(places);
  }

  // Steering

  /** A hero who is on his way somewhere goes on until the stick points elsewhere. Let go, it ends his way. */
  startSteering(): void {
    this.mainPlayer?.stopNavMoveOnly();
    fight.auto.takeOver(false);
    this.isTeamMove = true;
    for (const player of this.allPlayers) player.startControl();
    this.updateCameraPosition();
  }

  /** Towards a direction of any length. Small turns are smoothed away, large ones aren't made at once. */
  steer(towards: Point): void {
    App.showGuide = false;
    const player = this.mainPlayer;
    if (!player || player.isDie()) return;
    if (!this.isTeamMove) this.startSteering(); // a new map has let go of the stick
    const wanted = unit(towards);
    const now = this.joyMoveDir;
    if (!lengthOf(now)) this.joyMoveDir = wanted;
    else {
      const turn = Math.atan2(now.x * wanted.y - now.y * wanted.x, now.x * wanted.x + now.y * wanted.y) * DEGREES;
      if (Math.abs(turn) > ANY_TURN) {
        const between = {
          x: now.x + TURN_SHARE * (wanted.x - now.x),
          y: now.y + TURN_SHARE * (wanted.y - now.y),
        };
        this.joyMoveDir = lengthOf(between) > 0.001 ? unit(between) : wanted;
      }
    }
    this.updateCameraPosition(MoveType.Immediately);
    this.nod(this.joyMoveDir.y);
  }
  /** The hero looks where he goes: 1 is up, -1 down. */
  private nod(share: number): void {
    const aim = this.mainPlayer?.headBone;
    if (aim) aim.pose.y = aim.data.setupPose.y + share * NOD;
  }

  stopSteering(): void {
    this.joyMoveDir = { x: 0, y: 0 };
    this.isTeamMove = false;
    const player = this.mainPlayer;
    if (player && !player.isCharging) player.stopMove();
    this.updateCameraPosition(MoveType.Immediately);
    this.guardCenterPos = player?.position ?? CameraController.instance?.getCenterPosition() ?? null;
    player?.stopControl();
    this.nod(0);
    player?.resetPlayerHeadBoneY();
  }
  stopJoystick(): void {
    this.joyMoveDir = { x: 0, y: 0 };
    this.isTeamMove = false;
    this.mainPlayer?.stopMove(true);
  }

  updateCameraPosition(moveType = MoveType.QuickTween): void {
    const player = this.mainPlayer;
    if (player?.isValidUnit() && !player.isDie()) CameraController.instance?.setTarget(player.node, moveType);
  }

  // For testers

  /** Numbers the points of a way. */
  drawRoad(points: readonly Point[]): void {
    this.clearRoad();
    const layer = MapManager.curMap?.entityLayer;
    points.forEach(({ x, y }, i) => {
      if (!layer) return;
      const mark = layer.addChild(new Node('road'));
      mark.setPosition(x, y);
      mark.addComponent(Graphics).circle(0, 0, MARK, 0);
      mark.addChild(new Node()).addComponent(Label).string = String(i);
      this.road.push(mark);
    });
  }
  clearRoad(): void {
    for (const mark of this.road.splice(0)) mark.destroy();
  }

  // Talk

  /** Up to three of the heroes may say something, each in his own time. */
  showQiPao(kind: QiPaoType): void {
    for (const hero of shuffled(this.allPlayers).slice(0, MOST_BUBBLES))
      hero.triggerQiPao(kind, SHORTEST_WAIT + Math.random() * (LONGEST_WAIT - SHORTEST_WAIT));
  }
}
