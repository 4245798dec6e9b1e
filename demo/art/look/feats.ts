import type { Painting } from './paintIcon';

/** What heroes, pets and worn things can do besides the skills of the book. Below `image/skill/feats`. */
export const FEATS = {
  // Blows and shots, one for each way to hold a weapon.
  cut: { icon: 'saber-slash', front: 'steel' },
  thrust: { icon: 'piercing-sword', front: 'steel', inlay: 'azure' },
  cleave: { icon: 'axe-swing', front: 'steel', inlay: 'wood' },
  smash: { icon: 'hammer-drop', front: 'iron', inlay: 'gold' },
  lunge: { icon: 'barbed-spear', front: 'steel', inlay: 'wood' },
  sweep: { icon: 'bo', front: 'wood', inlay: 'gold' },
  stab: { icon: 'knife-thrust', front: 'steel', inlay: 'ruby' },
  gunshot: { icon: 'gunshot', front: 'iron', inlay: 'ember' },
  arrow: { icon: 'broadhead-arrow', front: 'wood', inlay: 'gold' },
  cannonade: { icon: 'burning-round-shot', front: 'ember', inlay: 'iron' },
  magic_ball: { icon: 'ball-glow', front: 'violet', inlay: 'frost' },
  blade_flight: { icon: 'flying-dagger', front: 'frost', inlay: 'azure' },
  volley: { icon: 'thrown-knife', front: 'steel', inlay: 'ember' },

  // The own skill of each hero, and that of relics.
  beacon_shield: { icon: 'shield-echoes', front: 'gold', inlay: 'azure' },
  nap: { icon: 'sleepy', front: 'frost', inlay: 'azure' },
  temper: { icon: 'burning-passion', front: 'ember', inlay: 'ruby' },
  broadside: { icon: 'galleon', front: 'wood', inlay: 'ember' },
  doubles: { icon: 'two-shadows', front: 'violet', inlay: 'night' },
  sneeze: { icon: 'wyvern', front: 'ember', inlay: 'gold' },
  echo: { icon: 'glowing-artifact', front: 'gold', inlay: 'paper' },

  // What each hero is good at.
  wick: { icon: 'candle-flame', front: 'gold', inlay: 'ember' },
  reading: { icon: 'open-book', front: 'frost', inlay: 'azure' },
  defiance: { icon: 'mighty-force', front: 'ember', inlay: 'ruby' },
  sailor: { icon: 'ship-wheel', front: 'wood', inlay: 'gold' },
  soft_steps: { icon: 'footsteps', front: 'violet' },
  curiosity: { icon: 'magnifying-glass', front: 'ember', inlay: 'frost' },

  // What weapons, suits and mounts teach.
  keen_edge: { icon: 'pointy-sword', front: 'steel', inlay: 'frost' },
  embers: { icon: 'ember-shot', front: 'ember', inlay: 'gold' },
  chill: { icon: 'thermometer-cold', front: 'frost', inlay: 'azure' },
  dawn: { icon: 'sun-radiations', front: 'gold', inlay: 'ember' },
  soul_thirst: { icon: 'soul-vessel', front: 'violet', inlay: 'frost' },
  unison: { icon: 'linked-rings', front: 'gold' },
  light_hooves: { icon: 'hoof', front: 'leather', inlay: 'gold' },

  // Of the pets, in their order.
  foxfire: { icon: 'fire-tail', front: 'ember', inlay: 'gold' },
  cat_paw: { icon: 'flat-paw-print', front: 'rose' },
  small_breath: { icon: 'fire-breath', front: 'ember', inlay: 'ruby' },
  wool: { icon: 'wool', front: 'paper', inlay: 'bone' },
  night_eyes: { icon: 'night-vision', front: 'gold', inlay: 'night' },
  rebirth: { icon: 'fluffy-wing', front: 'ember', inlay: 'ruby' },
  bubbles: { icon: 'bubbles', front: 'azure', inlay: 'frost' },
  slowness: { icon: 'snail-eyes', front: 'leaf', inlay: 'wood' },
  tentacles: { icon: 'jellyfish', front: 'violet', inlay: 'rose' },
} as const satisfies Readonly<Record<string, Painting>>;
