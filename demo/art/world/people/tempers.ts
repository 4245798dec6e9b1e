// Tempers: how somebody stands, walks and strikes, and what they do when nothing happens for long (idle2).
// Their lines replace those of the common clips.

import type { Moves } from '../brush/clip';
import type { Choices } from '../brush/look';

/** A somersault round the middle of the body, from frame `start` on; "fall" turns at the sole, so it has to travel. */
function somersault(start: number, frames: number, height: number) {
  // Twelve equal steps of 30 degrees, with both ends included. The sole runs round a circle of
  // radius 70 while the body turns, so the middle stays above one spot and only the jump lifts it.
  // The jump is a parabola that is 0 at both ends and `height` halfway, where the sole is at 140 +
  // 64 = 204 for a height of 64.
  const keys = Array.from({ length: 13 }, (_, i) => {
    const t = i / 12,
      angle = t * 2 * Math.PI,
      jump = 4 * height * t * (1 - t);
    // Each key is frame, angle, x and y, and `line` picks its column by that position. With start
    // 9 and 20 frames the fourth key falls on frame 14, with angle 90, x 70 and y 70 + 48 = 118.
    return [
      Math.round((start + t * frames) * 10) / 10,
      t * 360,
      70 * Math.sin(angle),
      70 - 70 * Math.cos(angle) + jump,
    ];
  });
  // Adds a rest before and after the keys, so the turn has to start after frame 0 and be over
  // before 60. `last` must equal the value of the final key: the angle stays at 360, as a 0 there
  // would spin the body back.
  const line = (column: number, last: number) =>
    `0:0 ${keys.map((key) => `${key[0]}:${Math.round(key[column])}`).join(' ')} 60:${last}`;
  // The weapon does not inherit rotation from the hand, so it needs the full turn in a line of its
  // own. It starts from its resting angle of 14 and ends at 14 + 360 = 374, which looks the same.
  return {
    fall: `r ${line(1, 360)} | x ${line(2, 0)} | y ${line(3, 0)}`,
    weapon: `r 0:14 ${keys.map(([frame, turn]) => `${frame}:${Math.round(turn + 14)}`).join(' ')} 60:374`,
  };
}

/**
 * In the air from frame 9 to 29. The `still` temper spreads both lines into its idle2 and then
 * extends the weapon's.
 */
const turn = somersault(9, 20, 64);

export const tempers: Choices<Choices<Moves>> = {
  hearty: {
    walk: {
      body: 'y ~3@-1.6*2 | r ~3.4+-3',
      head: 'r ~3.4@3+3 | y ~1@2*2',
      arm_far: 'r ~40@0.5+8',
      fore_far: 'r ~12@2+46',
    },
    attack1: { body: 'r 0:0 5:15 8:-20 12:-17 18:0 | x 0:0 5:-5 8:8 11:8 18:0 | sy 0:1 5:1.06 8:0.9 12:1.01 18:1' },
    attack3: {
      body: 'r 0:0 9:17 13:-25 17:-20 28:0 | x 0:0 9:-6 13:8 18:7 28:0 | sy 0:1 4:0.92 10:1.1 13:0.84 17:1.03 28:1',
    },
    idle: {
      body: 'y ~1.8 | r ~1.8 | sy ~0.018@4+1.01',
      head: 'r ~2.6@6*2+2 | y ~0.8@4',
      arm_far: 'r ~4@3+36',
      fore_far: 'r ~4@7+62',
    },
    idle2: {
      // roars
      body: 'r 0:0 9:-10 16:12 44:10 60:0 | sy 0:1 9:0.92 16:1.06 20:1.02 44:1.02 60:1',
      head: 'r 0:0 9:-8 16:14 20:8 24:14 28:8 32:14 36:8 40:13 60:0',
      arm_far: 'r 0:36 9:10 17:168 44:160 60:36',
      fore_far: 'r 0:62 17:40 44:44 60:62',
    },
  },
  cocky: {
    walk: {
      body: 'y ~2@-1.6*2 | r ~3.2+2',
      head: 'r ~2.4@2*2+5 | y ~0.8@2*2',
      arm_far: 'r ~26@0.5+-6',
      fore_far: 'r ~10@2+26',
    },
    attack2: { body: 'r 0:2 4:11 6:-11 9:-4 16:2 | x 0:0 4:-5 6:12 9:8 16:0', head: 'r 0:5 4:-6 6:9 9:4 16:5' },
    idle: {
      body: 'y ~0.9 | r ~1+2',
      head: 'r ~2.4@5+5 | y ~0.7@4',
      arm_far: 'r ~1.5@4+46',
      fore_far: 'r ~1.5@7+-62',
      leg_near: 'r 0:-12 48:-12',
      leg_far: 'r 0:12 48:12',
    },
    idle2: {
      // a hand to the hat, the weapon on the shoulder, where it gets from below: it would hide the face
      body: 'r 0:2 12:-9 40:-8 60:2',
      head: 'r 0:5 12:-10 18:-6 40:-7 60:5',
      arm_far: 'r 0:46 12:132 40:130 60:46',
      fore_far: 'r 0:-62 12:44 40:46 60:-62',
      arm_near: 'r 0:20 12:26 44:26 60:20',
      fore_near: 'r 0:50 12:96 44:94 60:50',
      weapon: 'r 0:14 6:-110 12:-205 44:-209 52:-110 60:14 | sx 0:1 3:0.5 9:0.5 13:0.8 43:0.8 47:0.5 57:0.5 60:1',
      leg_near: 'r 0:-12 60:-12',
      leg_far: 'r 0:12 60:12',
      '@eyes': 'a 0:eyes 44:eyes_shut 47:eyes',
    },
  },
  still: {
    walk: {
      // leans into the wind, the free arm behind; the weapon stays in front, ready to aim
      body: 'y ~1.4@-1.6*2 | r ~0.8+-16 | x ~0.5*2+2',
      head: 'r ~1@2*2+12',
      arm_far: 'r ~5@1*2+-40',
      fore_far: 'r ~4@2*2+-6',
      back1: 'r ~4@1*2+-24',
      back2: 'r ~8@3*2+-12',
      back3: 'r ~12@5*2+-6',
      hair1: 'r ~2@2*2+-10',
      hair2: 'r ~8@4*2+-20',
    },
    attack1: {
      body: 'r 0:-2 4:8 8:-25 12:-20 18:-2 | x 0:0 5:-5 8:9 12:8 18:0 | sy 0:1 4:0.95 8:0.94 18:1',
      head: 'r 0:-2 5:-4 8:17 12:12 18:-2',
    },
    idle: {
      body: 'y ~0.5 | r ~0.4+-2',
      head: 'r ~0.6@5+-2',
      arm_far: 'r ~1@4+-26',
      fore_far: 'r ~1@7+10',
      back1: 'r ~4@6*2+-8',
      back2: 'r ~7@10*2+-6',
      back3: 'r ~12@14*2',
      hair1: 'r ~2@8*2+-3',
      hair2: 'r ~6@12*2+-6',
    },
    idle2: {
      // was that a somersault?
      ...turn,
      weapon: `${turn.weapon} | sx 0:1 11:0.6 27:0.6 31:1 60:1`, // a long one would leave the picture
      body: 'y 0:0 7:-7 11:2 29:0 33:-6 40:0 60:0 | r 0:-2 7:-12 16:-20 26:-14 33:-8 42:-2 60:-2',
      head: 'r 0:-2 7:8 16:-14 33:8 42:-2 60:-2',
      arm_far: 'r 0:-26 7:-50 14:60 28:30 40:-26 60:-26',
      fore_far: 'r 0:10 14:70 40:10 60:10',
      arm_near: 'r 0:20 7:-20 14:50 28:30 40:20 60:20',
      fore_near: 'r 0:50 14:80 40:50 60:50',
      leg_near: 'r 0:-7 7:14 14:74 25:60 30:-10 36:-7 60:-7',
      leg_far: 'r 0:7 7:26 14:86 25:70 30:20 36:7 60:7',
      shin_near: 'r 0:0 7:-30 14:-90 25:-70 30:0 60:0',
      shin_far: 'r 0:0 7:-30 14:-90 25:-70 30:0 60:0',
      back2: 'r 0:-6 12:-40 26:-30 36:20 60:-6',
      back3: 'r 0:0 12:-40 28:-30 38:24 60:0',
      hair2: 'r 0:-6 12:-30 28:-26 38:16 60:-6',
      '@eyes': 'a 0:eyes 50:eyes_shut 54:eyes',
    },
  },
  restless: {
    walk: {
      body: 'y ~3.6@-1.6*2 | r ~2.4+-4',
      head: 'r ~3.4@2*2+2 | y ~1@2*2',
      arm_far: 'r ~52@0.5+16',
      fore_far: 'r ~12@2+44',
      tail1: 'r ~7@1*2',
      tail2: 'r ~12@3*2',
      tail3: 'r ~18@5*2',
    },
    idle: {
      body: 'y ~2*4 | r ~1.6*2',
      head: 'r ~3@4*2 | y ~0.8@3*4',
      arm_far: 'r ~9@3*4+34',
      fore_far: 'r ~6@4*4+70',
      tail1: 'r ~6*2',
      tail2: 'r ~12@4*2',
      tail3: 'r ~18@8*2',
    },
    idle2: {
      // nearly flies
      fall: 'y 0:0 7:0 14:30 20:0 23:0 32:52 41:0 60:0',
      body: 'y 0:0 6:-6 10:2 20:-5 24:-6 28:2 41:-6 47:0 60:0 | r 0:0 12:8 20:0 30:9 41:-4 60:0',
      arm_far: 'r 0:34 6:0 12:150 20:60 24:20 30:160 41:60 60:34',
      fore_far: 'r 0:70 12:20 24:40 30:10 60:70',
      wing: 'sx ~0.34*7+0.86 | r ~16@2*7+6',
      tail1: 'r ~10*3',
      tail2: 'r ~16@4*3',
      tail3: 'r ~22@8*3',
      leg_near: 'r 0:-7 12:-30 20:-7 30:-40 41:-7 60:-7',
      leg_far: 'r 0:7 12:30 20:7 30:40 41:7 60:7',
      '@eyes': 'a 0:eyes 44:eyes_shut 47:eyes',
    },
  },
};
