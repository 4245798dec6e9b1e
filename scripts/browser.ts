import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];

function findBrowser(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return process.env.CHROMIUM ?? folders.flatMap((folder) => NAMES.map((name) => join(folder, name))).find(existsSync);
}

/** The browser from the setting CHROMIUM or from PATH. On Debian, root gets the package installed. */
function needBrowser(): string {
  const found = findBrowser();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …');
    const quiet = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } } as const;
    spawnSync('apt-get', ['update'], quiet);
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], quiet);
    const installed = findBrowser();
    if (installed) return installed;
  }
  throw new Error(
    'This needs Chromium: install it (on Debian: apt-get install chromium), or set CHROMIUM to its place.',
  );
}

/** A Chromium without a window. WebGL is drawn by the processor, so it works on any machine. */
export function openBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: needBrowser(),
    args: [
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--no-first-run',
      '--disable-quic',
      '--autoplay-policy=no-user-gesture-required',
    ],
  });
}

/** Opens a page, waits until it says that it is `ready`, and hands it to `use`. An error in the page ends it. */
export async function visit(
  browser: Browser,
  url: string,
  use: (page: Page) => Promise<void>,
  [width, height] = [1366, 768],
): Promise<void> {
  const page = await browser.newPage({ viewport: { width, height } });
  const failure = new Promise<never>((_, reject) => {
    page.on('pageerror', reject);
    page.on('console', (message) => {
      if (message.type() === 'error') reject(new Error(message.text()));
      if (message.type() === 'log' && process.env.VERBOSE) console.log(message.text());
    });
  });
  const visitor = async (): Promise<void> => {
    await page.goto(url);
    await page.waitForFunction(() => (globalThis as { ready?: boolean }).ready, null, { timeout: 120_000 });
    await use(page);
  };
  try {
    await Promise.race([visitor(), failure]);
  } finally {
    failure.catch(() => {});
    await page.close();
  }
}
