/** The carnival's wheel. A light runs along the prizes and stops at the one drawn by the server. */

import type { Box } from '#engine';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import { drawCost, prizesOf } from '#logic/entity/carnival';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbNewServerGiftDB, pbNewServerGiftRet } from '#netData';
import { getBit } from '#utils/bits';
import { type Taps, type Views, view } from '#views';
import { LayGotEasy } from '../../item/LayGotEasy';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { MgrActBase } from '../MgrActBase';
import { RunningLight } from '../RunningLight';

const RULES = 200808;
/** Activity with the packs that contain tickets. */
const PACKS = 629;
const SLOTS = 10;
/** Time per slot in ms. */
const STEP_MS = 100;

export class MgrKFPresent extends MgrActBase<Views['kaifukuizeng']> {
  static override readonly page = { group: Group.AD_OpenSvr, kind: Kind.hd_kuizeng };

  private nCount = 0;
  private AwardBit = 0;
  /** The slot where the light will stop; undefined while the wheel rests. */
  private won: number | undefined;
  private readonly lamp = new RunningLight(
    { first: STEP_MS, rounds: 1 },
    (at) => this.light(at),
    () => this.stop(),
  );

  constructor() {
    super(view('kaifukuizeng'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.225': this.drawn,
      '28.226': this.sync,
      itemCmdUpdateBagItem: this.bagChanged,
    };
  }
  /** Not redrawn here: a prize is only marked as won when the light has stopped there. */
  private sync({ nCount, nGot }: pbNewServerGiftDB) {
    this.nCount = nCount;
    this.AwardBit = nGot;
    this.RedDot();
  }

  // ---- page -------------------------------------------------------------------------------------

  /** If the player leaves during the animation, the prize is shown immediately. */
  override Closed() {
    super.Closed();
    if (this.won !== undefined) this.stop();
  }
  override DrawUI() {
    if (this.won !== undefined) return;
    const things = thingsOf(prizesOf(this.m_BaseACSubLBs));
    for (const [i, slot] of this.slots.entries()) {
      slot.dataSource = {
        boxitm: { dataSource: things[i] },
        lock: { visible: getBit(this.AwardBit, i) },
        zhao: { visible: false },
      };
    }
    this.drawCosts();
  }
  private get slots(): Box[] {
    const lay = this.uiView!;
    return Array.from({ length: SLOTS }, (_, at) => lay[`box${at as 0}`]);
  }
  private drawCosts() {
    if (!this.isOpen || this.won !== undefined) return;
    const { boxCost, btnget, imgTip } = this.uiView!;
    imgTip.visible = boxCost.showPrice(this.ticket, drawCost(this.nCount));
    btnget.disabled = false;
  }
  private bagChanged() {
    this.drawCosts();
    this.RedDot();
  }
  protected override RedDot() {
    this.showDot(owned(this.ticket) >= drawCost(this.nCount));
  }
  private get ticket(): number {
    return GlobalID.getVal(GameValue.carnivalTicket);
  }

  protected override taps(): Taps<'kaifukuizeng'> {
    return {
      btnget: this.draw,
      btngo: () => this.ACFather?.ChangeAct(PACKS),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  private draw() {
    if (this.won === undefined) this.send2svr('28.224');
  }

  // ---- animation --------------------------------------------------------------------------------

  private drawn({ code, index }: pbNewServerGiftRet) {
    TipMsg.StrErr('28.225', code);
    if (code) return;
    this.won = index;
    if (!this.isOpen) return this.stop();
    this.uiView!.btnget.disabled = true;
    this.uiView!.imgTip.visible = false;
    LayGotEasy.getMe().prepare();
    this.lamp.run(SLOTS, index);
  }
  private light(lit: number) {
    for (const [at, slot] of this.slots.entries()) {
      slot.getChildByName('zhao')!.visible = at === lit;
    }
  }
  private stop() {
    this.lamp.stop();
    // Prizes are unknown if the page hasn't been opened since the login.
    const prize = prizesOf(this.m_BaseACSubLBs)[this.won!];
    this.won = undefined;
    if (prize) LayGotEasy.getMe().OpenLay(thingsOf([prize]));
    this.refresh();
  }
}
