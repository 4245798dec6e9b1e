/*
 * Takes the measurements one after another and prints each one's figures as soon as it ends. The
 * first group runs in this process; the rest need a browser, which `start` gets directly and the
 * bench pages get through `visit`, served by Vite.
 */
import { createServer } from 'vite';
import { openBrowser, visit } from './browser';
import { prepare } from './prepare';

/** Prints `name ratio` for each figure. Each is measured against a yardstick in the same run, so any machine will do. */
const print = (figures: Readonly<Record<string, number>>): void => {
  // Whole numbers stay as they are, others get two significant digits: 0.1234 prints as 0.12,
  // 123.4 as 1.2e+2.
  for (const [name, figure] of Object.entries(figures))
    console.log(`${name} ${Number.isInteger(figure) ? figure : figure.toPrecision(2)}`);
};

await prepare();
// They need what was prepared.
const { bagFlood } = await import('../bench/bagFlood');
const { path } = await import('../bench/path');
const { redDots } = await import('../bench/redDots');
const { residents } = await import('../bench/residents');
const { start } = await import('../bench/start');
const { tables } = await import('../bench/tables');
const { views } = await import('../bench/views');
const { wire } = await import('../bench/wire');
for (const measure of [wire, tables, path, redDots, bagFlood, residents, views]) print(await measure());

/**
 * Port 0 takes any free port, so the address is known only from `resolvedUrls`, once the server
 * listens.
 */
const server = await createServer({ logLevel: 'error', server: { port: 0 } });
await server.listen();
const browser = await openBrowser();
try {
  print(await start(browser));
  for (const name of ['index', 'crowd', 'screens', 'world', 'bosses'])
    await visit(browser, `${server.resolvedUrls!.local[0]}bench/${name}.html`, async (page) => {
      // This function runs inside the page, which must have set `figures` before `ready`, as
      // `visit` waits only for the latter.
      print(await page.evaluate(() => (globalThis as unknown as { figures: Record<string, number> }).figures));
    });
} finally {
  await browser.close();
  await server.close();
}
