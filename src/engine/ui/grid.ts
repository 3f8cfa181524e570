/** Where the cells of a list lie: in lines, which are rows, or columns where the list scrolls across. */

import type { Point } from '../node/matrix';

/** What the grid has to know of its list. */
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

  /** Cells side by side in a line: as many as were asked for, else as fit. */
  get perLine(): number {
    const { list, repeatX, repeatY } = this;
    if (list.scrollsAcross) {
      return repeatY ?? (list.hasSetHeight ? fitting(list.height, this.stepY, this.spaceY) : 1);
    }
    return repeatX ?? (list.hasSetWidth ? fitting(list.width, this.stepX, this.spaceX) : 1);
  }

  /** All lines that the entries fill. */
  get lines(): number {
    return Math.ceil(this.list.array.length / this.perLine);
  }

  /** Lines that the window shows, also in part; without a set size the list shows what was asked for, else all. */
  get linesInSight(): number {
    const { list, repeatX, repeatY } = this;
    if (list.scrollsAcross) {
      return list.hasSetWidth ? Math.ceil(list.width / this.step) : (repeatX ?? this.lines);
    }
    return list.hasSetHeight ? Math.ceil(list.height / this.step) : (repeatY ?? this.lines);
  }

  /** From one line to the next. */
  get step(): number {
    return (this.list.scrollsAcross ? this.stepX : this.stepY) || 1;
  }

  /** Size of so many lines. */
  sizeOf(lines: number): { width: number; height: number } {
    const [columns, rows] = this.turned(lines, this.perLine);
    return {
      width: Math.max(0, columns * this.stepX - this.spaceX),
      height: Math.max(0, rows * this.stepY - this.spaceY),
    };
  }

  /** Upper left corner of an entry's cell. */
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

  /** From (along the way of scrolling, within a line) to (across, down). */
  private turned(along: number, inLine: number): [number, number] {
    return this.list.scrollsAcross ? [along, inLine] : [inLine, along];
  }
}

function fitting(room: number, step: number, space: number): number {
  return Math.max(1, Math.floor((room + space) / (step || 1)));
}
