/** Selects cubes to dismantle. */

import { GlobalID } from '#enmu/GlobalID';
import { type CubeEntry, cubeBag } from '#logic/entity/cubeBag';
import { MAX_AT_ONCE, refundOfMelting } from '#logic/entity/cubes';
import { isInvested } from '#logic/entity/invested';
import { type Taps, type Views, view } from '#views';
import { lineUp } from '../../forge/readiness';
import { MgrCmn } from '../../MgrCmn';
import { BindLSTip } from '../../scrollHints';
import { TipMsg } from '../../tips/TipMsg';
import { LayCubeResolveTip } from './LayCubeResolveTip';
import { LayCubeTips } from './LayCubeTips';
import { cubesWantedBy } from './readiness';

const ENOUGH = 100020;
/** Cubes of this quality are only taken apart if the player selects them by hand. */
const BEST = 4;

export class LayCubeResolve extends MgrCmn<Views['mofangfenjie']> {
  override leavesOthers = true;

  /** Selected cubes by id, in the order of selection. */
  private readonly SelCube = new Map<number, CubeEntry>();

  constructor() {
    super(view('mofangfenjie'));
  }

  get IDArr(): readonly number[] {
    // A new array for each call, so a list handed out earlier keeps its ids when the selection is
    // cleared.
    return [...this.SelCube.keys()];
  }
  private get most(): number {
    return GlobalID.getVal(MAX_AT_ONCE);
  }
  /** Cubes in the bag, weakest first. */
  private get cubes(): CubeEntry[] {
    return cubeBag.bestFirst.reverse();
  }

  /**
   * Starts with only the opened cube selected. `cube` is its id, the same value as
   * `entry.info.oid`, by which `chooseAll` also stores its cubes.
   */
  OpenLay(cube: number, entry: CubeEntry) {
    LayCubeTips.getMe().TurnOff();
    this.SelCube.clear();
    this.SelCube.set(cube, entry);
    this.TurnOn();
  }
  override InitLay() {
    const { listGrah, imgTipNext } = this.uiView!;
    BindLSTip(listGrah, imgTipNext);
  }
  override BeforeTurnOn() {
    this.uiView!.listGrah.array = this.cubes;
    this.drawChoice();
  }
  override Closed() {
    this.SelCube.clear();
  }

  Add(cube: number, entry: CubeEntry) {
    // Selecting a cube twice changes nothing and uses no second place. This test comes before the
    // limit, so a full selection shows no message for a cube that is already in it.
    if (this.SelCube.has(cube)) return;
    if (this.SelCube.size >= this.most) TipMsg.messageLocal(ENOUGH, [this.most]);
    else this.SelCube.set(cube, entry);
    // Redraws even if the limit refused the cube, so list and counter match `SelCube` in both
    // cases.
    this.drawChoice();
  }
  Del(cube: number) {
    this.SelCube.delete(cube);
    this.drawChoice();
  }
  private drawChoice() {
    this.uiView!.listGrah.refresh();
    this.uiView!.labCnt.text = `${this.SelCube.size}/${this.most}`;
  }

  protected override taps(): Taps<'mofangfenjie'> {
    return {
      btnyjxz: this.chooseAll,
      btnSure: this.melt,
    };
  }
  /** Leaves out the best quality, raised cubes, and what the line-up should wear. */
  private chooseAll() {
    const wanted = cubesWantedBy(lineUp());
    // Keeps the order of `cubes`, weakest first, so the cut at `most` below takes the weakest.
    // With a limit of 10 and 12 suitable cubes, the two strongest of them stay unselected.
    const plain = this.cubes.filter(
      (cube) => cube.orderinfo!.pinzhi < BEST && !isInvested(cube.info) && !wanted.has(cube),
    );
    if (!plain.length) TipMsg.message('没有可以一键选择的道具');
    // Replaces the former selection, cubes selected by hand included. If nothing suits, the
    // selection ends up empty after the message.
    this.SelCube.clear();
    for (const entry of plain.slice(0, this.most)) this.SelCube.set(entry.info.oid!, entry);
    this.drawChoice();
  }
  private melt() {
    if (!this.SelCube.size) return;
    // The refund is worked out from the plain cube data, and the ids are passed separately for the
    // request.
    const chosen = [...this.SelCube.values()].map(({ info }) => info);
    // The ids must be read before `TurnOff`, because `Closed` empties `SelCube`. The confirmation
    // keeps its own array and so does not lose them.
    LayCubeResolveTip.getMe().OpenLay(refundOfMelting(chosen), this.IDArr);
    this.TurnOff();
  }
}
