import { gameProto } from '#proto';

const { AbyssNormal, AbyssWonderland } = gameProto.AbyssFbType;

/** Seconds that a run takes of the day's time at least, however soon it has ended. */
export const LEAST_SECONDS = { [AbyssNormal]: 60, [AbyssWonderland]: 120 } as const;
