/** Rewards of the ranked grades: for reaching one the first time, and at the end of the season. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Grade } from '#logic/entity/ranked';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

const FIRST = 0;
const Text = { claimed: 100254, missing: 100305 };
const GREY = '#8a7a70';
const RED = '#b01c28';

export class PanelKRLevRwd extends TipsCmn<Views['chaofanduanwei4']> {
  constructor() {
    super(view('chaofanduanwei4'));
  }

  override InitLay() {
    const { tabRwdType, listLevRwd, imgMore } = this.uiView!;
    tabRwdType.selectHandler = handler(this, this.choose);
    BindLSTip(listLevRwd, imgMore);
  }
  override Draw() {
    const { levTpl } = GlobalRef.s_KingRoad;
    this.uiView!.labCurLev.text = levTpl?.name ?? '';
    this.uiView!.listMyRwd.array = levTpl?.seasonRwd ?? [];
    this.uiView!.tabRwdType.selectedIndex = FIRST;
    // Called directly so that the list is filled even if the first tab was selected already,
    // without relying on `selectHandler` to react.
    this.choose(FIRST);
  }

  private choose(tab: number) {
    const lay = this.uiView!;
    const isFirst = tab === FIRST;
    lay.boxOwn.visible = lay.labSeasonRwd.visible = !isFirst;
    lay.labFirstDesc.visible = isFirst;
    // The season tab shows the player's own reward above the list, which therefore begins lower.
    lay.listLevRwd.top = isFirst ? 158 : 270;
    const goodsOf = (grade: Grade) => (isFirst ? grade.levRwd : grade.seasonRwd);
    // Grades without goods for the chosen tab are left out, so the two tabs can differ in length.
    const grades = CmnTable.GetLBList('paiweisai_cp').filter((grade) => goodsOf(grade).length);
    // Against the order of the table, on a copy.
    lay.listLevRwd.array = [...grades].reverse().map((grade) => ({
      icon: grade.SmallIcon,
      name: grade.name,
      items: { array: goodsOf(grade) },
      state: isFirst ? this.stateOf(grade) : '',
    }));
    lay.listLevRwd.scrollTo(0);
  }
  private stateOf({ id }: Grade) {
    // With `firstPrize` 4 and `dwMaxIndex` 6, grades up to 4 are claimed, 5 and 6 can be claimed,
    // and 7 is missing. The order of the checks matters, since claimed grades also lie below the
    // best one. Without a summary both are 0 and everything counts as missing.
    const { firstPrize = 0, dwMaxIndex = 0 } = GlobalRef.s_KingRoad.sumInfo ?? {};
    if (id <= firstPrize) return { text: LT(Text.claimed), color: GREY };
    return id <= dwMaxIndex
      ? { text: '可领取', color: RED }
      : { text: LT(Text.missing), color: GREY };
  }
}
