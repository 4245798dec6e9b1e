import type { GameSystem } from '../system';
import { arena101 } from './Arena101';
import { bag10 } from './Bag10';
import { achieve6, activities15, equip9, lists2 } from './belongings';
import { default0 } from './Default0';
import { login255 } from './Login255';
import { loot12 } from './Loot12';
import { misc15 } from './Misc15';
import { movement1 } from './Movement1';
import { pk18 } from './Pk18';
import { property2 } from './Property2';
import { skill5 } from './Skill5';
import { spark104 } from './Spark104';
import { travel15 } from './Travel15';

/** All parts of the game, in the order in which they tell a hero who enters what he has. The last one lets him in. */
export const systems: readonly GameSystem[] = [
  login255,
  property2,
  misc15,
  lists2,
  equip9,
  skill5,
  achieve6,
  activities15,
  bag10,
  movement1,
  loot12,
  travel15,
  pk18,
  arena101,
  spark104,
  default0,
];
