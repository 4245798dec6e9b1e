/*
 * Maps the number of a feast to its set of tables, which the manager looks up by the current
 * theme. Row types are derived from the same sets, so pages work with any feast without knowing
 * which one runs.
 */
import { gameProto } from '#proto';
import { table } from '../../../../config/autoCFG/OrignCfg';

// Six feasts share one set of pages. What differs is data: each has ten tables of its own.

type Word = 'Ride' | 'Pet' | 'Treasure' | 'Rune' | 'Diamond' | 'Artifact';
/**
 * These names follow no single pattern, so the table of wishes is passed by name while the other
 * nine are built from the word.
 */
type Wishes =
  'CFG_LAD_PrayLib' | `CFG_LAD_${'Treasure' | 'Rune'}Lib` | `CFG_LAD_${'Pet' | 'Diamond' | 'Artifact'}PrayLib`;

const tablesOf = (word: Word, wishes: Wishes) => ({
  res: table(`CFG_LAD_${word}Res`),
  base: table(`CFG_LAD_${word}Base`),
  rank: table(`CFG_LAD_${word}Rank`),
  reach: table(`CFG_LAD_${word}Reach`),
  prayRank: table(`CFG_LAD_${word}PrayRank`),
  prayReach: table(`CFG_LAD_${word}PrayReach`),
  prayLib: table(wishes),
  gift: table(`CFG_LAD_${word}Gift`),
  consume: table(`CFG_LAD_${word}Consume`),
  recharge: table(`CFG_LAD_${word}Recharge`),
});
export type Theme = ReturnType<typeof tablesOf>;
/**
 * The tables are classes whose instances are the rows, hence the type of a row by its kind.
 */
export type Row<Kind extends keyof Theme> = InstanceType<Theme[Kind]>;
/** Of the ranking, or of that of the wishes. */
export type Band = Row<'rank'>;
export type Settings = NonNullable<ReturnType<Theme['base']['getOrign']>>;

const { LAD_ride, LAD_pet, LAD_treasure, LAD_rune, LAD_diamond, LAD_artifact } = gameProto.enum_def.LoopActivityDef;

/**
 * Numbers without a feast, such as 0, give undefined, and readers must allow for that.
 */
export const THEMES: Readonly<Partial<Record<number, Theme>>> = {
  [LAD_ride]: tablesOf('Ride', 'CFG_LAD_PrayLib'),
  [LAD_pet]: tablesOf('Pet', 'CFG_LAD_PetPrayLib'),
  [LAD_treasure]: tablesOf('Treasure', 'CFG_LAD_TreasureLib'),
  [LAD_rune]: tablesOf('Rune', 'CFG_LAD_RuneLib'),
  [LAD_diamond]: tablesOf('Diamond', 'CFG_LAD_DiamondPrayLib'),
  [LAD_artifact]: tablesOf('Artifact', 'CFG_LAD_ArtifactPrayLib'),
};
