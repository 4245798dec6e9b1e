/*
 * Runs the type check, the linter, the unit tests and the build side by side, and afterwards plays
 * the built page in a browser. Preparation is awaited before any of them starts. Each step leaves
 * an outcome in one shared list, from which the closing line and the exit code are counted.
 */
import { spawn } from 'node:child_process';
import { preview } from 'vite';
import { openBrowser } from './browser';
import { prepare } from './prepare';

/** Everything that has to hold before a change lands. Ends with the number of steps that passed and failed. */
const bin = (name: string): string => `node_modules/.bin/${name}`;

interface Outcome {
  readonly name: string;
  readonly passed: boolean;
}

function run(name: string, command: string, ...options: readonly string[]): Promise<Outcome> {
  const start = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, options, {
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, NO_COLOR: '1' },
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text: Buffer) => (output += text.toString()));
    // Without this listener a command that can't be started would throw and end the whole run.
    child.on('error', (error) => (output += String(error)));
    // Unlike `exit`, `close` waits for both streams to end, so the output is complete. A child
    // ended by a signal has the code null and counts as failed.
    child.on('close', (code) => {
      const passed = code === 0;
      console.log(`${passed ? '✓' : '✗'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)`);
      if (!passed || name === 'tests') console.log(output.trimEnd());
      // A failure resolves too, so `Promise.all` waits for every step instead of stopping at the
      // first bad one.
      resolve({ name, passed });
    });
  });
}

await prepare();
const outcomes = await Promise.all([
  run('types', bin('tsc'), '--noEmit', '-p', '.'),
  run('format, lint and rooms', bin('biome'), 'ci', '--colors=off', '--reporter=summary', '.'),
  run('tests', bin('vitest'), 'run', '--reporter=dot'),
  run('build', bin('vite'), 'build', '--logLevel', 'warn'),
]);

if (outcomes.every(({ passed }) => passed)) {
  const start = Date.now();
  const server = await preview({ logLevel: 'error', preview: { port: 0, host: '127.0.0.1' } });
  const browser = await openBrowser();
  // Kept instead of thrown, so that browser and server are closed and the step still gets its
  // outcome.
  let problem: unknown = null;
  try {
    const { playInBrowser } = await import('./browserTest'); // needs what was prepared
    await playInBrowser(browser, server.resolvedUrls!.local[0]!);
  } catch (error) {
    problem = error;
  }
  await browser.close();
  await server.close();
  console.log(`${problem ? '✗' : '✓'} the built page in Chromium (${((Date.now() - start) / 1000).toFixed(1)} s)`);
  if (problem) console.error(problem);
  outcomes.push({ name: 'browser', passed: !problem });
}

const failed = outcomes.filter(({ passed }) => !passed).length;
console.log(`${outcomes.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
