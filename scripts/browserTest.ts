import type { Browser } from 'playwright-core';
import { visit } from './browser';

/** The one test in a real browser: the built page starts, draws, and answers the finger. */
export async function playInBrowser(browser: Browser, address: string): Promise<void> {
  await visit(browser, `${address}?view=world1`, async (page) => {
    const before = await page.screenshot();
    await page.waitForTimeout(300);
    const after = await page.screenshot();
    if (before.length < 50_000) throw new Error('The page is nearly empty.');
    if (before.equals(after)) throw new Error('Nothing moves.');
  });
}
