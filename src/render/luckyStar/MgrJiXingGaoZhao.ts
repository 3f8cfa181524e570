/**
 * 吉星高照: the player throws six dice on the stargazer's table, where they stay until the prize is
 * claimed.
 */

import { Ease, type Image, mainTimer, Tween } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { changeItem, freeChangesLeft, throwsLeft } from '#logic/entity/luckyStar';
import type { pbSyncJxgz } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { PanelIntro } from '../tips/PanelIntro';

const RULES = 201215;
/**
 * Opened picks one by the throws used today, modulo 4: after three throws the fourth line shows,
 * after four the first again.
 */
const WORDS = ['掷吧，星星看着呢。', '六越多，奖越好。', '手别抖，星星会笑。', '今天的星星很亮。'];
/** An unused type of dice, shown only to players who own some. */
const OTHER_DICE = 206200;

const THROW = 11385;
/** The effect shows the cup upside down. */
const CUP = { size: 2.2, rotation: 180 } as const;
/** Height from which the dice fall, in pixels. */
const FALL_HEIGHT = 60;
/** Durations in ms. The first throw begins immediately, later ones clear the table first. */
const Ms = { clear: 300, first: 1500, again: 1700, fall: 400, look: 500 } as const;

/**
 * A throw runs from start through the request to synced, which recognises the new dice and calls
 * roll; shake, land and showResult then follow by timer. isRolling is held from roll to
 * showResult, so that nothing draws the dice early and the start button stays disabled. Closing
 * the page cancels the remaining steps, and the next opening simply draws the dice.
 */
export class MgrJiXingGaoZhao extends MgrCmn<Views['JiXingGaoZhao']> {
  override readonly opensWith = FunctionID.FID_TianFu;
  /**
   * Starting without dice lets the page and its dot work before the first message. It also means
   * that a first message with dice counts as a throw, which is animated only if the page is open.
   */
  private state: pbSyncJxgz = {
    dayusedicecnt: 0,
    dayusefreechangecnt: 0,
    diceret: [],
    gotprize: false,
  };
  /**
   * Selects the box that shows the dice: 0 for Box0, 1 for Box1. It is drawn anew for each throw.
   */
  private UseBoxIdx = 0;
  /** Whether there have been dice on the table before. */
  private HasDice = false;
  private isRolling = false;

  constructor() {
    super(view('JiXingGaoZhao'));
  }

  protected override takes(): Takes {
    return {
      '3.226': this.synced,
      // At login the tables with the number of throws may load after the dice arrive.
      UIE_ConInited: this.showDot,
      '28.29': this.dayEnds,
      itemCmdUpdateBagItem: this.refresh,
    };
  }
  protected override results(): Results {
    return { '3.225': this.refresh };
  }

  private synced(state: pbSyncJxgz) {
    // Compares with the old state, so it must come before the assignment. Changed dice replace
    // existing ones and are therefore no throw: they are redrawn in the same box.
    const isThrow = !this.state.diceret.length && state.diceret.length > 0;
    // Read before HasDice is updated below, since these new dice would otherwise count as earlier
    // ones.
    const layBefore = this.HasDice;
    this.state = state;
    this.HasDice = !!this.uiView || state.diceret.length > 0;
    this.showDot();
    if (isThrow) {
      this.UseBoxIdx = Math.random() < 0.5 ? 0 : 1;
      if (this.isOpen) this.roll(layBefore);
    } else if (state.diceret.length) {
      this.Draw();
    }
    // Dice stay on the table until the next throw, even if their prize is claimed.
    this.refresh();
  }

  /** Whether throws are left today. */
  getTip(): boolean {
    return GlobalRef.s_FOpen.FunOK(FunctionID.FID_TianFu) && throwsLeft(this.state) > 0;
  }
  private showDot() {
    RedDotBinder.STip(this, RedEm.RedEm_JiXingGaoZhao, throwsLeft(this.state) > 0);
    // The way there leads over a hero.
    const { s_CardBagMgr: heroes } = GlobalRef;
    mainTimer.callLater(heroes, heroes.ChkCardRD, [true]);
  }

  // ---- throwing ---------------------------------------------------------------------------------

  private start() {
    if (this.isRolling) return;
    // Unclaimed dice lead back to their result, and no new throw is requested.
    if (this.state.diceret.length) this.showResult();
    else this.SendQuaByType(QueryType.QT_LuckStar_Dice);
  }
  /**
   * The result window sends its change and prize requests through here as well; they differ from a
   * throw only in the type.
   */
  SendQuaByType(thequerytype: number) {
    this.send2svr('2.7', { thequerytype });
  }

  private roll(layBefore: boolean) {
    // With this button selected the animation is skipped, and the result opens at once.
    if (this.uiView!.Btn_pass.selected) {
      this.Draw();
      this.showResult();
      return;
    }
    this.isRolling = true;
    // Dice still lying there from before stay visible during these 300 ms, until shake hides them.
    if (layBefore) mainTimer.once(Ms.clear, this, this.shake, [layBefore]);
    else this.shake(layBefore);
  }
  private shake(layBefore: boolean) {
    // Hides both boxes but already gives their dice the new faces, which land then reveals.
    this.showDice(false);
    const cup = EffUtils.playSkEffect(
      this.uiView!.effBox,
      THROW,
      layBefore ? 'texiao2' : 'texiao1',
    );
    cup.scale(CUP.size, CUP.size);
    cup.rotation = CUP.rotation;
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_Dice);
    // A first throw lands after 1500 ms. A later one needs 300 + 1700 = 2000 ms, counting the time
    // to clear the table.
    mainTimer.once(layBefore ? Ms.again : Ms.first, this, this.land);
  }
  private land() {
    this.showDice(true);
    // The dice begin 60 px above their place and fall to it. This takes 400 ms, so they lie still
    // before the result opens at 500 ms.
    for (const die of this.uiView![this.UseBoxIdx ? 'Box1' : 'Box0'].children)
      Tween.from(die, { y: die.y - FALL_HEIGHT }, Ms.fall, { ease: Ease.bounceOut });
    mainTimer.once(Ms.look, this, this.showResult);
  }
  private showResult() {
    // Must precede the refresh, which would otherwise leave the start button disabled.
    this.isRolling = false;
    this.refresh();
    GlobalRef.s_JiXingGetRwd.TurnOn();
  }

  // ---- page -------------------------------------------------------------------------------------

  override BeforeTurnOn() {
    EffUtils.preload(THROW);
  }
  override Opened() {
    this.uiView!.labWords.tickText(WORDS[this.state.dayusedicecnt % WORDS.length]!);
    this.Draw();
  }
  override Closed() {
    // Drops any pending step of a throw. As showResult may then never run, isRolling has to be
    // reset here too, or the page would neither draw nor accept a start when opened again.
    mainTimer.clearAll(this);
    this.uiView!.effBox.removeChildren();
    this.isRolling = false;
  }

  Draw() {
    // During a throw the dice must stay hidden, and showResult refreshes the rest afterwards.
    if (!this.isOpen || this.isRolling) return;
    this.showDice(this.state.diceret.length > 0);
    this.refresh();
  }
  private showDice(areThere: boolean) {
    const { Box0, Box1 } = this.uiView!;
    // Both boxes get the faces, but at most the selected one is visible. Without dice in the state
    // the inner loop does nothing, and the old faces remain.
    for (const [way, box] of [Box0, Box1].entries()) {
      box.visible = areThere && way === this.UseBoxIdx;
      for (const [at, points] of this.state.diceret.entries())
        box.getChildByName<Image>(`Dice${at}`)!.skin = `ui/jixinggaozhao/${points}.png`;
    }
  }
  /** Redraws everything except the dice. */
  private refresh() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const left = throwsLeft(this.state);
    const isThrown = this.state.diceret.length > 0;
    lay.HasNum.text = `${left}`;
    lay.ChangeNum.text = `${freeChangesLeft(this.state)}`;
    // Dice on the table come before the count: with no throws left but a prize unclaimed, the
    // button still leads to the result. It is disabled when there are neither dice nor throws, and
    // while rolling.
    lay.Btn_Start.label = isThrown ? '看结果' : left ? '掷骰子' : '今天掷完了';
    lay.Btn_Start.disabled = this.isRolling || (!isThrown && !left);
    lay.imgTip.visible = !lay.Btn_Start.disabled;

    const { GetBag } = GlobalData.data;
    lay.icon1.itemID = changeItem();
    lay.num1.text = StrUtils.ShowCoinStr(GetBag.GetItemCnt(changeItem()));
    lay.icon2.itemID = OTHER_DICE;
    lay.num2.text = StrUtils.ShowCoinStr(GetBag.GetItemCnt(OTHER_DICE));
    lay.purse2.visible = GetBag.GetItemCnt(OTHER_DICE) > 0;
  }

  protected override taps(): Taps<'JiXingGaoZhao'> {
    return {
      Btn_Start: this.start,
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}
