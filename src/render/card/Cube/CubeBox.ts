/** Base of cells with a cube: its picture, order and level. */

import { Box, type Label } from '#engine';
import { makeItem } from '#logic/entity/ItemTool';
import type { pbSingleCube } from '#netData';
import { LT } from '#utils/StrUtils';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { levelText } from './entry';

const ORDER = 200561;

export abstract class CubeBox extends Box {
  private icon: IconGrid | undefined;

  created() {
    this.on('click', this, this.tapped);
  }
  protected abstract tapped(): void;

  /** Clears the cell if there is no cube. Items that stand in for a cube have no order. */
  protected showCube(cube: Partial<pbSingleCube> = {}, item = cube.cubeidx, holder: Box = this) {
    if (item) {
      const shown = makeItem(item);
      this.icon = refreshIcon(holder.getChildByName('ctn')!, this.icon, shown);
      this.icon.canOperate = false;
    }
    if (this.icon) this.icon.visible = !!item;
    const { orderlv = 0 } = cube;
    const label = holder.getChildByName<Box>('orderBg')!;
    label.visible = !!orderlv;
    label.dataSource = { order: `${orderlv}${LT(ORDER)}` };
    holder.getChildByName<Label>('level')!.text = levelText(cube);
  }
}
