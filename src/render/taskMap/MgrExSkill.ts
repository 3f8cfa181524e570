/** Selection of an insight for a hero's slot. One used by another hero is moved. */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { achievementBook } from '#logic/entity/achievementBook';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { holderOf, skillOf } from './book';

const PLACED = 200337;
const HAS_IT = 200338;
const DONE = 0;

interface Choice {
  skill: number;
  holder: EntityCard | undefined;
  isRecommended: boolean;
}

export class MgrExSkill extends MgrCmn<Views['shanghe3']> {
  override leavesOthers = true;

  private nPos = 0;

  constructor() {
    super(view('shanghe3'));
  }

  /**
   * Both a change in what was learned and a change in the heroes affect the list, its holders and
   * the remove button.
   */
  protected override takes(): Takes {
    return { UChengJiuInfo: this.drawSoon, cardrefresh: this.drawSoon };
  }
  protected override results(): Results {
    return { '3.131': this.placed };
  }
  private placed({ dwRet }: OperResult) {
    // Only success is reported here. The window has been closed since the request was sent, so
    // there is nothing to redraw.
    if (dwRet === DONE) TipMsg.messageLocal(PLACED);
  }
  private drawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.draw);
  }

  // ---- what there is to choose ------------------------------------------------------------------

  private get hero(): EntityCard | undefined {
    return classOf('MgrHeroLay').getMe().card;
  }
  /** Number of unused insights. */
  get FreeNums(): number {
    // Counts over all learned insights, whichever slot is selected.
    return this.choices.filter(({ holder }) => !holder).length;
  }
  /** The hero's own first, then unused ones, then recommended ones. */
  private get choices(): Choice[] {
    const choices = achievementBook.learned.map(({ skillid: skill }) => ({
      skill,
      holder: holderOf(skill),
      isRecommended: GetLB('xinde_cp').getDetail(skill)?.res === '1',
    }));
    // The groups lie 2 apart and a recommendation is worth 1, so it only sorts within a group. The
    // hero's own give 0 or 1, unused ones 2 or 3, those of other heroes 4 or 5. An own insight
    // that isn't recommended (1) still comes before an unused one that is (2).
    const rank = ({ holder, isRecommended }: Choice) =>
      (holder === this.hero ? 0 : holder ? 4 : 2) + (isRecommended ? 0 : 1);
    // Equal ranks are sorted by id, so the order stays the same at each redraw.
    return choices.sort((a, b) => rank(a) - rank(b) || a.skill - b.skill);
  }
  /**
   * The insight in the selected slot, or undefined if the slot is empty.
   */
  private get worn() {
    return this.hero?.XinDe.find(({ npos }) => npos === this.nPos);
  }

  // ---- the window -------------------------------------------------------------------------------

  OpenNpos(place: number) {
    // Set before opening, since the drawing and the first selection depend on the slot.
    this.nPos = place;
    this.TurnOn();
  }
  override CanOpen(): boolean {
    return !!this.hero;
  }
  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listSkill, lay.imgArrow);
  }
  override BeforeTurnOn() {
    // The rows must be there before one of them is selected.
    this.draw();
    const { listSkill } = this.uiView!;
    const { worn, choices } = this;
    // Selects what the slot holds, or the first unused insight if it is empty. If neither exists
    // the index is -1, and placeChosen falls back to the first row.
    listSkill.selectedIndex = choices.findIndex(({ skill, holder }) =>
      worn ? skill === worn.skillid : !holder,
    );
    listSkill.scrollTo(0);
  }

  private draw() {
    const { listSkill, btnRemove, btnSet } = this.uiView!;
    // Each row carries its choice along, so placeChosen can read skill and holder from the
    // selected row without sorting again.
    listSkill.array = this.choices.map((choice) => {
      const { skill, holder, isRecommended } = choice;
      const { name, resID, effDesc } = skillOf(skill).baseInfo!;
      return {
        choice,
        icon: resPath('icon', resID),
        recommended: { visible: isRecommended && !holder },
        title: name,
        holder: holder ? `${holder.Name}携带中` : '',
        desc: StrUtils.FmtHtm(effDesc, '#7a5140', 23),
      };
    });
    btnRemove.disabled = !this.worn;
    btnSet.disabled = !listSkill.array.length;
  }

  protected override taps(): Taps<'shanghe3'> {
    return {
      btnSet: this.placeChosen,
      // The id 0 empties the slot. It uses the same request as placing an insight.
      btnRemove: () => this.send(0),
      btnTaskMap: this.openBook,
    };
  }

  /** Assigns the selected insight, or the first. Takes none from another hero unasked. */
  private placeChosen() {
    const { listSkill } = this.uiView!;
    // An empty list ends in the empty object, so choice is undefined and nothing is sent.
    const { choice } = listSkill.selectedItem ?? listSkill.array[0] ?? {};
    if (!choice) return;
    const { skill, holder } = choice;
    // This also applies to an insight in another slot of the same hero. The window stays open for
    // a different choice.
    if (holder === this.hero) return TipMsg.messageLocal(HAS_IT);
    if (!holder) return this.send(skill);
    const question = `${holder.Name}带着${skillOf(skill).baseInfo!.name}，换给${this.hero!.Name}？`;
    // The request goes out only if the player agrees. Until then the other hero keeps the insight.
    TipBox.STip(question, handler(this, this.send, [skill]));
  }
  /**
   * Closes without waiting for the answer, which arrives in placed.
   */
  private send(skillid: number) {
    this.send2svr('3.131', { cardonlyid: this.hero!.OId, npos: this.nPos, skillid });
    this.TurnOff();
  }
  private openBook() {
    this.TurnOff();
    const panel = classOf('MgrHeroLay').getMe();
    // Cleared before the hero panel closes, so that it has no window to return to when the book
    // opens.
    panel.backToMgr = undefined;
    panel.TurnOff();
    GlobalRef.s_tmXD.TurnOn();
  }
}
