import { ResManager } from '../../manager/res/ResManager';
import type { TableName } from './ConfigTables';

/** For tests: puts tables where the archive would. Rows need only the columns that the test reads. */
export function testTables(tables: Readonly<Partial<Record<TableName, unknown>>>): void {
  const files = Object.entries(tables).map(([name, file]) => [`config/${name}.json`, JSON.stringify(file)]);
  ResManager.getInstance().setChromeCfg(Object.fromEntries(files));
}
