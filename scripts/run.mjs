// Runs one of the project's programs, after installing what it needs: `node scripts/run.mjs scripts/bench.ts`.
// Plain JavaScript, since a fresh machine has nothing that understands more.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19) || major === 21 || (major === 22 && minor < 12)) {
  console.error(`This needs Node.js 20.19 or later in line 20, or 22.12 and later. Here is ${process.versions.node}.`);
  process.exit(1);
}

const stamp = join(root, 'node_modules', '.installed');
const wanted = `${createHash('sha1')
  .update(readFileSync(join(root, 'package-lock.json')))
  .digest('hex')} ${major}`;
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== wanted) {
  console.log('Installing packages …');
  const command = ['ci', '--no-fund', '--no-audit', '--loglevel=error'];
  const { status } = spawnSync('npm', command, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(stamp, wanted);
}

const [program, ...options] = process.argv.slice(2);
const child = spawn(process.execPath, ['--import', 'tsx', join(root, program), ...options], {
  cwd: root,
  stdio: 'inherit',
});
// On Windows the console tells the program itself, and passing the signal on would end it in the middle of saving.
const pass = (signal) => process.platform !== 'win32' && child.kill(signal);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => pass(signal));
// Whoever ends npm ends its shell, and neither tells this program.
const parent = process.ppid;
if (process.env.npm_lifecycle_event) setInterval(() => process.ppid !== parent && pass('SIGTERM'), 500).unref();
child.on('exit', (code, signal) => process.exit(signal ? 0 : (code ?? 1)));
