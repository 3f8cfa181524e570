/** What a team gains by its camps, and all that it could gain. */

import { AttrKind } from '#enmu/AttrKind';
import { CardFormatDefine } from '#enmu/card';
import { CardUtils } from '#logic/entity/CardUtils';
import { campBonus } from '#logic/entity/campBonus';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { BindLSTip } from '../../scrollHints';
import type { CampFmtCell } from './CampFmtCell';
import { campSteps, type OfCamp } from './campSteps';
import { LayCampChangeTip } from './LayCampChangeTip';

export class LayCampAbi extends MgrCmn<Views['yingxiongbuzhen1']> {
  override leavesOthers = true;

  private m_OnCamps: readonly OfCamp[] = [];
  /** The steps of which the player was told last. */
  private m_lastGotStr = '';

  constructor() {
    super(view('yingxiongbuzhen1'));
  }

  /** Wild heroes stand in the list under the camp for which they count. */
  OpenLay(team: readonly OfCamp[], _hasWild?: unknown) {
    this.m_OnCamps = team;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.pCampFmt, lay.imgTipMore);
  }

  override Opened() {
    this.uiView!.pCampFmt.scrollTo();
    this.checkReached(true);
  }

  /** Draws which steps a team has reached, and the sum of what they give. */
  checkReached(showSum = false, team = this.m_OnCamps) {
    const lay = this.uiView!;
    const groups = campSteps(team);
    lay.boxTeam.loadFmt(team);
    for (const [at, group] of groups.entries()) {
      (lay.boxCamps.children[at] as CampFmtCell).dataSource = group;
    }
    if (!showSum) return;
    const sum = campBonus(team.map(({ camp }) => camp));
    lay.tips.visible = !sum.length;
    lay.listSum.array = sum.map(({ type, value }) => ({
      line: `${AttrKind.GetAttrName(type)}+${AttrKind.GetAttrShowStr(type, value).replace('.0%', '%')}`,
    }));
  }

  /** The leader has changed camps: tells what the main line-up gains now, unless it is the same as before. */
  checkFmtUpdateTip() {
    const heroes = CardUtils.getLineUp(CardFormatDefine.CardFormatDefine_Normal);
    const reached = campSteps(heroes.map(({ FakeCamp }) => ({ camp: FakeCamp })))
      .flat()
      .filter(({ count }) => count > 0);
    const key = reached.map(({ row }) => row.id).join();
    if (!reached.length || key === this.m_lastGotStr) return;
    this.m_lastGotStr = key;
    LayCampChangeTip.getMe().openLay(reached);
  }
}
