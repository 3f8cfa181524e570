/** A feature's rules, opened by its question mark: `PanelIntro.getMe().showDesc(200325)`. */

import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

/** Placeholder for the general rules, and their text, which also replaces missing rules. */
const GENERAL = 100138;
const GENERAL_TEXT = 100093;

/** Margins between text, sheet and view. */
const EDGES = 78;
const ABOVE = 40;

/** Words for what is paid with money. */
const PAID = /贵宾|月卡|特权|充值/;

export class PanelIntro extends MgrCmn<Views['tishi']> {
  override leavesOthers = true;

  /** Longer texts scroll. */
  readonly MAX_HEIGHT = 600;

  /** Text id; 0 for markup passed directly. */
  private _introID = 0;
  private _descStr = '';

  constructor() {
    super(view('tishi'));
  }

  showDesc(textId: number) {
    this._introID = textId;
    this.open();
  }

  /** The same beside a button; the sheet has one width everywhere. */
  adaptShow(textId: number) {
    this.showDesc(textId);
  }

  /** Shows markup that isn't in the string table. */
  showDescStr(html: string) {
    this._introID = 0;
    this._descStr = html;
    this.open();
  }

  override InitLay() {
    const { htmlCotent } = this.uiView!;
    Object.assign(htmlCotent, { color: CommonColor.CC_Liangbai, lineHeight: 30, letterSpacing: 3 });
  }

  override BeforeTurnOn() {
    this.draw();
  }

  private open() {
    if (this.TurnOn() && this.isOpen) this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    const { imgBg, pIntro, htmlCotent } = lay;
    htmlCotent.innerHTML = this.text;
    htmlCotent.height = Number.NaN;
    const shown = Math.min(this.MAX_HEIGHT, htmlCotent.height);
    pIntro.height = shown;
    pIntro.scrollTo();
    imgBg.height = shown + EDGES;
    lay.height = shown + EDGES + ABOVE;
  }

  private get text(): string {
    if (!this._introID) return this._descStr;
    const isKnown = this._introID !== GENERAL && GetLB('String_cp').find(this._introID);
    if (!isKnown) return StrUtils.LT(GENERAL_TEXT);
    return StrUtils.FmtHtm(rulesOf(this._introID), CommonColor.CC_Liangbai, 24);
  }
}

/** While payments are closed, rules about what they bring are left out. */
function rulesOf(textId: number): string {
  const rules = StrUtils.LT(textId);
  if (PlatformInterface.getMe().canPay()) return rules;
  const isFree = (rule: string) => !PAID.test(rule);
  return rules.split('/n').filter(isFree).join('/n');
}
