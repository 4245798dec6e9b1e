import { battles } from './adventure/battles';
import { dungeons } from './adventure/dungeons';
import { tasks } from './adventure/tasks';
import { constants } from './core/constants';
import { functions } from './core/functions';
import { properties } from './core/properties';
import { textTables } from './core/texts';
import { fight } from './fight';
import { companions, petItems } from './growth/companions';
import { treasureItems, treasures } from './growth/treasures';
import { armour, armourNames } from './items/armour';
import { bags, equipment } from './items/equipment';
import { pieceItems } from './items/pieces';
import { relicItems, relics } from './items/relics';
import { things } from './items/things';
import { weapons } from './items/weapons';
import { type Table, table } from './table';
import { festivals } from './town/festivals';
import { guild } from './town/guild';
import { shops } from './town/shops';
import { heroes } from './world/heroes';
import { monsters } from './world/monsters';
import { scenes } from './world/scenes';

/** All tables of the game. */
export const tables: readonly Table[] = [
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
    ...weapons,
    ...armour,
    ...relicItems,
    ...petItems,
    ...treasureItems,
    ...pieceItems,
  ]),
  ...armourNames,
  ...equipment,
  ...bags,
  ...relics,
  ...treasures,
  ...companions,
  ...tasks,
  ...dungeons,
  ...battles,
  ...guild,
  ...shops,
  ...festivals,
];
