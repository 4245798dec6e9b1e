import { AppConfig } from '../../../../AppConfig';
import { Loader } from './Loader';

const EVERYTHING = '';
let hasAll = false;

/** Also after the player has left the game and logs in again. */
export const isDownloaded = (): boolean => hasAll;

/** Fetches all files of the game ahead, so that nothing has to be waited for on the way. True if all of them came. */
export async function downloadAll(tell: (share: number) => void): Promise<boolean> {
  let isWhole = true;
  const complete = (error: unknown): void => {
    isWhole &&= !error;
  };
  const res = [{ url: EVERYTHING, dir: true, complete }];
  const bundles = [AppConfig.mainResBundle, AppConfig.resourceBundle];
  await new Loader().load(
    bundles.map((bundleName) => ({ bundleName, res })),
    tell,
  );
  hasAll ||= isWhole;
  return isWhole;
}
