/*
 * Does its work in the constructor: it derives the ground layers and two matrices of cells from
 * the plan, marks the points, places the plan's signs and lets the rest grow. `file` and `config`
 * then only put the results together for the map file and the game's settings. Scenery is given
 * the same `blocked` matrix that `config` passes on, and `taken` carries the cells claimed by
 * signs over to `grow`.
 */
import type { MapConfig, Matrix } from '../../src/game/map/MapDefine';
import { configOf, matrixOf } from './areas';
import { grow } from './grow';
import { Layer } from './Layer';
import { FOG } from './lands';
import { mapFile, type Picture, type Point, TILE } from './mapFile';
import type { Plan, Sign } from './Plan';
import { Scenery } from './Scenery';
import { WET } from './styles';

/** Pictures that lie on the water: it glitters, and rings spread. */
const WATERS = { glitter: { width: 96, height: 40 }, ring: { width: 120, height: 60 } } as const;
type Water = keyof typeof WATERS;
/** One in so many cells of open water. */
const WATER_RARITY = 3;

/**
 * From cells to map units: cell 3 becomes 3.5 tiles. Fractions work too, so y + 1 / TILE ends
 * exactly one unit lower.
 */
const middle = (cell: number): number => (cell + 0.5) * TILE;

/** Turns a plan into a map: its ground, what stands and grows there, and where somebody is met. */
export class MapMaker {
  private readonly layers: readonly Layer[];
  private readonly blocked: Matrix;
  /** Here nothing grows by itself. */
  private readonly taken: Matrix;
  private readonly scenery: Scenery;
  private readonly points: Point[] = [];

  constructor(
    private readonly plan: Plan,
    private readonly number: number,
  ) {
    this.layers = Layer.allOf(plan);
    this.blocked = matrixOf(plan, (x, y) => plan.isBlocked(x, y));
    this.taken = matrixOf(plan, () => false);
    this.scenery = new Scenery(plan, this.blocked);
    this.markPoints();
    // Signs come before growth, since `grow` has to find their cells already marked in `taken`.
    for (const sign of plan.signs) this.place(sign);
    grow(plan, this.scenery, this.taken);
  }

  private mark(name: string, x: number, y: number, properties: Point['properties'] = {}): void {
    this.points.push({ name, x: middle(x), y: middle(y), properties });
  }
  private markPoints(): void {
    const { plan, number } = this;
    const [x, y] = plan.arrival;
    for (const name of ['spawn_point', 'town_portal_point', 'reborn_point']) this.mark(name, x, y);
    for (const name of ['teleport_point', 'cross_teleport_point']) this.mark(name, x, y, { id: number });
    // The middle one of the mouth's cells, in reading order: of five the third, of four also the
    // third. A plan without a mouth gets no fog.
    const mouth = plan.mouth[plan.mouth.length >> 1];
    // The same sum that `config` hands over, so both have to change together.
    if (mouth) this.mark('npc_fog', ...mouth, { id: FOG + number });
  }

  private place({ kind, name, x, y }: Sign): void {
    // Claims the cell and its eight neighbours for every kind of sign, even those that put nothing
    // down here. Without `Math.max` a sign at the upper or left edge would pass -1, which counts
    // from the end. Beyond the other edges `slice` and `fill` simply stop.
    for (const row of this.taken.slice(Math.max(0, y - 1), y + 2)) row.fill(1, Math.max(0, x - 1), x + 2);
    const beside = [x - 1, x + 1] as const;
    if (kind === 'thing') this.scenery.put(name, x, y);
    else if (kind === 'person') this.mark('npc_task', x, y, { id: Number(name) });
    else if (kind === 'lamp') {
      this.scenery.put('darklamp', x, y);
      // A pixel lower: the burning one is drawn over it.
      this.mark('npc_task', x, y + 1 / TILE, { id: Number(name) });
    } else if (kind === 'door') {
      // One door is marked in both groups, at the same place and with the same id.
      for (const group of ['npc_task', 'npc_dungeon']) this.mark(group, x, y, { id: Number(name) });
      this.scenery.close(beside, [y - 1, y]);
    } else if (kind === 'building') {
      this.mark('npc_building', x, y, { cfgId: Number(name) });
      // It is drawn over everybody, so nobody may get in front of it.
      this.scenery.close(beside, [y - 1, y + 1]);
    }
  }

  private waters(kind: Water): readonly Picture[] {
    const water = this.layers.find(({ sheet }) => WET.includes(sheet));
    // A land without water still gets both groups, only empty.
    if (!water) return [];
    const { width, height } = WATERS[kind];
    const isEven = kind === 'ring';
    const pictures: Picture[] = [];
    for (let y = 1; y < this.plan.rows - 1; y++)
      for (let x = 1; x < this.plan.columns - 1; x++) {
        // A third of the cells qualify, and the parity of x + y splits them, so glitter and ring
        // never share one. Cell 1, 1 gives 12 and an even sum: a ring. Cell 1, 4 gives 33 and an
        // odd sum: glitter.
        const isHere = (x * 5 + y * 7) % WATER_RARITY === 0 && ((x + y) % 2 === 0) === isEven;
        // The water's layer also runs on under bridges, so being open isn't enough: bridge cells
        // are left out by their ground.
        if (!isHere || !water.isOpen(x, y) || this.plan.groundAt(x, y) === '-') continue;
        // The lower left corner of the picture, as y grows downwards: a ring starts 60 to the left
        // of the cell's middle and 30 below it.
        const place = { x: middle(x) - width / 2, y: middle(y) + height / 2 };
        pictures.push({ name: kind, ...place, width, height, properties: {} });
      }
    return pictures;
  }

  get file(): object {
    const { plan, layers, scenery } = this;
    return mapFile({
      plan,
      layers,
      sets: [
        { name: `object/${plan.style.things}`, names: scenery.names, sizeOf: scenery.sizeOf },
        { name: 'water', names: Object.keys(WATERS), sizeOf: (name) => WATERS[name as Water] },
      ],
      groups: {
        object_low: scenery.low,
        object_high: scenery.high,
        water: this.waters('glitter'),
        wave: this.waters('ring'),
        entity: this.points,
      },
    });
  }

  /**
   * Uses `blocked` as it stands after signs and growth have been dealt with.
   */
  get config(): MapConfig {
    return configOf(this.plan, FOG + this.number, this.blocked);
  }
}
