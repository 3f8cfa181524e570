/** 药婆 gives pills to a hero, which strengthen him permanently. */

import { Tween } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { firstPillStar, isFull, PILLS_OPEN, pillGrowth, pillItem } from '#logic/entity/pills';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import type { RTDragAbi } from './RTDragAbi';

const ABOUT = 100175;
/** Her comments by the number of pills given in this session. */
const SAYINGS = [
  '张嘴。',
  '苦的是药，甜的是糖，都吃。',
  '年轻人，少熬夜，多熬药。',
  '乖，再来一颗。',
];

const ANSWER = '3.143';
const DONE = 0;

/** Animation of the spoon: angle in degrees and duration in ms. */
const LEANS = 7;
const LEANS_FOR = 200;

/**
 * One entry per attribute, derived from the pills eaten and the stars, which also set the limits.
 */
const growthOf = ({ Data, Star }: EntityCard) => pillGrowth(Data.danyao, Star);
const held = () => GlobalData.data.GetBag.GetItemCnt(pillItem());

/**
 * Feeding goes round through the server: feed sends the hero's id and changes nothing itself. The
 * reply only moves the granny and her comment, while bars and button follow from the bag and card
 * notices that call refresh.
 */
export class MgrDrag extends TipsCmn<Views['peiyang'], EntityCard> {
  /**
   * Counts successful replies, and starts again at 0 whenever Draw shows a hero.
   */
  private fed = 0;

  constructor() {
    super(view('peiyang'));
  }

  protected override takes(): Takes {
    return {
      [ANSWER]: this.swallowed,
      itemCmdUpdateBagItem: this.refresh,
      cardrefresh: this.refresh,
    };
  }
  private swallowed({ thecode }: { thecode: number }) {
    TipMsg.StrErr(ANSWER, thecode);
    // An error is reported even if the window has been closed meanwhile, but the lines below need
    // its view.
    if (thecode !== DONE || !this.isOpen) return;
    this.fed++;
    this.speak();
    Tween.from(this.uiView!.imgGranny, { rotation: LEANS }, LEANS_FOR);
  }

  OpenDragCard(hero: EntityCard) {
    this.open(hero);
  }
  get isThere(): boolean {
    return GlobalData.MyLev() >= PILLS_OPEN;
  }
  /** Whether the hero can take a pill from the bag. */
  ChkCardRD(hero: EntityCard): boolean {
    // One attribute below its limit is enough for the hero to go on eating.
    const canEat = hero.Star >= firstPillStar() && !growthOf(hero).every(isFull);
    return this.isThere && canEat && held() > 0;
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.title1.text = '丹药';
    lay.htmlDesc.innerHTML = StrUtils.FmtHtm(LT(ABOUT), '#5c3b38', 26);
  }
  protected override taps(): Taps<'peiyang'> {
    return { btnUse: this.feed };
  }

  override Draw() {
    const hero = this.m_Data!;
    // Must precede speak, which picks the comment by this count.
    this.fed = 0;
    this.speak();
    this.uiView!.boxHero.dataSource = hero;
    this.uiView!.title2.text = hero.Name;
    this.uiView!.listAttrs.array = growthOf(hero);
    this.drawButton();
  }
  private speak() {
    // The comments repeat in a circle: after four pills, 4 % 4 = 0 leads back to the first.
    this.uiView!.labSays.text = SAYINGS[this.fed % SAYINGS.length]!;
  }
  private drawButton() {
    const { boxwast, boxCost, btnUse } = this.uiView!;
    const hero = this.m_Data!;
    const isYoung = hero.Star < firstPillStar();
    const isDone = growthOf(hero).every(isFull);
    boxwast.visible = !isYoung && !isDone;
    boxCost.showPrice(pillItem(), 1);
    btnUse.disabled = isYoung || isDone;
    // Missing stars take precedence over being full, so such a hero is told the stars he needs.
    btnUse.label = isYoung ? `需${firstPillStar()}星` : isDone ? '已吃满' : '服用';
  }

  /** Animates changed attributes. */
  private refresh() {
    // Notices also arrive while the window is closed. The hero is looked up again by his id, and
    // nothing is drawn if he is no longer found.
    const hero = this.isOpen && CardUtils.getCard(this.m_Data!.OId);
    if (!hero) return;
    this.m_Data = hero;
    const { listAttrs } = this.uiView!;
    for (const [i, { value }] of growthOf(hero).entries()) {
      // Only bars whose value differs are animated; a bag notice about something else leaves them
      // still.
      if (value === listAttrs.array[i].value) continue;
      listAttrs.array[i].value = value;
      listAttrs.getCell<RTDragAbi>(i)!.playEff(value);
    }
    this.drawButton();
  }

  private feed() {
    this.send2svr('3.142', { cardonlyid: this.m_Data!.OId });
  }
}
