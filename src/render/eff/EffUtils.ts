/**
 * Plays effects:
 * `EffUtils.playSkEffect(box, '11008', 'show').once('stopped', this, this.playLoop)`.
 */

import type { Handler, Node } from '#engine';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { resPath } from '#logic/loader/resTypes';
import { AniSK } from './animate/AniSK';

/**
 * Plays the motion "texiao" once by default. Effects with the same `name` on a node replace each
 * other.
 */
type How = [
  motion?: string,
  loop?: boolean,
  /** Start time in the motion, in ms. */
  start?: number,
  first?: boolean,
  second?: boolean,
  name?: string,
];

export class EffUtils {
  /** Preloads an effect or figure, so that it is visible from its first frame. */
  static preload(id: string | number, kind: 'effect' | 'avatar' = 'effect', done?: Handler) {
    LoaderTaskFactory.me.GetLoader(kind).RunWithUrl(resPath(kind, id, `${id}.sk`), done);
  }

  /** Plays an effect on a node. Effects that play once are removed afterwards. */
  static playSkEffect(parent: Node, id: string | number, ...how: How): AniSK {
    return play(parent, id, 0, how);
  }

  /** The same for fighters and result screens. */
  static playSkRtEff(parent: Node, id: string | number, ...how: How): AniSK {
    return play(parent, id, 1, how);
  }

  /** Plays a button's effect. A button has only one. */
  static playBtnEff(
    button: Node,
    _owner: unknown,
    id: string | number,
    motion?: string,
    loop?: boolean,
  ) {
    return play(button, id, 0, [motion, loop, 0, false, false, 'btnEff']);
  }
}

function play(parent: Node, id: string | number, mode: number, how: How): AniSK {
  const [motion = 'texiao', loop = false, start = 0, , , name = ''] = how;
  const known = name && parent.getChildByName<AniSK>(name);
  if (known) {
    known.resID = id;
    known.Change(motion, loop);
    return known;
  }
  const effect = new AniSK(undefined, mode);
  effect.name = name;
  effect.play(motion, loop, true, start);
  effect.resID = id;
  return parent.addChild(effect);
}
