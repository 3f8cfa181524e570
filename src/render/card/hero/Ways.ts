/** Buttons that lead from the hero to other features, and when they are visible. */

import { classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { inscriptionPages } from '#logic/entity/inscriptionPages';
import { rebirthOf } from '#logic/entity/rollback';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { Taps } from '#views';
import { free } from '../../free';
import { TipMsg } from '../../tips/TipMsg';
import { TipHeroStory } from '../codex/TipHeroStory';
import { LayHeroComment } from '../LayHeroComment';
import { HeroPart } from './HeroPart';

const NO_SKINS = 100140;
/**
 * Heroes with more than `BASE_STARS` can be rolled back, except for the leader and SSS heroes, who
 * have the stars of their partners. Those with exactly as many can be unbound if their quality is
 * at least `MIN_QUALITY`.
 */
const BASE_STARS = 5;
const MIN_QUALITY = 110;

export class Ways extends HeroPart {
  override taps(): Taps<'hero'> {
    return free({
      btnLegend: () => TipHeroStory.getMe().open(this.panel.card!),
      btnFeature: this.openSkins,
      btnPeiYang: () => GlobalRef.s_DragMgr.OpenDragCard(this.panel.card!),
      BtnMingWen: () => GlobalRef.graphMan.TurnOn(),
      btnCampChange: () => classOf('MgrHeroCampChange').getMe().TurnOn(),
      btnRealm: () => GlobalRef.m_jingJie.Open(this.panel.card),
      btnRemould: () => GlobalRef.s_LeaderRemould.TurnOn(),
      btnComment: () => LayHeroComment.getMe().open(this.panel.card!),
      btnBack: () => GlobalRef.f_HuituiJiChen.openWay(this.panel.card!),
      btnReborn: () => GlobalRef.s_CardReburn.open(this.panel.card!),
      btnUnbind: () => classOf('MgrUnBindHero').getMe().TurnOn(),
    });
  }

  override draw(hero: EntityCard) {
    const { Star, GLev, Tpl } = hero;
    const view = this.view;
    // Lent heroes can't be changed.
    const isOwn = !hero.isTryUse;
    view.btnPeiYang.visible = isOwn && GlobalRef.s_DragMgr.isThere;
    view.btnCampChange.visible = hero.isLeader();
    view.BtnMingWen.visible = isOwn && GlobalRef.s_FOpen.FunOK(FunctionID.FID_MingWen);
    view.btnRealm.visible = isOwn && GlobalRef.s_FOpen.FunOK(FunctionID.FID_JingJie);
    if (view.btnRealm.visible) GlobalRef.m_jingJie.checkRedP(hero.OId);
    view.btnRemould.visible = hero.isLeader() && GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZJGZ);
    view.imgTipRemould.visible = view.btnRemould.visible && GlobalRef.s_LeaderRemould.canGrow;
    // Once the limited rollback is over, the normal one doesn't take grades alone.
    const hasGrades = Star === BASE_STARS && GLev > 0;
    const hasRisen = Star > BASE_STARS || (hasGrades && GlobalRef.s_NewSvrCardRecovery.isThere);
    const isFixed = hero.isLeader() || this.panel.CheckIsSSS(hero);
    view.btnBack.visible = isOwn && hasRisen && !isFixed;
    view.btnReborn.visible = isOwn && rebirthOf(hero.Data.record).length > 0;
    view.btnUnbind.visible =
      Star === BASE_STARS && !StrUtils.isEmpty(Tpl.UnBind) && Tpl.zizhi >= MIN_QUALITY;

    view.imTipLegend.visible = GlobalRef.s_CardTujianMgr.isTip(hero.ECardID);
    view.imgTipFeature.visible = GlobalRef.s_CardDisTip.ChkCardRD(hero);
    view.imgTipPellet.visible = GlobalRef.s_DragMgr.ChkCardRD(hero);
    view.imgTipGraph.visible = inscriptionPages.waitFor(hero);
  }

  private openSkins() {
    const card = this.panel.card!;
    const skins = GetLB('shizhuang_cp').where({ sign: card.Sign });
    if (skins.length) GlobalRef.s_CardDisTip.open({ card });
    else TipMsg.messageLocal(NO_SKINS);
  }
}
