/**
 * Selects what is used up to upgrade a cube: cubes of the same quality, or items that stand in for
 * them.
 */

import { GlobalData } from '#logic/data/GlobalData';
import { type CubeEntry, cubeBag } from '#logic/entity/cubeBag';
import { standInFor } from '#logic/entity/cubes';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { lineUp } from '../../forge/readiness';
import { MgrCmn } from '../../MgrCmn';
import { BindLSTip } from '../../scrollHints';
import { LayCubeUpGrade } from './LayCubeUpGrade';
import { cubesWantedBy } from './readiness';

/** One stand-in item of a stack. */
export interface StandIn {
  tpl: Row<'wuping_cp_utf8'>;
  isCube: false;
  index: number;
}

export class LayChooseCube extends MgrCmn<Views['mofangbeibao']> {
  override leavesOthers = true;

  private quality = 0;
  private needed = 0;
  private raised = 0;

  constructor() {
    super(view('mofangbeibao'));
  }

  OpenLay(quality: number, needed: number, raised: number) {
    // The values must be in place before `TurnOn`, because the list built in `BeforeTurnOn`
    // filters by quality and leaves out the cube being raised.
    Object.assign(this, { quality, needed, raised });
    this.TurnOn();
  }

  override InitLay() {
    const { listGrah, imgTipNext } = this.uiView!;
    BindLSTip(listGrah, imgTipNext);
  }
  override BeforeTurnOn() {
    // The rows are built here, while `Refresh` only redraws them and the counter after a change of
    // selection.
    this.uiView!.listGrah.array = this.materials;
    this.Refresh();
  }
  override Closed() {
    LayCubeUpGrade.getMe().DrawCost();
  }
  Refresh() {
    if (!this.isOpen && !this.uiView) return;
    this.uiView!.listGrah.refresh();
    this.uiView!.labCnt.text = `${LayCubeUpGrade.getMe().chosen}/${this.needed}`;
  }

  /** Stand-in items first, then the weakest cubes. */
  private get materials(): (StandIn | CubeEntry)[] {
    const item = standInFor(this.quality);
    const count = item ? GlobalData.data.GetBag.GetItemCnt(item) : 0;
    const tpl = CmnTable.GetItemLB(item)!;
    const cubes = cubeBag.bestFirst.filter(
      ({ orderinfo, info }) => orderinfo?.pinzhi === this.quality && info.oid !== this.raised,
    );
    return [
      ...Array.from({ length: count }, (_, index) => ({ tpl, isCube: false as const, index })),
      ...cubes.reverse(),
    ];
  }

  /** Selects from the top of the list, with cubes last that the line-up should wear. */
  private chooseAll() {
    const window = LayCubeUpGrade.getMe();
    // Earlier choices count towards the limit in `LayCubeUpGrade`, so they have to go before the
    // new ones are added.
    window.Clear();
    const wanted = cubesWantedBy(lineUp());
    const isWanted = (one: StandIn | CubeEntry) => one.isCube && wanted.has(one);
    const spareFirst = this.materials.sort(
      (one, other) => Number(isWanted(one)) - Number(isWanted(other)),
    );
    // Cutting at `needed` keeps `Add` and `Addidx` from reaching the message about a full
    // selection. A shorter list simply leaves the selection incomplete.
    for (const entry of spareFirst.slice(0, this.needed)) {
      if (entry.isCube) window.Add(entry.info.oid!);
      else window.Addidx(entry.index);
    }
  }
  protected override taps(): Taps<'mofangbeibao'> {
    return {
      btnyjxz: this.chooseAll,
      btnSure: this.TurnOff,
    };
  }
}
