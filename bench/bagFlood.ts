import { readFileSync } from 'node:fs';
import { gameProto } from '#proto';
import { ARCHIVE, packTables } from '../demo/tables/pack';
import { App } from '../src/App';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { StdItemType } from '../src/config/newCfg/items/StdItemType';
import { receiveBags } from '../src/game/modules/bag/model/receiveBags';
import { ResManager } from '../src/manager/res/ResManager';
import { registerAll } from '../src/registerAll';
import { median } from './measure';

const ROUNDS = 60;
const ITEMS = 500;
const { s_bag_add_new_item_2: Push } = gameProto;

/** 500 new things that come one by one, against reading their messages alone. */
export async function bagFlood(): Promise<Record<string, number>> {
  await packTables();
  ResManager.getInstance().addArchive('config', readFileSync(ARCHIVE));
  registerAll();
  const rows = CFG_Item.getList().filter(({ type }) => StdItemType.isEquip(type));
  const messages = Array.from({ length: ITEMS }, (_, i) => {
    const { id, type } = rows[i % rows.length]!;
    const item = {
      series: { time: 1, series: i + 1, server: 1 },
      id,
      count: 1,
      quality: 1,
      attr: [1, 2, 3].map((kind) => ({ type: kind, value: 10 * i, show_type: 1 })),
    };
    return Uint8Array.from(Push.encode(new Push({ type: StdItemType.getBagType(type), item })).finish());
  });
  const { bagInfo } = App.UserController;
  const receive = receiveBags().s_bag_add_new_item_2!;
  const read = (): void => {
    for (const message of messages) Push.decode(message);
  };
  const fill = (): void => {
    for (const message of messages) receive(Push.decode(message));
  };
  const ratios: number[] = [];
  for (let round = -ROUNDS / 4; round < ROUNDS; round++) {
    const [plain, own] = [read, fill].map((action) => {
      const start = performance.now();
      action();
      return performance.now() - start;
    }) as [number, number];
    if (round >= 0) ratios.push(own / plain);
    bagInfo.destroy();
  }
  return { 'bag-flood': median(ratios) };
}
