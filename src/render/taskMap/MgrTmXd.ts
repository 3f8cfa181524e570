/** The book of insights with the player's progress. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { placesForInsights } from '#logic/entity/insights';
import { type Views, view } from '#views';
import { isDeputy, sortHeroes } from '../card/store/heroOrder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { allInsights, type Insight } from './book';
import { MgrXdTip } from './MgrXdTip';

/**
 * Lists the insights of the kind chosen by tab and leads from an insight to a hero who uses it or
 * has room for it. Each draw builds the records anew from the book, so notices about achievements
 * or cards just trigger another draw. A successful reply to a learning request opens the short
 * celebration.
 */
const PAGE = 1;
const ALL = 0;
const DONE = 0;

/** The teacher 铁山. */
const TEACHER = 100350;
const HEIGHT = 290;
/** Page of the hero panel with the insight slots. */
const SKILL_PAGE = 4;

export class MgrTmXd extends MgrCmn<Views['shanghe4']> {
  override readonly opensWith = FunctionID.FID_XD;
  constructor() {
    super(view('shanghe4'));
  }

  override MgrInit() {
    RTNav.AddNav('tabTaskMap', PAGE, this, 'boxCont', GlobalRef.s_taskMap);
  }
  protected override takes(): Takes {
    return { UChengJiuInfo: this.drawUI, cardrefresh: this.drawUI };
  }
  protected override results(): Results {
    return { '9.40': this.SyncSingSk };
  }
  private SyncSingSk({ dwRet, nParam1: skill }: OperResult) {
    // The reply carries the skill id, which is turned into a number because the tip looks up the
    // skill by it.
    if (dwRet === DONE) MgrXdTip.getMe().open(Number(skill));
  }
  override InitLay() {
    const lay = this.uiView!;
    lay.Model.addChild(FeatureUtils.getFigure(TEACHER, HEIGHT));
    lay.tabT.selectHandler = handler(this, this.showTab);
    BindLSTip(lay.listSkill, lay.imgArrow);
  }
  override Opened() {
    this.uiView!.tabT.selectedIndex = ALL;
    this.drawUI();
  }
  override Closed() {
    this.uiView!.tabT.selectedIndex = -1;
  }

  private showTab() {
    this.drawUI();
    this.uiView!.listSkill.scrollTo(0);
  }

  private drawUI() {
    if (!this.isOpen) return;
    const { tabT, listSkill, dot0, dot1, dot2, dot3, dot4 } = this.uiView!;
    const insights = allInsights();
    // Kind 0 lets every insight through, so the first dot sums up all kinds, while kind 2 keeps
    // just rows of type 2.
    const ofKind = (kind: number) => insights.filter(({ tpl }) => !kind || tpl.type === kind);
    for (const [kind, dot] of [dot0, dot1, dot2, dot3, dot4].entries()) {
      dot.visible = ofKind(kind).some((insight) => insight.canLearn || insight.canClaim);
    }
    // Insights that can be learned now come first.
    const rank = ({ canLearn }: Insight) => (canLearn ? 0 : 1);
    // Sorting is stable, so the table order holds within both groups: A, B, C, D with B and D
    // learnable become B, D, A, C. The filter has made a new array, so sorting in place disturbs
    // nothing else.
    listSkill.array = ofKind(Math.max(ALL, tabT.selectedIndex)).sort((a, b) => rank(a) - rank(b));
  }

  // ---- to the heroes ----------------------------------------------------------------------------

  /** Opens the hero who uses the insight, or one with a free slot. */
  place({ holder }: Insight) {
    const hero = holder ?? this.canLearnXinDe();
    const panel = classOf('MgrHeroLay').getMe();
    // With a holder, an open panel stays open and is merely asked for that hero; otherwise it is
    // closed first and opened again for the chosen one.
    if (!holder && panel.isOpen) panel.TurnOff();
    panel.OpenCardTabByOid(hero.OId, SKILL_PAGE);
  }
  /** The first hero with a free slot, or simply the first. */
  private canLearnXinDe(): EntityCard {
    // Copied because sortHeroes orders the array in place, and the card manager's own order must
    // stay as it is.
    const heroes = [...EntityCardMgr.getMe().Cards];
    sortHeroes(heroes);
    // Needs at least one card. The fallback takes the first in sorted order, even if that hero has
    // no room.
    return heroes.find(hasFreePlace) ?? heroes[0]!;
  }
}

/**
 * A slot is free if the hero has its star level and no insight sits at its index. With slots at
 * stars 2 and 5, a hero of star 4 with slot 0 filled has none: the first is taken, the second
 * still closed. Deputies never qualify.
 */
const hasFreePlace = (hero: EntityCard): boolean =>
  !isDeputy(hero) &&
  placesForInsights().some(
    ({ star }, at) => hero.XingLev >= star && !hero.XinDe.some(({ npos }) => npos === at),
  );
