/** Base of the pages of the ornament window. */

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

  /** Called once when the view has been created. */
  build() {}
  /** Called when the page opens or something has changed. */
  abstract draw(): void;
  abstract taps(): Taps<'lingshiduanza'>;
  /** Called when the server has answered a request, also if it refused. */
  answered(_work: OrnamentWork, _answer: pbLSOpRet) {}
  /** Called when the window closes or another ornament is shown. */
  leave() {}
}
