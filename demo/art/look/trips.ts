import type { Svg } from './drawing';

// The lands through which pets wander by themselves: sky, two rows of hills, ground and a way.

const [WIDTH, HEIGHT] = [704, 332];
const INK = '#2a2233';

interface Land {
  readonly sky: readonly [top: string, bottom: string];
  readonly far: string;
  readonly near: string;
  readonly ground: string;
  readonly way: string;
  readonly things: string;
}

const inked = (body: string): string => `<g stroke="${INK}" stroke-width="4" stroke-linejoin="round">${body}</g>`;
const at = (x: number, y: number, size: number, body: string): string =>
  `<g transform="translate(${x} ${y}) scale(${size})">${body}</g>`;

const cloud = '<path d="M-46 0a18 18 0 0 1 16-24a26 26 0 0 1 48-4a20 20 0 0 1 26 28z" fill="#fff" fill-opacity=".75"/>';
const roundTree = (color: string): string =>
  inked(
    `<path d="M-6 0l2-44h8l2 44z" fill="#8a5a3c"/><path d="M-34-52a24 24 0 0 1 8-34a30 30 0 0 1 54 2a24 24 0 0 1 4 34a28 28 0 0 1-66-2z" fill="${color}"/>`,
  );
const fir = inked(
  '<path d="M-5 0v-18h10v18z" fill="#8a5a3c"/><path d="M-34-14l18-30h-10l16-28h-8l18-34l18 34h-8l16 28h-10l18 30z" fill="#3f9a74"/>',
);
const flowers =
  '<g fill="#fff4d0"><circle cx="0" cy="0" r="5"/><circle cx="16" cy="6" r="5"/><circle cx="30" cy="-2" r="5"/></g><circle r="2" fill="#ef9a3d"/>';
const cactus = inked(
  '<path d="M-9 0v-84a9 9 0 0 1 18 0v32h8v-18a7 7 0 0 1 14 0v32h-22v38zm-2-34h-18v-28a7 7 0 0 1 14 0v14h4z" fill="#5bb08a"/>',
);
const palm = inked(
  '<path d="M-8 0q4-50 12-92h8q-6 44-4 92z" fill="#a87850"/><path d="M8-92q-44-30-62 12q30-14 54-6q-26 10-28 36q26-26 42-28q10 6 22 36q8-30-14-40q24-4 40 14q-8-44-54-24z" fill="#6fa05a"/>',
);
const arch = inked(
  '<path d="M-70 0v-92q0-40 70-40t70 40v92h-32v-74q0-22-38-22t-38 22v74z" fill="#e6b27a"/><path d="M-70-66h32m76 0h32" fill="none"/>',
);
const column = inked(
  '<path d="M-16 0v-132h32v132z" fill="#d9d6ee"/><path d="M-26-132h52v-14h-52zM-24 0h48v12h-48zM-5-124v116M6-124v116" fill="#efeafc"/>',
);
const lion = inked(
  '<path d="M-30 0q-4-40 12-52q-14-34 18-34t18 34q18 12 12 52z" fill="#a9b8cf"/><circle cy="-62" r="17" fill="#c9d5e6"/><path d="M-7-66v4m14-4v4m-10 8h6" fill="none"/>',
);
const willow = inked(
  '<path d="M-6 0q4-40-4-82h20q-6 44-2 82z" fill="#7a6490"/><path d="M-54-40q-8-60 54-64q62 4 54 64l-12-26l-8 34l-12-36l-10 30l-12-32l-10 32l-12-36l-10 34l-8-28z" fill="#c3a5ea"/>',
);
const stars = Array.from(
  { length: 14 },
  (_, i) => `<circle cx="${(i * 149) % WIDTH}" cy="${14 + ((i * 53) % 110)}" r="${2 + (i % 2)}" fill="#fff6d0"/>`,
).join('');

const LANDS: Readonly<Record<string, Land>> = {
  forest: {
    ...{ sky: ['#7cc8f2', '#d9f2ff'], far: '#a4dcb4', near: '#7cc98c', ground: '#8fd672', way: '#f2dfa4' },
    things: [
      at(150, 62, 1, cloud),
      at(500, 46, 1.2, cloud),
      at(62, 208, 1.15, fir),
      at(158, 200, 1.2, roundTree('#6fc069')),
      at(560, 202, 1.05, roundTree('#c9d66a')),
      at(646, 210, 1.2, roundTree('#f2a3b8')),
      at(584, 308, 1, flowers),
      at(80, 300, 1, flowers),
    ].join(''),
  },
  desert: {
    ...{ sky: ['#f49a72', '#ffdca0'], far: '#f2b98a', near: '#e9a468', ground: '#f0b873', way: '#fbdca0' },
    things: [
      '<circle cx="548" cy="92" r="42" fill="#fff0c0"/>',
      at(66, 214, 1.15, palm),
      at(536, 210, 1, arch),
      at(656, 216, 1.1, cactus),
      at(170, 204, 0.6, cactus),
    ].join(''),
  },
  temple: {
    ...{ sky: ['#2d2460', '#8a6fc4'], far: '#5a4b96', near: '#4c6fa4', ground: '#6fb8a8', way: '#e2dcc0' },
    things: [
      stars,
      '<path d="M352 34a34 34 0 1 0 26 56a28 28 0 0 1-26-56z" fill="#fff2c4"/>',
      at(52, 208, 1.05, column),
      at(152, 208, 1.1, willow),
      at(556, 206, 1, lion),
      at(652, 208, 1.05, column),
    ].join(''),
  },
};

function paint({ sky, far, near, ground, way, things }: Land): Svg {
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH / 2}" height="${HEIGHT / 2}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient></defs>
<path d="M0 0h${WIDTH}v${HEIGHT}H0z" fill="url(#sky)"/>
<path d="M0 170q90-70 190-20t180-18t170 14t164-22v100H0z" fill="${far}"/>
<path d="M0 196q130-44 260-8t240-6t204-4v60H0z" fill="${near}"/>
<path d="M0 208q180-14 352 0t352-2v${HEIGHT}H0z" fill="${ground}"/>
${things}
<path d="M0 236q180 20 352 4t352 6v52q-170-16-352 2T0 296z" fill="${way}"/>
<g fill="${ground}" fill-opacity=".7"><ellipse cx="120" cy="274" rx="16" ry="5"/><ellipse cx="330" cy="264" rx="12" ry="4"/><ellipse cx="520" cy="276" rx="18" ry="5"/></g>
</svg>`;
  return { text, size: [WIDTH / 2, HEIGHT / 2] };
}

export const trips = (): readonly (readonly [name: string, svg: Svg])[] =>
  Object.entries(LANDS).map(([name, land]) => [name, paint(land)]);
