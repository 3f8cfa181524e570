/** Details of a seed before planting. Its quality can be upgraded here. */

import { handler } from '#engine';
import { CaiYuanOpDef as Act } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { cropRow, seedRow, TOP_QUALITY } from '#logic/entity/garden';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { pairsOf } from '#utils/pairs';
import { HOUR } from '#utils/seconds';
import { type Taps, type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import { TipsCmn } from '../tips/TipsCmn';
import { inWords, qualityName, seedCell } from './seeds';

/**
 * The plot supplies the soil in both cases. For planting in advance, nextIn holds the same index
 * as plot.
 */
interface Choice {
  seed: number;
  plot: number;
  /** The plot in which it is planted after the harvest, otherwise 0. */
  nextIn: number;
}

export class LaySetSeed extends TipsCmn<Views['gardenSeed'], Choice> {
  /** The displayed quality. */
  private shown = 1;
  /**
   * The seed's real quality at the last drawing, which requests use. 0 means that nothing has been
   * drawn since opening.
   */
  private quality = 0;

  constructor() {
    super(view('gardenSeed'));
  }
  protected override takes(): Takes {
    return { '2.77': this.redraw, '13.21': this.redraw, UIE_URes: this.redraw };
  }
  /**
   * Messages also arrive while the window is closed, when there may be no data to draw.
   */
  private redraw() {
    if (this.isOpen) this.Draw();
  }

  override InitLay() {
    onPick(this.uiView!.listQuality, handler(this, this.look));
  }
  override BeforeTurnOn() {
    // Makes the next Draw reset the displayed quality. Otherwise, after a look at quality 3 of one
    // seed, another seed of the same real quality would open at 3 too.
    this.quality = 0;
  }
  private look(index: number) {
    // Changes the display alone. The real quality stays the same, so Draw keeps this selection
    // instead of replacing it.
    this.shown = index + 1;
    this.Draw();
  }

  override Draw() {
    const { seed, plot, nextIn } = this.m_Data!;
    const { s_Garden } = GlobalRef;
    const lay = this.uiView!;
    // A seed planned for a plot has a quality of its own, separate from the one used for planting
    // now.
    const quality = s_Garden.qualityOf(seed, nextIn);
    // Show the new quality after an upgrade.
    if (quality !== this.quality) this.shown = this.quality = quality;
    // Odds and cost belong to the step up from the real quality, even while another quality is
    // displayed.
    const { name, rate, srcCost } = seedRow(seed, quality)!;
    const soil = s_Garden.bedOf(plot)!.fieldlandindex;
    const { note, isClosed } = s_Garden.noteOf(seed, soil, nextIn > 0);
    lay.labTitle.text = name;
    lay.listQuality.array = Array.from({ length: TOP_QUALITY }, (_, i) =>
      seedCell(seed, i + 1, {
        name: qualityName(i + 1),
        isGrey: i + 1 !== quality,
        isChosen: i + 1 === this.shown,
      }),
    );
    // The crop depends on the plot's soil and the displayed quality, so the player can compare
    // harvests before upgrading.
    this.drawCrop(cropRow(soil, seed, this.shown)!);
    lay.labToday.text = note;

    const isBest = quality >= TOP_QUALITY;
    lay.labOdds.text = isBest ? '已是最高品质' : `成功率 ${rate}%`;
    const [[coin, price] = [0, 0]] = pairsOf(srcCost ?? []);
    lay.boxCost.showPrice(coin, price);
    lay.btnRaise.disabled = isBest || isClosed;
    lay.btnSow.disabled = isClosed;
    lay.btnSow.label = nextIn ? '预种' : '播种';
  }

  /** Harvest and growing time of the displayed quality. */
  private drawCrop({ rwd, preRwd, cd }: NonNullable<ReturnType<typeof cropRow>>) {
    const lay = this.uiView!;
    lay.labBrings.text = `收获 ${inWords(rwd ?? [])}`;
    lay.labMore.text = `菜园月卡再得 ${inWords(preRwd ?? [])}`;
    // The card's extra harvest isn't mentioned to players who neither have the card nor can buy
    // it.
    lay.labMore.visible = GlobalRef.s_Garden.hasCard || PlatformInterface.getMe().canPay();
    lay.labTime.text = `${cd / HOUR}小时`;
  }

  protected override taps(): Taps<'gardenSeed'> {
    return { btnRaise: this.raise, btnSow: this.sow };
  }
  private raise() {
    const { seed, nextIn } = this.m_Data!;
    // An upgrade in advance concerns one plot and sends it as parm1, which moves the seed to
    // parm2. The other kind applies to the seed itself and needs no plot.
    GlobalRef.s_Garden.ask(
      nextIn
        ? { querytype: Act.COP_GradePreSeeds, parm1: nextIn, parm2: seed }
        : { querytype: Act.COP_UpSeeds, parm1: seed },
    );
  }
  private sow() {
    const { seed, plot, nextIn } = this.m_Data!;
    // Plants the real quality, not the displayed one: after a look at quality 4 of a seed at 2, a
    // 2 is sent.
    const { quality } = this;
    GlobalRef.s_Garden.ask(
      nextIn
        ? { querytype: Act.COP_DoPreSeed, parm1: nextIn, parm2: seed, parm3: quality }
        : { querytype: Act.COP_SowSeeds, parm1: seed, parm2: quality, parm3: plot },
    );
  }
}
