/**
 * The hero panel's page for talents: the tree of the hero's job, with gains and cost of the
 * selected talent.
 */

import { mainTimer, type Node } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { CardJobDefine } from '#enmu/card';
import { QueryType } from '#enmu/cmn/QueryType';
import { RedEm } from '#enmu/RedEm';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { ownsAll } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import {
  skillOfTalent,
  type TalentRow,
  TIERS,
  talentAttrs,
  talentOf,
  talentsOfJob,
} from '#logic/entity/talents';
import { resPath } from '#logic/loader/resTypes';
import { IntPair } from '#logic/tables/IntPair';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipMsg } from '../tips/TipMsg';
import { HeroFeature } from './hero/HeroFeature';
import { drawTitle } from './hero/title';
import { LayTalentRecommend } from './LayTalentRecommend';
import { LayTalentReset } from './LayTalentReset';

const IS_ACTIVE = 100631;
const NONE_ACTIVE = 201210;
const ACTIVATE = 201211;
const CHANGE = 201212;
const NEEDS_STARS = 201213;

/** Result codes of "3.224". */
const RESULT = '3.224';
const DONE = 0;
const TOO_FEW_STARS = 3;
const PARTLY = 8;
const TOO_EXPENSIVE = 9;

/** Height of a tier, and of the tree's part above the first visible one, in px. */
const TIER_HEIGHT = 190;
const TOP_HEIGHT = 62;
/** Width of the frame around the selected talent, in px. */
const FRAME = 14;
const PLACES = 22;

export class MgrCardTalent extends HeroFeature<Views['tianfu']> {
  readonly box = 'boxBeast';
  /** Talents of the hero's job, in the order of the tree. */
  private Skills: TalentRow[] = [];
  private chosen: TalentRow | undefined;

  constructor() {
    super(view('tianfu'));
  }

  protected override results(): Results {
    return { [RESULT]: this.answered };
  }

  private answered({ dwRet, nParam1 }: OperResult) {
    if (dwRet === DONE || dwRet === PARTLY) this.drawSoon();
    // The recommended builds would cover the item's icon in the message.
    if (dwRet === TOO_EXPENSIVE) LayTalentRecommend.getMe().TurnOff();
    const star = talentOf(Number(nParam1))?.star ?? 0;
    const details = dwRet === TOO_FEW_STARS ? { nParam1: star, nParam2: 0 } : undefined;
    TipMsg.StrErr(RESULT, dwRet, details);
  }
  private drawSoon() {
    mainTimer.callLater(this, this.redraw);
  }

  // ---- queries ----------------------------------------------------------------------------------

  get ActID(): readonly number[] {
    return this.hero?.vtalentid ?? [];
  }
  /** Whether the talent is in the next tier, the hero has enough stars and the player can pay. */
  private isPayable({ Star, ntalentunlocklev }: EntityCard, { lev, star, cost }: TalentRow) {
    return lev === ntalentunlocklev + 1 && Star >= star && ownsAll(cost);
  }
  GetTip(hero: EntityCard): boolean {
    if (hero.ntalentunlocklev >= TIERS) return false;
    return talentsOfJob(hero.job).some((row) => this.isPayable(hero, row));
  }

  // ---- page -------------------------------------------------------------------------------------

  override openOn(hero: EntityCard) {
    if (this.isOpen && hero.OId !== this.hero?.OId) this.begin();
    super.openOn(hero);
  }

  override InitLay() {
    super.InitLay();
    RedDotBinder.DBind(this.uiView!.imgjxgzTip, RedEm.RedEm_JiXingGaoZhao);
  }
  override BeforeTurnOn() {
    this.begin();
    super.BeforeTurnOn();
  }

  /** Resets the selection to the hero's highest talent, and scrolls to its tier. */
  private begin() {
    this.chosen = undefined;
    mainTimer.onceFrame(this, this.scrollToTier);
  }
  private scrollToTier() {
    const { scrollBar } = this.uiView!.SkillPanel;
    const tiers = this.hero?.ntalentunlocklev ?? 0;
    scrollBar.value = Math.max(
      0,
      scrollBar.max - Math.max(0, tiers * TIER_HEIGHT - TOP_HEIGHT * 2),
    );
  }

  private boxOf(place: number) {
    return this.uiView![`box${place}` as 'box1'];
  }

  protected draw() {
    const hero = this.hero!;
    const lay = this.uiView!;
    const { Tpl, job } = hero;
    drawTitle(lay, hero);
    // For some heroes, both texts are the same.
    const words = new Set([CardJobDefine.nameOf(job), ...Tpl.jobName.split(' ')]);
    lay.joblab.text = [...words].join(' · ');

    this.Skills = talentsOfJob(job);
    for (let place = 1; place <= PLACES; place++) {
      const row = this.Skills[place - 1];
      this.boxOf(place).dataSource = row;
      const mark = lay[`imgTip${row?.order ?? place}` as 'imgTip1'];
      mark.visible = !!row && this.isPayable(hero, row);
    }
    const chosen =
      this.Skills.find(({ id }) => id === this.chosen?.id) ??
      // A tap on the button would exchange the first tier's talent, which is out of sight.
      this.Skills.findLast(({ id }) => this.ActID.includes(id)) ??
      this.Skills[0]!;
    this.SelSkill(chosen, this.boxOf(this.Skills.indexOf(chosen) + 1));
  }

  SelSkill(row: TalentRow, { x, y }: Node) {
    this.chosen = row;
    const lay = this.uiView!;
    const { Star, ntalentunlocklev } = this.hero!;
    const skill = skillOfTalent(row);
    const attrs = AttrKind.getAttrsStr(talentAttrs([row.id]), '，');
    lay.SelImg.pos(x - FRAME, y - FRAME);
    lay.labname.text = skill?.name ?? '';
    lay.imgSkill.skin = skill ? resPath('icon', skill.resID) : '';
    const words = skill ? `${StrUtils.FmtHtm(skill.effDesc, '#5c3b38', 24)}<br/>` : '';
    lay.skillDesc.innerHTML = `${words}<span style='color:#1c6b40;font-size:24px'>${attrs}</span>`;

    const isActive = this.ActID.includes(row.id);
    const isReached = row.lev <= ntalentunlocklev;
    const hasStars = Star >= row.star;
    const [price] = isReached ? [] : IntPair.parseToArray(row.cost);
    lay.BoxCost.showPrice(price?.first, price?.second);
    if (isActive) lay.btnAct.label = LT(IS_ACTIVE);
    else if (isReached) lay.btnAct.label = LT(CHANGE);
    else lay.btnAct.label = hasStars ? LT(ACTIVATE) : LT(NEEDS_STARS, [row.star]);
    lay.btnAct.disabled = isActive;
    lay.btnAct.gray = !isReached && !hasStars;
  }

  protected override taps(): Taps<'tianfu'> {
    const hero = this.hero!;
    return {
      btnRecommend: () => LayTalentRecommend.getMe().Open(hero),
      BtnJXGZ: () => GlobalRef.s_JiXingGaoZhao.TurnOn(),
      btnReset: () => {
        if (hero.ntalentunlocklev) LayTalentReset.getMe().Open(hero);
        else TipMsg.messageLocal(NONE_ACTIVE);
      },
      btnAct: () =>
        this.send2svr('2.7', {
          thequerytype: QueryType.QT_UnlockTalentSingle,
          parm1: hero.OId,
          parm2: this.chosen!.id,
        }),
    };
  }
}
