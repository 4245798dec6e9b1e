import { makeMaps } from '../demo/maps/make';
import { packTables } from '../demo/tables/pack';

/** Makes what follows from the sources and isn't kept in the repository. Each step does nothing if it is up to date. */
export async function prepare(): Promise<void> {
  await import('../proto/generate');
  await packTables();
  makeMaps();
}
