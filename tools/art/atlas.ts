/** Packs the pictures of a folder into pages, each with a JSON file that tells where they lie. */

import { basename } from 'node:path';
import { drawPage, layOut, type Page } from './pages';
import type { Picture } from './picture';
import { PAINTED } from './press';

/** The city's houses are painted; all other atlases have the sharp edges and words of panels. */
const HOUSES = /(zhujieperson|cityLights)$/;

type Files = Map<string, Uint8Array | string>;

/**
 * For "ui/hero" these are "ui/hero.json" and "ui/hero.webp", further pages "ui/hero-1.json" and so
 * on.
 */
export async function packAtlas(path: string, pictures: Map<string, Picture>): Promise<Files> {
  const pages = await layOut(pictures);
  const names = pages.map((_, at) => (at ? `${path}-${at}` : path));
  const further = names.slice(1).map((name) => `${basename(name)}.json`);
  const files = await Promise.all(
    pages.map(
      async (page, at): Promise<[string, Uint8Array | string][]> => [
        [`${names[at]}.json`, describe(page, `${basename(names[at]!)}.webp`, at ? [] : further)],
        [`${names[at]}.webp`, await drawPage(page, HOUSES.test(path) ? PAINTED : undefined)],
      ],
    ),
  );
  return new Map(files.flat());
}

function describe({ width, height, pieces }: Page, image: string, further: string[]): string {
  const frames = pieces.map(({ name, pixels, kept, x, y }) => [
    name,
    {
      frame: { x, y, w: kept.width, h: kept.height },
      rotated: false,
      trimmed: kept.width < pixels.width || kept.height < pixels.height,
      spriteSourceSize: { x: kept.x, y: kept.y, w: kept.width, h: kept.height },
      sourceSize: { w: pixels.width, h: pixels.height },
    },
  ]);
  const meta = {
    image,
    format: 'RGBA8888',
    size: { w: width, h: height },
    scale: '1',
    ...(further.length && { related_multi_packs: further }),
  };
  return JSON.stringify({ frames: Object.fromEntries(frames), meta });
}
