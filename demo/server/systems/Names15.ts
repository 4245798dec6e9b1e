/*
 * Answers a hero's wish for a new name with three checks, and the first that fails ends it with a
 * tip.
 */
import { gameProto } from '#proto';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { isOfficial } from '../accounts/Accounts';
import { namesOf } from '../hero/guilds';
import { tip } from '../hero/tip';
import { ALWAYS, system } from './system';

/**
 * One to six Latin letters, digits or Chinese characters; an empty name, spaces and punctuation
 * fail.
 */
const NAME = /^[A-Za-z0-9\u4E00-\u9FA5]{1,6}$/;
const CARD = [item(THING.renameCard)];

/** A rename card gives a hero another name, which everybody sees at once. */
export const names15 = system(15, ALWAYS, {
  c_actor_change_name_3(player, { name }) {
    const { actor, hero, server } = player;
    if (!NAME.test(name) || isOfficial(name)) return tip(player, '这个名字不能用');
    if (server.accounts.isTaken(name)) return tip(player, '这个名字已经有人用了');
    // Paid last, so that a refused name costs no card.
    if (!player.pay(CARD)) return tip(player, '没有改名卡');
    server.accounts.rename(actor, name);
    hero.tellAll(gameProto.s_change_show_name_11, { handle: hero.handle, name: namesOf(actor) });
  },
});
