/** A skeleton file, parsed once and shared by all nodes that play it. */

import { inflateSync, strFromU8 } from 'fflate';

import { getOrMake } from '../core/maps';
import { defineKind } from '../load/kinds';
import {
  allOrNone,
  freePicture,
  type Picture,
  readPicture,
  sizeOfPicture,
  textureOf,
} from '../load/picture';
import { SkeletonInstance } from './skeletonInstance';
import { SkeletonFactory } from './slots';

declare module '../load/kinds' {
  interface Resources {
    /** A ".sk" file with a ".webp" texture of the same name. */
    skeleton: SkeletonTemplate;
  }
}

/** Cached poses per second, shared by all nodes; more than the frame rate would be wasted. */
const POSES = 60;

export class SkeletonTemplate {
  /** Duration of each animation in ms, in the file's order. */
  readonly motions: ReadonlyMap<string, number>;

  private readonly factory = new SkeletonFactory();
  private readonly tops = new Map<string, number>();
  private readonly armature: string;

  constructor(
    file: Uint8Array,
    readonly picture: Picture,
  ) {
    const { textureAtlas, ...bones } = JSON.parse(strFromU8(inflateSync(file)));
    const data = this.factory.parseDragonBonesData(bones)!;
    this.factory.parseTextureAtlasData(textureAtlas[0], textureOf(picture), data.name);
    this.armature = data.armatureNames[0]!;
    const armature = data.getArmature(this.armature)!;
    armature.cacheFrames(POSES);
    this.motions = new Map(
      Object.values(armature.animations).map(({ name, duration }) => [
        name,
        Math.max(duration * 1000, 1),
      ]),
    );
  }

  /** Duration of an animation in ms; 0 if there is no such animation. */
  lengthOf(motion: string): number {
    return this.motions.get(motion) ?? 0;
  }

  /** Returns the name itself, or that of the first animation if it is unknown. */
  nearest(motion: string): string {
    return this.motions.has(motion) ? motion : [...this.motions.keys()][0]!;
  }

  /**
   * Height of a part above the origin at the start of an animation, or that of the whole figure if
   * there is no such part.
   */
  topOf(part: string, motion: string): number {
    return getOrMake(this.tops, `${part} ${motion}`, () => {
      const body = this.build();
      body.play({ motion: this.nearest(motion), loop: false, start: 0, length: 1, from: 0 }, true);
      const top = body.topOf(part);
      body.destroy();
      return top;
    });
  }

  build(): SkeletonInstance {
    return new SkeletonInstance(this.factory.buildArmature(this.armature)!);
  }
}

defineKind('skeleton', {
  async read(files, path, progress) {
    const [file, picture] = await allOrNone(
      [files.readBytes(path, progress), readPicture(files, path.replace(/\.sk$/, '.webp'))],
      (part) => 'width' in part && freePicture(part),
    );
    return new SkeletonTemplate(file, picture);
  },
  free: ({ picture }) => freePicture(picture),
  size: ({ picture }) => sizeOfPicture(picture),
});
