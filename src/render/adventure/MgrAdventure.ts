/**
 * 神秘探险: the player rolls dice on a ring of cells, and the card in its middle shows what waits
 * there. Below hang the lantern that walks along, and the rewards for its laps.
 */

import { handler, mainTimer, type Node } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { SrvSaveDefine } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import {
  AdventureAsk,
  AdventureCell,
  GATE_GIFT,
  LAPS,
  LEAVES,
  lapsToClaim,
  outcomesOf,
  ring,
  TEN,
} from '#logic/entity/adventure';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbFAOperateRet, pbFASync } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { free } from '../free';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { AdventureReport } from './AdventureReport';
import { AdventureShop } from './AdventureShop';
import { Laps } from './Laps';
import { Walk } from './Walk';

const RULES = 262006;
const GREETINGS = ['掷吧，我给你照着。', '慢慢走，路跑不了。', '又来啦？路也刚回来。'];
/** Descriptions of the cells, by kind. */
const CELLS = [
  '大门：走过一次，算一圈',
  '拾遗：雾里漂来的，捡到归你',
  '闲聊：有人想跟你说句话',
  '岔路：两条路，挑一条走',
  '拦路：有人挡着，打赢再过',
  '墙先生：一堵会走路的墙，不好打',
  '货摊：云瑶扫来的东西，便宜卖',
];

/**
 * `drawAnswers` marks the answers to these kinds as free, since a hasty tap can't pick the wrong
 * one.
 */
const NOTHING_TO_CHOOSE: readonly number[] = [AdventureCell.find, AdventureCell.talk];

/** Height of the player's figure. */
const TALL = 104;
/** Widths of one, two or three answers. */
const WIDTHS = [260, 188, 128];
const GAP = 8;

/**
 * The server decides every move. A roll sends a request and starts the figure; the next `sync`
 * with a new place gives it its goal, and `arrived` then draws the card. Without a roll in
 * progress, `sync` draws at once. `state` is replaced as a whole by each sync and isn't changed
 * here, so all drawing can be repeated at any time.
 */
export class MgrAdventure extends MgrCmn<Views['adventure']> {
  override readonly opensWith = FunctionID.FID_SMTX;

  /**
   * Stands in until the first sync: the figure is at the gate, with no event and no dice.
   */
  private state: pbFASync = {
    dice: 0,
    place: 0,
    laps: 0,
    claimed: [],
    lantern: 1,
    event: 0,
    outcome: 0,
    goods: [],
  };
  /**
   * Created with the window in `InitLay`. Code that can run before the first opening has to use
   * `?.`.
   */
  private walk: Walk | undefined;
  private laps: Laps | undefined;
  private readonly requestLock = new RequestLock();
  /** Chooses what 灯童 says during a visit. */
  private luck = 0;

  constructor() {
    super(view('adventure'));
  }

  protected override takes(): Takes {
    return {
      '28.85': this.answered,
      '28.86': this.sync,
      GoResetLogin: () => this.walk?.stop(),
    };
  }

  private sync(state: pbFASync) {
    // Compared before `state` is replaced, or the old place would be lost.
    const hasMoved = state.place !== this.state.place;
    this.state = state;
    // Comes before the check for an open window, because the red dot is needed while it is closed
    // too.
    RedDotBinder.STip(this, RedEm.RedEm_GXMJ, state.dice > 0 || lapsToClaim(state).length > 0);
    if (!this.isOpen) return;
    if (this.walk!.isBusy) {
      // A sync that doesn't move the figure draws nothing during a roll; its state is kept, and
      // `arrived` draws it.
      if (!hasMoved) return;
      // Loads while the figure is on its way.
      this.showPicture();
      this.walk!.goTo(state.place);
      return;
    }
    this.draw();
    const shop = AdventureShop.getMe();
    if (shop.isOpen) shop.checkShowGoods(state);
  }

  // ---- open and close ---------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    this.walk = new Walk(lay, this.passed.bind(this), this.arrived.bind(this));
    this.laps = new Laps(lay, () => this.state);
    onPick(lay.listLaps, handler(this, this.claim));
    for (const [at, kind] of ring.entries()) {
      lay[`cell${at}` as 'cell0'].on('click', this, this.nameCell, [kind]);
    }
    lay.on('click', this.walk, this.walk.hurry);
  }
  override Opened() {
    FeatureUtils.standMe(this.uiView!.boxMe, TALL);
    // Drawn once per visit, so the greeting doesn't change with each redraw.
    this.luck = Math.random();
    this.draw();
    // Also the daily reminder to visit.
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.GXMH_DOT, GlobalData.data.SvrOpenDay);
    GlobalRef.s_HDEntry.chkGXMJDot(true);
  }
  override Closed() {
    mainTimer.clear(this, this.checkAnswer);
    // A figure still on its way could otherwise arrive later and open the stall after the window
    // was closed.
    this.walk!.stop();
  }

  private get greeting(): string {
    const { dice, laps } = this.state;
    if (!dice) return '骰子睡了，明天再叫它。';
    if (laps >= LAPS) return '它有名字了，我给它挂高一点。';
    // The luck is below 1, so the index stays in range: 0.7 of three greetings gives 2.1, hence
    // index 2, the last one.
    return GREETINGS[Math.floor(this.luck * GREETINGS.length)]!;
  }

  private nameCell(kind: number) {
    // During a roll, taps only hurry the figure.
    if (!this.walk!.isBusy) TipMsg.message(CELLS[kind]!);
  }

  // ---- requests ---------------------------------------------------------------------------------

  /** Returns false while another request is pending. */
  private ask(opttype: number, param1 = 0): boolean {
    // The order matters: `acquire` takes the lock, so it must not run when a busy figure already
    // rules the request out.
    if (this.walk!.isBusy || !this.requestLock.acquire()) return false;
    this.send2svr('28.84', { opttype, param1 });
    return true;
  }
  private answered({ errcode, stops, items }: pbFAOperateRet) {
    mainTimer.clear(this, this.checkAnswer);
    TipMsg.StrErr('28.85', errcode);
    // After an error no move follows, so the figure is stopped and the card, hidden by `roll`, is
    // shown again.
    if (errcode) this.takeBack();
    if (stops.length) AdventureReport.getMe().open({ stops, items });
  }

  // ---- rolling ----------------------------------------------------------------------------------

  private roll() {
    if (!this.ask(AdventureAsk.roll)) return;
    this.walk!.roll();
    this.uiView!.boxCard.visible = false;
    // Checked every frame until the answer arrives, the lock is released or the window closes.
    mainTimer.loopFrame(1, this, this.checkAnswer);
  }
  /** If the request was lost, the player can roll again. */
  private checkAnswer() {
    if (this.requestLock.isLocked) return;
    mainTimer.clear(this, this.checkAnswer);
    // A figure that already has its goal is left alone, since `arrived` draws at the end of its
    // way.
    if (this.walk!.isWaiting) this.takeBack();
  }
  private takeBack() {
    this.walk?.stop();
    this.draw();
  }
  /**
   * Cell 0 is the gate, so passing it completes a lap.
   */
  private passed(at: number) {
    if (at === 0) this.laps!.remember();
  }
  /**
   * The stall opens here and not in `sync`, so that the figure reaches it first.
   */
  private arrived() {
    this.draw();
    if (this.kind === AdventureCell.stall) AdventureShop.getMe().checkShowGoods(this.state);
  }

  // ---- the card in the middle -------------------------------------------------------------------

  private get event() {
    return GetLB('adventureevent_cp').find(this.state.event);
  }
  private get kind(): number {
    return this.event?.kind ?? AdventureCell.gate;
  }

  /**
   * Also reached through `takeBack` when an answer comes after closing, hence the check.
   */
  private draw() {
    if (!this.isOpen) return;
    const { state, event } = this;
    const lay = this.uiView!;
    this.walk!.stand(state.place);
    lay.labDice.text = `${state.dice}`;
    lay.labHost.text = this.greeting;
    lay.boxCard.visible = true;
    this.showPicture();
    // Without an event the title is the lap being walked: after 2 complete laps it names the
    // third.
    lay.labEvent.text = event?.event ?? `第${state.laps + 1}圈`;
    const outcome = GetLB('adventureanswer_cp').find(state.outcome);
    lay.labWords.text = outcome?.words || event?.desc || this.laps!.memory;
    // At the very start the player is at the gate too, but has not earned its gift yet.
    const isAtGate = !event && state.laps > 0;
    const [got] = thingsOf(outcome?.rwd ?? (isAtGate ? GATE_GIFT : ''));
    lay.thingGot.visible = !!got;
    lay.thingGot.dataSource = got ?? null;
    this.drawAnswers();
    this.laps!.draw();
  }

  private showPicture() {
    this.uiView!.imgEvent.skin = `ui/adventure/${this.event?.img ?? 'gate'}.jpg`;
  }

  private drawAnswers() {
    const { event, outcome, dice } = this.state;
    const { boxAnswers, boxRoll, btnRoll, btnTen, dotRoll } = this.uiView!;
    // An event without an outcome still needs an answer. Until then the answers replace the roll
    // buttons.
    const isWaiting = event > 0 && !outcome;
    boxAnswers.visible = isWaiting;
    // Choices appear where the player has tapped to hurry the figure, and should be read first.
    boxAnswers.isFree = NOTHING_TO_CHOOSE.includes(this.kind);
    boxRoll.visible = !isWaiting;
    btnRoll.label = dice ? '掷骰子' : '今天掷完了';
    btnRoll.disabled = !dice;
    dotRoll.visible = dice > 0;
    btnTen.visible = dice >= TEN;
    spread(btnTen.visible ? [btnRoll, btnTen] : [btnRoll]);
    const labels = this.answers;
    for (const [at, button] of this.answerButtons.entries()) {
      button.visible = at < labels.length;
      button.label = labels[at] ?? '';
    }
    spread(this.answerButtons.slice(0, labels.length));
  }
  private get answerButtons() {
    const { btnAnswer0, btnAnswer1, btnAnswer2 } = this.uiView!;
    return [btnAnswer0, btnAnswer1, btnAnswer2];
  }
  /** Several outcomes can belong to the same answer. */
  private get answers(): string[] {
    // A set keeps the order of first appearance, and `answer` sends that position. Outcomes
    // labelled A, A, B give two buttons, and B is sent as 2.
    return [...new Set(outcomesOf(this.state.event).map(({ label }) => label))];
  }

  private answer(at: number) {
    // The player may have left the fight that this event has led to.
    if (GlobalRef.s_RoadField.OpenByFighting()) return;
    // Answers count from 1 for the server. At a stall the first button only opens the goods, and
    // any other one leaves.
    if (this.kind !== AdventureCell.stall) this.ask(AdventureAsk.deal, at + 1);
    else if (at) this.ask(AdventureAsk.deal, LEAVES);
    else AdventureShop.getMe().checkShowGoods(this.state);
  }

  private claim(at: number) {
    // Laps that share the last place are claimed one per tap, the first one found going first.
    const lap = this.laps!.toClaimAt(at);
    if (lap) this.ask(AdventureAsk.claim, lap);
  }

  protected override taps(): Taps<'adventure'> {
    return {
      ...free({ btnRoll: this.roll }),
      // Unlike `roll`, this doesn't start the figure: the sync puts it at its new place directly,
      // and the report tells of the stops between.
      btnTen: () => this.ask(AdventureAsk.rollTen),
      btnAnswer0: () => this.answer(0),
      btnAnswer1: () => this.answer(1),
      btnAnswer2: () => this.answer(2),
      btnRules: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}

/** Puts buttons side by side in the middle of their box. */
function spread(buttons: readonly Node[]) {
  // The width depends on the number of buttons; for an empty list it is 0 and nothing is placed.
  const width = WIDTHS[buttons.length - 1] ?? 0;
  // The last button has no gap after it. Two buttons take 2 * (188 + 8) - 8 = 384 px, so in a box
  // of 600 they start at 108 and 304.
  const all = buttons.length * (width + GAP) - GAP;
  for (const [at, button] of buttons.entries()) {
    button.width = width;
    button.x = (button.parent!.width - all) / 2 + at * (width + GAP);
  }
}
