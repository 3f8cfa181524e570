/** Unbinds heroes: each costs an item and turns into a tradable one. */

import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Results } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { leastInvested } from '#logic/entity/invested';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { UnBingHeroCell } from '../runtime/UnBingHeroCell';
import { BindLSTip } from '../scrollHints';
import { Chooser } from './Chooser';
import { GetWayTip } from './GetWayTip';
import { TipMsg } from './TipMsg';

const MAX_AT_ONCE = 10;

const CAN_CHOOSE = 201131;
const LACKS_ITEM = 201137;
const NOTHING_CHOSEN = 201138;

/** Without this flag the server only checks whether the heroes can be unbound. */
const DO_IT = 1;
/** Result codes of a successful unbinding. */
export const UNBOUND = [0, 13];

const COLUMNS = 3;
const ROW = 236;

/** All heroes with the same template. */
export interface UnbindRow {
  Card: EntityCard;
  CardNum: number;
}

export class MgrUnBindHero extends Chooser<Views['UnBindHero'], UnBingHeroCell> {
  /** Heroes that can be unbound, least developed first. */
  private Cardbag: EntityCard[] = [];

  constructor() {
    super(view('UnBindHero'));
  }

  protected override results(): Results {
    return { '2.153': ({ dwRet }) => UNBOUND.includes(dwRet) && this.TurnOff() };
  }

  protected get list() {
    return this.uiView!.listItems;
  }
  private get item(): number {
    return GlobalID.getVal(GameValue.unbindItem);
  }

  override get Max(): number {
    return this.m_Used >= MAX_AT_ONCE ? 0 : super.Max;
  }

  override InitLay() {
    const { pList, imgArrow, ani1 } = this.uiView!;
    BindLSTip(pList, imgArrow);
    ani1.play();
  }

  override Draw() {
    const { pList, labNone, btnSure } = this.uiView!;
    this.reset(GlobalData.data.GetBag.GetItemCnt(this.item));
    const heroes = EntityCardMgr.getMe().Cards.filter(({ LB }) => !StrUtils.isEmpty(LB.UnBind));
    // The server refuses heroes that are in use, so they come last.
    const needed = new Set(heroes.filter((hero) => hero.DisMiss()));
    const byLevel = heroes.sort((a, b) => a.Lev - b.Lev);
    this.Cardbag = leastInvested(byLevel, false).sort((a, b) => +needed.has(a) - +needed.has(b));
    const rows = rowsOf(this.Cardbag);
    this.fill(pList, rows, COLUMNS, ROW);
    labNone.visible = btnSure.disabled = !rows.length;
    this.showUsed();
  }

  protected showUsed() {
    this.uiView!.labLeft.text = LT(CAN_CHOOSE, [this.m_Max - this.m_Used]);
  }

  /** Object ids of as many heroes per template as were picked. */
  protected pickedIds(): number[] {
    return this.pickers.flatMap(({ SelectItem: { Cardid, SelectNum } }) => {
      const heroes = this.Cardbag.filter(({ CardID }) => CardID === Cardid);
      return heroes.slice(0, SelectNum).map(({ OId }) => OId);
    });
  }

  QueryUse() {
    if (!this.m_Max) return TipMsg.messageLocal(LACKS_ITEM);
    this.ChkSel();
    if (!this.HasSel.length) return TipMsg.messageLocal(NOTHING_CHOSEN);
    this.send2svr('2.7', {
      thequerytype: QueryType.QT_UnbindCards,
      parm1: DO_IT,
      repparm1: this.HasSel,
    });
  }

  protected override taps(): Taps<'UnBindHero'> {
    return {
      btnSure: this.QueryUse,
      BtnGet: () => GetWayTip.getMe().openID(this.item),
    };
  }
}

/** One row per template, in order of ids. */
function rowsOf(heroes: readonly EntityCard[]): UnbindRow[] {
  const rows = new Map<number, UnbindRow>();
  for (const hero of heroes) {
    const row = rows.get(hero.CardID);
    if (row) row.CardNum++;
    else rows.set(hero.CardID, { Card: hero, CardNum: 1 });
  }
  return [...rows.values()].sort((a, b) => a.Card.CardID - b.Card.CardID);
}
