import { escape } from '../../../src/engine/parts/markup';
import { LINES, type Role, rule, TEMPERS, WORDS } from '../../residents/cast';
import { chance } from '../hero/residents';

const SECOND = 1000;
/** Something that happened interests nobody after so long. */
const STALE_MS = 900 * SECOND;
/** Somebody who has just come isn't greeted by a speech. */
const FIRST_MS = 30 * SECOND;
const ANSWER_MS = 120 * SECOND;

/** What a line is about, by the words in its braces. */
type Fields = Readonly<Partial<Record<'name' | 'who' | 'boss' | 'item' | 'guild' | 'level', string>>>;
type Share = 'talks' | 'answers';
/** A line that tells of something can only be said when that is known. */
const isKnown = (text: string, fields: Fields): boolean =>
  [...text.matchAll(/\{(\w+)\}/g)].every(([, field]) => Object.hasOwn(fields, field!));

interface Waiting {
  readonly when: string;
  readonly fields: Fields;
  /** Times are milliseconds. */
  readonly at: number;
  readonly until: number;
  /** Fits as well. */
  readonly or?: string;
  readonly by?: Role;
  /** To a player: it needn't wait for the usual gap. */
  readonly isAnswer?: boolean;
  /** Already chosen: the answer to a line. */
  readonly text?: string;
}

export interface Said {
  readonly speaker: Role;
  readonly text: string;
  /** The line without its fields. */
  readonly line: string;
  /** What it is about: a column of the lines. */
  readonly when: string;
}

/** What a player's words are about, and what they may bring. Null for what nobody understands. */
export const understand = (text: string) => WORDS.find(({ pattern }) => pattern.test(text)) ?? null;

const timeOfDay = (hour: number): string => {
  if (hour < 5 || hour >= 23) return 'night';
  if (hour < 11) return 'morning';
  if (hour < 14) return 'noon';
  return hour < 17 ? 'talk' : 'evening';
};

/** Decides who says what, and when. Who hears it isn't its concern. */
export class Talk {
  private readonly said = new Map<string, number>();
  private waiting: readonly Waiting[] = [];
  private speaker: Role | null = null;
  private freeAt = 0;
  /** For answers to players. */
  private soonAt = 0;
  private idleAt = 0;

  constructor(
    private readonly luck = Math.random,
    /** Or they only talk about what happens. */
    private readonly chats = true,
  ) {}

  private within(name: string): number {
    const [least, most] = rule(name);
    return (least + this.luck() * (most - least)) * SECOND;
  }

  /** Somebody says something about it, in a moment. `when` stands in the lines. */
  react(now: number, when: string, fields: Fields = {}, { by, or, isAnswer = true }: Partial<Waiting> = {}): void {
    const until = now + (isAnswer ? rule('forget')[1] * SECOND : STALE_MS);
    this.waiting = [...this.waiting, { when, or, fields, by, isAnswer, at: now + this.within('reply'), until }];
  }

  /** Comes once a second, with those who are there and the hour of their day. */
  tick(now: number, there: readonly Role[], hour: number): Said | null {
    this.idleAt ||= now + FIRST_MS;
    if (now < this.soonAt) return null;
    const next = this.waiting.find(({ at, isAnswer }) => at <= now && (isAnswer || now >= this.freeAt));
    if (next) {
      this.waiting = this.waiting.filter((one) => one !== next);
      return now > next.until ? null : this.say(now, there, next, 'answers');
    }
    if (!this.chats || now < Math.max(this.freeAt, this.idleAt)) return null;
    this.idleAt = now + this.within('idle');
    return this.say(now, there, { when: 'talk', or: timeOfDay(hour), fields: {}, at: now, until: now }, 'talks');
  }

  /** The line that was said longest ago, by somebody whom it suits and who didn't speak last. */
  private say(now: number, there: readonly Role[], what: Waiting, share: Share): Said | null {
    const { when, or, by, fields } = what;
    const speakersOf = (who: string): readonly Role[] =>
      (by ? [by] : there.filter((one) => one !== this.speaker)).filter(
        ({ temper, name }) => who === 'any' || who === temper || who === name,
      );
    const saidAt = (text: string): number => this.said.get(text) ?? -1 - chance(text);
    const fits = (line: (typeof LINES)[number]): boolean =>
      (line.when === when || line.when === or) &&
      now - (this.said.get(line.text) ?? Number.NEGATIVE_INFINITY) > rule('alike')[1] * SECOND &&
      isKnown(line.text + line.answer, fields) &&
      speakersOf(line.who).length > 0;
    const line = what.text
      ? { who: 'any', text: what.text, answer: '' }
      : LINES.filter(fits).sort((a, b) => saidAt(a.text) - saidAt(b.text))[0];
    const speaker = line && this.pick(speakersOf(line.who), share);
    if (!speaker) return null;
    this.said.set(line.text, now);
    this.speaker = speaker;
    this.freeAt = now + this.within('gap');
    this.soonAt = now + rule('gap')[0] * SECOND;
    if (line.answer) {
      const answer = { when, fields, text: line.answer, at: this.freeAt, until: now + ANSWER_MS };
      this.waiting = [...this.waiting, answer];
    }
    const text = line.text.replace(/\{(\w+)\}/g, (_, field) => escape(fields[field as keyof Fields]!));
    return { speaker, text, line: line.text, when };
  }

  private pick(list: readonly Role[], share: Share): Role | undefined {
    const shareOf = ({ temper }: Role): number => TEMPERS.get(temper)![share];
    let left = this.luck() * list.reduce((sum, one) => sum + shareOf(one), 0);
    return list.find((one) => (left -= shareOf(one)) < 0) ?? list.at(-1);
  }
}
