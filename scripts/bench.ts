import { createServer } from 'vite';
import { lists } from '../bench/lists';
import { path } from '../bench/path';
import { redDots } from '../bench/redDots';
import { start } from '../bench/start';
import { tables } from '../bench/tables';
import { views } from '../bench/views';
import { wire } from '../bench/wire';
import { openBrowser, visit } from './browser';

/** Prints `name ratio` for each figure. Each is measured against a yardstick in the same run, so any machine will do. */
const print = (figures: Readonly<Record<string, number>>): void => {
  for (const [name, figure] of Object.entries(figures))
    console.log(`${name} ${Number.isInteger(figure) ? figure : figure.toPrecision(2)}`);
};

print(await wire());
print(await tables());
print(await path());
print(await lists());
print(await redDots());
print(await views());

const server = await createServer({ logLevel: 'error', server: { port: 0 } });
await server.listen();
const browser = await openBrowser();
try {
  print(await start(browser));
  for (const name of ['index', 'world'])
    await visit(browser, `${server.resolvedUrls!.local[0]}bench/${name}.html`, async (page) => {
      print(await page.evaluate(() => (globalThis as unknown as { figures: Record<string, number> }).figures));
    });
} finally {
  await browser.close();
  await server.close();
}
