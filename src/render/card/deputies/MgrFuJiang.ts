/** The hero panel's page for deputies: heroes that serve this one, and the attributes they give. */

import { handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { CardUtils } from '#logic/entity/CardUtils';
import {
  bandOf,
  bandsOf,
  type Deputy,
  deputyAttrs,
  deputyGives,
  isWanted,
  opensWith,
  placesOf,
} from '#logic/entity/deputies';
import { Purpose } from '#logic/entity/duties';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbDisPlayFormationSingle } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { TipMsg } from '../../tips/TipMsg';
import { HeroFeature } from '../hero/HeroFeature';
import { drawTitle } from '../hero/title';
import { TipSisAbi } from './TipSisAbi';

/**
 * Keeps the place beside the hero, because `deputiesOf` leaves out empty places: with deputies in
 * places 0 and 2, the second entry has place 2, not 1.
 */
interface Serving {
  hero: EntityCard;
  place: number;
}

const HEIGHT = 330;
/** The player fills the first two places; the others are only used by events. */
export const OWN_PLACES = 2;
const PLACES = [0, 1, 2, 3];

/** Heroes that could become deputy in a place. */
export function candidates(owner: EntityCard, place: number): EntityCard[] {
  // The stars must be strictly fewer: an owner with 6 stars gets heroes with 5 at most. Whether a
  // hero is busy isn't checked here; callers ask `DisMiss` for that. The filter returns a new
  // array, so the selection window can sort it in place without reordering `Cards`.
  return EntityCardMgr.getMe().Cards.filter(
    (hero) =>
      hero !== owner &&
      !hero.isLeader() &&
      !hero.isTryUse &&
      hero.Star < owner.Star &&
      isWanted(owner.Sign, place, { camp: hero.FakeCamp, sign: hero.Sign }),
  );
}

/** The deputy in a place. Lent heroes bring their own deputies. */
export function deputyAt(owner: EntityCard, place: number): EntityCard | undefined {
  if (!owner.isTryUse) {
    const entry = owner.sisCards.find(({ itemcount }) => itemcount === place);
    return entry && CardUtils.getCard(entry.itemid);
  }
  // The text holds a pair of sign and star for each place, in order. A place beyond its end yields
  // an empty pair, so no template is looked up and the result is undefined. Otherwise each call
  // builds a new card, so results can't be compared by identity.
  const [sign, star] = StrUtils.GetNumPair(owner.TryUseLb?.fujiang ?? '')[place] ?? [];
  const [template] = sign ? GetLB('cards_cp').where({ sign, star }) : [];
  return template && new EntityCard({ cardid: template.id });
}

export const asDeputy = ({ Sign, Star, Cp }: EntityCard, place: number): Deputy => ({
  sign: Sign,
  star: Star,
  power: Cp,
  place,
});

export const attrText = (attrs: readonly Attr[]) => AttrKind.getAttrsStr(attrs, '  ');

function hintFor({ Star, Sign: sign }: EntityCard): string {
  if (placesOf(Star)) return '还没有副将，点旗子请一位伙伴来帮忙';
  // Without any place, the text depends on whether the tables have this hero with the stars that
  // open place 0. If they don't, no upgrade gets it there.
  const star = opensWith(0);
  const isReachable = GetLB('cards_cp').where({ sign, star }).length > 0;
  return isReachable ? `升到${star}星，就能请伙伴来当副将` : `升不到${star}星，请不了副将`;
}

export class MgrFuJiang extends HeroFeature<Views['fujiang']> {
  readonly box = 'boxDeputy';

  constructor() {
    super(view('fujiang'));
  }

  override MgrInit() {
    super.MgrInit();
    CardUtils.bindBounsAttrByID(this.GetAbiByOID, this);
    // Registered without `this`, unlike `GetAbiByOID`, so `GetAbiByObj` has to work from its
    // argument and the tables alone.
    CardUtils.bindBounsAttr(this.GetAbiByObj);
  }
  protected override takes(): Takes {
    return {
      '2.88': () => this.isOpen && this.draw(),
      '2.90': ({ thecode }) => TipMsg.StrErr('2.90', thecode),
    };
  }

  // ---- attributes -------------------------------------------------------------------------------

  private deputiesOf(owner: EntityCard): Serving[] {
    return PLACES.flatMap((place) => {
      const hero = deputyAt(owner, place);
      return hero ? [{ hero, place }] : [];
    });
  }
  GetAbiByOID(id: number): Attr[] {
    const owner = CardUtils.getCard(id);
    if (!owner?.sisCards.length) return [];
    const deputies = this.deputiesOf(owner).map(({ hero, place }) => asDeputy(hero, place));
    return deputyAttrs(owner.Sign, deputies);
  }

  /** The same for another player's hero. */
  GetAbiByObj({ cardid = 0, siscards = [] }: Partial<pbDisPlayFormationSingle>): Attr[] {
    // Takes everything but the owner's sign from the message, so no card has to be looked up. An
    // unknown `cardid` or a hero without deputies gives an empty list.
    const owner = GetLB('cards_cp').find(cardid);
    const deputies = siscards.map(({ cardmark: sign, starlev: star, fightscore, gridindex }) => ({
      sign,
      star,
      power: fightscore,
      place: gridindex,
    }));
    return owner && deputies.length ? deputyAttrs(owner.sign, deputies) : [];
  }

  /** Whether a place is free and an available hero could fill it. */
  isFree(owner: EntityCard, place: number): boolean {
    // The lower limit wins: if the stars open 3 places, min(2, 3) still refuses place 2, and if
    // they open 1, place 1 is refused. Lent heroes are refused at once, as their deputies come
    // from `TryUseLb`.
    if (owner.isTryUse || place >= Math.min(OWN_PLACES, placesOf(owner.Star))) return false;
    const isTaken = owner.sisCards.some(({ itemcount }) => itemcount === place);
    return !isTaken && candidates(owner, place).some((hero) => !hero.DisMiss(false, Purpose.SERVE));
  }
  /**
   * Without an owner the dot is still updated, and so goes out instead of keeping the state of the
   * hero before.
   */
  ChkGridRedDot(owner: EntityCard | undefined): boolean {
    const isWaiting = !!owner && PLACES.some((place) => this.isFree(owner, place));
    RedDotBinder.STip(this, RedEm.RedEm_Fujiang1, isWaiting);
    return isWaiting;
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    super.InitLay();
    this.uiView!.listCard.selectHandler = handler(this, this.openBands);
  }

  protected draw() {
    const owner = this.hero;
    const lay = this.uiView;
    if (!owner || !lay) return;
    drawTitle(lay, owner);
    lay.labCP.text = `战力 ${StrUtils.ToPower(Math.round(owner.Cp))}`;
    // Without this, each redraw would add another figure to those already there.
    lay.boxModel.destroyChildren();
    lay.boxModel.addChild(FeatureUtils.getFigure(owner, HEIGHT));
    const places = [lay.box0, lay.box1, lay.box2, lay.box3];
    for (const [place, cell] of places.entries()) cell.dataSource = { owner, place };

    const deputies = this.deputiesOf(owner);
    lay.labNull.visible = !deputies.length;
    lay.labHint.text = hintFor(owner);
    lay.listCard.array = deputies.map((deputy) => this.rowOf(owner, deputy));
    // The sums follow right below the deputies.
    const { y, height, spaceY } = lay.listCard;
    // The sums move up if the rows don't fill the list: with y 100, height 400 and spaceY 10, rows
    // of 300 in total put them at 410, and rows of 600 at 510, since `height` is the limit.
    lay.listAttrs.y = y + Math.min(height, lay.listCard.heightFor(deputies.length)) + spaceY;
    lay.listAttrs.array = AttrKind.rowsOf(this.GetAbiByOID(owner.OId));
    this.ChkGridRedDot(owner);
  }

  private rowOf(owner: EntityCard, { hero, place }: Serving) {
    const { byStars, byPower } = deputyGives(owner.Sign, asDeputy(hero, place));
    const reached = bandOf(owner.Sign, hero.CP2);
    return {
      place,
      cp: hero.CP2,
      head: { dataSource: hero },
      name: hero.Name,
      power: `战力 ${StrUtils.ToPower(hero.CP2)}`,
      byStars: attrText(byStars),
      byPower: attrText(byPower),
      bands: bandsOf(owner.Sign).map(({ cp }, i) => {
        // A band whose `cp` equals the power exactly stays dark: if `reached` is 1 and band 1 has
        // that `cp`, only band 0 is lit. `TipSisAbi` draws the same line with `isAhead`.
        const isLit = i <= reached && cp !== hero.CP2;
        return {
          cord: { visible: i > 0, skin: `ui/deputies/cord${isLit ? '_lit' : ''}.png` },
          lamp: { gray: !isLit, alpha: isLit ? 1 : 0.5 },
          upTo: { text: StrUtils.getCurrencyStr(cp), color: isLit ? '#5c3b38' : '#8a8078' },
        };
      }),
    };
  }

  protected override taps(): Taps<'fujiang'> {
    return { btnBands: () => TipSisAbi.getMe().OpenLay(this.hero!) };
  }
  /** Shows the power bands of the deputy's place, with the one it has reached. */
  private openBands(index: number) {
    const { listCard } = this.uiView!;
    const row = listCard.array[index];
    // Deselect, so that tapping the same row again works.
    listCard.selectedIndex = -1;
    // An index of -1 finds no row, so nothing opens if the reset above calls this handler again.
    if (row) TipSisAbi.getMe().OpenLay(this.hero!, row.place, row.cp);
  }
}
