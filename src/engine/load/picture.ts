/** A picture in memory: a whole file or a piece of an atlas. */

import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  glUploadImageResource,
  Texture,
  TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import { reportError } from '../core/errors';
import { queueResult } from '../core/resultQueue';
import type { Files, Progress } from './files';

export interface Picture {
  readonly width: number;
  readonly height: number;
}

/** What the rendering library draws; every picture is one, and only the engine knows. */
export function textureOf(picture: Picture): Texture {
  return picture as Texture;
}

/** Pixels go to the graphics card in portions, and so many a frame at most: a large picture would hold up slow phones. */
const PORTION = 256 * 1024;
const MOST_PORTIONS = 4;
/** No portion is begun after so many ms: a slow phone hands over less in a frame. */
const PORTIONS_MS = 20;

/** The way to the graphics card, once there is a canvas. */
let card: WebGLRenderer | undefined;

export function givePicturesTo(renderer: WebGLRenderer) {
  card = renderer;
}

/** Gives the card what is new of a texture now, and not with the next picture of the stage. */
export function uploadTexture(source: TextureSource, isGiven: () => boolean) {
  card?.texture.initSource(source);
  // A texture that the card knows already is only read again when it is told of an update.
  if (!isGiven()) source.update();
}

/** So many pictures are to be seen, but the graphics card has lost them and they are on their way back. */
let readAgain = 0;
export const arePicturesMissing = () => readAgain > 0;

/**
 * Once the graphics card has a picture, nobody needs its pixels here: they are let go, and only the packed file stays. If
 * the card loses its context, the file is read again.
 */
class PictureSource extends TextureSource<ImageBitmap> {
  /** So many rows go with the next portion; without being asked, the card takes all. */
  portion = Number.POSITIVE_INFINITY;
  /** Rows that the card has. */
  given = 0;
  /** Finer than the screen: it has smaller versions, which take a third of its memory. */
  readonly isFine: boolean;
  private isReading = false;
  /** So many nodes on the stage show it, or a piece of it. */
  private users = 0;
  /** Nobody holds it but they: it goes with the last of them. */
  private isGivenBack = false;

  constructor(
    private readonly file: Blob,
    resource: ImageBitmap,
    resolution: number,
    isShownSmall = false,
  ) {
    // What is finer than the screen would flicker when it is shown small.
    const isFine = resolution > 1 || isShownSmall;
    super({ resource, resolution, autoGenerateMipmaps: isFine });
    this.isFine = isFine;
    this.uploadMethodId = UPLOAD;
    // It stays until it is freed: a screen to which one returns would stand there without its pictures at first.
    this.autoGarbageCollect = false;
  }

  /** Hands the picture over in portions, some a frame, and resolves when the card has it. */
  handOver(): Promise<void> {
    return new Promise((done) => (card ? queueResult(this, this.handSome, [done]) : done()));
  }
  private handSome(done: () => void) {
    const end = performance.now() + PORTIONS_MS;
    this.portion = Math.ceil(PORTION / this.pixelWidth);
    for (let count = 0; count < MOST_PORTIONS && performance.now() < end; count++) {
      if (!this.resource || !card || card.context.isLost) return done();
      const { given } = this;
      uploadTexture(this, () => this.given > given);
    }
    this.portion = Number.POSITIVE_INFINITY;
    if (this.resource) queueResult(this, this.handSome, [done]);
    else done();
  }

  use(change: 1 | -1) {
    this.users += change;
    this.leave();
  }
  giveBack() {
    this.isGivenBack = true;
    this.leave();
  }
  private leave() {
    if (this.users || !this.isGivenBack) return;
    this.unload();
    this.letGo();
  }

  letGo() {
    this.resource?.close();
    this.resource = undefined!;
  }

  async readAgain() {
    if (this.isReading) return;
    this.isReading = true;
    readAgain++;
    try {
      this.resource = await createImageBitmap(this.file);
      await this.handOver();
      // Whoever needed it may have left meanwhile.
      this.leave();
    } catch (error) {
      reportError(error, this.label);
    }
    this.isReading = false;
    readAgain--;
  }
}

const UPLOAD = 'picture';

const upload: GLTextureUploader['upload'] = (source, texture, gl, version) => {
  if (!(source instanceof PictureSource)) return;
  const { pixelWidth: width, pixelHeight: height, resource } = source;
  const { target, internalFormat, format, type } = texture;
  if (texture.width !== width) {
    gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    Object.assign(texture, { width, height });
    source.given = 0;
  }
  if (!resource) {
    source.readAgain();
    return;
  }
  if (version === 1) {
    glUploadImageResource.upload(source, texture, gl, version);
    source.letGo();
    return;
  }
  const rows = Math.min(source.portion, height - source.given);
  gl.pixelStorei(gl.UNPACK_SKIP_ROWS, source.given);
  gl.texSubImage2D(target, 0, 0, source.given, width, rows, format, type, resource);
  gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  source.given += rows;
  const isWhole = source.given === height;
  // The card makes the smaller versions once, of the whole picture.
  source.autoGenerateMipmaps = isWhole && source.isFine;
  if (isWhole) source.letGo();
};
extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: UPLOAD,
  ref: { id: UPLOAD, upload },
});

/** Resolves when the graphics card has the picture, so that the frame that shows it needn't wait for that. */
export async function readPicture(files: Files, path: string, progress?: Progress) {
  const file = await files.read(path, progress);
  const density = files.densityOf?.(path) ?? 1;
  const source = new PictureSource(
    file,
    await createImageBitmap(file),
    density,
    files.isShownSmall?.(path),
  );
  await source.handOver();
  return new Texture({ source, label: path });
}

/** Waits for all parts of a resource. If one doesn't come, the others are freed: nobody would know of them. */
export async function allOrNone<Parts extends unknown[]>(
  parts: readonly [...{ [At in keyof Parts]: Promise<Parts[At]> }],
  free: (part: Parts[number]) => void,
): Promise<Parts> {
  try {
    return (await Promise.all(parts)) as Parts;
  } catch (error) {
    for (const part of parts) part.then(free, () => {});
    throw error;
  }
}

export function sizeOfPicture(picture: Picture): number {
  const { pixelWidth, pixelHeight, autoGenerateMipmaps } = textureOf(picture).source;
  return pixelWidth * pixelHeight * (autoGenerateMipmaps ? 16 / 3 : 4);
}

/** Gives back the memory, as soon as no node on the stage shows the picture any more. */
export function freePicture(picture: Picture) {
  const { source } = textureOf(picture);
  if (source instanceof PictureSource) source.giveBack();
  else source.unload();
}

/**
 * A node on the stage shows `now` and no longer `before`; returns what it shows. What is shown isn't freed, and what was
 * given back leaves the card again with the last node that shows it.
 */
export function usePicture(now: Picture | undefined, before: Picture | undefined) {
  if (now !== before) {
    countUser(now, 1);
    countUser(before, -1);
  }
  return now;
}

function countUser(picture: Picture | undefined, change: 1 | -1) {
  const source = picture && textureOf(picture).source;
  if (source instanceof PictureSource) source.use(change);
}
