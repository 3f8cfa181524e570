/**
 * Page of an activity in the window of its group. `page` names the activity by the group and kind
 * of its row; everything else is automatic:
 *
 *   export class MgrTotalRecharge extends MgrActBase<Views['chaozhileichong']> {
 *     static override readonly page = { group: Group.AD_OpenSvr, kind: Kind.AC_Chaozhileichong };
 *     constructor() {
 *       super(view('chaozhileichong'));
 *     }
 *     override DrawUI() {
 *       this.uiView!.listRwd.array = this.rewards.map(...);
 *     }
 *   }
 */

import type { Image, Label, View } from '#engine';
import type { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Activity, activities, type Reward, rewardsOf } from '#logic/entity/activities';
import { isGift } from '#logic/entity/activityTerms';
import { resPath } from '#logic/loader/resTypes';
import type { stClickOAItem, stQueryDetailOAInfo_RET } from '#netData';
import type { PlannedActivity } from '../../../build/types/activityKeys';
import { MgrCmn } from '../MgrCmn';
import type { ColorfulLab } from '../runtime/runtime/ColorfulLab';
import { StageMgr } from '../StageMgr';
import { EventClock } from './EventClock';
import { type Face, ManagerActFrame } from './ManagerActFrame';

/** Group and kind of an activity with a plan, or of one that only other publishers' tables have. */
export type ActivityKey =
  | PlannedActivity
  | { group: typeof Group.AD_LIMIT; kind: typeof Kind.AC_LoopMaoxianrank }
  | { group: typeof Group.AD_LIMIT; kind: typeof Kind.AC_XunlongRank };

/** Default banner. */
const PICTURE = 'events.jpg';

/** Fields that are filled automatically. The piece `EventPage` has them. */
interface Head {
  imgBanner?: Image;
  labName?: Label;
  labDesc?: Label;
  labTickAct?: ColorfulLab;
}

export abstract class MgrActBase<V extends View = View> extends MgrCmn<V> {
  /** The activity; undefined for pages that any may use. */
  static readonly page: ActivityKey | undefined;

  override leavesOthers = true;

  /** The activity; undefined until the page first opens. */
  protected m_BaseACMainLB: Activity | undefined;
  private hub: ManagerActFrame<any> | undefined;
  private readonly clock = new EventClock(() => this.timeIsUp());

  get nActType(): number {
    return this.m_BaseACMainLB?.subType ?? this.key?.kind ?? -1;
  }
  get MainLBType(): number {
    return this.m_BaseACMainLB?.type ?? this.key?.group ?? -1;
  }
  private get key(): ActivityKey | undefined {
    return (this.constructor as typeof MgrActBase).page;
  }
  /** The window that contains this page. */
  get ACFather(): ManagerActFrame<any> | undefined {
    return this.hub;
  }
  override get isOpen(): boolean {
    return super.isOpen && this.hub?.isOpen !== false;
  }

  get m_AcSubID(): number {
    return this.m_BaseACMainLB?.mainID ?? 0;
  }
  /** Table rows of the rewards. */
  get m_BaseACSubLBs(): Reward[] {
    return rewardsOf(this.m_AcSubID);
  }
  /** Details from the server; empty until they arrive. */
  get m_AcInfo(): stQueryDetailOAInfo_RET {
    return activities.detail(this.m_AcSubID);
  }
  /** Rewards with the player's progress. */
  get rewards() {
    return activities.rewards(this.m_AcSubID);
  }

  /** Whether a reward can be claimed for nothing. */
  protected get hasGift(): boolean {
    return this.rewards.some(isGift);
  }

  // ---- to override ------------------------------------------------------------------------------

  /**
   * Draws the page. Called when it opens and whenever the server reports a change of the activity.
   */
  abstract DrawUI(): void;
  /**
   * Sets the dot of the tab: `this.showDot(this.hasGift || canExchange)`. Until the page opens, the
   * server does this; pages with a field in `managers.ts` can add to it.
   */
  protected RedDot() {}
  /** Handles the answer to a claim. The player has already been told about refusals. */
  protected handleGetRwd(_answer: stClickOAItem) {}

  /** Subclasses extend it: `{ ...super.takes(), '28.15': this.DrawUI }`. */
  protected override takes(): Takes {
    return {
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

  // ---- open and close ---------------------------------------------------------------------------

  /** Called without an opener, also opens the window around this page. */
  override TurnOn(opener?: unknown): boolean {
    if (opener || this.isOpen) return super.TurnOn(opener);
    const hub = ManagerActFrame.of(this.MainLBType);
    hub?.OpenType(this.MainLBType, this.nActType);
    return !!hub?.isOpen;
  }
  /** Shows an activity in the window of its group. Without `hub` the page is a window by itself. */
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
  /** Requests what the page shows. */
  protected ask() {
    if (this.isOpen) GlobalRef.s_ActMainMgr.follow(this, this.followed);
  }
  /** Activities whose progress the page shows. */
  protected get followed(): readonly number[] {
    return [this.m_AcSubID];
  }

  /** Redraws the page if it is open. */
  protected refresh() {
    if (this.isOpen) {
      this.drawHead();
      this.clock.start(this.head.labTickAct, this.endsAt);
      this.DrawUI();
    }
    this.RedDot();
  }

  /** The head of the page. Festivals change it with the season. */
  protected get face(): Face {
    const row = this.m_BaseACMainLB!;
    return this.hub?.faceOf(row) ?? row;
  }
  protected get title(): string {
    return this.face.name;
  }

  /** Fills the fields that scenes with an `EventPage` have. */
  private drawHead() {
    const { imgBanner, labName, labDesc } = this.head;
    const { desc, picRes } = this.face;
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

  // ---- remaining time ---------------------------------------------------------------------------

  /**
   * When the activity ends, in ms; 0 until the server has sent it. A scene with
   * `<TimeLeft var="labTickAct" />` shows it automatically. Pages that change daily return
   * midnight.
   */
  protected get endsAt(): number {
    return activities.endOf(this.m_AcSubID);
  }
  /** Called when the countdown reaches `endsAt`. */
  protected timeIsUp() {}
  private get head(): Head {
    return (this.uiView as Head | undefined) ?? {};
  }
}
