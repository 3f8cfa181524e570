/** Lists the bonuses for the total level of all unique skills, and highlights the active one. */

import { AttrKind } from '#enmu/AttrKind';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { TplJueXueJiaCheng } from '#logic/tables/declared/cultivation';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

export class JueXueAttrs extends TipsCmn<Views['jueXueAttrs'], { totalCount: number }> {
  private tiers: Row<'juexuedengjijiacheng_cp'>[] = [];

  constructor() {
    super(view('jueXueAttrs'));
  }

  override InitLay() {
    const { listAttrs, imgAttrList } = this.uiView!;
    const tiers = CmnTable.GetLBList('juexuedengjijiacheng_cp');
    // The first row is for players without any skill.
    this.tiers = tiers.length > 1 ? tiers.slice(1) : tiers;
    BindLSTip(listAttrs, imgAttrList);
  }

  override Draw() {
    const { totalCount } = this.m_Data!;
    const current = totalCount > 0 && TplJueXueJiaCheng.getJueXueJiaCheng(totalCount);
    this.uiView!.listAttrs.array = this.tiers.map(({ lev, desc, attr }) => {
      const isCurrent = !!current && current.lev === lev;
      return {
        light: { visible: isCurrent },
        htmlDesc: { innerHTML: StrUtils.FmtHtm(desc, '#5c3b38', 24) },
        labAttr: {
          text: AttrKind.getAttrsStr(attr, '  '),
          color: isCurrent ? '#d0620b' : '#494949',
        },
      };
    });
  }

  /** Keeps the size from the scene. */
  override Resize() {}
}
