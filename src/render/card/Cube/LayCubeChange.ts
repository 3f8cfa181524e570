/** Lets the player choose the cube that the hero at hand wears in a place. */

import { classOf } from '#classes';
import type { Results } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { type CubeEntry, cubeBag } from '#logic/entity/cubeBag';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { BindLSTip } from '../../scrollHints';
import { GetWayTip } from '../../tips/GetWayTip';
import { LayCubeTips } from './LayCubeTips';

/** Where the list begins and how high it is, with a cube above it and without. */
const below = { y: 235, height: 615 };
const alone = { y: 104, height: 745 };

/** The first cube of everybody. */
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
    return { btnWay: () => GetWayTip.getMe().openID(PLAIN_CUBE) };
  }
  override BeforeTurnOn() {
    const { boxEquip, listBag, imgNothing } = this.uiView!;
    const cubes = cubeBag.bestFirst;
    boxEquip.visible = !!this.worn;
    boxEquip.dataSource = this.worn;
    Object.assign(listBag, this.worn ? below : alone);
    listBag.array = cubes;
    listBag.scrollTo(0);
    imgNothing.visible = !cubes.length && !this.worn;
  }
}
