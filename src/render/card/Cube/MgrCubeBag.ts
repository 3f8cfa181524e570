/** Keeps the cubes that no hero wears, as the server tells of them. */

import { classOf } from '#classes';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Messages, pbSingleCube } from '#netData';
import { MgrCmn } from '../../MgrCmn';
import { type CubeEntry, entryOf } from './entry';

export class MgrCubeBag extends MgrCmn {
  private readonly CubeBags = new Map<number, CubeEntry>();

  protected override takes(): Takes {
    return {
      // Those that are gone aren't named in "2.180".
      '1.5': () => this.CubeBags.clear(),
      '2.180': ({ cubes }: Messages['2.180']) => this.takeIn(cubes),
      '2.182': this.update,
    };
  }

  get Cubes(): ReadonlyMap<number, CubeEntry> {
    return this.CubeBags;
  }

  private takeIn(cubes: readonly pbSingleCube[]) {
    for (const info of cubes) {
      const entry = entryOf(info);
      this.CubeBags.set(info.oid, entry);
      redrawWindows(entry);
    }
    this.RpcTo('cardrefresh');
  }
  private update({ cubes, deloids }: Messages['2.182']) {
    for (const id of deloids) this.CubeBags.delete(Number(id));
    this.takeIn(cubes);
    if (GlobalRef.s_Bag.isOpen) GlobalRef.s_Bag.UpdateItms();
  }
}

/** Windows that raise a cube go on with it as it is now. */
export function redrawWindows(entry: CubeEntry) {
  for (const window of [classOf('LayCubeUp').getMe(), classOf('LayCubeUpGrade').getMe()]) {
    if (window.isOpen && window.m_Data?.info.oid === entry.info.oid) window.OpenLay(entry);
  }
}
