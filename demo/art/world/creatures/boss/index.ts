// One file a boss: each has a body, three attacks and a death of its own.
export { boneking } from './boneking';
export { dragon } from './dragon';
export { mammoth } from './mammoth';
export { sandworm } from './sandworm';
export { toad } from './toad';
export { treant } from './treant';
