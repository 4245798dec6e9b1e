/** `isFirstEnter` is false after a move to another server. */
export type Request = (isFirstEnter: boolean) => void;

/** What the features want to know as soon as the player is in the game, in the order in which they joined. */
export const firstRequests: Request[] = [];

export function sendFirstRequests(isFirstEnter: boolean): void {
  for (const ask of firstRequests) ask(isFirstEnter);
}
