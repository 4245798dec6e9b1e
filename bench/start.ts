import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';
import { build, preview } from 'vite';
import { startServer } from '../demo/server/startServer';
import { median } from './measure';
import { startWorld } from './startWorld';

const ROUNDS = 7;
const TEXT = /javascript|json|css|html|svg|text/;
/** Nobody waits for music. */
const LATER = /\/sound\//;

/**
 * Script time in seconds until the page logs a text. The browser's own sum of it leaves out what goes on after an
 * `await`, which is nearly all of a small page.
 */
async function scriptTime(page: Page, address: string, text: string, act?: () => Promise<void>): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('Profiler.enable');
  await session.send('Profiler.setSamplingInterval', { interval: 500 });
  await session.send('Profiler.start');
  const reached = page.waitForEvent('console', { predicate: (message) => message.text().includes(text) });
  await page.goto(address);
  await act?.();
  await reached;
  const { nodes, samples = [], timeDeltas = [] } = (await session.send('Profiler.stop')).profile;
  const own = new Set<number>();
  // Parents come before their children. What comes from elsewhere types and taps: it is no work of the page.
  for (const { id, callFrame, children = [] } of nodes) {
    if (callFrame.url.startsWith('http') || callFrame.functionName === '(garbage collector)') own.add(id);
    if (own.has(id)) for (const child of children) own.add(child);
  }
  return samples.reduce((sum, id, i) => (own.has(id) ? sum + timeDeltas[i]! : sum), 0) / 1e6;
}

/** What travels, in kB, and what the page works until the start button can be pressed. */
export async function start(browser: Browser): Promise<Record<string, number>> {
  // A development server in the same process would make this a build for developers, with all their checks.
  const { NODE_ENV } = process.env;
  process.env.NODE_ENV = 'production';
  await build({ logLevel: 'error' });
  await build({
    logLevel: 'error',
    build: { outDir: 'build/start', rollupOptions: { input: 'bench/start.html' }, emptyOutDir: true },
  });
  if (NODE_ENV) process.env.NODE_ENV = NODE_ENV;
  else delete process.env.NODE_ENV;
  const server = await startServer();
  const game = await preview({ logLevel: 'error', preview: { port: 0, host: '127.0.0.1' } });
  const plain = await preview({
    logLevel: 'error',
    build: { outDir: 'build/start' },
    preview: { port: 0, host: '127.0.0.1' },
  });
  const size = { kB: 0 };
  const own = async (): Promise<number> => {
    const context = await browser.newContext({ viewport: { width: 1366, height: 768 } });
    const page = await context.newPage();
    const sizes: Promise<number>[] = [];
    let isShown = false; // what then comes is fetched ahead for the village
    page.on('console', (message) => {
      isShown ||= message.text().includes('login shown');
    });
    page.on('response', (response) => {
      if (isShown || LATER.test(response.url())) return;
      const isText = TEXT.test(response.headers()['content-type'] ?? '');
      // The browser doesn't keep the bodies of pictures.
      const size = isText
        ? response.body().then((body) => gzipSync(body).length)
        : response
            .request()
            .sizes()
            .then(({ responseBodySize }) => responseBodySize);
      sizes.push(size.catch(() => 0));
    });
    const address = `${game.resolvedUrls!.local[0]}?apiUrl=${server.apiUrl}`;
    const seconds = await scriptTime(page, address, 'login shown', async () => {
      await page.waitForFunction(() => (globalThis as { ready?: boolean }).ready);
      await page.mouse.click(703, 420);
      await page.keyboard.type('bench');
      await page.mouse.click(683, 546);
    });
    size.kB = (await Promise.all([...sizes])).reduce((sum, bytes) => sum + bytes, 0) / 1000;
    await context.close();
    return seconds;
  };
  const least = async (): Promise<number> => {
    const context = await browser.newContext({ viewport: { width: 1366, height: 768 } });
    const seconds = await scriptTime(
      await context.newPage(),
      `${plain.resolvedUrls!.local[0]}bench/start.html`,
      'shown',
    );
    await context.close();
    return seconds;
  };
  try {
    await own(); // a browser's first page takes several times as long
    const ratios: number[] = [];
    for (let round = 0; round < ROUNDS; round++) ratios.push((await own()) / (await least()));
    const world = await startWorld(browser, game.resolvedUrls!.local[0]!, plain.resolvedUrls!.local[0]!);
    return { 'start-size': Math.round(size.kB), 'start-script': median(ratios), ...world };
  } finally {
    await Promise.all([server.stop(), game.close(), plain.close()]);
  }
}
