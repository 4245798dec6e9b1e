/** Better weapons of a kind may have the same figure: each grade has a colour of its own. */
const COLOURS = [
  ...[0xd8ccc0, 0xffffff, 0xf0a98c, 0xffbe78, 0xa6c8e6, 0x9fe6ff],
  ...[0xffe09a, 0xfff2a8, 0xc0a4e6, 0xe2a6ff],
] as const;
const WHITE = 0xffffff;

export const gradeColour = (grade: number): number => COLOURS[grade - 1] ?? WHITE;
