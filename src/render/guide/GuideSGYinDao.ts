/**
 * A single tutorial step. It polls ten times a second whether its goal is reached, by whatever
 * means, and whether its target is available. This makes it robust against refused taps, unexpected
 * windows and lost connections. Texts, target and goal are in its row; the types of steps are in
 * the table below.
 */

import { type Box, type Channel, click, List, loader, mainTimer, type Node, Tab } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { GetLB } from '#logic/tables/CmnTable';
import { isSeen } from '../isSeen';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { isConnected } from '../RequestLock';
import { StageMgr } from '../StageMgr';
import { fetchAhead } from './fetchAhead';
import type { Guide, GuideRow } from './Guide';
import { GuideFinger } from './GuideFinger';
import { Highlight } from './Highlight';
import { LayGuideTalk } from './LayGuideTalk';
import { isNeedless, pupilOf } from './lessons';
import { SmallQiPao } from './SmallQiPao';

/** Polling interval. */
export const POLL_MS = 100;
/** Time without a target after which a step can be skipped, and after which the tutorial ends. */
const SKIP_MS = 5000;
const TIMEOUT_MS = 60_000;
/**
 * Time without progress after which the player gets help: in the beginners' tutorial, during forced
 * steps (before the skip button appears where he taps), and in feature tutorials.
 */
const WAITING_MS = 10_000;
const LOOKING_MS = 4000;
const LED_MS = 3000;
/** Time in which an expected popup appears. */
const POPUP_MS = 2000;
/** Type of targets that are never tapped automatically. */
const NOT_BY_ITSELF = 4;

/**
 * Time in ms for which these panels are shown before the screen darkens around the hand, so that
 * rewards are seen first.
 */
const SHINES_MS: Record<string, number> = {
  jiesuan2: 2400,
  jiesuan: 1800,
  shengji: 2000,
  shengxingchenggong: 2200,
};

/** Panels where quest rewards are claimed. */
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

/** Summons may have brought other heroes than the one who would speak. */
const hasJoined = (template: string): boolean =>
  CardUtils.getCardsBySign(GetLB('cards_cp').find(Number(template))?.sign ?? 0).length > 0;

const isGrey = (node: Node) => !!(node as Box).disabled;

export class GuideSGYinDao {
  /** Whether the step has a target or text and waits for the player. */
  WaitingOper = false;
  private target: Node | undefined;
  private voice: Channel | undefined;
  private highlight: Highlight | undefined;
  /** Whether the target was tapped and the result is pending. */
  isTapped = false;
  /** Whether the last tap had no effect. */
  private hadNoEffect = false;
  /**
   * Time in ms since the panel opened, since the target went missing, and since the last change.
   */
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
  /** Whether the step shows a text without a target. */
  get speaksInBubble(): boolean {
    return this.WaitingOper && this.ProgObj.type === TALK && !!this.ProgObj.bbWords;
  }
  /**
   * Whether the player can tap anything, because the step waits for a panel such as the result of a
   * fight.
   */
  get isOpen(): boolean {
    return this.ProgObj.type === WAIT;
  }
  /** Whether the target is about to appear. Other taps are blocked meanwhile, but not for long. */
  get isLooking(): boolean {
    const isSoon = !this.WaitingOper && !this.isOpen && this.missed < SKIP_MS;
    return isSoon && !this.run.isOvertaken;
  }
  /** The panel with the target, if it is open. */
  get Root() {
    return MgrCmn.GetOpenedLay(this.ProgObj.uiName);
  }

  /** Finds the target by type, if it is available and clickable. */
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
    if (!this.isTapped && this.run.skipImpossible()) return;
    if (type === TALK || type === SEVERAL) this.talk();
    else if (this.targets[type])
      this.point(this.isTargetDue ? this.targets[type].call(this) : undefined);
    else return this.EndProg();
    this.waitForIt();
  }

  // ---- its aim ----------------------------------------------------------------------------------

  /** Whether the goal is reached, by whatever means. */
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
    // Also true if the next reward is complete.
    if (TRACKERS.includes(uiName)) return !GlobalRef.s_MainTask.isComplete;
    return close2Next ? !this.Root : this.isTapped;
  }

  /** Whether the target may be shown: nothing covers it and no tap is pending. */
  private get isTargetDue(): boolean {
    const { uiName, close2Next } = this.ProgObj;
    if (this.run.isOvertaken) return false;
    if (this.Root) this.shone += POLL_MS;
    const isShining = this.shone < (SHINES_MS[uiName] ?? 0);
    // Some targets need two taps, for example while cards are still dealt.
    const isAsked = this.isTapped && !close2Next && !TRACKERS.includes(uiName);
    return !isShining && !isAsked;
  }
  /** Skips the remaining display time of a panel that is open. */
  hurry() {
    if (this.Root) this.shone = Infinity;
    GlobalRef.s_YinDao.RpcTo('DoGuideCheck');
  }

  /** If the target doesn't appear, retries and then helps the player on, or out of the tutorial. */
  private waitForIt() {
    const { run, missed } = this;
    const isWaitedFor = this.WaitingOper && !this.isTapped;
    if (isWaitedFor || run.isOvertaken) return;
    const { isAwaited } = DrawHandler.getMe();
    // Beginners who keep fighting instead of following the hand need help too.
    const isFightWanted = this.isOpen || !run.isBeginnerGuide;
    const isFighting =
      isFightWanted && GlobalRef.s_HandleFight.CurFightLay && !StageMgr.GetMe().showsFightResult;
    this.missed = isAwaited ? 0 : missed + POLL_MS;
    const isComing = isAwaited || loader.isBusy || isFighting || !isConnected();
    this.calm = isComing ? 0 : this.calm + POLL_MS;
    const longest = this.isOpen ? WAITING_MS : LOOKING_MS;
    const isStuck = this.calm >= (run.isBeginnerGuide ? longest : LED_MS);
    if (isStuck && (this.isTapped || !run.isAtStart)) this.helpOn();
    else if (this.isOpen) fetchAhead(this.ProgObj);
    else if (missed >= TIMEOUT_MS) run.terminate();
    else if (missed >= SKIP_MS) GlobalRef.s_YinDao.ShowSkip();
  }
  private helpOn() {
    if (!this.isTapped || this.hadNoEffect) return this.run.helpOn();
    this.hadNoEffect = true;
    this.isTapped = false;
    this.calm = 0;
  }

  // ---- what it points at ------------------------------------------------------------------------

  /** Greyed-out controls don't count as clickable. */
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
    const cell = from instanceof Tab ? from.items[this.index] : from?.getCell(this.index);
    // An empty cell is reserved for the next entry.
    return cell && isSeen(cell) ? cell : undefined;
  }
  private get index(): number {
    const pupil = pupilOf(this.ProgObj);
    return pupil ? this.list!.array.indexOf(pupil) : this.ProgObj.selectIndex || 0;
  }
  private partOfCell(): Node | undefined {
    const { cellItem } = this.ProgObj;
    const cell = this.cell();
    return (cellItem && cell?.getChildByName(cellItem)) || cell;
  }
  /** The popup that any tap closes. */
  private get popup(): Node | undefined {
    if (this.ProgObj.uiName) return this.Root;
    const tip = StageMgr.GetMe().getLayShield();
    return isSeen(tip) ? tip : undefined;
  }

  /** Points at the target, or hides the hand without one. */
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
  /** Called when the player taps beside a forced target. */
  tapForHim() {
    const { type, selectIndex } = this.ProgObj;
    if (type === SELECT) this.list!.selectedIndex = selectIndex;
    else if (this.target && isSeen(this.target)) click(this.target);
  }

  // ---- what it says -----------------------------------------------------------------------------

  /** Starts waiting for the player. */
  private begin() {
    const { sound, showSkipT } = this.ProgObj;
    this.WaitingOper = true;
    if (sound) this.voice = GlobalRef.s_Sound.PlayEffVoice(sound, true);
    const manager = GlobalRef.s_YinDao;
    if (showSkipT) mainTimer.once(showSkipT, this, manager.ShowSkip.bind(manager));
  }
  private say(target?: Node) {
    const { bbWords, qipaox, qipaoy, speakerID } = this.ProgObj;
    if (!bbWords || (speakerID && !hasJoined(speakerID))) return;
    SmallQiPao.getMe().ShowTip(bbWords, qipaox || 0, qipaoy || 0, target, speakerID);
  }

  /** Shows the text until the player has read it. Controls it refers to are highlighted. */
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
  /** Called when the player taps after reading. */
  CloseByClick() {
    const { type } = this.ProgObj;
    if (type === TALK || this.highlight) this.EndProg();
  }

  // ---- the end ----------------------------------------------------------------------------------

  EndProg() {
    this.abandon();
    this.run.goOn();
  }
  /** Performs the step's action without continuing. */
  abandon() {
    const { gameAct } = this.ProgObj;
    this.clear();
    if (gameAct) GameAction.doAction(gameAct);
  }

  /** Removes everything the step displays. */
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
