/**
 * Lets the player choose the leader's camp. The change is sent when the screen closes, and then
 * blocked for a minute.
 */

import { classOf } from '#classes';
import { handler, storage, Tween } from '#engine';
import { CardCampType } from '#enmu/card';
import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { TimerCountType } from '#enmu/type';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { CmnTable } from '#logic/tables/CmnTable';
import { serverSeconds } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

type View = Views['zhenyinqiehuan'];

/**
 * These numbers are also part of node names such as `html1` and of the keys `FakeCamp1` to
 * `FakeCamp4`, so they must match both the view and `CardCampType`.
 */
const CAMPS = [1, 2, 3, 4] as const;
/**
 * Must stay below 1. `Closed` sends only a positive camp, and no banner has this number, so
 * choosing it clears the selection.
 */
const NONE = -1;
/** Text id of the first camp. The others follow. */
const FIRST_TEXT = 200950;

const ANSWER = '2.138';
const TOO_SOON = 2;
const FIRST_LINE_UP = 0;

const HERO_HEIGHT = 300;
/** Example heroes per camp, those of the highest quality. */
const EXAMPLES = 3;
const EXAMPLE_STARS = 5;
/** Scale of the selected banner. */
const SELECTED_SCALE = 1.14;
const RISE_MS = 200;

export class MgrHeroCampChange extends MgrCmn<View> {
  override leavesOthers = true;

  private chosen: number = NONE;
  /**
   * Seconds until the next change is allowed, 0 if it is allowed now. `updateTime` writes it;
   * `toggle` and `Closed` read it to block a change.
   */
  private secondsLeft = 0;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('zhenyinqiehuan'));
  }

  protected override results(): Results {
    return { [ANSWER]: this.answered };
  }
  private answered({ dwRet }: { dwRet: number }) {
    // A `dwRet` of 0 means success. Other codes are not handled here.
    if (!dwRet) classOf('LayCampAbi').getMe().checkFmtUpdateTip();
  }

  override InitLay() {
    const lay = this.uiView!;
    // The listener has to be in place before `startTimer` runs, or the countdown would not reach
    // the labels.
    this.timer.ListenFun = handler(this, this.updateTime);
    for (const camp of CAMPS) {
      // Camp 1 takes text 200950 and camp 4 takes 200953.
      lay[`html${camp}`].innerHTML = cStr(LT(FIRST_TEXT + camp - 1), '#ffffff');
      lay[`listCamp${camp}`].array = examplesOf(camp);
    }
  }

  override Opened() {
    // Starts from the leader's present camp. A missing leader or a camp of 0 both become `NONE`,
    // which is why this uses `||` and not `??`.
    this.choose(this.leader?.FakeCamp || NONE);
    this.showLeader();
    this.startTimer();
  }
  override Closed() {
    this.timer.EndRun();
    // Closing sends nothing if no camp is selected, if the selection is the leader's present camp,
    // or if the pause is still running.
    const isNew = this.chosen > 0 && this.chosen !== this.leader?.FakeCamp;
    if (!isNew || this.secondsLeft > 0) return;
    // The pause applies even if the server refuses.
    storage.setItem(this.key, `${serverSeconds()}`);
    const thequerytype = QueryType.QT_SetMainCardFakeCamp;
    this.send2svr('2.7', { thequerytype, parm1: this.chosen });
  }

  private get leader(): EntityCard | undefined {
    return CardUtils.getCard(GlobalData.data.LeaderID);
  }
  private showLeader() {
    const { boxModel } = this.uiView!;
    // The figure is built anew at each opening, so the old one must go first or they would pile
    // up.
    boxModel.destroyChildren();
    if (this.leader) boxModel.addChild(FeatureUtils.getFigure(this.leader, HERO_HEIGHT));
  }

  // ---- countdown to the next change -------------------------------------------------------------

  private get key(): string {
    // The player's id is part of the key, so accounts that share a device have separate pauses.
    return `${GlobalData.data.Only64ID}leaderChangeCamp`;
  }
  private startTimer() {
    const changed = Number(storage.getItem(this.key) ?? 0);
    // With a change stored at second 1000, a pause of 60 and the time now 1020, 40 seconds are
    // left and the timer gets 40000 ms. With nothing stored, `changed` is 0 and the result is far
    // below zero, so no timer starts.
    const left = changed + GlobalID.getVal(GameValue.campPause) - serverSeconds();
    // Clears the display and the block first, since without a running timer nothing else would
    // reset what an earlier opening left.
    this.updateTime(0);
    if (left > 0) this.timer.StartRun(left * 1000);
  }
  private updateTime(ms: number) {
    const { cdTime, boxTime } = this.uiView!;
    // Rounded up, so that the last part of a second still blocks: 400 ms counts as 1 second, and
    // only 0 ms lifts the block.
    this.secondsLeft = Math.ceil(ms / 1000);
    cdTime.text = `${this.secondsLeft}`;
    boxTime.visible = this.secondsLeft > 0;
    for (const camp of CAMPS) {
      // The buttons are just dimmed. They still take taps, so that `toggle` can explain the wait.
      this.uiView![`checkBut${camp}`].alpha = this.secondsLeft > 0 ? 0.7 : 1;
    }
  }

  // ---- selection --------------------------------------------------------------------------------

  private choose(camp: number) {
    this.chosen = camp;
    // Goes through all four banners, so the one selected before shrinks back while the new one
    // grows.
    for (const side of CAMPS) {
      const isChosen = side === camp;
      const scale = isChosen ? SELECTED_SCALE : 1;
      this.uiView![`imgSelect${side}`].visible = isChosen;
      Tween.to(this.uiView![`imgBanner${side}`], { scaleX: scale, scaleY: scale }, RISE_MS);
    }
  }

  protected override taps(): Taps<'zhenyinqiehuan'> {
    return {
      btnUp: () => {
        this.TurnOff();
        GlobalRef.s_FormationMgr.Open(FIRST_LINE_UP);
      },
      checkBut1: () => this.toggle(1),
      checkBut2: () => this.toggle(2),
      checkBut3: () => this.toggle(3),
      checkBut4: () => this.toggle(4),
    };
  }
  /** Tapping the selected camp deselects it. */
  private toggle(camp: number) {
    // Shows the error text for code 2 of the same answer, without asking the server.
    if (this.secondsLeft > 0) TipMsg.StrErr(ANSWER, TOO_SOON);
    else this.choose(camp === this.chosen ? NONE : camp);
  }
}

function examplesOf(camp: (typeof CAMPS)[number]): EntityCard[] {
  const rows = CmnTable.GetLBList('cards_cp').filter(
    ({ fakecamp, star }) => fakecamp === CardCampType[`FakeCamp${camp}`] && star === EXAMPLE_STARS,
  );
  // `filter` has made a new array, so sorting in place does not reorder the table. A camp with
  // fewer than three matching heroes gives a shorter list.
  const best = rows.sort((a, b) => b.zizhi - a.zizhi).slice(0, EXAMPLES);
  return best.map(({ id }) => new EntityCard({ cardid: id }));
}
