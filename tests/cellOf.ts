import { type Node, stage } from '#engine';

/** A cell on the stage, with the children that its scene would have. */
export function cellOf<Cell extends Node>(type: new () => Cell, parts: Record<string, Node>): Cell {
  const cell = new type();
  for (const name in parts) cell.addChild(parts[name]!).name = name;
  (cell as { created?(): void }).created?.();
  return stage.addChild(cell);
}
