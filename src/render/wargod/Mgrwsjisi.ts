/** The war god's altar: offerings at the stone of a job strengthen all heroes of that job. */

import { handler, Tween } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { CardJobDefine } from '#enmu/card';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { contestDot, RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { makeItem, thingsOf } from '#logic/entity/ItemTool';
import { addedBy, isHeld, privileges } from '#logic/entity/privileges';
import {
  blessing,
  blessingAttrs,
  OfferingAct,
  offeringsFor,
  redrawsLeft,
} from '#logic/entity/warGod';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbGodFightJiSiDetailOneKey,
  pbGodFightQueryRet,
  pbJiSiSingleInfo,
  pbSyncGodFightJiSi,
  stDisplayInfo,
} from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { serverSeconds } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { askOnce } from '../msgBox/askOnce';
import { CostMessageBox } from '../msgBox/CostMessageBox';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';

const Text = { free: 102127, paid: 102135, end: 102136, rules: 100128 } as const;
const ENTRY = contestDot(FunctionID.FID_WGOD);
const PACK = 302;
const [INK, SOME, NONE] = ['#fff5e3', '#b7f718', '#ff8a7c'];
const FLARE = 1.3;
const SINKS_MS = 500;
const JOBS = CardJobDefine.AllJob;
const WARRIOR = CardJobDefine.CJ_ZHANSHI;
type Job = (typeof JOBS)[number];

/**
 * Used for a job whose stone has not been received, so that callers need no check for undefined.
 * The object is shared by those jobs and must not be changed in place.
 */
const unknown = { lev: 0, step: 0, buyedtime: [], usedfreetime: 0, dayusedtotal: 0 };
/**
 * Reads the privileges and the server's clock at the moment of the call, so a count of redraws is
 * never based on an earlier state.
 */
const adds = (kind: number) => addedBy(privileges.held, kind, serverSeconds());

/**
 * The page changes no stone itself. Its actions send 2.101, and what came of them is drawn when
 * 2.100 brings the stones anew. 2.102 reports just an error code, and 2.113 brings the price of
 * offering everything, which he has to confirm.
 */
export class Mgrwsjisi extends MgrCmn<Views['wushenjitan']> {
  override readonly opensWith = FunctionID.FID_WGOD;
  /**
   * Keyed by job and replaced as a whole by each sync. An empty map means that the server has sent
   * no stones yet, which both sync and ChkRD rely on.
   */
  private stones = new Map<number, pbJiSiSingleInfo>();
  /**
   * The job whose stone is selected. Requests are sent for it, so it has to match what the page
   * shows; choose therefore redraws at once.
   */
  private job: Job = WARRIOR;
  /**
   * Shared by every request of this page: offering, redrawing and asking for the price of all.
   */
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('wushenjitan'));
  }

  override MgrInit() {
    // The heroes' attributes ask for their bonus through this callback. It looks the stone up when
    // it is called, so it must go through stoneOf and not keep a level from the time of
    // registration.
    CardUtils.bindBounsAttrByID((id: number) => {
      const job = CardUtils.getCard(id)?.Tpl.job;
      // Compared with undefined because a job can be 0, which a plain truth test would treat as a
      // missing card.
      return job === undefined ? [] : blessingAttrs(job, this.stoneOf(job).lev);
    }, this);
    // The same bonus for a card that is known by its table id, with the levels taken from the
    // viewed player's display info instead of the own stones. Without such info the level is 0.
    CardUtils.bindBounsAttr(
      ({ cardid = 0 }: { cardid?: number }, viewed?: { displayInfo?: stDisplayInfo | null }) => {
        // A card missing from the table gets job -1, for which no level is found, so the level
        // falls back to 0.
        const job = GetLB('cards_cp').find(cardid)?.job ?? -1;
        return blessingAttrs(job, viewed?.displayInfo?.godfightlevs?.[job] ?? 0);
      },
      this,
    );
  }
  protected override takes(): Takes {
    return {
      '2.100': this.sync,
      '2.102': this.answered,
      '2.113': this.askForAll,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.refresh,
      UIE_URes: this.refresh,
      spchange: this.refresh,
    };
  }

  private stoneOf(job: number): Omit<pbJiSiSingleInfo, 'job'> {
    return this.stones.get(job) ?? unknown;
  }
  private sync({ infos }: pbSyncGodFightJiSi) {
    // The old map has to be kept before it is replaced, as the levels are compared with it below.
    const before = this.stones;
    this.stones = new Map(infos.map((stone) => [stone.job, stone]));
    // With the first message every stone above level 0 seems to have risen, since there is nothing
    // to compare it with. Those levels are not news, so the animation is left out then.
    const isKnown = before.size > 0;
    // Finds the first stone whose level differs. If two differ in one message, one of them flares,
    // but the heroes are refreshed for both by the same notice. A stone that goes from 3/10 to
    // 6/10 keeps its level and doesn't count.
    const risen = infos.find(({ job, lev }) => lev !== (before.get(job)?.lev ?? 0));
    if (risen) this.RpcTo('cardrefresh');
    this.refresh();
    // Comes after the refresh, so the flame rises over a page that already shows the new level.
    if (risen && isKnown && this.isOpen) this.celebrate(risen.job as Job);
  }
  /** Plays the flame animation. */
  private celebrate(job: Job) {
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPLEV);
    const stone = this.uiView![`stone${job}`];
    // The stone jumps to 1.3 times its height and sinks back to 1 within half a second.
    stone.scaleY = FLARE;
    Tween.to(stone, { scaleY: 1 }, SINKS_MS);
  }
  private answered({ thecode }: pbGodFightQueryRet) {
    // A code of 0 needs no message, because the new state arrives by sync.
    if (thecode) TipMsg.StrErr('2.102', thecode);
  }
  private refresh() {
    this.ChkRD();
    if (this.isOpen) this.draw();
  }

  // ---- red dots ---------------------------------------------------------------------------------

  private freeFor(job: number): number {
    // At the highest level there is no next blessing, so free redraws no longer count and neither
    // the stone nor the entry gets a dot for them.
    return blessing(job, this.stoneOf(job).lev + 1) ? redrawsLeft(this.stoneOf(job), adds).free : 0;
  }
  private ChkRD() {
    // Whether new offerings can be drawn for free.
    const waits = this.stones.size > 0 && JOBS.some((job) => this.freeFor(job) > 0);
    // One result drives two dots: that of the altar, to which the mountain page binds its picture,
    // and that of the whole function.
    for (const dot of [RedEm.RedEm_Mobai1, ENTRY]) {
      RedDotBinder.STip(this, dot, waits);
    }
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    // The index of the picked row is added as the argument of offer.
    onPick(this.uiView!.listWorship, handler(this, this.offer));
  }
  /**
   * Each opening starts with the warriors' stone, whichever was selected when the page was closed.
   */
  override BeforeTurnOn() {
    this.job = WARRIOR;
    this.draw();
  }
  private choose(job: Job) {
    this.job = job;
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    for (const job of JOBS) {
      lay[`stone${job}`].skin = `ui/warGod/stone${job === this.job ? '_lit' : ''}.png`;
      lay[`lev${job}`].text = StrUtils.ToLev(this.stoneOf(job).lev);
      lay[`dot${job}`].visible = this.freeFor(job) > 0;
    }
    this.drawLevel();
    this.drawOfferings();
    this.drawFoot();
  }
  private drawLevel() {
    const { lev, step } = this.stoneOf(this.job);
    const now = blessingAttrs(this.job, lev);
    const next = blessingAttrs(this.job, lev + 1);
    // The progress needed to leave the current level, not the next one. It is 0 if the table has
    // no such row.
    const need = blessing(this.job, lev)?.prog ?? 0;
    // The end is recognised by a next level without attributes.
    const isHighest = !next.length;
    // The rows follow the next level, so an attribute that it adds is listed too, with 0 as its
    // present value. At the highest level there is just the present one to follow.
    this.uiView!.listAttr.array = (isHighest ? now : next).map(({ type }) => {
      const valueIn = (all: typeof now) => all.find((one) => one.type === type)?.value ?? 0;
      return {
        name: AttrKind.GetAttrName(type),
        now: `${valueIn(now)}`,
        next: isHighest ? '' : `› ${valueIn(next)}`,
      };
    });
    // A step of 3 with 10 needed fills the bar to 0.3. The highest level is handled apart, which
    // shows a full bar and avoids dividing by a need of 0.
    this.uiView!.barProg.value = isHighest ? 1 : step / need;
    this.uiView!.labProg.text = isHighest ? '已经最高' : `${step}/${need}`;
  }
  private drawOfferings() {
    const { buyedtime, lev } = this.stoneOf(this.job);
    const isHighest = !blessing(this.job, lev + 1);
    // The entries of buyedtime belong to the offerings by index, so the order of offeringsFor must
    // be kept. Sold takes precedence over locked: an offering already made shows its seal even at
    // the highest level.
    this.uiView!.listWorship.array = offeringsFor(this.job).map(
      ({ item, progress, price: [id, count] }, i) => ({
        item: makeItem(item),
        limit: `进度+${progress}`,
        price: { id, count },
        state: buyedtime[i] ? 'sold' : isHighest ? 'locked' : 'open',
        seal: 'ui/warGod/given.png',
      }),
    );
  }
  private drawFoot() {
    const lay = this.uiView!;
    const { free, paid } = redrawsLeft(this.stoneOf(this.job), adds);
    // A count of 0 gets the colour of NONE, any other that of SOME.
    const count = (value: number) => cStr(`${value}`, value ? SOME : NONE);
    lay.htmlDesc.innerHTML =
      cStr(LT(Text.free), INK) +
      count(free) +
      cStr(LT(Text.paid), INK) +
      count(paid) +
      cStr(LT(Text.end), INK);
    lay.btnRefresh.visible = free > 0;
    // The paid button takes the place of the free one as soon as no free redraw is left.
    lay.btnRefresh2.visible = !free;
    lay.btnRefresh2.label = `${GlobalID.getVal(GameValue.offeringsPrice)}元宝换`;
    // Paying is barred when the paid redraws are used up, and also at the highest level, where new
    // offerings would bring no progress.
    lay.btnRefresh2.disabled = !paid || !blessing(this.job, this.stoneOf(this.job).lev + 1);

    const isKnown = GlobalData.MyLev() >= GlobalID.getVal(GameValue.offeringsAtOnce);
    const altar = GlobalID.getVal(GameValue.altarPrivilege);
    const isHis = isHeld(privileges.held, altar, serverSeconds());
    lay.btnAll.visible = isKnown && isHis;
    lay.btnSP.visible = PlatformInterface.getMe().canPay();
    // The privilege is advertised if he has the level for offering everything at once, doesn't
    // hold it yet and can pay on this platform. With it, btnAll is shown instead.
    lay.boxPriv.visible = isKnown && !isHis && lay.btnSP.visible;
    const { rwd, rechargeid } = GetLB('daijingxuan_cp').getDetail(PACK)!;
    lay.listPrivRwd.array = thingsOf(rwd);
    lay.btnCharge.label = EconomySrv.priceOf(rechargeid);
  }

  // ---- actions ----------------------------------------------------------------------------------

  private ask(querytype: number, parm1 = 0) {
    // While the lock is held the request is dropped without a message. parm1 is the index of the
    // offering for a single one and stays 0 for the other requests.
    if (this.requestLock.acquire()) this.send2svr('2.101', { querytype, job: this.job, parm1 });
  }
  /** Asks before spending ingots, of which few are earned per day. */
  private offer(at: number) {
    // The index fits both this list and the rows of listWorship, because drawOfferings builds the
    // rows in the same order.
    const { item, price } = offeringsFor(this.job)[at]!;
    const [coin, count] = price;
    const offer = handler(this, this.ask, [OfferingAct.offer, at]);
    const isOpen = this.uiView!.listWorship.array[at]!.state === 'open';
    // Other currencies are spent without a question. A sold or locked offering skips it as well,
    // since nobody should confirm a price for something that can't be bought; the server answers
    // that request.
    if (coin !== Resource.INGOTS || !isOpen) return void offer.run();
    const { name } = makeItem(item).baseInfo;
    askOnce('offering', `花费${count}元宝，献上${name}？`, count, '元宝', offer);
  }
  /** Asks once if nothing was offered yet, as the next set has the same offerings. */
  private redraw() {
    const redraw = () => this.ask(OfferingAct.redraw);
    const { buyedtime } = this.stoneOf(this.job);
    // While another request is under way, the call goes straight to ask, which drops it, so no
    // question opens that would lead to nothing. With an offering already made, the next set does
    // differ and needs no warning.
    if (this.requestLock.isLocked || buyedtime.some(Boolean)) return redraw();
    const box = CostMessageBox.getMe();
    const deed = 'sameOfferings';
    const fun = handler(this, () => {
      box.agree(deed, 0);
      redraw();
    });
    const desc = '还没献过供品，换一批也是这些。还要换吗？';
    box.open({ desc, deed, hidesTick: true, fun });
  }
  /** Asks for the price: the button in the same place was free a moment ago. */
  private buyRedraw() {
    const price = GlobalID.getVal(GameValue.offeringsPrice);
    const redraw = handler(this, this.ask, [OfferingAct.redraw]);
    askOnce('offeringsRedraw', `花费${price}元宝，再换一批供品？`, price, '元宝', redraw);
  }
  /** Shows the total price of all offerings before buying them. */
  private askForAll(plan: pbGodFightJiSiDetailOneKey) {
    // The price may arrive after he has closed the page, and then the question is no longer
    // wanted.
    if (!this.isOpen) return;
    const { job, costfreetime, costgold, costyb, finallev, gotitemcount } = plan;
    const question = [
      '献上全部供品？',
      `花费${StrUtils.ShowCoinStr(costgold)}铜钱和${costyb}元宝，免费换${costfreetime}批。`,
      `升到${StrUtils.ToLev(finallev)}，得到${gotitemcount}凌霄积分。`,
    ].join('<br/>');
    const done = () => {
      // The plan was made for one job, but ask sends the selected one. If he has chosen another
      // stone in the meantime, confirming sends nothing, as the price shown wasn't for that stone.
      if (job === this.job) this.ask(OfferingAct.offerAll);
    };
    TipBox.STip(question, handler(this, done));
  }

  protected override taps(): Taps<'wushenjitan'> {
    return {
      btnzhanshi: () => this.choose(CardJobDefine.CJ_ZHANSHI),
      btnfashi: () => this.choose(CardJobDefine.CJ_FASHI),
      btntanke: () => this.choose(CardJobDefine.CJ_RUNDUN),
      btnfuzhu: () => this.choose(CardJobDefine.CJ_FUZHU),
      btnRefresh: this.redraw,
      btnRefresh2: this.buyRedraw,
      // Asks for the price without buying. The answer is 2.113, which askForAll turns into a
      // question, and his consent sends the actual order.
      btnAll: () => this.ask(OfferingAct.priceOfAll),
      btnCharge: () =>
        EconomySrv.rechargeGoods(GetLB('daijingxuan_cp').getDetail(PACK)!.rechargeid),
      btnSP: () => GlobalRef.s_SpeRightShop.TurnOn(),
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
}
