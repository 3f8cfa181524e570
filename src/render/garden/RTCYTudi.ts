/** A garden plot with its crop, growing time, and the effect of the current mode. */

import { Box, handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalData } from '#logic/data/GlobalData';
import { seedRow, TOP_SOIL } from '#logic/entity/garden';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbFieldInfo } from '#netData';
import { SECOND } from '#utils/ms';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { EffUtils } from '../eff/EffUtils';
import { seedName } from './seeds';

/** What a tap on a plot changes: crop, soil, or planned seed. */
export const BedMode = { crop: 0, soil: 1, next: 2 } as const;

interface ShownBed {
  /** Undefined while the plot is locked. */
  bed?: pbFieldInfo | undefined;
  /** How to unlock it. */
  tip: string;
  /**
   * One of the `BedMode` values; it decides which children are visible and which effects run.
   */
  mode: number;
}

const [SPROUT, ARROW] = ['11362', '11363'];

export class RTCYTudi extends Box {
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  created() {
    this.clock.ListenFun = handler(this, this.tick);
  }
  private tick(left: number, text: string) {
    // At zero the clock hides itself, although the rest of the plot stays as drawn until
    // `showData` runs again.
    this.fillChildren({ clock: { visible: left > 0, dataSource: { _cd: text } } });
  }

  protected override showData(shown: ShownBed | null) {
    // Comes before the null check, so that a countdown started for earlier data doesn't go on in a
    // cell that now shows nothing.
    this.clock.EndRun();
    if (!shown) return;
    const { bed, tip, mode } = shown;
    const isCrop = mode === BedMode.crop;
    // Seconds by the server's clock: with `timeend` 1000 and `SvrSecs` 940 there are 60 left. A
    // locked plot gets 0, so it never counts as growing.
    const left = bed ? bed.timeend - GlobalData.data.SvrSecs : 0;
    const isRipe = !!bed?.growupseed;
    const grows = left > 0 && !isRipe;
    const next = bed && mode === BedMode.next ? bed.prepireseed : 0;
    const underStraw = grows && isCrop ? seedName(bed!.lastseed, bed!.lastseedqua) : '';
    // A planned seed takes precedence. In soil mode both sources are empty, which hides `hasys`.
    const name = next ? seedName(next, bed!.prepireseedqua) : underStraw;
    const isBest = bed?.fieldlandindex === TOP_SOIL;
    const raises = !!bed && mode === BedMode.soil && !isRipe;
    const soil = bed && GetLB('farm_tudi_cp').getDetail(bed.fieldlandindex)!.icon;
    this.fillChildren({
      _land: `ui/farm/${soil ?? 'closed.png'}`,
      _assart: { visible: !bed, dataSource: { tip } },
      free: { visible: !!bed && isCrop && !grows && !isRipe },
      cdmask: { visible: grows && isCrop },
      clock: { visible: grows && isCrop },
      _get: { visible: isRipe && isCrop },
      _up: { visible: raises && isBest },
      preseed: { gray: true },
      hasys: { visible: !!name, dataSource: { next: name } },
    });
    // A ripe crop stays visible in soil mode too, but gives way to the planned seeds in `next`
    // mode. Passing an empty string clears the place.
    this.playIn('_seed', isRipe && mode !== BedMode.next ? cropOf(bed.growupseed) : '');
    this.playIn('preseed', next ? cropOf(next) : '');
    // Marks unlocked plots that have no planned seed yet.
    this.playIn('_effpre', bed && mode === BedMode.next && !next ? SPROUT : '');
    this.playIn('_eff', raises && !isBest ? ARROW : '');
    // Same condition as the visibility of `clock`, because the first tick sets that visibility
    // again.
    if (grows && isCrop) this.clock.StartRun(left * SECOND);
  }

  /** Restarts an effect only if it has changed. */
  private playIn(place: string, effect: string | number) {
    const box = this.getChildByName<Box>(place)!;
    if (effect) EffUtils.playSkEffect(box, effect, 'texiao', true, 0, false, false, 'effect');
    else box.destroyChildren();
  }
}

/**
 * Looks up quality 1 whatever the crop's real quality. Without a row or an effect the result is
 * empty, which `playIn` takes as a request to clear.
 */
const cropOf = (seed: number) => seedRow(seed, 1)?.iconEff ?? '';
