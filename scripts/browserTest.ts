import type { Browser, Page } from 'playwright-core';
import { startServer } from '../demo/server/startServer';
import type { ViewManager } from '../src/manager/views/ViewManager';

const ACCOUNT = 'browser';
const BUTTONS = { field: [703, 420], confirm: [683, 546], agree: [500, 696], start: [683, 634] } as const;
const PATIENCE_MS = 60_000;

type Place = { readonly x: number; readonly y: number };

async function until<T>(what: string, find: () => Promise<T> | T): Promise<NonNullable<T>> {
  for (const end = Date.now() + PATIENCE_MS; Date.now() < end; ) {
    const found = await find();
    if (found) return found;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  throw new Error(`The browser waits in vain for ${what}.`);
}

/** Waits for whatever is on its way, then taps. The canvas has no elements to wait for. */
async function tap(page: Page, [x, y]: readonly [number, number]): Promise<void> {
  let last: Buffer = Buffer.alloc(0);
  await until('a picture', async () => {
    const picture = await page.screenshot({ clip: { x: x - 20, y: y - 10, width: 40, height: 20 } });
    const stands = picture.equals(last);
    last = picture;
    return stands;
  });
  await page.mouse.click(x, y);
}

interface GamePage {
  readonly ViewManager: { readonly prototype: ViewManager };
  views: ViewManager;
}

/** The page tells the class of what opens screens. The next screen tells the one that there is. */
function findViews(): void {
  const page = globalThis as unknown as GamePage;
  const { prototype } = page.ViewManager;
  const { addView } = prototype;
  prototype.addView = function (view) {
    page.views = this;
    addView.call(this, view);
  };
}

/** Opens a window and tells what its middle looks like in its first frames. */
async function openWindow(): Promise<string[]> {
  const { views } = globalThis as unknown as GamePage;
  const canvas = document.querySelector('canvas')!;
  const brush = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!;
  const colors: string[] = [];
  views.show('ui/shop/shopView', undefined);
  for (let left = 20, end = performance.now() + 60_000; (left > 0 || !colors.length) && performance.now() < end; ) {
    await new Promise(requestAnimationFrame);
    if (!views.isOpened('ui/shop/shopView')) continue;
    left--;
    brush.drawImage(canvas, -canvas.width / 2, -canvas.height / 2);
    const { data } = brush.getImageData(0, 0, 1, 1);
    if (data[0]) colors.push(data.join()); // else this frame drew nothing, and the page keeps its picture
  }
  return colors;
}
const EMPTY = '10,13,21,255';

/**
 * The one test in a real browser, with the built page: a new player logs in, comes into the world, walks and opens a window.
 */
export async function playInBrowser(browser: Browser, address: string): Promise<void> {
  const server = await startServer();
  const page = await browser.newPage({ viewport: { width: 1366, height: 768 } });
  const errors: string[] = [];
  page.on('pageerror', ({ message }) => errors.push(message));
  page.on('console', (message) => {
    const isAskedForPassword = message.text().includes('status of 401'); // as each login is, once
    if (message.type() === 'error' && !isAskedForPassword) errors.push(message.text());
  });
  const account = () => server.accounts.find(ACCOUNT);
  const place = (): Place | null =>
    (account()?.actors[0]?.memory.get('place') as { readonly at: Place | null } | undefined)?.at ?? null;
  try {
    await page.goto(`${address}?apiUrl=${server.apiUrl}`);
    await page.waitForFunction(() => (globalThis as { ready?: boolean }).ready, null, { timeout: PATIENCE_MS });
    await page.evaluate(findViews);
    await tap(page, BUTTONS.field);
    await page.keyboard.type(ACCOUNT);
    await tap(page, BUTTONS.confirm);
    await until('the login', account);
    await page.waitForTimeout(1000);
    await tap(page, BUTTONS.agree);
    await tap(page, BUTTONS.start);
    const { x } = await until('the hero', place);
    await page.keyboard.down('d');
    await until('his first steps', () => place()!.x !== x);
    await page.keyboard.up('d');
    const colors = await page.evaluate(openWindow);
    if (!colors.length || colors.includes(EMPTY)) throw new Error(`A window opens without its backdrop: ${colors}`);
    if (errors.length) throw new Error(errors.join('\n'));
  } catch (error) {
    await page.screenshot({ path: 'build/browser.png' });
    throw error;
  } finally {
    await page.close();
    await server.stop();
  }
}
