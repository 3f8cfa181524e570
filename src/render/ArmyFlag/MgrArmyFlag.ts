/** The peach orchard: trees with five peaches, each guarded by an opponent. */

import { Ease, handler, Tween } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbPanTaoInfo } from '#netData';
import { LHelp } from '#utils/LHelp';
import { StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LayArmyFlagFight } from './LayArmyFlagFight';
import { LayRwdArmyFlag } from './LayRwdArmyFlag';

const RULES = 100111;
const BACK_TO_THE_HOUSE = 236;
/**
 * Key under which the reminder's setting is stored locally.
 */
const REMINDER = 'JunQi';
/** Model and height of the orchard's keeper. */
const KEEPER = 1016;
/**
 * Also tells `dropPeach` how far above the figure's origin its hands are.
 */
const HEIGHT = 230;
/** Duration of a peach's fall in ms. */
const FALL = 400;

/**
 * Holds the player's state in the orchard and shows it. Every change, whether sent by the server
 * or made here, passes through `OnSync`, which updates the red dots, the tree and the list of
 * gifts together.
 */
export class MgrArmyFlag extends MgrCmn<Views['pantao']> {
  override readonly opensWith = FunctionID.PEACH;
  /**
   * Undefined until the first "7.26" arrives. It is replaced as a whole and not modified, so
   * `OnSync` can compare old and new.
   */
  private info: pbPanTaoInfo | undefined;
  /** The peach won since the orchard was last open, to be animated. */
  private fallen: number | undefined;
  /**
   * Runs only while the page is open and shows the time left until midnight.
   */
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt1);

  constructor() {
    super(view('pantao'));
  }

  override MgrInit() {
    GlobalRef.m_InsMgr.registerSysMan(FunctionID.PEACH, this, RedEm.RedEm_Baozi);
    LayRwdArmyFlag.getMe();
  }
  protected override takes(): Takes {
    // "7.26" alone carries the state. "7.25" and "7.28" merely report errors, and the events bound
    // to `ChkRD` can change no more than the red dots.
    return {
      '7.25': ({ thecode }) => TipMsg.StrErr('7.25', thecode),
      '7.26': this.OnSync,
      '7.28': ({ thecode }) => TipMsg.StrErr('7.28', thecode),
      '2.47': this.ChkRD,
      '28.29': this.dayBegins,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.ChkRD,
    };
  }

  private OnSync(info: pbPanTaoInfo) {
    const before = this.info;
    // A higher count for today means that a peach was won. Its place is the old `peachindex`,
    // because the new one already points to the next peach: after the fifth on tree 1, the state
    // may say tree 2, place 0, while place 4 has to fall. The first state has nothing to compare
    // with and drops nothing.
    if (before && info.daygotpeachcount > before.daygotpeachcount) this.fallen = before.peachindex;
    this.info = info;
    this.ChkRD();
    this.draw();
    LayRwdArmyFlag.getMe().OpenLay(info, true);
  }

  /** The result of a claim says no more than whether it succeeded. */
  giftTaken(stepprizeindex: number) {
    if (this.info) this.OnSync({ ...this.info, stepprizeindex });
  }
  private dayBegins() {
    // The count falls to 0 without a message carrying the full state. As it doesn't rise, no peach
    // is dropped.
    if (this.info) this.OnSync({ ...this.info, daygotpeachcount: 0 });
  }

  // ---- the tree ---------------------------------------------------------------------------------

  private get peaches(): Row<'pantao_cp'>[] {
    // Empty before the first state has arrived and when `treeindex` lies beyond the last tree.
    return CmnTable.GetLBList('pantao_cp').filter(
      ({ treeIndex }) => treeIndex === this.info?.treeindex,
    );
  }
  /** The next peach to pick; undefined after the last tree. */
  private get next(): Row<'pantao_cp'> | undefined {
    // `peachindex` equals the number of peaches already picked on this tree, so it is also the
    // place of the next one. With all five picked, place 5 doesn't exist.
    return this.peaches[this.info?.peachindex ?? 0];
  }
  private get isEnough(): boolean {
    return (this.info?.daygotpeachcount ?? 0) >= GlobalID.getVal(GameValue.peachesADay);
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipRwd, RedEm.RedEm_Baozi1);
    lay.ZGmodel.addChild(FeatureUtils.getFigure(KEEPER, HEIGHT));
    this.clock.ListenFun = handler(this, (_left: number, text: string) => {
      lay.labTime.text = text;
    });
  }
  override Opened() {
    this.uiView!.ani2.play(0, true);
    this.clock.runToMidnight();
    // States that arrived while the page was closed were not drawn, so this must catch up before
    // the peach falls over the tree.
    this.draw();
    this.dropPeach();
  }
  override Closed() {
    this.clock.EndRun();
    this.uiView!.ani2.stop();
  }

  private draw() {
    if (!this.isOpen || !this.info) return;
    const lay = this.uiView!;
    const { next, isEnough } = this;
    const { treeindex, daygotpeachcount } = this.info;
    // When nothing is left to pick, the texts and rewards of the last peach remain on show.
    const shown = next ?? this.peaches.at(-1)!;
    lay.labStageName.text = `第${treeindex}棵桃树`;
    lay.labLev.text = StrUtils.ToLev(shown.lev);
    lay.labTip.text = `第${shown.order}颗`;
    lay.listRwd.array = thingsOf(shown.rwd);
    // One picture per peach allowed today, the picked ones first: with a limit of 3 and 2 picked,
    // "one", "one", "none".
    lay.listToday.array = Array.from(
      { length: GlobalID.getVal(GameValue.peachesADay) },
      (_, at) => ({ peach: { skin: `ui/peaches/${at < daygotpeachcount ? 'one' : 'none'}.png` } }),
    );
    this.peaches.forEach((_, place) => {
      this.drawPeach(place);
    });
    lay.btnChlg.disabled = !next || isEnough;
    // An orchard that is picked empty takes precedence over the daily limit, as waiting until
    // tomorrow wouldn't help.
    lay.btnChlg.label = !next ? '全摘完了' : isEnough ? '明日再来' : '去摘桃';
  }
  private drawPeach(place: number) {
    const { peachindex } = this.info!;
    const isNext = place === peachindex;
    const isPicked = place < peachindex;
    const [box, light] = this.partsOf(place);
    // After the daily limit, the whole tree glows until tomorrow.
    light.visible = isNext || this.isEnough;
    // With `peachindex` 2, places 0 and 1 show stones, 2 is ripe, and 3 and 4 are green.
    box.dataSource = {
      peach: { skin: `ui/peaches/${isPicked ? 'stone' : isNext ? 'ripe' : 'green'}.png` },
      sparks: { visible: isNext },
      tick: { visible: isPicked },
      plate: { visible: !isPicked },
      word: { visible: !isPicked, text: `第${place + 1}颗` },
    };
  }
  private partsOf(place: number) {
    const lay = this.uiView!;
    // Places count from 0 to 4, although the names of the boxes start at 10.
    const boxes = [lay.box10, lay.box11, lay.box12, lay.box13, lay.box14];
    const lights = [lay.effBox0, lay.effBox1, lay.effBox2, lay.effBox3, lay.effBox4];
    return [boxes[place]!, lights[place]!] as const;
  }

  /** Drops the peach that was won into the keeper's hands. */
  private dropPeach() {
    const { fallen } = this;
    // Cleared at once, so that opening the page again doesn't repeat the fall.
    this.fallen = undefined;
    if (fallen === undefined) return;
    const { imgFall, ZGmodel } = this.uiView!;
    const [box] = this.partsOf(fallen);
    imgFall.pos(box.x, box.y);
    imgFall.visible = true;
    // Half a box to the left of the figure's origin, so that a picture as wide as the box is
    // centred on it.
    const hands = { x: ZGmodel.x - box.width / 2, y: ZGmodel.y - HEIGHT };
    const eaten = () => {
      imgFall.visible = false;
    };
    Tween.to(imgFall, hands, FALL, { ease: Ease.quadIn, done: handler(null, eaten) });
  }

  protected override taps(): Taps<'pantao'> {
    return {
      btnClose: () => {
        this.TurnOff();
        GameAction.doAction(BACK_TO_THE_HOUSE);
      },
      // Passes the place of the ripe peach itself, so the comparison in `pick` always holds for
      // this button.
      btnChlg: () => this.pick(this.info?.peachindex ?? 0),
      btnRwd: () => this.info && LayRwdArmyFlag.getMe().OpenLay(this.info),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      box10: () => this.pick(0),
      box11: () => this.pick(1),
      box12: () => this.pick(2),
      box13: () => this.pick(3),
      box14: () => this.pick(4),
    };
  }
  /** Only the ripe peach can be picked. */
  private pick(place: number) {
    const { next } = this;
    // `next` exists only once a state has arrived, which makes the access to `info` after it
    // valid.
    if (!next || this.isEnough || place !== this.info!.peachindex) return;
    // The preparation window opens only if `OpenByFighting` returns a false value.
    if (!GlobalRef.s_BaoziField.OpenByFighting()) LayArmyFlagFight.getMe().OpenLay(next);
  }

  // ---- red dots ---------------------------------------------------------------------------------

  /** Turns the reminder about remaining peaches on, or off until tomorrow. */
  set tip(isReminding: boolean) {
    // `FLayArmyFlag` turns this off after a defeat. The dot is checked right away, since no
    // message from the server follows from it.
    CardUtils.saveLocalTip(REMINDER, isReminding);
    this.ChkRD();
  }

  private ChkRD() {
    // A gift waits if its index is beyond the last one taken and its tree is finished: with
    // `stepprizeindex` 1 and `hightreelev` 2, an index 2 for tree 2 counts.
    const hasGift =
      !!this.info &&
      CmnTable.GetLBList('pantaojieduan_cp').some(
        ({ index, treeIndex }) =>
          index > this.info!.stepprizeindex && treeIndex <= this.info!.hightreelev,
      );
    const hasPeach =
      !!this.info && !!this.next && !this.isEnough && CardUtils.getLocalTip(REMINDER);
    // The dot at the entrance stands for peaches and gifts, the one at the reward button for gifts
    // alone, so a silenced reminder never hides a gift.
    RedDotBinder.STip(this, RedEm.RedEm_Baozi, hasPeach || hasGift);
    RedDotBinder.STip(this, RedEm.RedEm_Baozi1, hasGift);
  }
}
