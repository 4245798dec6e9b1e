/*
 * Cuts sound files read from disk and checks the sample counts by which `PagePlayer` joins the
 * parts without a gap.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { cutMp3 } from './cutMp3';

const read = (name: string): Uint8Array => readFileSync(`assets/res/sound/${name}.mp3`);

test('the parts of a track are as long as the track, and each lies within what its bytes hold', () => {
  const parts = cutMp3(read('bg/city'))!;
  expect(parts.reduce((sum, { length }) => sum + length, 0)).toBe(64 * 44_100);
  for (const { bytes, decoded, start, length } of parts) {
    expect([...bytes.subarray(0, 2)]).toEqual([0xff, 0xfb]);
    expect(start + length).toBeLessThanOrEqual(decoded);
  }
});

test('short sounds and other files stay whole', () => {
  // The last is the track cut above without its first byte. On null, `PagePlayer` decodes the file
  // in one piece.
  for (const bytes of [read('common/closeUI'), new TextEncoder().encode('no sound at all'), read('bg/city').slice(1)])
    expect(cutMp3(bytes)).toBeNull();
});
