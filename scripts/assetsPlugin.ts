import { cpSync, readdirSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Plugin } from 'vite';

const FOLDER = 'assets';
/** Folders that the page imports itself. */
const CODE = ['kit', 'fonts'];
/** Screens for developers, which no release has. */
const GALLERY = 'ui/gallery/';

/** The bundles: folders of `assets` whose files the game asks for by path. */
const bundles = (): string[] =>
  readdirSync(FOLDER, { withFileTypes: true })
    .filter((entry) => entry.isDirectory() && !CODE.includes(entry.name))
    .map(({ name }) => name);

const filesOf = (bundle: string): string[] =>
  readdirSync(join(FOLDER, bundle), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) =>
      join(entry.parentPath, entry.name)
        .split('\\')
        .join('/')
        .slice(FOLDER.length + bundle.length + 2),
    )
    .sort();

/** Tells the page which files each bundle has, and puts them beside the built page. Prefabs are code and go with it. */
export function assetsPlugin(): Plugin {
  /** Null unless this is a build: servers close bundles, too. */
  let output: string | null = null;
  return {
    name: 'assets',
    configResolved(config) {
      output = config.command === 'build' ? config.build.outDir : null;
    },
    configureServer(server) {
      server.middlewares.use((request, response, next) => {
        const bundle = /^\/assets\/(\w+)\/files\.json/.exec(request.url ?? '')?.[1];
        if (!bundle || !bundles().includes(bundle)) return next();
        response.setHeader('content-type', 'application/json');
        response.end(JSON.stringify(filesOf(bundle)));
      });
    },
    async closeBundle() {
      if (!output) return;
      for (const bundle of bundles()) {
        const target = join(output, FOLDER, bundle);
        await mkdir(target, { recursive: true });
        cpSync(join(FOLDER, bundle), target, { recursive: true, filter: (file) => !/\.tsx?$/.test(file) });
        const files = filesOf(bundle).filter((file) => !file.startsWith(GALLERY));
        await writeFile(join(target, 'files.json'), JSON.stringify(files));
      }
    },
  };
}
