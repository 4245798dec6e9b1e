import { createServer } from 'vite';
import { openBrowser, visit } from '../../../../scripts/browser';

// npx tsx demo/art/world/strip/strip.ts FILE.png mapThing/model/2001/ske 0.8 [CLIP…]
// draws ten moments of each clip of a skeleton in that size: for looking at joints and poses of a new figure.
const [file = 'strip.png', ...words] = process.argv.slice(2);
const server = await createServer({ logLevel: 'error', server: { port: 0 } });
await server.listen();
const browser = await openBrowser();
try {
  const query = new URLSearchParams(words.map((word) => ['word', word]));
  const page = `${server.resolvedUrls?.local[0]}demo/art/world/strip/index.html?${query}`;
  await visit(browser, page, async (shown) => {
    await shown.screenshot({ path: file });
  });
} finally {
  await browser.close();
  await server.close();
}
