/** Display objects for images: stretched, nine-slice, or nine-slice with a tiled middle. */

import { type Container, Mesh, MeshGeometry, NineSliceSprite, Sprite, Texture } from 'pixi.js';

export interface ImageDisplay extends Container {
  draw(texture: Texture, width: number, height: number): void;
}

/** Nine-slice margins; `tiles` repeats the middle instead of stretching it. */
export interface Margins {
  top: number;
  right: number;
  bottom: number;
  left: number;
  tiles: boolean;
}

/** Parses a `sizeGrid`. Returns undefined if it has no effect. */
export function gridOf(text: string): Margins | undefined {
  if (!text) return undefined;
  const [top = 0, right = 0, bottom = 0, left = 0, tiles = 0] = text.split(',').map(Number);
  if (!(top || right || bottom || left || tiles)) return undefined;
  return { top, right, bottom, left, tiles: !!tiles };
}

export function displayFor(grid: Margins | undefined): ImageDisplay {
  if (!grid) return new Stretched();
  return grid.tiles ? new Tiled(grid) : new Sliced(grid);
}

/** Stores its own size: scaling the sprite would scale its children too. */
class Stretched extends Sprite {
  private readonly area = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  draw(texture: Texture, width: number, height: number) {
    const { trim, orig } = texture;
    const across = width / orig.width;
    const down = height / orig.height;
    const { area } = this;
    area.minX = trim ? trim.x * across : 0;
    area.minY = trim ? trim.y * down : 0;
    area.maxX = trim ? area.minX + trim.width * across : width;
    area.maxY = trim ? area.minY + trim.height * down : height;
    this.texture = texture;
    this.onViewUpdate();
  }

  override get visualBounds() {
    return this.area;
  }

  protected override updateBounds() {
    Object.assign(this._bounds, this.area);
  }
}

class Sliced extends NineSliceSprite {
  constructor({ top, right, bottom, left }: Margins) {
    super({
      texture: Texture.EMPTY,
      topHeight: top,
      rightWidth: right,
      bottomHeight: bottom,
      leftWidth: left,
    });
  }

  draw(texture: Texture, width: number, height: number) {
    this.texture = texture;
    this.setSize(width, height);
  }
}

/** Slices smaller than this are stretched anyway: tiling them looks the same and costs more. */
const MIN_TILE = 4;

class Tiled extends Mesh<MeshGeometry> {
  constructor(private readonly grid: Margins) {
    super({ geometry: new MeshGeometry({}), texture: Texture.EMPTY });
  }

  draw(texture: Texture, width: number, height: number) {
    const { top, right, bottom, left } = this.grid;
    const positions: number[] = [];
    const uvs: number[] = [];
    const indices: number[] = [];
    for (const row of stripsOf(texture.height, height, top, bottom)) {
      for (const column of stripsOf(texture.width, width, left, right)) {
        const first = positions.length / 2;
        positions.push(column.from, row.from, column.to, row.from);
        positions.push(column.to, row.to, column.from, row.to);
        uvs.push(column.u, row.u, column.v, row.u, column.v, row.v, column.u, row.v);
        indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
      }
    }
    this.texture = texture;
    const before = this.geometry;
    this.geometry = new MeshGeometry({
      positions: new Float32Array(positions),
      uvs: new Float32Array(uvs),
      indices: new Uint32Array(indices),
    });
    // Colour filters only affect batched objects.
    this.geometry.batchMode = 'batch';
    before.destroy(true);
  }
}

/** A section of an axis: its position on the screen and in the texture (from 0 to 1). */
interface Strip {
  from: number;
  to: number;
  u: number;
  v: number;
}

/** Splits an axis into its margins and the tiles that fit between them. */
function stripsOf(picture: number, size: number, near: number, far: number): Strip[] {
  const middle = picture - near - far;
  const end = Math.max(size - far, near);
  const tile = middle < MIN_TILE ? end - near : middle;
  const strips: Strip[] = [{ from: 0, to: near, u: 0, v: near / picture }];
  for (let from = near; from < end; from += tile) {
    const to = Math.min(from + tile, end);
    const shown = ((to - from) / tile) * middle;
    strips.push({ from, to, u: near / picture, v: (near + shown) / picture });
  }
  strips.push({ from: end, to: end + far, u: (picture - far) / picture, v: 1 });
  return strips.filter(({ from, to }) => to > from);
}
