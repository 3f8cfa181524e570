/**
 * The page of one activity, in the window of its group. `page` says which: the group and the kind of its row. All else is
 * found by itself:
 *
 *   export class MgrTotalRecharge extends MgrActBase<Views['chaozhileichong']> {
 *     static override readonly page = '61.4';
 *     constructor() {
 *       super(view('chaozhileichong'));
 *     }
 *     override DrawUI() {
 *       this.uiView!.listRwd.array = this.rewards.map(...);
 *     }
 *   }
 */

import type { Image, Label, View } from '#engine';
import type { Takes } from '#frame/Notice';
import { type Activity, activities, type Reward, rewardsOf } from '#logic/entity/activities';
import { resPath } from '#logic/loader/resTypes';
import type { stClickOAItem, stQueryDetailOAInfo_RET } from '#netData';
import { MgrCmn } from '../MgrCmn';
import type { ColorfulLab } from '../runtime/runtime/ColorfulLab';
import { StageMgr } from '../StageMgr';
import { EventClock } from './EventClock';
import { ManagerActFrame } from './ManagerActFrame';

/** Where the row names no other. */
const PICTURE = 'events.jpg';

/** Parts of the view that show the activity by themselves; the piece `EventPage` has them. */
interface Head {
  imgBanner?: Image;
  labName?: Label;
  labDesc?: Label;
  labTickAct?: ColorfulLab;
}

export abstract class MgrActBase<V extends View = View> extends MgrCmn<V> {
  /** "61.165": the group and the kind of the activity that it shows. */
  static readonly page: string = '';

  override leavesOthers = true;

  /** The activity that it shows; nothing before it first opens. */
  protected m_BaseACMainLB: Activity | undefined;
  private hub: ManagerActFrame<any> | undefined;
  private readonly clock = new EventClock(() => this.timeIsUp());

  get nActType(): number {
    return this.m_BaseACMainLB?.subType ?? Number(this.key.split('.')[1] ?? -1);
  }
  get MainLBType(): number {
    return this.m_BaseACMainLB?.type ?? Number.parseInt(this.key, 10);
  }
  private get key(): string {
    return (this.constructor as typeof MgrActBase).page;
  }
  /** The window in which it lies. */
  get ACFather(): ManagerActFrame<any> | undefined {
    return this.hub;
  }
  override get isOpen(): boolean {
    return super.isOpen && this.hub?.isOpen !== false;
  }

  get m_AcSubID(): number {
    return this.m_BaseACMainLB?.mainID ?? 0;
  }
  /** The rows of its rewards. */
  get m_BaseACSubLBs(): Reward[] {
    return rewardsOf(this.m_AcSubID);
  }
  /** What the server has told of it; all of it is empty until it has. */
  get m_AcInfo(): stQueryDetailOAInfo_RET {
    return activities.detail(this.m_AcSubID);
  }
  /** Its rewards and how the player stands with each: first what he hasn't had yet. */
  get rewards() {
    return activities.rewards(this.m_AcSubID);
  }

  // ---- what a page fills in --------------------------------------------------------------------------

  /** Draws all of it: when it opens, and whenever the server has told something of the activity. */
  abstract DrawUI(): void;
  /**
   * Says whether something waits there of which the server doesn't know: `this.showDot(canExchange)`. Pages with a field
   * in `managers.ts` are asked before they first open, too.
   */
  protected RedDot() {}
  /** The server's answer to a claim; refusals have been told already. */
  protected handleGetRwd(_answer: stClickOAItem) {}

  /** Pages that take more add it: `{ ...super.takes(), '28.15': this.DrawUI }`. */
  protected override takes(): Takes {
    return {
      '2.47': this.ask,
      '28.12': (answer) => {
        if (answer.mainid === this.m_AcSubID) this.handleGetRwd(answer);
      },
      '28.22': ({ subid }) => {
        if (subid === this.m_AcSubID) this.refresh();
      },
      '28.20': ({ mainid }) => {
        if (mainid === this.MainLBType) this.RedDot();
      },
    };
  }

  // ---- open and close --------------------------------------------------------------------------------

  /** Called by itself it comes with the window around it. */
  override TurnOn(opener?: unknown): boolean {
    if (opener || this.isOpen) return super.TurnOn(opener);
    const hub = ManagerActFrame.of(this.MainLBType);
    hub?.OpenType(this.MainLBType, this.nActType);
    return !!hub?.isOpen;
  }
  /** Shows an activity in the window of its group; without one the page is a window by itself. */
  open(activity: Activity, hub?: ManagerActFrame<any>) {
    this.m_BaseACMainLB = activity;
    this.hub = hub;
    if (hub) this.SetFather(hub);
    this.TurnOn(hub ?? this);
  }

  override BeforeTurnOn() {
    if (this.hub) StageMgr.GetMe().layInto(this.hub.UI!.boxContent, this.uiView!);
  }
  override Opened() {
    this.refresh();
    this.ask();
  }
  override Closed() {
    this.clock.stop();
  }
  /** Asks for what it shows: when it opens, and after a lost line. */
  protected ask() {
    if (!this.isOpen) return;
    this.send2svr('28.21', { mainid: this.MainLBType, subid: this.m_AcSubID });
  }

  /** Draws it anew, if it is open. */
  protected refresh() {
    if (this.isOpen) {
      this.drawHead();
      this.clock.start(this.head.labTickAct, this.endsAt);
      this.DrawUI();
    }
    this.RedDot();
  }

  /** Its own name, or that of the feast to which all pages of its window belong. */
  protected get title(): string {
    return this.hub?.feast || this.m_BaseACMainLB!.name;
  }

  /** What scenes made of an `EventPage` have: they need no code for it. */
  private drawHead() {
    const { imgBanner, labName, labDesc } = this.head;
    const { desc, picRes } = this.m_BaseACMainLB!;
    if (imgBanner) imgBanner.skin = resPath('uiBgs', picRes || PICTURE);
    if (labName) labName.text = this.title;
    if (labDesc) labDesc.text = desc;
  }

  protected showDot(isOn: boolean) {
    const hub = this.hub ?? ManagerActFrame.of(this.MainLBType);
    hub?.updateSubActTip(this.MainLBType, this.nActType, isOn);
  }

  /** Claims or buys a reward. */
  protected claim({ mainID: mainid, subID: subid }: Reward, num = 0) {
    this.send2svr('28.12', { mainid, subid, num });
  }

  // ---- the time that is left -------------------------------------------------------------------------

  /**
   * Until when, in ms; 0 before the server has told it. A scene with `<TimeLeft var="labTickAct" />` shows it by itself.
   * Pages that change each day say midnight.
   */
  protected get endsAt(): number {
    return activities.endOf(this.m_AcSubID);
  }
  /** When the clock has come there. */
  protected timeIsUp() {}
  private get head(): Head {
    return (this.uiView as Head | undefined) ?? {};
  }
}
