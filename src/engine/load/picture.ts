/** Textures of pictures: decoding, upload to the GPU, and reloading after a lost context. */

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
import { device } from '../platform/device';
import type { Files, Progress } from './files';

export interface Picture {
  readonly width: number;
  readonly height: number;
}

/** Every picture is a texture of the rendering library, which only the engine knows. */
export function textureOf(picture: Picture): Texture {
  return picture as Texture;
}

/**
 * Textures are uploaded in chunks of this many pixels, with a limit per frame, as large pictures
 * would freeze slow phones. Firefox copies the whole picture for each chunk, but takes no time for
 * one that is uploaded in one go.
 */
const CHUNK_PIXELS = device.isFirefox ? Number.POSITIVE_INFINITY : 256 * 1024;
const MAX_CHUNKS_PER_FRAME = 4;
/** Time after which no further chunk is uploaded in a frame, in ms. */
const UPLOAD_MS_PER_FRAME = 20;

/** Undefined until there is a canvas. */
let renderer: WebGLRenderer | undefined;

export function uploadPicturesWith(created: WebGLRenderer) {
  renderer = created;
}

/** Uploads a texture's changes immediately, not when the stage is next rendered. */
export function uploadTexture(source: TextureSource, isGiven: () => boolean) {
  renderer?.texture.initSource(source);
  // `initSource` skips textures that are already on the GPU unless they are marked as changed.
  if (!isGiven()) source.update();
}

/** Number of visible pictures that are being reloaded after a lost GPU context. */
let reloadingCount = 0;
export const arePicturesMissing = () => reloadingCount > 0;

/**
 * Frees the decoded pixels after the upload and keeps only the compressed file, which is decoded
 * again if the GPU context is lost.
 */
class PictureSource extends TextureSource<ImageBitmap> {
  /** Rows per chunk; a normal upload takes all. */
  rowsPerChunk = Number.POSITIVE_INFINITY;
  /** Rows already uploaded. */
  uploadedRows = 0;
  /** Has more pixels than the screen and therefore mipmaps, which take a third more memory. */
  readonly isFine: boolean;
  private isReading = false;
  /** Number of nodes on the stage that show the picture or a part of it. */
  private users = 0;
  /** No longer cached: the texture is freed with its last user. */
  private isReleased = false;

  constructor(
    private readonly file: Blob,
    resource: ImageBitmap,
    resolution: number,
    isShownSmall = false,
  ) {
    // Pictures finer than the screen would flicker when scaled down.
    const isFine = resolution > 1 || isShownSmall;
    super({ resource, resolution, autoGenerateMipmaps: isFine });
    this.isFine = isFine;
    this.uploadMethodId = UPLOAD;
    // Textures are only freed explicitly. Otherwise a screen would reopen without its pictures.
    this.autoGarbageCollect = false;
  }

  /** Uploads the picture in chunks over several frames. Resolves when it is on the GPU. */
  upload(): Promise<void> {
    return new Promise((done) =>
      renderer ? queueResult(this, this.uploadChunks, [done]) : done(),
    );
  }
  private uploadChunks(done: () => void) {
    const end = performance.now() + UPLOAD_MS_PER_FRAME;
    this.rowsPerChunk = Math.ceil(CHUNK_PIXELS / this.pixelWidth);
    for (let count = 0; count < MAX_CHUNKS_PER_FRAME && performance.now() < end; count++) {
      if (!this.canUpload) break;
      const { uploadedRows } = this;
      uploadTexture(this, () => this.uploadedRows > uploadedRows);
    }
    // Whatever a lost context leaves over is uploaded when it is drawn.
    this.rowsPerChunk = Number.POSITIVE_INFINITY;
    if (this.canUpload) queueResult(this, this.uploadChunks, [done]);
    else done();
  }
  private get canUpload(): boolean {
    return !!this.resource && !!renderer && !renderer.context.isLost;
  }

  use(change: 1 | -1) {
    this.users += change;
    this.freeIfUnused();
  }
  release() {
    this.isReleased = true;
    this.freeIfUnused();
  }
  private freeIfUnused() {
    if (this.users || !this.isReleased) return;
    this.unload();
    this.freePixels();
  }

  freePixels() {
    this.resource?.close();
    this.resource = undefined!;
  }

  async reload() {
    if (this.isReading) return;
    this.isReading = true;
    reloadingCount++;
    try {
      this.resource = await createImageBitmap(this.file);
      // Uploads all of it at once: in chunks, a screen of pictures would take a hundred frames.
      this.update();
      // All nodes that needed it may be gone by now.
      this.freeIfUnused();
    } catch (error) {
      reportError(error, this.label);
    }
    this.isReading = false;
    reloadingCount--;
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
    source.uploadedRows = 0;
  }
  if (!resource) {
    source.reload();
    return;
  }
  if (version === 1) {
    glUploadImageResource.upload(source, texture, gl, version);
    source.freePixels();
    return;
  }
  const rows = Math.min(source.rowsPerChunk, height - source.uploadedRows);
  gl.pixelStorei(gl.UNPACK_SKIP_ROWS, source.uploadedRows);
  gl.texSubImage2D(target, 0, 0, source.uploadedRows, width, rows, format, type, resource);
  gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  source.uploadedRows += rows;
  const isWhole = source.uploadedRows === height;
  // Mipmaps are generated once, from the complete picture.
  source.autoGenerateMipmaps = isWhole && source.isFine;
  if (isWhole) source.freePixels();
};
extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: UPLOAD,
  ref: { id: UPLOAD, upload },
});

/** Resolves when the picture is on the GPU, so that the first frame that shows it isn't delayed. */
export async function readPicture(files: Files, path: string, progress?: Progress) {
  const file = await files.read(path, progress);
  const density = files.densityOf?.(path) ?? 1;
  const source = new PictureSource(
    file,
    await createImageBitmap(file),
    density,
    files.isShownSmall?.(path),
  );
  await source.upload();
  return new Texture({ source, label: path });
}

/**
 * Waits for all parts of a resource. If one fails, the others are freed, as nobody else refers to
 * them.
 */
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

/** Frees the memory once no node on the stage shows the picture any more. */
export function freePicture(picture: Picture) {
  const { source } = textureOf(picture);
  if (source instanceof PictureSource) source.release();
  else source.unload();
}

/**
 * Updates the usage counts when a node on the stage changes its picture, and returns the new one.
 * Pictures in use aren't freed until their last user is gone.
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
