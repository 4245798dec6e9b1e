/** The elements that invade in turn, by their number from 1. */
export const ELEMENTS = [
  { name: 'deru', picture: '1' },
  { name: 'vuvi', picture: '5' },
  { name: 'vava', picture: '4' },
  { name: 'zazi', picture: '2' },
  { name: 'vizi', picture: '3' },
] as const;
