/** The cell of a hero in lists. It shows whatever the scene has given it children for. */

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
import { aptitudeOf, needsGround, starPicture, starsShown } from '../../icon/heroMarks';

/** A hero, perhaps marked as one that can't be chosen. */
export type ShownHero = EntityCard & { tyGray?: boolean };

export class CardGrid extends Box {
  /** The hero that the cell shows. */
  _card: ShownHero | null = null;

  private readonly shrinking = new PressAnimation(this);

  created() {
    this.on('click', this, this.onMouseClick);
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    super.pointed(event, input);
    this.shrinking.follow(event);
  }

  // ---- rows of stars -----------------------------------------------------------------------------

  /** How many stars are drawn: they come in bands of five, each in a colour of its own. */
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

  // ---- the hero ----------------------------------------------------------------------------------

  protected override showData(hero: ShownHero | null) {
    this._card = hero;
    // A hero that this client doesn't know yet can't be drawn.
    this.visible = !!hero?.Tpl;
    if (!hero?.Tpl) return;
    this.gray = this.isGray(hero);
    this.fillChildren(this.parts(hero));
  }

  protected isGray({ tyGray }: ShownHero): boolean {
    return !!tyGray;
  }

  /** What the children show, by their names. */
  protected parts(hero: ShownHero): Record<string, unknown> {
    const { OId: id, Tpl: template } = hero;
    return {
      ctn: resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(hero.Quality)),
      icon: resPath('icon', template.icon),
      level: hero.Lev ? LHelp.s_Lv + hero.Lev : '',
      camp: CardCampType.pictureOf(hero.FakeCamp),
      star: { Star: hero.XingLev },
      starBg: { visible: needsGround(hero.XingLev) },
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

  /** The player tapped the hero. By itself a cell leaves that to its list. */
  onMouseClick(_input: PointerInput) {}
}

function isInGloryHall({ OId, FakeCamp }: ShownHero): boolean {
  return !!ifThere(GlobalRef.s_fengshen)?.getIDs(FakeCamp)?.includes(OId);
}

/** The panel of a single hero; it knows which heroes are lent and linked. */
export function heroPanel() {
  return ifThere(classOf('MgrHeroLay'))?.getMe();
}
