/** The bun shop, with free buns at three times of the day. */

import { handler, mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { type Bun, bunsOf } from '#logic/entity/buns';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbBunShopInfos } from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow, serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type ListRow, type Taps, type Views, view } from '#views';
import { PanelIntro } from '../tips/PanelIntro';
import { WelfarePage } from './WelfarePage';

/** Interval in ms at which the page checks the time. */
const CHECK_INTERVAL_MS = 5000;
const FREE = 100306;
const RULES = 270005;

/** Widths of a steamer, and of the three that fit on the page, in px. */
const STEAMER = 226;
/**
 * Three steamers take 678 px, which leaves 24 for the two gaps between them.
 */
const MAX_WIDTH = 702;

/**
 * Whether a bun is free depends on the clock and on what was already taken. The server reports the
 * second; the first is found by checking every five seconds, as a bun can become free or run out
 * without any message.
 */
export class MgrBaozi extends WelfarePage<Views['BaoZiPu']> {
  /**
   * Indexes of table rows, replaced as a whole by each message.
   */
  private taken: readonly number[] = [];

  constructor() {
    super(view('BaoZiPu'), 'baozi');
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.29': () => this.updateinfo({ gotaward: [] }),
      '28.153': this.updateinfo,
      UIE_ConInited: this.watch,
    };
  }
  private watch() {
    // Runs from the connection on, whether or not the page is open.
    mainTimer.loop(CHECK_INTERVAL_MS, this, this.refresh);
    this.refresh();
  }
  private updateinfo({ gotaward }: Pick<pbBunShopInfos, 'gotaward'>) {
    this.taken = gotaward;
    this.refresh();
  }

  /**
   * Computed anew at each use, so a new day or a changed opening day is picked up without a reset.
   * Midnight is converted to seconds to match serverSeconds.
   */
  private get buns(): Bun[] {
    const midnight = TimerOfSvr.ChinaDayStart(serverNow()) / SECOND;
    return bunsOf(GlobalData.data.SvrOpenDay, midnight);
  }
  private canTake({ row, begins, ends }: Bun): boolean {
    const now = serverSeconds();
    // The start belongs to the period and the end doesn't: from 100 to 200, a bun can be taken at
    // 100 but no longer at 200.
    return begins <= now && now < ends && !this.taken.includes(row.index);
  }
  hasGift(): boolean {
    return this.buns.some((bun) => this.canTake(bun));
  }

  protected draw() {
    const { listBun } = this.uiView!;
    const { buns } = this;
    // There is one gap fewer than steamers. With gaps of 12, two take 464 px and three 702; from
    // four on the width stays at the maximum.
    listBun.width = Math.min(MAX_WIDTH, buns.length * (STEAMER + listBun.spaceX) - listBun.spaceX);
    listBun.array = buns.map((bun, at) => this.shown(bun, at));
  }
  private shown(bun: Bun, index: number): ListRow<'BaoZiPu', 'listBun'> {
    const { row, begins, ends } = bun;
    const now = serverSeconds();
    const isTaken = this.taken.includes(row.index);
    const canTake = this.canTake(bun);
    // Matters just for a bun that can't be taken now: before its time it isn't ready, later it is
    // sold out. For one already taken the button is hidden and the seal shown.
    const closed = now < begins ? '还没出笼' : '卖光了';
    return {
      light: { visible: canTake },
      bun: { skin: `ui/fuli/img_baozi${index + 1}.png`, gray: !canTake && now >= ends },
      name: row.getTimes,
      time: `${row.begainTime}-${row.endTime}`,
      things: thingsOf(row.rwd),
      BtnGet: {
        visible: !isTaken,
        disabled: !canTake,
        label: canTake ? LT(FREE) : closed,
        clickHandler: handler(this, this.take, [bun]),
      },
      seal: { visible: isTaken },
      tip: { visible: canTake },
    };
  }
  protected override taps(): Taps<'BaoZiPu'> {
    return { BtnTip: () => PanelIntro.getMe().showDesc(RULES) };
  }
  private take({ begins }: Bun) {
    // The server identifies the bun by its starting time, not by the row index kept in taken.
    // Nothing is marked here; the seal appears when 28.153 brings the new list.
    this.send2svr('28.152', { awardbegintime: begins });
  }
}
