import type { Plugin } from 'vite';

/** What everyone sees on the way to the login, and then on the way into the first village. */
const LOGIN =
  /assets[\\/](main[\\/](MainScene_web|accountBox)|Game[\\/]LoadingScene|mainRes[\\/]ui[\\/]login[\\/](loading|titlePeople))\.tsx$/;
const VILLAGE = /src[\\/]platform[\\/]villagePrefabs\.ts$/;

/** A file more costs the page as much time as some ten kB of code: what is needed together travels together. */
export const codeSplitting = {
  groups: [
    // It stays the same from one release to the next.
    { name: 'packages', tags: ['$initial' as const], test: /node_modules/, priority: 4 },
    { name: 'page', tags: ['$initial' as const], priority: 3 },
    { name: 'login', test: LOGIN, priority: 2 },
    { name: 'village', test: VILLAGE, priority: 1 },
    {
      name: 'shared',
      test: /[\\/](src|assets)[\\/]/,
      minShareCount: 2,
      entriesAware: true,
    },
  ],
};

/** Files that need each other in a circle fail to open, depending on which is asked for first. */
export const noCircles: Plugin = {
  name: 'no-circles',
  generateBundle(_, bundle) {
    const done = new Set<string>();
    const visit = (file: string, way: readonly string[]): void => {
      if (way.includes(file)) this.error(`Files of the page need each other: ${[...way, file].join(' → ')}`);
      const chunk = bundle[file];
      if (done.has(file) || chunk?.type !== 'chunk') return;
      for (const next of chunk.imports) visit(next, [...way, file]);
      done.add(file);
    };
    for (const file of Object.keys(bundle)) visit(file, []);
  },
};

/** What runs on the way into the first village: the groups above, and the page's own file. */
const FIRST = ['packages', 'index', 'login', 'village'];

/**
 * Browsers compile a function when it is first called, and the page waits. Of these files nearly all is called at once:
 * this line has them compiled whole, beside the page, while they arrive.
 */
export const compileFirst: Plugin = {
  name: 'compile-first',
  generateBundle: {
    order: 'post', // it has to be the first line
    handler(_, bundle) {
      for (const file of Object.values(bundle))
        if (file.type === 'chunk' && FIRST.includes(file.name))
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
    },
  },
};
