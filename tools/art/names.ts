/** Finds the pictures that scenes, code and tables name, and what scenes write in bitmap fonts. */

import { existsSync, readFileSync } from 'node:fs';
import { type ResKind, resPath } from '#logic/loader/resTypes';
import { filesIn } from '../build/files';
import { cellsUnder } from '../tables/cells';
import type { About } from './unnamed';

/** All scenes in one file, as the build step before this one made it. */
export const SCENES = 'build/world/uiCfg/ui.json';
/** Tests name pictures that only they have. */
const CODE = /(?<!\.test)\.tsx?$/;

const readScenes = () => (existsSync(SCENES) ? readFileSync(SCENES, 'utf8') : '{}');

/** Paths that the program names; it may leave it to the loader where a picture lies. */
export const picturesInCode = () => [
  ...new Set(filesIn('src', CODE).flatMap((file) => pathsIn(readFileSync(file, 'utf8')))),
];

/** Paths that the scenes name. */
export const picturesInScenes = () => [...new Set(pathsIn(readScenes()))];

function pathsIn(text: string): string[] {
  const plain = text.matchAll(/\b(ui\/\w+|icon)\/[\w$+-]+\.(png|jpg)/g);
  const asked = text.matchAll(/resPath\('(\w+)', '([^']+)'(?:, '([^']+)')?\)/g);
  return [
    ...[...plain].map(([path]) => path),
    ...[...asked]
      .map(([, kind, name, clip]) => resPath(kind as ResKind, name, clip))
      .filter((path) => /^(ui|icon)\/.*\.(png|jpg)$/.test(path)),
  ];
}

/** The files in which a path stands. */
export function namersOf(path: string): string[] {
  const scenes = Object.entries(JSON.parse(readScenes()));
  const named = (text: string) => pathsIn(text).includes(path);
  return [
    ...scenes.flatMap(([name, scene]) =>
      named(JSON.stringify(scene)) ? [`assets/scenes/${name}.tsx`] : [],
    ),
    ...filesIn('src', CODE).filter((file) => named(readFileSync(file, 'utf8'))),
    ...(cellsUnder(/$/).some(({ text }) => named(text)) ? ['assets/tables'] : []),
  ];
}

/**
 * Their paths, each with what a table says of it; what only scenes and code name must have a
 * recipe.
 */
export function namedPictures(): Map<string, About | undefined> {
  const cells = cellsUnder(/$/).map(({ text }) => text);
  const plain = [...picturesInCode(), ...picturesInScenes(), ...pathsIn(cells.join('\n'))];
  const found = new Map<string, About | undefined>(plain.map((path) => [path, undefined]));
  for (const [path, about] of iconsInTables()) found.set(path, about);
  for (const { text } of cellsUnder(/^地图资源$/))
    found.set(`map/${text}/${text}.jpg`, { column: '地图资源', row: '' });
  return found;
}

/** Tables name icons without folder; heads come in two further shapes, skills in one. */
function iconsInTables(): [path: string, about: About][] {
  return picturesIn(/图标|飘字|特写|头像|立绘|称号.*图|气泡|^(small)?icon$|^head$/i).flatMap(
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
  // How a skill looks stands in a table without its name.
  const skills = new Map(
    cellsUnder(/^技能名称$/).map(({ text, row }) => [row.技能id, text] as const),
  );
  return cellsUnder(titles).flatMap(({ title, text, row }) => {
    const name = title === '怪物头像' ? `head_${text}` : text.replace(/\.(png|jpg)$/, '');
    // Numbers are ids of something else.
    if (!/^\w*[a-z]\w*$/i.test(name)) return [];
    const told = (words: RegExp) => Object.entries(row).find(([title]) => words.test(title))?.[1];
    const quality = Number(told(/品质$/)) || undefined;
    const called = told(/名|^name$/) ?? skills.get(row.技能id) ?? '';
    return [[name, { column: title, row: called, quality }]];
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
