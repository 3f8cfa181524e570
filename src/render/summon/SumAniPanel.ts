/**
 * The cards of summoned heroes: they are dealt, then turned one by one, with rare heroes last.
 * Hasty taps neither close the panel nor summon again.
 */

import { classOf } from '#classes';
import { setButtonCD } from '#customUI/setButtonCD';
import { type Channel, handler, mainTimer, type PointerInput, type Timeline, Tween } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { kindOf, ONE, POINTS, TEN } from '#logic/entity/summons';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { isSuperRare } from '../icon/heroMarks';
import { CONFIRM, LayTipCost } from '../msgBox/LayTipCost';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';
import { agreeToSummons, buySummons } from './Booth';
import { type Drawn, read } from './drawn';
import { payment } from './payment';
import { draw } from './request';
import type { SummonAniBox } from './runtime/SummonAniBox';
import { greatSound, loadStorm, stormOf } from './storms';

export interface SummonResult extends Drawn {
  /** Opens with all cards turned. */
  isSkip?: boolean;
  /** Result of the thousand-summons event, which continues on its own. */
  isThousandSummon?: boolean;
  showSwap?: boolean;
}

const TEN_CARDS = 10;
/** Frame in which all cards are in place. */
const LAST_FRAME = 40;
/** "Don't ask again." */
const NOT_AGAIN = 100244;
/** Delay between cards, and duration of the glow before a rare hero appears, in ms. */
const TURN_MS = 100;
const GLOW_MS = 600;
const MEET_MS = 250;
const GLOW = 11014;
/** Tint of the other cards meanwhile. */
const DIMMED = '#8a8096';
const LOCK_MS = 500;
/** Pause after which a tap is no longer meant for the cards. */
const PAUSE_MS = 1000;
const BUTTONS_MS = 200;

/**
 * Positions of the button that closes the cards: beside the one that summons again or, without it,
 * below its place, so that players don't get used to tapping there.
 */
const BESIDE = { x: 75, y: 64 };
const ALONE = { x: 250, y: 154 };

export class SumAniPanel extends TipsCmn<Views['zhaohuan4'], SummonResult> {
  private m_skip = false;
  private m_bPlaying = false;
  private StopSound = false;
  private _skipThousandTip = false;
  private _curAni: Timeline | undefined;
  private sound: Channel | undefined;
  /** Unturned cards, rare ones last. */
  private hidden: SummonAniBox[] = [];
  /** Whether the player has tapped to turn these cards, or to continue after an introduction. */
  private wasTapped = false;

  constructor() {
    super(view('zhaohuan4'));
  }

  protected override takes(): Takes {
    return { GoResetLogin: this.playerLeaves };
  }
  /** The next account is asked again. */
  private playerLeaves() {
    this._skipThousandTip = false;
  }
  get skipThousandTip() {
    return this._skipThousandTip;
  }
  readonly ChangeJump = agreeToSummons;
  isPlaying(): boolean {
    return this.m_bPlaying;
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /**
   * Events show heroes before they are added to the player's, and have their own button to
   * continue.
   */
  override open(result: SummonResult, isEvent = false) {
    this.m_Hide = isEvent;
    this.m_Data = result;
    this.StopSound = false;
    if (result.isSkip) this.begin(true);
    else GlobalRef.s_SummonMgr.DoEffSummon(handler(this, this.begin));
  }
  private begin(skips = false) {
    this.m_skip = skips;
    if (this.isOpen) this.Draw();
    else this.openAsIs();
  }

  override OnLayLoaded() {
    const { ZM_PAPER, ZM_VIDEO, ZM_SINGLE, ZM_TEN, ZM_NOR, ZM_SP, ZM_RARE_SP } = ESoundNames;
    GlobalRef.s_Sound.preload(ZM_PAPER, ZM_VIDEO, ZM_SINGLE, ZM_TEN, ZM_NOR, ZM_SP, ZM_RARE_SP);
  }
  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true, noTween: true });
    for (const box of this.boxes) box.canTap = () => !this.m_bPlaying;
  }

  override Draw() {
    const { goods } = read(this.m_Data!);
    const lay = this.uiView!;
    this.stop();
    this.wasTapped = false;
    const isTen = goods.length >= TEN_CARDS;
    const newcomers = this.newcomers(goods);
    this.boxes.forEach((box, i) => {
      const thing = isTen || !i ? goods[i] : undefined;
      box.put(thing && CmnTable.GetItemLB(thing.id), thing?.count, !isTen, newcomers[i]);
    });
    const shown = this.boxes.filter(({ visible }) => visible);
    this.hidden = [...shown].sort((one, other) => rarityOf(one) - rarityOf(other));
    this.waitInWings(shown);
    this._curAni = isTen ? lay.ani1 : Math.random() < 0.5 ? lay.ani2 : lay.ani3;
    this.drawButtons();
    this.fall(isTen);
  }

  /** Whether each hero is new to the player. Of several equal ones, only the first counts. */
  private newcomers(goods: readonly { id: number }[]): readonly boolean[] {
    const signs = goods.map(({ id }) => signOf(id));
    return signs.map((sign, i) => {
      const drawn = signs.filter((one) => one === sign).length;
      const before = CardUtils.getCardsBySign(sign).length - (this.m_Hide ? 0 : drawn);
      return !before && signs.indexOf(sign) === i;
    });
  }

  /** Preloads models, storms and sounds of rare heroes while the cards are dealt. */
  private waitInWings(cards: readonly SummonAniBox[]) {
    const { boxWings } = this.uiView!;
    boxWings.removeChildren();
    for (const { hero, isRare } of cards) {
      if (!hero || !isRare) continue;
      boxWings.addChild(FeatureUtils.getFigure(hero, 0));
      const storm = stormOf(hero.Tpl);
      if (!storm) continue;
      loadStorm(boxWings, storm);
      GlobalRef.s_Sound.preload(greatSound(hero.Tpl));
    }
  }

  private get boxes(): SummonAniBox[] {
    const lay = this.uiView!;
    return Array.from({ length: TEN_CARDS }, (_, at) => lay[`box${at}` as 'box0']);
  }

  override Closed() {
    this.stop();
    GlobalRef.s_SummonMgr.lightHall();
    if (this.m_Data?.isThousandSummon) GlobalRef.s_ThousandSummon.refresh();
  }

  private stop() {
    this.m_bPlaying = false;
    this.hidden = [];
    mainTimer.clearAll(this);
    this._curAni?.stop();
    this._curAni?.offAll('stopped');
    this.sound?.stop();
  }

  // ---- the cards --------------------------------------------------------------------------------

  private fall(isTen: boolean) {
    const falling = this._curAni!;
    this.m_bPlaying = true;
    this.uiView!.boxOper.visible = false;
    if (this.m_skip) {
      falling.play(LAST_FRAME, false);
      this.stopHeroAni();
      return;
    }
    falling.once('stopped', this, this.playHeroAni);
    falling.play(0, false);
    const sound = isTen ? ESoundNames.ZM_TEN : ESoundNames.ZM_SINGLE;
    if (!this.StopSound) this.sound = GlobalRef.s_Sound.PlayEffVoice(sound);
  }

  /** Skips the dealing animation; rare heroes are still introduced. */
  stopAni() {
    if (!this._curAni?.isPlaying) return;
    this.StopSound = true;
    this.sound?.stop();
    this._curAni.play(LAST_FRAME, false);
  }

  /** Turns the next card. */
  playHeroAni() {
    if (!this.isOpen || !this.m_bPlaying) return;
    const next = this.hidden.shift();
    for (const box of this.boxes) box.tint = next?.isRare && box !== next ? DIMMED : '#ffffff';
    if (!next) {
      this.m_bPlaying = false;
      this.offerMore();
    } else if (next.isRare) this.announce(next);
    else {
      next.turn();
      this.sound = GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ZM_NOR);
      mainTimer.once(TURN_MS, this, this.playHeroAni);
    }
  }

  private announce(box: SummonAniBox) {
    const isBest = !!box.hero && isSuperRare(box.hero.Tpl);
    const sound = isBest ? ESoundNames.ZM_RARE_SP : ESoundNames.ZM_SP;
    this.sound = GlobalRef.s_Sound.PlayEffVoice(sound);
    EffUtils.playSkEffect(this.uiView!.boxGlow.pos(box.x, box.y), GLOW);
    mainTimer.once(GLOW_MS, this, this.reveal, [box]);
  }
  private reveal(box: SummonAniBox) {
    box.turn();
    mainTimer.once(MEET_MS, this, this.meet, [box]);
  }
  private meet({ hero }: SummonAniBox) {
    this.wasTapped = true;
    if (hero) classOf('LayHeroSummon').getMe().open(hero);
    else this.playHeroAni();
  }

  /** Turns all cards at once. */
  private stopHeroAni() {
    this.stop();
    for (const box of this.boxes) {
      box.tint = '#ffffff';
      if (box.visible) box.showAtOnce();
    }
    this.offerMore();
  }

  /** Turns common cards immediately, and continues with rare ones without delay. */
  private hurry() {
    this.stopAni();
    const rare = this.hidden.filter(({ isRare }) => isRare);
    for (const box of this.hidden) if (!box.isRare) box.showAtOnce();
    this.hidden = rare;
  }

  // ---- once more --------------------------------------------------------------------------------

  /** Shows the buttons once all cards are turned. */
  private offerMore() {
    const { boxOper } = this.uiView!;
    if (boxOper.visible) return;
    boxOper.visible = true;
    Tween.from(boxOper, { alpha: 0 }, BUTTONS_MS);
    // Events are free, and ask before heroes are lost.
    const paysForTen = !this.m_Hide && read(this.m_Data!).count >= TEN_CARDS;
    if (this.wasTapped && paysForTen) this.waitForPause();
  }
  /** Players who tap on at the same place must not pay for ten more. */
  private waitForPause() {
    setButtonCD(this.uiView!.btnSure, PAUSE_MS);
  }
  private drawButtons() {
    const { btnSure, btnClose, btnSwap, boxCost } = this.uiView!;
    const { isThousandSummon, showSwap } = this.m_Data!;
    const { type, count } = read(this.m_Data!);
    const kind = kindOf(type);
    btnSure.visible = !this.m_Hide || !!isThousandSummon;
    const isTen = count >= TEN_CARDS;
    btnSure.label = LT(isTen ? 100263 : 100264);
    // A single summon may have been free.
    btnSure.continues = isTen ? GlobalRef.s_SummonMgr.View?.btn10 : btnSure;
    btnSwap.visible = !!showSwap;
    btnClose.visible = !showSwap;
    Object.assign(btnClose, btnSure.visible ? BESIDE : ALONE);
    const isFreeTen = GlobalRef.s_FreeSumonMgr.isOpen;
    boxCost.visible = !this.m_Hide && !isThousandSummon && !!kind && type !== POINTS && !isFreeTen;
    if (!boxCost.visible) return;
    const { id, need } = payment(kind!, count);
    boxCost.showPrice(id, need);
  }

  /** While cards are being turned, a tap on a button only speeds them up. */
  override click2Close() {
    if (!this.m_bPlaying) super.click2Close();
  }
  protected override taps(): Taps<'zhaohuan4'> {
    return { btnSure: this.again, btnSwap: this.swap };
  }
  /** Taps speed up the cards. */
  override MClick(input: PointerInput) {
    const { btnSure, btnClose, btnSwap } = this.uiView!;
    if (!this.m_bPlaying) {
      if (btnSure.disabled) this.waitForPause();
      return super.MClick(input);
    }
    this.wasTapped = true;
    const button = [btnSure, btnClose, btnSwap].find((one) => one === input.target);
    if (button) setButtonCD(button, LOCK_MS);
    if (button || GlobalRef.s_SummonMgr.canSkip) this.hurry();
  }

  private again() {
    if (this.m_Data!.isThousandSummon) {
      this.goOn();
      return;
    }
    const { type, count } = read(this.m_Data!);
    const query = { choukatype: type, counttype: count === 1 ? ONE : TEN };
    const summon = handler(null, draw, [query]);
    const kind = kindOf(type)!;
    const { isItem } = payment(kind, count);
    // Points are checked by the server.
    if (isItem || type === POINTS) summon.run();
    else if (!buySummons(kind, count, summon)) return;
    this.TurnOff();
  }

  // ---- the event with a thousand summons --------------------------------------------------------

  private goOn() {
    if (this._skipThousandTip || !this.m_Data!.showSwap) this.thousandSumContinue();
    else this.tipNeedSwap();
  }
  /** Asks first, because continuing gives up the current heroes. */
  tipNeedSwap() {
    LayTipCost.getMe().open({
      desc: cStr(LT(200955), '#151515', 24),
      confirm: LT(CONFIRM),
      tipDesc: LT(NOT_AGAIN),
      fun: handler(this, this.leaveHero),
    });
  }
  private leaveHero(isTicked: boolean) {
    this._skipThousandTip = isTicked;
    this.thousandSumContinue();
  }
  thousandSumContinue() {
    GlobalRef.s_ThousandSummon.requsetSummon();
    this.TurnOff();
  }
  private swap() {
    this.TurnOff();
    classOf('MgrThsdSummonSwap').getMe().TurnOn();
  }
}

/** Sort key: rare heroes by aptitude, others 0. */
const rarityOf = ({ isRare, hero }: SummonAniBox) => (isRare && hero ? hero.Tpl.zizhi : 0);

/** Identifies a hero regardless of stars; 0 for items. */
const signOf = (item: number): number =>
  GetLB('cards_cp').find(CmnTable.GetItemLB(item)?.cardID || 0)?.sign ?? 0;
