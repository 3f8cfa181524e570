/** What the stars of the gem dungeon bring, step by step. */

import { cascade, handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ItemTool } from '#logic/entity/ItemTool';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { BindLSTip } from '../../scrollHints';

const STARS = 230028;
const CLAIM_STARS = 2;

export class StarRwdPanel extends MgrCmn<Views['gemStars']> {
  override leavesOthers = true;

  constructor() {
    super(view('gemStars'));
  }

  override InitLay() {
    const { listRwd, imgArrow } = this.uiView!;
    BindLSTip(listRwd, imgArrow);
  }
  override BeforeTurnOn() {
    this.draw();
    cascade(this.uiView!.listRwd, { time: 300, gap: 100 });
  }

  draw() {
    const { s_GemIns: dungeon } = GlobalRef;
    this.uiView!.listRwd.array = dungeon.steps.map((step): Gift => {
      const state = dungeon.stateOfStep(step);
      return {
        title: LT(STARS, [step.index]),
        items: ItemTool.Parse2Itm(step.stageRwd),
        state: state === 'wait' ? 'locked' : state,
        act: handler(dungeon, dungeon.claim, [CLAIM_STARS, step.index]),
      };
    });
  }
}
