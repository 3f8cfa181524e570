/** Belief: five constellations whose stars are lit with wishes. Lit stars strengthen all heroes. */

import { GOLD, JADE } from '#customUI/buttonLooks';
import {
  type Box,
  type Button,
  Ease,
  handler,
  type Image,
  mainTimer,
  type Node,
  Tween,
  yoyo,
} from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { owned } from '#logic/data/owned';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { type Belief, beliefAttrs, beliefRow, FLOWER, KINDS, STARS } from '#logic/entity/belief';
import { CardUtils } from '#logic/entity/CardUtils';
import { makeItem, thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbAllXYData, stDisplayInfo } from '#netData';
import { pairsOf } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { HelpButton } from '../fuli/HelpButton';
import { LayBeliefTips } from '../item/LayBeliefTips';
import { TipItm } from '../item/TipItm';
import { MgrCmn } from '../MgrCmn';
import { SimpleAttrPanel } from '../panels/SimpleAttrPanel';
import { RequestLock } from '../RequestLock';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { BeliefData, gainOf } from './beliefData';
import { MgrBeliefZhuanPan } from './MgrBeliefZhuanPan';

/**
 * Values of dwRet in the answer '2.151'. wishMany also uses isFull to show the same text without a
 * request.
 */
const ResultCode = { done: 0, lacksFlowers: 2, lacksLight: 3, owesTurn: 8, isFull: 11 } as const;
/**
 * Values of optype in the request '2.150'.
 */
const Does = { wish: 0, light: 1 } as const;
const RULES = 200411;
/** By type of the belief. */
const WISHES = [
  '愿旧的烧完，新的长出来。',
  '愿夜归的人，都有灯等。',
  '愿山再高，也有人上去看看。',
  '愿风大的时候，正好想飞。',
  '愿锅里的汤，总够添双筷子。',
];
const [LACKS, BLESSED, LIT, HIGHEST, NO_FLOWERS] = [200240, 200412, 200420, 200805, 100154];

/**
 * The index is the constellation's number, as in `data` and the tabs, so the order must stay the
 * same in all three.
 */
const DOTS = [
  RedEm.RedEm_XYPH,
  RedEm.RedEm_XYSH,
  RedEm.RedEm_XYZF,
  RedEm.RedEm_XYZY,
  RedEm.RedEm_XYJY,
];
/**
 * One object stands for every constellation without data, so it must not be changed in place.
 */
const UNLIT: Belief = { lev: 0, gotrand: false, bless: 0 };

/** Area of the sky on the page, the origin of star positions. */
const SKY = { y: 98, width: 750, height: 570 };
const TIP = { width: 236, height: 214, away: 58 };
/** Animation durations in ms. */
const Ms = { enter: 500, bless: 200, line: 300, burst: 180, wheel: 700 } as const;

/**
 * Requests go out as '2.150'. The answer '2.151' brings messages and the star animation, while the
 * new state arrives separately as '2.149' and goes through sync, the one place that replaces
 * `data`. Everything drawn is derived from `data` and the selected tab.
 */
export class MgrBelief extends MgrCmn<Views['BeliefZhu']> {
  override readonly opensWith = FunctionID.FID_XinYang;
  /**
   * Filled from the start, so that bonuses and red dots can be calculated before the first
   * '2.149'.
   */
  private data: readonly Belief[] = Array<Belief>(KINDS).fill(UNLIT);
  private tabIdx = 0;
  /**
   * The constellation asked for by OpenById, or -1 for none, in which case the first one opens.
   */
  private openIdx = -1;
  /** The star whose details are shown. */
  private told = -1;
  /** Whether a held button may send another wish. */
  private CanSendSvr = true;
  /**
   * Must be acquired before a wish or a star is sent. If that fails, the tap or the held button's
   * tick sends nothing.
   */
  private readonly requestLock = new RequestLock();
  private readonly help = new HelpButton(this, FunctionID.FID_XinYang);

  constructor() {
    super(view('BeliefZhu'));
  }

  override MgrInit() {
    // Registers functions and not values, so the bonuses follow `data` after each sync. The second
    // kind calculates them for another player who is being viewed.
    CardUtils.bindBounsAttrByID(this.BeliefAttrArr, this);
    CardUtils.bindBounsAttr(this.BeliefAttrArrObs, this);
    AttrUtils.bindFuncExt(AttrDefine.RELIC, this.BeliefAttrArr, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_RELIC, this.BeliefAttrArrObs, this);
  }
  protected override listeners() {
    return [this.help];
  }
  protected override takes(): Takes {
    return {
      '2.149': this.sync,
      UIE_ConInited: this.SendRds,
      UIE_MainPLev: this.SendRds,
      itemCmdUpdateBagItem: this.goodsChanged,
      bagRefresh: this.goodsChanged,
    };
  }
  protected override results(): Results {
    return { '2.151': this.answered };
  }
  OpenById(kind: number) {
    this.openIdx = kind;
    this.TurnOn();
    // A window that is already open is switched through its tab; otherwise Opened reads openIdx.
    if (this.isOpen) this.uiView!.tabBelief.selectedIndex = kind;
  }

  // ---- what it gives ----------------------------------------------------------------------------

  private BeliefAttrArr() {
    return beliefAttrs(this.data.map(({ lev }) => lev));
  }
  private BeliefAttrArrObs(_subject: unknown, viewed?: { displayInfo?: stDisplayInfo | null }) {
    // A viewed player without belief data has an empty list of levels.
    return beliefAttrs(viewed?.displayInfo?.xydata?.data.map(({ lev }) => lev) ?? []);
  }

  private sync({ data }: pbAllXYData) {
    // Both the old view and the comparison of levels have to be taken before `data` is replaced,
    // or no difference would be found.
    const before = this.shown;
    const hasGrown = data.some(({ lev }, kind) => lev !== this.data[kind]?.lev);
    this.data = data;
    const { lev, owesTurn } = this.shown;
    // A new star or a pending wheel stops a held button, so that it doesn't go on spending flowers
    // on the next star without a new press.
    if (before.lev !== lev || owesTurn) this.CanSendSvr = false;
    this.SendRds();
    if (this.isOpen) {
      this.DrawUI();
      this.UpdataProGressBar(true);
      // Starts only when the wheel becomes due. A further sync with the wheel still pending
      // doesn't repeat the animation.
      if (owesTurn && !before.owesTurn) this.completeFigure();
    }
    // Wishes alone change no level and no bonus, so the formation is refreshed only if a level
    // differs, in whichever constellation.
    if (hasGrown) GlobalRef.s_FormationMgr.Refresh();
  }

  /**
   * Built anew on each call. Values taken from an earlier result therefore stay as they were when
   * `data` changes.
   */
  private dataOf(kind: number): BeliefData {
    return new BeliefData(kind, this.data[kind] ?? UNLIT);
  }
  private get shown(): BeliefData {
    return this.dataOf(this.tabIdx);
  }

  /** Shows a red dot for each constellation with an affordable star or a pending wheel. */
  private SendRds() {
    const ready = DOTS.map((dot, kind) => {
      const isReady = this.canLight(kind);
      RedDotBinder.STip(this, dot, isReady);
      return isReady;
    });
    // The common dot is lit as soon as one constellation is ready.
    RedDotBinder.STip(this, RedEm.RedEm_XYZHU, ready.includes(true));
  }
  private canLight(kind: number): boolean {
    const { owesTurn, isMaxLv, next, wishValue } = this.dataOf(kind);
    // Covers two cases in one return: a pending wheel gives true, and the highest level without a
    // wheel gives false.
    if (owesTurn || isMaxLv) return owesTurn;
    const [[, light]] = pairsOf(next.LightItem) as [[number, number]];
    // Counts the flowers for the missing wishes plus those for lighting. With a limit of 100, 70
    // wishes made and a lighting price of 20, it takes 30 + 20 = 50 flowers.
    return owned(FLOWER) >= next.TopLimit - wishValue + light;
  }
  private goodsChanged() {
    this.SendRds();
    if (this.isOpen) this.DrawCost();
  }

  // ---- open -------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.tabBelief.selectHandler = handler(this, this.ChangePage);
    // A held button calls onTimer repeatedly, and 'press' allows it to send again. A simple tap
    // goes through `wish` in the list of taps.
    lay.BtnWish.downHandler = handler(this, this.onTimer);
    lay.BtnWish.on('press', this, this.holdBegins);
    for (const [kind, dot] of DOTS.entries()) {
      RedDotBinder.DBind(lay[`imgTip${kind as 0}`], dot);
    }
  }
  override Opened() {
    const kind = Math.max(0, this.openIdx);
    this.uiView!.tabBelief.selectedIndex = kind;
    // Called directly, so that the page is drawn even if the tab index was already the same.
    this.ChangePage(kind);
    this.help.draw();
    // Stars twinkle independently.
    for (const { light } of this.lights) {
      // Each star fades to between 0.2 and 0.4 in 500 to 1500 ms, so the stars drift apart.
      yoyo(light, { alpha: 0.2 + 0.2 * Math.random() }, 500 + 1000 * Math.random());
    }
  }
  override Closed() {
    // Without this reset, the next opening without a constellation would return to the one last
    // asked for.
    this.openIdx = -1;
    for (const { light } of this.lights) {
      // The twinkling would otherwise go on in a closed window, and a star could keep a dimmed
      // light.
      Tween.clearAll(light);
      light.alpha = 1;
    }
  }
  private get lights(): { box: Box; base: Image; light: Image }[] {
    return Array.from({ length: STARS }, (_, at) => {
      const box = this.uiView![`box${at as 0}`];
      return { box, base: box.getChildByName('base')!, light: box.getChildByName('light')! };
    });
  }
  private ChangePage(kind: number) {
    if (kind < 0) return;
    this.tabIdx = kind;
    // A button held during the change must not spend flowers on the new constellation.
    this.CanSendSvr = false;
    this.DrawUI();
    this.UpdataProGressBar(false);
    const { StarBox, bgstar } = this.uiView!;
    // Animations still running from a quick earlier change would overwrite the starting values set
    // below.
    Tween.clearAll(StarBox);
    Tween.clearAll(bgstar);
    Object.assign(StarBox, { alpha: 0, scaleX: 0.7, scaleY: 0.7 });
    Object.assign(bgstar, { scaleX: 1, scaleY: 1 });
    Tween.to(StarBox, { alpha: 1, scaleX: 1, scaleY: 1 }, Ms.enter, { ease: Ease.quadOut });
    Tween.to(bgstar, { scaleX: 1.05, scaleY: 1.05 }, Ms.enter, { ease: Ease.quadOut });
    this.offerWheel();
  }
  /** Nothing else is possible while a wheel is pending. */
  private offerWheel() {
    // Checks again although callers often know the answer, because completeFigure calls it after a
    // delay, when the window may be closed or another tab selected.
    if (this.isOpen && this.shown.owesTurn) MgrBeliefZhuanPan.getMe().OpenByMe(this.shown);
  }

  // ---- the page ---------------------------------------------------------------------------------

  private DrawUI() {
    if (!this.isOpen) return;
    const { shown } = this;
    const lay = this.uiView!;
    lay.imgSky.skin = `ui/bgs/${shown.typeBg}`;
    lay.bgstar.skin = `ui/bgs/${shown.imgTypeLvImg}`;
    lay.H1.text = shown.name;
    lay.labdesc1.text = shown.RankName;
    lay.ProText.text = shown.progressText;
    lay.ProText.visible = !shown.isMaxLv;
    lay.labGives.text = `${shown.name}给每位伙伴`;
    lay.labdesc2.text = WISHES[shown.type]!;
    // Before the first star there are no bonuses yet, so the gains of level 0's row supply the
    // attribute names, each shown with +0.
    const attrs = shown.lev ? shown.attrs : gainOf(beliefRow(shown.type, 0)!);
    lay.ListAttr.array = attrs.map(({ type, value }) => ({
      name: AttrKind.GetAttrName(type),
      value: `+${shown.lev ? AttrKind.GetAttrShowStr(type, value) : 0}`,
    }));
    lay.RwdList.array = thingsOf(shown.listRwd);
    // The reward is greyed out once nothing is left to earn, but not while the last wheel is still
    // pending.
    lay.RwdList.gray = shown.isMaxLv && !shown.owesTurn;
    this.drawStars();
    this.DrawCost();
    // `lit` is the number of lit stars and thus also the index of the next one. There is no next
    // star at the highest level or while a wheel is due.
    this.DrawClickTips(shown.isMaxLv || shown.owesTurn ? -1 : shown.lit);
  }

  private drawStars() {
    const { lit, pos } = this.shown;
    for (const [i, { box, base, light }] of this.lights.entries()) {
      const [x, y] = pos[i]!;
      // Positions refer to the page, while the boxes lie inside the sky, so its top is subtracted.
      box.pos(x, y - SKY.y);
      base.skin = `ui/belief/${i === lit ? 'next' : 'later'}.png`;
      // With 2 stars lit, 0 and 1 show their light, 2 has the look of the next star, and the rest
      // look like later ones.
      base.visible = i >= lit;
      light.visible = i < lit;
    }
    for (let at = 0; at < STARS - 1; at++) this.drawLine(at, at + 1 < lit);
  }
  private drawLine(index: number, isLit: boolean) {
    const line = this.uiView!.LineEff.getChildByName<Image>(`line${index}`)!;
    const [[x, y], [toX, toY]] = this.shown.pos.slice(index, index + 2) as [
      [number, number],
      [number, number],
    ];
    line.skin = `ui/belief/${isLit ? 'line' : 'dots'}.png`;
    line.pos(x, y - SKY.y);
    // The line is one image, stretched to the distance and turned towards the next star. From
    // (100, 200) to (130, 240) it becomes 50 wide and turns by about 53 degrees.
    line.width = Math.hypot(toX - x, toY - y);
    line.rotation = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
  }

  /** Shows a star's bonus beside it, within the sky; -1 hides it. */
  private DrawClickTips(index: number) {
    const { boxTip, labStarName, listGemAttr, labRwd } = this.uiView!;
    this.told = index;
    boxTip.visible = index >= 0;
    if (index < 0) return;
    const star = this.shown.stars[index]!;
    const [x, y] = this.shown.pos[index]!;
    // The box moves to the left if it would come within 10 of the right edge. At x = 500 it would
    // end at 794, beyond 740, so it starts at 206; at x = 400 it fits and starts at 458.
    const isLeft = x + TIP.away + TIP.width > SKY.width - 10;
    boxTip.x = isLeft ? x - TIP.away - TIP.width : x + TIP.away;
    const lowest = SKY.y + SKY.height - TIP.height - 14;
    // Centred on the star but kept between 208 and 440. A star at y = 150 would put it at 43, so
    // it starts at 208.
    boxTip.y = Math.min(lowest, Math.max(SKY.y + 110, y - TIP.height / 2));
    labStarName.text = `第${index + 1}颗星`;
    listGemAttr.array = gainOf(star)
      .slice(0, 2)
      .map(({ type, value }) => ({
        text: `${AttrKind.GetAttrName(type)} +${AttrKind.GetAttrShowStr(type, value)}`,
      }));
    // Several goods, separated by a bar, mean that the star gives a turn of the wheel and not one
    // fixed item.
    labRwd.text = star.LightRwd.includes('|') ? '转盘' : this.nameOf(star.LightRwd);
  }
  private nameOf(goods: string): string {
    const [thing] = thingsOf(goods);
    return `${thing!.baseInfo.name}*${StrUtils.ShowCoinStr(thing!.dwCount)}`;
  }

  private UpdataProGressBar(isMoving: boolean) {
    const { ProgressBar, Value } = this.uiView!;
    const { progressValue, wishValue, TopLimit, isMaxLv } = this.shown;
    Value.text = isMaxLv ? `${TopLimit}/${TopLimit}` : `${wishValue}/${TopLimit}`;
    // A running animation would otherwise go on and overwrite a value set directly, for example
    // after changing the tab.
    Tween.clearAll(ProgressBar);
    if (isMoving) Tween.to(ProgressBar, { value: progressValue }, Ms.bless);
    else ProgressBar.value = progressValue;
  }
  private DrawCost() {
    const { boxWish, boxLight, BtnWish, BtnLight } = this.uiView!;
    const { next, isFull } = this.shown;
    boxWish.showPrice(...(pairsOf(next.WishItem)[0]! as [number, number]));
    boxLight.showPrice(...(pairsOf(next.LightItem)[0]! as [number, number]));
    // Until the wishes are full, wishing is the next action; after that, it is lighting the star.
    lead(BtnWish, !isFull);
    lead(BtnLight, isFull);
  }
  // ---- wishes and stars -------------------------------------------------------------------------

  private wish() {
    if (this.requestLock.acquire())
      this.send2svr('2.150', { optype: Does.wish, selidx: this.tabIdx });
  }
  private holdBegins() {
    this.CanSendSvr = true;
  }
  private onTimer() {
    const { isFull, owesTurn } = this.shown;
    // Once stopped, the button stays stopped until the next press, even if flowers arrive while it
    // is held.
    if (isFull || owesTurn || !owned(FLOWER)) this.CanSendSvr = false;
    if (this.CanSendSvr) this.wish();
  }
  private light() {
    if (this.requestLock.acquire())
      this.send2svr('2.150', { optype: Does.light, selidx: this.tabIdx });
  }
  private wishMany() {
    const { isMaxLv, owesTurn, TopLimit, wishValue } = this.shown;
    // The order matters: a pending wheel comes before everything else, even at the highest level,
    // and missing flowers are reported before full wishes.
    if (owesTurn) return this.offerWheel();
    if (isMaxLv) return TipMsg.messageLocal(HIGHEST);
    if (!owned(FLOWER)) {
      TipMsg.messageLocal(NO_FLOWERS, [CmnTable.GetItemLB(FLOWER)!.name]);
      return GetWayTip.getMe().openID(FLOWER);
    }
    // Limits the batch to what still fits: with 70 of 100 wishes made, 30 at most.
    const room = TopLimit - wishValue;
    if (!room) return TipMsg.StrErr('2.151', ResultCode.isFull);
    LayBeliefTips.getMe().BatchUse(makeItem(FLOWER), this.tabIdx, room);
  }

  private answered({ dwRet, nParam2, nParam3, nParam4, nParam5, nParam6 }: OperResult) {
    // This doesn't return, but the check for `done` below ends the method for both codes.
    if (dwRet === ResultCode.lacksFlowers || dwRet === ResultCode.lacksLight) {
      TipMsg.messageLocal(LACKS, [CmnTable.GetItemLB(nParam2)?.name]);
      if (this.isOpen) GetWayTip.getMe().openID(FLOWER);
    }
    // nParam3 is the number of wishes added and is 0 when a star was lit. This is how the two
    // kinds of answers are told apart here and below.
    if (nParam3 && !nParam4) TipMsg.messageLocal(BLESSED, [nParam3]);
    if (dwRet === ResultCode.owesTurn) this.offerWheel();
    if (dwRet !== ResultCode.done) return;
    if (!nParam3) TipMsg.messageLocal(LIT);
    if (this.isOpen && !nParam3 && nParam5 && nParam6) this.DrawStarStage(nParam5);
  }

  /** Animates a newly lit star. */
  private DrawStarStage(level: number) {
    this.CanSendSvr = false;
    // Levels count through all figures, so the remainder gives the star: with six stars, level 3
    // is index 2 and level 7 is index 0 of the next figure.
    const at = (level - 1) % STARS;
    const { box } = this.lights[at]!;
    // The line leading to the star grows first and the star bursts when it arrives. The first star
    // has no line before it and bursts at once.
    const line = this.uiView!.LineEff.getChildByName<Image>(`line${at - 1}`);
    if (line) Tween.from(line, { width: 0 }, Ms.line);
    const delay = line ? Ms.line : 0;
    Tween.from(box, { scaleX: 2, scaleY: 2 }, Ms.burst, { delay, ease: Ease.quadOut });
  }
  /** The sixth star animates the figure and opens the wheel. */
  private completeFigure() {
    const { bgstar } = this.uiView!;
    const delay = Ms.line;
    Tween.from(bgstar, { scaleX: 1.2, scaleY: 1.2 }, Ms.wheel, { delay, ease: Ease.backOut });
    // The wheel opens after 300 + 700 = 1000 ms, when the figure has come to rest.
    mainTimer.once(delay + Ms.wheel, this, this.offerWheel);
  }

  // ---- clicks -----------------------------------------------------------------------------------

  override MClick(input: { target: Node }) {
    const star = this.lights.findIndex(({ box }) => box === input.target);
    // Returns before the general handling below, which would hide the details again.
    if (star >= 0) return this.DrawClickTips(star);
    const { TextBox, labRwd, tabBelief } = this.uiView!;
    if (input.target === labRwd) return this.rwdTip();
    // Changing the constellation shows the details of its next star.
    const staysOpen = input.target === TextBox || input.target.parent === tabBelief;
    if (!staysOpen) this.DrawClickTips(-1);
    super.MClick(input);
  }
  private rwdTip() {
    // Needs `told` to be a star's index. That holds while the box with this label is visible,
    // because DrawClickTips sets both together.
    const [thing] = thingsOf(this.shown.stars[this.told]!.LightRwd);
    TipItm.getMe().openId(thing!.dwBaseId);
  }

  protected override taps(): Taps<'BeliefZhu'> {
    return {
      BtnWish: this.wish,
      BtnLight: this.light,
      BtnAuto: this.wishMany,
      btnAttr: () => SimpleAttrPanel.getMe().ShowMe(this.shown.attrs),
      BtnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}

/** The button for the next action is golden, the other one jade. */
function lead(button: Button, isGold: boolean) {
  // Replaces just the properties that the look contains; text and position of the button stay.
  Object.assign(button, isGold ? GOLD : JADE);
}
