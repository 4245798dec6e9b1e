import { Tally } from '../accounts/Tally';

/** So many lines a minute may anybody's doings fill in the log. */
const MOST_LINES = 60;
const lines = new Tally(MOST_LINES);

/** Tells whoever runs the server what somebody at this address has sent, or why he was let go. */
export function complain(address: string, text: string): void {
  if (lines.add(address)) console.warn(text);
}
