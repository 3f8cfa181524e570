/** A candidate for a delivery, grey and labelled as such while on the way. */

import type { Fellow } from '../../orders/sendOut';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

export class RTWMSender extends CardGrid {
  private fellow: Fellow | null = null;

  protected override showData(fellow: any) {
    this.fellow = fellow;
    super.showData(fellow?.card ?? null);
  }
  protected override isGray(): boolean {
    return this.fellow!.going;
  }
  protected override parts(hero: ShownHero) {
    const { going, select } = this.fellow!;
    return {
      ...super.parts(hero),
      labName: going ? '在路上' : hero.Name,
      select: { visible: select },
    };
  }
}
