import { type Node, stage } from '#engine';

/** Creates a list cell on the stage, with the children defined by its scene. */
export function cellOf<Cell extends Node>(type: new () => Cell, parts: Record<string, Node>): Cell {
  const cell = new type();
  for (const name in parts) cell.addChild(parts[name]!).name = name;
  (cell as { created?(): void }).created?.();
  return stage.addChild(cell);
}
