/** A hero's cell in lists. Fills the children that the scene has. */

import { classOf, ifThere } from '#classes';
import { PressAnimation } from '#customUI/pressAnimation';
import { Box, type PointerEventName, type PointerInput } from '#engine';
import { CardCampType, CardFormatDefine } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { LHelp } from '#utils/LHelp';
import { aptitudeOf, needsBackground, starPicture, starsShown } from '../../icon/heroMarks';

/** A hero, optionally marked as not selectable. */
export type ShownHero = EntityCard & { tyGray?: boolean };

export class CardGrid extends Box {
  _card: ShownHero | null = null;

  private readonly shrinking = new PressAnimation(this);

  created() {
    this.on('click', this, this.onMouseClick);
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    super.pointed(event, input);
    this.shrinking.follow(event);
  }

  // ---- stars -----------------------------------------------------------------------------------

  /** Number of stars to draw: they come in groups of five, each with its own colour. */
  static getStarNum(stars: number): number {
    return starsShown(stars);
  }
  static getStarRes(stars: number): string {
    return starPicture(stars);
  }
  static getStarResBig(stars: number): string {
    return starPicture(stars, true);
  }
  static getDescNum(_stars: number): string {
    return '';
  }

  // ---- hero ------------------------------------------------------------------------------------

  protected override showData(hero: ShownHero | null) {
    this._card = hero;
    // A hero that this client version doesn't know can't be drawn.
    this.visible = !!hero?.Tpl;
    if (!hero?.Tpl) return;
    this.gray = this.isGray(hero);
    this.fillChildren(this.parts(hero));
  }

  protected isGray({ tyGray }: ShownHero): boolean {
    return !!tyGray;
  }

  /** Values of the children, by name. */
  protected parts(hero: ShownHero): Record<string, unknown> {
    const { OId: id, Tpl: template } = hero;
    return {
      ctn: resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(hero.Quality)),
      icon: resPath('icon', template.icon),
      level: hero.Lev ? LHelp.s_Lv + hero.Lev : '',
      camp: CardCampType.pictureOf(hero.FakeCamp),
      star: { Star: hero.XingLev },
      starBg: { visible: needsBackground(hero.XingLev) },
      labName: hero.Name,
      ziZhi: resPath('uiBaseImg', `${aptitudeOf(template)}.png`),
      heXin: { visible: !!template.rare },
      team: { visible: CardUtils.IsInFormation(id, CardFormatDefine.CardFormatDefine_Normal) },
      tip: { visible: false },
      fengshen: { visible: !!id && isInGloryHall(hero) },
      link: { visible: !!id && !!heroPanel()?._tryUseType2?.[id] },
      imgConvert: { visible: false },
    };
  }

  /** Called when the hero is tapped. Does nothing by default, as most lists handle taps. */
  onMouseClick(_input: PointerInput) {}
}

function isInGloryHall({ OId, FakeCamp }: ShownHero): boolean {
  return !!ifThere(GlobalRef.s_fengshen)?.getIDs(FakeCamp)?.includes(OId);
}

/** The panel of a single hero, which knows the lent and linked heroes. */
export function heroPanel() {
  return ifThere(classOf('MgrHeroLay'))?.getMe();
}
