/** Positions of a list's cells. A line is a row, or a column if the list scrolls horizontally. */

import type { Point } from '../node/matrix';

/** The properties of the list that affect its grid. */
interface Frame {
  readonly array: readonly unknown[];
  readonly scrollsAcross: boolean;
  readonly hasSetWidth: boolean;
  readonly hasSetHeight: boolean;
  readonly width: number;
  readonly height: number;
}

export class Grid {
  repeatX: number | undefined = undefined;
  repeatY: number | undefined = undefined;
  spaceX = 0;
  spaceY = 0;
  cellWidth = 0;
  cellHeight = 0;

  constructor(private readonly list: Frame) {}

  /** Cells per line: the number requested, or as many as fit. */
  get perLine(): number {
    const { list, repeatX, repeatY } = this;
    if (list.scrollsAcross) {
      return repeatY ?? (list.hasSetHeight ? fitting(list.height, this.stepY, this.spaceY) : 1);
    }
    return repeatX ?? (list.hasSetWidth ? fitting(list.width, this.stepX, this.spaceX) : 1);
  }

  /** Total number of lines. */
  get lines(): number {
    return Math.ceil(this.list.array.length / this.perLine);
  }

  /**
   * Number of lines that are at least partly visible. Without a set size, the number requested, or
   * all.
   */
  get linesInSight(): number {
    const { list, repeatX, repeatY } = this;
    if (list.scrollsAcross) {
      return list.hasSetWidth ? Math.ceil(list.width / this.step) : (repeatX ?? this.lines);
    }
    return list.hasSetHeight ? Math.ceil(list.height / this.step) : (repeatY ?? this.lines);
  }

  /** Distance from one line to the next. */
  get step(): number {
    return (this.list.scrollsAcross ? this.stepX : this.stepY) || 1;
  }

  /** Size of a number of lines. */
  sizeOf(lines: number): { width: number; height: number } {
    const [columns, rows] = this.turned(lines, this.perLine);
    return {
      width: Math.max(0, columns * this.stepX - this.spaceX),
      height: Math.max(0, rows * this.stepY - this.spaceY),
    };
  }

  /** Position of an entry's cell. */
  placeOf(index: number): Point {
    const line = Math.floor(index / this.perLine);
    const [column, row] = this.turned(line, index % this.perLine);
    return { x: column * this.stepX, y: row * this.stepY };
  }

  private get stepX(): number {
    return this.cellWidth + this.spaceX;
  }
  private get stepY(): number {
    return this.cellHeight + this.spaceY;
  }

  /** Converts (index of the line, index within the line) to (column, row). */
  private turned(along: number, inLine: number): [number, number] {
    return this.list.scrollsAcross ? [along, inLine] : [inLine, along];
  }
}

function fitting(room: number, step: number, space: number): number {
  return Math.max(1, Math.floor((room + space) / (step || 1)));
}
