import { type Frame, wholeFrame } from './Frame';

/** The renderer draws a crossed box here: what stands in for a picture that exists nowhere. */
export const standIn: { frame: Frame | null } = { frame: null };

export const missingFrame = (): Frame => standIn.frame ?? wholeFrame(null, 64, 64);
