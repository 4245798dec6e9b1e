import { defineConfig } from 'vitest/config';
import { assetsPlugin } from './scripts/assetsPlugin.ts';
import { codeSplitting, noCircles } from './scripts/codeSplitting.ts';

export default defineConfig({
  plugins: [assetsPlugin(), noCircles],
  publicDir: false,
  build: { assetsDir: 'code', chunkSizeWarningLimit: 1500, rolldownOptions: { output: { codeSplitting } } },
  // Found late, a package would reload the page in the middle of the game.
  optimizeDeps: { include: ['pixi.js', '@esotericsoftware/spine-core', 'protobufjs/minimal', 'fflate', 'planck'] },
  test: {
    include: ['{src,demo,test,scripts,assets,proto}/**/*.test.{ts,tsx}'],
    environment: 'node',
    setupFiles: ['test/quiet.ts'],
  },
});
