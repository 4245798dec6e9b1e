/** The elements that invade in turn, by their number from 1. */
export const ELEMENTS = [
  { name: '钢铁星', picture: '1' },
  { name: '寒霜星', picture: '5' },
  { name: '炽焰星', picture: '4' },
  { name: '晨光星', picture: '2' },
  { name: '幽影星', picture: '3' },
] as const;
