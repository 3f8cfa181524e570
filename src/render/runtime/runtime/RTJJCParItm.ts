/**
 * A hero in another player's line-up, or the number of an empty slot. A tap opens the hero's
 * details.
 */

import { classOf } from '#classes';
import { Box } from '#engine';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { resPath } from '#logic/loader/resTypes';
import type { OnlyId } from '#logic/net/onlyId';
import type { Row } from '#logic/tables/CmnTable';
import type { pbDisPlayFormationSingle, stDisplayInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';

/**
 * Data of one slot in a line-up. Without `tpl` the slot counts as empty, whatever the other fields
 * say.
 */
export interface PlacedHero {
  /**
   * Counts from 0, while an empty slot prints `pos + 1`, so position 0 reads as 1.
   */
  pos: number;
  isBlank?: boolean;
  tpl?: Row<'cards_cp'> | Row<'guaiwu_cp'> | undefined;
  display?: Partial<pbDisPlayFormationSingle>;
  /** Power, if it doesn't follow from his attributes. */
  power?: number | undefined;
  /** Owner of the hero; undefined for robots. */
  onlyId?: OnlyId | undefined;
  obsInfo?: { displayInfo?: stDisplayInfo | null };
  lev?: number;
  /** Remaining health from 0 to 1. */
  hp?: number | undefined;
  noClick?: boolean;
}

const CRYSTAL = '#b8860b';
const PLAIN = '#5c3b38';

export class RTJJCParItm extends Box {
  created() {
    this.on('click', this, this.openHero);
  }

  protected override showData(hero: PlacedHero | null) {
    if (!hero) return;
    const { tpl, pos } = hero;
    const ground = tpl ? QualityDefine.GetCardSmallBG(tpl.quality) : 'tujianlvse.png';
    this.fillChildren({
      imgQuality: {
        skin: resPath('uiAtlasClip', 'heroList', ground),
        alpha: tpl ? 1 : 0.35,
      },
      labPos: tpl ? '' : pos + 1,
      imgHead: tpl ? resPath('icon', pictureOf(tpl.icon)) : '',
      imgType: tpl ? resPath('uiBaseImg', CardCampType.getFakeCampIcon(campOf(hero))) : '',
      star: { Star: tpl?.star ?? 0 },
      labLev: {
        text: tpl ? StrUtils.ToLev(levelOf(hero)) : '',
        color: hero.display?.iscrystalslothero ? CRYSTAL : PLAIN,
      },
      hpPro: { visible: hero.hp !== undefined, value: hero.hp ?? 1 },
    });
    // Only exactly 0 turns the cell grey. With `hp` undefined the bar is hidden and the colours
    // stay. Setting this on each call also clears the grey when the cell gets another hero.
    this.gray = hero.hp === 0;
  }

  protected openHero() {
    // Read at the tap, so a reused cell opens the hero that it shows now.
    const hero: PlacedHero | null = this.dataSource;
    if (hero?.tpl && !hero.noClick) classOf('MgrCardInfo').getMe().OpenCardLay(hero);
  }
}

/**
 * Adds the extension only where it is absent: both "1006" and "1006.png" give "1006.png".
 */
const pictureOf = (icon: string) => (icon.endsWith('.png') ? icon : `${icon}.png`);
/**
 * With `||`, a grade of 0 also falls back to the table row. Call this only if `tpl` is set, as
 * `showData` does.
 */
const campOf = ({ display, tpl }: PlacedHero) => display?.gmgradelv || tpl!.fakecamp;

/**
 * Takes the first level that isn't 0 or undefined: `cardlev` 0 with `lev` 40 gives 40. Rows
 * without a `level` column count as level 1.
 */
function levelOf({ display, lev, tpl }: PlacedHero): number {
  const own = tpl && 'level' in tpl ? tpl.level : 1;
  return display?.cardlev || lev || own;
}
