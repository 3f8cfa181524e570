/** Updates everything that shows cubes when the cubes in the bag have changed. */

import { classOf } from '#classes';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type CubeEntry, entryOf } from '#logic/entity/cubeBag';
import type { Messages } from '#netData';
import { MgrCmn } from '../../MgrCmn';

export class MgrCubeBag extends MgrCmn {
  protected override takes(): Takes {
    return { '2.180': this.redraw, '2.182': this.changed };
  }
  private redraw({ cubes }: Pick<Messages['2.180'], 'cubes'>) {
    for (const info of cubes) redrawWindows(entryOf(info));
    this.RpcTo('cardrefresh');
  }
  private changed(change: Messages['2.182']) {
    this.redraw(change);
    if (GlobalRef.s_Bag.isOpen) GlobalRef.s_Bag.UpdateItms();
  }
}

/** Updates open upgrade windows with the cube's new state. */
export function redrawWindows(entry: CubeEntry) {
  for (const window of [classOf('LayCubeUp').getMe(), classOf('LayCubeUpGrade').getMe()]) {
    if (window.isOpen && window.m_Data?.info.oid === entry.info.oid) window.OpenLay(entry);
  }
}
