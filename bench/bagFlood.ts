import { readFileSync } from 'node:fs';
import { setFlagsFromString } from 'node:v8';
import { gameProto } from '#proto';
import { ARCHIVE, packTables } from '../demo/tables/pack';
import { App } from '../src/App';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { StdItemType } from '../src/config/newCfg/items/StdItemType';
import { newItems } from '../src/game/modules/bag/model/newItems';
import { receiveBags } from '../src/game/modules/bag/model/receiveBags';
import type { VoHero } from '../src/game/unit/VoHero';
import { ResManager } from '../src/manager/res/ResManager';
import { registerAll } from '../src/registerAll';
import { median } from './measure';
import { plainTypes } from './wire';

const ROUNDS = 600;
const ITEMS = 500;
const { s_bag_add_new_item_2: Push } = gameProto;
const { BagType } = gameProto.enum_def;

/** After hundreds of floods V8 may lay new things into its old memory at once, at twice the price. A player sees one flood. */
const AS_IN_THE_FIRST = '--no-allocation-site-pretenuring';

/** 500 new things that come one by one, against reading their messages with the protobuf library alone. */
export async function bagFlood(): Promise<Record<string, number>> {
  setFlagsFromString(AS_IN_THE_FIRST);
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
      strong: 2,
      attr: [1, 2, 3].map((kind) => ({ type: kind, value: 10 * i, show_type: 1 })),
    };
    return Uint8Array.from(Push.encode(new Push({ type: StdItemType.getBagType(type), item })).finish());
  });
  const { bagInfo, heroInfo } = App.UserController;
  heroInfo.setVo({ acModel: { roleId: 1 } } as VoHero);
  const receive = receiveBags().s_bag_add_new_item_2!;
  const plain = plainTypes()(Push.name);
  const read = (): void => {
    for (const message of messages) plain.toObject(plain.decode(message), { defaults: true });
  };
  // One after the other, as in the page, where no compiler can join them.
  const fill = (): void => {
    for (const record of messages.map((message) => Push.decode(message))) receive(record);
  };
  const ratios: number[] = [];
  for (let round = -ROUNDS / 2; round < ROUNDS; round++) {
    const [plainTime, ownTime] = [read, fill].map((action) => {
      const start = performance.now();
      action();
      return performance.now() - start;
    }) as [number, number];
    if (round >= 0) ratios.push(ownTime / plainTime);
    bagInfo.destroy();
    for (let bag = 0; bag < BagType.enBag_Max; bag++) newItems.hasAny(bag); // as soon after in the game, marks are written
  }
  return { 'bag-flood': median(ratios) };
}
