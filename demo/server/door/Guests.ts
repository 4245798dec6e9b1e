import type { Socket } from 'node:net';
import { guestOf } from './hostOf';
import { Share } from './Share';

/** Whoever is connected, by their addresses. */
export class Guests {
  private readonly shares = new Map<string, Share>();

  shareOf(socket: Socket): Share {
    const address = guestOf({ socket });
    const known = this.shares.get(address);
    if (known) return known;
    for (const [one, { isOver }] of this.shares) if (isOver) this.shares.delete(one);
    const share = new Share();
    this.shares.set(address, share);
    return share;
  }
}
