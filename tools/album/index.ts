/**
 * Opens every screen and popup of the game as a player who has everything, and puts their pictures
 * on sheets, so that differences in style are easy to see. Opens each of them twice, and reports
 * texts that differ the second time.
 *
 *   npm run album                               at three sizes, to build/album/, which also has the single pictures
 *   npm run album -- --size 360x640 Bag Card    only those whose names contain one of these words
 *   npm run album -- --as ann --level 20 --bare as a player who has as little as real ones do
 *   npm run album -- --day 8                    on another day, with the events that run then
 */

import { mkdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { readOptions } from '../options';
import { openBrowser } from '../shot/browser';
import { Game } from '../shot/game';
import { Visit } from '../shot/play';

const { values, positionals } = readOptions({
  allowPositionals: true,
  options: {
    size: { type: 'string', multiple: true, default: ['360x640', '390x844', '820x1180'] },
    /** Accounts that start with "test" have everything unlocked. */
    as: { type: 'string', default: 'testalbum' },
    level: { type: 'string' },
    day: { type: 'string' },
    bare: { type: 'boolean' },
  },
});

const FOLDER = 'build/album';
const { as, bare, level, day } = values;
const PLAYER = { as, bare, ...(level && { level }), ...(day && { day }) };
const COLUMNS = 6;
const ROWS = 3;
const WIDTH = 300;
const TITLE = 26;

mkdirSync(FOLDER, { recursive: true });
const game = new Game('build/albumGame');
for (const fault of await game.refresh()) console.log(fault);
const browser = await openBrowser();
const visit = await Visit.open(browser);
const told = new Set<string>();

for (const [i, size] of values.size.entries()) {
  const [width, height] = size.split('x').map(Number) as [number, number];
  await visit.page.setViewportSize({ width, height });
  await visit.begin(game.address, PLAYER);
  const names = (await visit.ask('screens')).filter(
    (name) => !positionals.length || positionals.some((word) => name.includes(word)),
  );
  const pictures: { name: string; png: string }[] = [];
  mkdirSync(`${FOLDER}/${size}`, { recursive: true });
  let sheets = 0;
  for (const name of names) {
    const png = await look(name, i === 0);
    if (png) {
      pictures.push({ name, png });
      writeFileSync(`${FOLDER}/${size}/${name}.png`, png, 'base64');
    }
    if (pictures.length === COLUMNS * ROWS || (name === names.at(-1) && pictures.length)) {
      const file = `${size}-${String(++sheets).padStart(2, '0')}.png`;
      await paste(file, pictures.splice(0));
    }
  }
}
await Promise.all([browser.close(), game.close()]);

/** Takes a picture of a screen, or returns undefined if it can't be opened directly. */
async function look(name: string, isTwice: boolean): Promise<string | undefined> {
  try {
    const first = await open(name);
    if (!first) return undefined;
    const { png } = visit.pictures.pop()!;
    const second = isTwice ? await open(name) : first;
    const changed = second?.filter((text) => !first.includes(text)) ?? ['nothing at all'];
    if (changed.length) tell(name, `says the second time: ${changed.join(' | ').slice(0, 200)}`);
    return png;
  } catch (error) {
    tell(name, `${error}`.split('\n')[0]!);
    // Some panels reload the page.
    await visit.ask('leave').catch(() => visit.begin(game.address, PLAYER));
    return undefined;
  }
}

async function open(name: string): Promise<string[] | undefined> {
  await visit.ask('leave');
  await visit.ask('settle');
  visit.errors.length = 0;
  await visit.ask('open', name);
  await visit.ask('settle');
  // Rewards are shown one after another.
  await visit.ask('wait', 1200);
  await visit.ask('settle');
  for (const error of visit.errors) tell(name, error.split('\n')[0]!);
  if (!(await visit.ask('isSomethingOpen'))) return undefined;
  await visit.take(name);
  return visit.ask('words');
}

function tell(name: string, what: string) {
  const line = `${name}: ${what}`;
  if (!told.has(line)) console.log(line);
  told.add(line);
}

async function paste(file: string, pictures: { name: string; png: string }[]) {
  // Screens are dark at the sides on wide windows; the picture excludes this.
  const first = await loadImage(Buffer.from(pictures[0]!.png, 'base64'));
  const height = Math.round((WIDTH * first.height) / first.width);
  const rows = Math.ceil(pictures.length / COLUMNS);
  const sheet = createCanvas(COLUMNS * WIDTH, rows * (height + TITLE));
  const pen = sheet.getContext('2d');
  pen.fillRect(0, 0, sheet.width, sheet.height);
  pen.font = '18px sans-serif';
  pen.fillStyle = '#ffffff';
  for (const [at, { name, png }] of pictures.entries()) {
    const [x, y] = [(at % COLUMNS) * WIDTH, Math.floor(at / COLUMNS) * (height + TITLE)];
    pen.fillText(name, x + 6, y + 19);
    const picture = await loadImage(Buffer.from(png, 'base64'));
    pen.drawImage(picture, x, y + TITLE, WIDTH - 4, height - 4);
  }
  writeFileSync(`${FOLDER}/${file}`, await sheet.encode('png'));
  console.log(`${FOLDER}/${file}`);
}
