import type { Browser, Page } from 'playwright-core';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { median } from './measure';

const ROUNDS = 5;
const ANOTHER_LAND = 2;
const SETTLING_MS = 2000;
const VIEWPORT = { width: 1366, height: 768 };
const BUTTONS = { field: [703, 420], confirm: [683, 546], agree: [500, 696], start: [683, 634] } as const;

/** Seconds that the main thread works, waiting for the graphics card included, until the page logs a text. */
async function work(page: Page, address: string, text: string, act?: () => Promise<void>): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const reached = page.waitForEvent('console', {
    predicate: (message) => message.text().includes(text),
    timeout: 120_000,
  });
  await page.goto(address);
  await act?.();
  await reached;
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))));
  // The graphics card may still be at work: a pixel can't be read before it has ended.
  await page.evaluate(() => {
    const gl = document.querySelector('canvas')!.getContext('webgl2')!;
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  });
  const { metrics } = await session.send('Performance.getMetrics');
  const secondsOf = (task: string): number => metrics.find(({ name }) => name === task)!.value;
  return secondsOf('TaskDuration') - secondsOf('DevToolsCommandDuration'); // without what this measuring asks of the page
}

/** For the page: keeps the length of the longest frame, in milliseconds. */
const WATCH_FRAMES = `{
  let last = performance.now();
  const frame = () => {
    const now = performance.now();
    longestFrame = Math.max(longestFrame, now - last);
    last = now;
    requestAnimationFrame(frame);
  };
  longestFrame = 0;
  frame();
}`;

/** The longest frame while the hero goes into another land, where he has never been. */
async function changeLand(page: Page, { home }: RunningServer): Promise<number> {
  await page.waitForTimeout(SETTLING_MS);
  await page.evaluate('longestFrame = 0');
  const player = [...home.clients].at(-1)!.player!;
  const land = home.world.scene(ANOTHER_LAND, player.actor)!;
  const isReady = page.waitForEvent('console', (message) => message.text().includes('map ready'));
  home.world.travel(player, land, land.arriveAt());
  await isReady;
  await page.waitForTimeout(SETTLING_MS);
  return page.evaluate('longestFrame');
}

/**
 * From the page to the hero in the village, against plain Pixi that loads, uploads and shows the same pictures. Then the
 * longest frame of his way into another land, against that of plain Pixi.
 */
export async function startWorld(browser: Browser, game: string, plain: string): Promise<Record<string, number>> {
  const server = await startServer();
  let pictures: string[] = [];
  const frames: { readonly game: number[]; readonly pixi: number[] } = { game: [], pixi: [] };

  const own = async (round: number): Promise<number> => {
    const context = await browser.newContext({ viewport: VIEWPORT });
    await context.addInitScript(WATCH_FRAMES);
    // A worker makes the game's pictures. What is only fetched ahead isn't among them.
    await context.addInitScript(() => {
      const made: string[] = [];
      const { postMessage } = Worker.prototype;
      Worker.prototype.postMessage = function (errands: { order: { url: string; picture?: object } }[]) {
        // Another worker draws the letters: its tasks are no lists.
        for (const { order } of Array.isArray(errands) ? errands : [])
          if (order.picture) made.push(new URL(order.url).pathname);
        postMessage.call(this, errands);
      };
      Object.assign(globalThis, { made });
    });
    const page = await context.newPage();
    const tap = ([x, y]: readonly [number, number]): Promise<void> => page.mouse.click(x, y);
    const seconds = await work(page, `${game}?apiUrl=${server.apiUrl}`, 'world shown', async () => {
      await page.waitForFunction(() => (globalThis as { ready?: boolean }).ready);
      const login = page.waitForEvent('console', (message) => message.text().includes('login shown'));
      await tap(BUTTONS.field);
      await page.keyboard.type(`bench${round}`);
      await tap(BUTTONS.confirm);
      await login;
      await page.waitForTimeout(150); // longer, and the login's own animation would count
      await tap(BUTTONS.agree);
      await tap(BUTTONS.start);
    });
    pictures = await page.evaluate(() => [...new Set((globalThis as unknown as { made: string[] }).made)]);
    frames.game.push(await changeLand(page, server));
    await context.close();
    return seconds;
  };
  const least = async (): Promise<number> => {
    const context = await browser.newContext({ viewport: VIEWPORT });
    await context.addInitScript(WATCH_FRAMES);
    const page = await context.newPage();
    const seconds = await work(page, `${plain}bench/start.html?pictures=${pictures.join(',')}`, 'shown');
    frames.pixi.push(await page.evaluate('longestFrame'));
    await context.close();
    return seconds;
  };

  try {
    await own(ROUNDS); // a browser's first page also waits for its graphics process to start
    const sums = { game: 0, pixi: 0 };
    for (let round = 0; round < ROUNDS; round++) {
      const [game, pixi] = [await own(round), await least()];
      if (process.env.VERBOSE) {
        console.log(`start-world: ${game} s against ${pixi} s, ${pictures.length} pictures`);
        console.log(`change-land: ${frames.game.at(-1)} ms against ${frames.pixi.at(-1)} ms`);
      }
      sums.game += game;
      sums.pixi += pixi;
    }
    // Uploads take now this long, now three times as long: a median would jump between the two.
    return { 'start-world': sums.game / sums.pixi, 'change-land': median(frames.game) / median(frames.pixi) };
  } finally {
    await server.stop();
  }
}
