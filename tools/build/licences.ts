/** Adds a page to the built game with the licences of all that others made: pictures, fonts and libraries. */

import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/** Vite lists the libraries here. */
export const LIBRARIES = 'libraries.txt';
const PAGE = 'licences.html';
const FONTS = ['ma-shan-zheng', 'noto-sans-sc'];

/**
 * Ampersands are replaced first, or the one in a new `&lt;` would be escaped again: "a<b & c"
 * becomes "a&lt;b &amp; c". Quotes can stay, as the text only goes between tags, not into
 * attributes.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

export function licences(): Plugin {
  return {
    name: 'licences',
    generateBundle: {
      order: 'post',
      // With the order "post", this runs after the plugins that set no order, so an asset they add
      // is already in the bundle.
      handler(_, bundle) {
        const libraries = bundle[LIBRARIES];
        if (libraries?.type !== 'asset') return this.error(`${LIBRARIES} is missing`);
        // Keeps the raw list out of the output. Its text is still reachable through `libraries`.
        delete bundle[LIBRARIES];
        // The order here is the order on the page. Paths are relative to the working directory,
        // and a missing file throws, which fails the build.
        const texts = [
          readFileSync('CREDITS.md', 'utf8'),
          ...FONTS.map((font) =>
            readFileSync(`node_modules/@expo-google-fonts/${font}/LICENSE_FONT`, 'utf8'),
          ),
          String(libraries.source),
        ];
        this.emitFile({ type: 'asset', fileName: PAGE, source: pageOf(texts) });
      },
    },
  };
}

const pageOf = (texts: string[]) => `<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>素材与许可 - 仙城英雄</title>
  <style>
    body { max-width: 44em; margin: auto; padding: 20px; background: #15131a; color: #f5e9d3; }
    pre { white-space: pre-wrap; overflow-wrap: anywhere; font: 15px/1.6 sans-serif; }
    hr { border: 0; border-top: 1px solid #e5b04f; }
  </style>
  <h1>素材与许可</h1>
  ${texts.map((text) => `<pre>${escaped(text.trim())}</pre>`).join('\n  <hr />\n  ')}
</html>
`;
