import type { Socket } from 'node:net';
import { guestOf } from './hostOf';
import { Share } from './Share';

/** What Node.js does for a request, besides what is asked for. */
const REQUEST_MS = 0.1;
/** More than the pages of a whole office ask for before they have an answer. */
const MOST_WAITING = 200;

/** Whoever asks over HTTP from one address. */
class Guest {
  readonly sockets = new Set<Socket>();
  readonly requests: (() => void)[] = [];
  readonly share = new Share(
    () => {
      const answer = this.requests.shift();
      answer?.();
      return !!answer;
    },
    (isHeard) => {
      for (const socket of this.sockets) this.listen(socket, isHeard);
    },
  );

  listen(socket: Socket, isHeard = !this.share.isSpent): void {
    if (isHeard) socket.resume();
    else socket.pause();
  }
}

/** All connections of an address have one share together, or somebody would only need more of them. */
export class Guests {
  private readonly guests = new Map<string, Guest>();

  greet(socket: Socket): void {
    const address = guestOf({ socket });
    const guest = this.guests.get(address) ?? this.welcome(address);
    guest.sockets.add(socket);
    guest.share.follow(socket);
    socket.once('close', () => guest.sockets.delete(socket));
    // Node.js begins to read on its own.
    process.nextTick(() => guest.listen(socket));
  }
  private welcome(address: string): Guest {
    const now = performance.now();
    for (const [one, { sockets, share }] of this.guests)
      if (!sockets.size && share.restedAt < now) this.guests.delete(one);
    const guest = new Guest();
    this.guests.set(address, guest);
    return guest;
  }

  /** Answers as soon as the share of the address allows it, unless he has hung up by then. */
  hear(socket: Socket, answer: () => void): void {
    const guest = this.guests.get(guestOf({ socket }));
    if (!guest) return;
    if (guest.requests.length < MOST_WAITING) guest.requests.push(() => socket.destroyed || answer());
    else socket.destroy();
    guest.share.receive(REQUEST_MS);
  }

  /** The connection goes on as one of the game, which has a share of its own. */
  release(socket: Socket): void {
    this.guests.get(guestOf({ socket }))?.sockets.delete(socket);
    socket.removeAllListeners('data');
  }
}
