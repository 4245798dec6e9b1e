/** Who is there, for the floors below them. Only as types: whoever needs more raises an event. */
export type { Client } from './door/Client';
export type { GameServer } from './door/GameServer';
export type { Moments } from './systems/system';
export type { Hero } from './world/Hero';
export type { Monster } from './world/Monster';
export type { Scene } from './world/Scene';
