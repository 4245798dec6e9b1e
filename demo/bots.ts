import { setTimeout } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { Bot } from './Bot';
import { groundOf } from './server/world/Ground';
import { towards } from './server/world/Line';
import { VILLAGE } from './server/world/Scene';

/**
 * Company: `npx tsx demo/bots.ts --count 20 --api http://127.0.0.1:7350`. They walk about until Ctrl+C.
 */
const { values } = parseArgs({
  options: {
    count: { type: 'string', default: '20' },
    api: { type: 'string', default: 'http://127.0.0.1:7350' },
  },
});

const STEP_MS = 200;
const STEP = 60;
/** How far from where they arrive they go. */
const WANDERS = 700;

const MINUTE_MS = 60_000;

const ground = groundOf(VILLAGE);

/** One address brings only so many new heroes in a minute: the next one waits. */
const enter = (name: string): Promise<Bot> =>
  Bot.enter(values.api, name).catch(async ({ message }: Error) => {
    console.log(message);
    await setTimeout(MINUTE_MS);
    return Bot.enter(values.api, name);
  });

async function live(number: number): Promise<void> {
  const bot = await enter(`旅伴${number}`);
  const start = bot.place;
  let goal = start;
  setInterval(() => {
    const next = towards(bot.place, goal, STEP);
    const isThere = next.x === bot.place.x && next.y === bot.place.y;
    if (!isThere && ground.isFree(next)) return bot.walk(next);
    // A rest now and then.
    if (Math.random() < 0.9) return;
    const angle = Math.random() * 2 * Math.PI;
    const far = Math.random() * WANDERS;
    goal = { x: Math.round(start.x + Math.cos(angle) * far), y: Math.round(start.y + Math.sin(angle) * far) };
  }, STEP_MS);
}

for (let number = 1; number <= Number(values.count); number++) await live(number);
console.log(`${values.count} of them are there.`);
