/** Result of a ranked match: points, and the new lantern after a promotion. */

import type { Box, Node } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { beginOf, gradeOf } from '#logic/entity/ranked';
import type { stReturnDuanweiBattleResult } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { TipsCmn } from '../tips/TipsCmn';

const Text = { unchanged: 100409, present: 100589, ofSeason: 100590 };
const WON = '11013';
const LOST = '11024';
const GAINED = '#d0620b';
const FEWER = '#c45050';
const UP = 'ui/baseImg/img_jt15.png';
const DOWN = 'ui/baseImg/img_jt16.png';

export class LayCFFRet extends TipsCmn<Views['rankedResult'], stReturnDuanweiBattleResult> {
  constructor() {
    super(view('rankedResult'));
  }

  showRet(result: stReturnDuanweiBattleResult) {
    this.open(result);
  }

  override Draw() {
    const lay = this.uiView!;
    const { oldId, newId, newVal, prizes, fightresult } = this.m_Data!;
    // Points count from the start of the grade: with 1250 in the season and a grade that begins at
    // 1200, this is 50.
    const inGrade = newVal - beginOf(newId);
    this.drawWord(fightresult!.win);
    this.drawChange();
    // Any change of grade shows the old and the new lantern, a lower grade as well as a higher
    // one.
    lay.boxUpLev.visible = oldId !== newId;
    lay.boxLev.visible = oldId === newId;
    if (oldId === newId) this.drawSame(inGrade);
    else this.drawNew();
    lay.labCurPoitns.text = LT(Text.present) + inGrade;
    lay.labTotalPoints.text = LT(Text.ofSeason) + newVal;
    lay.listItems.array = thingsOf(prizes);
  }

  private drawWord(hasWon: boolean) {
    const box: Node = this.uiView!.imgEff;
    // The window is drawn again for each result, so the previous word has to go first.
    box.destroyChildren();
    EffUtils.playSkEffect(box, hasWon ? WON : LOST, 'loop', true);
  }

  private drawChange() {
    const { labAddPoints, imgArrow } = this.uiView!;
    // The number has no sign, as arrow and colour give the direction: from 1200 to 1185 it shows
    // 15 with the arrow down. Without a change the arrow is hidden and a text replaces the number.
    const change = this.m_Data!.newVal - this.m_Data!.oldVal;
    imgArrow.visible = change !== 0;
    imgArrow.skin = change > 0 ? UP : DOWN;
    labAddPoints.text = change ? `${Math.abs(change)}` : LT(Text.unchanged);
    labAddPoints.color = change < 0 ? FEWER : GAINED;
  }

  /**
   * Fills two bars, one towards the next grade and one from `newTmpVal` towards `downPoints`. Both
   * stop at full, but the label doesn't: 130 of 100 points fill the bar and still read 130/100.
   */
  private drawSame(points: number) {
    const lay = this.uiView!;
    const { newId, newTmpVal } = this.m_Data!;
    const { name, reqPoints, downPoints } = gradeOf(newId)!;
    lay.lantern.dataSource = newId;
    lay.labLev.text = name;
    lay.prgUpLev.value = Math.min(1, points / reqPoints);
    lay.labPoints.text = `${points}/${reqPoints}`;
    lay.prgDownLev.value = Math.min(1, newTmpVal / downPoints);
  }

  /**
   * Both ids must be known grades, since their names are read without a fallback.
   */
  private drawNew() {
    const lay = this.uiView!;
    const { oldId, newId } = this.m_Data!;
    (lay.lanternOld as Box).dataSource = oldId;
    (lay.lanternNew as Box).dataSource = newId;
    lay.labLastLev.text = gradeOf(oldId)!.name;
    lay.labNewLev.text = gradeOf(newId)!.name;
  }

  protected override taps(): Taps<'rankedResult'> {
    return { btnDone: this.TurnOff };
  }
}
