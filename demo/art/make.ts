import { makeLook } from './look/make';
import { makeSound } from './sound/make';
import { makeWorld } from './world/make';

// Draws and records all that changed: the interface, units and maps, music and effects.
await makeLook();
await makeWorld();
await makeSound();
