/*
 * Exchanges a printed code for a letter that holds its rewards.
 */
import type { RewardList } from '../../../src/config/struct/cells';
import { THING } from '../../tables/items/things';
import { letterFor } from '../../tables/town/letters';
import { boundDiamonds, coins, item } from '../../tables/words';
import { keep } from '../accounts/Accounts';
import { tip } from '../hero/tip';
import { write } from './Mail13';
import { ALWAYS, system } from './system';

/** What the studio has printed on its postcards. */
const CODES = new Map<string, RewardList>([
  ['LAMP2026', [coins(5000), boundDiamonds(100), item(THING.redPotion, 20)]],
  ['NEWNAME', [item(THING.renameCard)]],
]);

/**
 * Begins as an empty list for a hero who has used no code yet.
 */
const usedBy = keep('giftCodes', () => ({ codes: [] as string[] }));

/** Each hero can use a code once. */
export const giftCodes15 = system(15, ALWAYS, {
  c_use_gift_card_5(player, { key }) {
    // Codes must match exactly: `lamp2026` in small letters finds nothing.
    const awards = CODES.get(key);
    const { codes } = usedBy(player.actor);
    if (!awards) return tip(player, '兑换码无效');
    if (codes.includes(key)) return tip(player, '这个兑换码已经用过了');
    // Nothing waits between the check and this line, so the same code sent twice in a row can't
    // pass twice.
    codes.push(key);
    write(player.actor, { ...letterFor('code'), items: awards });
    tip(player, '兑换成功，奖励在邮件里');
  },
});
