import { CFG_ElixirEx } from '../../../config/newCfg/growth/CFG_ElixirEx';
import type { Feature } from '../../Feature';

/** The heroes that a player can play, and what they are taught. */
export const hero = { managers: { CFG_ElixirEx: () => CFG_ElixirEx } } satisfies Feature;
