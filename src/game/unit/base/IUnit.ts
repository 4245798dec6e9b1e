import type { Unit } from './Unit';

/** Where a skill may be aimed at a unit or at a point, this tells them apart. */
export const isUnit = (value: object | null | undefined): value is Unit =>
  !!value && 'discriminator' in value && value.discriminator === 'Unit';
