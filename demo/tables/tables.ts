/*
 * Gathers the tables that the other modules build as they are imported and merges those of the
 * same name into one list, which is what gets packed and tested. The items are the exception:
 * their rows come from many modules and are put into a single table right here. Order carries
 * through: a table stands where its first part stood, and its rows follow the order of the parts
 * in the list below.
 */
import { abyss } from './adventure/abyss';
import { battles } from './adventure/battles';
import { bosses } from './adventure/bosses';
import { dungeons } from './adventure/dungeons';
import { emblems } from './adventure/emblems';
import { guides } from './adventure/guides';
import { idle } from './adventure/idle';
import { invasion } from './adventure/invasion';
import { storyTables } from './adventure/story';
import { tasks } from './adventure/tasks';
import { war } from './adventure/war';
import { constants } from './core/constants';
import { functions } from './core/functions';
import { properties } from './core/properties';
import { textTables } from './core/texts';
import { fight } from './fight';
import { artifactItems, artifacts, universalPieces } from './growth/artifacts';
import { collectibleItems, collectibles } from './growth/collectibles';
import { companions, petItems } from './growth/companions';
import { draws } from './growth/draws';
import { lookItems, looks } from './growth/looks';
import { talents } from './growth/talents';
import { armour, armourNames } from './items/armour';
import { bags, equipment } from './items/equipment';
import { gifts } from './items/gifts';
import { pieceItems } from './items/pieces';
import { privilegeCards } from './items/privilegeCards';
import { relicItems, relics } from './items/relics';
import { sources } from './items/sources';
import { things } from './items/things';
import { weapons } from './items/weapons';
import { type Table, table } from './table';
import { festivals } from './town/festivals';
import { guild } from './town/guild';
import { shops } from './town/shops';
import { heroes, suitTo } from './world/heroes';
import { monsters } from './world/monsters';
import { scenes } from './world/scenes';

/** What belongs together is written together: rows of one table may come from several files. */
function join(parts: readonly Table[]): readonly Table[] {
  // A Map keeps the place of a name when its value is replaced, so later parts don't move a table
  // to the end.
  const joined = new Map<string, Table>();
  for (const part of parts) {
    // The first part of a name starts from nothing: no rows, and places that are empty for a table
    // with rows but null for a record of settings.
    const { name, rows, places } = joined.get(part.name) ?? { ...part, rows: [], places: part.places && [] };
    // On the first part there are no rows yet, so a single record passes. On the second, null on
    // either side means that a record would be mixed with other rows, and there is no way to merge
    // that.
    if (rows.length && !(places && part.places)) throw new Error(`${name} is one record, but two files write it.`);
    // Rows and places grow in step, so that places[i] still belongs to rows[i]: two rows and then
    // three give five of both. Equal keys from two parts aren't noticed here; findFaults reports
    // them as two rows in one place.
    joined.set(name, {
      name,
      rows: [...rows, ...part.rows],
      places: places && part.places && [...places, ...part.places],
    });
  }
  return [...joined.values()];
}

/** All tables of the game. */
export const tables = join([
  ...functions,
  ...properties,
  ...constants,
  ...textTables,
  ...scenes,
  ...heroes,
  ...monsters,
  ...fight,
  table('CFG_Item_Int', [
    ...things,
    ...weapons.map(suitTo),
    ...armour,
    ...relicItems,
    ...petItems,
    ...artifactItems,
    ...collectibleItems,
    ...lookItems,
    ...universalPieces,
    ...privilegeCards,
    ...pieceItems,
  ]),
  ...armourNames,
  ...equipment,
  ...bags,
  ...relics,
  ...artifacts,
  ...collectibles,
  ...draws,
  ...looks,
  ...talents,
  ...gifts,
  ...sources,
  ...companions,
  ...storyTables,
  ...tasks,
  ...emblems,
  ...guides,
  ...abyss,
  ...idle,
  ...war,
  ...dungeons,
  ...battles,
  ...bosses,
  ...invasion,
  ...guild,
  ...shops,
  ...festivals,
]);
