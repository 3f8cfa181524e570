/** Runs in the page of a test: shows a picture that is uploaded to the GPU in several chunks. */

import { Image, loader, stage } from '#engine';

const PICTURE = 'ui/bgs/city_near.webp';
const COLUMN = 100;
/** The picture has 2000 x 856 pixels, and the first chunk 525 rows. */
const ROWS = [300, 520, 530, 850];

/** Returns the colours of some pixels on the screen and in the file. */
export async function colors(): Promise<{ shown: number[][]; drawn: number[][] }> {
  for (const child of stage.children) child.visible = false;
  const image = stage.addChild(new Image(PICTURE));
  while (!image.source || loader.isBusy) await new Promise((done) => setTimeout(done, 20));
  stage.step(0);
  const gl = stage.canvas!.getContext('webgl2')!;
  const shown = ROWS.map((y) => {
    const pixel = new Uint8Array(4);
    gl.readPixels(COLUMN, stage.canvas!.height - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    return [...pixel];
  });
  const bitmap = await createImageBitmap(await (await fetch(`/${PICTURE}`)).blob());
  const pen = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!;
  pen.drawImage(bitmap, 0, 0);
  const drawn = ROWS.map((y) => [...pen.getImageData(COLUMN, y, 1, 1).data]);
  image.destroy();
  return { shown, drawn };
}
