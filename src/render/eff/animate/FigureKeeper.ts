/**
 * Preloads figures that will be needed soon, and keeps them in memory until others are requested.
 */

import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { resPath } from '#logic/loader/resTypes';
import { holderOf } from './AniSKBase';

export class FigureKeeper {
  private kept: readonly string[] = [];

  /**
   * Only the difference between the old and new lists touches references: going from 1001 and 1002
   * to 1002 and 1003 adds one for 1003 and drops that of 1001.
   */
  keep(models: readonly (string | number)[]) {
    const before = this.kept;
    this.kept = models.map((model) => resPath('avatar', model, `${model}.sk`));
    for (const url of this.kept.filter((one) => !before.includes(one))) {
      holderOf(url).checkAddRef(this);
      // Evaluated when the loader calls it, so a later `keep` without this file turns it false.
      const isAwaited = () => this.kept.includes(url);
      LoaderTaskFactory.me
        .GetLoader('avatar')
        .RunWithUrl(url, undefined, undefined, undefined, isAwaited);
    }
    for (const url of before) if (!this.kept.includes(url)) holderOf(url).checkDelRef(this);
  }
}
