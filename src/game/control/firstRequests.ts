/** By what is asked for. `isFirstEnter` is false after a move to another server. */
type Request = (isFirstEnter: boolean) => void;

const nothing: Request = () => {};

/** What the features want to know as soon as the player is in the game, in this order. */
export const firstRequests = {
  popups: nothing,
  guilds: nothing,
  arena: nothing,
  bags: nothing,
  auctions: nothing,
  petAdventures: nothing,
  expedition: nothing,
};

export type FirstRequests = { readonly [Name in keyof typeof firstRequests]?: Request };

export function sendFirstRequests(isFirstEnter: boolean): void {
  for (const ask of Object.values(firstRequests)) ask(isFirstEnter);
}
