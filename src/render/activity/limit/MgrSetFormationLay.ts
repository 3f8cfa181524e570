/**
 * Line-up for a trial of a new hero, who has a fixed place. Other heroes are lent, and all places
 * are available to the six fighters. Saving starts the fight.
 */

import type { Point } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { assists } from '#logic/entity/assists';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { guestsOf, type Lent, leadOf, MAX_IN_TRIAL, TrialAsk } from '#logic/entity/heroTrial';
import { whyNot } from '#logic/entity/joining';
import { lineUps } from '#logic/entity/LineUps';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { Taps } from '#views';
import { TipsFmtShape } from '../../card/formation/TipsFmtShape';
import { MgrFormation } from '../../card/MgrFormation';
import { StageMgr } from '../../StageMgr';
import { TipMsg } from '../../tips/TipMsg';

/** Not used by any other line-up. */
const LINE_UP_TYPE = 20_000;
const MAIN = 0;
const LEAD = -1;

const Text = { fight: 100469, stays: 101025, noLord: 200487 } as const;
const TITLES = ['英雄试炼', '公会试炼'];

type Stage = Row<'shilianins_cp'> | Row<'shilianjuntuan_cp'>;

export class MgrSetFormationLay extends MgrFormation {
  override readonly saveText = Text.fight;
  override readonly isAlone = true;
  override readonly most = MAX_IN_TRIAL;
  override readonly onAll = true;
  override readonly showsAssists = false;
  override readonly takesLent = false;
  override get takesLord() {
    return false;
  }

  private tab = 0;
  private stage: Stage | undefined;
  /** The new hero, and the lent ones. */
  private lead: EntityCard | undefined;
  private guests: readonly EntityCard[] = [];

  /** Opens it for a stage of the hero's trial (`tab` 0) or of the guild's (1). */
  open(index: number, tab: number) {
    this.tab = tab;
    this.stage = GetLB(tab ? 'shilianjuntuan_cp' : 'shilianins_cp').getDetail(index)!;
    this.lead = lentHero(leadOf(this.stage), LEAD);
    this.guests = guestsOf(this.stage).map((one, at) => lentHero(one, LEAD - 1 - at));
    this.Open(LINE_UP_TYPE);
  }

  // ---- editor -----------------------------------------------------------------------------------

  /** The trial may end while the editor is open. */
  protected override takes(): Takes {
    return { ...super.takes(), '28.29': this.dayEnds };
  }
  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_NewCardsHD);
  }
  override Opened() {
    super.Opened();
    const { labTitle, ShowBox, HelpList, listCard } = this.uiView!;
    labTitle.text = TITLES[this.tab]!;
    ShowBox.visible = this.guests.length > 0;
    HelpList.array = [...this.guests];
    listCard.top = ShowBox.y + (ShowBox.visible ? ShowBox.height : 0) + 8;
  }
  protected override taps(): Taps<'yingxiongbuzhen'> {
    return {
      ...super.taps(),
      btnLord: () => TipMsg.messageLocal(Text.noLord),
      // Every formation allows all places; it only determines which are filled first.
      btnShape: () => TipsFmtShape.getMe().open(this),
    };
  }
  /** Always starts with only the new hero. */
  override ChangeFormationType() {
    const { place: postype } = leadOf(this.stage!);
    const heroes = { [postype]: { cardonlyid: LEAD, belongtype: LINE_UP_TYPE, postype } };
    this.draft.load(LINE_UP_TYPE, { heroes, assists: {}, lord: 0, array: 0, shape: 0 });
    this.DrawUI();
  }
  override UpdateBox() {
    super.UpdateBox();
    if (!this.uiView) return;
    this.uiView.HelpList.refresh();
  }

  // ---- candidates -------------------------------------------------------------------------------

  override getCard(id: number): EntityCard | undefined {
    return id < 0
      ? [this.lead, ...this.guests].find((hero) => hero?.OId === id)
      : super.getCard(id);
  }
  /**
   * Of several copies of a hero the strongest one fights, lent or owned, whichever was selected.
   */
  override GetZFScore(hero: EntityCard, fmt?: number): number {
    const isSame = ({ CardID }: EntityCard) => CardID === hero.CardID;
    const own = hero.OId === LEAD ? [] : EntityCardMgr.getMe().Cards.filter(isSame);
    const able = own.filter((one) => !whyNot(this.joinerOf(one), []));
    const scores = able.map((one) => super.GetZFScore(one, fmt));
    const isLent = hero.OId < 0 || this.guests.some(isSame);
    return Math.max(...scores, isLent ? this.lentScore : 0);
  }
  /** Lent heroes have the average power of the main line-up's heroes. */
  private get lentScore(): number {
    const main = lineUps.idsIn(MAIN).flatMap((id) => CardUtils.getCard(id) ?? []);
    const scores = main
      .filter(({ Camp }) => !assists(Camp))
      .map((one) => super.GetZFScore(one, MAIN));
    return Math.round(scores.reduce((sum, score) => sum + score, 0) / Math.max(1, scores.length));
  }

  protected override mayLeave({ OId }: EntityCard): boolean {
    return OId !== LEAD;
  }
  override takeOut(hero: EntityCard) {
    if (this.mayLeave(hero)) this.Del(hero);
    else TipMsg.messageLocal(Text.stays);
  }
  /** The new hero can't be moved. */
  override checkPos(point: Point, from: number) {
    const lead = leadOf(this.stage!).place;
    const to = this.board.placeAt(point, from);
    if (to !== undefined && (from === lead || to === lead)) TipMsg.messageLocal(Text.stays);
    else super.checkPos(point, from);
  }

  /** Includes the lent heroes. */
  override GetSorted(): EntityCard[] {
    return [...super.GetSorted(), ...this.guests].sort((one, other) => this.sortByCon(one, other));
  }
  override AutoSet() {
    super.AutoSet([LEAD]);
  }

  // ---- fight ------------------------------------------------------------------------------------

  /** The next trial begins with the new hero alone. */
  override click2Close() {
    this.TurnOff();
  }

  override Op_Save() {
    const setinfos = Object.values(this.draft.heroes).map(({ cardonlyid, postype: itemcount }) => ({
      itemid: this.getCard(cardonlyid)!.CardID,
      itemcount,
    }));
    const request = { opt: TrialAsk.fight, setinfos, zhenfatype: 0 };
    const stage = this.stage!;
    if (!('lev' in stage)) this.send2svr('28.108', { ...request, nIndex: stage.index });
    else {
      const isFirst = !GlobalRef.s_heroTrial.FightIdx;
      const level = isFirst ? { nClanLevel: stage.lev } : {};
      this.send2svr('28.191', { ...request, nIndex: stage.stage, ...level });
    }
  }
}

function lentHero({ template, level }: Lent, id: number): EntityCard {
  const insqua = GetLB('cards_cp').getDetail(template)!.star;
  const lev = level || GlobalData.MyLev();
  return new EntityCard({ cardid: template, cardonlyid: id, lev, insqua });
}
