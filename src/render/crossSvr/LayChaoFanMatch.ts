/** Matchmaking for ranked matches: finds an opponent, shows both line-ups, and starts the fight. */

import { mainTimer, Tween } from '#engine';
import { ATTACK, DEFENCE } from '#enmu/card';
import { RankedAsk } from '#enmu/RankedAsk';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { lineUps } from '#logic/entity/LineUps';
import { gradeOf } from '#logic/entity/ranked';
import { teamOfRival } from '#logic/entity/rivalTeams';
import { GetLB } from '#logic/tables/CmnTable';
import type { stDisplayInfo, stReturnDuanweiDstPlayer, stReturnDuanweiMainUIData } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { STAND_INS, silhouette } from '../runtime/silhouette';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { powerOf, teamOf } from '../windows/FightWindow';

const Text = { lineUp: 102128, power: 100303, unlisted: 100398 };
/** Result code if the server has no opponent for the player. */
const NOBODY = 14;
const PLACES = 9;
/** Height that leaves room for a title below the name. */
const TALL = 225;
/**
 * Seconds until the match starts automatically, and the shorter delay for players who skip the
 * preparation.
 */
const WAIT = 10;
const QUICK = 2;
/** Duration of the search animation in ms, and the timeout of the search. */
const SEARCH_MS = 900;
const SEARCH_TIMEOUT = 5000;
const PASSING = { from: -400, to: 300 };

/**
 * Common form of real players and bots, so that `drawFoe` needs no distinction. Empty places of
 * the team are null.
 */
interface Foe {
  name: string;
  rank: string;
  power: number;
  body: number;
  shape: number;
  team: (EntityCard | null)[];
}

export class LayChaoFanMatch extends MgrCmn<Views['chaofanduanwei5']> {
  /** The opponent. */
  private target: stReturnDuanweiDstPlayer | undefined;
  /**
   * Stays true from the tap until the opponent is revealed, thus also for a while after `target`
   * has arrived.
   */
  private isSearching = false;
  private season = 0;
  /**
   * Seconds left before the match starts by itself.
   */
  private left = 0;

  constructor() {
    super(view('chaofanduanwei5'));
  }
  protected override takes(): Takes {
    return {
      '31.73': this.found,
      '31.74': this.forget,
      '31.72': this.toldSeason,
      '7.1': this.draw,
      '2.47': this.cameBack,
    };
  }
  /**
   * 31.72 comes in two ways: the page's data go to `toldSeason`, a result code goes to `refused`.
   */
  protected override results(): Results {
    return { '31.72': this.refused };
  }
  /** A new season discards the opponent, and ends the search. */
  private toldSeason({ seasonIndex }: stReturnDuanweiMainUIData) {
    if (this.season === seasonIndex) return this.draw();
    // `season` starts at 0, so the first season number that arrives counts as new as well.
    this.season = seasonIndex;
    this.target = undefined;
    // Also drops a pending `showFound` and the countdown, which would otherwise go on without an
    // opponent. `target` has to be cleared before `endSearch`, which leaves the search running as
    // long as there is one.
    mainTimer.clearAll(this);
    this.endSearch();
  }
  private refused({ dwRet }: OperResult) {
    // Other codes keep an opponent who has already been found.
    if (dwRet === NOBODY) this.target = undefined;
    this.endSearch();
  }
  private forget() {
    this.target = undefined;
    this.TurnOff();
  }

  /**
   * The connection was lost, possibly with the fight record. The reloaded page shows the result.
   * The opponent is requested again, and is still there if the match hasn't taken place.
   */
  private cameBack() {
    if (this.target) this.forget();
    else this.endSearch();
  }

  override CanOpen(): boolean {
    return !GlobalRef.s_KingRoadField.OpenByFighting();
  }
  override InitLay() {
    StageMgr.GetMe().UnMutex(GlobalRef.s_FormationMgr, this);
    this.uiView!.boxUnknown.addChild(silhouette(STAND_INS[1], TALL));
  }
  /**
   * An opponent may have arrived while the page was closed, or be left from an earlier visit; then
   * the wait starts anew. The search flag is reset because `Closed` has removed the timers that
   * would have ended the search.
   */
  override Opened() {
    this.isSearching = false;
    this.draw();
    if (this.target) this.beginWait();
  }
  override Closed() {
    mainTimer.clearAll(this);
    Tween.clearAll(this.uiView!.boxPassing);
  }

  // ---- matchmaking ------------------------------------------------------------------------------

  private search() {
    const page = GlobalRef.s_KingRoad;
    // Without attempts left, the player is offered more and no search begins.
    if (!page.LeftFTime) return void page.ChkBuyFTime();
    this.isSearching = true;
    this.draw();
    const { boxPassing } = this.uiView!;
    boxPassing.x = PASSING.from;
    Tween.to(boxPassing, { x: PASSING.to }, SEARCH_MS);
    page.Op_Query(RankedAsk.UI_MATCH);
    // Limits the wait for an answer, as the button stays disabled during the search.
    mainTimer.once(SEARCH_TIMEOUT, this, this.endSearch);
  }

  /** Stops the search after a refusal, a lost connection or a timeout. */
  private endSearch() {
    // With an opponent at hand, the flag is left for `showFound` to clear. If the answer comes
    // after 4500 ms, the timeout at 5000 only redraws the page, and the opponent still appears at
    // 5400.
    if (!this.target) this.isSearching = false;
    this.draw();
  }

  private found(target: stReturnDuanweiDstPlayer) {
    // Kept even if the page is closed, so that `Opened` can show him later.
    this.target = target;
    if (!this.isOpen) return;
    // Load his pictures during the search animation.
    this.drawFoe(target);
    // The delay counts from the answer, not from the tap: an answer after 300 ms is revealed after
    // 1200. An opponent who arrives without a search appears with no delay.
    mainTimer.once(this.isSearching ? SEARCH_MS : 0, this, this.showFound);
  }
  private showFound() {
    this.isSearching = false;
    this.draw();
    // The same button now starts the match.
    this.uiView!.btnFindTarget.ignoreEarlyClicks();
    this.beginWait();
  }

  /**
   * The choice of the quick start is read once here, so changing it during the countdown affects
   * only the next wait.
   */
  private beginWait() {
    this.left = this.uiView!.cQuickFight.selected ? QUICK : WAIT;
    this.drawWait();
    mainTimer.loop(1000, this, this.countDown);
  }
  /** Pauses while the player edits his line-up. */
  private countDown() {
    if (GlobalRef.s_FormationMgr.isOpen) return;
    // Starting from 10, the label shows 9 after the first second, and the fight is requested when
    // it reaches 0.
    this.left--;
    this.drawWait();
    if (this.left <= 0) this.fight();
  }
  private drawWait() {
    this.uiView!.labCD4Fight.text = `${Math.max(0, this.left)}`;
  }
  private fight() {
    // Both the button and the countdown end up here. Stopping the countdown keeps it from asking
    // for the battle again after a tap. The opponent remains until the server reports 31.74.
    mainTimer.clear(this, this.countDown);
    GlobalRef.s_KingRoad.ask(RankedAsk.UI_BATTLE);
  }

  // ---- opponents --------------------------------------------------------------------------------

  private draw() {
    // Messages call this at any time, even while the page is closed.
    if (!this.isOpen) return;
    const lay = this.uiView!;
    // An opponent who has arrived stays hidden until the search animation is over.
    const isFound = !!this.target && !this.isSearching;
    lay.boxTargetInfo.visible = lay.boxFightCD.visible = isFound;
    lay.boxFindEff.visible = !isFound;
    lay.boxPassing.visible = this.isSearching;
    lay.labFinding.text = this.isSearching ? '正在找对手' : '谁会来呢？';
    lay.btnFindTarget.label = isFound ? '开战' : '匹配对手';
    lay.btnFindTarget.disabled = this.isSearching;
    this.drawOwn();
    if (isFound) this.drawFoe(this.target!);
  }

  private drawOwn() {
    const lay = this.uiView!;
    const { levTpl, sumInfo } = GlobalRef.s_KingRoad;
    const team = teamOf(ATTACK);
    const power = powerOf(team);
    lay.labName.text = playerName(LoginDefine.s_LoginRoleStr);
    lay.labRank.text = placeText(sumInfo?.nMyRank);
    lay.labCP.text = LT(Text.power) + StrUtils.ToPower(power);
    lay.imgZhenfa.text = shapeName(lineUps.of(ATTACK).shape);
    lay.imgKRLev.dataSource = lanternOf(levTpl?.id);
    // Fills up to nine entries, so that empty places are drawn as empty.
    lay.ListBox.dataSource = Array.from({ length: PLACES }, (_, place) => team[place] ?? null);
    FeatureUtils.standMe(lay.boxOwn, TALL);
  }

  /**
   * A real player comes with `dstInfo`; without it the opponent is a bot, looked up by its id.
   */
  private drawFoe({ dstInfo, dstRobotId, dstDwId }: stReturnDuanweiDstPlayer) {
    const lay = this.uiView!;
    const foe = dstInfo ? personOf(dstInfo) : botOf(dstRobotId);
    lay.labFoeName.text = foe.name;
    lay.labFoeRank.text = foe.rank;
    lay.labFoeCP.text = LT(Text.power) + StrUtils.ToPower(foe.power);
    lay.imgTarZhenfa.text = shapeName(foe.shape);
    lay.imgFoeKRLev.dataSource = lanternOf(dstDwId);
    lay.ListFoeBox.dataSource = foe.team;
    const figure = FeatureUtils.getLookFigure(foe.body, TALL);
    // This runs at least twice for an opponent found by a search, so the previous figure is
    // removed first.
    lay.boxFoe.destroyChildren();
    lay.boxFoe.addChild(figure);
  }

  protected override taps(): Taps<'chaofanduanwei5'> {
    return {
      // One button for both steps. It is disabled during the search, so a tap can't start the
      // match before the opponent is shown.
      btnFindTarget: () => {
        if (this.target) this.fight();
        else this.search();
      },
      btnFmt: () => GlobalRef.s_FormationMgr.Open(ATTACK),
      BtnTip: () => TipMsg.messageLocal(Text.lineUp),
    };
  }
}

/**
 * Place 0, like a missing one, means that the player isn't ranked.
 */
const placeText = (place = 0) => (place ? `第${place}名` : LT(Text.unlisted));
const shapeName = (shape: number) => GetLB('zhenxing_cp').find(shape || 1)?.name ?? '';
/**
 * A missing id counts as grade 1, whereas an unknown one gives an empty icon and name.
 */
const lanternOf = (id = 1) => {
  const { SmallIcon = '', name = '' } = gradeOf(id) ?? {};
  return { icon: SmallIcon, name };
};

function personOf(shown: stDisplayInfo): Foe {
  const profile = shown.simpleinfo!;
  const saved = CardUtils.getCards(shown, DEFENCE);
  // The defence line-up is used if it holds at least one hero, otherwise line-up 0. Power and
  // shape are taken from the same line-up, so that they match the heroes shown.
  const kind = saved.some(({ cardid }) => cardid) ? DEFENCE : 0;
  const team = CardUtils.getCards(shown, kind).map(({ cardid, cardlev }) =>
    cardid ? CardUtils.genCard(cardid, cardlev) : null,
  );
  return {
    name: playerName(profile.myname),
    rank: StrUtils.ToLev(profile.lev),
    power: profile.fightscore[kind] ?? 0,
    body: profile.bodyId,
    shape: CardUtils.getFmtShape(shown, kind),
    team,
  };
}

function botOf(id: number): Foe {
  const { name, lev, cp, modelID: body, cards } = GetLB('paiweisai_bot_cp_utf8').getDetail(id)!;
  // Starts with nine empty places, because the rival's heroes come with a place each and needn't
  // fill them all.
  const team = Array<EntityCard | null>(PLACES).fill(null);
  for (const { id, place } of teamOfRival(cards, body))
    team[place] = CardUtils.heroOfOther(id, lev);
  return { name, rank: StrUtils.ToLev(lev), power: cp, body, shape: 1, team };
}
