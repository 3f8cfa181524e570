/**
 * Lets the player choose one of three blessings before a wave of the endless trial. It can't be
 * closed, as the field stays empty until then; the first one is chosen after a timeout.
 */

import { handler, mainTimer } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { makeEach } from '#logic/entity/makeEach';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { stEndlessfightBuffList } from '#netData';
import { SECOND } from '#utils/ms';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';
import { powerOf } from '../windows/FightWindow';

/**
 * Shows the team and the offered blessings while a countdown runs. A tap and the timeout both end
 * in `choose`, which sends the blessing's id with 13.6 and closes the window. The offer lives in
 * `m_Data`, set by opening the window or in advance by `AutoSel`, and has to be there before
 * anything is drawn. The timer starts in `Draw` and is cleared in `Closed`.
 */
const SECONDS = 20;
const POWER = 100303;
const SIZE = 27;

export class LayChooseBuf extends TipsCmn<Views['fubenshilian5'], stEndlessfightBuffList> {
  private left = 0;

  constructor() {
    super(view('fubenshilian5'));
  }
  OpenLay(offer: stEndlessfightBuffList) {
    this.open(offer);
  }
  /** Stores the offer without opening, for when the player opens the panel from the city. */
  AutoSel(offer: stEndlessfightBuffList) {
    this.m_Data = offer;
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, hideSheildTip: true });
  }
  override Draw() {
    const lay = this.uiView!;
    const { buff, nextIndex } = this.m_Data!;
    const team = GlobalRef.s_WuJingMgr.FightFormation;
    const power = powerOf(team);
    lay.labNextIndex.text = `第${nextIndex}波`;
    // The list gets nine places whatever the size of the team. With entries at 0 to 4 only, places
    // 5 to 8 are null.
    lay.ListBox.dataSource = Array.from({ length: 9 }, (_, place) => team[place] ?? null);
    lay.labName.text = playerName(LoginDefine.s_LoginRoleStr);
    lay.labCP.text = LT(POWER) + StrUtils.ToPower(power);
    lay.listBuff.array = makeEach(buff, ({ itemid, itemcount }) => {
      // `itemid` finds the detail and `itemcount` is the key of the entry within it. Both must
      // exist, or drawing fails.
      const { icon, name, desc } = GetLB('zhuangtai_cp').getDetail(itemid)![itemcount]!;
      return {
        icon: resPath('icon', icon),
        name,
        words: desc,
        btnChoose: { clickHandler: handler(this, this.choose, [itemid]) },
      };
    });
    // One more than the seconds to show, because `count` subtracts before it displays: 21 becomes
    // 20 at once.
    this.left = SECONDS + 1;
    // Drawing again while the window is open would otherwise leave the old loop running beside the
    // new one, and the time would pass too fast.
    mainTimer.clearAll(this);
    mainTimer.loop(SECOND, this, this.count);
    // The loop first fires after a second, so this call fills in the text immediately.
    this.count();
  }
  override Closed() {
    mainTimer.clearAll(this);
  }
  private count() {
    // The last number shown is 1; the next tick reaches 0 and picks the first blessing, 20 seconds
    // after drawing. The offer must hold at least one.
    if (--this.left <= 0) return this.choose(this.m_Data!.buff[0]!.itemid);
    this.uiView!.htmlTime.innerHTML =
      cStr(`${this.left} `, '#cb192b', SIZE) + cStr('秒后继续', '#5c3b38', SIZE);
  }
  private choose(buffid: number) {
    this.send2svr('13.6', { buffid });
    // Closing also stops the countdown through `Closed`, so the timeout can't send a second
    // choice.
    this.TurnOff();
  }
}
