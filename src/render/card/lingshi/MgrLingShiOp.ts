/**
 * The window in which an ornament is refined, identified, strengthened and upgraded: a moonlit
 * pool. This manager opens it and handles the server's messages; each page has its own module.
 */

import { Ease, handler, Tween } from '#engine';
import type { Takes } from '#frame/Notice';
import { CardLingShi } from '#logic/entity/CardLingShi';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { OrnamentWork, ornamentRow } from '#logic/entity/ornaments';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbLSEquip, pbLSOp, pbLSOpRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { RequestLock } from '../../RequestLock';
import { nameIn } from '../../tips/itemName';
import { LayLingshiResolve } from '../../tips/LayLingshiResolve';
import { LingshiTips, type OrnamentEntry } from '../../tips/LingshiTips';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { MgrHeroLay } from '../MgrHeroLay';
import { Identifying } from './Identifying';
import { LayLingshiJD } from './LayLingshiJD';
import { LayLingshiXL } from './LayLingshiXL';
import { Tab } from './OrnamentPage';
import { Refining } from './Refining';
import { canStrengthen, canUpgrade } from './readiness';
import { Strengthening } from './Strengthening';
import { TenResults } from './TenResults';
import { Upgrading } from './Upgrading';

/**
 * Indexed by `Tab`, so the order has to be refine, identify, strengthen, upgrade.
 */
const RULES = [200390, 200393, 200391, 200392];
const UPGRADE = 100488;
const IS_BEST = 201141;
const LACKS = 100830;
/** Ornaments of at least this quality can't be upgraded. */
const MAX_QUALITY = 4;
/** Type of "3.158" for removed ornaments. */
const GONE = 2;

/** The jewel dips into the water by this many px. */
const DIP = 30;
const DIP_MS = 400;

/**
 * Pages send their work through `ask` or `pay` as "3.168". The changed ornament comes back in
 * "3.159" or "3.158" and replaces `ornament` in `changed`; the outcome comes in "3.169" and goes
 * through `answered` to the current page. Both end in `draw`, which updates the shared parts and
 * then the page of the selected tab.
 */
export class MgrLingShiOp extends MgrCmn<Views['lingshiduanza']> {
  override leavesOthers = true;

  readonly tens = new TenResults(this);
  private readonly refining = new Refining(this);
  private readonly identifying = new Identifying(this);
  private readonly strengthening = new Strengthening(this);
  /**
   * The order must match `Tab`, because `draw` and `answered` pick the page by the tab's number.
   */
  private readonly pages = [
    this.refining,
    this.identifying,
    this.strengthening,
    new Upgrading(this),
  ];

  private readonly requestLock = new RequestLock();

  m_Data: OrnamentEntry | undefined;
  /** The ornament with the server's latest data. */
  ornament!: CardLingShi;

  constructor() {
    super(view('lingshiduanza'));
  }

  protected override takes(): Takes {
    return {
      '3.169': this.answered,
      '3.159': ({ ls }) => ls && this.changed(ls),
      '3.158': ({ optype, itms }) => optype !== GONE && itms.forEach(this.changed, this),
      itemCmdUpdateBagItem: () => this.isOpen && this.draw(),
      GoResetLogin: () => {
        // After a new login, the player is asked again before unsaved results are overwritten.
        this.refining.confirms = this.identifying.confirms = true;
      },
    };
  }
  protected override listeners() {
    return [this.tens, ...this.pages];
  }

  // ---- interface for other features -------------------------------------------------------------

  open(entry: OrnamentEntry) {
    const { info } = entry;
    this.m_Data = entry;
    this.ornament = info instanceof CardLingShi ? info : new CardLingShi(info);
    // An open window only needs the reset in `BeforeTurnOn`, which makes the pages drop the state
    // of the previous ornament and returns to the first tab.
    if (this.isOpen) this.BeforeTurnOn();
    else this.TurnOn();
  }

  /**
   * Whether the next level would improve the ornament. Attributes depend on the highest level it
   * ever had.
   */
  get levSameToMax(): boolean {
    const { ornament } = this;
    // At level 5 with a maximum of 8 this is false: levels 6 to 8 were reached before, so
    // regaining them adds nothing.
    return !!ornament && ornament.intenlv === ornament.MaxIntenLv;
  }
  /** Stops asking before unsaved results are overwritten. */
  changexl() {
    this.refining.confirms = false;
  }
  changejd() {
    this.identifying.confirms = false;
  }
  /** Redraws the strengthening page. `reselect` also selects the default charms again. */
  LSQH(reselect = true) {
    if (this.isOpen) this.strengthening.show(reselect);
  }

  /** The hero that wears the ornament. */
  get hero(): EntityCard | undefined {
    // An entry without `cardonlyid` counts as hero 0, both here and in the requests of `ask`.
    return CardUtils.getCard(this.m_Data!.cardonlyid ?? 0);
  }

  ask(optype: OrnamentWork, more: Partial<pbLSOp> = {}) {
    const { onlyid: lsoid } = this.ornament;
    // `more` is spread last, so its fields take precedence over the ones set here.
    this.send2svr('3.168', { optype, cardoid: this.m_Data!.cardonlyid ?? 0, lsoid, ...more });
  }

  /** Like `ask`, for work that costs something: drops repeated taps. */
  pay(work: OrnamentWork, more: Partial<pbLSOp> = {}) {
    // While the lock can't be acquired, the request is dropped and not queued. Work that costs
    // nothing goes directly through `ask`.
    if (this.requestLock.acquire()) this.ask(work, more);
  }

  // ---- opening and tabs -------------------------------------------------------------------------

  override InitLay() {
    const { tabStrong } = this.uiView!;
    tabStrong.selectHandler = handler(this, this.draw);
    for (const page of this.pages) page.build();
  }

  override BeforeTurnOn() {
    const { tabStrong } = this.uiView!;
    for (const page of this.pages) page.leave();
    // Setting the index draws through the select handler, but only if the index changes. When the
    // first tab is already selected, it has to be drawn explicitly.
    if (tabStrong.selectedIndex === Tab.refine) this.draw();
    else tabStrong.selectedIndex = Tab.refine;
  }
  override Closed() {
    for (const page of this.pages) page.leave();
  }

  get tab(): Tab {
    // Falls back to the first tab as long as the view doesn't exist.
    return this.uiView?.tabStrong.selectedIndex ?? Tab.refine;
  }

  draw() {
    const { tabStrong, tip1, tip4, boxxl, boxjd, boxqh, boxsj, imgJewel, labName } = this.uiView!;
    const { baseInfo } = this.ornament.data;
    // Quality 4 and above is sent back to the first tab. Changing the index draws that tab through
    // the select handler, so this call must stop here.
    if (this.tab === Tab.upgrade && baseInfo!.quality >= MAX_QUALITY) {
      tabStrong.selectedIndex = Tab.refine;
      TipMsg.messageLocal(IS_BEST);
      return;
    }
    // The boxes are listed in the order of `Tab`, so that their index can be compared with the
    // selected tab.
    [boxxl, boxjd, boxqh, boxsj].forEach((box, tab) => {
      box.visible = tab === this.tab;
    });
    tip1.visible = canStrengthen(this.ornament);
    tip4.visible = canUpgrade(this.ornament, this.hero);
    const { pos, star } = ornamentRow(this.ornament.baseid)!;
    imgJewel.skin = `ui/lingshi/jewel${pos}_${star}.png`;
    imgJewel.visible = this.tab !== Tab.upgrade;
    nameIn(labName, baseInfo!, this.ornament.MaxIntenLv);
    // Has to follow `nameIn`, which writes the ornament's name into the same label.
    if (this.tab === Tab.upgrade) labName.text = LT(UPGRADE);
    this.pages[this.tab]!.draw();
  }

  protected override taps(): Taps<'lingshiduanza'> {
    return { btnRule: () => PanelIntro.getMe().showDesc(RULES[this.tab]!) };
  }

  /** Dips the jewel into the water. */
  wash() {
    const { imgJewel } = this.uiView!;
    // A dip still running is finished first, so that `y` is the resting position. Starting from a
    // halfway position would leave the jewel lower after each quick repeat. With a resting
    // position of 100, the tween runs from 130 back to 100.
    Tween.completeAll(imgJewel);
    Tween.from(imgJewel, { y: imgJewel.y + DIP }, DIP_MS, { ease: Ease.cubicOut });
  }

  // ---- messages ---------------------------------------------------------------------------------

  private changed(ls: pbLSEquip) {
    // The ten results are told about every changed ornament, even if this window shows a different
    // one or none.
    this.tens.changed(ls);
    if (ls.onlyid !== this.ornament?.onlyid) return;
    this.ornament = new CardLingShi(ls);
    // Updates the entry in place instead of replacing it, so that others holding the same object
    // also see the new state.
    Object.assign(this.m_Data!, { info: this.ornament, infos: this.ornament.data });
    if (this.isOpen) this.draw();
  }

  /** The new state of the ornament has arrived in an earlier message. */
  private answered(answer: pbLSOpRet) {
    const { query, thecode, lackitemid } = answer;
    const work = query?.optype as OrnamentWork;
    // Only a `thecode` of 0 is a success. After a refusal the windows stay open, so the player
    // doesn't lose the selection.
    if (!thecode) closeAfter(work);
    MgrHeroLay.getMe().UpdateScore();
    if (lackitemid) TipMsg.message(CmnTable.GetItemLB(lackitemid)!.name + LT(LACKS));
    else TipMsg.StrErr('3.169', thecode);
    // The steps above also apply while this window is closed, as such work can be requested from
    // other windows.
    if (!this.isOpen) return;
    this.draw();
    // The page is told after the redraw, so that its effects start from the new state. An answer
    // about another ornament doesn't reach it.
    if (query?.lsoid === this.ornament.onlyid) this.pages[this.tab]!.answered(work, answer);
  }
}

/**
 * Closes the windows whose purpose is fulfilled by this work. Other kinds of work leave everything
 * open.
 */
function closeAfter(work: OrnamentWork) {
  if (work === OrnamentWork.resolve) {
    LingshiTips.getMe().TurnOff();
    LayLingshiResolve.getMe().TurnOff();
  }
  if (work === OrnamentWork.keepOneRefined) LayLingshiXL.getMe().TurnOff();
  if (work === OrnamentWork.keepSomeIdentified) LayLingshiJD.getMe().TurnOff();
}
