// Plays a week with the residents as somebody meets them who is alone with them, two hours a day, and names what is wrong.
//   node simulate.mjs            the first and the third week, from 20 o'clock on
//   node simulate.mjs --hour 3   at another time of day    --seed 7    --chat  also prints what is said
import { register } from 'tsx/esm/api';

/**
 * A missing value, a word or 0 gives 1, so a bare `--seed` means seed 1, and so does `--seed 0`.
 */
const option = (name, otherwise) => {
  const at = process.argv.indexOf(`--${name}`);
  return at < 0 ? otherwise : Number(process.argv[at + 1] ?? 1) || 1;
};
const SEED = option('seed', 1);
/**
 * Read without `option`, which would turn hour 0 into 1. So `--hour 0` plays from midnight.
 */
const PLAYS_AT = process.argv.includes('--hour') ? Number(process.argv[process.argv.indexOf('--hour') + 1]) : 20;
const SECONDS = 7200;

// ---- The server's own rules, and the tables ----
register();
/**
 * These have to be awaited here: static imports would be loaded before `register()` has run, and
 * it is what lets TypeScript files load.
 */
const { CAST, LINES, rule, TEMPERS, WORDS } = await import('./cast.ts');
const { chance, isThere, levelOf } = await import('../server/hero/residents.ts');
const { Talk, understand } = await import('../server/town/Talk.ts');
const { readJourney } = await import('../tables/journey.ts');
/**
 * Only cells made of digits alone become numbers, which the `===` comparisons of ids, ranks and
 * towns below need. A text such as "1-2" stays as it is.
 */
const read = (name) =>
  readJourney(name).map((line) =>
    Object.fromEntries(
      Object.entries(line).map(([column, text]) => [column, /^\d+$/.test(text) ? Number(text) : text]),
    ),
  );
const GUILDS = read('../residents/guilds');
const LEVELS = read('levels');
const BOSSES = read('monsters').filter(({ rank }) => rank === 3);

// ---- Luck that can be replayed ----
let rolls = 0;
/**
 * Every roll takes the next number of one counter, also those that `Talk` makes. One more call
 * anywhere shifts all rolls after it, so the same seed then plays another week.
 */
const luck = () => chance('roll', SEED, rolls++);
const within = ([least, most]) => least + luck() * (most - least);
const pick = (list) => list[Math.floor(luck() * list.length)];
/**
 * Picks by weight. With shares 1 and 3, a roll of 0.5 falls to the first and one of 2.5 to the
 * second. If all shares are 0, nothing gets below 0 and the last one is taken.
 */
const pickBy = (list, share) => {
  let left = luck() * list.reduce((sum, one) => sum + share(one), 0);
  return list.find((one) => (left -= share(one)) < 0) ?? list.at(-1);
};

/**
 * The row is found by its place, so the table must list the levels in order from 1. `form` is a
 * percentage: 110 strikes a tenth harder than the level alone.
 */
const attackOf = (one, day) => (LEVELS[levelOf(one, day) - 1].hero_attack * one.form) / 100;
/**
 * Ten points a level at form 100: level 50 has 1300.
 */
const scoreOf = (one, day) => Math.round(800 + (10 * levelOf(one, day) * one.form) / 100);

// ---- Fights between heroes, as measured on the demo server ----
/** Seconds after which an equally strong rival has struck down somebody who only stands there, by his hero. */
const STANDS = [25, 27, 26, 16, 17, 22];
/** An attentive player needs 12 s for his equal. Most strike less often, and step out of the way now and then. */
function wins(own, rival, day) {
  const ratio = attackOf(rival, day) / own;
  const needs = (12 * ratio ** 1.15) / (0.6 + 0.4 * luck());
  // He wins if he needs less time than he survives, and less than 90 s. Against an equal he needs
  // 12 to 20 s. Hero 1 leaves him 25 to 35 s, which is enough; hero 4 leaves 16 to 22.4 s, so the
  // rolls decide. At twice his attack, the times are over 26 s against under 18 s, and he loses.
  return needs < Math.min(90, (STANDS[rival.hero - 1] / ratio ** 1.15) * (1 + 0.4 * luck()));
}

// ---- The player: two hours a day ----
const REACHED = [
  [0, 1],
  [0.5, 7],
  [1, 12],
  [2, 18],
  [6, 28],
  [14, 40],
  [28, 52],
  [60, 68],
  [100, 76],
];
/**
 * Goes straight from one point to the next: 4 hours lie halfway between 2 (level 18) and 6 (level
 * 28), which gives 23. Hours must be from 0 to below 100, or there is no pair of points to take.
 */
const playerLevel = (hours) => {
  const i = REACHED.findIndex(([time]) => time > hours);
  const [[from, low], [to, high]] = [REACHED[i - 1], REACHED[i]];
  return Math.floor(low + ((high - low) * (hours - from)) / (to - from));
};
/** From this level on the story has opened it. */
const OPENS = { friends: 12, guild: 21, arena: 24, auction: 32, trips: 33, rift: 50, war: 51 };
/**
 * The last one is kept for the end of an evening; the others take turns.
 */
const SAYS = ['大家好', '怎么才能变强？', '求组，打首领', '哈哈哈', '谢谢', '这个遗物卖多少钱', '宠物在哪里喂', '晚安'];

/**
 * A set, so that a fault that turns up again in the same words is listed once.
 */
const faults = new Set();
const HOME = CAST.filter(({ town }) => town === 1);
const NEXT = CAST.filter(({ town }) => town === 2);
let cost = 0;
let played = 0;

/**
 * Each call starts with a new player, talk and purse, but his level follows from the number of the
 * day. The counter of `luck` runs on, so a later week depends on those played before it.
 */
function play(firstDay, days) {
  const me = {
    score: 1000,
    fights: 0,
    edge: rule('edge')[0],
    friends: new Set(),
    guild: [],
    guildExp: 0,
    guildLevel: 1,
    stars: 0,
    diamonds: 0,
    trips: 0,
    cells: [0, 0],
  };
  // What all bidders together can spend. It begins full, gets the first number of the rule each
  // day, and is capped at the second.
  const purse = { stars: rule('stars')[1], diamonds: rule('diamonds')[1] };
  const talk = new Talk(luck);
  const log = [];
  /** What still waits for somebody who says something about it. */
  const awaited = [];
  // Remembers each occasion until a line about it is said. What is left at the end of the week is
  // reported as late or unheard.
  const react = (now, when, fields, more) => {
    awaited.push(when);
    talk.react(now * 1000, when, fields, more);
  };
  const rows = [];
  for (let day = firstDay; day < firstDay + days; day++) {
    const seen = {
      lines: 0,
      answers: 0,
      asked: 0,
      requests: 0,
      members: 0,
      won: 0,
      fought: 0,
      sold: 0,
      stars: 0,
      diamonds: 0,
      robbed: 0,
      expelled: 0,
      rifts: 0,
    };
    // Minutes since midnight of the day on which he began. Late evenings run past 1440, so the
    // talk gets the hour modulo 24, while `isThere` gets the minutes as they are.
    const clock = (now) => PLAYS_AT * 60 + now / 60;
    // Days lie a whole day apart in the talk's time, though only two hours of each are played.
    const start = (day - firstDay) * 86_400;
    const before = log.length;
    let there = [];
    let requests = 0;
    for (let second = 0; second < SECONDS; second++) {
      const now = start + second;
      const level = playerLevel((day - 1) * 2 + second / 3600);
      const began = performance.now();
      // Looked up once a minute. What the last minute leaves here also serves the guild, the
      // robbers and the final count after the loop.
      if (second % 60 === 0) there = HOME.filter((one) => isThere(one, day, clock(second)));
      const said = talk.tick(now * 1000, there, (clock(second) / 60) % 24);
      cost += performance.now() - began;
      played++;
      if (said) {
        log.push({ now, ...said });
        // One line settles one waiting occasion, even if several of the same kind wait.
        if (awaited.includes(said.when)) awaited.splice(awaited.indexOf(said.when), 1);
      }
      if (second === 0) react(now, 'back', { name: '旅人' });

      // He says something every quarter of an hour.
      if (second % 900 === 30 + 60 * (day % 5)) {
        // On day 1 he speaks at seconds 90, 990 and so on. The first gives 0.1 + 3, cut to index
        // 3. The remainder by one less than the length leaves out the good night, which comes in
        // the last quarter of an hour.
        const says = second > SECONDS - 900 ? '晚安' : SAYS[((second / 900 + 3 * day) % (SAYS.length - 1)) | 0];
        const { topic, deed } = understand(says);
        seen.asked++;
        // Only those within 15 levels of him could join a party. If there are none, the talk is
        // told so instead of getting the topic.
        const comes = there.filter((one) => Math.abs(levelOf(one, day) - level) <= 15);
        if (deed === 'party' && !comes.length) react(now, 'partyNone');
        else react(now, topic === 'boss' ? 'party' : topic, { name: '旅人', guild: '晚饭见' });
      }
      if (second % 2400 === 1500) react(now, 'felled', { name: '旅人', boss: BOSSES[day % 6].name });
      if (second % 2400 === 600) react(now, 'found', { name: '旅人', item: '会讲故事的圣杯' });
      if (second % 3000 === 2900)
        react(now, 'bossDown', { who: pick(there)?.name, boss: pick(BOSSES).name }, { isAnswer: false });

      // Friends: the first soon after it has opened, then one a day.
      const opened = level >= OPENS.friends && (day > 1 || second > 3600 + rule('befriend')[0]);
      if (opened && requests < rule('befriends')[0] && me.friends.size < rule('befriends')[1] && there.length) {
        // The very first request can come only from somebody helpful; after that, temper only
        // weighs the choice.
        const asks = there.filter((one) => !me.friends.has(one) && (me.friends.size || one.temper === 'helpful'));
        const one =
          asks.find(({ name }) => name === '小满') ??
          (asks.length ? pickBy(asks, ({ temper }) => TEMPERS.get(temper).asks) : null);
        if (one) {
          me.friends.add(one);
          requests++;
          seen.requests++;
        }
      }
    }
    // From here on the day is reckoned as a whole, with the level he has six minutes before the
    // end of the evening.
    const level = playerLevel(day * 2 - 0.1);
    const own = LEVELS[level - 1].hero_attack;

    // His own guild: a card a day, and one who comes by himself.
    if (level >= OPENS.guild) {
      // Joined residents keep `guild` 0 in the table, so those already in his guild must be left
      // out by hand.
      const free = HOME.filter((one) => !one.guild && !me.guild.includes(one) && levelOf(one, day) >= OPENS.guild);
      const answers = there
        .filter((one) => free.includes(one) && luck() * 100 < TEMPERS.get(one.temper).guild)
        .slice(0, rule('recruits')[0]);
      // Shadows his attack inside this block: here it means those who come without a card, in the
      // order of the table.
      const own = free.filter((one) => !answers.includes(one)).slice(0, rule('recruits')[1]);
      const come = [...answers, ...own].slice(0, rule('members')[1] - me.guild.length);
      me.guild.push(...come);
      seen.members = come.length;
      me.guildExp += 170 + me.guild.reduce((sum) => sum + within(rule('donates')), 0);
      // Each level costs 1000 times its square, and `++` raises it only after the cost is taken.
      // With 5500 at level 1, 1000 and then 4000 go, which leaves 500 at level 3.
      while (me.guildExp >= 1000 * me.guildLevel ** 2) me.guildExp -= 1000 * (me.guildLevel++) ** 2;
    }

    // The arena: three rivals, the harder the better he fights.
    if (level >= OPENS.arena) {
      const rivals = HOME.filter((one) => levelOf(one, day) >= OPENS.arena);
      const ratio = (one) => (100 * attackOf(one, day)) / own;
      for (let fight = 0; fight < 4; fight++) {
        const offers = [];
        // Three limits, in percent of his attack: at an edge of 100 they are 75, 88 and 100. Each
        // offer is drawn from the four strongest under its limit, or is the weakest one left if
        // nobody fits.
        for (const softer of [25, 12, 0]) {
          const left = rivals.filter((one) => !offers.includes(one));
          const fitting = left
            .filter((one) => ratio(one) <= me.edge - softer)
            .sort((a, b) => ratio(b) - ratio(a))
            .slice(0, 4);
          offers.push(fitting.length ? pick(fitting) : left.sort((a, b) => ratio(a) - ratio(b))[0]);
        }
        // Takes the hardest and the middle offer by turns.
        const rival = offers[2 - (fight % 2)];
        const isWon = wins(own, rival, day);
        const ahead = scoreOf(rival, day) - me.score;
        // Beating somebody more than 100 points ahead gives 30, more than 100 behind gives 10, and
        // otherwise 20. A defeat costs 10.
        me.score += isWon ? (ahead > 100 ? 30 : ahead < -100 ? 10 : 20) : -10;
        // Victories raise the limit for the next offers and defeats lower it, within the bounds of
        // the rule.
        me.edge = Math.min(
          rule('edge')[1],
          Math.max(rule('edge')[0], me.edge + (isWon ? rule('edges')[0] : -rule('edges')[1])),
        );
        seen.fought++;
        seen.won += isWon;
        // Must come before the count goes up: `fights` still holds the fights before this one, so
        // the first two are checked.
        if (!isWon && me.fights < 2)
          faults.add(`A newcomer loses fight ${me.fights + 1} in the arena against ${rival.name}.`);
        me.fights++;
      }
      // Somebody fights his copy while he is away.
      if (seen.fought && me.fights > 8) me.score += (luck() < 0.5 ? -1 : 1) * rule('defence')[1];
      me.rank = 1 + rivals.filter((one) => scoreOf(one, day) > me.score).length;
    }

    // The auction: he offers three relics as the window proposes, from the reference price up to three times as much.
    for (const money of ['stars', 'diamonds']) purse[money] = Math.min(rule(money)[1], purse[money] + rule(money)[0]);
    if (level >= OPENS.auction)
      for (let n = 0; n < 3; n++) {
        const money = n === 2 ? 'diamonds' : 'stars';
        // The level counts in steps of ten, up to 60. At level 47 the first relic is worth 400 +
        // 160 + 300 = 860 stars, and the third, 940 / 10 = 94 diamonds.
        const reference = (10 * Math.min(60, level - (level % 10)) + 40 * (4 + n) + 300) / (money === 'stars' ? 1 : 10);
        const bidder = pick(HOME);
        const price =
          Math.min(purse[money], (reference * TEMPERS.get(bidder.temper).pays) / 100) * (0.85 + 0.15 * luck());
        // No sale below the reference. Somebody who pays 120 percent bids 102 to 120 percent of
        // it, so he buys as long as the purse holds out.
        if (price < reference) continue;
        purse[money] -= price;
        me[money] += price;
        seen.sold++;
        seen[money] += Math.round(price);
      }

    // Expeditions: after his third, one robber a day, whom he can beat.
    if (level >= OPENS.trips) {
      me.trips += 2;
      const robbers = there.filter(
        (one) =>
          TEMPERS.get(one.temper).robs &&
          attackOf(one, day) <= (own * rule('raids')[1]) / 100 &&
          levelOf(one, day) >= 15,
      );
      // With two trips a day this starts on the second day after they open, and then only on odd
      // days.
      if (me.trips > 3 && robbers.length && day % 2) {
        seen.robbed++;
        seen.expelled += wins(
          own,
          pickBy(robbers, ({ temper }) => TEMPERS.get(temper).robs),
          day,
        );
      }
    }

    // The rift: three others come, also from next door. Where too few are there, somebody gets up for it.
    if (level >= OPENS.rift) {
      const others = CAST.filter((one) => levelOf(one, day) >= OPENS.rift);
      // Counted in the middle of the evening. If only one of them is awake then, two have to be
      // woken.
      const awake = others.filter((one) => isThere(one, day, clock(3600))).length;
      seen.rifts = Math.min(3, others.length);
      if (seen.rifts < 3) faults.add('Nobody goes into the rift.');
      seen.woken = Math.max(0, 3 - awake);
    }

    // The war of the two towns: both play by themselves, the neighbours a little better. He makes the difference.
    if (level >= OPENS.war) {
      // 0 to 6, with day 1 as 0. The cells start anew on 0 and grow through 5; on 6 nothing is
      // added and the result stays in the table.
      const weekday = (day - 1) % 7;
      if (weekday === 0) me.cells = [0, 0];
      if (weekday < 6) {
        const cells = (town) =>
          town
            .filter((one) => levelOf(one, day) >= OPENS.war)
            .reduce((sum, { temper }) => sum + TEMPERS.get(temper).war, 0);
        // Both towns get the average of their strengths, so that unequal numbers of residents
        // don't decide the war. What differs is his 20 cells, the neighbours' bonus and the luck
        // of each side.
        const usual = (cells(HOME) + cells(NEXT)) / 2;
        me.cells[0] += Math.round(usual + (luck() * 2 - 1) * rule('war')[1]) + 20;
        me.cells[1] += Math.round(usual + rule('war')[0] + (luck() * 2 - 1) * rule('war')[1]);
      }
      seen.war = me.cells.join(':');
    }

    const today = log.slice(before);
    seen.lines = today.length;
    if (process.argv.includes('--chat'))
      for (const { now, speaker, text } of today)
        console.log(`${String(Math.floor((now - start) / 60)).padStart(4)}′ ${speaker.name}：${text}`);
    let last = start;
    // The end of the evening is added as a last moment, so that silence after the final line
    // counts too, as does that before the first.
    for (const { now } of [...today, { now: start + SECONDS }]) {
      if (now - last > 420) faults.add(`Day ${day}: ${Math.round((now - last) / 60)} minutes of silence.`);
      last = now;
    }
    for (const [i, { now, line }] of today.entries()) {
      if (i && now - today[i - 1].now < rule('gap')[0])
        faults.add(`Day ${day}: two lines within ${now - today[i - 1].now} s.`);
      // Compares only with earlier lines of the same evening.
      if (today.slice(0, i).some((one) => one.line === line && now - one.now < rule('alike')[1]))
        faults.add(`Day ${day}: “${line}” comes twice.`);
    }
    // A brace that is left means that a placeholder got no value.
    if (today.some(({ text }) => text.includes('{')))
      faults.add(`A line lacks what it is about: ${today.find(({ text }) => text.includes('{')).text}`);
    if (there.length < 4) faults.add(`Day ${day}: only ${there.length} others are there at the end.`);
    rows.push({
      ...{ day, level, there: there.length, lines: seen.lines, requests: seen.requests, friends: me.friends.size },
      guild: level < OPENS.guild ? '' : `${me.guild.length + 1} · lv ${me.guildLevel}`,
      arena: seen.fought ? `${seen.won}/${seen.fought} · ${me.score} · #${me.rank}` : '',
      sold: level < OPENS.auction ? '' : `${seen.sold} · ${seen.stars}★ ${seen.diamonds}◆`,
      robbed: seen.robbed ? (seen.expelled ? 'driven away' : 'lost') : '',
      rift: seen.rifts ? `${seen.rifts}${seen.woken ? `, ${seen.woken} woken` : ''}` : '',
      war: seen.war ?? '',
    });
    // Whatever he earns comes out of the purse, so it can't exceed the full purse at the start
    // plus one filling for each day so far.
    for (const money of ['stars', 'diamonds'])
      if (me[money] > rule(money)[0] * (day - firstDay + 1) + rule(money)[1])
        faults.add(`Day ${day}: ${me[money]} ${money} out of nothing.`);
    if (seen.lines > 90) faults.add(`Day ${day}: ${seen.lines} lines in two hours are too many.`);
  }
  console.table(Object.fromEntries(rows.map(({ day, ...row }) => [day, row])));
  const counts = new Map();
  for (const { line } of log) counts.set(line, (counts.get(line) ?? 0) + 1);
  const [most, times] = [...counts].sort((a, b) => b[1] - a[1])[0];
  console.log(
    `${log.length} lines, ${counts.size} different ones; most often “${most}”, ${times} times. ${awaited.length} reactions came too late or found nobody${awaited.length ? ` (${[...new Set(awaited)].join(' ')})` : ''}.`,
  );
  if (times > 7) faults.add(`“${most}” is said ${times} times in a week.`);
}

// ---- What tables may get wrong ----
const FIELDS = ['name', 'who', 'boss', 'item', 'guild', 'level'];
const HEROES_FROM = [1, 10, 20, 30, 40, 50];
const names = new Set();
for (const one of CAST) {
  const { id, name, hero, dress, level, guild, pos, temper } = one;
  const wrong = (what) => faults.add(`${id} ${name}: ${what}.`);
  // One to six letters, digits or Chinese characters, and no name twice.
  if (!/^[A-Za-z0-9\u4E00-\u9FA5]{1,6}$/.test(name) || names.has(name)) wrong('no player could have this name');
  names.add(name);
  if (level < HEROES_FROM[hero - 1]) wrong(`has hero ${hero} too early`);
  // The tens of a dress name its hero: 32 belongs to hero 3. 0 means none.
  if (dress && Math.floor(dress / 10) !== hero) wrong('wears the clothes of another hero');
  if (!TEMPERS.get(temper)) wrong('has no temper');
  // A guild that isn't in the table has no town and so fails here too.
  if (guild && (level < OPENS.guild || GUILDS.find((row) => row.id === guild)?.town !== one.town))
    wrong("can't be in that guild");
  if (!guild !== !pos) wrong('has a position without a guild');
}
for (const { id, name, recruit, notice, level_limit } of GUILDS) {
  const members = CAST.filter(({ guild }) => guild === id);
  if (members.filter(({ pos }) => pos === 5).length !== 1) faults.add(`${name} needs one leader.`);
  if (members.some(({ level }) => level < level_limit)) faults.add(`${name} has somebody below its own limit.`);
  if (name.length > 6 || recruit.length > 30 || notice.length > 50) faults.add(`${name}: a text is too long.`);
}
for (const { text, answer, when } of LINES)
  for (const one of [text, answer].filter(Boolean)) {
    if (one.length > 28) faults.add(`Too long: ${one}`);
    // Only placeholders named in `FIELDS` may stand in a line: {item} passes, {price} doesn't.
    if ([...one.matchAll(/\{(\w+)\}/g)].some(([, field]) => !FIELDS.includes(field))) faults.add(`${when}: ${one}`);
  }
for (const { topic } of WORDS) if (!LINES.some(({ when }) => when === topic)) faults.add(`Nobody answers to ${topic}.`);
// If a resident paid as much as the market's upper bound, one could buy there and sell to him
// without loss, again and again.
if (Math.max(...[...TEMPERS.values()].map(({ pays }) => pays)) >= rule('market')[1])
  faults.add('Somebody pays more than others ask: money without end.');
const crowd = Array.from({ length: 24 }, (_, hour) =>
  [1, 2, 3, 4, 5, 6, 7].map((day) => HOME.filter((one) => isThere(one, day, hour * 60 + 30)).length),
);
// The lowest of the seven days counts, not the average that is printed below.
for (const [hour, counts] of crowd.entries())
  if (Math.min(...counts) < 3) faults.add(`At ${hour}:30 only ${Math.min(...counts)} are there on some day.`);

// Both weeks begin on the first day of a war, since 1 and 15 are seven-day steps apart. The second
// starts after 28 hours of play, at level 52, where everything in `OPENS` is open.
for (const first of [1, 15]) play(first, 7);
console.log(`There by the hour: ${crowd.map((counts) => Math.round(counts.reduce((a, b) => a + b) / 7)).join(' ')}`);
// Milliseconds by played seconds, times 1000. Only the look at who is there and the talk's tick
// are timed.
console.log(`${((cost / played) * 1000).toFixed(1)} µs a second of play for ${CAST.length} residents.`);
console.log(faults.size ? `\nWrong:\n${[...faults].map((one) => `- ${one}`).join('\n')}` : '\nNothing is wrong.');
