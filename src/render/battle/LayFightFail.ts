/** A lost fight: what makes the heroes stronger, and the way back to the next try. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { InsMapType } from '#enmu/InsMapType';
import { SrvSaveDefine } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { whoCouldJoin, whoGainsByEquipment, whoGainsByGrade } from '../card/whoGains';
import { GameAction } from '../managers/GameAction';
import { StageMgr } from '../StageMgr';
import { openCrossedHero } from './crossedHero';
import { FightResult } from './FightResult';
import { foesLeft } from './fightStatistics';

const FOES_LEFT = 261000;
/** With no more of their life left, in percent, it is a pity that they won. */
const CLOSE = 30;
const BACK_TO_ROAD = 210091;
const MOST = 4;
/** The middle of the first of them, and the way to the next. */
const FIRST_TILE = 79;
const TILE = 174;
/**
 * What helps most comes first: by the action that leads there, for whom it would do something now. Where nothing helps, the
 * last one tells what the heroes lack.
 */
const whoGains: readonly [action: number, who: () => unknown][] = [
  [9, whoCouldJoin],
  [60, whoGainsByEquipment],
  [301, whoGainsByGrade],
  [300, () => true],
];
/** Fights for which there are no statistics. */
const NO_STATISTICS = InsMapType.IMT_GemLiWu;
const CHALLENGE_BOOK = InsMapType.IMT_TiaoZhanShu;
const OF_CAMPAIGN: readonly number[] = [InsMapType.IMT_ZhengZhan, InsMapType.IMT_LiLian_Boss];

export class LayFightFail extends FightResult<Views['jiesuan1']> {
  protected readonly effect = '11024';
  protected readonly sound = ESoundNames.ESoundNames_ShiBai;
  protected override readonly isVictory = false;
  /** Keeps the list as it is, once. */
  m_IsPass = false;
  private m_Lbs: Row<'shibaibianqing_cp'>[] = [];

  constructor() {
    super(view('jiesuan1'));
  }

  protected get timeLabel() {
    return this.uiView!.labRestT4Close;
  }

  OpenLay(mapType: number, insId: number) {
    this.openFor(mapType, insId);
  }

  override InitLay() {
    super.InitLay();
    this.uiView!.listStronger.selectHandler = handler(this, this.follow);
    this.m_Lbs = [...CmnTable.GetLBList('shibaibianqing_cp')].sort((a, b) => a.order - b.order);
  }

  override Draw() {
    const { btnStatistics, labMapType, listStronger } = this.uiView!;
    const { instance, lifeLeft } = this;
    const howClose = lifeLeft === undefined ? '' : LT(FOES_LEFT, [lifeLeft]);
    this.outcome = (lifeLeft ?? 100) <= CLOSE ? 'Close' : '';
    btnStatistics.visible = instance?.mapActType !== NO_STATISTICS;
    labMapType.text = instance ? LT(100545) + instance.typeName + howClose : '';
    if (!this.m_IsPass) listStronger.array = this.waysToGetStronger();
    this.m_IsPass = false;
    this.pointOut();
    this.nameWaysOut(
      this.uiView!,
      OF_CAMPAIGN.includes(this.m_MapAcType) ? BACK_TO_ROAD : undefined,
    );
    GlobalRef.s_helper.lost();
  }

  /** What the foes had left shows whether the next try is worth it at once; in percent, and nothing where it isn't known. */
  private get lifeLeft(): number | undefined {
    const record = this.field?.m_LastFight;
    return record && Math.ceil(foesLeft(record) * 100);
  }

  private waysToGetStronger(): Row<'shibaibianqing_cp'>[] {
    const isOpen = ({ funID, lev }: Row<'shibaibianqing_cp'>) =>
      funID ? GlobalRef.s_FOpen.FunOK(funID) : GlobalData.MyLev() >= (lev || 0);
    return this.m_Lbs.filter(isOpen).slice(0, MOST);
  }

  /** An arrow shows the player what helps at once. On his first defeat he may take his time to look. */
  private pointOut() {
    const { boxHint, listStronger, ani2 } = this.uiView!;
    const ways: number[] = listStronger.array.map(({ gameActionID }) => gameActionID);
    const [best] = whoGains.find(([action, who]) => ways.includes(action) && who()) ?? [];
    const at = ways.indexOf(best!);
    boxHint.visible = at >= 0;
    boxHint.x = listStronger.x + FIRST_TILE + at * TILE;
    ani2.play();
    if (GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.Have_Failed)) return;
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.Have_Failed, 1);
    this.stopCountdown();
  }

  private follow(index: number) {
    const way: Row<'shibaibianqing_cp'> | undefined = this.uiView!.listStronger.array[index];
    if (!way) return;
    // Afterwards he is where the fight began: in its mode, or on the road.
    const page = this.field?.m_Lay2Open;
    const { s_helperHero, s_FormationMgr } = GlobalRef;
    if (page) {
      StageMgr.GetMe().leadsTo(page, classOf('MgrHeroLay').getMe(), s_helperHero, s_FormationMgr);
    }
    this.TurnOff();
    GameAction.doAction(way.gameActionID);
  }

  protected override timeIsUp() {
    if (OF_CAMPAIGN.includes(this.m_MapAcType)) {
      GlobalRef.s_helper.overlooked(this.uiView!.labMapType.text);
    }
    super.timeIsUp();
  }

  protected override taps(): Taps<'jiesuan1'> {
    return this.waysOut();
  }
  protected override leave(goesBack: boolean) {
    const isOfBook = this.m_MapAcType === CHALLENGE_BOOK;
    if (!goesBack || isOfBook) GlobalRef.s_HDEntry.checkFg(false);
    super.leave(goesBack);
  }

  override Closed() {
    super.Closed();
    const { m_MapAcType: type, m_BackHome: goesBack } = this;
    this.uiView!.boxHint.visible = false;
    this.uiView!.listStronger.selectedIndex = -1;
    if (!type) return;
    // Who has watched the fight came from the hunt.
    const hasWatched = this.field?.isOpen;
    this.field?.CloseRelativeLay(goesBack);
    if (OF_CAMPAIGN.includes(type) && (goesBack || hasWatched)) {
      GlobalRef.s_FunEntry.Turn2Combat();
    }
    if (type === CHALLENGE_BOOK) GlobalRef.s_FightBook.ChkHiden();
    if (type === InsMapType.IMT_JieShu && goesBack) openCrossedHero();
    this.m_MapAcType = 0;
  }
}
