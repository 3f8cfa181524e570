/**
 * Dice board. A throw wins as many places as the die shows dots: the die rolls while a light runs
 * to the last of them, then all of them shine. Gifts reward the total number of dots.
 */

import { Ease, mainTimer, Tween } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ESoundNames } from '#enmu/ESoundNames';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { rewardsOf } from '#logic/entity/activities';
import { diceBoardOf } from '#logic/entity/boards';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { pbShakeBaseInfo, pbShakeLogInfos } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { GameAction } from '../../managers/GameAction';
import { PanelIntro } from '../../tips/PanelIntro';
import { BoardGame } from '../BoardGame';
import { RunningLight } from '../RunningLight';
import { TipsLotteRec } from '../TipsLotteRec';
import { diceParts } from './diceParts';

/**
 * Id of the goods that a throw costs.
 */
const DIE = 430008;
const FACES = 6;
const Text = {
  rules: 280610,
  each: 200355,
  brings: 200356,
  paid: 200357,
  brought: 200358,
  dice: 200359,
  ingots: 100307,
} as const;
const COLOURS = { text: '#ffffff', value: '#f0ef41' };
/** Shop that sells dice. */
const SHOP = 37;

/** Number of throws after which the animation can be skipped. */
const SKIPPABLE_FROM = 5;
/**
 * In this time the face changes about 20 times, 2300 / 110.
 */
const ROLL_MS = 2300;
const FACE_MS = 110;
/** When the sound starts, in ms after the throw. */
const SOUND_DELAY_MS = 800;
/** How long the places shine before the prizes are shown, in ms. */
const SHINE_MS = 600;

/**
 * The server's answer to a throw reaches present() with the places won and the dots. The lamp's
 * end, not the die's, leads on to shine(), and from there to arrived(). stopShow() can cut this
 * off at any point, so it has to undo whatever these steps have started.
 */
export class MgrShake extends BoardGame<Views['ShakeOnce']> {
  override readonly MainID = [ActivityDefine.AD_Shake];
  override readonly ButtonID = ButtonIdDefine.BID_Shake;
  override readonly RdType = RedEm.RedEm_Shake;

  /**
   * Zeros stand in until the server's first message, so that draw() can run before it.
   */
  private base: pbShakeBaseInfo = {
    nversion: 0,
    rechargeyb: 0,
    rechargedicegot: 0,
    totaldicecount: 0,
  };
  /**
   * Indexes into `stones` of the places won by the last throw.
   */
  private InfoArr: readonly number[] = [];
  /**
   * Kept in a field because the die shows this number only when rolling stops, or when the show is
   * broken off.
   */
  private dicenum = 1;
  /**
   * Lights one place at a time while running, and hands over to shine() at the end.
   */
  private readonly lamp = new RunningLight(
    { first: 60, rounds: 2 },
    (at) => this.light([at]),
    () => this.shine(),
  );

  constructor() {
    super(view('ShakeOnce'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.149': (base) => {
        this.base = base;
        this.refresh();
      },
      '28.151': this.showLog,
    };
  }
  protected override results(): Results {
    return { '28.148': this.answered };
  }
  protected get board() {
    return diceBoardOf(this.ACT_mainID);
  }

  override InitLay() {
    super.InitLay();
    RedDotBinder.DBind(this.uiView!.diceTip, RedEm.RedEm_Dice);
  }
  override Opened() {
    // Face and lights are reset before the parent's part, so that nothing remains of an earlier
    // throw.
    this.showFace(1);
    this.light([]);
    super.Opened();
  }

  // ---- throwing ---------------------------------------------------------------------------------

  protected present(places: number[], { nParam1 }: OperResult) {
    this.dicenum = Number(nParam1);
    this.InfoArr = places;
    // An empty list can't run the light either: Math.max without arguments gives -Infinity.
    if (this.uiView!.Btn_pass.selected || !places.length) {
      this.showFace(this.dicenum);
      this.shine();
      return;
    }
    this.roll();
    // The light stops at the highest index won; shine() then shows the rest.
    this.lamp.run(this.board.cells.length, Math.max(...places));
  }
  private roll() {
    const { Diceimg } = this.uiView!;
    mainTimer.loop(FACE_MS, this, this.tumble);
    // Starts three full turns back, 3 * 360 = 1080 degrees, and slows down into the normal
    // position.
    Tween.from(Diceimg, { rotation: -1080 }, ROLL_MS, { ease: Ease.cubicOut });
    mainTimer.once(ROLL_MS, this, this.stopRolling);
    mainTimer.once(SOUND_DELAY_MS, this, this.clatter);
  }
  private clatter() {
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_Dice);
  }
  private tumble() {
    const { skin } = this.uiView!.Diceimg;
    // The picture's own name holds the current face, so no counter is needed; a name without a
    // digit counts as 1.
    const before = Number(/(\d)\.png$/.exec(skin)?.[1] ?? 1);
    // Goes round from 1 to 6: 3 leads to 4, and 6 % 6 + 1 leads back to 1.
    this.showFace((before % FACES) + 1);
  }
  private stopRolling() {
    // Stopped before the result is shown, or the next change of face would overwrite it.
    mainTimer.clear(this, this.tumble);
    this.showFace(this.dicenum);
  }
  private showFace(dots: number) {
    this.uiView!.Diceimg.skin = `ui/huodong/${dots}.png`;
  }

  /** Lights up all places that were won, then shows the prizes. */
  private shine() {
    // Puts out the running light, which uses other marks than the places won.
    this.light([]);
    this.light(this.InfoArr, 'SelectBox1');
    for (const at of this.InfoArr) {
      const light = this.stones[at]!.getChildByName('SelectBox1')!;
      // Fades in during the first 300 ms and leaves the other 300 at full brightness.
      Tween.from(light, { alpha: 0 }, SHINE_MS / 2, { ease: Ease.quadOut });
    }
    mainTimer.once(SHINE_MS, this, this.arrived);
  }
  protected stopShow() {
    this.lamp.stop();
    // Lamp and timers stop before the check for the view, since they must not fire later even if
    // the view is gone.
    mainTimer.clearAll(this);
    if (!this.uiView) return;
    // Brings the die to the end of its turn, so that it doesn't stay tilted.
    Tween.completeAll(this.uiView.Diceimg);
    this.showFace(this.dicenum);
    this.light([]);
    this.light([], 'SelectBox1');
  }
  protected setButtons(canPlay: boolean) {
    if (!this.uiView) return;
    this.uiView.Btn_ten.disabled = !canPlay;
    // Hidden in both cases; draw() works it out again from the price.
    this.uiView.rollTip.visible = false;
  }

  // ---- page -------------------------------------------------------------------------------------

  protected override refresh() {
    super.refresh();
    const { chests, tasks } = diceParts();
    // Lit if at least one of the task activities has a dot, be it for the day or the whole event.
    RedDotBinder.STip(
      this,
      RedEm.RedEm_Dice,
      tasks.some(({ hasdot }) => hasdot),
    );
    // The chests may be missing, which counts as no dot.
    RedDotBinder.STip(this, RedEm.RedEm_JIFENN, !!chests?.hasdot);
  }
  protected draw() {
    const { BoxCost1, rollTip, Btn_pass } = this.uiView!;
    rollTip.visible = BoxCost1.showPrice(DIE, 1);
    Btn_pass.visible = this.base.totaldicecount >= SKIPPABLE_FROM;
    this.drawWords();
    // Without chests the box gets activity 0.
    this.uiView!.boxGifts.dataSource = { activity: diceParts().chests?.subid ?? 0 };
  }
  /** Shows how many dice recharging gives, and has given. */
  private drawWords() {
    const { rechargeyb, rechargedicegot } = this.base;
    // The first reward of the activity holds the amount that brings one die; without rewards the
    // text has no number.
    const price = rewardsOf(this.ACT_mainID)[0]?.param4Desc ?? '';
    const say = (text: number) => cStr(LT(text), COLOURS.text, 22);
    const value = (text: string) => cStr(text, COLOURS.value, 22);
    const ingots = (count: number | string) => value(`${count}${LT(Text.ingots)}`);
    const dice = (count: number) => value(`${LT(Text.dice)}*${count}`);
    // The line about recharging is hidden where the player can't pay.
    this.uiView!.DescHtml.visible = PlatformInterface.getMe().canPay();
    this.uiView!.DescHtml.innerHTML =
      `${say(Text.each)} ${ingots(price)} ${say(Text.brings)} ${dice(1)}　` +
      `${say(Text.paid)} ${ingots(rechargeyb)} ${say(Text.brought)} ${dice(rechargedicegot)}`;
  }

  protected override taps(): Taps<'ShakeOnce'> {
    return {
      // The request is passed as a function, so play() decides when it is sent.
      Btn_ten: () => this.play(() => this.send2svr('28.148')),
      // An id of 0 makes the task window open on its first tab.
      BtnRwd: () => GlobalRef.s_ShakeDice.openlay(diceParts().tasks[0]?.subid ?? 0),
      BtnShop: () => GameAction.doAction(SHOP),
      shaketip: () => this.send2svr('28.151', {}),
      BtnTip: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
  private showLog({ loginfos }: pbShakeLogInfos) {
    // The log was requested by a tap and may arrive after the window has closed.
    if (!this.isOpen) return;
    // The entries carry no name, so the player's own is added to each of them.
    const name = LoginDefine.s_LoginRoleStr;
    const self = loginfos.map(({ logtime: time, itemid, itemnum: itemcount }) => ({
      name,
      itemid,
      itemcount,
      time,
    }));
    TipsLotteRec.getMe().open({ self, none: '还没掷过，先掷一把吧' });
  }
}
