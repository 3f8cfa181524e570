/**
 * The passes of skins, which alternate. Each day reaches a level, and unlocking the pass gives the
 * skin immediately.
 */

import { Pass, skinPasses } from '#enmu/Pass';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { summonFirst } from '#logic/entity/lackedHero';
import { passes } from '#logic/entity/passes';
import { pairsOf } from '#utils/pairs';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { GetWayTip } from '../tips/GetWayTip';
import { TipMsg } from '../tips/TipMsg';
import { PassBoard } from './PassBoard';

export class MgrZhanLingSkin extends MgrCmn<Views['zhanling1']> {
  override leavesOthers = true;
  private readonly board = new PassBoard(this, () => this.pass, {
    isReady: () => this.hasWearer(),
  });

  constructor() {
    super(view('zhanling1'), false);
  }
  private get pass(): number {
    return skinPasses.find((pass) => passes.record(pass)) ?? Pass.SKIN_1;
  }
  /**
   * Leads to the hero if the player doesn't own the one who wears the skin, instead of selling it.
   */
  private hasWearer(): boolean {
    const [first] = passes.levels(this.pass);
    const [missing] = pairsOf(first?.actRwd ?? []).flatMap(
      ([item]) => GlobalRef.s_CardDisTip.missingWearer(item) ?? [],
    );
    if (!missing) return true;
    TipMsg.message(summonFirst(missing));
    GetWayTip.getMe().openHero({ template: missing.id });
    return false;
  }

  override MgrInit() {
    RTNav.AddNav('tabReward', 'skins', this, 'boxContent', GlobalRef.s_ZLMgr);
  }
  protected override listeners() {
    return [this.board];
  }
  override Opened() {
    this.board.open();
  }
  override Closed() {
    this.board.close();
  }
}
