/** The element of a blow. It decides colour and font of the number that floats up. */
export enum DamageType {
  None,
  Physical,
  fire,
  ice,
  light,
  dark,
  random,
}
