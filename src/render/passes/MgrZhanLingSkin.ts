/** The passes of skins, which take turns: each day opens a level, and who unlocks one wears the skin at once. */

import { Pass, skinPasses } from '#enmu/Pass';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { passes } from '#logic/entity/passes';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { PassBoard } from './PassBoard';

export class MgrZhanLingSkin extends MgrCmn<Views['zhanling1']> {
  override leavesOthers = true;
  private readonly board = new PassBoard(
    this,
    () => skinPasses.find((pass) => passes.record(pass)) ?? Pass.SKIN_1,
  );

  constructor() {
    super(view('zhanling1'), false);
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
