/** A page of the pool in which ornaments are worked on: each has its own module. */

import type { OrnamentWork } from '#logic/entity/ornaments';
import type { pbLSOpRet } from '#netData';
import type { Taps } from '#views';
import type { MgrLingShiOp } from './MgrLingShiOp';

export enum Tab {
  refine,
  identify,
  strengthen,
  upgrade,
}

export abstract class OrnamentPage {
  constructor(protected readonly pool: MgrLingShiOp) {}

  protected get view() {
    return this.pool.uiView!;
  }

  /** Once, when the view was made. */
  build() {}
  /** The page was opened, or something has changed. */
  abstract draw(): void;
  abstract taps(): Taps<'lingshiduanza'>;
  /** The server has done what was asked, or says why not. */
  answered(_work: OrnamentWork, _answer: pbLSOpRet) {}
  /** The pool closes, or another ornament comes. */
  leave() {}
}
