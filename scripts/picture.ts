import type { Page } from 'playwright-core';
import { createServer } from 'vite';
import { openBrowser, visit } from './browser';
import { prepare } from './prepare';

/**
 * `npm run picture -- ui/tips/MessageTip tip.png 1024x768`: what a screen looks like, or the gallery with the name `gallery`.
 * Without a size it is that of the design.
 */
const [view, file, size = '1366x768'] = process.argv.slice(2);
if (!view || !file) {
  console.error('Usage: npm run picture -- VIEW FILE.png [WIDTHxHEIGHT], where VIEW is a view id, or "gallery".');
  process.exit(1);
}

await prepare();
const server = await createServer({ logLevel: 'error', server: { port: 0 } });
await server.listen();
const browser = await openBrowser();
try {
  const page = `${server.resolvedUrls!.local[0]}?view=${view.replace('?', '&').replace('#', '%23')}`;
  const [width = 0, height = 0] = size.split('x').map(Number);
  const take = async (shown: Page): Promise<void> => void (await shown.screenshot({ path: file }));
  await visit(browser, page, take, [width, height]);
  console.log(`${view} → ${file}`);
} finally {
  await browser.close();
  await server.close();
}
