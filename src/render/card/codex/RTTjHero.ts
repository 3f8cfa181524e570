/** A hero in the codex. A tap claims its reward, or else opens its details. */

import { CardCampType } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardGrid, type ShownHero } from '../../runtime/runtime/CardGrid';
import type { CodexEntry } from './codexGroups';

export class RTTjHero extends CardGrid {
  /**
   * What the cell stands for. The base class gets just the hero, so the table row has to be kept
   * here.
   */
  private entry: CodexEntry | null = null;

  protected override showData(entry: ShownHero | CodexEntry | null) {
    // Set before the base class draws, because `isGray` and `parts` read it.
    this.entry = entry as CodexEntry | null;
    super.showData(this.entry?.card ?? null);
  }

  protected override isGray(): boolean {
    // Being in the log is enough for colour, whether or not the reward has been claimed.
    return !GlobalRef.s_CardTujianMgr.Logs.has(this.entry!.tpl.id);
  }

  protected override parts(hero: ShownHero) {
    const { id, lev, yb } = this.entry!.tpl;
    const waits = GlobalRef.s_CardTujianMgr.isTip(id);
    // The base parts come first, so the entries below replace those of the same name.
    return {
      ...super.parts(hero),
      level: `Lv.${lev}`,
      team: CardCampType.pictureOf(hero.FakeCamp),
      glow: { visible: waits },
      tip2: { visible: waits, dataSource: { yb: String(yb) } },
    };
  }

  override onMouseClick() {
    if (this.entry) GlobalRef.s_CardTujianMgr.openEntry(this.entry);
  }
}
