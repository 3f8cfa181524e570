/**
 * One step of a tutorial. It looks for what it points at, shows it, and waits until the player has done it. What it says,
 * and where, stands in its row; the kinds of steps are in the table below.
 */

import {
  type Box,
  type Channel,
  click,
  type List,
  loader,
  mainTimer,
  type Node,
  Tab,
  type View,
} from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { isSeen } from '../isSeen';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { StageMgr } from '../StageMgr';
import { fetchAhead } from './fetchAhead';
import type { Guide, GuideRow } from './Guide';
import { GuideFinger } from './GuideFinger';
import { Highlight } from './Highlight';
import { LayGuideTalk } from './LayGuideTalk';
import { SmallQiPao } from './SmallQiPao';

/** Without its target a step offers to be skipped, and at last ends the tutorial. */
const SKIP_MS = 5000;
const GIVE_UP_MS = 60_000;
/**
 * When nothing has moved for so long the player is helped on: in the first hour, where he does as he likes; where he can't,
 * before a way to skip it comes that he would hit by chance; and later.
 */
const WAITING_MS = 10_000;
const LOOKING_MS = 4000;
const LED_MS = 3000;
/** A button that should have closed its panel by then has refused. */
const REFUSED_MS = 5000;
/** What lay over it for longer doesn't count. */
const LONGEST_LOOK = 1000;
/** A popup that is on its way comes within this time. */
const POPUP_MS = 2000;
/** This kind of target is never tapped by itself. */
const NOT_BY_ITSELF = 4;

const FIGHT_CONTROLS = 'zhandou3';

/** So long these shine before the evening falls around the hand: what was won is seen first. */
const SHINES_MS: Record<string, number> = {
  jiesuan2: 2400,
  jiesuan: 1800,
  shengji: 2000,
  shengxingchenggong: 2200,
};

/** Where quests are claimed, and how often a step looks whether one has been. */
const TRACKERS = ['task', 'taskInStreet'];
const CLAIM_MS = 100;

const TALK = 1;
const BUTTON = 2;
const LIST = 6;
const HOUSE = 8;
const WAIT = 9;
const BESIDE = 12;
const TAPPED = [BUTTON, LIST, HOUSE];

const isGrey = (node: Node) => !!(node as Box).disabled;

export class GuideSGYinDao {
  finished = false;
  /** It has its target and waits for the player. */
  WaitingOper = false;
  /** All taps go where the player wants. */
  isOpen = false;
  private since = Number.NaN;
  private shinesUntil = Number.NaN;
  private lookedAt = Number.NaN;
  private calm = 0;
  private hasFetched = false;
  private isCentred = false;
  private isTapped = false;
  private firstTap = Number.NaN;
  private target: Node | undefined;
  private voice: Channel | undefined;
  private highlight: Highlight | undefined;

  constructor(
    private readonly run: Guide,
    readonly ProgObj: GuideRow,
  ) {}

  get Force(): boolean {
    return !!this.ProgObj.forceGuide;
  }
  /** It says something that needs no target. */
  get speaksInBubble(): boolean {
    return this.WaitingOper && this.ProgObj.type === TALK && !!this.ProgObj.bbWords;
  }
  /** It should have its target by now: something else may lie over that, and must be tapped away. */
  get isLate(): boolean {
    return mainTimer.now - this.since >= SKIP_MS;
  }
  /** The panel with its target, if that is open. */
  get Root() {
    return MgrCmn.GetOpenedLay(this.ProgObj.uiName);
  }

  private readonly kinds: Record<number, () => void> = {
    [TALK]: this.speak,
    [BUTTON]: () => this.point(this.GetComp()),
    // Items and equipment have no target yet.
    3: () => {},
    4: () => {},
    5: this.select,
    [LIST]: () => this.point(this.cell(true)),
    [HOUSE]: this.pointAtHouse,
    [WAIT]: this.wait,
    10: this.talkOfSeveral,
    [BESIDE]: this.tapBeside,
  };

  CheckProc() {
    if (this.WaitingOper && (this.isOutlived || this.isPast)) return this.EndProg();
    if (this.WaitingOper && (this.isHidden || this.isSpent)) return this.withdraw();
    if (this.WaitingOper || this.finished) return;
    const { now } = mainTimer;
    if (Number.isNaN(this.since) || DrawHandler.getMe().isAwaited) this.since = now;
    if (this.isShining) return;
    const kind = this.kinds[this.ProgObj.type];
    if (kind) kind.call(this);
    else this.EndProg();
    if (this.ProgObj.type !== TALK) LayGuideTalk.getMe().TurnOff();
    if (this.WaitingOper || this.finished) return;
    if (this.isStuck()) return this.run.helpOn();
    if (this.isOpen) return;
    if (now - this.since >= GIVE_UP_MS) this.run.terminate();
    else if (this.isLate) GlobalRef.s_YinDao.ShowSkip();
  }

  /** While somebody fights, or a panel is loading, there is something to wait for. */
  private isStuck(): boolean {
    const { now } = mainTimer;
    const { isBeginnerGuide, last } = this.run;
    const isComing = DrawHandler.getMe().isAwaited || loader.isBusy;
    if (isComing || !last || GlobalRef.s_HandleFight.CurFightLay) this.calm = 0;
    else this.calm += Math.min(now - this.lookedAt || 0, LONGEST_LOOK);
    this.lookedAt = now;
    const longest = this.isOpen ? WAITING_MS : LOOKING_MS;
    return this.calm >= (isBeginnerGuide ? longest : LED_MS);
  }

  /** It pointed at a control of a fight that has ended meanwhile: what was won isn't kept in the dark for it. */
  private get isOutlived(): boolean {
    return this.ProgObj.uiName === FIGHT_CONTROLS && StageMgr.GetMe().showsFightResult;
  }

  /** Something is celebrated over its panel; one that has just closed ends the step instead. */
  private get isHidden(): boolean {
    return !this.isTapped && !!this.Root && this.run.isOvertaken;
  }
  /** Its target has turned grey or was hidden before anybody has tapped it. */
  private get isSpent(): boolean {
    const { target } = this;
    if (this.isTapped || this.ProgObj.close2Next || !target?.displayed) return false;
    return isGrey(target) || !isSeen(target);
  }
  /** The popup that any tap closes was closed before it said so. */
  private get isPast(): boolean {
    return this.ProgObj.type === BESIDE && !this.target?.displayed;
  }
  /** It points anew afterwards. */
  private withdraw() {
    this.clear();
    this.finished = false;
    this.since = Number.NaN;
  }

  /** Its panel has only just opened, and is to be seen by itself. */
  private get isShining(): boolean {
    const { type, uiName } = this.ProgObj;
    const ms = SHINES_MS[uiName];
    if (!ms || type === WAIT || !this.Root) return false;
    if (Number.isNaN(this.shinesUntil)) {
      this.shinesUntil = mainTimer.now + ms;
      mainTimer.once(ms, this, () => GlobalRef.s_YinDao.RpcTo('DoGuideCheck'));
    }
    return mainTimer.now < this.shinesUntil;
  }

  /** The player has seen enough of it. */
  hurry() {
    if (mainTimer.now >= this.shinesUntil) return;
    this.shinesUntil = mainTimer.now;
    GlobalRef.s_YinDao.RpcTo('DoGuideCheck');
  }

  // ---- what it points at -----------------------------------------------------------------------------------

  /** What it wants to be tapped can be. */
  get canPoint(): boolean {
    return TAPPED.includes(this.ProgObj.type) && !!this.GetComp();
  }
  /** What is grey can't be tapped: such as a button that strengthens what nobody wears. */
  private GetComp(): Node | undefined {
    const target = this.partOf(this.ProgObj.compName);
    return target && isSeen(target) && !isGrey(target) ? target : undefined;
  }
  private partOf(name: string): Node | undefined {
    return (this.Root as unknown as Record<string, Node> | undefined)?.[name];
  }
  private cell(withChild = false): Node | undefined {
    const { selectIndex, cellItem } = this.ProgObj;
    const from = this.GetComp() as List | Tab | undefined;
    const at = selectIndex || 0;
    const cell = from instanceof Tab ? from.items[at] : from?.getCell(at);
    return (withChild && cellItem && cell?.getChildByName(cellItem)) || cell || undefined;
  }

  private pointAtHouse() {
    const house = this.GetComp();
    if (house && !this.isCentred) GlobalRef.s_HDEntry.ChkTween2(house);
    this.isCentred ||= !!house;
    this.point(house);
  }

  /** The target's next tap ends the step. */
  private point(target: Node | undefined, mayLeave = false) {
    if (!target) return;
    this.show(target);
    target.on('click', this, this.EndClick);
    if (!mayLeave) target.on('undisplay', this, this.targetLeft);
    const { toNextCD, guideType } = this.ProgObj;
    if (toNextCD && !this.Force && guideType !== NOT_BY_ITSELF) {
      mainTimer.once(toNextCD, this, this.tapForHim);
    }
  }

  private show(target: Node) {
    const { offX, offY } = this.ProgObj;
    this.target = target;
    this.begin();
    GlobalRef.s_YinDao.light(target, this.Force);
    GuideFinger.getMe().HiLightTar(target, offX || 0, offY || 0);
    this.say(target);
  }
  private say(target?: Node) {
    const { bbWords, qipaox, qipaoy, speakerID } = this.ProgObj;
    if (!bbWords) return;
    SmallQiPao.getMe().ShowTip(bbWords, qipaox || 0, qipaoy || 0, target, speakerID);
  }

  /** The player is asked. */
  private begin() {
    const { sound, showSkipT } = this.ProgObj;
    this.WaitingOper = true;
    if (sound) this.voice = GlobalRef.s_Sound.PlayEffVoice(sound, true);
    const manager = GlobalRef.s_YinDao;
    if (showSkipT) mainTimer.once(showSkipT, this, manager.ShowSkip.bind(manager));
  }

  /** A tap beside a forced target counts for it. */
  tapForHim() {
    if (this.target && !this.isTapped) click(this.target);
  }

  /**
   * The step ends when the panel has done what the tap means. A button that closes its panel may have to be tapped again,
   * such as when cards are still falling: there the panel's end is the step's, unless it won't close.
   */
  private EndClick() {
    const { close2Next, uiName } = this.ProgObj;
    if (close2Next) {
      if (Number.isNaN(this.firstTap)) this.firstTap = mainTimer.now;
      else if (mainTimer.now - this.firstTap >= REFUSED_MS) this.EndProg();
      return;
    }
    const { s_MainTask: quests } = GlobalRef;
    if (TRACKERS.includes(uiName) && quests.isComplete) {
      mainTimer.loop(CLAIM_MS, this, this.checkClaim, [quests.CurrTask!.taskid]);
      return;
    }
    this.isTapped = true;
    mainTimer.onceFrame(this, this.EndProg);
  }

  /** A quest's reward may get lost with the line: the hand stays until it is there, and while the next is due as well. */
  private checkClaim(quest: number) {
    const { CurrTask, isComplete } = GlobalRef.s_MainTask;
    if (CurrTask?.taskid === quest) return;
    mainTimer.clear(this, this.checkClaim);
    if (!isComplete) this.EndProg();
  }

  /** The panel was closed, perhaps by the very tap that was asked for. */
  private targetLeft() {
    mainTimer.onceFrame(this, this.lostTarget);
  }
  private lostTarget() {
    if (this.isTapped) return;
    const { close2Next } = this.ProgObj;
    // In the first hour nobody is left alone because he has gone elsewhere.
    const comesBack = this.run.isOvertaken || this.run.isBeginnerGuide;
    if (!close2Next && comesBack) return this.withdraw();
    this.EndProg();
    if (!close2Next) this.run.terminate();
  }

  // ---- other kinds -------------------------------------------------------------------------------------------

  private speak() {
    const { bbWords, toNextCD } = this.ProgObj;
    this.begin();
    if (bbWords) this.say();
    else {
      StageMgr.GetMe().closeWindows();
      LayGuideTalk.getMe().speak(this.ProgObj);
    }
    if (!this.Force && toNextCD) mainTimer.once(toNextCD, this, this.EndProg);
  }
  /** The player has read it. */
  CloseByClick() {
    if (this.ProgObj.type === TALK && !this.finished) this.EndProg();
    else this.endHighlight();
  }

  private select() {
    const list = this.GetComp() as List | undefined;
    const cell = this.cell();
    if (!list || !cell) return;
    if (list.selectedIndex === this.ProgObj.selectIndex) return this.EndProg();
    this.show(cell);
    list.on('change', this, this.selected, [list]);
    list.on('undisplay', this, this.targetLeft);
    this.target = list;
    const { toNextCD } = this.ProgObj;
    if (toNextCD && !this.Force) mainTimer.once(toNextCD, this, this.selectForHim, [list]);
  }
  private selected(list: List) {
    if (list.selectedIndex === this.ProgObj.selectIndex) this.EndProg();
  }
  private selectForHim(list: List) {
    list.selectedIndex = this.ProgObj.selectIndex;
  }

  /** Until a panel opens, such as the result of a fight, the player does as he likes. */
  private wait() {
    this.isOpen = !this.Root;
    if (!this.hasFetched && DrawHandler.getMe().isComplete) {
      this.hasFetched = true;
      fetchAhead(this.ProgObj);
    }
    if (!this.isOpen) this.EndProg();
  }

  /** Speaks of several controls, which stay bright. */
  private talkOfSeveral() {
    const { Root: panel, ProgObj: row } = this;
    if (!panel?.displayed) return;
    const controls = row.compName.split('_').flatMap((name) => this.partOf(name) ?? []);
    if (!controls.length) return;
    this.highlight = new Highlight(controls);
    this.highlight.cover.on('click', this, this.endHighlight);
    panel.on('undisplay', this, this.endHighlight);
    this.target = panel;
    this.begin();
    this.say(controls[0]);
    if (row.toNextCD && !this.Force) mainTimer.once(row.toNextCD, this, this.endHighlight);
  }
  private endHighlight() {
    if (this.highlight && !this.finished) this.EndProg();
  }

  /** A popup that any tap closes; one that didn't come is no reason to wait. */
  private tapBeside() {
    const { Root: popup } = this;
    if (this.ProgObj.uiName && !popup) {
      if (mainTimer.now - this.since >= POPUP_MS) this.EndProg();
      return;
    }
    const tip = StageMgr.GetMe().getLayShield();
    if (popup) {
      this.point(popup, true);
      popup.on('click', this, this.closePopup, [popup]);
    } else if (isSeen(tip)) this.point(tip, true);
  }
  private closePopup(popup: View) {
    StageMgr.GetMe().GetLayCfg(popup)?.cmder?.TurnOff();
  }

  // ---- the end -----------------------------------------------------------------------------------------------

  private EndProg() {
    const { gameAct, guideID } = this.ProgObj;
    this.clear();
    if (gameAct) GameAction.doAction(gameAct);
    GlobalRef.s_YinDao.stepDone(guideID);
  }

  /** There is nothing left to do in it. */
  pass() {
    this.EndProg();
  }

  /** The tutorial ends here. */
  abandon() {
    if (this.finished) return;
    this.clear();
    if (this.ProgObj.gameAct) GameAction.doAction(this.ProgObj.gameAct);
  }

  clear() {
    this.finished = true;
    this.WaitingOper = false;
    mainTimer.clearAll(this);
    this.target?.offAll(this);
    this.highlight?.end();
    this.voice?.stop();
    GuideFinger.getMe().hide();
    SmallQiPao.getMe().DoClose();
    LayGuideTalk.getMe().TurnOff();
    GlobalRef.s_YinDao.dark();
  }
}
