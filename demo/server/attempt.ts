/** A fault in one part of the game costs the players nothing else. */
export function attempt(what: string, action: () => void): void {
  try {
    action();
  } catch (error) {
    console.error(`${what} failed:`, error);
  }
}
