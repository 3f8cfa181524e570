/** A skeleton file, read once and shared by all nodes that play it. */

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
    /** A ".sk" file with the ".webp" picture of the same name beside it. */
    skeleton: SkeletonTemplate;
  }
}

/** Poses a second that are computed once and then shared by all nodes; more than a screen shows would be wasted. */
const POSES = 60;

export class SkeletonTemplate {
  /** Length of every motion in ms, in the file's order. */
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

  /** Length of a motion in ms; 0 for one that the file does not have. */
  lengthOf(motion: string): number {
    return this.motions.get(motion) ?? 0;
  }

  /** The motion itself, or for an unknown name the file's first one. */
  nearest(motion: string): string {
    return this.motions.has(motion) ? motion : [...this.motions.keys()][0]!;
  }

  /** How high above its origin a part reaches as a motion begins; without such a part, the whole figure. */
  topOf(part: string, motion: string): number {
    return getOrMake(this.tops, `${part} ${motion}`, () => {
      const body = this.build();
      body.play({ motion: this.nearest(motion), loop: false, start: 0, length: 1, from: 0 }, true);
      const top = body.topOf(part);
      body.destroy();
      return top;
    });
  }

  /** Bones and pictures for one node. */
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
