/** Stores which heroes are deputies of which others. The window lets the player choose a deputy. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { CardUtils } from '#logic/entity/CardUtils';
import { deputyGives, wantedAt } from '#logic/entity/deputies';
import { Purpose } from '#logic/entity/duties';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { Messages } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { choose } from '../../choosing';
import { TipBox } from '../../msgBox/TipBox';
import { BindLSTip } from '../../scrollHints';
import { GetWayTip } from '../../tips/GetWayTip';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { fitRows } from '../../windows/fitRows';
import { asDeputy, attrText, candidates } from './MgrFuJiang';

const NOBODY = -1;
const RELEASE = 100032;
const NOBODY_CHOSEN = 100029;

interface Place {
  owner: EntityCard;
  /** Index of the place. */
  place: number;
}

export class MgrFuJiangGrid extends TipsCmn<Views['fujiangxuanze'], Place> {
  /** Owner ids by deputy id. */
  private readonly dic = new Map<number, number>();
  /** Ids of the selected hero and of the present deputy, 0 for none. */
  _onlyId = 0;
  _sisOnlyId = 0;

  constructor() {
    super(view('fujiangxuanze'));
  }

  protected override takes(): Takes {
    return {
      '2.88': this.sync,
      '2.92': ({ thecode }) => TipMsg.StrErr('2.92', thecode),
      // The ways to get a hero lead back here.
      cardrefresh: () => this.isOpen && this.Draw(),
    };
  }
  private sync({ syscards }: Messages['2.88']) {
    this.dic.clear();
    for (const { itemid, itemcount } of syscards) this.dic.set(itemid, itemcount);
  }

  // ---- queries ----------------------------------------------------------------------------------

  RET_src(deputy: number): number {
    return this.dic.get(deputy) ?? NOBODY;
  }
  /**
   * Whether a hero is a deputy. `offerRelease` asks the player to release it, and calls `freed`
   * afterwards.
   */
  isSISCard(hero: number, offerRelease = false, freed?: () => void): boolean {
    const isDeputy = this.dic.has(hero);
    if (isDeputy && offerRelease) {
      TipBox.STip(LT(RELEASE), handler(this, this.release, [hero, freed]));
    }
    return isDeputy;
  }
  private release(deputy: number, freed?: () => void) {
    const owner = CardUtils.getCard(this.RET_src(deputy));
    const entry = owner?.sisCards.find(({ itemid }) => itemid === deputy);
    if (!owner || !entry) return;
    const released = ({ thecode }: Messages['2.92']) => thecode || freed?.();
    this.send2svr('2.91', { cardonlyid: owner.OId, gridindex: entry.itemcount }, released);
  }

  // ---- window -----------------------------------------------------------------------------------

  /** Opens the window for a hero's place, which is counted from 1 here. */
  ShowMe(owner: EntityCard, place: number, _index: number) {
    const now = owner.sisCards.find(({ itemcount }) => itemcount === place - 1);
    this._onlyId = this._sisOnlyId = now?.itemid ?? 0;
    this.open({ owner, place: place - 1 });
  }

  override InitLay() {
    const { listCard, imgArrow } = this.uiView!;
    BindLSTip(listCard, imgArrow);
  }
  protected override taps(): Taps<'fujiangxuanze'> {
    return {
      btnSure: this.appoint,
      btnDrop: this.dismiss,
      btnWay: this.showSources,
    };
  }
  override Opened() {
    super.Opened();
    fitRows(this.uiView!, this.uiView!.listCard, { minRows: 2 });
  }
  override Draw() {
    const { listCard, boxNull, btnDrop, btnSure } = this.uiView!;
    const { owner, place } = this.m_Data!;
    // Sorts the present deputy first, then available heroes.
    const rank = (hero: EntityCard) =>
      hero.OId === this._sisOnlyId ? -1 : hero.DisMiss(false, Purpose.SERVE);
    const heroes = candidates(owner, place).sort(
      (a, b) => rank(a) - rank(b) || b.Star - a.Star || b.CP2 - a.CP2,
    );
    listCard.array = heroes;
    boxNull.visible = btnSure.disabled = !heroes.length;
    btnDrop.visible = !!this._sisOnlyId;
    this.UpdataInfo();
  }
  override Closed() {
    this._onlyId = this._sisOnlyId = 0;
  }

  renderfujiangCard(hero: EntityCard) {
    this._onlyId = hero.OId;
    this.UpdataInfo();
  }
  UpdataInfo() {
    const { listCard, labStars, labPower } = this.uiView!;
    const { owner, place } = this.m_Data!;
    listCard.refresh();
    const hero = CardUtils.getCard(this._onlyId);
    const gives = hero && deputyGives(owner.Sign, asDeputy(hero, place));
    labStars.text = gives
      ? `星级：${attrText(gives.byStars) || '五星起有加成'}`
      : '点一位伙伴，看他带来什么';
    labPower.text = gives ? `战力：${attrText(gives.byPower)}` : '';
  }

  private showSources() {
    const { owner, place } = this.m_Data!;
    const { camp, hero } = wantedAt(owner.Sign, place);
    GetWayTip.getMe().openHero(hero ? { template: hero.id } : { camp });
  }

  /** Only now a fighter has to leave the line-ups: the player may just look at what he brings. */
  private appoint() {
    const hero = CardUtils.getCard(this._onlyId);
    if (!hero) return TipMsg.messageLocal(NOBODY_CHOSEN);
    if (hero.OId === this._sisOnlyId) return this.TurnOff();
    choose(this, hero, this.begin, Purpose.SERVE);
  }
  private begin({ OId: targetonlyid }: EntityCard) {
    const { owner, place } = this.m_Data!;
    this.send2svr('2.89', { srconlyid: owner.OId, targetonlyid, gridindex: place });
    this.TurnOff();
  }
  private dismiss() {
    const { owner, place } = this.m_Data!;
    this.send2svr('2.91', { cardonlyid: owner.OId, gridindex: place });
    this.TurnOff();
  }
}
