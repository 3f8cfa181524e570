/** All loaded scenes by name. */

import type { Scene } from './tree';

const NEW_LINE = 10;
const BRACE = 123;

class Scenes {
  /** Packed scenes are parsed lazily. */
  private readonly known = new Map<string, Scene | Uint8Array>();

  set(name: string, scene: Scene) {
    this.known.set(name, scene);
  }

  /**
   * Adds many scenes, one per line: the name followed by the scene as JSON. They are parsed on
   * first use.
   */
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
