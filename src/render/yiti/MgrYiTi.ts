/**
 * Implants: milestones for the achievements of the player's team. Each strengthens all heroes and
 * has a reward.
 */

import { handler, Tween } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import {
  implantAttrs,
  implantKinds,
  type Milestone,
  milestonesOf,
  NO_IMPLANTS,
  reachedWith,
  rewardsFor,
} from '#logic/entity/implants';
import { resPath } from '#logic/loader/resTypes';
import type { Messages, stBaseItemInfo, stDisplayInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Cell, type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { onPick } from '../runtime/onPick';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { LayYiTiAttr } from './LayYiTiAttr';

const RULES = 200957;
const REACHED_ALL = 200963;

const PALE = 0.5;
const BREATH_MS = 500;

/**
 * `sync` stores what the server sends, and the bonuses, red dot, tabs and milestone window are
 * derived from those two tables. Claims are sent by `LayYiTiAttr`, and their result comes back
 * through `sync`.
 */
export class MgrYiTi extends MgrCmn<Views['yiti']> {
  override readonly opensWith = FunctionID.FID_YiTi;
  override leavesOthers = true;

  /** Progress and claimed milestones (as bits) by type. */
  private readonly progress = new Entries<stBaseItemInfo>('itemid');
  private readonly claims = new Entries<stBaseItemInfo>('itemid');
  /**
   * Bonuses of the player's own heroes, computed once per `sync` so that `GetAbiAttr` needn't add
   * them up on each call.
   */
  private attrs: readonly Attr[] = [];
  /**
   * Position in `implantKinds()`, not a type: progress and claims are looked up by the `type` of
   * the kind found there.
   */
  private SelIdx = 0;

  constructor() {
    super(view('yiti'));
  }

  /**
   * Registers two sources of bonuses: the stored ones for the player's own heroes, and ones
   * computed from the display data of a viewed player.
   */
  override MgrInit() {
    CardUtils.bindBounsAttrByID(this.GetAbiAttr, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, this.GetAbiFromDis, this);
  }
  protected override takes(): Takes {
    // The red dot depends on which functions are open as well as on progress, so `ChkRD` also runs
    // on events that bring no implant data.
    return {
      '3.120': this.sync,
      '28.29': this.ChkRD,
      UIE_MainPLev: this.ChkRD,
      UIE_ConInited: this.ChkRD,
    };
  }
  /**
   * The order matters: both tables are updated before anything is derived from them, and `attrs`
   * is replaced before 'cardrefresh', so that whoever recalculates heroes on that event gets the
   * new bonuses.
   */
  private sync({ ytdata }: Messages['3.120']) {
    this.progress.update(ytdata?.datas ?? []);
    this.claims.update(ytdata?.prizelog ?? []);
    // Only the positions of `NO_IMPLANTS` count here: each index is used as a type, and its
    // element is replaced by the progress of that type.
    this.attrs = implantAttrs(NO_IMPLANTS.map((_, type) => this.progressIn(type)));
    this.RpcTo('cardrefresh');
    this.ChkRD();
    if (this.isOpen) this.Draw();
    // The milestone window keeps its own snapshot, so it has to be handed the new figures.
    if (LayYiTiAttr.getMe().isOpen) this.openMilestones();
  }

  /**
   * A type without an entry counts as progress 0.
   */
  private progressIn(type: number): number {
    return this.progress.get(type)?.itemcount ?? 0;
  }
  private claimsOf(type: number): number {
    return this.claims.get(type)?.itemcount ?? 0;
  }

  // ---- bonuses ----------------------------------------------------------------------------------

  GetAbiAttr(): readonly Attr[] {
    // Checked on each call rather than in `sync`, so the bonus follows the function's state
    // without a new message.
    return GlobalRef.s_FOpen.FunOK(FunctionID.FID_YiTi) ? this.attrs : [];
  }
  GetAbiFromDis(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }): Attr[] {
    // Copied because the loop writes into it and `NO_IMPLANTS` is shared. Without display data the
    // copy stays as it is.
    const progress = [...NO_IMPLANTS];
    for (const { itemid, itemcount } of viewed?.displayInfo?.ytdata?.datas ?? []) {
      progress[itemid] = itemcount;
    }
    return implantAttrs(progress);
  }

  // ---- rewards ----------------------------------------------------------------------------------

  /** Whether a reward of this type can be claimed. */
  hastip(type: number): boolean {
    return this.rewards(type).length > 0;
  }
  /**
   * Uses the same `rewardsFor` as the milestone window, so the dots here and the buttons there
   * agree.
   */
  private rewards(type: number): Milestone[] {
    return rewardsFor(type, this.progressIn(type), this.claimsOf(type));
  }
  ChkRD() {
    const { s_FOpen } = GlobalRef;
    // `id` is the function that unlocks a kind, `type` the key of its progress. A reward of a
    // locked kind doesn't light the dot.
    const hasReward = implantKinds().some(({ id, type }) => s_FOpen.FunOK(id) && this.hastip(type));
    RedDotBinder.STip(this, RedEm.RedEm_YiTi, hasReward);
  }

  private openMilestones() {
    const { type } = this.kind;
    LayYiTiAttr.getMe().OpenLay({
      type,
      progress: this.progressIn(type),
      taken: this.claimsOf(type),
    });
  }

  // ---- the page ---------------------------------------------------------------------------------

  private get kind() {
    // Requires `SelIdx` to be in range. `Draw` hides the arrows at both ends, and the other
    // callers pass positions from the list itself.
    return implantKinds()[this.SelIdx]!;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { mustClickClose: true });
    lay.listAttr.renderHandler = handler(this, this.breathe);
    onPick(lay.listTab, handler(this, this.pick));
  }
  override Opened() {
    this.uiView!.ani1.play(0, false);
    const first = implantKinds().findIndex(({ id }) => GlobalRef.s_FOpen.FunOK(id));
    // `findIndex` returns -1 if no kind is open; the first one is shown then.
    this.select(Math.max(0, first));
  }

  private select(at: number) {
    this.SelIdx = at;
    this.Draw();
  }

  private Draw() {
    const lay = this.uiView!;
    const kinds = implantKinds();
    const { type, name, imgpic } = this.kind;
    const value = this.progressIn(type);
    const reached = reachedWith(type, value);
    // Takes the first milestone above the progress, which relies on ascending levels. With levels
    // 10, 20 and 30 and a progress of 20, `next` is the one at 30 and the text shows "20/30". Past
    // the last level it is undefined.
    const next = milestonesOf(type).find(({ lev }) => lev > value);
    lay.listTab.array = kinds.map((kind, at) => this.tabOf(kind, at === this.SelIdx));
    lay.btnPrev.visible = this.SelIdx > 0;
    lay.btnNext.visible = this.SelIdx < kinds.length - 1;
    lay.labName.text = `${name} Lv.${reached?.showlev ?? 0}`;
    lay.imgRes.skin = resPath('icon', `${imgpic}.png`);
    lay.listAttr.array = rowsOf(reached, next);
    lay.labtip.text = next
      ? StrUtils.StrReplaceByParm(next.desc, [`${value}/${next.lev}`])
      : LT(REACHED_ALL);
    lay.imgTipAttr.visible = this.hastip(type);
  }

  private tabOf(
    { type, name, pic, id }: ReturnType<typeof implantKinds>[number],
    isChosen: boolean,
  ) {
    const isOpen = GlobalRef.s_FOpen.FunOK(id);
    // A locked kind is drawn pale with a lock, and its tip stays hidden even if a reward is
    // waiting.
    return {
      icon: {
        skin: `ui/signs/${pic}.png`,
        tint: isChosen ? '#ffe59e' : '#c4bcd4',
        alpha: isOpen ? 1 : PALE,
      },
      name: {
        text: name.slice(0, 2),
        color: isChosen ? '#ffe59e' : '#c4bcd4',
        alpha: isOpen ? 1 : PALE,
      },
      select: { visible: isChosen },
      lock: { visible: !isOpen },
      tip: { visible: isOpen && this.hastip(type) },
    };
  }

  /** Plays a short animation on the upcoming bonus. */
  private breathe(cell: Cell<'yiti', 'listAttr'>) {
    for (const name of ['arrow', 'gain'] as const) {
      const part = cell.getChildByName(name)!;
      // Cells are rendered again on every redraw. Tweens still running would compete with the new
      // ones, and a part stopped halfway would keep its faded alpha without the reset.
      Tween.clearAll(part);
      part.alpha = 1;
      Tween.to(part, { alpha: PALE }, BREATH_MS);
      // The delay equals the length of the first tween, so the part fades to 0.5 within 500 ms and
      // is back at 1 after 1000 ms.
      Tween.to(part, { alpha: 1 }, BREATH_MS, { delay: BREATH_MS });
    }
  }

  protected override taps(): Taps<'yiti'> {
    return {
      btnPrev: () => this.select(this.SelIdx - 1),
      btnNext: () => this.select(this.SelIdx + 1),
      btnAttr: this.openMilestones,
      btngo: () => GameAction.doAction(this.kind.actid),
      btntip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  /**
   * A refused tap leaves `SelIdx` and the page as they were.
   */
  private pick(at: number) {
    if (GlobalRef.s_FOpen.LayCanOpen(implantKinds()[at]!.id)) this.select(at);
  }
}

/** Current bonus and the gain from the next milestone. */
function rowsOf(reached: Milestone | undefined, next: Milestone | undefined) {
  const now = AttrKind.GetStrToPair(reached?.attr ?? '');
  // Rows follow the next milestone's bonuses. After the last milestone both lists are the same, so
  // each gain is 0 and the arrows disappear.
  const later = next ? AttrKind.GetStrToPair(next.attr) : now;
  return later.map(({ type, value }) => {
    // A bonus that the reached milestone lacks starts at 0. For example, 100 now and 150 next show
    // "+100" with a gain of 50; without a current value the gain is the full 150.
    const current = now.find((attr) => attr.type === type)?.value ?? 0;
    const gain = value - current;
    return {
      icon: AttrKind.GetAttrLabelIcon(type),
      name: AttrKind.GetAttrName(type),
      value: `+${AttrKind.GetAttrShowStr(type, current)}`,
      arrow: { visible: gain > 0 },
      gain: { text: AttrKind.GetAttrShowStr(type, gain), visible: gain > 0 },
    };
  });
}
