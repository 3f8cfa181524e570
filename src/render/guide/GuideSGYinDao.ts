/**
 * One step of a tutorial. It has an aim and a target, and looks ten times a second: is the aim reached, in whichever way, and
 * is the target there? So nobody has to tell it that a tap was refused, that a window came in between or that the line was
 * lost. What it wants, says and points at stands in its row; the kinds of steps are in the table below.
 */

import { type Box, type Channel, click, List, loader, mainTimer, type Node, Tab } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { isSeen } from '../isSeen';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { isConnected } from '../Patience';
import { StageMgr } from '../StageMgr';
import { fetchAhead } from './fetchAhead';
import type { Guide, GuideRow } from './Guide';
import { GuideFinger } from './GuideFinger';
import { Highlight } from './Highlight';
import { LayGuideTalk } from './LayGuideTalk';
import { isNeedless } from './lessons';
import { SmallQiPao } from './SmallQiPao';

/** So often it looks. */
export const LOOK_MS = 100;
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
/** A popup that is on its way comes within this time. */
const POPUP_MS = 2000;
/** This kind of target is never tapped by itself. */
const NOT_BY_ITSELF = 4;

/** So long these shine before the evening falls around the hand: what was won is seen first. */
const SHINES_MS: Record<string, number> = {
  jiesuan2: 2400,
  jiesuan: 1800,
  shengji: 2000,
  shengxingchenggong: 2200,
};

/** Where quests are claimed. */
const TRACKERS = ['task', 'taskInStreet'];

const TALK = 1;
const BUTTON = 2;
const ITEM = 3;
const EQUIPMENT = 4;
const SELECT = 5;
const LIST = 6;
const HOUSE = 8;
const WAIT = 9;
const SEVERAL = 10;
const BESIDE = 12;

const isGrey = (node: Node) => !!(node as Box).disabled;

export class GuideSGYinDao {
  /** It has its target, or says something, and waits for the player. */
  WaitingOper = false;
  private target: Node | undefined;
  private voice: Channel | undefined;
  private highlight: Highlight | undefined;
  /** The target was tapped, and what comes of it is awaited. */
  isTapped = false;
  /** Nothing came of the last tap. */
  private wasInVain = false;
  /** For how long its panel is open, its target is missing, and nothing has moved, in ms. */
  private shone = 0;
  private missed = 0;
  private calm = 0;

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
  /** All taps go where the player wants: he waits for a panel, such as the result of a fight. */
  get isOpen(): boolean {
    return this.ProgObj.type === WAIT;
  }
  /** It is about to show its target: he shouldn't lose his way meanwhile, but not for long. */
  get isLooking(): boolean {
    const isSoon = !this.WaitingOper && !this.isOpen && this.missed < SKIP_MS;
    return isSoon && !this.run.isOvertaken;
  }
  /** The panel with its target, if that is open. */
  get Root() {
    return MgrCmn.GetOpenedLay(this.ProgObj.uiName);
  }

  /** What each kind points at, if that is there and can be tapped. */
  private readonly targets: Record<number, () => Node | undefined> = {
    [BUTTON]: this.GetComp,
    // Items and equipment have no target yet.
    [ITEM]: () => undefined,
    [EQUIPMENT]: () => undefined,
    [SELECT]: this.cell,
    [LIST]: this.partOfCell,
    [HOUSE]: this.GetComp,
    [WAIT]: () => undefined,
    [BESIDE]: () => this.popup,
  };

  CheckProc() {
    const { type } = this.ProgObj;
    if (this.isReached) return this.EndProg();
    if (type === TALK || type === SEVERAL) this.talk();
    else if (this.targets[type])
      this.point(this.isTargetDue ? this.targets[type].call(this) : undefined);
    else return this.EndProg();
    this.waitForIt();
  }

  // ---- its aim -----------------------------------------------------------------------------------------------

  /** What it wants is there, whoever has done it. */
  private get isReached(): boolean {
    const { type, uiName, compName, selectIndex, close2Next, wantedPage, wantedQuest } =
      this.ProgObj;
    if (type === WAIT) return !!this.Root;
    if (type === SELECT) return this.list?.selectedIndex === selectIndex;
    if (type === SEVERAL) return this.WaitingOper && !this.Root;
    if (type === BESIDE) return !this.popup && (!!this.shone || this.missed >= POPUP_MS);
    if (!this.isTapped && isNeedless(compName)) return true;
    if (wantedPage && MgrCmn.GetOpenedLay(wantedPage)) return true;
    if (wantedQuest && GlobalRef.s_MainTask.isDone(wantedQuest)) return true;
    if (wantedPage || wantedQuest) return false;
    // Also while the next reward is due as well.
    if (TRACKERS.includes(uiName)) return !GlobalRef.s_MainTask.isComplete;
    return close2Next ? !this.Root : this.isTapped;
  }

  /** Nothing else is to be seen first, and no tap has yet to be answered. */
  private get isTargetDue(): boolean {
    const { uiName, close2Next } = this.ProgObj;
    if (this.run.isOvertaken) return false;
    if (this.Root) this.shone += LOOK_MS;
    const isShining = this.shone < (SHINES_MS[uiName] ?? 0);
    // Some have to be tapped twice, such as while cards are still falling.
    const isAsked = this.isTapped && !close2Next && !TRACKERS.includes(uiName);
    return !isShining && !isAsked;
  }
  /** The player has seen enough of what shines; what hasn't come yet he hasn't seen. */
  hurry() {
    if (this.Root) this.shone = Infinity;
    GlobalRef.s_YinDao.RpcTo('DoGuideCheck');
  }

  /** When nothing comes it is shown once more; then the player is helped on, if need be to the way out. */
  private waitForIt() {
    const { run, missed } = this;
    const isWaitedFor = this.WaitingOper && !this.isTapped;
    if (isWaitedFor || run.isOvertaken) return;
    const { isAwaited } = DrawHandler.getMe();
    // A beginner who fights instead of following the hand would otherwise never be helped on between two fights.
    const isFightWanted = this.isOpen || !run.isBeginnerGuide;
    const isFighting =
      isFightWanted && GlobalRef.s_HandleFight.CurFightLay && !StageMgr.GetMe().showsFightResult;
    this.missed = isAwaited ? 0 : missed + LOOK_MS;
    const isComing = isAwaited || loader.isBusy || isFighting || !isConnected();
    this.calm = isComing ? 0 : this.calm + LOOK_MS;
    const longest = this.isOpen ? WAITING_MS : LOOKING_MS;
    const isStuck = this.calm >= (run.isBeginnerGuide ? longest : LED_MS);
    if (isStuck && (this.isTapped || !run.isAtStart)) this.helpOn();
    else if (this.isOpen) fetchAhead(this.ProgObj);
    else if (missed >= GIVE_UP_MS) run.terminate();
    else if (missed >= SKIP_MS) GlobalRef.s_YinDao.ShowSkip();
  }
  private helpOn() {
    if (!this.isTapped || this.wasInVain) return this.run.helpOn();
    this.wasInVain = true;
    this.isTapped = false;
    this.calm = 0;
  }

  // ---- what it points at -------------------------------------------------------------------------------------

  /** What is grey can't be tapped: such as a button that strengthens what nobody wears. */
  GetComp(): Node | undefined {
    const target = this.partOf(this.ProgObj.compName);
    return target && isSeen(target) && !isGrey(target) ? target : undefined;
  }
  private partOf(name: string): Node | undefined {
    return (this.Root as unknown as Record<string, Node> | undefined)?.[name];
  }
  private get list(): List | undefined {
    const list = this.GetComp();
    return list instanceof List ? list : undefined;
  }
  private cell(): Node | undefined {
    const from = this.GetComp() as List | Tab | undefined;
    const at = this.ProgObj.selectIndex || 0;
    const cell = from instanceof Tab ? from.items[at] : from?.getCell(at);
    // One that was emptied stays for the next entry.
    return cell && isSeen(cell) ? cell : undefined;
  }
  private partOfCell(): Node | undefined {
    const { cellItem } = this.ProgObj;
    const cell = this.cell();
    return (cellItem && cell?.getChildByName(cellItem)) || cell;
  }
  /** What any tap closes. */
  private get popup(): Node | undefined {
    if (this.ProgObj.uiName) return this.Root;
    const tip = StageMgr.GetMe().getLayShield();
    return isSeen(tip) ? tip : undefined;
  }

  /** Shows the player what to tap; nothing, while that is missing. */
  private point(target: Node | undefined) {
    if (target === this.target) return;
    this.clear();
    if (!target) return;
    const { type, offX, offY, toNextCD, guideType } = this.ProgObj;
    this.target = target;
    this.missed = 0;
    this.begin();
    if (type === HOUSE) GlobalRef.s_HDEntry.ChkTween2(target);
    GlobalRef.s_YinDao.light(target, this.Force);
    GuideFinger.getMe().HiLightTar(target, offX || 0, offY || 0);
    this.say(target);
    target.on('click', this, this.tapped);
    const tapsItself = toNextCD && !this.Force && guideType !== NOT_BY_ITSELF;
    if (tapsItself) mainTimer.once(toNextCD, this, this.tapForHim);
  }
  private tapped() {
    if (!this.isTapped) this.calm = 0;
    this.isTapped = true;
    const popup = this.ProgObj.type === BESIDE && this.Root;
    if (popup) StageMgr.GetMe().GetLayCfg(popup)?.cmder?.TurnOff();
    GlobalRef.s_YinDao.RpcTo('DoGuideCheck');
  }
  /** A tap beside a forced target counts for it. */
  tapForHim() {
    const { type, selectIndex } = this.ProgObj;
    if (type === SELECT) this.list!.selectedIndex = selectIndex;
    else if (this.target && isSeen(this.target)) click(this.target);
  }

  // ---- what it says ------------------------------------------------------------------------------------------

  /** The player is asked. */
  private begin() {
    const { sound, showSkipT } = this.ProgObj;
    this.WaitingOper = true;
    if (sound) this.voice = GlobalRef.s_Sound.PlayEffVoice(sound, true);
    const manager = GlobalRef.s_YinDao;
    if (showSkipT) mainTimer.once(showSkipT, this, manager.ShowSkip.bind(manager));
  }
  private say(target?: Node) {
    const { bbWords, qipaox, qipaoy, speakerID } = this.ProgObj;
    if (!bbWords) return;
    SmallQiPao.getMe().ShowTip(bbWords, qipaox || 0, qipaoy || 0, target, speakerID);
  }

  /** Until the player has read it. Of several controls of which it speaks all stay bright. */
  private talk() {
    const { type, compName, bbWords, toNextCD } = this.ProgObj;
    if (this.WaitingOper) return;
    const controls = compName.split('_').flatMap((name) => this.partOf(name) ?? []);
    if (type === SEVERAL && !controls.length) return;
    this.begin();
    if (type === SEVERAL) {
      this.highlight = new Highlight(controls);
      this.highlight.cover.on('click', this, this.EndProg);
    }
    if (bbWords || this.highlight) this.say(controls[0]);
    else {
      StageMgr.GetMe().closeWindows();
      LayGuideTalk.getMe().speak(this.ProgObj);
    }
    if (!this.Force && toNextCD) mainTimer.once(toNextCD, this, this.EndProg);
  }
  /** The player has read it. */
  CloseByClick() {
    const { type } = this.ProgObj;
    if (type === TALK || this.highlight) this.EndProg();
  }

  // ---- the end -----------------------------------------------------------------------------------------------

  EndProg() {
    this.abandon();
    this.run.goOn();
  }
  /** The tutorial ends here. */
  abandon() {
    const { gameAct } = this.ProgObj;
    this.clear();
    if (gameAct) GameAction.doAction(gameAct);
  }

  /** Takes away what it shows. */
  clear() {
    this.WaitingOper = false;
    mainTimer.clearAll(this);
    this.target?.offAll(this);
    this.target = undefined;
    this.highlight?.end();
    this.highlight = undefined;
    this.voice?.stop();
    GuideFinger.getMe().hide();
    SmallQiPao.getMe().DoClose();
    LayGuideTalk.getMe().TurnOff();
    GlobalRef.s_YinDao.dark();
  }
}
