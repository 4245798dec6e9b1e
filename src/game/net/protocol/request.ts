import type { ServerMessages } from '#proto';

/** The server answers at once. After so many milliseconds it has refused, or its answer is lost. */
const PATIENCE = 3000;

interface Waiting {
  readonly name: string;
  fits(answer: unknown): boolean;
  end(answer: unknown): void;
}

/** Whoever asked first stands first. */
const waiting = new Set<Waiting>();
/** Messages that have left, or will when the connection is back. */
let sent = 0;

/**
 * Sends, and gives what the server answers, as soon as the models know it:
 *
 *     const answer = await request(() => Equip9.sendUpgradeStar(key, food), 's_weapon_star_up_ret_6');
 *
 * Null if the request was refused, if three seconds passed in silence, or if the connection ended or the player left
 * meanwhile. The server may have done its part all the same: what the player has is in the models. Each answer goes to one
 * request, to the first that it fits.
 */
export function request<Name extends keyof ServerMessages>(
  send: () => void,
  answerName: Name,
  fits: (answer: ServerMessages[Name]) => boolean = () => true,
): Promise<ServerMessages[Name] | null> {
  const before = sent;
  send();
  if (sent === before) return Promise.resolve(null);
  return new Promise((resolve) => {
    const end = (answer: unknown): void => {
      clearTimeout(timer);
      waiting.delete(one);
      resolve(answer as ServerMessages[Name] | null);
    };
    const one: Waiting = { name: answerName, fits: fits as Waiting['fits'], end };
    const timer = setTimeout(end, PATIENCE, null);
    waiting.add(one);
  });
}

/** What the network tells those who wait. */
export const requests = {
  leaves(): void {
    sent++;
  },
  /** It was kept from leaving, and never will. */
  stays(): void {
    sent--;
  },
  answer(name: string, answer: unknown): void {
    for (const one of waiting) if (one.name === name && one.fits(answer)) return one.end(answer);
  },
  /** The server answers in order, so this is about the first one. */
  refuse(): void {
    for (const first of waiting) return first.end(null);
  },
  /** The connection is over. */
  lose(): void {
    for (const one of waiting) one.end(null);
  },
};
