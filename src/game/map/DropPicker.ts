import { gameProto } from '#proto';
import { App } from '../../App';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFGGlobalDefine } from '../../config/newCfg/core/CFGGlobalDefine';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import type { Point } from '../../engine/node/space';
import { neighbours } from '../../neighbours';
import { PrivilegeMgr } from '../data/PrivilegeMgr';
import type { Unit } from '../unit/base/Unit';
import { DropObject } from '../unit/ground/DropObject';
import { DropObjectFlyPool } from '../unit/ground/DropObjectFlyPool';

const { PT_AutoLootItem } = gameProto.enum_def.PrivilegeType;

const AUTOMATIC_PAUSE = 500;
const AUTOMATIC_MOST = 10;
/** The player's surroundings are searched at every so many updates, and the drops sorted into fields at every so many searches. */
const SEARCH_UPDATES = 3;
const SORT_SEARCHES = 30;
const REMOVED_PER_UPDATE = 8;
/** Whether its time is over is asked of each drop once in so many updates. */
const EXPIRY_UPDATES = 10;
const AROUND = [-1, 0, 1];
const SLOTTED: readonly number[] = [Prop.Item, Prop.ShowItem];

/** What lies on the map, and how it gets to the player. */
export class DropPicker {
  readonly list: DropObject[] = [];
  private readonly leaving: DropObject[] = [];
  /** Squares as wide as the player reaches, so that he needs to look at nine of them only. */
  private readonly fields = new Map<string, DropObject[]>();
  private fieldSize = 0;
  private updates = 0;
  private searches = 0;
  private expiryTurn = 0;
  private lastLooting = 0;

  add(drop: DropObject): void {
    this.list.push(drop);
  }
  /** It stays in the list for a moment: many may go at once. */
  remove(drop: DropObject): void {
    if (this.list.includes(drop)) this.leaving.push(drop);
  }
  clear(): void {
    this.list.length = this.leaving.length = 0;
    this.fields.clear();
    DropObjectFlyPool.instance.clear();
  }

  update(player: Unit | null): void {
    if (player && !player.isDie()) {
      this.lootAll();
      this.search(player.position);
    }
    this.expiryTurn = (this.expiryTurn + 1) % EXPIRY_UPDATES;
    for (let i = this.expiryTurn; i < this.list.length; i += EXPIRY_UPDATES)
      if (!this.list[i]!.isPicking) this.list[i]!.checkExpired();
    if (!this.leaving.length) return;
    for (const drop of this.leaving.splice(0, REMOVED_PER_UPDATE)) {
      const index = this.list.indexOf(drop);
      if (index >= 0) this.list.splice(index, 1);
    }
  }

  // On foot

  private search({ x, y }: Point): void {
    if (!this.list.length || ++this.updates < SEARCH_UPDATES) return;
    this.updates = 0;
    const reach = Number(CFGGlobalDefine.getByKey('pickup_distance')) || 0;
    if (++this.searches === SORT_SEARCHES) {
      this.searches = 0;
      this.sort(reach);
    }
    for (const drop of reach && this.fields.size ? this.near(x, y) : this.list) {
      if (drop.isPicking || !hasLain(drop) || !drop.isValidUnit()) continue;
      if (Math.hypot(drop.node.x - x, drop.node.y - y) < reach && drop.canPick()) pick(drop, false);
    }
  }

  private sort(reach: number): void {
    if (reach !== this.fieldSize) this.fields.clear();
    this.fieldSize = reach;
    if (!reach || !this.list.length) return;
    this.fields.clear();
    for (const drop of this.list) {
      if (!drop.isPicking && drop.isValidUnit()) this.file(drop);
    }
  }
  private file(drop: DropObject): void {
    const key = this.fieldOf(drop.node.x, drop.node.y);
    const field = this.fields.get(key);
    if (field) field.push(drop);
    else this.fields.set(key, [drop]);
  }
  private fieldOf(x: number, y: number, column = 0, row = 0): string {
    return `${Math.floor(x / this.fieldSize) + column},${Math.floor(y / this.fieldSize) + row}`;
  }
  private near(x: number, y: number): DropObject[] {
    return AROUND.flatMap((column) => AROUND.flatMap((row) => this.fields.get(this.fieldOf(x, y, column, row)) ?? []));
  }

  // From anywhere

  private lootAll(): void {
    const now = App.TimeManager.serverTimeMs;
    if (now <= 0 || now - this.lastLooting < AUTOMATIC_PAUSE) return;
    this.lastLooting = now;
    const [first] = this.list;
    if (!first || !isLootedFromAfar()) return;
    if (isLeftToTeam(first)) return;
    for (const drop of this.getCanPutInBagList(this.list).slice(0, AUTOMATIC_MOST)) pick(drop, true);
  }

  /** Of some drops, those that the player may take and that fit into his bags together. */
  getCanPutInBagList(drops: readonly DropObject[], showTips = true): DropObject[] {
    const rooms = new Map<number, number>();
    return drops.filter((drop) => {
      const item = drop.data?.voItem;
      if (drop.isPicking || !drop.isValidUnit() || !item || !hasLain(drop)) return false;
      if (!drop.data.isOwn || !drop.canPick(showTips)) return false;
      const bag = StdItemType.getBagType(item.itemType);
      const room = (rooms.get(bag) ?? roomIn(bag)) - (SLOTTED.includes(item.type) ? item.getNeedGridCount() : 1);
      if (room >= 0) rooms.set(bag, room);
      return room >= 0;
    });
  }
}

const roomIn = (bag: number): number =>
  neighbours.BagManager.getMaxNum(bag) - App.UserController.bagInfo.getBagCount(bag);

/** The player needs not go where it lies. */
export const isLootedFromAfar = (): boolean =>
  !!PrivilegeMgr.instance.getPrivilegeParamsByType(PT_AutoLootItem) && !!neighbours.GMMgr.getAutoPickSt();

/** What belongs to a team isn't snatched from under its eyes: whoever wants it goes there. */
const isLeftToTeam = ({ data }: DropObject): boolean =>
  data.teamId > 0 && !neighbours.TeamManager.isOnlyMyselfInTeamOnline();

function pick(drop: DropObject, automatic: boolean): void {
  drop.isPicking = true;
  drop.pickupAnimation(automatic);
}

const hasLain = ({ spawnTimeMs }: DropObject): boolean =>
  App.TimeManager.serverTimeMs - spawnTimeMs >= DropObject.pickupDelayMs;
