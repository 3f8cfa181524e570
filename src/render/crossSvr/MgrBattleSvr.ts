/**
 * Menu of all cross-server modes. Each has a row in `kuafubattlefield_cp` and a page of its own.
 */

import { cascade, handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import type { ShownContest } from '../runtime/crossSvr/ContestBanner';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';

type Contest = Row<'kuafubattlefield_cp'>;

/** A row with one wide entry or two narrow ones. */
interface Line {
  /**
   * `linesOf` sets either this or the two sides, never both kinds. A side without an entry stays
   * undefined, and `banner` turns that into a null data source.
   */
  whole?: Contest | undefined;
  left?: Contest | undefined;
  right?: Contest | undefined;
}

/** Rows from this id on don't belong to this menu. */
const OTHERS = 200;
/**
 * Compared with a row's `type`, whereas LEFT is compared with its `res`. The equal numbers have
 * nothing to do with each other.
 */
const ALONE = 1;
const LEFT = 1;

export class MgrBattleSvr extends MgrCmn<Views['crossServer']> {
  override readonly opensWith = FunctionID.FID_RKCS;
  constructor() {
    super(view('crossServer'));
  }

  protected override takes(): Takes {
    // A closed menu can ignore the notice because `BeforeTurnOn` draws it anew at the next
    // opening.
    return { UIE_MainPLev: () => this.isOpen && this.draw() };
  }
  override InitLay() {
    const { listRifts, imgNext } = this.uiView!;
    StageMgr.GetMe().SetLayCfg(this.uiView!, { hideSheildTip: true });
    BindLSTip(listRifts, imgNext);
    // No fade, because the city would shine through the last card.
    listRifts.fades = false;
    const { s_KF_Race, s_KingRoad, s_KF_Chapion, s_KF_City } = GlobalRef;
    const { jieDouManager, s_Grab, s_JunXu, s_clanFightEnroll } = GlobalRef;
    StageMgr.GetMe().leadsTo(this, s_KF_Race, s_KingRoad, s_KF_Chapion, s_KF_City);
    StageMgr.GetMe().leadsTo(this, jieDouManager, s_Grab, s_JunXu, s_clanFightEnroll);
  }
  override BeforeTurnOn() {
    // The rows have to be in the list before it is scrolled back to the top, and before `Opened`
    // lets them cascade in.
    this.draw();
    this.uiView!.listRifts.scrollTo(0);
  }
  override Opened() {
    cascade(this.uiView!.listRifts, { time: 200, gap: 40 });
  }

  private draw() {
    // Each line fills the three slots, with null for those it lacks, so a wide entry leaves both
    // narrow slots empty and the other way round.
    this.uiView!.listRifts.array = linesOf(contests()).map(({ whole, left, right }) => ({
      whole: { dataSource: this.banner(whole) },
      left: { dataSource: this.banner(left) },
      right: { dataSource: this.banner(right) },
    }));
  }
  private banner(contest: Contest | undefined): ShownContest | null {
    return contest ? { contest, enter: handler(this, this.enter, [contest]) } : null;
  }
  private enter({ funID, chosenAct }: Contest) {
    // The check comes at the tap and not while drawing, so entries that can't be opened yet are
    // still listed.
    if (GlobalRef.s_FOpen.LayCanOpen(funID)) GameAction.doAction(chosenAct);
  }
}

function contests(): Contest[] {
  const canPay = PlatformInterface.getMe().canPay();
  // `filter` returns a new array, so sorting it leaves the order of the table's own list alone.
  // Where paying isn't possible, FID_JieDou drops out here, before the pairing, and an entry of
  // the same type then gets a line with one empty side.
  return CmnTable.GetLBList('kuafubattlefield_cp')
    .filter(({ id, funID }) => id < OTHERS && (canPay || funID !== FunctionID.FID_JieDou))
    .sort((a, b) => a.listRank - b.listRank);
}

/** Entries of the same type share a row, at the position of the first. */
export function linesOf(contests: readonly Contest[]): Line[] {
  // Entries already placed as someone's partner. They are skipped when their own turn comes,
  // otherwise the pair would appear a second time with the same content.
  const paired = new Set<Contest>();
  return contests.flatMap((contest): Line[] => {
    if (contest.type === ALONE) return [{ whole: contest }];
    if (paired.has(contest)) return [];
    // Looks through the whole list and not just the entries after this one. That suits at most two
    // entries of a type: a third would find the first again and show it twice.
    const partner = contests.find(
      ({ type, funID }) => type === contest.type && funID !== contest.funID,
    );
    if (partner) paired.add(partner);
    // The side depends on this entry's `res` alone, and the partner takes the other one. With a
    // first entry of `res` 2 and a later partner of `res` 1, the partner goes left, yet the line
    // stays at the position of the first.
    return [
      contest.res === LEFT ? { left: contest, right: partner } : { left: partner, right: contest },
    ];
  });
}
