/**
 * A town on the map with its owner, unclaimed goods, and the time for which its store has been
 * filling.
 */

import { Box, Tween } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { playerName } from '#utils/playerName';
import { JieDouListPanel } from './JieDouListPanel';
import { clockOf, heapOf, isFull, isSafe, ownerOf, type Town } from './towns';

/** Number of items that fit below the town. */
const MAX_THINGS = 3;
const [OWN, OTHERS] = ['#b7f718', '#fff5e3'];
const [FULL, FILLS] = ['#ff9a7c', '#fff5e3'];

/** When a town's owner changes, its lights go out and come on again. Times in ms. */
const [DARK, LIGHTS_UP] = [300, 500];

export class JieDouCell extends Box {
  /** Previous state, to detect a new owner. */
  private before: Town | undefined;

  created() {
    this.on('click', this, this.lookAt);
  }

  protected override showData(town: Town | null) {
    if (!town) return;
    const owner = ownerOf(town);
    const isOwn = owner === LoginDefine.s_LoginOnlyID;
    const [host] = town.city?.simpledis ?? [];
    this.fillChildren({
      land: `ui/luedixunbao/land${isOwn ? '_own' : ''}.png`,
      state: { visible: !!owner && isSafe(town) },
      domainName: town.row.name,
      noHost: { visible: !owner },
      free: { visible: !owner },
      head: {
        visible: !!owner,
        dataSource: { headId: host?.headId ?? 0, frameId: host?.headframeid ?? 0 },
      },
      name: { text: owner ? playerName(host?.myname ?? '') : '', color: isOwn ? OWN : OTHERS },
      listRwd: { array: owner ? heapOf(town.city!.ungot).slice(0, MAX_THINGS) : [] },
    });
    this.drawTime();
    const isSame = this.before?.row === town.row;
    if (isSame && ownerOf(this.before!) !== owner) this.lightUp();
    this.before = town;
  }
  private lightUp() {
    const houses = this.getChildByName('town')!;
    houses.alpha = 0.2;
    Tween.to(houses, { alpha: 1 }, LIGHTS_UP, { delay: DARK });
  }
  drawTime() {
    const town = this.dataSource as Town | null;
    const isHeld = !!town && !!ownerOf(town);
    this.fillChildren({
      time: isHeld ? { text: clockOf(town), color: isFull(town) ? FULL : FILLS } : '',
    });
  }

  private lookAt() {
    const town = this.dataSource as Town | null;
    if (!town) return;
    JieDouListPanel.getMe().data = town;
    GlobalRef.jieDouManager.showTown(town.row);
  }
}
