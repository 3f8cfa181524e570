/** List of owners of a missing piece. Players can be raided once, bots five times in a row. */

import { handler, mainTimer } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbRTMatchResult, pbRTMatchTarget } from '#netData';
import { SECOND } from '#utils/ms';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { nowActsOn } from '../runtime/nowActsOn';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';
import { sellsStamina } from './LayRaiderBuy';

/**
 * Shows the owners found for a piece, each with buttons that hand the target to Op_DoGrab of
 * s_Grab, where payment and request are handled. A refresh asks s_Grab for another match and
 * blocks its button for a few seconds; the answer opens this window with new data. Stamina and
 * tokens are drawn apart from the list, so changes to them leave the rows alone.
 */
const [OTHERS, MIGHT] = [100403, 100495];
const REFRESH_CD = 5;
const [ONCE, FIVE] = [1, 5];

export class RobFragTip extends TipsCmn<Views['duobao1'], pbRTMatchResult> {
  private pause = 0;

  constructor() {
    super(view('duobao1'), false);
  }
  protected override takes() {
    return { itemCmdUpdateBagItem: this.DrawBase, '31.46': this.DrawBase };
  }

  /**
   * Read by s_Grab when a raid's result arrives. False as long as there is no view.
   */
  get skipBattle(): boolean {
    return this.uiView?.checkSkip.selected ?? false;
  }

  override InitLay() {
    const { listTar, imgArrow, imgIconItem1, btnBuyTime } = this.uiView!;
    BindLSTip(listTar, imgArrow);
    imgIconItem1.coinType = GlobalID.getVal(GlobalID.EGF_RT_ROB_ITEMID);
    btnBuyTime.visible = sellsStamina();
    this.drawPause();
  }
  /**
   * Ends the countdown as well, so the window opens next time with a usable refresh button.
   */
  override Closed() {
    mainTimer.clear(this, this.countDown);
    this.pause = 0;
    this.drawPause();
  }

  override Draw() {
    const { pieceid, targetinfos } = this.m_Data!;
    this.uiView!.labTitle.text = GetLB('wuping_cp_utf8').getDetail(pieceid)!.name;
    const { listTar } = this.uiView!;
    listTar.array = targetinfos.map((one) => this.rowOf(pieceid, one));
    fitRows(this.uiView!, listTar);
    // One key for each row, in row order: the bot's number, or the player's id where that is 0.
    nowActsOn(listTar, ...targetinfos.map((one) => one.robotid || one.targetonlyid));
    this.DrawBase();
  }
  private rowOf(piece: number, target: pbRTMatchTarget) {
    // Decides how the whole row is built: without a table row, the target is drawn and raided as a
    // player and gets no button for five.
    const bot = GetLB('grabbot_cp_utf8').find(target.robotid || -1);
    const {
      name,
      lev: level,
      cp: power,
      headid: headId,
    } = bot ?? {
      name: playerName(target.name),
      lev: target.level,
      cp: target.fightscore,
      headid: target.headid,
    };
    const rob = (times: number) =>
      handler(GlobalRef.s_Grab, GlobalRef.s_Grab.Op_DoGrab, [
        piece,
        times,
        bot ? target.robotid : target.targetonlyid,
        !!bot,
      ]);
    return {
      person: {
        dataSource: bot
          ? { headId, level }
          : { id: target.targetonlyid, headId, frameId: target.headframeid, level },
      },
      name,
      might: `${LT(MIGHT)} ${StrUtils.ToPower(power)}`,
      five: { visible: !!bot, clickHandler: rob(FIVE) },
      one: { clickHandler: rob(ONCE) },
    };
  }

  DrawBase() {
    // Bag and base messages also arrive while the window is closed.
    if (!this.isOpen) return;
    const { labFightTime, labItemNum } = this.uiView!;
    const most = GlobalID.getVal(GlobalID.EGF_RT_TILI_RECOVERMAX);
    labFightTime.text = `${GlobalRef.s_Grab.stamina}/${most}`;
    labItemNum.text = `${owned(GlobalID.getVal(GlobalID.EGF_RT_ROB_ITEMID))}`;
  }

  /**
   * Blocks the button before asking, so quick taps can't send several searches. The label counts
   * from 5 down, and the button is free after five ticks.
   */
  private reMatch() {
    this.pause = REFRESH_CD;
    mainTimer.loop(SECOND, this, this.countDown);
    this.drawPause();
    GlobalRef.s_Grab.Op_Match(this.m_Data!.pieceid);
  }
  private countDown() {
    this.pause--;
    this.drawPause();
    // Without stopping at 0 the count would go on to -1, which drawPause would show in the label.
    if (!this.pause) mainTimer.clear(this, this.countDown);
  }
  private drawPause() {
    const { btnRefresh } = this.uiView!;
    btnRefresh.disabled = this.pause > 0;
    btnRefresh.label = LT(OTHERS) + (this.pause ? `(${this.pause}s)` : '');
  }

  protected override taps(): Taps<'duobao1'> {
    return { btnRefresh: this.reMatch, btnBuyTime: () => GlobalRef.s_Grab.buytili() };
  }
}
