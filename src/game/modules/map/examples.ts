import { type Examples, ViewId } from '../../../config/ViewConst';

const TOAD = 10_051;

export const examples: Examples = {
  [ViewId.BOSS_READY_VIEW]: () => ({ bossId: TOAD }),
  // From the snow one reaches the first three lands.
  [ViewId.TRANSFER_VIEW]: () => [4, 1, 2, 3],
};
