import type { Managers } from '../App';
import type { newAccount } from '../newAccount';
import { crossing } from './crossing';
import type { Feature } from './Feature';
import { achieve } from './modules/achieve/achieve';
import { award } from './modules/award/award';
import { bag } from './modules/bag/bag';
import { bossSys } from './modules/bossSys/bossSys';
import { equipment } from './modules/equipment/equipment';
import { fight } from './modules/fight/fight';
import { guide } from './modules/guide/guide';
import { guild } from './modules/guild/guild';
import { main } from './modules/main/main';
import { openServerBoss } from './modules/openServerBoss/openServerBoss';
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
  award,
  bag,
  bossSys,
  equipment,
  guide,
  guild,
  openServerBoss,
] as const satisfies readonly Feature[];

type NamesIn<Record> = Record extends { readonly managers: infer Answers } ? keyof Answers : never;
type Answered = NamesIn<(typeof features)[number]> | keyof typeof newAccount;

/** Doesn't compile while somebody asks for a manager that no feature answers, nor the new account. It names them. */
export type Unanswered = Exclude<keyof Managers, Answered>;
true satisfies [Unanswered] extends [never] ? true : Unanswered;
