import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardEntry, RewardList } from '../../../src/config/struct/cells';
import { THING } from '../../tables/items/things';
import { serverSeconds } from '../clock';
import { type Appearance, appearance, Body } from './Body';
import type { Place } from './Line';

const OWNER_SECONDS = 15;
const LIFE_SECONDS = 60;
const KIND_OF_HANDLE = gameProto.enum_def.EntityType.enDropItem * 2 ** 32;
let lastNumber = 0;

/** What a monster may leave behind. */
export function lootOf(level: number): RewardList {
  const count = 3 + Math.floor(Math.random() * 3 * level);
  const coins = Math.random() < 0.6 ? [{ type: Prop.Coin, id: 0, count }] : [];
  const potion = Math.random() < 0.15 ? [{ type: Prop.Item, id: THING.redPotion, count: 1 }] : [];
  return [...coins, ...potion];
}

/** Something that lies on the ground until somebody takes it. */
export class Drop extends Body {
  readonly handle = Drop.handleOf(++lastNumber);
  private readonly since = serverSeconds();

  constructor(
    readonly loot: RewardEntry,
    /** The actor who may take it before others. */
    private readonly owner: number,
    place: Place,
    /** The handle of whoever dropped it. */
    private readonly from = 0,
    /** All of this party may take it; 0 for the owner alone. */
    private readonly team = 0,
    /** To the end it is for nobody else. */
    private readonly isClaimed = false,
  ) {
    super(place);
  }

  /** Players name drops by the lower half of their handles. */
  static handleOf(number: number): number {
    return KIND_OF_HANDLE + number;
  }

  private get ownUntil(): number {
    return this.since + (this.isClaimed ? LIFE_SECONDS : OWNER_SECONDS);
  }
  get isOver(): boolean {
    return serverSeconds() > this.since + LIFE_SECONDS;
  }
  isFor(actor: number, team = 0): boolean {
    const isOwn = this.team ? team === this.team : actor === this.owner;
    return isOwn || serverSeconds() > this.ownUntil;
  }

  appear({ x, y }: Place): Appearance {
    const { type, id, count, quality, strong } = this.loot;
    return appearance(gameProto.s_drop_item_appear_4, {
      common: { handle: this.handle, id, x, y },
      count,
      type,
      quality,
      strong,
      handle: this.from,
      owner_id: this.owner,
      team_id: this.team,
      owner_expire: this.ownUntil,
      expire_time: this.since + LIFE_SECONDS,
    });
  }
}
