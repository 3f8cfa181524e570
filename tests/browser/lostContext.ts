/** Runs in the page of a test: takes away the GPU context while many pictures are shown. */

import { Image, loader, stage } from '#engine';

const SIZE = 80;
const HEROES = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const SKILLS = [1, 2, 3, 4];

/** More pictures than a GPU has texture units. */
const icons = HEROES.flatMap((hero, column) =>
  SKILLS.map((skill, row) =>
    new Image(`icon/1skill_100${hero}${skill}.png`).size(SIZE, SIZE).pos(column * SIZE, row * SIZE),
  ),
);
let before: string[];

/** Returns the pixels of each icon. */
function looks(): string[] {
  stage.step(0);
  const gl = stage.canvas!.getContext('webgl2')!;
  const pixels = new Uint8Array(SIZE * SIZE * 4);
  return icons.map(({ x, y }) => {
    const bottom = stage.canvas!.height - y - SIZE;
    gl.readPixels(x, bottom, SIZE, SIZE, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    return pixels.join();
  });
}

export async function loseContext() {
  for (const child of stage.children) child.visible = false;
  for (const icon of icons) stage.addChild(icon);
  while (icons.some(({ source }) => !source) || loader.isBusy) await pause();
  before = looks();
  const gl = stage.canvas!.getContext('webgl2')!;
  const loss = gl.getExtension('WEBGL_lose_context')!;
  for (let times = 0; times < 2; times++) {
    loss.loseContext();
    await pause();
    loss.restoreContext();
    while (gl.isContextLost()) await pause();
  }
}

const pause = () => new Promise((done) => setTimeout(done, 20));

/** Returns the number of icons that look different than before, and of those that differed then. */
export function differences(): [changed: number, kinds: number] {
  const changed = looks().filter((look, at) => look !== before[at]);
  return [changed.length, new Set(before).size];
}
