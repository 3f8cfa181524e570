/** Shows a team's camp bonus, and all bonuses that exist. */

import { AttrKind } from '#enmu/AttrKind';
import { CardFormatDefine } from '#enmu/card';
import { CardUtils } from '#logic/entity/CardUtils';
import { campBonus } from '#logic/entity/campBonus';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import type { FmtIcon } from '../../runtime/runtime/FmtIcon';
import { BindLSTip } from '../../scrollHints';
import type { CampFmtCell } from './CampFmtCell';
import { campSteps } from './campSteps';
import { LayCampChangeTip } from './LayCampChangeTip';

export class LayCampAbi extends MgrCmn<Views['yingxiongbuzhen1']> {
  override leavesOthers = true;

  private m_OnCamps: FmtIcon['onCamps'] = [];
  /** The steps that the player was told last, to avoid repeating them. */
  private m_lastGotStr = '';

  constructor() {
    super(view('yingxiongbuzhen1'));
  }

  /** `team` has wild heroes with the camp for which they count. */
  OpenLay(team: FmtIcon['onCamps'], _hasWild?: unknown) {
    this.m_OnCamps = team;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.pCampFmt, lay.imgTipMore);
  }

  override Opened() {
    this.uiView!.pCampFmt.scrollTo();
    this.draw();
  }

  /** Draws the steps that the team has reached, and their total. */
  private draw() {
    const lay = this.uiView!;
    const camps = this.m_OnCamps.map(({ camp }) => camp);
    lay.boxTeam.loadFmt(this.m_OnCamps);
    for (const [at, group] of campSteps(camps).entries()) {
      (lay.boxCamps.children[at] as CampFmtCell).dataSource = group;
    }
    const sum = campBonus(camps);
    lay.tips.visible = !sum.length;
    lay.listSum.array = sum.map(({ type, value }) => ({
      line: `${AttrKind.GetAttrName(type)}+${AttrKind.GetAttrShowStr(type, value).replace('.0%', '%')}`,
    }));
  }

  /**
   * After the leader's camp has changed, shows the new bonus of the main line-up, unless it is the
   * same as before.
   */
  checkFmtUpdateTip() {
    const heroes = CardUtils.getLineUp(CardFormatDefine.CardFormatDefine_Normal);
    const reached = campSteps(heroes.map(({ FakeCamp }) => FakeCamp))
      .flat()
      .filter(({ count }) => count > 0);
    const key = reached.map(({ row }) => row.id).join();
    if (!reached.length || key === this.m_lastGotStr) return;
    this.m_lastGotStr = key;
    LayCampChangeTip.getMe().openLay(reached);
  }
}
