/**
 * Daily errands, which reward the player with medals. Medals unlock the gifts of `MgrKaoShangshop`.
 */

import { cascade, handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { owned } from '#logic/data/owned';
import { type Activity, activities, type RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import type {
  pbKaoshangSyncTask,
  pbKaoshangTask,
  stLeftRedDot,
  stQueryDetailOAInfo_RET,
} from '#netData';
import { type Views, view } from '#views';
import type { Gift } from '../runtime/runtime/GiftRow';
import { inPlace } from '../runtime/runtime/giftOrder';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { giftRow } from './allAct/giftRow';
import { EventClock } from './EventClock';
import { MgrKaoShangshop } from './MgrKaoShangshop';
import { MgrSingleActBase } from './MgrSingleActBase';

/**
 * Id whose owned amount `nextGift` compares with `param1` of the gifts.
 */
const MEDALS = 51;

/**
 * Combines two activities: the errands, which fill the list, and the gifts, of which `boxNext`
 * shows one. Reward states come from `activities`, but the counts of the errands come separately
 * with 28.54 and are joined in `DrawUI`. Tapping the gift opens `MgrKaoShangshop`.
 */
export class MgrKaoShang extends MgrSingleActBase<Views['kaoshang']> {
  override readonly MainID = [ActivityDefine.AD_KAOSHANG];
  override readonly ButtonID = ButtonIdDefine.BID_KAOSHANGLING;
  override readonly RdType = RedEm.RedEm_KAOSHANG;

  /**
   * Keyed by `hdsubid`, which `doneOf` matches with `subID` of the reward row.
   */
  private readonly progress = new Entries<pbKaoshangTask>('hdsubid');
  private readonly clock = new EventClock();

  constructor() {
    super(view('kaoshang'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.29': this.dayBegins,
      '28.54': this.progressCame,
      UIE_URes: this.refresh,
    };
  }
  /**
   * The old counts are dropped before the inherited `dayEnds` runs, so whatever is drawn from then
   * on reads 0 until new progress arrives.
   */
  private dayBegins() {
    this.progress.clear();
    this.dayEnds();
  }
  private progressCame({ nversion, taskinfos }: pbKaoshangSyncTask) {
    this.progress.update(taskinfos, nversion);
    this.refresh();
  }
  /** The next gift comes with the details of another activity. */
  protected override updateInfo(info: stQueryDetailOAInfo_RET) {
    // The base method ignores details of any activity but `m_MainLB`, so those of the gifts need
    // their own redraw.
    super.updateInfo(info);
    if (info.subid === this.gifts?.mainID) this.refresh();
  }
  private refresh() {
    if (this.isOpen) this.DrawUI();
  }
  /**
   * The base class shows the first activity of the list, so the errands are moved to the front. The
   * gifts have their own window.
   */
  protected override SyncSubAc(body: stLeftRedDot) {
    // If the errands are unknown, this is false for each entry and the order stays as it came.
    const isErrands = ({ subid }: { subid: number }) => subid === this.errands?.mainID;
    // Sorts a copy, so the message itself keeps its order. The sort is stable: with errands 5, the
    // ids 7, 5, 9 become 5, 7, 9.
    const infos = [...body.infos].sort((one, other) => +isErrands(other) - +isErrands(one));
    super.SyncSubAc({ ...body, infos });
    const { gifts } = this;
    // The base class asks only for the details of the first activity, so those of the gifts are
    // requested here, and only when the message is about their group.
    if (gifts?.type === body.mainid) {
      this.send2svr('28.21', { mainid: gifts.type, subid: gifts.mainID });
    }
  }
  /**
   * An activity that is not found gives an empty array, which `flatMap` drops, so the result holds
   * only real ids.
   */
  protected override get followed() {
    return [this.errands, this.gifts].flatMap((one) => one?.mainID ?? []);
  }
  private get errands(): Activity | undefined {
    return this.activityOf(ActPanelType.KSLZHU);
  }
  private get gifts(): Activity | undefined {
    return this.activityOf(ActPanelType.KSLFU);
  }

  override InitLay() {
    BindLSTip(this.uiView!.listTask, this.uiView!.imgArrow);
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_RaceMgr);
  }
  /**
   * The base method draws first, so the list already has its rows when it is scrolled to the top
   * and `cascade` runs.
   */
  override Opened() {
    super.Opened();
    this.uiView!.listTask.scrollTo(0);
    cascade(this.uiView!.listTask);
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
  }

  override DrawUI() {
    const { listTask, boxNext, labTickAct } = this.uiView!;
    const { m_MainLB: errands, gifts } = this;
    // `m_MainLB` is unset until the server has listed the group; until then nothing is drawn and
    // the clock does not start.
    if (!errands) return;
    const shown = inPlace(listTask, activities.rewards(errands.mainID), READY_FIRST);
    // `count` is set after the spread, so the progress from 28.54 wins over any count in the
    // reward state.
    listTask.array = shown.map((one) => giftRow(errands, { ...one, count: this.doneOf(one) }));
    if (gifts) boxNext.dataSource = this.nextGift(gifts);
    this.clock.start(labTickAct, activities.endOf(errands.mainID));
  }
  private doneOf({ tpl }: RewardState): number {
    return this.progress.get(tpl.subID)?.taskval ?? 0;
  }

  /** The first gift that needs more medals, or else the last one. */
  private nextGift(gifts: Activity): Gift {
    const all = activities.rewards(gifts.mainID);
    const medals = owned(MEDALS);
    // Stays correct as "next" only while the rows ascend by `param1`. With needs 10, 20, 30 and 20
    // medals the index is 2, since 20 counts as reached, and the title names gift 3.
    const index = all.findIndex(({ tpl }) => tpl.param1 > medals);
    // With enough medals for all, the index is -1 and `at(-1)` gives the last gift. The list must
    // not be empty, or this throws.
    const { tpl } = all.at(index)!;
    // Looks at all gifts, so the state can be `ready` because of an earlier gift than the one
    // shown.
    const waits = all.some(({ canGet }) => canGet);
    return {
      title: index < 0 ? '奖励都够数了' : `第${index + 1}份奖励`,
      have: medals,
      need: tpl.param1,
      items: thingsOf(tpl.rwd0),
      state: waits ? 'ready' : 'open',
      ...(!waits && { label: '查看' }),
      act: handler(null, () => MgrKaoShangshop.getMe().open(gifts)),
    };
  }
}

/** Rewards that are ready come first, in descending order. */
const READY_FIRST = {
  // Lower ranks come first: ready rewards 3 and 7 get -3 and -7, so 7 leads; unfinished ones get 0
  // and claimed ones 1, which puts them last.
  rank: ({ tpl, canGet, hasGet }: RewardState) => (canGet ? -tpl.subID : Number(hasGet)),
  canTake: ({ canGet }: RewardState) => canGet,
  key: ({ tpl }: RewardState) => tpl,
};
