import type { Managers } from '../App';
import type { newAccount } from '../newAccount';
import { crossing } from './crossing';
import type { Feature } from './Feature';
import { achieve } from './modules/achieve/achieve';
import { artifact } from './modules/artifact/artifact';
import { award } from './modules/award/award';
import { bag } from './modules/bag/bag';
import { baoshi } from './modules/baoshi/baoshi';
import { bossSys } from './modules/bossSys/bossSys';
import { emblem } from './modules/emblem/emblem';
import { equipment } from './modules/equipment/equipment';
import { fight } from './modules/fight/fight';
import { godGear } from './modules/godGear/godGear';
import { guide } from './modules/guide/guide';
import { guild } from './modules/guild/guild';
import { hero } from './modules/hero/hero';
import { main } from './modules/main/main';
import { mount } from './modules/mount/mount';
import { openServerBoss } from './modules/openServerBoss/openServerBoss';
import { pet } from './modules/pet/pet';
import { petAdventure } from './modules/pet/petAdventure';
import { skill } from './modules/skill/skill';
import { shell } from './shell';
import { world } from './world';

/** Everything that the game is made of, in the order in which the server's messages reach it. */
export const features = [
  shell,
  world,
  crossing,
  fight,
  main,
  achieve,
  emblem,
  award,
  bag,
  baoshi,
  bossSys,
  skill,
  equipment,
  guide,
  guild,
  openServerBoss,
  hero,
  mount,
  godGear,
  artifact,
  pet,
  petAdventure,
] as const satisfies readonly Feature[];

type NamesIn<Record> = Record extends { readonly managers: infer Answers } ? keyof Answers : never;
type Answered = NamesIn<(typeof features)[number]> | keyof typeof newAccount;

/** Doesn't compile while somebody asks for a manager that no feature answers, nor the new account. It names them. */
export type Unanswered = Exclude<keyof Managers, Answered>;
true satisfies [Unanswered] extends [never] ? true : Unanswered;
