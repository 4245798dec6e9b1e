import { dice } from '../../maps/Canvas';
import { LANDS } from '../../maps/lands';
import type { Ground } from './Ground';
import { distance, type Place } from './Line';
import { KINDS, type Kind, Monster } from './Monster';

/** Ids of a land's monsters: a hundred each, bosses from 51. The village has the gentlest of the forest. */
const FIRST = 10_001;
const BOSSES = 50;
const VILLAGE = 1;
const GENTLE = 3;

const PACKS = 16;
/** Pixels between two packs, and from a safe place. */
const APART = 420;

function kindsOf(land: number): readonly Kind[] {
  const first = FIRST + 100 * Math.max(0, land - 2);
  const kinds = [...KINDS.values()].filter(({ id }) => id >= first && id < first + BOSSES);
  kinds.sort((a, b) => a.level - b.level);
  return land === VILLAGE ? kinds.slice(0, GENTLE) : kinds;
}

/** Who lives in a land. The farther from the arrival, the stronger. */
export function populate(ground: Ground, land: number, arrival: Place): Monster[] {
  const random = dice(land * 77);
  const kinds = kindsOf(land);
  const { boss } = LANDS[land - 1]!;
  const lair = boss && ground.middle(...boss);

  const cells = [...ground.reach(arrival).keys()].map(ground.middleOf).filter((place) => !ground.isFogged(place));
  const packs: Place[] = [];
  for (let tries = 0; tries < 400 && packs.length < PACKS; tries++) {
    const place = cells[Math.floor(random() * cells.length)]!;
    const isQuiet = (dx: number, dy: number): boolean => !ground.isSafe({ x: place.x + dx, y: place.y + dy });
    const isFarFromTown = isQuiet(-APART, 0) && isQuiet(APART, 0) && isQuiet(0, -APART) && isQuiet(0, APART);
    const isAlone = [...packs, ...(lair ? [lair] : [])].every((other) => distance(place, other) > APART);
    if (isQuiet(0, 0) && isFarFromTown && isAlone) packs.push(place);
  }
  packs.sort((a, b) => distance(a, arrival) - distance(b, arrival));

  const members = packs.flatMap((place, i) => {
    const kind = kinds[Math.floor((i / packs.length) * kinds.length)]!;
    const isLoner = kind.monsterType > 1;
    return Array.from({ length: isLoner ? 1 : 2 + Math.floor(random() * 2) }, () => {
      const beside = {
        x: Math.round(place.x + (random() - 0.5) * 240),
        y: Math.round(place.y + (random() - 0.5) * 240),
      };
      return new Monster(kind, ground.isClear(place, beside) ? beside : place);
    });
  });
  const lord = KINDS.get(FIRST + 100 * (land - 2) + BOSSES);
  return lair && lord ? [...members, new Monster(lord, lair)] : members;
}
