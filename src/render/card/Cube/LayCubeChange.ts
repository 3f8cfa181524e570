/** Lets the player choose the cube for a slot of the shown hero. */

import { classOf } from '#classes';
import type { Results, Takes } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { type CubeEntry, cubeBag } from '#logic/entity/cubeBag';
import { type Taps, type Views, view } from '#views';
import { free } from '../../free';
import { MgrCmn } from '../../MgrCmn';
import { BindLSTip } from '../../scrollHints';
import { GetWayTip } from '../../tips/GetWayTip';
import { LayCubeTips } from './LayCubeTips';

/** Position and height of the list, below a worn cube and without one. */
const belowWorn = { y: 235, height: 615 };
const fullHeight = { y: 104, height: 745 };

/** The basic cube, which every player can get. */
const PLAIN_CUBE = 380001;

export class LayCubeChange extends MgrCmn<Views['mofanggenghuan']> {
  override leavesOthers = true;

  private worn: CubeEntry | undefined;
  private place = 0;

  constructor() {
    super(view('mofanggenghuan'));
  }

  get currentData(): CubeEntry | undefined {
    return this.worn;
  }
  get currentIndex(): number {
    return this.place;
  }

  OpenLay(place = 0, worn?: CubeEntry) {
    LayCubeTips.getMe().TurnOff();
    this.place = place;
    this.worn = worn?.index === undefined ? undefined : worn;
    this.TurnOn();
  }
  /** The ways to get a cube lead back here. */
  protected override takes(): Takes {
    return { cardrefresh: () => this.isOpen && this.draw() };
  }
  protected override results(): Results {
    return { '2.181': this.changed };
  }
  private changed({ dwRet }: OperResult) {
    if (dwRet) return;
    classOf('MgrHeroLay').getMe().refresh();
    this.TurnOff();
  }

  override InitLay() {
    const { listBag, imgTipNext } = this.uiView!;
    BindLSTip(listBag, imgTipNext);
  }
  protected override taps(): Taps<'mofanggenghuan'> {
    return free({ btnWay: () => GetWayTip.getMe().openID(PLAIN_CUBE) });
  }
  override BeforeTurnOn() {
    this.draw();
    this.uiView!.listBag.scrollTo(0);
  }
  private draw() {
    const { boxEquip, listBag, imgNothing } = this.uiView!;
    const cubes = cubeBag.bestFirst;
    boxEquip.visible = !!this.worn;
    boxEquip.dataSource = this.worn;
    Object.assign(listBag, this.worn ? belowWorn : fullHeight);
    listBag.array = cubes;
    imgNothing.visible = !cubes.length && !this.worn;
  }
}
