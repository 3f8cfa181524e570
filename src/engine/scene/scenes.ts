/** All scenes by name; whoever loads them puts them here. */

import type { Scene } from './tree';

const NEW_LINE = 10;
const BRACE = 123;

class Scenes {
  /** Those that came packed are read when they are first asked for. */
  private readonly known = new Map<string, Scene | Uint8Array>();

  set(name: string, scene: Scene) {
    this.known.set(name, scene);
  }

  /** Takes in many at once, a line each: the name, and the scene as JSON. Nothing is read yet. */
  unpack(lines: Uint8Array) {
    for (let from = 0; from < lines.length; ) {
      const end = lines.indexOf(NEW_LINE, from);
      const brace = lines.indexOf(BRACE, from);
      if (end < 0 || brace < 0 || brace > end) throw new Error('scenes came damaged');
      this.known.set(textOf(lines.subarray(from, brace)), lines.subarray(brace, end));
      from = end + 1;
    }
  }

  get(name: string): Scene | undefined {
    const found = this.known.get(name);
    if (!(found instanceof Uint8Array)) return found;
    const scene: Scene = JSON.parse(textOf(found));
    this.known.set(name, scene);
    return scene;
  }

  keys() {
    return this.known.keys();
  }
}

export const scenes = new Scenes();

const textOf = (bytes: Uint8Array) => new TextDecoder().decode(bytes);
