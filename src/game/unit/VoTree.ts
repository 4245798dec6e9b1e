import { VoCharacter } from './VoCharacter';

/** A tree or an ore that can be gathered. */
export class VoTree extends VoCharacter {}
