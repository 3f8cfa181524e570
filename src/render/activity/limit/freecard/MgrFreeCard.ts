/**
 * Lends the new hero to the player for some days. Once he has arrived, tapping him selects another
 * hero to stand in for.
 */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import type { RewardState } from '#logic/entity/activities';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { standIns } from '#logic/entity/standIns';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { PanelIntro } from '../../../tips/PanelIntro';
import { MgrActBase } from '../../MgrActBase';
import { LayFreeCardLink } from './LayFreeCardLink';

const HEIGHT = 460;
const [TAKEN, ASK_HIM] = [100254, 200545];
const RULES = 200544;

export class MgrFreeCard extends MgrActBase<Views['lentHero']> {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.FreeCard };

  /** Template of the displayed figure. */
  private shown = 0;

  constructor() {
    super(view('lentHero'));
  }

  protected override takes(): Takes {
    return { ...super.takes(), cardrefresh: this.refresh };
  }

  private get reward(): RewardState | undefined {
    // Only the first reward matters here. It may be missing, so check it before using hero, which
    // relies on it.
    return this.rewards[0];
  }
  private get hero(): EntityCard {
    // The description holds numbers separated by '|', the first being the hero's template:
    // "1024|5" would give 1024.
    const [id = 0] = StrUtils.GetNumArr(this.reward!.tpl.desc, '|');
    return CardUtils.getNewCard(id);
  }
  /** The lent hero, while the player has him. */
  private get lent(): EntityCard | undefined {
    // The keys are hero ids as strings. Ids for which the player has no card are dropped, so a
    // hero whose time is up isn't found.
    const ids = Object.keys(standIns.isActive).map(Number);
    const heroes = ids.flatMap((id) => CardUtils.getCard(id) ?? []);
    return heroes.find((one) => one.isTryUse && one.Sign === this.hero.Sign);
  }

  override InitLay() {
    // The listener sits on the box, not on the figure, so it survives when drawHero replaces the
    // figure.
    this.uiView!.boxModel.on('click', this, this.bindAnew);
  }
  override DrawUI() {
    const { btnGet, imgTip, htmlHelp } = this.uiView!;
    const { reward } = this;
    if (!reward) return;
    this.drawHero(this.hero);
    btnGet.disabled = reward.hasGet;
    btnGet.label = LT(reward.hasGet ? TAKEN : ASK_HIM);
    imgTip.visible = reward.canGet;
    htmlHelp.innerHTML = StrUtils.FmtHtm(this.words(reward), '#5c3b38', 26);
  }
  private drawHero(hero: EntityCard) {
    const { boxModel, listSkill, img_fcname, boxAptitude } = this.uiView!;
    img_fcname.text = hero.Name;
    boxAptitude.dataSource = hero.Tpl;
    // The figure and skills are only rebuilt for another template. Without this check, each change
    // of the player's heroes would create the figure anew.
    if (this.shown === hero.CardID) return;
    this.shown = hero.CardID;
    listSkill.array = hero.showSkills;
    boxModel.destroyChildren();
    const figure = FeatureUtils.getFigure(hero, HEIGHT);
    boxModel.addChild(figure);
    // Places the figure at the middle of the box's lower edge: (200, 500) in a box of 400 by 500.
    figure.pos(boxModel.width / 2, boxModel.height);
  }
  private words({ tpl, hasGet }: RewardState): string {
    const { Name: name } = this.hero;
    if (!hasGet) return `${name}来帮你${tpl.param1}天，装备自己带齐`;
    const { lent } = this;
    // Claimed but no longer among the player's heroes means that the loan has ended.
    if (!lent) return `${name}回家了，谢谢你的招待`;
    const own = CardUtils.getCard(standIns.ownOf[lent.OId] ?? 0);
    return own
      ? `${name}正替${own.Name}出战/n点一下${name}，可以换一位`
      : `${name}闲着呢/n点一下${name}，选一位让他替班`;
  }

  protected override taps(): Taps<'lentHero'> {
    return {
      btnGet: () => this.reward && LayFreeCardLink.getMe().open(this.reward.tpl),
      btnDesc: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  private bindAnew() {
    const { lent: card } = this;
    // Before he arrives and after he has left there is no card, so a tap on the figure does
    // nothing.
    if (card) LayFreeCardLink.getMe().open({ card });
  }
}
