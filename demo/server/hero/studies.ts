import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { AttrEntry, AttrList } from '../../../src/config/struct/cells';
import { rowsOf } from '../../tables/table';
import { guild as guildTables } from '../../tables/town/guild';
import { type Actor, keep } from '../accounts/Accounts';
import { giving } from './growth';
import { type Guild, memberOf } from './guilds';

// What a guild has studied, and what its members have of it. How they study is in `systems/GuildStudies11.ts`.

export type Level = RowOf<'CFG_GuildTech'>;
export interface Study {
  lv: number;
  /** What the members have put into the next level. It stays full while that is studied. */
  progress: number;
  /** When that will be done, in server seconds; 0 while nobody studies it. */
  time: number;
}

/** The levels of each study of each line. All of them count from 1. */
export const LINES: readonly (readonly (readonly Level[])[])[] = rowsOf(guildTables, 'CFG_GuildTech').reduce(
  (lines: Level[][][], row) => {
    lines[row.id - 1] ??= [];
    lines[row.id - 1]![row.subId - 1] ??= [];
    lines[row.id - 1]![row.subId - 1]!.push(row);
    return lines;
  },
  [],
);

const newcomer = () => ({ lines: LINES.map((line) => line.map((): Study => ({ lv: 0, progress: 0, time: 0 }))) });
const stateOf = keep('guild studies', (_: Guild) => newcomer());
export const studiesOf = (guild: Guild): readonly (readonly Study[])[] => stateOf(guild).lines;

/** The level that comes next; none at the highest. */
export const nextOf = (line: number, study: number, { lv }: Study): Level | undefined => LINES[line]?.[study]?.[lv];

export const isOpen = (guild: Guild, { unlock }: Level): boolean =>
  !unlock?.[0] || (studiesOf(guild)[unlock[0].id - 1] ?? []).reduce((sum, { lv }) => sum + lv, 0) >= unlock[0].value;

/** What could be paid for now, the cheapest first. Lines and studies count from 0. */
export const openStudies = (guild: Guild) =>
  studiesOf(guild)
    .flatMap((line, i) =>
      line.flatMap((study, j) => {
        const next = nextOf(i, j, study);
        return next && !study.time && isOpen(guild, next) ? [{ line: i, part: j, study, next }] : [];
      }),
    )
    .sort((a, b) => a.next.progress - b.next.progress);

/** An old guild has already learned something, for so many points. */
export function studyAhead(guild: Guild, points: number): void {
  for (let left = points; ; ) {
    const [first] = openStudies(guild);
    if (!first || first.next.progress > left) return;
    left -= first.next.progress;
    first.study.lv++;
  }
}

/** Whoever fights asks for it with each blow, so it's added up only after something was learned. */
const known = new WeakMap<Guild, AttrList>();
export const relearn = (guild: Guild): unknown => known.delete(guild);

function addUp(guild: Guild): AttrList {
  const sums = new Map<number, AttrEntry>();
  for (const [i, line] of studiesOf(guild).entries())
    for (const [j, { lv }] of line.entries())
      for (const { type, value } of LINES[i]![j]![lv - 1]?.attrs ?? [])
        sums.set(type, { type, value: value + (sums.get(type)?.value ?? 0) });
  const list = [...sums.values()];
  known.set(guild, list);
  return list;
}

/** Of the guild to which he belongs now. */
export function attributesOfStudies(actor: Actor): AttrList {
  const guild = memberOf(actor);
  return guild ? (known.get(guild) ?? addUp(guild)) : [];
}

export const studies = giving('guildTech', attributesOfStudies);
