import { Bot } from '../demo/Bot';
import { startServer } from '../demo/server/startServer';
import { quick, time } from './measure';

const SECONDS = 600;
const BEATS = 10;

/** A second of a hundred residents, against what the village itself does in that time while one player is there. */
export async function residents(): Promise<Record<string, number>> {
  const { apiUrl, home, town, stop } = await startServer({ residents: true });
  const bot = await Bot.enter(apiUrl, 'visitor');
  const village = time(SECONDS, () => {
    for (let beat = 0; beat < BEATS; beat++) home.world.tick();
  });
  const now = Date.now();
  const people = time(SECONDS, (second) => town!.tick(now + 1000 * second));
  bot.leave();
  await stop();
  return { residents: quick(people) / quick(village) };
}
