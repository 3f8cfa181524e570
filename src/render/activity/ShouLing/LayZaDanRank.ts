/**
 * Ranking of players by smashed eggs. It closes an hour before the event ends, and prizes are sent
 * by mail.
 */

import { handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { activities } from '#logic/entity/activities';
import { type Placed, place } from '#logic/entity/donors';
import { boardOf, eggRaceOn, isAcross, PAUSE } from '#logic/entity/races';
import type { stHumanRankInfo, stLoopEventInfo, stQueryRank_Ret } from '#netData';
import { serverNow } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { PanelIntro } from '../../tips/PanelIntro';
import { ownRow } from '../../windows/own';
import { honoured, placeRow } from '../../windows/places';
import { GetTimeShowMod } from '../timeLeft';
import { GongPage } from './GongPage';
import { TipZaDanRank } from './TipZaDanRank';

/**
 * Draws a podium, a list and the player's own row from two sources that arrive separately: the
 * ranking, and the player's egg count. The ranking is requested only while the page is open and
 * its activity row is known, and an answer for another board is dropped. Each accepted arrival
 * stores its part and redraws if the page is open. Drawing also restarts the countdown to the
 * close of the ranking.
 */
const Text = { rules: 200948, rulesForAll: 200949 } as const;
/** Type of the player's egg count in "13.50". */
const EGGS = 143;

export class LayZaDanRank extends GongPage<Views['ZaDanRank']> {
  override readonly RdType = RedEm.RedEm_BossFight;
  protected readonly tab = 2;

  private Count = 0;
  /**
   * Undefined until the first ranking arrives, which is different from an empty ranking: the own
   * row tells the two apart.
   */
  private ListRank: readonly Placed<stHumanRankInfo>[] | undefined;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('ZaDanRank'));
  }
  /** Players compete within their city during a server's first weeks, then across all cities. */
  override get MainID() {
    // Worked out on each read, so the result follows the server's current day.
    return [eggRaceOn(GlobalData.data.SvrOpenDay)];
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      // `count` ignores 0, so the previous player's value must be reset.
      '1.5': () => {
        this.Count = 0;
      },
      '2.185': ({ thevalue }) => this.count(thevalue),
      '13.50': this.getMyScore,
      '16.2': this.UpdataRank,
    };
  }
  private getMyScore({ info }: stLoopEventInfo) {
    // A report without an egg entry becomes 0 and so leaves the known count in place: after 30, it
    // stays 30.
    this.count(info.find(({ type }) => type === EGGS)?.chartnum ?? 0);
  }
  private count(eggs: number) {
    if (eggs) this.Count = eggs;
    this.redraw();
  }
  private UpdataRank({ _type, info }: stQueryRank_Ret) {
    // Boards share this message, so a ranking that belongs to another one must not replace this
    // list.
    if (!this.m_MainLB || _type !== boardOf(this.m_MainLB)) return;
    this.ListRank = place(info, []);
    this.redraw();
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    super.InitLay();
    BindLSTip(this.uiView!.ListLadder, this.uiView!.imgArrowLadder);
    this.timer.ListenFun = handler(this, this.RunTime);
  }
  override Closed() {
    super.Closed();
    // The base class stops only its own clock; this countdown is a separate timer and must be
    // ended here.
    this.timer.EndRun();
  }
  protected override requestDetails() {
    super.requestDetails();
    if (this.isOpen && this.m_MainLB) this.send2svr('16.1', { _type: boardOf(this.m_MainLB) });
  }

  protected draw() {
    const { podium, ListLadder, rowOwn } = this.uiView!;
    const { ListRank = [] } = this;
    podium.dataSource = honoured(ListRank);
    ListLadder.array = ListRank.map((one) => placeRow(one, () => ''));
    const mine = ListRank.find(({ entry }) => entry?.guid === LoginDefine.s_LoginOnlyID);
    // The rank is undefined before a ranking has arrived, 0 if the player isn't in it, and
    // otherwise the place. The value in the ranking goes before the separate count: an entry with
    // 40 shows 40 even if the count is already 42.
    rowOwn.dataSource = ownRow({
      rank: this.ListRank && (mine?.rank ?? 0),
      value: `${mine?.entry?.dwValue ?? this.Count}个`,
    });
    const ends = activities.endOf(this.ACT_mainID);
    // PAUSE is in seconds and the other times are in ms. If PAUSE is 3600, an end 5,000,000 ms
    // away leaves 1,400,000 ms, while one 3,000,000 ms away would be negative and is held at 0.
    if (ends) this.timer.StartRun(Math.max(0, ends - PAUSE * 1000 - serverNow()));
  }
  private RunTime(left: number) {
    const { boxTime, labtime, labtitle } = this.uiView!;
    // The time and the title take turns: the title appears only once nothing is left.
    boxTime.visible = left > 0;
    labtitle.visible = !boxTime.visible;
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(labtime, { text: str, state: !isShort });
    if (left <= 0) this.timer.EndRun();
  }

  protected override taps(): Taps<'ZaDanRank'> {
    const isForAll = !!this.m_MainLB && isAcross(this.m_MainLB);
    return {
      // Without an activity row there is no board to explain, so the tap does nothing.
      btnrank: () => this.m_MainLB && TipZaDanRank.getMe().open(this.m_MainLB),
      btnIntro: () => PanelIntro.getMe().showDesc(isForAll ? Text.rulesForAll : Text.rules),
    };
  }
}
