import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { ARENA, PET_TRIP } from '../core/functions';
import { type Opening, openings } from '../core/openings';
import { THING } from '../items/things';
import { readJourney, thing } from '../journey';
import { table } from '../table';
import { hunts } from './story';
import { goal } from './tasks';

// Emblems: ten levels of three tasks, for the time in which the story waits.

const LEVEL = 1;
const CLEARED = 2;
const KILLS = 3;
/** Where a task about a part of the game leads. */
const WAYS: Readonly<Record<string, number>> = {
  weaponStrength: FuncId.Workshop,
  talent: FuncId.Talent,
  mountLevel: FuncId.Mount,
  arena: ARENA,
  relicBless: FuncId.RelicBless,
  collectionLevel: FuncId.CollectionPage,
  soulSlot: FuncId.SoulCard,
  artifactStar: FuncId.Artifact,
  petTrip: PET_TRIP,
  abyss: FuncId.Abyss,
};
/** Whoever wants to grow or to hunt is brought to a pack that suits him. The server knows to which. */
export const TO_HUNT = 1100;
const levelOf = (id: number): number => openings.find(({ functions }) => functions.includes(id))!.level;

/** As dungeons are counted. */
const ABYSS = 101;

const LINES = readJourney('side-tasks').map((line) => ({
  emblem: Number(line.emblem),
  name: line.name!,
  day: Number(line.day),
  idx: Number(line.idx),
  event: Number(line.event),
  desc: line.desc!,
  count: Number(line.count),
  system: line.system!,
  rewards: line.rewards!.split(' ').map((pair) => {
    const [name = '', count] = pair.split(':');
    return thing(name, Number(count));
  }),
}));
type Line = (typeof LINES)[number];

const idOf = ({ emblem, idx }: Line): number => 2000 + 10 * emblem + idx;
const ofEmblem = (emblem: number): Line[] => LINES.filter((line) => line.emblem === emblem);
const levelIn = (emblem: number): number => ofEmblem(emblem).find(({ event }) => event === LEVEL)!.count;
/** Whoever gets an emblem has just seen these parts of the game open: the last one asked him for this level. */
const levelBefore = (emblem: number): number => (emblem > 1 ? levelIn(emblem - 1) : levelOf(FuncId.Emblem));
const openedWith = (emblem: number): number[] => {
  const from = emblem > 1 ? levelBefore(emblem - 1) : 0;
  const fits = ({ level, isAnnounced }: Opening): boolean =>
    isAnnounced && level > from && level <= levelBefore(emblem);
  return openings.filter(fits).flatMap(({ functions }) => functions.slice(0, 1));
};
const isBadge = ({ id }: { readonly id: number }): boolean => id === THING.heroBadge;

export const emblems = [
  table(
    'CFG_Achieve',
    LINES.map((line) => {
      const { event, name, desc, count, system, rewards } = line;
      const way = [LEVEL, KILLS].includes(event) ? TO_HUNT : WAYS[system]!;
      const award = rewards.filter((reward) => !isBadge(reward));
      return {
        ...goal(idOf(line), event, desc, desc, count, event === CLEARED ? [ABYSS] : [], way, award),
        name,
        showGuide: way === TO_HUNT ? 1 : 0,
      };
    }),
  ),
  table('CFG_Function', [
    { id: TO_HUNT, name: '寻找怪物', icon: 'icon_location', conditons: [], func: `@@tpFunc,${TO_HUNT},1` },
  ]),
  table('CFG_Teleport', [{ ...hunts[0]!.way, id: TO_HUNT }]),
  table(
    'CFG_EmblemGroup',
    LINES.filter(({ idx }) => idx === 1).map(
      ({ emblem, name, day }): RowOf<'CFG_EmblemGroup'> => ({
        id: emblem,
        name,
        open_day: day,
        bg: `bg_emblem_${emblem}`,
        icon: `icon_emblem_${emblem}`,
        funcIds: openedWith(emblem),
        // Only the first one is given.
        awards: ofEmblem(emblem).flatMap(({ rewards }) => rewards.filter(isBadge)),
      }),
    ),
  ),
  table(
    'CFG_EmblemAchieve',
    LINES.map((line) => ({ id: line.emblem, idx: line.idx, achieve: idOf(line) })),
    'id',
    'idx',
  ),
];
