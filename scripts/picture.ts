import { createServer } from 'vite';
import { openBrowser, visit } from './browser';

/** `npm run picture -- ui/tips/MessageTip tip.png`: what a screen looks like, or the gallery with the name `gallery`. */
const [view, file] = process.argv.slice(2);
if (!view || !file) {
  console.error('Usage: npm run picture -- VIEW FILE.png, where VIEW is a view id, or "gallery".');
  process.exit(1);
}

const server = await createServer({ logLevel: 'error', server: { port: 0 } });
await server.listen();
const browser = await openBrowser();
try {
  const page = `${server.resolvedUrls!.local[0]}?view=${encodeURIComponent(view)}`;
  await visit(browser, page, async (shown) => {
    await shown.screenshot({ path: file });
  });
  console.log(`${view} → ${file}`);
} finally {
  await browser.close();
  await server.close();
}
