/** Shows the chance that an assist steps in when a hero falls, and lets the player raise it. */

import { classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import type { Results, Takes } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { descentAt } from '#logic/entity/assists';
import { IntPair } from '#logic/tables/IntPair';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';
import { AssistJob, showSourceOfMissing } from './assistWork';

/**
 * Shows the hero that is selected in the hero window and keeps no copy of it, so each drawing
 * reads the hero and its level anew. Raising sends a request, and the window is redrawn when the
 * answer, a bag change or a card refresh arrives. The present chance, the next one and the cost
 * all come from the rows of descentAt.
 */
const HAS_RISEN = 200506;
/** Tables have chances in units of 0.01 %. */
const PERCENT = 100;

export class LayAssistStageOdds extends MgrCmn<Views['AssistOddsUp']> {
  override readonly opensWith = FunctionID.FID_ZhuZhan;
  override leavesOthers = true;

  constructor() {
    super(view('AssistOddsUp'));
  }

  protected override takes(): Takes {
    return {
      bagRefresh: this.refresh,
      itemCmdUpdateBagItem: this.refresh,
      UIE_CARD_REFRESH: this.refresh,
    };
  }
  protected override results(): Results {
    return { '3.170': this.answered };
  }
  private answered({ dwRet, nParam3 }: OperResult) {
    if (!this.isOpen) return;
    // On failure the cost is still that of the level which the player tried to reach.
    if (dwRet) return showSourceOfMissing(dwRet, this.needItm);
    // Other jobs share this answer, so the message is limited to raising, while the redraw follows
    // any success.
    if (Number(nParam3) === AssistJob.raise) TipMsg.messageLocal(HAS_RISEN);
    this.draw();
  }
  private refresh() {
    if (this.isOpen) this.draw();
  }

  override CanOpen(): boolean {
    // The getter below claims that there is a hero even when none is selected. This check keeps
    // the window closed in that case, so the drawing code can rely on it.
    return !!this.hero && super.CanOpen();
  }
  protected override taps(): Taps<'AssistOddsUp'> {
    return { btnUpgrade: this.raise };
  }
  override BeforeTurnOn() {
    this.draw();
  }

  private get hero() {
    return classOf('MgrHeroLay').getMe().card!;
  }
  private get level(): number {
    // A hero without a level counts as level 1, so its first raise shows the cost of level 2.
    return this.hero.assistLv || 1;
  }
  private get needItm(): IntPair[] {
    // The list shows the first item of the price and no others. Without a next level it is empty.
    return IntPair.parseToArray(descentAt(this.level + 1)?.CostItm ?? '').slice(0, 1);
  }

  private raise() {
    this.send2svr('3.170', { opttype: AssistJob.raise, cardonlyid: this.hero.OId });
  }

  private draw() {
    const lay = this.uiView!;
    const { hero, level } = this;
    // No row above the present level means that the highest is reached: cost, button and next
    // chance disappear, and the label for the maximum takes their place.
    const next = descentAt(level + 1);
    lay.icon.dataSource = hero;
    lay.labSkill.text = `降临${StrUtils.ToLev(level)}`;
    lay.htmlskdesc.innerHTML = StrUtils.FmtHtm(
      '伙伴倒下时，他有机会登场顶上，实力取他与场上伙伴的平均',
      '#5c3b38',
      24,
    );
    // The present level must have a row, while the next one is checked before its chance is
    // written.
    lay.htmlDetail.innerHTML = chanceAt(level);
    lay.htmlDetail2.innerHTML = next ? chanceAt(level + 1) : '';
    lay.listCost.array = this.needItm;
    lay.boxCost.visible = lay.btnUpgrade.visible = lay.LabNext.visible = !!next;
    lay.labMax.visible = !next;
  }
}

function chanceAt(level: number): string {
  // A table value of 1250 is shown as 12.5 %. The level must exist in the table.
  const percent = descentAt(level)!.Probability / PERCENT;
  return StrUtils.FmtHtm(`登场概率{c:c0501a ${percent}}%`, '#5c3b38', 24);
}
