/**
 * The line-up for a trial beside a new hero: he stands at his place and stays there, others are lent, and six may fight on
 * any place. Saving it begins the fight.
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
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { TipsFmtShape } from '../../card/formation/TipsFmtShape';
import { MgrFormation } from '../../card/MgrFormation';
import { StageMgr } from '../../StageMgr';
import { TipMsg } from '../../tips/TipMsg';

/** So that no other line-up has the same. */
const KIND = 20_000;
const MAIN = 0;
const LEAD = -1;

const Text = { fight: 100469, stays: 101025, noLord: 200487 } as const;
const TITLES = [280215, 280214];

type Stage = Row<'shilianins_cp'> | Row<'shilianjuntuan_cp'>;

export class MgrSetFormationLay extends MgrFormation {
  override readonly saveText = Text.fight;
  override readonly isAlone = true;
  override readonly most = MAX_IN_TRIAL;
  override readonly onAll = true;
  override readonly showsAssists = false;
  override readonly takesLent = false;

  private tab = 0;
  private stage: Stage | undefined;
  /** The one who has to stand there, and the others who are lent. */
  private lead: EntityCard | undefined;
  private guests: readonly EntityCard[] = [];

  /** For a stage: 0 are those of the hero's own trial, 1 those of the guilds'. */
  open(index: number, tab: number) {
    this.tab = tab;
    this.stage = GetLB(tab ? 'shilianjuntuan_cp' : 'shilianins_cp').getDetail(index)!;
    this.lead = lentHero(leadOf(this.stage), LEAD);
    this.guests = guestsOf(this.stage).map((one, at) => lentHero(one, LEAD - 1 - at));
    this.Open(KIND);
  }

  // ---- the editor ------------------------------------------------------------------------------------

  /** The trial may be over then. */
  protected override takes(): Takes {
    return { ...super.takes(), '28.29': this.dayEnds };
  }
  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_NewCardsHD);
  }
  override Opened() {
    super.Opened();
    const { labTitle, ShowBox, HelpList, listCard } = this.uiView!;
    labTitle.text = LT(TITLES[this.tab]!);
    ShowBox.visible = this.guests.length > 0;
    HelpList.array = [...this.guests];
    listCard.top = ShowBox.y + (ShowBox.visible ? ShowBox.height : 0) + 8;
  }
  protected override taps(): Taps<'yingxiongbuzhen'> {
    return {
      ...super.taps(),
      btnLord: () => TipMsg.messageLocal(Text.noLord),
      // All places are open in any shape: it says which are taken first.
      btnShape: () => TipsFmtShape.getMe().open(this),
    };
  }
  /** Each time it begins with him alone. */
  override ChangeFormationType() {
    const { place: postype } = leadOf(this.stage!);
    const heroes = { [postype]: { cardonlyid: LEAD, belongtype: KIND, postype } };
    this.draft.load(KIND, { heroes, assists: {}, lord: 0, array: 0, shape: 0 });
    this.DrawUI();
  }
  override UpdateBox() {
    super.UpdateBox();
    if (!this.uiView) return;
    this.uiView.HelpList.refresh();
    this.uiView.imgTipLord.visible = false;
  }

  // ---- who comes -------------------------------------------------------------------------------------

  override getCard(id: number): EntityCard | undefined {
    return id < 0
      ? [this.lead, ...this.guests].find((hero) => hero?.OId === id)
      : super.getCard(id);
  }
  /** Of several who are the same the strongest fights, whichever was chosen: a lent one, or one of the player's own. */
  override GetZFScore(hero: EntityCard, fmt?: number): number {
    const isSame = ({ CardID }: EntityCard) => CardID === hero.CardID;
    const own = hero.OId === LEAD ? [] : EntityCardMgr.getMe().Cards.filter(isSame);
    const able = own.filter((one) => !whyNot(this.joinerOf(one), []));
    const scores = able.map((one) => super.GetZFScore(one, fmt));
    const isLent = hero.OId < 0 || this.guests.some(isSame);
    return Math.max(...scores, isLent ? this.lentScore : 0);
  }
  /** Who is lent is as strong as the heroes of the main line-up are on average. */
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
  /** Nor does he change his place. */
  override checkPos(point: Point, from: number) {
    const lead = leadOf(this.stage!).place;
    const to = this.board.placeAt(point, from);
    if (to !== undefined && (from === lead || to === lead)) TipMsg.messageLocal(Text.stays);
    else super.checkPos(point, from);
  }

  /** The best of all, also of those who are lent here. */
  override GetSorted(): EntityCard[] {
    return [...super.GetSorted(), ...this.guests].sort((one, other) => this.sortByCon(one, other));
  }
  override AutoSet() {
    super.AutoSet([LEAD]);
  }

  // ---- the fight -------------------------------------------------------------------------------------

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
