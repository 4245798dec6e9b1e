import type { Plugin } from 'vite';

const FILE =
  /\s*<(?:script type="module"|link rel="modulepreload") crossorigin (?:src|href)="([^"]+)">(?:<\/script>)?/g;

/**
 * The tab of a page that loads has a turning wheel, and with each turn the browser draws the whole window anew: without a
 * graphics card that takes more work than to open the game. What a script imports doesn't count as loading; the cover
 * tells how far the game is.
 */
export const quietTab: Plugin = {
  name: 'quiet-tab',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { path }) {
      if (path !== '/index.html') return html;
      const imports = [...html.matchAll(FILE)].map(([, file]) => `import("${file}");`);
      return html
        .replace(FILE, '')
        .replace('</head>', `  <script type="module">${imports.join('')}</script>\n  </head>`);
    },
  },
};
