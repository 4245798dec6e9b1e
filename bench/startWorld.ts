import type { Browser, Page } from 'playwright-core';
import { startServer } from '../demo/server/startServer';

const ROUNDS = 5;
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

/** From the page to the hero in the village, against plain Pixi that loads, uploads and shows the same pictures. */
export async function startWorld(browser: Browser, game: string, plain: string): Promise<Record<string, number>> {
  const server = await startServer();
  let pictures: string[] = [];

  const own = async (round: number): Promise<number> => {
    const context = await browser.newContext({ viewport: VIEWPORT });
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
    await context.close();
    return seconds;
  };
  const least = async (): Promise<number> => {
    const context = await browser.newContext({ viewport: VIEWPORT });
    const seconds = await work(
      await context.newPage(),
      `${plain}bench/start.html?pictures=${pictures.join(',')}`,
      'shown',
    );
    await context.close();
    return seconds;
  };

  try {
    await own(ROUNDS); // a browser's first page also waits for its graphics process to start
    const sums = { game: 0, pixi: 0 };
    for (let round = 0; round < ROUNDS; round++) {
      const [game, pixi] = [await own(round), await least()];
      if (process.env.VERBOSE) console.log(`start-world: ${game} s against ${pixi} s, ${pictures.length} pictures`);
      sums.game += game;
      sums.pixi += pixi;
    }
    // Uploads take now this long, now three times as long: a median would jump between the two.
    return { 'start-world': sums.game / sums.pixi };
  } finally {
    await server.stop();
  }
}
