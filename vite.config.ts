import { defineConfig } from 'vitest/config';
import { assetsPlugin } from './scripts/assetsPlugin.ts';
import { codeSplitting, compileFirst, noCircles } from './scripts/codeSplitting.ts';
import { quietTab } from './scripts/quietTab.ts';
import { withoutPixiEvents } from './scripts/withoutPixiEvents.ts';

export default defineConfig({
  plugins: [assetsPlugin(), noCircles, compileFirst, quietTab, withoutPixiEvents],
  publicDir: false,
  build: {
    assetsDir: 'code',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 1500,
    rolldownOptions: {
      output: { codeSplitting },
      // The first screens take a few pieces of the kit, and leave the others to those that need them.
      treeshake: { moduleSideEffects: [{ test: /assets[\\/]kit[\\/]/, sideEffects: false }] },
    },
  },
  // Found late, a package would reload the page in the middle of the game.
  optimizeDeps: {
    include: ['pixi.js', 'pixi.js/filters', '@esotericsoftware/spine-core', 'protobufjs/minimal', 'fflate', 'planck'],
  },
  test: {
    include: ['{src,demo,test,scripts,assets,proto}/**/*.test.{ts,tsx}'],
    environment: 'node',
    setupFiles: ['test/quiet.ts', 'test/tidy.ts', 'test/luck.ts'],
    // Whole clients and servers share the machine: what fails twice, or hangs for so long, isn't the machine's fault.
    retry: 1,
    testTimeout: 30_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 10_000 } },
  },
});
