/** An enemy on a pedestal before the fight. A tap shows his details. */

import { classOf } from '#classes';
import { Box, mainTimer, type Node } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { RoleBase } from '../../role/RoleBase';

/**
 * Shows the level and the standing figure of the enemy it is given, and keeps him so that a tap
 * can open his card.
 */
export class StandingFoe extends Box {
  private foe: EntityCard | null = null;
  private figure: RoleBase | undefined;

  created() {
    this.on('click', this, this.explain);
  }
  private explain() {
    if (this.foe) classOf('LayMonCard').getMe().open(this.foe);
  }

  protected override showData(foe: EntityCard | null) {
    this.foe = foe;
    // The old figure goes first, so that new data never stacks two, and null leaves the pedestal
    // empty.
    this.figure?.dispose();
    this.figure = undefined;
    this.fillChildren({ level: foe ? `Lv.${foe.Lev}` : '' });
    if (!foe) return;
    this.figure = ModelDefine.GetUIModel(foe.CardID, true) as RoleBase;
    this.figure.clock = mainTimer;
    this.getChildByName<Node>('model')!.addChild(this.figure).toStand();
  }
}
