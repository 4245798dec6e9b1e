// Requests that players share in the chat are texts whose fields stand between commas. Anybody can write one, so whatever
// is missing counts as nothing, and whatever isn't a whole number as 0.

export const PET_HELP = '<gr>@@petAdvenHelpBack';
const MARKS = { guild: '<gr>@@guild', tech: '<gr>@@techAddSpeed', pet: PET_HELP, team: '<gr>@@teamInvite' } as const;
export type CardKind = keyof typeof MARKS;

/** The first mark that stands anywhere in a text counts. */
export const cardIn = (text: string): CardKind | null =>
  text.includes('<gr>@@')
    ? ((Object.keys(MARKS) as CardKind[]).find((kind) => text.includes(MARKS[kind])) ?? null)
    : null;

interface Fields {
  text(place: number): string;
  number(place: number): number;
  /** What the player wrote himself: it may have commas of its own. */
  rest(place: number): string;
}

const TAIL = /(?:<\/gr>|\/gr>|gr>|r>|>)$/;

function fieldsOf(card: string): Fields {
  const fields = card.split(',');
  return {
    text: (place) => fields[place] ?? '',
    number(place) {
      const value = Number(fields[place] || 0);
      return Number.isSafeInteger(value) ? value : 0;
    },
    rest: (place) => fields.slice(place).join(',').replace(TAIL, ''),
  };
}

export function readGuildCard(card: string) {
  const fields = fieldsOf(card);
  return { guild: fields.number(1), name: fields.text(2), level: fields.number(4), words: fields.rest(7) };
}

export function readTechCard(card: string) {
  const fields = fieldsOf(card);
  return { words: fields.text(1), tech: fields.number(2), part: fields.number(3), level: fields.number(4) };
}

export function readPetCard(card: string) {
  const fields = fieldsOf(card);
  return {
    grid: fields.number(1),
    robber: fields.text(2),
    head: Number.parseInt(fields.text(3), 10) || 0,
    attack: fields.number(4),
    owner: fields.number(5),
    ownerName: fields.text(6),
    type: fields.number(7),
    looks: fields.text(8),
  };
}

export function readTeamCard(card: string) {
  const fields = fieldsOf(card);
  return {
    team: fields.number(1),
    target: fields.number(2),
    subTarget: fields.number(3),
    least: fields.number(4),
    most: fields.number(5),
    members: fields.number(6),
    places: fields.number(7),
    words: fields.rest(8),
  };
}
export type TeamCard = ReturnType<typeof readTeamCard>;
