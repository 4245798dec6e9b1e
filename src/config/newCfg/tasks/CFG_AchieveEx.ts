import { CFG_Achieve } from '../../autoCFG/ConfigInterface';

/** What the game counts, and what it gives for it. */
export class CFG_AchieveEx extends CFG_Achieve {
  // These the server can't see: the client reports them.
  static readonly CHECK_GUILD = 66;
  static readonly CHECK_PK_MODE = 123;
}
