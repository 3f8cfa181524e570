/**
 * Sends a lord's companion on a trip, with a choice of trips and their rewards. While she is away,
 * shows the remaining time.
 */

import { handler, mainTimer } from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { thingsOf } from '#logic/entity/ItemTool';
import {
  CLEARS_A_DAY,
  favourWith,
  goodsOf,
  type Maid,
  nextFavour,
  trainingsOf,
} from '#logic/entity/maids';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { askToHurry } from '../../maids/askToHurry';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * `relic` is the lord's record, from which points, cooldown and clears are read at each draw.
 * `tpl` supplies the companion's name and picture.
 */
interface Shown {
  relic: EntityLeadrole;
  tpl: Maid;
}

/**
 * First argument of `SendOp`. TRAIN is sent with the lord's index and the id of the way, CLEAR
 * with the index alone.
 */
const TRAIN = 0;
const CLEAR = 1;
const NO_CLEARS = 5;
const CELL_WIDTH = 84;

const RULES = 220194;

export class TipMaidXiuLian extends TipsCmn<Views['xiulian1'], Shown> {
  private readonly countdown = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hour]:[mm]:[ss]');

  constructor() {
    super(view('xiulian1'));
  }

  override MgrInit() {
    this.countdown.ListenFun = handler(this, this.tick);
  }
  protected override takes(): Takes {
    return { '3.27': this.lordsReceived, '3.153': this.lordsReceived };
  }
  /** Redraws in the next frame, after the lord's record has been updated. */
  private lordsReceived() {
    // The panel may close before the next frame comes, so `refresh` checks `isOpen` again.
    if (this.isOpen) mainTimer.callLater(this, this.refresh);
  }
  private refresh() {
    if (this.isOpen) this.Draw();
  }
  /** The older the server, the more a journey brings. */
  override drawLocks() {
    // `drawWay` picks the trainings by `SvrOpenDay`, so the rewards on display are worked out
    // again here.
    this.refresh();
  }

  override InitLay() {
    const { listWay } = this.uiView!;
    listWay.array = CmnTable.GetLBList('geju_cp').map(({ name, icon, hours }) => ({
      icon: resPath('icon', icon),
      name,
      time: `${hours}小时`,
    }));
    // Selected before the listener is attached, so this first choice doesn't run `drawWay` from
    // here. `Draw` calls it once `m_Data` is needed and present.
    listWay.selectedIndex = 0;
    listWay.on('change', this, this.drawWay);
  }
  protected override taps(): Taps<'xiulian1'> {
    return {
      btnDone: this.begin,
      btnClear: this.confirmClear,
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  override Closed() {
    this.countdown.EndRun();
  }

  override Draw() {
    const lay = this.uiView!;
    const { relic, tpl } = this.m_Data!;
    const { maidlovevalue: points } = relic;
    const now = favourWith(relic.index, points);
    const next = nextFavour(relic.index, points);
    // The last level is reached when there is no next one or when the next equals the current one.
    // The bar is then set to 1 without a division. Otherwise 30 points towards 120 show "30/120"
    // and a bar of 0.25.
    const isFull = !next || next === now;
    lay.labTitle.text = `与${tpl.name}出游`;
    lay.imgHead.skin = resPath('icon', tpl.icon);
    lay.labLevel.text = `好感${StrUtils.ToLev(now?.lev ?? 0)}`;
    lay.labExp.text = isFull ? '' : `${points}/${next.exp}`;
    lay.bar.value = isFull ? 1 : points / next.exp;
    lay.labBuff.text = now?.desc ?? '';
    this.drawWay();
    this.drawTime();
  }

  private drawWay() {
    const { listWay, listRwd, labDesc } = this.uiView!;
    const { relic } = this.m_Data!;
    const way = CmnTable.GetLBList('geju_cp')[listWay.selectedIndex]!;
    const rows = trainingsOf(relic.index, GlobalData.data.SvrOpenDay);
    const training = rows.find((row) => row.way === way.id);
    // A way without a training for this lord and server day gives an empty list of rewards.
    const goods = training ? goodsOf(training, favourWith(relic.index, relic.maidlovevalue)) : [];
    labDesc.text = way.desc;
    // There is one gap fewer than there are cells: three goods with a `spaceX` of 10 take 3 * 94 -
    // 10 = 272 px.
    listRwd.width = goods.length * (CELL_WIDTH + listRwd.spaceX) - listRwd.spaceX;
    listRwd.array = thingsOf(goods);
  }

  /**
   * `cooldowntime` is a moment on the server's clock, in seconds. With 5000 against a `SvrSecs` of
   * 4400, 600 are left; a moment in the past gives 0, which counts as being at home.
   */
  private get secondsLeft(): number {
    return Math.max(0, this.m_Data!.relic.cooldowntime - GlobalData.data.SvrSecs);
  }
  private drawTime() {
    const left = this.secondsLeft;
    // The timer is given milliseconds, so 600 seconds become 600000. At 0, a countdown from an
    // earlier draw is stopped instead.
    if (left) this.countdown.StartRun(left * 1000);
    else this.countdown.EndRun();
    this.showTime(left > 0);
  }
  private showTime(isAway: boolean) {
    const { boxTime, btnClear, btnDone, labFree, listRwd } = this.uiView!;
    boxTime.visible = btnClear.visible = isAway;
    btnDone.visible = labFree.visible = listRwd.visible = !isAway;
  }
  private tick(left: number, time: string) {
    this.uiView!.labTime.text = `${time} 后回来`;
    // Brings the start button back as soon as the countdown ends, without waiting for a message.
    if (!left) this.showTime(false);
  }

  /**
   * Changes nothing on the panel itself; the redraw comes with one of the messages in `takes`.
   */
  private begin() {
    const way = CmnTable.GetLBList('geju_cp')[this.uiView!.listWay.selectedIndex]!;
    GlobalRef.m_LordLev.SendOp(TRAIN, this.m_Data!.relic.index, way.id);
  }
  private confirmClear() {
    const { CDClearTime } = this.m_Data!.relic;
    // With the day's clears used up, the player sees an error and nothing is sent. Otherwise
    // `clear` is handed to `askToHurry` as a handler, and the request goes out only when that
    // runs.
    if (CDClearTime >= CLEARS_A_DAY) TipMsg.StrErr('3.153', NO_CLEARS);
    else askToHurry(this.secondsLeft, handler(this, this.clear));
  }
  private clear() {
    GlobalRef.m_LordLev.SendOp(CLEAR, this.m_Data!.relic.index);
  }
}
