/** Defeat screen: lists ways to get stronger, and leads back for another attempt. */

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

/** Remaining enemy life, in percent, up to which a defeat counts as close. */
const CLOSE_PERCENT = 30;
const MAX_WAYS = 4;
/** X of the first tile's centre, and the distance between tiles. */
const FIRST_TILE = 79;
const TILE = 174;
const LINE_UP = 9;
/**
 * Recommendations by priority: the `gameActionID` of a way to get stronger, and a check whether any
 * hero would benefit from it now. The last one always applies.
 */
const recommendations: readonly [action: number, who: () => unknown][] = [
  [LINE_UP, whoCouldJoin],
  [60, whoGainsByEquipment],
  [301, whoGainsByGrade],
  [300, () => true],
];
/** Map type without statistics. */
const NO_STATISTICS = InsMapType.IMT_GemLiWu;
const CHALLENGE_BOOK = InsMapType.IMT_TiaoZhanShu;
const OF_CAMPAIGN: readonly number[] = [InsMapType.IMT_ZhengZhan, InsMapType.IMT_LiLian_Boss];

export class LayFightFail extends FightResult<Views['jiesuan1']> {
  protected readonly effect = '11024';
  protected readonly sound = ESoundNames.ESoundNames_ShiBai;
  protected override readonly isVictory = false;
  /** Keeps the list unchanged once. */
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
    const howClose = lifeLeft === undefined ? '' : `　对手还剩${lifeLeft}%生命`;
    this.outcome = (lifeLeft ?? 100) <= CLOSE_PERCENT ? 'Close' : '';
    btnStatistics.visible = instance?.mapActType !== NO_STATISTICS;
    labMapType.text = instance ? LT(100545) + instance.typeName + howClose : '';
    if (!this.m_IsPass) listStronger.array = this.waysToGetStronger();
    this.m_IsPass = false;
    this.showHint();
    this.nameWaysOut(this.uiView!, OF_CAMPAIGN.includes(this.m_MapAcType) ? '返回征战' : undefined);
    GlobalRef.s_helper.lost();
  }

  /**
   * Remaining life of the enemies in percent, so that the player can judge another attempt.
   * Undefined if unknown.
   */
  private get lifeLeft(): number | undefined {
    const record = this.field?.m_LastFight;
    return record && Math.ceil(foesLeft(record) * 100);
  }

  private waysToGetStronger(): Row<'shibaibianqing_cp'>[] {
    const isOpen = ({ funID, lev }: Row<'shibaibianqing_cp'>) =>
      funID ? GlobalRef.s_FOpen.FunOK(funID) : GlobalData.MyLev() >= (lev || 0);
    return this.m_Lbs.filter(isOpen).slice(0, MAX_WAYS);
  }

  /** Points an arrow at the best recommendation. The countdown stops at a player's first defeat. */
  private showHint() {
    const { boxHint, listStronger, ani2 } = this.uiView!;
    const ways: number[] = listStronger.array.map(({ gameActionID }) => gameActionID);
    const [best] = recommendations.find(([action, who]) => ways.includes(action) && who()) ?? [];
    const index = ways.indexOf(best!);
    boxHint.visible = index >= 0;
    boxHint.x = listStronger.x + FIRST_TILE + index * TILE;
    ani2.play();
    if (GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.Have_Failed)) return;
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.Have_Failed, 1);
    this.stopCountdown();
  }

  private follow(index: number) {
    const way: Row<'shibaibianqing_cp'> | undefined = this.uiView!.listStronger.array[index];
    if (!way) return;
    const { s_helperHero, s_FormationMgr, s_heroTrialField } = GlobalRef;
    // Trials don't use the player's line-ups: their page asks for one before each fight.
    if (way.gameActionID === LINE_UP && this.field === s_heroTrialField) return this.leave(true);
    // Returning from there leads to where the fight started: its mode, or the road.
    const page = this.field?.Lay2OpenOnEnd;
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
    // Players who watched the fight came from the hunt.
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
