import { prepare } from '../../scripts/prepare';
import { makeLook } from './look/make';
import { makeSound } from './sound/make';
import { makeLandPictures } from './world/landPictures';
import { makeWorld } from './world/make';

// Draws and records all that changed: the interface, units and maps, music and effects.
await makeLook();
await makeWorld();
await prepare(); // the maps show the new things
await makeLandPictures();
await makeSound();
