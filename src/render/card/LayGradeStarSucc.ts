/** Celebrates a hero's new star: shows the hero, its stars before and after, and the gains. */

import { create, Ease, handler, mainTimer, type PointerInput, shake, Tween } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { RoleBase } from '../role/RoleBase';
import { Celebration } from './Celebration';
import { gainsOf, risingSkills } from './hero/growth';

/**
 * What the window needs to open. The ids in `tpl` lead to the hero's rows before and after the
 * rise.
 */
interface StarGained {
  /** The table row of this star. */
  tpl: Row<'heroshengxing_cp'>;
  card: EntityCard;
}

/**
 * Fall of the new star and its impact. Times in ms; the star starts at `STAR_SCALE` times its size.
 */
const STAR_DELAY = 300;
const STAR_MS = 200;
const STAR_SCALE = 5;
/**
 * The push is vertical only, `reach` being its extent.
 */
const PUSH = { reach: 8, ms: 200 };
const WHITE_MS = 50;
const RING = '11007';
/** Distance between the stars and their number, in px. */
const GAP = 12;

export class LayGradeStarSucc extends Celebration<Views['shengxingchenggong'], StarGained> {
  protected readonly light = ['11017', 'show', 'loop'] as const;
  /**
   * 300 + 200 = 500 ms, the moment when the star lands, so that light and impact coincide.
   */
  protected override readonly lightDelay = STAR_DELAY + STAR_MS;
  private figure: RoleBase | undefined;

  constructor() {
    super(view('shengxingchenggong'));
  }

  override Draw() {
    super.Draw();
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPSTAR);
    const { tpl, card } = this.m_Data!;
    // `id` is the hero's template before the rise and `newID` the one after it. Both must exist in
    // the table, as nothing here handles a missing row.
    const before = GetLB('cards_cp').getDetail(tpl.id)!;
    const after = GetLB('cards_cp').getDetail(tpl.newID)!;
    this.drawHero(card, after.star);
    this.DrawHead(before, after);
    this.drawGains(card, before, after);
  }

  /**
   * Cancels the steps still waiting on the timer, which would otherwise act on a closed window. A
   * figure left white doesn't matter, since the next `Draw` makes a new one.
   */
  override Closed() {
    super.Closed();
    mainTimer.clear(this, this.dropStar);
    mainTimer.clear(this, this.restoreColour);
  }

  /** Taps on a skill open its details instead of closing the window. */
  override MClick(input: PointerInput) {
    // The hidden box is checked first, so that a tap where it would be still counts as a tap on
    // the window.
    const { boxSkill } = this.uiView!;
    if (!boxSkill.visible || !input.isOn(boxSkill)) super.MClick(input);
  }

  // ---- hero -------------------------------------------------------------------------------------

  private drawHero({ ModelUI: model }: EntityCard, stars: number) {
    const { boxModel, listStar, labStar } = this.uiView!;
    // The window can be drawn more than once, so the previous figure has to go before another is
    // added.
    this.figure?.dispose();
    this.figure = boxModel.addChild(create(RoleBase, { arModels: [model] }));
    this.figure.MoveAPlay(false, 'show');
    listStar.Star = stars;
    // The number stays empty until the star has landed, but its place is fixed now, from the width
    // of the list with all its stars.
    labStar.text = '';
    labStar.x = listStar.x + listStar.width + GAP;
    // Must follow the assignment of `Star`, because `newStar` picks the last visible star. It
    // stays transparent, leaving a gap, until its fall begins.
    this.newStar.alpha = 0;
    mainTimer.once(STAR_DELAY, this, this.dropStar, [stars]);
  }

  /**
   * The rightmost gained star is the last visible child of the list. At least one must be visible,
   * or the callers get undefined.
   */
  private get newStar() {
    return this.uiView!.listStar.children.findLast(({ visible }) => visible)!;
  }
  private dropStar(stars: number) {
    const star = this.newStar;
    // Scaling starts at the top left corner, so the enlarged star is moved back by half of its
    // extra size to keep its centre. A star 40 px wide grows by 160 px and moves by 80.
    const off = (star.width * (STAR_SCALE - 1)) / 2;
    const start = { x: star.x - off, y: star.y - off, scaleX: STAR_SCALE, scaleY: STAR_SCALE };
    // `Tween.from` runs towards the values the star has now. It must be opaque before the call, or
    // it would fade to the 0 set in `drawHero` and stay invisible.
    star.alpha = 1;
    Tween.from(star, { ...start, alpha: 0 }, STAR_MS, {
      ease: Ease.quadIn,
      done: handler(this, this.landed, [stars]),
    });
  }

  /** The impact of the star, which starts all other effects. */
  private landed(stars: number) {
    const { listStar, labStar, boxModel } = this.uiView!;
    labStar.text = StrUtils.ToXing(stars);
    const { x, y, width, height } = this.newStar;
    // The ring is placed in the list, whose coordinates the star shares, at the star's centre.
    EffUtils.playSkEffect(listStar, RING).pos(x + width / 2, y + height / 2).clock = mainTimer;
    shake(boxModel, { x: 0, y: PUSH.reach }, PUSH.ms);
    // A flash: the figure turns white and `restoreColour` ends it after `WHITE_MS`.
    this.figure!.isWhite = true;
    mainTimer.once(WHITE_MS, this, this.restoreColour);
  }
  private restoreColour() {
    this.figure!.isWhite = false;
  }

  // ---- before and after -------------------------------------------------------------------------

  private DrawHead(before: Row<'cards_cp'>, after: Row<'cards_cp'>) {
    const { boxOld, boxNew } = this.uiView!;
    boxOld.dataSource = before;
    boxNew.dataSource = after;
  }

  private drawGains(hero: EntityCard, before: Row<'cards_cp'>, after: Row<'cards_cp'>) {
    const { listAttr, boxSkill, listSkill } = this.uiView!;
    // Turns the plain numbers into the icon, name and formatted values that the cells display.
    listAttr.array = gainsOf(hero, before, after).map(({ type, now, next }) => ({
      icon: AttrKind.GetAttrLabelIcon(type),
      labName: AttrKind.GetAttrName(type),
      now: AttrKind.GetAttrShowStr(type, now),
      next: AttrKind.GetAttrShowStr(type, next),
    }));
    listSkill.array = risingSkills(before, after);
    // `MClick` reads this flag as well, so without rising skills a tap anywhere goes to the
    // window.
    boxSkill.visible = listSkill.array.length > 0;
  }
}
