/*
 * Checks how heroes befriend and block each other and how letters carry things to them, by sending
 * client requests through `ask` and then reading the server's state. The first two tests look at a
 * pair from both sides, since a request or a block changes one side only. The others follow things
 * through the mailbox, where room in the weapon bag or the passing of time decides what happens to
 * a letter. The steps of a test build on each other, so their order matters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { GLOBALS } from '../../tables/core/constants';
import { THING } from '../../tables/items/things';
import { weaponId } from '../../tables/items/weapons';
import { item } from '../../tables/words';
import { bagOf } from '../hero/bags';
import { isBlocked } from '../hero/blocks';
import { propertyOf } from '../hero/body';
import { isEmpty, mailOf } from '../hero/mail';
import type { Player } from '../hero/Player';
import { roomIn } from '../hero/piles';
import { peopleOf } from '../hero/relations';
import { ask, testPlayer } from '../testPlayer';
import { answer, befriend } from './Friends14';
import { write } from './Mail13';
import { jump } from './Task8';

/**
 * `ties` gives positions in its own list, and the tests compare them with these values, so the
 * enum has to count 0, 1, 2 in this order.
 */
const { SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK } = gameProto.SocialRelation;
const { enBag_Weapon, enBag_Other } = gameProto.enum_def.BagType;

afterEach(() => void vi.useRealTimers());

/** How each of two heroes sees the other one. */
const ties = (one: Player, other: Player) =>
  [
    [one, other],
    [other, one],
  ].map(([from, to]) =>
    [SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK].findIndex((relation) =>
      peopleOf(from!.actor, relation).includes(to!.actor),
    ),
  );
/**
 * `findIndex` gives -1 when the other hero is in none of the three lists.
 */
const NONE = -1;

test('two heroes become friends, and whoever is blocked is not told', () => {
  const [ada, bob] = [testPlayer(), testPlayer()];
  const [toAda, toBob] = [{ aid: ada.actor.id }, { aid: bob.actor.id }];
  // After each act stand Ada's view of Bob, then Bob's view of her. A request shows only on the
  // side of whoever is asked, and two requests that cross make friends at once. Blocking or
  // removing changes only the list of the one who does it.
  const steps: readonly (readonly [act: () => unknown, ...after: number[]])[] = [
    [() => ask(ada, 'c_add_social_1', { ...toAda, type: SOCIAL_FRIEND }), NONE, NONE],
    [() => ask(ada, 'c_add_social_1', { ...toBob, type: SOCIAL_FRIEND }), NONE, SOCIAL_APPLY],
    [() => ask(bob, 'c_handle_social_3', { ...toAda, result: false }), NONE, NONE],
    [() => ask(bob, 'c_handle_social_3', { ...toAda, result: true }), NONE, NONE], // nobody asks any more
    [() => ask(ada, 'c_add_social_1', { ...toBob, type: SOCIAL_FRIEND }), NONE, SOCIAL_APPLY],
    [() => ask(bob, 'c_add_social_1', { ...toAda, type: SOCIAL_FRIEND }), SOCIAL_FRIEND, SOCIAL_FRIEND],
    [() => ask(bob, 'c_add_social_1', { ...toAda, type: SOCIAL_BLANK }), SOCIAL_FRIEND, SOCIAL_BLANK],
    [() => ask(ada, 'c_add_social_1', { ...toBob, type: SOCIAL_FRIEND }), SOCIAL_FRIEND, SOCIAL_BLANK],
    [() => ask(ada, 'c_remove_social_2', toBob), NONE, SOCIAL_BLANK],
    [() => ask(bob, 'c_remove_social_2', toAda), NONE, NONE],
  ];
  // The acts run one after the other on the same two heroes. The third value has to be true
  // exactly in the rows where Bob's view is SOCIAL_BLANK.
  expect(
    steps.map(([act]) => {
      act();
      return [...ties(ada, bob), isBlocked(bob.actor, ada.actor)];
    }),
  ).toEqual(steps.map(([, one, other]) => [one, other, other === SOCIAL_BLANK]));
});

test('nobody has more friends than there is room for, and the request waits', () => {
  // Ada, as many others as she has room for, and one more, who is taken off the end as `last`.
  const [ada, ...others] = Array.from({ length: GLOBALS.max_friend + 2 }, () => testPlayer()) as [Player, ...Player[]];
  const last = others.pop()!;
  for (const { actor } of others) befriend(actor, ada.actor);
  // An `aid` of 0 answers all waiting requests at once.
  ask(ada, 'c_handle_social_3', { aid: 0, result: true });
  expect(peopleOf(ada.actor, SOCIAL_FRIEND)).toHaveLength(GLOBALS.max_friend);
  befriend(last.actor, ada.actor);
  expect(ask(ada, 'c_handle_social_3', { aid: 0, result: true })).toEqual(['s_tipmsg_with_str_2']);
  expect(ties(ada, last)).toEqual([SOCIAL_APPLY, NONE]);
  // One friend less frees one place, and the request that was kept can now be accepted.
  ask(ada, 'c_remove_social_2', { aid: others[0]!.actor.id });
  answer(ada.actor, last.actor, true);
  expect(ties(ada, last)).toEqual([SOCIAL_FRIEND, SOCIAL_FRIEND]);
});

const letters = ({ actor }: Player) => mailOf(actor).mails;
const idsOf = (player: Player) => ({ ids: letters(player).map(({ series }) => series) });

test('the first letter and the gifts of a code come once, and are taken once', () => {
  const player = testPlayer();
  jump(player, 2);
  expect(letters(player)).toEqual([]);
  for (const task of [3, 4]) jump(player, task);
  expect(letters(player).map(({ items }) => items)).toEqual([[item(THING.starterGift)]]);
  // The second use of the code adds nothing: one letter from the story and one from the code make
  // two.
  for (let i = 0; i < 2; i++) ask(player, 'c_use_gift_card_5', { key: 'NEWNAME' });
  expect(letters(player)).toHaveLength(2);

  ask(player, 'c_del_mail_2', idsOf(player));
  expect(letters(player)).toHaveLength(2); // something lies in them
  for (let i = 0; i < 2; i++) ask(player, 'c_get_mail_item_3', idsOf(player));
  const owned = bagOf(player.actor, enBag_Other);
  expect([THING.starterGift, THING.renameCard].map((id) => owned.find((one) => one.id === id)?.count)).toEqual([1, 1]);
  ask(player, 'c_del_mail_2', idsOf(player));
  expect(letters(player)).toEqual([]);
});

test('what no bag has room for waits in a letter until there is room', () => {
  const player = testPlayer();
  const sword = item(weaponId(1, 2));
  // Ten swords more than fit. The bag fills up to 0 free places, and the ten go into letters of at
  // most eight things, hence 8 and 2.
  player.gain([sword], roomIn(player.actor, enBag_Weapon) + 10);
  expect([roomIn(player.actor, enBag_Weapon), letters(player).map(({ items }) => items.length)]).toEqual([0, [8, 2]]);
  expect(ask(player, 'c_get_mail_item_3', idsOf(player))).toEqual(['s_update_mail_items_3']);
  player.pay([sword], 2);
  expect(ask(player, 'c_get_mail_item_3', idsOf(player)).filter((one) => one === 's_bag_add_new_item_2')).toHaveLength(
    2,
  );
  // Two places were filled above and eight are freed here, which takes in the last of the ten. The
  // next request finds nothing to fetch and gets no answer.
  player.pay([sword], 8);
  ask(player, 'c_get_mail_item_3', idsOf(player));
  expect(ask(player, 'c_get_mail_item_3', idsOf(player))).toEqual([]);
  expect(roomIn(player.actor, enBag_Weapon)).toBe(0);
});

test('a letter that holds more than a bag is fetched all the same, and what has no room follows', () => {
  const player = testPlayer();
  // This is one entry with a large count, not many entries. The ten that don't fit still come back
  // as single swords, again 8 and 2.
  const items = [item(weaponId(1, 2), roomIn(player.actor, enBag_Weapon) + 10)];
  write(player.actor, { from: '', title: '', text: '', items });
  ask(player, 'c_get_mail_item_3', idsOf(player));
  const left = letters(player).filter((mail) => !isEmpty(mail));
  expect([roomIn(player.actor, enBag_Weapon), left.map((mail) => mail.items.length)]).toEqual([0, [8, 2]]);
});

test('letters end after their time, what lies in them is never lost. A full box loses no prize for a new one', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = testPlayer();
  const letter = { from: '铁帽', title: '', text: '' };
  const prize = { ...letter, items: [{ type: Prop.Coin, id: 0, count: 1 }] };
  write(player.actor, letter);
  // With the plain letter that makes two more than the box holds. The plain one gives way, and the
  // last prize waits outside until a place is free.
  for (let i = 0; i < GLOBALS.max_mail + 1; i++) write(player.actor, prize);
  const full = letters(player);
  expect([full.length, full.every(({ items }) => items.length === 1)]).toEqual([GLOBALS.max_mail, true]);
  ask(player, 'c_get_mail_item_3', { ids: [full[0]!.series] });
  ask(player, 'c_del_mail_2', { ids: [full[0]!.series] });
  expect([letters(player).length, letters(player).at(-1) === full.at(-1)]).toEqual([GLOBALS.max_mail, false]);
  const coins = (): number => propertyOf(player.actor, Prop.Coin);
  // Read after the first prize was fetched, so that only the coins of the letters still in the box
  // are counted.
  const before = coins();
  vi.setSystemTime(Date.now() + GLOBALS.mail_live_time * 1000);
  player.reach('enter');
  expect([letters(player), coins() - before]).toEqual([[], GLOBALS.max_mail]); // what lay in them is his all the same

  // Who is away for long finds what lies in them, and has his time for it.
  const { client } = player;
  client.player = null;
  for (const one of [letter, prize]) write(player.actor, one);
  const pass = (times: number): unknown => vi.setSystemTime(Date.now() + times * GLOBALS.mail_live_time * 1000);
  pass(2);
  write(player.actor, letter);
  client.player = player;
  player.reach('enter');
  expect(letters(player).map(({ items }) => items.length)).toEqual([1, 0]);
  // The prize's time runs from his return, not from when it was written: at 0.9 of it both letters
  // are there, at 1.1 both are gone.
  pass(0.9);
  player.reach('enter');
  expect(letters(player)).toHaveLength(2);
  pass(0.2);
  player.reach('enter');
  expect(letters(player)).toEqual([]);
});
