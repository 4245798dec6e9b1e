/*
 * Puts the features into one ordered array and lets the compiler prove that together they answer
 * every manager `App` knows. `as const satisfies` checks each entry against `Feature` but keeps
 * its exact type. With a plain annotation as `Feature[]` the names of the managers would be lost,
 * and the types at the end would have nothing to compare. A new feature has to be imported and
 * given its place in the array.
 */
import type { Managers } from '../App';
import { crossing } from './crossing';
import type { Feature } from './Feature';
import { achieve } from './modules/achieve/achieve';
import { arena } from './modules/arena/arena';
import { artifact } from './modules/artifact/artifact';
import { auction } from './modules/auction/auction';
import { award } from './modules/award/award';
import { bag } from './modules/bag/bag';
import { baoshi } from './modules/baoshi/baoshi';
import { bossSys } from './modules/bossSys/bossSys';
import { boxBag } from './modules/boxBag/boxBag';
import { campaign } from './modules/campaign/campaign';
import { chat } from './modules/chat/chat';
import { collection } from './modules/collection/collection';
import { cycleAct } from './modules/cycleAct/cycleAct';
import { draw } from './modules/draw/draw';
import { dressUp } from './modules/dressUp/dressUp';
import { elementalBoss } from './modules/elementalBoss/elementalBoss';
import { elementEquip } from './modules/elementEquip/elementEquip';
import { email } from './modules/email/email';
import { emblem } from './modules/emblem/emblem';
import { equipment } from './modules/equipment/equipment';
import { fight } from './modules/fight/fight';
import { friend } from './modules/friend/friend';
import { gm } from './modules/gm/gm';
import { godGear } from './modules/godGear/godGear';
import { guide } from './modules/guide/guide';
import { guild } from './modules/guild/guild';
import { hero } from './modules/hero/hero';
import { main } from './modules/main/main';
import { mount } from './modules/mount/mount';
import { openServerBoss } from './modules/openServerBoss/openServerBoss';
import { openServerLaunch } from './modules/openServerLaunch/openServerLaunch';
import { pet } from './modules/pet/pet';
import { petAdventure } from './modules/pet/petAdventure';
import { physicsActivity } from './modules/physicsActivity/physicsActivity';
import { secretRealm } from './modules/secretRealm/secretRealm';
import { shop } from './modules/shop/shop';
import { skill } from './modules/skill/skill';
import { soulCelebration } from './modules/soulCelebration/soulCelebration';
import { spacetimeRift } from './modules/spacetimeRift/spacetimeRift';
import { talent } from './modules/talent/talent';
import { team } from './modules/team/team';
import { shell } from './shell';
import { world } from './world';

/** Everything that the game is made of, in the order in which the server's messages reach it. First requests go out in this order, too. */
export const features = [
  shell,
  world,
  crossing,
  fight,
  main,
  achieve,
  emblem,
  award,
  guild,
  arena,
  bag,
  auction,
  baoshi,
  bossSys,
  skill,
  draw,
  talent,
  collection,
  equipment,
  elementEquip,
  dressUp,
  guide,
  openServerBoss,
  hero,
  mount,
  godGear,
  artifact,
  pet,
  petAdventure,
  boxBag,
  secretRealm,
  campaign,
  elementalBoss,
  spacetimeRift,
  shop,
  email,
  chat,
  friend,
  team,
  cycleAct,
  openServerLaunch,
  physicsActivity,
  soulCelebration,
  gm,
] as const satisfies readonly Feature[];

/**
 * A conditional type on a bare parameter is worked out for each member of a union separately. One
 * feature with managers A and another with B thus give A | B, while `keyof` on the union itself
 * would give only the names they share. Features without `managers` add nothing. The parameter
 * `Record` hides the built-in type of that name here.
 */
type NamesIn<Record> = Record extends { readonly managers: infer Answers } ? keyof Answers : never;
type Answered = NamesIn<(typeof features)[number]>;

/** Doesn't compile while somebody asks for a manager that no feature answers. It names them. */
type Unanswered = Exclude<keyof Managers, Answered>;
// If no name is left over, the condition gives `true` and the line compiles. If, say, 'BagManager'
// were left, `true` would have to satisfy that string, and the error quotes it. At run time this
// is an expression without effect.
true satisfies [Unanswered] extends [never] ? true : Unanswered;
