/**
 * Lists all attributes of a hero. Those with value 0 are hidden at first; showing them makes it
 * easy to compare two heroes line by line.
 */

import { handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import { CmnTable } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Cell, type Taps, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipsCmn } from '../tips/TipsCmn';

interface Shown {
  card?: EntityCard | null | undefined;
}

const RULES = 200277;
const FIGURE_HEIGHT = 224;
const COLUMNS = 2;
const ROW_HEIGHT = 42;
/** Maximum number of visible rows, and height of the window without them in px. */
const MAX_ROWS = 13;
const FRAME_HEIGHT = 464;
const BUTTON_HEIGHT = 76;
const NORMAL = '#4e2a26';
const PALE = '#9a8474';

export class LayHeroAbi extends TipsCmn<Views['shuxing'], Shown> {
  private figure: Figure | undefined;
  private others: Attr[] = [];

  constructor() {
    super(view('shuxing'));
  }

  override InitLay() {
    const { listAttr, imgAttrList, desc } = this.uiView!;
    listAttr.renderHandler = handler(this, this.drawRow);
    BindLSTip(listAttr, imgAttrList);
    desc.on('click', this, this.explain);
  }
  private explain() {
    PanelIntro.getMe().showDesc(RULES);
  }

  override Draw() {
    const { card } = this.m_Data ?? {};
    const { listBaseAttr, boxHero } = this.uiView!;
    const [base, others] = sheetOf(card?.AttrFull ?? []);
    listBaseAttr.array = AttrKind.GetRoundAttr(base);
    this.others = AttrKind.GetRoundAttr(others);
    const own = this.others.filter(({ value }) => value);
    this.list(own.length ? own : this.others);
    boxHero.visible = !!card;
    if (card) this.drawHero(card);
  }

  protected override taps(): Taps<'shuxing'> {
    return { btnRest: () => this.list(this.others) };
  }
  /** Adjusts the window's height to the number of rows. */
  private list(shown: Attr[]) {
    const lay = this.uiView!;
    const { listAttr, btnRest } = lay;
    const rest = this.others.length - shown.length;
    btnRest.visible = rest > 0;
    btnRest.label = `其余${rest}项`;
    listAttr.height = Math.min(MAX_ROWS, Math.ceil(shown.length / COLUMNS)) * ROW_HEIGHT;
    lay.height = FRAME_HEIGHT + listAttr.height + (rest ? BUTTON_HEIGHT : 0);
    listAttr.array = shown;
    listAttr.scrollTo(0);
  }

  private drawHero(hero: EntityCard) {
    const { labName, ziZhiBox, listStar, labLevel, labCP, boxModel } = this.uiView!;
    labName.text = hero.Name;
    ziZhiBox.dataSource = hero.Tpl;
    listStar.Star = hero.XingLev;
    labLevel.text = StrUtils.ToLev(hero.Lev);
    labCP.text = String(hero.Cp);
    this.figure?.destroy();
    this.figure = boxModel.addChild(FeatureUtils.getFigure(hero.ModelUI, FIGURE_HEIGHT));
  }

  /** Every other line has a background. Attributes with value 0 are pale. */
  private drawRow(row: Cell<'shuxing', 'listAttr'>, index: number) {
    row.getChildByName('imgBg').visible = Math.floor(index / COLUMNS) % 2 === 0;
    const { value } = row.dataSource;
    const amount = row.getChildByName('labAttr');
    amount.color = row.getChildByName('labName').color = value ? NORMAL : PALE;
    if (!value) amount.text = '0';
  }
}

/** Returns the four base attributes and all others, with 0 for those that are missing. */
function sheetOf(attrs: readonly Attr[]): [base: Attr[], others: Attr[]] {
  const known = AttrKind.AttrArrayToDic(attrs);
  const all = CmnTable.GetLBList('shuxingleixing_cp').map(({ enum: type }) => ({
    type,
    value: known[type]?.value ?? 0,
  }));
  const isBase = ({ type }: Attr) => type <= AttrKind.ATAT_Speed;
  return [all.filter(isBase), all.filter((attr) => !isBase(attr))];
}
