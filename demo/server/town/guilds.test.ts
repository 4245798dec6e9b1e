/*
 * Tests guilds from both sides: a player who joins those of the residents, and residents who come
 * into hers. The first test goes through whole ticks of the town, the second calls `keepGuilds`
 * and `talkInGuilds` itself to catch what is said, and the third starts three servers one after
 * another on the same folder. In the first two the faked `Date` stands still and times are handed
 * over as numbers.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { LINES, rule } from '../../residents/cast';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { answer, apply, leave } from '../hero/guildMembers';
import { applicantsOf, memberOf, membersOf } from '../hero/guilds';
import { change } from '../hero/presence';
import { startServer } from '../startServer';
import { found } from '../systems/Guild11';
import { keepGuilds } from './guilds';
import { remark, talkInGuilds } from './guildTalk';
import type { Town } from './Town';

const LEVEL = 30;
/**
 * This guild takes whoever applies at once, while the next one waits for an officer's answer.
 */
const OPEN = 1;
const ASKS_FIRST = 2;
/**
 * With a `levelLimit` of 0, the residents' own lower bound, `GROWN_UP`, decides who may come.
 */
const SETTINGS = { recruit: '灯亮着', icon: 1, colour: 1, enterType: 2, levelLimit: 0 };

async function play(folder?: string, residents = true) {
  const server = await startServer({ residents, ...(folder ? { folder } : {}) });
  const bot = await Bot.enter(server.apiUrl, 'ada');
  const { actor } = server.accounts.find('ada')!.client!.player!;
  return { ...server, bot, actor };
}
/**
 * Both ends count: 0 seconds are still one tick.
 */
const pass = async (town: Town | null, from: number, seconds: number): Promise<void> => {
  for (let second = 0; second <= seconds; second++) await town!.tick(from + second * 1000);
};
const freeAgain = (actor: Actor): void =>
  change(actor, { [Prop.CREATURE_LEVEL]: LEVEL, [Prop.BindDomain]: 1000, [Prop.LeaveGuildCD]: 0 });

test('residents take players in, come to their guilds, and bring something each day', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 6, 20) });
  const { town, actor, stop } = await play();
  const now = Date.now();
  freeAgain(actor);
  apply(actor, [ASKS_FIRST]);
  expect(memberOf(actor)).toBe(null);
  await pass(town, now, rule('accept')[1] + 1);
  expect(memberOf(actor)?.id).toBe(ASKS_FIRST);
  leave(actor);

  // It may end while somebody is on his way to it.
  const complaint = vi.spyOn(console, 'error');
  freeAgain(actor);
  found(actor, '清蒸鲈鱼', SETTINGS);
  // One tick is enough to plan who will come. The guild then ends before any of them arrives, and
  // the planned visits have to cope with a guild that has no members.
  await pass(town, now, 0);
  leave(actor);
  await pass(town, now, rule('recruit')[1] + 1);
  expect(complaint).not.toHaveBeenCalled();

  freeAgain(actor);
  found(actor, '糖醋里脊', SETTINGS);
  const guild = memberOf(actor)!;
  await pass(town, now, rule('recruit')[1] + 1);
  const [applicant] = applicantsOf(guild);
  answer(actor, applicant!.id, true);
  expect(membersOf(guild)).toEqual([actor, applicant]);
  // Lets the town notice the newcomer at eight in the evening, as his first donation is reckoned
  // from then.
  await pass(town, Date.now(), 1);
  // From eight, half the rest of the day is two hours, so he has settled by ten at the latest. At
  // 23:59 every possible hour of his has come too, and the donation is certain.
  await pass(town, new Date(now).setHours(23, 59, 0), 1);
  const [least, most] = rule('donates');
  expect(guild.exp >= least && guild.exp <= most).toBe(true);
  await stop();
  vi.useRealTimers();
});

test('members greet whoever joins them, and talk about what they do, in their guild alone', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 6, 20) });
  const { town, actor, stop } = await play();
  const now = Date.now();
  const heard: string[] = [];
  // `keepGuilds` goes first: it sets off the greeting that `talkInGuilds` may then say. Each call
  // covers 120 seconds, and the calls follow on from each other so that time never runs backwards
  // for the talk.
  const listen = (from: number): void => {
    for (let at = from; at < from + 120_000; at += 1000) {
      keepGuilds(town!, at);
      talkInGuilds(town!, at, (who, text) => {
        expect(memberOf(who)?.id).toBe(OPEN);
        heard.push(text);
      });
    }
  };
  // Ada has no guild yet, so there is none in which somebody plays, and nobody speaks.
  listen(now);
  expect(heard).toEqual([]);
  freeAgain(actor);
  apply(actor, [OPEN]);
  listen(now + 120_000);
  const donor = town!.there.find((one) => memberOf(one.actor)?.id === OPEN)!;
  remark(town!, now + 240_000, donor.actor, 'donated');
  listen(now + 240_000);
  // One line of the kind is enough, whichever was picked, with the name filled in as it would be
  // said.
  const heardOf = (about: string) =>
    LINES.filter(({ when }) => when === about).some(({ text }) => heard.includes(text.replace('{name}', 'ada')));
  expect(['welcome', 'donated'].filter(heardOf)).toEqual(['welcome', 'donated']);
  vi.useRealTimers();
  await stop();
});

test('who belongs to a guild of residents has none while they are away, and finds his place again', async () => {
  const folder = join(mkdtempSync(join(tmpdir(), 'guilds-')), 'heroes');
  const first = await play(folder);
  apply(first.actor, [OPEN]);
  expect(memberOf(first.actor)?.id).toBe(OPEN);
  await first.stop();
  const alone = await play(folder, false);
  // Without residents nobody founds their guild, so the place she has kept leads nowhere for now.
  expect([memberOf(alone.actor), propertyOf(alone.actor, Prop.GuildId)]).toEqual([null, 0]);
  await alone.stop();
  const again = await play(folder);
  // The guild is back together with the residents, and she has her place without applying again.
  expect([memberOf(again.actor)?.id, propertyOf(again.actor, Prop.GuildPos)]).toEqual([OPEN, 1]);
  await again.stop();
});
