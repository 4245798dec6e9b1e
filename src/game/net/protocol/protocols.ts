/*
 * Ties the protocol classes to the code that reacts to their messages. `protocols` is the table of
 * systems, and the types below are derived from it, so a class added there can be given receivers
 * under its name at once. `receiving.add` hands receivers and hold-back rules to the classes
 * themselves, so they apply to the whole program and not to one caller; `receiving.clear` has each
 * class forget.
 */
import { Abyss100 } from './Abyss100';
import { Achieve6 } from './Achieve6';
import { Activity102 } from './Activity102';
import { Arena101 } from './Arena101';
import { Artifact21 } from './Artifact21';
import { Bag10 } from './Bag10';
import type { KeepMessage, ProtocolClass } from './BaseProtocol';
import { Buff3 } from './Buff3';
import { Chat7 } from './Chat7';
import { Default0 } from './Default0';
import { ElementBoss105 } from './ElementBoss105';
import { Equip9 } from './Equip9';
import { Friend14 } from './Friend14';
import { Guild11 } from './Guild11';
import { Hero17 } from './Hero17';
import { Login255 } from './Login255';
import { Loot12 } from './Loot12';
import { Mail13 } from './Mail13';
import { Misc15 } from './Misc15';
import { Movement1 } from './Movement1';
import { Observer16 } from './Observer16';
import { OpenServe22 } from './OpenServe22';
import { Pet19 } from './Pet19';
import { PetAdventrue103 } from './PetAdventrue103';
import { Property2 } from './Property2';
import { Skill5 } from './Skill5';
import { Spark104 } from './Spark104';
import { Store4 } from './Store4';
import { Task8 } from './Task8';
import { Team20 } from './Team20';

/** The systems whose messages the game receives, in the order in which their handlers are made. */
// biome-ignore format: a table
export const protocols = {
  Login255, Movement1, Default0, Property2, Store4, Skill5, Chat7, Buff3, Equip9, Bag10,
  Loot12, Misc15, Observer16, Hero17, Mail13, Abyss100, Achieve6, Task8, Guild11, Pet19,
  Arena101, Activity102, PetAdventrue103, Spark104, Artifact21, Team20, Friend14, OpenServe22, ElementBoss105,
};

type Protocols = typeof protocols;
/**
 * Infers the receivers from the function that a class's `receive` accepts. A class without a
 * fitting `receive` yields `never`.
 */
type ReceiversOf<Protocol> = Protocol extends { receive(make: () => infer Receivers): void } ? Receivers : never;

export type Receiving = { readonly [Name in keyof Protocols]?: () => ReceiversOf<Protocols[Name]> };
export type Keepers = { readonly [Name in keyof Protocols]?: KeepMessage };

/** Gives the protocols what the features do with their messages. */
export const receiving = {
  clear(): void {
    for (const protocol of Object.values(protocols)) protocol.forget();
  },
  add(receives: Receiving = {}, keeps: Keepers = {}): void {
    // `Object.entries` gives names as plain strings, so the table is widened to be read by them.
    // The `!` below relies on the parameter types: a name outside the table would throw.
    const all: Readonly<Record<string, ProtocolClass>> = protocols;
    for (const [name, make] of Object.entries(receives)) all[name]!.receive(make);
    // An assignment, so a later rule for the same system replaces the earlier one.
    for (const [name, keep] of Object.entries(keeps)) all[name]!.holdBack = keep;
  },
};
