import type { gameProto, ServerMessages } from '#proto';

/** The server answers at once. After so many milliseconds it has refused, or its answer is lost. */
const PATIENCE = 3000;

interface Waiting {
  /** The requests that it sent, and the answer that it waits for. */
  readonly asked: ReadonlySet<string>;
  readonly names: readonly string[];
  fits(answer: unknown): boolean;
  end(answer: unknown): void;
}

/** Whoever asked first stands first. */
const waiting = new Set<Waiting>();
/** Requests that somebody who is going to wait sends now, or that will leave when the connection is back. */
let leaving = new Set<string>();
/** When the last message came; 0 without a connection. */
let heardAt = 0;
/** A line that lives answers a ping sooner. */
const SILENCE = 900;
const LOOK = 1000;
/** Then he may try again. */
const MOST_LOOKS = 8;

/**
 * Sends, and gives what the server answers, as soon as the models know it:
 *
 *     const answer = await request(() => Equip9.sendUpgradeStar(key, food), 's_weapon_star_up_ret_6');
 *
 * Null if the request was refused, if three seconds passed without an answer, or if the connection ended or the player left
 * meanwhile. While the line is silent the request may still be on its way: whoever asked again would pay twice. The server
 * may have done its part all the same: what the player has is in the models. Each answer goes to one request, to the first
 * that it fits. What may fail by luck has two answers: name both.
 */
export function request<Name extends keyof ServerMessages>(
  send: () => void,
  answerName: Name | readonly Name[],
  fits: (answer: ServerMessages[Name]) => boolean = () => true,
): Promise<ServerMessages[Name] | null> {
  const asked = new Set<string>();
  leaving = asked;
  send();
  leaving = new Set();
  if (!asked.size) return Promise.resolve(null);
  return new Promise((resolve) => {
    const end = (answer: unknown): void => {
      clearTimeout(timer);
      waiting.delete(one);
      resolve(answer as ServerMessages[Name] | null);
    };
    const one: Waiting = { asked, names: [answerName].flat(), fits: fits as Waiting['fits'], end };
    let looks = 0;
    let pingedAt = 0;
    const look = (): void => {
      const isSilent = heardAt > 0 && heardAt < (pingedAt || Date.now() - SILENCE);
      const isStalled = looks > 1;
      if (looks === MOST_LOOKS || !(isSilent || isStalled)) return end(null);
      // Once the line lives again, the answer comes in its turn.
      looks = isSilent ? looks + 1 : MOST_LOOKS;
      pingedAt = Date.now();
      if (isSilent) requests.ping();
      timer = setTimeout(look, isSilent ? LOOK : PATIENCE);
    };
    let timer = setTimeout(look, PATIENCE);
    waiting.add(one);
  });
}

/** For what the server keeps a record of: waits until that has changed. */
export const requestRecord = (
  send: () => void,
  kind: gameProto.enum_def.ActorDataType,
  id: number,
): Promise<ServerMessages['s_actor_list_data_change_5'] | null> =>
  request(send, 's_actor_list_data_change_5', ({ type, data }) => type === kind && data?.id === id);

/** For what changes a number of the player: waits until that has changed. */
export const requestChange = (
  send: () => void,
  property: number,
): Promise<ServerMessages['s_actor_map_data_change_2'] | null> =>
  request(send, 's_actor_map_data_change_2', ({ vals }) => property in vals);

/** What the network tells those who wait. */
export const requests = {
  leaves(request: string): void {
    leaving.add(request);
  },
  /** It was kept from leaving, and never will. */
  stays(request: string): void {
    leaving.delete(request);
  },
  /** Asks for a sign of life. Set by the connection. */
  ping(): void {},
  /** The line lives. */
  hear(): void {
    heardAt = Date.now();
  },
  answer(name: string, answer: unknown): void {
    for (const one of waiting) if (one.names.includes(name) && one.fits(answer)) return one.end(answer);
  },
  /** The server answers in order, so this is about the first who sent such a request. */
  refuse(request: string): void {
    for (const one of waiting) if (one.asked.has(request)) return one.end(null);
  },
  /** The connection is over. */
  lose(): void {
    for (const one of waiting) one.end(null);
  },
};
