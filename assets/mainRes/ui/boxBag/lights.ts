/** The floors of the realm are one land, each in another light. The art program paints their tabs with it. */
export const LIGHTS = [
  ...[0xffffff, 0xffdcb0, 0xa9bdf5, 0xb6a6ee, 0xffe58a],
  ...[0xf2b3c4, 0xd8c3a5, 0x8fd8ea, 0xffb48a, 0x8f96c8],
] as const;
