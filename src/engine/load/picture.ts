/** A picture in memory: a whole file or a piece of an atlas. */

import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  glUploadImageResource,
  Texture,
  TextureSource,
} from 'pixi.js';
import { reportError } from '../core/errors';
import type { Files, Progress } from './files';

export interface Picture {
  readonly width: number;
  readonly height: number;
}

/** What the rendering library draws; every picture is one, and only the engine knows. */
export function textureOf(picture: Picture): Texture {
  return picture as Texture;
}

/**
 * Once the graphics card has a picture, nobody needs its pixels here: they are let go, and only the packed file stays. If
 * the card loses it, to save memory or with its whole context, the file is read again.
 */
class PictureSource extends TextureSource<ImageBitmap> {
  private isReading = false;

  constructor(
    private readonly file: Blob,
    resource: ImageBitmap,
    resolution: number,
  ) {
    // What is finer than the screen would flicker when it is shown small.
    super({ resource, resolution, autoGenerateMipmaps: resolution > 1 });
    this.uploadMethodId = UPLOAD;
    this.autoGarbageCollect = true;
  }

  letGo() {
    this.resource?.close();
    this.resource = undefined!;
  }

  async readAgain() {
    if (this.isReading) return;
    this.isReading = true;
    try {
      this.resource = await createImageBitmap(this.file);
      if (!this.destroyed) this.update();
    } catch (error) {
      reportError(error, this.label);
    }
    this.isReading = false;
  }
}

const UPLOAD = 'picture';

const upload: GLTextureUploader['upload'] = (source, texture, gl, version) => {
  if (!(source instanceof PictureSource)) return;
  if (source.resource) {
    glUploadImageResource.upload(source, texture, gl, version);
    source.letGo();
    return;
  }
  const { pixelWidth: width, pixelHeight: height } = source;
  const { target, internalFormat, format, type } = texture;
  gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
  Object.assign(texture, { width, height });
  source.readAgain();
};
extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: UPLOAD,
  ref: { id: UPLOAD, upload },
});

/** Pictures that the graphics card hasn't got yet. */
const fresh = new Set<TextureSource>();

export async function readPicture(files: Files, path: string, progress?: Progress) {
  const file = await files.read(path, progress);
  const density = files.densityOf?.(path) ?? 1;
  const source = new PictureSource(file, await createImageBitmap(file), density);
  fresh.add(source);
  return new Texture({ source, label: path });
}

/** One of them, to be handed over before it is shown: many at once would hold up the frame that shows them first. */
export function takeFresh(): TextureSource | undefined {
  const [source] = fresh;
  if (source) fresh.delete(source);
  return source;
}

/** Gives back the memory; a node that still shows the picture takes it again. */
export function freePicture(picture: Picture) {
  const { source } = textureOf(picture);
  fresh.delete(source);
  source.unload();
  if (source instanceof PictureSource) source.letGo();
}
