/*
 * Checks how ResManager takes in files and hands them out parsed. A small zip built in memory goes
 * in under the folder config, loose texts are added beside it, and names are read back without
 * their extension. The second test feeds it damaged content and separates files that fail when
 * they are read from archives that fail when they are added.
 */
import { strToU8, zipSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { unpack } from '../../engine/assets/archive';
import { guard } from '../../engine/guard';
import { ResManager } from './ResManager';

const archive = zipSync({
  'CFG_Scene.json': strToU8('{"1":{"id":1,"name":"晨光镇"}}'),
  'empty.json': strToU8(''),
  'broken.json': strToU8('{"1":'),
  '__proto__.json': strToU8('[1]'),
  '.DS_Store': strToU8('x'),
  'folder/': new Uint8Array(),
});

test('files of an archive are read by path: tables once, maps as often as needed', () => {
  const files = new ResManager();
  files.addArchive('config', archive);
  // The archive came first, so its CFG_Scene stays and the '{}' given here is dropped.
  files.setChromeCfg({ 'config/CFG_Scene.json': '{}', 'map/town.json': '[2]' });

  expect(files.readConfigFile('config/CFG_Scene', true)).toEqual({ 1: { id: 1, name: '晨光镇' } });
  expect(files.readConfigFile('config/CFG_Scene', true)).toBeNull();
  // Without deleteAfterRead the text stays held and is parsed again each time.
  for (let i = 0; i < 2; i++) expect(files.readConfigFile('map/town')).toEqual([2]);
  expect(files.readConfigFile('config/__proto__')).toEqual([1]);
  for (const name of ['config/empty', 'config/missing', 'config/.DS_Store']) {
    expect(files.readConfigFile(name, true)).toBeNull();
  }

  files.clearCfg();
  files.setChromeCfg({ 'config/CFG_Scene.json': '{"new":1}' });
  expect(files.readConfigFile('config/CFG_Scene')).toEqual({ new: 1 });
});

test('a broken file is reported and reads as none; broken archives are refused', () => {
  const report = vi.spyOn(guard, 'report').mockReturnValue();
  const files = new ResManager();
  files.addArchive('config', unpack(archive));
  // The Error is held in place of a text and thrown only when damaged is read. That makes two
  // reports: this one, and the failed parse of broken.
  files.addArchive('config', new Map([['damaged.json', new Error('invalid distance')]]));
  for (const name of ['broken', 'damaged']) expect(files.readConfigFile(`config/${name}`, true)).toBeNull();
  expect(report).toHaveBeenCalledTimes(2);
  expect(() => files.addArchive('config', strToU8('<html>404</html>'))).toThrow();
  // A zip has its directory at the end, so the first 60 bytes can't be opened.
  expect(() => files.addArchive('config', archive.slice(0, 60))).toThrow();
});
