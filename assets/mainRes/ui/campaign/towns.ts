/** The two towns as all screens of the war show them: the red one at the left. */
export const TOWNS = [
  { base: 'ui/campaign/campaign/icon_xhyz_hongfangjidi_001', flag: 'flag-red', color: 0xfb5762 },
  { base: 'ui/campaign/campaign/icon_xhyz_lanfangjidi_001', flag: 'flag-blue', color: 0x65b4ff },
] as const;
