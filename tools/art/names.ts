/** Finds the pictures that scenes, code and tables name, and what scenes write in bitmap fonts. */

import { existsSync, readFileSync } from 'node:fs';
import { type ResKind, resPath } from '#logic/loader/resTypes';
import { filesIn } from '../build/files';
import { cellsUnder } from '../motion/tables';
import type { About } from './unnamed';

/** All scenes in one file, as the build step before this one made it. */
export const SCENES = 'build/world/uiCfg/ui.json';
const SOURCES = ['assets/tables', 'src'];
/** Tests name pictures that only they have. */
const SKIPPED = /\.test\.\w+$/;

const readScenes = () => (existsSync(SCENES) ? readFileSync(SCENES, 'utf8') : '{}');

/** Their paths, each with what a table says of it. */
export function namedPictures(): Map<string, About | undefined> {
  const files = SOURCES.flatMap((folder) => filesIn(folder, /\.(tsx?|csv)$/));
  const texts = files
    .filter((file) => !SKIPPED.test(file))
    .map((file) => readFileSync(file, 'utf8'));
  const found = new Map<string, About | undefined>();
  for (const text of [readScenes(), ...texts]) {
    for (const [path] of text.matchAll(/\b(ui\/\w+|icon)\/[\w$+-]+\.(png|jpg)/g))
      found.set(path, undefined);
    for (const [, kind, name, clip] of text.matchAll(
      /resPath\('(\w+)', '([^']+)'(?:, '([^']+)')?\)/g,
    )) {
      const path = resPath(kind as ResKind, name!, clip);
      if (/^(ui|icon)\/.*\.(png|jpg)$/.test(path)) found.set(path, undefined);
    }
  }
  for (const [path, about] of iconsInTables()) found.set(path, about);
  for (const { text } of cellsUnder(/^地图资源$/)) found.set(`map/${text}/${text}.jpg`, undefined);
  return found;
}

/** Tables name icons without folder; heads come in two further shapes, skills in one. */
function iconsInTables(): [path: string, about: About][] {
  return picturesIn(/图标|头像|立绘|称号.*图|气泡|^(small)?icon$|^head$/i).flatMap(
    ([name, about]) => {
      const heads = name.startsWith('head_') ? [name.replace('head', 'head1'), `y${name}`] : [];
      const skills = name.startsWith('skill_') ? [`1${name}`] : [];
      return [name, ...heads, ...skills].map((name): [string, About] => [
        `icon/${name}.png`,
        about,
      ]);
    },
  );
}

/** Names of pictures below the titles that fit, without ending. */
export function picturesIn(titles: RegExp): [name: string, about: About][] {
  return cellsUnder(titles).flatMap(({ title, text, row }) => {
    const name = title === '怪物头像' ? `head_${text}` : text.replace(/\.(png|jpg)$/, '');
    // Numbers are ids of something else.
    if (!/^\w*[a-z]\w*$/i.test(name)) return [];
    const called = Object.entries(row).find(([title]) => /名|^name$/.test(title))?.[1] ?? '';
    return [[name, { column: title, row: called }]];
  });
}

/** What the scenes' labels and buttons say, by their bitmap font. */
export function fontTexts(): Map<string, string> {
  const found = new Map<string, string>();
  const visit = ({ type, props = {}, child = [] }: any) => {
    const isLabel = type === 'BmpFontLabel';
    const font = isLabel ? props.font : props.labelFont;
    const text = isLabel ? props.text : props.label;
    if (font && text) found.set(font, (found.get(font) ?? '') + text);
    child.forEach(visit);
  };
  Object.values(JSON.parse(readScenes())).forEach(visit);
  return found;
}
