/** Opens the details of a tapped icon. */

import { classOf } from '#classes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { Tapped } from './TipsWrapper';

/** Read-only page of the cube popup. */
const VIEW_ONLY = 3;

export class SItemTips {
  static showTips(item: Tapped, canOperate = false, hideButtons = true) {
    classOf('TipsWrapper').getMe().OpenTip(item, canOperate, hideButtons);
  }

  /** Shows a cube in its initial state. */
  static showYZTips({ yzwupinInfo: row }: { yzwupinInfo: Row<'wuping_cp_utf8'> }) {
    const cube = {
      isCube: true as const,
      info: { cubeidx: row.id, lev: 0, orderlv: 1 },
      tpl: row,
      orderinfo: GetLB('mofangbase_cp').find(row.id)?.[1],
      qhinfo: GetLB('mofangqianghua_cp').find(row.id)?.[0],
    };
    classOf('LayCubeTips').getMe().OpenLay(VIEW_ONLY, cube);
  }
}
