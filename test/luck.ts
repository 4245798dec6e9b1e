import { chance } from '../demo/art/sound/dsp';

// Luck falls alike in every run: what fails once fails again.
Math.random = chance('luck');
