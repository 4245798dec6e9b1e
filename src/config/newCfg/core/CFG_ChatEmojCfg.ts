import { CFG_ChatEmoj } from '../../autoCFG/ConfigInterface';

/** The emojis of the chat: small ones inside a text, big ones as messages of their own. */
export class CFG_ChatEmojCfg extends CFG_ChatEmoj {
  static getEmojListByType(type: number): readonly CFG_ChatEmojCfg[] {
    return CFG_ChatEmojCfg.getList()
      .filter((row) => row.type === type)
      .toSorted((a, b) => a.id - b.id);
  }
}
